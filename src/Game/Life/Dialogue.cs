namespace Plumiver.Game;

/// <summary>One kind of the things that people say. The main timeline holds its lines for both people of the place.</summary>
sealed class LineKind
{
    const int QuizLength = ChatAction.QuizLength;

    public static readonly LineKind
        Greeting = new("npcmsg", 3, "IntroMsg"),
        Talk = new("npctalk", 5, "TalkMsg"),
        Fact = new("npcask", QuizLength, "Answer"),
        GiftPrompt = new("npcgiftmsg", 3, "StartGiftMsg"),
        BestGift = new("npcgiftbest", 3, "BestGiftMsg"),
        PlainGift = new("npcgiftnorm", 3, "NormalGiftMsg"),
        QuizOpening = new("npcquiz", 1, "AreYouReadyForQuiz"),
        Question = new("npcquestion", QuizLength, "Question"),
        Answer = new("npcanswer", QuizLength, "Answer"),
        Praise = new("npccorrect", 3, "CorrectMsg"),
        QuizWon = new("npcallcorrect", 1, "AllCorrectMsg"),
        QuizLost = new("npcwrong", 1, "WrongMsg");

    /// <summary>What the four buttons of a question show: the answer, then three wrong ones.</summary>
    public static readonly LineKind[] Choices =
        [Answer, new("npcb1x", QuizLength, "Wrong"), new("npcb2x", QuizLength, "Wrong"), new("npcb3x", QuizLength, "Wrong")];

    public static readonly LineKind[] All =
        [Greeting, Talk, Fact, GiftPrompt, BestGift, PlainGift, QuizOpening, Question, .. Choices, Praise, QuizWon, QuizLost];

    // by slot and line
    readonly string[][] fields;

    LineKind(string family, int count, string placeholder)
    {
        // a line that is the only one of its kind has no number
        string[] numbers = count == 1 ? [""] : [.. Enumerable.Range(1, count).Select(line => $"{line}")];
        fields = [.. Enumerable.Range(1, Resident.Slots).Select(slot => Array.ConvertAll(numbers, line => $"{family}{line}x{slot}"))];
        Placeholders = Array.ConvertAll(numbers, line => placeholder + line);
    }

    public string[] Placeholders { get; }
    public int Count => Placeholders.Length;

    /// <summary>"npctalk3x2" holds the third line of talk of the second person.</summary>
    public string Field(int line, int slot) => fields[slot - 1][line - 1];
}

/// <summary>The record of one person of a place: looks, number, favourite gift, and all 83 lines.</summary>
sealed record Dialogue(int Preset, int Person, int Favourite, Dictionary<LineKind, string[]> Lines)
{
    /// <summary>For the two slots of a place that has no record; nobody stands there to say it.</summary>
    public static readonly Dialogue[] Placeholders = [Placeholder(preset: 1, person: 1), Placeholder(preset: 8, person: 2)];

    static Dialogue Placeholder(int preset, int person) =>
        new(preset, person, Favourite: 1, LineKind.All.ToDictionary(kind => kind, kind => kind.Placeholders));

    public void WriteTo(MainTimeline game, int slot)
    {
        game.npcpresetx[slot] = Preset;
        game.npcorderx[slot] = Person;
        game.npcfavgiftx[slot] = Favourite;
        foreach (var (kind, lines) in Lines)
            for (int line = 1; line <= lines.Length; line++) game.SetMember(kind.Field(line, slot), lines[line - 1]);
    }
}
