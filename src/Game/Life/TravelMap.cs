namespace Plumiver.Game;

/// <summary>Takes the player straight to one of eleven places.</summary>
[Symbol("travells_5372"), Members("""
    MovieClip    closebt mapbt{1..11}
    Value        mappick mapgo
    """)]
public sealed partial class TravelMap : Screen
{
    /// <summary>The places of the buttons, in their order.</summary>
    internal static readonly int[] Destinations = [72, 11, 1, 81, 101, 38, 96, 111, 121, 131, 141];

    public void frame1() => stop();

    public void frame2()
    {
        mappick = mapgo = 1;
        OnPress(closebt, nameof(closebtx));
        for (int button = 1; button <= Destinations.Length; button++) OnPress(mapbt[button], $"mapbt{button}x");
    }

    [Names("mapbt{1..11}x")]
    public void Pick(int button, MouseEvent press)
    {
        game.PlayClick(dialog: true);
        mappick = button;
        updatemap();
    }

    public void updatemap()
    {
        if (Place.Among(Destinations.Length, mappick) is { } button) mapgo = Destinations[button - 1];
        if (game.lifemap == mapgo) return;

        game.Portals.Travel(mapgo, Door.Middle);
        gotoAndStop(Panel.Closed);
    }

    public void closebtx(MouseEvent press)
    {
        game.PlayClose(dialog: true);
        gotoAndStop(Panel.Closed);
    }
}
