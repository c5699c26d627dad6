namespace Plumiver.Game;

/// <summary>The features, a line each. They come to life when they are first asked for something.</summary>
partial class CustomiseScreen
{
    [Feature] HandedOver handedOver = new();

    // the look of the interface
    [Feature] internal Ornaments ornaments => field ??= new(this);
    [Feature] internal Theme theme => field ??= new(this);
    [Feature] internal PanelSkins skins => field ??= new(this);
    [Feature] internal PressEffects pressEffects => field ??= new(this);
    [Feature] internal Overlays overlays => field ??= new(this);
    [Feature] internal SoftButtons softButtons => field ??= new(this);
}
