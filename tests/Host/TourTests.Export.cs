/*
 * Saves a character as a layered PSD through the export panel, then reads the file back and
 * compares its width with the one the game reports.
 */
using Plumiver.Game;

namespace Plumiver.Tests;

partial class TourTests
{
    public sealed class Export : TourTests
    {
        [Fact]
        public void A_character_is_saved_in_layers()
        {
            game.GoHome();
            See("buttons", "", "gchLayerExportPanel.visible = true", "gchLayerExportPanel.alpha = 1");

            string file = Path.Combine(folder, "layers.psd");
            // The answer to the file dialog is given before the button that asks for it is tapped.
            game.Send("pick|" + file);
            See("saved", "gchLayerExportPanel.gchExportPSD", "gpzRuntime.gchExportStatus.text = Сохранено");
            Assert.Equal(game.Probe("gpzRuntime.gchExportLast.width"), $"{PsdReader.Read(File.ReadAllBytes(file)).width}");
        }
    }
}
