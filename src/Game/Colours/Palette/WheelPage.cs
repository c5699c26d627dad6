/*
 * Lets the player choose a colour by dragging on a hue ring and a saturation and brightness
 * square, or by typing three numbers. The page keeps no colour of its own: dragging and typing
 * both end in palette.Mix, and Update places the cursors, tints the square and fills the fields
 * from the palette's values. Build has to run before Update, which relies on the objects made
 * there. Dispose sets Box to null, and with that Update, MoveOnWheel and CommitNumbers do nothing.
 * Dragged tells which part follows the pointer, and HasTyped whether the fields hold something to
 * commit.
 */
namespace Plumiver.Game;

/// <summary>The palette's page with a ring of hues around a square of saturation and brightness, and the three as numbers.</summary>
sealed class WheelPage(CustomiseScreen screen, ColourPalette palette) : PalettePart(screen, palette)
{
    public const string Hint = "Круг — тон · квадрат — насыщенность и яркость";

    const string OnRing = "hue", OnSquare = "sv";
    /// <summary>
    /// Span is the last pixel's coordinate, 83 of 0 to 83, so that both ends of the square reach
    /// exactly 0 and 1.
    /// </summary>
    const int Outer = 76, Inner = 60, SquareSide = 84, Span = SquareSide - 1;
    const double Middle = 236;
    const uint Rim = 0x7773A2;

    /// <summary>Pixels to a unit in the ring, whose edges show: the window is stretched, and the game's window may be too.</summary>
    const int Zoom = 3;

    /// <summary>
    /// The order counts: Update and CommitNumbers find hue, saturation and brightness in the fields
    /// by index.
    /// </summary>
    static readonly (string Name, string Label)[] numbers = [("h", "H · Тон °"), ("s", "S · Насыщ. %"), ("b", "B · Яркость %")];

    TextField[] fields = [];
    Bitmap? hues;

    [Names("gcwBox")] public Sprite? Box;
    [Names("gcwRing")] public Sprite? Ring;
    [Names("gcwSquare")] public Sprite? Square;
    [Names("gcwHueCursor")] public Shape? HueCursor;
    [Names("gcwSVCursor")] public Shape? SquareCursor;
    [Names("gcwSVBitmap")] public Bitmap? SquareBitmap;

    /// <summary>The hue that the square shows.</summary>
    [Names("gcwRenderedHue")] public double RenderedHue;

    /// <summary>What is being dragged; empty for nothing.</summary>
    [Names("gcwDrag")] public string Dragged = "";

    /// <summary>The player has typed a number that doesn't count yet.</summary>
    [Names("gcwDirty")] public bool HasTyped;

    [Names("gcwBuild")]
    public void Build(Sprite window)
    {
        var box = Box = window.Add(new Sprite { name = "HSBWheel" });
        HasTyped = false;
        // NaN differs from every number, so the first Update is sure to tint the new square.
        RenderedHue = double.NaN;

        // The narrower scale offsets the window's stretch, so the ring looks round; the x is
        // reduced by the same factor to keep its centre at Middle.
        Ring = box.Add(new Sprite { name = "hueRing", scaleX = ToolDrawing.Round }.AsButton(), Middle - Outer * ToolDrawing.Round, 125);
        hues = Ring.Add(new Bitmap(smoothing: true) { scaleX = 1.0 / Zoom, scaleY = 1.0 / Zoom });
        var edges = Ring.Add(new Shape()).graphics.Pen(1, Rim);
        edges.drawCircle(Outer, Outer, Outer);
        edges.drawCircle(Outer, Outer, Inner);
        HueCursor = Ring.Add(Cursor(6));

        // Shares the ring's centre, as 159 + 42 = 125 + 76. Its corners are about 59.4 from there,
        // just within the inner radius of 60.
        Square = box.Add(new Sprite { name = "saturationBrightness", scaleX = ToolDrawing.Round }.AsButton(),
            Middle - SquareSide / 2 * ToolDrawing.Round, 159);
        SquareBitmap = AddSquare(Square);
        SquareCursor = Square.Add(Cursor(4));

        On(Ring, "mouseDown", PressWheel);
        On(Square, "mouseDown", PressWheel);
        fields = [.. numbers.Select((number, i) => AddField(box, number.Name, number.Label, 129 + 45 * i))];
    }

    /// <summary>
    /// A thin white line over a thicker dark one stays visible on any hue. Drawn around 0, 0, so
    /// its position is its middle.
    /// </summary>
    static Shape Cursor(double radius)
    {
        var cursor = new Shape();
        cursor.graphics.Pen(3, ColourPalette.Ink).drawCircle(0, 0, radius);
        cursor.graphics.Pen(1.5, Rgb.White).drawCircle(0, 0, radius);
        return cursor;
    }

    TextField AddField(Sprite box, string name, string label, double y)
    {
        palette.AddText(box, label, 332, y, 114, 18, 10);
        var field = box.AddInput(name, new(332, y + 18, 108, 24), 13, longest: 6, Rim);
        On(field, "change", NoteTyping);
        On(field, "keyDown", PressKey);
        On(field, "focusOut", CommitNumbers);
        return field;
    }

    [Names("gcwDispose")]
    public void Dispose()
    {
        // Ends a drag first, so that its handlers don't outlive the page.
        StopDrag();
        hues?.bitmapData?.dispose();
        SquareBitmap?.bitmapData?.dispose();
        Box = null;
    }

    // ---- showing the colour ----

    [Names("gcwUpdate")]
    public void Update()
    {
        if (Box is not { visible: true }) return;

        // Painted only when the page is first seen, then kept until Dispose, as the ring never
        // depends on the chosen colour.
        hues!.bitmapData ??= PaintRing();
        // The ramp's black end turns white and its white end the pure hue. Moving only within the
        // square skips this.
        if (RenderedHue != palette.Hue) SquareBitmap!.Recolour(Rgb.White, new Hsv(palette.Hue, 1, 1).ToRgb());
        RenderedHue = palette.Hue;

        const double Track = (Outer + Inner) / 2.0;
        // The stage's y grows downwards, so angles run clockwise: hue 90 puts the cursor at 76,
        // 144, the bottom of the track of radius 68.
        var (sin, cos) = Math.SinCos(double.DegreesToRadians(palette.Hue));
        HueCursor!.x = Outer + Track * cos;
        HueCursor.y = Outer + Track * sin;
        SquareCursor!.x = palette.Saturation * Span;
        SquareCursor.y = (1 - palette.Brightness) * Span;

        // what the player is typing stays
        var focus = game.FindStage()?.focus;
        ReadOnlySpan<double> values = [palette.Hue, palette.Saturation * 100, palette.Brightness * 100];
        // The remainder matters for the hue alone: 359.7 rounds to 360 and shows as 0, while
        // percentages end at 100.
        for (int i = 0; i < fields.Length; i++)
            if (fields[i] != focus) fields[i].text = $"{(int)AsMath.round(values[i]) % 360}";
        // The fields are direct children of Box; once the focus is elsewhere, all of them have
        // just been overwritten and nothing typed is left.
        if (focus?.Parent != Box) HasTyped = false;
    }

    static BitmapData PaintRing()
    {
        const int Radius = Outer * Zoom, Side = 2 * Radius;
        var ring = new BitmapData(Side, Side, transparent: true, 0);
        for (int y = 0; y < Side; y++)
            for (int x = 0; x < Side; x++)
            {
                double across = x + 0.5 - Radius, down = y + 0.5 - Radius, distance = Math.Sqrt(across * across + down * down);
                // Opacity falls to nothing over the last pixel at either edge, which smooths it:
                // at distance 227.5 of 228 the cover is 0.5 and the alpha 128.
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
        var ramp = new BitmapData(SquareSide, 1, transparent: false);
        // The division must come before the multiplication, to give three equal bytes: x = 41
        // gives 125, thus 0x7D7D7D, and x = 83 gives 0xFFFFFF.
        for (int x = 0; x < SquareSide; x++) ramp.setPixel(x, 0, (uint)(x * 255 / Span * 0x010101));
        var saturation = square.Add(new Bitmap(ramp) { scaleY = SquareSide });

        var g = square.Add(new Shape()).graphics.Pen(1, ColourPalette.Ink);
        // A shape of its own, so that tinting the returned bitmap leaves the shade black.
        Ornaments.FillDown(g, 0, 0, SquareSide, SquareSide, [Rgb.Black, Rgb.Black], [0, 1], [0, 255]);
        g.drawRect(0, 0, SquareSide, SquareSide);
        g.endFill();
        return saturation;
    }

    // ---- dragging ----

    [Names("gcwDown")]
    public void PressWheel(MouseEvent press)
    {
        bool onRing = press.currentTarget == Ring;
        // The ring's sprite also covers its hole and corners. Presses there, with one unit of
        // tolerance, return before propagation is stopped.
        if (onRing && double.Hypot(Ring!.mouseX - Outer, Ring.mouseY - Outer) is < Inner - 1 or > Outer + 1) return;

        press.stopImmediatePropagation();
        // Update spares the focused field, so the focus must go for all three numbers to follow
        // the drag.
        game.FindStage()?.focus = null;
        Dragged = onRing ? OnRing : OnSquare;
        // A press without any movement already picks a colour.
        PickColour();
        BeginDrag(MoveOnWheel, ReleaseWheel);
    }

    [Names("gcwMove")]
    public void MoveOnWheel(MouseEvent? move = null)
    {
        if (Dragged != "" && Box != null) PickColour();
    }

    [Names("gcwPick")]
    public void PickColour()
    {
        if (Dragged == OnSquare)
        {
            // Beyond the square the nearest edge counts. The top is full brightness, so y is
            // turned round: mouseY 0 gives 1.
            palette.Mix(palette.Hue, Math.Clamp(Square!.mouseX / Span, 0, 1), 1 - Math.Clamp(Square.mouseY / Span, 0, 1));
            return;
        }

        // the very middle has no direction
        double across = Ring!.mouseX - Outer, down = Ring.mouseY - Outer;
        // Only the direction matters, so the pointer may leave the ring while dragging. Within one
        // unit of the centre the old hue stays.
        palette.Mix(double.Hypot(across, down) > 1 ? HueAt(across, down) : palette.Hue, palette.Saturation, palette.Brightness);
    }

    [Names("gcwUp")]
    public void ReleaseWheel(MouseEvent? release = null)
    {
        // Must come before StopDrag, which clears Dragged.
        if (Dragged != "") palette.Confirm(Rgb.Code(palette.Current), " · + — в избранное");
        StopDrag();
    }

    [Names("gcwStop")]
    public void StopDrag()
    {
        Dragged = "";
        EndDrag(MoveOnWheel, ReleaseWheel);
    }

    // ---- typing ----

    [Names("gcwChanged")] public void NoteTyping(Event? change = null) => HasTyped = true;

    [Names("gcwNumber")]
    public void PressKey(KeyboardEvent key)
    {
        if (key.keyCode != KeyCode.Enter) return;

        // Commits while the text is still there; Update then rewrites the fields, which needs the
        // focus gone. Text that was refused gives way to the palette's numbers.
        CommitNumbers();
        game.FindStage()?.focus = null;
        Update();
        key.stopImmediatePropagation();
    }

    [Names("gcwCommit")]
    public void CommitNumbers(FocusEvent? left = null)
    {
        if (Box == null || !HasTyped) return;

        // All three fields are read, whichever was edited. An empty one becomes NaN, and a single
        // NaN refuses the whole input and leaves HasTyped set.
        double[] typed = Array.ConvertAll(fields, field => field.length == 0 ? double.NaN : ToolDrawing.NumberIn(field));
        if (!typed.All(double.IsFinite))
        {
            palette.SetStatus("HSB: тон 0–360°, насыщенность и яркость 0–100%");
            return;
        }

        // Cleared so that a focusOut after Enter doesn't commit the same numbers again.
        HasTyped = false;
        // Numbers out of range are fitted, not refused: hue 370 becomes 10, -30 becomes 330, and
        // 150% becomes 1.
        palette.Mix(Hsv.Wrap(typed[0]), Math.Clamp(typed[1] / 100, 0, 1), Math.Clamp(typed[2] / 100, 0, 1), done: true);
    }
}
