/*
 * Times the skit maker against references taken in the same game. The redraws of the character are
 * measured at home, before the timeline moves on to the maker. Write then fills every line of the
 * document, the editor and the store are timed, and Play starts the playback that NextLine
 * advances. The order matters: each Write or change of shots decides what the next comparison has
 * to redraw.
 */
using System.Diagnostics;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Bench;

/// <summary>The skit maker: the next line of a playback, a page of the editor, and the skit's way to and from the save.</summary>
static class SkitBench
{
    static void Run()
    {
        using var played = new PlayedGame();
        var game = played.Timeline;
        game.gotoAndStop("home");
        played.Step(60);
        double redraw = Time("reference: the character at home drawn anew", game.updatechar);
        int turn = 0;
        double changed = Time("reference: the same with another pose and face each time", () =>
        {
            // Stances run from 1 to Lines and then start over, so that each run has something new
            // to draw.
            game.Chosen.Stance = ++turn % SkitDocument.Lines + 1;
            Face(turn).PutOn(game.Chosen);
            game.updatechar();
        });

        game.gotoAndStop("gotomaker");
        var skit = game.Skit.Document;
        Write(skit, acting: true);
        var editor = (SkitEditor)game.getChildAt(0);
        Compare("turning a page of the editor", () => editor.rightbtx(null!), redraw, changed);

        // As the dictionary gets its full capacity at once, the copy never has to grow, which
        // makes it a plain lower mark for storing and loading.
        var entries = Enumerable.Range(0, 3205).ToDictionary(n => $"skitbubblecolor1m{n}", n => (Value)n);
        double copying = Time("reference: a dictionary of 3,205 entries copied, entry by entry", () =>
        {
            var copy = new Dictionary<string, Value>(entries.Count);
            foreach (var (key, value) in entries) copy[key] = value;
        });
        Compare("storing the skit", skit.Store, copying);
        Compare("loading the skit", skit.Load, copying);

        game.Skit.Play(firstLine: 1, withTitle: false);
        Compare("next line, same shot: other poses, faces and words", NextLine, redraw, changed);
        // With pose and face equal on all lines, only the words differ, so the plain redraw is the
        // one reference.
        Write(skit, acting: false);
        Compare("next line, same shot: other words", NextLine, redraw);
        Write(skit, acting: true);

        double placing = Time("reference: two figures placed", () =>
        {
            game.chars.gotoAndStop(SkitStage.EmptyFrame);
            game.chars.gotoAndStop(1);
        });
        // Giving each line its own shot number makes every step of NextLine a change of shot.
        for (int line = 1; line <= SkitDocument.Lines; line++) skit[line].Speaker(1).Set(SkitField.Shot, line);
        Compare("next line, new shot (to that and two redraws)", NextLine, placing + 2 * redraw, placing + 2 * changed);

        void NextLine()
        {
            // Goes on by one line, and from the last back to 1, so the action can be repeated
            // without end.
            game.part = game.part.Int % SkitDocument.Lines + 1;
            game.Skit.Playback.updatemakerskit();
        }
    }

    /// <summary>Two who speak in turn.</summary>
    /// <param name="acting">Whether both change pose and face on every line.</param>
    static void Write(SkitDocument skit, bool acting)
    {
        for (int line = 1; line <= SkitDocument.Lines; line++)
            for (int side = 1; side <= 2; side++)
            {
                var speaker = skit[line].Speaker(side);
                speaker.Set(SkitField.Slot, side);
                speaker.Set(SkitField.Pose, acting ? line + side : 1);
                speaker.Face = Face(acting ? line * 3 + side : 0);
                // The first speaker talks on odd lines and the second on even ones; the other gets
                // an empty text.
                speaker.Said = speaker.Said with { Text = line % 2 == side % 2 ? $"This is what I have to say on line {line}." : "" };
            }
    }

    static SkitFace Face(int n)
    {
        // Wraps round the list, so n may be any number from 0 up; a negative one would fall
        // outside the array.
        var (eyes, eyebrows, mouth, blush) = Feelings.All[n % Feelings.All.Length];
        return new(eyes, eyebrows, mouth, blush, Wink: 0, Highlights: 1, Gaze: 1);
    }

    /// <param name="changing">The reference with a redraw that changes pose and face too, as the action does.</param>
    static void Compare(string name, Action action, double reference, double? changing = null)
    {
        // Without a changing reference, only the first ratio is printed.
        double ms = Time(name, action);
        Console.WriteLine($"    {ms / reference:0.00} times the reference" + (changing == null ? "" : $", {ms / changing:0.00} times the changing one"));
    }

    // actions so short would be timed before the runtime has optimised them, the first ones most of all
    static double Time(string name, Action action)
    {
        // The warm-up calls the action for real, so whatever it advances, such as the current
        // line, has moved on when the timing starts.
        for (var warming = Stopwatch.StartNew(); warming.Elapsed.TotalSeconds < 2;) action();
        return Measure.Time(name, action);
    }
}
