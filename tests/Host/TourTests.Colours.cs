/*
 * Tours the colour palette and the adjust window on the body, hair and face tabs. Some of the
 * controls are tapped by stage position, so the See after such a tap has no buttons and only waits
 * for the value that proves the tap hit.
 */
namespace Plumiver.Tests;

public partial class TourTests
{
    public sealed class Colours : TourTests
    {
        [Fact]
        public void Palette_and_adjust_window()
        {
            game.GoHome();
            // The tap below goes to a bare position, so the tab's frame has to be built first; the
            // hair and face tabs wait for 11 and 16 in the same way.
            See("body", "rightbar.bodybt", "custombox.gchFrameBuilt = 7");
            game.Tap(810, 151);
            See("sliders", "", "custombox.gchPalItem = skin");
            See("presets", "custombox.gchTabPal", "custombox.gchPalTab = palette");
            game.Tap(812, 21);

            See("hair", "rightbar.hairbt", "custombox.gchFrameBuilt = 11");
            game.Tap(594, 361);
            See("wheel", "custombox.gcwTab custombox.gcwSquare", "custombox.gchPalItem = hair", "custombox.gchPalTab = wheel");
            game.Tap(812, 21);
            game.Tap(518, 81);
            // The item named here is the only proof that the tap at 518, 81 hit the front hair.
            See("adjust hair", "", "custombox.gchAdjustItem = fronthair");
            game.Tap(812, 30);

            See("face", "rightbar.facebt", "custombox.gchFrameBuilt = 16");
            game.Tap(456, 81);
            See("adjust eyes", "custombox.gchBrowStepButton", "custombox.gchAdjustItem = eyes", "custombox.gchBrowStep = 0.1");
        }
    }
}
