/*
 * Dresses a figure in pictures inside a running TestGame and checks which layers of its body parts
 * are then visible, where they lie and how they are tinted. A test sets item attributes such as
 * hat1 and runs updatechar, or calls Wear to put a picture on, and reads the outcome through
 * Showing, Shown or ColourOf. A change made directly to the library or to a placement reaches the
 * layers only after a Step. Recolouring and decoding may finish later, so those tests use Await
 * with a condition. Later tests look at the figure at rest: how much it changes, what it keeps in
 * memory and how soon it shows a new state.
 */
using System.Runtime.CompilerServices;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class PicturePainterTests
{
    /// <summary>
    /// The last two numbers of a placement key return in the name of its layer: char:1:18:0 is
    /// drawn as gchPNG_18_0.
    /// </summary>
    const string Figure = "char.char", Head = Figure + ".head.head", Hat = "char:1:18:0";

    /// <summary>
    /// Gives the names of the visible children in the order of Kids, so tests can ask for the last
    /// one as well as for exact lists.
    /// </summary>
    static string[] Showing(TestGame game, string part) =>
        [.. game[$"{Figure}.{part}"].As<DisplayObjectContainer>()!.Kids.Where(layer => layer.visible).Select(layer => layer.name)];

    [Fact]
    public void A_picture_on_an_empty_hat_gives_way_to_what_is_chosen()
    {
        using var game = TestGame.AtHome();
        game["hat1"] = 0;
        game["hat2"] = 5;
        game.Call("updatechar");
        game.Wear("hat");
        Assert.True(game[Head + ".hat.visible"].Truth);

        // The second slot has hat2 = 5 and no picture, so its built-in layer c1 must be visible
        // again; otherwise the picture's hiding of c1 would have leaked into this slot.
        game.Tap("leftbar.slotbt2");
        Assert.True(game[Head + ".hat.visible"].Truth);
        Assert.Contains("c1", Showing(game, "head.head.hat"));

        game.Tap("leftbar.slotbt1");
        Assert.Equal(["gchPNG_18_0"], Showing(game, "head.head.hat"));

        // A new built-in value under a worn picture takes the placement out of the library, not
        // just out of sight. Before this hat1 was 0, so c1 appearing proves that the chosen hat is
        // drawn.
        game["hat1"] = 3;
        game.Call("updatechar");
        game.Step(2);
        Assert.Null(game.Library.At(Hat));
        Assert.True(game[Head + ".hat.visible"].Truth);
        Assert.Contains("c1", Showing(game, "head.head.hat"));
    }

    [Fact]
    public void One_picture_replaces_a_whole_garment_but_neither_the_legs_nor_the_other_pupil()
    {
        using var game = TestGame.AtHome();
        game["pupil1"] = 1;
        game.Call("updatechar");
        // Point 1 of the shirt hangs in the belt. The body must still lose its own shirt layers,
        // and the belt may show nothing but the picture.
        game.Wear("shirt", attach: 1);
        game.Wear("pants", attach: 4);
        game.Wear("pupil");

        Assert.Empty(Showing(game, "body.shirt"));
        Assert.Equal(["gchPNG_12_1"], Showing(game, "belt.shirt"));
        // The thigh keeps its skin while the built-in trousers on it are hidden, although the
        // picture at point 4 hangs elsewhere.
        Assert.Equal(["skinc"], Showing(game, "thigh"));
        Assert.False(game[Head + ".eyes.eye1.pupil.visible"].Truth);
        Assert.True(game[Head + ".eyes.eye2.pupil.visible"].Truth);

        // it hangs in the head, and still lies on its pupil
        var pupil = PictureGame.Middle(game[Head + ".eyes.eye1.pupil"].As<DisplayObject>()!);
        var picture = PictureGame.Middle(game.Shown("char:1:7:0")!);
        Assert.Equal(pupil.X, picture.X, 0.5);
        Assert.Equal(pupil.Y, picture.Y, 0.5);

        // winking, blank and closed eyes
        foreach (var (attribute, value, shows) in new[] { ("eyewink1", 6, false), ("eyewink1", 0, true), ("eyes1", 50, true), ("eyes1", 31, false) })
        {
            // The four cases share one game and build on each other: wink 6 hides the picture, 0
            // brings it back, eyes 50 leaves it and 31 hides it again. It can only come back
            // because hiding does not remove the placement.
            game[attribute] = value;
            game.Call("updatechar");
            game.Step();
            Assert.Equal(shows, game.Shown("char:1:7:0") != null);
        }
    }

    [Fact]
    public void Hips_that_neither_trousers_nor_a_picture_cover_wear_underwear()
    {
        using var game = TestGame.AtHome();
        Assert.DoesNotContain("underwear", Showing(game, "body"));
        // A picture at point 0 alone hides the built-in trousers but leaves the hips bare, so
        // underwear appears. Adding one at point 4 covers them.
        game.Wear("pants");
        Assert.Contains("underwear", Showing(game, "body"));
        game.Wear("pants", attach: 4);
        Assert.DoesNotContain("underwear", Showing(game, "body"));
    }

    [Fact]
    public void Trousers_of_one_picture_lie_on_the_hips_and_stay_on_their_thigh()
    {
        using var game = TestGame.AtHome();
        game["stance1"] = 10;
        game.Call("updatechar");
        game.Wear("pants");
        var picture = game.Shown("char:1:14:0")!;
        // The last child is drawn on top, so the trousers lie over everything else visible in the
        // body.
        Assert.Equal("gchPNG_14_0", Showing(game, "body")[^1]);
        var (x, y) = PictureGame.Middle(picture);

        // one of several keeps its place below the hips
        game.Wear("pants", attach: 4);
        // With a second trousers picture on, the first moves from the body into the thigh. Its
        // middle must stay within 0.1, so the change of parent has to convert its position.
        Assert.Equal("thigh", picture.Parent!.name);
        Assert.Equal(x, PictureGame.Middle(picture).X, 0.1);
        Assert.Equal(y, PictureGame.Middle(picture).Y, 0.1);
    }

    [Fact]
    public void The_built_in_beret_takes_the_colours_of_the_hat()
    {
        using var game = TestGame.AtHome();
        game.Call("gpzRuntime.gzpZelmImport", 1);
        game.Await(() => game.Shown(Hat) != null);

        game["hatcolor1"] = "0x20A040";
        // The tint is awaited because it need not be ready when the attribute is set. The
        // comparison is exact here, unlike the AssertNear used for other pictures.
        game.Await(() => game.ColourOf(Hat) == 0x20A040);
    }

    [Fact]
    public void Eyebrow_pictures_show_in_place_of_the_two_halves()
    {
        using var game = TestGame.AtHome();
        game.Wear("eyebrows");
        var head = game[Head].As<MovieClip>()!;
        // The picture is a direct child of the head, beside the container of the two halves, so
        // hiding that container does not hide the picture too.
        Assert.Same(head, game.Shown("char:1:9:0")!.Parent);
        Assert.False(head.getChildByName(BrowPainter.SplitName)!.visible);

        game.Library.TakeOff("char:1:9:0");
        game.Step();
        Assert.True(head.getChildByName(BrowPainter.SplitName)!.visible);
    }

    [Fact]
    public void The_visible_part_of_new_glasses_fills_their_box()
    {
        using var game = TestGame.AtHome();
        var bitmap = new BitmapData(800, 200, true, 0);
        // Only the right half is opaque, so its middle is at x = 600 while that of the bitmap is
        // at 400. The bitmap's centre must therefore lie 200 scaled pixels left of the target:
        // -12.5 - 200 * 0.2455 = -61.6. The opaque part has the full height, so CentreY needs no
        // shift.
        bitmap.fillRect(new(400, 0, 400, 200), 0xFF000000);

        var fit = game.Pictures.Defaults.Settle(Placement.New("wide", 10), PictureCategory.Glasses, new Shape(), PictureBitmap.Of(bitmap));
        Assert.Equal(0.2455, fit.Scale, 4);
        Assert.Equal(-12.5 - 200 * fit.Scale, fit.CentreX, 4);
        Assert.Equal(-8.5, fit.CentreY, 4);
    }

    [Fact]
    public void A_figure_with_a_picture_at_every_point_rests()
    {
        using var game = TestGame.AtHome();
        game.OpenTab("hat");
        // The plain figure sets the measure: pictures at all points may not add a single change
        // while nothing happens.
        long plain = game.ChangesWhileResting();
        foreach (var category in PictureCategory.OnFigure)
            foreach (var point in category.Points) game.Wear(category.Attribute!.Name, point.Index);
        Assert.Equal(plain, game.ChangesWhileResting());

        game.Tap("custombox.hatbt");
        game.Pictures.Grid.Host!.TurnTo(6);
        // With the picker open fewer changes than the plain count are allowed too, so this is a
        // range and not an equality.
        Assert.InRange(game.ChangesWhileResting(), 0, plain);
        game.Act("adjust");
        Assert.InRange(game.ChangesWhileResting(), 0, plain);
    }

    [Fact]
    public void A_large_picture_keeps_its_tint_until_the_last_colour_is_ready()
    {
        using var game = TestGame.AtHome();
        game["hatcolor1"] = "0x20A040";
        game.Wear("hat", side: 600);
        game.Await(() => game.Shown(Hat) != null);

        game["hatcolor1"] = "0x802080";
        // Painting at once, without a Step or an Await, catches the moment when the new tint is
        // not ready. The earlier green must stay instead of the untinted picture.
        game.Pictures.Painter.Paint(game[Figure].As<DisplayObject>(), 1);
        PictureGame.AssertNear(0x20A040, game.ColourOf(Hat));

        game["hatcolor1"] = "0x2050C0";
        // The threshold tells the last colour from both earlier ones: its blue is C0, while the
        // first has 40 and the skipped one 80. Stopping at the skipped colour would never meet the
        // condition.
        game.Await(() => (game.ColourOf(Hat) & 255) > 0xB0);
        PictureGame.AssertNear(0x2050C0, game.ColourOf(Hat));
    }

    [Fact]
    public void A_tint_goes_with_its_placement()
    {
        using var game = TestGame.AtHome();
        var tint = WornTint(game);
        game.Library.TakeOff(Hat);
        // The steps let the figure drop the layer that was taken off; a reference left there would
        // keep the tint alive through the collection.
        game.Step(2);

        GC.Collect();
        Assert.False(tint.IsAlive);
    }

    [Fact]
    public void A_resting_figure_shows_a_change_of_its_picture_in_the_next_step()
    {
        using var game = TestGame.AtHome();
        var placed = game.Wear("hat");
        game.Step(48);
        // Wear returns a live placement, so setting its adjustment changes what the library holds.
        // The 48 steps before it bring the figure to rest, and one step must be enough to wake it.
        placed.Adjustment = Adjustment.Neutral with { Angle = 90 };
        game.Step();
        Assert.Equal(90, game.Shown(Hat)!.rotation, 0.01);
    }

    [Fact]
    public void A_resting_figure_shows_a_picture_that_was_read_anew_in_the_next_step()
    {
        using var game = TestGame.AtHome();
        game.Wear("hat", side: 600);
        game.Step(48);

        // in a crowd there is less room for each
        var decoded = game.Library.Decoded;
        decoded.Budget = 0;
        decoded.Trim();
        // A budget of 0 forces the 600 pixel image out, and it is read again at a smaller size.
        // The figure must then swap its bitmap, though neither placement nor attributes have
        // changed.
        game.Await(() => decoded.Image("png1")!.W < 600);
        game.Step();
        Assert.Equal(decoded.Image("png1")!.W, ((Bitmap)game.Shown(Hat)!.getChildAt(0)).bitmapData!.W);
    }

    /// <summary>
    /// Only the weak reference leaves this method. Were it inlined, the caller's frame could hold
    /// the tint itself and the collection would not free it.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference WornTint(TestGame game) => new(game.Pictures.Colours.Tinted(game.Wear("hat")));
}
