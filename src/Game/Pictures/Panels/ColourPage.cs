/*
 * Shows the colours of the picture at the edited place and writes the player's choices back. Build
 * collects pairs of old and new colours from Rules and the style's Paint, then draws a button for
 * each channel that the place offers. Inks, the typed code and the eyedropper lead to SetColour or
 * TakeSample, which change the character's item, the picture's anchors or its style, and Commit
 * then saves and refreshes. ChannelNumber outlives a rebuild of the page, so it can be out of
 * range for a new place and is read through Channel.
 */
namespace Plumiver.Game;

/// <summary>
/// The page that colours a picture. On a part of a character it changes the item's own colours, which the picture then
/// follows; a background, a prop or blush has rules of its own, and can be painted as a whole.
/// </summary>
sealed class ColourPage(CustomiseScreen screen, PanelWindow window, PanelParts parts, EditedPlace place, PictureColours colours,
    CharacterColours character, PictureGrid grid) : Feature(screen)
{
    const int InksInRow = 12;

    /// <summary>
    /// Indexed by the number of a ColourChannel, so the order has to stay main, line, second,
    /// whole.
    /// </summary>
    static readonly string[] channelNames = ["Основной", "Лайн", "Второй", "Вся деталь"];

    static readonly uint[] inks =
    [
        0xFFFFFF, 0xE4E4E4, 0xB8B8B8, 0x858585, 0x505050, 0x242424, 0x000000, 0xFFE6CE, 0xE4B994, 0xB4805F, 0x805035, 0x512E20,
        0xFFF2AA, 0xFFDB68, 0xFFB041, 0xF48148, 0xE55E50, 0xB43948, 0xFFCBDC, 0xF38FB5, 0xDC5D9C, 0xA83E88, 0x733164, 0x472B4B,
        0xE6DAFF, 0xBAA3F0, 0x9174D0, 0x6854AA, 0x493C7A, 0x30305A, 0xC5ECFF, 0x90CAE9, 0x56A7DB, 0x337BB4, 0x245788, 0x173650,
        0xD8F5CB, 0xAFE392, 0x79BF70, 0x438D60, 0x2D6150, 0x1E4036, 0xC5F5E9, 0x91E2D4, 0x50BDAF, 0x328F91, 0x286674, 0x214657,
    ];

    /// <summary>The <see cref="ColourChannel"/> that is being changed.</summary>
    [Names("gpaColorChannel")] public int ChannelNumber;

    /// <summary>The picture as it was imported, for the eyedropper; and the field for a typed colour.</summary>
    [Names("gpaColorSample")] public Sprite? Sample;
    [Names("gpaColorHex")] public TextField? HexField;

    /// <summary>
    /// Null when the picture has no decoded image, and TakeSample then does nothing. Clicks are
    /// measured against this bitmap, not against the Sample sprite around it.
    /// </summary>
    Bitmap? sampleImage;

    PictureLibrary library => game.Pictures;
    /// <summary>
    /// Looked up anew at each use, so it follows the edited place. Null or not decides whether a
    /// new colour goes to the character's item or into the picture's style.
    /// </summary>
    ItemSwatch? Swatch => PictureColours.SwatchOf(place.CategoryNumber, place.Attach);
    ColourChannel LastChannel => Swatch == null ? ColourChannel.Whole : ColourChannel.Second;
    /// <summary>
    /// A number out of range falls back to Main. If Whole (3) was chosen at a place without a
    /// swatch, a place with one, where Second (2) is the last channel, starts at Main.
    /// </summary>
    ColourChannel Channel => ChannelNumber >= 0 && ChannelNumber <= (int)LastChannel ? (ColourChannel)ChannelNumber : ColourChannel.Main;

    // ---- the page ----

    [Names("gpaColors")]
    public void Build(Sprite panel)
    {
        if (place.Assignment() is not { } placed)
        {
            parts.Label(panel, "Сначала выберите PNG", 18, 145, 550, 18);
            return;
        }
        // The corrected number is written back because rows is indexed with ChannelNumber itself
        // further down.
        ChannelNumber = (int)Channel;

        AddSample(panel, placed);
        parts.Paragraph(panel, place.Category!.KeepsColours
            ? "Все цвета картинки сохранены. Для перекраски выберите канал, исходный цвет слева и новый цвет справа."
            : "Пипетка: выберите канал справа, затем цвет на исходном PNG слева", 16, 268, 170, 66, 10);

        (uint? From, uint? To)[] rows = [.. Rules(placed).Select(rule => ((uint?)rule.From, (uint?)rule.To)).Take(3), (null, placed.Style.Paint)];
        // The rows stand in the order of the channels, with Paint last and without a source
        // colour. At a place with a swatch the loop ends before that row.
        for (var channel = ColourChannel.Main; channel <= LastChannel; channel++) AddChannel(panel, channel, rows[(int)channel]);
        parts.Label(panel, "исходный → новый", 397, 226, 174, 10);

        // Twelve inks to a row, 31 apart across and 22 down: ink 13 is in column 1 of row 1, at x
        // 236 and y 267.
        foreach (var (i, ink) in inks.Index())
        {
            var button = parts.Button(panel, "", 205 + i % InksInRow * 31, 245 + i / InksInRow * 22, 27, 19, "swatch" + Rgb.Hex(ink),
                _ => SetColour(ink));
            PanelParts.Plate(button.graphics, new(2, 2, 23, 15), 3, ink, 1);
        }

        // A channel with no new colour yet, such as Whole before anything is painted, starts the
        // field at white.
        string code = Rgb.Hex((rows[ChannelNumber].To ?? Rgb.White) & Rgb.White);
        HexField = parts.Input(panel, code, 205, 347, 92, 36, allowed: "0-9a-fA-F", longest: 6);
        parts.Button(panel, Swatch == null ? "Без перекраски" : "Цвета картинки", 16, 347, 171, 36, "ownColours", _ => BackToOwnColours());
        parts.Button(panel, "Применить", 306, 347, 124, 36, "apply", _ => ApplyTyped());
        parts.Button(panel, "Готово", 440, 347, 135, 36, "done", pictures => pictures.Close());
    }

    /// <summary>Which colour of the picture becomes which, for main, line and second.</summary>
    ColourRule[] Rules(Placement placed)
    {
        // Without a swatch, or when the item's colours cannot be read, the rules come from the
        // picture. Both ways out build a new array, so ChangeRule can alter the result without
        // touching what is stored.
        if (Swatch?.Read(game, Slot) is not { } item) return [.. colours.Rules(placed).Select(ColourRule.Read)];

        var own = colours.AnchorsOf(placed.Id) ?? default;
        // A picture that does not follow its item is given its own colours as the item's, so each
        // rule maps a colour to itself. The arguments here go main, second, line, while the rules
        // below go main, line, second.
        if (!placed.Style.Follows(item)) item = new(own.Main, own.Second, own.Line);
        return [new(own.Main, item.Main ?? own.Main), new(own.Line, item.Line), new(own.Second, item.Second ?? own.Second)];
    }

    void AddSample(Sprite panel, Placement placed)
    {
        Sample = new MovieClip { name = "swatchSample", x = 16, y = 101, buttonMode = true };
        PanelParts.DrawChecker(Sample.graphics, 0, 0, 17, 16);
        // The checker measures 170 by 160, and the picture keeps a margin of 4 inside it.
        sampleImage = library.Decoded.Image(placed.Id) is { } bitmap ? PanelParts.AddCentred(Sample, bitmap, new(4, 4, 162, 152)) : null;
        On(Sample, MouseEvent.CLICK, TakeSample);
        panel.addChild(Sample);
    }

    void AddChannel(Sprite panel, ColourChannel channel, (uint? From, uint? To) row)
    {
        var button = parts.Button(panel, "", 205, 96 + 32 * (int)channel, 370, 30, $"channel:{channel}", _ => Choose(channel));
        parts.Label(button, PanelParts.Marked(channel == Channel, channelNames[(int)channel]), 8, 4, 185);

        var chips = new Shape { name = "colorChip" };
        // The row for Whole has no source colour, so its button carries at most the right-hand
        // chip.
        if (row.From != null) PanelParts.Plate(chips.graphics, new(207, 4, 30, 22), 4, row.From, 1);
        if (row.To != null) PanelParts.Plate(chips.graphics, new(292, 4, 58, 22), 4, row.To, 1);
        button.addChild(chips);
    }

    // ---- changes ----

    void Choose(ColourChannel channel)
    {
        ChannelNumber = (int)channel;
        window.Refresh();
    }

    void ApplyTyped()
    {
        // The field accepts fewer than six characters, so the length is checked here before the
        // code is parsed.
        if (HexField?.text is { Length: 6 } code && Rgb.Typed(code) is { } colour) SetColour(colour);
        else library.Status.Say("HEX: шесть символов, например FF80AA");
    }

    /// <summary>Gives the chosen channel a colour.</summary>
    [Names("gpaSetInk")]
    public void SetColour(uint colour)
    {
        if (place.Assignment() is not { } placed) return;

        colour &= Rgb.White;
        var style = placed.Style;
        if (Swatch is { } swatch)
        {
            // The item is tried first: when it has no chip for this channel, the method leaves
            // before the style is changed or anything is saved.
            if (!SetItemColour(swatch, Channel, colour))
            {
                library.Status.Say("У этой детали в игре есть только цвет линии");
                return;
            }
            // The style's own rules and paint are cleared before Follow is set, since the item now
            // decides the colours.
            ForgetOwnColours(style);
            style.Follow = true;
        }
        else if (Channel == ColourChannel.Whole) style.Paint = colour;
        else ChangeRule(placed, rule => rule with { To = colour });

        style.Preserve = false;
        Commit();
    }

    bool SetItemColour(ItemSwatch swatch, ColourChannel channel, uint colour)
    {
        // No chip means that the item cannot take a colour on this channel. False tells SetColour
        // to say so.
        if (swatch.ChipOf(channel) is not { } chip) return false;
        character.Set(swatch.Row, chip, colour);
        grid.RefreshColours();
        return true;
    }

    /// <summary>The eyedropper: tells which colour of the picture the chosen channel stands for.</summary>
    [Names("gpaSampleInk")]
    public void TakeSample(MouseEvent click)
    {
        click.stopImmediatePropagation();
        if (place.Assignment() is not { } placed || sampleImage?.bitmapData is not { } bitmap) return;

        // Turns the stage position into pixels of the bitmap, which undoes the scaling that made
        // the picture fit its room.
        var (x, y) = sampleImage.ToLocal(click.stageX, click.stageY);
        uint pixel = bitmap.getPixel32((int)Math.Floor(x), (int)Math.Floor(y)), colour = pixel & Rgb.White;
        // The two are equal only when the alpha byte is zero: 0x00FF0000 is refused, while a
        // half-transparent 0x80FF0000 counts as FF0000.
        if (pixel == colour)
        {
            library.Status.Say("Выберите непрозрачный пиксель исходного PNG");
            return;
        }

        // With a swatch, the pick moves the anchor from which Rules takes the source colour, and
        // the item keeps its colours. The list is indexed main, line, second; Channel cannot be
        // Whole here.
        if (Swatch != null) colours.AnchorList(placed.Id)?[(int)Channel] = colour;
        else if (Channel == ColourChannel.Whole)
        {
            // Whole has no source colour, so the pick becomes the paint. SetColour commits by
            // itself, hence the return.
            SetColour(colour);
            return;
        }
        else
        {
            // a rule that changed nothing goes on so
            ChangeRule(placed, rule => new(colour, rule.Changes ? rule.To : colour));
        }
        Commit();
    }

    /// <summary>The picture shows as it was imported, until the item gets other colours.</summary>
    void BackToOwnColours()
    {
        if (place.Assignment() is not { } placed) return;

        var style = placed.Style;
        ForgetOwnColours(style);
        style.Follow = false;
        style.Preserve = true;
        // Anchors belong to the library's asset and not to this placement, so whatever reads them
        // by the same Id loses the picked ones too.
        if (library.Find(placed.Id) is { } asset) asset.Anchors = null;
        Commit();
    }

    static void ForgetOwnColours(PictureStyle style)
    {
        style.Rules = null;
        style.Paint = null;
        style.Origin = null;
        style.PreserveKey = null;
    }

    void ChangeRule(Placement placed, Func<ColourRule, ColourRule> change)
    {
        var style = placed.Style;
        var rules = Rules(placed);
        // Channel must be below Whole, as there are only three rules; both callers deal with Whole
        // first. All three rules are stored, even though one has changed.
        rules[(int)Channel] = change(rules[(int)Channel]);
        style.Rules = rules;
    }

    void Commit()
    {
        // Each change of colour ends here, after the style or item has its new values, so that the
        // save and the redrawn page both include them.
        library.Save();
        window.Refresh();
    }
}
