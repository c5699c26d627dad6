using System.IO.Hashing;
using System.Runtime.InteropServices;

namespace Plumiver.Player;

/// <summary>
/// One number for everything that an object shows, wherever it stands itself. Equal in another run of the program,
/// so that images can be kept under it on the disk.
/// </summary>
sealed class ContentHasher
{
    byte[] content = new byte[16384];
    int length;

    public ulong Of(DisplayObject o)
    {
        length = 0;
        AddContent(o);
        return XxHash3.HashToUInt64(content.AsSpan(0, length));
    }

    // the members of a tuple must be of one size: the gaps between unequal ones hold anything
    void Add<T>(in T value) where T : unmanaged
    {
        var bytes = MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in value));
        if (length + bytes.Length > content.Length) Array.Resize(ref content, content.Length * 2);
        bytes.CopyTo(content.AsSpan(length));
        length += bytes.Length;
    }

    void AddChild(DisplayObject o)
    {
        // what can't be seen still counts as a mask layer
        bool shown = StageRenderer.Shows(o, Tint.Identity, out var tint) || o.ClipDepth > 0;
        Add(shown);
        if (!shown) return;

        Add(o.LocalMat);
        Add(tint);
        Add(o.ClipDepth);
        Add(o.TimelineDepth);
        AddContent(o);
    }

    void AddContent(DisplayObject o)
    {
        switch (o)
        {
            case DisplayObjectContainer container:
                Add((o as Sprite)?.OwnGraphics?.ContentHash ?? 0);
                Add(container.Kids.Count);
                foreach (var child in container.Kids) AddChild(child);
                break;
            case Shape shape:
                Add(shape.ArtId);
                Add(shape.OwnGraphics?.ContentHash ?? 0);
                break;
            case StaticText text:
                Add(text.ArtId);
                break;
            case Bitmap bitmap:
                Add(bitmap.bitmapData?.ContentHash ?? 0);
                Add(bitmap.smoothing);
                break;
            case TextField field:
                AddText(field);
                break;
        }

        if (o.FilterList is { } filters) AddFilters(filters);
        if (o.MaskObject is { } mask) AddCut(mask, o);
        if (o.clipShape is { } clip) AddCut(clip, o);
    }

    // what cuts an object may stand anywhere else in the tree
    void AddCut(DisplayObject cut, DisplayObject o)
    {
        Add(StageRenderer.Relation(cut, o));
        AddContent(cut);
    }

    void AddText(TextField field)
    {
        field.EnsureLayout();
        Add((field.FieldX, field.FieldY, field.FieldW, field.FieldH));
        Add(field.background ? field.backgroundColor : uint.MaxValue);
        Add(field.border ? field.borderColor : uint.MaxValue);
        Add(field.Glyphs.Count);
        foreach (var glyph in field.Glyphs)
        {
            Add(glyph.C);
            Add((glyph.X, glyph.Baseline, glyph.Size, glyph.Color));
            Add(XxHash3.HashToUInt64(MemoryMarshal.AsBytes(glyph.Font.AsSpan()), FontBank.StyleOf(glyph.Bold, glyph.Italic)));
        }
    }

    void AddFilters(AsArray filters)
    {
        for (int i = 0; i < filters.length; i++)
        {
            var filter = filters[i].As<AsObject>();
            if (filter is BlurFilter blur) Add((blur.blurX, blur.blurY, (double)blur.quality));
            if (Shine.Of(filter, scale: 1) is not { } shine) continue;

            Add((shine.Alpha, shine.BlurX, shine.BlurY, shine.Strength, shine.ShiftX, shine.ShiftY));
            Add((shine.Rgb, shine.Quality));
            Add(shine.Inner);
            Add(shine.Knockout);
            Add(shine.HideObject);
        }
    }
}
