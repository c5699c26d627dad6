/*
 * Fits the game's shared pickers and its text editor to the skit editor. Each panel overrides the
 * property through which its base class reads and writes, and so points it at the picked line or
 * speaker. Panels for a speaker note the side on opening and find the speaker by it from then on.
 * The emote picker lies one level deeper: it works on the line editor that holds it, not on the
 * skit.
 */
namespace Plumiver.Game;

/// <summary>Chooses the background of a line.</summary>
[Symbol("bggoo_5165")]
public sealed partial class SkitBackgroundPicker : BackgroundPicker
{
    SkitEditor Editor => (SkitEditor)parent!;

    protected override Value Background
    {
        get => Editor.PickedLine.Background;
        set
        {
            var line = Editor.PickedLine;
            line.Background = value;
        }
    }

    public void frame1() => stop();
    public void frame2() => Open();

    /// <summary>
    /// The editor behind still shows the old background until it is updated.
    /// </summary>
    protected override void Chosen()
    {
        Editor.updateskit();
        gotoAndStop(Panel.Closed);
    }
}

/// <summary>Chooses a speaker's pose on one line, among those of the game.</summary>
[Symbol("chohosepose_5171")]
public sealed partial class SkitPosePicker : PosePicker
{
    /// <summary>
    /// The side this panel was opened for; it has to be set before Stance is used.
    /// </summary>
    public Value charselect;

    SkitEditor Editor => (SkitEditor)parent!;

    protected override Value Stance
    {
        get => Editor.PickedSpeaker(charselect)[SkitField.Pose];
        set => Editor.PickedSpeaker(charselect).Set(SkitField.Pose, value);
    }

    public void frame1() => stop();

    public void frame2()
    {
        // the other pickers share the page, and go on to the player's own poses
        if (game.pagepose > StillPages) game.pagepose = StillPages;
        charselect = Editor.PickedSide;
        OnPress(closebt, nameof(closebtx));
        Open();
    }

    public void closebtx(MouseEvent press)
    {
        game.PlayClose(dialog: true);
        // Poses go into the line through Stance, and the editor's rows are drawn again here, on
        // closing.
        Editor.updateskit();
        gotoAndStop(Panel.Closed);
    }
}

/// <summary>Edits what a speaker says on one line, and its emote.</summary>
[Symbol("typegoz_5162")]
public sealed partial class SkitLineEditor : LineEditor
{
    public MovieClip emote, emotebt;
    public SkitEmotePicker emotego;
    public Value charselect, emotex;

    SkitEditor Editor => (SkitEditor)parent!;
    SkitSpeaker Speaker => Editor.PickedSpeaker(charselect);

    protected override Utterance Line
    {
        get => Speaker.Said;
        // Text and emote are stored together. An emote picked meanwhile waits in emotex and
        // reaches the line only when this setter runs.
        set
        {
            var speaker = Speaker;
            speaker.Said = value;
            speaker.Set(SkitField.Emote, emotex);
        }
    }

    protected override void Refresh() => Editor.updateskit();

    public void frame1() => stop();

    public void frame2()
    {
        // The order matters: Speaker depends on charselect, and emotex must hold the line's emote
        // before the editor opens, or an older one could be shown and stored.
        charselect = Editor.PickedSide;
        emotex = Speaker[SkitField.Emote];
        OnPress(emotebt, nameof(emotebtx));
        Open();
    }

    public override void colorupdate()
    {
        // The emote is drawn along with the colours, so the emote picker needs just this one call
        // to show its choice.
        emote.gotoAndStop(emotex);
        base.colorupdate();
    }

    public void emotebtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        emotego.gotoAndStop(Panel.Open);
    }
}

/// <summary>Chooses the emote for the line editor that holds it.</summary>
[Symbol("emomtese_5164")]
public sealed partial class SkitEmotePicker : EmotePicker
{
    SkitLineEditor Editor => (SkitLineEditor)parent!;

    /// <summary>
    /// Changes the editor's copy alone; the line gets it with the text.
    /// </summary>
    protected override Value Emote { get => Editor.emotex; set => Editor.emotex = value; }
    protected override void Refresh() => Editor.colorupdate();

    public void frame1() => stop();
    public void frame2() => Open();
}
