namespace Plumiver.Game;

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
