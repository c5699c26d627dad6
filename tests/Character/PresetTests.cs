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
        game.Call("presetgo");
        Assert.Equal(game["fronthair3"], game["fronthair4"]);

        game["pickpreset"] = 999;
        game.Call("presetgo");
        Assert.Equal("CharacterName 99 0xABD9D7 0x8A8A8A 0x272727 0xFFE5D4",
            string.Join(' ', "namex gender haircolor haircolorfade haircoloracc skincolor".Split(' ').Select(a => game[a + "4"])));
    }

    [Fact]
    public void Everybody_can_be_dressed()
    {
        using var game = TestGame.AtHome();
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
                if (worn != 0) Assert.Equal((number, clip, worn), (number, clip, game[$"char.char.{clip}.currentFrame"]));
            }
        }
    }
}
