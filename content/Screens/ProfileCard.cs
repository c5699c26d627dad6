/*
 * Builds the profile card as a clip whose first frame is empty and whose second holds the whole
 * card. Backgrounds, captions and dots come first, and the named children with the character's
 * values lie over them. Grids with equal arguments let the index n tie a question to its dots and
 * its answer. The name and the dots stand above Clip, which reads them while the static fields are
 * set in order.
 */
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>A character's finished profile, beside the figure.</summary>
static class ProfileCard
{
    static readonly Clip name = PlayerText("charhname_4961", "namex", 0, 0, 420, 30, Align.Left);

    /// <summary>Dots to write on, which keep a question without an answer from looking lost.</summary>
    static readonly Drawing dots = Drawing.Stack(Enumerable.Range(0, 37).Select(n => Round(6 * n, 0, 1.8f, 1.8f, 0.9f, Below("#E7B6E2"))));

    static Placed Title(string name) => Named(name, ProfileParts.Title(name), size: 0.88f);

    /// <summary>
    /// Eight questions in two columns make four rows, the last from 413 to 481 in a panel that ends
    /// at 495. Names count from 1 but the grid from 0: n = 7 is answer8.
    /// </summary>
    public static readonly Clip Clip = new("profdeatl_4960")
    {
        [1] = [],
        [2] =
        [
            El("panel", 320, 5, 525, 490),
            El("well", 334, 19, 497, 94),
            .. Grid(3, 3, 334, 121, 167.5f, 0, (x, y, n) => El("card", x, y, 162, 62)),
            .. Grid(3, 3, 334, 121, 167.5f, 0, (x, y, n) => Icon(ProfileTab.Titles[n].Icon, x + 24, 151, 26)),
            .. Grid(3, 3, 334, 121, 167.5f, 0, (x, y, n) => Label(ProfileTab.Titles[n].Label, x + 44, 140, 10, 110)),
            .. Grid(8, 2, 334, 191, 251.5f, 74, (x, y, n) => El("card", x, y, 245.5f, 68)),
            .. Grid(8, 2, 334, 191, 251.5f, 74, (x, y, n) => Text(AnswerSheet.Questions[n].Label, x + 14, y + 16, 11, Accent, Align.Left)),
            .. Grid(8, 2, 334, 191, 251.5f, 74, (x, y, n) => dots.At(x + 14, y + 41) + dots.At(x + 14, y + 58)),

            Named("namex", name, 354, 52),
            Named("elementx", ProfileParts.Element, 364, 86, 0.8f),
            Named("rarityx", ProfileParts.Stars, 462, 87, 0.8f),
            .. Grid(3, 3, 378, 160, 167.5f, 0, (x, y, n) => Title(ProfileTab.Titles[n].Clip).At(x, y)),
            .. Grid(8, 2, 334, 191, 251.5f, 74, (x, y, n) => Named($"answer{n + 1}", AnswerSheet.Answer, x, y)),
            Button("closebt", El("close", 784, 24, 42, 42)),
        ],
    };
}
