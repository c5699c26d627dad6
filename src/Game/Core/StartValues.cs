/*
 * Fills the main timeline's globals by name as the first screen is entered: Opening calls SetAll
 * ahead of the object fields and the sounds. Set gives one value to each name that its patterns
 * stand for, so "talk{1..6}" covers talk1 to talk6, while values that differ by number are
 * assigned in loops. SetAll sees to the settings, studio and skit itself, then hands on to the
 * mini games, dialogue, townspeople and the fields kept for scripts.
 */
namespace Plumiver.Game;

/// <summary>What the game's globals hold before the first screen.</summary>
sealed class StartValues(MainTimeline game) : Controller(game)
{
    public void SetAll()
    {
        // settings and timers
        Set(1, "app fullscreen checkterms godo exitmap backx rater datatext levelnum choosecolor changestillx oldpose1 oldpose2 savemode");
        // Holds only until SaveStore.Open runs: lag is a saved field too, so its first-run value
        // of 2 or the player's stored one replaces this.
        game.lag = OptionsPage.HighQuality;
        Set(0, "vidadtimer exporttimer");
        game.maxstam = 200;
        game.stamtimer = 720;
        game.showad = 30;
        game.musicchoice = Audio.HomeTrack;
        Set("", "currentjob currenttrait currentrelationship");

        // studio, skit and their outlines
        Set(1, "chatheight chatscaler chatscalery chatscaleextra{1..8} scenescaler{1..8} makerexplain skitscaler skitscene skitamount");
        Set(1, "skitbg skitbgzoom part seyes{1..6} seyebrows{1..6} sblush{1..6} smouth{1..6} spose{1..6} emote{1..6}");
        Set(0, "talk{1..6}");
        Set("", "skitchat{1..6} skinoutline hairoutline eye{1..2}outline pupil{1..2}outline");
        // Two ranges in one name multiply: "eye{1..2}outline{1..8}" gives 16 fields, eye1outline1
        // to eye2outline8. The names without a last number, set above, are fields apart.
        Set("", "skinoutline{1..8} hairoutline{1..8} eye{1..2}outline{1..8} pupil{1..2}outline{1..8}");
        for (int n = 1; n <= 8; n++) game.flip[n] = n <= 3 ? 1 : 2;
        for (int n = 1; n <= 6; n++) game.skitchar[n] = n;
        // Each place needs a format of its own; with a shared one, a change to the first would
        // show in the second.
        for (int n = 1; n <= 2; n++) game.myFormatx[n] = new TextFormat();

        SetMiniGameStart();
        new DialogueStart(game).SetAll();
        SetNpcStart();
        SetUnusedStart();
    }

    void SetMiniGameStart()
    {
        game.playrndsfx = Dice.Roll(2);
        game.bonusgame = Dice.Roll(8);
        for (int n = 1; n <= 18; n++) game.goducktimer[n] = DuckGame.FirstWait(n);
        Set(1, "goduck{1..18} goduckxpos{1..18} still scaler running charani dash dashtimer minigethit startgame endchoice difficulty");
        Set(0, "runtimer dashquick dashcd facetimer minigethittimer");
        Set(15, "speed duckspeed");
        game.duckrotspeed = 25;
        game.runmaxtimer = 7;
        Set(120, "timer maxtimer");
        game.gainpoints = 10;
    }

    // both non-player characters look like an undressed slot
    void SetNpcStart()
    {
        game.npcload = 1;
        game.npcchar[1] = 1;
        game.npcchar[2] = 0;
        for (int n = 1; n <= 2; n++) game.Townsperson(n).CopyFrom(new());
    }

    // nothing reads these, yet scripts may ask for them
    void SetUnusedStart()
    {
        Set(1, "adreward sendroomonce checkforgifts giftid giftlinkpick serverpick gameover savegame icheated transferonce hider bosspick");
        Set(1, "stayattack stayskill{1..3} atktype{11..14} un{1..8} at100 patkleader matkleader pdefleader mdefleader hpleader accleader");
        Set(1, "evaleader critleader resleader starsleader stageprogress{1..6} stageelement{1..6} stagekind{1..6} stagename stageelement");
        Set(1, "stagewaves stagepick stagelevel stagelevel{1..6} stagexp stagexp{1..6}");
        Set(2, "rateuppage skitmusic");
        // The last two need naming here, since the ranges for eturn and eneturn below stop at 3.
        Set(0, "giftgems bonusstars oldportalpick narrator addnum eturncrit13 eneturncrit13");
        Set(0, "gidx{0..5} gtitlex{0..5} gmsgx{0..5} gdescx{0..5} glinkpickx{0..5} ggemsx{0..5}");
        Set(0, "myhpstat mypatkstat mymatkstat mypdefstat mymdefstat myaccstat myevastat mycritstat myresstat mystarsstat");
        Set(0, "oldstatsx oldvitstat oldstrstat oldintstat oldaccstat oldevastat oldcritstat");
        Set("hi", "gifttitle giftmsg giftdate giftmsg2");
        // The numbered stagename1 to stagename6 hold text, unlike the plain stagename, which got 1
        // above.
        Set("", "giftlink glinkx{0..5} stagenum{1..6} stagename{1..6}");
        game.servername = "meadow";
        game.narratorname = "Narrator";
        game.narratorchat = "Welcome the Vimbrel!";
        game.fails = 5;
        game.maxparts = 50;
        game.elementleader = 6;
        (game.staramount[1], game.staramount[2], game.staramount[3], game.staramount[4]) = (0, 2, 2, 3);

        const string Effects = "{patk,matk,pdef,mdef,heal,acc,dodge,crit,res,burn,poison,stun}";
        // Doubled braces come out single, so that Set receives them as a pattern, while {Effects}
        // is filled in first. The last group alone makes 3 * 2 * 12 * 13 = 936 names, such as
        // e2turnburn13.
        Set(0, $"{{buff,turn}}{Effects}{{1..13}} {{ebuff,eturn,enebuff,eneturn}}{Effects}{{1..3}} e{{1..3}}{{buff,turn}}{Effects}{{1..13}}");

        game.skincolorpick = 51;
        // The empty choice in "{,alt}" yields the name without it as well: eyecolorpick and
        // eyecoloraltpick.
        Set(97, "haircolorpick haircoloraltpick haircolorfadepick haircoloraccpick {eye,pupil,glasses,acc}color{,alt}pick");
        Set(97, "{shirt,sleeves,pants,gloves,belt,shoes,hat,other,cape,wings,tail,scarf,weapon,backweapon,shield}color{,alt}pick");
    }
}
