/*
 * Draws the table's screens with one shared viewer, several at once, and saves each as a PNG of
 * twice the stage's size. Write picks the entries by name, Place puts the figure's drawing under
 * the name char, and the viewer gets both together with the entry's frames and the texts. When the
 * whole table was drawn, the kept pictures also go on one sheet, four to a row, in the order of
 * the table.
 */
using SkiaSharp;
namespace Plumiver.Content;

/// <summary>All screens as pictures and on one sheet: dotnet run --project content -- sheets folder</summary>
static class ScreenSheets
{
    /// <summary>A figure on the stage, as the game would place it.</summary>
    readonly record struct Actor(string Name, float X, float Y, float Size = 1);

    /// <summary>
    /// Entries are child=frame with a space between them. These constants have no space at their
    /// end, so whatever is joined to them must begin with one, as Third and the result of Numbered
    /// do, or two entries would run together.
    /// </summary>
    const string
        Open = "leftbar=0 rightbar=2 otherbts=1 bottombar=0",
        Alone = "leftbar=0 rightbar=0 otherbts=0 bottombar=0",
        Home = "otherbts=2";

    /// <summary>
    /// These must stay above the table: static fields are set from top to bottom, and a table built
    /// earlier would copy actors that aren't set yet. Place compares with none by value, and draws
    /// nothing for it.
    /// </summary>
    static readonly Actor
        none = new("", 0, 0),
        middle = new("Mira", 431, 408),
        beside = new("Mira", 144, 470, 1.35f),
        small = new("Teo", 215, 408),
        near = new("Juno", 125, 680, 2.2f);

    /// <summary>
    /// The name is also the file's name, so two entries can't share one, and screens is taken by
    /// the sheet and by the request for all. Numbered adds a run of entries: presetx{0}={0} with 12
    /// gives presetx1=1 up to presetx12=12.
    /// </summary>
    static readonly (string Name, int Frame, string Frames, Actor Figure)[] screens =
    [
        ("title", 6, "", new("Mira", 207, 448, 1.06f)),
        ("terms", 6, "termsopen=2 agreex=3", new("Mira", 207, 448, 1.06f)),
        ("options", 14, "btshow=5 opt1=2 opt3=2", none),
        ("reset", 14, "btshow=5 resetdata=2", none),
        ("quit", 14, "btshow=5 resetdata=3", none),
        ("credits", 14, "creditsx=2", none),
        ("link", 14, "creditsx=2 confirmgo=2", none),
        ("music", 14, "creditsx=2 musicgo=2", none),
        ("names", 14, "creditsx=3", none),
        ("home", 10, Home, middle),
        ("slots", 10, "leftbar=2 rightbar=0 otherbts=0 selectbt=2", middle with { X = 550 }),
        ("codes", 10, Alone + " numshow=2", middle with { X = 124 }),
        ("profile-card", 10, Alone + " myprogo=2", new("Mira", 160, 470, 1.35f)),
        ("backgrounds", 10, Alone + " bgscenego=2", none),
        ("tutorial", 10, Home + " tutorialgo=31 sb=17", middle),
        ("presets", 10, Open + " custombox=2 customx=1" + Numbered("presetx{0}={0}", 12), beside),
        ("body", 10, Open + " custombox=7 customx=2", small),
        ("hair", 10, Open + " custombox=11 customx=3 fronthairshow=2 backhairshow=3 ponytailshow=4 ahogeshow=5", beside),
        ("face", 10, Open + " custombox=16 customx=4 pupilshow=2 mouthshow=8 eyebrowsshow=9 glassesshow=3 accessoryshow=4", near),
        ("clothes", 10, Open + " custombox=21 customx=5 shirtx=3 shirtshow=5 sleevesshow=6 pantsshow=7 beltshow=8 glovesshow=9 shoesshow=10" + Third,
            beside with { Name = "Kit" }),
        ("extras", 10, Open + " custombox=26 customx=6 hatshow=11 othershow=12 scarfshow=13 capeshow=14 wingsshow=15 tailshow=16" + Third,
            beside with { Name = "Lumi" }),
        ("weapon", 10, Open + " custombox=31 customx=7 weaponshow=17 backweaponshow=18 shieldshow=19" + Third, beside with { Name = "Kit" }),
        ("profile", 10, Open + " custombox=37 customx=8", small with { Name = "Mira" }),
        ("name", 10, Open + " custombox=37 customx=8 typename=2", small with { Name = "Mira" }),
        ("relation", 10, Open + " custombox=37 customx=8 relationgo=2", small with { Name = "Mira" }),
        ("answers", 10, Open + " custombox=37 customx=8 infoopen=2", small with { Name = "Mira" }),
        ("picker", 10, Open + " custombox=16 customx=4 opencustom=2" + Numbered("opencustom.itemx{0}=6 itemx{0}.itemx={0}", 20), near with { Name = "Wren" }),
        ("poses", 10, Alone + " otherbts=1 custombox=7 posesgo=2" + Numbered("posex{0}.char={0}", 12), small),
        ("schemes", 10, Open + " custombox=7 customx=2 setcolors=2" + Numbered("colorbt{0}={0}", 14), small with { Name = "Vesper" }),
        ("colours", 10, Open + " custombox=11 customx=3 colorbox=2 hideskin=0", beside),
        ("skin", 10, Open + " custombox=7 customx=2 colorbox=3", small),
        ("ban", 10, Home + " studioban=2", middle),
    ];

    /// <summary>Every part in its third style.</summary>
    const string Third = " itemx=3 itemx2=3 itemx3=3 itemx4=3 itemx5=3";

    /// <summary>An entry for each child of a row; {0} is its number.</summary>
    static string Numbered(string entry, int count) => string.Concat(Enumerable.Range(1, count).Select(n => " " + entry.Replace("{0}", n.ToString())));

    /// <summary>What code would write into the fields.</summary>
    static readonly Dictionary<string, string> texts = new()
    {
        ["namex"] = "Mira", ["pagex"] = "1/22", ["num"] = "7", ["personalityx"] = "Happy", ["occupationx"] = "Artist", ["relationshipx"] = "Friend",
        ["answerx"] = "Rain on a tent", ["charname"] = "Mira", ["rarityname"] = "1-star", ["linkx"] = Links.OfBanner(1),
        ["bgmtxt"] = "ON", ["sfxtxt"] = "ON", ["lagtxt"] = "High",
    };

    const int Columns = 4, Width = 850, Height = 500;

    public static void Write(Movie movie, string folder, params string[] only)
    {
        Directory.CreateDirectory(folder);
        // No names, or screens among them, means the whole table. The filter walks the table and
        // not the request, so the order of the names doesn't matter and an unknown one is passed
        // over.
        var wanted = screens.Where(s => only.Length == 0 || only.Contains("screens") || only.Contains(s.Name)).ToArray();

        if (wanted.Length == 0) return;

        var viewer = new Viewer(movie);
        var drawn = new SKImage[wanted.Length];
        // Each turn has its own surface and fills only its own place in drawn, so that needs no
        // lock; the viewer and the texts are shared, and must bear use from several threads. The
        // call returns when all turns are done, which the sheet below relies on.
        Parallel.For(0, wanted.Length, i =>
        {
            using var surface = SKSurface.Create(new SKImageInfo(Width * 2, Height * 2));
            surface.Canvas.Scale(2);
            surface.Canvas.Clear(SKColor.Parse("#F8C8DA"));
            viewer.Draw(surface.Canvas, "MainTimeline", wanted[i].Frame, wanted[i].Frames, Place(wanted[i].Figure), texts);
            drawn[i] = surface.Snapshot();
            Save(drawn[i], Path.Combine(folder, wanted[i].Name + ".png"));
        });
        // A mere part of the table gets no sheet, and a screens.png already in the folder stays as
        // it is.
        if (drawn.Length < screens.Length) return;

        // Rounds the rows up: 32 screens give 35 / 4 = 8 rows, and 33 would give 9. The
        // whole-number division has to come before the multiplication by 378.
        using var sheet = SKSurface.Create(new SKImageInfo(Columns * 640, (screens.Length + Columns - 1) / Columns * 378));
        // Picture 5 goes to column 1, row 1, at 640, 378. At 634 by 373 it keeps nearly the
        // stage's proportions and leaves a narrow gap in its cell.
        for (int i = 0; i < drawn.Length; i++)
            sheet.Canvas.DrawImage(drawn[i], SKRect.Create(i % Columns * 640, i / Columns * 378, 634, 373),
                new SKSamplingOptions(SKCubicResampler.Mitchell));
        using var all = sheet.Snapshot();
        Save(all, Path.Combine(folder, "screens.png"));
    }

    // the timeline has the figure where the home screen begins; the game moves it beside open panels
    static Dictionary<string, Drawing> Place(Actor actor) =>
        new() { ["char"] = actor == none ? Drawing.Nothing : Speakers.Of(actor.Name).At(actor.X, actor.Y, actor.Size) };

    static void Save(SKImage image, string path)
    {
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(path, png.ToArray());
    }
}
