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
        int who = game.slot.Int;
        ProfileTexts.ShowOwn(namex, "namex", game.namex[who], game);
        ProfileTexts.ShowTitles(this, game);
        ProfileSheet.ShowAnswers(this, game);
        elementx.gotoAndStop(game.elementx[who]);
        rarityx.gotoAndStop(game.rarityx[who]);
    }

    /// <summary>Back to the tab from which it was opened.</summary>
    public void closebtx(MouseEvent press)
    {
        game.PlayClose();
        game.zoomin = 1;
        game.custompage = (int)Tab.Profile;
        game.customupdate();
        gotoAndStop(1);
    }
}
