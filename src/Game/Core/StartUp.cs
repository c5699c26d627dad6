namespace Plumiver.Game;

/// <summary>Frame 1: start values, sounds and the opening, which hands over to "loaddata".</summary>
partial class MainTimeline
{
    // the tracks in the order of their numbers
    static readonly string[] tracks =
    [
        "popmusic", "arcademusic", "calmmusic", "funkymusic", "morlomusic", "rockstarmusic", "schoolgamemusic", "schoolmusic",
        "townmusic", "tropicmusic", "titlemusic", "bamboomusic", "desertmusic", "halloweenmusic", "snowmusic", "phantommusic",
    ];

    // the effects: their fields, and their sounds in the same order
    static readonly (string Fields, string Sounds)[] effects =
    [
        ("clicksfx clicksfx3 buysfx", "clickxx clickclose buysound"),
        (PlainEffects + "sfx", PlainEffects + "sfxx"),
        ("quack{1..5}sfx", "quacksfxx{1..5}"),
        ("abu{rozaza,isa,kune,tuyu,zuwa}{1..2}sfx", "wem{wemmet,isa,kune,tuyu,zuwa}{1..2}x"),
    ];

    const string PlainEffects =
        "{ask,correct,freegem,gameover,gift,giftbest,giftmid,giftgood,quizcomplete,quiz,star5,star6,star,talk,wrong,catch1,catch2,miss,point}";

    public void frame1()
    {
        stage.quality = "medium";
        SetStartValues();
        FillFields<Color>(() => new());
        musicplay = 1;
        mapx = Map.Opening;
        stop();

        On(opening, "click", nameof(openingx));
        On(this, "enterFrame", nameof(openna));

        FillFields<SoundChannel>(() => new());
        myTransform = new SoundTransform(0.7);
        myTransform2 = new SoundTransform(2);
        foreach (string track in tracks) SetMember(track + "x", new LibrarySound(track));
        foreach (var (fields, sounds) in effects)
            foreach (var (field, sound) in Names.Expand(fields).Zip(Names.Expand(sounds))) SetMember(field, new LibrarySound(sound));

        stage.scaleMode = "showAll";
    }

    /// <summary>A tap cuts the opening short.</summary>
    public void openingx(MouseEvent? click)
    {
        musicplay = 1;
        opening.gotoAndStop("end");
    }

    /// <summary>Waits for the end of the opening, whose last clip sets <c>godo</c>.</summary>
    public void openna(Event e)
    {
        if (godo != 2) return;

        musicplay = 1;
        removeChild(logox);
        logox = null!;
        removeChild(opening);
        opening = null!;

        // loading and the title's first frame run inside this jump
        gotoAndStop("loaddata");
        godo = 1;
        Off(this, "enterFrame", nameof(openna));
    }
}
