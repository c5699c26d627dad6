/*
 * Builds the chat screen as one clip with an empty frame 1 and the whole scene on frame 2. Smaller
 * clips are made first, by field initialisers and Make methods, and the public Clip at the end
 * puts them together under the names by which code reaches them; fields must therefore stand above
 * those that use them. Frames of the inner clips mean states, such as a lock, a mark or a count,
 * or steps of a short animation. Art outside the theme's reach goes through Seen where it is to
 * look like the themed parts.
 */
using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>
/// The chat: the person on the left, the player on the right, the speech box below, and between them actions or answers.
/// The theme tints speech box, stars, actions and the close button; the rest is in its final colours.
/// </summary>
static class ChatScreen
{
    /// <summary>
    /// Half of the stage's width of 850; stars, actions, answers and score are centred on it.
    /// </summary>
    const float Middle = 425;

    /// <summary>A groove with a bar <c>xpbar</c> that code scales from its left end.</summary>
    public static Frame FriendBar(float x, float y, float width, Func<Drawing, Drawing> colours) =>
    [
        colours(Round(x - 2, y - 2, width + 4, 12, 6, SKColor.Parse("#C9C5EE"))),
        Named("xpbar", new Clip(colours(Round(0, 0, width, 8, 4, Accent))), x, y),
    ];

    /// <summary>Rests unseen on frame 2; from frame 3 on it rises and fades. Code writes into it, so it is there all the time.</summary>
    static Clip Rising(string @class, int frames, Placed thing, float height)
    {
        // A float, so that the division below keeps its fractions: with whole numbers 3 / 7 would
        // be 0 and the fade a sudden cut.
        const float FadingFrames = 7;
        var clip = new Clip(@class, frames) { [1] = [Park(thing.Keep())] };
        // With 27 frames, the thing is opaque up to frame 20, has 6/7 of its opacity on frame 21
        // and 1/7 on frame 26.
        for (int frame = 3; frame < frames; frame++)
        {
            // Fast at first, then slowing. With 27 frames and a height of 14, frame 15 is half way
            // in time, but has risen 1 - 0.5³ = 0.875 of the height, or 12.25 units.
            float risen = 1 - MathF.Pow(1 - (frame - 3f) / (frames - 3), 3);
            clip[frame] = [thing.Keep().At(0, -height * risen) with { Tint = new(Alpha: Math.Min(1, (frames - frame) / FadingFrames)) }];
        }
        // Ends parked like frame 1, not removed, so the thing is still there to be written into
        // before the next run.
        clip[frames] = clip[1];
        return clip;
    }

    // ---- the speech box ------------------------------------------------------------------------------------

    static readonly Clip gain = new(
        Round(-46, -18, 92, 36, 18, White), Round(-46, -18, 92, 36, 18, Accent, line: 2),
        Icon("heart", -26, 0, 22), Words("affx", 12, 0, 60, 17, Accent));

    /// <summary>
    /// The theme reaches this box, so FriendBar gets its colours unchanged. The gain is nested
    /// three deep under one name: affx is the rising clip, the affx in it the bubble, and the affx
    /// in that the text field.
    /// </summary>
    static readonly Clip speechBox = new()
    {
        [1] =
        [
            El("panel", 10, 384, 830, 108),
            El("button-main", 26, 366, 190, 38),
            Words("namex", 121, 384, 180, 16, White),
            El("card", 566, 368, 258, 34),
            Words("friendlvlx", 578, 385, 104, 12, align: Align.Left),
            .. FriendBar(682, 381, 128, drawing => drawing),
            Lines("chatx", 34, 416, 786, 74, 16, leading: 4),

            // any higher, and answers and gifts would cover it
            Named("affx", Rising("affeicitnoup_5330", 27, Named("affx", gain), 14), 512, 399),
        ],
    };

    /// <summary>
    /// Rises 50 units over 44 frames and starts to fade at frame 38. Code finds the number as gemsx
    /// inside gemx.
    /// </summary>
    static readonly Clip levelUp = Rising("heartanii_5357", 44, Named("gemx", new Clip(
        Gifts.Sign("heart", -74, -34, 34), Gifts.Sign("heart", 76, -28, 26), Gifts.Sign("heart", 52, -52, 18),
        Seen(El("card", -80, -30, 160, 64)),
        Text("Level up!", 0, -12, 15, Seen(Accent)),
        Gifts.Sign("gem", -28, 14, 24),
        Words("gemsx", -12, 14, 70, 16, Seen(Ink), Align.Left))), 50);

    // ---- stars and actions -----------------------------------------------------------------------------------

    static readonly Clip star = OneOf("ifoelsvelx_5354", 2, frame => frame == SwitchFrame.On ? Gifts.Star(32) : Gifts.Sign("dark star", 0, 0, 32));

    /// <summary>
    /// Three goals 66 apart, at 359, 425 and 491. The level labels are made from the FriendLevel
    /// constants, so they follow when those change.
    /// </summary>
    static readonly Clip stars = new()
    {
        [1] =
        [
            El("card", Middle - 110, 62, 220, 56),
            .. new[] { $"Lv.{FriendLevel.GoodFriends}", "Quiz", $"Lv.{FriendLevel.BestFriends}" }.SelectMany((goal, n) =>
                new[] { Named($"star{n + 1}", star, Middle + 66 * (n - 1), 82), Text(goal, Middle + 66 * (n - 1), 107, 9.5f, Ink) }),
        ],
    };

    /// <summary>
    /// The pitch leaves 6 units between buttons. A fourth row starts at 126 + 174 = 300 and ends at
    /// 352, above the name plate at 366; a fifth would run into it.
    /// </summary>
    const float ActionWidth = 220, ActionHeight = 52, ActionPitch = 58, ActionTop = 126;

    /// <summary>
    /// Frame numbers are the values of ActionLock, so code can go to the frame of a state directly.
    /// Open shows nothing over the button.
    /// </summary>
    static readonly Clip actionLock = new("shadoolock_5349")
    {
        [(int)ActionLock.ByLevel] = [Locked("lock")],
        [(int)ActionLock.ByStamina] = [Locked("bolt")],
        [(int)ActionLock.Open] = [],
    };

    /// <summary>
    /// The first two digits of the colour are its alpha, 0x78 or 120 of 255, so the button's label
    /// stays readable through the cover.
    /// </summary>
    static Drawing Locked(string sign) =>
        Round(0, 0, ActionWidth, ActionHeight, 10, SKColor.Parse("#78B1ADE3")) + Gifts.Sign(sign, ActionWidth - 24, ActionHeight / 2 - 1, 26);

    static Clip MakeGlow()
    {
        // The ring is at full strength on frame 3, loses a ninth with each frame, has 1/9 left on
        // frame 11 and is gone on frame 12.
        const int Start = 3, Lasting = 9;
        Placed ring = Round(-2, -2, ActionWidth + 4, ActionHeight + 4, 12, White, line: 4);
        var glow = new Clip("yayyae_5355", 27) { [1] = [], [Start + Lasting] = [] };
        for (int step = 0; step < Lasting; step++) glow[Start + step] = [ring with { Tint = new(Alpha: 1 - step / (float)Lasting) }];
        return glow;
    }

    /// <summary>
    /// The level is named only above 1, as level 1 shuts nobody out. An action with 5 stamina and
    /// level 3 would read "5 stamina, from Lv.3".
    /// </summary>
    static Drawing ActionButton(ChatAction action, string label, string icon) => Drawing.Stack(
        El("button", 0, 0, ActionWidth, ActionHeight),
        Icon(icon, 28, ActionHeight / 2 - 1, 26),
        Label(label, 54, 17, 15),
        Label($"{action.Stamina} stamina" + (action.Level > 1 ? $", from Lv.{action.Level}" : ""), 54, 35, 9.5f));

    /// <summary>
    /// Looks are paired with ChatAction.All by position, so both must keep the same order. Zip
    /// stops at the shorter list: an action without a look would get no button. In a row the lock
    /// comes after the button and so covers it.
    /// </summary>
    static Clip MakeActions()
    {
        (string Label, string Icon)[] looks = [("Talk", "skit"), ("Ask", "help"), ("Gift", "gift"), ("Quiz", "presets")];
        var glow = MakeGlow();
        var lockHolder = new Clip(Named("lockx", actionLock));
        List<Placed>[] rows =
        [
            .. ChatAction.All.Zip(looks, (action, look) =>
                new List<Placed> { Button(action.Button, ActionButton(action, look.Label, look.Icon)), Named(action.Lock, lockHolder) }),
        ];
        // Inserted first, the glow lies under its button and shows only as a rim round it. This
        // needs at least two actions.
        rows[0].Insert(0, Named("glow1", glow));
        rows[1].Insert(0, Named("glow2", glow));

        // one after the other they rise into place
        var bar = new Clip("npcbtis_5346") { [1] = [] };
        // Each row starts two frames after the one above and takes eight. The first goes from 1/8
        // on frame 2 to done on frame 9; the fourth is held at 0 until frame 7 and done on frame
        // 15.
        for (int frame = 2; frame <= 17; frame++)
            bar[frame] = [.. rows.SelectMany((row, n) => row.Select(thing => Arriving(thing, n, Math.Clamp((frame - 1 - 2 * n) / 8f, 0, 1))))];
        return bar;

        // Starts 18 units below its place and slows as it nears: half done, it is 18 * 0.25 = 4.5
        // units too low.
        static Placed Arriving(Placed thing, int row, float done) =>
            thing.Keep().At(Middle - ActionWidth / 2, ActionTop + ActionPitch * row + 18 * (1 - done) * (1 - done)) with { Tint = new(Alpha: done) };
    }

    // ---- the quiz --------------------------------------------------------------------------------------------

    const float AnswerWidth = 290, AnswerHeight = 60, AnswerSize = 13, AnswerLine = 14.5f;

    static Placed AnswerText(string name, float x, float y) => Lines(name, x, y, AnswerWidth - 60, 64, AnswerSize, Seen(Ink), Align.Centre);

    /// <summary>
    /// These colours are final and bypass the theme, so right and wrong stay green and red.
    /// </summary>
    static Drawing Marked(string sign, string colour) => Drawing.Stack(
        Round(0, 0, AnswerWidth, AnswerHeight, 10, SKColor.Parse(colour)),
        Round(1, 1, AnswerWidth - 2, AnswerHeight - 2, 9, White, line: 2),
        Gifts.Sign(sign, 19, AnswerHeight / 2, 24));

    static Clip MakeAnswer()
    {
        // Frames follow AnswerMark. The ground is kept across the frames of the answer, which
        // stand for something else: the number of lines.
        var ground = Named("bgx", new Clip("wrorongcorrect_5339")
        {
            [(int)AnswerMark.None] = [Seen(El("button", 0, 0, AnswerWidth, AnswerHeight))],
            [(int)AnswerMark.Right] = [Marked("right", "#C9F2D4")],
            [(int)AnswerMark.Wrong] = [Marked("wrong", "#FFC4CB")],
        }).Keep();
        var button = Area("answerbt", 0, 0, AnswerWidth, AnswerHeight).Keep();

        var answer = new Clip("questionsbts_5338");
        // The frame is the number of lines, and the text's top moves so that the block stays
        // centred: one line begins at (60 - 14.5) / 2 - 1 = 21.75, four at 0. Four lines take 58
        // of the 60 units, so there is no fifth.
        for (int lines = 1; lines <= 4; lines++)
            answer[lines] = [ground, AnswerText("answerx", 32, (AnswerHeight - lines * AnswerLine) / 2 - 1), button];
        return answer;
    }

    static Clip MakeAnswers()
    {
        var answer = MakeAnswer();
        // One clip serves four named answers. They begin at 104, 169, 234 and 299, and the last
        // ends at 359, clear of the speech box.
        return new([.. Grid(4, 1, Middle - AnswerWidth / 2, 104, 0, AnswerHeight + 5, (x, y, n) => Named($"answer{n + 1}", answer, x, y))]);
    }

    /// <summary>Frame 1 shows none of the marks, each further frame one more.</summary>
    static Clip Tally(string @class, string sign, int marks)
    {
        Placed set = Gifts.Sign(sign, 0, 0, 20), open = Gifts.Sign("open", 0, 0, 16);
        var tally = new Clip(@class);
        // Frame made + 1 has that many signs set and the rest open: with three marks, frame 3
        // shows two set and one open. Going to the count itself would show one too few.
        for (int made = 0; made <= marks; made++) tally[made + 1] = [.. Enumerable.Range(0, marks).Select(n => (n < made ? set : open).At(20 * n, 0))];
        return tally;
    }

    /// <summary>
    /// The rows of marks begin 216 units apart and a mark takes 20, so about ten right answers fit
    /// before they meet the wrong ones.
    /// </summary>
    static readonly Clip score = new(
        Seen(El("card", Middle - AnswerWidth / 2, 62, AnswerWidth, 36)),
        Named("corrects", Tally("fifoiesof_5345", "right", ChatAction.QuizLength), Middle - 128, 79),
        Named("wrongs", Tally("quesitnons_5344", "wrong", 3), Middle + 88, 79));

    // ---- gifts -----------------------------------------------------------------------------------------------

    /// <summary>It leaves the person and the speech box free, so that the player sees how a gift goes down.</summary>
    static readonly Clip giftPicker = new("prpensents_5340")
    {
        [1] = [],
        [2] =
        [
            Seen(El("panel", 290, 56, 552, 308)),
            Text("Choose a gift", 336, 80, 16, Seen(Ink), Align.Left),
            Named("starx", Gifts.Stars, 600, 79),
            .. Gifts.Page(334, 104, 88, 59, 5),
            Button("leftbt", Seen(Back("arrow", 298, 160, 30, 140))),
            Button("rightbt", Seen(El("arrow", 800, 160, 34, 140))),
            Button("closebt", Seen(El("close", 796, 60, 42, 42))),
        ],
    };

    /// <summary>
    /// Placed twice below, as npc and as char, so person and player share this clip but are
    /// separate children.
    /// </summary>
    static readonly Clip figure = new(Named("char", Class("character_11")));

    /// <summary>
    /// The first area covers the whole stage, so presses that miss the chat's own buttons don't
    /// reach the screen behind; it must stay first, or it would cover those buttons. Actions and
    /// answers share the middle, and the score lies where the stars are, so code has to choose
    /// which of them show.
    /// </summary>
    public static readonly Clip Clip = new("chatnpc_5326")
    {
        [1] = [],
        [2] =
        [
            Area("", 0, 0, 850, 500),
            ((Placed)Round(-1, -1, 87, 52, 0, White.WithAlpha(90))).At(0, 0, 10),
            Town.LookingRight("npc", figure, 150, 462, 1.2f),
            Named("char", figure, 700, 462, 1.2f),
            Named("chatbox", speechBox),
            Named("starsx", stars),
            Named("bts", MakeActions()),
            Named("answersx", MakeAnswers()),
            .. Enumerable.Range(1, 4).Select(n => Park(AnswerText($"answerx{n}", 0, 0))),
            Named("wrongs", score),
            Named("giftsgo", giftPicker),
            Named("hearts", levelUp, 150, 330),
            Button("closebt", El("close", 798, 60, 42, 42)),
            Button("morlobt", Seen(Push(8, 60, 150, 36, "Win stamina", size: 12, look: "button-main"))),
        ],
    };
}
