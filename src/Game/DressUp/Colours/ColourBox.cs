namespace Plumiver.Game;

/// <summary>
/// The swatches for one colour of the character. While the player holds the box, <see cref="ColourDrag.colorloop"/>
/// follows the pointer.
/// </summary>
[Symbol("colorwheelbox_4949"), Members("""
    MovieClip    closebta closebtb colorbt{1..120} coloron hideskin hitter mouseclicka mouseclickb removebt
    """)]
public sealed partial class ColourBox : Screen
{
    /// <summary>What <c>mousedown</c> holds.</summary>
    internal const int Released = 1, Held = 2;

    /// <summary>Where swatches go that are not to be had.</summary>
    const int AsideX = 300;

    public void frame1() => stop();

    /// <summary>Colours of hair, eyes and things.</summary>
    public void frame2()
    {
        stop();
        On(mouseclicka, "mouseDown", nameof(mouseclickxa));
        On(mouseclicka, "mouseUp", nameof(mouseclickxxa));
        OnPress(closebta, nameof(closebtxa));

        var choice = ColourChoice.Of(game.choosecolor);
        removebt.visible = choice is { CanBeRemoved: true };
        hideskin.visible = choice != null && SkinTones.Clothes.Contains(choice.Name) && SkinTones.IsLight(game.Chosen.SkinColour);
        if (hideskin.visible)
            foreach (int n in SkinTones.Swatches) colorbt[n].x = AsideX;
        if (choice is { CanBeRemoved: true } && game.GetMember(choice.IndexField) == choice.NoSwatch)
            coloron.gotoAndStop(choice.NoSwatch);
        OnPress(removebt, nameof(removebtx));
    }

    /// <summary>Skin.</summary>
    public void frame3()
    {
        stop();
        On(mouseclickb, "mouseDown", nameof(mouseclickxb));
        On(mouseclickb, "mouseUp", nameof(mouseclickxxb));
        OnPress(closebtb, nameof(closebtxb));
    }

    public void mouseclickxa(MouseEvent press) => game.mousedown = Held;
    public void mouseclickxxa(MouseEvent release) => game.mousedown = Released;
    public void mouseclickxb(MouseEvent press) => game.mousedown = Held;
    public void mouseclickxxb(MouseEvent release) => game.mousedown = Released;

    public void closebtxa(MouseEvent press)
    {
        game.PlayClose();
        LetGo();
        gotoAndStop(Panel.Closed);
    }

    public void closebtxb(MouseEvent press)
    {
        closebtxa(press);
        game.custombox.Features.BodyTab.charupdate();
    }

    /// <summary>Streaks and tips of the hair can go without a colour.</summary>
    public void removebtx(MouseEvent press)
    {
        game.PlayClick();
        if (ColourChoice.Of(game.choosecolor) is { CanBeRemoved: true } choice)
        {
            game.Chosen[choice.Attribute] = Palette.None;
            game.SetMember(choice.IndexField, choice.NoSwatch);
        }
        LetGo();
        game.updatechar();
        gotoAndStop(Panel.Closed);
    }

    /// <summary>Closes with the tab that it belongs to: left open, it would colour what nobody sees.</summary>
    internal void Leave()
    {
        if (currentFrame == Panel.Closed) return;
        LetGo();
        gotoAndStop(Panel.Closed);
    }

    void LetGo()
    {
        game.choosecolor = ColourChoice.Closed;
        game.mousedown = Released;
    }
}
