using Plumiver.Game;
namespace Plumiver.Content;

/// <summary>
/// Dresses the game's ready-made characters: whoever stands in the list keeps name and gender, and gets hair and a face that belong to the name,
/// clothes from a theme and colours from a scheme. The same sources always give the same people.
/// <code>
/// dotnet run --project content -- dress content/Presets src/Game/Character/presets.txt
/// dotnet run --project content -- portraits src/Game/Character/presets.txt folder-for-pictures
/// </code>
/// </summary>
sealed class PresetWriter
{
    const int NoColour = 121, White = 86, Black = 90, Blue = 110, Slate = 64;

    /// <summary>A line of choices: "witch g: hat 1 shirt 17,5 pose rest,present".</summary>
    sealed record Look(string Name, char Who, Dictionary<string, string[]> Choices)
    {
        public bool Fits(bool boy) => Who == 'x' || Who == (boy ? 'b' : 'g');

        public static Look Read(string line)
        {
            var (head, words) = (line[..line.IndexOf(':')].Split(' '), line[(line.IndexOf(':') + 1)..].Split(' ', StringSplitOptions.RemoveEmptyEntries));
            return new(head[0], head[1][0], words.Chunk(2).ToDictionary(w => w[0], w => w[1].Split(',')));
        }
    }

    /// <summary>Hair and face, which stay the same when somebody comes back in other clothes.</summary>
    sealed record Person(Dictionary<string, int> Looks, int Scheme);

    readonly Dictionary<string, string[]> sections = [];
    readonly Look[] themes, moods, hair;
    readonly Dictionary<string, Look> rules;
    readonly Dictionary<int, string[]> own;
    readonly HashSet<int> complete;
    readonly (int First, int Last, Dictionary<string, Range[]> Columns)[] groups;

    readonly Dictionary<string, Person> people = [];
    readonly Dictionary<int, Dictionary<string, int>> written = [];
    readonly List<Look> waiting = [];
    readonly List<int> schemes = [];
    readonly int[] fineSchemes;

    PresetWriter(string folder)
    {
        IEnumerable<string> Lines(string file) => File.ReadLines(Path.Combine(folder, file)).Where(l => l.Length > 0 && l[0] != '#');

        foreach (var part in string.Join('\n', Lines("themes.txt")).Split('[', StringSplitOptions.RemoveEmptyEntries))
            sections[part[..part.IndexOf(']')]] = part.Split('\n', StringSplitOptions.RemoveEmptyEntries)[1..];
        Look[] Looks(string section) => [.. sections[section].Select(Look.Read)];
        (themes, moods, hair) = (Looks("themes"), Looks("moods"), Looks("hair"));
        rules = Looks("rules").ToDictionary(l => l.Name);

        fineSchemes = [.. sections["schemes"].SelectMany(line => line.Split(' ')).Select(int.Parse)];

        var characters = Lines("characters.txt").Select(l => l.Split(": ")).ToDictionary(l => l[0], l => l[1].Split(' '));
        complete = [.. characters["complete"].Select(int.Parse)];
        own = characters.Where(c => c.Key != "complete").ToDictionary(c => int.Parse(c.Key), c => c.Value);

        string[][] table = [.. Lines("groups.txt").Select(l => l.Split(' ', StringSplitOptions.RemoveEmptyEntries))];
        groups = [.. table[0].Select((group, i) => (group.Split('-').Select(int.Parse).ToArray(), i))
            .Select(g => (g.Item1[0], g.Item1[1], table[1..].ToDictionary(row => row[0], row => Ranges(row[g.i + 1]))))];
    }

    public static void Write(string folder, string list)
    {
        var writer = new PresetWriter(folder);
        string[] lines = [.. File.ReadLines(list).Select(line => line[0] == '#' ? line : writer.Line(line))];
        File.WriteAllLines(list, lines);
    }

    // "12 Suri: 1 8 6 …"
    string Line(string line)
    {
        var (space, colon) = (line.IndexOf(' '), line.LastIndexOf(':'));
        var (number, name, numbers) = (int.Parse(line[..space]), line[(space + 1)..colon], line[(colon + 2)..]);
        if (complete.Contains(number))
        {
            written[number] = Columns.Zip(numbers.Split(' ').Select(int.Parse)).ToDictionary();
            people.TryAdd(name, Known(written[number]));
            return line;
        }
        written[number] = Dress(number, name, boy: numbers[0] == '2');
        return $"{number} {name}: {string.Join(' ', Columns.Select(c => written[number][c]))}";
    }

    static string[] Columns { get; } = [.. Presets.Record.Skip(1).Select(r => r.Attribute.Name)];

    // ---- who it is

    static readonly string[] personal =
    [
        "fronthair", "rearhair", "backhair", "ponytail", "ahoge", "eyes", "pupil", "heightx", "skincolor",
        "haircolor", "haircoloralt", "haircolorfade", "haircoloracc", "eye1color", "eye2color", "pupil1color", "pupil2color",
    ];

    static readonly int[] usualSkin = [2, 2, 3, 3, 3, 4, 4, 4, 5, 5, 6, 6, 9], darkSkin = [14, 15, 16], fantasticSkin = [21, 23, 25, 30, 33, 45];

    static Person Known(Dictionary<string, int> row) => new(personal.ToDictionary(p => p, p => row[p]), 0);

    Person Meet(string name, bool boy)
    {
        var random = new Random(name.Aggregate(17, (sum, ch) => sum * 31 + ch & 0xFFFFFF));
        Dictionary<string, int> looks = personal.ToDictionary(p => p, _ => 0);
        Choose(Pick([.. hair.Where(h => h.Fits(boy))], random), looks, random);
        foreach (var part in new[] { "fronthair", "backhair", "ponytail" }) Vary(part, looks, 0.5, random);
        looks["ahoge"] = random.Next(4) == 0 ? Pick([1, 1, 2, 3, 4, 5, 8, 12, 13, 21, 23, 25], random) : 0;
        looks["pupil"] = Pick([1, 1, 1, 2, 2, 3, 4, 5, 8, 11], random);
        looks["heightx"] = boy ? random.Next(1, 4) : random.Next(2, 6);
        looks["skincolor"] = random.Next(30) == 0 ? Pick(fantasticSkin, random) : Pick([.. usualSkin, 9, 9, 9, .. darkSkin], random);

        var scheme = NextScheme(null);
        var natural = random.Next(5) < 2 || darkSkin.Contains(looks["skincolor"]);
        var colours = natural
            ? Pick([.. NaturalHair.Where(c => !darkSkin.Contains(looks["skincolor"]) || Lightness(c[0]) < 30)], random)
            : Pick(Tones(scheme), random);
        (looks["haircolor"], looks["haircolorfade"], looks["haircoloralt"]) = (colours[0], random.Next(3) == 0 ? colours[0] : colours[1], random.Next(4) == 0 ? colours[2] : NoColour);
        looks["eye1color"] = looks["eye2color"] = colours[3];
        looks["pupil1color"] = looks["pupil2color"] = colours[4];
        return new(looks, scheme);
    }

    IEnumerable<int[]> NaturalHair => sections["hair colours"].Select(line => Array.ConvertAll(line.Split(' '), c => Game.Palette.Main.Number("0x" + c)));

    /// <summary>Hair, tips, streaks, iris and pupil from a scheme, or hair that sets itself off against it.</summary>
    static int[][] Tones(int scheme)
    {
        var c = ColourScheme.Of(scheme);
        var iris = Lightness(c[1]) is > 25 and < 85 ? c[1] : Blue;
        var darker = Lightness(c[2]) < Lightness(iris) ? c[2] : Black;
        return [[c[0], c[18], c[10], iris, darker], [c[0], c[18], c[10], iris, darker], [c[11], c[3], c[10], iris, darker]];
    }

    // ---- what it wears

    Dictionary<string, int> Dress(int number, string name, bool boy)
    {
        var random = new Random(number * 7919);
        string[] wishes = own.GetValueOrDefault(number, []);
        string? Wish(string word) => wishes.FirstOrDefault(w => w.StartsWith(word))?[word.Length..];

        if (Wish("like=") is { } other)
        {
            var twin = new Dictionary<string, int>(written[int.Parse(other)]);
            foreach (var (attribute, range) in Held(wishes[1..])) twin[attribute] = range[0].Start.Value;
            return twin;
        }

        if (!people.TryGetValue(name, out var person)) people[name] = person = Meet(name, boy);

        // who is given a shirt is dressed by hand
        Look wished = new("", 'x', wishes.Select(w => w.Split(':')).Where(w => w.Length == 2).ToDictionary(w => w[0], w => new[] { w[1] }));
        var byHand = wished.Choices.ContainsKey("shirt");
        var theme = byHand ? wished
            : Wish("theme:") is { } called ? themes.First(t => t.Name == called) : NextTheme(boy);
        var scheme = person.Scheme > 0 && Suits(person.Scheme, theme) ? person.Scheme : NextScheme(theme);

        var held = Held(wishes);
        var group = groups.First(g => number >= g.First && number <= g.Last).Columns;

        var row = Columns.ToDictionary(c => c, _ => 0);
        row["gender"] = boy ? 2 : 1;
        row["pants"] = row["shirt"] = row["stance"] = 1;
        foreach (var (role, colour) in ColourScheme.Roles.Zip(ColourScheme.Of(scheme)))
            foreach (var attribute in role.Attributes) row[attribute] = colour;
        foreach (var (attribute, value) in person.Looks) row[attribute] = value;
        if (row["haircoloracc"] == 0) row["haircoloracc"] = row["shirtcolor"];
        if (byHand) row["backhair"] = row["ponytail"] = 0;
        else SetColoursApart(row, random);

        var mood = Wish("mood:") ?? Pick(theme.Choices.GetValueOrDefault("mood") ?? ["happy", "gentle"], random);
        Choose(moods.First(m => m.Name == mood && m.Fits(boy)), row, random);
        Choose(Within(theme, group), row, random);
        if (!byHand) Vary(Pick(["shirt", "shirt", "pants", "hat", "scarf", "cape"], random), row, 0.6, random);
        if (row["relationship"] == 0) row["relationship"] = Pick([1, 1, 1, 1, 6, 11, 16, 21, 26, 31, 32], random);
        if (boy)
            foreach (var (part, choices) in rules["trousers"].Choices)
                if (Is("skirt", part, row)) row[part] = int.Parse(Pick(choices, random));
        if (row["weapon"] > 0 && rules["raised"].Choices["pose"].Contains(Figure.Shared.StillNames[row["stance"] - 1])) Choose(rules["low"], row, random);
        Choose(wished, row, random);

        if (!byHand) PutHairBelowHat(row, boy, random);

        Range[] Allowed(string column) => held.GetValueOrDefault(column) ?? group[column];
        if (!All(Allowed("haircoloralt")).Contains(row["haircoloralt"])) row["haircoloralt"] = row["shirtcolor"];
        foreach (var column in Columns) row[column] = Fit(column, row[column], Allowed(column), random);

        // on light skin the game would replace clothes that look like it; the nearest colour that doesn't suits the outfit better
        if (SkinTones.IsLight(Game.Palette.Skin.Colour(row["skincolor"])))
            foreach (var column in Player.Names.Expand("{shirt,pants}{color,coloralt}").Where(c => SkinTones.Swatches.Contains(row[c])))
                row[column] = All(Allowed(column)).Where(n => n is > 0 and < NoColour).Except(SkinTones.Swatches)
                    .MinBy(n => Distance(Colour(n), Colour(row[column])));

        // sleeves belong to the shirt
        foreach (var ending in new[] { "color", "coloralt" })
            if (!wishes.Any(w => w.StartsWith($"sleeves{ending}:"))) row["sleeves" + ending] = row["shirt" + ending];
        return row;
    }

    /// <summary>A theme without the choices that a group may not use, as long as any are left.</summary>
    static Look Within(Look theme, Dictionary<string, Range[]> group) => theme with
    {
        Choices = theme.Choices.ToDictionary(choice => choice.Key, choice =>
        {
            if (!kinds.ContainsKey(choice.Key)) return choice.Value;
            string[] allowed = [.. choice.Value.Intersect(All(group[choice.Key]).Select(n => $"{n}"))];
            return allowed.Length > 0 ? [.. choice.Value.Where(allowed.Contains)] : choice.Value;
        }),
    };

    /// <summary>Now and then a variant of the style: with a print, with other locks.</summary>
    static void Vary(string part, Dictionary<string, int> row, double probability, Random random)
    {
        if (row[part] > 0 && random.NextDouble() < probability) row[part] = Pick([.. Wardrobe.Frames(kinds[part]).Where(n => Style(part, n) == Style(part, row[part]))], random);
    }

    /// <summary>Many schemes have one colour from head to toe, in which the pieces of an outfit melt into each other.</summary>
    static void SetColoursApart(Dictionary<string, int> row, Random random)
    {
        const double Near = 70 * 70;
        bool Alike(string one, string other) => Distance(Colour(row[one]), Colour(row[other])) < Near;

        // nobody shall look undressed
        var skin = SkiaSharp.SKColor.Parse(Game.Palette.Skin.Colour(row["skincolor"]).ToString()[2..]);
        foreach (var cloth in new[] { "shirtcolor", "pantscolor" }.Where(cloth => row[cloth] != White && Distance(Colour(row[cloth]), skin) < Near / 2))
            row[cloth] = Pick([28, 33, 35, 54, 95], random);

        if (Alike("shirtcoloralt", "shirtcolor")) row["shirtcoloralt"] = row["hatcoloralt"] = Lightness(row["shirtcolor"]) > 80 ? Blue : White;
        if (Alike("pantscolor", "shirtcolor")) row["pantscolor"] = Lightness(row["shirtcolor"]) > 45 ? Pick([Slate, Slate, 54, 74], random) : Pick([White, 87, 54], random);
        if (Alike("hatcolor", "haircolor")) (row["hatcolor"], row["hatcoloralt"]) = (row["hatcoloralt"], row["hatcolor"]);
        if (Alike("scarfcolor", "shirtcolor")) (row["scarfcolor"], row["scarfcoloralt"]) = (row["shirtcoloralt"], row["shirtcolor"]);
        if (Alike("haircoloracc", "haircolor")) row["haircoloracc"] = row["shirtcoloralt"];
    }

    static Dictionary<string, Range[]> Held(string[] wishes) =>
        wishes.Select(w => w.Split('=')).Where(w => w.Length == 2 && w[0] != "like").ToDictionary(w => w[0], w => Ranges(w[1]));

    void Choose(Look look, Dictionary<string, int> row, Random random)
    {
        foreach (var (word, choices) in look.Choices)
        {
            var choice = Pick(choices, random);
            if (word == "pose") row["stance"] = Figure.Shared.StillNames.IndexOf(choice) + 1;
            else if (word == "trait") row["trait"] = Title(Titles.Traits, choice);
            else if (word == "job") row["job"] = Title(Titles.Jobs, choice);
            else if (word is not ("mood" or "colours" or "theme")) Wear(word, choice.Split('@', '/'), row);
        }
    }

    /// <summary>Things whose colours have other names.</summary>
    static readonly Dictionary<string, (string[] Main, string[] Second)> painted = new()
    {
        ["eyes"] = (["eye1color", "eye2color"], ["pupil1color", "pupil2color"]),
        ["fronthair"] = (["haircolor"], ["haircolorfade"]),
    };

    // "11@86/27": number 11 in the colours 86 and 27
    static void Wear(string word, string[] choice, Dictionary<string, int> row)
    {
        row[word] = choice[0] == "hair" ? row["haircolor"] : int.Parse(choice[0]);
        if (choice.Length == 1) return;

        var (main, second) = painted.GetValueOrDefault(word, ([word + "color"], [word + "coloralt"]));
        foreach (var attribute in main) row[attribute] = int.Parse(choice[1]);
        foreach (var attribute in second) row[attribute] = int.Parse(choice[^1]);
    }

    static int Title(string[] titles, string title) =>
        Array.IndexOf(titles, title.Replace('_', ' ')) is var at and >= 0 ? at + 1 : throw new InvalidDataException($"No title {title}");

    /// <summary>Whether what somebody wears there is one of the things that a rule names.</summary>
    bool Is(string rule, string part, Dictionary<string, int> row) => rules[rule].Choices[part].Contains($"{Style(part, row[part])}");

    /// <summary>Hair that stands up would come through a hat.</summary>
    void PutHairBelowHat(Dictionary<string, int> row, bool boy, Random random)
    {
        if (row["hat"] == 0 || Is("light", "hat", row)) return;

        foreach (var part in boy ? ["fronthair", "rearhair"] : new[] { "rearhair" }) row[part] = Style(part, row[part]);
        if (Is("tall", "fronthair", row)) row["fronthair"] = boy ? Pick([202, 204, 206, 211, 215], random) : Pick([1, 2, 7, 12, 28], random);
        if (Is("tall", "rearhair", row)) row["rearhair"] = boy ? 203 : Pick([1, 6, 13], random);
        if (Is("tall", "ponytail", row)) row["ponytail"] = 0;
        row["ahoge"] = 0;
    }

    // ---- taking turns, so that neighbours differ

    Look NextTheme(bool boy)
    {
        if (waiting.Count < themes.Length / 2)
        {
            Look[] more = [.. themes.Except(waiting)];
            new Random(written.Count).Shuffle(more);
            waiting.AddRange(more);
        }
        var next = waiting.First(t => t.Fits(boy));
        waiting.Remove(next);
        return next;
    }

    int NextScheme(Look? theme)
    {
        if (schemes.Count < fineSchemes.Length / 2)
        {
            int[] more = [.. fineSchemes];
            new Random(people.Count + written.Count).Shuffle(more);
            schemes.AddRange(more);
        }
        var next = schemes.Concat(fineSchemes).FirstOrDefault(s => theme == null || Suits(s, theme), schemes[0]);
        schemes.Remove(next);
        return next;
    }

    static bool Suits(int scheme, Look theme)
    {
        var hue = Hue(ColourScheme.Of(scheme)[3]);
        return theme.Choices.TryGetValue("colours", out var colours) ? colours.Contains(hue) : hue != "dark";
    }

    // ---- colours

    static SkiaSharp.SKColor Colour(int number) => SkiaSharp.SKColor.Parse(Game.Palette.Main.Colour(number).ToString()[2..]);

    static float Lightness(int number)
    {
        Colour(number).ToHsl(out _, out _, out var lightness);
        return lightness;
    }

    /// <summary>The word for a colour.</summary>
    static string Hue(int number)
    {
        Colour(number).ToHsl(out var hue, out var strength, out var light);
        return light > 96 ? "white" : light < 27 ? "dark" : strength < 12 ? "grey" : light > 88 ? "pale" : hue switch
        {
            < 15 or >= 345 => light > 70 ? "pink" : "red",
            < 45 => light > 60 && strength > 60 ? "yellow" : "brown",
            < 70 => "yellow",
            < 150 => "green",
            < 195 => "teal",
            < 245 => "blue",
            < 290 => "purple",
            _ => "pink",
        };
    }

    // ---- the numbers of a group

    static Range[] Ranges(string text) => [.. text.Split(',').Select(r => r.Split('-')).Select(r => int.Parse(r[0])..int.Parse(r[^1]))];

    static IEnumerable<int> All(Range[] ranges) => ranges.SelectMany(r => Enumerable.Range(r.Start.Value, r.End.Value - r.Start.Value + 1));

    /// <summary>A number that the group may use and that shows the same, or the nearest.</summary>
    static int Fit(string column, int wanted, Range[] allowed, Random random)
    {
        int[] all = [.. All(allowed)];
        if (all.Contains(wanted)) return wanted;
        if (all.Length == 1) return all[0];

        if (column == "skincolor") return Pick([.. all.Intersect(usualSkin)], random);
        if (column.Contains("color"))
        {
            if (wanted is 0 or NoColour) return all.Contains(Black) ? Black : all[0];
            var colour = Colour(wanted);
            return all.Where(n => n < NoColour).MinBy(n => Distance(Colour(n), colour));
        }
        if (kinds.ContainsKey(column) && wanted > 0)
        {
            int[] alike = [.. all.Where(n => n > 0 && Style(column, n) == Style(column, wanted))];
            if (alike.Length > 0) return Pick(alike, random);
        }
        return all.Contains(0) || wanted == 0 && all[0] == 1 ? all[0] : Pick(all, random);
    }

    static double Distance(SkiaSharp.SKColor a, SkiaSharp.SKColor b) => Math.Pow(a.Red - b.Red, 2) + Math.Pow(a.Green - b.Green, 2) + Math.Pow(a.Blue - b.Blue, 2);

    /// <summary>Attributes whose numbers are styles of a part, with the part's name in the wardrobe.</summary>
    static readonly Dictionary<string, string> kinds =
        ("fronthair rearhair backhair ponytail ahoge pupil eyebrows mouth blush glasses accessory hat other shirt pants belt "
        + "gloves=glove shoes=shoe sleeves cape scarf wings tail weapon backweapon=weapon shield")
        .Split(' ').Select(k => k.Split('=')).ToDictionary(k => k[0], k => k[^1]);

    static int Style(string column, int frame) => frame == 0 ? 0 : Figure.Shared.Style(kinds[column], frame);

    static T Pick<T>(IReadOnlyList<T> all, Random random) => all[random.Next(all.Count)];
}
