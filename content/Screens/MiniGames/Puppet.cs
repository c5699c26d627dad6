using System.Numerics;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>Somebody of the cast for a mini-game: a small picture of each limb, moved by the figure's own poses. It faces right.</summary>
sealed class Puppet
{
    static readonly Poses poses = Poses.Load();

    /// <summary>The faces of its head, by frame: plain, done, hurt.</summary>
    static readonly string[] moods = ["", "eyes 35, eyebrows 22, mouth 13", "eyes 40, eyebrows 2, mouth 10"];

    readonly Outfit outfit;
    readonly float size;
    readonly Placed[] limbs;

    /// <param name="still">The pose that gives it the shapes of its hands and the order of its limbs.</param>
    /// <param name="head">The class of its head.</param>
    public Puppet(Outfit outfit, float size, string still, string head = "")
    {
        (this.outfit, this.size) = (outfit, size);
        limbs =
        [
            .. from limb in Figure.Shared.Rig[Figure.Shared.StillNames.IndexOf(still) + 1]
               let look = Draw(limb, outfit)
               where !look.Box.IsEmpty
               select Named(limb.Name, limb.Name == "head" && head != "" ? Head(head, limb) : new Clip(look)),
        ];
    }

    public static Outfit Of(string name) => Cast.All.First(outfit => outfit.Name == name);

    /// <summary>An animation of the figure at a part of its round, from 0 to 1.</summary>
    public static Pose Moment(string animation, double part) =>
        Enumerable.Range(1, Stances.AnimationEnds.Length).Select(poses.Animation).First(found => found.Name == animation).At(part);

    /// <summary>The whole figure as one drawing.</summary>
    public static Drawing Still(Outfit outfit, string still, float size) =>
        new Dressed(outfit, Figure.Shared.StillNames.IndexOf(still) + 1).Draw(Figure.Shared.Rig)
            .Through(new(-size, 0, 0, 0, size, 0, 0, 0, 1));

    Drawing Draw(Placed limb, Outfit dressed) =>
        new Dressed(dressed, poses: new() { [1] = [limb with { Matrix = Matrix3x2.Identity }] }).Draw(Figure.Shared.Rig).At(0, 0, size);

    Clip Head(string @class, Placed limb) =>
        Motion.Switch(@class, [.. moods.Select(mood => (Placed)Draw(limb, mood == "" ? outfit : outfit.With(mood)))]);

    /// <summary>Its limbs in a pose, with its feet at the origin.</summary>
    public Frame In(Pose pose, bool shadow = true)
    {
        var places = Skeleton.Stand(pose);
        return
        [
            .. limbs.Where(limb => shadow || limb.Name != "shadow").Select(limb => limb with
            {
                Matrix = Matrix3x2.CreateScale(1 / size) * places.GetValueOrDefault(limb.Name, Matrix3x2.Identity)
                    * Matrix3x2.CreateScale(-size, size),
            }),
        ];
    }

    /// <summary>A clip that goes round in one animation.</summary>
    public Clip Loop(string animation, int frames, bool shadow = true) =>
        Motion.Animate("", frames, frame => In(Moment(animation, (frame - 1.0) / frames), shadow));
}
