using System.Buffers.Binary;

namespace Plumiver.Game;

/// <summary>Reads the merged picture of a PSD document; its layers are not looked at. A refusal is a script error for the player.</summary>
static class PsdReader
{
    const string NoMergedPicture = "Сохраните PSD с совместимым сведённым изображением";
    const int HeaderLength = 26, ShortestFile = 28, MostChannels = 16;

    /// <summary>What is looked for in a section stands near its beginning; the rest may be many gigabytes.</summary>
    const int LookedAt = 1 << 20;

    enum Mode { Grey = 1, Rgb = 3 }

    enum Resource { ChannelNames = 1006, UnicodeChannelNames = 1045, VersionInfo = 1057 }

    public static BitmapData Read(ReadOnlySpan<byte> file)
    {
        using var rows = Open(new MemoryStream(file.ToArray()));
        var bitmap = new BitmapData(rows.Width, rows.Height, true, 0);
        for (int y = 0; y < rows.Height; y++) rows.Read(bitmap.Px.AsSpan(y * rows.Width, rows.Width));
        return bitmap;
    }

    /// <param name="file">Can be sought; it is closed with the rows.</param>
    public static PsdRows Open(Stream file)
    {
        var header = new byte[HeaderLength];
        file.ReadAtLeast(header, HeaderLength, throwOnEndOfStream: false);
        if (file.Length < ShortestFile || !header.AsSpan().StartsWith("8BPS\0\u0001"u8)) throw Throw.Error("Поддерживается PSD, не PSB");

        var reader = new BigEndianReader(header.AsSpan(12));
        int channels = reader.U16(), height = reader.I32(), width = reader.I32(), depth = reader.U16();
        var mode = (Mode)reader.U16();
        if (height < 1 || width < 1 || (long)width * height > DecodedImage.MostPixels ||
            channels is < 1 or > MostChannels || depth is not (8 or 16) || !Enum.IsDefined(mode))
            throw Throw.Error("PSD: только RGB/Gray, 8 или 16 бит");

        Section(file);   // the palette of other colour modes
        byte[] resources = Section(file), layers = Section(file);

        // saved without one, a file still has a white rectangle in its place
        if (file.Length - file.Position < 2 || Find(resources, Resource.VersionInfo) is [_, _, _, _, 0, ..]) throw Throw.Error(NoMergedPicture);

        // a document whose merged picture has transparency counts its layers below zero
        int colours = mode == Mode.Grey ? 1 : 3;
        bool named = !Find(resources, Resource.ChannelNames).IsEmpty || !Find(resources, Resource.UnicodeChannelNames).IsEmpty;
        bool savedSelection = named && LayerCount(layers) > 0;
        bool hasAlpha = channels > colours && !savedSelection;

        // where in a pixel's word each channel goes
        int[] places = mode == Mode.Grey ? [0, 3] : [2, 1, 0, 3];
        return new(file, new(width, height, channels, depth / 8), places[..(hasAlpha ? colours + 1 : colours)], isGrey: mode == Mode.Grey, hasAlpha);
    }

    /// <summary>Goes past a section, and answers how it begins.</summary>
    static byte[] Section(Stream file)
    {
        Span<byte> size = stackalloc byte[4];
        if (file.ReadAtLeast(size, size.Length, throwOnEndOfStream: false) < size.Length) throw Throw.IOError("Error #2030: End of file was encountered.");

        long length = BinaryPrimitives.ReadUInt32BigEndian(size), end = file.Position + length;
        if (end > file.Length) throw Throw.Error("Повреждённый PSD");

        var start = new byte[Math.Min(length, LookedAt)];
        file.ReadExactly(start);
        file.Position = end;
        return start;
    }

    /// <summary>The data of a resource, or nothing. The picture doesn't depend on them, so damage here only ends the search.</summary>
    static ReadOnlySpan<byte> Find(ReadOnlySpan<byte> resources, Resource wanted)
    {
        // a signature, a number, a name and the data; the last two are filled up to even lengths
        const int NameAt = 6;
        while (resources.Length > NameAt)
        {
            int dataAt = NameAt + (resources[NameAt] + 2 & ~1) + 4;
            if (dataAt > resources.Length) break;

            uint length = BinaryPrimitives.ReadUInt32BigEndian(resources[(dataAt - 4)..]);
            if (length > resources.Length - dataAt) break;
            if (BinaryPrimitives.ReadUInt16BigEndian(resources[4..]) == (int)wanted) return resources.Slice(dataAt, (int)length);

            resources = resources[Math.Min(resources.Length, dataAt + ((int)length + 1 & ~1))..];
        }
        return [];
    }

    static int LayerCount(ReadOnlySpan<byte> section)
    {
        // at 16 bits the usual list is empty, and the layers stand in a block of their own
        if (section.StartsWith("\0\0\0\0"u8)) section = section.IndexOf("8BIMLr16"u8) is >= 0 and var at ? section[(at + 8)..] : [];
        return section.Length >= 6 ? BinaryPrimitives.ReadInt16BigEndian(section[4..]) : 0;
    }
}
