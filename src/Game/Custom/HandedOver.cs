using System.Runtime.CompilerServices;

namespace Plumiver.Game;

/// <summary>What one host hands to the next: all that was costly to make, and what should not begin anew.</summary>
sealed class HandedOver
{
    // how colours mix
    [Names("gpaMixTables")] public MixTables MixTables = new();

    /// <summary>By style, where the left and the right eyebrow lie.</summary>
    [Names("gchBrowKnown")] public Value KnownBrows = new AsPlain();

    // What the painter has done to figures that outlive a host: an adjusted part's base can't be found again.
    internal readonly ConditionalWeakTable<DisplayObject, PartBase> PartBases = [];
    internal readonly ConditionalWeakTable<DisplayObject, BrowSplit> BrowSplits = [];
    internal readonly ConditionalWeakTable<DisplayObject, StrongBox<UInt128>> PaintedSettings = [];

    /// <summary>Where the joints of own poses lie.</summary>
    public readonly JointFinder Joints = new();

    /// <summary>The thumbnail of the built-in character.</summary>
    [Names("gzlBmp")] public BitmapData? BuiltInThumbnail;

    // the pictures beside the game by their files, those asked for, and how many are on their way
    [Names("gtsBmp")] public Value LoosePictures = new AsPlain();
    [Names("gtsLoading")] public Value PicturesAsked = new AsPlain();
    [Names("gtsPending")] public int PicturesPending;

    /// <summary>What is kept of pictures that are not kept themselves.</summary>
    internal readonly Dictionary<string, BitmapData[]> Details = [];

    /// <summary>Whoever comes home finds the slide that was there before.</summary>
    internal int BannerSlide;

    /// <summary>The title's sky, blurred: it goes on beyond the stage.</summary>
    [Names("gtsBgExt")] public BitmapData? TitleSky;
    internal bool SkyIsBlurring;

    // what moves over that sky: the layer, its pieces and the friends before them
    [Names("gglLayer")] public Sprite? GalaxyLayer;
    [Names("gglBits")] public AsArray? GalaxyPieces;
    [Names("gglPeople")] public Bitmap? GalaxyFriends;
}
