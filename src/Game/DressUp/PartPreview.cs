namespace Plumiver.Game;

/// <summary>Paints the small pictures of parts, on the tabs and in the item picker, as the chosen character would wear them.</summary>
sealed class PartPreview(MainTimeline game) : Controller(game)
{
    // frames of an eye
    const int Ahead = 1, FirstAside = 2, SecondAside = 3;

    /// <summary>Gives a preview's layers the colours of the character. A new frame brings new layers, so it comes first.</summary>
    public void PaintPiece(PartCategory part, MovieClip piece)
    {
        foreach (var (name, colour) in part.Layers)
        {
            var layer = piece.Clip(name);
            layer.SetColorFromScript(game.GetMember(colour).As<Color>()!);
            if (colour == "cx3") layer.visible = game.Chosen.HasStreaks;
            else if (colour == "cx5") layer.visible = game.Chosen.HasTips;
        }
        FigurePainter.SetGleam(piece, game.Chosen);
    }

    /// <summary>The legs inside trousers, which a preview leaves out.</summary>
    public static void HideLegs(MovieClip preview)
    {
        preview.Clip("itemx").Clip("skinc").visible = false;
        preview.Clip("itemx4").Clip("skinc").visible = false;
    }

    /// <summary>A pair of eyes as the character would have it; the second eye has the given colours.</summary>
    public void ShowBothEyes(MovieClip eyes, Family<Color> secondIris, Family<Color> secondPupil)
    {
        eyes.Clip("wink1").visible = eyes.Clip("wink2").visible = false;
        eyes.Clip("highlight").visible = eyes.Clip("highlight2").visible = game.Chosen.HasHighlights;

        bool ahead = game.Chosen.LooksAhead;
        ShowEye(eyes.Clip("eye1"), ahead ? Ahead : FirstAside, game.eye1c, game.pupil1c);
        ShowEye(eyes.Clip("eye2"), ahead ? Ahead : SecondAside, secondIris, secondPupil);
    }

    void ShowEye(MovieClip eye, int look, Family<Color> irisColours, Family<Color> pupilColours)
    {
        eye.gotoAndStop(look);
        Paint(eye, irisColours);

        var inner = eye.Clip("pupil");
        inner.gotoAndStop(game.Chosen.Pupil);
        Paint(inner, pupilColours);
        inner.visible = game.Chosen.Pupil != 0;

        static void Paint(MovieClip clip, Family<Color> fillAndOutline)
        {
            clip.Clip("c1").SetColorFromScript(fillAndOutline[1]);
            clip.Clip("c2").SetColorFromScript(fillAndOutline[2]);
        }
    }
}
