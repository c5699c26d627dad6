namespace Plumiver.Game;

/// <summary>Eleven small signs for beside a character's head, after a button for none.</summary>
[Script, Members("MovieClip closebt selectedx emotebt{1..12}")]
public abstract partial class EmotePicker : Screen
{
    const int Buttons = 12;

    /// <summary>The frame of the emote's clip: one more than the number of its button.</summary>
    protected abstract Value Emote { get; set; }

    /// <summary>Shows the choice on the panel below.</summary>
    protected abstract void Refresh();

    protected void Open()
    {
        selectedx.gotoAndStop(Emote);
        OnPress(closebt, nameof(closebtx));
        for (int n = 1; n <= Buttons; n++) OnPress(emotebt[n], $"emotebt{n}x");
    }

    [Names("emotebt{1..12}x")]
    public void Pick(int n, MouseEvent press)
    {
        game.PlayClick(dialog: true);
        Emote = n + 1;
        gotoAndStop(Panel.Closed);
        Refresh();
    }

    public void closebtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        gotoAndStop(Panel.Closed);
    }
}
