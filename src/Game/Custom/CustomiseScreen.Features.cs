namespace Plumiver.Game;

/// <summary>The features, a line each. They come to life when they are first asked for something.</summary>
partial class CustomiseScreen
{
    [Feature] HandedOver handedOver = new();

    // the look of the interface
    [Feature] internal Ornaments ornaments => field ??= new(this);
    [Feature] internal Theme theme => field ??= new(this);
}
