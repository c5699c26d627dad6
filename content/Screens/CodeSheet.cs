/*
 * Lays out a cell with a number for each label of four groups, in ten columns. The labels are
 * joined into one list, and a label's place in it decides both its cell and the name of its
 * number, from numx1 on, so a label put in the middle renames all numbers after it. Cells and
 * numbers come from two grids whose measures must change together.
 */
using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>All numbers of a character, each under its name.</summary>
static class CodeSheet
{
    const string Worn =
        "Glasses,Accessory,Hat,Other,Shirt,Pants,Belt,Gloves,Shoes,Sleeves,Cape,Scarf,Wings,Tail,Front prop,Back prop,Shield";
    /// <summary>
    /// Can't be put together from Worn, because Height and Pose stand between Other and Shirt.
    /// </summary>
    const string Parts =
        "Gender,Front hair,Rear hair,Back hair,Ponytail,Hair tip,Eyes,Pupils,Eyebrows,Mouth,Blush,Glasses,Accessory,Hat,Other,Height,Pose,"
        + "Shirt,Pants,Belt,Gloves,Shoes,Sleeves,Cape,Scarf,Wings,Tail,Front prop,Back prop,Shield";
    /// <summary>
    /// Worn brings 17 labels to each, which makes 23 colours and 18 second colours; a label added
    /// there enters both lists, but not Parts.
    /// </summary>
    const string Colours = $"Hair,Eye 1,Eye 2,Pupil 1,Pupil 2,{Worn},Skin", SecondColours = $"Hair,{Worn}";
    const string More = "Character,Job,Relation,Hair fade,Hair acc.";

    /// <summary>The groups can be told apart by the colour of their heads.</summary>
    static readonly (string Name, string Colour, string[] Labels)[] groups =
    [
        ("Parts", "#DCD6F7", Parts.Split(',')), ("Colours", "#E3AECF", Colours.Split(',')),
        ("Second colours", "#B4A8EA", SecondColours.Split(',')), ("More", "#7CC4E0", More.Split(',')),
    ];

    /// <summary>
    /// One clip serves all cells; only the names of its placements differ.
    /// </summary>
    static readonly Clip number = new(Words("num", 30, 34, 56, 16, Accent));

    static Drawing Cell((string Label, string Colour) cell) => Drawing.Stack(
        El("card", 0, 0, 60, 50),
        Fill("M11 1h38a10 10 0 0 1 10 10v9h-58v-9a10 10 0 0 1 10-10Z", SKColor.Parse(cell.Colour)),
        Text(cell.Label, 30, 11, 9, Ink, room: 58));

    static Frame Sheet
    {
        get
        {
            // 30 + 23 + 18 + 5 labels make 76 cells: the colours begin at numx31, the second
            // colours at numx54, the rest at numx72. The eighth row holds six cells and ends at
            // 592.5, just short of the colour key at 608; a seventh would run into it.
            var cells = groups.SelectMany(g => g.Labels.Select(label => (label, g.Colour))).ToArray();
            return
            [
                El("sheet", 215, -8, 643, 516),
                Awning(215, 0, 644),
                .. Grid(cells.Length, 10, 220, 62, 62.5f, 54, (x, y, n) => Cell(cells[n]).At(x, y)),
                .. Grid(groups.Length, 2, 608, 447, 130, 24, (x, y, n) =>
                    Round(x, y, 14, 14, 4, SKColor.Parse(groups[n].Colour)) + Round(x, y, 14, 14, 4, SKColor.Parse("#8988B5"), 1)
                    + Label(groups[n].Name, x + 21, y + 7, 11)),
                .. Grid(cells.Length, 10, 220, 62, 62.5f, 54, (x, y, n) => Named($"numx{n + 1}", number, x, y)),
                Words("namex", 229, 35, 140, 19, align: Align.Left),
                Button("copybt", Push(375, 18, 108, 33, "Copy all", "copy")),
                Button("colorbt", Seen(Push(489, 18, 108, 33, "Colours", "colours"))),
                Button("sheetbt1", Push(603, 18, 92, 33, "Face", "face")),
                Button("sheetbt2", Push(701, 18, 92, 33, "Parts", "body")),
                Button("closebt", El("close", 801, 14, 42, 42)),
            ];
        }
    }

    /// <summary>
    /// Stays below groups and number, which Sheet reads while this field is set.
    /// </summary>
    public static readonly Clip Clip = new("numbersonopen_4956") { [1] = [], [2] = Sheet };
}
