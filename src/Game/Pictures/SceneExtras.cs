namespace Plumiver.Game;

/// <summary>What a stored scene of the studio has in other stores than the game's: its texts, own poses and own pictures.</summary>
sealed class SceneExtras(CustomiseScreen screen, PanelWindow window, OwnPoses poses, StudioTexts texts) : Feature(screen)
{
    [Names("gpaSaveScene")]
    public void SaveScene(int number)
    {
        game.Pictures.StoreScene(number);
        Finish(() => texts.SaveScene(number), poses.Catalog.SaveScene(number));
    }

    /// <summary>Comes before the studio reads its own fields back, which the pictures are bound to.</summary>
    [Names("gpaLoadScene")]
    public void LoadScene(int number)
    {
        window.Close();
        game.Pictures.RecallScene(number);
        poses.Painter.RestoreAll();
        Finish(() => texts.LoadScene(number), poses.Catalog.LoadScene(number));
    }

    // a store that fails keeps none of the others back; the studio hears of it once, in the end
    void Finish(Action storeTexts, bool posesSaved)
    {
        bool picturesSaved = game.Pictures.Save();
        storeTexts();
        if (!posesSaved || !picturesSaved) throw Throw.Error($"The store of {(posesSaved ? "pictures" : "poses")} can't be written.");
    }
}
