/*
 * Imports a picture of each supported kind as clothing, visits the pages of the picture window,
 * then imports one more as a background. Import and SeePage both go through TapAt, because the
 * buttons are known only by position, and then wait for a value in the game that shows the tap
 * worked. The imports add up in one list, so their order and number matter to the later checks.
 */
using System.Text;

namespace Plumiver.Tests;

partial class TourTests
{
    public sealed class OwnPictures : TourTests
    {
        const string Mode = "gpzRuntime.gpaMode", Imported = "gpzRuntime.gpaData.assets.length";

        // no path leads to these buttons: their middles on the stage
        static readonly (int X, int Y) ImportButton = (486, 29), Library = (597, 29), Fit = (703, 29), Help = (420, 29),
            Recolour = (766, 395), Back = (815, 86), SceneImport = (370, 29);

        [Fact]
        public void Files_of_each_kind_are_imported_fitted_and_coloured()
        {
            game.GoHome();
            See("header", "rightbar.clothesbt custombox.shirtbt", "gpzRuntime.gpaCat = 12");
            SeePage("empty library", Library, "library");

            (string Name, byte[] Bytes)[] files =
            [
                ("photo.jpg", SamplePictures.Jpeg()), ("layers.psd", SamplePictures.Psd()),
                ("drawing.svg", Encoding.UTF8.GetBytes(SamplePictures.Svg)), ("disc.png", SamplePictures.Png(256)),
            ];
            // Index counts from 0, so the first import must bring the list to 1 and the last to 4.
            foreach (var (before, (name, bytes)) in files.Index()) Import(ImportButton, name, bytes, before + 1);
            See("cells", "", "gpzRuntime.gpaGridPage = 6");

            SeePage("library", Library, "library");
            SeePage("fit", Fit, "adjust");
            SeePage("colours", Recolour, "colors");
            SeePage("help", Help, "help");
            TapAt(Back);
            // The row says PNG because disc.png is the last of the four imports; reordering the
            // files changes this text.
            See("row", "custombox.opencustom.closebt", "custombox.shirttxt.text = Shirt · PNG");

            Tap("custombox.closebt otherbts.bgbt");
            game.WaitFor("gpzRuntime.gpaCat", "27");
            // The background joins the same list as the clothes, so the count goes on to 4 + 1 =
            // 5.
            Import(SceneImport, "sky.png", SamplePictures.Png(256), files.Length + 1);
            See("background", "", $"{Mode} = adjust");
        }

        /// <summary>
        /// Puts the file in the tour's folder and names it as the next pick before tapping, so that
        /// the dialog has its answer. Waiting for the count keeps the next import from starting too
        /// early.
        /// </summary>
        void Import((int, int) button, string name, byte[] bytes, int count)
        {
            string path = Path.Combine(folder, name);
            File.WriteAllBytes(path, bytes);
            game.Send("pick|" + path);
            TapAt(button);
            game.WaitFor(Imported, $"{count}");
        }

        void SeePage(string screen, (int, int) button, string mode)
        {
            // Tapped here and not in See, which takes only named buttons; See then gets none and
            // just waits for the mode.
            TapAt(button);
            See(screen, "", $"{Mode} = {mode}");
        }

        void TapAt((int X, int Y) place) => game.Tap(place.X, place.Y);
    }
}
