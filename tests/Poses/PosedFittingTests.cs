/*
 * Checks that adjusted items and own pictures end up in the right place on a posed character. One
 * test drags an item and nudges it with an arrow key, measuring its middle after each. The other
 * builds the same figure twice, with the picture put on before or after the pose and adjustments,
 * and compares the resulting boxes.
 */
using Plumiver.Engine;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>Fits and own pictures on a figure in a pose of its own.</summary>
public class PosedFittingTests
{
    const string Leaning = "{'body':{'r':15},'head':{'r':-25},'shoulder':{'r':20},'handx':{'fx':true},'thigh':{'r':-30,'z':5}}";

    [Theory]
    [InlineData("scarf", "scarf", "scarf")]
    [InlineData("cape", "cape", "cape")]
    [InlineData("hat", "hat", "head.head.hat")]
    [InlineData("shield", "cat:26", "shield.c1")]
    [InlineData("pants", "cat:14", "thigh.c1")]
    public void An_item_follows_the_pointer_and_the_arrows(string item, string button, string clip)
    {
        using var game = PainterTests.Dressed();
        game.Give(1, Leaning);
        game.OpenTab(item);
        game.TapNamed("gchAdjust_" + button);

        var part = game["char.char." + clip].As<DisplayObject>()!;
        var (x, y) = game.Middle(part);
        // Path points count from the press, not from each other, so the item ends 20 and 30 away
        // and not 30 and 25.
        game.Drag(new(x, y), (10, -5), (20, 30));
        Assert.Equal(x + 20, game.Middle(part).X, 0.5);
        Assert.Equal(y + 30, game.Middle(part).Y, 0.5);

        game.Press(Key.Right, Modifiers.Shift);
        game.Step();
        // Right has to mean right on the screen: x grows by 4 to 20 beyond the drag while y stays,
        // although the body leans.
        Assert.InRange(game.Middle(part).X, x + 24, x + 40);
        Assert.Equal(y + 30, game.Middle(part).Y, 0.5);
    }

    [Theory]
    [InlineData("cape")]
    [InlineData("weapon")]
    [InlineData("eyebrows")]
    public void A_picture_lies_the_same_whether_it_came_before_or_after_pose_and_adjustments(string item)
    {
        Assert.Equal(Place(pictureFirst: true), Place(pictureFirst: false));

        (double, double, double) Place(bool pictureFirst)
        {
            using var game = PainterTests.Dressed();
            if (pictureFirst) game.Wear(item);
            game.Give(1, Leaning);
            foreach (var key in SettingKey.All.Where(key => key.Kind != SettingKind.Text))
                MainTimeline.Current.Settings[1].Set(key, Side.Both, Adjustment.Neutral with { X = 7, Angle = 25, Size = 120 });
            game.Tap("rightbar.bodybt");
            if (!pictureFirst) game.Wear(item);

            Assert.Equal(0, game.ChangesWhileResting());
            // Rounding to whole units in the figure's coordinates keeps tiny numeric differences
            // between the two orders from counting.
            var box = game.Shown(PictureCategory.Named(item)!.Points[0].Key(1))!.getBounds(game.Figure);
            return (Math.Round(box.x), Math.Round(box.y), Math.Round(box.width));
        }
    }
}
