using System.Collections;
using System.Numerics;
using SkiaSharp;
namespace Plumiver.Content;

/// <summary>Something that a timeline can place. The same object placed twice is the same symbol; ids are given when the movie is written.</summary>
abstract class Thing
{
    /// <summary>A number that the game knows this thing by; 0 lets the builder choose.</summary>
    public int FixedId { get; init; }
}

/// <summary>A drawing that becomes a picture file at three pixels a unit. Equal drawings share one.</summary>
sealed class Picture(Drawing drawing) : Thing
{
    public Drawing Drawing => drawing;
}

/// <summary>A rectangle that the game knows the size of, without a picture.</summary>
sealed class Bounds(SKRect box) : Thing
{
    public SKRect Box => box;
}

enum Align { Left, Right, Centre }

/// <summary>A text that code fills, or an input field.</summary>
sealed class TextBox : Thing
{
    public SKRect Box { get; init; }
    public string Text { get; init; } = "";
    public string Font { get; init; } = Fonts.Interface;
    public float Size { get; init; } = 12;

    /// <summary>0xRRGGBB.</summary>
    public int Colour { get; init; }
    public Align Align { get; init; }
    public bool Input { get; init; }
    public bool Multiline { get; init; }
    public int MaxLength { get; init; }
    public float Leading { get; init; }
}

/// <summary>The clip of that class, whoever describes it: figure and screens name each other's symbols so.</summary>
sealed class ClassLink(string name) : Thing
{
    public string Class => name;
}

/// <summary>One thing on a frame.</summary>
sealed record Placed(Thing Thing, string Name = "")
{
    // a static field that is read before it is set
    public Thing Thing { get; init; } = Thing ?? throw new ArgumentNullException(nameof(Thing), $"\"{Name}\" is not there yet: declare it further up");

    public Matrix3x2 Matrix { get; init; } = Matrix3x2.Identity;
    public Tint Tint { get; init; } = Tint.None;
    public bool Hidden { get; init; }

    /// <summary>
    /// Stays one and the same object on all frames of the clip where it stands; all else is made anew on each frame that is described.
    /// </summary>
    public bool Kept { get; init; }

    /// <summary>How many of the following things show only inside this one.</summary>
    public int Masks { get; init; }

    /// <summary>Given by the order on the frame, unless set. Set it for all things of a clip or for none.</summary>
    public int Depth { get; init; }

    /// <summary>Tells objects of one depth and symbol apart. Given by <see cref="Kept"/>, unless set.</summary>
    public int Birth { get; init; }

    public static implicit operator Placed(Thing thing) => new(thing);
    public static implicit operator Placed(Drawing drawing) => new(new Picture(drawing.Still))
    {
        Matrix = Matrix3x2.CreateTranslation(drawing.Moved.X, drawing.Moved.Y),
    };

    /// <summary>Moved and sized.</summary>
    public Placed At(float x, float y, float width = 1, float height = 0) =>
        this with { Matrix = Matrix * new Matrix3x2(width, 0, 0, height == 0 ? width : height, x, y) };

    public Placed Keep() => this with { Kept = true };
}

/// <summary>What stands on a frame, the lowest first.</summary>
sealed class Frame : IEnumerable<Placed>
{
    readonly List<Placed> things = [];

    public int Count => things.Count;
    public void Add(Placed thing) => things.Add(thing);
    public void Add(IEnumerable<Placed> group) => things.AddRange(group);
    public void Add(IEnumerable<Drawing> group) => things.AddRange(group.Select(drawing => (Placed)drawing));

    public IEnumerator<Placed> GetEnumerator() => things.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

/// <summary>
/// A symbol with a timeline. Describe only the frames on which something changes; those between show the one before.
/// <code>
/// new Clip("opendisplay_4917")
/// {
///     [1] = [],
///     [2, "open"] = [sheet, Part("closebt", close).At(801, 14)],
/// }
/// </code>
/// </summary>
sealed class Clip : Thing
{
    readonly SortedDictionary<int, Frame> frames = [];

    /// <param name="class">The class that plays it, without the movie's prefix; "" for a plain clip.</param>
    /// <param name="frames">All frames, when the last ones show what those before them do.</param>
    public Clip(string @class = "", int frames = 1) => (Class, FrameCount) = (@class, frames);

    /// <summary>A plain clip of one frame.</summary>
    public Clip(params ReadOnlySpan<Placed> things) : this("")
    {
        Frame all = [];
        foreach (var thing in things) all.Add(thing);
        this[1] = all;
    }

    public string Class { get; }
    public int FrameCount { get; private set; }
    public List<(string Name, int Frame)> Labels { get; } = [];

    /// <summary>The frames that were described, by number.</summary>
    public IReadOnlyDictionary<int, Frame> Frames => frames;

    /// <summary>What stands on any of them.</summary>
    public IEnumerable<Placed> Everything => frames.Values.SelectMany(frame => frame);

    public Frame this[int frame]
    {
        get => frames[frame];
        set
        {
            frames[frame] = value;
            FrameCount = Math.Max(FrameCount, frame);
        }
    }

    public Frame this[int frame, string label]
    {
        set
        {
            this[frame] = value;
            Labels.Add((label, frame));
        }
    }
}

/// <summary>All that the data folder will hold. Clips that others place are found by themselves; add those that only code makes, by class.</summary>
sealed class Movie
{
    public List<Clip> Clips { get; } = [];

    /// <summary>Other files of the data folder, by path: sounds, loose pictures.</summary>
    public Dictionary<string, Func<byte[]>> Files { get; } = [];

    public void Add(params IEnumerable<Clip> clips) => Clips.AddRange(clips);

    /// <summary>Every clip once, those that others place included, with the nearest class that holds it.</summary>
    public List<(Clip Clip, string Owner)> AllClips()
    {
        var found = new List<(Clip, string)>();
        var seen = new HashSet<Clip>();
        foreach (var clip in Clips) Visit(clip, "");
        return found;

        void Visit(Clip clip, string owner)
        {
            if (!seen.Add(clip)) return;
            if (clip.Class != "") owner = clip.Class;
            found.Add((clip, owner));
            foreach (var inner in clip.Everything.Select(placed => placed.Thing).OfType<Clip>()) Visit(inner, owner);
        }
    }

    /// <summary>The clips that have a class, by its name.</summary>
    public Dictionary<string, Clip> Classes() =>
        AllClips().Select(found => found.Clip).Where(clip => clip.Class != "").DistinctBy(clip => clip.Class).ToDictionary(clip => clip.Class);
}
