/*
 * Measures on the stage whether the previews of parts sit inside and in the middle of their
 * buttons, and whether each eye is shown in its own colour. Check turns the pieces of a preview
 * through all styles, Layers picks the layers that count, and Children lists what a clip holds.
 * The tabs are opened through ButtonTests.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class PreviewTests
{
    [Theory]
    [InlineData(Tab.Hair), InlineData(Tab.Face), InlineData(Tab.Clothes), InlineData(Tab.Other), InlineData(Tab.Weapon)]
    public void Every_style_lies_in_the_middle_of_its_button(object tab)
    {
        using var game = ButtonTests.At((Tab)tab);
        foreach (var part in PartCategory.All.Where(p => p.Tab == (Tab)tab))
        {
            string button = $"custombox.{part.NameInBox}bt";
            Check(part, "custombox." + part.PreviewClip, button);
            // Opens the picker after the row was checked, so the same styles are measured again on
            // its second tile.
            game.Tap(button);
            Check(part, "custombox.opencustom.itemx2", "custombox.opencustom.itemx2.itembt");
            game.Tap("custombox.opencustom.closebt");
        }

        void Check(PartCategory part, string preview, string button)
        {
            var room = game[button].As<DisplayObject>()!.getBounds(game.Stage);
            var pieces = Children(game[preview].As<MovieClip>()!).OfType<MovieClip>().Where(child => child.name!.StartsWith("itemx")).ToArray();
            for (int style = 1; style <= part.Highest; style++)
            {
                foreach (var piece in pieces) piece.gotoAndStop(style);
                // Blank layers are left out, as their empty boxes say nothing about the place.
                // Aggregate has no seed and throws on an empty sequence, so a style that draws
                // nothing at all fails too.
                var drawn = Layers(part, pieces).Select(layer => layer.getBounds(game.Stage)).Where(box => !box.isEmpty())
                    .Aggregate((all, box) => all.union(box));

                // Left plus right is twice the centre, hence the division by 2. A drawing 1 to the
                // side and 2 down gives differences of 2 and 4, a length of 4.47 and so 2.24,
                // which is still below 3.
                double off = double.Hypot(drawn.x + drawn.right - room.x - room.right, drawn.y + drawn.bottom - room.y - room.bottom) / 2;
                Assert.True(room.containsRect(drawn) && off < 3, $"{part.Name} {style} covers {drawn} of {room}");
            }
        }
    }

    [Fact]
    public void The_row_of_the_eyes_shows_each_in_its_own_colour()
    {
        using var game = TestGame.AtHome();
        (game["eye1color1"], game["eye2color1"]) = ("0x912020", "0x2A43AB");
        ButtonTests.Open(game, Tab.Face);
        // The expected numbers are the red bytes of the two colours set above: 0x91 from 0x912020
        // and 0x2A from 0x2A43AB.
        foreach (var (eye, red) in new[] { ("eye1", 0x91), ("eye2", 0x2A) })
        {
            string shown = "custombox.eyesshow.itemx." + eye;
            Assert.Equal((true, red), (game[shown + ".visible"].Truth, game[shown + ".c1.transform.colorTransform.redOffset"].Int));
        }
    }

    // without the patch that covers the sign for "none", and without the winks, which are hidden
    static IEnumerable<DisplayObject> Layers(PartCategory part, MovieClip[] pieces) =>
        pieces.SelectMany(Children).Skip(part.CanBeNone ? 1 : 0).Where(layer => layer.name is not ("wink1" or "wink2"));

    static IEnumerable<DisplayObject> Children(MovieClip clip) => Enumerable.Range(0, clip.numChildren).Select(i => clip.getChildAt(i));
}
