using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>
/// What studio and skit maker share to put words into a character's mouth: the line editor, its colours, the emotes,
/// and the fields that measure a line. The theme reaches none of them.
/// </summary>
static class SpeechPanels
{
    /// <summary>A window in the middle of the stage, over a veil that takes all other presses.</summary>
    public static Frame Dialog(float x, float y, float width, float height, string title) =>
    [
        Seen(Veil()),
        Seen(El("panel", x, y, width, height)),
        .. title == "" ? [] : (Placed[])[Seen(Label(title, x + 22, y + 32, 19))],
    ];

    /// <summary>The close button in the corner of a dialog that ends there.</summary>
    public static Placed Close(float right, float top) => Button("closebt", Seen(El("close", right - 54, top + 11, 42, 42)));

    /// <summary>Eight fields as wide as the widest bubble's, in either font. Nothing hides them, so they stand off the stage.</summary>
    public static readonly Placed Measure = Named("chattest", InBothFonts("chhatests_5083", font =>
        [.. Enumerable.Range(1, 8).Select(n => new Placed(Chat.Text(font, Counts.BubbleLines), $"chattest{n}"))]), Parked);

    public static Clip InBothFonts(string @class, Func<string, Frame> show) => new(@class) { [1] = show(Fonts.First), [2] = show(Fonts.Second) };

    // ---- colours ----------------------------------------------------------------------------------------

    static SKColor Colour(int number) => new((uint)TextColours.All[number - 1] | 0xFF000000);

    static Frame Swatch(int number, float x, float y, float width, float height, bool letters)
    {
        var colour = Colour(number);
        float brightness = 0.3f * colour.Red + 0.59f * colour.Green + 0.11f * colour.Blue;

        // pale letters need a dark ground
        var ground = !letters ? colour : brightness > 190 ? SKColor.Parse("#4B3A5A") : White;
        return
        [
            Seen(Round(x, y, width, height, 9, Faint)),
            Tinted(Round(x + 1.5f, y + 1.5f, width - 3, height - 3, 7.5f, White), ground),
            .. letters ? [Tinted(Text("Aa", x + width / 2, y + height / 2 + 1, height * 0.46f, White), colour)] : (Placed[])[],
        ];
    }

    // one white picture serves all colours
    static Placed Tinted(Placed white, SKColor colour) => white with { Tint = new(colour.Red / 255f, colour.Green / 255f, colour.Blue / 255f) };

    /// <summary>The colours of bubbles, then those of texts.</summary>
    static readonly Clip swatch = MakeSwatch();

    static Clip MakeSwatch()
    {
        var clip = new Clip("bubblecolfsef_5124");
        for (int n = 0; n < 2 * TextColours.Count; n++) clip[n + 1] = Swatch(n % TextColours.Count + 1, 0, 0, 40, 30, n >= TextColours.Count);
        return clip;
    }

    static IEnumerable<T> ColourCells<T>(Func<float, float, int, T> place) => Grid(TextColours.Count, 8, 163, 156, 66.5f, 58, place);

    static Frame Colours(string title, bool letters) =>
        [Seen(Label(title, 163, 122, 19)), .. ColourCells((x, y, n) => Swatch(n + 1, x, y, 59, 50, letters)).SelectMany(cell => cell)];

    static readonly Clip colourPanel = new("colorsubls_5126")
    {
        [1] = [],
        [2] =
        [
            .. Dialog(141, 90, 568, 312, ""),
            Named("colors", new Clip("colrorsset_5127")
            {
                [SpeechColourFrame.Bubble] = Colours("Colour of the bubble", letters: false),
                [SpeechColourFrame.Text] = Colours("Colour of the words", letters: true),
            }),
            Named("selectedx", Marks("jselelcte_5128", ColourCells((x, y, _) => El("selected", x, y, 59, 50)))),
            .. ColourCells((x, y, n) => Area($"colorbt{n + 1}", x, y, 59, 50)),
            Close(709, 90),
        ],
    };

    /// <summary>A clip that shows one of the marks on each frame.</summary>
    public static Clip Marks(string @class, IEnumerable<Drawing> marks)
    {
        var clip = new Clip(@class);
        foreach (var (index, mark) in marks.Index()) clip[index + 1] = mark.Box.IsEmpty ? [] : [Seen(mark)];
        return clip;
    }

    // ---- emotes -----------------------------------------------------------------------------------------

    /// <param name="marks">The marker's class, and its frames: one for each value, and those beyond 13 mean no emote.</param>
    public static Clip EmotePicker(string @class, (string Class, int Frames) marks)
    {
        const int Buttons = 12;
        const float Width = 82, Height = 92;
        (float X, float Y)[] cells = [.. Grid(Buttons, 6, 163, 176, 88.5f, 99, (x, y, _) => (x, y))];

        Drawing Sign(int button) => button == 1
            ? Seen(Disc(0, -8, 13, Faint, 2.6f) + Line("M-9 1L9 -17", Faint, 2.6f) + Text("None", 0, 21, 12, Faint))
            : Figure.Shared.EmoteSign(button + 1).At(0, 0, 1.5f);
        Drawing Mark(int value)
        {
            var (x, y) = cells[value is >= 2 and <= Buttons + 1 ? value - 2 : 0];
            return El("selected", x, y, Width, Height);
        }

        return new(@class)
        {
            [1] = [],
            [2] =
            [
                .. Dialog(141, 110, 568, 280, "Which emote?"),
                .. cells.Select((cell, n) => Button($"emotebt{n + 1}",
                    Seen(El("button", cell.X, cell.Y, Width, Height)) + Sign(n + 1).At(cell.X + Width / 2, cell.Y + Height / 2 - 2))),
                Named("selectedx", Marks(marks.Class, Enumerable.Range(1, marks.Frames).Select(Mark))),
                Close(709, 110),
            ],
        };
    }

    // ---- the line editor ------------------------------------------------------------------------------------

    /// <param name="input">The class of the clip that holds the field.</param>
    /// <param name="sample">A bubble round its middle: see <see cref="Figure.SampleBubble"/>.</param>
    /// <param name="emotes">The picker, for an editor that chooses the emote too.</param>
    public static Clip LineEditor(string @class, string input, Clip sample, Clip? emotes = null)
    {
        // the field is a bubble's, enlarged: it breaks its lines at the same places
        const float Zoom = 2, Right = 457, Wide = 256, Pitch = 48;
        var field = InBothFonts(input, font => [new Placed(Chat.Text(font, Counts.BubbleLines, input: true), "typex")]);

        float top = emotes == null ? 214 : 166;
        float Y(int row) => top + Pitch * row;
        Frame Choice(string name, int row, string label, params Placed[] shown) =>
        [
            Seen(El("button", Right, Y(row), Wide, 42) + Label(label, Right + 16, Y(row) + 20, 13, 150)),
            .. shown.Select(thing => thing.At(Right + Wide - 32, Y(row) + 20)),
            Area(name, Right, Y(row), Wide, 42),
        ];
        float sampleY = (70 + top) / 2 - 6;

        return new(@class)
        {
            [1] = [],
            [2] =
            [
                .. Dialog(115, 50, 620, 392, "What is said?"),
                Seen(El("field", 137, 110, 304, 242)),
                Named("typex", field, 289, 122, Zoom),

                Seen(El("well", Right, 70, Wide, top - 78)),
                Named("bubblex", sample, Right + Wide / 2, sampleY - 4),
                Words("typecolor", Right + Wide / 2, sampleY - 4, 120, 20, font: Fonts.First),

                .. Choice("bubblebt", 0, "Next shape", Seen(Icon("swap", 0, 0))),
                .. Choice("bubblecolorbt", 1, "Colour of the bubble", Named("bubblecol", swatch, -20, -15)),
                .. Choice("textcolorbt", 2, "Colour of the words", Named("textcol", swatch, -20, -15)),
                .. emotes == null ? [] : Choice("emotebt", 3, "Emote",
                    Seen(El("well", -20, -15, 40, 30)), Named("emote", Class("emoitocons_4768"), size: 0.8f)),

                Button("deletebt", Seen(Push(137, 366, 140, 56, "Clear", "bin", 15))),
                Button("savebt", Seen(Push(Right, 366, Wide, 56, "Done", "done", 15, "button-main"))),
                Named("coloropen", colourPanel),
                .. emotes == null ? [] : (Placed[])[Named("emotego", emotes)],
            ],
        };
    }

    /// <summary>The two that the studio's chat panel holds.</summary>
    public static readonly Clip
        SceneEmotePicker = EmotePicker("emotesxfg_5130", ("sellectmote_5131", 13)),
        SceneLineEditor = LineEditor("entertestst_5118", "chahgnefont_5125",
            Figure.SampleBubble("chahgenbuble_5119", ["chahhtes38_5120", "thouhghtse_5121", "ochah83f_5122"]));
}
