/*
 * Writes small font files with FontWriter, opens them with FontBank and checks which faces are
 * kept, which one answers a request and how wide its characters are. Both tests share a temporary
 * file path, which Dispose deletes after each test.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public sealed class FontTests : IDisposable
{
    readonly string path = Path.GetTempFileName();
    readonly PlainPlatform platform = PlainPlatform.Start();

    public void Dispose() => File.Delete(path);

    [Fact]
    public void Faces_read_back_and_are_found_by_family_and_style()
    {
        // Faces are numbered from 1 as they are written. Numbers 1 to 3 are all plain "Plain", and
        // 2 wins with two glyphs.
        var fonts = new FontWriter();
        fonts.Face("Plain", ascent: 0.75f, descent: 0.25f).Glyph('a', 0.5f, [(0, -0.5f), (0.25f, 0), (0, 0)]);
        fonts.Face("Plain").Glyph('a', 9).Glyph('b', 0.25f);
        fonts.Face("Plain").Glyph('c', 9);
        fonts.Face("Plain", bold: true).Glyph('a', 0.6f);
        fonts.Face("Heavy Bold").Glyph('a', 0.7f);
        fonts.Face("Only", bold: true, italic: true).Glyph('a', 0.8f);
        fonts.Save(path);
        using var bank = new FontBank(path);

        // of the three plain ones, the fullest
        Assert.Equal([2, 4, 5, 6], bank.Faces.Select(f => f.Id));
        // Glyph widths are for size 1: 0.25 at size 10 gives 2.5.
        Assert.Equal(2.5f, bank.Advance("Plain", false, false, 10, 'b'));
        Assert.Equal(6, bank.Advance("Plain", true, false, 10, 'a'));
        // Bold "Heavy" is found under the family name "Heavy Bold", but a plain request for it
        // finds nothing.
        Assert.Equal(7, bank.Advance("Heavy", true, false, 10, 'a'));
        Assert.Equal(8, bank.Advance("Only", true, true, 10, 'a'));
        Assert.Null(bank.Face("Heavy", false, false));

        // no face has these: the engine's font measures what it draws, and no machine measures the rest in its own way
        float Advance(char c) => bank.Advance("None", false, false, 10, c);
        Assert.True(Advance('Ш') > 2 * Advance('i'));
        Assert.Equal([0f, 5, 10, 10, 0], "\tא愛✨\uFE0F".Select(Advance));
    }

    [Fact]
    public void A_missing_or_damaged_file_leaves_the_game_without_fonts_of_its_own()
    {
        var fonts = new FontWriter();
        fonts.Face("Plain").Glyph('a', 0.5f, [(0, -0.5f), (0.25f, 0), (0, 0)]);
        fonts.Save(path);
        // One byte short is enough to refuse the whole file, with a single line to the platform.
        // Measuring still works, by the engine's own font.
        File.WriteAllBytes(path, File.ReadAllBytes(path)[..^1]);

        using var bank = new FontBank(path);
        Assert.Empty(bank.Faces);
        Assert.Equal(9.05f, bank.LineMetrics("Plain", false, false, 10).Ascent, 4);
        Assert.Single(platform.Lines);
        Assert.Empty(new FontBank(path + ".none").Faces);
    }
}
