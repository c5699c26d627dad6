namespace Plumiver.Tables;

/// <summary>One of the four things that the player can do in a chat.</summary>
/// <param name="Number">Its place in the bar, and the number of its flag <c>enablebt</c>.</param>
/// <param name="Level">The friend level from which it is open.</param>
/// <param name="Stamina">What it costs.</param>
sealed record ChatAction(int Number, string Name, int Level, int Stamina)
{
    public static readonly ChatAction
        Talk = new(1, "talk", Level: 1, Stamina: 2),
        Ask = new(2, "ask", Level: 2, Stamina: 3),
        Gift = new(3, "gift", Level: 3, Stamina: 5),
        Quiz = new(4, "quiz", Level: 5, Stamina: 50);

    public static readonly ChatAction[] All = [Talk, Ask, Gift, Quiz];

    public const int QuizLength = 10;

    /// <summary>What <c>starttalk</c> holds while the player has asked for nothing.</summary>
    public const int Greeting = 1;

    /// <summary>What <c>starttalk</c> holds while this action is answered.</summary>
    public int Request => Greeting + Number;

    public string Button { get; } = Name + "bt";
    public string Handler { get; } = Name + "btx";
    public string Lock { get; } = Name + "x";
}

/// <summary>The frames of the lock over an action's button.</summary>
enum ActionLock { ByLevel = 1, ByStamina, Open }

/// <summary>The frames of an answer's ground.</summary>
enum AnswerMark { None = 1, Right, Wrong }
