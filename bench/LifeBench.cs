/*
 * Measures life mode against references made of the same basic work, and prints each result as a
 * ratio. A move between places is set against two redraws of the home figure, the chat against its
 * bare tree of clips plus those redraws, and typing against laying out the full line as often. Run
 * takes the redraw time first, at home, and passes it on; OpenChat and TypeLetters need the game
 * to be in life mode already.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Bench;

/// <summary>Life mode: a move between two places, the opening of a chat, and a typed letter.</summary>
static class LifeBench
{
    static void Run()
    {
        using var played = new PlayedGame();
        var game = played.Timeline;
        MovieClip.FrameGuard = null;
        game.gotoAndStop("home");
        played.Step(20);

        // the figure changes between the same four looks as those of the two places below
        int[] presets = [.. Resident.Of(1).Concat(Resident.Of(2)).Select(who => who.Preset)];
        int next = 0;
        Measure.Time("two redraws of the home figure, as it is", () =>
        {
            game.updatechar();
            game.updatechar();
        });
        // This is the reference for what follows, not the measurement above. Each run puts on the
        // next two of the four presets, so the figure always has something to change.
        double redraws = Measure.Time("two redraws of the home figure, in other presets", () =>
        {
            for (int i = 0; i < 2; i++)
            {
                game.pickpreset = presets[next++ % presets.Length];
                game.Dresser.presetgo();
            }
        });

        game.gotoAndStop("life");
        played.Step(20);
        Ratio(redraws, Measure.Time("a move to a place with two people", () =>
        {
            // Picks the door by the present place, so the runs go back and forth and each is a
            // real move.
            game.portalpick = (game.lifemap == 1 ? Door.Left : Door.Right).Number;
            game.Portals.changemap();
        }));

        OpenChat(game, redraws);
        TypeLetters(game);
    }

    static void OpenChat(MainTimeline game, double redraws)
    {
        // a plain clip on the chat's timeline builds the same children, and runs none of the window's code
        var plain = new MovieClip();
        plain.BindSymbol(game.npcchatgo.Sym);
        plain.stop();
        game.addChild(plain);
        double tree = Measure.Time("the chat's tree of clips, built and removed", () =>
        {
            plain.gotoAndStop(Panel.Open);
            plain.Clip("bts").gotoAndStop(Panel.Open);
            plain.gotoAndStop(Panel.Closed);
        });
        // Removed before the real chat is timed, so that the stage doesn't carry a second tree.
        game.removeChild(plain);

        Ratio(tree + redraws, Measure.Time("the chat opened and closed", () =>
        {
            game.npcchatgo.gotoAndStop(Panel.Open);
            game.npcchatgo.gotoAndStop(Panel.Closed);
        }));
    }

    static void TypeLetters(MainTimeline game)
    {
        game.npcchatgo.gotoAndStop(Panel.Open);
        var field = game.npcchatgo.Clip("chatbox").Text("chatx");
        // 13 words of 11 letters and 12 spaces make 155 characters, so both measurements below do
        // 155 layouts a run.
        string line = string.Join(' ', Enumerable.Repeat("marshmallow", 13));

        double layouts = Measure.Time($"a line of {line.Length} letters laid out {line.Length} times", () =>
        {
            for (int i = 0; i < line.Length; i++)
            {
                // A field keeps its layout when it is given the text it has, so it is emptied
                // first to force a new one.
                field.text = "";
                field.text = line;
                field.EnsureLayout();
            }
        });
        Ratio(layouts, Measure.Time("the same line typed, and laid out after each letter", () =>
        {
            game.Typewriter.playPiece(game.Typewriter.addTextPiece(line));
            // One call of the handler for each letter of the line, in place of the timer, with a
            // layout after each.
            for (int i = 0; i < line.Length; i++)
            {
                game.Typewriter.intervalHandler();
                field.EnsureLayout();
            }
        }));
    }

    /// <summary>
    /// Above 1 the measured job takes longer than its reference, below 1 less.
    /// </summary>
    static void Ratio(double reference, double measured) => Console.WriteLine($"  {"  against its reference",-60} {measured / reference,10:0.00}");
}
