namespace Plumiver.Game;

/// <summary>The recorded frames of one animated figure, as a view of the record that scripts hold.</summary>
readonly record struct Film(AsObject Record) : IRecordView
{
    public const int NoFrame = -1;

    public static implicit operator Film(Value stored) => new(stored.Object ?? throw Throw.NullAccess("film"));
    public static implicit operator Value(Film film) => film.Record;

    public MovieClip? Avatar => Record["avatar"].As<MovieClip>();

    /// <summary>The first and last of the clip's frames that belong to the film.</summary>
    public int Start => Record["start"].Int;
    public int End => Record["end"].Int;

    /// <summary>Pixels for a unit of the clip.</summary>
    public double Scale => Record["k"].Number;

    /// <summary>Each with its bitmap "data", and its corner "x" and "y" in the clip.</summary>
    public AsArray Frames { get => Record["frames"].As<AsArray>()!; set => Record["frames"] = value; }

    /// <summary>By the clip's frame, the place in <see cref="Frames"/>.</summary>
    public AsObject Seen { get => Record["seen"].Object!; set => Record["seen"] = value; }

    /// <summary>The clip's frame that was recorded last, and how often the clip was found on it since.</summary>
    public int Last { get => Record["last"].Int; set => Record["last"] = value; }
    public int Hold { get => Record["hold"].Int; set => Record["hold"] = value; }

    /// <summary>The place that shows next, and the one that follows the last.</summary>
    public int Index { get => Record["index"].Int; set => Record["index"] = value; }
    public int Loop { get => Record["loop"].Int; set => Record["loop"] = value; }

    /// <summary>It is complete, and shows in place of the clip.</summary>
    public bool Ready { get => Record["ready"].Same(true); set => Record["ready"] = value; }

    /// <summary>It would have grown too large.</summary>
    public bool Skip { get => Record["skip"].Same(true); set => Record["skip"] = value; }

    /// <summary>The clip plays on when the film is dropped.</summary>
    public bool Resume => Record["resume"].Same(true);

    public Sprite? Holder { get => Record["holder"].As<Sprite>(); set => Record["holder"] = value; }
    public Bitmap? Bitmap { get => Record["bitmap"].As<Bitmap>(); set => Record["bitmap"] = value; }
}
