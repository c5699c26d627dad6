namespace Plumiver.Game;

/// <summary>What the program around the game asks of the customisation screen, which carries the features.</summary>
interface IFeatureHost
{
    /// <summary>The last word before the picture of a frame is made.</summary>
    void PrepareRender();

    /// <summary>Which slide the home screen's link banner shows, and where it leads; null while there is no banner.</summary>
    (int Slide, string Url)? Banner => null;
}
