/*
 * Turns a list of characters into drafts, changes the drafts in passes and writes them back over
 * the same list. The constructor reads the source folder, then Write hands each line to Add, which
 * keeps a finished row or calls Dress. Dress draws from people, waiting and schemes, which all
 * characters share, so the order of the lines decides who gets what. SetApart, Reach and CloseHand
 * need all drafts in written and therefore run after the last Add. Random numbers are seeded from
 * numbers, names and counts, so one more or one less draw changes whatever is drawn after it.
 */
namespace Plumiver.Content;

/// <summary>
/// Dresses the game's ready-made characters: whoever stands in the list keeps name and gender, and gets hair and a face that belong
/// to the name, clothes from a theme and colours from a scheme. Then namesakes are set apart, and each group is brought to its counts.
/// The same sources always give the same people.
/// <code>
/// dotnet run --project content -- dress content/Presets src/Tables/Character/presets.txt
/// dotnet run --project content -- portraits src/Tables/Character/presets.txt folder-for-pictures
/// </code>
/// </summary>
sealed partial class PresetWriter
{
    const int NoColour = 121, White = 86, Pink = 7, Black = 90, Blue = 110, Slate = 64, Yellow = 30;

    /// <summary>A line of choices: "witch g: hat 1 shirt 17,5 pose rest,present".</summary>
    sealed record Look(string Name, char Who, Dictionary<string, string[]> Choices)
    {
        /// <summary>
        /// 'x' fits everybody, 'b' boys and 'g' girls.
        /// </summary>
        public bool Fits(bool boy) => Who == 'x' || Who == (boy ? 'b' : 'g');

        /// <summary>
        /// The example above gives the name "witch", Who 'g' and three choices, among them shirt
        /// with "17" and "5". Words after the colon come in pairs, and a word that occurs twice in
        /// a line makes ToDictionary throw.
        /// </summary>
        public static Look Read(string line)
        {
            var head = line[..line.IndexOf(':')].Split(' ');
            var words = line[(line.IndexOf(':') + 1)..].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            return new(head[0], head[1][0], words.Chunk(2).ToDictionary(w => w[0], w => w[1].Split(',')));
        }
    }

    /// <summary>A character while the list is written.</summary>
    /// <param name="Suits">What else they could wear, the most fitting first.</param>
    /// <param name="Settled">Attributes that stay as they are.</param>
    sealed record Draft(
        int Number, string Name, Dictionary<string, int> Row, Look[] Suits, HashSet<string> Settled, Func<string, Range[]> Ranges)
    {
        public bool Boy => Row["gender"] == 2;
        public IEnumerable<int> Allowed(string column) => All(Ranges(column));

        /// <summary>
        /// All columns are settled, and there are neither looks nor ranges to choose others from.
        /// </summary>
        public static Draft Finished(int number, string name, Dictionary<string, int> row) =>
            new(number, name, row, [], [.. Columns], _ => []);
    }

    readonly Dictionary<string, string[]> sections = [];
    readonly Look[] themes, moods, hair, extras;
    readonly Count[] counts;
    readonly Dictionary<string, Look> rules;
    /// <summary>
    /// Wishes by character number, in three forms: "attribute=range" limits a column, "word:choice"
    /// puts something on, and a bare word such as "stranger" is a switch.
    /// </summary>
    readonly Dictionary<int, string[]> own;
    readonly HashSet<int> complete;
    readonly (int First, int Last, Dictionary<string, Range[]> Columns)[] groups;

    /// <summary>
    /// The first character of a name decides its looks; later namesakes find them here.
    /// </summary>
    readonly Dictionary<string, Person> people = [];
    /// <summary>
    /// Its count also seeds the shuffles in NextTheme and NextScheme, so a draft has to be stored
    /// before the next one is dressed.
    /// </summary>
    readonly Dictionary<int, Draft> written = [];
    readonly List<Look> waiting = [];
    readonly List<int> schemes = [];
    readonly int[] fineSchemes;

    PresetWriter(string folder)
    {
        IEnumerable<string> Lines(string file) => File.ReadLines(Path.Combine(folder, file)).Where(l => l.Length > 0 && l[0] != '#');

        // The joined text is cut at each '[', so that character may only open a section's title.
        // The first line of a part is the rest of the title, which [1..] drops.
        foreach (var part in string.Join('\n', Lines("themes.txt")).Split('[', StringSplitOptions.RemoveEmptyEntries))
            sections[part[..part.IndexOf(']')]] = part.Split('\n', StringSplitOptions.RemoveEmptyEntries)[1..];
        Look[] Looks(string section) => [.. sections[section].Select(Look.Read)];
        (themes, moods, hair) = (Looks("themes"), Looks("moods"), Looks("hair"));
        extras = [.. Lines("extras.txt").Select(Look.Read)];
        counts = [.. Lines("counts.txt").SelectMany(Count.Read)];
        rules = Looks("rules").ToDictionary(l => l.Name);

        fineSchemes = [.. sections["schemes"].SelectMany(line => line.Split(' ')).Select(int.Parse)];

        // The key "complete" lists characters whose rows are kept; the other keys have to be
        // character numbers, since they are parsed as such below.
        var characters = Lines("characters.txt").Select(l => l.Split(": ")).ToDictionary(l => l[0], l => l[1].Split(' '));
        complete = [.. characters["complete"].Select(int.Parse)];
        own = characters.Where(c => c.Key != "complete").ToDictionary(c => int.Parse(c.Key), c => c.Value);

        // The first line holds the groups as "first-last", the others a column's name and then one
        // cell for each group. The names shift the cells by one: group 0 reads cell 1, hence g.i +
        // 1.
        string[][] table = [.. Lines("groups.txt").Select(l => l.Split(' ', StringSplitOptions.RemoveEmptyEntries))];
        groups = [.. table[0].Select((group, i) => (group.Split('-').Select(int.Parse).ToArray(), i))
            .Select(g => (g.Item1[0], g.Item1[1], table[1..].ToDictionary(row => row[0], row => Ranges(row[g.i + 1]))))];
    }

    public static void Write(string folder, string list)
    {
        var writer = new PresetWriter(folder);
        // The whole list is in memory before the same file is overwritten. Lines with '#' are kept
        // but move to the top, and no line may be empty, because its first character is read.
        string[] lines = File.ReadAllLines(list);
        foreach (string line in lines.Where(line => line[0] != '#')) writer.Add(line);
        // Each pass goes through all drafts before the next begins, as a change to one character
        // can matter to the others.
        foreach (var draft in writer.written.Values) writer.SetApart(draft);
        foreach (var count in writer.counts) writer.Reach(count);
        foreach (var draft in writer.written.Values) writer.CloseHand(draft);

        var rows = writer.written.Values.Select(d => $"{d.Number} {d.Name}: {string.Join(' ', Columns.Select(c => d.Row[c]))}");
        File.WriteAllLines(list, lines.Where(line => line[0] == '#').Concat(rows));
    }

    // "12 Suri: 1 8 6 …"
    void Add(string line)
    {
        // The last colon ends the name, so a name may hold spaces and colons. In the example the
        // space is at 2 and the colon at 7, which gives "Suri", and the numbers start at 9, behind
        // the colon and its space.
        var (space, colon) = (line.IndexOf(' '), line.LastIndexOf(':'));
        var (number, name, numbers) = (int.Parse(line[..space]), line[(space + 1)..colon], line[(colon + 2)..]);
        if (complete.Contains(number))
        {
            written[number] = Draft.Finished(number, name, Columns.Zip(numbers.Split(' ').Select(int.Parse)).ToDictionary());
            // TryAdd leaves looks that are already known, so a finished character lends its face
            // only if it stands before its namesakes.
            people.TryAdd(name, Known(written[number].Row));
        }
        else written[number] = Dress(number, name, boy: numbers[0] == '2');
    }

    /// <summary>
    /// Gives what follows the word in the first wish that starts with it: "mood:happy" gives
    /// "happy" for "mood:". No such wish gives null, but a bare "stranger" doesn't, so callers test
    /// for null.
    /// </summary>
    string? Wish(int number, string word) => own.GetValueOrDefault(number, []).FirstOrDefault(w => w.StartsWith(word))?[word.Length..];

    /// <summary>
    /// This order is the order of the numbers in the list, both when read and when written. Add
    /// takes the first of them for the gender.
    /// </summary>
    static string[] Columns { get; } = [.. Presets.Record.Skip(1).Select(r => r.Attribute.Name)];

    // ---- what it wears

    Draft Dress(int number, string name, bool boy)
    {
        var random = new Random(number * 7919);
        string[] wishes = own.GetValueOrDefault(number, []);

        // A twin copies the finished row of another character, who must therefore stand earlier in
        // the list. "like=" has to be the first wish, since [1..] skips it, and of a wished range
        // only the start counts.
        if (Wish(number, "like=") is { } other)
        {
            var twin = new Dictionary<string, int>(written[int.Parse(other)].Row);
            foreach (var (attribute, range) in Held(wishes[1..])) twin[attribute] = range[0].Start.Value;
            return Draft.Finished(number, name, twin);
        }

        // The first of a name is met and remembered. A stranger is met under name and number and
        // not stored, so later namesakes still get the first one's looks.
        if (!people.TryGetValue(name, out var person)) people[name] = person = Meet(name, boy);
        else if (Wish(number, "stranger") != null) person = Meet($"{name} {number}", boy);

        var held = Held(wishes);
        // Both ends belong to the group, and each number has to lie in one, or First throws.
        var group = groups.First(g => number >= g.First && number <= g.Last).Columns;

        // who is given a shirt is dressed by hand
        Look wished = new("", 'x', wishes.Select(w => w.Split(':')).Where(w => w.Length == 2).ToDictionary(w => w[0], w => new[] { w[1] }));
        var byHand = wished.Choices.ContainsKey("shirt");
        var theme = byHand ? wished
            : Wish(number, "theme:") is { } called ? themes.First(t => t.Name == called) : NextTheme(boy, group);
        // The person's own scheme stays as long as it suits the theme; otherwise this character
        // alone gets another, and the stored person keeps theirs.
        var scheme = person.Scheme > 0 && Suits(person.Scheme, theme) ? person.Scheme : NextScheme(theme);

        var row = Columns.ToDictionary(c => c, _ => 0);
        row["gender"] = boy ? 2 : 1;
        row["pants"] = row["shirt"] = row["stance"] = 1;
        // The scheme paints first and the person's looks go over it, or hair and eyes would lose
        // the colours that belong to the name.
        foreach (var (role, colour) in ColourScheme.Roles.Zip(ColourScheme.Of(scheme)))
            foreach (var attribute in role.Attributes) row[attribute] = colour;
        foreach (var (attribute, value) in person.Looks) row[attribute] = value;
        if (row["haircoloracc"] == 0) row["haircoloracc"] = row["shirtcolor"];
        if (byHand) row["backhair"] = row["ponytail"] = 0;
        else SetColoursApart(row, random);

        var feeling = Wish(number, "mood:") ?? Pick(theme.Choices.GetValueOrDefault("mood") ?? ["happy", "gentle"], random);
        var mood = moods.First(m => m.Name == feeling && m.Fits(boy));
        // Later choices replace earlier ones: mood, theme, trousers, a pose with clear hands, and
        // at last the wishes.
        Choose(Within(mood, group, boy), row, random);
        // Within reads clothes as plain numbers and would fail on a wish such as "17@86/27", so
        // clothes chosen by hand go past it.
        Choose(byHand ? theme : Within(theme, group, boy), row, random);
        if (row["relationship"] == 0) row["relationship"] = Pick([1, 1, 1, 1, 6, 11, 16, 21, 26, 31, 32], random);
        // Within keeps a skirt when the theme leaves a boy nothing else; here he gets trousers
        // instead.
        if (boy)
            foreach (var (part, choices) in rules["trousers"].Choices)
                if (Is("skirt", part, row)) row[part] = int.Parse(Pick(choices, random));
        if (row["weapon"] > 0 && HandIsAtFace(row)) Choose(rules["clear"], row, random);
        // Wishes come once more, because the steps in between may have changed what was put on by
        // hand.
        Choose(wished, row, random);

        // A held range takes the place of the group's. A column that isn't held needs its line in
        // groups.txt, or the lookup throws.
        Range[] Allowed(string column) => held.GetValueOrDefault(column) ?? group[column];
        bool Belongs(Look look) => look.Fits(boy) && (look.Choices.GetValueOrDefault("themes")?.Contains(theme.Name) ?? true);
        // The order is a ranking: Replace takes the first look that offers something allowed, and
        // CloseHand expects the theme in front.
        Look[] suits = [theme, mood, .. extras.Where(Belongs)];
        foreach (var part in categories.Keys) Replace(part, [.. All(Allowed(part))], suits, row, random);
        // Only now is the hat known, as Replace may have put one on or exchanged it.
        if (!byHand) PutHairBelowHat(row, boy, random);

        if (!All(Allowed("haircoloralt")).Contains(row["haircoloralt"]))
            row["haircoloralt"] = Streak(row, All(Allowed("haircoloralt")));
        foreach (var column in Columns) row[column] = Fit(column, row[column], Allowed(column), random);

        // the game replaces clothes that look like light skin, and anybody's skin may yet turn out light
        foreach (var column in Player.Names.Expand("{shirt,pants}{color,coloralt}").Where(c => SkinTones.Swatches.Contains(row[c])))
            row[column] = Nearest(row[column], All(Allowed(column)).Except(SkinTones.Swatches));

        // sleeves belong to the shirt
        foreach (var ending in new[] { "color", "coloralt" })
            if (!wishes.Any(w => w.StartsWith($"sleeves{ending}:"))) row["sleeves" + ending] = row["shirt" + ending];

        // ears that match the hair and a chef's white hat keep their colours
        HashSet<string> settled = byHand ? [.. Columns]
            : [.. held.Keys, .. wished.Choices.Keys, .. theme.Choices.Keys.Where(word => word.Contains("color"))];
        var draft = new Draft(number, name, row, suits, settled, Allowed);
        FitEyesToPupils(draft);
        return draft;
    }

    /// <summary>Who may not wear a thing, or must wear one, gets what suits them best.</summary>
    static void Replace(string part, int[] allowed, Look[] suits, Dictionary<string, int> row, Random random)
    {
        // Styles are compared, not numbers, so another variant of an allowed style may stay.
        if (allowed.Any(n => Style(part, n) == Style(part, row[part]))) return;

        // If 1 to 5 are allowed, the theme offers 8 and 9 and an extra offers 3 and 7, the result
        // is 3. When no look offers anything allowed, the part stays as it is.
        var offered = suits.Select(look => Numbers(look, part).Intersect(allowed).ToArray()).FirstOrDefault(numbers => numbers.Length > 0);
        if (offered != null) row[part] = Pick(offered, random);
    }

    /// <summary>Most open eyes stare without their pupils.</summary>
    void FitEyesToPupils(Draft draft)
    {
        if (draft.Row["pupil"] > 0 || draft.Settled.Contains("eyes")) return;

        int[] eyes = [.. Numbers(rules["pupilless"], "eyes").Where(draft.Allowed("eyes").Contains)];
        // The number picks the eyes without a random draw: number 12 with five pairs takes index
        // 2. The rule has to leave at least one allowed pair.
        draft.Row["eyes"] = eyes[draft.Number % eyes.Length];
        // Settled, so that later passes don't bring back eyes that need pupils.
        draft.Settled.Add("eyes");
    }

    /// <summary>A look without the choices that a group may not use and the skirts that a boy wouldn't, as long as any are left.</summary>
    Look Within(Look look, Dictionary<string, Range[]> group, bool boy) => look with
    {
        Choices = look.Choices.ToDictionary(choice => choice.Key, choice =>
        {
            var (word, choices) = choice;
            if (!categories.ContainsKey(word) && word is not ("pose" or "eyes")) return choices;

            // Say a boy's theme offers 3, 8 and 9, the group allows 3 and 8, and 8 is a skirt: 3
            // is left. With only 8 allowed, 8 stays; with none allowed, all three stay and Replace
            // looks further.
            string[] allowed = [.. choices.Where(c => All(group[Column(word)]).Contains(Number(word, c)))];
            string[] fitting = [.. allowed.Where(c => !boy || !Is("skirt", word, Number(word, c)))];
            return fitting.Length > 0 ? fitting : allowed.Length > 0 ? allowed : choices;
        }),
    };

    /// <summary>Now and then a variant of the style: with other locks, longer or mirrored.</summary>
    static void Vary(string part, Dictionary<string, int> row, double probability, Random random)
    {
        if (row[part] > 0 && random.NextDouble() < probability)
            row[part] = Pick([.. Wardrobe.Frames(categories[part]).Where(n => Style(part, n) == Style(part, row[part]))], random);
    }

    /// <summary>
    /// Wishes such as "like=12" drop out here, because their word is no column.
    /// </summary>
    static Dictionary<string, Range[]> Held(string[] wishes) =>
        wishes.Select(w => w.Split('=')).Where(w => w.Length == 2 && Columns.Contains(w[0])).ToDictionary(w => w[0], w => Ranges(w[1]));

    void Choose(Look look, Dictionary<string, int> row, Random random)
    {
        foreach (var (word, choices) in look.Choices)
        {
            // The draw is made even for words that are then passed over, such as "mood"; moving it
            // below the test would shift the draws that follow.
            var choice = Pick(choices, random);
            if (word is "pose" or "trait" or "job") row[Column(word)] = Number(word, choice);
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
        // "hair" takes the hair's colour, for things that should match it, so haircolor must be
        // set before.
        row[word] = choice[0] == "hair" ? row["haircolor"] : int.Parse(choice[0]);
        if (choice.Length == 1) return;

        var (main, second) = painted.GetValueOrDefault(word, ([word + "color"], [word + "coloralt"]));
        foreach (var attribute in main) row[attribute] = int.Parse(choice[1]);
        // With a single colour, as in "11@86", the last entry is also the first colour, and both
        // are painted 86.
        foreach (var attribute in second) row[attribute] = int.Parse(choice[^1]);
    }

    static string Column(string word) => word == "pose" ? "stance" : word;

    /// <summary>
    /// Names become their place in the list, counted from 1. Look.Read splits at spaces, so a name
    /// with a space is written with '_'. An unknown name throws instead of dressing somebody
    /// wrongly.
    /// </summary>
    static int Number(string word, string choice)
    {
        int Place(IList<string> names) =>
            names.IndexOf(choice.Replace('_', ' ')) is var at and >= 0 ? at + 1 : throw new InvalidDataException($"No {word} {choice}");

        return word switch
        {
            "pose" => Place(stills),
            "trait" => Place(Titles.Traits),
            "job" => Place(Titles.Jobs),
            _ => int.Parse(choice),
        };
    }

    static readonly List<string> stills = Figure.Shared.StillNames;

    /// <summary>What a look offers for an attribute.</summary>
    static IEnumerable<int> Numbers(Look look, string column) => look.Choices
        .Where(choice => Column(choice.Key) == column).SelectMany(choice => choice.Value.Select(c => Number(choice.Key, c)));

    /// <summary>Whether what somebody wears there is one of the things that a rule names.</summary>
    bool Is(string rule, string part, Dictionary<string, int> row) => Is(rule, part, row[part]);

    /// <summary>
    /// Rules name styles, so a mirrored or longer variant is found under the number of its style. A
    /// part that the rule doesn't mention gives false.
    /// </summary>
    bool Is(string rule, string part, int frame) =>
        rules[rule].Choices.GetValueOrDefault(part)?.Contains($"{Style(part, frame)}") ?? false;

    bool HandIsAtFace(Dictionary<string, int> row) => Numbers(rules["close"], "stance").Contains(row["stance"]);

    /// <summary>
    /// Whoever holds something behind a V sign or a finger takes another pose of their theme. This comes last, when it is settled who holds
    /// what, and changes nothing else. Namesakes change alike, to stay as far apart as they were.
    /// </summary>
    void CloseHand(Draft draft)
    {
        var row = draft.Row;
        bool fine = row["stance"] > Presets.LastStance || Figure.Shared.Grips(row["stance"]) || Is("page", "weapon", row);
        if (row["weapon"] == 0 || fine) return;

        int[] unfit = [.. Numbers(rules["close"], "stance"), .. Numbers(rules["awkward"], "stance")];
        // Poses from the theme are preferred, and the rule "clear" helps out when none of them is
        // allowed and grips. One of the two must have such a pose, or First throws.
        int[] poses = new[] { draft.Suits[0], rules["clear"] }
            .Select(look => Numbers(look, "stance").Intersect(draft.Allowed("stance")).Except(unfit).Where(Figure.Shared.Grips).ToArray())
            .First(fitting => fitting.Length > 0);
        // Namesakes have names of equal length, so the same poses give them the same one: "Suri"
        // with three poses takes index 4 % 3 = 1.
        row["stance"] = poses[draft.Name.Length % poses.Length];
    }

    /// <summary>Hair that stands up would come through a hat.</summary>
    void PutHairBelowHat(Dictionary<string, int> row, bool boy, Random random)
    {
        if (row["hat"] == 0 || Is("light", "hat", row)) return;

        // Going back to the plain style removes longer or mirrored variants before the test for
        // tall hair. A girl's front hair keeps its variant.
        foreach (var part in boy ? ["fronthair", "rearhair"] : new[] { "rearhair" }) row[part] = Style(part, row[part]);
        if (Is("tall", "fronthair", row))
            row["fronthair"] = boy ? Pick([202, 204, 206, 211, 215], random) : Pick([1, 2, 7, 12, 28], random);
        if (Is("tall", "rearhair", row)) row["rearhair"] = boy ? 203 : Pick([1, 6, 13], random);
        if (Is("tall", "ponytail", row)) row["ponytail"] = 0;
        row["ahoge"] = 0;
    }

    // ---- taking turns, so that neighbours differ

    Look NextTheme(bool boy, Dictionary<string, Range[]> group)
    {
        // no fairies in a group without wings
        bool Allows(Look theme, string part) => !theme.Choices.ContainsKey(part) || Numbers(theme, part).Intersect(All(group[part])).Any();
        bool Fits(Look theme) => theme.Fits(boy) && Allows(theme, "shirt") && Allows(theme, "wings") && Allows(theme, "tail");

        // With 20 themes the queue is filled up when 9 are left, or earlier if none of those left
        // fits. Only missing themes are added, so none waits twice.
        if (waiting.Count < themes.Length / 2 || !waiting.Any(Fits))
        {
            Look[] more = [.. themes.Except(waiting)];
            new Random(written.Count).Shuffle(more);
            waiting.AddRange(more);
        }
        // Themes that don't fit keep their places in front and go to the next character whom they
        // fit.
        var next = waiting.First(Fits);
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
        // The queue is searched first, then all fine schemes; if none suits, the head of the queue
        // is taken anyway. Remove does nothing for a scheme that was found outside the queue.
        var next = schemes.Concat(fineSchemes).FirstOrDefault(s => theme == null || Suits(s, theme), schemes[0]);
        schemes.Remove(next);
        return next;
    }

    static bool Suits(int scheme, Look theme)
    {
        var hue = Hue(ColourScheme.Of(scheme)[3]);
        // A theme with "colours" accepts just the hues it names, "dark" among them if listed;
        // without that word anything but dark will do.
        return theme.Choices.TryGetValue("colours", out var colours) ? colours.Contains(hue) : hue != "dark";
    }
}
