using SkiaSharp;

namespace Plumiver.Content;

/// <summary>The mannequin's head with the rig's own eyes, eyebrows, mouths and blushes, for the skit maker. It lies round its middle.</summary>
sealed partial class Figure
{
    static readonly Tint faint = new(Alpha: 0.3f);
    static readonly SKPoint faceMiddle = new(4, -63);

    /// <summary>For code to set. A faint first style, named "own…", stands in for a part that it hides.</summary>
    public Frame FacePreview() => Face(name =>
    [
        .. name == "blush" ? [] : (Placed[])[Named("own" + name, new Clip(DollFeature(name, 1))) with { Tint = faint }],
        HeadPart(name) with { Kept = false },
    ]);

    /// <summary>The same as one picture; 0 leaves a part to the character.</summary>
    public Drawing Feeling((int Eyes, int Eyebrows, int Mouth, int Blush) face) => Content.Dressed.Plain(new Clip
    {
        [1] = Face(name => name switch { "eyes" => face.Eyes, "eyebrows" => face.Eyebrows, "mouth" => face.Mouth, _ => face.Blush } switch
        {
            0 when name == "blush" => [],
            0 => [DollFeature(name, 1).Coloured(faint)],
            var style => [DollFeature(name, style)],
        }),
    });

    Frame? crown;

    /// <summary>A layer of rear hair together with the same layer of a plain crown of hair.</summary>
    public Placed Crowned(Placed layer)
    {
        crown ??= Show(wardrobe.Find("crown/1")!, "rearhair");
        return layer.Name is "c1" or "c2"
            ? Named(layer.Name, new Clip([crown.First(own => own.Name == layer.Name) with { Name = "" }, layer with { Name = "" }]))
            : layer;
    }

    /// <summary>What that crown leaves to be seen of the head.</summary>
    public Clip FaceBelowCrown()
    {
        var hair = wardrobe.Find("crown/1")!["c1"];
        return new(Picture([.. wardrobe.Find("headskin/1")!.Layers.Select(layer => layer.Outside(hair))]));
    }

    Frame Face(Func<string, Frame> feature)
    {
        Placed Doll(string part) => DollPart(wardrobe.Find(part)!, dollWhite).At(-Neck.X, -Neck.Y);
        Frame layers =
        [
            Doll("rearhair/203"), Doll("headskin/1"), .. feature("blush"), .. feature("mouth"), .. feature("eyes"),
            Doll("fronthair/204"), .. feature("eyebrows"),
        ];
        return [.. layers.Select(layer => layer.At(-faceMiddle.X, -faceMiddle.Y))];
    }

    Placed HeadPart(string name)
    {
        static Placed Child(Thing clip, string name) => ((Clip)clip).Frames[1].First(child => child.Name == name);
        return Child(Child(Child(Rig, "head").Thing, "head").Thing, name);
    }

    /// <summary>One style of a part, in the colours that the game gives the preview.</summary>
    Drawing DollFeature(string name, int style)
    {
        return Content.Dressed.Plain(new Clip(Fixed(HeadPart(name), style, "")));

        static Placed Fixed(Placed placed, int frame, string owner)
        {
            if (placed.Thing is not Clip { Frames.Count: > 0 } clip) return placed;
            uint? colour = (owner, placed.Name) switch
            {
                ("eye1" or "eye2", "c1") => Feelings.IrisColour,
                ("eye1" or "eye2" or "pupil", "c1" or "c2") or ("eyebrows", "c1") => Feelings.LineColour,
                _ => null,
            };
            return placed with
            {
                Thing = new Clip([.. clip.Frames[frame].Select(child => Fixed(child, 1, placed.Name))]),
                Tint = colour is { } rgb ? Flat(new SKColor(rgb)) : placed.Tint,
                Hidden = placed.Name is "wink1" or "wink2",
            };
        }
    }
}
