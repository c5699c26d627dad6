namespace Plumiver.Game;

/// <summary>Poses the character of a slot: the player's own poses follow the stills, and a switch takes the shadow away.</summary>
[Script]
public abstract partial class SlotPosePicker : PosePicker
{
    const int WithShadow = 1, NoShadow = 2;

    public MovieClip shadowbt, shadowx;

    /// <summary>The slot of the character.</summary>
    public abstract int Who { get; }

    PosePages? OwnPages => game.Features?.Poses.Pages;

    protected override Value Stance
    {
        get => game.stance[Who];
        set => game.stance[Who] = value;
    }

    protected void OpenWithOwnPoses()
    {
        OnPress(shadowbt, nameof(shadowbtx));
        ShowShadow();
        Open(morePages: OwnPages?.Count ?? 0);
    }

    protected void Closed()
    {
        OwnPages?.Forget(this);
        stop();
    }

    // the pages of the player's own poses are drawn and answered by their catalog
    public override void updateselect()
    {
        if (OwnPages?.ShowPage(this) == true) return;
        base.updateselect();

        // an own pose only stands on its stance
        if (OwnPages?.IsWorn(Who) == true) selectedpose.gotoAndStop(NoneMarked);
    }

    public override void updatepose()
    {
        if (OwnPages?.Pick(this) != true) base.updatepose();
    }

    public void shadowbtx(MouseEvent press)
    {
        game.shadow[Who] = game.shadow[Who] == WithShadow ? NoShadow : WithShadow;
        Changed();
        ShowShadow();
    }

    protected void ShowShadow() => shadowx.gotoAndStop(game.shadow[Who]);
}

/// <summary>The picker of the body tab.</summary>
[Symbol("posesagll_4899")]
public sealed partial class BodyPosePicker : SlotPosePicker
{
    public override int Who => game.slot.Int;

    public void frame1() => Closed();

    public void frame2()
    {
        OnPress(closebt, nameof(closebtx));
        OpenWithOwnPoses();
    }

    protected override void Changed() => game.updatechar();

    public void closebtx(MouseEvent press)
    {
        game.PlayClose(dialog: true);
        var tab = (CustomiseScreen)parent!;
        Mannequin.In(tab.posex).gotoAndStop(Stance);
        tab.stancetxt.text = $"Pose.{Stance}";

        gotoAndStop(Panel.Closed);
        game.rightbar.visible = true;
        game.PosesCoverTabs = false;
    }
}
