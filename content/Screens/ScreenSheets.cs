using SkiaSharp;
namespace Plumiver.Content;

/// <summary>All screens as pictures and on one sheet: dotnet run --project content -- sheets folder</summary>
static class ScreenSheets
{
    const string Box = "leftbar=0 rightbar=2 otherbts=1 char=0";

    static readonly (string Name, int Frame, string Frames)[] screens =
    [
        ("title", 6, ""),
        ("terms", 6, "termsopen=2 agreex=3"),
        ("options", 14, "btshow=5 opt1=2 opt3=2"),
        ("reset", 14, "btshow=5 resetdata=2"),
        ("quit", 14, "btshow=5 resetdata=3"),
        ("credits", 14, "creditsx=2"),
        ("link", 14, "creditsx=2 confirmgo=2"),
        ("names", 14, "creditsx=3"),
        ("home", 10, ""),
        ("slots", 10, "leftbar=2 rightbar=0 otherbts=0 selectbt=2"),
        ("codes", 10, "leftbar=0 rightbar=0 otherbts=0 bottombar=0 numshow=2"),
        ("profile-card", 10, "leftbar=0 rightbar=0 otherbts=0 bottombar=0 myprogo=2"),
        ("backgrounds", 10, "leftbar=0 rightbar=0 otherbts=0 bottombar=0 bgscenego=2"),
        ("tutorial", 10, "tutorialgo=31 sb=17"),
        ("presets", 10, Box + " custombox=2 customx=1"),
        ("body", 10, Box + " custombox=7 customx=2"),
        ("hair", 10, Box + " custombox=11 customx=3"),
        ("face", 10, Box + " custombox=16 customx=4"),
        ("clothes", 10, Box + " custombox=21 customx=5 shirtx=3"),
        ("extras", 10, Box + " custombox=26 customx=6"),
        ("weapon", 10, Box + " custombox=31 customx=7"),
        ("profile", 10, Box + " custombox=37 customx=8"),
        ("name", 10, Box + " custombox=37 customx=8 typename=2"),
        ("relation", 10, Box + " custombox=37 customx=8 relationgo=2"),
        ("answers", 10, Box + " custombox=37 customx=8 infoopen=2"),
        ("picker", 10, Box + " custombox=16 customx=4 opencustom=2"),
        ("poses", 10, Box + " custombox=7 customx=2 posesgo=2"),
        ("schemes", 10, Box + " custombox=7 customx=2 setcolors=2"),
        ("colours", 10, "colorbox=2"),
        ("skin", 10, "colorbox=3"),
        ("ban", 10, "studioban=2"),
    ];

    const int Columns = 4, Width = 850, Height = 500;

    public static void Write(Movie movie, string folder, params string[] only)
    {
        Directory.CreateDirectory(folder);
        var wanted = screens.Where(s => only.Length == 0 || only.Contains("screens") || only.Contains(s.Name)).ToArray();

        if (wanted.Length == 0) return;

        var viewer = new Viewer(movie);
        var drawn = new SKImage[wanted.Length];
        Parallel.For(0, wanted.Length, i =>
        {
            using var surface = SKSurface.Create(new SKImageInfo(Width * 2, Height * 2));
            surface.Canvas.Scale(2);
            surface.Canvas.Clear(SKColor.Parse("#F8C8DA"));
            viewer.Draw(surface.Canvas, "MainTimeline", wanted[i].Frame, wanted[i].Frames);
            drawn[i] = surface.Snapshot();
            Save(drawn[i], Path.Combine(folder, wanted[i].Name + ".png"));
        });
        if (drawn.Length < screens.Length) return;

        using var sheet = SKSurface.Create(new SKImageInfo(Columns * 640, (screens.Length + Columns - 1) / Columns * 378));
        for (int i = 0; i < drawn.Length; i++)
            sheet.Canvas.DrawImage(drawn[i], SKRect.Create(i % Columns * 640, i / Columns * 378, 634, 373), new SKSamplingOptions(SKCubicResampler.Mitchell));
        using var all = sheet.Snapshot();
        Save(all, Path.Combine(folder, "screens.png"));
    }

    static void Save(SKImage image, string path)
    {
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(path, png.ToArray());
    }
}
