/*
 * Follows one character from slot 1 to slot 9 by way of a share code and the clipboard. It loads a
 * preset with a picture, makes its code, copies it, picks slot 9, then pastes, checks and applies
 * the code there. On the way it tries a code that is too long to copy and photographs the cover
 * shown during the work. WaitForWork separates the steps that depend on a finished code.
 */
namespace Plumiver.Tests;

public abstract partial class TourTests
{
    public sealed class Codes : TourTests
    {
        [Fact]
        public void Built_in_characters_slot_pages_and_a_code_through_the_clipboard()
        {
            game.GoHome();
            See("built-in presets", "rightbar.presetbtt", "pagepreset = 0");
            See("base", "custombox.presetbt1", "namex1 = base");
            // This preset carries the picture that gpvHasPics reports below, and its name is what
            // must turn up in slot 9.
            See("with a picture", "custombox.presetbt2", "namex1 = quennolt");
            See("first presets", "custombox.presetrightbt", "pagepreset = 1");

            Tap("rightbar.profilebt");
            Settle();
            Tap("gpzRuntime.gshEntry");
            See("share", "", "gpzRuntime.gpvHasPics = true");
            WaitForWork();

            // with a photo in it, a code is too long for other programs
            string longCode = Path.Combine(folder, "long code");
            File.WriteAllText(longCode, new string('A', 17_000_000));
            // The code is put straight into the runtime from a file; the text awaited after the
            // copy says that copying failed.
            game.Send("assign|gpzRuntime.gpvCode|bytes:" + longCode);
            Tap("gpzRuntime.gpvBody.codeArea.copy");
            game.WaitFor("gpzRuntime.gshStatus.text", "Не удалось скопировать код.");
            game.Program.AskInVain();
            game.WaitFor("X11 refused");

            // the cover shows for a few frames only: its picture is taken in the first
            game.Send("invoke|gpzRuntime|gpvMakeCode", "screen|" + Path.Combine(pictures, $"codes-{++seen:00}-busy.png"));
            WaitForWork();
            Tap("gpzRuntime.gpvBody.codeArea.copy gpzRuntime.gshDialog.close custombox.closebt");

            Tap("otherbts.slotsbt");
            game.WaitFor("gpzRuntime.gzsShown", "1");
            See("slot page", "gpzRuntime.gzsBar.nextPage leftbar.slotbt9", "gpzRuntime.gzsShown = 2", "slot = 9");
            Tap("leftbar.closebt rightbar.profilebt");
            Settle();
            Tap("gpzRuntime.gshEntry");
            WaitForWork();
            See("enter", "gpzRuntime.gshDialog.tab:enter gpzRuntime.gpvBody.paste", "gpzRuntime.gpvPreview = true");

            See("checked", "gpzRuntime.gpvBody.check", "gpzRuntime.gpvApplyReady = 1");
            WaitForWork();
            See("applied", "gpzRuntime.gpvApply", "namex9 = quennolt");
        }

        /// <summary>
        /// Looks at what follows the last marker in the log. With no marker yet, Split gives the
        /// whole log as one piece, and the wait goes on unless the log itself starts with
        /// "finished".
        /// </summary>
        void WaitForWork() => game.Program.WaitUntil("the cover to go", () => game.Log.Split("[code-work] ")[^1].StartsWith("finished"));
    }
}
