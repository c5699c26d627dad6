/*
 * Builds the screen of the gift draw: Page holds the showcase and four buttons, Above the layers
 * that open over it. The refusal, the chances and the reveal each have a frame that shows nothing,
 * to rest on, and open when sent to another. In the reveal a backdrop, one box or a grid of them,
 * and a layer of tap areas run side by side, so their frame numbers have to agree; RevealFrame
 * holds the shared ones. The static clips build on one another from top to bottom, so their order
 * matters.
 */
using SkiaSharp;
using static Plumiver.Content.GameKit;
using static Plumiver.Content.Kit;
using static Plumiver.Content.Motion;
namespace Plumiver.Content;

/// <summary>The page of the prize draw, its dialogs, and the boxes that reveal what was drawn.</summary>
static class PrizeScreens
{
    // ---- the page ------------------------------------------------------------------------------------------

    static Drawing Wrapped(int stars, float size) => Sketch($"box {stars}", size) + Sketch($"lid {stars}", size);

    /// <summary>
    /// The number in the caption follows GiftList.Names, but the gifts on show are picked by name,
    /// so renaming one of them has to be repeated here.
    /// </summary>
    static Drawing Showcase => Window(12, 60, 826, 266, Drawing.Stack(
    [
        Patterns.Fall("#8E6BD6", "#FFD0E6"),
        Rays(520, 16, White.WithAlpha(110)).At(425, 300),
        Puppet.Still(Puppet.Of("Vesper").With("weapon 0"), "invite", 0.78f).At(108, 350),
        Shout("Prize draw", 34, Rose).At(470, 98),
        Text($"{GiftList.Names.Length} gifts to collect", 470, 134, 14, White),
        Wrapped(3, 96).Turned(-8).At(340, 274), Wrapped(5, 104).Turned(7).At(602, 272), Wrapped(6, 168).At(470, 242),
        Gifts.Draw("Momo").Turned(-10).At(262, 176, 0.8f), Gifts.Draw("Sapphire Crown").Turned(12).At(690, 130, 0.8f),
        Gifts.Draw("Captain Bram").At(752, 262, 1.05f), Gifts.Draw("Galaxy Cake").Turned(10).At(790, 150, 0.6f),
    ]), 14);

    /// <summary>A button with its price. The theme leaves the gem its colours, by its name.</summary>
    static Placed Offer(string name, float x, string label, int gems) => Named(name, new Clip(
        El("button-main", 0, 0, 236, 76),
        Text(label, 22, 36, 19, White, Align.Left),
        Named("thumb", new Clip(Gifts.Sign("gem", 0, 0, 30)), 166, 36),
        Text($"{gems}", 186, 36, 19, White, Align.Left)), x, 336);

    /// <summary>
    /// The four buttons fill the same span as the showcase, 12 to 838, with gaps of 7, so a wider
    /// one has to take its room from the others.
    /// </summary>
    static readonly Clip page = new(
        Named("thumb", new Clip(Showcase)),    // without that name it would be painted over as a panel
        Button("collectionbt", Push(12, 336, 176, 76, "Collection", "gift", 15)),
        Button("ratesbt", Push(195, 336, 157, 76, "Chances", "help", 15)),
        Offer("morlobt", 359, "One gift", PrizeRules.Price),
        Offer("tenmorlobt", 602, "Ten gifts", PrizeRules.Boxes * PrizeRules.Price));

    /// <summary>
    /// The rolls are running upper bounds, so a rank's chance is its bound less the one before.
    /// With bounds of 50 and 80, for example, the first two rows would read 50 % and 30 %. For
    /// index 0 ElementAtOrDefault(-1) gives zero instead of throwing.
    /// </summary>
    static Drawing Rate(float x, float y, int index) => Drawing.Stack(
    [
        Round(0, 0, 340, 42, 10, Gifts.RankColours[index]),
        Wrapped(index + 1, 34).At(26, 20),
        .. Each(index + 1, n => Gifts.Star(22).At(48 + 21 * n, 20)),
        Text($"{PrizeRules.HighestRolls[index] - PrizeRules.HighestRolls.ElementAtOrDefault(index - 1)} %", 324, 21, 16, Plum, Align.Right),
    ]).At(x, y);

    /// <summary>
    /// Frame 1 is the closed state and frame 2 the open one. Rows are 42 high and start every 48
    /// from 128, so a sixth ends at 410, but a seventh would end at 458, below the panel's edge at
    /// 438.
    /// </summary>
    static readonly Clip rates = new("showraretes_5031")
    {
        [1] = [],
        [2] =
        [
            Seen(Veil()),
            Seen(El("panel", 235, 62, 380, 376)),
            Text("Chances", 256, 95, 19, Plum, Align.Left),
            .. Grid(PrizeRules.HighestRolls.Length, 1, 255, 128, 0, 48, Rate),
            Button("closebt", Seen(El("close", 562, 73, 42, 42))),
        ],
    };

    static Clip MakeRefusal()
    {
        var words = Named("notenough", new Clip(
            Seen(El("panel", -170, -36, 340, 76)) + Gifts.Sign("gem", -128, 0, 36) + Text("Not enough gems", 22, 0, 22, Plum)));
        // The pop counts from frame 0 and so has already begun on frame 1; the words are therefore
        // hidden there outright. With the fade done on frame 24, both ends of the clip show
        // nothing.
        return Animate("notenough_5032", 24, frame =>
            [words.At(425, 230, Pop(Progress(frame, 0, 5))).Faded(frame == 1 ? 0 : 1 - Progress(frame, 20, 24))]);
    }

    // ---- the reveal ----------------------------------------------------------------------------------------

    static readonly Clip box = MakeBox();

    /// <summary>It drops in, shakes, loses its lid on frame 32, and stands open from 40 on.</summary>
    static Clip MakeBox()
    {
        // Open is shared with the tap layer of the single draw, which stops offering the skip on
        // that same frame. Moving Opens alone changes how long the lid takes.
        const int Landed = 9, Opens = 32, Open = RevealFrame.OneBoxOpen, Frames = 49;
        // The bottom and the lid have one frame for each number of stars, so both must be set to
        // the same one. The name is written twice, dark and slightly shifted under white, so txtt
        // and txt need the same words.
        Placed
            light = Rays(90, 10, SKColor.Parse("#F0FFF3C0")) + Glow(150, 150, White.WithAlpha(200)),
            gift = Named("prizex", Gifts.Items),
            bottom = Named("giftbot", OneOf("giftoop_5023", GiftList.MostStars, stars => Sketch($"box {stars}", 130))),
            lid = Named("gifttop", OneOf("xmaspresent_5022", GiftList.MostStars, stars => Sketch($"lid {stars}", 130))),
            stars = Named("starx", Gifts.Stars),
            name = Named("namex", new Clip(Words("txtt", 0.8f, 1, 300, 17, Night), Words("txt", 0, 0, 300, 17, White)));

        return Animate("giftopen_5020", Frames, frame =>
        {
            // Opening is counted from the frame before Opens, so on frame 32 the lid has already
            // begun to move.
            float size = Pop(Progress(frame, 1, Landed)), opened = Ease(Progress(frame, Opens - 1, Open));
            float told = Progress(frame, Open - 3, Open + 4);
            // The swing grows from nothing at landing to almost 9 degrees, and stops at once when
            // the lid goes. On frame 20 its reach is about 4.3 and the sine about -0.99, so the
            // box leans some 4 degrees to one side.
            float shake = frame < Opens ? 9 * Progress(frame, Landed, Opens) * MathF.Sin(frame * 1.5f) : 0;
            float wrapped = frame == 1 ? 0 : 1 - opened;
            return
            [
                light.Turned(3 * frame).At(0, 0, 0.4f + 0.6f * opened).Faded(opened),
                gift.At(0, 20 * (1 - opened), Pop(Progress(frame, Opens - 1, Open))).ShownIf(frame >= Opens),
                bottom.Turned(shake).At(0, 30 * opened, size).Faded(wrapped),
                lid.Turned(shake + 30 * opened).At(20 * opened, -70 * opened, size).Faded(wrapped),
                stars.At(0, 68).Faded(told),
                name.At(0, 98).Faded(told),
            ];
        }, ("end", Frames));
    }

    /// <summary>
    /// Five columns 160 apart and rows 190 apart, all placing the same box clip. Its content stands
    /// on frame 1 and holds, while the end label waits at 68, well after a box's own 49 frames.
    /// </summary>
    static readonly Clip tenBoxes = new("tengiftmorlo_5029", 68)
    {
        [1] = [.. Grid(PrizeRules.Boxes, 5, 105, 125, 160, 190, (x, y, n) => Named($"gift{n + 1}", box, x, y))],
        Labels = { ("end", 68) },
    };

    // soft enough to be drawn small
    static readonly Placed dusk = Patterns.Fall("#2B1B52", "#8A55B5").At(0, 0, 0.2f), beams = Rays(130, 14, White.WithAlpha(70));

    /// <summary>
    /// The pattern was shrunk to 0.2, and 5.2 brings it to 1.04 of its size. On a stage of 850 by
    /// 500 that is 34 by 20 too much, and the shift by -17 and -10 shares it out evenly on all
    /// sides.
    /// </summary>
    static Clip Dusk(string @class, int frames) => Animate(@class, frames, frame =>
    [
        dusk.At(-17, -10, 5.2f).Faded(Progress(frame, 1, 5)),
        beams.Turned(frame / 2f).At(425, 215, 4).Faded(Progress(frame, 4, 14)),
    ]);

    /// <summary>On every frame from the second on it takes all presses, or one between skip and close would buy the next draw.</summary>
    static Clip Taps(string @class, int ending, int frames) => new(@class)
    {
        [1] = [],
        [EffectFrame.Start] = [Text("Tap to skip", 425, 472, 13, White.WithAlpha(170)), WholeStage("tapthis")],
        [ending] = [WholeStage()],
        [frames] = [Text("Tap to go on", 425, 472, 15, White), WholeStage("tapthisa")],
    };

    /// <summary>
    /// Both kinds of draw use the names bgx, prizex and btz, though with different clips behind
    /// them. The single box stands at twice its size. The ending given to Taps must match the frame
    /// on which the boxes beside it stand open.
    /// </summary>
    static readonly Clip reveal = new("morlhoplay_5013")
    {
        [RevealFrame.Idle] = [],
        [RevealFrame.OneBox] =
        [
            Named("bgx", Dusk("fadeoutbgg_5014", 60)),
            Named("prizex", box, 425, 205, 2),
            Named("btz", Taps("buttonnes_5027", RevealFrame.OneBoxOpen, 60)),
        ],
        [RevealFrame.TenBoxes] =
        [
            Named("bgx", Dusk("fadeoatherna_5028", 79)),
            Named("prizex", tenBoxes),
            Named("btz", Taps("ahahbts_5030", RevealFrame.TenBoxesOpen, 72)),
        ],
    };

    public static Placed Page => Named("morloscreen", page);

    /// <summary>What opens above the page and both bars.</summary>
    public static Frame Above =>
    [
        Named("notenough", MakeRefusal()),
        Named("showrates", rates),
        Named("collectiongo", Gifts.Collection),
        Named("morlogo", reveal),
    ];
}
