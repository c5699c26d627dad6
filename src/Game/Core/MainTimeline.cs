namespace Plumiver.Game;

/// <summary>
/// The root of the movie and the home of all game state. What the game does with it is in <see cref="Controller"/>s.
/// </summary>
/// <remarks>
/// Each folder declares its own share in a file "MainTimeline.*.cs": fields, controllers, and a line for each frame script.
/// Scripts reach every field by its name, and saves keep many of them under it. "haircolor{1..21}" are the hair colours
/// of 21 slots: <c>haircolor[slot]</c> in code, "haircolor3" to a script.
/// </remarks>
[Symbol("MainTimeline")]
public sealed partial class MainTimeline : MovieClip
{
    /// <summary>The game that is being played; clips that stand on no stage yet belong to it.</summary>
    public static MainTimeline Current => (MainTimeline)Stage.Current!.getChildAt(0);

    /// <summary>The screen that was entered last; null before the first frame's script.</summary>
    internal ScreenController? Showing { get; private set; }

    /// <summary>What puts the player's work into the saves: first the words of an open editor, then what the screen keeps.</summary>
    internal IEnumerable<Action> Writers => [() => OpenText?.Collect(), .. Showing?.Writers ?? []];

    void Enter(ScreenController screen)
    {
        Showing = screen;
        screen.Enter();
    }

    /// <summary>Gives each field for a colour or a sound channel an object of its own.</summary>
    internal void FillObjectFields()
    {
        FillFields<Color>(() => new());
        FillFields<SoundChannel>(() => new());
    }

    /// <summary>From an object's coordinates to those of the main timeline.</summary>
    internal Matrix MatrixOf(DisplayObject o)
    {
        var matrix = o.LocalMatrix();
        for (DisplayObject? above = o.Parent; above != null && above != this; above = above.Parent) matrix.concat(above.LocalMatrix());
        return matrix;
    }
}
