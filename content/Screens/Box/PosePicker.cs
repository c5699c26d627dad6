using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>Stills and animations, shown by the mannequin.</summary>
static class PosePicker
{
    const int Cells = 12;

    static float X(int n) => 446 + 93 * (n % 4);
    static float Y(int n) => 62 + 145 * (n / 4);

    static readonly Clip kind = new("nornaomlad_4900")
    {
        [1] = [Push(0, 0, 114, 33, "Stills", "picture", 11)],
        [2] = [Push(0, 0, 114, 33, "Animated", "studio", 11)],
    };

    /// <summary>Whether the figure throws a shadow.</summary>
    static readonly Clip shadow = new("shadowoon_4902") { [1] = [El("check-on", 0, 0)], [2] = [El("check-off", 0, 0)] };

    static readonly Clip mark = OneOf("", Cells, n => El("selected", X(n - 1), Y(n - 1), 87, 139));
    static readonly Clip pose = new(Named("char", Class("characterpoz_4882")));

    public static readonly Clip Clip = new("posesagll_4899")
    {
        [1] = [],
        [2] =
        [
            El("sheet", 405, -8, 453, 516),    // over the edge of the tab, which ends above the bar
            Awning(405, 0, 453),
            Label("Poses", 423, 34, 19),
            Words("pagex", 766, 35, 60, 14),
            .. Enumerable.Range(0, Cells).Select(n => El("card", X(n), Y(n), 87, 139)),
            .. Enumerable.Range(0, Cells).Select(n => Named($"posex{n + 1}", pose, X(n) + 46.5f, Y(n) + 129, 0.385f)),
            Named("selectedpose", mark),
            .. Enumerable.Range(0, Cells).Select(n => Area($"posebt{n + 1}", X(n), Y(n), 87, 139)),
            Named("anipickbt", kind, 496, 18),
            Button("shadowbt", El("button", 616, 18, 114, 33) + Label("Shadow", 661, 33.5f, 11, 64)),
            Named("shadowx", shadow, 625, 24, 0.6f),
            Button("leftbt", Back("arrow", 414, 202, 26, 150)),
            Button("rightbt", El("arrow", 817, 202, 26, 150)),
            Button("closebt", El("close", 801, 14, 42, 42)),
        ],
    };

    static PosePicker() => mark[Cells + 1] = [];
}
