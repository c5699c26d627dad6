namespace Plumiver.Game;

/// <summary>A child of the figure that own poses move: one of the ten bones, or something that is worn on one and follows it.</summary>
sealed class Bone
{
    public enum Kinds { Trunk, UpperLimb, LowerLimb, Attached }

    /// <summary>Parents come before their children.</summary>
    public static readonly Bone[] WithAttached = Table(
        ("body",         "",             Kinds.Trunk,     "Корпус"),
        ("head",         "body",         Kinds.Trunk,     "Голова"),
        ("shoulder",     "body",         Kinds.UpperLimb, "Ближнее плечо"),
        ("handx",        "shoulder",     Kinds.LowerLimb, "Ближний локоть"),
        ("backshoulder", "body",         Kinds.UpperLimb, "Дальнее плечо"),
        ("backhand",     "backshoulder", Kinds.LowerLimb, "Дальний локоть"),
        ("thigh",        "body",         Kinds.UpperLimb, "Ближнее бедро"),
        ("foot",         "thigh",        Kinds.LowerLimb, "Ближнее колено"),
        ("backthigh",    "body",         Kinds.UpperLimb, "Дальнее бедро"),
        ("backfoot",     "backthigh",    Kinds.LowerLimb, "Дальнее колено"),
        ("backhair",     "head",         Kinds.Attached,  ""),
        ("belt",         "body",         Kinds.Attached,  ""),
        ("cape",         "body",         Kinds.Attached,  ""),
        ("scarf",        "body",         Kinds.Attached,  ""),
        ("wings",        "body",         Kinds.Attached,  ""),
        ("tail",         "body",         Kinds.Attached,  ""),
        ("weapon",       "handx",        Kinds.Attached,  ""),
        ("backweapon",   "backhand",     Kinds.Attached,  ""),
        ("shield",       "backhand",     Kinds.Attached,  ""));

    /// <summary>The ten that a pose has values for.</summary>
    public static readonly Bone[] All = Array.FindAll(WithAttached, bone => bone.Kind != Kinds.Attached);

    public static readonly Bone Head = Find("head")!;

    /// <summary>The name of its clip in the figure, and of its values in a pose.</summary>
    public required string Key { get; init; }
    public required string Caption { get; init; }
    public required int Index { get; init; }
    public required Kinds Kind { get; init; }
    public required Bone? Parent { get; init; }

    /// <summary>The bone whose values move this one.</summary>
    public Bone Driver => Kind == Kinds.Attached ? Parent! : this;

    public bool HangsOn(Bone other) => Parent != null && (Parent == other || Parent.HangsOn(other));

    public static Bone? Find(string? key)
    {
        foreach (var bone in WithAttached)
            if (bone.Key == key) return bone;
        return null;
    }

    static Bone[] Table(params (string Key, string Parent, Kinds Kind, string Caption)[] rows)
    {
        List<Bone> bones = [];
        foreach (var (key, parent, kind, caption) in rows)
            bones.Add(new() { Key = key, Caption = caption, Index = bones.Count, Kind = kind, Parent = bones.Find(b => b.Key == parent) });
        return [.. bones];
    }
}
