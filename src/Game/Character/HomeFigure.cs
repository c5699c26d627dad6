namespace Plumiver.Game;

/// <summary>The figure at home: who stands there, how, and in front of what.</summary>
sealed class HomeFigure(MainTimeline game) : Controller(game)
{
    const int CloseUpHeight = 7;

    FigurePainter Painter => field ??= new(game);

    /// <summary>The next drawing takes the pose anew; otherwise an animation that runs goes on.</summary>
    public void ForgetPose() => game.oldpose1 = 0;

    public void Draw()
    {
        var who = game.Chosen;
        var rig = game.Rig;

        TakePose(rig, who);
        rig.chatx.visible = false;
        rig.emote.visible = false;

        game.currentjob = Titles.Of(Titles.Jobs, who.Job, game.currentjob);
        game.currenttrait = Titles.Of(Titles.Traits, who.Trait, game.currenttrait);
        game.currentrelationship = Titles.Of(Titles.Relationships, who.Relationship, game.currentrelationship);

        bool holdsSomething = Stances.HoldsSomething(who.Stance.Number);
        game.showweapon = Flag.Of(holdsSomething);
        Painter.Dress(rig, who, IsCloseUp ? CloseUpHeight : who.Height, holdsSomething);
    }

    /// <summary>The code sheet shows the face alone, always in the same size.</summary>
    bool IsCloseUp => game.mapx == Map.Home && !TabCoversPose && (game.numopen == View.Face || game.numopen == View.FaceAndHair);

    // with a tab open the character stands still, so that clothes can be seen
    bool TabCoversPose => game.custompage.Number is >= (int)Tab.Hair and <= (int)Tab.Weapon;

    void TakePose(CharacterRig rig, Character who)
    {
        if (game.mapx == Map.FirstGame) return;
        if (game.mapx != Map.Home)
        {
            rig.Pose(who.Stance);
            return;
        }

        game.skitback.gotoAndStop(who.Background);
        if (TabCoversPose) rig.gotoAndStop(Stances.Standing);
        else if (game.numopen.Number < View.Face || game.numopen == View.AllSlots)
        {
            game.faceopen.gotoAndStop(Panel.Closed);
            if (game.oldpose1 == who.Stance) return;    // an animation goes on
            rig.Pose(who.Stance);
            game.oldpose1 = who.Stance;
        }
        else if (IsCloseUp)
        {
            bool face = game.numopen == View.Face;
            game.faceopen.gotoAndStop(face ? Panel.Open : Panel.Closed);
            game.oldheightx = who.Height;
            rig.gotoAndStop(face ? "break" : "break2");
        }
    }
}
