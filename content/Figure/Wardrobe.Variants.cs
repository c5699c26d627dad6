using System.Numerics;
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>
/// The game has more frames than there are drawings. The rest are variants: a drawn style with other locks, mirrored or
/// in another size. No two frames show the same, and a new drawing simply takes the place of a variant.
/// </summary>
sealed partial class Wardrobe
{
    readonly Dictionary<(string Category, int Frame), int> styleOf = [];

    /// <summary>The style that a frame is a variant of; itself if it has a drawing of its own.</summary>
    public int Style(string category, int frame) => styleOf.GetValueOrDefault((category, frame), frame);

    void Variants()
    {
        // what the body would hide
        foreach (var cape in Numbers("2 5 7 9-11 13 14 16 20")) parts[$"cape/{cape}"] = Stretched(1.45, 1.12)(parts[$"cape/{cape}"]);

        StoreNoLarger("cape", "21-40", than: 4);
        StoreNoLarger("hat", "53-117", than: 31);

        Vary("fronthair", "112-155", FrontHair.LooseFringes, Behind("locks"), from: "fringe", skip: 70);
        Vary("fronthair", "272-303 305-309", "201 202 206 211 214 215 226 204 219 227 212 224 207 209 228 205 216 220 203", Behind("tufts"), skip: 42);
        Vary("rearhair", "31-127", "1 2 4 6 7 13 21 5 25 18 8 17 15 30", [.. Tops, Longer(1.3, -60)]);
        Vary("rearhair", "221-260 262-264", "201 207 217 202 208 218 204 214 212 211 209 213", [Longer(1.25, -50), Longer(0.8, -50), .. Tops[^2..]]);
        Vary("backhair", "31-83", "4 5 8 10 13 15 16 18 22 25 26 28 29 2 3 7 17 12 19", [
            Longer(0.74), Then(Mirror, Longer(0.6)), Then(Mirror, Longer(0.88)),
        ]);
        Vary("ponytail", "29-38 40", "1 3 9 12 15 16 18 20 24 25 4", [Mirror]);
        Vary("ponytail", "41-69", "2 5 14 17 28 9 1 18 24 7 8 22 26 12 23", [Longer(0.7, -56), Then(Mirror, Longer(1.2, -56))]);
        Vary("ahoge", "21-47", "1 3 5-8 11-13 17 20 2 4 15", [Stretched(-0.72, 0.72, 16, -84), Stretched(-1.2, 1.2, 16, -84)]);

        // small things lose their differences first, so only those stand here that can be told from all others
        Vary("mouth", Lips(0.72, 0.72), "41:6 46:11 71:26 76:32 103:20 162:3 177:18");
        Vary("mouth", Lips(1.3, 0.9), "36:2 42:7 47:12 59:17 77:33 89:6 94:11 104:21 109:26 114:32 136:15 141:20 151:31 156:52 163:4");
        Vary("mouth", Lips(-1, 1, -9), "37:3 66:23 90:7 127:6 132:11 147:26 179:20");
        Vary("mouth", Lips(0.85, 1.25), "67:24 86:3 101:18 106:23 111:28 116:34 121:69 123:2 128:7 138:17 165:6 170:11 175:16");
        Vary("mouth", Lips(1.1, 0.75, 9), "50:15 63:20 80:52 107:24 124:3 139:18 149:28 154:34 159:69 161:2 166:7 176:17");
        Vary("eyebrows", "24-61", "1 3-7 9 11-13 15-17 19 21 22", [
            Stretched(1, 1.6, 0, -33), Stretched(0.86, 0.7, 0, -24), Stretched(1.06, 1, 0, 0, by: -6),
        ]);
        Vary("pupil", Stretched(0.66, 0.66), "39:10 41:12 45:19 55:11");
        Vary("pupil", Stretched(1.15, 0.92), "60:19");
    }

    /// <summary>
    /// Gives frames a style and one of some ways, in turn, so that neighbours differ in both. A frame with a drawing of its own takes its
    /// pair along: characters wear the others by their numbers, and these keep their looks.
    /// </summary>
    /// <param name="frames">"21-33 35-52"</param>
    /// <param name="skip">pairs to begin after</param>
    public static IEnumerable<(int Frame, int Style, int Way)> Pairs(string frames, int styles, int ways, Func<int, bool> isDrawn, int skip = 0)
    {
        int[] numbers = Numbers(frames);
        if (skip + numbers.Length > styles * ways) throw new InvalidDataException($"{styles} styles in {ways} ways for the frames {frames}");
        return numbers.Zip(Enumerable.Range(skip, numbers.Length), (frame, i) => (frame, i % styles, (i % styles + i / styles) % ways))
            .Where(pair => !isDrawn(pair.frame));
    }

    /// <param name="styles">"1 3-5"</param>
    /// <param name="from">the category of the styles, if it is another</param>
    void Vary(string category, string frames, string styles, Func<Part, Part>[] ways, string? from = null, int skip = 0)
    {
        var numbers = Numbers(styles);
        var limbs = parts.Values.ToLookup(part => Frame(part.Name));
        foreach (var (frame, style, way) in Pairs(frames, numbers.Length, ways.Length, frame => limbs.Contains($"{category}/{frame}"), skip))
        {
            string drawn = $"{from ?? category}/{numbers[style]}", variant = $"{category}/{frame}";
            if (!limbs.Contains(drawn)) throw new InvalidDataException($"{drawn} isn't drawn");
            foreach (var part in limbs[drawn])
                parts.Add(variant + part.Name[drawn.Length..], ways[way](part) with { Name = variant + part.Name[drawn.Length..] });
            styleOf[(category, frame)] = numbers[style];
        }
    }

    /// <param name="frames">each with its style, "41:6 46:11": they keep their looks whatever else is drawn</param>
    void Vary(string category, Func<Part, Part> way, string frames)
    {
        foreach (string[] pair in frames.Split(' ').Select(frame => frame.Split(':')))
        {
            string variant = $"{category}/{pair[0]}";
            parts.Add(variant, way(parts[$"{category}/{pair[1]}"]) with { Name = variant });
            styleOf[(category, int.Parse(pair[0]))] = int.Parse(pair[1]);
        }
    }

    public static int[] Numbers(string text) =>
        [.. text.Split(' ').Select(run => Array.ConvertAll(run.Split('-'), int.Parse))
            .SelectMany(run => Enumerable.Range(run[0], run[^1] - run[0] + 1))];

    /// <summary>Styles that cover more than another are stored at its size and shown enlarged, so they take no more memory.</summary>
    void StoreNoLarger(string category, string frames, int than)
    {
        static double Area(Part part) => part.Bounds.Width * part.Bounds.Height;
        foreach (var part in Numbers(frames).Select(frame => parts[$"{category}/{frame}"]))
        {
            double times = Math.Sqrt(Area(part) / Area(parts[$"{category}/{than}"]));
            if (times <= 1) continue;

            Layer[] smaller = [.. part.Layers.Select(layer => layer.Mapped(path => Sized(path, 1 / times)))];
            parts[part.Name] = Stretched(times, times)(part with { Layers = smaller });
        }
    }

    // ---- other shapes

    static Func<Part, Part> Shaped(Matrix3x2 matrix) => part => part with { Matrix = part.Matrix * matrix };
    static Func<Part, Part> Then(Func<Part, Part> first, Func<Part, Part> second) => part => second(first(part));

    /// <summary>Stretched about x, y, and then moved down.</summary>
    static Func<Part, Part> Stretched(double width, double height, float x = 0, float y = 0, float by = 0) =>
        Shaped(Matrix3x2.CreateScale((float)width, (float)height, new(x, y)) * Matrix3x2.CreateTranslation(0, by));

    static Func<Part, Part> Mirror => Stretched(-1, 1, 13);
    static Func<Part, Part> Longer(double times, float root = -30) => Stretched(1, times, 0, root);

    static Func<Part, Part> Lips(double width, double height, float degrees = 0) =>
        Then(Stretched(width, height, -2.4f, 27), Shaped(Matrix3x2.CreateRotation(float.DegreesToRadians(degrees), new(-2.4f, 27))));

    // ---- more hair

    /// <summary>Each part of a category of loose hair, laid behind a style.</summary>
    Func<Part, Part>[] Behind(string category) => Each(category, (style, more) =>
    [
        // whatever is cut to the style is a picture more, so it is only the lines; shade and glints are left out
        .. more.Layers.Where(layer => layer.Id is c1 or "c5"), more.Layers.First(layer => layer.Id == "c2").Outside(style[c1]),
    ]);

    /// <summary>Tops meet the rear hair where the head hides both.</summary>
    Func<Part, Part>[] Tops => Each("tops", (_, top) => top.Layers);

    Func<Part, Part>[] Each(string category, Func<Part, Part, IReadOnlyList<Layer>> added) =>
    [
        .. parts.Values.Where(part => part.Name.StartsWith(category + "/")).OrderBy(part => part.Name)
            .Select(more => (Func<Part, Part>)(style => style with { Added = added(style, more) })),
    ];
}
