namespace Plumiver.Game;

/// <summary>Fixed lists and measures of own pictures, poses, slot pages, share codes and colour tools. Scripts can't reach them.</summary>
static class FeatureTables
{
    // ---- pickers ----

    /// <summary>The cells whose pictures load in the background and are kept as thumbnails.</summary>
    public static readonly string[]
        ReleaseCatalogNames = ReleaseNames(25, "itemx", "bgbt", "propbt"),
        ReleasePropNames = ReleaseNames(16, "prop");

    static string[] ReleaseNames(int count, params string[] prefixes) =>
        [.. from prefix in prefixes from n in Enumerable.Range(1, count) select $"{prefix}{n}"];

    // ---- own pictures ----

    /// <summary>By category: the box within the part's clip that a newly placed picture is fitted into.</summary>
    public static readonly IReadOnlyDictionary<int, (double X, double Y, double Width, double Height)> GFI_BOXES =
        new Dictionary<int, (double, double, double, double)>
        {
            [10] = (-73.3, -33.05, 121.6, 49.1),      // glasses
            [18] = (-77.85, -74.95, 143.1, 91.9),     // hat
            [19] = (-72.25, -15.45, 56.1, 54.3),      // other
        };

    /// <summary>The panel that adjusts an own background.</summary>
    public const double GBG_W = 640, GBG_H = 124;
}
