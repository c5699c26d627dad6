/*
 * Fills 35 rows of two link buttons each and sends a chosen link to the confirm dialog. The first
 * frame stores each address in a numbered member and gives each button a handler name. The
 * handlers table turns such a name into an index, from which Choose gets row and side. openlink
 * then finds the address by these two numbers.
 */
namespace Plumiver.Game;

/// <summary>All that the game is made with, each with up to two addresses.</summary>
[Symbol("Teskolsiicuteee_5003")]
public sealed partial class ListOfNames : TableScreen
{
    // what the handlers' names end in, row by row
    static readonly string[] endings =
        ["", .. Names.Expand("{a,b,c,d,e,f,g,h,i,j,k,l,m,n,o,p,q,r,s,t,u} u{3..8} u{71..77}")];

    /// <summary>
    /// Both sides of a row lie together: index 4 is row 3, side 1, and index 5 is row 3, side 2.
    /// </summary>
    static readonly (int Row, int Side)[] buttons = [.. Enumerable.Range(1, Links.People).SelectMany(row => new[] { (row, 1), (row, 2) })];

    static readonly Dictionary<string, int> handlers = buttons.Index().ToDictionary(b => Handler(b.Item.Row, b.Item.Side), b => b.Index);

    public CreditsLinkDialog confirmgo;
    [Names("socialbts{1..35}")] public readonly MovieClip[] rows = new MovieClip[Links.People];
    [Names("socialsite{1..2}x{1..35}")] public readonly Value[] sites = new Value[Links.People * 2];
    public Value linkname, linkpick, linkleftright;

    protected override Dictionary<string, int> Handlers => handlers;

    static string Handler(int row, int side)
    {
        // The endings count from 0, so row 28 has u8 on side 1 but u728 on side 2.
        string ending = row == 28 && side == 2 ? "u728" : endings[row - 1];    // the one that breaks the rule
        return $"sociallinkbt{side}x{ending}";
    }

    public void frame1()
    {
        stop();
        linkname = "";
        linkpick = 1;
        linkleftright = 1;
        foreach (var (row, side) in buttons)
        {
            SetMember($"socialsite{side}x{row}", Links.OfPerson(row, side));
            OnPress(rows[row - 1].Clip($"bt{side}"), Handler(row, side));
        }
    }

    protected override void Choose(int button)
    {
        var (row, side) = buttons[button];
        // A row without this address stays silent and opens nothing.
        if (Links.OfPerson(row, side) == Links.None) return;

        game.PlayClick();
        linkpick = row;
        linkleftright = side;
        openlink();
    }

    public void openlink()
    {
        // Must be set before the dialog opens, which reads the address from this member.
        linkname = GetMember($"socialsite{linkleftright}x{linkpick}");
        confirmgo.gotoAndStop(Panel.Open);
    }
}
