namespace Plumiver.Game;

/// <summary>A lighter look for buttons: a thin frame, and a spring when they are let go. Other code asks for it by name.</summary>
sealed class SoftButtons(CustomiseScreen screen, Theme theme) : Feature(screen)
{
    const string FrameName = "softButtonFrame";
    const double SpringMs = 220;
    const int Deepest = 5;

    /// <summary>Its keys are the buttons that have a frame.</summary>
    [Names("guiDepth")] public Dictionary Framed = new();

    /// <summary>Counts the steps.</summary>
    [Names("guiCount")] public int StepCount;

    /// <summary>The button that springs: node, its place and scale before (x, y, sx, sy), the middle (cx, cy), released, when.</summary>
    [Names("guiPress")] public Value Pressed = Value.Null;

    [Names("guiIsControl")]
    public bool IsControl(DisplayObject? o) =>
        o is InteractiveObject and not TextField && o != game && NameRules.Has(o, NameTraits.Button)
        && (o.hasEventListener("mouseDown") || o.hasEventListener("click"))
        && o.getBounds(o) is { width: >= 15 and <= 250, height: >= 15 and <= 130 };

    /// <summary>Frames all buttons of a clip.</summary>
    [Names("guiScan")]
    public void Scan(DisplayObjectContainer? host, int depth)
    {
        if (host is not { visible: true } || depth > Deepest) return;
        for (int i = 0; i < host.numChildren; i++)
        {
            var child = host.getChildAt(i);
            if (!child.visible) continue;
            if (IsControl(child)) Decorate(child);
            else if (child is DisplayObjectContainer inner && !theme.IsProtected(child)) Scan(inner, depth + 1);
        }
    }

    [Names("guiDecorate")]
    public void Decorate(DisplayObject? o)
    {
        if (o is not DisplayObjectContainer button || button.getChildByName(FrameName) != null) return;

        var b = button.getBounds(button);
        double corner = Math.Min(14, Math.Min(b.width, b.height) * 0.42);
        var frame = new Shape { name = FrameName };
        var g = frame.graphics;
        g.lineStyle(1, 0xA86B8D, 0.4, true, "normal");
        g.drawRoundRect(b.x + 0.7, b.y + 0.7, b.width - 1.4, b.height - 1.4, corner, corner);
        Edge(1, 0xFFFFFF, 0.52, b.y + 2);
        Edge(1.2, 0xAE7695, 0.32, b.bottom - 2);
        button.addChild(frame);
        Framed.Store(button, true);

        void Edge(double thickness, uint colour, double alpha, double y)
        {
            g.lineStyle(thickness, colour, alpha, true, "normal", "round");
            g.moveTo(b.x + 5, y);
            g.lineTo(b.right - 5, y);
        }
    }

    [Names("guiDown")] public void Press(MouseEvent press) => Restore();
    [Names("guiLeave")] public void Leave(Event left) => Restore();

    [Names("guiUp")]
    public void Release(MouseEvent release)
    {
        if (Pressed.Object is not { } press) return;
        press["released"] = true;
        press["when"] = Platform.Current.Milliseconds;
    }

    /// <summary>A button that was let go grows back a little too far, and settles.</summary>
    [Names("guiTick")]
    public void Tick()
    {
        StepCount++;
        if (Pressed.Object is not { } press || !press["released"].Same(true)) return;

        double t = Math.Min(1, (Platform.Current.Milliseconds - press["when"].Number) / SpringMs), a = t - 1;
        double spring = 1 + 3.2 * a * a * a + 2.2 * a * a;
        if (press["node"].As<DisplayObject>()?.Parent != null) ShowPressed(0.95 + 0.05 * spring, (1 - spring) * 1.5);
        else t = 1;
        if (t >= 1) Restore();
    }

    /// <summary>Shows the pressed button larger or smaller about its middle, and a little lower.</summary>
    [Names("guiPressAt")]
    public void ShowPressed(double k, double dy)
    {
        if (Pressed.Object is not { } press || press["node"].As<DisplayObject>() is not { } button) return;
        button.scaleX = press["sx"].Number * k;
        button.scaleY = press["sy"].Number * k;
        button.x = press["cx"].Number + (press["x"].Number - press["cx"].Number) * k;
        button.y = press["cy"].Number + (press["y"].Number - press["cy"].Number) * k + dy;
    }

    [Names("guiRestore")]
    public void Restore()
    {
        if (Pressed.Object is not { } press) return;
        if (press["node"].As<DisplayObject>() is { } button)
        {
            button.scaleX = press["sx"].Number;
            button.scaleY = press["sy"].Number;
            if (!press["x"].IsNothing) button.x = press["x"].Number;
            button.y = press["y"].Number;
        }
        Pressed = Value.Null;
    }

    [Names("guiDetach")]
    public void Detach()
    {
        Restore();
        foreach (var (button, _) in Framed.Entries)
        {
            if (button.As<DisplayObjectContainer>()?.getChildByName(FrameName) is { } frame) frame.parent.removeChild(frame);
            Framed.Remove(button);
        }
    }
}
