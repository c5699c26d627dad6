/*
 * Turns script values into AMF3 bytes in a growing buffer, as Reader expects them. Value sorts a
 * value by its kind and passes objects to Thing, which calls Value again for their contents. Two
 * tables number texts and objects in the order of first writing, and Reader counts in the same
 * order, so a change to when an entry is added must be made on both sides. The tables last until
 * Clear, which must come before a writer is used for another result.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;
using System.Text;

namespace Plumiver.Player;

partial class Amf3
{
    /// <summary>Texts and objects that were written before are only referred to.</summary>
    internal sealed class Writer
    {
        const int MinInt = -(1 << 28), MaxInt = (1 << 28) - 1;

        readonly Dictionary<string, int> texts = [];
        /// <summary>
        /// Compared by reference, so two objects that count as equal are still written as two.
        /// </summary>
        readonly Dictionary<AsObject, int> things = new(ReferenceEqualityComparer.Instance);
        byte[] bytes = new byte[256];
        int length, depth;

        /// <summary>
        /// A view of the current array: Room may replace that array, so take the view anew after
        /// each write.
        /// </summary>
        public Span<byte> Written => bytes.AsSpan(0, length);

        public void Clear()
        {
            texts.Clear();
            things.Clear();
            // The buffer keeps its size for the next use. The depth is reset too, since Thing
            // leaves it raised when it throws.
            length = depth = 0;
        }

        Span<byte> Room(int count)
        {
            if (bytes.Length - length < count) Array.Resize(ref bytes, Math.Max(length + count, checked(bytes.Length * 2)));
            length += count;
            // After Clear the room can still hold old bytes, so a caller must fill all of it.
            return bytes.AsSpan(length - count, count);
        }

        public void Byte(int value) => Room(1)[0] = (byte)value;
        public void Raw(ReadOnlySpan<byte> more) => more.CopyTo(Room(more.Length));
        void Mark(Marker marker) => Byte((int)marker);

        /// <summary>29 bits in one to four bytes, of which all but a fourth keep a bit to say that another follows.</summary>
        void U29(int value)
        {
            // Cuts a negative number to 29 bits: -1 becomes 0x1FFFFFFF, which Reader shifts back
            // to -1.
            value &= 0x1FFFFFFF;
            switch (value)
            {
                case < 0x80: Byte(value); break;
                case < 0x4000: Raw([More(value >> 7), (byte)(value & 0x7F)]); break;
                case < 0x200000: Raw([More(value >> 14), More(value >> 7), (byte)(value & 0x7F)]); break;
                // The fourth byte carries eight bits, so each shift is one more than a multiple of
                // seven.
                default: Raw([More(value >> 22), More(value >> 15), More(value >> 8), (byte)value]); break;
            }

            static byte More(int bits) => (byte)(bits | 0x80);
        }

        void Inline(int count) => U29(count << 1 | 1);
        void Reference(int index) => U29(index << 1);

        public void Text(string text)
        {
            if (text.Length == 0)
            {
                Inline(0);
                return;
            }
            ref int index = ref CollectionsMarshal.GetValueRefOrAddDefault(texts, text, out bool known);
            if (known)
            {
                Reference(index);
                return;
            }
            // The new entry is already counted, so the first text gets 0.
            index = texts.Count - 1;
            int count = Encoding.UTF8.GetByteCount(text);
            Inline(count);
            Encoding.UTF8.GetBytes(text, Room(count));
        }

        public void Value(Value value)
        {
            if (value.Object is { } thing) Thing(thing);
            else if (value.IsNumeric) Number(value.Number);
            else if (value.IsText)
            {
                Mark(Marker.Text);
                Text(value.ToString());
            }
            else Mark(value.IsUndefined ? Marker.Undefined : value.IsExactlyNull ? Marker.Null : value.Truth ? Marker.True : Marker.False);
        }

        void Number(double number)
        {
            // NaN fails the range test, a fraction the cast, and -0 is kept out because an int
            // would lose its sign. So 3 goes as Int, 0.5 and -0 as Double.
            if (number is >= MinInt and <= MaxInt && number == (int)number && !(number == 0 && double.IsNegative(number)))
            {
                Mark(Marker.Int);
                U29((int)number);
                return;
            }
            Mark(Marker.Double);
            Double(number);
        }

        void Double(double number) => BinaryPrimitives.WriteDoubleBigEndian(Room(8), number);

        void Thing(AsObject thing)
        {
            var marker = thing switch
            {
                Date => Marker.Date,
                ByteArray => Marker.Bytes,
                AsArray => Marker.Array,
                AsFunc or DisplayObject => Marker.Null,
                _ => Marker.Object,
            };
            Mark(marker);
            // Returns before the table is touched, as Reader gives a null no number either.
            if (marker == Marker.Null) return;

            // Entered before its contents are written, so an object that holds itself ends in a
            // reference instead of endless nesting.
            if (!things.TryAdd(thing, things.Count))
            {
                Reference(things[thing]);
                return;
            }

            if (++depth > Limits.Nesting) throw TooDeep();
            switch (thing)
            {
                case Date date:
                    Inline(0);
                    Double(date.time);
                    break;
                case ByteArray data:
                    Inline(data.length);
                    Raw(data.Content);
                    break;
                case AsArray array:
                    // Reader.Array relies on this order: the count, the named members up to an
                    // empty name, then the elements.
                    Inline(array.Count);
                    Members(array, skipFunctions: false);
                    for (int i = 0; i < array.Count; i++) Value(array[i]);
                    break;
                default:
                    U29(0x0B);    // written here, with its own traits, all members by name
                    Text("");
                    Members(thing, skipFunctions: true);
                    break;
            }
            depth--;
        }

        void Members(AsObject thing, bool skipFunctions)
        {
            foreach (string name in thing.MemberKeys())
            {
                var value = thing.GetMember(name);
                // An empty name would end the list early for Reader, so such a member is left out.
                if (name.Length == 0 || skipFunctions && value.Is<AsFunc>(out _)) continue;
                Text(name);
                Value(value);
            }
            Text("");
        }
    }
}
