namespace Plumiver.Game;

/// <summary>The pose editor's questions and its help: one box at a time, over a veil that takes every other press.</summary>
sealed class PosePrompts(CustomiseScreen screen, PoseWidgets widgets) : Feature(screen)
{
    [Names("gpeModal")] public Sprite? Dialog;

    public bool IsOpen => Dialog != null;

    /// <summary>Asks before something that can't be undone.</summary>
    /// <param name="name">What the button that confirms is called.</param>
    public void Ask(string title, string body, string name, string label, Action confirmed, string refuse = "Продолжить")
    {
        const double Top = 165, Row = 500 - Top - 58;
        var box = Open(title, body, Top);
        widgets.Highlight(widgets.Button(box, "dismiss", refuse, 180, Row, 224, 40, Close), true);
        widgets.Button(box, name, label, 418, Row, 252, 40, () =>
        {
            Close();
            confirmed();
        });
    }

    [Names("gpeHelp")]
    public void ShowHelp()
    {
        const double Top = 135, Row = 500 - Top - 58;
        var box = Open("Как создать позу", """
            1. Выберите часть сверху. Стрелки перемещают её.
            2. Меняйте наклон, масштаб, отражение и угол. Связь ведёт соседние части.
            3. Назовите позу и сохраните её в общем каталоге.
            """, Top);
        widgets.Highlight(widgets.Button(box, "dismiss", "Понятно", 310, Row, 230, 40, Close), true);
    }

    /// <summary>A box in the middle of the stage, as high as its text needs.</summary>
    Sprite Open(string title, string body, double top)
    {
        Close();
        var box = Dialog = new() { name = "gpePrompt" };
        var g = box.graphics;
        g.beginFill(0x302B55, 0.4);
        g.drawRect(0, 0, 850, 500);
        g.endFill();

        double height = 500 - 2 * top;
        PoseWidgets.Fill(g, 158, top - 2, 534, height + 4, 34, 0xA34F7A);
        PoseWidgets.Fill(g, 160, top, 530, height, 30, 0xF5EAFF, 0xE6E0FC);
        widgets.Text(box, title, 180, top + 20, 490, 32, 20);
        widgets.Text(box, body, 180, top + 62, 490, height - 124, 14).setTextFormat(new() { leading = 8 });
        game.addChild(box);
        return box;
    }

    [Names("gpeDismiss")]
    public void Close()
    {
        Dialog?.Parent?.removeChild(Dialog);
        Dialog = null;
    }
}
