using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>How players' lines are set, in bubbles and wherever the game measures them.</summary>
static class Chat
{
    public const float LineWidth = 132, Size = 13, LineHeight = 17;

    /// <summary>
    /// A field for so many lines, hanging from the middle of its top. All are equally wide, so a text breaks alike in all.
    /// </summary>
    public static TextBox Text(string font, int lines, bool input = false) => new()
    {
        Box = SKRect.Create(-LineWidth / 2 - 3, 0, LineWidth + 6, lines * (LineHeight + 1) + 5),
        Size = Size, Font = font, Align = Align.Centre, Multiline = true, Input = input, Colour = 0x331E43,
    };
}

/// <summary>The speech bubble above the figure, and its name tag.</summary>
sealed partial class Figure
{
    /// <summary>Bubbles by size: room for a few letters, then for whole lines.</summary>
    static readonly (float Width, int Lines)[] bubbleSizes =
    [
        (48, 1), (64, 1), (88, 1), (Chat.LineWidth, 1), (Chat.LineWidth, 2), (Chat.LineWidth, 3), (Chat.LineWidth, 4), (Chat.LineWidth, 6),
    ];

    /// <summary>The sizes that the second font uses, from frame 10 on.</summary>
    static readonly int[] secondFont = [1, 2, 4, 5, 6, 7, 8];

    static readonly (string Body, string[] Colours)[] bubbleClasses =
    [
        ("buulchat1_4740",
            ["bubsf33_4741", "bubde93_4742", "bubijse_4743", "bubsf898_4744", "bubs822_4745", "bubosf893_4746", "bubs81_4747",
                "bubf9844_4748"]),
        ("chatbubble2_4749",
            ["bububu3s_4750", "bubsfj822_4751", "bubosfe8_4752", "bubs72_4753", "bubs89f3_4754", "bubsfj8_4755", "bubjs83_4756",
                "bubs98_4757"]),
        ("chattubule3_4758",
            ["bububujhet_4759", "bubisfj83_4760", "bi9r_4761", "bubsa8_4762", "bubjs81_4763", "bubkf98_4764", "bubsj2_4765",
                "bubjs8_4766"]),
    ];

    Clip SpeechBubble()
    {
        var bubbles = new Clip("chatbubbles_4739");
        for (var style = 1; style <= bubbleClasses.Length; style++) bubbles[style] = [Named("chatx", Bubble(style))];
        return new(Named("chatx", bubbles), Named("namex", NameTag()));
    }

    Clip Bubble(int style)
    {
        var (body, colours) = bubbleClasses[style - 1];
        var clip = new Clip(body);
        var shapes = bubbleSizes.Select(s => BubbleShape(style, s.Width + 26, s.Lines * Chat.LineHeight + 16)).ToArray();
        var fills = shapes.Select((shape, i) => Coloured(colours[i], shape)).ToArray();
        for (var frame = 1; frame <= 16; frame++)
        {
            var size = frame < 9 ? frame : frame == 9 ? 8 : secondFont[frame - 10];
            var lines = bubbleSizes[size - 1].Lines;
            var text = Chat.Text(frame < 10 ? Fonts.First : Fonts.Second, lines);
            clip[frame] =
            [
                .. Blank(shapes[size - 1], fills[size - 1]),
                Named("chatx", text).At(0, -BubbleFoot - (lines * Chat.LineHeight + 16 + text.Box.Height) / 2),
            ];
        }
        return clip;
    }

    static Frame Blank(SKPath shape, Clip fill) =>
    [
        Picture([new("shadow", Moved(shape, 1.4, 2.4), "#561140", 0.14)]),
        Named("bubblecolor", fill),
        Picture([new("gchContour", Rim(shape, 1.5), alpha: 0.6)]),
    ];

    /// <summary>The three shapes without a text, round their middle, for editors.</summary>
    /// <param name="colours">The classes of their grounds.</param>
    public static Clip SampleBubble(string @class, string[] colours)
    {
        const float Width = 152, Height = 52;
        var clip = new Clip(@class);
        for (var style = 1; style <= colours.Length; style++)
        {
            var shape = Moved(BubbleShape(style, Width, Height), 0, BubbleFoot + Height / 2);
            clip[style] = Blank(shape, Coloured(colours[style - 1], shape));
        }
        return clip;
    }

    /// <summary>A bubble's ground in every colour.</summary>
    static Clip Coloured(string @class, SKPath shape)
    {
        var white = Picture([new("ground", shape, "#ffffff")]);
        var clip = new Clip(@class);
        for (var i = 0; i < TextColours.Count; i++)
        {
            var colour = TextColours.All[i];
            clip[i + 1] = [white with { Tint = new((colour >> 16) / 255f, (colour >> 8 & 255) / 255f, (colour & 255) / 255f) }];
        }
        return clip;
    }

    /// <summary>How high the bubble stands above the tip of its tail.</summary>
    const float BubbleFoot = 15;

    /// <summary>1 speaks, 2 tells, 3 thinks. The tip of the tail is at 0,0.</summary>
    static SKPath BubbleShape(int style, double width, double height)
    {
        double w = width / 2, foot = -BubbleFoot, top = foot - height;
        SKPath Rounded(double radius, float inset = 0)
        {
            var box = SKRect.Create((float)-w, (float)top, (float)width, (float)height);
            return Paths.Drawn(path => path.AddRoundRect(SKRect.Inflate(box, -inset, -inset), (float)radius, (float)radius));
        }

        switch (style)
        {
            case 1:
                return Join(Rounded(Math.Min(height / 2, 28)), Shape($"-6,{foot - 2}! 7,{foot - 2}! 3,-7 -6,0! -4,-9"));
            case 2:
                return Join(Rounded(6), Shape($"-8,{foot - 2}! 6,{foot - 2}! 0,0!"));
            default:
                // puffs all round a smaller body
                var body = Rounded(Math.Min(height / 2, 26) - 6, inset: 8);
                using (var rim = new SKPathMeasure(body))
                {
                    int puffs = (int)Math.Round(rim.Length / 19);
                    return Join([
                        body,
                        .. Enumerable.Range(0, puffs).Select(i => rim.GetPosition(rim.Length * i / puffs))
                            .Select(at => Ellipse(at.X, at.Y, 12, 11.4)),
                        Ellipse(-4, foot + 8, 4.2, 3.2), Ellipse(-9, -1.4, 2.6, 2),
                    ]);
                }
        }
    }

    /// <summary>The name below the bubble, in either text font; its second line of text is its shadow.</summary>
    static Clip NameTag()
    {
        TextBox Name(string font, int colour) => new()
        {
            Box = SKRect.Create(-62, 0, 124, 21), Size = 13, Font = font, Align = Align.Centre, Colour = colour,
        };
        Frame Tag(string font) => [new Placed(Name(font, 0x5B2A55), "namex2").At(0.8f, 1.4f), new Placed(Name(font, 0xFFFFFF), "namex")];
        return new("chatname_4767") { [1] = Tag(Fonts.First), [2] = Tag(Fonts.Second) };
    }

    /// <summary>An emote by itself, round its middle.</summary>
    public Drawing EmoteSign(int frame) => Content.Dressed.Plain((Clip)Rig.Frames[1].First(child => child.Name == "emote").Thing, frame);

    /// <summary>Emotes stand on frames 3 to 13; all others are empty.</summary>
    Clip Emotes()
    {
        var emotes = new Clip("emoitocons_4768", 25) { [1] = [], [14] = [] };
        for (var frame = 3; frame <= 13; frame++) emotes[frame] = Show(wardrobe.Find($"emote/{frame}")!, "emote");
        return emotes;
    }
}
