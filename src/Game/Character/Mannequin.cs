namespace Plumiver.Game;

/// <summary>The bare figure on which pickers and lists show a pose.</summary>
[Symbol("characterpoz_4882")]
public sealed partial class Mannequin : MovieClip
{
    public MovieClip backfoot, backhand, backshoulder, backthigh, backweapon, belt, body, @char,
        foot, handx, head, shield, shoulder, thigh, weapon;

    public void frame1() => stop();

    /// <summary>The mannequin in a clip that gives it its place and size.</summary>
    internal static Mannequin In(MovieClip holder) => holder.Child<Mannequin>("char");
}
