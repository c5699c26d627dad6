/*
 * Calls the random buttons and handlers many times and checks what they may draw: item ranges,
 * shares of rare parts, matching colours, and that own pictures are taken off. The results are
 * random, so the tests look at ranges, at sums over many draws or at rules that hold for each
 * draw. Ranges turns the table in Girl into bounds, and the tab test compares snapshots of all
 * attributes of the first character.
 */
namespace Plumiver.Tests;

public class RandomLookTests
{
    /// <summary>Parts that are drawn at random, with their first and last item; 0 may stand for "none" beside it.</summary>
    const string Girl = """
        ahoge 1 47 fronthair 1 155 rearhair 1 127 backhair 1 83 ponytail 1 69
        | eyes 1 92 pupil 0 60 eyebrows 1 14 mouth 1 60 glasses 0 52 accessory 0 104
        | shirt 1 100 sleeves 0 66 pants 1 54 belt 0 65 gloves 0 35 shoes 0 54
        | hat 0 116 other 0 37 cape 0 39 scarf 0 75 wings 0 30 tail 0 64
        | weapon 0 187 backweapon 0 187 shield 0 24
        """;

    /// <summary>
    /// Reads the table three words at a time, so "ahoge 1 47" gives part ahoge from 1 to 47. Line
    /// ends and bars only separate, and a word missing anywhere would shift all entries after it.
    /// </summary>
    static (string Part, int First, int Last)[] Ranges(string text) =>
        [
            .. text.Split((char[])[' ', '\n', '|'], StringSplitOptions.RemoveEmptyEntries).Chunk(3)
                .Select(r => (r[0], int.Parse(r[1]), int.Parse(r[2]))),
        ];

    [Fact]
    public void Random_looks_stay_within_reason()
    {
        using var game = TestGame.AtHome();
        for (int i = 0; i < 60; i++)
        {
            // Draws for a boy and a girl in turn, 30 looks each.
            bool boy = i % 2 == 0;
            game["gender1"] = boy ? 2 : 1;
            game.Call("custombox.randomizer");
            foreach (var (part, first, last) in Ranges(Girl))
            {
                // Boys have their own ranges for four kinds of hair and never a ponytail; for the
                // other parts they share the table.
                var (low, high) = !boy ? (first, last) : part switch
                {
                    "fronthair" => (201, 309),
                    "rearhair" => (201, 264),
                    "backhair" => (1, 2),
                    "ponytail" => (0, 0),
                    _ => (first, last),
                };
                Assert.True(game[part + "1"].Int >= low && game[part + "1"].Int <= high, $"{part} is {game[part + "1"]}");
            }
            // A back weapon and a shield exclude each other, so at least one of them is 0 in each
            // look.
            Assert.True(game["backweapon1"] == 0 || game["shield1"] == 0);
        }
    }

    [Fact]
    public void A_new_look_leaves_no_own_picture_on()
    {
        using var game = TestGame.AtHome();
        // The trousers get two pictures in different places, so clearing just the first of a part
        // would not be enough.
        game.Wear("pants", attach: 0);
        game.Wear("pants", attach: 1);
        game.Wear("shirt");
        game.Call("custombox.randomizer");
        Assert.Empty(game.Library.Placements);
    }

    [Fact]
    public void Some_parts_are_rare()
    {
        // With 600 looks a share of 0.5 strays by about 0.02 as a standard deviation. The
        // tolerance of 0.08 is nearly four times that, so chance alone seldom fails the test.
        const int Looks = 600;
        (string Part, double Share)[] parts =
        [
            ("pupil", 0.75), ("glasses", 0.25), ("accessory", 0.25), ("hat", 0.5), ("wings", 0.5),
            ("weapon", 0.67), ("backweapon", 0.33), ("shield", 0.33),
        ];

        using var game = TestGame.AtHome();
        List<string> worn = [];
        for (int i = 0; i < Looks; i++)
        {
            game.Call("custombox.randomizer");
            // Adds a part's name once for each look that wears it, so counting the name gives the
            // number of looks.
            worn.AddRange(parts.Select(p => p.Part).Where(part => game[part + "1"] != 0));
        }
        Assert.All(parts, p => Assert.Equal(p.Share, worn.Count(part => part == p.Part) / (double)Looks, tolerance: 0.08));
    }

    [Theory]
    [InlineData("hair"), InlineData("face"), InlineData("clothes"), InlineData("other"), InlineData("weapon")]
    public void A_tab_shuffles_only_its_own(string name)
    {
        var tab = Enum.Parse<Tab>(name, ignoreCase: true);
        using var game = ButtonTests.At(tab);
        string[] own = [.. PartCategory.All.Where(p => p.Tab == tab).Select(p => p.Name)];

        var changed = ChangesBy($"random{name}bt");
        Assert.NotEmpty(changed);
        // The first argument is the larger set: what changed may be less than the tab's parts, but
        // nothing else.
        Assert.Subset(own.ToHashSet(), changed);

        changed = ChangesBy($"random{name}colbt");
        Assert.NotEmpty(changed);
        // Hair and eye are added because their colours carry names that no part begins with:
        // eye1color starts with "eye" but not with "eyes".
        Assert.All(changed, a => Assert.Contains(own.Append("hair").Append("eye"), part => a.StartsWith(part) && a.Contains("color")));

        HashSet<string> ChangesBy(string button)
        {
            // a random draw may bring what was there before, but not every time
            var before = Snapshot();
            HashSet<string> all = [];
            for (int i = 0; i < 10; i++)
            {
                game.Tap("custombox." + button);
                // Compares pairs of name and value, so an attribute counts once its value differs
                // from that before the first tap, and all gathers the names over ten draws.
                all.UnionWith(Snapshot().Except(before).Select(a => a.Name));
            }
            return all;
        }

        (string Name, string Value)[] Snapshot() => [.. CharacterRecord.All.Select(a => (a.Name, game[a.Name + "1"].ToString()))];
    }

    [Fact]
    public void No_own_picture_lies_over_what_was_drawn()
    {
        using var game = ButtonTests.At(Tab.Other);
        for (int i = 0; i < 8; i++)
        {
            // every other time, the dice say "none" again
            game["tail1"] = 0;
            game.Wear("tail");
            game.Tap("custombox.randomotherbt");
            // The picture must be gone even when the draw is 0 and the variable has not changed,
            // so its removal cannot hang on a change of value.
            Assert.Null(game.Library.At("char:1:23:0"));
        }
    }

    [Fact]
    public void Random_colours_match_where_they_should()
    {
        using var game = TestGame.AtHome();
        for (int i = 0; i < 30; i++)
        {
            game.Call("custombox.randomcolorizer");
            foreach (string alike in "eye1color=eye2color pupil1color=pupil2color shirtcolor=sleevescolor weaponcoloralt=shieldcoloralt".Split(' '))
                Assert.Equal(game[alike.Split('=')[0] + "1"], game[alike.Split('=')[1] + "1"]);
            // Three colours are excused; each other one must be found in the main palette under a
            // number from 1 to 108.
            Assert.All(CharacterRecord.All.Where(a => a.Name.Contains("color") && a.Name is not ("haircoloralt" or "haircolorfade" or "skincolor")),
                a => Assert.InRange(Palette.Main.Number(game[a.Name + "1"]), 1, 108));
        }
    }

    [Theory]
    [InlineData("randomcolorizer", "1=haircolor 2=haircoloralt 9=eye1color 10=eye2color 20=sleevescoloralt 39=tailcolor 42=shieldcoloralt")]
    [InlineData("randomclothescolbtx", "1=shirtcolor 3=sleevescolor 12=shoescoloralt")]
    public void Random_colours_are_noted_in_the_numbered_fields(string handler, string entries)
    {
        using var game = TestGame.AtHome();
        game.Call("custombox." + handler);
        // An entry such as 9=eye1color ties three values together: eye1color1 as worn,
        // randomcolor9 with the same colour, and randomcolorx9 with its number.
        foreach (string[] entry in entries.Split(' ').Select(entry => entry.Split('=')))
        {
            var (colour, number) = (game[entry[1] + "1"], game["custombox.randomcolorx" + entry[0]].Int);
            Assert.Equal(colour, game["custombox.randomcolor" + entry[0]]);
            // Number 109 stands for no colour and lies outside the main palette, so it is not
            // looked up there.
            Assert.Equal(colour, number == 109 ? Palette.None : Palette.Main.Colour(number));
        }
        Assert.Equal(2, game["maxgender"]);
    }
}
