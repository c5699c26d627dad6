using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>What all pickers of poses have: twelve cards with the mannequin, four in a row, and the switches above them.</summary>
static class PoseCards
{
    const int Count = 12, Columns = 4, Gap = 6;

    static readonly Clip pose = new(Named("char", Class("characterpoz_4882")));

    static readonly Clip kind = new("nornaomlad_4900")
    {
        [1] = [Push(0, 0, 114, 33, "Stills", "picture", 11)],
        [2] = [Push(0, 0, 114, 33, "Animated", "studio", 11)],
    };

    /// <summary>Whether the figure throws a shadow.</summary>
    static readonly Clip shadow = new("shadowoon_4902") { [1] = [El("check-on", 0, 0)], [2] = [El("check-off", 0, 0)] };

    /// <summary>The cards from a corner on, each of that size, with their mark and their buttons.</summary>
    public static Frame At(float left, float top, float width, float height)
    {
        IEnumerable<Placed> Each(Func<float, float, int, Placed> place) => Grid(Count, Columns, left, top, width + Gap, height + Gap, place);

        Placed[] marks = [.. Each((x, y, _) => El("selected", x, y, width, height))];
        var mark = OneOf("", Count, n => marks[n - 1]);
        mark[Count + 1] = [];

        float size = height / 139;
        return
        [
            .. Each((x, y, _) => El("card", x, y, width, height)),
            .. Each((x, y, n) => Named($"posex{n + 1}", pose, x + width / 2 + 3 * size, y + 129 * size, 0.385f * size)),
            Named("selectedpose", mark),
            .. Each((x, y, n) => Area($"posebt{n + 1}", x, y, width, height)),
        ];
    }

    /// <summary>Stills or animations; 114 × 33.</summary>
    public static Placed KindSwitch(float x, float y) => Named("anipickbt", kind, x, y);

    /// <summary>114 × 33.</summary>
    public static Frame ShadowSwitch(float x, float y) =>
    [
        Button("shadowbt", El("button", x, y, 114, 33) + Label("Shadow", x + 45, y + 15.5f, 11, 64)),
        Named("shadowx", shadow, x + 9, y + 6, 0.6f),
    ];
}

/// <summary>The picker of the body tab.</summary>
static class PosePicker
{
    public static readonly Clip Clip = new("posesagll_4899")
    {
        [1] = [],
        [2] =
        [
            El("sheet", 405, -8, 453, 516),    // over the edge of the tab, which ends above the bar
            Awning(405, 0, 453),
            Label("Poses", 423, 34, 19),
            Words("pagex", 766, 35, 60, 14),
            .. PoseCards.At(446, 62, 87, 139),
            PoseCards.KindSwitch(496, 18),
            .. PoseCards.ShadowSwitch(616, 18),
            Button("leftbt", Back("arrow", 414, 202, 26, 150)),
            Button("rightbt", El("arrow", 817, 202, 26, 150)),
            Button("closebt", El("close", 801, 14, 42, 42)),
        ],
    };
}
