/*
 * Keeps one object per feature for this screen, built with the screen as its argument and stored
 * in the property's backing field, so later reads share its state. The field is filled only once
 * the constructor returns, so a constructor that reads its own property through the screen would
 * recurse without end. When another screen takes over, gpzBoot carries over only handedOver from
 * these.
 */
namespace Plumiver.Game;

/// <summary>The features, a line each. They come to life when they are first asked for something.</summary>
partial class CustomiseScreen
{
    /// <summary>
    /// Not lazy, and replaceable: gpzBoot swaps in the previous host's object before that host
    /// detaches.
    /// </summary>
    [Feature] internal HandedOver handedOver = new();

    // the tabs
    [Feature] PresetTab presetTab => field ??= new(this);
    [Feature] internal BodyTab bodyTab => field ??= new(this);
    [Feature] ProfileTab profileTab => field ??= new(this);
    [Feature] internal RandomLook randomLook => field ??= new(this);
    [Feature] RandomColours randomColours => field ??= new(this);

    // the look of the interface
    [Feature] internal Ornaments ornaments => field ??= new(this);
    [Feature] internal Theme theme => field ??= new(this);
    [Feature] internal Decoration decoration => field ??= new(this);
    [Feature] internal PanelSkins skins => field ??= new(this);
    [Feature] internal PressEffects pressEffects => field ??= new(this);
    [Feature] internal TapBursts tapBursts => field ??= new(this);
    [Feature] internal Overlays overlays => field ??= new(this);
    [Feature] internal SoftButtons softButtons => field ??= new(this);

    // the title
    [Feature] internal TitlePainting titlePainting => field ??= new(this);
    /// <summary>
    /// gchSlot reads gtsSlotState here; unless it is null, slot 1 counts, whatever the game has
    /// chosen.
    /// </summary>
    [Feature] internal TitleCharacter titleCharacter => field ??= new(this);
    [Feature] internal TitleGlow titleGlow => field ??= new(this);
    [Feature] internal Galaxy galaxy => field ??= new(this);
    /// <summary>
    /// gpzDetach calls Remove even if nothing asked for the cover before, which then builds it
    /// first.
    /// </summary>
    internal TitleCover titleCover => field ??= new(this);

    // the home screen
    [Feature] internal HomeControls homeControls => field ??= new(this);
    [Feature] internal FrameRate frameRate => field ??= new(this);
    internal LinkBanner linkBanner => field ??= new(this);

    [Feature] AndroidGlue androidGlue => field ??= new(this);

    // share codes
    internal LongWork longWork => field ??= new(this);

    // what the newer features draw with
    [Feature] internal Pictures pictures => field ??= new(this);
    [Feature] internal Labels labels => field ??= new(this);
    [Feature] internal GameButtons buttons => field ??= new(this);
}
