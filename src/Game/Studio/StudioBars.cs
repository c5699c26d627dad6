/*
 * Turns presses on the studio's buttons into changes of the game's fields and has the studio
 * redraw from them. Nothing answers until Listen has tied the buttons to handler names, which
 * StudioScreen does on entering. Handlers that edit characters write their fields and then reach
 * updatescene, directly or through Deselect, so controls and scene are refitted together. The
 * others open a panel, hide or show the bars, or leave the studio.
 */
namespace Plumiver.Game;

/// <summary>The buttons above and below the studio's scene.</summary>
sealed class StudioBars(MainTimeline game, StudioScreen studio) : Controller(game)
{
    ScenePlaces Characters => studio.Scene.Characters;
    int Selected => studio.Selected;

    public void Listen()
    {
        OnPresses(game.topscene,
            ("homebt", nameof(homebts)), ("bgbt", nameof(bgbtaa)), ("propsbt", nameof(propbtaa)),
            ("chatbt", nameof(chatbtaa)), ("savesbt", nameof(savesbtaa)), ("hidebt", nameof(hidebts)));
        OnPresses(game.scenehider, ("hiderbt", nameof(hiderbts)));
        OnPresses(studio.Poser,
            ("rotupbt", nameof(buprotbtx)), ("rotdownbt", nameof(brotdownbtx)), ("upbt", nameof(bupbtx)), ("downbt", nameof(bdownbtx)),
            ("posebt", nameof(posebtx)), ("flipbt", nameof(flipbtx)), ("movebt", nameof(movebtx)),
            ("editbt", nameof(editbtz)), ("removebt", nameof(removebtx)), ("cancelbt", nameof(cancelbta)));
        OnPresses(game.botx, ("removeallbt", nameof(removeallbtx)), ("resetallbt", nameof(resetallbtxx)));
        // Button bt3 gets the handler name charbt3s, which the pattern on Select covers, so 3
        // arrives there as n.
        for (int n = 1; n <= Characters.Count; n++) OnPresses(game.botx, ($"bt{n}", $"charbt{n}s"));
    }

    // ---- above the scene ---------------------------------------------------------------------------------

    public void homebts(MouseEvent press)
    {
        game.PlayClick();
        studio.Leave(StudioScreen.ToHome);
    }

    public void bgbtaa(MouseEvent press) => Open(game.bgscenego);
    public void chatbtaa(MouseEvent press) => Open(game.chatscenego);
    public void savesbtaa(MouseEvent press) => Open(game.savesgo);

    /// <summary>The ground then belongs to the props.</summary>
    public void propbtaa(MouseEvent press)
    {
        // updatescene switches this on whenever somebody is selected, and the selection survives
        // here, so without this line the ground would still count as moving the character.
        studio.MovesCharacter = false;
        game.groundtouch.visible = true;
        studio.ShowBars(false);
        Open(game.propsgo);
    }

    /// <summary>
    /// Sends the other three panels to their closed frame, so opening one replaces whichever was
    /// open.
    /// </summary>
    void Open(MovieClip wanted)
    {
        game.PlayClick();
        foreach (var panel in (ReadOnlySpan<MovieClip>)[game.bgscenego, game.propsgo, game.chatscenego, game.savesgo])
            panel.gotoAndStop(panel == wanted ? Panel.Open : Panel.Closed);
    }

    public void hidebts(MouseEvent press)
    {
        game.PlayClick();
        studio.HideControls();
    }

    public void hiderbts(MouseEvent press)
    {
        game.PlayClick();
        // HideControls raised the quality for the bare scene. It also dropped the selection, so
        // the bars come back with nobody selected.
        stage.quality = "medium";
        game.scenehider.gotoAndStop(Panel.Closed);
        studio.ShowBars(true);
    }

    // ---- the characters ----------------------------------------------------------------------------------

    [Names("charbt{1..8}s")]
    public void Select(int n, MouseEvent press)
    {
        game.PlayClick();
        // A press on a character that is away also brings it in, at the place its fields still
        // hold.
        game.scenechar[n] = Scene.OnScene;
        studio.Selected = n;
        studio.updatescene();
    }

    public void removeallbtx(MouseEvent press) => ResetAll(game.scenechar);
    public void resetallbtxx(MouseEvent press) => ResetAll(game.scenechat, game.sceneheight, game.xpos, game.ypos);

    /// <summary>
    /// Does nothing while somebody is selected, when updatescene hides both buttons too. Removing
    /// all leaves places and lines alone; resetting all leaves rotation, flip and who is on the
    /// scene.
    /// </summary>
    void ResetAll(params ReadOnlySpan<Family> fields)
    {
        if (Selected != StudioScreen.Nobody) return;

        game.PlayClick();
        SceneRecord.Reset(fields);
        studio.updatescene();
    }

    // ---- the selected one --------------------------------------------------------------------------------

    public void buprotbtx(MouseEvent press) => Rotate(1);
    public void brotdownbtx(MouseEvent press) => Rotate(-1);
    public void bupbtx(MouseEvent press) => Resize(1);
    public void bdownbtx(MouseEvent press) => Resize(-1);

    /// <summary>
    /// Relies on a selection, since updatescene shows the poser only then. Steps count from 1 and
    /// lie 15 degrees apart: going from 3 to 4 turns the figure from 30 to 45 degrees.
    /// </summary>
    void Rotate(int by)
    {
        game.PlayClick(dialog: true);
        game.scenerotation[Selected] = Screen.Wrap(game.scenerotation[Selected] + by, Scene.RotationSteps);
        studio.updatescene();
    }

    void Resize(int by)
    {
        game.PlayClick(dialog: true);
        Characters.Resize(Selected, by);
        studio.updatescene();
    }

    public void flipbtx(MouseEvent press)
    {
        if (Selected != StudioScreen.Nobody)
        {
            game.PlayClick();
            Characters.Flip(Selected);
        }
        studio.updatescene();
    }

    public void posebtx(MouseEvent press)
    {
        game.PlayClick();
        studio.poseside();
    }

    public void movebtx(MouseEvent press)
    {
        game.PlayClick();

        // left open, it would lie under the panel that takes the place of the bars, and bring one of them back
        studio.ClosePoses();
        studio.MovesCharacter = true;
        // Has to follow ClosePoses, which makes the top bar visible again.
        studio.ShowBars(false);
        game.groundtouch.visible = true;
        game.editmodego.gotoAndStop(Panel.Open);
    }

    public void editbtz(MouseEvent press)
    {
        game.PlayClick();
        // The selection must still stand here: on the way out exitstudio copies it to dressslot.
        studio.Leave(StudioScreen.ToDressing);
    }

    public void removebtx(MouseEvent press)
    {
        if (Selected != StudioScreen.Nobody)
        {
            game.PlayClick();
            // Place, size and line stay in their fields, so selecting the character again brings
            // it back as it was.
            game.scenechar[Selected] = Scene.Away;
        }
        studio.Deselect();
    }

    public void cancelbta(MouseEvent press)
    {
        game.PlayClick();
        studio.Deselect();
    }
}
