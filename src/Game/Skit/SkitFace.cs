namespace Plumiver.Game;

/// <summary>A speaker's face on a line. A part at 0 stays the character's own; wink, highlights and gaze are always the line's.</summary>
readonly record struct SkitFace(Value Eyes, Value Eyebrows, Value Mouth, Value Blush, Value Wink, Value Highlights, Value Gaze)
{
    /// <summary>What gaze and highlights hold: ahead and shining, or aside and dull.</summary>
    public const int Usual = 1, Unusual = 2;

    public void PutOn(Character who)
    {
        if (Eyes != 0) who.Eyes = Eyes;
        if (Eyebrows != 0) who.Eyebrows = Eyebrows;
        if (Mouth != 0) who.Mouth = Mouth;
        if (Blush != 0) who.Blush = Blush;
        who.Wink = Wink;
        who.Highlights = Highlights;
        who.Gaze = Gaze;
    }

    /// <summary>
    /// Whether it has a part of its own in place of the character's. Pupils stay the character's in any eyes, and a picture can't wink.
    /// </summary>
    public bool Chooses(PictureCategory part) => part.Attribute!.Name switch
    {
        "eyes" => Eyes != 0 || Wink != 0,
        "eyebrows" => Eyebrows != 0,
        "mouth" => Mouth != 0,
        "blush" => Blush != 0,
        _ => false,
    };
}

/// <summary>Shows faces on the editor's mannequins. Where a part is left to the character, a faint one stands in.</summary>
sealed class FacePreview
{
    /// <summary>The frames of an eye.</summary>
    const int Ahead = 1, FirstAside = 2, SecondAside = 3;

    readonly Color iris = Flat(Feelings.IrisColour), line = Flat(Feelings.LineColour);

    static Color Flat(uint rgb)
    {
        var colour = new Color();
        colour.setTint(rgb, 1);
        return colour;
    }

    public void Show(MovieClip head, SkitFace face)
    {
        var eyes = ShowPart(head, "eyes", "owneyes", face.Eyes);
        var eyebrows = ShowPart(head, "eyebrows", "owneyebrows", face.Eyebrows);
        ShowPart(head, "mouth", "ownmouth", face.Mouth);
        ShowPart(head, "blush", null, face.Blush);

        bool ahead = face.Gaze == SkitFace.Usual;
        Paint(eyes.Clip("eye1"), ahead ? Ahead : FirstAside);
        Paint(eyes.Clip("eye2"), ahead ? Ahead : SecondAside);
        FigurePainter.SetEyes(eyes, face.Wink, shine: face.Highlights == SkitFace.Usual);
        eyebrows.Clip("c1").SetColorFromScript(line);
    }

    static MovieClip ShowPart(MovieClip head, string name, string? standIn, Value frame)
    {
        var part = head.Clip(name);
        part.visible = frame > 0;

        // a hidden part too: it would play through all its styles
        part.gotoAndStop(frame);
        if (standIn != null) head.Clip(standIn).visible = !part.visible;
        return part;
    }

    void Paint(MovieClip eye, int look)
    {
        eye.gotoAndStop(look);
        eye.Clip("c1").SetColorFromScript(iris);
        eye.Clip("c2").SetColorFromScript(line);
        eye.Clip("pupil").Clip("c1").SetColorFromScript(line);
        eye.Clip("pupil").Clip("c2").SetColorFromScript(line);
    }
}
