/*
 * Gives one character a hat, colours, an eye adjustment and a pose, then checks that it is drawn
 * alike after slot swaps, from its code, after a restart, in the studio, in a skit and in saved
 * photos. The drawing kept in first is the reference for Same, while SameInPhoto compares a saved
 * PNG with a fresh drawing of the figure on screen. The steps build on the slots and screens left
 * by earlier ones, so their order matters.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>The tools meet: what they have done to a character shows wherever it goes.</summary>
public class OneLookTests
{
    [Fact]
    public void A_character_with_picture_colour_adjustment_and_pose_looks_the_same_everywhere()
    {
        using var game = TestGame.AtHome();
        var plain = Look(game, "char.char");
        game["shirtcolor1"] = "0x12AB9F";
        MainTimeline.Current.Settings[1].Set(SettingKey.Outline("hair"), "0xFF0000");
        MainTimeline.Current.Settings[1].Set(SettingKey.Eyes, Side.Left, Adjustment.Neutral with { Y = -8, Size = 140 });
        game.Give(1, "{'shoulder':{'x':0,'y':0,'r':70},'head':{'x':0,'y':0,'r':-15}}");
        game.Wear("hat");
        // Two drawings in a row that agree show that the look has settled. A reference taken
        // earlier could fail the later comparisons.
        game.Await(() => Differ(Look(game, "char.char"), Look(game, "char.char")) == 0);
        var first = Look(game, "char.char");
        // Without this, a character that ignored all the settings would pass everything below. The
        // bitmap has 168,000 pixels.
        Assert.True(Differ(plain, first) > 5000);

        // The character goes from slot 1 to 12 and later from 12 to 2, where Shows looks for it.
        Swap(1, 12);
        game.Call("gpzRuntime.gzsGo", 2);
        game.Call("gpzRuntime.gzsGo", 1);
        Swap(12, 2);
        Shows(2, "after swaps and a change of page");

        Assert.True(game.Import(Sharing.Features.Codes.Export(2, withPics: true), slot: 3));
        Shows(3, "from its code");

        game.Restart();
        game.GoHome();
        Shows(3, "after a restart");
        SameInPhoto("char.char", () => game.Tap("otherbts.savebt"));

        game.TapAll("bottombar.studiobt botx.bt3");
        Same("char3.char", "in the studio");
        SameInPhoto("char3.char", () => game.TapSavePng());

        game.Tap("topscene.homebt");
        game.EnterSkitMaker();
        game.SetLine(1, "scene=1 char1=3");
        game.PlayFrom(1);
        Same("chars.char1.char", "in a skit");

        void Swap(int one, int other)
        {
            (game["firstpick"], game["secondpick"]) = (one, other);
            game.Call("switcharoo");
        }

        void Shows(int slot, string when)
        {
            game["slot"] = slot;
            game.Call("updatechar");
            Same("char.char", when);
        }

        // pictures are decoded and recoloured by other threads
        void Same(string figure, string where)
        {
            // Kept outside the loop so that the last count reaches the message. The sleeps grow by
            // 5 ms a try, to just under 25 seconds in all.
            int differing = 0;
            for (int tries = 0; tries < 100 && (differing = Differ(first, Look(game, figure))) > 0; tries++) Thread.Sleep(5 * tries);
            Assert.True(differing == 0, $"{differing} pixels differ {where}");
        }

        void SameInPhoto(string figure, Action takePhoto)
        {
            game.Step(30);    // the fade into the screen has ended
            var shown = game[figure].As<DisplayObject>()!;
            var inPhoto = shown.WorldMatrix();
            // The photo is three times the stage's 850 by 500, so position and size must both grow
            // by three to meet the same pixels.
            inPhoto.scale(3, 3);
            var alone = new BitmapData(2550, 1500, true, 0);
            alone.draw(shown, inPhoto, smoothing: true);

            // Answers the file dialog in advance, so it must be set before the photo is taken.
            string file = FileReference.NextPick = Path.Combine(Platform.Current.StorageDir, figure + ".png");
            takePhoto();
            var photo = BitmapData.Of(Platform.Current.DecodeImage(File.ReadAllBytes(file))!);

            // only where the figure covers what lies behind it
            int[] differences = [.. DrawnStage.Differences(alone, photo).Where((_, i) => alone.Px[i] >> 24 == 0xFF)];
            // No differences among no pixels would pass too, so the figure must cover enough of
            // them.
            Assert.True(differences.Length > 50_000);
            Assert.Equal(0, differences.Count(difference => difference > 16));
        }
    }

    static int Differ(BitmapData one, BitmapData other) => DrawnStage.Differences(one, other).Count(difference => difference > 16);

    /// <summary>The figure without its name tag, whatever size and direction its screen gives it.</summary>
    static BitmapData Look(TestGame game, string figure)
    {
        game.Step(2);
        // The tag is hidden on the live figure and isn't shown again.
        game[figure + ".chatx.visible"] = false;
        var bitmap = new BitmapData(400, 420, true, 0);
        bitmap.draw(game[figure].Object, new(1, 0, 0, 1, 200, 400), smoothing: true);
        return bitmap;
    }
}
