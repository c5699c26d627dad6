namespace Plumiver.Game;

/// <summary>Dresses the character by chance: all of it, or what belongs to one tab.</summary>
sealed class RandomLook(CustomiseScreen screen) : Feature(screen)
{
    // only plain eyebrows and mouths, which go with everything; a boy has short hair behind
    const int PlainEyebrows = 14, PlainMouths = 60, BoysBackHair = 2;

    /// <summary>How a part is drawn.</summary>
    /// <param name="First">The first item that can be drawn. From 0 on, the last item is left out.</param>
    /// <param name="Count">How many items; 0 means all that there are.</param>
    /// <param name="Chance">Which of the tab's dice decides whether it is worn; 0 means always.</param>
    /// <param name="Number">The number that the die must show, or must not show if <paramref name="Unless"/>.</param>
    sealed record Rule(string Part, int First, int Count = 0, int Chance = 0, int Number = 1, bool Unless = false)
    {
        public readonly PartCategory Category = Array.Find(PartCategory.All, part => part.Name == Part)!;
    }

    /// <summary>The rules of each tab, and how many sides its dice have.</summary>
    static readonly (Tab Tab, int Dice, int Sides, Rule[] Rules)[] tabs =
    [
        (Tab.Face, 3, 4, [new("eyes", 1), new("pupil", 1, Chance: 1, Unless: true), new("eyebrows", 1, PlainEyebrows), new("mouth", 1, PlainMouths),
            new("glasses", 1, Chance: 2), new("accessory", 1, Chance: 3)]),
        (Tab.Clothes, 0, 0, [new("shirt", 1), new("sleeves", 0), new("pants", 1), new("belt", 0), new("gloves", 0), new("shoes", 0)]),
        (Tab.Other, 6, 2, [new("hat", 0, Chance: 1), new("other", 0, Chance: 2, Unless: true), new("cape", 0, Chance: 3, Unless: true),
            new("scarf", 0, Chance: 4, Unless: true), new("wings", 0, Chance: 5, Unless: true), new("tail", 0, Chance: 6, Unless: true)]),

        // a shield or a weapon on the back, never both
        (Tab.Weapon, 2, 3, [new("weapon", 0, Chance: 1, Unless: true), new("backweapon", 0, Chance: 2, Number: 2), new("shield", 0, Chance: 2)]),
    ];

    public void allrandombtx(MouseEvent press)
    {
        game.PlayClick();
        randomizer();
    }

    /// <summary>New parts everywhere; colours stay.</summary>
    public void randomizer()
    {
        DrawHair();
        foreach (var (tab, _, _, _) in tabs) DrawParts(tab);
        game.updatechar();
    }

    public void randomhairbtx(MouseEvent press)
    {
        game.PlayClick();
        DrawHair();
        game.updatechar();
    }

    public void randomfacebtx(MouseEvent press) => Shuffle(Tab.Face);
    public void randomclothesbtx(MouseEvent press) => Shuffle(Tab.Clothes);
    public void randomotherbtx(MouseEvent press) => Shuffle(Tab.Other);
    public void randomweaponbtx(MouseEvent press) => Shuffle(Tab.Weapon);

    void Shuffle(Tab tab)
    {
        if (tab != Tab.Weapon) game.PlayClick();
        DrawParts(tab);
        game.updatechar();
    }

    void DrawHair()
    {
        int who = game.slot.Int;
        game.ahoge[who] = Draw(game.maxahoge);
        if (game.gender[who] == 2)
        {
            const int BeforeBoys = PartCategory.FirstBoysHair - 1;
            game.fronthair[who] = BeforeBoys + Draw(game.maxfronthairmale - BeforeBoys);
            game.rearhair[who] = BeforeBoys + Draw(game.maxrearhairmale - BeforeBoys);
            game.backhair[who] = Draw(BoysBackHair);
            game.ponytail[who] = 0;
        }
        else
        {
            game.fronthair[who] = Draw(game.maxfronthairfemale);
            game.rearhair[who] = Draw(game.maxrearhairfemale);
            game.backhair[who] = Draw(game.maxbackhair);
            game.ponytail[who] = Draw(game.maxponytail);
        }
    }

    void DrawParts(Tab which)
    {
        var (_, dice, sides, rules) = Array.Find(tabs, t => t.Tab == which);
        for (int die = 1; die <= dice; die++) screen.randomchance[die] = Draw(sides);
        foreach (var rule in rules)
        {
            bool worn = rule.Chance == 0 || screen.randomchance[rule.Chance] == rule.Number != rule.Unless;
            Value count = rule.Count > 0 ? rule.Count : game.GetMember(rule.Category.HighestField);
            game.SetMember(rule.Category.Attribute.Key(game.slot.Int), worn ? Draw(count) - 1 + rule.First : 0);
        }
    }

    /// <summary>A number from 1 to the given one.</summary>
    public static double Draw(Value sides) => Math.Floor(AsMath.random() * sides.Number) + 1;
}
