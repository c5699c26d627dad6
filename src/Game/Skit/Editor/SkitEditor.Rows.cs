namespace Plumiver.Game;

/// <summary>The thirteen buttons of each row. Most note which line and speaker they stand for, and open a panel that edits it.</summary>
partial class SkitEditor
{
    const int Left = 1, Right = 2;

    /// <summary>What <c>switchup</c> holds.</summary>
    const int Removing = 1, Inserting = 2;

    const double DoubleClickMs = 500;

    (int Row, double Ms) removed;

    /// <summary>Each button with its handler, in which # stands for the number of the row.</summary>
    static readonly (string Button, string Handler)[] rowButtons =
    [
        ("scenebt", "scenebt#x"), ("bgbt", "bgbt#x"),
        ("leftbt", "leftchar#x"), ("chatbt1", "chatbt#x"), ("posebt1", "posebt#x"), ("facebt1", "facebt#x"),
        ("rightbt", "rightchar#x"), ("chatbt2", "chatbt#xx"), ("posebt2", "posebt#xx"), ("facebt2", "facebt#xx"),
        ("copybt", "copybt#x"), ("upbt", "upbt#x"), ("downbt", "downbt#x"),
    ];

    /// <summary>The line whose left or right speaker is being edited; the other holds 0.</summary>
    public Value selectleft, selectright;

    /// <summary>The line that is being edited, copied or moved as a whole.</summary>
    public Value skitpick;

    /// <summary>What <see cref="switcher"/> does, and the <see cref="CopyMode"/> of <see cref="copyall"/>.</summary>
    public Value switchup, copya;

    internal SkitLine PickedLine => Skit[skitpick.Int];
    internal int PickedSide => selectright >= 1 ? Right : Left;

    /// <param name="side">What <see cref="PickedSide"/> was when the panel opened.</param>
    internal SkitSpeaker PickedSpeaker(Value side) => side == Left ? Skit[selectleft.Int].Speaker(Left) : Skit[selectright.Int].Speaker(Right);

    void WireRows()
    {
        for (int row = 1; row <= Rows; row++)
            foreach (var (button, handler) in rowButtons) OnPress(rows[row - 1].Clip(button), handler.Replace("#", $"{row}"));
    }

    [Names("scenebt{1..5}x")] public void ChooseShot(int row, MouseEvent press) => EditLine(row, choosescene);
    [Names("bgbt{1..5}x")] public void ChooseBackground(int row, MouseEvent press) => EditLine(row, choosebg);

    [Names("leftchar{1..5}x")] public void ChooseLeftCharacter(int row, MouseEvent press) => EditSpeaker(row, Left, choosechar);
    [Names("chatbt{1..5}x")] public void WriteLeftText(int row, MouseEvent press) => EditSpeaker(row, Left, typego);
    [Names("posebt{1..5}x")] public void ChooseLeftPose(int row, MouseEvent press) => EditSpeaker(row, Left, posego);
    [Names("facebt{1..5}x")] public void ChooseLeftFace(int row, MouseEvent press) => EditSpeaker(row, Left, facego);

    [Names("rightchar{1..5}x")] public void ChooseRightCharacter(int row, MouseEvent press) => EditSpeaker(row, Right, choosechar);
    [Names("chatbt{1..5}xx")] public void WriteRightText(int row, MouseEvent press) => EditSpeaker(row, Right, typego);
    [Names("posebt{1..5}xx")] public void ChooseRightPose(int row, MouseEvent press) => EditSpeaker(row, Right, posego);
    [Names("facebt{1..5}xx")] public void ChooseRightFace(int row, MouseEvent press) => EditSpeaker(row, Right, facego);

    void EditLine(int row, MovieClip panel)
    {
        skitpick = LineOf(row);
        Open(panel);
    }

    void EditSpeaker(int row, int side, MovieClip panel)
    {
        selectleft = side == Left ? LineOf(row) : 0;
        selectright = side == Right ? LineOf(row) : 0;
        Open(panel);
    }

    // ---- whole lines -----------------------------------------------------------------------------------------

    [Names("copybt{1..5}x")]
    public void CopyDown(int row, MouseEvent press)
    {
        Click();
        skitpick = LineOf(row);
        startcopy();
    }

    // named for where the lines below go
    [Names("upbt{1..5}x")]
    public void RemoveLine(int row, MouseEvent press)
    {
        // the next line has come under the pointer: the second press of a double click doesn't mean it
        double now = Platform.Current.Milliseconds;
        if (row == removed.Row && now - removed.Ms < DoubleClickMs) return;

        removed = (row, now);
        MoveLines(row, Removing);
    }

    [Names("downbt{1..5}x")] public void InsertLine(int row, MouseEvent press) => MoveLines(row, Inserting);

    void MoveLines(int row, int how)
    {
        Click();
        skitpick = LineOf(row);
        switchup = how;
        switcher();
    }

    public void startcopy()
    {
        Skit.CopyDown(skitpick.Int);
        updateskit();
    }

    public void switcher()
    {
        if (switchup == Removing) Skit.Remove(skitpick.Int);
        else if (switchup == Inserting) Skit.InsertBelow(skitpick.Int);
        updateskit();
    }

    public void copyall()
    {
        if (Place.Among((int)CopyMode.Everything, copya) is { } mode) Skit.CopyFirst((CopyMode)mode);
        updateskit();
    }
}
