namespace Plumiver.Tables;

/// <summary>On light skin, shirts and trousers can't have the colours that look like skin.</summary>
static class SkinTones
{
    const int Lightest = 2, Darkest = 6, GreyBlue = 119;

    /// <summary>The colours of the clothes that cover the body.</summary>
    public static readonly string[] Clothes = [.. Names.Expand("{shirt,pants}color{,alt}")];

    /// <summary>The swatches of clothes that look like skin.</summary>
    public static readonly int[] Swatches = [9, 19, 81, 117, 118];

    /// <summary>What such clothes become.</summary>
    public static Value Instead => Palette.Main.Colour(GreyBlue);

    public static bool IsLight(Value skin) => Palette.Skin.Number(skin) is >= Lightest and <= Darkest;
    public static bool IsSkinLike(Value colour) => Swatches.Contains(Palette.Main.Number(colour));
}
