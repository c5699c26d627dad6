using System.Numerics;
using SkiaSharp;

namespace Plumiver.Content;

/// <summary>The figure's symbols: the rig with everything it can wear, the mannequin that shows poses, and the small portrait.</summary>
sealed partial class Figure
{
    readonly Wardrobe wardrobe = new();
    readonly Poses poses = Poses.Load();

    /// <summary>A layer that must be there and shows nothing.</summary>
    readonly Clip nothing = new([]);

    readonly Dictionary<string, Clip> plain = [];

    /// <summary>The layers that the game looks for in each category.</summary>
    static readonly Dictionary<string, string[]> layers = new()
    {
        ["headskin"] = ["c1", "c2"], ["eyes"] = ["c1", "c2"], ["pupil"] = ["c1", "c2"], ["eyebrows"] = ["c1", "gchContour"], ["mouth"] = ["gchContour"], ["wink"] = ["gchContour"],
        ["blush"] = [], ["emote"] = [], ["fronthair"] = ["c1", "c2", "c3", "c5"], ["ahoge"] = ["c1", "c2", "c3", "c5"],
        ["rearhair"] = ["c1", "c2", "c3", "c4", "c5"], ["backhair"] = ["c1", "c2", "c3", "c4", "c5"], ["ponytail"] = ["c1", "c2", "c4", "c5"],
        ["scarf"] = ["c1", "c2", "c3", "gchContour"],
    };

    static readonly string[] cloth = ["c1", "c3", "gchContour"];

    /// <summary>A head part's own zero on the head grid.</summary>
    static readonly Dictionary<string, Vector2> origins = new()
    {
        ["mouth"] = new(0, 28), ["eyebrows"] = new(0, -30), ["blush"] = new(3, 14), ["glasses"] = new(19, 9), ["accessory"] = new(6, 3), ["hat"] = new(19, -47), ["other"] = new(4, -72),
    };

    /// <summary>The neck on the head grid; the head turns and grows about it.</summary>
    static readonly Vector2 neck = new(7, 41);

    static readonly Lazy<Figure> shared = new(() => new());

    /// <summary>Drawn once, for all who need it.</summary>
    public static Figure Shared => shared.Value;

    public Clip Rig { get; }

    /// <summary>The names of the stills that are described, in the order of their frames.</summary>
    public List<string> StillNames => [.. poses.Stills.Select(s => s.Name)];

    /// <summary>The categories of parts, and the frames that are drawn of each.</summary>
    public IEnumerable<string> Kinds => wardrobe.All.Select(p => p.Name.Split('/')[0]).Distinct();
    public int[] Frames(string kind) => wardrobe.Frames(kind);

    public Clip Mannequin { get; }
    public Clip Portraits { get; }

    Figure() => (Rig, Mannequin, Portraits) = (MakeRig(), MakeMannequin(), MakePortraits());

    /// <summary>One of the cast, standing on 0,0.</summary>
    public Drawing Dressed(string name)
    {
        var outfit = Cast.All.First(o => o.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        return new Dressed(outfit, StillNames.IndexOf(outfit.Stance) + 1).Draw(Rig);
    }


    public void AddTo(Movie movie) => movie.Add(Rig, Mannequin, Portraits, Styles("eyebrows_4916", "eyebrows", 61));

    // ---- parts

    static Placed Named(string name, Thing thing) => new(thing, name);

    Frame Empty(string kind) => [.. layers.GetValueOrDefault(kind, cloth).Select(id => Named(id, nothing))];

    /// <summary>What a part shows: the layers that the game colours as clips, all between them as one picture.</summary>
    /// <param name="pupil">what stands for the layer of that name</param>
    Frame Show(Part part, string kind, Placed? pupil = null)
    {
        var zero = origins.GetValueOrDefault(kind);
        Frame frame = [];
        List<Layer> between = [];
        void Flush()
        {
            if (between.Any(l => !l.Blank)) frame.Add(Picture([.. between], zero));
            between.Clear();
        }

        foreach (var layer in part.Layers)
        {
            if (!layer.Named)
            {
                between.Add(layer);
                continue;
            }
            Flush();
            frame.Add(layer.Id == "pupil" && pupil != null ? pupil : Named(layer.Id, layer.Blank ? nothing : new Clip(Picture([layer], zero))));
        }
        Flush();

        foreach (var id in layers.GetValueOrDefault(kind, cloth).Where(id => part.Layers.All(l => l.Id != id))) frame.Add(Named(id, nothing));
        return frame;
    }

    static Placed Picture(Layer[] drawn, Vector2 zero)
    {
        var box = Layer.Span(drawn.Select(l => l.Bounds));
        var drawing = new Drawing(SKRect.Inflate(box, 0.4f, 0.4f), canvas =>
        {
            foreach (var layer in drawn) layer.Draw(canvas);
        });
        return zero == Vector2.Zero ? drawing : drawing.At(-zero.X, -zero.Y);
    }

    /// <summary>From this frame on, hair is the boys'.</summary>
    const int FirstBoy = 201;

    readonly Dictionary<string, (int[] All, int[] Girls, int[] Boys)> drawn = [];

    /// <summary>
    /// What the first character wears, who greets everybody on the title: where its frames aren't drawn, they repeat styles
    /// that go well together.
    /// </summary>
    static readonly Dictionary<(string Kind, int Frame), int> chosen = new()
    {
        [("fronthair", 304)] = 22, [("rearhair", 261)] = 1, [("glasses", 34)] = 4, [("shirt", 71)] = 2, [("sleeves", 31)] = 3, [("scarf", 44)] = 2,
    };

    /// <summary>The drawn style that a frame shows: those that aren't drawn repeat drawn ones in turn, girls' hair within the girls', boys' within the boys'.</summary>
    public int Source(string kind, int frame)
    {
        if (!drawn.TryGetValue(kind, out var styles))
        {
            int[] all = wardrobe.Frames(kind);
            drawn[kind] = styles = (all, [.. all.Where(f => f < FirstBoy)], [.. all.Where(f => f >= FirstBoy)]);
        }
        return Array.BinarySearch(styles.All, frame) >= 0 ? frame
            : chosen.TryGetValue((kind, frame), out int suited) ? suited
            : frame >= FirstBoy && styles.Boys.Length > 0 ? styles.Boys[(frame - FirstBoy) % styles.Boys.Length] : styles.Girls[(frame - 1) % styles.Girls.Length];
    }

    /// <summary>A clip with a frame for every style.</summary>
    /// <param name="file">the part of a frame, if it isn't named after kind and frame alone</param>
    /// <param name="below">what lies below the layers on every frame</param>
    Clip Styles(string @class, string kind, int frames, Func<int, string>? file = null, Placed? below = null)
    {
        file ??= frame => $"{kind}/{frame}";
        var shown = new Dictionary<int, Frame>();

        var clip = new Clip(@class);
        for (var frame = 1; frame <= frames; frame++)
        {
            var source = Source(kind, frame);
            if (!shown.TryGetValue(source, out var frameShown))
                shown[source] = frameShown = [.. below == null ? [] : new[] { below }, .. wardrobe.Find(file(source)) is { } part ? Show(part, kind) : Empty(kind)];
            clip[frame] = frameShown;
        }
        return clip;
    }

    /// <summary>Bare skin as a plain clip with its colours.</summary>
    Clip Skin(string name) => Skin(name, wardrobe.Find(name)!.Layers[0].Inner);

    Clip Skin(string name, IReadOnlyList<Layer> drawn)
    {
        if (!plain.TryGetValue(name, out var clip))
            plain[name] = clip = new Clip { [1] = Show(new(name, drawn), "headskin") };
        return clip;
    }
}
