namespace Plumiver.Game;

/// <summary>Draws the studio's scene from the game's fields. Character n always shows slot n.</summary>
sealed class Scene(MainTimeline game)
{
    /// <summary>What <c>scenechar</c> holds.</summary>
    public const int Away = 1, OnScene = 2;

    public const int RotationSteps = 24;

    // at home this pose holds something, here it doesn't
    const int EmptyHanded = 385;

    public ScenePlaces Characters { get; } = new(game.charOf, game.xpos, game.ypos, game.sceneheight, game.sceneflip);
    public ScenePlaces Props { get; } = new(game.prop, game.propxpos, game.propypos, game.propheight, game.propflip);

    readonly FigurePainter?[] painters = new FigurePainter?[SceneRecord.Characters + 1];
    readonly MovieClip[] stack = new MovieClip[SceneRecord.Characters + SceneRecord.Props];

    /// <summary>The figure of a character; its holder has the place and the size.</summary>
    public CharacterRig Rig(int n) => CharacterRig.In(Characters.Holder(n));

    public double Degrees(int n) => 360.0 / RotationSteps * (game.scenerotation[n].Number - 1);

    /// <summary>Draws everything anew, which starts the animations over.</summary>
    public void updatescenechars()
    {
        game.skitback.gotoAndStop(game.scenebg);
        game.chatscaler = game.chatscalery = 1;
        for (int n = 1; n <= Props.Count; n++) ShowProp(n);
        for (int n = 1; n <= Characters.Count; n++) ShowCharacter(n);
        depthgo();
    }

    void ShowProp(int n)
    {
        var holder = Props.Holder(n);
        holder.visible = game.propon[n] != 0;
        if (!holder.visible) return;

        Props.Show(n);
        var item = holder.Clip("propx");
        item.gotoAndStop(game.proppickOf[n]);
        item.scaleX = Props.IsMirrored(n) ? -1 : 1;
    }

    void ShowCharacter(int n)
    {
        var (holder, rig, who) = (Characters.Holder(n), Rig(n), game.Slot(n));
        holder.visible = game.scenechar[n] != Away;
        if (!holder.visible)
        {
            rig.stop();    // or an animation that nobody sees would keep the stage from resting
            return;
        }

        Characters.Show(n);
        rig.rotation = Degrees(n);
        rig.Pose(who.Stance);

        bool holds = Stances.HoldsSomething(who.Stance.Number) && who.Stance != EmptyHanded;
        game.showweaponOf[n] = holds ? Flag.Yes : Flag.No;
        (painters[n] ??= new(game, $"x{n}", $"{n}")).Dress(rig, who, who.Height, holds);
        rig.scaleX = Characters.IsMirrored(n) ? -Math.Abs(rig.scaleX) : Math.Abs(rig.scaleX);

        SceneChat.Show(game, new(rig.chatx), n, game.myFormatz[n], whenSilent: false);
        PlaceSpeech(n);
    }

    /// <summary>Puts bubble and emote where the head is now. Whoever moves the head afterwards calls it again.</summary>
    public void PlaceSpeech(int n)
    {
        var overhead = new Overhead(Rig(n), game.Slot(n).Height);
        game.chatheight = overhead.Lift;
        game.chatscaleextra[n] = overhead.BubbleSize;
        overhead.PlaceBubble(Characters.IsMirrored(n));
        double lower = overhead.KeepBubbleOnStage(sparesEyes: true);
        overhead.ShowEmote(game.sceneemote[n], Characters.IsMirrored(n), lower);
    }

    /// <summary>
    /// What stands lower on the stage comes in front; of two in one row, the higher number, and props before characters.
    /// They only change places among themselves, so skins, texts and tools stay where they are.
    /// </summary>
    public void depthgo()
    {
        // sorted by insertion: it is stable, and a drag asks at every move
        int lowest = int.MaxValue;
        for (int i = 0; i < stack.Length; i++)
        {
            var holder = i < Characters.Count ? Characters.Holder(i + 1) : Props.Holder(i + 1 - Characters.Count);
            lowest = Math.Min(lowest, game.getChildIndex(holder));

            int place = i;
            for (; place > 0 && stack[place - 1].y > holder.y; place--) stack[place] = stack[place - 1];
            stack[place] = holder;
        }

        for (int i = 0; i < stack.Length; i++) game.setChildIndex(stack[i], lowest + i);
        Array.Clear(stack);
    }

    /// <summary>Clears the scene of characters, then fills a layout's spots. Poses, lines, props and background stay.</summary>
    /// <param name="layout">Its number from 1; any other leaves the scene without characters.</param>
    /// <param name="cast">Who takes the first spot, the second, and so on.</param>
    public void Arrange(Value layout, Family cast)
    {
        SceneRecord.Reset(game.scenerotation, game.sceneflip, game.scenechar, game.sceneemote, game.sceneheight, game.xpos, game.ypos);
        if (Place.Among(SceneLayouts.All.Length, layout) is not { } chosen) return;

        foreach (var (index, spot) in SceneLayouts.All[chosen - 1].Index())
        {
            int n = cast[index + 1].Int;
            Characters.X[n] = spot.X;
            Characters.Y[n] = spot.Y;
            Characters.Step[n] = spot.Step;
            Characters.Mirror(n, spot.Mirrored);
            game.scenechar[n] = OnScene;
            game.sceneemote[n] = spot.Emote;
        }
    }
}

/// <summary>What a character of the scene says, above its head or on its card in the chat panel.</summary>
static class SceneChat
{
    /// <summary>What <c>scenehidechat</c> holds.</summary>
    public const int HideNothing = 1, HideName = 2, HideChat = 3, HideAll = 4;

    public const int NoEmote = Overhead.FirstEmote - 1;

    /// <param name="whenSilent">Whether a character without a line has a bubble.</param>
    public static void Show(MainTimeline game, SpeechBubble bubble, int n, TextFormat format, bool whenSilent)
    {
        Value hidden = game.scenehidechat[n], line = game.scenechat[n];
        if (hidden >= HideChat || !whenSilent && string.IsNullOrEmpty(line.Text)) bubble.Hide();
        else bubble.Show(game, new(line, game.scenebubble[n], game.scenebubblecolor[n], game.scenetextcolor[n]), n, format);

        if (hidden == HideName || hidden == HideAll) bubble.HideName();
        else bubble.ShowName(game, game.Slot(n).Name);
    }
}
