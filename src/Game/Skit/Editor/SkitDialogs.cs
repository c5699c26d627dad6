namespace Plumiver.Game;

/// <summary>Asks how much of the first line all others are to take.</summary>
[Symbol("copyyfriist_5178")]
public sealed partial class CopyFirstDialog : SkitPanel
{
    public MovieClip confirmbt1, confirmbt2, confirmbt3, closebt;

    // these two do nothing
    public MovieClip confirmbt, cancelbt;

    public void frame1() => stop();

    public void frame2()
    {
        OnPress(confirmbt1, nameof(confirmbtx));
        OnPress(confirmbt2, nameof(confirmbtx1));
        OnPress(confirmbt3, nameof(confirmbtx2));
        OnPress(closebt, nameof(closebtx));
    }

    public void confirmbtx(MouseEvent press) => Copy(CopyMode.Speakers);
    public void confirmbtx1(MouseEvent press) => Copy(CopyMode.Scene);
    public void confirmbtx2(MouseEvent press) => Copy(CopyMode.Everything);
    public void closebtx(MouseEvent press) => Dismiss();

    void Copy(CopyMode mode)
    {
        Click();
        Editor.copya = (int)mode;
        Editor.copyall();
        gotoAndStop(Panel.Closed);
    }
}

/// <summary>Makes one of the lines on the page the skit's last. Those after it keep what they hold.</summary>
[Symbol("mamxline_5173"), Members("MovieClip closebt maxbt{1..5}")]
public sealed partial class LastLinePicker : SkitPanel
{
    public void frame1() => stop();
    public void frame2() => Wire("closebt maxbt{1..5}");
    public void closebtx(MouseEvent press) => Dismiss();

    [Names("maxbt{1..5}x")]
    public void Choose(int row, MouseEvent press)
    {
        Click();
        game.maxpartsm = Editor.LineOf(row);
        Finish();
    }
}

/// <summary>Asks before a new skit takes the place of this one.</summary>
[Symbol("newnneskit_5172")]
public sealed partial class NewSkitDialog : SkitPanel
{
    public MovieClip cancelbt, confirmbt;

    public void frame1() => stop();
    public void frame2() => Wire("confirmbt cancelbt");
    public void cancelbtx(MouseEvent press) => Dismiss();

    public void confirmbtx(MouseEvent press)
    {
        Click();
        Editor.newskit();
        gotoAndStop(Panel.Closed);
    }
}

/// <summary>Asks for the skit's title. It closes only by storing, so it opens with the present one.</summary>
[Symbol("skiittiel_5176")]
public sealed partial class TitleEntry : SkitPanel
{
    public MovieClip savebt, typebt, typex;

    TextField Field => typex.Text("typex");

    public void frame1() => stop();

    public void frame2()
    {
        typex.gotoAndStop(game.o[Counter.Font]);
        Offer(game.skittitlem.Text ?? "");
        game.OpenText = new(Field, Store);
        Wire("typebt savebt");
        On(Field, "keyDown", nameof(typexx));
    }

    public void typebtx(MouseEvent press) => Offer("");

    // typing goes on where the title ends, or else the first key would wipe it; only what the player has not written makes way for it
    void Offer(string title)
    {
        Field.text = title;
        Field.setSelection(title == SkitDocument.FirstTitle ? 0 : title.Length, title.Length);
        Field.requestSoftKeyboard();
    }

    public void typexx(KeyboardEvent key)
    {
        if (key.charCode == '\r') savebtx(null);
    }

    void Store(string title) => game.skittitlem = title;

    public void savebtx(MouseEvent? press)
    {
        Store(Field.text);
        Finish();
    }
}

/// <summary>Sixteen tracks, each heard as soon as it is chosen. This edition has one song, and hides the button that leads here.</summary>
[Symbol("musiicpaggeo_5179"), Members("MovieClip closebt selectx musicbt{1..16}")]
public sealed partial class SkitMusicPage : SkitPanel
{
    public Value musicpick;

    public void frame1() => stop();

    public void frame2()
    {
        OnPress(closebt, nameof(friendbtx));
        Wire("musicbt{1..16}");
        musicpick = game.skitmusicm;
        updatemusic();
    }

    [Names("musicbt{1..16}x")]
    public void Choose(int track, MouseEvent press)
    {
        Click();
        musicpick = track;
        updatemusic();
    }

    public void updatemusic()
    {
        game.skitmusicm = musicpick;
        selectx.gotoAndStop(musicpick);
        game.Skit.PlayMusic();
    }

    public void friendbtx(MouseEvent press)
    {
        Dismiss();
        Editor.updateskit();
    }
}

/// <summary>Explains the editor, once after each showing of the title.</summary>
[Symbol("skiitt_5183")]
public sealed partial class SkitTutorial : Screen
{
    public MovieClip closebt;

    public void frame1() => stop();
    public void frame2() => OnPress(closebt, nameof(friendbtx));

    public void friendbtx(MouseEvent press)
    {
        game.PlayClose(dialog: true);
        gotoAndStop(Panel.Closed);
    }
}
