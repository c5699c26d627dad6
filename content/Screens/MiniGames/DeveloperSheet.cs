using static Plumiver.Content.GameKit;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The developer's panel. The home screen hides it.</summary>
static class DeveloperSheet
{
    static readonly (string Label, string Sign, int Step)[] rows = [("Gems", "gem", 1000), ("Stamina", "bolt", 50), ("Gifts", "star", 1)];

    /// <summary>The level of friendship that each button gives.</summary>
    static readonly int[] levels = [1, 2, 3, 5, 10, 15, 19, 20];

    static Frame Row(float x, float y, int n) =>
    [
        Gifts.Sign(rows[n].Sign, x + 13, y + 20, 24) + Text(rows[n].Label, x + 34, y + 20, 14, Plum, Align.Left),
        Button($"downbt{n + 1}", Seen(Push(x + 184, y, 85, 40, $"-{rows[n].Step}", size: 13))),
        Button($"upbt{n + 1}", Seen(Push(x + 276, y, 85, 40, $"+{rows[n].Step}", size: 13))),
    ];

    public static readonly Clip Clip = new("ce88f_4963")
    {
        [1] = [Button("cheatsbt", Seen(Push(191, 380, 120, 34, "Developer")))],
        [2] =
        [
            Seen(El("panel", 225, 20, 401, 394)),
            Text("Developer", 245, 51, 19, Plum, Align.Left),
            .. Grid(rows.Length, 1, 245, 80, 0, 46, Row).SelectMany(row => row),
            Text("Friendship with everybody", 245, 234, 12, Rose, Align.Left),
            .. Grid(levels.Length, 4, 245, 250, 92, 46, (x, y, n) => Button($"levelbt{n + 1}", Seen(Push(x, y, 85, 40, $"Lv.{levels[n]}", size: 13)))),
            Button("resetbt", Seen(Push(245, 354, 361, 40, "Reset the countdown", "reset", 13))),
            Button("closebt", Seen(El("close", 572, 29, 42, 42))),
        ],
    };
}
