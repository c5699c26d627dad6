using System.Globalization;

namespace Plumiver.Game;

/// <summary>
/// Gives the town's people their words: the manner of one of a dozen voices, a line of their own and one about their neighbourhood,
/// and ten topics that they tell about and then ask about. A person's number is the seed, so what the player has learnt stays true.
/// </summary>
sealed class DialogueWriter
{
    // the kinds of which a voice has a row each, in the order of its section
    static readonly LineKind[] voiced =
    [
        LineKind.Greeting, LineKind.Talk, LineKind.GiftPrompt, LineKind.BestGift, LineKind.PlainGift,
        LineKind.QuizOpening, LineKind.Praise, LineKind.QuizWon, LineKind.QuizLost,
    ];

    readonly Dictionary<string, string[]>
        voices = Sections("voices.txt"), topics = Sections("topics.txt"),
        neighbourhoods = Sections("neighbourhoods.txt"), oddQuizzes = Sections("odd-quizzes.txt");

    public Dialogue For(Resident who)
    {
        var random = new Random(who.Number);
        var lines = LineKind.All.ToDictionary(kind => kind, kind => new string[kind.Count]);
        AddVoice(lines, who, random);
        AddTopics(lines, random);
        AddOddQuestions(lines, who);
        return new(who.Preset, who.Number, who.Favourite, lines);
    }

    void AddVoice(Dictionary<LineKind, string[]> lines, Resident who, Random random)
    {
        // the wish is a true hint: one of the five items that lie in the favourite cell
        string wish = GiftList.Names[random.Next(GiftList.MostStars - 1) * GiftList.OnPage + who.Favourite - 1];
        var rows = new Queue<string>(voices[who.Voice].Select(row => row.Replace("{name}", who.Name).Replace("{a gift}", GiftList.WithArticle(wish))));
        foreach (var kind in voiced) lines[kind] = [.. Enumerable.Range(0, kind.Count).Select(_ => rows.Dequeue())];

        // the last line of a voice's talk holds the wish; two of the others make room, and not the same two for everybody
        string[] talk = lines[LineKind.Talk];
        random.Shuffle(talk.AsSpan(..^1));
        string[] local = neighbourhoods.First(section => Holds(section.Key, who.Home)).Value;
        talk[0] = who.OwnLine;
        talk[1] = local[who.Number % local.Length];
    }

    void AddTopics(Dictionary<LineKind, string[]> lines, Random random)
    {
        foreach (var (index, (question, rows)) in topics.Shuffled(random).Take(ChatAction.QuizLength).Index())
        {
            // "answer | how it is told": the first is true of this person, the next three are not
            string[][] choices = [.. rows.Shuffled(random).Select(row => row.Split(" | "))];
            lines[LineKind.Fact][index] = choices[0][1];
            SetQuestion(lines, index, [question, .. choices.Select(choice => choice[0])]);
        }
    }

    // "numbers|question|answer|wrong|wrong|wrong", with every blank as it stands
    void AddOddQuestions(Dictionary<LineKind, string[]> lines, Resident who)
    {
        foreach (string[] row in oddQuizzes.GetValueOrDefault($"{who.Number}", []).Select(row => row.Split('|')))
            for (int number = 1; number <= ChatAction.QuizLength; number++)
                if (Holds(row[0], number)) SetQuestion(lines, number - 1, row[1..]);
    }

    static void SetQuestion(Dictionary<LineKind, string[]> lines, int index, string[] questionAndChoices)
    {
        lines[LineKind.Question][index] = questionAndChoices[0];
        foreach (var (kind, text) in LineKind.Choices.Zip(questionAndChoices[1..])) lines[kind][index] = text;
    }

    /// <param name="range">"7" or "12-70".</param>
    static bool Holds(string range, int number)
    {
        int[] ends = [.. range.Split('-').Select(end => int.Parse(end, CultureInfo.InvariantCulture))];
        return number >= ends[0] && number <= ends[^1];
    }

    /// <summary>The rows of a file, by the heading in square brackets that they follow.</summary>
    static Dictionary<string, string[]> Sections(string file)
    {
        string[] rows = DataFile.Lines(file);
        return rows.Index().Where(row => IsHeading(row.Item))
            .ToDictionary(heading => heading.Item[1..^1], heading => rows[(heading.Index + 1)..].TakeWhile(row => !IsHeading(row)).ToArray());

        static bool IsHeading(string row) => row is ['[', .., ']'];
    }
}

file static class Shuffling
{
    public static T[] Shuffled<T>(this IEnumerable<T> items, Random random)
    {
        T[] all = [.. items];
        random.Shuffle(all);
        return all;
    }
}
