/*
 * Puts the customisation box together as one clip with a named frame for each tab. Tab wraps a
 * tab's content in the common ground, title and buttons, then adds the overlays and last the fade,
 * and what comes later lies on top. OnStage then moves the finished frame from stage places to
 * places round the box's origin. Static fields are set in textual order, so the shared buttons,
 * clips and the mannequin's outfit must stay above Clip, which reads them while it is built.
 */
using static Plumiver.Content.Kit;
using static Plumiver.Content.PartRow;
namespace Plumiver.Content;

/// <summary>The customisation box: one frame for each tab. Its origin lies beyond the stage; the places here are those on the stage.</summary>
static class CustomBox
{
    /// <summary>
    /// The box's origin on the stage. The places in the tabs are true only if the clip is put at
    /// this very point, since OnStage takes the same two numbers off.
    /// </summary>
    public const float X = 1123, Y = 136;

    /// <summary>What all tabs have: the ground, the striped edge, title and close button.</summary>
    static Frame Tab(string title, float left, Frame content, Frame above) =>
    [
        El("bar", left, -41, 917 - left, 465),
        Awning(left, 0, 859 - left),
        Label(title, left + 16, 34, 19),
        .. content,
        Close.Keep(),
        StudioButton.Keep(),
        .. above,
        Named("fadex", fade),
    ];

    /// <summary>
    /// Shared by the first frame, where it is parked, and by all tabs. The pickers have a closebt
    /// of their own at the same place, inside their own clips, which covers this one while they are
    /// open.
    /// </summary>
    static readonly Placed Close = Button("closebt", El("close", 801, 14, 42, 42));

    /// <summary>The game shows it only for a character that the studio has sent here.</summary>
    static readonly Placed StudioButton = Button("studiobt", El("button-round", 754, 14, 42, 42) + Icon("studio", 775, 33.6f, 24));

    /// <summary>
    /// Widens the colour box from 48 to 58 and so its height from 42 to 50.75, to match the press
    /// areas of 58 × 50 in HairColours.
    /// </summary>
    static readonly Clip hairColour = new(Named("colbox", ColourBox, 0, 0, 58 / 48f));
    /// <summary>
    /// Has two frames, of which the first is empty, so it hides nothing there although it lies
    /// above everything else in a tab.
    /// </summary>
    static readonly Clip fade = new("ffiaodes_4871", 2) { [1] = [] };

    /// <summary>New style and new colours for all parts of the tab.</summary>
    static Frame Shuffles(string tab) =>
    [
        Button($"random{tab}bt", Push(478, 18, 130, 33, "New style", "random")),
        Button($"random{tab}colbt", Push(616, 18, 130, 33, "New colours", "colours")),
    ];

    /// <summary>
    /// One placed clip serves the five tabs that are made of part rows. It goes in as an overlay,
    /// so its sheet covers the rows, and its empty first frame leaves them in view.
    /// </summary>
    static readonly Placed Picker = Named("opencustom", PartPicker.Clip);

    /// <summary>
    /// Must be applied once to a whole frame, areas included, or pictures and presses part. The
    /// close button's corner at 801, 14 becomes -322, -122.
    /// </summary>
    static Frame OnStage(Frame frame) => [.. frame.Select(thing => thing.At(-X, -Y))];

    // ---- hair --------------------------------------------------------------------------------------------

    static Frame HairColours
    {
        // The three names of an entry belong together, and the entries run from left to right. One
        // index places box, label and press area, so a new order moves all three.
        get
        {
            (string Clip, string Button, string Label)[] four =
            [
                ("haircolor", "haircolorbt", "Base"), ("haircoloralt", "haircoloraltbt", "Second"),
                ("haircolorfade", "fadehaircolorbt", "Tips"), ("haircoloracc", "acchaircolorbt", "Acc."),
            ];
            // The middle of box n: 597, 665.3, 733.6 and 801.9. Boxes 58 wide leave gaps of 10.3
            // and end at 830.9, inside the card's right edge at 842.
            static float X(int n) => 597 + 68.3f * n;
            // The areas come last, so they lie above the boxes and labels. They reach from 347 to
            // 397, with the boxes' middle at 372.
            return
            [
                .. Card(557, 303, 285, 113, "Hair colours"),
                .. four.Select((c, n) => Named(c.Clip, hairColour, X(n), 372)),
                .. four.Select((c, n) => Text(c.Label, X(n), 406, 9, Ink)),
                .. four.Select((c, n) => Area(c.Button, X(n) - 29, 347, 58, 50)),
            ];
        }
    }

    // ---- face ----------------------------------------------------------------------------------------------

    static Frame EyeTools =>
    [
        Text("Wink", 521, 34.5f, 11, Ink, Align.Left),
        Words("winkx", 560, 34.5f, 22, 11, text: "0"),
        Button("eyecambt", Push(334, 18, 70, 33, "Look", "eye", 11)),
        Button("highbt", Push(409, 18, 74, 33, "Shine", "presets", 11)),
        Button("winkleftbt", Back("page-arrow", 491, 18, 26, 33)),
        Button("winkrightbt", El("page-arrow", 573, 18, 26, 33)),
        Button("randomfacebt", Push(607, 18, 68, 33, "Style", "random", 11)),
        Button("randomfacecolbt", Push(680, 18, 68, 33, "Tint", "colours", 11)),
    ];

    // ---- props ---------------------------------------------------------------------------------------------

    const string Lilac = "f4e9fc", Cloth = "dcc6f2";

    /// <summary>The figure that wears nothing but its arms.</summary>
    static readonly Outfit armed = new("Doll", Lilac, Lilac, Lilac, Lilac,
        $"fronthair 204, rearhair 203, eyes 34, mouth 1, shirt 1 {Cloth} {Lilac}, pants 1 {Cloth} {Lilac}, "
        + "weapon 1 d0fffd ffde72, backweapon 2 896751 ffde72, shield 1 2a43ab ffde72");

    /// <summary>A mannequin with something in each hand, and which is which.</summary>
    static Frame ArmedMannequin
    {
        get
        {
            // IndexOf counts from 0 and the pose number from 1, hence the added one. A name that
            // isn't in the list would give 0, which is no pose's number, so "guard" must stay
            // among StillNames.
            var doll = new Dressed(armed, Figure.Shared.StillNames.IndexOf("guard") + 1).Draw(Figure.Shared.Rig);
            (string Label, float X, float Y)[] labels = [("Shield", 618, 322), ("Back", 790, 136), ("Front", 788, 322)];
            // The labels follow the figure so that they lie over it. Each field is 68 × 24 round
            // its point: "Shield" at 618 reaches from 584 to 652, within the well that starts at
            // 565.
            return
            [
                Named("charicon", new Clip(doll), 700, 384, 0.84f),
                .. labels.Select(l => El("field", l.X - 34, l.Y - 12, 68, 24) + Text(l.Label, l.X, l.Y, 12, Ink, room: 56)),
            ];
        }
    }

    // ---- the tabs -------------------------------------------------------------------------------------------

    public static readonly Clip Clip = new("customizations_4864", 40)
    {
        [1] = OnStage([Park(Close).Keep(), Park(StudioButton).Keep()]),
        [2, "presets"] = OnStage(Tab("Presets", 259, PresetsTab.Content, [])),
        [7, "body"] = OnStage(Tab("Body", 407, BodyTab.Content, BodyTab.Pickers)),
        [11, "hairstyle"] = OnStage(Tab("Hair", 259,
        [
            .. Rows("fronthair rearhair backhair ponytail ahoge"),
            .. HairColours,
            .. Shuffles("hair"),
        ], [Picker])),
        [16, "face"] = OnStage(Tab("Face", 259,
        [
            .. Rows("eyes pupil mouth eyebrows glasses accessory"),
            .. EyeTools,
        ], [Picker])),
        [21, "clothes"] = OnStage(Tab("Clothes", 259,
        [
            .. Rows("shirt sleeves pants belt gloves shoes"),
            .. Shuffles("clothes"),
        ], [Picker])),
        [26, "other"] = OnStage(Tab("Extras", 259,
        [
            .. Rows("hat other scarf cape wings tail"),
            .. Shuffles("other"),
        ], [Picker])),
        [31, "weapon"] = OnStage(Tab("Props", 259,
        [
            .. Column("weapon backweapon shield"),
            .. Card(557, 64, 285, 352, "Where they go"),
            El("well", 565, 104, 269, 304),
            .. ArmedMannequin,
            .. Shuffles("weapon"),
        ], [Picker])),
        [37, "profile"] = OnStage(Tab("Profile", 407, ProfileTab.Content, ProfileTab.Overlays)),
    };
}
