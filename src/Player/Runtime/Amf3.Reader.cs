/*
 * Turns AMF3 bytes back into script values in one pass from At. Value reads a marker and either
 * returns at once or hands over to Array and Object, which call Value again for their contents.
 * Texts, things and traits each fill a table in the order they are read, and a later reference is
 * only an index into it, so adding an entry at another moment would make references hit the wrong
 * one.
 */
using System.Buffers.Binary;
using System.Text;

namespace Plumiver.Player;

partial class Amf3
{
    /// <summary>What a file says about itself is believed only as far as bytes are left for it.</summary>
    ref struct Reader(ReadOnlySpan<byte> data)
    {
        record Traits(bool Dynamic, string[] Names);

        readonly ReadOnlySpan<byte> data = data;
        readonly List<string> texts = [];
        readonly List<Value> things = [];
        readonly List<Traits> traits = [];
        int depth, spareElements = Limits.Elements;

        public int At;

        public readonly int Left => data.Length - At;

        ReadOnlySpan<byte> Take(int count)
        {
            Expect(count);
            At += count;
            return data.Slice(At - count, count);
        }

        readonly void Expect(int count)
        {
            // Comparing with what is left, not adding count to At, keeps a huge count from
            // overflowing.
            if (count > Left) throw Throw.OutOfBounds();
        }

        public byte Byte() => Take(1)[0];

        /// <summary>
        /// The first three bytes give seven bits each and go on while their top bit is set; a
        /// fourth gives all eight. 0x81 0x00 is 1 &lt;&lt; 7 | 0, so 128.
        /// </summary>
        int U29()
        {
            int value = 0;
            for (int i = 0; i < 3; i++)
            {
                byte next = Byte();
                value = value << 7 | next & 0x7F;
                if (next < 0x80) return value;
            }
            return value << 8 | Byte();
        }

        double Double() => BinaryPrimitives.ReadDoubleBigEndian(Take(8));
        static T Entry<T>(List<T> table, int i) => i < table.Count ? table[i] : throw Throw.OutOfBounds();

        public string Text()
        {
            int head = U29();
            if ((head & 1) == 0) return Entry(texts, head >> 1);
            string text = Encoding.UTF8.GetString(Take(head >> 1));
            // Empty text takes no number, just as Writer.Text gives it none; otherwise the indices
            // would drift apart.
            if (text.Length > 0) texts.Add(text);
            return text;
        }

        public Value Value()
        {
            byte marker = Byte();
            switch ((Marker)marker)
            {
                case Marker.Undefined: return default;
                case Marker.Null: return Player.Value.Null;
                case Marker.False: return false;
                case Marker.True: return true;
                case Marker.Int: return U29() << 3 >> 3;    // the highest of 29 bits is the sign
                case Marker.Double: return Double();
                case Marker.Text: return Text();
                case > Marker.Bytes: throw new InvalidDataException($"AMF type {marker}");
            }

            int head = U29();
            if ((head & 1) == 0) return Entry(things, head >> 1);
            if (++depth > Limits.Nesting) throw TooDeep();
            Value thing = (Marker)marker switch
            {
                Marker.Array => Array(head >> 1),
                Marker.Object => Object(head >> 1),
                Marker.Date => Enter(new Date(Double())),
                Marker.Bytes => Enter(new ByteArray(Take(head >> 1).ToArray())),
                _ => Enter(Encoding.UTF8.GetString(Take(head >> 1))),
            };
            depth--;
            return thing;
        }

        readonly Value Enter(Value thing)
        {
            things.Add(thing);
            return thing;
        }

        // lists and objects are known before their contents, which may refer to them
        AsArray Array(int count)
        {
            Expect(count);
            var array = new AsArray();
            Enter(array);
            for (string name; (name = Text()).Length > 0;)
            {
                var value = Value();
                // A few bytes can claim a long array, so claimed lengths are taken from one
                // allowance for the whole reader, before the member is set. Negative ones cost
                // nothing.
                if (name == "length" && (spareElements -= Math.Max(0, value.Int)) < 0) throw Throw.OutOfBounds();
                array.SetMember(name, value);
            }
            for (; count > 0; count--) array.push(Value());
            return array;
        }

        AsPlain Object(int head)
        {
            // The bit for a reference is already gone from head; the lowest now tells whether the
            // traits follow. Writer's 0x0B arrives here as 5, and ReadTraits gets 2: dynamic, with
            // no fixed names.
            var form = (head & 1) == 0 ? Entry(traits, head >> 1) : ReadTraits(head >> 1);
            var thing = new AsPlain();
            Enter(thing);
            foreach (string name in form.Names) thing.SetMember(name, Value());
            if (form.Dynamic)
                for (string name; (name = Text()).Length > 0;) thing.SetMember(name, Value());
            return thing;
        }

        Traits ReadTraits(int head)
        {
            Text();    // the class name: every object becomes a plain one
            // Each name takes at least a byte, so this refuses an impossible count before the
            // array is allocated.
            Expect(head >> 2);
            string[] names = new string[head >> 2];
            for (int i = 0; i < names.Length; i++) names[i] = Text();
            var form = new Traits((head & 2) != 0, names);
            // Added before Object reads any member, so objects inside it can refer to these
            // traits.
            traits.Add(form);
            return form;
        }
    }
}
