namespace Plumiver.Game;

/// <summary>The cover that plays while a portal leads to the next map; the one clip exported under a name of its own.</summary>
[Symbol(Name)]
public sealed partial class PortalFade : MovieClip
{
    public const string Name = "fadeanni";

    public void frame1() => stop();

    // the map changes while the cover hides it
    public void frame6() => Rt.Call(parent, "changemap");

    public void frame11() => gotoAndStop(1);
}
