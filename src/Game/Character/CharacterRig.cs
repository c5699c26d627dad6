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
    public const int FirstAnimation = 287;
    const int WithStartScript = 60, TwoPartAnimation = 48;

    /// <summary>The last frame of each animation: it is never drawn, since it leads back to the first.</summary>
    public static IReadOnlyList<int> Ends => ends;

    static readonly int[] ends =
    [
        327, 340, 353, 364, 393, 426, 453, 478, 509, 543, 577, 605, 618, 653, 687, 722, 746, 774, 798, 829, 856, 863, 888, 901,
        928, 945, 970, 999, 1012, 1033, 1054, 1063, 1089, 1112, 1133, 1155, 1188, 1206, 1239, 1263, 1280, 1295, 1322, 1352, 1361,
        1382, 1404, 1429, 1450, 1471, 1484, 1501, 1518, 1535, 1548, 1565, 1586, 1607, 1624, 1647, 1667, 1687, 1700, 1713, 1726,
        1757, 1778, 1803, 1824, 1845, 1874, 1896, 1916, 1941, 1954, 1970, 1983, 2007, 2014, 2021, 2026, 2042, 2053, 2060, 2089,
        2114, 2139, 2168, 2198, 2228, 2245, 2266, 2275, 2294, 2319, 2343, 2371, 2389, 2410, 2433, 2452, 2465, 2489, 2512, 2539,
        2564, 2596, 2623, 2652, 2668, 2701, 2721, 2736, 2748, 2776, 2791, 2808, 2824, 2831, 2839,
    ];

    protected override void RunScript(int frame)
    {
        if (frame == 1)
        {
            stop();
            return;
        }

        int animation = Array.BinarySearch(ends, frame) + 1;
        if (animation > 0) gotoAndPlay(animation == TwoPartAnimation ? $"pose{animation}loop" : $"pose{animation}");
        else if (StartsAnimation(frame)) DressAgain();
    }

    static bool StartsAnimation(int frame) =>
        frame == FirstAnimation || Array.BinarySearch(ends, frame - 1) is >= 0 and < WithStartScript - 1;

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
            && (frame == 1 || Array.BinarySearch(ends, frame) >= 0 || StartsAnimation(frame));
    }

    public override Value GetMember(string name) => IsScript(name, out _) ? new AsFunc(this, name) : base.GetMember(name);

    public override Value CallMember(string name, Value[] args)
    {
        if (!IsScript(name, out int frame)) return base.CallMember(name, args);
        RunScript(frame);
        return default;
    }
}
