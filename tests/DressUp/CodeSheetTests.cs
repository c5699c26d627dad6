/*
 * Compares the code sheet, which writes a character as numbers, with the text that its buttons put
 * on the clipboard. One test copies the full sheet after setting a few known values. The other
 * gives the character a colour outside the palette and copies the colour scheme, where substitute
 * numbers have to appear.
 */
using System.Text.RegularExpressions;
using Plumiver.Player;

namespace Plumiver.Tests;

public class CodeSheetTests
{
    /// <summary>
    /// The order matters: the key at index i belongs to the field numx{i+1}, so pstan is field 17
    /// and pskinc field 53. A key added or moved here shifts the fields of those behind it.
    /// </summary>
    const string PresetKeys = """
        pgend pfron prear pback ppony pahog peyes ppupi pbrow pmout pblus pglas pacce phat pothe pheig pstan pshir ppant pbelt pglov
        pshoe pslee pcape pscar pwing ptail pweap pbwep pshie phairc peye1c peye2c ppup1c ppup2c pglasc paccec phatc pothec pshirc
        ppantc pbeltc pglovc pshoec psleec pcapec pscarc pwingc ptailc pweapc pbwepc pshiec pskinc phaira pglasa paccea phata pothea
        pshira ppanta pbelta pglova pshoea psleea pcapea pscara pwinga ptaila pweapa pbwepa pshiea ptrait pjob prelat phairf phairr
        """;

    static string Number(TestGame game, int n) => game[$"numshow.numx{n}.num.text"].Text!;

    [Fact]
    public void The_sheet_copies_all_that_it_shows()
    {
        using var game = TestGame.AtHome();
        (game["namex1"], game["stance1"], game["job1"]) = ("Mira", 305, 7);
        (game["haircolor1"], game["skincolor1"], game["haircoloracc1"]) = ("0x000000", "0x101010", "0x020202");
        game.Tap("otherbts.numbt");
        // Colours appear as palette numbers: the hair's 0x000000 is 121, the skin's 0x101010 is 50
        // and the hair accent's 0x020202 is 120. Pose 305 and job 7 are written as they are.
        Assert.Equal(["305", "121", "50", "7", "120"], new[] { 17, 31, 53, 73, 76 }.Select(n => Number(game, n)));

        game.Tap("numshow.copybt");
        // The key list is broken over lines, so it is split at any run of white space and not at
        // single spaces.
        var pairs = Regex.Split(PresetKeys, @"\s+").Select((key, i) => $"{key} = {Number(game, i + 1)};").ToArray();
        Assert.Equal(76, pairs.Length);
        Assert.Equal("pname = 'Mira';" + string.Concat(pairs), Platform.Current.GetClipboard());

        game.Tap("numshow.closebt");
        Assert.Equal((1, 1), (game["numopen"].Int, game["numshow.currentFrame"].Int));
    }

    [Fact]
    public void Mixed_colours_have_numbers_that_stand_in_for_them()
    {
        using var game = TestGame.AtHome();

        // nothing of an earlier opening may show through
        game.Tap("otherbts.numbt");
        game.Tap("numshow.closebt");
        // No swatch has this colour, so the sheet cannot look up a number and must fall back on
        // one chosen by attribute, such as 8 for the shirt and its second colour alike.
        foreach (var choice in ColourChoice.All) game[choice.Name + "1"] = "0x123456";
        game.Tap("otherbts.numbt");
        game.Tap("numshow.colorbt");

        Assert.Equal("1", Number(game, 53));
        Assert.Equal(
            "haircolor = 1;eyecolor = 2;pupilcolor = 2;shirtcolor = 8;pantscolor = 9;beltcolor = 10;glovescolor = 11;shoescolor = 12;" +
            "capecolor = 14;weaponcolor = 18;haircoloralt = 1;shirtcoloralt = 8;pantscoloralt = 9;beltcoloralt = 10;" +
            "glovescoloralt = 11;shoescoloralt = 1;capecoloralt = 14;weaponcoloralt = 18;fadecolor = 1;acccolor = 1;",
            Platform.Current.GetClipboard());
    }
}
