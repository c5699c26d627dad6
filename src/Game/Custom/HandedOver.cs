using System.Runtime.CompilerServices;

namespace Plumiver.Game;

/// <summary>What one host hands to the next: all that was costly to make.</summary>
sealed class HandedOver
{
    // how colours mix
    public MixTables gpaMixTables = new();
    public int gpaMixCount => gpaMixTables.Count;

    /// <summary>By style, where the left and the right eyebrow lie.</summary>
    public Value gchBrowKnown = new AsPlain();

    // What the painter has done to figures that outlive a host: an adjusted part's base can't be found again.
    internal readonly ConditionalWeakTable<DisplayObject, PartBase> PartBases = [];
    internal readonly ConditionalWeakTable<DisplayObject, BrowSplit> BrowSplits = [];
    internal readonly ConditionalWeakTable<DisplayObject, StrongBox<ulong>> PaintedSettings = [];

    /// <summary>Where the joints of own poses lie.</summary>
    public readonly JointFinder Joints = new();

    /// <summary>The thumbnail of the built-in character.</summary>
    public BitmapData? gzlBmp;

    // the pictures beside the game by their files, those asked for, and how many are on their way
    public Value gtsBmp = new AsPlain(), gtsLoading = new AsPlain();
    public int gtsPending;

    /// <summary>The title's sky, blurred: it goes on beyond the stage.</summary>
    public BitmapData? gtsBgExt;
    internal bool SkyIsBlurring;

    // what moves over that sky: the layer, its pieces and the friends before them
    public Sprite? gglLayer;
    public AsArray? gglBits;
    public Bitmap? gglPeople;
}
