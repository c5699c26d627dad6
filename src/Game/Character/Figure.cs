namespace Plumiver.Game;

partial class MainTimeline
{
    public void updatechar() { }
    public void presetgo() { }
}
