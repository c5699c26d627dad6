/*
 * Writes a three-line skit in the editor, plays it, saves it, kills the program and checks in a
 * second one that the text survived. Open and Edit put "editor." before their paths, a name that
 * NameEditor must first give to the editor, and again after playback. Open also waits for the
 * panel it leads to, and its next call usually begins by closing that panel. Write types on the
 * real keyboard and waits for the member that receives the text.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

partial class TourTests
{
    public sealed class Skit : TourTests
    {
        [Fact]
        public void A_skit_is_written_played_and_saved_before_a_power_cut()
        {
            game.GoHome();
            See("tutorial", "otherbts.skitmakerbtt", "skittutorialgo.currentFrame = 2");
            NameEditor();
            See("empty", "skittutorialgo.closebt");

            Open("characters", "skit1.leftbt", "choosechar");
            // Both characters are chosen before anything else, since the second line below belongs
            // to character 2.
            Open("poses", "choosechar.char1.bt skit1.rightbt choosechar.char2.bt skit1.posebt1", "posego");
            Open("faces", "posego.posebt2 posego.closebt skit1.facebt1 facego.facebt7", "facego");
            Open("shots", "facego.savebt skit1.scenebt choosescene.normalbt choosescene.charx11.bt choosescene.leftcharbt", "choosescene");
            Open("backgrounds", "choosescene.savebt skit1.bgbt", "choosebg");
            Open("copy", "choosebg.bgbt7 copyfirstbt", "copy1st");
            Open("last line", "copy1st.confirmbt2 maxbt", "maxlinesgo");
            Open("new skit", "maxlinesgo.maxbt3 newskitbt", "newskitgo");
            Open("title", "newskitgo.cancelbt titlebt", "titlego");
            Edit("titlego.typebt");
            Write("The wheel", "skittitlem");

            Edit("skit1.chatbt1");
            Write("There you are", "skitchat1m1");
            Edit("skit2.chatbt2");
            Write("Is it safe", "skitchat2m2");
            Open("words", "skit3.chatbt1", "typego");
            Open("colours", "typego.bubblecolorbt", "typego.coloropen");
            Open("emotes", "typego.coloropen.colorbt7 typego.emotebt", "typego.emotego");
            Edit("typego.emotego.emotebt2");
            Write("Up we go", "skitchat1m3");
            See("editor", "");

            See("title card", "editor.startbt", "mapx = 24");
            See("playback", "", "titlescreengo.currentFrame = 1");
            See("last line played", "makergo.snextbt makergo.snextbt", "chars.char1.char.emote.visible = true");
            // The third tap goes past the last line, which ends playback and leads back to the
            // editor.
            Tap("makergo.snextbt");
            game.WaitFor("mapx", "23");

            // The name was given to the child that was there before playback, so it is given anew.
            NameEditor();
            Edit("savebt");
            string store = Path.Combine(folder, "store", "#SharedObjects", "VimbrelPC.swf", "redararevuz10.sol");
            // The kill must not come before the text is in the file, or the second run would have
            // nothing to find.
            game.Program.WaitUntil("the skit on the disk", () => Amf3.ReadSol(store)["skitchat1m3"] == "Up we go");
            // KILL leaves the program no chance to save on its way out, so what the next run reads
            // was already stored.
            game.Program.End("KILL");

            // The same folder and data give the second program the first one's store. It is
            // disposed at the end of the test, before Dispose deletes the folder.
            using var again = new DrivenGame(folder, Path.Combine(folder, "data"), "again");
            again.GoHome();
            again.Tap("otherbts.skitmakerbtt");
            again.WaitFor("skitchat2m2", "Is it safe");
        }

        // it has no name of its own, and is the lowest child of its frame
        void NameEditor() => game.Send("invoke||getChildAt|0", "assign|editor|@result");

        void Edit(string buttons) => Tap(string.Join(' ', buttons.Split(' ').Select(button => "editor." + button)));

        void Open(string screen, string buttons, string panel)
        {
            Edit(buttons);
            See(screen, "", $"editor.{panel}.currentFrame = 2");
        }

        /// <summary>With the real keyboard.</summary>
        void Write(string text, string member)
        {
            // Space and Return go by key names, the letters as themselves. Return ends the entry,
            // and only then is the text awaited.
            game.Program.Press([.. text.Select(letter => letter == ' ' ? "space" : $"{letter}"), "Return"]);
            game.WaitFor(member, text);
        }
    }
}
