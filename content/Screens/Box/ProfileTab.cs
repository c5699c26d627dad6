/*
 * Builds the profile tab as two layers. Content holds the cards, the character's values and the
 * buttons; Overlays has to lie above it, so that the veil with which the picker and the name
 * question begin covers those buttons. Both frames are built anew at each read, while the name
 * question is a static clip built once from Asking, Input and Question.
 */
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>What a character is called and who it is, with the sheets and questions that open over the tab.</summary>
static class ProfileTab
{
    /// <summary>The three titles of a character, as the tab and the card show them.</summary>
    public static readonly (string Clip, string Button, string Icon, string Label)[] Titles =
    [
        ("personalityx", "personbt", "face", "Character"),
        ("occupationx", "occubt", "job", "Job"),
        ("relationshipx", "relationshipbt", "heart", "Relation"),
    ];

    /// <summary>
    /// The title rows are 48 apart: their buttons run from 209 to 253, 257 to 301 and 305 to 349,
    /// within the card that ends at 354, so a fourth row needs a taller card. The press areas come
    /// after icons and texts and so lie on top of them.
    /// </summary>
    public static Frame Content =>
    [
        .. Card(417, 64, 422, 72),
        .. Card(417, 142, 208, 56),
        .. Card(631, 142, 208, 56),
        .. Card(417, 204, 422, 150),
        .. Titles.Select((t, n) => Icon(t.Icon, 440, 231 + 48 * n)),
        .. Titles.Select((t, n) => Label(t.Label, 458, 231 + 48 * n, 11.5f, 88)),
        .. Titles.Select((t, n) => El("button", 549, 209 + 48 * n, 284, 44)),
        .. Titles.Select((t, n) => Chevron(815, 230 + 48 * n, 12)),

        Named("namex", ProfileParts.Name, 431, 100),
        Named("elementx", ProfileParts.Element, 445, 169),
        Named("rarityx", ProfileParts.Stars, 652, 170),
        .. Titles.Select((t, n) => Named(t.Clip, ProfileParts.Title(t.Clip), 565, 230 + 48 * n)),

        Button("namebt", Push(640, 78, 92, 42, "Name", "edit", 11)),
        Button("randomnamebt", Push(738, 78, 92, 42, "Random", "random", 11)),
        .. Titles.Select((t, n) => Area(t.Button, 549, 209 + 48 * n, 284, 44)),
        Button("editbt", Push(417, 360, 208, 54, "Edit answers", "edit", 13)),
        Button("viewprofilebt", Push(631, 360, 208, 54, "Show card", "profile", 13, "button-main")),
    ];

    public static Frame Overlays => [Named("relationgo", TitlePicker.Clip), Named("typename", name), Named("infoopen", AnswerSheet.Clip)];

    /// <summary>Leaves the figure free and takes the presses of box and tabs.</summary>
    public static Drawing BoxVeil => Veil("M406 0H850V500H258.5V423H406Z");

    static readonly Clip name = new("tyyppep_4935")
    {
        [1] = [],
        [2] = Question(Asking("My name is"), "charname", Input("chahrananm_4936", "charname", size: 24, letters: 16), BoxVeil),
    };

    public static Drawing Asking(string question) => Label(question, 456, 138, 16);

    /// <summary>
    /// The text runs from 468 to 780, inside the field that Question draws from 452 to 794; if one
    /// moves, the other has to follow.
    /// </summary>
    public static Clip Input(string @class, string name, float size, int letters) =>
        PlayerText(@class, name, 468, 186, 312, size, Align.Left, input: true, letters: letters);

    /// <summary>A question with one field to type in.</summary>
    public static Frame Question(Placed question, string field, Clip input, Drawing veil) =>
    [
        veil,
        El("say", 386, 104, 434, 216),
        question,
        El("field", 452, 160, 342, 54),
        Named(field, input),
        Area("namebt", 452, 160, 342, 54),
        Button("cancelbt", Push(452, 236, 166, 56, "Cancel", size: 15)),
        Button("savebt", Push(628, 236, 166, 56, "Save", size: 15, look: "button-main")),
    ];
}
