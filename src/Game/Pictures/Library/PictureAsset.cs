namespace Plumiver.Game;

/// <summary>A picture of the library, as a view of the record that is saved. Its pixels lie in a PNG file of their own.</summary>
readonly record struct PictureAsset(AsObject Record) : IRecordView
{
    public static PictureAsset? Of(Value stored) => stored.Object is { } record ? new PictureAsset(record) : (PictureAsset?)null;

    public static implicit operator PictureAsset(Value stored) => new(stored.Object ?? throw Throw.NullAccess("picture"));
    public static implicit operator Value(PictureAsset? asset) => asset?.Record;

    /// <summary>"png1", "png2" and so on; never given out twice.</summary>
    public string Id => Record["id"].ToString();

    /// <summary>The number of its <see cref="PictureCategory"/>.</summary>
    public int Category => Record["cat"].Int;

    /// <summary>The name of the file that it came from.</summary>
    public string Name => Record["name"].Text ?? "";

    /// <summary>What that file was: "PNG", "JPEG", "PSD" or "SVG".</summary>
    public string Format => Record["format"].Text ?? "PNG";

    public int Width => Record["w"].Int;
    public int Height => Record["h"].Int;

    /// <summary>The PNG itself, only while its file can't be written.</summary>
    public ByteArray? InlineBytes
    {
        get => Record["bytes"].As<ByteArray>();
        set => Record.SetOrDelete("bytes", value);
    }

    /// <summary>The main, line and second colour in its pixels; null until they are first needed.</summary>
    public AsArray? Anchors
    {
        get => Record["anchors"].As<AsArray>() is { Count: 3 } anchors ? anchors : null;
        set => Record.SetOrDelete("anchors", value);
    }
}

static class StoredRecords
{
    /// <summary>What a record doesn't have is left out of it, never saved as null.</summary>
    public static void SetOrDelete(this AsObject record, string name, Value value)
    {
        if (value.IsNothing) record.DeleteMember(name);
        else record[name] = value;
    }

    /// <summary>The map that a record holds under that name; an empty one is put there when it has none.</summary>
    public static AsObject MapAt(this AsObject record, string name)
    {
        if (record[name].Object is { } map) return map;
        record[name] = map = new AsPlain();
        return map;
    }
}
