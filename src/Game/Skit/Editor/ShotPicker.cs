/*
 * Sets the shot of the picked line and the facing of its two speakers. ShowTab chooses one of five
 * tabs, and updateflip redraws everything from the line: thumbnails, figures and mark. Choices and
 * turns are written into the line at once and followed by updateflip, so the panel keeps no choice
 * of its own. Only the tab and its offset are held here.
 */
namespace Plumiver.Game;

/// <summary>Where the two speakers of a line stand and how near, on five tabs; and which way each faces.</summary>
[Symbol("scennepick_5157"), Members("""
    MovieClip    farbt normalbt closeupbt perspectivebt otherbt topbar selectedx leftcharbt rightcharbt savebt
    Value        pagenum addnum
    """)]
public sealed partial class ShotPicker : SkitPanel
{
    const int OnTab = Counts.ShotsOnTab;
    /// <summary>
    /// The frame after those of the thumbnails, for a tab that doesn't hold the line's shot.
    /// </summary>
    const int NoneMarked = OnTab + 1;

    [Names("charx{1..25}")] public readonly ShotThumbnail[] thumbnails = new ShotThumbnail[OnTab];
    [Names("char{1..2}")] public readonly MovieClip[] figures = new MovieClip[2];

    public void frame1() => stop();

    public void frame2()
    {
        // Opens on the first tab whatever the line's shot is, so at first there may be no mark.
        ShowTab(1);
        Wire("savebt leftcharbt rightcharbt farbt normalbt closeupbt perspectivebt otherbt");
        for (int n = 1; n <= OnTab; n++) OnPress(thumbnails[n - 1].bt, $"charx{n}x");
    }

    public void updateflip()
    {
        var line = Editor.PickedLine;
        // Shots are numbered on across the tabs. With 25 on each, tab 3 has offset 50, and its
        // fourth thumbnail is shot 54.
        addnum = (pagenum - 1) * OnTab;
        topbar.gotoAndStop(pagenum);
        for (int n = 1; n <= OnTab; n++) thumbnails[n - 1].Show(addnum + n, line);
        for (int side = 1; side <= 2; side++) figures[side - 1].gotoAndStop(line.Speaker(side)[SkitField.Facing]);
        // Takes the offset off again: shot 54 marks place 4 on tab 3, but on tab 1 it lies outside
        // the places and nothing is marked.
        selectedx.gotoAndStop(Place.Among(OnTab, line.Shot - addnum) ?? NoneMarked);
    }

    public void farbtx(MouseEvent press) => ShowTab(1);
    public void normalbtx(MouseEvent press) => ShowTab(2);
    public void closeupbtx(MouseEvent press) => ShowTab(3);
    public void perspectivebtx(MouseEvent press) => ShowTab(4);
    public void otherbtx(MouseEvent press) => ShowTab(5);

    void ShowTab(int tab)
    {
        pagenum = tab;
        updateflip();
    }

    [Names("charx{1..25}x")]
    public void Choose(int n, MouseEvent press)
    {
        Click();
        var line = Editor.PickedLine;
        // Relies on the offset that updateflip set for the tab now showing.
        line.Shot = addnum + n;
        updateflip();
    }

    public void leftcharbtx(MouseEvent press) => Turn(Editor.PickedLine.Speaker(1));
    public void rightcharbtx(MouseEvent press) => Turn(Editor.PickedLine.Speaker(2));

    void Turn(SkitSpeaker speaker)
    {
        Click();
        // Any facing other than AsPlaced turns back to it, so the button always goes between two
        // states.
        speaker.Set(SkitField.Facing, speaker[SkitField.Facing] == SkitSpeaker.AsPlaced ? SkitSpeaker.Mirrored : SkitSpeaker.AsPlaced);
        updateflip();
    }

    public void savebtx(MouseEvent press)
    {
        Click();
        Finish();
    }
}
