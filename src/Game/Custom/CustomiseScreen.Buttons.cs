namespace Plumiver.Game;

/// <summary>
/// What the buttons of the tabs do. Those of parts, colours and steppers are rows of tables; their handlers answer to
/// scripts under the names of the buttons with an "x" behind them.
/// </summary>
partial class CustomiseScreen
{
    sealed record Row(string Button, string Ending, Action<CustomiseScreen> Run, string Event = "mouseDown")
    {
        public string Handler => Button + Ending;
    }

    // these have handlers of their own, in the classes of their tabs
    const string Buttons = """
        preset{left,right}bt presetbt{1..12}
        boybt girlbt colorpresetsbt randomallbt allrandombt allrandombt2 stancebt eyecambt highbt
        random{hair,face,clothes,other,weapon}{bt,colbt}
        relationshipbt personbt occubt namebt editbt viewprofilebt randomnamebt
        """;

    static readonly Row[] rows =
    [
        .. PartCategory.All.Select(part => new Row($"{part.NameInBox}bt", "x", box => box.OpenPicker(part))),
        .. PictureCategory.OnFigure.SelectMany(worn => new[]
        {
            new Row($"left{worn.Stem}bt", ArrowEnding(worn), box => box.game.Arrows.Hold(worn, -1)),
            new Row($"right{worn.Stem}bt", ArrowEnding(worn), box => box.game.Arrows.Hold(worn, 1)),
        }),
        AtRest("leftblushbt", "blushx"), AtRest("rightblushbt", "blushx"),
        .. ColourChoice.All.Select(choice => new Row(choice.Button, "x", box => box.OpenColours(choice))),
        .. Stepper.All.SelectMany(stepper => stepper.Rows("left", -1).Concat(stepper.Rows("right", 1))),
    ];

    const int Nothing = -1;

    static readonly Dictionary<string, int> handlers =
        rows.Select((row, i) => (row.Handler, i)).Concat(UnusedFunctions.Select(name => (name, Nothing))).ToDictionary();

    /// <summary>Who hears of which button, on all tabs.</summary>
    internal static readonly (string Button, string Event, string Handler)[] Wires =
    [
        .. Names.Expand(Buttons).Select(button => (button, "mouseDown", button + "x")),
        .. rows.Select(row => (row.Button, row.Event, row.Handler)),
    ];

    protected override Dictionary<string, int> Handlers => handlers;

    protected override void Choose(int button)
    {
        if (button != Nothing) rows[button].Run(this);
    }

    /// <summary>An arrow is let go: its card shows both at rest again.</summary>
    static Row AtRest(string button, string card) => new(button, "xx", box => box.Clip(card).gotoAndStop(ArrowFrame.AtRest), "mouseUp");

    static string ArrowEnding(PictureCategory worn) => worn.Part is null or { Tab: Tab.Weapon } ? "x" : "xx";

    /// <summary>Only the buttons of the open tab are there.</summary>
    void ListenToButtons()
    {
        foreach (var (button, type, handler) in Wires)
            if (GetMember(button).Is(out MovieClip? there)) On(there, type, handler);
    }

    void OpenPicker(PartCategory part)
    {
        game.PlayClick();
        opencustom.gotoAndStop(Panel.Open);
        game.opencustompage = part.Number;
        bool boysHair = part.HighestForGirls > 0 && game.Chosen.Gender != Character.Girl;
        game.opencustompageon = boysHair ? ItemChooser.FirstBoysPage : 1;
        game.Items.opencustomgo();
    }

    void OpenColours(ColourChoice choice)
    {
        if (choice.NeededPart is { } part && !(game.Chosen[part] >= 1)) return;

        game.PlayClick();
        game.choosecolor = choice.Code;    // the box looks at it as it opens
        game.colorbox.gotoAndStop(choice.BoxFrame);
    }

    /// <summary>A number of the character with an arrow on either side.</summary>
    /// <param name="Card">The clip that shows a pressed arrow; steppers without one make no sound either.</param>
    sealed record Stepper(string Name, string Attribute, int Lowest, string? Card = null)
    {
        const int Highest = 10;

        public static readonly Stepper[] All = [new("height", "heightx", 1, "heightx"), new("wink", "eyewink", 0)];

        readonly CharacterAttribute attribute = CharacterRecord.Named(Attribute);

        public IEnumerable<Row> Rows(string way, int by)
        {
            // winks have the way behind their name
            string button = Card == null ? $"{Name}{way}bt" : $"{way}{Name}bt";
            yield return new(button, "x", box => Step(box, by));
            if (Card != null) yield return AtRest(button, Card);
        }

        void Step(CustomiseScreen box, int by)
        {
            var game = box.game;
            if (Card != null) game.PlayClick();

            Value next = game.Chosen[attribute].Number + by;
            if (by < 0 && next < Lowest) next = Highest;
            if (by > 0 && next > Highest) next = Lowest;
            game.Chosen[attribute] = next;

            if (Card == null) box.winkx.text = next.ToString();
            game.updatechar();
            if (Card != null) box.Clip(Card).gotoAndStop(ArrowFrame.Held(by));
        }
    }
}
