/*
 * Keeps a "+" button on the row for blush while the body tab is free for it, and takes it off
 * otherwise. Tick decides this anew each time it is called, and has MakePlus build the button on
 * first need; after that the same one is attached and detached. A press on it leads to
 * ChooseBlush.
 */
namespace Plumiver.Game;

/// <summary>Blush has no picker of its own, so a "+" beside its row on the body tab is the way to its pictures.</summary>
sealed class BlushButton(CustomiseScreen screen, PanelParts parts, EditedPlace place, Func<bool> isPaletteOpen) : Feature(screen)
{
    public const uint Pink = 0xFF9CC4;

    const double Width = 44, HintWidth = 170;

    /// <summary>Null until it is needed.</summary>
    [Names("gblPlus")] public Sprite? Plus;

    [Names("gblTick")]
    public void Tick()
    {
        var box = game.custombox;
        // The test of box comes first, so its members are not touched when it is null.
        bool isFree = game.mapx == Map.Home && box is { visible: true, currentFrame: ColourRow.BodyFrame }
            && !place.IsFromRow && !isPaletteOpen()
            && box.posesgo is not { visible: true, currentFrame: > Panel.Closed }
            && game.tutorialgo is not { currentFrame: > Panel.Closed };
        if (!isFree || box.blushx is not { visible: true } row)
        {
            Plus?.Parent?.removeChild(Plus);
            return;
        }
        // Once attached, the button is not placed again until it has been off.
        if (Plus?.Parent == box) return;

        var bounds = row.getBounds(box);
        Plus ??= MakePlus();
        // With a width of 44, the button ends 7 short of the row's right edge.
        Plus.x = bounds.right - 51;
        Plus.y = bounds.y + 3;
        box.addChild(Plus);
    }

    [Names("gblMakePlus")]
    public Sprite MakePlus()
    {
        var button = parts.Tile(null, "", 0, 0, Width, 30);
        button.name = "gblPlusBlush";
        PanelParts.DrawPlus(button.graphics, Width / 2, 15, 7, 3, PanelParts.Ink);
        // Ends the line style, so that the dot gets no outline.
        button.graphics.lineStyle();
        button.graphics.beginFill(Pink, 0.9);
        button.graphics.drawCircle(34.5, 22.5, 3.2);
        button.graphics.endFill();

        // The hint starts at 44 - 170 = -126, so its right edge meets the button's.
        var tip = new Sprite { x = Width - HintWidth, y = 33, mouseEnabled = false };
        PanelParts.Plate(tip.graphics, new(0, 0, HintWidth, 28), 6, 0xF4F3FF, 1);
        parts.Label(tip, "Свой румянец: PNG, PSD, SVG", 0, 5, HintWidth, 11);

        // a child counts in the size of the button even while it is hidden
        button.Listen(MouseEvent.ROLL_OVER, _ => button.addChild(tip));
        foreach (string leaving in (string[])[MouseEvent.ROLL_OUT, MouseEvent.MOUSE_DOWN])
            button.Listen(leaving, _ => tip.Parent?.removeChild(tip));
        parts.Act(button, pictures => pictures.ChooseBlush());
        return button;
    }
}
