/*
 * Measures two jobs of the display list beside a simpler one of the same size. Timelines builds a
 * small rig by hand and jumps to and from a crowded frame, against merely constructing as many
 * objects. Layout breaks a text into lines in a field, against SkiaSharp placing as many glyphs on
 * one line.
 */
using Plumiver.Engine;
using Plumiver.Player;
using Plumiver.Tests;
using SkiaSharp;

namespace Plumiver.Bench;

/// <summary>A jump to a full frame, and the layout of a long text.</summary>
static class DisplayBench
{
    const int Crowd = 1000, Characters = 400;

    static void Run()
    {
        Timelines();
        Layout();
    }

    static void Timelines()
    {
        PlainPlatform.Start().Now = 0;
        var rig = new RigWriter();
        rig.Art(100, 0, 0, 20, 20);
        rig.Symbol(11);

        var root = rig.Symbol(0, frames: 3);
        // Even numbers place the drawing 100 and odd ones the empty symbol 11, 500 of each. They
        // start at frame 3, so frame 2 holds none of them and every jump below has to make the
        // whole crowd again.
        for (int i = 0; i < Crowd; i++) root.Place(depth: i + 1, character: i % 2 == 0 ? 100 : 11, first: 3, x: i);

        Rig.Current = rig.ToRig();
        var stage = new Stage();
        var clip = new MovieClip();
        stage.Boot(() => clip);
        clip.BindSymbol(Rig.Current.Symbols[0]);
        clip.stop();
        Measure.Time($"a jump to a frame of {Crowd} new objects, and back", () =>
        {
            clip.gotoAndStop(3);
            clip.gotoAndStop(2);
        });
        Measure.Time("  beside it: as many objects made and dropped", () =>
        {
            for (int i = 0; i < Crowd; i++) _ = i % 2 == 0 ? new Shape(100) : (DisplayObject)new MovieClip();
        });
    }

    /// <summary>In the game's own font, and in a box that shows every line.</summary>
    static void Layout()
    {
        using var played = new PlayedGame();
        var field = new TextField { width = 200, height = 1000, wordWrap = true, multiline = true };
        string family = Platform.Current.EmbeddedFaces.First().Name;
        field.defaultTextFormat = new(font: family);

        // two texts in turn: a field that is given the text it has keeps its layout
        string[] texts = [Prose("Twenty characters wait on the left. "), Prose("Touch one, then open a tab on the right. ")];
        // Shared by both measurements below, which only need the text to alternate, whichever
        // comes first.
        int turn = 0;
        Measure.Time($"the layout of {Characters} characters", () =>
        {
            field.text = texts[turn++ % 2];
            field.EnsureLayout();
        });

        using var font = new SKFont(SKTypeface.FromStream(typeof(GlyphPainter).Assembly.GetManifestResourceStream("overlay.ttf")), 12);
        Measure.Time("  beside it: SkiaSharp places as many on one line", () => font.GetGlyphPositions(texts[turn++ % 2]));

        // Repeating the sentence 400 times is more than enough for any length, and the cut then
        // gives exactly 400 characters.
        static string Prose(string sentence) => string.Concat(Enumerable.Repeat(sentence, Characters))[..Characters];
    }
}
