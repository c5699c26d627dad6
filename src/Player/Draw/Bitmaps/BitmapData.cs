using System.Buffers.Binary;
using System.IO.Hashing;
using System.Runtime.InteropServices;

namespace Plumiver.Player;

/// <summary>A bitmap that scripts make, read, paint into, filter and encode.</summary>
[Script]
public partial class BitmapData : AsObject
{
    /// <summary>One word a pixel, 0xAARRGGBB, colours not multiplied by alpha, top row first.</summary>
    public uint[] Px = [];
    public int W, H;

    /// <summary>Grows with every change, so that copies of the pixels know when to follow.</summary>
    public int Version;

    /// <summary>When false, filling and filtering make pixels opaque.</summary>
    public bool transparent = true;

    int hashedVersion = -1;
    ulong contentHash;

    public BitmapData(int width, int height, bool transparent = true, uint fillColor = 0xFFFFFFFF)
    {
        if (width < 1 || height < 1 || (long)width * height > Array.MaxLength)
            throw Throw.ArgumentError("Error #2015: Invalid BitmapData.");

        (W, H, this.transparent) = (width, height, transparent);
        Px = new uint[width * height];
        uint fill = Shown(fillColor);
        if (fill != 0) Array.Fill(Px, fill);
    }

    /// <summary>Takes pixels as they are, without copying them.</summary>
    internal BitmapData(int width, int height, uint[] pixels) => (W, H, Px) = (width, height, pixels);

    /// <summary>The loose picture of that name in its own size; where there is none, white in the given one.</summary>
    protected BitmapData(string picture, int width, int height) : this(Embedded(picture) ?? new(width, height))
    {
    }

    /// <summary>Takes decoded pixels as they are.</summary>
    protected BitmapData(DecodedImage image) : this(image.Width, image.Height, image.Argb)
    {
    }

    BitmapData(BitmapData other) : this(other.W, other.H, other.Px)
    {
    }

    static BitmapData? Embedded(string picture) =>
        Platform.Current.EmbeddedBitmap(picture) is { } found ? new(found.Width, found.Height, found.Argb) : null;

    /// <summary>A bitmap over decoded pixels, which are not copied.</summary>
    public static BitmapData Of(DecodedImage image) => new(image.Width, image.Height, image.Argb);

    /// <summary>The pixels for work on other threads: not a copy, but it outlasts <see cref="dispose"/>.</summary>
    public DecodedImage Pixels => new(W, H, Px);

    public int width => W;
    public int height => H;
    public Rectangle rect => new(0, 0, W, H);

    /// <summary>A number for what the bitmap shows.</summary>
    public ulong ContentHash
    {
        get
        {
            if (hashedVersion != Version)
            {
                contentHash = XxHash3.HashToUInt64(MemoryMarshal.AsBytes(Px.AsSpan()), W);
                hashedVersion = Version;
            }
            return contentHash;
        }
    }

    void Changed()
    {
        Version++;
        Stage.Dirty = true;
    }

    uint Shown(uint color) => transparent ? color : color | 0xFF000000;

    bool Has(int x, int y) => (uint)x < (uint)W && (uint)y < (uint)H;

    public uint getPixel32(int x = 0, int y = 0) => Has(x, y) ? Px[x + y * W] : 0;
    public uint getPixel(int x = 0, int y = 0) => getPixel32(x, y) & 0xFFFFFF;

    public void setPixel32(int x = 0, int y = 0, uint color = 0)
    {
        if (!Has(x, y)) return;
        Px[x + y * W] = color;
        Changed();
    }

    /// <summary>Changes the colour and keeps the alpha.</summary>
    public void setPixel(int x = 0, int y = 0, uint color = 0) =>
        setPixel32(x, y, getPixel32(x, y) & 0xFF000000 | color & 0xFFFFFF);

    public void fillRect(Rectangle rect, uint color = 0)
    {
        var area = Clamp(rect);
        for (int y = area.Top; y < area.Bottom; y++) Row(area, y).Fill(Shown(color));
        Changed();
    }

    public ByteArray getPixels(Rectangle rect)
    {
        var area = Clamp(rect);
        var bytes = new byte[area.Width * area.Height * 4];
        var words = MemoryMarshal.Cast<byte, uint>(bytes.AsSpan());
        for (int y = area.Top; y < area.Bottom; y++)
        {
            BinaryPrimitives.ReverseEndianness((ReadOnlySpan<uint>)Row(area, y), words);
            words = words[area.Width..];
        }
        return new(bytes);
    }

    public void setPixels(Rectangle rect, ByteArray inputByteArray)
    {
        var area = Clamp(rect);
        for (int y = area.Top; y < area.Bottom; y++)
            foreach (ref uint pixel in Row(area, y)) pixel = inputByteArray.readUnsignedInt();
        Changed();
    }

    public Vector<uint> getVector(Rectangle rect)
    {
        var area = Clamp(rect);
        var pixels = new List<uint>(area.Width * area.Height);
        for (int y = area.Top; y < area.Bottom; y++) pixels.AddRange(Row(area, y));
        return new(pixels);
    }

    /// <summary>Fills the rectangle row by row until the pixels run out.</summary>
    public void setVector(Rectangle rect, Vector<uint> inputVector)
    {
        var area = Clamp(rect);
        ReadOnlySpan<uint> left = CollectionsMarshal.AsSpan(inputVector.L);
        for (int y = area.Top; y < area.Bottom && left.Length > 0; y++)
        {
            int count = Math.Min(area.Width, left.Length);
            left[..count].CopyTo(Row(area, y));
            left = left[count..];
        }
        Changed();
    }

    public BitmapData clone() => new(W, H, [.. Px]) { transparent = transparent };

    /// <summary>Empties the bitmap for good.</summary>
    public void dispose()
    {
        (Px, W, H) = ([], 0, 0);
        Version++;
    }

    // there is nothing to hold back: the screen is drawn after scripts have run
    [Names("lock")] public void Lock() { }
    public void unlock(Rectangle? changeRect = null) => Changed();

    /// <summary>The whole bitmap as a PNG file, written into the byte array when one is given.</summary>
    public ByteArray encode(Rectangle? rect = null, Value compressor = default, ByteArray? byteArray = null)
    {
        var file = PNGEncoder.encode(this);
        if (byteArray == null) return file;

        byteArray.writeBytes(file);
        return byteArray;
    }

    /// <summary>The smallest rectangle that holds every pixel of the colour, or every pixel of another one.</summary>
    public Rectangle getColorBoundsRect(uint mask = 0, uint color = 0, bool findColor = true)
    {
        int left = W, top = H, right = -1, bottom = -1;
        for (int y = 0; y < H; y++)
            for (int x = 0; x < W; x++)
            {
                if ((Px[x + y * W] & mask) == color != findColor) continue;
                left = Math.Min(left, x);
                top = Math.Min(top, y);
                right = Math.Max(right, x);
                bottom = y;
            }
        return right < 0 ? new() : new(left, top, right - left + 1, bottom - top + 1);
    }

    /// <summary>The smallest rectangle that holds every pixel that isn't clear.</summary>
    public Rectangle PaintedArea
    {
        get
        {
            const uint Faintest = 1 << 24;
            int left = W, top = H, right = -1, bottom = -1;
            for (int y = 0; y < H; y++)
            {
                var row = Px.AsSpan(y * W, W);
                if (row.IndexOfAnyInRange(Faintest, uint.MaxValue) is not (>= 0 and var first)) continue;

                left = Math.Min(left, first);
                top = Math.Min(top, y);
                right = Math.Max(right, row.LastIndexOfAnyInRange(Faintest, uint.MaxValue));
                bottom = y;
            }
            return right < 0 ? new() : new(left, top, right - left + 1, bottom - top + 1);
        }
    }

    /// <summary>A copy of a rectangle.</summary>
    public BitmapData Cropped(Rectangle rect)
    {
        var area = Clamp(rect);
        var copy = new BitmapData(area.Width, area.Height, true, 0);
        for (int y = 0; y < copy.H; y++) Row(area, area.Top + y).CopyTo(copy.Px.AsSpan(y * copy.W));
        return copy;
    }

    /// <summary>The pixels of a rectangle that lie inside the bitmap.</summary>
    readonly record struct Area(int Left, int Top, int Right, int Bottom)
    {
        public int Width => Right - Left;
        public int Height => Bottom - Top;
    }

    // the far edges come from the sum: a rectangle from 0.6 that is 0.6 wide reaches into column 1 and covers column 0
    Area Clamp(Rectangle r)
    {
        int left = Math.Max(0, Numbers.ToInt(r.x)), top = Math.Max(0, Numbers.ToInt(r.y));
        int right = Math.Min(W, Numbers.ToInt(r.x + r.width)), bottom = Math.Min(H, Numbers.ToInt(r.y + r.height));
        return left < right && top < bottom ? new(left, top, right, bottom) : default;
    }

    Span<uint> Row(Area area, int y) => Px.AsSpan(area.Left + y * W, area.Width);
}
