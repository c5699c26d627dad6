namespace Plumiver.Game;

/// <summary>What one host hands to the next: all that was costly to make.</summary>
sealed class HandedOver
{
    public Dictionary? gpaTints = new(true);

    // how colours mix
    public Value gpaMixTables = new AsPlain();
    public int gpaMixCount;

    /// <summary>Adjustments of face parts that were read already.</summary>
    public Value gchBrowKnown = new AsPlain();

    /// <summary>Where the joints of own poses lie, by all that decides it.</summary>
    internal readonly Dictionary<string, Point> releaseJointMemo = [];

    /// <summary>The thumbnail of the built-in character.</summary>
    public BitmapData? gzlBmp;

    // the pictures beside the game by their files, those asked for, and how many are on their way
    public Value gtsBmp = new AsPlain(), gtsLoading = new AsPlain();
    public int gtsPending;

    /// <summary>The title's sky, blurred: it goes on beyond the stage.</summary>
    public BitmapData? gtsBgExt;

    // what moves over that sky: the layer, its pieces and the friends before them
    public Sprite? gglLayer;
    public AsArray? gglBits;
    public Bitmap? gglPeople;
}
