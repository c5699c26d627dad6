/*
 * Keeps five families of ten colours in one array, family after family, so a cell's Index gives
 * its family (Index / 10) and its place there (Index % 10). The palette's ColourCells lays the
 * cells out and takes their presses. On a phone gphPresets then moves the families onto the same
 * grid, and gphShowFamily leaves just the one in gphFamily visible; the arrows change gphFamily
 * and call it again.
 */
namespace Plumiver.Game;

/// <summary>The palette's page of ready colours: five families of ten. A phone shows one family at a time.</summary>
sealed class PresetPage(CustomiseScreen screen, ColourPalette palette) : PalettePart(screen, palette)
{
    const int FamilySize = 10, PhoneColumns = 5;
    const string Up = "gphFamilyUp", Down = "gphFamilyDown";

    /// <summary>
    /// Needs an entry for each i below FamilySize, or building the cells throws.
    /// </summary>
    static readonly uint[] skin = [0xFFF0E2, 0xFFE5D4, 0xFFDCC6, 0xFFD1BB, 0xFCCCAD, 0xF7D0B1, 0xD9A687, 0xB5835A, 0x8C5A3C, 0x5A3A26];

    /// <summary>
    /// Each function gets i from 0 to 9. Greys use whole steps, 28 at i = 1 and 255 at i = 9, and
    /// the factor 0x010101 repeats the step in red, green and blue. Hues lie 36° apart, so the last
    /// is 324° and the first isn't repeated.
    /// </summary>
    static readonly (string Name, Func<int, uint> Colour)[] GPH_FAMILIES =
    [
        ("Серые", i => (uint)(i * 255 / 9 * 0x010101)),
        ("Яркие", i => new Hsv(36 * i, 1, 1).ToRgb()),
        ("Пастельные", i => new Hsv(36 * i, 0.5, 1).ToRgb()),
        ("Тёмные", i => new Hsv(36 * i, 0.85, 0.55).ToRgb()),
        ("Кожа", i => skin[i]),
    ];

    ColourCell[] cells = [];

    public Sprite? gchPresetBox;
    public TextField? gphFamilyText;

    /// <summary>The family that a phone shows: at first the bright one.</summary>
    public int gphFamily = 1;

    public void Build(Sprite window)
    {
        gchPresetBox = window.Add(new Sprite(), 148, 138);
        gchBuildPresets();
    }

    public void gchBuildPresets()
    {
        var colours = GPH_FAMILIES.SelectMany(family => Enumerable.Range(0, FamilySize).Select(family.Colour));
        cells = [.. colours.Select((colour, i) => new ColourCell(colour, i))];
        palette.Cells.Fill(gchPresetBox!, cells, FamilySize, 22, _ => palette.Cells.gchPresetClick);
        gphPresets();
    }

    // ---- on a phone ----

    public void gphPresets()
    {
        // gphFamilyText is created only past this check, and gphShowFamily does nothing while it
        // is null.
        if (gchPresetBox is not { } box || !OnPhone) return;

        const double Width = PhoneColumns * GPH_PITCH_X;
        foreach (var cell in cells) palette.Cells.Enlarge(cell, cell.Index % FamilySize, PhoneColumns);
        box.addChild(gphArrow(-1, Width + 2, 0));
        box.addChild(gphArrow(1, Width + 2, GPH_PITCH_Y));
        gphFamilyText = box.Add(palette.Labels.gchCenterText("", 11, 0x8988B5, false, Width), 0, 2 * GPH_PITCH_Y - 3);
        gphFamilyText.height = 18;
        gphShowFamily();
    }

    /// <param name="way">-1 points up, 1 down.</param>
    public Sprite gphArrow(int way, double x, double y)
    {
        const double MiddleX = GPH_CELL_W / 2, MiddleY = GPH_CELL_H / 2;
        var arrow = palette.Buttons.gchBrowGameButton("", GPH_CELL_W, GPH_CELL_H, 12);
        arrow.name = way < 0 ? Up : Down;
        arrow.x = x;
        arrow.y = y;
        // With y growing downwards, way = -1 puts the ends 4 below the middle and the tip 4 above
        // it; 1 turns the arrow over.
        arrow.graphics.Pen(2.4, 0x6A6690).Line((MiddleX - 8, MiddleY - 4 * way), (MiddleX, MiddleY + 4 * way), (MiddleX + 8, MiddleY - 4 * way));
        On(arrow, "mouseDown", gphFamilyClick);
        return arrow;
    }

    public void gphFamilyClick(MouseEvent press)
    {
        int way = ((Sprite)press.currentTarget!).name == Up ? -1 : 1;
        // Adding the length keeps the remainder from going negative: up from family 0 gives (0 - 1
        // + 5) % 5 = 4.
        gphFamily = (gphFamily + way + GPH_FAMILIES.Length) % GPH_FAMILIES.Length;
        gphShowFamily();
    }

    public void gphShowFamily()
    {
        if (gphFamilyText == null) return;

        foreach (var cell in cells) cell.visible = cell.Index / FamilySize == gphFamily;
        gphFamilyText.text = $"{GPH_FAMILIES[gphFamily].Name}  ·  {gphFamily + 1}/{GPH_FAMILIES.Length}";
        palette.Cells.RingAgain();
    }
}
