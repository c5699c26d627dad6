namespace Plumiver.Game;

/// <summary>What the studio's line editor and emote picker need of the chat panel that holds them.</summary>
interface IChatRows
{
    /// <summary>The character whose line is being edited.</summary>
    Value textselect { get; }

    /// <summary>The character whose emote is being chosen.</summary>
    Value emotepick { get; }

    void updatechat();
}

/// <summary>Edits what a character of the studio's scene says.</summary>
[Symbol("entertestst_5118")]
public sealed partial class SceneLineEditor : LineEditor
{
    IChatRows Rows => (IChatRows)parent!;
    Value Who => Rows.textselect;

    protected override Utterance Line
    {
        get => new(game.scenechat[Who], game.scenebubble[Who], game.scenebubblecolor[Who], game.scenetextcolor[Who]);
        set => (game.scenechat[Who], game.scenebubble[Who], game.scenebubblecolor[Who], game.scenetextcolor[Who]) = value;
    }

    protected override void Refresh() => Rows.updatechat();

    public void frame1() => stop();
    public void frame2() => Open();
}

/// <summary>Chooses the emote of a character of the studio's scene.</summary>
[Symbol("emotesxfg_5130")]
public sealed partial class SceneEmotePicker : EmotePicker
{
    IChatRows Rows => (IChatRows)parent!;

    protected override Value Emote
    {
        get => game.sceneemote[Rows.emotepick];
        set => game.sceneemote[Rows.emotepick] = value;
    }

    protected override void Refresh() => Rows.updatechat();

    public void frame1() => stop();
    public void frame2() => Open();
}
