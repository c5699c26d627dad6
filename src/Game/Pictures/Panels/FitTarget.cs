namespace Plumiver.Game;

/// <summary>One of the six numbers of a fit.</summary>
/// <param name="Key">What records, buttons and fields call it.</param>
sealed record FitValue(string Key, string Title, double Lowest, double Highest,
    Func<Adjustment, double> In, Func<Adjustment, double, Adjustment> Put)
{
    public static readonly FitValue
        X = new("x", "X", -500, 500, fit => fit.X, (fit, x) => fit with { X = x }),
        Y = new("y", "Y", -500, 500, fit => fit.Y, (fit, y) => fit with { Y = y }),
        Angle = new("angle", "Поворот °", -180, 180, fit => fit.Angle, (fit, angle) => fit with { Angle = angle }),
        Size = new("size", "Размер %", 5, 500, fit => fit.Size, (fit, size) => fit with { Size = size }),
        Width = new("width", "Ширина %", 5, 500, fit => fit.Width, (fit, width) => fit with { Width = width }),
        Height = new("height", "Высота %", 5, 500, fit => fit.Height, (fit, height) => fit with { Height = height });

    public static readonly FitValue[] All = [X, Y, Angle, Size, Width, Height];

    public static FitValue? Find(string? key) => Array.Find(All, value => value.Key == key);

    /// <summary>The fit with this number changed, within its limits and to a tenth.</summary>
    public Adjustment Set(Adjustment fit, double number) => Put(fit, Tenths(number, Lowest, Highest));

    /// <summary>Halves go up.</summary>
    public static double Tenths(double number, double lowest, double highest) => AsMath.round(Math.Clamp(number, lowest, highest) * 10) / 10;
}

/// <summary>A part or background while the player drags it.</summary>
/// <param name="space">The clip in whose coordinates it moves.</param>
/// <param name="before">Its fit at the press.</param>
sealed class FitDrag(DisplayObject space, MouseEvent press, Adjustment before) : AsObject
{
    readonly (double X, double Y) start = space.ToLocal(press.stageX, press.stageY);

    /// <param name="turn">What the way of the pointer goes through first.</param>
    public Adjustment At(MouseEvent pointer, double limit, Mat turn)
    {
        var now = space.ToLocal(pointer.stageX, pointer.stageY);
        var (dx, dy) = (turn with { x = 0, y = 0 }).Apply((float)(now.X - start.X), (float)(now.Y - start.Y));
        return before with { X = FitValue.Tenths(before.X + dx, -limit, limit), Y = FitValue.Tenths(before.Y + dy, -limit, limit) };
    }
}

/// <summary>
/// What the fit page and the background panel work on: the picture at the edited place, or else the built-in item there,
/// whose fit is one of the character's settings.
/// </summary>
sealed class FitTarget(CustomiseScreen screen, EditedPlace place, PicturePainter painter, PosePainter poses) : Feature(screen)
{
    // by category and attach point
    static readonly SettingKey?[][] builtInKeys = Array.ConvertAll(PictureCategory.All, category =>
        Array.ConvertAll(category.Points, point => SettingKey.Fit(category.Number, point.Index)));

    public bool IsBuiltIn => place.Assignment() == null && BuiltInKey != null;

    SettingKey? BuiltInKey => place.Category is { FitsBuiltIn: true } ? builtInKeys[place.CategoryNumber - 1][place.Point!.Index] : null;

    /// <summary>Null when there is nothing to fit.</summary>
    public Adjustment? Fit =>
        place.Assignment() is { } placed ? placed.Adjustment : BuiltInKey is { } key ? game.Settings[Slot].Adjustments(key).Both : null;

    /// <summary>Shows in the next step, and lasts once it is saved. False when there is nothing to fit.</summary>
    public bool Change(Func<Adjustment, Adjustment> change)
    {
        if (Fit is not { } fit) return false;

        if (place.Assignment() is { } placed) placed.Adjustment = change(fit);
        else game.Settings[Slot].Set(BuiltInKey!, Side.Both, change(fit));
        return true;
    }

    [Names("gpxSave")]
    public void Save()
    {
        if (Fit == null) return;

        if (IsBuiltIn) game.Pictures.Status.Say(game.Settings.Flush() ? game.Pictures.Flushed : PictureLibrary.NoStore);
        else game.Pictures.Save();
    }

    /// <summary>What shows it on the stage, and the clip in whose coordinates its fit is given.</summary>
    public (DisplayObject Shown, DisplayObject Space)? Node
    {
        get
        {
            if (place.Assignment() is { } placed) return painter.SpriteOf(placed) is { } sprite ? (sprite, sprite.Space) : null;
            return BuiltInKey != null && game.TryRig.Find(place.Point!.Path) is { Parent: { } parent } part ? (part, parent) : null;
        }
    }

    /// <summary>
    /// Undoes what turns a built-in child of the figure after its fit, so that it follows the pointer and the arrows in any pose.
    /// </summary>
    public Mat IntoFit
    {
        get
        {
            if (!IsBuiltIn || Node is not (var part, CharacterRig figure) || figure != game.TryRig) return Mat.Identity;

            // thighs and what is held are fitted inside their clips
            if (SettingKey.IsFitted(place.Category!)) return part.LocalMat.Inverse();

            // a scarf is fitted on the upright body
            var upright = place.Category == PictureCategory.Scarf ? PartPainter.BodyMovement(figure)?.Inverse() : null;
            return Mat.Mul(upright ?? Mat.Identity, poses.StateOf(figure)?[Bone.Find(part.OwnName)!]?.Unposing ?? Mat.Identity);
        }
    }
}
