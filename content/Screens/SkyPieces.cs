using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>
/// What moves over the title's sky, all in one picture, at the places that the game's list of them gives.
/// The large pieces are light without an edge, so that the painting and the game's name stay clear.
/// </summary>
static class SkyPieces
{
    // none is yellow: half faded, that turns grey before the night
    static readonly SKColor[] lights = [.. new[] { "#FFFFFF", "#FFC9EE", "#C9DEFF", "#E6D2FF" }.Select(SKColor.Parse)];

    /// <summary>Mist on the clouds, left and right, and a shimmer above them.</summary>
    static readonly SKColor[] mists = [.. new[] { "#70FFFFFF", "#70FFF3E6", "#487FC4FF", "#50F9A0DC" }.Select(SKColor.Parse)];

    public static Drawing Atlas => Drawing.Stack(GalaxyPiece.All.Select((piece, n) =>
        Draw(piece, n).At(piece.AtlasX + piece.Width / 2f, piece.AtlasY + piece.Height / 2f)));

    /// <summary>A piece round its middle.</summary>
    static Drawing Draw(GalaxyPiece piece, int n)
    {
        float width = piece.Width - 2, height = piece.Height - 2;
        var light = lights[n % lights.Length];
        return piece.Motion switch
        {
            GalaxyMotion.Drift => Glow(width, height * 0.6f, mists[n % mists.Length]),
            GalaxyMotion.Pulse => Glow(width, height, SKColor.Parse("#B0FFFFFF")),
            GalaxyMotion.Cross => piece.Density > 1 ? Feather(height).Turned(20 + n % 3 * 15) : Wisp(width, height),
            GalaxyMotion.Streak => Streak(width, height, new((float)piece.DirectionX, (float)piece.DirectionY)),
            GalaxyMotion.Blink when width < 24 => Glow(width, width, light.WithAlpha(150)) + Disc(0, 0, width * 0.2f, light),
            _ => Star(width, light),
        };
    }

    static Drawing Star(float size, SKColor light) =>
        Glow(size * 0.7f, size * 0.7f, light.WithAlpha(90)) + Sparkle(size * 0.42f, light, 0.06f) + Sparkle(size * 0.2f, White, 0.12f);

    /// <summary>Threads of cloud along the foot of its box.</summary>
    static Drawing Wisp(float width, float height)
    {
        var mist = SKColor.Parse("#58FFE3F4");
        return Glow(width * 0.8f, height * 0.13f, mist).At(-width * 0.1f, height * 0.42f)
            + Glow(width * 0.6f, height * 0.1f, mist).At(width * 0.2f, height * 0.34f);
    }

    static Drawing Feather(float room) =>
        (Fill(Logo.Vane, SKColor.Parse("#FFEEF6")) + Line("M-9 14Q10 -34 62 -74", SKColor.Parse("#E59AC4"), 3)).At(-30, 34).At(0, 0, room / 240);

    /// <summary>A shooting star: its head at the lower left, its tail the way that it came.</summary>
    static Drawing Streak(float width, float height, SKPoint way)
    {
        float head = height * 0.09f, half = head * 0.2f, length = Math.Min((width - head) / way.X, (height - head) / -way.Y);
        var tail = new Drawing(new(0, -half, length, half), canvas =>
        {
            using var path = SKPath.ParseSvgPathData($"M0 {-half}L{length} 0L0 {half}Z");
            using var fade = SKShader.CreateLinearGradient(default, new(length, 0), [White, lights[1].WithAlpha(0)], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = fade, IsAntialias = true };
            canvas.DrawPath(path, paint);
        });
        return (tail.Turned(float.RadiansToDegrees(MathF.Atan2(way.Y, way.X))) + Star(head * 2, White)).At(head - width / 2, height / 2 - head);
    }
}
