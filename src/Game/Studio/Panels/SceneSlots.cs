namespace Plumiver.Game;

/// <summary>Saves the scene in one of nine slots or loads it from one; its next page deals the characters into a layout.</summary>
[Symbol("savescnenes_5134"), Members("""
    MovieClip    closebt shipbt saveload saveloadbt scenebt{1..9} infox{1..9} scenex{1..9}
    SceneQuestion confirmgo
    Value        totalchars{1..9} totalprops{1..9} savepick

    # the layouts
    MovieClip    closebt2 shipbt{1..6}
    Value        shippick randomchar{1..8}
    """)]
public sealed partial class SceneSlots : Screen
{
    /// <summary>What <c>savemode</c> holds.</summary>
    public const int Saving = 1, Loading = 2;

    const int SlotsPage = 2, LayoutsPage = 3, FadingOut = 4;

    /// <summary>What scripts can read of the last draw: 0 and then the cast in its order, the last of them, and how many that makes.</summary>
    public Vector<uint>? ids;
    public uint id, max;
    public int i, l;

    public void frame1() => stop();

    public void frame2()
    {
        OnPress(closebt, nameof(friendbtx));
        OnPress(shipbt, nameof(shipbtx));
        OnPress(saveloadbt, nameof(saveloadbtx));
        for (int n = 1; n <= SceneRecord.Slots; n++) OnPress(scenebt[n], $"scenebt{n}x");
        savepick = 1;
        saveload.gotoAndStop(game.savemode);
        sceneupdate();
    }

    /// <summary>Shows each slot's background, and how many characters and props it has.</summary>
    public void sceneupdate()
    {
        foreach (int slot in Numbers(SceneRecord.Slots))
        {
            totalchars[slot] = Numbers(SceneRecord.Characters).Count(n => game.scenecharx[n, slot] == Scene.OnScene);
            totalprops[slot] = Numbers(SceneRecord.Props).Count(n => game.proponx[n, slot] >= 1);
            infox[slot].Text("numx").text = $"#{slot}";
            infox[slot].Text("unitsx").text = $"{totalchars[slot]}";
            infox[slot].Text("propsx").text = $"{totalprops[slot]}";
            scenex[slot].Clip("bg").gotoAndStop(game.scenebgx[slot]);
        }
    }

    static IEnumerable<int> Numbers(int count) => Enumerable.Range(1, count);

    public void friendbtx(MouseEvent press)
    {
        game.PlayClose(dialog: true);
        gotoAndStop(Panel.Closed);
    }

    // ---- saving and loading ------------------------------------------------------------------------------

    /// <summary>The button looks like two: the half that is pressed says what the slots do.</summary>
    public void saveloadbtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        game.savemode = saveloadbt.mouseX < saveloadbt.width / 2 ? Saving : Loading;
        saveload.gotoAndStop(game.savemode);
    }

    [Names("scenebt{1..9}x")]
    public void Ask(int slot, MouseEvent press)
    {
        game.PlayClick(dialog: true);
        savepick = slot;
        if (game.savemode == Loading) game.Features?.Pictures.Scene.Prepare(slot);
        confirmgo.OpenClearOf(scenebt[slot]);
    }

    public void savescene()
    {
        KeepExtras(extras => extras.SaveScene(savepick.Int), "Сцена сохранена, но её надписи, позы или картинки сохранить не удалось.");
        SceneRecord.Save(game, savepick.Int);
        game.savescene();
        sceneupdate();
    }

    public void loadscene()
    {
        KeepExtras(extras => extras.LoadScene(savepick.Int), "Сцена загружена, но её надписи, позы или картинки загрузить не удалось.");
        SceneRecord.Load(game, savepick.Int);
        gotoAndStop(Panel.Closed);
        game.Studio.Deselect();

        // texts, poses and pictures are on their way to the disk: after a crash the old scene would wear them
        game.savechar();
        game.savex();
    }

    /// <summary>A scene's texts, own poses and own pictures have stores of their own. None of them may keep the scene itself back.</summary>
    void KeepExtras(Action<SceneExtras> keep, string apology)
    {
        if (game.Features is not { } features) return;
        try
        {
            keep(features.Pictures.SceneExtras);
        }
        catch (AsThrow failure)
        {
            Platform.Log($"[scene] slot {savepick}: {failure.Message}");
            RuntimeNotice.Show(apology, isError: true);
        }
    }

    // ---- layouts -----------------------------------------------------------------------------------------

    public void shipbtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        gotoAndStop(LayoutsPage);
    }

    public void closebt2x(MouseEvent press)
    {
        game.PlayClose(dialog: true);
        gotoAndStop(SlotsPage);
    }

    public void frame3()
    {
        shippick = 0;
        OnPress(closebt2, nameof(closebt2x));
        for (int n = 1; n <= SceneLayouts.All.Length; n++) OnPress(shipbtOf[n], $"shipbt{n}x");

        int[] cast = [.. Numbers(SceneRecord.Characters)];
        World.Current.Dice.Shuffle(cast);
        ids = [0];
        foreach (var (index, character) in cast.Index())
        {
            randomchar[index + 1] = id = (uint)character;
            ids.Add(id);
        }
        i = l = cast.Length + 1;
        max = (uint)l;
    }

    [Names("shipbt{1..6}x")]
    public void Choose(int layout, MouseEvent press)
    {
        game.PlayClick(dialog: true);
        shippick = layout;
        randomship();
    }

    public void randomship()
    {
        game.Studio.Scene.Arrange(shippick, cast: randomchar);
        gotoAndStop(FadingOut);
        game.Studio.HideControls();
    }
}

/// <summary>Asks before a slot is written or loaded.</summary>
[Symbol("confirmgo_5139")]
public sealed partial class SceneQuestion : Screen
{
    public MovieClip confirmx, yesbt, nobt;

    /// <summary>The slots fill the stage, so "Yes" lies over one of them: two presses on that one must not replace a scene.</summary>
    internal void OpenClearOf(DisplayObject slot)
    {
        y = 0;
        gotoAndStop(Panel.Open);
        if (yesbt.hitTestObject(slot)) y = Measures.SceneQuestionDodge;
    }

    public void frame1() => stop();

    public void frame2()
    {
        confirmx.gotoAndStop(game.savemode);
        OnPress(yesbt, nameof(yesbtx));
        OnPress(nobt, nameof(nobtx));
    }

    public void yesbtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        var slots = (SceneSlots)parent;
        if (game.savemode == SceneSlots.Saving) slots.savescene();
        else slots.loadscene();
        gotoAndStop(Panel.Closed);
    }

    public void nobtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        gotoAndStop(Panel.Closed);
    }
}
