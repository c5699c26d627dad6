/*
 * Runs the page of the skit editor: five rows of lines, the page buttons and the commands for the
 * whole skit. The skit itself lives on the main timeline and is reached through the document;
 * addnum, the offset of the page, is derived from the page number there. Buttons find their
 * handlers by name, wired in frame1. A handler changes the skit or the page and then has
 * updateskit redraw the rows; a panel does the same when it finishes.
 */
namespace Plumiver.Game;

/// <summary>The screen on which a skit is written: five lines on a page, the commands for the whole skit above them.</summary>
[Symbol("mmakker_5145"), Members("""
    MovieClip    exitbt savebt musicbt newskitbt titlebt namesbt maxbt testbt startbt copyfirstbt leftbt rightbt
    SkitBackgroundPicker choosebg
    CharacterChooser choosechar
    ShotPicker   choosescene
    FaceChooser  facego
    SkitPosePicker posego
    SkitLineEditor typego
    CopyFirstDialog copy1st
    LastLinePicker maxlinesgo
    SkitMusicPage musicgo
    NewSkitDialog newskitgo
    TitleEntry   titlego
    MovieClip    skittitle saveskit
    TextField    linesx musicx namesx pagex
    TextFormat   myFormat myFormat2
    Value        addnum    # the lines before this page

    # Kept for scripts that ask: nothing in the game reads them
    Value        i oldskitscenem oldskitbgm
    Value        oldskit{char,chat,talk,flip,pose,eyes,eyebrows,mouth,blush,wink,cam,high,textcolor,bubblecolor}{1..2}m
    """)]
public sealed partial class SkitEditor : Screen
{
    /// <summary>
    /// A hundred lines at five a page give 20 pages. The division drops a remainder, so Rows must
    /// divide the number of lines, or the last ones get no page.
    /// </summary>
    public const int Rows = Counts.SkitRows, Pages = SkitDocument.Lines / Rows;

    static readonly List<string> unread = Names.Expand(
        "oldskit{scene,bg}m oldskit{char,chat,talk,flip,pose,eyes,eyebrows,mouth,blush,wink,cam,high,textcolor,bubblecolor}{1..2}m");

    /// <summary>
    /// Counted from 0, while row numbers and clip names start at 1: skit1 is rows[0].
    /// </summary>
    [Names("skit{1..5}")] public readonly SkitRow[] rows = new SkitRow[Rows];

    internal FacePreview Faces { get; } = new();

    SkitDocument Skit => game.Skit.Document;

    public void frame1()
    {
        addnum = 0;
        selectleft = selectright = skitpick = copya = switchup = 1;
        // Both formats must exist before updateskit: the rows write the first speaker's text with
        // one and the second's with the other.
        myFormat = ColouredText.NewFormat();
        myFormat2 = ColouredText.NewFormat();
        foreach (string name in unread) SetMember(name, 1);

        // A handler is found by the button's name plus x, so leftbt calls leftbtx: renaming only
        // one of them breaks the link.
        foreach (string button in (ReadOnlySpan<string>)
            ["exitbt", "savebt", "musicbt", "newskitbt", "titlebt", "namesbt", "maxbt", "testbt", "startbt", "copyfirstbt", "leftbt", "rightbt"])
            OnPress(Clip(button), button + "x");
        WireRows();

        skittitle.gotoAndStop(game.o[Counter.Font]);
        updateskit();
    }

    /// <summary>Shows the page as the skit has it now.</summary>
    public void updateskit()
    {
        if (Place.Among(Pages, game.skitpagem) is { } page) addnum = (page - 1) * Rows;
        for (int row = 1; row <= Rows; row++) rows[row - 1].Show(Skit[LineOf(row)], this);
        charupdate();

        skittitle.Text("skittitle").text = game.skittitlem.Text ?? "";
        musicx.text = $"#{game.skitmusicm}";
        namesx.text = Skit.ShowsNames ? "ON" : "OFF";
        linesx.text = $"{game.maxpartsm}";
        pagex.text = $"{game.skitpagem}/{Pages}";
    }

    public void charupdate()
    {
        for (int row = 1; row <= Rows; row++) rows[row - 1].ShowPortraits(Skit[LineOf(row)], row);
    }

    /// <summary>The number of the line that a row shows.</summary>
    internal int LineOf(int row) => addnum.Int + row;

    public void leftbtx(MouseEvent press) => Turn(-1);
    public void rightbtx(MouseEvent press) => Turn(1);

    void Turn(int by)
    {
        Click();
        game.skitpagem = Wrap(game.skitpagem.Number + by, Pages);
        updateskit();
    }

    // ---- the whole skit ------------------------------------------------------------------------------------

    public void musicbtx(MouseEvent press) => Open(musicgo);
    public void newskitbtx(MouseEvent press) => Open(newskitgo);
    public void titlebtx(MouseEvent press) => Open(titlego);
    public void maxbtx(MouseEvent press) => Open(maxlinesgo);
    public void copyfirstbtx(MouseEvent press) => Open(copy1st);

    public void newskit()
    {
        // Changes the main timeline and leaves the saved data alone until the skit is stored; the
        // page stays where it is.
        Skit.BeginAnew();
        updateskit();
    }

    public void namesbtx(MouseEvent press)
    {
        Click();
        Skit.ShowsNames = !Skit.ShowsNames;
        updateskit();
    }

    public void savebtx(MouseEvent press)
    {
        Click();
        if (game.Skit.Save()) saveskit.gotoAndPlay(EffectFrame.Start);
    }

    public void testbtx(MouseEvent press)
    {
        Click();
        game.Skit.Play(LineOf(row: 1), withTitle: false);
    }

    public void startbtx(MouseEvent press)
    {
        Click();
        game.Skit.Play(firstLine: 1, withTitle: true);
    }

    public void exitbtx(MouseEvent press)
    {
        Click();
        game.Skit.Leave();
    }

    void Open(MovieClip panel)
    {
        Click();
        panel.gotoAndStop(Panel.Open);
    }

    void Click() => game.PlayClick(dialog: true);
}
