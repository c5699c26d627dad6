/*
 * Checks that presets, chosen by number, dress the right character and wear correctly. The tests
 * put a number into pickpreset, call presetgo, and read the attributes of the slot it was meant
 * for. On the life map npcload and the npcpresetx variables take that role. The last two tests go
 * through Presets.Numbers to compare the data with the figure's art and with fixcolor.
 */
using Plumiver.Game;

namespace Plumiver.Tests;

public class PresetTests
{
    [Fact]
    public void A_preset_dresses_the_slot()
    {
        using var game = TestGame.AtTitle();
        (game["slot"], game["pickpreset"], game["wingscolor3"]) = (3, "27", "0x123456");
        game.Call("presetgo");

        Assert.Equal("0xFFFFFF 0x000000 0xECA8FF 0xFFE5D4", string.Join(' ', "haircolor haircoloralt shirtcolor skincolor".Split(' ').Select(a => game[a + "3"])));
        Assert.Equal((1, 1, 0), (game["stance3"].Int, game["eyehigh3"].Int, game["eyewink3"].Int));

        // a number without a preset brings the last one again
        (game["slot"], game["pickpreset"]) = (4, 130);
        // Slot 4 must end up with the hair of slot 3, since 130 falls in the gap between 119 and
        // 151 and preset 27 was the last one worn.
        game.Call("presetgo");
        Assert.Equal(game["fronthair3"], game["fronthair4"]);

        // Unlike 130, the number 999 lies above the highest preset, 750, and must bring a plain
        // character with the name CharacterName.
        game["pickpreset"] = 999;
        game.Call("presetgo");
        Assert.Equal("CharacterName 99 0xABD9D7 0x8A8A8A 0x272727 0xFFE5D4",
            string.Join(' ', "namex gender haircolor haircolorfade haircoloracc skincolor".Split(' ').Select(a => game[a + "4"])));
    }

    [Theory]
    [InlineData(48, "eyehigh", "2")]
    [InlineData(320, "stance", "205")]
    [InlineData(426, "stance", "1")]
    [InlineData(438, "skincolor", "before")]
    [InlineData(469, "wingscolor", "before")]
    [InlineData(506, "beltcoloralt", "before")]
    [InlineData(1, "bg", "before")]
    public void Some_presets_are_special(int preset, string attribute, string expected)
    {
        using var game = TestGame.AtTitle();
        (game["pickpreset"], game[attribute + "1"]) = (preset, "before");
        // The attribute holds the text "before" when the preset is applied, so rows that expect
        // "before" prove that the preset leaves it alone.
        game.Call("presetgo");
        Assert.Equal(expected, game[attribute + "1"].ToString());
    }

    [Fact]
    public void On_the_life_map_presets_dress_both_who_live_there()
    {
        using var game = LifeGame.Enter();
        (game["npcload"], game["npcpresetx1"], game["npcpresetx2"]) = (1, 27, 48);
        // One call must dress both townspeople and leave npcload at 2. The player's own fronthair1
        // is expected at 304, so neither 129 nor 143 has leaked into it.
        game.Call("presetgo");
        Assert.Equal("129 143 2 304", $"{game["npcfronthair1"]} {game["npcfronthair2"]} {game["npcload"]} {game["fronthair1"]}");
    }

    [Fact]
    public void Everybody_can_be_dressed()
    {
        using var game = TestGame.AtHome();
        // The second range starts at 151 and has 600 numbers, so it ends at 750.
        Assert.Equal([.. Enumerable.Range(1, 119), .. Enumerable.Range(151, 600)], Presets.Numbers);

        var parts = FigurePart.All.Where(part => part.Frame != null).ToArray();
        foreach (int number in Presets.Numbers)
        {
            game["pickpreset"] = number;
            game.Call("presetgo");
            foreach (var part in parts)
            {
                // a number beyond the art would show its last frame
                var worn = game[part.Frame!.Key(1)];
                string clip = string.Join('.', part.Path);
                // Number 0 hides a part instead of choosing a frame, so there is nothing to
                // compare.
                if (worn != 0) Assert.Equal((number, clip, worn), (number, clip, game[$"char.char.{clip}.currentFrame"]));
            }
        }
    }

    [Fact]
    public void No_preset_changes_once_it_is_worn()
    {
        using var game = TestGame.AtHome();
        var who = MainTimeline.Current.Chosen;
        Assert.DoesNotContain(Presets.Numbers, number =>
        {
            game["pickpreset"] = number;
            game.Call("presetgo");
            // The copy keeps the attributes as the preset left them, while who goes on showing the
            // live record that fixcolor may change.
            var applied = who.Copy();
            game.Call("fixcolor");
            return CharacterRecord.All.Any(attribute => !who[attribute].Same(applied[attribute]));
        });
    }
}
