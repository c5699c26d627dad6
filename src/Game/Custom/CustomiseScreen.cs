namespace Plumiver.Game;

/// <summary>The box in which a character is dressed. Scripts reach the game's features, too, as members of it.</summary>
[Symbol("customizations_4864")]
public sealed partial class CustomiseScreen : TableScreen, IFeatureHost
{
    public CustomiseScreen()
    {
        Features = new(this);
        Host = new(this, Features);
        BindClass();
        addEventListener(Event.ADDED_TO_STAGE, AsFunc.Of(Host.Attach));
    }

    [Exposed] internal Features Features { get; }
    [Exposed] internal FeatureHost Host { get; }

    internal MainTimeline Game => game;

    public void PrepareRender() => Host.PrepareRender();

    (int Slide, string Url)? IFeatureHost.Banner => Features.LinkBanner.State;
}
