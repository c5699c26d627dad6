namespace Plumiver.Game;

/// <summary>What the game is made with: a button for each, and a second page with all names.</summary>
[Symbol("creditsgo_4999")]
public sealed partial class Credits : TableScreen
{
    const int AllNames = 3;
    const string FirstHandler = "sociallinkbt1x";

    // the first handler's name, then the same with a letter behind it
    static readonly Dictionary<string, int> handlers =
        Enumerable.Range(1, Links.Credits).ToDictionary(n => n == 1 ? FirstHandler : FirstHandler + (char)('a' + n - 2));

    public MovieClip closebt, closebt2, logox, musicbt, npclistbt;
    public MusicPanel musicgo;
    public CreditsLinkDialog confirmgo;
    [Names("socialbt{1..23}")] public readonly MovieClip[] buttons = new MovieClip[Links.Credits];
    [Names("socialsite{1..23}")] public readonly Value[] sites = new Value[Links.Credits];
    public Value linkpick, linkname;

    protected override Dictionary<string, int> Handlers => handlers;

    public void frame1() => stop();

    public void frame2()
    {
        OnPress(closebt, nameof(closebtx));
        OnPress(musicbt, nameof(musicbtx));
        OnPress(npclistbt, nameof(npclistbtx));
        linkname = "";
        linkpick = 1;
        foreach (var (handler, n) in handlers)
        {
            sites[n - 1] = Links.OfCredits(n);
            OnPress(buttons[n - 1], handler);
        }
    }

    public void frame3() => OnPress(closebt2, nameof(closebt2x));

    protected override void Choose(int button)
    {
        game.PlayClick();
        linkpick = button;
        openlink();
    }

    /// <summary>Asks before the address opens. While the question stands, another address doesn't reach it.</summary>
    public void openlink()
    {
        linkname = GetMember($"socialsite{linkpick}");
        confirmgo.gotoAndStop(Panel.Open);
    }

    public void closebtx(MouseEvent press) => Close(Panel.Closed);
    public void closebt2x(MouseEvent press) => Close(Panel.Open);

    void Close(int frame)
    {
        game.PlayClose();
        gotoAndStop(frame);
    }

    public void musicbtx(MouseEvent press)
    {
        game.PlayClick();
        musicgo.gotoAndStop(Panel.Open);
    }

    public void npclistbtx(MouseEvent press)
    {
        game.PlayClick();
        gotoAndStop(AllNames);
    }
}
