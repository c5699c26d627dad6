namespace Plumiver.Game;

/// <summary>Shows what a draw has brought: one box or ten, a backdrop behind them, and a layer that takes all taps.</summary>
[Symbol("morlhoplay_5013")]
public sealed partial class Reveal : MovieClip
{
    public MovieClip bgx, prizex;
    public RevealTaps btz;

    public void frame1() => stop();
    public void frame2() => PlayParts();
    public void frame3() => PlayParts();

    void PlayParts()
    {
        prizex.gotoAndPlay(EffectFrame.Start);
        btz.gotoAndPlay(EffectFrame.Start);
        bgx.gotoAndPlay(EffectFrame.Start);
    }
}

/// <summary>A box in the colours of its rank, which opens and shows its gift.</summary>
[Symbol("giftopen_5020")]
public sealed partial class GiftBox : Screen
{
    public MovieClip giftbot, gifttop, namex, prizex, starx;

    internal void Fill(int item, int stars)
    {
        prizex.gotoAndStop(item);
        gifttop.gotoAndStop(stars);
        giftbot.gotoAndStop(stars);
        starx.gotoAndStop(stars);
    }

    // the second text is the shadow of the first
    internal void ShowName(string name) => namex.Text("txt").text = namex.Text("txtt").text = name;

    public void frame1() => stop();

    /// <summary>The lid flies off. Ten boxes get here in the order of their numbers, and only the rare ones among them are heard.</summary>
    public void frame32()
    {
        bool single = game.morlopick == PrizeDraw.Single;
        var stars = single ? game.enterrate : game.enterrateOf[game.sfxturn++];
        var sound = stars.Number switch
        {
            6 => game.star6sfx,
            5 => game.star5sfx,
            <= 4 when single => game.starsfx,
            _ => null,
        };
        if (sound != null) game.Audio.PlayEffect(sound, dialog: true);
    }

    public void frame49() => stop();
}

/// <summary>Starts its boxes two frames apart.</summary>
[Symbol("tengiftmorlo_5029"), Members("GiftBox gift{1..10}")]
public sealed partial class TenGiftBoxes : MovieClip
{
    internal GiftBox BoxAt(int n) => gift[n];

    public void frame1() => stop();
    public void frame2() => Open(1);
    public void frame4() => Open(2);
    public void frame6() => Open(3);
    public void frame8() => Open(4);
    public void frame10() => Open(5);
    public void frame12() => Open(6);
    public void frame14() => Open(7);
    public void frame16() => Open(8);
    public void frame18() => Open(9);
    public void frame20() => Open(10);
    public void frame68() => stop();

    void Open(int n) => gift[n].gotoAndPlay(EffectFrame.Start);

    internal void ShowAll()
    {
        gotoAndPlay("end");
        for (int n = gift.First; n <= gift.Last; n++) gift[n].gotoAndStop("end");
    }
}

/// <summary>Lies over a reveal: a tap skips to its end, and a tap on the last frame closes it.</summary>
[Script]
public abstract partial class RevealTaps : Screen
{
    public MovieClip tapthis, tapthisa;

    protected abstract void Skip(Reveal reveal);

    protected void OfferSkip() => OnPress(tapthis, nameof(tapthisx));

    protected void OfferClose()
    {
        OnPress(tapthisa, nameof(tapthisxx));
        stop();
    }

    public void tapthisx(MouseEvent press) => Skip((Reveal)parent!);
    public void tapthisxx(MouseEvent press) => ((Reveal)parent!).gotoAndStop(RevealFrame.Idle);
}

[Symbol("buttonnes_5027")]
public sealed partial class OneBoxTaps : RevealTaps
{
    public void frame1() => stop();
    public void frame2() => OfferSkip();
    public void frame60() => OfferClose();

    protected override void Skip(Reveal reveal)
    {
        gotoAndPlay(RevealFrame.OneBoxOpen);
        reveal.prizex.gotoAndPlay(RevealFrame.OneBoxOpen);
        reveal.bgx.gotoAndPlay(RevealFrame.OneBoxOpen);
    }
}

[Symbol("ahahbts_5030")]
public sealed partial class TenBoxTaps : RevealTaps
{
    internal const int BackdropEnding = 70;

    public void frame1() => stop();
    public void frame2() => OfferSkip();
    public void frame72() => OfferClose();

    protected override void Skip(Reveal reveal)
    {
        gotoAndPlay(RevealFrame.TenBoxesOpen);
        ((TenGiftBoxes)reveal.prizex).ShowAll();
        reveal.bgx.gotoAndPlay(BackdropEnding);
    }
}
