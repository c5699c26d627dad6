/*
 * Gives the main timeline the stage children and script values of the home screen and the options
 * page, and the controllers that work on them. frame10 and frame14 pass control to Home and
 * Options through Enter. The controllers get this timeline and reach one another through it, so
 * they share values such as numopen, custompage, zoomin and hideall. The boolean properties are
 * views of such values: setting CleanView or PosesCoverTabs moves nothing on the stage until
 * Layout.customupdate runs.
 */
namespace Plumiver.Game;

// The home screen, where characters are dressed, and the options.
[Members("""
    # On the stage: dress-up home screen
    MovieClip    bottombar char gocir letgo letgo2
    DeveloperPanel cheatsx
    GiftPanel    claimsystem
    ColourBox    colorbox
    CustomiseScreen custombox
    FaceLayers   faceopen
    Sidebar      leftbar
    ProfileCard  myprogo
    MovieClip    otherbts presetx1 rightbar skitback
    CodeSheet    numshow
    StudioBan    studioban
    TopBar       topbar
    Tutorial     tutorialgo

    # On the stage: options page
    MovieClip    bgmbt
    TextField    bgmtxt
    MovieClip    creditsbt exitbt fontbt fontoption fullscreenbt lagbt
    Credits      creditsx
    TextField    lagtxt
    MovieClip    resetbt sfxbt
    OptionSwitch opt{1..4}
    ResetData    resetdata
    TextField    sfxtxt
    MovieClip    titlebt tutorialbt

    # Home screen (dress-up)
    Value        dontbedumb eback cheatson leaderboardpick switchshoppage unitstory unitmapx gotoroom gotoid squadon
    Value        unitselect unitonpage unitpick unitpageon swapchar openinfo lockslot{1..8} hairdownpage hairuppage
    Value        custompage maxfronthairfemale maxfronthairmale maxrearhairfemale maxrearhairmale maxbackhair maxponytail
    Value        maxahoge maxeyes maxeyebrows maxmouth maxblush maxglasses maxaccessory maxhat maxother maxshirt maxpants
    Value        maxbelt maxgloves maxshoes maxsleeves maxcape maxscarf maxwings maxtail maxweapon maxbackweapon
    Value        maxshield maxgender maxstance maxpupil maxamount endamount skincoloron haircoloron haircoloralton
    Value        haircolorfadeon haircoloraccon eyecoloron pupilcoloron glassescoloron accessorycoloron
    Value        accessorycoloralton eyecoloralton pupilcoloralton glassescoloralton shirtcoloron sleevescoloron
    Value        pantscoloron glovescoloron beltcoloron shoescoloron shirtcoloralton sleevescoloralton pantscoloralton
    Value        glovescoloralton beltcoloralton shoescoloralton hatcoloron othercoloron capecoloron wingscoloron
    Value        tailcoloron scarfcoloron hatcoloralton othercoloralton capecoloralton wingscoloralton tailcoloralton
    Value        scarfcoloralton weaponcoloron backweaponcoloron shieldcoloron weaponcoloralton backweaponcoloralton
    Value        shieldcoloralton opencustompage opencustompageon openthing numopen zoomin hideall startscalex
    Value        startscaley openaddnum openmaxpages pickitem leftamount scax scay holddown holdtimer maxholdtimer
    Value        mousedown selecton firstpick secondpick

    # Profile pickers and dress-up state
    Value        currentjob currenttrait currentrelationship choosecolor oldpose1 oldpose2 changestillx

    # Stamina, level and timers
    Value        vidadtimer maxstam stamtimer exporttimer levelnum
    """)]
partial class MainTimeline
{
    // Each controller is created when its property is first read and the same object is returned
    // from then on, so what it holds lasts from one visit to the next.
    [Exposed] internal Navigation Navigation => field ??= new(this);
    [Exposed] internal HomeBars Bars => field ??= new(this);
    [Exposed] internal HomeLayout Layout => field ??= new(this);
    // Set leftamount before calling leftbarupdate, as entering home does with Sidebar.Short and
    // slotsbtx with CharacterRecord.Slots.
    [Exposed] internal SlotList SlotList => field ??= new(this);
    [Exposed] internal TabDisplay TabDisplay => field ??= new(this);
    [Exposed] internal PartStepping Arrows => field ??= new(this);
    [Exposed] internal ItemChooser Items => field ??= new(this);
    [Exposed] internal ColourDrag ColourDrag => field ??= new(this);
    [Exposed] internal FigurePhoto Photo => field ??= new(this);
    [Exposed] internal PlayerLevel Level => field ??= new(this);
    // Entering home hooks badwordtimer to enterFrame only while StepsBanned is at least 1.
    [Exposed] internal StudioBanning Banning => field ??= new(this);
    // Needed on the home screen too: the clean view and the face close-up set stage.quality to
    // high, and Layout calls ApplyQuality on leaving either.
    [Exposed] internal OptionsPage Options => field ??= new(this);
    // Used after entry as well: GiftPanel calls MarkGift on it once the present is taken.
    [Exposed] internal HomeScreen Home => field ??= new(this);

    /// <summary>"home".</summary>
    public void frame10() => Enter(Home);

    /// <summary>"optionspage".</summary>
    public void frame14() => Enter(Options);

    /// <summary>Everything but the character is hidden.</summary>
    internal bool CleanView { get => hideall == Flag.Yes; set => hideall = Flag.Of(value); }

    // Hides the bar of tabs, but Layout reads it only while a tab is open in the plain home view.
    // Every visit to home resets it to false.
    internal bool PosesCoverTabs { get => openthing == Flag.Yes; set => openthing = Flag.Of(value); }

    /// <summary>The close-up shows only some layers of the face, which drawing the character anew would bring back.</summary>
    internal bool ShowsFaceLayers { get => dontbedumb == Flag.Yes; set => dontbedumb = Flag.Of(value); }

    /// <summary>A store that says nothing of the gift belongs to somebody who has it.</summary>
    internal bool GiftWaits => giftsclaimed < GiftPanel.Claimed;
}
