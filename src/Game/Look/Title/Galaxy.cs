using static System.Math;

namespace Plumiver.Game;

/// <summary>What lives in the title's sky: mist, stars and feathers that move over the painting, and friends in front of them.</summary>
sealed class Galaxy(CustomiseScreen screen, TitlePainting title, Assets assets) : Feature(screen)
{
    const double StageWidth = 850, StageHeight = 500;

    // the sky is laid out 1280 wide and 720 high, and stands in the middle of the stage
    const double Scale = StageHeight / 720, Left = (StageWidth - 1280 * Scale) / 2;

    /// <summary>Places the pieces one after the other.</summary>
    [Names("gglMatrix")] public readonly Matrix Placing = new();

    /// <summary>When the sky began to move, in milliseconds; -1 while it rests.</summary>
    [Names("gglStart")] public double StartedAt = -1;

    [Names("gglTick")]
    public void Tick()
    {
        if (title.Foreground is not { node: { } painting } || painting.Parent != game) return;

        var shared = HandedOver;
        if (shared.GalaxyLayer == null)
        {
            const string Parts = "galaxy_parts.png";
            if (assets.Picture(Parts) is not { } atlas) return;
            Build(atlas);
            assets.Forget(Parts);
        }
        var layer = shared.GalaxyLayer!;
        KeepAbove(layer, painting);
        if (shared.GalaxyFriends == null && assets.Picture("plumiver_characters.png") is { } friends)
        {
            shared.GalaxyFriends = new Bitmap(friends, "auto", true) { name = "gglPeople" };
            shared.GalaxyFriends.SetMatrixFromScript(Assets.OverStage(friends));
            layer.addChild(shared.GalaxyFriends);
        }

        double now = Platform.Current.Milliseconds;
        if (StartedAt < 0) StartedAt = now;
        double t = (now - StartedAt) / 1000;
        for (int i = 0; i < GalaxyPiece.All.Length; i++) Place((Bitmap)shared.GalaxyPieces![i].Object!, GalaxyPiece.All[i], t, painting);
    }

    void KeepAbove(Sprite layer, DisplayObject painting)
    {
        int place = game.getChildIndex(painting);
        if (layer.Parent != game)
        {
            game.addChildAt(layer, place + 1);
            return;
        }
        int own = game.getChildIndex(layer);
        if (own != place + 1) game.setChildIndex(layer, own < place ? place : place + 1);
    }

    /// <summary>Cuts the pieces out of their common picture.</summary>
    [Names("gglBuild")]
    public void Build(BitmapData atlas)
    {
        var layer = new Sprite { name = "gglGalaxy", mouseEnabled = false, mouseChildren = false };
        var bits = new AsArray();
        foreach (var piece in GalaxyPiece.All)
        {
            var bitmap = new BitmapData(piece.Width, piece.Height, true, 0);
            bitmap.copyPixels(atlas, new(piece.AtlasX, piece.AtlasY, piece.Width, piece.Height), new());
            var bit = new Bitmap(bitmap, "auto", true);
            layer.addChild(bit);
            bits.push(bit);
        }

        // some pieces reach beyond the stage
        var stage = new Shape();
        stage.graphics.beginFill(0);
        stage.graphics.drawRect(0, 0, StageWidth, StageHeight);
        stage.graphics.endFill();
        layer.addChild(stage);
        layer.mask = stage;
        (HandedOver.GalaxyLayer, HandedOver.GalaxyPieces) = (layer, bits);
    }

    /// <summary>Takes the sky away; the next title begins it anew.</summary>
    [Names("gglClear")]
    public void Clear()
    {
        var layer = HandedOver.GalaxyLayer;
        layer?.Parent?.removeChild(layer);
        StartedAt = -1;
    }

    /// <summary>Puts a piece where it is so many seconds after the sky began to move.</summary>
    void Place(Bitmap bit, in GalaxyPiece piece, double t, DisplayObject? painting)
    {
        var (alpha, size, degrees, offset) = PoseAt(piece, t);

        // in the sky's own units; it turns and grows about its pivot
        var (sin, cos) = SinCos(degrees * PI / 180);
        double unit = size / piece.Density, fromX = size * (piece.X - piece.PivotX), fromY = size * (piece.Y - piece.PivotY);
        double x = piece.PivotX + fromX * cos - fromY * sin + offset * piece.DirectionX;
        double y = piece.PivotY + fromY * cos + fromX * sin + offset * piece.DirectionY;

        var m = Placing;
        m.setTo(unit * cos * Scale, unit * sin * Scale, -unit * sin * Scale, unit * cos * Scale, x * Scale + Left, y * Scale);
        bit.SetMatrixFromScript(m);

        double halfWidth = piece.Width / 2.0, halfHeight = piece.Height / 2.0, reach = Max(halfWidth, halfHeight) * unit * Scale;
        double middleX = m.tx + m.a * halfWidth + m.c * halfHeight, middleY = m.ty + m.b * halfWidth + m.d * halfHeight;
        bit.visible = alpha > 0.003 && middleX + reach > 0 && middleX - reach < StageWidth && middleY + reach > 0 && middleY - reach < StageHeight;
        bit.alpha = alpha;

        // nothing passes before the player's character
        double dx = middleX - Measures.TitleHoleX, dy = middleY - Measures.TitleHoleY, near = reach + Measures.TitleHoleRadius;
        bit.clipShape = bit.visible && dx * dx + dy * dy < near * near ? painting : null;
    }

    static (double Alpha, double Size, double Degrees, double Offset) PoseAt(in GalaxyPiece piece, double t)
    {
        if (t < piece.Start) return (piece.Motion == GalaxyMotion.Streak ? 0 : 1, 1, 0, 0);

        double cycles = (t - piece.Start) / piece.Period, phase = cycles - Floor(cycles);
        if (piece.Returns && (long)cycles % 2 == 1) phase = 1 - phase;
        switch (piece.Motion)
        {
            case GalaxyMotion.Sparkle:
                double wave = Wave(phase);
                return (1 - 0.6 * wave, 1 - 0.55 * wave, 25 * wave, 0);
            case GalaxyMotion.Blink:
                return (1 - 0.85 * Wave(phase), 1, 0, 0);
            case GalaxyMotion.Streak:
                return (StreakLight(phase), 1, 0, -1300 * Min(1, phase / 0.14));
            case GalaxyMotion.Drift:
                return (1, 1, 0, 36 * Ease(phase));
            case GalaxyMotion.Pulse:
                wave = Wave(phase);
                return (0.3 * wave + 0.55, 1 + 0.08 * wave, 0, 0);
            default:
                return (1, 1, 0, 1450 - 1870 * phase);
        }
    }

    /// <summary>It flares up, glows a little weaker, goes out, and stays dark for the rest of its cycle.</summary>
    static double StreakLight(double phase) => phase switch
    {
        < 0.02 => phase / 0.02,
        < 0.11 => 1 - 0.1 * (phase - 0.02) / 0.09,
        < 0.14 => 0.9 * (1 - (phase - 0.11) / 0.03),
        _ => 0,
    };

    /// <summary>Slow at both ends: the curve that style sheets call "ease-in-out".</summary>
    static double Ease(double x)
    {
        if (x <= 0) return 0;
        if (x >= 1) return 1;

        // the curve is given by a parameter, which Newton's method finds for this x
        const double From = 0.42, To = 0.58;
        double s = x;
        for (int i = 0; i < 8; i++)
        {
            double u = 1 - s, slope = 3 * u * u * From + 6 * u * s * (To - From) + 3 * s * s * (1 - To);
            if (slope < 1e-6) break;
            double error = 3 * u * u * s * From + 3 * u * s * s * To + s * s * s - x;
            if (Abs(error) < 1e-9) break;
            s = Clamp(s - error / slope, 0, 1);
        }
        return s * s * (3 - 2 * s);
    }

    /// <summary>Up and down once in every cycle.</summary>
    static double Wave(double phase) => phase < 0.5 ? Ease(2 * phase) : 1 - Ease(2 * phase - 1);
}
