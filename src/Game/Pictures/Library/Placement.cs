namespace Plumiver.Game;

/// <summary>
/// A picture at its place: which one, how it is fitted and how it is coloured. This is a view of the record that is saved,
/// so a change goes straight into the library, and two views of one record are equal.
/// </summary>
readonly record struct Placement(AsObject Record) : IRecordView
{
    public static Placement? Of(Value stored) => stored.Object is { } record ? new Placement(record) : (Placement?)null;

    public static implicit operator Placement(Value stored) => new(stored.Object ?? throw Throw.NullAccess("placement"));
    public static implicit operator Value(Placement? placement) => placement?.Record;

    /// <summary>A picture that was never at this place: it is fitted when it is first drawn.</summary>
    public static Placement New(string id, int category) => new(new AsPlain
    {
        ["id"] = id, ["cat"] = category, ["x"] = 0, ["y"] = 0, ["size"] = 100, ["angle"] = 0, ["fit"] = 0, ["cx"] = 0, ["cy"] = 0,
    });

    public string Id => Record["id"].ToString();
    public int Category => Record["cat"].Int;

    /// <summary>The built-in item that it was placed on. When another one is chosen, the picture goes.</summary>
    public int NativeValue { get => Record["nativeValue"].Int; set => Record["nativeValue"] = value; }

    /// <summary>
    /// The built-in item that another program's older or newer save has put in its place. While that one shows, the picture keeps its
    /// place unseen. Null for a picture that fits.
    /// </summary>
    public int? HiddenBy
    {
        get => Record["hiddenBy"] is { IsNothing: false } item ? item.Int : null;
        set => Record.SetOrDelete("hiddenBy", value is { } item ? item : Value.Undefined);
    }

    /// <summary>For a prop: where and how its slot stood last.</summary>
    public AsObject? NativeState { get => Record["nativeState"].Object; set => Record.SetOrDelete("nativeState", value); }

    /// <summary>What the first drawing has found; the player's adjustment comes on top of it.</summary>
    public BaseFit Fit
    {
        get => new(Record["fit"].Number, Record["cx"].Number, Record["cy"].Number);
        set
        {
            Record["fit"] = value.Scale;
            Record["cx"] = value.CentreX;
            Record["cy"] = value.CentreY;
        }
    }

    /// <summary>Names the rule by which a background or blush was fitted; one without it is fitted anew.</summary>
    public string? Space { get => Record["space"].Text; set => Record.SetOrDelete("space", value); }

    /// <summary>How the player has moved, turned, scaled and mirrored it.</summary>
    public Adjustment Adjustment
    {
        get => Adjustment.Read(Record);
        set
        {
            var members = value.ToScript();
            foreach (string name in members.MemberKeys()) Record[name] = members[name];
        }
    }

    /// <summary>How it is coloured.</summary>
    public PictureStyle Style => new(Record);
}

/// <summary>How a picture lies before the player adjusts it.</summary>
/// <param name="Scale">From its pixels to the units of its part.</param>
/// <param name="CentreX">Where its middle lies in the part, with <paramref name="CentreY"/>.</param>
readonly record struct BaseFit(double Scale, double CentreX, double CentreY)
{
    public bool IsSet => Scale > 0;

    /// <summary>From the picture, with its middle at the origin, into the part.</summary>
    public Mat With(Adjustment by) => (by with { X = CentreX + by.X, Y = CentreY + by.Y, Size = Scale * by.Size }).Around((0, 0));
}
