namespace Plumiver.Game;

/// <summary>Adjusts a figure's mouth and eyes, and the irises inside the eyes.</summary>
sealed class FacePainter(CustomiseScreen screen, PartPlacer placer) : Feature(screen)
{
    public static readonly string[] EyesPath = ["head", "head", "eyes"], MouthPath = ["head", "head", "mouth"];

    /// <summary>The clips of each side, and where its eye is taken to be if there is none.</summary>
    public static readonly (Side Side, string Eye, string Wink, string Shine, float UsualX)[] Sides =
    [
        (Side.Left, "eye1", "wink1", "highlight", -30),
        (Side.Right, "eye2", "wink2", "highlight2", 30),
    ];

    /// <summary>The settings that this painter shows.</summary>
    public static readonly UInt128 Settings = SettingKey.Mouth.Bit | SettingKey.Eyes.Bit | SettingKey.Iris.Bit;

    /// <summary>The shines are left to the irises: placed twice in a step, they would ask for a new frame each time.</summary>
    [Names("gchPaintFaceParts")]
    public void Paint(DisplayObject? avatar, int slot)
    {
        var settings = game.Settings[slot];
        placer.Adjust(avatar.Find(MouthPath), settings.Adjustments(SettingKey.Mouth).Both);
        if (avatar.Find(EyesPath) is not MovieClip eyes) return;

        var adjustments = settings.Adjustments(SettingKey.Eyes);
        bool isGivenEyes = adjustments.Both.Size == 0 && HasOtherEyes(avatar, slot);
        placer.Place(eyes, (isGivenEyes ? Adjustment.Neutral : adjustments.Both).Around((0, 0)));
        foreach (var (side, eye, wink, _, usualX) in Sides)
        {
            var change = SideChange(eyes.Find(eye), adjustments[side], usualX);
            placer.Place(eyes.Find(eye), change);
            placer.Place(eyes.Find(wink), change);
        }
    }

    /// <summary>The base has no eyes of its own, but it may wear a picture of some, or be given some by a line of a skit.</summary>
    bool HasOtherEyes(DisplayObject? avatar, int slot) =>
        game.Pictures.Wears(slot, PictureCategory.Eyes) || game.Pictures.Wears(slot, PictureCategory.Pupils)
        || game.Skit.Playback.Stage.FaceOf(avatar) is { } face && face.Eyes != 0;

    Mat SideChange(DisplayObject? eye, in Adjustment adjustment, float usualX) =>
        adjustment.IsNeutral ? Mat.Identity : adjustment.Around(eye == null ? (usualX, 0) : placer.Pivot(eye));

    /// <summary>Moves the irises and their shines from where the eyes stand now, and cuts them off at the white.</summary>
    [Names("girPaint")]
    public void PaintIrises(DisplayObject? avatar, int slot)
    {
        if (avatar.Find(EyesPath) is not DisplayObjectContainer eyes) return;

        var settings = game.Settings[slot];
        var irises = settings.Adjustments(SettingKey.Iris);
        foreach (var (side, name, _, shine, usualX) in Sides)
        {
            var eye = eyes.Find(name) as DisplayObjectContainer;
            var parts = irises.Both.IsNeutral && irises[side].IsNeutral ? null : PartsOf(eye);
            Mat inEyes = Mat.Identity, inEye = Mat.Identity;
            if (parts is { Iris: var iris })
            {
                var placed = eye!.LocalMat;
                var (x, y) = placer.Pivot(iris);
                var pivot = placed.Apply(x, y);
                inEyes = Mat.Mul(irises[side].Around(pivot), irises.Both.Around(pivot));
                inEye = Mat.Mul(placed.Inverse(), Mat.Mul(inEyes, placed));
            }

            for (int i = 0; i < eye?.numChildren; i++)
                if (IsIrisLayer(eye.getChildAt(i))) Place(eye.getChildAt(i), inEye, parts?.White);

            var withEye = SideChange(eye, settings.Adjustments(SettingKey.Eyes)[side], usualX);
            Place(eyes.Find(shine), Mat.Mul(inEyes, withEye), parts?.White);
        }
    }

    public void Place(DisplayObject? layer, in Mat change, DisplayObject? white)
    {
        if (layer == null) return;
        placer.Place(layer, change);
        layer.clipShape = white;
    }

    /// <summary>Whether the eyes of the character at home have irises that can move.</summary>
    [Names("girHasIris")]
    public bool HasIris()
    {
        var eyes = game.TryRig.Find(EyesPath);
        return PartsOf(eyes.Find("eye1")) != null || PartsOf(eyes.Find("eye2")) != null;
    }

    static bool IsIrisLayer(DisplayObject layer) => layer.OwnName is "c1" or "c2" or "pupil";

    public static IEnumerable<DisplayObject> IrisLayers(DisplayObjectContainer eye) =>
        Enumerable.Range(0, eye.numChildren).Select(eye.getChildAt).Where(IsIrisLayer);

    /// <summary>The white is the largest thing below the layers of the iris. Null for an eye that is drawn in another way.</summary>
    public (DisplayObject White, DisplayObject Iris)? PartsOf(DisplayObject? clip)
    {
        if (clip is not DisplayObjectContainer eye) return null;

        DisplayObject? white = null;
        double largest = 0;
        for (int i = 0; i < eye.numChildren; i++)
        {
            var child = eye.getChildAt(i);
            if (IsIrisLayer(child)) return white == null ? null : (white, eye.Find("c1") ?? child);

            var box = placer.Bounds(child);
            double area = (box.X1 - box.X0) * (box.Y1 - box.Y0);
            if (!child.visible || area <= largest) continue;
            white = child;
            largest = area;
        }
        return null;
    }
}
