/*
 * Fills the main timeline's dialogue fields for the two starting characters. SetAll gives each
 * their own greetings, talk and facts, and calls SetDialogue for the preset, the shared phrases
 * and the quiz. Most texts go through SetLines, which builds a field's name from family, line and
 * person, so the names here must agree with those of LineKind.
 */
namespace Plumiver.Game;

/// <summary>What the two characters of the town, a robot and a painter, say before a map gives them words of their own.</summary>
sealed class DialogueStart(MainTimeline game) : Controller(game)
{
    const int Robot = 1, Painter = 2;

    // each row is a question, its answer and three wrong ones
    static readonly string[][] robotQuiz =
    [
        ["What is my favourite food?", "Fresh oil", "Soup", "Socks", "Sand"],
        ["What music do I like?", "Beeps", "Opera", "Silence", "Thunder"],
        ["What is 2 + 3?", "5", "4", "6", "23"],
        ["Where are we?", "In town", "On the moon", "Under water", "In a box"],
        ["What is my plan today?", "To meet you", "To hide", "To sleep", "To rust"],
        ["How old am I?", "One", "Nine", "Ninety", "Nobody knows"],
        ["What is my name?", "You know it", "Bob", "Table", "Question 7"],
        ["What do I always say?", "Beep", "Moo", "Quack", "Goodbye"],
        ["Which question is this?", "Nine", "Eight", "Ten", "The last"],
        ["Will you answer them all?", "Yes", "No", "Maybe", "Ask later"],
    ];

    /// <summary>
    /// Two own rows and the robot's last eight make ten. "Which question is this?" stays ninth in
    /// both quizzes, as its answer requires.
    /// </summary>
    static readonly string[][] painterQuiz =
    [
        ["What is my favourite food?", "Pancakes", "Soup", "Socks", "Sand"],
        ["What do I listen to?", "Rain on a roof", "Opera", "Silence", "Thunder"],
        .. robotQuiz[2..],
    ];

    public void SetAll()
    {
        const string AskAbout = "Hmm? What would you like to know about?";
        const string AskAnything = "Ask me anything and I will respond.", AskKnowledge = "What knowledge will you seek today?";

        SetDialogue(Robot, preset: 487, robotQuiz);
        SetLines("npcmsg", Robot, "Hello! I am the test robot of this town.", "Beep. You came back!", "My circuits are happy to see you.");
        SetLines("npctalk", Robot, "The weather is 21 degrees.", "I counted every leaf in the park.", "Do robots dream? I will report.",
            "Beep boop. That was a joke.", "My battery likes you.");
        // One line for each of the ten questions: three written out and seven repeats.
        SetLines("npcask", Robot, [AskAbout, AskAnything, AskKnowledge, .. Enumerable.Repeat(AskAnything, 7)]);

        SetDialogue(Painter, preset: 601, painterQuiz);
        SetLines("npcmsg", Painter, "Hi! I draw things around here.", "Oh, hello again!", "I was just thinking of you.");
        SetLines("npctalk", Painter, "I lost my pencil behind my ear.", "Pink is a whole mood.", "Clouds are hard to draw.",
            "Have you tried the bakery?", "I nap, therefore I am.");
        SetLines("npcask", Painter, [AskAbout, AskAnything, .. Enumerable.Repeat(AskKnowledge, 8)]);
    }

    void SetDialogue(int npc, int preset, string[][] quiz)
    {
        game.npcpresetx[npc] = preset;
        // Each is the person of their own number, and ChatWindow looks up the friendship by this
        // value.
        game.npcorderx[npc] = npc;
        game.npcfavgiftx[npc] = 1;
        SetLines("npcgiftmsg", npc, "You have a gift... for me?", "I wonder what you got me!", "I hope you got me something good~");
        Set("Wow! This Gift is amazing! Thank you so much!", $"npcgiftbest{{1..3}}x{npc}");
        Set("This is kinda cool. Thank you.", $"npcgiftnorm{{1..3}}x{npc}");

        // A line that is alone in its kind has no line number in its name, so SetLines, which adds
        // one, does not fit here.
        game.npcquizx[npc] = "Are you ready for my quiz?";
        SetLines("npccorrect", npc, "That's correct! Good job.", "Wow. You got it right.", "Yup. That's correct");
        game.npcallcorrectx[npc] = "All Correct";
        game.npcwrongx[npc] = "Bzz! Wrong answer. Try again!";
        // Turns the rows into columns, so the families must stand in the order of a row: question,
        // answer, three wrong ones. Column 2 of the robot's third row, "4", goes to npcb1x3x1.
        foreach (var (column, family) in Names.Expand("npcquestion npcanswer npcb{1..3}x").Index())
            SetLines(family, npc, [.. quiz.Select(row => row[column])]);
    }

    /// <summary>
    /// Writes as many fields as there are texts, counted from 1; with fewer texts, the later fields
    /// keep what they had.
    /// </summary>
    void SetLines(string family, int npc, params string[] texts)
    {
        for (int line = 1; line <= texts.Length; line++) game.SetMember($"{family}{line}x{npc}", texts[line - 1]);
    }
}
