namespace Plumiver.Game;

/// <summary>The characters beside the figure: eight of them, or all twenty with a button to close the list.</summary>
[Symbol("sidebarleft_4820"), Members("""
    MovieClip    charslot{1..20} slotbt{1..20} selectbt slotson switchx closebt
    """)]
public sealed partial class Sidebar : Screen
{
    /// <summary>How many characters the short list shows.</summary>
    internal const int Short = 8;

    internal const int ShortFrame = 1, LongFrame = 2;

    /// <summary>Eight characters.</summary>
    public void frame1()
    {
        stop();
        slotson.visible = !(game.slot > Short);
    }

    /// <summary>All of them.</summary>
    public void frame2()
    {
        switchx.visible = false;
        slotson.visible = true;
        OnPress(closebt, nameof(closebtx));
    }

    public void closebtx(MouseEvent press)
    {
        game.PlayClick();
        gotoAndStop(ShortFrame);
        switchx.visible = false;    // an exchange that was begun is given up
        game.leftamount = Short;
        game.selecton = SlotList.Choosing;
        game.numopen = View.Home;
        selectbt.gotoAndStop(SlotList.Choosing);
        game.zoomin = Zoom.Whole;
        game.CleanView = false;
        game.Layout.customupdate();
        game.savechar();
    }
}
