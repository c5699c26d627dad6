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

    // ---- colour tools ----

    /// <summary>The palette window's ink and accent.</summary>
    public const uint GCP_INK = 0x39375F, GCP_PINK = 0xB0507A;

    /// <summary>The palette window on a phone: its cells and their distances, then its bar, rows and columns.</summary>
    public const double GPH_CELL_W = 45, GPH_CELL_H = 48, GPH_PITCH_X = 49.5, GPH_PITCH_Y = 53,
        GPH_BAR_H = 18, GPH_ROW_H = 52, GPH_LEFT_W = 60, GPH_RIGHT_W = 54;

    /// <summary>Its families of ten colours each.</summary>
    public static readonly string[] GPH_FAMILIES = ["Серые", "Яркие", "Пастельные", "Тёмные", "Кожа"];
}
