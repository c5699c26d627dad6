/*
 * Turns a nested rig into one picture, with frames and colours chosen by an outfit. Outfit parses
 * its worn string into a lookup by part; Dressed reads it through Frame, Main and Second. The
 * public Draw picks the stance, then the private Draw and Clip call each other down the tree: Clip
 * asks Shown for a frame, Draw asks Colour for a layer's colour, and pictures end the descent.
 * Plain walks a tree without an outfit, by the tints and Hidden flags stored in it.
 */
using System.Numerics;
using SkiaSharp;

namespace Plumiver.Content;

/// <summary>What a figure wears and its colours, as the game would dress it.</summary>
/// <param name="Worn">"part frame main-colour second-colour, …"; the colours may be missing</param>
sealed record Outfit(string Name, string Hair, string Skin, string Eyes, string Pupils, string Worn)
{
    /// <summary>
    /// Null hides layer c5 of the hair instead of giving it a default colour; a null Streak does
    /// the same to c3.
    /// </summary>
    public string? Tips { get; init; }
    public string? Streak { get; init; }
    public string Ornament { get; init; } = "ff8497";
    public string SecondEye { get; init; } = Eyes;
    public string SecondPupil { get; init; } = Pupils;
    public int Head { get; init; } = 1;
    /// <summary>
    /// 1 shows frame 1 of both eyes; any other value shows frame 2 of the first eye and frame 3 of
    /// the second.
    /// </summary>
    public int Look { get; init; } = 1;
    public string Stance { get; init; } = "rest";
    public bool HasEyes { get; init; } = true;

    /// <summary>
    /// The last entry for a part wins as a whole, which is what lets With append to the string.
    /// After "shirt 3 aa0000, shirt 5" the shirt has frame 5 and no colour of its own.
    /// </summary>
    readonly Dictionary<string, string[]> wear =
        Worn.Split(", ").Select(w => w.Split(' ')).GroupBy(w => w[0]).ToDictionary(g => g.Key, g => g.Last());

    /// <summary>
    /// 0 means not worn. An entry must have a whole number as its second word, or this throws.
    /// </summary>
    public int Frame(string part) => wear.TryGetValue(part, out var worn) ? int.Parse(worn[1]) : 0;
    public string Main(string part) => wear.TryGetValue(part, out var worn) && worn.Length > 2 ? worn[2] : "fa5959";
    public string Second(string part) => wear.TryGetValue(part, out var worn) && worn.Length > 3 ? worn[3] : "fff7d2";

    /// <summary>The same figure in something else.</summary>
    public Outfit With(string worn) => new(Name, Hair, Skin, Eyes, Pupils, $"{Worn}, {worn}")
    {
        Tips = Tips, Streak = Streak, Ornament = Ornament, SecondEye = SecondEye, SecondPupil = SecondPupil,
        Head = Head, Look = Look, Stance = Stance, HasEyes = HasEyes,
    };
}

/// <summary>
/// Dresses the rig's own clips, frame by frame and layer by layer, and draws them: what a sheet shows is what the game gets.
/// </summary>
sealed class Dressed(Outfit outfit, int stance = 1, Dictionary<int, Frame>? poses = null)
{
    static readonly string[] hair = ["fronthair", "rearhair", "ahoge", "backhair", "ponytail"];

    /// <summary>Clips whose category has another name.</summary>
    static readonly Dictionary<string, string> names =
        new() { ["wing1"] = "wings", ["wing2"] = "wings", ["thigh"] = "pants", ["backthigh"] = "pants", ["wink2"] = "wink" };

    /// <summary>
    /// A stance missing from the poses falls back to frame 1 of the rig itself. The empty part and
    /// null colour let the layers look up their own.
    /// </summary>
    public Drawing Draw(Clip rig) => Draw((poses ?? rig.Frames).TryGetValue(stance, out var frame) ? frame : rig.Frames[1], "", null);

    /// <summary>The head alone.</summary>
    public Drawing DrawHead(Clip rig) =>
        Draw([.. rig.Frames[1].Where(p => p.Name is "head").Select(p => p with { Matrix = Matrix3x2.Identity })], "", null);

    /// <summary>A clip as it stands on the timeline, undressed.</summary>
    public static Drawing Plain(Clip clip, int frame = 1) => Drawing.Stack(
        clip.Frames.GetValueOrDefault(frame, clip.Frames.First().Value).Where(p => !p.Hidden).Select(p =>
    {
        // Nested clips show their frame 1, or their first if they have no 1. An empty clip must
        // not get that far, since First would throw on it.
        var drawing =
            p.Thing switch { Picture picture => picture.Drawing, Clip { Frames.Count: > 0 } inner => Plain(inner), _ => Drawing.Nothing };
        return Placed(p.Tint == Tint.None || drawing.Box.IsEmpty ? drawing : drawing.Coloured(p.Tint), p.Matrix);
    }));

    /// <summary>
    /// Matrix3x2 multiplies row vectors and SKMatrix column vectors, so M21 and M12 change places:
    /// x' = x·M11 + y·M21 + M31.
    /// </summary>
    public static Drawing Placed(Drawing drawing, Matrix3x2 m) =>
        m.IsIdentity ? drawing : drawing.Through(new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1));

    /// <summary>
    /// Here part is the category that encloses the frame, and flat a colour already chosen further
    /// out, which overrides whatever the layers inside would get.
    /// </summary>
    Drawing Draw(Frame frame, string part, SKColor? flat) => Drawing.Stack(WiderOnTop(frame).Select(placed =>
    {
        var name = placed.Name;
        if (name is "emote" or "chatx" or "wink1" or FigureDetails.Underwear) return Drawing.Nothing;
        // The wink2 clip lies in the same place as the second eye, so that eye and its highlight
        // give way to it.
        if (name is "eye2" or "highlight2" && outfit.Frame("wink") > 0) return Drawing.Nothing;
        if (name == "eyes" && !outfit.HasEyes) return Drawing.Nothing;
        var tint = flat ?? Colour(part, name);
        // Empty means hidden, whereas null passes this test and leaves the colours to the layers
        // within.
        if (tint == SKColor.Empty) return Drawing.Nothing;

        var drawing = placed.Thing switch
        {
            Picture picture => picture.Drawing,
            Clip clip => Clip(clip, name, part, tint),
            _ => Drawing.Nothing,
        };
        // Only the level that found the colour applies it; levels below see flat set and skip
        // this. Opacity is kept, so the shape stays.
        if (flat == null && tint is { } colour && drawing.Box != SKRect.Empty)
            drawing = drawing.Coloured(new(0, 0, 0, 1, colour.Red, colour.Green, colour.Blue));
        return Placed(drawing, placed.Matrix);
    }));

    /// <summary>As in the game, trousers go over the shoe where they are wider at the calf.</summary>
    IEnumerable<Placed> WiderOnTop(Frame frame)
    {
        // Reads the width that Measured stored as the x offset of the calf marker in the worn
        // style. It is null if the clip, the frame or the marker is missing.
        float? Calf(string part) => (frame.FirstOrDefault(p => p.Name == part)?.Thing as Clip)?.Frames.GetValueOrDefault(outfit.Frame(part))
            ?.FirstOrDefault(p => p.Name == FigureDetails.Calf)?.Matrix.M31;
        // A comparison with null is false, so the order then stays. OrderBy is stable and puts
        // true last: only the trousers move, to the top.
        return Calf("pants") > Calf("shoe") ? frame.OrderBy(p => p.Name == "pants") : frame;
    }

    Drawing Clip(Clip clip, string name, string part, SKColor? flat)
    {
        if (clip.Frames.Count == 0) return Drawing.Nothing;
        var category = names.GetValueOrDefault(name, name);
        if (category == "" && name != "") return Drawing.Nothing;
        // A number past the last frame shows the last one: 3 asked of a clip that ends at 1 gives
        // 1. Max needs at least one frame, hence the check for an empty clip above.
        var frame = Math.Min(Shown(clip, category), clip.Frames.Keys.Max());
        // Unnamed clips and short layer names such as c1 stay with the part around them, so Colour
        // still knows whose layer it is. The second eye's pupil gets a name of its own to take
        // SecondPupil.
        var within = (part, name) == ("eye2", "pupil") ? "pupil2" : name == "" || category.Length < 3 ? part : category;
        return frame == 0 ? Drawing.Nothing : Draw(clip.Frames[frame], within, flat);
    }

    /// <summary>Which frame of a clip shows; 0 if it is hidden.</summary>
    int Shown(Clip clip, string name) => name switch
    {
        "head" or "backhair" when clip.Class is "headhead_2215" or "nkhairr_14" => outfit.Head,
        "handx" => outfit.Frame("weapon") == 0 ? FigureDetails.FreeHand : FigureDetails.ClosedHand,
        "eye1" => outfit.Look == 1 ? 1 : 2,
        "eye2" => outfit.Look == 1 ? 1 : 3,
        _ when clip.Frames.Count == 1 && clip.Class == "" => 1,
        "pants" or "eyes" => Math.Max(1, outfit.Frame(name)),
        "skinc" => Math.Max(1, outfit.Frame("chin")),
        _ => outfit.Frame(name),
    };

    /// <summary>The colour of a layer; null where it keeps its own, empty where it is hidden.</summary>
    SKColor? Colour(string part, string layer)
    {
        // Hair comes first because its layers mean something else: c3 is the streak here, but the
        // second worn colour on other parts.
        if (hair.Contains(part))
            return layer switch
            {
                "c1" => SKColor.Parse(outfit.Hair),
                "c2" => Line(outfit.Hair, Palette.Main),
                "c4" => SKColor.Parse(outfit.Ornament),
                "c3" => outfit.Streak == null ? SKColor.Empty : SKColor.Parse(outfit.Streak),
                "c5" => outfit.Tips == null ? SKColor.Empty : SKColor.Parse(outfit.Tips),
                _ => null,
            };
        // Parts of the body take the figure's colours; null leaves c1 and c2 to the worn part's
        // main colour.
        var own = part switch
        {
            "skinc" => outfit.Skin,
            "eye1" or "eyes" => outfit.Eyes,
            "eye2" => outfit.SecondEye,
            "pupil" => outfit.Pupils,
            "pupil2" => outfit.SecondPupil,
            "eyebrows" => outfit.Hair,
            _ => null,
        };
        // The gleam shows only where both colours are equal. The two defaults differ, so a part
        // without colours has none.
        return layer switch
        {
            "c1" => SKColor.Parse(own ?? outfit.Main(part)),
            "c2" => Line(own ?? outfit.Main(part), part == "skinc" ? Palette.Skin : Palette.Main),
            "c3" => SKColor.Parse(outfit.Second(part)),
            FigureDetails.Gleam when outfit.Main(part) != outfit.Second(part) => SKColor.Empty,
            _ => null,
        };
    }

    /// <summary>The outline that the game gives a colour of its palette; for any other, a dark tone of it.</summary>
    static SKColor Line(string colour, Palette palette)
    {
        // The palette is asked with a lower-case 0x and upper-case digits, so the colour must come
        // without a leading #.
        var text = $"0x{colour.ToUpperInvariant()}";
        if (palette.Number(text) > 0) return SKColor.Parse(palette.Outline(text).ToString()[2..]);

        // For ff0000, saturation 100 and lightness 50 become 62 and 17; the hue stays.
        SKColor.Parse(colour).ToHsl(out var h, out var s, out var l);
        return SKColor.FromHsl(h, s * 0.62f, l * 0.34f);
    }
}
