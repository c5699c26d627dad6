using System.IO.Compression;
using SkiaSharp;
namespace Plumiver.Content;

/// <summary>
/// The film at the start: a quill writes the game's name, and stars spring from it when the chime of "logo_sound" rings out.
/// </summary>
static class SplashFilm
{
    const int Width = 1040, Height = 440, Rate = 30, Frames = 110;
    const float Scale = 2;

    /// <summary>The logo within a frame; the window shows it as large as it can.</summary>
    static readonly SKRect logo = SKRect.Create(96, 84, 848, 256);

    // seconds; the chord of the chime comes when the name is written
    const float Written = 0.62f, StarsGone = 1.7f;

    static readonly SKColor[] colours = [SKColor.Parse("#FFD36B"), SKColor.Parse("#FF9CC8"), SKColor.Parse("#B46BF0"), SKColor.Parse("#8FD3FF")];

    /// <summary>Writes the film: a header, then each frame as its difference from the one before, packed.</summary>
    public static byte[] Write()
    {
        var frames = new byte[Frames][];
        Drawing letters = Logo.Letters(), quill = Logo.Quill();
        Parallel.For(0, Frames, i => frames[i] = Draw((float)i / Rate, letters, quill));

        var packed = new byte[Frames][];
        Parallel.For(0, Frames, i => packed[i] = Pack(frames[i], i == 0 ? null : frames[i - 1]));

        var bytes = new MemoryStream();
        using var file = new BinaryWriter(bytes);
        file.Write("PVSP"u8);
        foreach (int number in (int[])[2, Frames, Width, Height, Rate]) file.Write(number);
        foreach (float side in (float[])[logo.Left, logo.Top, logo.Width, logo.Height]) file.Write(side);
        foreach (byte[] frame in packed)
        {
            file.Write(frame.Length);
            file.Write(frame);
        }
        return bytes.ToArray();
    }

    static byte[] Pack(byte[] frame, byte[]? before)
    {
        byte[] change = [.. frame];
        for (int i = 0; before != null && i < change.Length; i++) change[i] ^= before[i];

        var packed = new MemoryStream();
        using (var deflate = new DeflateStream(packed, CompressionLevel.Optimal)) deflate.Write(change);
        return packed.ToArray();
    }

    static byte[] Draw(float time, Drawing letters, Drawing quill)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);

        // the finished name takes a breath
        float breath = 1 + 0.05f * Bump((time - Written) / 0.5f);
        canvas.Translate(logo.MidX, logo.MidY);
        canvas.Scale(Scale * breath);
        canvas.Translate(-204, -60);

        float written = Ease(time / Written);
        SKPoint tip = new(Logo.Tip.X * written + 4 * (1 - written), Logo.Tip.Y - 26 * (1 - written) * (1 + MathF.Sin(written * 34)));
        Reveal(canvas, letters, written < 1 ? tip.X : 420);
        Stars(canvas, time - Written);

        canvas.Translate(tip.X - Logo.Tip.X, tip.Y - Logo.Tip.Y);
        canvas.RotateDegrees(14 * MathF.Sin(written * 34) * (1 - written) + 5 * Bump((time - Written) / 0.5f), Logo.Tip.X, Logo.Tip.Y);
        quill.Paint(canvas);

        using var straight = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Bgra8888, SKAlphaType.Unpremul));
        bitmap.PeekPixels().ReadPixels(straight.PeekPixels());
        return straight.Bytes;
    }

    /// <summary>Shows what has been written so far, with a soft edge under the quill.</summary>
    static void Reveal(SKCanvas canvas, Drawing letters, float right)
    {
        canvas.SaveLayer();
        letters.Paint(canvas);
        using var edge = SKShader.CreateLinearGradient(
            new(right - 24, 0), new(right, 0), [SKColors.White, SKColors.Transparent], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = edge, BlendMode = SKBlendMode.DstIn };
        canvas.DrawRect(-60, -60, 560, 260, paint);
        canvas.Restore();
    }

    static void Stars(SKCanvas canvas, float age)
    {
        const int Count = 26;
        float part = age / (StarsGone - Written);
        if (part is <= 0 or >= 1) return;

        var random = new Random(7);
        for (int i = 0; i < Count; i++)
        {
            float angle = MathF.Tau * (i + random.NextSingle() * 0.7f) / Count;
            float reach = 60 + 60 * random.NextSingle(), size = 4 + 6 * random.NextSingle();
            float way = 1 - (1 - part) * (1 - part) * (1 - part);
            float x = 190 + MathF.Cos(angle) * (130 + reach * way), y = 62 + MathF.Sin(angle) * (14 + reach * way) + 26 * part * part;

            var colour = colours[i % colours.Length].WithAlpha((byte)(255 * (1 - part)));
            Kit.Sparkle(size * (1 - part * part), colour, waist: 0).Turned(90 * part + i * 20).At(x, y).Paint(canvas);
        }
    }

    static float Ease(float part) => part <= 0 ? 0 : part >= 1 ? 1 : part * part * (3 - 2 * part);

    /// <summary>Up and down again between 0 and 1.</summary>
    static float Bump(float part) => part is <= 0 or >= 1 ? 0 : MathF.Sin(part * MathF.PI) * (1 - part);
}
