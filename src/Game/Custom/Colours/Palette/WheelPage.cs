/*
 * Lets the player pick the hue on a ring, saturation and brightness on a square, or type all three
 * as numbers. Each way ends in palette.Mix, which stores the colour and calls gcwUpdate in return
 * to move the cursors and rewrite the fields. gcwDrag says on which surface a drag began, and
 * gcwDirty that typed text still waits for gcwCommit. gcwBuild must run before the rest;
 * gcwDispose frees the bitmaps and clears gcwBox, by which other methods know that the page is
 * gone.
 */
namespace Plumiver.Game;

/// <summary>The palette's page with a ring of hues around a square of saturation and brightness, and the three as numbers.</summary>
sealed class WheelPage(CustomiseScreen screen, ColourPalette palette) : PalettePart(screen, palette)
{
    public const string Hint = "Круг — тон · квадрат — насыщенность и яркость";

    const string OnRing = "hue", OnSquare = "sv";
    /// <summary>
    /// The square's columns run from 0 to 83, so a share of 1 lies at Span, 83, and not at its side
    /// of 84.
    /// </summary>
    const int Outer = 76, Inner = 60, SquareSide = 84, Span = SquareSide - 1;
    const uint Rim = 0x7773A2;

    /// <summary>Pixels to a unit in the ring, whose edges show: the window is stretched, and the game's window may be too.</summary>
    const int Zoom = 3;

    static readonly (string Name, string Label)[] numbers = [("h", "H · Тон °"), ("s", "S · Насыщ. %"), ("b", "B · Яркость %")];

    TextField[] fields = [];
    Bitmap? hues;

    public Sprite? gcwBox, gcwRing, gcwSquare;
    public Shape? gcwHueCursor, gcwSVCursor;
    public Bitmap? gcwSVBitmap;
    public AsArray gcwFields => [.. fields];

    /// <summary>The page's hint stands in the status line.</summary>
    public TextField? gcwHelp => gcwBox == null ? null : palette.gchStatus;

    /// <summary>The hue that the square shows.</summary>
    public double gcwRenderedHue;

    /// <summary>What is being dragged; empty for nothing.</summary>
    public string gcwDrag = "";

    /// <summary>The player has typed a number that doesn't count yet.</summary>
    public bool gcwDirty;

    public void gcwBuild(Sprite window)
    {
        var box = gcwBox = window.Add(new Sprite { name = "HSBWheel" });
        gcwDirty = false;
        // NaN differs from every number, so the first gcwUpdate tints the square whatever the hue,
        // 0 included.
        gcwRenderedHue = double.NaN;

        gcwRing = box.Add(new Sprite { name = "hueRing" }.AsButton(), 160, 125);
        // Left without pixels until gcwUpdate first finds the page visible. The picture is 456
        // pixels wide and shown at a third, which gives the ring's 152 units.
        hues = gcwRing.Add(new Bitmap(smoothing: true) { scaleX = 1.0 / Zoom, scaleY = 1.0 / Zoom });
        var edges = gcwRing.Add(new Shape()).graphics.Pen(1, Rim);
        edges.drawCircle(Outer, Outer, Outer);
        edges.drawCircle(Outer, Outer, Inner);
        gcwHueCursor = gcwRing.Add(Cursor(6));

        // Shares its centre with the ring: 194 + 42 = 160 + 76 across and 159 + 42 = 125 + 76
        // down. Half its diagonal is about 59.4, so the corners just fit within the inner radius
        // of 60.
        gcwSquare = box.Add(new Sprite { name = "saturationBrightness" }.AsButton(), 194, 159);
        gcwSVBitmap = AddSquare(gcwSquare);
        gcwSVCursor = gcwSquare.Add(Cursor(4));

        On(gcwRing, "mouseDown", gcwDown);
        On(gcwSquare, "mouseDown", gcwDown);
        fields = [.. numbers.Select((number, i) => AddField(box, number.Name, number.Label, 129 + 45 * i))];
    }

    static Shape Cursor(double radius)
    {
        var cursor = new Shape();
        // The wider dark circle goes first; the white one on top leaves a dark edge of 0.75 on
        // both sides, so the cursor stands out on light and dark colours.
        cursor.graphics.Pen(3, ColourPalette.GCP_INK).drawCircle(0, 0, radius);
        cursor.graphics.Pen(1.5, Rgb.White).drawCircle(0, 0, radius);
        return cursor;
    }

    TextField AddField(Sprite box, string name, string label, double y)
    {
        palette.AddText(box, label, 332, y, 114, 18, 10);
        var field = box.AddInput(name, new(332, y + 18, 108, 24), 13, longest: 6, Rim);
        On(field, "change", gcwChanged);
        On(field, "keyDown", gcwNumber);
        // Leaving a field commits it as Enter does; gcwCommit returns at once if nothing was
        // typed.
        On(field, "focusOut", gcwCommit);
        return field;
    }

    public void gcwDispose()
    {
        gcwStop();
        hues?.bitmapData?.dispose();
        gcwSVBitmap?.bitmapData?.dispose();
        // From here on gcwUpdate, gcwMove and gcwCommit return early, should a late event still
        // reach them.
        gcwBox = null;
    }

    // ---- showing the colour ----

    public void gcwUpdate()
    {
        if (gcwBox is not { visible: true }) return;

        // Painting goes through 456 × 456 pixels, so it is done once per window and only if the
        // page is looked at.
        hues!.bitmapData ??= PaintRing();
        if (gcwRenderedHue != palette.gchHue) gcwSVBitmap!.Recolour(Rgb.White, new Hsv(palette.gchHue, 1, 1).ToRgb());
        gcwRenderedHue = palette.gchHue;

        const double Middle = (Outer + Inner) / 2.0;
        var (sin, cos) = Math.SinCos(double.DegreesToRadians(palette.gchHue));
        // With y growing downwards, a hue of 90° puts the cursor straight below the centre, at
        // (76, 76 + 68).
        gcwHueCursor!.x = Outer + Middle * cos;
        gcwHueCursor.y = Outer + Middle * sin;
        gcwSVCursor!.x = palette.gchSat * Span;
        gcwSVCursor.y = (1 - palette.gchVal) * Span;

        // what the player is typing stays
        var focus = game.FindStage()?.focus;
        ReadOnlySpan<double> values = [palette.gchHue, palette.gchSat * 100, palette.gchVal * 100];
        // The remainder concerns the hue alone: 359.6 rounds to 360 and shows as 0, while
        // percentages end at 100 and pass unchanged.
        for (int i = 0; i < fields.Length; i++)
            if (fields[i] != focus) fields[i].text = $"{(int)AsMath.round(values[i]) % 360}";
        // With the focus outside this page's fields the loop has rewritten them all, so no typed
        // text is left to commit.
        if (focus?.Parent != gcwBox) gcwDirty = false;
    }

    static BitmapData PaintRing()
    {
        const int Radius = Outer * Zoom, Side = 2 * Radius;
        var ring = new BitmapData(Side, Side, transparent: true, 0);
        for (int y = 0; y < Side; y++)
            for (int x = 0; x < Side; x++)
            {
                // The added half measures from the pixel's middle, so the ring comes out
                // symmetrical.
                double across = x + 0.5 - Radius, down = y + 0.5 - Radius, distance = Math.Sqrt(across * across + down * down);
                // The distance to the nearer edge, capped at 1, serves as alpha and smooths the
                // edges: 0.4 of a pixel inside gives 102 of 255. Outside the band it is negative
                // and the pixel stays transparent.
                double cover = Math.Min(1, Math.Min(Radius - distance, distance - Inner * Zoom));
                if (cover > 0) ring.Px[y * Side + x] = (uint)AsMath.round(cover * 255) << 24 | new Hsv(HueAt(across, down), 1, 1).ToRgb();
            }
        ring.unlock();
        return ring;
    }

    /// <summary>Red lies to the right, and hues go on clockwise.</summary>
    static double HueAt(double across, double down) => Hsv.Wrap(double.RadiansToDegrees(Math.Atan2(down, across)));

    /// <summary>From black to white, to be tinted from white to the hue, under a shade that deepens downwards.</summary>
    static Bitmap AddSquare(Sprite square)
    {
        // One row is enough, as saturation changes only across; scaleY stretches it over the
        // square. Grey steps are whole numbers, 3 at x = 1 and 255 at x = 83.
        var ramp = new BitmapData(SquareSide, 1, transparent: false);
        for (int x = 0; x < SquareSide; x++) ramp.setPixel(x, 0, (uint)(x * 255 / Span * 0x010101));
        var saturation = square.Add(new Bitmap(ramp) { scaleY = SquareSide });

        var g = square.Add(new Shape()).graphics.Pen(1, ColourPalette.GCP_INK);
        // Black goes from clear at the top to opaque at the bottom, matching the cursor, which
        // stands at the top for a value of 1.
        Ornaments.FillDown(g, 0, 0, SquareSide, SquareSide, [Rgb.Black, Rgb.Black], [0, 1], [0, 255]);
        g.drawRect(0, 0, SquareSide, SquareSide);
        g.endFill();
        return saturation;
    }

    // ---- dragging ----

    public void gcwDown(MouseEvent press)
    {
        bool onRing = press.currentTarget == gcwRing;
        // A press on the ring's sprite counts only between 59 and 77 units from the centre, one
        // unit of tolerance at each edge.
        if (onRing && double.Hypot(gcwRing!.mouseX - Outer, gcwRing.mouseY - Outer) is < Inner - 1 or > Outer + 1) return;

        press.stopImmediatePropagation();
        // Must come before gcwPick: gcwUpdate leaves a focused field alone, so its old number
        // would stay during the drag.
        game.FindStage()?.focus = null;
        gcwDrag = onRing ? OnRing : OnSquare;
        gcwPick();
        BeginDrag(gcwMove, gcwUp);
    }

    public void gcwMove(MouseEvent? move = null)
    {
        if (gcwDrag != "" && gcwBox != null) gcwPick();
    }

    public void gcwPick()
    {
        if (gcwDrag == OnSquare)
        {
            palette.Mix(palette.gchHue, Math.Clamp(gcwSquare!.mouseX / Span, 0, 1), 1 - Math.Clamp(gcwSquare.mouseY / Span, 0, 1));
            return;
        }

        // the very middle has no direction
        double across = gcwRing!.mouseX - Outer, down = gcwRing.mouseY - Outer;
        // Only the direction counts, so the pointer may leave the band during a drag: 10 or 68
        // units straight below the centre both give 90°.
        palette.Mix(double.Hypot(across, down) > 1 ? HueAt(across, down) : palette.gchHue, palette.gchSat, palette.gchVal);
    }

    public void gcwUp(MouseEvent? release = null)
    {
        if (gcwDrag != "") palette.Confirm(Rgb.Code(palette.gchCurrent), " · + — в избранное");
        gcwStop();
    }

    public void gcwStop()
    {
        gcwDrag = "";
        EndDrag(gcwMove, gcwUp);
    }

    // ---- typing ----

    public void gcwChanged(Event? change = null) => gcwDirty = true;

    public void gcwNumber(KeyboardEvent key)
    {
        if (key.keyCode != KeyCode.Enter) return;

        // Valid numbers clear gcwDirty here, so losing the focus on the next line doesn't commit
        // them twice. gcwUpdate then finds no field in focus and rewrites the typed one as well: a
        // saturation of 150 becomes 100.
        gcwCommit();
        game.FindStage()?.focus = null;
        gcwUpdate();
        key.stopImmediatePropagation();
    }

    public void gcwCommit(FocusEvent? left = null)
    {
        if (gcwBox == null || !gcwDirty) return;

        // The three fields count together. An empty one becomes NaN, so the check below refuses
        // the whole entry and leaves the colour alone; gcwDirty stays set, and a corrected number
        // can still be committed.
        double[] typed = Array.ConvertAll(fields, field => field.length == 0 ? double.NaN : ToolDrawing.NumberIn(field));
        if (!typed.All(double.IsFinite))
        {
            palette.gchSetStatus("HSB: тон 0–360°, насыщенность и яркость 0–100%");
            return;
        }

        gcwDirty = false;
        palette.Mix(Hsv.Wrap(typed[0]), Math.Clamp(typed[1] / 100, 0, 1), Math.Clamp(typed[2] / 100, 0, 1), done: true);
    }
}
