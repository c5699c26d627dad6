/*
 * Draws the cards that lie under the preset buttons on page 0, and lays a picture with a name over
 * the first preset of page 1. On page 0, MakeCards builds one layer in the presets' panel, which
 * is found again by its name, and Tick takes it away once another page or screen shows. On page 1,
 * FollowFirstPage loads the picture, waits for it over several calls, and then keeps the thumbnail
 * directly above the screen. Both ignore the mouse, so presses reach the buttons.
 */
namespace Plumiver.Game;

/// <summary>The cards of the built-in characters on the presets' tab: all of page 0, and the first of page 1.</summary>
sealed class BuiltInCards(CustomiseScreen screen, Assets assets, Labels labels, Overlays overlays) : Feature(screen)
{
    /// <summary>On a page of presets.</summary>
    public const int Places = 12;

    const int PresetsFrame = 2;
    /// <summary>
    /// Layer is the name by which MakeCards and RemoveCards find the cards again; no field refers
    /// to them.
    /// </summary>
    const string Layer = "presetxzero", Quennolt = "quennolt";
    const uint White = 0xFFFFFF;

    /// <summary>What lies over the first preset, and whether its picture was asked for.</summary>
    [Names("gzlThumb")] public Sprite? Thumbnail;
    [Names("gzlLoading")] public bool IsLoading;

    /// <summary>
    /// The comparison with custombox keeps an instance whose screen is no longer the current one
    /// from drawing.
    /// </summary>
    bool ShowsPage(int page) =>
        game.mapx == Map.Home && game.custombox == screen && screen is { visible: true, currentFrame: PresetsFrame } && game.pagepreset == page;

    /// <summary>
    /// Null as long as there is no picture; AddPhotoCard then draws the outline of a figure.
    /// </summary>
    [Names("gzpBasePhoto")] public BitmapData? BasePhoto() => assets.Picture("plumiver_base.png");
    [Names("gzpZelmPhoto")] public BitmapData? BuiltInPhoto() => assets.Picture("plumiver_quennolt.png");

    public void Tick()
    {
        // asked for ahead, but not while the title waits for its own pictures
        if (game.mapx != Map.Title)
        {
            BasePhoto();
            BuiltInPhoto();
        }
        screen.fadex?.visible = false;
        // Only clears away; building the layer is left to whoever calls MakeCards.
        if (!ShowsPage(0)) RemoveCards(screen);
    }

    // ---- page 0 ----

    [Names("gzpRemoveCards")]
    public void RemoveCards(DisplayObjectContainer holder)
    {
        while (holder.getChildByName(Layer) is { } cards) holder.removeChild(cards);
    }

    /// <summary>The cards of all twelve places. They take no presses: the presets' own buttons lie above them.</summary>
    [Names("gzpCards")]
    public Sprite? MakeCards()
    {
        if (screen.presetx[1] is not { Parent: { } panel } first) return null;
        // A layer that is there is returned as it is. To show a photo that has arrived since, call
        // RemoveCards first.
        if (panel.getChildByName(Layer) is Sprite made) return made;

        var cards = new Sprite { name = Layer, mouseEnabled = false, mouseChildren = false };
        // Measured in the panel's coordinates, because the layer becomes a child of the panel. The
        // list counts from 0 and the places from 1, so boxes[1] is place 2.
        var boxes = Enumerable.Range(1, Places).Select(place => screen.presetbt[place].getBounds(panel)).ToArray();
        var page = boxes.Aggregate((all, box) => all.union(box));
        var g = cards.graphics;
        // The backing comes first, since all cards draw into the same graphics and would otherwise
        // vanish beneath it. It reaches 4 beyond the cards on each side.
        g.beginFill(0xC8719A);
        g.drawRoundRect(page.x - 4, page.y - 4, page.width + 8, page.height + 8, 10);
        g.endFill();

        AddBaseCard(cards, g, boxes[0]);
        AddPhotoCard(cards, g, boxes[1], BuiltInPhoto(), Quennolt);
        foreach (var box in boxes[2..]) EmptyCard(cards, g, box);
        // Inserting at the first preset's index pushes that preset up by one, so the cards end up
        // just below it.
        panel.addChildAt(cards, panel.getChildIndex(first));
        return cards;
    }

    static void Ground(Graphics g, Rectangle box, uint line, uint fill)
    {
        g.lineStyle(1.5, line);
        g.beginFill(fill);
        g.drawRoundRect(box.x + 1, box.y + 1, box.width - 2, box.height - 2, 8);
        g.endFill();
    }

    void EmptyCard(Sprite cards, Graphics g, Rectangle box)
    {
        const double Arm = 9;
        Ground(g, box, 0xE3B3CD, 0xF8E6F1);

        // The plus sign sits above the middle, which leaves room for the label at the bottom.
        double x = box.x + box.width / 2, y = box.y + 0.42 * box.height;
        g.lineStyle(2.4, 0xD5A5D3, caps: "round", joints: "round");
        g.moveTo(x - Arm, y);
        g.lineTo(x + Arm, y);
        g.moveTo(x, y - Arm);
        g.lineTo(x, y + Arm);

        var label = labels.Centred("Пусто", 13, 0xB0739C, false, box.width);
        label.x = box.x;
        label.y = box.bottom - 30;
        cards.addChild(label);
    }

    [Names("gzpBaseCard")]
    public void AddBaseCard(Sprite cards, Graphics g, Rectangle box) =>
        AddPhotoCard(cards, g, box, BasePhoto(), BuiltInLooks.BaseName);

    /// <summary>A card with a name. Without a photo, the outline of a figure stands there.</summary>
    [Names("gzpPhotoCard")]
    public void AddPhotoCard(Sprite cards, Graphics g, Rectangle box, BitmapData? photo, string name)
    {
        Ground(g, box, 0x4E4763, White);
        if (photo != null)
        {
            AddPhoto(cards, box, photo);
            // Children cover whatever their parent's own graphics hold, so a band drawn into the
            // cards would disappear behind the photo. From here on, g is a shape above it.
            var above = new Shape();
            cards.addChild(above);
            g = above.graphics;
        }
        else DrawFigure(g, box);

        // 13% of the height, but at least 16: a box 100 high gets 16, one 200 high gets 26.
        double band = Math.Max(16, 0.13 * box.height), top = box.bottom - band - 1;
        g.lineStyle();
        g.beginFill(0x4A4359);
        g.drawRoundRectComplex(box.x + 1, top, box.width - 2, band, 0, 0, 4, 4);
        g.endFill();

        var label = labels.Centred(name, 12, White, false, box.width);
        labels.CentreInBox(label, box.width, band);
        label.x = box.x;
        // CentreInBox knows only the band's size, so the band's top is added afterwards.
        label.y += top;
        cards.addChild(label);
    }

    static void AddPhoto(Sprite cards, Rectangle box, BitmapData photo)
    {
        var window = new Shape();
        window.graphics.beginFill();
        window.graphics.drawRoundRect(box.x + 2, box.y + 2, box.width - 4, box.height - 4, 7);
        window.graphics.endFill();

        // The larger ratio fills the window and lets the rest be cut off. For a box of 104 by 154
        // and a photo of 200 by 200 it is 0.75: the picture is 150 wide in a window of 100 and
        // loses 25 on each side. Excess height is lost only at the bottom, as y stays at the top
        // edge.
        double scale = Math.Max((box.width - 4) / photo.width, (box.height - 4) / photo.height);
        cards.addChild(window);
        cards.addChild(new Bitmap(photo, "auto", true)
        {
            scaleX = scale, scaleY = scale, x = box.x + (box.width - scale * photo.width) / 2, y = box.y + 2, mask = window,
        });
    }

    /// <summary>Legs, arms, body and head, in hundredths of the card's width from the top of the head on.</summary>
    static readonly (double X, double Y, double Width, double Height, double Corner)[] limbs =
        [(-15, 86, 12, 44, 8), (3, 86, 12, 44, 8), (-29, 56, 11, 36, 8), (18, 56, 11, 36, 8), (-19, 52, 38, 42, 14), (-30, 0, 60, 56, 60)];

    static void DrawFigure(Graphics g, Rectangle box)
    {
        double unit = box.width / 100, middle = box.x + box.width / 2, top = box.y + 0.12 * box.height;
        g.lineStyle(1.6, 0xB9ABB4, caps: "round", joints: "round");
        foreach (var (x, y, width, height, corner) in limbs)
        {
            // Each limb is filled, so it hides the lines of those before it; the head must stay
            // last in the list.
            g.beginFill(White);
            g.drawRoundRect(middle + x * unit, top + y * unit, width * unit, height * unit, corner * unit, Math.Min(corner, height) * unit);
            g.endFill();
        }
    }

    // ---- page 1 ----

    [Names("gzlThumbTick")]
    public void FollowFirstPage()
    {
        // Also covers a first preset that is hidden while its page shows.
        if (!ShowsPage(1) || !screen.presetx[1].visible)
        {
            RemoveThumbnail();
            return;
        }
        // Until the picture is there, each call ends here; a later one finds it and goes on.
        if (HandedOver.BuiltInThumbnail is not { } bitmap)
        {
            LoadThumbnail();
            return;
        }

        // Position and size are taken once, when the thumbnail is made; only the opacity follows
        // on every call.
        Thumbnail ??= MakeThumbnail(bitmap, screen.presetbt[1].getBounds(game));
        Thumbnail.alpha = overlays.Opacity;
        if (Thumbnail.Parent == game && game.getChildIndex(Thumbnail) == game.getChildIndex(screen) + 1) return;
        // Removing comes before the index is read, because it can shift the screen. With the
        // thumbnail at 3 and the screen at 5, the screen drops to 4 and the thumbnail goes to 5.
        RemoveThumbnail();
        game.addChildAt(Thumbnail, game.getChildIndex(screen) + 1);
    }

    /// <summary>
    /// The field keeps the sprite, so it can be shown again without being rebuilt.
    /// </summary>
    public void RemoveThumbnail() => Thumbnail?.Parent?.removeChild(Thumbnail);

    void LoadThumbnail()
    {
        // Nothing in this class resets the flag, so an instance starts a single load however often
        // it is called.
        if (IsLoading) return;
        IsLoading = true;

        var loader = new Loader();
        // Taken before loading, so that the handler stores the picture in the object that was
        // current at the start. Content that is no bitmap stores null.
        var shared = HandedOver;
        loader.contentLoaderInfo.Listen(Event.COMPLETE, _ => shared.BuiltInThumbnail = (loader.content as Bitmap)?.bitmapData);
        loader.loadBytes(new(BuiltInCharacter.CardPicture));
    }

    Sprite MakeThumbnail(BitmapData picture, Rectangle box)
    {
        var thumbnail = new Sprite { name = "gzlPresetThumb", mouseEnabled = false, mouseChildren = false, x = box.x, y = box.y };
        thumbnail.addChild(new Bitmap(picture, "auto", true) { name = "pic", width = box.width, height = box.height });

        var label = labels.Centred(Quennolt, 10, White, false, box.width);
        label.name = "lbl";
        labels.CentreInBox(label, box.width, 0.135 * box.height);
        // The label's strip runs from 0.857 to 0.992 of the height, just above the lower edge.
        label.y += 0.857 * box.height;
        thumbnail.addChild(label);
        return thumbnail;
    }
}
