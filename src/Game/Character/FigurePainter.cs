namespace Plumiver.Game;

/// <summary>
/// Dresses a figure in somebody's looks. Frames come first, then what is hidden, then colours,
/// since a new frame brings new layers. A missing clip ends the work there, with a script error.
/// </summary>
/// <param name="game">Holds the colours while they are laid on, where scripts may look at them.</param>
/// <param name="colourEnding">What follows the names of its colours: nothing for the figure at home.</param>
/// <param name="outlineEnding">What follows the names of its outlines.</param>
sealed class FigurePainter(MainTimeline game, string colourEnding = "", string outlineEnding = "")
{
    const int EyeAhead = 1;

    // the fields always hold the same objects
    readonly Dictionary<string, Color> colours =
        FigureColour.All.ToDictionary(c => c.Field, c => game.GetMember(c.Field + colourEnding).As<Color>()!);

    /// <summary>Off for figures whose shadow is not the character's to choose.</summary>
    public bool SetsShadow { get; init; } = true;

    public void Dress(CharacterRig figure, Character who, Value height, bool holdsSomething)
    {
        bool carries = holdsSomething || who.Weapon != 0;
        SetHeight(figure, height);
        figure.handx.gotoAndStop(carries ? FigureDetails.ClosedHand : FigureDetails.FreeHand);
        SetFrames(figure, who);
        LayWiderOnTop(figure.foot);
        LayWiderOnTop(figure.backfoot);
        SetEyes(Reach(figure, "head", "head", "eyes"), who.Wink, who.HasHighlights);
        SetVisible(figure, who, carries);
        Paint(figure, who);
    }

    static void SetHeight(MovieClip figure, Value height)
    {
        int step = height.Int;
        if (step is < 1 or > 10 || height != step) return;

        Scale(figure, 1 - 0.03 * (step - 1));
        Scale(Reach(figure, "head", "head"), HeadSize(step));
        Scale(Reach(figure, "backhair", "backhair"), HeadSize(step));
    }

    /// <summary>Small characters keep a large head.</summary>
    public static double HeadSize(int height) => 1 + 0.02 * (height - 1);

    static void Scale(MovieClip clip, double scale)
    {
        // as written in decimals: 0.9099999999999999 would move pixels
        clip.scaleX = clip.scaleY = Math.Round(scale, 2);
    }

    static void SetFrames(MovieClip figure, Character who)
    {
        foreach (var part in FigurePart.All)
        {
            if (part.Frame == null) continue;
            Value frame = who[part.Frame];
            if (part.Aside > 0) frame = who.LooksAhead ? EyeAhead : part.Aside;
            Reach(figure, part.Path).gotoAndStop(frame);
        }
    }

    /// <summary>Socks go under trousers, boots over them.</summary>
    static void LayWiderOnTop(MovieClip leg)
    {
        MovieClip pants = leg.Clip("pants"), shoe = leg.Clip("shoe");
        bool pantsAreWider = pants.getChildByName(FigureDetails.Calf)?.x > shoe.getChildByName(FigureDetails.Calf)?.x;
        if (pantsAreWider != leg.getChildIndex(pants) > leg.getChildIndex(shoe)) leg.swapChildren(pants, shoe);
    }

    /// <summary>Which eyes are open, and whether they shine.</summary>
    public static void SetEyes(MovieClip eyes, Value wink, bool shine)
    {
        // 1 to 5 close the second eye, 6 to 10 the first
        int closed = wink.Int is >= 1 and <= 10 && wink == wink.Int ? wink.Int : 0;
        bool firstOpen = closed <= 5, secondOpen = closed is 0 or > 5;

        eyes.Clip("eye1").visible = firstOpen;
        eyes.Clip("eye2").visible = secondOpen;
        eyes.Clip("highlight").visible = shine && firstOpen;
        eyes.Clip("highlight2").visible = shine && secondOpen;
        eyes.Clip("wink1").visible = !firstOpen;
        eyes.Clip("wink2").visible = !secondOpen;
        if (!firstOpen) eyes.Clip("wink1").gotoAndStop(closed - 5);
        if (!secondOpen) eyes.Clip("wink2").gotoAndStop(closed);
    }

    void SetVisible(CharacterRig figure, Character who, bool carries)
    {
        foreach (var part in FigurePart.All)
            if (part.Hides != null) Reach(figure, part.Path).visible = who[part.Hides] != 0;

        if (SetsShadow) figure.shadow.visible = who.HasShadow;
        figure.weapon.visible = carries;
    }

    void Paint(MovieClip figure, Character who)
    {
        foreach (var (field, source, outline) in FigureColour.All)
        {
            Value colour = who[source];
            if (outline != null)
            {
                var palette = outline == "skinoutline" ? Palette.Skin : Palette.Main;
                colour = palette.Outline(colour);
                game.SetMember(outline + outlineEnding, colour);
            }
            colours[field].setTint(colour.UInt, 1);
        }

        bool streaks = who.HasStreaks, tips = who.HasTips;
        foreach (var part in FigurePart.All)
        {
            if (part.Layers.Length == 0) continue;
            var clip = Reach(figure, part.Path);
            foreach (var (name, colour) in part.Layers)
            {
                var layer = clip.Clip(name);
                layer.SetColorFromScript(colours[colour]);
                if (colour == "cx3") layer.visible = streaks;
                else if (colour == "cx5") layer.visible = tips;
            }
        }

        SetGleam(Reach(figure, "head", "head", "hat"), who);
    }

    /// <summary>More light on a hat's second colour where it is the same as the first.</summary>
    public static void SetGleam(MovieClip hat, Character who)
    {
        // not by its visibility, which own pictures change
        if (hat.getChildByName(FigureDetails.Gleam) is { } gleam) gleam.alpha = who["hatcolor"] == who["hatcoloralt"] ? 1 : 0;
    }

    static MovieClip Reach(MovieClip clip, params ReadOnlySpan<string> path)
    {
        foreach (string name in path) clip = clip.Clip(name);
        return clip;
    }
}
