namespace Plumiver.Game;

/// <summary>
/// The record of one character, wherever it is kept: in a slot (<see cref="MainTimeline.Slot"/>), in the fields of one of the
/// town's people, or loose in memory. <c>who.Stance = 5</c> on slot 3 writes the field that scripts and saves call "stance3".
/// </summary>
sealed class Character
{
    readonly Value[] values;

    // by the index of an attribute; -1 for one that this record goes without
    readonly int[] places;
    Value absent;

    /// <summary>A loose record, like that of a new game's slot.</summary>
    public Character() : this([.. CharacterRecord.All.Select(attribute => attribute.Start)], attribute => attribute.Index)
    {
    }

    /// <param name="place">Where among the values an attribute lies, or -1.</param>
    public Character(Value[] values, Func<CharacterAttribute, int> place)
    {
        this.values = values;
        places = Array.ConvertAll(CharacterRecord.All, place.Invoke);
    }

    /// <summary>An attribute that the record goes without reads as undefined, and forgets what is written to it.</summary>
    public ref Value this[CharacterAttribute attribute]
    {
        get
        {
            if (Has(attribute)) return ref values[places[attribute.Index]];
            absent = default;
            return ref absent;
        }
    }

    public ref Value this[PartCategory part] => ref this[part.Attribute];

    /// <summary>For names from tables and files. One that is no attribute fails at once.</summary>
    public ref Value this[string attribute] => ref this[CharacterRecord.Named(attribute)];

    /// <summary>The town's people have neither a profile nor a place at home.</summary>
    public bool Has(CharacterAttribute attribute) => places[attribute.Index] >= 0;

    /// <summary>Takes over all attributes that both records have.</summary>
    public void CopyFrom(Character other)
    {
        foreach (var attribute in CharacterRecord.All)
            if (other.Has(attribute)) this[attribute] = other[attribute];
    }

    /// <summary>A loose record with the same values: to put back later, or to change for one picture only.</summary>
    public Character Copy()
    {
        var copy = new Character();
        copy.CopyFrom(this);
        return copy;
    }

    // ---- the attributes that code names one by one -------------------------------------------------------

    public ref Value Name => ref this["namex"];
    public ref Value Job => ref this["job"];
    public ref Value Trait => ref this["trait"];
    public ref Value Relationship => ref this["relationship"];
    public ref Value Element => ref this["elementx"];
    public ref Value Rarity => ref this["rarityx"];

    /// <summary>One of the eight answers of the profile, from 1 on.</summary>
    public ref Value Answer(int number) => ref this[$"answer{number}x"];

    public ref Value Gender => ref this["gender"];
    public ref Value Height => ref this["heightx"];
    public ref Value Stance => ref this["stance"];
    public ref Value Head => ref this["head"];
    public ref Value Chin => ref this["chin"];
    public ref Value Background => ref this["bg"];
    public ref Value Shadow => ref this["shadow"];
    public ref Value Weapon => ref this["weapon"];

    public ref Value FrontHair => ref this["fronthair"];
    public ref Value RearHair => ref this["rearhair"];
    public ref Value BackHair => ref this["backhair"];
    public ref Value Ponytail => ref this["ponytail"];
    public ref Value Ahoge => ref this["ahoge"];

    public ref Value Eyes => ref this["eyes"];
    public ref Value Pupil => ref this["pupil"];
    public ref Value Eyebrows => ref this["eyebrows"];
    public ref Value Mouth => ref this["mouth"];
    public ref Value Blush => ref this["blush"];
    public ref Value Wink => ref this["eyewink"];
    public ref Value Gaze => ref this["eyecam"];
    public ref Value Highlights => ref this["eyehigh"];

    public ref Value SkinColour => ref this["skincolor"];
    public ref Value StreakColour => ref this["haircoloralt"];
    public ref Value TipColour => ref this["haircolorfade"];

    // ---- what their numbers mean -------------------------------------------------------------------------

    public const int Girl = 1, Boy = 2;

    /// <summary>What <see cref="Shadow"/>, <see cref="Gaze"/> and <see cref="Highlights"/> hold.</summary>
    const int Yes = 1, No = 2;

    public bool HasShadow { get => Shadow == Yes; set => Shadow = value ? Yes : No; }
    public bool LooksAhead { get => Gaze == Yes; set => Gaze = value ? Yes : No; }
    public bool HasHighlights { get => Highlights == Yes; set => Highlights = value ? Yes : No; }
    public bool HasStreaks => StreakColour != Palette.None;
    public bool HasTips => TipColour != Palette.None;
}
