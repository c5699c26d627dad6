/*
 * Takes over a press on an arrow of a figure part when the library has pictures for that part, and
 * otherwise lets the press go on. Press reads category and direction from the arrow's name, makes
 * one step and starts the timer; the repeats use the two fields it stored, until Stop is called or
 * the player has left Map.Home. Step lists its choices anew each time, so it keeps up with a
 * library that changes.
 */
namespace Plumiver.Game;

/// <summary>The arrows of a part's row, once the library has pictures for it: after the last built-in item come the pictures.</summary>
sealed class PictureArrows(CustomiseScreen screen, PanelWindow window, PictureRows rows) : Feature(screen)
{
    const double FirstRepeatMs = 400, RepeatMs = 120;

    /// <summary>
    /// Keyed by the name of the arrow, so two categories with the same stem would make ToDictionary
    /// throw.
    /// </summary>
    static readonly Dictionary<string, (PictureCategory Category, int Direction)> arrows = PictureCategory.OnFigure
        .SelectMany(category => new[] { ($"left{category.Stem}bt", (category, -1)), ($"right{category.Stem}bt", (category, 1)) })
        .ToDictionary();

    readonly HoldTimer timer = new();

    /// <summary>The arrow that is held: its category, and -1 or 1.</summary>
    [Names("gpzCycleCat")] public int HeldCategory;
    [Names("gpzCycleDirection")] public int Direction;
    public Timer? gpzCycleTimer => timer.Running;

    PictureLibrary library => game.Pictures;

    public string? gpzMenuStem(int cat) => PictureCategory.Of(cat)?.Stem;

    /// <summary>Sees a press before the arrow does.</summary>
    [Names("gpzCycleDown")]
    public void Press(MouseEvent press)
    {
        if (game.mapx != Map.Home || window.IsOpen || game.custombox.Find("opencustom") is MovieClip { currentFrame: > Panel.Closed }) return;
        if (ArrowAt(press.target as DisplayObject) is not var (category, direction) || library.CountOf(category) == 0) return;

        // Stopped only once all checks have passed; otherwise the arrow's own handler would make a
        // second step.
        press.stopImmediatePropagation();
        game.PlayClick();
        HeldCategory = category.Number;
        Direction = direction;
        Step(HeldCategory, direction);
        timer.After(FirstRepeatMs, BeginRepeat);
    }

    (PictureCategory, int)? ArrowAt(DisplayObject? pressed)
    {
        while (pressed != null && pressed.Parent != game.custombox) pressed = pressed.Parent;
        // The press may have landed on something inside the arrow, so the climb ends at the direct
        // child of custombox, whose name is the key.
        return pressed?.OwnName is { } name && arrows.TryGetValue(name, out var arrow) ? arrow : null;
    }

    [Names("gpzCycleRepeatStart")] public void BeginRepeat(TimerEvent? due) => timer.Every(RepeatMs, Repeat);

    [Names("gpzCycleRepeat")]
    public void Repeat(TimerEvent? due)
    {
        if (game.mapx == Map.Home) Step(HeldCategory, Direction);
        else Stop();
    }

    [Names("gpzCycleStop gpzCycleUp")]
    public void Stop() => timer.Stop();

    /// <summary>One step through the items and pictures of a part. A picture leaves the built-in item beneath it as it is.</summary>
    [Names("gpzCycle")]
    public void Step(int cat, int delta)
    {
        if (PictureCategory.Of(cat) is not { IsScene: false } category) return;

        var who = game.Slot(Slot);
        List<Value> choices = [.. BuiltInItems(category), .. library.AssetsOf(category).Select(asset => asset.Id)];
        // Read before TakeOffAll below, which would otherwise hide that a picture was worn. Only
        // the first attachment point counts.
        Value worn = library.At(Slot, category.Points[0]) is { } placed ? placed.Id : who[category.Attribute!].Int;
        // Adding the count keeps the sum from going below 0: with 10 items and 2 pictures, a step
        // of -1 from index 0 gives (0 + 12 - 1) % 12 = 11, the last picture. Something worn that
        // is not listed counts as index 0.
        Value next = choices[(Math.Max(0, choices.IndexOf(worn)) + choices.Count + delta) % choices.Count];

        string context = PictureKeys.OnCharacter(Slot, cat);
        library.TakeOffAll(context);
        if (next.IsText) library.Assign(next.ToString(), cat, context, 0);
        else who[category.Attribute!] = next;

        game.holddown = 0;
        game.updatechar();
        game.Layout.customupdate();
        library.Save();
        rows.Refresh();
    }

    /// <summary>
    /// Hair has two runs of numbers, and joining them steps over the unused ones between. Other
    /// parts offer at least 0, even if their range is empty.
    /// </summary>
    IEnumerable<int> BuiltInItems(PictureCategory category) => category.Part switch
    {
        null => UpTo(0, "maxblush"),
        { HighestForGirls: > 0 } hair => UpTo(0, hair.HighestForGirlsField).Concat(UpTo(PartCategory.FirstBoysHair, hair.HighestField)),
        var part => UpTo(part.Lowest, part.HighestField).DefaultIfEmpty(0),
    };

    /// <summary>
    /// Both ends are included: 3 to 5 gives three numbers. A highest below the lowest gives none,
    /// where a negative count would make Range throw.
    /// </summary>
    IEnumerable<int> UpTo(int lowest, string highestField) => Enumerable.Range(lowest, Math.Max(0, game[highestField].Int - lowest + 1));
}
