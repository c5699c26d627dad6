using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Plumiver.Game;

/// <summary>Reads the merged picture of a PSD document; its layers are not looked at. A refusal is a script error for the player.</summary>
static class PsdReader
{
    const string NoMergedPicture = "Сохраните PSD с совместимым сведённым изображением";
    const int ShortestFile = 28, MostChannels = 16;

    enum Mode { Grey = 1, Rgb = 3 }

    enum Resource { ChannelNames = 1006, UnicodeChannelNames = 1045, VersionInfo = 1057 }

    public static BitmapData Read(ReadOnlySpan<byte> file)
    {
        if (file.Length < ShortestFile || !file.StartsWith("8BPS\0\u0001"u8)) throw Throw.Error("Поддерживается PSD, не PSB");

        var reader = new BigEndianReader(file[12..]);
        int channels = reader.U16(), height = reader.I32(), width = reader.I32(), depth = reader.U16();
        var mode = (Mode)reader.U16();
        if (height < 1 || width < 1 || (long)width * height > DecodedImage.MostPixels ||
            channels is < 1 or > MostChannels || depth is not (8 or 16) || !Enum.IsDefined(mode))
            throw Throw.Error("PSD: только RGB/Gray, 8 или 16 бит");

        Section(ref reader);   // the palette of other colour modes
        var resources = Section(ref reader);
        var layers = Section(ref reader);

        // saved without one, a file still has a white rectangle in its place
        if (reader.Rest.Length < 2 || Find(resources, Resource.VersionInfo) is [_, _, _, _, 0, ..]) throw Throw.Error(NoMergedPicture);

        // a document whose merged picture has transparency counts its layers below zero
        int colours = mode == Mode.Grey ? 1 : 3;
        bool named = !Find(resources, Resource.ChannelNames).IsEmpty || !Find(resources, Resource.UnicodeChannelNames).IsEmpty;
        bool savedSelection = named && LayerCount(layers) > 0;
        bool hasAlpha = channels > colours && !savedSelection;

        // where in a pixel's word each channel goes; the others are only checked
        int[] places = mode == Mode.Grey ? [0, 3] : [2, 1, 0, 3];
        var planes = new PsdPlanes(width, height, channels, depth / 8, places[..(hasAlpha ? colours + 1 : colours)]);
        var pixels = planes.Read(reader.Rest);

        if (mode == Mode.Grey) foreach (ref uint pixel in pixels.AsSpan()) pixel |= (pixel & 255) * 0x010100;
        if (!hasAlpha) foreach (ref uint pixel in pixels.AsSpan()) pixel |= 0xFF000000;
        else if (IsMixedWithWhite(pixels)) Rows.Each(height, pixels.Length, y => TakeWhiteOut(pixels.AsSpan(y * width, width)));
        return BitmapData.Of(new(width, height, pixels));
    }

    static ReadOnlySpan<byte> Section(ref BigEndianReader reader)
    {
        int length = reader.I32();
        return (uint)length <= reader.Rest.Length ? reader.Take(length) : throw Throw.Error("Повреждённый PSD");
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

    /// <summary>Most programs lay the merged picture on white. Then no pixel is darker than its alpha lets it be, but for rounding.</summary>
    static bool IsMixedWithWhite(ReadOnlySpan<uint> pixels)
    {
        const int Darkest = 253;
        foreach (uint pixel in pixels)
        {
            int least = Darkest - (int)(pixel >> 24);
            if (least > 0 && ((pixel >> 16 & 255) < least || (pixel >> 8 & 255) < least || (pixel & 255) < least)) return false;
        }
        return true;
    }

    static void TakeWhiteOut(Span<uint> row)
    {
        for (var rest = MemoryMarshal.AsBytes(row); !rest.IsEmpty; rest = rest[4..])
        {
            int alpha = rest[3];
            if (alpha is 0 or 255) continue;

            foreach (ref byte channel in rest[..3]) channel = (byte)((Math.Max(0, channel - (255 - alpha)) * 255 + alpha / 2) / alpha);
        }
    }
}
