/*
 * Turns a press on a numbered button into a place through TownPlace.OnTravelMap, and leaves the
 * journey to Portals.Travel, whose fade hides the change.
 */
namespace Plumiver.Game;

/// <summary>Takes the player straight to one of eleven places.</summary>
[Symbol("travells_5372"), Members("""
    MovieClip    closebt mapbt{1..11}
    Value        mappick mapgo
    """)]
public sealed partial class TravelMap : Screen
{
    public void frame1() => stop();

    public void frame2()
    {
        mappick = mapgo = 1;
        OnPress(closebt, nameof(closebtx));
        for (int button = 1; button <= TownPlace.OnTravelMap.Length; button++) OnPress(mapbt[button], $"mapbt{button}x");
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
        // Buttons count from 1 and the table from 0, so button 3 reads entry 2.
        if (Place.Among(TownPlace.OnTravelMap.Length, mappick) is { } button) mapgo = TownPlace.OnTravelMap[button - 1];
        // Picking the place where the player already is starts no fade and leaves the map open.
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
