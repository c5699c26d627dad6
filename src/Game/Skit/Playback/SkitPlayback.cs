/*
 * Plays a skit one line at a time and leads back to the editor. Enter prepares the stage and shows
 * line gopart; each press then raises part and shows the next line, until the last line or the
 * exit button ends it. The current line passes through members of the main timeline, where the
 * stage reads it.
 */
namespace Plumiver.Game;

/// <summary>Plays the skit: a line for each press, from <c>gopart</c> to the last one.</summary>
sealed class SkitPlayback(MainTimeline game, SkitMaker maker) : ScreenController(game)
{
    [Exposed] public SkitStage Stage => field ??= new(game, maker.Document);

    public override Action[] Writers => maker.Writers;

    /// <summary>Forgets the line that was played last.</summary>
    public void Rewind()
    {
        game.part = game.gopart = game.skitscene = game.skitbg = 1;
        game.gotitle = Flag.No;
        for (int side = 1; side <= 2; side++)
        {
            game.skitchar[side] = side;
            game.flip[side] = SkitSpeaker.AsPlaced;
            game.talk[side] = 0;
            game.skitchat[side] = "";
            game.spose[side] = Stances.Standing;
        }
    }

    public override void Enter()
    {
        game.mapx = Map.Skit;
        game.chattest.gotoAndStop(game.o[Counter.Font]);
        game.fademe.gotoAndPlay(FadeFrame.Start);
        OnPresses(game.makergo, ("exitbt", nameof(exitbtx3x)), ("snextbt", nameof(snextbtx2x)));

        // the hint shows once in each run of the game
        if (game.makerexplain == Flag.No) game.makerexplain = Flag.Yes;
        else game.makergo.Clip("explain").gotoAndStop("end");

        if (game.gotitle == Flag.Yes) game.titlescreengo.gotoAndPlay(EffectFrame.Start);
        else game.titlescreengo.gotoAndStop(EffectFrame.Rest);

        Global.trace(game.gopart);
        Global.trace(game.gotitle);
        maker.PlayMusic();
        // Clear forgets the last shot, so the first line sets up its shot even if the previous
        // playback ended on the same one.
        Stage.Clear();
        game.part = game.gopart;
        updatemakerskit();
    }

    /// <summary>Shows the line <c>part</c>.</summary>
    public void updatemakerskit()
    {
        // The cue comes first, because the stage draws from the main timeline and not from the
        // document's line.
        maker.Document[game.part.Int].Cue();
        Global.trace($"BG = {game.skitbg}");
        Stage.updatemakerchars();
        Global.trace(game.stextcolor[1]);
    }

    public void snextbtx2x(MouseEvent press)
    {
        if (game.part < game.maxpartsm && game.part < SkitDocument.Lines)
        {
            game.part++;
            updatemakerskit();
        }
        else End();
    }

    public void exitbtx3x(MouseEvent press)
    {
        game.PlayClick();
        End();
    }

    void End()
    {
        Stage.Rest();
        maker.BackToEditor();
    }
}

/// <summary>Shows the title when a skit is played from its beginning.</summary>
[Symbol("ttiitlego_5185")]
public sealed partial class SkitTitleCard : Screen
{
    public MovieClip skittitle;

    public void frame1() => stop();

    public void frame2()
    {
        // The font picks the frame first, then the title goes into the text field on it.
        skittitle.gotoAndStop(game.o[Counter.Font]);
        skittitle.Text("skittitle").text = game.skittitlem.Text ?? "";
    }

    public void frame70() => gotoAndStop(EffectFrame.Rest);
}
