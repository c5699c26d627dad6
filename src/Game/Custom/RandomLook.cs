namespace Plumiver.Game;

/// <summary>Dresses the character at random: all of it, or what belongs to one tab.</summary>
sealed class RandomLook(CustomiseScreen screen) : Feature(screen)
{
    // only plain eyebrows and mouths, which go with everything; a boy has short hair behind
    const int PlainEyebrows = 14, PlainMouths = 60, BoysBackHair = 2;

    /// <summary>How a part is drawn.</summary>
    /// <param name="First">The first item that can be drawn. From 0 on, the last item is left out.</param>
    /// <param name="Count">How many items; 0 means all that there are.</param>
    sealed record Rule(string Part, int First, int Count = 0)
    {
        public readonly PartCategory Category = PartCategory.All.Single(part => part.Name == Part);

        /// <summary>The part is worn only if that die of its tab shows one of these numbers.</summary>
        public (int Die, int[] Numbers)? Condition { get; private init; }

        public Rule If(int die, params int[] shows) => this with { Condition = (die, shows) };
    }

    static Rule Any(string part, int count = 0) => new(part, 1, count);
    static Rule AnyOrNone(string part) => new(part, 0);

    /// <summary>The rules of each tab but that of the hair, and the dice that it throws first.</summary>
    static readonly (Tab Tab, int Dice, int Sides, Rule[] Rules)[] tabs =
    [
        (Tab.Face, Dice: 3, Sides: 4,
        [
            Any("eyes"), Any("pupil").If(die: 1, shows: [2, 3, 4]), Any("eyebrows", PlainEyebrows), Any("mouth", PlainMouths),
            Any("glasses").If(die: 2, shows: 1), Any("accessory").If(die: 3, shows: 1),
        ]),
        (Tab.Clothes, Dice: 0, Sides: 0,
        [
            Any("shirt"), AnyOrNone("sleeves"), Any("pants"), AnyOrNone("belt"), AnyOrNone("gloves"), AnyOrNone("shoes"),
        ]),
        (Tab.Other, Dice: 6, Sides: 2,
        [
            AnyOrNone("hat").If(die: 1, shows: 1), AnyOrNone("other").If(die: 2, shows: 2), AnyOrNone("cape").If(die: 3, shows: 2),
            AnyOrNone("scarf").If(die: 4, shows: 2), AnyOrNone("wings").If(die: 5, shows: 2), AnyOrNone("tail").If(die: 6, shows: 2),
        ]),
        (Tab.Weapon, Dice: 2, Sides: 3,
        [
            AnyOrNone("weapon").If(die: 1, shows: [2, 3]),

            // one die for both, since they are never worn together
            AnyOrNone("backweapon").If(die: 2, shows: 2), AnyOrNone("shield").If(die: 2, shows: 1),
        ]),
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
        TakeOffPictures(Tab.Hair);
        var who = game.Chosen;
        who.Ahoge = Dice.Roll(game.maxahoge.Int);
        if (who.Gender == Character.Boy)
        {
            const int BeforeBoys = PartCategory.FirstBoysHair - 1;
            who.FrontHair = BeforeBoys + Dice.Roll(game.maxfronthairmale.Int - BeforeBoys);
            who.RearHair = BeforeBoys + Dice.Roll(game.maxrearhairmale.Int - BeforeBoys);
            who.BackHair = Dice.Roll(BoysBackHair);
            who.Ponytail = 0;
        }
        else
        {
            who.FrontHair = Dice.Roll(game.maxfronthairfemale.Int);
            who.RearHair = Dice.Roll(game.maxrearhairfemale.Int);
            who.BackHair = Dice.Roll(game.maxbackhair.Int);
            who.Ponytail = Dice.Roll(game.maxponytail.Int);
        }
    }

    /// <summary>Own pictures would stay where the dice show the very item beneath them, most often none.</summary>
    void TakeOffPictures(Tab tab)
    {
        bool tookOff = false;
        foreach (var category in PictureCategory.OnFigure)
            if (category.Part?.Tab == tab) tookOff |= game.Pictures.TakeOffAll(Slot, category);
        if (tookOff) game.Pictures.Save();
    }

    void DrawParts(Tab which)
    {
        TakeOffPictures(which);
        var (_, dice, sides, rules) = Array.Find(tabs, t => t.Tab == which);
        for (int die = 1; die <= dice; die++) screen.randomchance[die] = Dice.Roll(sides);
        foreach (var rule in rules)
        {
            bool worn = rule.Condition is not var (die, numbers) || numbers.Contains(screen.randomchance[die].Int);
            int count = rule.Count > 0 ? rule.Count : game.GetMember(rule.Category.HighestField).Int;
            game.Chosen[rule.Category] = worn ? rule.First - 1 + Dice.Roll(count) : 0;
        }
    }
}
