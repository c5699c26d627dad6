namespace Plumiver.Game;

/// <summary>
/// The figure on which every character is drawn: still poses first, then 120 animations, one after the other,
/// each begun at its label and going round until somebody sends the figure elsewhere.
/// </summary>
[Symbol("character_11")]
public sealed partial class CharacterRig : PoseFrames
{
    public MovieClip backfoot, backhair, backhand, backshoulder, backthigh, backweapon, belt, body, cape, @char, chatx, emote,
        foot, handx, head, scarf, shadow, shield, shoulder, tail, thigh, weapon, wings;

    /// <summary>The figure in a clip that gives it its place and size.</summary>
    internal static CharacterRig In(MovieClip holder) => holder.Child<CharacterRig>("char");
}

/// <summary>What happens on the frames of the figure that have a script.</summary>
public abstract class PoseFrames : MovieClip
{
    const int WithStartScript = 60;

    /// <summary>A stance with neither a still frame nor an animation stands like a new character.</summary>
    internal void Pose(Value stance)
    {
        double afterStills = stance.Number - Stances.LastStill;
        if (afterStills <= 0) gotoAndStop(stance);
        else if (Place.Among(Stances.AnimationEnds.Length, afterStills) is { } animation) gotoAndPlay($"pose{animation}");
        else gotoAndStop(Stances.Standing);
    }

    protected override void RunScript(int frame)
    {
        if (frame == 1)
        {
            stop();
            return;
        }

        int animation = Array.BinarySearch(Stances.AnimationEnds, frame) + 1;
        if (animation > 0) gotoAndPlay(animation == Stances.TwoPartAnimation ? $"pose{animation}loop" : $"pose{animation}");
        else if (StartsAnimation(frame)) DressAgain();
    }

    static bool StartsAnimation(int frame) =>
        frame == Stances.Stills + 1 || Array.BinarySearch(Stances.AnimationEnds, frame - 1) is >= 0 and < WithStartScript - 1;

    // the first small game may ask for new clothes at the next pose
    void DressAgain()
    {
        if (root is not MainTimeline { WantsNewClothes: true } game || game.mapx != Map.FirstGame) return;

        game.updatechar();
        game.WantsNewClothes = false;
    }

    static bool IsScript(string name, out int frame)
    {
        frame = 0;
        return name.StartsWith("frame", StringComparison.Ordinal) && int.TryParse(name.AsSpan(5), out frame)
            && (frame == 1 || Array.BinarySearch(Stances.AnimationEnds, frame) >= 0 || StartsAnimation(frame));
    }

    public override Value GetMember(string name) => IsScript(name, out _) ? new AsFunc(this, name) : base.GetMember(name);

    public override Value CallMember(string name, Value[] args)
    {
        if (!IsScript(name, out int frame)) return base.CallMember(name, args);
        RunScript(frame);
        return default;
    }
}
