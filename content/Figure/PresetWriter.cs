/*
 * Rewrites the preset file at a given path, one row of numbers per character. Write reads the
 * present rows, copies the given ones and sends each other number either to the cast or to Dress,
 * which makes up an outfit from the sections of outfits.txt. Both ways end in Line, which turns an
 * outfit into numbers in the column order of Presets.Record. One seeded Random runs through all of
 * these, so the order and count of draws are part of the result: one draw more or less changes the
 * made-up rows after it.
 */
using Plumiver.Game;
using SkiaSharp;

namespace Plumiver.Content;

/// <summary>
/// Writes the game's ready-made characters: the cast first, the others dressed by chance in the looks and colours of outfits.txt.
/// Rows that the file holds already and that are marked as given stay as they are.
/// </summary>
static class PresetWriter
{
    /// <summary>These rows have always looked so.</summary>
    static readonly int[] given = [1, 27, 48, 155, 156, 167, 176, 183, 222, 283, 291, 296, 301, 320, 384, 389, 391, 426, 433, 436, 472, 515, 572, 706, 709, 714, 736, 750];

    /// <summary>Numbers without a character.</summary>
    const int FirstEmpty = 120, LastEmpty = 150, Last = 750;

    /// <summary>
    /// Written where an outfit has no such colour. Nearest stops one below it, at 120, so a real
    /// colour can't come out as this number.
    /// </summary>
    const int NoColour = 121;

    /// <summary>
    /// Folds the lines into lists by section: the tuple carries the current section's name, while
    /// the one dictionary is filled along the way. A header without lines leaves no key, so looking
    /// that section up throws.
    /// </summary>
    static readonly Dictionary<string, string[]> sections = Source.Text("Figure/outfits.txt").Split('\n').Where(l => l.Length > 0 && l[0] != '#')
        .Aggregate((Name: "", All: new Dictionary<string, List<string>>()), (read, line) =>
        {
            if (line[0] == '[') return (line.Trim('[', ']'), read.All);
            if (!read.All.TryGetValue(read.Name, out var lines)) read.All[read.Name] = lines = [];
            lines.Add(line);
            return read;
        }).All.ToDictionary(s => s.Key, s => s.Value.ToArray());

    public static void Write(string path)
    {
        var random = new Random(2026);
        // ToDictionary reads to the end here, so the file is closed before it is written again.
        // The file must exist, and an empty line or a number that occurs twice throws.
        var kept = File.ReadLines(path).Where(l => l[0] != '#').ToDictionary(l => int.Parse(l[..l.IndexOf(' ')]));
        // Each list is shuffled by a Random of its own, seeded with 5 for "girls" and 4 for
        // "boys", so a change to the names doesn't shift the draws for looks.
        var names = new[] { "girls", "boys" }.ToDictionary(s => s, s => new Queue<string>(Shuffled(sections[s].SelectMany(l => l.Split(' ')).Except(Cast.All.Select(o => o.Name)), new Random(s.Length))));

        File.WriteAllLines(path,
        [
            "# number and name: 76 numbers in the order of the preset record",
            .. Enumerable.Range(1, Last).Where(n => n is < FirstEmpty or > LastEmpty).Select(n =>
            {
                // A given number without a row in the old file throws. The list must keep 1, since
                // the cast is indexed by n - 2 and begins at number 2. Given rows draw nothing, so
                // adding a number to the list also changes made-up rows after it.
                if (given.Contains(n)) return kept[n];
                // the cast follows the first one
                return n - 2 < Cast.All.Length ? Line(n, Cast.All[n - 2], Cast.All[n - 2].Frame("fronthair") > 200, random) : Dress(n, random, names);
            }),
        ]);
    }

    static IEnumerable<string> Shuffled(IEnumerable<string> names, Random random)
    {
        // Sorted first, so that the result depends on which names there are and not on their order
        // in the file.
        string[] all = [.. names.Distinct().Order(StringComparer.Ordinal)];
        random.Shuffle(all);
        return all;
    }

    /// <summary>
    /// A value that is listed twice is twice as likely; an empty list throws.
    /// </summary>
    static T Pick<T>(this Random random, IReadOnlyList<T> list) => list[random.Next(list.Count)];

    static string Dress(int number, Random random, Dictionary<string, Queue<string>> names)
    {
        var boy = random.Next(5) < 2;
        // The second word before the colon tells by its first letter whom a look suits: b, g, or x
        // for both.
        var look = random.Pick(sections["looks"].Where(l => l[..l.IndexOf(':')].Split(' ')[1][0] is var who && (who == 'x' || who == (boy ? 'b' : 'g'))).ToArray());
        var (hair, cloth) = (random.Pick(sections["hair"]).Split(' '), random.Pick(sections["cloth"]).Split(' '));
        string main = cloth[0], second = cloth[1], pale = cloth[2], dark = cloth[3];

        List<string> worn = [];
        var stance = "rest";
        // After the colon and a space come pairs of part and frames: "shirt 3,4" puts on shirt 3
        // or 4.
        var words = look[(look.IndexOf(':') + 2)..].Split(' ');
        for (var i = 0; i < words.Length; i += 2)
        {
            var frame = random.Pick(words[i + 1].Split(','));
            if (words[i] == "stance") stance = frame;
            else
                worn.Add($"{words[i]} {frame} " + words[i] switch
                {
                    "shirt" or "sleeves" or "hat" or "scarf" or "accessory" => $"{main} {second}",
                    "pants" => random.Next(2) == 0 ? $"{second} {pale}" : $"{dark} {second}",
                    "shoe" => $"{dark} {pale}",
                    "cape" => $"{second} {main}",
                    "glove" => $"{pale} {second}",
                    // what grows on somebody has the colour of the hair
                    "tail" => $"{hair[0]} {pale}",
                    "other" when frame is "1" or "5" or "6" or "7" or "8" => $"{hair[0]} ffd0e2",
                    "other" => $"{second} {pale}",
                    "wings" => $"{pale} {second}",
                    "glasses" => $"{dark} d0fffd",
                    "belt" => "896751 ffde72",
                    _ => $"{second} ffde72",
                });
        }

        var feelings = new[] { 1, 1, 2, 3, 4, 7, 8, 16, 20, 51, 61 };
        // Must follow the look's own parts, because a hat among them limits the hair.
        Hair(worn, boy, random, Worn(worn, "hat"));
        worn.Add($"eyes {random.Pick(boy ? [4, 8, 9, 12, 15, 23, 27, 28, 3, 16] : (int[])[1, 2, 3, 5, 6, 7, 9, 10, 13, 14, 16, 17, 20, 22, 25, 26, 29, 30, 1, 2])}");
        worn.Add($"pupil {random.Pick([1, 1, 2, 2, 3, 4, 5, 8, 11])}");
        worn.Add($"eyebrows {random.Pick(boy ? [4, 10, 12, 3, 11, 1] : (int[])[1, 5, 9, 2, 16, 13])}");
        // A mouth that the look brings along stays, and then nothing is drawn for it.
        if (!worn.Any(w => w.StartsWith("mouth"))) worn.Add($"mouth {random.Pick(feelings)}");
        if (!boy && !worn.Any(w => w.StartsWith("blush"))) worn.Add($"blush {random.Pick([1, 2, 1, 6, 0])}");
        worn.Add($"chin {random.Pick(boy ? [3, 4, 1] : (int[])[1, 2, 5])}");

        // there are fewer names than characters: the first ones come round again
        var waiting = names[boy ? "boys" : "girls"];
        var name = waiting.Dequeue();
        waiting.Enqueue(name);

        // some who have horns or wings aren't quite human
        var skin = (Worn(worn, "other") || Worn(worn, "wings")) && random.Next(5) == 0
            ? random.Pick([21, 22, 23, 25, 28, 30, 33, 45])
            : random.Pick([1, 2, 3, 4, 5, 6, 3, 4, 9, 13, 14, 15, 16, 8]);
        // "-" gives none without a draw. Otherwise one in so many goes without: a third for the
        // tips, a quarter for the streak.
        string? Chosen(string colour, int chance) => colour == "-" || random.Next(chance) == 0 ? null : colour;
        var outfit = new Outfit(name, hair[0], Game.Palette.Skin.Colour(skin).ToString()[2..], hair[3], hair[4], string.Join(", ", worn))
        {
            Tips = Chosen(hair[1], 3), Streak = Chosen(hair[2], 4), Ornament = main, Stance = Figure.Shared.StillNames.Contains(stance) ? stance : "rest",
        };
        return Line(number, outfit, boy, random);
    }

    /// <summary>
    /// The space keeps a part from matching a longer name that begins alike. Frame 0 counts as not
    /// worn.
    /// </summary>
    static bool Worn(List<string> worn, string part) => worn.Any(w => w.StartsWith(part + " ") && !w.StartsWith(part + " 0"));

    static void Hair(List<string> worn, bool boy, Random random, bool hat)
    {
        // Frames from 201 to 222 here, against 1 to 28 below; Write tells boys of the cast by a
        // front hair above 200.
        if (boy)
        {
            // tall hair doesn't fit under a hat
            worn.Add($"fronthair {random.Pick(hat ? [202, 204, 206, 207, 209, 211, 214, 215, 218] : Enumerable.Range(201, 22).ToArray())}");
            worn.Add($"rearhair {random.Pick([201, 202, 203, 207, 208, 217, 218, 204, 205, 201, 203])}");
            return;
        }
        worn.Add($"fronthair {random.Pick(Enumerable.Range(1, 28).Where(f => !hat || f is not (5 or 16 or 23)).ToArray())}");
        // Under a hat only the first two cases can come up, so styles that don't go with one
        // belong after them.
        switch (random.Next(hat ? 2 : 4))
        {
            case 0:
                worn.Add($"rearhair {random.Pick([1, 2, 4, 6, 7, 13, 17, 21, 12, 9])}");
                break;
            case 1:
                worn.Add($"rearhair {random.Pick([1, 2, 4, 21])}");
                worn.Add($"backhair {random.Pick([1, 2, 3, 4, 5, 7, 8, 10, 11, 13, 15, 17, 18])}");
                break;
            case 2:
                worn.Add($"rearhair {random.Pick([1, 6, 13])}");
                worn.Add($"ponytail {random.Pick([1, 2, 3, 5, 6, 7, 8, 9, 11, 12, 14, 17, 20, 39])}");
                break;
            default:
                worn.Add($"rearhair {random.Pick([3, 8, 10, 11, 14, 16, 19, 20])}");
                break;
        }
        if (!hat && random.Next(3) == 0) worn.Add($"ahoge {random.Next(1, 21)}");
    }

    // ---- an outfit as a row of numbers

    /// <summary>Categories whose names differ from those of the record.</summary>
    static readonly Dictionary<string, string> parts = new() { ["gloves"] = "glove", ["shoes"] = "shoe" };

    static string Line(int number, Outfit o, bool boy, Random random)
    {
        // colours of the palette; a free one takes its nearest neighbour
        static int Nearest(Game.Palette palette, string colour)
        {
            var wanted = SKColor.Parse(colour);
            // The smallest sum of squared differences wins, and the lower number on a tie. Red off
            // by 3 and blue by 4 gives 25, which beats green off by 6 with 36.
            return Enumerable.Range(1, Math.Min(palette.Count, NoColour - 1)).MinBy(n =>
            {
                var c = SKColor.Parse(palette.Colour(n).ToString()[2..]);
                return Math.Pow(c.Red - wanted.Red, 2) + Math.Pow(c.Green - wanted.Green, 2) + Math.Pow(c.Blue - wanted.Blue, 2);
            });
        }
        int Main(string? colour) => colour == null ? NoColour : Nearest(Game.Palette.Main, colour);

        // Lazy, with draws inside: it may be enumerated only once, as the join below does.
        var numbers = Presets.Record.Skip(1).Select(column =>
        {
            var name = column.Attribute.Name;
            // "coloralt" has to go first, or "shoescoloralt" would end as "shoesalt" instead of
            // "shoes", which then becomes "shoe".
            var part = name.Replace("coloralt", "").Replace("color", "");
            part = parts.GetValueOrDefault(part, part);
            // Whole names come before the endings, since "haircolor" would also match "color". A
            // stance that isn't in StillNames gives 0.
            return name switch
            {
                "gender" => boy ? 2 : 1,
                "heightx" => boy ? random.Next(1, 4) : random.Next(2, 6),
                "stance" => Figure.Shared.StillNames.IndexOf(o.Stance) + 1,
                "haircolor" => Main(o.Hair), "haircoloralt" => Main(o.Streak), "haircolorfade" => Main(o.Tips), "haircoloracc" => Main(o.Ornament),
                "eye1color" or "eye2color" => Main(o.Eyes), "pupil1color" or "pupil2color" => Main(o.Pupils),
                "skincolor" => Nearest(Game.Palette.Skin, o.Skin),
                "trait" => random.Next(1, 35), "job" => random.Next(1, 34), "relationship" => random.Pick([1, 1, 1, 6, 16, 21, 26]),
                _ when name.EndsWith("coloralt") => Main(o.Second(part)),
                _ when name.EndsWith("color") => Main(o.Main(part)),
                _ => o.Frame(part),
            };
        });
        return $"{number} {o.Name}: {string.Join(' ', numbers)}";
    }
}
