namespace Plumiver.Tests;

public partial class TourTests
{
    public sealed class Colours : TourTests
    {
        [Fact]
        public void Palette_and_adjust_window()
        {
            game.GoHome();
            See("body", "rightbar.bodybt", "custombox.gchFrameBuilt = 7");
            TapAt(810, 151);
            See("sliders", "", "custombox.gchPalItem = skin");
            See("presets", "custombox.gchTabPal", "custombox.gchPalTab = palette");
            TapAt(812, 21);

            See("hair", "rightbar.hairbt", "custombox.gchFrameBuilt = 11");
            TapAt(594, 361);
            See("wheel", "custombox.gcwTab custombox.gcwSquare", "custombox.gchPalItem = hair", "custombox.gchPalTab = wheel");
            TapAt(812, 21);
            TapAt(518, 81);
            See("adjust hair", "", "custombox.gchAdjustItem = fronthair");
            TapAt(812, 30);

            See("face", "rightbar.facebt", "custombox.gchFrameBuilt = 16");
            TapAt(456, 81);
            See("adjust eyes", "custombox.gchBrowStepButton", "custombox.gchAdjustItem = eyes", "custombox.gchBrowStep = 0.1");
        }

        // chips and adjust buttons are drawn by code, and no path leads to them
        void TapAt(int x, int y) => game.Send($"press|{x}|{y}", $"release|{x}|{y}");
    }
}
