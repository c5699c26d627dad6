namespace Plumiver.Game;

/// <summary>What the game's globals hold before the first screen.</summary>
partial class MainTimeline
{
    void SetStartValues()
    {
        // settings and timers
        Set(1, "app fullscreen checkterms godo exitmap backx rater datatext levelnum choosecolor changestillx oldpose1 oldpose2 savemode");
        lag = 2;
        Set(0, "vidadtimer exporttimer");
        maxstam = 200;
        stamtimer = 720;
        showad = 30;
        musicchoice = 1;
        Set("", "currentjob currenttrait currentrelationship");

        // studio, skit and their outlines
        Set(1, "chatheight chatscaler chatscalery chatscaleextra{1..8} scenescaler{1..8} makerexplain skitscaler skitscene skitamount");
        Set(1, "skitbg skitbgzoom part seyes{1..6} seyebrows{1..6} sblush{1..6} smouth{1..6} spose{1..6} emote{1..6}");
        Set(0, "talk{1..6}");
        Set("", "skitchat{1..6} skinoutline hairoutline eye{1..2}outline pupil{1..2}outline");
        Set("", "skinoutline{1..8} hairoutline{1..8} eye{1..2}outline{1..8} pupil{1..2}outline{1..8}");
        for (int n = 1; n <= 8; n++) flip[n] = n <= 3 ? 1 : 2;
        for (int n = 1; n <= 6; n++) skitchar[n] = n;
        for (int n = 1; n <= 2; n++) myFormatx[n] = new TextFormat();

        SetMiniGameStart();
        SetDialogueStart();
        SetNpcStart();
        SetUnusedStart();
    }

    /// <summary>Gives one value to all members that some patterns stand for.</summary>
    void Set(Value value, string patterns)
    {
        foreach (string name in Names.Expand(patterns)) SetMember(name, value);
    }

    void SetMiniGameStart()
    {
        playrndsfx = Dice(2);
        bonusgame = Dice(8);
        for (int n = 1; n <= 18; n++) goducktimer[n] = Math.Max(1, (n - 1) % 10 * 15);
        Set(1, "goduck{1..18} goduckxpos{1..18} still scaler running charani dash dashtimer minigethit startgame endchoice difficulty");
        Set(0, "runtimer dashquick dashcd facetimer minigethittimer");
        Set(15, "speed duckspeed");
        duckrotspeed = 25;
        runmaxtimer = 7;
        Set(120, "timer maxtimer");
        gainpoints = 10;
    }

    /// <summary>A whole number from 1 to <paramref name="sides"/>.</summary>
    static double Dice(int sides) => Math.Floor(AsMath.random() * sides) + 1;

    // both non-player characters look like an undressed slot
    void SetNpcStart()
    {
        npcload = 1;
        npcchar[1] = 1;
        npcchar[2] = 0;
        for (int n = 1; n <= 2; n++) Townsperson(n).CopyFrom(new());
    }

    // nothing reads these, yet scripts may ask for them
    void SetUnusedStart()
    {
        Set(1, "adreward sendroomonce checkforgifts giftid giftlinkpick serverpick gameover savegame icheated transferonce hider bosspick");
        Set(1, "stayattack stayskill{1..3} atktype{11..14} un{1..8} at100 patkleader matkleader pdefleader mdefleader hpleader accleader");
        Set(1, "evaleader critleader resleader starsleader stageprogress{1..6} stageelement{1..6} stagekind{1..6} stagename stageelement");
        Set(1, "stagewaves stagepick stagelevel stagelevel{1..6} stagexp stagexp{1..6}");
        Set(2, "rateuppage skitmusic");
        Set(0, "giftgems bonusstars oldportalpick narrator addnum eturncrit13 eneturncrit13");
        Set(0, "gidx{0..5} gtitlex{0..5} gmsgx{0..5} gdescx{0..5} glinkpickx{0..5} ggemsx{0..5}");
        Set(0, "myhpstat mypatkstat mymatkstat mypdefstat mymdefstat myaccstat myevastat mycritstat myresstat mystarsstat");
        Set(0, "oldstatsx oldvitstat oldstrstat oldintstat oldaccstat oldevastat oldcritstat");
        Set("hi", "gifttitle giftmsg giftdate giftmsg2");
        Set("", "giftlink glinkx{0..5} stagenum{1..6} stagename{1..6}");
        servername = "meadow";
        narratorname = "Narrator";
        narratorchat = "Welcome the Vimbrel!";
        fails = 5;
        maxparts = 50;
        elementleader = 6;
        (staramount[1], staramount[2], staramount[3], staramount[4]) = (0, 2, 2, 3);

        const string Effects = "{patk,matk,pdef,mdef,heal,acc,dodge,crit,res,burn,poison,stun}";
        Set(0, $"{{buff,turn}}{Effects}{{1..13}} {{ebuff,eturn,enebuff,eneturn}}{Effects}{{1..3}} e{{1..3}}{{buff,turn}}{Effects}{{1..13}}");

        skincolorpick = 51;
        Set(97, "haircolorpick haircoloraltpick haircolorfadepick haircoloraccpick {eye,pupil,glasses,acc}color{,alt}pick");
        Set(97, "{shirt,sleeves,pants,gloves,belt,shoes,hat,other,cape,wings,tail,scarf,weapon,backweapon,shield}color{,alt}pick");
    }
}
