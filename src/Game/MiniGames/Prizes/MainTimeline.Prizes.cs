/*
 * Hooks the prize draw into the main timeline: declares its clips and values, and has frame 26
 * enter the one PrizeDraw, which is made on first use and then kept.
 */
namespace Plumiver.Game;

// The prize draw.
[Members("""
    # On the stage: prize draw
    MovieClip    morloscreen
    GiftCollection collectiongo
    Reveal       morlogo
    NotEnoughGems notenough
    RatesDialog  showrates

    # Prize items
    Value        giftname{1..140}

    # Prize draw
    Value        max6stars morlopick rndrate rnditem enterrate rndrate{1..10} rnditem{1..10} enterrate{1..10} sfxturn
    """)]
partial class MainTimeline
{
    [Exposed] internal PrizeDraw PrizeDraw => field ??= new(this);

    /// <summary>"morlosetup".</summary>
    public void frame26() => Enter(PrizeDraw);
}
