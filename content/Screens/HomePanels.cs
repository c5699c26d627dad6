using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>Small panels of the home screen, most of which stay hidden.</summary>
static class HomePanels
{
    /// <summary>Catches the press that ends the clean view.</summary>
    static Clip LetGo(string @class) => new(@class) { [1] = [], [2] = [Area("letgo", -50, -50, 950, 600)] };
    public static readonly Clip EndOfList = LetGo("legltgoo_4970"), EndOfCleanView = LetGo("leggtoos_4971");

    /// <summary>Back from the face alone.</summary>
    public static readonly Clip Face = new("facebttthing_4975")
    {
        [1] = [],
        [2] = [Button("changebt", Push(352, 434, 146, 56, "Change", "face", 14))],
    };

    static readonly Clip stamina = new(Named("stambar", new Clip(Round(0, 0, 120, 14, 7, Accent))));

    public static readonly Clip Top = new("lifetopbar_5323")
    {
        [1] =
        [
            El("bar", -8, -8, 866, 60),
            Named("testapp", new Clip("ajj9e93_4851", 2) { [1] = [] }, 20, 26),
            Named("stambar", stamina, 360, 20),
            Words("lvlx", 240, 26, 80, 14),
            Words("stamx", 520, 26, 80, 14),
            Words("gemsx", 680, 26, 100, 14),
            Button("gembt", Push(740, 8, 90, 34, "Gems", size: 12)),
        ],
    };

    public static readonly Clip Levels = new("ce88f_4963")
    {
        [1] = [Area("cheatsbt", 0, 0, 40, 40)],
        [2] =
        [
            El("panel", 225, 100, 400, 300),
            Label("Levels", 245, 128, 16),
            .. Grid(8, 4, 245, 150, 92, 52, (x, y, n) => Button($"levelbt{n + 1}", Push(x, y, 84, 44, $"{n + 1}", size: 14))),
            .. Grid(3, 3, 245, 262, 122, 52, (x, y, n) => Button($"upbt{n + 1}", Push(x, y, 114, 36, "More", size: 12))),
            .. Grid(3, 3, 245, 304, 122, 52, (x, y, n) => Button($"downbt{n + 1}", Push(x, y, 114, 36, "Less", size: 12))),
            Button("resetbt", Push(245, 350, 114, 36, "Reset", size: 12)),
            Button("closebt", El("close", 572, 108, 42, 42)),
        ],
    };

    static readonly Clip confirm = new("confiomrme_4979")
    {
        [1] = [],
        [2] =
        [
            El("panel", 275, 150, 300, 200),
            Words("linkx", 425, 210, 260, 13),
            Button("yesbt", Push(350, 270, 150, 50, "Open", size: 15, look: "button-main")),
            Button("closebt", El("close", 520, 160, 42, 42)),
        ],
    };

    public static readonly Clip Gifts = new("gifitshiyst_4977")
    {
        [1] = [],
        [2] =
        [
            El("panel", 225, 80, 400, 340),
            Label("A gift", 245, 112, 19),
            Icon("gift", 425, 190, 90),
            Words("gemsx", 425, 262, 200, 16),
            Named("soldx", new Clip(Text("It is yours", 330, 316, 15, Ink))),
            Button("claimbt", Push(245, 290, 170, 54, "Take it", size: 15, look: "button-main")),
            Button("vurnbt", Push(435, 290, 170, 54, "Our friends", size: 15)),
            Button("ratebt", Push(245, 352, 360, 46, "Tell us what you think", size: 13)),
            Button("closebt", El("close", 572, 90, 42, 42)),
            Named("confirmgo", confirm),
        ],
    };
}
