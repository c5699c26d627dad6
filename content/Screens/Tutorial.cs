/*
 * Builds one clip that holds the whole tutorial as frames, all made once when the class is
 * initialised. Frame 1 is empty, the way in runs from frame 2 up to the first page, and then each
 * page takes one frame. The way in and the pages place the same figure, bubble and set of named
 * buttons, so the last frame of the way in hands over to page 1 without a jump.
 */
using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>Eight pages for newcomers, after a short way in.</summary>
static class Tutorial
{
    /// <summary>
    /// Tied to the 28 in WayIn: the last frame before this one, 30, gives (30 - 2) / 28 = 1, the
    /// end of the movement. Change both together.
    /// </summary>
    const int FirstPage = 31;

    /// <summary>A page: its title, three icons with their words, and two lines.</summary>
    sealed record Page(string Title, string Text, params (string Icon, string Label)[] Steps);

    /// <summary>
    /// The order here is the order of the pages. Buttons has the last page's number, 8, written
    /// out, and Show draws two chevrons for three steps, so another count of either needs changes
    /// there too.
    /// </summary>
    static readonly Page[] pages =
    [
        new("Welcome to Plumiver!", "Your characters wait on the left. Tap one, then open\na tab on the right: hair, face, clothes and more.",
            ("slots", "Choose\na character"), ("clothes", "Dress up"), ("picture", "Take\na photo")),
        new("Presets", "A card on the Presets tab replaces the whole\ncharacter, which can't be undone.",
            ("presets", "Presets"), ("slots", "See all"), ("done", "Choose")),
        new("Parts and colours", "Arrows show the next part, the picture between them\nshows all. Tap a colour chip to colour the part.",
            ("swap", "Step"), ("colours", "Mix"), ("move", "Adjust")),
        new("Poses", "The Body tab has hundreds of poses, and some\nmove. Or drag the joints and make your own.",
            ("body", "Open Body"), ("poses", "Pick a pose"), ("move", "Or make one")),
        new("Pictures and codes", "The plus in each picker takes a picture of yours.\nOn the Profile tab, share a character as a code.",
            ("plus", "Your picture"), ("profile", "Profile"), ("link", "Share")),
        new("The studio", "Your first eight characters can meet in a place,\nwith props and speech bubbles. Save it as a picture.",
            ("studio", "Studio"), ("background", "Scene"), ("picture", "Save PNG")),
        new("Skits", "Write up to a hundred lines for two characters,\nwith poses and faces. Then watch them play.",
            ("skit", "Skit"), ("edit", "Write"), ("eye", "Watch")),
        new("Have fun!", "These pages are always there in the options.\nNow go and meet your characters.",
            ("options", "Options"), ("help", "Tutorial"), ("heart", "Play")),
    ];

    static readonly SKRect bubble = SKRect.Create(272, 44, 480, 334);

    /// <summary>A light that runs over the first page once.</summary>
    static readonly Clip light = MakeLight();

    static Clip MakeLight()
    {
        var clip = new Clip("introoos_4982", 34);
        for (int frame = 1; frame <= 34; frame++)
        {
            // Half a sine wave: 0 at frame 1, nearly 1 at frames 17 and 18, 0 again at frame 34.
            // Only the two end frames fall under 0.05 and stay empty. In between the heart goes
            // from x 368 to 709, highest and largest midway.
            float near = MathF.Sin(MathF.PI * (frame - 1) / 33);
            clip[frame] = near < 0.05f ? [] : [((Placed)Icon("heart", 0, 0, 22)).At(346 + 11 * frame, 118 - 10 * near, near)];
        }
        return clip;
    }

    static readonly Clip
        left = new(Push(0, 0, 104, 56, "Back", size: 15)),
        right = new(Push(0, 0, 158, 56, "Next", size: 15, look: "button-main")),
        skip = new(Push(0, 0, 120, 56, "Skip", size: 15)),
        done = new(Push(0, 0, 158, 56, "Let's go", size: 15, look: "button-main"));

    /// <summary>
    /// A button that isn't shown is parked rather than left out, so every frame holds the same
    /// names.
    /// </summary>
    static Placed Kept(string name, Clip look, float x, bool shown) => (shown ? Named(name, look, x, 296) : Park(Named(name, look))).Keep();

    /// <summary>
    /// Page 0 stands for the way in and parks them all. Page 1 has no Back, and on page 8 "Let's
    /// go" takes the place of Next at x 570.
    /// </summary>
    static IEnumerable<Placed> Buttons(int page) =>
    [
        Kept("leftbt", left, 460, page > 1),
        Kept("rightbt", right, 570, page is > 0 and < 8),
        Kept("skipbt", skip, 334, page > 0),
        Kept("gemsbt", done, 570, page == 8),
        Park(Named("bonus1", new Clip(Icon("gift", 0, 0)))),
    ];

    static Frame Show(int number)
    {
        // Pages count from 1, the array from 0.
        var page = pages[number - 1];
        return
        [
            .. Dialogs.Ask("wren hello", 150, 474, 1.15f, bubble, page.Title),
            Text($"Page {number} of {pages.Length}", 728, 82, 12, Accent, Align.Right),
            El("well", 334, 106, 394, 118),
            .. page.Steps.Select((step, n) => Icon(step.Icon, 400 + 131 * n, 146, 44)),
            .. page.Steps.Select((step, n) => Text(step.Label, 400 + 131 * n, 195, 13, Ink, room: 116)),
            Chevron(466, 164, 16),
            Chevron(597, 164, 16),
            Label(page.Text, 334, 253, 13.5f, 394, 20),
            .. number == 1 ? [Named("sb", light)] : (Placed[])[],
            .. Buttons(number),
        ];
    }

    /// <summary>How far down the bubble's tip is.</summary>
    const float Tip = 232;

    /// <summary>The bubble grows out of the figure, which rises from below.</summary>
    static Frame WayIn(int frame)
    {
        // All three run from 0 to 1 and slow down towards the end. The bubble waits until done
        // passes 0.4, at frame 14, and its floor of 0.01 keeps the scale above zero. At frame 16
        // done is 0.5, rise 0.875 and grown about 0.42, which puts the figure 52.5 below its
        // place.
        float done = (frame - 2) / 28f, rise = 1 - MathF.Pow(1 - done, 3), grown = Math.Clamp((done - 0.4f) / 0.6f, 0.01f, 1);
        grown = 1 - MathF.Pow(1 - grown, 3);
        return
        [
            (Placed)Veil() with { Tint = new(1, 1, 1, Math.Min(1, done * 2)) },
            ((Placed)El("say", 0, 0, bubble.Width, bubble.Height)).At(bubble.Left, bubble.Top + Tip * (1 - grown), grown),
            Named("charicon", new Clip(Speakers.Of("wren hello")), 150, 474 + 420 * (1 - rise), 1.15f),
            .. Buttons(0),
        ];
    }

    /// <summary>
    /// Must stay below the other static fields: initialisers run in the order of the text, and Make
    /// reads the pages, the light and the button clips, which would still be null.
    /// </summary>
    public static readonly Clip Clip = Make();

    static Clip Make()
    {
        var clip = new Clip("tutorialx_4980") { [1] = [] };
        for (int frame = 2; frame < FirstPage; frame++) clip[frame] = WayIn(frame);
        for (int page = 1; page <= pages.Length; page++) clip[FirstPage + page - 1] = Show(page);
        return clip;
    }
}
