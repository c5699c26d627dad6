namespace Plumiver.Game;

/// <summary>The root of the movie and the home of all game state.</summary>
[Symbol("MainTimeline")]
public sealed partial class MainTimeline : MovieClip
{
    /// <summary>The game that is being played; clips that stand on no stage yet belong to it.</summary>
    public static MainTimeline Current => (MainTimeline)Stage.Current!.getChildAt(0);

    /// <summary>From an object's coordinates to those of the main timeline.</summary>
    internal Matrix MatrixOf(DisplayObject o)
    {
        var matrix = o.LocalMatrix();
        for (DisplayObject? above = o.Parent; above != null && above != this; above = above.Parent) matrix.concat(above.LocalMatrix());
        return matrix;
    }

    /// <summary>What <c>mutesfx</c> and <c>mutemusic</c> hold.</summary>
    const int Audible = 1, Muted = 2;

    internal bool SoundOn { get => mutesfx == Audible; set => mutesfx = value ? Audible : Muted; }
    internal bool MusicOn { get => mutemusic == Audible; set => mutemusic = value ? Audible : Muted; }

    /// <summary>The click that every button makes, unless sound effects are off.</summary>
    /// <param name="dialog">Dialogs play on a channel of their own.</param>
    public void PlayClick(bool dialog = false) => PlayEffect(clicksfx, dialog);

    /// <summary>The softer click of buttons that close something.</summary>
    public void PlayClose(bool dialog = false) => PlayEffect(clicksfx3, dialog);

    void PlayEffect(Sound effect, bool dialog)
    {
        if (!SoundOn) return;
        if (dialog) myChannel4 = effect.play(0, 1);
        else myChannel2 = effect.play(0, 1);
    }

    /// <summary>Runs a handler of the main timeline, by its name, when the player presses the target.</summary>
    void OnPress(InteractiveObject target, string handler) => On(target, "mouseDown", handler);

    void On(EventDispatcher target, string type, string handler) => target.addEventListener(type, new AsFunc(this, handler));
    void Off(EventDispatcher target, string type, string handler) => target.removeEventListener(type, new AsFunc(this, handler));
}
