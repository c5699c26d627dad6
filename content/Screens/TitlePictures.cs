using Plumiver.Game;
using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The picture files that the game paints its title and its banner from.</summary>
static class TitlePictures
{
    public static void AddTo(Movie movie)
    {
        movie.Files["galaxy_base.png"] = () => Png(Sky, 1700, 1000, 2);
        movie.Files["galaxy_parts.png"] = () => Png(Pieces, 2043, 1257, 1);
        movie.Files["plumiver_characters.png"] = () => Png(Friends, 1700, 1000, 2);
        movie.Files["plumiver_logo.png"] = () => Whole(Logo.Draw(), 4);
        movie.Files["plumiver_start.png"] = () => Whole(Title.StartPicture, 4);
        movie.Files["beta_badge.png"] = () => Png(Badge, 2812, 1400, 1);
        movie.Files["social_banners.png"] = () => Png(Banners, 2052, 1900, 1);
    }

    static byte[] Png(Drawing drawing, int width, int height, float zoom)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Scale(zoom);
        drawing.Paint(surface.Canvas);
        using var image = surface.Snapshot();
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    /// <summary>A drawing by itself, from its own corner on.</summary>
    static byte[] Whole(Drawing drawing, float zoom) =>
        Png(drawing.At(-drawing.Box.Left, -drawing.Box.Top), (int)(drawing.Box.Width * zoom), (int)(drawing.Box.Height * zoom), zoom);

    // ---- the sky -----------------------------------------------------------------------------------------

    /// <summary>The painting, with a round hole for the player's own character.</summary>
    static Drawing Sky
    {
        get
        {
            var hole = new SKPath { FillType = SKPathFillType.EvenOdd };
            hole.AddRect(SKRect.Create(850, 500));
            hole.AddCircle(114.5f, 298.5f, 107.5f);
            return Scene("title").Cut(hole);
        }
    }

    /// <summary>Three friends on the clouds; the ring on the left stays free.</summary>
    static Drawing Friends => Drawing.Stack(
        Speakers.Of("dario hello").At(482, 402, 0.84f), Speakers.Of("wren").At(766, 402, 0.84f), Speakers.Of("vesper curtsy").At(622, 428, 0.9f));

    // ---- what moves over it --------------------------------------------------------------------------------

    static Drawing Pieces => Drawing.Stack(GalaxyPiece.All.Select((piece, n) => Draw(piece, n) with { Box = SKRect.Create(piece.Width, piece.Height) })
        .Zip(GalaxyPiece.All, (drawing, piece) => drawing.At(piece.AtlasX, piece.AtlasY)));

    static Drawing Draw(GalaxyPiece piece, int n) => piece.Motion switch
    {
        GalaxyMotion.Drift => Cloud(piece.Width, piece.Height, n),
        GalaxyMotion.Pulse => Shine(piece.Width, SKColor.Parse("#FFF3D0"), 0.7f, 0.04f)
            + Star(piece.Width * 0.4f, 1, 0.1f).At(piece.Width * 0.3f, piece.Width * 0.3f),
        GalaxyMotion.Cross => n % 2 == 0 ? Feather(piece.Width, piece.Height) : Cloud(piece.Width, piece.Height, n),
        GalaxyMotion.Streak => Streak(piece),
        GalaxyMotion.Blink => piece.Width < 24 ? Dot(piece.Width, n) : Star(piece.Width, n, 0.2f),
        _ => Star(piece.Width, n, 0.09f),
    };

    static readonly SKColor[] lights = [.. new[] { "#FFFFFF", "#FFF1B8", "#FFD2F2", "#EBDDFF" }.Select(SKColor.Parse)];

    static Drawing Dot(float size, int n) => Shine(size, lights[n % 4], 0.55f, 0.3f);

    /// <summary>A round light that fades out.</summary>
    static Drawing Shine(float size, SKColor colour, float strength, float core) => new(SKRect.Create(size, size), canvas =>
    {
        float r = size / 2;
        using var fall = SKShader.CreateRadialGradient(new(r, r), r,
            [colour, colour, colour.WithAlpha((byte)(120 * strength)), colour.WithAlpha(0)], [0, core, core + 0.12f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fall, IsAntialias = true };
        canvas.DrawCircle(r, r, r, paint);
    });

    /// <summary>Four points with a waist between them, in a soft light.</summary>
    static Drawing Star(float size, int n, float waist) => new(SKRect.Create(size, size), canvas =>
    {
        float r = size / 2, k = r * waist;
        Shine(size, lights[n % 4], 0.3f, 0).Paint(canvas);

        using var path = new SKPath();
        path.MoveTo(r, 0);
        path.QuadTo(r + k, r - k, size, r);
        path.QuadTo(r + k, r + k, r, size);
        path.QuadTo(r - k, r + k, 0, r);
        path.QuadTo(r - k, r - k, r, 0);
        using var paint = new SKPaint { Color = lights[n % 4], IsAntialias = true };
        canvas.DrawPath(path, paint);
        paint.Color = SKColors.White;
        canvas.DrawCircle(r, r, r * 0.14f, paint);
    });

    /// <summary>A shooting star: its head at the lower left, its tail the way that it came.</summary>
    static Drawing Streak(GalaxyPiece piece) => new(SKRect.Create(piece.Width, piece.Height), canvas =>
    {
        float head = piece.Height * 0.1f, x = head, y = piece.Height - head;
        float length = Math.Min((piece.Width - x) / (float)piece.DirectionX, y / -(float)piece.DirectionY);
        SKPoint end = new(x + length * (float)piece.DirectionX, y + length * (float)piece.DirectionY);

        using var tail = new SKPath();
        float across = head * 0.32f, nx = -(float)piece.DirectionY * across, ny = (float)piece.DirectionX * across;
        tail.MoveTo(x - nx, y - ny);
        tail.LineTo(end);
        tail.LineTo(x + nx, y + ny);
        tail.Close();
        using var fade = SKShader.CreateLinearGradient(new(x, y), end,
            [SKColors.White, SKColor.Parse("#FFD2F2").WithAlpha(120), SKColors.White.WithAlpha(0)], [0, 0.4f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = fade, IsAntialias = true };
        canvas.DrawPath(tail, paint);
        canvas.Translate(x - head, y - head);
        Star(head * 2, 0, 0.2f).Paint(canvas);
    });

    /// <summary>A heap of round shapes on a flat foot that fades away.</summary>
    static Drawing Cloud(float width, float height, int n) => new(SKRect.Create(width, height), canvas =>
    {
        string[] tones = ["#F3B7D6", "#E6A2D0", "#FFD5E4", "#CFA0E0"];
        var tone = SKColor.Parse(tones[n % tones.Length]);
        (float X, float Y, float R)[] heap = [(0.2f, 0.68f, 0.19f), (0.4f, 0.46f, 0.25f), (0.64f, 0.54f, 0.22f), (0.82f, 0.72f, 0.16f), (0.52f, 0.74f, 0.24f)];

        using var fade = SKShader.CreateLinearGradient(new(0, 0), new(0, height),
            [tone.WithAlpha(190), tone.WithAlpha(150), tone.WithAlpha(0)], [0, 0.55f, 0.97f], SKShaderTileMode.Clamp);
        using var path = new SKPath();
        float unit = Math.Min(width, height * 1.5f);
        foreach (var (x, y, r) in heap) path.AddOval(new(width * x - unit * r, height * y - unit * r * 0.82f, width * x + unit * r, height * y + unit * r * 0.82f));
        using var outline = path.Simplify();
        using var paint = new SKPaint { Shader = fade, IsAntialias = true };
        canvas.DrawPath(outline, paint);

        using var light = new SKPaint
        {
            Color = SKColors.White.WithAlpha(70), IsAntialias = true, IsStroke = true, StrokeWidth = height * 0.018f, StrokeCap = SKStrokeCap.Round,
        };
        canvas.DrawArc(SKRect.Create(width * 0.4f - unit * 0.17f, height * 0.46f - unit * 0.15f, unit * 0.3f, unit * 0.28f), 200, 70, false, light);
    });

    const string Vane = "M0 0C2-22 10-48 32-66C44-76 58-80 70-79C68-70 64-62 58-55L50-54L54-49C50-42 44-36 37-30L28-30L32-25C24-17 14-8 0 0Z";

    static Drawing Feather(float width, float height)
    {
        var feather = Fill(Vane, SKColor.Parse("#FFE3F0").WithAlpha(230)) + Line("M-9 14Q10 -34 62 -74", SKColor.Parse("#D08AB6").WithAlpha(200), 2);
        float size = Math.Min(width, height) / 100;
        return feather.At(width / 2 - 30 * size, height / 2 + 34 * size, size);
    }

    // ---- badge and banner ------------------------------------------------------------------------------------

    /// <summary>A ribbon that fills its part of the picture.</summary>
    static Drawing Badge
    {
        get
        {
            const string Outline = "M6 5H129L120 25.500L129 46H6L15 25.500Z";
            var ribbon = Fill(Outline, SKColor.Parse("#FFD36B")) + Line(Outline, SKColor.Parse("#2A1458"), 3);
            return (ribbon + Text("BETA", 67.5f, 25.5f, 21, SKColor.Parse("#5A2A72"))).At(159, 406, 2494 / 135f);
        }
    }

    static Drawing Banners => Drawing.Stack(
        Banner("lumi shy", "Enjoying Plumiver?", "Buy us a cup of cocoa", "#6B4FB8", "#8B68D0", "#F49AC4").At(59, 242, 1923 / 276f),
        Banner("dario hello", "Show your cast!", "Meet us in the forum", "#C8488E", "#E57BB0", "#FFD28A").At(70, 1302, 1922 / 276f));

    static Drawing Banner(string who, string title, string text, string ground, string hill, string front)
    {
        var picture = Drawing.Stack(
            Fill("M0 0H276V76H0Z", SKColor.Parse(ground)),
            Fill("M0 46Q70 20 140 46Q210 70 276 40V76H0Z", SKColor.Parse(hill)),
            Fill("M0 64Q80 44 150 62Q220 78 276 58V76H0Z", SKColor.Parse(front)),
            Speakers.Of(who).At(48, 140, 0.42f));
        return Drawing.Stack(
            Window(0, 0, 276, 76, picture, 14),
            Round(1.5f, 1.5f, 273, 73, 12.5f, White, 3),
            Text(title, 182, 28, 15, White, room: 172),
            Text(text, 182, 50, 12, SKColor.Parse("#FFF3C4"), room: 172));
    }
}
