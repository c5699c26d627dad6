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
        .. PartCategory.All.SelectMany(part => new[]
        {
            new Row($"{part.NameInBox}bt", "x", box => box.OpenPicker(part)),
            new($"left{part.NameInBox}bt", ArrowEnding(part), box => box.Hold(part, 0)),
            new($"right{part.NameInBox}bt", ArrowEnding(part), box => box.Hold(part, 1)),
        }),
        .. ColourChoice.All.Select(choice => new Row(choice.Button, "x", box => box.OpenColours(choice))),
        .. Stepper.All.SelectMany(stepper => stepper.Rows("left", -1).Concat(stepper.Rows("right", 1))),
    ];

    static readonly Dictionary<string, int> handlers = rows.Select((row, i) => (row.Handler, i)).ToDictionary();

    /// <summary>Who hears of which button, on all tabs.</summary>
    internal static readonly (string Button, string Event, string Handler)[] Wires =
    [
        .. Names.Expand(Buttons).Select(button => (button, "mouseDown", button + "x")),
        .. rows.Select(row => (row.Button, row.Event, row.Handler)),
    ];

    protected override Dictionary<string, int> Handlers => handlers;
    protected override void Choose(int button) => rows[button].Run(this);

    static string ArrowEnding(PartCategory part) => part.Tab == Tab.Weapon ? "x" : "xx";

    /// <summary>Only the buttons of the open tab are there.</summary>
    void ListenToButtons()
    {
        foreach (var (button, type, handler) in Wires)
            if (GetMember(button).Is(out MovieClip? there)) On(there, type, handler);
    }

    void OpenPicker(PartCategory part)
    {
        game.PlayClick();
        opencustom.gotoAndStop(2);
        game.opencustompage = part.Number;
        bool boysHair = part.HighestForGirls > 0 && game.gender[game.slot] != 1;
        game.opencustompageon = boysHair ? MainTimeline.FirstBoysPage : 1;
        game.opencustomgo();
    }

    /// <summary>A step at once; the main timeline makes more of them until the player lets go.</summary>
    /// <param name="way">0 is left, 1 right.</param>
    void Hold(PartCategory part, int way)
    {
        game.PlayClick();
        game.holddown = part.Step + way;
        game.holdtimer = 0;
        game.custupdate();
        game.letgo.gotoAndStop(2);
        Clip(part.RowClip).gotoAndStop(2 + way);
    }

    void OpenColours(ColourChoice choice)
    {
        if (choice.NeededPart is { } part && !(game.GetMember($"{part}{game.slot}") >= 1)) return;

        game.PlayClick();
        game.choosecolor = choice.Code;    // the box looks at it as it opens
        game.colorbox.gotoAndStop(choice.BoxFrame);
    }

    /// <summary>A number of the character with an arrow on either side.</summary>
    /// <param name="Card">The clip that shows a pressed arrow; steppers without one make no sound either.</param>
    sealed record Stepper(string Name, string Attribute, int Lowest, Func<MainTimeline, Value> Highest, string? Card = null)
    {
        public static readonly Stepper[] All =
        [
            new("height", "heightx", 1, _ => 10, "heightx"),
            new("blush", "blush", 0, game => game.maxblush, "blushx"),
            new("wink", "eyewink", 0, _ => 10),
        ];

        readonly CharacterAttribute attribute = CharacterRecord.Find(Attribute)!;

        public IEnumerable<Row> Rows(string way, int by)
        {
            // winks have the way behind their name
            string button = Card == null ? $"{Name}{way}bt" : $"{way}{Name}bt";
            yield return new(button, "x", box => Step(box, by));
            if (Card != null) yield return new(button, "xx", box => box.Clip(Card).gotoAndStop(1), "mouseUp");
        }

        void Step(CustomiseScreen box, int by)
        {
            var game = box.game;
            if (Card != null) game.PlayClick();

            string key = attribute.Key(game.slot.Int);
            Value next = game.GetMember(key).Number + by, highest = Highest(game);
            if (next < Lowest) next = highest;
            else if (next > highest) next = Lowest;
            game.SetMember(key, next);

            if (Card == null) box.winkx.text = next.ToString();
            game.updatechar();
            if (Card != null) box.Clip(Card).gotoAndStop(by < 0 ? 2 : 3);
        }
    }
}
