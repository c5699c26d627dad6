/*
 * Tours the studio: background, characters, poses, props, chat, saved scenes and the text tools.
 * It is one long path in which each step begins by closing what the step before opened. The
 * numbers in the later signs come from earlier choices, so a changed choice has to be followed
 * through to the end.
 */
namespace Plumiver.Tests;

partial class TourTests
{
    public sealed class Studio : TourTests
    {
        [Fact]
        public void Scene_panels_and_texts()
        {
            game.GoHome();
            See("empty", "bottombar.studiobt", "mapx = 22");
            See("backgrounds", "topscene.bgbt", "bgscenego.currentFrame = 2");
            // Characters 2, 7 and 5 join the scene, and the last one stays selected. That is why
            // the pose and the flip below are looked up as stance5 and sceneflip5.
            See("scene", "bgscenego.bgbt3 botx.bt2 botx.bt7 botx.bt5", "scenebg = 3", "sceneselectchar = 5");
            See("poses", "botx.poser.posebt posesgo.posebt6", "stance5 = 6");
            See("moving", "posesgo.closebt botx.poser.movebt editmodego.flipbt", "sceneflip5 = 2");
            See("props", "editmodego.closebt topscene.propsbt propsgo.propbt1", "proppick1 = 1");
            See("props below", "propsgo.godownbt", "propsgo.currentFrame = 3");

            See("chat", "propsgo.closebt topscene.chatbt", "chatscenego.currentFrame = 2");
            See("emotes", "chatscenego.chatx5.emotebt", "chatscenego.emotego.currentFrame = 2");
            See("line", "chatscenego.emotego.emotebt2 chatscenego.chatx2.chatbt", "chatscenego.starttype.currentFrame = 2");
            See("line colours", "chatscenego.starttype.bubblecolorbt", "chatscenego.starttype.coloropen.currentFrame = 2");
            Tap("chatscenego.starttype.coloropen.colorbt7 chatscenego.starttype.typex.typex");
            // Typed with the real keyboard; the text lands in scenechat2 because the line was
            // opened with the button of chatx2.
            game.Program.Press("H", "i", "Return");
            game.WaitFor("scenechat2", "Hi");

            See("question", "chatscenego.closebt topscene.savesbt savesgo.scenebt1", "savesgo.confirmgo.currentFrame = 2");
            // The three characters added above are counted in the first saved scene.
            See("saved scenes", "savesgo.confirmgo.yesbt", "savesgo.totalchars1 = 3");
            See("layouts", "savesgo.shipbt", "savesgo.currentFrame = 3");
            See("scene alone", "savesgo.shipbt3", "savesgo.currentFrame = 1");
            Tap("scenehider.hiderbt");

            // the tools have no names
            game.WaitFor("gpzRuntime.gstBar.visible", "true");
            game.Tap(785, 89);
            See("text editor", "", "gpzRuntime.gstBar.visible = false");
        }
    }
}
