/*
 * Lays out a panel of two frames: the first holds the button that opens it, the second the
 * controls. Nothing here changes a value; the buttons are told apart by name, numbered from 1 in
 * the order of the two tables.
 */
using static Plumiver.Content.GameKit;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The developer's panel. The home screen hides it.</summary>
static class DeveloperSheet
{
    /// <summary>
    /// The step is just what the labels show, as in -50 and +50 for stamina.
    /// </summary>
    static readonly (string Label, string Sign, int Step)[] rows = [("Gems", "gem", 1000), ("Stamina", "bolt", 50), ("Gifts", "star", 1)];

    /// <summary>The level of friendship that each button gives.</summary>
    static readonly int[] levels = [1, 2, 3, 5, 10, 15, 19, 20];

    /// <summary>
    /// The buttons start 150 and 225 from the left, in line with the third and fourth columns of
    /// the level buttons, and end at x 570 like the reset button.
    /// </summary>
    static Frame Row(float x, float y, int n) =>
    [
        Gifts.Sign(rows[n].Sign, x + 11, y + 17, 22) + Text(rows[n].Label, x + 30, y + 17, 13, Plum, Align.Left),
        Button($"downbt{n + 1}", Seen(Push(x + 150, y, 69, 34, $"-{rows[n].Step}"))),
        Button($"upbt{n + 1}", Seen(Push(x + 225, y, 69, 34, $"+{rows[n].Step}"))),
    ];

    /// <summary>Between the tools and below the banner, which all lie above it.</summary>
    public static readonly Clip Clip = new("ce88f_4963")
    {
        [1] = [Button("cheatsbt", Seen(Push(191, 380, 120, 34, "Developer")))],
        [2] =
        [
            Seen(El("panel", 262, 84, 322, 334)),
            Text("Developer", 276, 112, 19, Plum, Align.Left),
            .. Grid(rows.Length, 1, 276, 140, 0, 40, Row).SelectMany(row => row),
            Text("Friendship with everybody", 276, 270, 12, Rose, Align.Left),
            .. Grid(levels.Length, 4, 276, 284, 75, 40, (x, y, n) => Button($"levelbt{n + 1}", Seen(Push(x, y, 69, 34, $"Lv.{levels[n]}")))),
            Button("resetbt", Seen(Push(276, 368, 294, 34, "Reset the countdown", "reset"))),
            Button("closebt", Seen(El("close", 532, 91, 42, 42))),
        ],
    };
}
