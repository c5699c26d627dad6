namespace Plumiver.Game;

/// <summary>The figure at home: who stands there, how, and in front of what.</summary>
partial class MainTimeline
{
    const int StillPoses = 300, CloseUpHeight = 7;

    FigurePainter? painter;

    /// <summary>The figure itself; <c>char</c> only holds it.</summary>
    internal MovieClip Rig => @char.Clip("char") ?? throw Throw.NullAccess("char");

    /// <summary>Shows the character of the current slot as it is now.</summary>
    public void updatechar()
    {
        var who = new SlotAppearance(this, slot.Int);
        var rig = Rig;

        TakePose(rig, who);
        rig.Clip("chatx").visible = false;
        rig.Clip("emote").visible = false;

        currentjob = Titles.Of(Titles.Jobs, who["job"], currentjob);
        currenttrait = Titles.Of(Titles.Traits, who["trait"], currenttrait);
        currentrelationship = Titles.Of(Titles.Relationships, who["relationship"], currentrelationship);

        showweapon = HoldsSomething(who["stance"].Number) ? 2 : 1;
        painter ??= new(this);
        painter.Dress(rig, who, IsCloseUp ? CloseUpHeight : who["heightx"], showweapon == 2);
    }

    /// <summary>The code sheet shows the face alone, always in the same size.</summary>
    bool IsCloseUp => mapx == Map.Home && !TabCoversPose && (numopen == View.Face || numopen == View.FaceAndHair);

    // with a tab open the character stands still, so that clothes can be seen
    bool TabCoversPose => custompage.Number is >= 4 and <= 8;

    void TakePose(MovieClip rig, Appearance who)
    {
        if (mapx == Map.FirstGame) return;
        if (mapx != Map.Home)
        {
            Pose(rig, who["stance"]);
            return;
        }

        skitback.gotoAndStop(who["bg"]);
        if (TabCoversPose) rig.gotoAndStop(1);
        else if (numopen.Number < View.Face || numopen == View.AllSlots)
        {
            faceopen.gotoAndStop(1);
            if (oldpose1 == who["stance"]) return;    // an animation goes on
            Pose(rig, who["stance"]);
            oldpose1 = who["stance"];
        }
        else if (IsCloseUp)
        {
            bool face = numopen == View.Face;
            faceopen.gotoAndStop(face ? 2 : 1);
            oldheightx = who["heightx"];
            rig.gotoAndStop(face ? "break" : "break2");
        }
    }

    /// <summary>A still frame, or beyond those an animation. What is no number stands like a new character.</summary>
    internal static void Pose(MovieClip rig, Value stance)
    {
        double pose = stance.Number;
        if (double.IsNaN(pose)) rig.gotoAndStop(1);
        else if (pose <= StillPoses) rig.gotoAndStop(stance);
        else rig.gotoAndPlay($"pose{pose - StillPoses}");
    }

    /// <summary>Whether a pose has something in the hand, even for a character without a weapon.</summary>
    internal static bool HoldsSomething(double stance) =>
        stance is >= 182 and <= 187 or >= 196 and <= 202 or >= 385 and <= 393 or >= 409 and <= 417;
}
