namespace Plumiver.Game;

/// <summary>The game's music and sound effects.</summary>
sealed class Audio(MainTimeline game) : Controller(game)
{
    /// <summary>Tracks by the numbers that <c>musicchoice</c> holds.</summary>
    public const int HomeTrack = 1, TitleTrack = 11;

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

    public void Load()
    {
        game.myTransform = new SoundTransform(0.7);
        game.myTransform2 = new SoundTransform(2);
        foreach (string track in tracks) game.SetMember(track + "x", new LibrarySound(track));
        foreach (var (fields, sounds) in effects)
            foreach (var (field, sound) in Names.Expand(fields).Zip(Names.Expand(sounds))) game.SetMember(field, new LibrarySound(sound));
    }

    /// <summary>Starts the chosen track over, if a screen has asked for that with <see cref="MainTimeline.RestartsMusic"/>.</summary>
    public void updatemusic()
    {
        if (game.RestartsMusic && game.MusicOn)
        {
            game.myChannel.stop();
            if (Place.Among(tracks.Length, game.musicchoice) is { } n)
                game.myChannel = game.GetMember(tracks[n - 1] + "x").As<Sound>()!.play(0, loops: 999);
        }
        Global.trace("play music");
    }

    /// <param name="dialog">Dialogs play on a channel of their own.</param>
    public void PlayEffect(Sound effect, bool dialog = false)
    {
        if (!game.SoundOn) return;
        if (dialog) game.myChannel4 = effect.play(0, 1);
        else game.myChannel2 = effect.play(0, 1);
    }
}
