/*
 * Serves three kinds of title with one clip: whoever opens it must set game.openinfo first, since
 * that decides both the page shown and the field of the character that Pick writes. A pick and the
 * close button both end in Close, which also brings the figure's tools back.
 */
namespace Plumiver.Game;

/// <summary>Thirty-five relationships, characters or jobs to choose from: a page for each.</summary>
[Symbol("rellationshipsthing_4934"), Members("MovieClip relationbt{1..35} closebt randombt")]
public sealed partial class TitlePicker : Screen
{
    // what openinfo holds; the page is the next frame
    internal const int Relationship = 1, Trait = 2, Job = 3;

    public void frame1() => stop();

    public void frame2()
    {
        OnPress(closebt, nameof(closebtx));
        int which = game.openinfo.Int;
        // Trait (2) goes to frame 3 and Job (3) to frame 4; Relationship stays here on frame 2.
        if (which is Trait or Job) gotoAndStop(which + 1);
        for (int n = relationbt.First; n <= relationbt.Last; n++) OnPress(relationbt[n], $"relationbt{n}x");
        stop();
    }

    [Names("relationbt{1..35}x")]
    public void Pick(int n, MouseEvent press)
    {
        game.PlayClick();
        switch (game.openinfo.Int)
        {
            case Relationship: game.Chosen.Relationship = n; break;
            case Trait: game.Chosen.Trait = n; break;
            case Job: game.Chosen.Job = n; break;
        }

        // The tab reads its titles from game.currentjob and its two siblings, not from the number
        // just stored, so updatechar comes before updatex.
        game.updatechar();
        game.custombox.Features.ProfileTab.updatex();
        Close();
    }

    public void closebtx(MouseEvent press)
    {
        game.PlayClose();
        Close();
    }

    void Close()
    {
        gotoAndStop(Panel.Closed);
        ProfileTab.MakeRoom(game, forSheet: false);
    }
}
