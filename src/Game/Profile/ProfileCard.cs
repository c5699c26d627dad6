/*
 * Fills the card on entry to frame 2, through the text helpers that the profile tab and the answer
 * sheet use too; element and rarity are numbers that pick a frame of their pictures.
 */
namespace Plumiver.Game;

/// <summary>The finished profile of a character, beside its figure.</summary>
[Symbol("profdeatl_4960")]
public sealed partial class ProfileCard : Screen
{
    public MovieClip namex, personalityx, occupationx, relationshipx, elementx, rarityx, closebt;
    [Names("answer{1..8}")] public readonly MovieClip[] answers = new MovieClip[8];

    public void frame1() => stop();

    public void frame2()
    {
        OnPress(closebt, nameof(closebtx));
        var who = game.Chosen;
        ProfileTexts.ShowOwn(namex, "namex", who.Name, game);
        ProfileTexts.ShowTitles(this, game);
        ProfileSheet.ShowAnswers(this, game);
        elementx.gotoAndStop(who.Element);
        rarityx.gotoAndStop(who.Rarity);
    }

    /// <summary>Back to the tab from which it was opened.</summary>
    public void closebtx(MouseEvent press)
    {
        game.PlayClose();
        // Zoom and tab are set before customupdate, so that it runs with both already in place.
        game.zoomin = Zoom.Whole;
        game.custompage = (int)Tab.Profile;
        game.Layout.customupdate();
        gotoAndStop(Panel.Closed);
    }
}
