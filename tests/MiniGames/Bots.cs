using Plumiver.Player;

namespace Plumiver.Tests.MiniGames;

/// <summary>Players of the eight games. They look only at the stage and use only the pointer; a move takes at least one step.</summary>
static class Bots
{
    public static Action For(int number, TestGame game) => number switch
    {
        Arcade.Quiz => () => Answer(game),
        Arcade.Catch => () => Catch(game),
        Arcade.Ducks => () => Dodge(game),
        Arcade.Rhythm => Drummer(game),
        Arcade.Moons => Flyer(game),
        Arcade.Balls => () => Swim(game),
        Arcade.Lanes => () => Strum(game),
        _ => () => Feed(game),
    };

    /// <summary>The answer to the question in the bubble, or null while there is none.</summary>
    public static int? Solve(TestGame game)
    {
        string question = game.Shown("mathchat.txt");
        if (!question.EndsWith("=?")) return null;

        int[] n = [.. question[..^2].Split('+', '-', 'x').Select(int.Parse)];
        return question.Contains('+') ? n[0] + n[1] : question.Contains('-') ? n[0] - n[1] : n[0] * n[1];
    }

    static void Answer(TestGame game)
    {
        game.Step();
        if (Solve(game) is { } answer)
            game.Tap($"calc.answerbt{Enumerable.Range(1, 4).Single(n => game.Shown($"calc.answer{n}.txt") == $"{answer}")}");
    }

    static void Catch(TestGame game)
    {
        if (game.Clips("nugget{1..12}").Where(treat => treat.y is > 0 and < 440).MaxBy(treat => treat.y) is { } next) game.Tap(next.x, 300);
        else game.Step();
    }

    static void Dodge(TestGame game)
    {
        double here = game["tobren.x"].Number;
        double[] threats = [.. game.Clips("duckx{1..18}").Where(duck => duck.y is > 200 and < 470).Select(duck => duck.x)];
        double Room(double x) => threats.Select(threat => Math.Abs(threat - x)).Append(60).Min();

        double best = new[] { here, here - 45, here + 45, here - 90, here + 90 }.Where(x => x is > 20 and < 830).MaxBy(Room);
        if (best == here) game.Step();
        else game.Tap(best, 300);
    }

    static Action Drummer(TestGame game)
    {
        double[] before = [.. game.Clips("hitnote{1..5}").Select(note => note.x)];
        return () =>
        {
            bool due = false;
            for (int n = 1; n <= before.Length; n++)
            {
                double x = game[$"hitnote{n}.x"].Number, stride = x - before[n - 1];
                due |= stride > 0 && x + 1.5 * stride > game[$"hitspot{n}.x"];
                before[n - 1] = x;
            }
            if (due) game.Tap("tapbt.tapbt");
            else game.Step();
        };
    }

    static Action Flyer(TestGame game)
    {
        double before = game["vav.y"].Number;
        return () =>
        {
            double y = game["vav.y"].Number, speed = y - before;
            before = y;
            MovieClip[] moons = [.. game.Clips("moon{1..25}").Where(moon => moon.x is > 90 and < 500)];
            int height = Enumerable.Range(3, 15).Select(n => 28 * n + 56).MaxBy(height => Worth(height, y, speed, moons));
            if (Rises(height, y, speed)) game.Press(600, 300);
            else game.Release(600, 300);
        };
    }

    static bool Rises(int height, double y, double speed) => y + 4 * speed > height;

    /// <summary>What heading for a height would bring in the next second or so; the nearer a moon, the more it counts.</summary>
    static double Worth(int height, double y, double speed, MovieClip[] moons)
    {
        double worth = -Math.Abs(height - 300) / 1e5;
        for (int step = 1; step <= 30; step++)
        {
            speed = Math.Clamp(speed + (Rises(height, y, speed) ? -2 : 2), -16, 16);
            y += speed;
            foreach (var moon in moons.Where(moon => Math.Abs(moon.x - 10.5 * step - 130) < 48))
            {
                double off = Math.Abs(moon.y - (y - 50));
                worth += moon.currentFrame == 1 ? (off < 45 ? 1.0 / step : 0) : (off < 66 ? -20.0 / step : 0);
            }
        }
        return worth;
    }

    static void Swim(TestGame game) => game.Press(game.Clips("ballx{1..6}").Where(ball => ball.y < 470).MaxBy(ball => ball.y)?.x ?? 425, 300);

    /// <summary>The keys, from 1, whose note will be on the line in the next step.</summary>
    public static int[] DueKeys(TestGame game)
    {
        var line = game.Clip("musicx.hitter").getBounds(game.Clip("musicx"));
        bool IsDue(MovieClip note) => line.y - note.y is > 0 and <= 20;
        return [.. Enumerable.Range(1, 6).Where(key => game.Clips($"musicx.note{"abcdef"[key - 1]}{{1..5}}").Any(IsDue))];
    }

    static void Strum(TestGame game)
    {
        if (DueKeys(game) is [var key, ..]) game.Tap($"notebt{key}");
        else game.Step();
    }

    static void Feed(TestGame game)
    {
        int hole = Enumerable.Range(1, 10).FirstOrDefault(n => game.Clip($"bunny{n}") is { currentLabel: "popup", isPlaying: false });
        if (hole > 0) game.Tap($"bunnybt{hole}");
        else game.Step();
    }
}
