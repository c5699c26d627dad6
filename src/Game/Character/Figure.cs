namespace Plumiver.Game;

/// <summary>The figure at home: who stands there, how, and in front of what.</summary>
partial class MainTimeline
{
    const int CloseUpHeight = 7;

    FigurePainter? painter;

    /// <summary>The figure itself; <c>char</c> only holds it.</summary>
    internal MovieClip Rig => @char.Clip("char");

    /// <summary>Shows the character of the current slot as it is now.</summary>
    public void updatechar()
    {
        var who = Chosen;
        var rig = Rig;

        TakePose(rig, who);
        rig.Clip("chatx").visible = false;
        rig.Clip("emote").visible = false;

        currentjob = Titles.Of(Titles.Jobs, who.Job, currentjob);
        currenttrait = Titles.Of(Titles.Traits, who.Trait, currenttrait);
        currentrelationship = Titles.Of(Titles.Relationships, who.Relationship, currentrelationship);

        showweapon = Stances.HoldsSomething(who.Stance.Number) ? 2 : 1;
        painter ??= new(this);
        painter.Dress(rig, who, IsCloseUp ? CloseUpHeight : who.Height, showweapon == 2);
    }

    /// <summary>The code sheet shows the face alone, always in the same size.</summary>
    bool IsCloseUp => mapx == Map.Home && !TabCoversPose && (numopen == View.Face || numopen == View.FaceAndHair);

    // with a tab open the character stands still, so that clothes can be seen
    bool TabCoversPose => custompage.Number is >= 4 and <= 8;

    void TakePose(MovieClip rig, Character who)
    {
        if (mapx == Map.FirstGame) return;
        if (mapx != Map.Home)
        {
            Stances.Pose(rig, who.Stance);
            return;
        }

        skitback.gotoAndStop(who.Background);
        if (TabCoversPose) rig.gotoAndStop(1);
        else if (numopen.Number < View.Face || numopen == View.AllSlots)
        {
            faceopen.gotoAndStop(1);
            if (oldpose1 == who.Stance) return;    // an animation goes on
            Stances.Pose(rig, who.Stance);
            oldpose1 = who.Stance;
        }
        else if (IsCloseUp)
        {
            bool face = numopen == View.Face;
            faceopen.gotoAndStop(face ? 2 : 1);
            oldheightx = who.Height;
            rig.gotoAndStop(face ? "break" : "break2");
        }
    }
}
