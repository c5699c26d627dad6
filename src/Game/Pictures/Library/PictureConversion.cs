namespace Plumiver.Game;

/// <summary>A player's file that has become a picture for the library.</summary>
/// <param name="Format">What the file was: "PNG", "JPEG", "PSD" or "SVG".</param>
sealed record ConvertedPicture(string Format, NewPictureFile File, PictureBitmap Bitmap);

/// <summary>
/// Makes a PNG for the library out of whatever file the player picks, and reads it in the same pass. The first bytes tell what it is
/// before more is read. Runs beside the game, on any thread; a refusal is a script error with the words for the player.
/// </summary>
/// <param name="name">The name of the file: a drawing may begin with anything.</param>
/// <param name="longestSide">The most pixels on a side that the game can show of it.</param>
sealed class PictureConversion(string name, int longestSide)
{
    const string TooLarge = "Картинка не поместится в память игры: уменьшите её", Damaged = "Повреждённый PNG: импорт не выполнен";

    /// <summary>Reads a file, and closes it.</summary>
    /// <param name="path">Where the PNG is written.</param>
    public ConvertedPicture Run(Stream file, string path)
    {
        using (file)
        {
            Span<byte> start = stackalloc byte[4];
            start = start[..file.ReadAtLeast(start, start.Length, throwOnEndOfStream: false)];
            file.Position = 0;

            if (start is [0xFF, 0xD8, 0xFF, ..]) return Convert("JPEG", JpegRows.Open(file) ?? throw Throw.Error("Не удалось прочитать JPEG."), path);
            if (start.SequenceEqual("8BPS"u8)) return Convert("PSD", PsdReader.Open(file), path);
            if (start.SequenceEqual(PngReader.SignatureBytes[..4])) return CopyPng(file, path);
            if (name.EndsWith(".svg", StringComparison.OrdinalIgnoreCase) || start.SequenceEqual("<svg"u8) || start.SequenceEqual("<?xm"u8))
                return Convert("SVG", SvgReader.Open(ReadAll(file)), path);
            throw Throw.Error("Выберите PNG, PSD или SVG");
        }
    }

    static byte[] ReadAll(Stream file)
    {
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return bytes;
    }

    ConvertedPicture Convert(string format, ImageRows rows, string path)
    {
        using (rows)
            return Make(format, path, damaged: $"Не удалось прочитать {format}.", png =>
            {
                var writer = new PngWriter(png, rows.Width, rows.Height, rows.IsOpaque, besideGame: true);
                var bitmap = PictureBitmap.Read(rows, longestSide, writer);
                writer.Finish();
                return bitmap;
            });
    }

    /// <summary>The library keeps a PNG as it is.</summary>
    ConvertedPicture CopyPng(Stream file, string path) => Make("PNG", path, Damaged, png =>
    {
        CheckHeader(file);
        file.Position = 0;
        file.CopyTo(png);
        png.Position = 0;
        return PictureBitmap.Read(PngRows.Open(png) ?? throw Throw.Error(Damaged), longestSide);
    });

    static void CheckHeader(Stream file)
    {
        Span<byte> header = stackalloc byte[CodePicture.ShortestPng];
        if (file.ReadAtLeast(header, header.Length, throwOnEndOfStream: false) < header.Length || !PngReader.Signature(header))
            throw Throw.Error("Это не PNG-файл");

        long width = (uint)PngReader.Int32At(header, 16), height = (uint)PngReader.Int32At(header, 20);
        if (width < 1 || height < 1 || width > DecodedImage.MostPixels / height) throw Throw.Error(TooLarge);
    }

    /// <param name="damaged">What the player is told when the data ends early or means nothing.</param>
    static ConvertedPicture Make(string format, string path, string damaged, Func<Stream, PictureBitmap> write)
    {
        var file = new NewPictureFile(path);
        try
        {
            var bitmap = write(file.Content);
            file.Finish();
            return new(format, file, bitmap);
        }
        catch (Exception damage) when (damage is InvalidDataException or EndOfStreamException)
        {
            file.Dispose();
            throw Throw.Error(damaged);
        }
        catch
        {
            file.Dispose();
            throw;
        }
    }
}
