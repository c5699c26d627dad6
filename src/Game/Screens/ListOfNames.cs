namespace Plumiver.Game;

/// <summary>Everybody who had a part in the game, each with two addresses.</summary>
[Symbol("Teskolsiicuteee_5003")]
public sealed partial class ListOfNames : TableScreen
{
    // what the handlers' names end in, row by row
    static readonly string[] endings =
        ["", .. Enumerable.Range(0, 21).Select(n => $"{(char)('a' + n)}"), "u3", "u4", "u5", "u6", "u7", "u8", "u71", "u72", "u73", "u74", "u75", "u76", "u77"];

    // button 2n is side 1 of row n, 2n + 1 side 2
    static readonly Dictionary<string, int> handlers = Enumerable.Range(2, Links.People * 2).ToDictionary(Handler);

    public MovieClip confirmgo;
    [Names("socialbts{1..35}")] public readonly MovieClip[] rows = new MovieClip[Links.People];
    [Names("socialsite{1..2}x{1..35}")] public readonly Value[] sites = new Value[Links.People * 2];
    public Value linkname, linkpick, linkleftright;

    protected override Dictionary<string, int> Handlers => handlers;

    static string Handler(int button)
    {
        int row = button / 2, side = button % 2 + 1;
        string ending = row == 28 && side == 2 ? "u728" : endings[row - 1];    // the one that breaks the rule
        return $"sociallinkbt{side}x{ending}";
    }

    public void frame1()
    {
        stop();
        linkname = "";
        linkpick = 1;
        linkleftright = 1;
        for (int row = 1; row <= Links.People; row++)
            for (int side = 1; side <= 2; side++)
            {
                SetMember($"socialsite{side}x{row}", Links.OfPerson(row, side));
                OnPress(rows[row - 1].Clip($"bt{side}"), Handler(row * 2 + side - 1));
            }
    }

    protected override void Choose(int button)
    {
        int row = button / 2, side = button % 2 + 1;
        if (Links.OfPerson(row, side) == Links.None) return;

        game.PlayClick();
        linkpick = row;
        linkleftright = side;
        openlink();
    }

    public void openlink()
    {
        linkname = GetMember($"socialsite{linkleftright}x{linkpick}");
        confirmgo.gotoAndStop(2);
    }
}
