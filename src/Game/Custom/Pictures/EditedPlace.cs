namespace Plumiver.Game;

/// <summary>The place whose picture the player is choosing or fitting. It follows the picker that is open.</summary>
sealed class EditedPlace(CustomiseScreen screen, ScenePictures scene) : Feature(screen)
{
    /// <summary>The number of its category; 0 until a picker has been open.</summary>
    public int gpaCat;
    public string gpaContext = "";
    public int gpaAttach;

    // both are asked for in every step, and change seldom
    (int Category, int Owner, string Context) current = (-1, 0, "");
    (string Context, int Attach, string Key) keyed = ("", -1, "");

    /// <summary>Whether the player is at the place now.</summary>
    public bool IsOpen { get; set; }

    public PictureCategory? Category => PictureCategory.Of(gpaCat);
    public AttachPoint? Point => Category?.Points is { } points ? points[Math.Clamp(gpaAttach, 0, points.Length - 1)] : null;

    public string Key
    {
        get
        {
            if (keyed.Context != gpaContext || keyed.Attach != gpaAttach) keyed = (gpaContext, gpaAttach, PictureKeys.Key(gpaContext, gpaAttach));
            return keyed.Key;
        }
    }

    PictureLibrary library => game.Pictures;

    /// <summary>The picture that is there, or null.</summary>
    public Placement? gpaAssignment() => library.At(Key);

    /// <summary>Goes to the first attach point of a category.</summary>
    public void MoveTo(PictureCategory category)
    {
        gpaCat = category.Number;
        gpaContext = gpaCurrentContext(gpaCat);
        gpaAttach = 0;
        IsOpen = true;
    }

    /// <summary>The context of a category for the chosen character or prop.</summary>
    public string gpaCurrentContext(int cat)
    {
        const int TheScene = 0;

        bool isProp = PictureCategory.Of(cat) is { IsProp: true };
        int owner = isProp ? gpaPropSlot() : cat == PictureCategory.Background.Number && game.mapx == Map.Studio ? TheScene : Slot;
        if (current.Category == cat && current.Owner == owner) return current.Context;

        string context = isProp ? PictureKeys.OnProp(owner)
            : owner == TheScene ? PictureKeys.SceneBackground
            : PictureKeys.OnCharacter(owner, cat);
        current = (cat, owner, context);
        return context;
    }

    /// <summary>The prop that is chosen in the studio, or else the first free slot.</summary>
    public int gpaPropSlot() => game.proppick.Int is >= 1 and <= PictureKeys.PropSlots and int chosen ? chosen : FreePropSlot() ?? 1;

    /// <summary>Where another prop goes: to a free slot, or in place of the chosen one when there is none.</summary>
    public string gpaFreshPropContext() => Category is { IsProp: true } && FreePropSlot() is { } free ? PictureKeys.OnProp(free) : gpaContext;

    int? FreePropSlot()
    {
        for (int n = 1; n <= PictureKeys.PropSlots; n++)
            if (game.propon[n].Int == 0) return n;
        return null;
    }

    public void NextPoint()
    {
        if (Category is not { } category) return;

        gpaAttach = (gpaAttach + 1) % category.Points.Length;
        if (!category.IsProp) return;
        game.proppick = gpaPropSlot() % PictureKeys.PropSlots + 1;
        gpaContext = gpaCurrentContext(gpaCat);
    }

    public string LabelOf(AttachPoint point) => PictureCategory.Of(point.Category)!.IsProp ? $"{point.Label}{gpaPropSlot()}" : point.Label;

    /// <summary>Puts a picture at this place, unless it is there already. False when it is none of this category.</summary>
    public bool Choose(string id)
    {
        if (library.gpaAsset(id)?.Category != gpaCat) return false;
        if (gpaAssignment()?.Id == id) return true;

        Put(id, gpaCat, gpaContext, gpaAttach);
        library.gpaPersist();
        return true;
    }

    /// <summary>Puts a picture at any place; a prop gets its slot in the studio with it.</summary>
    public Placement Put(string id, int category, string context, int attach)
    {
        int prop = PictureKeys.PropSlot(context);
        if (prop > 0) scene.Occupy(prop);

        library.gpzAssign(id, category, context, attach);
        var placed = library.At(PictureKeys.Key(context, attach))!.Value;
        if (prop == 0) return placed;

        placed.NativeState = scene.gpaCaptureProp(prop);
        scene.Choose(prop);
        return placed;
    }

    // ---- the categories as scripts ask for them ----

    public AsArray gpaNames => ["", .. PictureCategory.All.Select(category => category.Name)];

    public string? gpaNativeId(int cat) =>
        cat == 0 ? "" : PictureCategory.Of(cat) is { IsScene: false } category ? category.Attribute!.Name : null;

    public AsArray gpaSpecs(int cat) =>
    [
        .. from point in (PictureCategory.Of(cat) ?? PictureCategory.Props).Points
           select new AsPlain { ["path"] = AsArray.Of([.. point.Path]), ["label"] = LabelOf(point) },
    ];
}
