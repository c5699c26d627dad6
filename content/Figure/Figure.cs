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
        ["headskin"] = ["c1", "c2"], ["eyes"] = ["c1", "c2"], ["pupil"] = ["c1", "c2"], ["eyebrows"] = ["c1", "gchContour"],
        ["mouth"] = ["gchContour"], ["wink"] = ["gchContour"],
        ["blush"] = [], ["emote"] = [], ["fronthair"] = ["c1", "c2", "c3", "c5"], ["ahoge"] = ["c1", "c2", "c3", "c5"],
        ["rearhair"] = ["c1", "c2", "c3", "c4", "c5"], ["backhair"] = ["c1", "c2", "c3", "c4", "c5"],
        ["ponytail"] = ["c1", "c2", "c4", "c5"],
        ["scarf"] = ["c1", "c2", "c3", "gchContour"],
    };

    static readonly string[] cloth = ["c1", "c3", "gchContour"];

    /// <summary>A head part's own zero on the head grid.</summary>
    static readonly Dictionary<string, Vector2> origins = new()
    {
        ["mouth"] = new(0, 28), ["eyebrows"] = new(0, -30), ["blush"] = new(3, 14), ["glasses"] = new(19, 9), ["accessory"] = new(6, 3),
        ["hat"] = new(19, -47), ["other"] = new(4, -72),
    };

    /// <summary>The neck on the head grid; the head turns and grows about it.</summary>
    public static readonly Vector2 Neck = new(7, 41);

    static readonly Lazy<Figure> shared = new(() => new());

    /// <summary>Drawn once, for all who need it.</summary>
    public static Figure Shared => shared.Value;

    public Clip Rig { get; }

    /// <summary>The names of the stills, in the order of their frames.</summary>
    public List<string> StillNames => [.. poses.Stills.Select(s => s.Name)];

    public bool Grips(int still) => poses.Grips(still);

    /// <summary>The style that a frame is a variant of; itself if it has a drawing of its own.</summary>
    public int Style(string category, int frame) => wardrobe.Style(category, frame);

    public Part? Find(string part) => wardrobe.Find(part);

    public Clip Mannequin { get; }
    public Clip Portraits { get; }

    Figure() => (Rig, Mannequin, Portraits) = (MakeRig(), MakeMannequin(), MakePortraits());

    /// <summary>One of the cast, standing on 0,0.</summary>
    public Drawing Dressed(string name)
    {
        var outfit = Cast.All.First(o => o.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
        return new Dressed(outfit, StillNames.IndexOf(outfit.Stance) + 1).Draw(Rig);
    }

    public void AddTo(Movie movie) => movie.Add(Rig, Mannequin, Portraits, Styles("eyebrows_4916", "eyebrows"));

    // ---- parts

    static Placed Named(string name, Thing thing) => new(thing, name);

    Frame Empty(string category) => [.. layers.GetValueOrDefault(category, cloth).Select(id => Named(id, nothing))];

    /// <summary>What a part shows: the layers that the game colours as clips, all between them as one picture.</summary>
    /// <param name="pupil">what stands for the layer of that name</param>
    Frame Show(Part part, string category, Placed? pupil = null)
    {
        var frame = Lay(part.Layers, part.Matrix, origins.GetValueOrDefault(category), pupil);
        foreach (var added in Lay(part.Added, part.Matrix, origins.GetValueOrDefault(category)))
        {
            var namesake = added.Name == "" ? -1 : frame.FindIndex(p => p.Name == added.Name);
            if (namesake < 0) frame.Add(added);
            else if (added.Thing != nothing)
                frame[namesake] = Named(added.Name, new Clip([.. Pictures(added), .. Pictures(frame[namesake])]));
        }

        foreach (var id in layers.GetValueOrDefault(category, cloth).Where(id => frame.All(p => p.Name != id))) frame.Add(Named(id, nothing));
        return [.. frame];

        static IEnumerable<Placed> Pictures(Placed layer) => ((Clip)layer.Thing).Frames.Values.SelectMany(f => f);
    }

    List<Placed> Lay(IEnumerable<Layer> drawn, Matrix3x2 matrix, Vector2 zero, Placed? pupil = null)
    {
        List<Placed> frame = [];
        List<Layer> between = [];
        Placed Shaped(Layer[] some) => Picture(some) with { Matrix = matrix * Matrix3x2.CreateTranslation(-zero) };
        void Flush()
        {
            if (between.Any(l => !l.Blank)) frame.Add(Shaped([.. between]));
            between.Clear();
        }

        foreach (var layer in drawn)
        {
            if (!layer.Named)
            {
                between.Add(layer);
                continue;
            }
            Flush();
            frame.Add(layer.Id == "pupil" && pupil != null ? pupil : Named(layer.Id, layer.Blank ? nothing : new Clip(Shaped([layer]))));
        }
        Flush();
        return frame;
    }

    static Placed Picture(Layer[] drawn) => new Drawing(SKRect.Inflate(Layer.Span(drawn.Select(l => l.Bounds)), 0.4f, 0.4f), canvas =>
    {
        foreach (var layer in drawn) layer.Draw(canvas);
    });

    /// <summary>A clip with a frame for every style. Those between the girls' hair and the boys' show the last of the girls'.</summary>
    /// <param name="limb">which of its parts, where a style lies on several</param>
    /// <param name="below">what lies below the layers on every frame</param>
    Clip Styles(string @class, string category, string? limb = null, params Placed[] below)
    {
        var clip = new Clip(@class);
        foreach (var frame in Wardrobe.Frames(category))
        {
            var part = wardrobe.Find(limb == null ? $"{category}/{frame}" : $"{category}/{frame}-{limb}");
            clip[frame] = [.. below, .. part == null ? Empty(category) : Show(part, category)];
            if (category is "fronthair" or "backhair") clip[frame] = CoarseFills(clip[frame]);
        }
        return clip;
    }

    /// <summary>The edges of plain colour lie below the lines, so on the largest parts it can do with fewer pixels.</summary>
    static Frame CoarseFills(Frame frame) => [.. frame.Select(layer => layer.Name is "c1" or "c3" or "c5" ? Resampled(layer, 2 / 3f) : layer)];

    /// <summary>Bare skin as a plain clip with its colours.</summary>
    Clip Skin(string name) => Skin(name, wardrobe.Find(name)!.Layers[0].Inner);

    Clip Skin(string name, IReadOnlyList<Layer> drawn)
    {
        if (!plain.TryGetValue(name, out var clip))
            plain[name] = clip = new Clip { [1] = Show(new(name, drawn), "headskin") };
        return clip;
    }
}
