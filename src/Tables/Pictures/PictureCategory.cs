namespace Plumiver.Tables;

/// <summary>A place on a figure where a picture can hang.</summary>
/// <param name="Index">Its number within the category.</param>
/// <param name="Path">From the figure down, name by name; for a prop, from its holder.</param>
/// <param name="Label">What the picture panel calls it.</param>
sealed record AttachPoint(int Category, int Index, string[] Path, string Label)
{
    // slot 0 is unused, so that the number of a slot is its index
    readonly string[] keys =
        [.. Enumerable.Range(0, CharacterRecord.Scratch + 1).Select(slot => PictureKeys.Key(PictureKeys.OnCharacter(slot, Category), Index))];

    /// <summary>Under which the library keeps a character's picture at this point.</summary>
    public string Key(int slot) => keys[slot];
}

/// <summary>
/// What an own picture can stand for: one of the 26 parts of the home screen under the same number, a background, a prop
/// of the studio, or blush. Libraries and share codes hold these numbers and the order of the attach points.
/// </summary>
/// <param name="Name">What the panels call it.</param>
/// <param name="Points">Where its pictures can hang.</param>
sealed record PictureCategory(int Number, string Name, AttachPoint[] Points)
{
    const string Whole = "Вся деталь", Head = "head.head.", BehindHead = "backhair.backhair.";

    /// <summary>All of them, by their numbers: <c>All[0]</c> is number 1.</summary>
    public static readonly PictureCategory[] All =
    [
        Row(1, "Rear Hair", 150, (Head + "rearhair", Whole)),
        Row(2, "Front Hair", 150, (Head + "fronthair", Whole)),
        Row(3, "Back Hair", 150, (BehindHead + "backhair", Whole)),
        Row(4, "Ponytail", 150, (BehindHead + "ponytail", Whole)),
        Row(5, "Ahoge", 150, (Head + "ahoge", Whole)),

        Row(6, "Eyes", 80, (Head + "eyes", "Оба глаза")),
        Row(7, "Pupils", 20, (Head + "eyes.eye1.pupil", "Первый зрачок"), (Head + "eyes.eye2.pupil", "Второй зрачок")),
        Row(8, "Mouth", 60, (Head + "mouth", Whole)),
        Row(9, "Eyebrows", 80, (Head + "eyebrows", Whole)),
        Row(10, "Glasses", 60, (Head + "glasses", Whole)) with { FitLabel = "очки", DefaultBox = new(-73.3, -33.05, 121.6, 49.1) },
        Row(11, "Face Accessory", 60, (Head + "accessory", Whole)) with { FitLabel = "аксессуар", DefaultBox = new(1.2, -13.3, 46.8, 20) },

        Row(12, "Shirt", 60, ("body.shirt", "Торс (под штанами)"), ("belt.shirt", "Платье/юбка — поверх ног")) with { FitLabel = "рубашку" },
        Row(13, "Sleeves", 60, ("shoulder.sleeves", "Переднее плечо"), ("backshoulder.sleeves", "Заднее плечо"),
            ("handx.sleeves", "Переднее предплечье"), ("backhand.sleeves", "Заднее предплечье")) with { FitLabel = "рукава" },
        Row(14, "Pants", 60, ("thigh", "Переднее бедро"), ("backthigh", "Заднее бедро"),
            ("foot.pants", "Передняя голень"), ("backfoot.pants", "Задняя голень"), ("body.pants", "Таз")) with { FitLabel = "штаны" },
        Row(15, "Belt", 60, ("belt.belt", "Пояс / юбка")) with { FitLabel = "пояс" },
        Row(16, "Gloves", 60, ("handx.glove", "Передняя кисть"), ("backhand.glove", "Задняя кисть")) with { FitLabel = "перчатки" },
        Row(17, "Shoes", 60, ("foot.shoe", "Передняя стопа"), ("backfoot.shoe", "Задняя стопа")) with { FitLabel = "обувь" },

        Row(18, "Hat", 150, (Head + "hat", Whole)) with { DefaultBox = new(-77.85, -74.95, 143.1, 91.9) },
        Row(19, "Other", 60, (Head + "other", Whole)) with { DefaultBox = new(-72.25, -15.45, 56.1, 54.3) },
        Row(20, "Scarf", 60, ("scarf", Whole)),
        Row(21, "Cape", 60, ("cape", Whole)),
        Row(22, "Wings", 60, ("wings", Whole)),
        Row(23, "Tail", 60, ("tail", Whole)),

        Row(24, "Weapon", 100, ("weapon", Whole)) with { FitLabel = "предмет в руке" },
        Row(25, "Back Weapon", 100, ("backweapon", Whole)) with { FitLabel = "предмет за спиной" },
        Row(26, "Shield", 100, ("shield", Whole)) with { FitLabel = "щит" },

        // the label of a prop's point goes on with the number of its slot
        Row(27, "Background", 100, ("propx", "Фон")) with { Attribute = CharacterRecord.Find("bg") },
        Row(28, "Pets", 100, ("propx", "Слот Studio ")),
        Row(29, "Studio Props", 100, ("propx", "Слот Studio ")),

        Row(30, "Blush", 100, (Head + "blush", "Румянец")) with
        {
            Attribute = CharacterRecord.Find("blush"), DefaultBox = new(-48.4, -15.925, 85.9, 42.95),
        },
    ];

    public static readonly PictureCategory
        Eyes = All[5], Pupils = All[6], Eyebrows = All[8], Glasses = All[9], Accessory = All[10], Pants = All[13], Scarf = All[19],
        Background = All[26], Pets = All[27], Props = All[28], Blush = All[29];

    /// <summary>Those that hang on a figure: the parts and blush.</summary>
    public static readonly PictureCategory[] OnFigure = Array.FindAll(All, category => !category.IsScene);

    /// <summary>Its row on the home screen; null for backgrounds, props and blush.</summary>
    public PartCategory? Part { get; } = PartCategory.Of(Number);

    /// <summary>The tab on which its row is; null for what belongs to the scene.</summary>
    public Tab? Tab => IsScene ? null : Part?.Tab ?? Tables.Tab.Body;

    /// <summary>The attribute that holds the built-in item for which a picture stands in; null for props.</summary>
    public CharacterAttribute? Attribute { get => field ?? Part?.Attribute; private init; }

    /// <summary>The side of the square that a new picture is fitted into where its part has no size to go by.</summary>
    public double FallbackSide { get; private init; }

    /// <summary>For the small things on a head: the box within the part's clip that the visible part of a new picture fills.</summary>
    public Box? DefaultBox { get; private init; }

    /// <summary>The item as the object of "move" or "adjust".</summary>
    public string FitLabel { get; private init; } = "деталь";

    public bool IsProp => Number is 28 or 29;
    public bool IsScene => Number is >= 27 and <= 29;

    /// <summary>Whether the fit page moves the built-in item while no picture stands in for it.</summary>
    public bool FitsBuiltIn => Number is >= 10 and <= 26;

    /// <summary>Eyes are drawn in many colours: their pictures keep them until the player recolours the item.</summary>
    public bool KeepsColours => Number is 6 or 7;

    /// <summary>What the names of its row's arrows and label are made of.</summary>
    public string? Stem => IsScene ? null : Part?.NameInBox ?? Attribute!.Name;

    public string SizeHint => Number switch
    {
        >= 6 and <= 11 or 30 => "256–512 пикселей по большей стороне",
        27 => "1700 × 1000 (широкая картинка без прозрачности)",
        _ => "512–1024 пикселя по большей стороне",
    };

    /// <summary>The category of that number, or null.</summary>
    public static PictureCategory? Of(int number) => number >= 1 && number <= All.Length ? All[number - 1] : null;

    /// <summary>The category on a figure whose attribute has that name, such as "hat"; or null.</summary>
    public static PictureCategory? Named(string? attribute)
    {
        foreach (var category in OnFigure)
            if (category.Attribute!.Name == attribute) return category;
        return null;
    }

    // a category is one row, not its values
    public bool Equals(PictureCategory? other) => Number == other?.Number;
    public override int GetHashCode() => Number;

    static PictureCategory Row(int number, string name, double fallbackSide, params (string Path, string Label)[] points) =>
        new(number, name, [.. points.Select((point, index) => new AttachPoint(number, index, point.Path.Split('.'), point.Label))])
        {
            FallbackSide = fallbackSide,
        };

    public readonly record struct Box(double X, double Y, double Width, double Height)
    {
        public Rectangle ToRectangle() => new(X, Y, Width, Height);
    }
}
