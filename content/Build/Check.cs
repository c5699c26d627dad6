namespace Plumiver.Content;

/// <summary>Compares a movie with what the game's classes expect, on every frame of every clip.</summary>
static class Check
{
    /// <summary>Layers that the game colours on the frames of a part.</summary>
    static readonly HashSet<string> layers = ["c1", "c2", "c3", "c4", "c5", "gchContour"];

    /// <summary>What is missing, in sentences.</summary>
    public static IEnumerable<string> Faults(Movie movie)
    {
        var classes = movie.Classes();
        return GameClasses.All.SelectMany(expected => classes.TryGetValue(expected.Key, out var clip)
                ? Against(clip, expected.Value)
                : [$"No clip has the class {expected.Key}"])
            .Concat(classes.Values.SelectMany(Layers))
            .Concat(classes.Values.SelectMany(Letters))
            .Concat(OnMainTimeline(classes["MainTimeline"]));
    }

    static IEnumerable<string> Against(Clip clip, GameClasses.Expected expected)
    {
        var placed = clip.Frames.Values.SelectMany(frame => frame).ToLookup(p => p.Name, p => p.Thing);

        foreach (var child in expected.Children)
            if (!placed.Contains(child.Name)) yield return $"{clip.Class}: no frame has \"{child.Name}\"";
            else if (placed[child.Name].Any(thing => thing is TextBox != child.IsText || thing is Picture))
                yield return $"{clip.Class}: \"{child.Name}\" is no {(child.IsText ? "text" : "clip")}";

        foreach (string label in expected.Labels)
            if (clip.Labels.All(l => l.Name != label)) yield return $"{clip.Class}: the label \"{label}\" is missing";
        if (clip.FrameCount < expected.Frames) yield return $"{clip.Class}: {clip.FrameCount} frames, the class has a script for frame {expected.Frames}";
    }

    /// <summary>A part keeps its layers on all frames: the game colours them without looking.</summary>
    static IEnumerable<string> Layers(Clip clip)
    {
        var all = clip.Frames.Values.SelectMany(frame => frame).Select(p => p.Name).Where(layers.Contains).ToHashSet();
        if (!all.Contains("c1")) yield break;

        foreach (var (number, frame) in clip.Frames)
            if (all.Except(frame.Select(p => p.Name)).ToArray() is { Length: > 0 } missing)
                yield return $"{clip.Class}: frame {number} has no {string.Join(", ", missing)}";
    }

    static IEnumerable<string> Letters(Clip clip) =>
        from text in clip.Frames.Values.SelectMany(frame => frame).Select(p => p.Thing).OfType<TextBox>().Distinct()
        let lacking = text.Text.Where(letter => !char.IsControl(letter) && !Fonts.Has(text.Font, letter)).ToArray()
        where lacking.Length > 0
        select $"{clip.Class}: {text.Font} lacks the letters \"{new string(lacking)}\"";

    /// <summary>The main timeline declares the children of all screens; what stands on it must be among them.</summary>
    static IEnumerable<string> OnMainTimeline(Clip clip)
    {
        var game = new Game.MainTimeline();
        return clip.Frames.Values.SelectMany(frame => frame).Select(p => p.Name).Distinct()
            .Where(name => name != "" && game.GetMember(name).IsUndefined)
            .Select(name => $"MainTimeline: the game doesn't know \"{name}\"");
    }
}
