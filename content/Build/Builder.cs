/*
 * Writes a movie into a folder as game.rig with the timelines, shapes.pak with the pictures, and
 * the movie's loose files. Write first registers the clips by class, then Collect walks from the
 * movie's clips through all they contain and sorts the things into lists. GiveIds numbers what was
 * found, and only then can WriteRig refer to things by number. Mistakes in the movie's classes go
 * to Faults and don't stop the build; running out of numbers does.
 */
using Plumiver.Player;
namespace Plumiver.Content;

/// <summary>Writes a movie as the game's data folder. What hasn't changed since the last time is kept.</summary>
sealed class Builder(Movie movie, string folder)
{
    /// <summary>The game puts a symbol of its own at the last, and gives three loose pictures their sizes.</summary>
    static readonly int[] KeptFree = [101, 102, 103, 65000];

    /// <summary>
    /// Compared by reference, so equal things stay apart. 0 means found but not numbered yet.
    /// </summary>
    readonly Dictionary<Thing, int> ids = new(ReferenceEqualityComparer.Instance);
    readonly Dictionary<string, Clip> classes = [];
    readonly List<Clip> clips = [];
    readonly List<Picture> pictures = [];
    readonly List<TextBox> texts = [];
    readonly List<Bounds> bounds = [];

    /// <summary>What is wrong with the movie, for people to read.</summary>
    public List<string> Faults { get; } = [];

    public void Write()
    {
        Directory.CreateDirectory(folder);
        // Done before collecting, which looks links up here. The first clip with a class keeps it.
        foreach (var (clip, _) in movie.AllClips())
            if (clip.Class != "" && !classes.TryAdd(clip.Class, clip)) Faults.Add($"Two clips have the class {clip.Class}");
        foreach (var clip in movie.Clips) Collect(clip);

        // The lists are complete by now. A file's bytes are made inside the parallel loop, so
        // their makers must bear running side by side.
        Parallel.Invoke(WriteClips, () => Parallel.ForEach(movie.Files, file => WriteFile(file.Key, file.Value())));
    }

    void WriteClips()
    {
        var drawn = PictureStore.Record(pictures);
        GiveIds(drawn);
        WriteRig(drawn);
        PictureStore.Write(Path.Combine(folder, "shapes.pak"), drawn);
    }

    void WriteFile(string path, byte[] content)
    {
        path = Path.Combine(folder, path);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, content);
    }

    // ---- what there is -------------------------------------------------------------------------

    void Collect(Thing thing)
    {
        // Entered before its content is visited, so a thing used twice is listed once, and a clip
        // that contains itself comes to an end.
        if (!ids.TryAdd(thing, 0)) return;
        switch (thing)
        {
            case Picture picture: pictures.Add(picture); break;
            case TextBox text: texts.Add(text); break;
            case Bounds box: bounds.Add(box); break;
            case ClassLink link: Collect(Follow(link)); break;
            case Clip clip:
                clips.Add(clip);
                foreach (var placed in clip.Everything) Collect(placed.Thing);
                break;
        }
    }

    Clip Follow(ClassLink link)
    {
        if (classes.TryGetValue(link.Class, out var clip)) return clip;

        Faults.Add($"No clip has the class {link.Class}");
        // An empty clip of one frame takes the class, so the build goes on and further links to it
        // add no second fault.
        return classes[link.Class] = new Clip(link.Class) { [1] = [] };
    }

    void GiveIds(IReadOnlyList<Drawn> drawn)
    {
        int next = 1;
        // Fixed numbers are gathered beforehand, so that none is handed out before its owner's
        // turn. With 101 to 103 taken, 100 is followed by 104 at the earliest.
        HashSet<int> taken = [0, .. KeptFree, .. ids.Keys.Select(t => t.FixedId)];
        int Next()
        {
            while (taken.Contains(next)) next++;
            return next <= Rig.Characters ? next++ : throw new InvalidOperationException("The movie has more things than the game has numbers");
        }

        foreach (var picture in drawn)
        {
            picture.Id = Next();
            // Several pictures can share one drawn result, and with it one number.
            foreach (var same in picture.Pictures) ids[same] = picture.Id;
        }
        // The main clip keeps its FixedId even where that is 0. The rest are numbered in the order
        // of collecting, so a new thing can shift the numbers after it.
        foreach (var thing in (IEnumerable<Thing>)[.. bounds, .. texts, .. clips])
            ids[thing] = thing.FixedId > 0 || thing is Clip { Class: GameClasses.Main } ? thing.FixedId : Next();
        // Links come last, as they take the number that their clip has just received.
        foreach (var link in ids.Keys.OfType<ClassLink>().ToArray()) ids[link] = ids[classes[link.Class]];
    }

    // ---- timelines --------------------------------------------------------------------------------

    void WriteRig(IReadOnlyList<Drawn> drawn)
    {
        var rig = new RigWriter { Fps = 24, StageWidth = 850, StageHeight = 500 };

        foreach (var picture in drawn) rig.Art(picture.Id, picture.Box.Left, picture.Box.Top, picture.Box.Right, picture.Box.Bottom);
        // Bounds have a box in the rig, but no picture in shapes.pak.
        foreach (var box in bounds) rig.Art(ids[box], box.Box.Left, box.Box.Top, box.Box.Right, box.Box.Bottom);
        foreach (var text in texts) rig.Text(Record(text));
        foreach (var clip in clips) WriteClip(rig, clip);

        rig.Save(Path.Combine(folder, "game.rig"));
    }

    RigText Record(TextBox text) => new()
    {
        Id = ids[text],
        XMin = text.Box.Left, YMin = text.Box.Top, XMax = text.Box.Right, YMax = text.Box.Bottom,
        Text = text.Text, Font = text.Font, FontHeight = text.Size, Color = text.Colour,
        Align = text.Align switch { Align.Right => 1, Align.Centre => 2, _ => 0 },
        MaxLength = text.MaxLength, Leading = text.Leading,
        Multiline = text.Multiline, WordWrap = text.Multiline,
        ReadOnly = !text.Input, NoSelect = !text.Input, UseOutlines = true,
    };

    static string Linkage(string name) => name == "" ? name : ClipNames.Linkage(name);

    void WriteClip(RigWriter rig, Clip clip)
    {
        var symbol = rig.Symbol(ids[clip], Linkage(clip.Class), clip.FrameCount);
        foreach (var (name, frame) in clip.Labels) symbol.Label(name, frame);

        var starts = clip.Frames.Keys.ToArray();
        var objects = new Dictionary<object, Player.Placed>();
        var depths = new Depths(clip);

        for (int i = 0; i < starts.Length; i++)
        {
            // A described frame holds until the next one: with 1 and 5 described in a clip of 10,
            // the stretches are 1 to 4 and 5 to 10. This needs the keys in ascending order.
            int first = starts[i], last = i + 1 < starts.Length ? starts[i + 1] - 1 : clip.FrameCount;
            int[] levels = depths.On(first);
            int n = 0;
            foreach (var thing in clip.Frames[first])
            {
                // A mask reaches up to the depth of the last thing it covers. On levels 1 to 5,
                // the second thing with Masks 2 gets clip depth 4; a larger count than there are
                // things stops at 5. 0 stands for no mask.
                int depth = levels[n], clipDepth = thing.Masks > 0 ? levels[Math.Min(n + thing.Masks, levels.Length - 1)] : 0;
                n++;

                var (m, tint) = (thing.Matrix, thing.Tint);
                var matrix = new Mat(m.M11, m.M12, m.M21, m.M22, m.M31, m.M32);
                var colour = tint == Tint.None
                    ? null
                    : new ColorTransform(tint.Red, tint.Green, tint.Blue, tint.Alpha, tint.AddRed, tint.AddGreen, tint.AddBlue, tint.AddAlpha);

                // one and the same object wherever it stands, or a new one for this stretch of frames
                object key = thing.Kept || thing.Depth > 0 ? (depth, ids[thing.Thing], thing.Name, thing.Birth) : new object();
                // The tuple compares by value, so a kept thing is found again on later stretches
                // and only moved; a new object equals nothing and is always placed afresh. Moving
                // passes on just frames, matrix and colour: mask and hidden stay as they were at
                // the first placing.
                if (objects.TryGetValue(key, out var known))
                    symbol.Move(known, first, last, matrix: matrix, color: colour);
                else
                    objects[key] = symbol.Place(
                        depth, ids[thing.Thing], first, last, thing.Name, matrix: matrix, color: colour, clipDepth: clipDepth, hidden: thing.Hidden);
            }
        }
    }
}
