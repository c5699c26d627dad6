/*
 * Adds to or takes from the game's own counters directly, so a press takes effect at once in the
 * state that the other screens read. The first frame stops and offers the opening button; the
 * second wires the closing, reset, row and level buttons. Numbered buttons share one handler per
 * family, which receives the number as its first argument.
 */
namespace Plumiver.Game;

/// <summary>Changes the player's progress at a press. It checks and saves nothing; the home screen keeps it hidden.</summary>
[Symbol("ce88f_4963"), Members("MovieClip downbt{1..3} upbt{1..3} levelbt{1..8}")]
public sealed partial class DeveloperPanel : Screen
{
    const int GemsRow = 1, StaminaRow = 2, GiftsRow = 3;
    /// <summary>
    /// The steps are amounts per press, while Gifts and Friends are the last index of a loop that
    /// starts at 1.
    /// </summary>
    const int GemsStep = 1000, StaminaStep = 50, Gifts = 130, Friends = 108;

    /// <summary>The points of friendship that each level button gives to everybody.</summary>
    internal static readonly int[] Points = [0, 100, 300, 1500, 51100, 851100, 4000000, 4101100];

    public MovieClip cheatsbt, closebt, resetbt;

    /// <summary>How many townspeople the level buttons reach.</summary>
    public Value maxchar;

    public void frame1()
    {
        stop();
        OnPress(cheatsbt, nameof(cheatsbtx));
    }

    public void frame2()
    {
        // SetFriendships loops up to this value, so it has to be set before a level button can be
        // pressed.
        maxchar = Friends;
        OnPress(closebt, nameof(closebtx));
        OnPress(resetbt, nameof(resetbtx));
        for (int row = GemsRow; row <= GiftsRow; row++)
        {
            OnPress(downbt[row], $"downbt{row}x");
            OnPress(upbt[row], $"upbt{row}x");
        }
        for (int n = 1; n <= Points.Length; n++) OnPress(levelbt[n], $"levelbt{n}x");
    }

    public void cheatsbtx(MouseEvent press) => Show(Panel.Open);
    public void closebtx(MouseEvent press) => Show(Panel.Closed);

    void Show(int frame)
    {
        game.PlayClick(dialog: true);
        gotoAndStop(frame);
    }

    [Names("downbt{1..3}x")]
    public void Lower(int row, MouseEvent press) => Change(row, -1);

    [Names("upbt{1..3}x")]
    public void Raise(int row, MouseEvent press) => Change(row, +1);

    /// <summary>
    /// The sign carries the direction: raising row 1 from 500 gems gives 1500, and lowering row 2
    /// from 120 gives 70. The gifts row moves all 130 entries by one and returns before the top bar
    /// is refreshed.
    /// </summary>
    void Change(int row, int sign)
    {
        game.PlayClick(dialog: true);
        if (row == GiftsRow)
        {
            for (int item = 1; item <= Gifts; item++) game.c[item] = game.c[item].Number + sign;
            return;
        }

        if (row == GemsRow) game.o[Counter.Gems] = game.o[Counter.Gems].Number + sign * GemsStep;
        if (row == StaminaRow) game.staminax = game.staminax.Number + sign * StaminaStep;
        game.Level.updatetop();
    }

    public void resetbtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        game.o[Counter.Countdown] = 0;
    }

    [Names("levelbt{1..8}x")]
    public void SetFriendships(int button, MouseEvent press)
    {
        game.PlayClick(dialog: true);
        // Buttons count from 1 and the array from 0, so button 3 sets everybody to 300 points. The
        // old value is replaced, not added to.
        for (int friend = 1; friend <= maxchar; friend++) game.xp[friend] = Points[button - 1];
        game.Level.updatelevel();
        game.Level.updatetop();
    }
}
