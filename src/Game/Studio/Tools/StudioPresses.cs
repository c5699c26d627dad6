namespace Plumiver.Game;

/// <summary>
/// Lets the player take hold of texts, props and characters and drag them. It sees each press before the studio does,
/// and leaves it those that meet nothing.
/// </summary>
/// <param name="windows">What other tools lay over the scene.</param>
sealed class StudioPresses(
    CustomiseScreen screen, StudioTexts texts, TextEditor editor, StudioTools tools, ScenePicking picking, Func<DisplayObject?>[] windows)
    : Feature(screen)
{
    /// <summary>The scene between the bars.</summary>
    public static Rectangle Band => new(0, 55, 850, 366);

    static readonly string[] panels = ["topscene", "botx", "editmodego", "propsgo", "bgscenego", "custombox", "otherbts"];
    static readonly string[] draggable = ["slider", "scroll", "swatch"];

    /// <summary>The <see cref="SceneDrag"/> that is under way, or null.</summary>
    [Names("gstDrag")] public Value Drag = Value.Null;

    StudioScreen Studio => game.Studio;

    [Names("gstTargetIn")]
    public bool IsIn(DisplayObject? target, DisplayObject? outer) =>
        target != null && (target == outer || outer is DisplayObjectContainer holder && holder.contains(target));

    /// <summary>Whether a press is meant for a control, so that it must move nothing behind it.</summary>
    public bool IsForControl(DisplayObject? target)
    {
        var above = windows.Select(window => window()).Append(editor.Window).Append(tools.Bar);
        if (above.Any(window => window is { visible: true } && IsIn(target, window))) return true;

        for (var o = target; o != null && o != game; o = o.Parent)
            if (o is TextField { type: "input" } or Sprite { buttonMode: true } || IsControl(o.OwnName?.ToLowerInvariant() ?? "")) return true;
        return false;

        static bool IsControl(string name) => panels.Contains(name) || draggable.Any(name.Contains);
    }

    Point PointOf(MouseEvent pointer) => game.globalToLocal(new(pointer.stageX, pointer.stageY));

    // ---- taking hold -------------------------------------------------------------------------------------

    [Names("gstDown")]
    public void Press(MouseEvent press)
    {
        if (!tools.IsOnStudio() || editor.Window != null || texts.Layer is not { } layer) return;
        if (tools.IsPanelOpen())
        {
            PressUnderPanel(press);
            return;
        }

        var (point, band) = (PointOf(press), Band);
        bool inBand = point.x >= band.left && point.x <= band.right && point.y >= band.top && point.y <= band.bottom;
        if (!inBand || IsForControl(press.target as DisplayObject)) return;

        if (Take(press, layer, point)) press.stopImmediatePropagation();
    }

    bool Take(MouseEvent press, Sprite layer, Point point) => TakeText(layer, point) || TakeFigure(press, point);

    bool TakeText(Sprite layer, Point point)
    {
        for (int i = layer.numChildren - 1; i >= 0; i--)
        {
            if (!layer.getChildAt(i).getBounds(game).containsPoint(point)) continue;

            texts.SelectedIndex = i;
            Drag = new SceneDrag(SceneDrag.Text, i, point) { ox = texts[i].X, oy = texts[i].Y };
            return true;
        }
        return false;
    }

    /// <summary>A character or a prop, whichever stands in front.</summary>
    bool TakeFigure(MouseEvent press, Point point)
    {
        int character = picking.CharacterAt(press), prop = picking.PropAt(press);
        if (character == 0 && prop == 0) return false;

        texts.SelectedIndex = StudioTexts.None;
        bool takesProp = character == 0 || prop > 0 && game.getChildIndex(game.prop[prop]) > game.getChildIndex(game.charOf[character]);
        if (takesProp) BeginDrag(SceneDrag.Prop, prop, point, exact: true);
        else BeginDrag(SceneDrag.Character, PickCharacter(press, Studio.Selected), point, exact: true);
        return true;
    }

    /// <summary>The picker of props lets props be dragged, the panel for moving characters, and the picker of poses everything.</summary>
    [Names("gstModalDown")]
    public void PressUnderPanel(MouseEvent press)
    {
        if (game.groundtouch is not { visible: true } || !IsIn(press.target as DisplayObject, game.groundtouch)) return;

        bool exact = false;
        if (Panel.IsOpen(game.propsgo))
        {
            int prop = picking.PropAt(press);
            exact = prop > 0;
            if (exact) game.propsgo.Edit(prop);
            if (Studio.MovesProp && game.proppick >= 1) BeginDrag(SceneDrag.Prop, game.proppick.Int, PointOf(press), exact);
        }
        else if (Panel.IsOpen(game.editmodego) && Studio.Selected != StudioScreen.Nobody && Studio.MovesCharacter)
        {
            int character = PickCharacter(press, Studio.Selected);
            exact = game.charOf[character].hitTestPoint(press.stageX, press.stageY, shapeFlag: true);
            BeginDrag(SceneDrag.Character, character, PointOf(press), exact);
        }
        else if (Panel.IsOpen(game.posesgo) && texts.Layer is { } layer) exact = Take(press, layer, PointOf(press));

        // beside it, the press goes on to the ground, which brings the thing to the pointer
        if (exact) press.stopImmediatePropagation();
    }

    /// <summary>Selects the character under the press, if there is one. Answers who is selected then.</summary>
    [Names("gspPick")]
    public int PickCharacter(MouseEvent press, int selected)
    {
        int pressed = picking.CharacterAt(press);
        if (pressed == 0 || pressed == selected) return selected;

        Studio.Selected = pressed;
        Studio.updatescene();
        screen.Host.SettleCharacters();
        return pressed;
    }

    /// <param name="exact">Whether the press met the thing itself.</param>
    [Names("gstStartDrag")]
    public void BeginDrag(string? kind, int index, Point point, bool exact)
    {
        var drag = new SceneDrag(kind ?? SceneDrag.Character, index, point) { fresh = !exact };
        ReadStart(drag);
        Drag = drag;
    }

    ScenePlaces PlacesOf(SceneDrag drag) => drag.kind == SceneDrag.Prop ? Studio.Scene.Props : Studio.Scene.Characters;

    void ReadStart(SceneDrag drag) => (drag.ox, drag.oy) = (PlacesOf(drag).X[drag.index].Number, PlacesOf(drag).Y[drag.index].Number);

    // ---- dragging ----------------------------------------------------------------------------------------

    [Names("gstMove")]
    public void Move(MouseEvent move)
    {
        if (!Drag.Is(out SceneDrag? drag)) return;
        if (!tools.IsOnStudio() || !move.buttonDown)
        {
            Release(move);
            return;
        }

        if (drag.fresh) ReadStart(drag);
        drag.fresh = false;

        var (pointerX, pointerY) = game.ToLocal(move.stageX, move.stageY);
        double x = drag.ox + pointerX - drag.x, y = drag.oy + pointerY - drag.y;
        if (drag.kind == SceneDrag.Text)
        {
            MoveText(drag.index, x, y);
            return;
        }

        var places = PlacesOf(drag);
        places.X[drag.index] = x;
        places.Y[drag.index] = y;
        places.Show(drag.index);
        if (drag.kind == SceneDrag.Character) Studio.Scene.PlaceSpeech(drag.index);
        Studio.Scene.depthgo();
    }

    // a small text stops before the tools, behind which it could not be pressed again
    void MoveText(int index, double x, double y)
    {
        if (!texts.Has(index) || texts.Layer == null) return;

        var (oldX, oldY) = (texts[index].X, texts[index].Y);
        texts.Move(index, x, y);
        if (tools.Covers(texts.Layer.getChildAt(index).getBounds(game))) texts.Move(index, oldX, oldY);
    }

    [Names("gstEnd")]
    public void Release(MouseEvent? release)
    {
        if (Drag.As<SceneDrag>()?.kind == SceneDrag.Text) texts.Save();
        Drag = Value.Null;
    }
}

/// <summary>What is being dragged, and where it and the pointer were at the press.</summary>
/// <param name="index">The place of a text in its list, or the number of a prop or a character.</param>
[Script]
sealed partial class SceneDrag(string kind, int index, Point pointer) : AsObject
{
    public const string Text = "text", Prop = "prop", Character = "char";

    public readonly string kind = kind;
    public readonly int index = index;
    public readonly double x = pointer.x, y = pointer.y;
    public double ox, oy;

    /// <summary>The ground had the press too and may have moved the thing since: the first move reads its place again.</summary>
    public bool fresh;
}
