/*
 * Keeps two sprites on the main timeline that take no mouse input: Backdrop, a page behind some
 * screens, and Overlay, which holds the glitter. ShowPageBackdrop puts the page in or takes it out
 * according to the map. Decorate compares map, tab and posing with what was drawn last, and has
 * DrawGlitter fill the overlay anew when one of them differs. Both sprites are made on first need,
 * and Remove drops them.
 */
namespace Plumiver.Game;

/// <summary>What the theme draws behind and above the screens: a pink page, and glitter for the edges.</summary>
sealed class Decoration(CustomiseScreen screen, Ornaments ornaments, Func<bool> isPosing) : Feature(screen)
{
    /// <summary>
    /// On this frame of custombox the glitter starts at x 408 instead of 260.
    /// </summary>
    const int BodyTab = 7;

    /// <summary>What the glitter was drawn for.</summary>
    (int Map, int Tab, bool Posing) decorated;

    [Names("gthOverlay")] public Sprite? Overlay;
    [Names("gthBackdrop")] public Sprite? Backdrop;

    /// <summary>Screens without a picture of their own stand before a pink page.</summary>
    [Names("gthPageBackdrop")]
    public void ShowPageBackdrop(int map)
    {
        const int Width = 850, Height = 421;
        if (map is not (Map.Games or Map.Options or Map.Prizes))
        {
            // Only taken off the display list; the drawing is kept for the next screen that needs
            // it.
            Backdrop?.Parent?.removeChild(Backdrop);
            return;
        }
        // getChildIndex below throws for a clip that isn't a direct child of game, so without
        // skitback in place nothing is added.
        if (game.skitback is not { } below || below.Parent != game) return;

        if (Backdrop == null)
        {
            Backdrop = new() { name = "gthPageBackdrop", mouseEnabled = false, mouseChildren = false };
            var g = Backdrop.graphics;
            Ornaments.FillAsPanel(g, 0, 0, Width, Height);
            g.drawRect(0, 0, Width, Height);
            g.endFill();
            for (int i = 0; i < 18; i++)
            {
                // Two rows of nine, by whole-number division: i = 10 gives column 1 and row 1, so
                // x = 120 and y = 347, with a star of radius 4.
                double x = i % 9 * 102 + 18, y = i / 9 * 270 + 77;
                ornaments.DrawStar(g, x, y, i % 3 + 3, 0.17);
                ornaments.DrawHeart(g, x + 24, y + 21, 3.5, 0.13);
            }
            ornaments.DrawSparkles(g, 0, 0, Width, Height, 9.7, 0.3, 0.12);
        }
        // Directly above skitback, and so beneath whatever lies over that clip.
        if (Backdrop.Parent != game) game.addChildAt(Backdrop, game.getChildIndex(below) + 1);
    }

    /// <summary>Draws the glitter when another screen or tab has come. It waits on the stage and doesn't show.</summary>
    internal void Decorate(int map)
    {
        // Without a custombox the tab counts as 1, which DrawGlitter treats as no tab open.
        var now = (map, game.custombox?.currentFrame ?? 1, isPosing());
        // An overlay that has lost its parent is put back and redrawn, even if the screen is the
        // same.
        if (Overlay?.Parent != null && decorated == now) return;

        // Must be set before DrawGlitter, which chooses by this field and gets no map of its own.
        decorated = now;
        Overlay ??= new() { name = "gthGlitter", mouseEnabled = false, mouseChildren = false, visible = false };
        if (Overlay.Parent == null) game.addChild(Overlay);
        // Without this the translucent shapes of the last screen would stay under the new ones.
        Overlay.graphics.clear();
        DrawGlitter(Overlay.graphics);
    }

    void DrawGlitter(Graphics g)
    {
        // The first match wins, so the three Home cases must keep their order: posing comes before
        // any tab, and the plain screen last. A map without a case leaves the overlay empty.
        switch (decorated)
        {
            case (Map.Home, _, Posing: true):
                Window(260, 47);
                break;
            case (Map.Home, Tab: > 1, _):
                // The strip runs from here to the right edge of the stage: 442 wide on the body
                // tab, 590 on the others.
                Window(decorated.Tab == BodyTab ? 408 : 260, 58);
                break;
            case (Map.Home, _, _):
                Strips((0, 0, 185, 26), (662, 0, 188, 26), (0, 421, 850, 79));
                Stars((8, 8, 3, 0.42), (177, 8, 2.2, 0.35), (670, 8, 2.7, 0.38), (842, 8, 3, 0.42), (844, 492, 2.8, 0.4));
                foreach (int x in (int[])[16, 170, 680, 833]) ornaments.DrawHeart(g, x, 9, 3.5, 0.55);
                DrawPearls(g, 5, 428);
                DrawPearls(g, 838, 428);
                break;
            case (Map.Games or Map.Options or Map.Prizes, _, _):
                Strips((0, 0, 850, 47), (0, 421, 850, 79));
                Stars((8, 8, 3.4, 0.45), (840, 8, 3.4, 0.4), (844, 492, 3, 0.4));
                break;
            case (Map.Studio, _, _):
                Strips((0, 0, 410, 60), (768, 0, 82, 60));
                Stars((414, 7, 2.5, 0.32), (844, 492, 2.8, 0.3));
                break;
            case (Map.Life, _, _):
                Strips((0, 0, 850, 45));
                Stars((6, 6, 3.4, 0.4), (840, 7, 3.5, 0.4));
                break;
        }

        void Window(double left, double head)
        {
            DrawStrip(g, left, 0, 850 - left, head);
            DrawBorderStars(g, left, 850);
        }

        void Strips(params ReadOnlySpan<(double, double, double, double)> strips)
        {
            foreach (var (x, y, width, height) in strips) DrawStrip(g, x, y, width, height);
        }

        void Stars(params ReadOnlySpan<(double, double, double, double)> stars)
        {
            foreach (var (x, y, radius, alpha) in stars) ornaments.DrawStar(g, x, y, radius, alpha);
        }
    }

    /// <summary>A strip of shade with a light upper edge.</summary>
    [Names("gthRect")]
    public void DrawStrip(Graphics g, double x, double y, double w, double h)
    {
        Ornaments.FillDown(g, x, y, w, h, [0xFFF1F8, 0xE993B9, 0xB94679], [0.1, 0.13, 0.18], [0, 155, 255]);
        g.drawRect(x, y, w, h);
        g.endFill();
        g.lineStyle(0.8, 0xFFF9FD, 0.34, true, "normal");
        // One pixel down, so that the line, 0.8 thick, lies inside the strip.
        g.moveTo(x, y + 1);
        g.lineTo(x + w, y + 1);
    }

    [Names("gthPearls")]
    public void DrawPearls(Graphics g, double x, double y)
    {
        g.beginFill(0xFFFFFF, 0.42);
        g.drawCircle(x, y, 0.9);
        g.drawCircle(x + 3.4, y + 1.6, 0.55);
        g.endFill();
    }

    [Names("gthBorderStars")]
    public void DrawBorderStars(Graphics g, double left, double right)
    {
        // Stars run down both sides 92 apart, on the left from y 68 to 436. Those on the right sit
        // 35 lower, and odd ones are larger, so the sides don't look mirrored.
        for (int i = 0; i < 5; i++)
        {
            double y = i * 92 + 68;
            int odd = i % 2;
            ornaments.DrawStar(g, left + 6, y, 0.9 * odd + 3, 0.45);
            ornaments.DrawStar(g, right - 6, y + 35, 0.8 * odd + 3.1, 0.4);
        }
        ornaments.DrawStar(g, left + 10, 8, 3.8, 0.55);
        ornaments.DrawStar(g, right - 10, 8, 3.5, 0.55);
        ornaments.DrawHeart(g, left + 18, 8, 3.2, 0.42);
        ornaments.DrawHeart(g, right - 18, 8, 3.2, 0.42);
    }

    internal void Remove()
    {
        // With the fields null, the next Decorate or ShowPageBackdrop builds its sprite afresh,
        // even for the same screen.
        Overlay?.Parent?.removeChild(Overlay);
        Backdrop?.Parent?.removeChild(Backdrop);
        Overlay = Backdrop = null;
    }
}
