namespace Plumiver.Game;

// The records of the characters, which lie among the timeline's fields.
partial class MainTimeline
{
    readonly Dictionary<int, Character> slotRecords = [], townRecords = [];

    /// <summary>The character that the player is dressing.</summary>
    internal Character Chosen => Slot(slot.Int);

    /// <summary>The character of a slot, from 1 on. For a number that is no slot, all its attributes are undefined.</summary>
    internal Character Slot(int number) => slotRecords.GetValueOrDefault(number) ?? (slotRecords[number] = SlotRecord(number));

    /// <summary>One of the two people who stand in a place of the town.</summary>
    internal Character Townsperson(int number) => townRecords.GetValueOrDefault(number) ?? (townRecords[number] = TownRecord(number));

    Character SlotRecord(int number) => new(slots, attribute => PlaceOf($"{attribute.Name}{number}"));

    // "npcanswer1x2" exists, but belongs to the quiz and not to a profile
    Character TownRecord(int number) =>
        new(slots, attribute => CharacterRecord.Looks.Contains(attribute) ? PlaceOf($"npc{attribute.Name}{number}") : -1);

    static int PlaceOf(string field) => memberNames[field] is < SlotCount and var place ? place : -1;
}
