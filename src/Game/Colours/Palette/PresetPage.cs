/*
 * Offers a fixed grid of fifty colours, computed from Families and laid out by palette.Cells,
 * which also handles the presses on them. On a phone BuildForPhone enlarges the cells, lays the
 * families over one another and adds two arrows and a caption. TurnFamily then changes Family, and
 * ShowFamily makes just that family's cells visible. The chosen family is kept in this object, so
 * building the window again does not reset it.
 */
namespace Plumiver.Game;

/// <summary>The palette's page of ready colours: five families of ten. A phone shows one family at a time.</summary>
sealed class PresetPage(CustomiseScreen screen, ColourPalette palette) : PalettePart(screen, palette)
{
    const int FamilySize = 10, PhoneColumns = 5;
    const string Up = "gphFamilyUp", Down = "gphFamilyDown";

    static readonly uint[] skin = [0xFFF0E2, 0xFFE5D4, 0xFFDCC6, 0xFFD1BB, 0xFCCCAD, 0xF7D0B1, 0xD9A687, 0xB5835A, 0x8C5A3C, 0x5A3A26];

    /// <summary>
    /// Each function takes a place from 0 to 9. Grey divides in whole numbers: place 1 gives 28,
    /// hence 0x1C1C1C, and place 9 gives 255, white. Steps of 36 degrees spread ten hues around the
    /// circle without repeating the first.
    /// </summary>
    static readonly (string Name, Func<int, uint> Colour)[] Families =
    [
        ("Серые", i => (uint)(i * 255 / 9 * 0x010101)),
        ("Яркие", i => new Hsv(36 * i, 1, 1).ToRgb()),
        ("Пастельные", i => new Hsv(36 * i, 0.5, 1).ToRgb()),
        ("Тёмные", i => new Hsv(36 * i, 0.85, 0.55).ToRgb()),
        ("Кожа", i => skin[i]),
    ];

    ColourCell[] cells = [];

    [Names("gchPresetBox")] public Sprite? Box;
    [Names("gphFamilyText")] public TextField? FamilyText;

    /// <summary>The family that a phone shows: at first the bright one.</summary>
    [Names("gphFamily")] public int Family = 1;

    public void Build(Sprite window)
    {
        Box = window.Add(new Sprite(), 148, 138);
        Build();
    }

    [Names("gchBuildPresets")]
    public void Build()
    {
        // The flat order is a rule that the phone's code relies on: index = family * 10 + place,
        // so cell 17 is place 7 of family 1.
        var colours = Families.SelectMany(family => Enumerable.Range(0, FamilySize).Select(family.Colour));
        cells = [.. colours.Select((colour, i) => new ColourCell(colour, i))];
        palette.Cells.Fill(Box!, cells, FamilySize, 22, _ => palette.Cells.Choose);
        BuildForPhone();
    }

    // ---- on a phone ----

    [Names("gphPresets")]
    public void BuildForPhone()
    {
        if (Box is not { } box || !OnPhone) return;

        const double Width = PhoneColumns * PhonePitchX;
        foreach (var cell in cells) palette.Cells.Enlarge(cell, cell.Index % FamilySize, PhoneColumns);
        box.addChild(AddArrow(-1, Width + 2, 0));
        box.addChild(AddArrow(1, Width + 2, PhonePitchY));
        FamilyText = box.Add(palette.Labels.Centred("", 11, 0x8988B5, false, Width), 0, 2 * PhonePitchY - 3);
        FamilyText.height = 18;
        ShowFamily();
    }

    /// <param name="way">-1 points up, 1 down.</param>
    [Names("gphArrow")]
    public Sprite AddArrow(int way, double x, double y)
    {
        const double MiddleX = PhoneCellWidth / 2, MiddleY = PhoneCellHeight / 2;
        var arrow = palette.Buttons.SoftButton("", PhoneCellWidth, PhoneCellHeight, 12);
        arrow.name = way < 0 ? Up : Down;
        arrow.x = x;
        arrow.y = y;
        // The y axis points down, so way -1 puts the tip 4 above the middle and the ends 4 below
        // it.
        arrow.graphics.Pen(2.4, 0x6A6690).Line((MiddleX - 8, MiddleY - 4 * way), (MiddleX, MiddleY + 4 * way), (MiddleX + 8, MiddleY - 4 * way));
        On(arrow, "mouseDown", TurnFamily);
        return arrow;
    }

    [Names("gphFamilyClick")]
    public void TurnFamily(MouseEvent press)
    {
        int way = ((Sprite)press.currentTarget!).name == Up ? -1 : 1;
        // Adding the length keeps the remainder from going negative: up from family 0 gives (0 - 1
        // + 5) % 5 = 4, where -1 would be no valid index.
        Family = (Family + way + Families.Length) % Families.Length;
        ShowFamily();
    }

    [Names("gphShowFamily")]
    public void ShowFamily()
    {
        // Without the phone's layout there is no caption, and all the families stay visible.
        if (FamilyText == null) return;

        foreach (var cell in cells) cell.visible = cell.Index / FamilySize == Family;
        FamilyText.text = $"{Families[Family].Name}  ·  {Family + 1}/{Families.Length}";
        palette.Cells.RingAgain();
    }
}
