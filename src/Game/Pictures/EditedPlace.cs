namespace Plumiver.Game;

/// <summary>The place whose picture the player is choosing or fitting. It follows the picker that is open.</summary>
sealed class EditedPlace(CustomiseScreen screen, ScenePictures scene) : Feature(screen)
{
    /// <summary>The number of its category; 0 until a picker has been open.</summary>
    [Names("gpaCat")] public int CategoryNumber;
    [Names("gpaContext")] public string Context = "";
    [Names("gpaAttach")] public int Attach;

    // both are asked for in every step, and change seldom
    (int Category, int Owner, string Context) current = (-1, 0, "");
    (string Context, int Attach, string Key) keyed = ("", -1, "");

    /// <summary>Whether the player is at the place now.</summary>
    public bool IsOpen { get; set; }

    public PictureCategory? Category => PictureCategory.Of(CategoryNumber);
    public AttachPoint? Point => Category?.Points is { } points ? points[Math.Clamp(Attach, 0, points.Length - 1)] : null;

    public string Key
    {
        get
        {
            if (keyed.Context != Context || keyed.Attach != Attach) keyed = (Context, Attach, PictureKeys.Key(Context, Attach));
            return keyed.Key;
        }
    }

    /// <summary>
    /// The player came from the row of a part or of blush, without a picker. This ends with the row's tab, and as soon as
    /// something else opens.
    /// </summary>
    [Names("gpxStandalone")] public bool IsFromRow;

    /// <summary>Whether the tab with that row is open.</summary>
    public bool IsOnItsTab => game.mapx == Map.Home && Category?.Tab is { } tab && game.custompage == (int)tab;

    /// <summary>The tutorial or the sheet of numbers lies over all pickers, or the player has hidden them with the bars.</summary>
    public bool IsCovered => Panel.IsOpen(game.tutorialgo) || Panel.IsOpen(game.numshow) || game.CleanView;

    /// <summary>Null while none is open.</summary>
    public PagedPicker? OpenPicker =>
        Panel.IsOpen(game.bgscenego) ? game.bgscenego
        : Panel.IsOpen(game.propsgo) ? game.propsgo
        : game.mapx == Map.Home && Panel.IsOpen(game.custombox.opencustom) ? game.custombox.opencustom
        : null;

    PictureLibrary library => game.Pictures;

    /// <summary>The picture that is there, or null.</summary>
    [Names("gpaAssignment")] public Placement? Assignment() => library.At(Key);

    /// <summary>Whether it is one of this category, on the character or prop that is chosen now.</summary>
    public bool IsAt(PictureCategory category) => CategoryNumber == category.Number && Context == ContextOf(CategoryNumber);

    /// <summary>Goes to the first attach point of a category.</summary>
    public void MoveTo(PictureCategory category)
    {
        CategoryNumber = category.Number;
        Context = ContextOf(CategoryNumber);
        Attach = 0;
        IsOpen = true;
    }

    /// <summary>The context of a category for the chosen character or prop.</summary>
    [Names("gpaCurrentContext")]
    public string ContextOf(int cat)
    {
        const int TheScene = 0;

        bool isProp = PictureCategory.Of(cat) is { IsProp: true };
        int owner = isProp ? PropSlot() : cat == PictureCategory.Background.Number && game.mapx == Map.Studio ? TheScene : Slot;
        if (current.Category == cat && current.Owner == owner) return current.Context;

        string context = isProp ? PictureKeys.OnProp(owner)
            : owner == TheScene ? PictureKeys.SceneBackground
            : PictureKeys.OnCharacter(owner, cat);
        current = (cat, owner, context);
        return context;
    }

    /// <summary>The prop that is chosen in the studio, or else the first free slot.</summary>
    [Names("gpaPropSlot")]
    public int PropSlot() => game.proppick.Int is >= 1 and <= PictureKeys.PropSlots and int chosen ? chosen : FreePropSlot() ?? 1;

    /// <summary>Where another prop goes: to a free slot, or in place of the chosen one when there is none.</summary>
    [Names("gpaFreshPropContext")]
    public string FreshPropContext() => Category is { IsProp: true } && FreePropSlot() is { } free ? PictureKeys.OnProp(free) : Context;

    /// <summary>The thing whose place a picture takes; null when it becomes another one.</summary>
    public SceneThing? ChosenProp => Category is { IsProp: true } && game.proppick != 0 ? scene.ThingIn(game.proppick.Int) : null;

    public int? FreePropSlot()
    {
        for (int n = 1; n <= PictureKeys.PropSlots; n++)
            if (game.propon[n].Int == 0) return n;
        return null;
    }

    public void NextPoint()
    {
        if (Category is not { } category) return;

        Attach = (Attach + 1) % category.Points.Length;
        if (!category.IsProp) return;
        game.proppick = PropSlot() % PictureKeys.PropSlots + 1;
        Context = ContextOf(CategoryNumber);
    }

    public string LabelOf(AttachPoint point) => PictureCategory.Of(point.Category)!.IsProp ? $"{point.Label}{PropSlot()}" : point.Label;

    /// <summary>Puts a picture at this place, unless it is there already. False for one of another category, or on a full scene.</summary>
    public bool Choose(string id)
    {
        if (library.Find(id)?.Category != CategoryNumber) return false;
        if (Assignment()?.Id == id) return true;
        if (Category is { IsProp: true } && ChosenProp == null && FreePropSlot() == null)
        {
            scene.TellOfFullScene();
            return false;
        }

        Put(id, CategoryNumber, Context, Attach);
        library.Save();
        return true;
    }

    /// <summary>Puts a picture at any place; a prop gets its slot in the studio with it.</summary>
    public Placement Put(string id, int category, string context, int attach)
    {
        int prop = PictureKeys.PropSlot(context);
        if (prop > 0) scene.Occupy(prop);

        library.Assign(id, category, context, attach);
        var placed = library.At(PictureKeys.Key(context, attach))!.Value;
        if (prop == 0) return placed;

        placed.NativeState = scene.CaptureProp(prop);
        scene.Choose(prop);
        return placed;
    }
}
