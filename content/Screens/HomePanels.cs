using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>Small panels of the home screen, most of which stay hidden.</summary>
static class HomePanels
{
    /// <summary>Lies over everything, to catch the release of a held arrow or the press that ends the clean view.</summary>
    static Clip LetGo(string @class) => new(@class) { [1] = [], [2] = [Area("letgo", -50, -50, 950, 600)] };
    public static readonly Clip EndOfHold = LetGo("legltgoo_4970"), EndOfCleanView = LetGo("leggtoos_4971");

    /// <summary>In the close-up of the face: shows other layers of it.</summary>
    public static readonly Clip Face = new("facebttthing_4975")
    {
        [1] = [],
        [2] = [Button("changebt", Push(352, 434, 146, 56, "Layers", "face", 14))],
    };

    static readonly Clip stamina = new(Named("stambar", new Clip(Round(0, 0, 170, 10, 5, Accent))));

    /// <summary>Level, stamina and gems.</summary>
    public static readonly Clip Top = new("lifetopbar_5323")
    {
        [1] =
        [
            El("bar", -8, -8, 866, 60),
            Named("testapp", new Clip("ajj9e93_4851", 2) { [1] = [] }, 20, 26),
            El("card", 8, 8, 116, 36), El("card", 131, 8, 372, 36), El("card", 510, 8, 218, 36),

            // by this name they keep their colours
            Named("thumbs", new Clip(Sign("star", 28), Sign("bolt", 151), Sign("gem", 532))),
            Words("lvlx", 46, 26, 76, 14, align: Align.Left),
            Words("stamx", 168, 26, 150, 13, align: Align.Left),
            El("well", 316, 18, 176, 16),
            Named("stambar", stamina, 319, 21),
            Words("gemsx", 552, 26, 170, 14, align: Align.Left),
            Button("gembt", Push(735, 8, 107, 36, "Prizes", "gift")),
        ],
    };

    static Drawing Sign(string name, float x) => Content.Gifts.Sign(name, x, 25, 24);

    public static readonly Clip Gifts = new("gifitshiyst_4977")
    {
        [1] = [],
        [2] =
        [
            .. Dialogs.Themed(
            [
                .. Dialogs.Ask("mira", "A gift for you"),
                El("well", 362, 194, 350, 70),
                Icon("gift", 398, 229, 44),
                Words("gemsx", 428, 229, 140, 16, align: Align.Left, text: "20,000 gems"),
                Named("soldx", new Clip(Text("They are yours", 640, 229, 13, Accent))),
                Button("claimbt", Push(578, 204, 124, 50, "Take them", size: 14, look: "button-main")),
                Button("vurnbt", Push(362, 274, 170, 60, "About SDL", "link", 13)),
                Button("ratebt", Push(542, 274, 170, 60, "About Skia", "link", 13)),
                Dialogs.Close("closebt"),
            ]),
            Named("confirmgo", Dialogs.Link("confiomrme_4979")),
        ],
    };
}
