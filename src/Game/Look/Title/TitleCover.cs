namespace Plumiver.Game;

/// <summary>Covers the title until its pictures are painted: a pink sheet, the sky as soon as it is read, and a turning wheel.</summary>
sealed class TitleCover(CustomiseScreen screen, TitlePainting title, Assets assets) : Feature(screen)
{
    const int FramesOfGrace = 8, FramesToFade = 8;

    Sprite? cover;
    Shape? spinner;
    Bitmap? sky;
    double since;

    /// <summary>Frames since the title was ready.</summary>
    int settled;

    /// <summary>The title has been uncovered, and stays so until the player comes back to it.</summary>
    bool done;

    /// <summary>Runs before every picture that is drawn, also those between two steps of the game.</summary>
    public void Follow()
    {
        if (Platform.Current.IsMobile && game.fullscreenbt is { visible: true } button) button.visible = false;
        if (game.mapx != Map.Title && game.titlebg?.FindStage() == null && game.circleb?.FindStage() == null)
        {
            Remove();
            return;
        }
        if (done) return;

        if (cover == null) Build();
        ShowSky();
        DrawSpinner();
        if (cover!.Parent != game) game.addChild(cover);
        else if (game.getChildAt(game.numChildren - 1) != cover) game.setChildIndex(cover, game.numChildren - 1);

        settled = IsReady ? settled + 1 : 0;
        cover.alpha = 1 - Math.Max(0, settled - FramesOfGrace) / (double)FramesToFade;
        if (settled < FramesOfGrace + FramesToFade) return;
        Remove();
        done = true;
    }

    bool IsReady => title.IsPainted || !IsWaiting;

    /// <summary>Whether there is still hope for the title's pictures. Without one of them, the movie's own title shows.</summary>
    internal bool IsWaiting =>
        !assets.HasFailed && !done && (cover == null || Platform.Current.Milliseconds - since <= GameScope.LongestTitleWaitMs);

    internal void Remove()
    {
        cover?.Parent?.removeChild(cover);
        cover = null;
        spinner = null;
        sky = null;
        settled = 0;
        done = false;
    }

    void Build()
    {
        cover = new() { name = "gtsTitleCover", mouseEnabled = false, mouseChildren = false };

        // one pixel, stretched: as a drawing it would be millions of them, and hold up the film
        cover.addChild(new Bitmap(new BitmapData(1, 1, false, 0xE8A3CB)) { x = -400, y = -300, scaleX = 1650, scaleY = 1100 });
        var hole = new Shape();
        cover.addChild(hole);
        var g = hole.graphics;

        // the sky has a hole for the player's character: its ground shows already
        const double X = Measures.TitleHoleX, Y = Measures.TitleHoleY, Radius = 112;
        var ring = new Matrix();
        ring.createGradientBox(2 * Radius, 2 * Radius, 0, X - Radius, Y - Radius);
        g.beginGradientFill("radial", [0xFFF3FA, 0xFFC6E2, 0xD98BD8], [1, 1, 1], [0, 178, 255], ring);
        g.drawCircle(X, Y, Radius);
        g.endFill();
        since = Platform.Current.Milliseconds;
    }

    void ShowSky()
    {
        if (sky != null || assets.Picture("galaxy_base.png") is not { width: > 0 } bitmap) return;

        sky = new(bitmap, "auto", true) { name = "gtsTitleSky" };
        sky.SetMatrixFromScript(Assets.OverStage(bitmap));
        cover!.addChildAt(sky, 2);    // over ground and hole, under the spinner
    }

    /// <summary>Twelve squares in a ring; the brightest moves on, and those behind it fade.</summary>
    void DrawSpinner()
    {
        const int Squares = 12, StepMs = 83;
        const double Side = 7;
        if (spinner == null) cover!.addChild(spinner = new() { name = "gtsTitleSpinner" });

        int brightest = (int)(Platform.Current.Milliseconds / StepMs % Squares);
        var g = spinner.graphics;
        g.clear();
        for (int i = 0; i < Squares; i++)
        {
            int behind = (brightest - i + Squares) % Squares;
            var (sin, cos) = Math.SinCos(Math.Tau * i / Squares);
            g.beginFill(0xFFFFFF, 1 - 0.82 * behind / (Squares - 1));
            g.drawRect(425 + 27 * sin - Side / 2, 275 - 27 * cos - Side / 2, Side, Side);
            g.endFill();
        }
    }
}
