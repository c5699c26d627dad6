namespace Plumiver.Game;

/// <summary>The studio's screen: the way in and out, who is selected, and what its controls show of that.</summary>
sealed class StudioScreen(MainTimeline game) : ScreenController(game)
{
    public const int Nobody = 0;

    /// <summary>What <c>leavestudio</c> holds.</summary>
    public const int ToHome = 1, ToDressing = 2, ToSkit = 3;

    const int NobodyMarked = SceneRecord.Characters + 1;
    const int Ticked = 2, Unticked = 3;
    const double StageMiddle = 425, PosesOnLeft = 624, PosesOnRight = 1091;

    [Exposed] public Scene Scene => field ??= new(game);
    [Exposed] public StudioBars Bars => field ??= new(game, this);
    [Exposed] public GroundDrag Ground => field ??= new(game, this);

    /// <summary>The number of the selected character, or <see cref="Nobody"/>.</summary>
    public int Selected { get => game.sceneselectchar.Int; set => game.sceneselectchar = value; }

    /// <summary>Whether a press on the ground moves the selected character.</summary>
    public bool MovesCharacter { get => game.editmode == Flag.Yes; set => game.editmode = value ? Flag.Yes : Flag.No; }

    /// <summary>Whether it moves the prop that is being edited.</summary>
    public bool MovesProp => game.editprop == Flag.Yes;

    public bool PosesOpen { get => game.posesopen == Flag.Yes; private set => game.posesopen = value ? Flag.Yes : Flag.No; }

    public PoserBar Poser => game.botx.Child<PoserBar>("poser");

    /// <summary>Makes a prop's place the one that is being edited; 0 for none.</summary>
    public void EditProp(int place)
    {
        game.proppick = place;
        game.editprop = place > 0 ? Flag.Yes : Flag.No;
    }

    public override Action[] Writers => [game.savechar, game.savex];

    public override void Enter()
    {
        game.mapx = Map.Studio;
        game.chattest.gotoAndStop(game.o[Counter.Font]);
        game.Home.fixcolor();
        game.fakefadex.gotoAndPlay(FadeFrame.NewScreen);
        game.musicchoice = Audio.HomeTrack;
        game.Audio.updatemusic();

        game.leavestudio = ToHome;
        game.sceneselectchar = game.gotodressup == StudioVisit.Returns ? game.dressslot : Nobody;
        game.totalprops = 0;
        EditProp(0);
        PosesOpen = false;
        for (int n = 1; n <= SceneRecord.Characters; n++)
        {
            game.chatscaleextra[n] = 1;
            game.myFormatz[n] = ColouredText.NewFormat();
        }

        Bars.Listen();
        OnPress(game.groundtouch, nameof(GroundDrag.groundtouchx));
        updatescene();
        botxupdate();
    }

    /// <summary>Fits the controls to the selection, and draws the scene.</summary>
    public void updatescene()
    {
        int who = Selected;
        bool somebody = who != Nobody;
        var (strip, poser) = (game.botx, Poser);

        for (int n = 1; n <= SceneRecord.Characters; n++)
            Tile(n).Clip("lockx").gotoAndStop(game.scenechar[n] == Scene.OnScene ? Ticked : Unticked);
        strip.Clip("selectedx").gotoAndStop(somebody ? who : NobodyMarked);
        MovesCharacter = game.groundtouch.visible = poser.visible = somebody;
        strip.Clip("removeallbt").visible = strip.Clip("resetallbt").visible = !somebody;

        if (PosesOpen && somebody) poseside();
        else if (PosesOpen) ClosePoses(showTopBar: strip.visible);

        if (somebody)
        {
            ScenePlaces.ShowStep(poser.scalex, game.sceneheight[who]);
            poser.rotatex.text = $"{(Value)Scene.Degrees(who)}°";
            Portrait.Show(game, poser.@char, game.Slot(who), ending: "");
            game.editmodego.ShowSize();
        }
        Scene.updatescenechars();
    }

    public void botxupdate()
    {
        for (int n = 1; n <= SceneRecord.Characters; n++) Portrait.Show(game, Tile(n).Clip("char"), n);
    }

    MovieClip Tile(int n) => game.botx.Clip($"charbt{n}");

    /// <summary>Shows the picker of poses on the side where the selected character is not.</summary>
    public void poseside()
    {
        bool standsLeft = Scene.Characters.Holder(Selected).x <= StageMiddle;
        game.posesgo.x = standsLeft ? PosesOnRight : PosesOnLeft;
        Poser.gotoAndStop(standsLeft ? PoserBar.BesideRightPicker : PoserBar.Usual);
        game.topscene.visible = false;
        PosesOpen = true;
        game.posesgo.ShowSelected();
    }

    public void ClosePoses(bool showTopBar = true)
    {
        if (showTopBar) game.topscene.visible = true;
        PosesOpen = false;
        Poser.gotoAndStop(PoserBar.Usual);
        game.posesgo.gotoAndStop(Panel.Closed);
    }

    public void ShowBars(bool shown) => game.topscene.visible = game.botx.visible = shown;

    /// <summary>Leaves the scene alone on the stage, at its best, until the next press.</summary>
    public void HideControls()
    {
        stage.quality = "high";
        game.scenehider.gotoAndStop(Panel.Open);
        ShowBars(false);
        Deselect();
    }

    public void Deselect()
    {
        Selected = Nobody;
        updatescene();
    }

    /// <summary>The music goes on.</summary>
    public void Leave(int destination)
    {
        game.RestartsMusic = false;
        game.leavestudio = destination;
        exitstudio();
    }

    /// <summary>The change of frames takes the studio's clips away.</summary>
    public void exitstudio()
    {
        // the catalog of own poses lets go of a picker when it closes
        game.posesgo.gotoAndStop(Panel.Closed);
        Ground.End();
        for (int n = 1; n <= SceneRecord.Characters; n++) Scene.Rig(n).gotoAndStop(Stances.Standing);
        game.fademe.gotoAndPlay(FadeFrame.Start);

        bool toDressing = game.leavestudio == ToDressing;
        if (toDressing) game.dressslot = game.sceneselectchar;
        if (game.leavestudio != ToSkit) game.backx = toDressing ? Request.DressUp : Request.None;
        game.gotoAndStop(game.leavestudio == ToSkit ? "gotomaker" : "home");
    }
}

/// <summary>The bar of the selected character; <see cref="StudioBars"/> answers its buttons.</summary>
[Symbol("posersx_5089")]
public sealed partial class PoserBar : MovieClip
{
    /// <summary>Its frames: it may make room for the picker of poses on the right.</summary>
    public const int Usual = 1, BesideRightPicker = 2;

    public MovieClip @char, movebt, rotupbt, rotdownbt, upbt, downbt, posebt, flipbt, cancelbt, removebt, editbt;
    public TextField scalex, rotatex;

    public void frame1() => stop();
}
