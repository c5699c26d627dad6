/*
 * Plays the game with random taps, drags, keys and text from several starting buttons, and
 * requires a way home after each run. Act makes the random moves; then the test taps buttons,
 * mostly those named like an exit, until IsHome agrees. Buttons walks the display tree, and Middle
 * keeps what a click at its centre would reach. The choices come from one Random with a fixed seed
 * for each nested class.
 */
using System.Text.RegularExpressions;
using Plumiver.Engine;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>Whatever a player presses, drags and types, no script may fail, and no screen is a dead end. A class each, to run side by side.</summary>
public abstract partial class RandomPlayTests(int seed, params string[] starts)
{
    const int ActionsFromEachStart = 250, LongestWayHome = 500;

    static readonly Key[] keys = [Key.Return, Key.Escape, Key.Space, Key.Backspace, Key.Delete, Key.Tab, Key.Left, Key.Right, Key.Up, Key.Down, Key.Z];

    static readonly string[] presses = ["mouseDown", "mouseUp", "click"];

    // PLUMIVER_SEED tries other games than the usual ones
    readonly Random random = new(seed + 100 * ((Value)Environment.GetEnvironmentVariable("PLUMIVER_SEED")).Int);

    /// <summary>
    /// The base class is abstract, so its test runs through these classes. Their seeds stay apart
    /// when PLUMIVER_SEED is set: a value of 1 turns 1, 2 and 3 into 101, 102 and 103.
    /// </summary>
    public sealed class Dressing() : RandomPlayTests(1, "rightbar.hairbt", "rightbar.facebt", "rightbar.clothesbt", "rightbar.weaponbt");
    public sealed class Body() : RandomPlayTests(2, "rightbar.bodybt", "rightbar.presetbtt", "rightbar.profilebt", "otherbts.slotsbt");
    public sealed class Scenes() : RandomPlayTests(3, "bottombar.studiobt", "otherbts.skitmakerbtt", "bottombar.studiobt", "bottombar.chatbt");

    [Fact]
    public void A_long_run_raises_no_error_and_finds_the_way_home()
    {
        // One game serves all the starts, so what one run changed is still there in the next.
        using var game = TestGame.AtHome();
        game.Import(Sharing.RichCode());
        foreach (string start in starts)
        {
            game.Tap(start);
            for (int i = 0; i < ActionsFromEachStart; i++) Act(game);

            for (int i = 0; !IsHome(game); i++)
            {
                Assert.True(i < LongestWayHome, $"No way home from screen {game["mapx"]} after {start}:\n{game.Stage.DescribeAt(425, 250)}");
                var buttons = Buttons(game);
                // Two times in three an exit is taken if there is one, otherwise any button. The
                // free choice helps where the exits alone lead in a circle.
                Tap(game, random.Next(3) > 0 && buttons.FindAll(button => WayOut().IsMatch(button.Name)) is { Count: > 0 } exits ? exits : buttons);

                // a fade that is started again and again never ends
                game.Step(8);
            }
        }
    }

    void Act(TestGame game)
    {
        // Of twenty numbers, one types, two press a key, two tap anywhere, three drag, and the
        // other twelve tap a button.
        switch (random.Next(20))
        {
            case 0: game.Type(random.Next(2) == 0 ? "12" : "Привет, you"); break;
            case 1 or 2: game.Press(keys[random.Next(keys.Length)], random.Next(4) == 0 ? Modifiers.Control : Modifiers.None); break;
            case 3 or 4: game.Tap(random.Next(850), random.Next(500)); break;
            case 5 or 6 or 7: game.Drag(random.Next(850), random.Next(500), random.Next(850), random.Next(500)); break;

            // most presses stay on the screen, or its depths would never be reached
            default: Tap(game, Buttons(game).FindAll(button => !WayOut().IsMatch(button.Name) || random.Next(4) == 0)); break;
        }
        Decline(game);
    }

    /// <summary>Nobody can choose a file here, and nobody is to leave the game.</summary>
    static void Decline(TestGame game)
    {
        const int AsksToQuit = 3;
        RuntimeNotice.Dismiss();
        // Runs after each action, so that the next one can't confirm the question. Other frames of
        // resetdata stay open to play.
        if (MainTimeline.Current.resetdata is { currentFrame: AsksToQuit } question) question.gotoAndStop(Panel.Closed);
    }

    void Tap(TestGame game, List<(string Name, double X, double Y)> buttons)
    {
        // Where no button is found, a random point is tapped, so the run goes on.
        var (_, x, y) = buttons.Count > 0 ? buttons[random.Next(buttons.Count)] : ("", random.Next(850), random.Next(500));
        game.Tap(x, y);
        Decline(game);
    }

    /// <summary>Everything that listens for a press, and would get one in its middle.</summary>
    static List<(string Name, double X, double Y)> Buttons(TestGame game)
    {
        var found = new List<(string, double, double)>();
        Visit(MainTimeline.Current);
        return found;

        void Visit(DisplayObjectContainer holder)
        {
            // Holders that aren't buttons are searched as well, except a CharacterRig, whose parts
            // are then left out.
            foreach (var child in holder.Kids.Where(child => child.visible))
                if (presses.Any(child.hasEventListener) && Middle(game, child) is var (x, y))
                {
                    found.Add((child.OwnName ?? "", x, y));
                    // With mouseChildren off, the button itself takes the presses meant for its
                    // children, so they aren't listed.
                    if (child is DisplayObjectContainer { mouseChildren: true } window) Visit(window);
                }
                else if (child is DisplayObjectContainer inner and not CharacterRig) Visit(inner);
        }
    }

    static (double X, double Y)? Middle(TestGame game, DisplayObject button)
    {
        var bounds = button.getBounds(game.Stage);
        double x = bounds.x + bounds.width / 2, y = bounds.y + bounds.height / 2;
        // A centre off the stage can't be clicked: a button at x 800 that is 120 wide has its
        // middle at 860.
        if (x is < 0 or > 850 || y is < 0 or > 500) return null;

        var hit = game.Stage.PickAt(x, y);
        // Something else on top would take the press, so the hit must be the button or lie inside
        // it.
        return hit == button || button is DisplayObjectContainer holder && holder.contains(hit) ? (x, y) : null;
    }

    /// <summary>
    /// The right map isn't enough: each start must be within reach, or the next run's first tap
    /// would miss.
    /// </summary>
    bool IsHome(TestGame game) => game["mapx"] == Map.Home && game["custombox.currentFrame"] == 1
        && starts.All(start => game[start].As<DisplayObject>() is { } button && Middle(game, button) != null);

    /// <summary>
    /// Matches anywhere in a name, so "homebt" counts as a way out.
    /// </summary>
    [GeneratedRegex("close|exit|home|cancel|letgo|hider|nobt|skip|touchx|agree|continue", RegexOptions.IgnoreCase)]
    private static partial Regex WayOut();
}
