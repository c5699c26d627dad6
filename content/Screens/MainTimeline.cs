using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The frames of the game: which screens there are, and what stands on them, the lowest first.</summary>
static class MainTimeline
{
    const int Closing = 59;

    /// <summary>The game begins after this; its end is one object that covers and uncovers the stage.</summary>
    static readonly Clip opening = MakeOpening();

    static Clip MakeOpening()
    {
        var clip = new Clip("", 62);
        clip[1] = [];
        clip[2, "end"] = [Named("", new Clip("backtransition_2", Closing) { [1] = [] }).Keep()];
        return clip;
    }

    static Placed Figure => Named("char", new Clip(Named("char", Class("character_11"))), 431, 408);

    // one and the same objects on all screens that have them
    static readonly Placed
        fade = Named("fademe", Fades.Start).Keep(),
        ripple = Named("gocir", Fades.Ripple).Keep(),
        bar = Named("bottombar", BottomBar.Clip, 425, 0).Keep();

    /// <summary>A page between both bars. Its top bar is not that of home, which stays hidden.</summary>
    static Frame Page(Placed page, params IEnumerable<Placed> above) =>
        [Named("skitback", Backdrops.Clip), page, Named("topbar", HomePanels.Top), bar, .. above, Named("fadex", Fades.Short), fade, ripple];

    // no bottom bar: a game's loop would run on wherever that leads
    static Frame Round(int game) => [.. RoundScreens.Of(game), fade, ripple];

    public static readonly Clip Clip = new("MainTimeline", 56)
    {
        [1] = [Named("opening", opening), Named("logox", new Clip() { [1] = [] })],
        [2] = [],
        [5, "loaddata"] = [],
        [6, "main"] = [.. Title.Content, fade, ripple],
        [10, "home"] =
        [
            Named("skitback", Backdrops.Clip),
            Figure,
            Named("otherbts", Tools.Clip),
            Named("leftbar", LeftBar.Clip),
            Named("rightbar", RightBar.Clip),
            Named("custombox", CustomBox.Clip, CustomBox.X, CustomBox.Y),
            Named("topbar", HomePanels.Top) with { Hidden = true },
            bar,
            Named("letgo", HomePanels.EndOfHold),
            Named("letgo2", HomePanels.EndOfCleanView),
            Named("faceopen", HomePanels.Face),
            Named("numshow", CodeSheet.Clip),
            Named("colorbox", ColourSheet.Clip, ColourSheet.X, 0),
            Named("bgscenego", SceneSheet.Clip),
            Named("myprogo", ProfileCard.Clip),
            Named("claimsystem", HomePanels.Gifts),
            Named("cheatsx", DeveloperSheet.Clip) with { Hidden = true },
            Named("tutorialgo", Tutorial.Clip),
            Named("studioban", Dialogs.Ban),
            .. Unused("presetx1"),
            Named("fadex", Fades.Short),
            fade, ripple,
        ],
        [14, "optionspage"] =
        [
            Named("skitback", Backdrops.Clip),
            .. Options.Content,
            bar,
            Named("creditsx", Credits.Clip),
            Named("resetdata", Dialogs.Reset),
            Named("tutorialgo", Tutorial.Clip),
            Named("studioban", Dialogs.Ban),
            Named("fadex", Fades.Short),
            fade, ripple,
        ],

        // no player gets to the games, the prizes and the life mode
        [18, "games"] = Page(Named("allgames", GamePages.Cards())),
        [22, "gamespage"] = Page(Named("miniopen", GamePages.Intro())),
        [26, "morlosetup"] = Page(PrizeScreens.Page, PrizeScreens.Above),
        [30, "studio"] = [.. StudioStage.Content, fade, ripple],
        [34, "gotomaker"] = [],
        [35, "maker"] = [.. SkitScreens.Editor, fade, ripple],
        [39, "playmaker"] = [.. SkitScreens.Playback, fade],
        [43, "retrymini"] = [],
        [44, "minigame1"] = Round(1), [45, "minigame2"] = Round(2), [46, "minigame3"] = Round(3), [47, "minigame4"] = Round(4),
        [48, "minigame5"] = Round(5), [49, "minigame6"] = Round(6), [50, "minigame7"] = Round(7), [51, "minigame8"] = Round(8),
        [52, "life"] = [.. Town.Content, fade, ripple],
    };
}
