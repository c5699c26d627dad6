using Plumiver.Game;
using Plumiver.Player;
using SkiaSharp;

namespace Plumiver.Tests;

/// <summary>What the studio's tests do with a game again and again.</summary>
static class StudioGame
{
    /// <summary>A new game in the studio with these characters on the scene; the last is selected.</summary>
    public static TestGame With(params int[] characters)
    {
        var game = TestGame.AtHome();
        game.Tap("bottombar.studiobt");
        foreach (int n in characters) game.Tap($"botx.bt{n}");
        return game;
    }

    extension(TestGame game)
    {
        public void TapAll(string paths)
        {
            foreach (string path in paths.Split(' ')) game.Tap(path);
        }

        /// <summary>The values at some paths or patterns of paths, with blanks between them.</summary>
        public string Values(string paths, string within = "") => string.Join(' ', Names.Expand(paths).Select(path => game[within + path]));

        public void Drag(double fromX, double fromY, double toX, double toY)
        {
            game.Press(fromX, fromY);
            game.Move((fromX + toX) / 2, (fromY + toY) / 2);
            game.Move(toX, toY);
            game.Release(toX, toY);
        }

        public int DepthOf(string child) => MainTimeline.Current.getChildIndex(game[child].As<DisplayObject>()!);

        public void ReturnAfterRestart()
        {
            game.GoHome();
            game.Tap("bottombar.studiobt");
        }

        /// <summary>What the window shows, once fades and the sparkles of the last press have gone.</summary>
        public byte[] Look()
        {
            string path = Path.Combine(Platform.Current.StorageDir, "look.png");
            game.Step(30);
            game.Screenshot(path);
            using var picture = SKBitmap.Decode(path);
            return picture.Bytes;
        }

        /// <summary>Where a picture lies on its atlas page may change how its pixels are rounded.</summary>
        public void AssertLooksLike(byte[] before) => Assert.InRange(before.Zip(game.Look(), (a, b) => Math.Abs(a - b)).Max(), 0, 4);

        public void SaveScene(int slot)
        {
            game["savemode"] = SceneSlots.Saving;
            game.TapAll($"topscene.savesbt savesgo.scenebt{slot} savesgo.confirmgo.yesbt");
            if (TestGame.Notice == null) game.Tap("savesgo.closebt");
        }

        public void LoadScene(int slot)
        {
            game["savemode"] = SceneSlots.Saving;
            game.TapAll($"topscene.savesbt savesgo.saveloadbt savesgo.scenebt{slot} savesgo.confirmgo.yesbt");
        }

        // ---- texts: their tools have no names, so they are tapped where they stand ----

        public void OpenTextEditor() => game.Tap(785, 89);

        /// <summary>It is painted, packed and written while the game goes on.</summary>
        /// <param name="meanwhile">Done as soon as the press is answered.</param>
        public void TapSavePng(Action? meanwhile = null)
        {
            game.Tap(785, 121);
            meanwhile?.Invoke();
            game.StepUntil(() => game["gpzRuntime.gstFile"].IsNothing);
        }

        public void TapNewText() => game.Tap(185, 416);
        public void TapApply() => game.Tap(320, 416);
        public void TapDelete() => game.Tap(456, 416);

        public void AddText(string text)
        {
            game.OpenTextEditor();
            game.TapNewText();
            game.Type(text);
            game.TapApply();
        }

        /// <summary>What the scene shows, the lowest first.</summary>
        public string[] Texts()
        {
            var layer = game["gpzRuntime.gstLayer"].As<Sprite>()!;
            return [.. Enumerable.Range(0, layer.numChildren).Select(i => ((TextField)layer.getChildAt(i)).text)];
        }
    }
}
