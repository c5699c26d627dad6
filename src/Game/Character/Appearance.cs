namespace Plumiver.Game;

/// <summary>Whom a figure shows: any attribute of a character, wherever it is kept.</summary>
abstract class Appearance
{
    public abstract Value this[CharacterAttribute attribute] { get; }
    public Value this[string attribute] => this[CharacterRecord.Find(attribute)!];
}

/// <summary>The character of a slot.</summary>
sealed class SlotAppearance(MainTimeline game, int slot) : Appearance
{
    public override Value this[CharacterAttribute attribute] => game.GetMember(attribute.Key(slot));
}
