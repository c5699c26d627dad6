namespace Plumiver.Game;

/// <summary>Puts bubble and emote where a figure's head is now: so after the pose, and again after one of the player's own.</summary>
/// <param name="height">The character's height step: small characters have large heads.</param>
readonly struct Overhead(CharacterRig rig, Value height)
{
    /// <summary>Smaller numbers show no emote.</summary>
    public const int FirstEmote = 3;

    // comes out of the ear, on the other side of the head
    const int Steam = 11;

    static readonly int[] lifts = [150, 153, 156, 158, 161, 164, 167, 170, 173, 175];

    // like the figure itself, from 0
    int Step => height.Int is >= 1 and <= 10 ? height.Int - 1 : 0;

    /// <summary>How far the tip of the bubble is above the neck.</summary>
    public int Lift => lifts[Step];

    /// <summary>Undoes the shrinking of a small character.</summary>
    public double BubbleSize => Math.Round(1 + 0.03 * Step, 2);

    /// <param name="mirrored">Whether the figure is; its bubble is mirrored back.</param>
    public void PlaceBubble(bool mirrored, double lower = 0)
    {
        var bubble = rig.chatx;
        Place(bubble, 0, lower);
        bubble.scaleX = mirrored ? -BubbleSize : BubbleSize;
        bubble.scaleY = BubbleSize;
    }

    /// <summary>Above a large figure it would lie beyond the stage: better over the hair.</summary>
    /// <param name="sparesEyes">Whether the name below it stops above them, even if that cuts a long text.</param>
    /// <returns>How far it has gone, along the figure: what goes as far stays beside the face even of one that leans over.</returns>
    public double KeepBubbleOnStage(bool sparesEyes)
    {
        const double Margin = 2, AboveEyes = 72;
        var (holder, head) = (rig.chatx, rig.head);
        if (holder.Clip("chatx") is not { visible: true } bubble) return 0;

        var tip = rig.localToGlobal(new(holder.x, holder.y));
        double lower = Margin - bubble.getBounds(rig.stage).y;
        if (sparesEyes) lower = Math.Min(lower, rig.localToGlobal(new(head.x, head.y - AboveEyes)).y - tip.y);
        if (lower <= 0) return 0;

        var place = rig.globalToLocal(new(tip.x, tip.y + lower));
        double down = place.y - holder.y;
        (holder.x, holder.y) = (place.x, place.y);
        return down;
    }

    /// <param name="lower">As far as the bubble has gone, which would cover it otherwise.</param>
    public void ShowEmote(Value number, bool mirrored, double lower)
    {
        var emote = rig.emote;
        emote.visible = number >= FirstEmote;
        if (!emote.visible) return;

        emote.gotoAndStop(number);
        emote.scaleX = mirrored || number == Steam ? -1 : 1;

        // off the temple, where the round head leaves room: further out, the edge of the stage would often cut it
        double headSize = FigurePainter.HeadSize(Step + 1);
        if (number == Steam) Place(emote, 92 * headSize, 90);
        else Place(emote, -72 * headSize, 36 + lower);
    }

    void Place(MovieClip clip, double right, double down)
    {
        var head = rig.head;
        clip.x = head.x + right;
        clip.y = head.y - Lift + down;
    }
}
