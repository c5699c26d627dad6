/*
 * Lays out the body tab on the same stage coordinates as the box round it. Content gives the cards
 * and pictures first and the press areas after them, so the areas lie on top and stay in place
 * whichever frame a clip below them shows. Pickers holds the two overlays, which CustomBox lays
 * over the content and the close button. Pictures and areas are placed by separate numbers, so a
 * control must be moved in both.
 */
using static Plumiver.Content.Kit;
using static Plumiver.Content.PartRow;
namespace Plumiver.Content;

/// <summary>Gender, skin, height, blush, pose and the random buttons.</summary>
static class BodyTab
{
    /// <summary>
    /// Frame 1 has the girl chosen, frame 2 the boy. The presses go to girlbt and boybt in Content,
    /// not to these pictures.
    /// </summary>
    static readonly Clip gender = new("gennderpick_4880")
    {
        [1] = [Choice(0, "girl", "Girl", true), Choice(1, "boy", "Boy", false)],
        [2] = [Choice(0, "girl", "Girl", false), Choice(1, "boy", "Boy", true)],
    };

    /// <summary>
    /// Places are those of the tab, since genderx is put in without an offset. For n = 1, x is 424
    /// + 98.5 = 522.5, where boybt lies.
    /// </summary>
    static Drawing Choice(int n, string icon, string label, bool chosen) =>
        Tool(424 + 98.5f * n, 71, 94, 98, icon, label, 13, chosen ? "button-main" : "button");

    /// <summary>A card with two arrows: idle, the left one pressed, the right one pressed. Height and blush share it.</summary>
    static readonly Clip stepper = new("jigjeig93_4870")
    {
        [1] = [.. Steps(false, false)],
        [2] = [.. Steps(true, false)],
        [3] = [.. Steps(false, true)],
    };

    /// <summary>
    /// Places count from the card's corner. With the card at 417, 183 the right arrow comes to 583,
    /// 222, the place of rightheightbt; with the card at 632 it comes to 798, that of rightblushbt.
    /// </summary>
    static IEnumerable<Placed> Steps(bool left, bool right) =>
    [
        .. Card(0, 0, 207, 113),
        El("card-head", 0, 0, 207, 34),
        left ? Pressed(7, 39, 34, 67, -1) : Back("arrow", 7, 39, 34, 67),
        right ? Pressed(166, 39, 34, 67, 1) : El("arrow", 166, 39, 34, 67),
        El("well", 47, 39, 113, 67),
    ];

    /// <summary>
    /// The box of 48 × 42 grows to about 67 × 59 round its middle, which skincolorbt covers with 72
    /// × 58.
    /// </summary>
    static readonly Clip skin = new(Named("colorsx", ColourBox, 0, 0, 1.4f));

    /// <summary>The shapes of head and chin have hidden buttons behind the title.</summary>
    static readonly Clip secret = new("emmems_4897")
    {
        [1] = [Area("secretbt", 417, 18, 60, 33).Keep()],
        [2] =
        [
            Text("Head", 543, 26, 9, Ink),
            Text("Chin", 681, 26, 9, Ink),
            Words("headx", 543, 41, 74, 11, text: "1"),
            Words("chinx", 681, 41, 74, 11, text: "1"),
            Area("secretbt", 417, 18, 60, 33).Keep(),
            Button("headleftbt", Back("page-arrow", 478, 18, 26, 33)),
            Button("headrightbt", El("page-arrow", 582, 18, 26, 33)),
            Button("chinleftbt", Back("page-arrow", 616, 18, 26, 33)),
            Button("chinrightbt", El("page-arrow", 720, 18, 26, 33)),
        ],
    };

    /// <summary>
    /// Built anew at each reading, when the static clips above are already set.
    /// </summary>
    public static Frame Content =>
    [
        .. Card(417, 64, 207, 113),
        Named("genderx", gender),
        .. Card(632, 64, 207, 113),
        El("well", 638, 70, 87, 100),
        Named("char", Class("personthing_4823"), 681.5f, 121, 1.15f),
        Text("Skin", 788, 84, 13, Ink),
        Named("skincolor", skin, 788, 129),
        Named("heightx", stepper, 417, 183),
        Named("blushx", stepper, 632, 183),
        Icon("height", 520.5f, 255.5f, 44),
        Icon("blush", 735.5f, 255.5f, 44),
        Words("heighttxt", 428, 200.5f, 180, 13, align: Align.Left, text: "Height"),
        Words("blushtxt", 643, 200.5f, 140, 13, align: Align.Left, text: "Blush"),
        .. Card(417, 303, 207, 113),
        Words("stancetxt", 428, 322, 95, 13, align: Align.Left, text: "Pose"),
        El("well", 522, 309, 96, 100),
        Named("posex", new Clip(Named("char", Class("characterpoz_4882"))), 572, 402, 0.28f),
        .. Card(632, 303, 207, 113),

        Area("girlbt", 424, 71, 94, 98),
        Area("boybt", 522.5f, 71, 94, 98),
        Area("skincolorbt", 752, 100, 72, 58),
        Area("leftheightbt", 424, 222, 34, 67),
        Area("rightheightbt", 583, 222, 34, 67),
        Area("leftblushbt", 639, 222, 34, 67),
        Area("rightblushbt", 798, 222, 34, 67),
        Button("stancebt", Tool(424, 346, 92, 60, "poses", "Poses", 12)),
        Button("colorpresetsbt", Seen(Push(639, 310, 193, 31, "Colour sets", "colours", 11))),
        Button("allrandombt", Push(639, 344, 193, 31, "New look", "random", 11)),
        Button("allrandombt2", Push(639, 378, 193, 31, "New colours", "random", 11)),
        Park(Area("randomallbt", 0, 0, 20, 20)),
        Named("secretx", secret),
    ];

    /// <summary>
    /// Both clips are empty in their first frame, so they hide nothing of the tab until they go to
    /// the second.
    /// </summary>
    public static Frame Pickers => [Named("setcolors", ColourSets.Clip), Named("posesgo", PosePicker.Clip)];
}
