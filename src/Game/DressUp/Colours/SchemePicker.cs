/*
 * Recolours the character from pages of ready-made schemes. Frame 2 resets the state and wires the
 * buttons; turning a page changes colorpage and calls updateselect, which derives addnum from it.
 * Pick adds the button's number to addnum, leaves the sum in colorpick and calls updatecolor,
 * which writes the colours to game.Chosen and redraws the figure. addnum must therefore match the
 * page on show whenever a button is pressed.
 */
namespace Plumiver.Game;

/// <summary>Recolours the character with a ready-made scheme, fourteen on a page.</summary>
[Symbol("seetocoolor_4905"), Members("""
    MovieClip    closebt leftbt rightbt colorbt{1..14}
    TextField    pagex
    Value        addnum colorpick colorpage maxpages colorthing colorcalc

    # the numbers of the last scheme's colours, and the colours themselves
    Value        haircolor eyecolor pupilcolor {shirt,pants,belt,gloves,shoes,cape,weapon}color fadecolor acccolor
    Value        {hair,shirt,pants,belt,gloves,shoes,cape,weapon}coloralt
    Value        haircolorx eyecolorx pupilcolorx {shirt,pants,belt,gloves,shoes,cape,weapon}colorx fadecolorx acccolorx
    Value        {hair,shirt,pants,belt,gloves,shoes,cape,weapon}coloraltx
    """)]
public sealed partial class SchemePicker : Screen
{
    const int OnPage = 14, Pages = 9;

    public void frame1() => stop();

    public void frame2()
    {
        OnPress(closebt, nameof(closebtx));
        addnum = colorpick = colorcalc = 0;
        colorpage = 1;
        maxpages = Pages;
        foreach (var role in ColourScheme.Roles)
        {
            // Gives updatecolor a number to read for each role even before a scheme has been
            // loaded.
            SetMember(role.Name, 1);
            SetMember(role.Name + "x", 1);
        }
        colorthing = game.Chosen.Stance;
        updateselect();

        OnPress(rightbt, nameof(rightbtx));
        OnPress(leftbt, nameof(leftbtx));
        for (int n = 1; n <= OnPage; n++) OnPress(colorbt[n], $"colorbt{n}x");
    }

    /// <summary>Each button shows the scheme that it applies.</summary>
    public void updateselect()
    {
        pagex.text = $"{colorpage}/{maxpages}";
        // Page 3 gives 28, so the fourteen buttons go to frames 29 to 42.
        addnum = (colorpage - 1) * OnPage;
        for (int n = 1; n <= OnPage; n++) colorbt[n].gotoAndStop(addnum + n);
    }

    public void rightbtx(MouseEvent press) => Turn(colorpage + 1);
    public void leftbtx(MouseEvent press) => Turn(colorpage - 1);

    void Turn(Value page)
    {
        game.PlayClick(dialog: true);
        colorpage = Wrap(page, maxpages);
        updateselect();
    }

    [Names("colorbt{1..14}x")]
    public void Pick(int n, MouseEvent press)
    {
        game.PlayClick(dialog: true);
        // The fifth button on page 3 picks 28 + 5 = 33, the frame that it shows.
        colorpick = addnum + n;
        updatecolor();
    }

    /// <summary>Gives the character the colours of the scheme that was tapped last.</summary>
    public void updatecolor()
    {
        // When colorpick yields no number, the roles keep those of the last scheme, or the 1 from
        // frame2, and the loop below applies them again.
        if (Place.Among(ColourScheme.Count, colorpick) is { } number)
            foreach (var (role, colour) in ColourScheme.Roles.Zip(ColourScheme.Of(number))) SetMember(role.Name, colour);

        foreach (var role in ColourScheme.Roles)
        {
            Value colour = Palette.Main.Colour(GetMember(role.Name));
            SetMember(role.Name + "x", colour);
            // One role can colour several attributes, which then share the same colour.
            foreach (string attribute in role.Attributes) game.Chosen[attribute] = colour;
        }
        game.updatechar();
        game.custombox.Features.BodyTab.charupdate();    // the portrait on the tab below
        updateselect();
    }

    public void closebtx(MouseEvent press)
    {
        game.PlayClose(dialog: true);
        gotoAndStop(Panel.Closed);
    }
}
