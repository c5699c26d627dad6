/*
 * Changes the rows of a group of written drafts until a value occurs as often as a line of counts
 * demands. Read parses the line, and Reach makes one change at a time: Offers lists what a draft
 * could take and at what cost, the cheapest wins, and Set writes it with the colours that depend
 * on it. Settled carries over from one count to the next and keeps a draft's column from being
 * picked again, so the order of the counts matters.
 */
namespace Plumiver.Content;

/// <summary>Brings a group to its counts. Each change goes to whom it suits best; a count that would need a bad one is left.</summary>
sealed partial class PresetWriter
{
    /// <summary>So many characters from First to Last have that value.</summary>
    sealed record Count(int First, int Last, string Column, int Value, int Times, bool Commonest)
    {
        // "167-210 exactly: belt=0:7 gloves=0:12"
        public static IEnumerable<Count> Read(string line)
        {
            string[] words = line.Split(' ');
            // Here a Range includes its end: "167-210" gives 167 and 210, and Reach takes both in.
            // Any second word but "commonest:" makes the count an exact one.
            var group = Ranges(words[0])[0];
            var commonest = words[1] == "commonest:";
            return words[2..].Select(word => word.Split('=', ':'))
                .Select(w => new Count(group.Start.Value, group.End.Value, w[0], int.Parse(w[1]), int.Parse(w[2]), commonest));
        }
    }

    /// <summary>A change that somebody could take. It costs least where their theme offers it and they wear little else.</summary>
    sealed record Offer(Draft Draft, int Value, double Cost);

    /// <summary>The number of a cat's ears, and of its tail.</summary>
    const int Cat = 1;

    /// <summary>Things that get in each other's way.</summary>
    static readonly string[][] crowded = [["wings", "cape", "backweapon"], ["glasses", "accessory"], ["hat", "other", "ahoge"]];

    static readonly string[] trimmings = ["glasses", "accessory", "other", "cape", "wings", "tail", "weapon", "backweapon", "shield"];

    /// <summary>Colours that change with another.</summary>
    static readonly Dictionary<string, string> pairs = new()
    {
        ["eye1color"] = "eye2color", ["eye2color"] = "eye1color", ["pupil1color"] = "pupil2color",
        ["shirtcolor"] = "sleevescolor", ["shirtcoloralt"] = "sleevescoloralt",
    };

    void Reach(Count count)
    {
        var (column, value) = (count.Column, count.Value);
        // Seeded from the count itself, so the same input leads to the same choices in each run.
        var random = new Random(count.First + value + Array.IndexOf(Columns, column));
        Draft[] group = [.. written.Values.Where(draft => draft.Number >= count.First && draft.Number <= count.Last)];
        int Times(int number) => group.Count(draft => draft.Row[column] == number);
        // Under "commonest" no other number may be filled beyond Times: with Times 7, a number
        // borne by 6 takes one more, one borne by 7 none.
        bool HasRoom(int number) => number != value && (!count.Commonest || Times(number) < count.Times);

        bool Change(Func<int, bool> from, Func<int, bool> to)
        {
            // The random part stays below 0.5, so it decides between near equals but can't
            // outweigh a whole step of cost. Offer is a class, so MinBy gives null when nobody can
            // change, which ends the loop.
            var best = group.Where(draft => !draft.Settled.Contains(column) && from(draft.Row[column]))
                .SelectMany(draft => Offers(draft, column).Where(offer => offer.Value != draft.Row[column] && to(offer.Value)))
                .MinBy(offer => offer.Cost + random.NextDouble() / 2);
            if (best != null) Set(best.Draft, column, best.Value);
            return best != null;
        }

        // Each turn changes one draft, and Times counts afresh: first up to the goal, then down to
        // it, and last the other numbers that occur too often are thinned out.
        while (Times(value) < count.Times && Change(from: n => n != value, to: n => n == value)) { }
        while (Times(value) > count.Times && Change(from: n => n == value, to: HasRoom)) { }
        while (count.Commonest && Change(from: n => n != value && Times(n) > count.Times, to: HasRoom)) { }

        // Keeps later counts from undoing this one; drafts with another value stay open.
        foreach (var draft in group.Where(draft => draft.Row[column] == value)) draft.Settled.Add(column);
        if (Times(value) != count.Times)
            Console.WriteLine($"{count.First}-{count.Last}: {column}={value}:{Times(value)}, not {count.Times}");
    }

    void Set(Draft draft, string column, int value)
    {
        draft.Row[column] = value;
        // Written straight to the row and not through Set, since eye1color and eye2color name each
        // other and would call without end.
        if (pairs.TryGetValue(column, out var other) && !draft.Settled.Contains(other)) draft.Row[other] = value;
        if (column == "pupil") FitEyesToPupils(draft);

        // a cat's ears and tail grow on it
        if ((column, value) is ("other" or "tail", Cat))
        {
            draft.Row[column + "color"] = Nearest(draft.Row["haircolor"], draft.Allowed(column + "color"));
            draft.Settled.Add(column + "color");
            draft.Row[column + "coloralt"] = Nearest(column == "other" ? Pink : White, draft.Allowed(column + "coloralt"));
            draft.Settled.Add(column + "coloralt");
        }
    }

    IEnumerable<Offer> Offers(Draft draft, string column) => column.Contains("color") ? Colours(draft, column) : Things(draft, column);

    IEnumerable<Offer> Things(Draft draft, string column)
    {
        var row = draft.Row;
        bool Wears(string part) => part != column && row[part] > 0;
        // A rival from the same row of crowded costs 2 on top of its 0.4 as a trimming: a cape for
        // somebody with wings and glasses comes to 2 + 0.8 = 2.8.
        var crowding = crowded.Where(parts => parts.Contains(column)).Sum(parts => parts.Count(Wears)) * 2 + trimmings.Count(Wears) * 0.4;

        // a cat's tail comes with its ears, and few go barefoot in a coat
        int Odd(int number) => (column, number) switch
        {
            ("tail", Cat) => row["other"] == Cat ? -2 : 6,
            ("shoes", 0) when Is("shod", "shirt", row) || Is("shod", "pants", row) => 6,
            _ => 0,
        };

        // A number can come from several looks at different costs, of which Reach takes the least.
        // Taking a thing off, number 0, pays no crowding.
        return from look in draft.Suits
               from number in Numbers(look, column).Intersect(draft.Allowed(column))
               where CanWear(draft, column, number)
               let step = look == draft.Suits[0] ? 0 : look.Choices.ContainsKey("themes") || look == draft.Suits[1] ? 1 : 3
               select new Offer(draft, number, step + Odd(number) + (number > 0 ? crowding : 0));
    }

    bool CanWear(Draft draft, string column, int number)
    {
        var row = draft.Row;
        var covered = row["hat"] > 0 && !Is("light", "hat", row);
        // Judged by what the row holds now: under a hat that isn't light, ahoge and other allow
        // only 0, and the hair only styles that aren't tall.
        return number == 0 || column switch
        {
            "ahoge" or "other" => !covered,
            "fronthair" or "rearhair" or "ponytail" => !covered || !Is("tall", column, number),
            "shirt" or "pants" => !draft.Boy || !Is("skirt", column, number),
            "weapon" => !HandIsAtFace(row),
            "backweapon" => number != row["weapon"],
            _ => true,
        };
    }

    /// <summary>Any colour for a thing that isn't worn; else one that is near, or that looks natural there.</summary>
    static IEnumerable<Offer> Colours(Draft draft, string column)
    {
        const double Near = 90, Step = 30;
        var row = draft.Row;
        var allowed = draft.Allowed(column).Where(n => n > 0 && !(column[..5] is "shirt" or "pants" && SkinTones.Swatches.Contains(n)));
        // Streaks get just two offers: none at no cost, or the one that Streak picks, dearer by 1
        // under a hat.
        if (column == "haircoloralt") return [new(draft, NoColour, 0), new(draft, Streak(row, allowed), row["hat"] > 0 ? 1 : 0)];

        SkiaSharp.SKColor Seen(int number) => column == "skincolor" ? Skin(number) : Colour(number == NoColour ? row["haircolor"] : number);
        var natural = draft.Suits.SelectMany(look => Numbers(look, column)).ToArray();
        var worn = IsWorn(row, column);
        // A colour 60 away costs 60 / 30 = 2 on a worn thing and a quarter of that, 0.5, on one
        // that isn't worn; melting into a neighbour adds 10. For a worn thing, colours 90 or more
        // away are offered only if a look names them.
        return from number in allowed
               let distance = Math.Sqrt(Distance(Seen(number), Seen(row[column])))
               where !worn || distance < Near || natural.Contains(number)
               select new Offer(draft, number, distance / Step / (worn ? 1 : 4) + (worn && Melts(row, column, number) ? 10 : 0));
    }

    /// <summary>Whether anything shows that colour.</summary>
    static bool IsWorn(Dictionary<string, int> row, string colour) => row.GetValueOrDefault(colour[..colour.IndexOf("color")], 1) > 0;

    /// <summary>Whether a piece would have the colour of its neighbour.</summary>
    static bool Melts(Dictionary<string, int> row, string column, int number) => number == column switch
    {
        "pantscolor" or "shirtcoloralt" or "scarfcolor" or "beltcolor" or "capecolor" => row["shirtcolor"],
        "hatcolor" or "haircoloracc" => row["haircolor"],
        _ => 0,
    };
}
