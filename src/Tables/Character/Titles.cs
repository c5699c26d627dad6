/*
 * Turns the number of a trait, job or relationship into its text: a caller hands one of the three
 * lists to `Of`, together with the number and the title to keep if that number has none.
 */
namespace Plumiver.Tables;

/// <summary>The titles of a profile, by their numbers from 1 on.</summary>
static class Titles
{
    /// <summary>
    /// The position is the number, so "Happy" is 1 and "Unknown" 35; an entry inserted or moved
    /// renumbers those after it.
    /// </summary>
    public static readonly string[] Traits =
    [
        "Happy", "Sad", "Angry", "Calm", "Clumsy", "Sweet", "Manly", "Girly", "Arrogant", "Childish", "Heroic", "Evil",
        "Annoying", "Caring", "Flirty", "Shy", "Funny", "Smart", "Nervous", "Jealous", "Lazy", "Sporty", "Afraid", "Creepy",
        "Lovey Dovey", "Blushful", "Crazy", "Dizzy", "Dark", "Silly", "Lonely", "Silent", "Simple", "Hungry", "Unknown",
    ];

    /// <summary>
    /// Also ends with "Unknown" at 35.
    /// </summary>
    public static readonly string[] Jobs =
    [
        "Student", "Teacher", "Athlete", "Professor", "Boss", "Artist", "Gamer", "Musician", "Model", "Vlogger", "Butler",
        "Maid", "Chef", "Mechanic", "Engineer", "Military", "Police", "Firefighter", "Nurse", "Doctor", "Explorer", "Hero",
        "Villain", "Side Character", "Undead", "Knight", "Assassin", "Mage", "Archer", "Gunslinger", "Roleplayer", "Morlo Tuber",
        "Creator", "Monster", "Unknown",
    ];

    public static readonly string[] Relationships =
    [
        "Friend", "Younger Sister", "Younger Brother", "Mother", "Father", "Stranger", "Older Sister", "Older Brother",
        "Grandma", "Grandpa", "Cousin", "Niece", "Nephew", "Aunt", "Uncle", "Rival", "Girlfriend", "Boyfriend", "Wife",
        "Husband", "Co-worker", "Ex-GF", "Ex-BF", "Daughter", "Son", "Single", "Dating", "Engaged", "Married", "Divorced",
        "Sensei", "Senpai", "Alone", "Random", "Unknown",
    ];

    /// <summary>The title of that number; any other number leaves the old one.</summary>
    public static Value Of(string[] titles, Value number, Value old)
    {
        // May differ from the value itself, which is why the next line compares the two.
        int i = number.Int;
        // With 35 titles, 35 gives the last, while 0, 36 and 2.5 give `old`.
        return i >= 1 && i <= titles.Length && number == i ? titles[i - 1] : old;
    }
}
