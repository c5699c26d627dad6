/*
 * Builds the "About me" sheet, a clip whose first frame is empty and whose second holds the whole
 * sheet. That frame lays eight answer buttons in two columns, a stepper for the element and one
 * for the rarity below them, and the typing prompt on top. Labels, prompt and numbered names all
 * go by the order of Questions, so its entries can't be moved on their own. Static fields are set
 * in textual order, so Questions, Answer and typing must stay above Clip.
 */
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>Element, rarity and eight answers, to be changed.</summary>
static class AnswerSheet
{
    /// <summary>What stands above each answer, and how the character begins it.</summary>
    public static readonly (string Label, string Asked)[] Questions =
    [
        ("Age", "My age is"), ("Birthday", "My birthday is"), ("Loves", "I love"), ("Hates", "I can't stand"),
        ("Best food", "The best food is"), ("Best friend", "My best friend is"), ("Dream", "My dream is"), ("Says", "I always say"),
    ];

    /// <summary>An answer below its question, from the card's corner on. The longest take two lines.</summary>
    public static readonly Clip Answer = new("andsfwer_4939")
    {
        [1] = [Lines("answerx", 14, 25.5f, 222, 40, 12.5f, font: Fonts.First)],
        [2] = [Lines("answerx", 14, 25.5f, 222, 40, 12.5f, font: Fonts.Second)],
    };

    static readonly Clip typing = new("TYytep_4940")
    {
        [1] = [],
        [2] = ProfileTab.Question(
            Named("question", OneOf("", Questions.Length, n => ProfileTab.Asking(Questions[n - 1].Asked))),
            "answerx", ProfileTab.Input("aannwer_4941", "answerx", size: 16, letters: 40), Veil("M258.5 0H850V500H258.5Z")),
    };

    /// <summary>
    /// The names are put together from the first argument: "element" gives elementx, elementleftbt
    /// and elementrightbt. Anything but "rarity" gets the element's layout.
    /// </summary>
    static Frame Stepper(string what, float x, float signX, Clip sign) =>
    [
        .. Card(x, 342, 283, 72),
        Named(what + "x", sign, signX, 378, what == "rarity" ? 0.62f : 1),
        // the element's sign has its name beside it already
        what == "rarity" ? Words("rarityname", x + 205, 378, 74, 13) : Park(Words("elementname", 0, 0, 74, 13)),
        Button(what + "leftbt", Back("arrow", x + 6, 348, 34, 60)),
        Button(what + "rightbt", El("arrow", x + 243, 348, 34, 60)),
    ];

    /// <summary>
    /// Grid counts from 0 and the names from 1, so the first answer is answer1 under answerbt1. The
    /// fourth row starts at 62 + 3 * 70 = 272 and ends at 336, six above the steppers.
    /// </summary>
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
            .. Grid(8, 2, 266, 62, 289, 70, (x, y, n) => Text(Questions[n].Label, x + 14, y + 15, 11, Accent, Align.Left)),
            .. Grid(8, 2, 266, 62, 289, 70, (x, y, n) => Icon("edit", x + 260, y + 31, 20)),
            .. Grid(8, 2, 266, 62, 289, 70, (x, y, n) => Named($"answer{n + 1}", Answer, x, y - 2)),
            .. Grid(8, 2, 266, 62, 289, 70, (x, y, n) => Area($"answerbt{n + 1}", x, y, 283, 64)),
            .. Stepper("element", 266, 376, ProfileParts.Element),
            .. Stepper("rarity", 555, 610, ProfileParts.Stars),
            Button("closebt", El("close", 801, 14, 42, 42)),
            Named("typea", typing),
        ],
    };
}
