/*
 * Reads JSON text into script values and writes them back. Reader moves one position, at, through
 * the text: Value looks at the next character and hands over to the method for that kind, which
 * leaves at just behind what it read. Arrays and objects call Value again with a greater depth,
 * and Write recurses the same way, both up to Limits.Nesting. Input that cannot be read, or
 * nesting that goes too deep, throws the script error from Invalid.
 */
using System.Text;

namespace Plumiver.Player;

/// <summary>Script values as JSON text and back. Texts come from share codes that players paste.</summary>
public static class JSON
{
    /// <param name="reviver">Taken and ignored.</param>
    public static Value parse(string? text, Value reviver = default) => new Reader(text ?? "null").Value(0);

    /// <param name="replacer">Taken and ignored, as is <paramref name="space"/>: the text has no white space.</param>
    public static string stringify(Value value, Value replacer = default, Value space = default)
    {
        var text = new StringBuilder();
        Write(text, value, 0);
        return text.ToString();
    }

    static AsThrow Invalid() => Throw.Error("Error #1132: The JSON parser encountered invalid input.");

    ref struct Reader(string text)
    {
        int at;

        /// <summary>
        /// Throws at the end of the text, so the methods that read through it need no check of
        /// their own for text that breaks off.
        /// </summary>
        char Next => at < text.Length ? text[at] : throw Invalid();

        char Take()
        {
            char c = Next;
            at++;
            return c;
        }

        char SkipBlanks()
        {
            while (char.IsWhiteSpace(Next)) at++;
            return Next;
        }

        bool Skip(string word)
        {
            bool there = text.AsSpan(at).StartsWith(word);
            if (there) at += word.Length;
            return there;
        }

        public Value Value(int depth)
        {
            switch (SkipBlanks())
            {
                // Bounds the recursion, and with it the use of the stack. Only brackets are
                // refused here; a plain value at this depth still passes.
                case '[' or '{' when depth == Limits.Nesting: throw Invalid();
                case '"': return String();
                case '[': return Array(depth);
                case '{': return Object(depth);
            }
            if (Skip("true")) return true;
            if (Skip("false")) return false;
            // Qualified, because Value alone would mean the method here.
            if (Skip("null")) return Player.Value.Null;
            return Number();
        }

        AsArray Array(int depth)
        {
            var items = new List<Value>();
            // Steps over the bracket. After a comma an item must follow, so "[1,]" fails when
            // Number meets the "]".
            at++;
            if (SkipBlanks() == ']') at++;
            else
                do items.Add(Value(depth + 1));
                while (More(']'));
            return new(items);
        }

        AsPlain Object(int depth)
        {
            var thing = new AsPlain();
            at++;
            if (SkipBlanks() == '}') at++;
            else
                do
                {
                    if (SkipBlanks() != '"') throw Invalid();
                    string name = String();
                    if (SkipBlanks() != ':') throw Invalid();
                    at++;
                    thing.SetMember(name, Value(depth + 1));
                }
                while (More('}'));
            return thing;
        }

        /// <summary>
        /// Consumes the separator: true after a comma, false after the closing bracket, an error
        /// for anything else.
        /// </summary>
        bool More(char end)
        {
            SkipBlanks();
            char c = Take();
            return c == ',' || (c == end ? false : throw Invalid());
        }

        string String()
        {
            at++;
            // A string whose quote comes before any backslash is cut out in one piece. Otherwise
            // at has not moved yet, and the loop below reads the string from its start.
            int end = text.AsSpan(at).IndexOfAny('"', '\\');
            if (end >= 0 && text[at + end] == '"')
            {
                string plain = text.Substring(at, end);
                at += end + 1;
                return plain;
            }

            var units = new StringBuilder();
            // Escaped takes the character after a backslash itself, so an escaped quote does not
            // end the loop.
            for (char c; (c = Take()) != '"';) units.Append(c == '\\' ? Escaped() : c);
            return units.ToString();
        }

        char Escaped()
        {
            char c = Take();
            switch (c)
            {
                case 'b': return '\b';
                case 'f': return '\f';
                case 'n': return '\n';
                case 'r': return '\r';
                case 't': return '\t';
                // C# evaluates the operands from left to right, so the first digit read is the
                // highest: "0041" gives 0x41, "A". A surrogate pair arrives as two escapes, one
                // unit each.
                case 'u': return (char)(HexDigit() << 12 | HexDigit() << 8 | HexDigit() << 4 | HexDigit());
                default: return c;
            }
        }

        int HexDigit() => Numbers.Digit(Take()) is < 16 and var digit ? digit : throw Invalid();

        Value Number()
        {
            int start = at;
            while (at < text.Length && (char.IsAsciiDigit(text[at]) || text[at] is '-' or '+' or '.' or 'e' or 'E')) at++;
            // Unknown words end up here too: no character of theirs is taken, so at is still
            // start.
            if (at == start || !Numbers.TryRead(text.AsSpan(start, at - start), out double number)) throw Invalid();
            // Whole numbers become int, so "3.0" gives 3. The range is tested first because a cast
            // from a double outside int has no defined result.
            return Math.Abs(number) < int.MaxValue && number == (int)number ? (Value)(int)number : number;
        }
    }

    static void Write(StringBuilder text, Value value, int depth)
    {
        switch (value.Object)
        {
            // Also ends the walk through an object that contains itself, which would otherwise
            // never finish.
            case not null when depth == Limits.Nesting: throw Invalid();
            case AsArray array:
                text.Append('[');
                for (int i = 0; i < array.Count; i++)
                {
                    if (i > 0) text.Append(',');
                    Write(text, array[i], depth + 1);
                }
                text.Append(']');
                break;
            case { } thing:
                text.Append('{');
                // The length tells whether a member has been written yet. Counting names would not
                // do, since skipped ones must leave no comma.
                int empty = text.Length;
                foreach (string name in thing.MemberKeys())
                {
                    var member = thing.GetMember(name);
                    if (member.IsUndefined || member.Is<AsFunc>(out _)) continue;
                    if (text.Length > empty) text.Append(',');
                    WriteString(text, name);
                    text.Append(':');
                    Write(text, member, depth + 1);
                }
                text.Append('}');
                break;
            default:
                // What is neither text, bool nor a finite number is written as null, so NaN and
                // undefined array items become null.
                if (value.IsText) WriteString(text, value.ToString());
                else text.Append(value.IsBool || value.IsNumeric && double.IsFinite(value.Number) ? value.ToString() : "null");
                break;
        }
    }

    static void WriteString(StringBuilder text, string value)
    {
        text.Append('"');
        foreach (char c in value)
            switch (c)
            {
                case '\b': text.Append("\\b"); break;
                case '\t': text.Append("\\t"); break;
                case '\n': text.Append("\\n"); break;
                case '\f': text.Append("\\f"); break;
                case '\r': text.Append("\\r"); break;
                case '"' or '\\': text.Append('\\').Append(c); break;
                case < ' ': text.Append($"\\u{(int)c:x4}"); break;
                default: text.Append(c); break;
            }
        text.Append('"');
    }
}
