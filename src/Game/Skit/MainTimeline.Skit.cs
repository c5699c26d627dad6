/*
 * Joins the skit maker to the main timeline: its frames load the skit, enter the maker and enter
 * the playback, and its members hold the skit's settings and the line being played.
 */
namespace Plumiver.Game;

// The skit maker and its playback.
[Members("""
    # On the stage: skit maker and skit playback
    MovieClip    chars makergo
    SkitTutorial skittutorialgo
    SkitTitleCard titlescreengo

    # Skit maker and skit playback
    Value        makerexplain skitscaler skitscene skitamount skitbg skitbgzoom flip{1..8} skitchar{1..6} part talk{1..6}
    Value        skitchat{1..6} seyes{1..6} seyebrows{1..6} sblush{1..6} smouth{1..6} spose{1..6} emote{1..6}
    TextFormat   myFormatx{1..2}
    Value        maxpartsm skitnameshowm skittitlem skitmusicm firsttime2

    # Skit maker
    Value        skitpagem io gotitle gopart skitscaler{1..2} oldskitscene sbubblecolor{1..2} stextcolor{1..2}
    Value        swink{1..2} scam{1..2} shigh{1..2} semote{1..2}
    """)]
partial class MainTimeline
{
    /// <summary>
    /// Made on first use and then kept, so the three frames share one maker.
    /// </summary>
    [Exposed] internal SkitMaker Skit => field ??= new(this);

    public void frame34() => Skit.Load();
    public void frame35() => Enter(Skit);
    public void frame39() => Enter(Skit.Playback);
}
