namespace Plumiver.Game;

/// <summary>The pose editor's questions and its help: one box at a time, over a veil that takes every other press.</summary>
sealed class PosePrompts(CustomiseScreen screen, PoseWidgets widgets) : Feature(screen)
{
    public const string Dismiss = "dismiss", ResetConfirmed = "resetConfirmed";

    [Names("gpeModal")] public Sprite? Dialog;

    public bool IsOpen => Dialog != null;

    /// <param name="label">The text of the button that performs the action. Unless that only dismisses, a second one does.</param>
    [Names("gpePrompt")]
    public void Ask(string title, string body, string label, string action)
    {
        Close();
        var box = Dialog = new() { name = "gpePrompt" };
        var g = box.graphics;
        g.beginFill(0x302B55, 0.4);
        g.drawRect(0, 0, 850, 500);
        g.endFill();

        // the help needs the room; a question of one line would be lost in it
        bool isQuestion = action != Dismiss;
        double top = isQuestion ? 165 : 135, bottom = 500 - top, row = bottom - 58;
        PoseWidgets.Fill(g, 158, top - 2, 534, bottom - top + 4, 34, 0xA34F7A);
        PoseWidgets.Fill(g, 160, top, 530, bottom - top, 30, 0xF5EAFF, 0xE6E0FC);
        widgets.Text(box, title, 180, top + 20, 490, 32, 20);
        widgets.Text(box, body, 180, top + 62, 490, row - top - 66, 14).setTextFormat(new() { leading = 8 });

        var harmless = isQuestion
            ? widgets.Button(box, action == ResetConfirmed ? "Не сбрасывать" : "Продолжить", 180, row, 224, 40, Dismiss)
            : widgets.Button(box, label, 310, row, 230, 40, Dismiss);
        widgets.Highlight(harmless, true);
        if (isQuestion) widgets.Button(box, label, 418, row, 252, 40, action);
        game.addChild(box);
    }

    [Names("gpeDismiss")]
    public void Close()
    {
        Dialog?.Parent?.removeChild(Dialog);
        Dialog = null;
    }

    [Names("gpeHelp")]
    public void ShowHelp() => Ask("Как создать позу", """
        1. Выберите часть сверху. Стрелки перемещают её.
        2. Меняйте наклон, масштаб, отражение и угол. Связь ведёт соседние части.
        3. Назовите позу и сохраните её в общем каталоге.
        """, "Понятно", Dismiss);
}
