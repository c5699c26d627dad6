namespace Plumiver.Game;

/// <summary>
/// Draws the line that is being played: shot, background and both speakers. A line looks the same however it is reached;
/// only an animation goes on while shot and pose stay the same.
/// </summary>
sealed class SkitStage(MainTimeline game, SkitDocument skit)
{
    /// <summary>The frame after the shots is empty: the way through it brings new figures, as the next shot places them.</summary>
    public const int EmptyFrame = Counts.Shots + 1;

    const int NoShot = -1, NoPose = 0, LowerWithoutName = 30;

    /// <summary>As low as a mouth may reach to be seen whole.</summary>
    const double LowestMouth = 494;

    readonly Character speaker = new();
    readonly Dictionary<int, FigurePainter> painters = [];

    MovieClip Holder(int side) => game.chars.Clip(side == 1 ? "char1" : "char2");
    CharacterRig Rig(int side) => CharacterRig.In(Holder(side));

    /// <summary>The pose that a speaker's figure was given last.</summary>
    ref Value ShownPose(int side) => ref side == 1 ? ref game.oldpose1 : ref game.oldpose2;

    /// <summary>Before the first line: nothing is laid out yet.</summary>
    public void Clear()
    {
        game.oldskitscene = NoShot;
        for (int n = 1; n <= game.chatscaleextra.Last; n++) game.chatscaleextra[n] = 1;
        for (int side = 1; side <= 2; side++) game.myFormatx[side] = ColouredText.NewFormat();
    }

    /// <summary>Ends the animations of both figures.</summary>
    public void Rest()
    {
        Rest(1);
        Rest(2);
    }

    void Rest(int side)
    {
        Rig(side).gotoAndStop(Stances.Standing);
        ShownPose(side) = NoPose;
    }

    public void updatemakerchars()
    {
        // own poses hold the limbs of the line before; the next step lays them over the new one, and places the speech again
        game.Features?.Poses.Painter.RestoreAll();

        if (game.oldskitscene != game.skitscene) ChangeShot();
        Global.trace(game.skitbg);
        game.skitback.gotoAndStop(game.skitbg);
        game.chatscaler = game.chatscalery = 1;

        for (int side = 1; side <= 2; side++)
        {
            int? slot = SkitSpeaker.SlotOf(game.skitchar[side]);
            Holder(side).visible = slot != null;
            if (slot != null) Show(side, slot.Value);
            else Rest(side);
        }

        // a face is raised by its mouth, which the player may have adjusted: the next step would do that too late
        game.Features?.Painter.PaintAll();
        for (int side = 1; side <= 2; side++)
            if (Holder(side).visible) PlaceSpeech(side);
    }

    void ChangeShot()
    {
        Rest();
        game.chars.gotoAndStop(EmptyFrame);
        game.chars.gotoAndStop(Math.Min(game.skitscene.Int, Counts.Shots));
        for (int side = 1; side <= 2; side++) game.skitscalerOf[side] = Holder(side).scaleX;
        game.oldskitscene = game.skitscene;
    }

    void Show(int side, int slot)
    {
        var rig = Rig(side);

        // the pose first: it brings the limbs that are to be dressed, and puts the head where the bubble belongs
        if (ShownPose(side) != game.spose[side]) rig.Pose(game.spose[side]);
        ShownPose(side) = game.spose[side];

        speaker.CopyFrom(game.Slot(slot));
        FaceOf(side).PutOn(speaker);
        if (!painters.TryGetValue(slot, out var painter)) painters[slot] = painter = new(game, $"x{slot}", $"{slot}");
        painter.Dress(rig, speaker, speaker.Height, holdsSomething: false);

        Holder(side).scaleX = game.flip[side] == SkitSpeaker.Mirrored ? -game.skitscalerOf[side] : game.skitscalerOf[side].Number;
        Say(side, new(rig.chatx));
    }

    /// <summary>By the shot, the line, or both: what is written beside the figure must not be.</summary>
    bool IsMirrored(int side) => Holder(side).LocalMat is var m && m.a * m.d < m.b * m.c;

    SkitFace FaceOf(int side) =>
        new(game.seyes[side], game.seyebrows[side], game.smouth[side], game.sblush[side], game.swink[side], game.shigh[side], game.scam[side]);

    /// <summary>The face that the line gives a figure; null for one that is no speaker.</summary>
    public SkitFace? FaceOf(DisplayObject? figure) =>
        game.chars == null ? null : figure == Rig(1) ? FaceOf(1) : figure == Rig(2) ? FaceOf(2) : null;

    void Say(int side, SpeechBubble bubble)
    {
        var said = new Utterance(game.skitchat[side], game.talk[side], game.sbubblecolor[side], game.stextcolor[side]);
        if (string.IsNullOrEmpty(said.Text.Text)) bubble.Hide();
        else bubble.Show(game, said, side, game.myFormatx[side]);

        if (skit.ShowsNames) bubble.ShowName(game, speaker.Name);
        else bubble.HideName();
    }

    /// <summary>In a close-up, whoever sits or lies would have the face below the stage: lifts the figure in its holder.</summary>
    void RaiseFace(int side)
    {
        var (holder, rig) = (Holder(side), Rig(side));
        var mouth = rig.head.Clip("head").Clip("mouth");

        // from where the figure would stand, however far it was lifted before
        var feet = holder.localToGlobal(new());
        double before = feet.y - holder.localToGlobal(new(rig.x, rig.y)).y;
        double lift = Math.Max(0, mouth.getBounds(game.stage).bottom + before - LowestMouth);
        var lifted = holder.globalToLocal(new(feet.x, feet.y - lift));
        (rig.x, rig.y) = (lifted.x, lifted.y);
    }

    /// <summary>Puts a speaker's bubble and emote where its head is now.</summary>
    public void PlaceSpeech(int side)
    {
        var rig = Rig(side);
        RaiseFace(side);
        var overhead = new Overhead(rig, game.Slot(game.skitchar[side].Int).Height);
        game.chatheight = overhead.Lift;
        game.chatscaleextra[side] = overhead.BubbleSize;
        overhead.PlaceBubble(IsMirrored(side), skit.ShowsNames ? 0 : LowerWithoutName);
        double lower = overhead.KeepBubbleOnStage(sparesEyes: false);
        overhead.ShowEmote(game.semote[side], IsMirrored(side), lower);
    }
}
