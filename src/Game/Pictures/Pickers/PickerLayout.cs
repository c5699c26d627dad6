/*
 * Adjusts the pickers by comparing them with what was seen last, so Follow can be called over and
 * over and only moves a picker when its frame changes, or refits a preview when its style does.
 * Each picker's first matrix is kept in Places, and every position is worked out from that one.
 * While the panel is open, open pickers are hidden, and the bars around the backgrounds picker are
 * covered.
 */
using System.Runtime.CompilerServices;

namespace Plumiver.Game;

/// <summary>Makes room in the game's pickers: the studio's move from under the header, and hair shrinks into its cells.</summary>
sealed class PickerLayout(CustomiseScreen screen, PanelWindow window) : Feature(screen)
{
    const double HeaderRoom = 58, HairWidth = 89, HairHeight = 63;

    static readonly string[] hairRows = [.. PartCategory.All.Where(part => part.Tab == Tab.Hair).Select(part => part.PreviewClip)];

    /// <summary>
    /// Frame is the one last laid out for; it starts at 1, the closed frame, so a picker first met
    /// open is moved at once.
    /// </summary>
    sealed class Home(Matrix matrix) : AsObject
    {
        public Matrix Matrix => matrix;
        public int Frame = 1;
    }

    /// <summary>Where each picker stands while it is closed.</summary>
    [Names("gpaMenus")] public readonly Dictionary Places = new();

    // what the picker of backgrounds covers stays out of reach while the panel is in its place
    readonly Covers belowBackgrounds = new();

    // the style that each preview was fitted for
    readonly ConditionalWeakTable<MovieClip, StrongBox<int>> fitted = [];

    [Names("gpaLayoutMenu")]
    public void Follow()
    {
        FitHairPreviews();
        LayOut(game.bgscenego, isBackgrounds: true);
        LayOut(game.propsgo, isBackgrounds: false);

        if (Panel.IsOpen(game.bgscenego) && window.IsOpen)
            foreach (var bar in (ReadOnlySpan<MovieClip?>)
                [game.leftbar, game.rightbar, game.bottombar, game.otherbts, game.custombox, game.topscene, game.botx]) belowBackgrounds.Hide(bar);
        belowBackgrounds.EndRound();
    }

    public void Detach() => belowBackgrounds.LiftAll();

    void LayOut(MovieClip? picker, bool isBackgrounds)
    {
        if (picker == null) return;
        if (!Places.Lookup(picker).Is(out Home? home))
        {
            foreach (var (gone, _) in Places.Entries)
                if (gone.As<MovieClip>()!.Parent == null) Places.Remove(gone);
            Places.Store(picker, home = new(picker.LocalMatrix()));
        }

        int frame = picker.currentFrame;
        // Comes before the frame check, since the panel can open or close while the picker's frame
        // stays the same. Null lifts the override.
        picker.VisibleOverride = frame > 1 && window.IsOpen ? false : null;
        if (frame == home.Frame) return;

        home.Frame = frame;
        // Starting from a copy of the home matrix keeps shifts from adding up, and on frame 1 puts
        // the picker back.
        var moved = home.Matrix.clone();
        // The scaling comes after the home matrix: a point at (100, 100) lands on (88 + 51, 88 +
        // 58) = (139, 146).
        if (frame > 1 && isBackgrounds) moved.concat(new(0.88, 0, 0, 0.88, 51, HeaderRoom));
        else if (frame > 1) moved.translate(0, frame == PropsPicker.Lowered ? -HeaderRoom : HeaderRoom);
        picker.SetMatrixFromScript(moved);
    }

    void FitHairPreviews()
    {
        if (game.mapx != Map.Home) return;

        var box = game.custombox;
        foreach (string name in hairRows) FitHairCell(box.Find(name));
        if (box.opencustom is not { currentFrame: > Panel.Closed, Pictures.Part.Tab: Tab.Hair } picker) return;
        foreach (string cell in picker.Cells) FitHairCell(picker.Find(cell));
    }

    void FitHairCell(DisplayObject? cell)
    {
        if (cell.Find("itemx") is not MovieClip { visible: true } hair) return;

        // A new entry holds 0, which no frame has, so each preview is fitted at least once. The
        // weak table doesn't keep discarded clips alive.
        var style = fitted.GetValue(hair, static _ => new());
        if (style.Value == hair.currentFrame) return;
        style.Value = hair.currentFrame;

        var bounds = hair.getBounds(hair);
        if (bounds.isEmpty()) return;
        // The tighter side decides: hair of 178 by 63 gets min(0.5, 1) = 0.5. The bounds are in
        // the clip's own space, so an earlier fit doesn't affect them, and the offsets bring their
        // centre to the clip's origin.
        double scale = Math.Min(HairWidth / bounds.width, HairHeight / bounds.height);
        hair.SetMatrixFromScript(new Matrix(scale, 0, 0, scale, -(bounds.x + bounds.width / 2) * scale, -(bounds.y + bounds.height / 2) * scale));
    }
}
