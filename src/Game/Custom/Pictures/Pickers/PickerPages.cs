namespace Plumiver.Game;

/// <summary>
/// The pages of one of the game's pickers. The player sees them counted from 1 without gaps, and the pictures after them;
/// the picker itself has page numbers of its own, called native here.
/// </summary>
/// <param name="CellNames">Its cells, from the first on.</param>
/// <param name="NativePages">How many pages its built-in items fill.</param>
/// <param name="NativeItems">How many cells lie before the first picture.</param>
/// <param name="Skipped">How many native page numbers are left out after <paramref name="BeforeGap"/> pages.</param>
readonly record struct PickerPages(string[] CellNames, int NativePages, int NativeItems, int BeforeGap = 0, int Skipped = 0)
{
    static readonly string[]
        itemCells = [.. Names.Expand("itemx{1..20}")],
        backgroundCells = [.. Names.Expand("bgbt{1..25}")],
        propCells = [.. Names.Expand("propbt{1..16}")];

    public int Capacity => CellNames.Length;

    /// <param name="group">For props, the group that shows.</param>
    /// <param name="items">For parts other than front and rear hair, how many built-in items the picker has counted.</param>
    public static PickerPages Of(PictureCategory category, int group, int items)
    {
        if (category == PictureCategory.Background) return new(backgroundCells, 24, 24 * backgroundCells.Length);
        if (category.IsProp)
        {
            var (first, pages) = PropsPicker.Groups[Math.Clamp(group, 1, PropsPicker.Groups.Length) - 1];
            return new(propCells, pages, pages * propCells.Length, Skipped: first - 1);
        }
        if (category.Part is not { HighestForGirls: > 0 } hair) return new(itemCells, Math.Max(1, PagesFor(items, itemCells.Length)), items);

        // boys' hair begins on a page of its own
        int girlsPages = PagesFor(hair.HighestForGirls + 1, itemCells.Length), boys = hair.Highest - PartCategory.FirstBoysHair + 1;
        return new(itemCells, girlsPages + PagesFor(boys, itemCells.Length), girlsPages * itemCells.Length + boys,
            girlsPages, ItemChooser.BeforeBoysPages - girlsPages);
    }

    public int Logical(int native) => native > BeforeGap + Skipped ? native - Skipped : native;
    public int Native(int logical) => logical > BeforeGap ? logical + Skipped : logical;

    /// <summary>With the pictures, and the cell that imports another.</summary>
    public int Total(int pictures) => Math.Max(NativePages, PagesFor(NativeItems + pictures + 1, Capacity));

    public int PageOf(int picture) => (NativeItems + picture) / Capacity + 1;

    /// <summary>Which picture a cell is for, both counted from 0; below 0 for a built-in item.</summary>
    public int PictureIn(int page, int cell) => (page - 1) * Capacity + cell - NativeItems;

    static int PagesFor(int cells, int capacity) => (cells + capacity - 1) / capacity;
}
