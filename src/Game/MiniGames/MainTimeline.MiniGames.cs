/*
 * Ties the game pages to the main timeline. The Members text declares the clips, values and
 * colours that the games work on; a range such as moon{1..25} is reached by number, as moon[n].
 * Each page's frame method hands its controller to Enter, and a game's own Enter then sets up the
 * round and the game and starts its loop. Frame 43 calls Round.Retry instead. Fields such as
 * startgame, timer and difficulty are shared between games, so a game can't count on finding them
 * as it left them.
 */
namespace Plumiver.Game;

// The list of games, and the eight mini-games.
[Members("""
    # On the stage: games list and mini-games
    MovieClip    allgames ballx{1..6} quib bgb bunny{1..10} bunnybt{1..10} calc ceiling correctwrong disablecalc
    MovieClip    duckx{1..18} orlie orlietouch floorx hitleft hitnote{1..5} hitright hitspot{1..5}
    GameBar      gamebar
    EndDialog    gameconfirmx
    MovieClip    hittop queltmascot tobren marker mathchat miniopen moon{1..25} musicx notebt{1..6}
    RoundResults minigameover
    MovieClip    nugget{1..12} perfect{1..5} refreshx tapbt timerbar vav viitouch
    TextField    wavex

    # Mini-game state
    Value        playrndsfx goducktimer{1..18} goduck{1..18} goduckxpos{1..18} still speed scaler runtimer runmaxtimer
    Value        running charani dash dashtimer dashquick dashcd myTransform myTransform2 facetimer duckspeed
    Value        duckrotspeed minigethit minigethittimer startgame endchoice difficulty timer maxtimer gainpoints
    Value        bonusgame
    Color        minic viic

    # Mini-games: shared state
    Value        iv scorex livesx scoreneed{1..8} gamegemprize{1..8} winminigems

    # Mini-games 1 to 8
    Value        gamequestions add{1..3} gameanswer submitanswer submitgo wrongtimer randomlast vari correctanswer
    Value        nuggetdrop nuggetdroptimer nuggetdroptimercd leftmost rightmost phantomwave rndmax{1..5} onnote tapnote
    Value        moongo{1..25} moonturn moonrandom jumptimer jumping gravity yspeed maxyspeed viispeed viitouching
    Value        balltimer{1..6} ballxspeed{1..6} ballyspeed{1..6} ballgo{1..6} basespeed checkx orlietouching orliespeed
    Value        notegoa{1..5} notegob{1..5} notegoc{1..5} notegod{1..5} notegoe{1..5} notegof{1..5}
    Value        timerleft timerright pickleft pickright bunnytap bunnypopup bunnypopuptimer bunnyrandom bunnyshow{1..10}
    Value        bunnytap{1..10} bunnygo{1..10} cantmisstimer{1..10} bunnytimer{1..10}
    """)]
partial class MainTimeline
{
    // Each controller is made when first asked for and then kept with the timeline. Whatever it
    // stores in its own fields therefore outlasts a visit, and its set-up has to reset it.
    [Exposed] internal GameList GameList => field ??= new(this);
    [Exposed] internal GameIntro GameIntro => field ??= new(this);
    // The games and Grace all reach this one object through the timeline, so a life lost in Grace
    // is the one that the game's IsLost check sees.
    [Exposed] internal Round Round => field ??= new(this);
    [Exposed] internal QuizGame QuizGame => field ??= new(this);
    [Exposed] internal CatchGame CatchGame => field ??= new(this);
    [Exposed] internal DuckGame DuckGame => field ??= new(this);
    [Exposed] internal RhythmGame RhythmGame => field ??= new(this);
    [Exposed] internal MoonGame MoonGame => field ??= new(this);
    [Exposed] internal BallGame BallGame => field ??= new(this);
    // Holds an array of lanes with their clips between visits. Its SetUp builds that array anew,
    // since a retry brings new clips and the old ones would no longer be those on the stage.
    [Exposed] internal LaneGame LaneGame => field ??= new(this);
    [Exposed] internal BunnyGame BunnyGame => field ??= new(this);

    /// <summary>"games".</summary>
    public void frame18() => Enter(GameList);

    /// <summary>"gamespage".</summary>
    public void frame22() => Enter(GameIntro);

    /// <summary>"retrymini": an empty frame, by way of which a game gets all its clips anew.</summary>
    public void frame43() => Round.Retry();

    // "minigame1" to "minigame8"
    public void frame44() => Enter(QuizGame);
    // The frame is the game's number plus 43: game 5, the moons, sits on frame 48.
    public void frame45() => Enter(CatchGame);
    public void frame46() => Enter(DuckGame);
    public void frame47() => Enter(RhythmGame);
    public void frame48() => Enter(MoonGame);
    public void frame49() => Enter(BallGame);
    public void frame50() => Enter(LaneGame);
    public void frame51() => Enter(BunnyGame);

    /// <summary>The first game has its figure dressed again when the next animation starts.</summary>
    internal bool WantsNewClothes { get => changestillx == Flag.Yes; set => changestillx = Flag.Of(value); }
}
