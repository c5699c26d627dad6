namespace Plumiver.Game;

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

/// <summary>The buttons of the four actions; they slide in when a chat opens.</summary>
[Symbol("npcbtis_5346")]
public sealed partial class ActionBar : MovieClip
{
    const int GlowStart = 3;

    public MovieClip askbt, askx, giftbt, giftx, glow1, glow2, quizbt, quizx, talkbt, talkx;

    public void frame1() => stop();
    public void frame17() => stop();

    internal void Show(ChatAction action, ActionLock state) => Clip(action.Lock).Clip("lockx").gotoAndStop((int)state);
    internal void Glow(ChatAction action) => (action == ChatAction.Talk ? glow1 : glow2).gotoAndPlay(GlowStart);
}

/// <summary>Rises from the speech box with the affection that was just gained.</summary>
[Symbol("affeicitnoup_5330")]
public sealed partial class AffectionPopup : MovieClip
{
    const int AtRest = 2, Rising = 3;

    public MovieClip affx;

    internal void Rise() => gotoAndPlay(Rising);

    public void frame1() => gotoAndStop(AtRest);
    public void frame2() => stop();
    public void frame3() => affx.Text("affx").text = $"+{((ChatWindow)Parent!.Parent!).affgain}";
    public void frame27() => gotoAndStop(AtRest);
}

/// <summary>One of the four answers of a quiz. Its frames suit texts of one to four lines.</summary>
[Symbol("questionsbts_5338")]
public sealed partial class AnswerButton : MovieClip
{
    const int MostLines = 4;

    public MovieClip answerbt, bgx;
    public TextField answerx;

    public void frame1() => stop();

    /// <param name="measure">A field that wraps as the button's own do.</param>
    internal void Show(string answer, TextField measure)
    {
        Mark(AnswerMark.None);
        measure.text = answer;
        if (measure.numLines <= MostLines) gotoAndStop(measure.numLines);
        answerx.text = answer;
    }

    internal void Mark(AnswerMark mark) => bgx.gotoAndStop((int)mark);
}

/// <summary>The frames of an answer's ground.</summary>
enum AnswerMark { None = 1, Right, Wrong }
