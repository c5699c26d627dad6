namespace Plumiver.Game;

/// <summary>The characters beside the figure: eight of them, or all twenty with a button to close the list.</summary>
[Symbol("sidebarleft_4820"), Members("""
    MovieClip    charslot{1..20} slotbt{1..20} selectbt slotson switchx closebt
    """)]
public sealed partial class Sidebar : Screen
{
    /// <summary>Eight characters.</summary>
    public void frame1()
    {
        stop();
        slotson.visible = !(game.slot > MainTimeline.ShortBar);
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
        gotoAndStop(1);
        switchx.visible = false;    // an exchange that was begun is given up
        game.leftamount = MainTimeline.ShortBar;
        game.selecton = MainTimeline.Choosing;
        game.numopen = View.Home;
        selectbt.gotoAndStop(MainTimeline.Choosing);
        game.zoomin = 1;
        game.hideall = 1;
        game.customupdate();
        game.savechar();
    }
}

partial class MainTimeline
{
    /// <summary>How many characters the short list shows.</summary>
    internal const int ShortBar = 8;

    /// <summary>Paints the portraits that the list shows, and marks the current character.</summary>
    public void leftbarupdate()
    {
        for (int n = 1; n <= leftamount; n++)
        {
            var preview = leftbar.Clip($"charslot{n}");
            Portrait.Show(this, preview.Clip("char"), n);

            // each font has a frame with a field of its own
            var tag = preview.Clip("namex");
            tag.gotoAndStop(o[Counter.Font]);
            tag["namex"].As<TextField>()!.text = Slot(n).Name.Text!;
        }
        leftbar.Clip("slotson").gotoAndStop(slot);
    }
}
