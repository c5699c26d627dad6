/*
 * Runs the start of the game, from the first frame to the title, and gives the rest of the program
 * typed access to sound, saving and options. The frame methods each hand a screen controller to
 * Enter; the loading one opens the save store and then jumps to "main", which is frame6. Helpers
 * are built on first use and share this timeline, whose fields hold the state. The boolean
 * properties at the end store nothing themselves: they translate between bool and the Flag values
 * in those fields.
 */
namespace Plumiver.Game;

// From the first frame to the title: options, sound, and what the save store keeps of the player.
[Members("""
    # On the stage: title, opening, fades and transitions
    MovieClip    circleb fademe fadeout fadex fakefadex logox opening titlebg touchx
    ArrivalFade  fademe2
    Terms        termsopen
    PortalFade   trans

    # Start-up, options and general flags
    Value        app fullscreen checkterms godo lag checkforgifts servername exitmap showad backx rater datatext
    Value        giftcheck bgpage restudio i getfid

    # Screen, music and sound
    Value        musicplay mapx
    SoundChannel myChannel myChannel2 myChannel3 myChannel4
    Sound        popmusicx arcademusicx calmmusicx funkymusicx morlomusicx rockstarmusicx schoolgamemusicx schoolmusicx
    Sound        townmusicx tropicmusicx titlemusicx bamboomusicx desertmusicx halloweenmusicx snowmusicx phantommusicx
    Sound        clicksfx clicksfx3 buysfx freegemsfx gameoversfx talksfx pointsfx asksfx correctsfx giftsfx giftbestsfx
    Sound        giftmidsfx giftgoodsfx quizcompletesfx quizsfx star5sfx star6sfx starsfx wrongsfx catch1sfx catch2sfx
    Sound        misssfx quack{1..5}sfx aburozaza1sfx aburozaza2sfx abuisa1sfx abuisa2sfx abukune1sfx abukune2sfx
    Sound        abutuyu1sfx abutuyu2sfx abuzuwa1sfx abuzuwa2sfx
    Value        musicchoice

    # Save store, profile and progress
    SharedObject save1
    Value        saveslot1 myemote scenepick sceneamount sceneportalpick channel firsttime accountx passx myprofile
    Value        friendid secretid myname lifemap lifespawn staminax highscore{1..16} totalpulls giftsclaimed tutorial
    Value        mutesfx mutemusic o{1..50} c{1..140} xp{1..150} qc{1..150}

    # Assorted state of title, studio and life mode
    Value        pagepose pagepreset editablex proprofile nomoregifts promogiftcheck artistpick chpage skittutorial
    Value        minigame showbanner openchoice teleportleft teleportmid teleportright teleportmidleft teleportmidright
    Value        spawnleft spawnmid spawnright spawnmidleft spawnmidright npctap mememode autoretryon autotries gotonext
    Value        winner specialcode{1..4} gotodressup dressslot newgametimer showweapon showweapon{1..8} oldheightx
    """)]
partial class MainTimeline
{
    // Built on the first read and then kept, so later reads return the same object with whatever
    // state it has gathered.
    [Exposed] internal Opening Opening => field ??= new(this);
    // A data reset leads back to "main" and so to this same instance: what an earlier visit left
    // in it stays until its own code clears it.
    [Exposed] internal TitleScreen Title => field ??= new(this);
    [Exposed] internal Audio Audio => field ??= new(this);
    [Exposed] internal Ripple Ripple => field ??= new(this);
    [Exposed] internal TextTools Texts => field ??= new(this);
    // Loading.Enter calls Open on this store before it moves on to "main", so the title comes
    // after that call.
    internal SaveStore Saves => field ??= new(this);

    // Opening comes from its property and is reused, whereas frame5 makes a new Loading on every
    // pass.
    public void frame1() => Enter(Opening);

    /// <summary>"loaddata".</summary>
    public void frame5() => Enter(new Loading(this));

    /// <summary>"main".</summary>
    public void frame6() => Enter(Title);

    // The three save methods differ in the field list and the name they give to Write. A change
    // that touches both characters and scenes therefore needs both savechar and savescene.
    public void savex() => Saves.Write(SavedFields.Profile, "savegame");
    public void savechar() => Saves.Write(SavedFields.Characters, "savechar");
    public void savescene() => Saves.Write(SavedFields.Scenes, "savescene");

    /// <summary>The click that every button makes, unless sound effects are off.</summary>
    /// <param name="dialog">Dialogs play on a channel of their own.</param>
    public void PlayClick(bool dialog = false) => Audio.PlayEffect(clicksfx, dialog);

    /// <summary>The softer click of buttons that close something.</summary>
    public void PlayClose(bool dialog = false) => Audio.PlayEffect(clicksfx3, dialog);

    // these two fields say whether it is muted
    internal bool SoundOn { get => mutesfx == Flag.No; set => mutesfx = Flag.Of(!value); }
    // The sense is reversed: setting true stores Flag.Of(false) in mutemusic. Reading tests for
    // Flag.No, so a field that doesn't equal it counts as music off.
    internal bool MusicOn { get => mutemusic == Flag.No; set => mutemusic = Flag.Of(!value); }

    /// <summary>Whether the next <see cref="Audio.updatemusic"/> starts its track over.</summary>
    internal bool RestartsMusic { get => musicplay == Flag.Yes; set => musicplay = Flag.Of(value); }

    // Here the sense is direct, and a field that doesn't equal Flag.Yes reads as false. Scripts
    // reach godo by its name, so a script that writes it changes this property too.
    internal bool OpeningEnded { get => godo == Flag.Yes; set => godo = Flag.Of(value); }
    internal bool TitleFadedOut { get => exitmap == Flag.Yes; set => exitmap = Flag.Of(value); }
    internal bool TermsAccepted { get => checkterms == Flag.Yes; set => checkterms = Flag.Of(value); }
    internal bool TutorialSeen { get => tutorial == Flag.Yes; set => tutorial = Flag.Of(value); }
    internal bool FullScreen { get => fullscreen == Flag.Yes; set => fullscreen = Flag.Of(value); }

    /// <summary>Until the player has left the title once.</summary>
    internal bool IsNewGame { get => firsttime == SaveStore.NewGame; set => firsttime = value ? SaveStore.NewGame : SaveStore.SavedGame; }
}
