using Plumiver.Game;
using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>What a character is called and who it is, with the sheets and questions that open over the tab.</summary>
static class ProfileTab
{
    static readonly (string Clip, string Button, string Icon, string Label)[] titles =
    [
        ("personalityx", "personbt", "face", "Character"), ("occupationx", "occubt", "job", "Job"), ("relationshipx", "relationshipbt", "heart", "Relation"),
    ];

    public static Frame Content =>
    [
        .. Card(417, 64, 422, 72),
        .. Card(417, 142, 208, 56),
        .. Card(631, 142, 208, 56),
        .. Card(417, 204, 422, 150),
        .. titles.Select((t, n) => Icon(t.Icon, 440, 231 + 48 * n)),
        .. titles.Select((t, n) => Label(t.Label, 458, 231 + 48 * n, 11.5f, 88)),
        .. titles.Select((t, n) => El("button", 549, 209 + 48 * n, 284, 44)),
        .. titles.Select((t, n) => Chevron(815, 230 + 48 * n, 12)),

        Named("namex", ProfileParts.Name, 435, 100),
        Named("elementx", ProfileParts.Element, 445, 169),
        Named("rarityx", ProfileParts.Stars, 652, 170),
        .. titles.Select((t, n) => Named(t.Clip, ProfileParts.Title(t.Clip), 565, 230 + 48 * n)),

        Button("namebt", Push(640, 78, 92, 42, "Name", "edit", 11)),
        Button("randomnamebt", Push(738, 78, 92, 42, "Random", "random", 11)),
        .. titles.Select((t, n) => Area(t.Button, 549, 209 + 48 * n, 284, 44)),
        Button("editbt", Push(417, 360, 208, 54, "Edit answers", "edit", 13)),
        Button("viewprofilebt", Push(631, 360, 208, 54, "Show card", "profile", 13, "button-main")),
    ];

    public static Frame Overlays => [Named("relationgo", TitlePicker.Clip), Named("typename", name), Named("infoopen", AnswerSheet.Clip)];

    /// <summary>Leaves the figure free and takes the presses of box and tabs.</summary>
    public static Drawing BoxVeil => Veil("M406 0H850V500H258.5V423H406Z");

    static readonly Clip name = new("tyyppep_4935")
    {
        [1] = [],
        [2] = [.. Question("My name is", "charname", PlayerText("chahrananm_4936", "charname", 468, 186, 312, 24, Align.Left, input: true, letters: 20), BoxVeil)],
    };

    /// <summary>A question with one field to type in.</summary>
    public static Frame Question(string question, string field, Clip input, Drawing veil) =>
    [
        veil,
        El("say", 386, 104, 434, 216),
        Label(question, 456, 138, 16),
        El("field", 452, 160, 342, 54),
        Named(field, input),
        Area("namebt", 452, 160, 342, 54),
        Button("cancelbt", Push(452, 236, 166, 56, "Cancel", size: 15)),
        Button("savebt", Push(628, 236, 166, 56, "Save", size: 15, look: "button-main")),
    ];
}

/// <summary>What the profile tab and the profile card both show.</summary>
static class ProfileParts
{
    /// <summary>Begins at its origin.</summary>
    public static readonly Clip Name = PlayerText("fnanfem_4927", "namex", 0, 0, 200, 24, Align.Left);

    /// <summary>A title in one line or, on the second frame, in two.</summary>
    public static Clip Title(string name) => titles[name];

    static readonly Dictionary<string, Clip> titles = new()
    {
        ["personalityx"] = MakeTitle("hahpfywe_4929", "personalityx"),
        ["occupationx"] = MakeTitle("docosei_4930", "occupationx"),
        ["relationshipx"] = MakeTitle("rellaeitnose_4928", "relationshipx"),
    };

    static Clip MakeTitle(string @class, string name) => new(@class)
    {
        [1] = [Lines(name, 0, -8, 220, 36, 14)],
        [2] = [Lines(name, 0, -14, 220, 36, 11.5f)],
    };

    const string Drop = "M0 -20Q15 1 12 10Q8 19 0 19Q-8 19 -12 10Q-15 1 0 -20Z";

    /// <summary>Water, wind, fire, light, dark, neutral, unknown; the sign round the origin, its name beside it.</summary>
    public static readonly Clip Element = new("elementcircleicons_4933")
    {
        [1] = [Sign("Water", Drop, "#0095F3", "#0A2F94", "M-7 7Q-6 13 0 14")],
        [2] = [Sign("Wind", "M-18 -6H4A6 6 0 1 0 -1 -13M-14 2H12A6.500 6.500 0 1 1 6 10M-18 10H-4", "none", "#3FA796")],
        [3] = [Sign("Fire", "M0 -20Q3 -10 9 -5Q14 1 12 8Q9 19 0 19Q-9 19 -12 8Q-13 1 -7 -5Q-6 0 -3 1Q-5 -10 0 -20Z", "#FF7A4D", "#8E1B2E", "M-4 12Q0 4 4 12")],
        [4] = [Sign("Light", "M0 -19L4.500 -6.500L17.500 -9L9 1L17.500 11L4.500 8.500L0 20L-4.500 8.500L-17.500 11L-9 1L-17.500 -9L-4.500 -6.500Z",
            "#FFD45E", "#9A5B0A", "M-3 -1Q0 -5 3 -1")],
        [5] = [Sign("Dark", "M5 -18A19 19 0 1 0 16 11A16 16 0 0 1 5 -18Z", "#8D62D6", "#33175E", "M-9 4Q-7 10 -2 12")],
        [6] = [Sign("Neutral", "M0 -17A17 17 0 1 1 -0.010 -17Z", "#C9C2DA", "#5A5278", "M-8 5Q-5 10 0 11")],
        [7] = [Sign("Unknown", "M-8 -8Q-7 -17 1 -17Q10 -17 10 -9Q10 -3 4 0Q1 2 1 6M1 14V14.500", "none", "#A34F7A")],
    };

    // a sign keeps its colours: it is drawn so that the theme arrives at them
    static Drawing Sign(string name, string outline, string fill, string line, string shine = "")
    {
        var sign = (fill == "none" ? Drawing.Nothing : Fill(outline, Below(fill))) + Line(outline, Below(line), fill == "none" ? 4 : 1.6f);
        if (shine != "") sign += Line(shine, White.WithAlpha(200), 3);
        return sign + Label(name, 27, 1, 14);
    }

    /// <summary>Stars for rarity 1 to 7; 8 stands for none.</summary>
    public static readonly Clip Stars = OneOf("starrnumbs_4932", 8, n => Drawing.Stack(
        Enumerable.Range(0, 7).Select(i => Icon("presets", 27 * i, 0, 27 * (i < n % 8 ? 0.92f : 0.5f)))));
}

/// <summary>Thirty-five relationships, characters or jobs.</summary>
static class TitlePicker
{
    static Frame Page(string title, string[] titles) =>
    [
        ProfileTab.BoxVeil,
        El("sheet", 259, 0, 600, 424),
        Awning(259, 0, 600),
        Label(title, 275, 34, 19),
        .. Grid(titles.Length, 5, 266, 62, 116, 51, (x, y, n) => Choice(titles[n]).At(x, y)),
        // one and the same buttons on all three pages
        .. Grid(titles.Length, 5, 266, 62, 116, 51, (x, y, n) => Area($"relationbt{n + 1}", x, y, 110, 46).Keep()),
        Button("closebt", El("close", 801, 14, 42, 42)) with { Thing = close, Kept = true },
        .. Unused("randombt"),
    ];

    // long titles take two lines
    static Drawing Choice(string title) => Drawing.Stack(
        El("button", 0, 0, 110, 46),
        Text(title.Length > 11 ? title.Replace(' ', '\n') : title, 55, 22, 11.5f, Ink, room: 82, lines: 14));

    static readonly Clip close = new(El("close", 0, 0, 42, 42));

    public static readonly Clip Clip = new("rellationshipsthing_4934")
    {
        [1] = [],
        [2] = Page("Relation", Titles.Relationships),
        [3] = Page("Character", Titles.Traits),
        [4] = Page("Job", Titles.Jobs),
    };
}

/// <summary>Element, rarity and eight answers, to be changed.</summary>
static class AnswerSheet
{
    public static readonly string[] Questions = ["Age", "Birthday", "Loves", "Hates", "Best food", "Best friend", "Dream", "Says"];

    /// <summary>An answer below its question, from the card's corner on. The longest take two lines.</summary>
    public static readonly Clip Answer = new("andsfwer_4939")
    {
        [1] = [Lines("answerx", 14, 25.5f, 222, 40, 12.5f, font: Fonts.First)],
        [2] = [Lines("answerx", 14, 25.5f, 222, 40, 12.5f, font: Fonts.Second)],
    };

    static readonly Clip typing = new("TYytep_4940")
    {
        [1] = [],
        [2] =
        [
            .. ProfileTab.Question("My answer", "answerx",
                PlayerText("aannwer_4941", "answerx", 468, 186, 312, 18, Align.Left, input: true, letters: 40), Veil("M258.5 0H850V500H258.5Z")),
        ],
    };

    static Frame Stepper(string what, float x, float signX, Clip sign) =>
    [
        .. Card(x, 342, 283, 72),
        Named(what + "x", sign, signX, 378, what == "rarity" ? 0.62f : 1),
        // the element's sign has its name beside it already
        what == "rarity" ? Words("rarityname", x + 205, 378, 74, 13) : Park(Words("elementname", 0, 0, 74, 13)),
        Button(what + "leftbt", Back("arrow", x + 6, 348, 34, 60)),
        Button(what + "rightbt", El("arrow", x + 243, 348, 34, 60)),
    ];

    public static readonly Clip Clip = new("addinfoo_4937")
    {
        [1] = [],
        [2] =
        [
            ProfileTab.BoxVeil,
            El("sheet", 259, 0, 600, 424),
            Awning(259, 0, 600),
            Label("About me", 275, 34, 19),
            .. Grid(8, 2, 266, 62, 289, 70, (x, y, n) => El("button", x, y, 283, 64)),
            .. Grid(8, 2, 266, 62, 289, 70, (x, y, n) => Text(Questions[n], x + 14, y + 18, 11, Accent, Align.Left)),
            .. Grid(8, 2, 266, 62, 289, 70, (x, y, n) => Named($"answer{n + 1}", Answer, x, y - 3)),
            .. Grid(8, 2, 266, 62, 289, 70, (x, y, n) => Area($"answerbt{n + 1}", x, y, 283, 64)),
            .. Stepper("element", 266, 345, ProfileParts.Element),
            .. Stepper("rarity", 555, 610, ProfileParts.Stars),
            Button("closebt", El("close", 801, 14, 42, 42)),
            Named("typea", typing),
        ],
    };
}
