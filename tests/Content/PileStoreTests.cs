/*
 * Checks the store that keeps laid piles of paths under a key made from what they were laid from.
 * Find is given the key's parts and a function that lays the pile when the store has none; the
 * tests tell from the result which call did the laying. Write and Read are tried on a file of
 * their own.
 */
using Plumiver.Content;
using SkiaSharp;

namespace Plumiver.Tests;

public class PileStoreTests
{
    static readonly Piece plain = new("0,0 8,0 8,8 0,8", Side: (1, 1));

    /// <summary>
    /// Each entry differs from the plain piece in one property, so a property that the key left out
    /// would show under its own name.
    /// </summary>
    static readonly Dictionary<string, Piece> changed = new()
    {
        ["shape"] = plain with { Fill = "0,0 8,0 8,9 0,8" },
        ["colour"] = plain with { On = "c3" },
        ["ink"] = plain with { Ink = ["1,1,.5 7,7,0"] },
        ["side"] = plain with { Side = (1, 2) },
        ["drop"] = plain with { Drop = Piece.None },
        ["shade"] = plain with { Shade = ["1,1 4,1 4,4"] },
        ["shine"] = plain with { Shine = ["1,1,.5 7,7,0"] },
        ["glint"] = plain with { Glint = ["1,1,.5 7,7,0"] },
        ["line"] = plain with { Line = 0 },
        ["outline"] = plain with { Outline = Pencil.Ellipse(4, 4, 3) },
        ["open"] = plain with { Open = [Pencil.Box(0, 0, 8, 2)] },
    };

    [Fact]
    public void Whatever_changes_in_a_piece_lays_its_pile_anew()
    {
        // The pile's only key is the name of the call that laid it, and the path itself stays
        // empty.
        Dictionary<string, SKPath> Laid(string by) => new() { [by] = new() };
        string Find(Piece piece, string by) => PileStore.Find([new[] { plain, piece }, "a test"], () => Laid(by)).Keys.Single();

        Assert.Equal("first", Find(plain, "first"));
        // An equal copy has to find the first pile, so "second" is never laid. This needs the call
        // above to have come before.
        Assert.Equal("first", Find(plain with { }, "second"));
        Assert.All(changed, change => Assert.Equal(change.Key, Find(change.Value, change.Key)));
    }

    [Fact]
    public void A_kept_path_is_the_same_path()
    {
        using var path = Paths.Drawn(steps =>
        {
            // Not the default fill, so a store that lost the fill type would be noticed.
            steps.FillType = SKPathFillType.EvenOdd;
            steps.AddPath(Pencil.Ellipse(3.3, 0.1, 7, 2));
            steps.AddPath(Pencil.Shape("0,0! 8,0 8,8 0,8"));
            steps.QuadTo(1.1f, 2, 3, 4);
        });

        var kept = PileStore.Find(["a test of paths"], () => new() { ["path"] = path })["path"];
        Assert.Equal((path.FillType, path.ToSvgPathData()), (kept.FillType, kept.ToSvgPathData()));
        Assert.Equal(path.Points, kept.Points);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(15)]
    [InlineData(30)]
    [InlineData(45)]
    public void A_file_that_was_cut_off_keeps_nothing(int length)
    {
        string file = Path.GetTempFileName();
        PileStore.Write(file, new Dictionary<UInt128, byte[]> { [7] = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] });
        // Shows that the whole file can be read, so that the empty result below is due to the cut.
        Assert.Equal((UInt128)7, Assert.Single(PileStore.Read(file)).Key);

        File.WriteAllBytes(file, File.ReadAllBytes(file)[..length]);
        Assert.Empty(PileStore.Read(file));
        File.Delete(file);
    }
}
