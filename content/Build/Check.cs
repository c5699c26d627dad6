namespace Plumiver.Content;

/// <summary>Compares a movie with what the game's classes expect, on every frame of every clip.</summary>
static class Check
{
    /// <summary>Layers that the game colours on the frames of a part.</summary>
    static readonly HashSet<string> layers = ["c1", "c2", "c3", "c4", "c5", "gchContour"];

    /// <summary>What is missing, in sentences that begin with the class in which it is.</summary>
    public static IEnumerable<string> Faults(Movie movie)
    {
        var classes = movie.Classes();
        foreach (var (name, expected) in GameClasses.All)
            foreach (string fault in classes.TryGetValue(name, out var clip) ? Against(clip, expected) : ["no clip has this class"])
                yield return $"{name}: {fault}";

        foreach (var (clip, owner) in movie.AllClips())
            foreach (string fault in Layers(clip).Concat(Letters(clip)).Concat(Strangers(clip)))
                yield return $"{owner}: {fault}";
    }

    static IEnumerable<string> Against(Clip clip, GameClasses.Expected expected)
    {
        var placed = clip.Everything.ToLookup(p => p.Name, p => p.Thing);
        foreach (var child in expected.Children)
            if (!placed.Contains(child.Name)) yield return $"no frame has \"{child.Name}\"";
            else if (placed[child.Name].Any(thing => child.IsText ? thing is not TextBox : thing is not (Clip or ClassLink)))
                yield return $"\"{child.Name}\" is no {(child.IsText ? "text" : "clip")}";
            else if (child is { IsText: false, Held: { } held } && GameClasses.ClassOf(placed[child.Name].Select(ClassOf)) is var stands && stands != held)
                yield return $"\"{child.Name}\" is declared as {held.Name}, and a {stands.Name} stands there";

        foreach (string label in expected.Labels.Except(clip.Labels.Select(l => l.Name))) yield return $"the label \"{label}\" is missing";
        if (clip.FrameCount < expected.Frames) yield return $"{clip.FrameCount} frames, the class has a script for frame {expected.Frames}";
    }

    static string ClassOf(Thing thing) => thing is ClassLink link ? link.Class : ((Clip)thing).Class;

    /// <summary>A part keeps its layers on all frames: the game colours them without looking.</summary>
    static IEnumerable<string> Layers(Clip clip)
    {
        var all = clip.Everything.Select(p => p.Name).Where(layers.Contains).ToHashSet();
        if (!all.Contains("c1")) yield break;

        foreach (var (number, frame) in clip.Frames)
            if (all.Except(frame.Select(p => p.Name)).ToArray() is { Length: > 0 } missing)
                yield return $"frame {number} has no {string.Join(", ", missing)}";
    }

    static IEnumerable<string> Letters(Clip clip) =>
        from text in clip.Everything.Select(p => p.Thing).OfType<TextBox>().Distinct()
        let lacking = string.Concat(text.Text.Where(ch => !char.IsControl(ch) && !Fonts.Has(text.Font, ch)))
        where lacking != ""
        select $"{text.Font} lacks the letters \"{lacking}\"";

    /// <summary>The main timeline declares the children of all screens; what stands on it must be among them.</summary>
    static IEnumerable<string> Strangers(Clip clip)
    {
        if (clip.Class != GameClasses.Main) return [];

        var known = GameClasses.All[GameClasses.Main].Children.Select(child => child.Name).ToHashSet();
        return clip.Everything.Select(p => p.Name).Distinct()
            .Where(name => name != "" && !char.IsUpper(name[0]) && !known.Contains(name))
            .Select(name => $"the game doesn't know \"{name}\"");
    }
}
