namespace Plumiver.Game;

/// <summary>Colours the character at random: all of it but the skin, or what belongs to one tab.</summary>
sealed class RandomColours(CustomiseScreen screen, BodyTab bodyTab, Outlines outlines) : Feature(screen)
{
    /// <summary>Random colours are the first so many of the palette; those after them are for choosing by hand.</summary>
    const int Colours = 108, NoColour = Colours + 1;

    // which of the screen's dice decide on streaks and tips
    const int StreakDie = 1, TipDie = 2;

    /// <summary>The colours of each tab in the order of the screen's numbered fields. One colour may go to several attributes.</summary>
    static readonly (Tab Tab, int Frame, string[] Draws)[] tabs =
    [
        (Tab.Hair, 11, ["haircolor", "haircoloralt", "haircolorfade", "haircoloracc"]),
        (Tab.Face, 16, ["eye1color", "eye2color", "pupil1color", "pupil2color", .. BothColours("glasses,accessory")]),
        (Tab.Clothes, 21, [.. BothColours("shirt,sleeves,pants,belt,gloves,shoes")]),
        (Tab.Other, 26, [.. BothColours("hat,scarf,wings,other,cape,tail")]),
        (Tab.Weapon, 31, ["weaponcolor backweaponcolor shieldcolor", "weaponcoloralt backweaponcoloralt shieldcoloralt"]),
    ];

    /// <summary>Colours that repeat the one so many places before them.</summary>
    static readonly Dictionary<string, int> repeats = new() { ["eye2color"] = 1, ["pupil2color"] = 1, ["sleevescolor"] = 2, ["sleevescoloralt"] = 2 };

    static IEnumerable<string> BothColours(string parts) => Names.Expand("{" + parts + "}{color,coloralt}");

    public void allrandombt2x(MouseEvent press)
    {
        game.PlayClick();
        randomcolorizer();
    }

    public void randomcolorizer()
    {
        // the fields from 5 to 8 have no colour of their own
        const int AfterHair = 9;
        int entry = 1;
        foreach (var (tab, _, draws) in tabs) entry = Colour(tab, draws, tab == Tab.Face ? AfterHair : entry);
        game.updatechar();
        bodyTab.charupdate();
    }

    public void randomhaircolbtx(MouseEvent press) => Shuffle(Tab.Hair);
    public void randomfacecolbtx(MouseEvent press) => Shuffle(Tab.Face);
    public void randomclothescolbtx(MouseEvent press) => Shuffle(Tab.Clothes);
    public void randomothercolbtx(MouseEvent press) => Shuffle(Tab.Other);
    public void randomweaponcolbtx(MouseEvent press) => Shuffle(Tab.Weapon);

    void Shuffle(Tab which)
    {
        var (_, frame, draws) = Array.Find(tabs, t => t.Tab == which);

        // outlines follow the colours that have changed
        var before = outlines.Snapshot(frame);
        game.PlayClick();
        Colour(which, draws, entry: 1);
        outlines.FollowRandomColours(frame, before);
        game.updatechar();
    }

    /// <summary>Draws the colours of a tab. Each is noted in the screen's numbered fields from one entry on; answers the next.</summary>
    int Colour(Tab tab, string[] draws, int entry)
    {
        if (tab == Tab.Hair)
        {
            screen.randomchance[StreakDie] = Dice.Roll(4);
            screen.randomchance[TipDie] = Dice.Roll(2);
        }

        foreach (string draw in draws)
        {
            // one character in four has streaks, and every other one has tips
            bool none = draw == "haircoloralt" && screen.randomchance[StreakDie] != 1
                || draw == "haircolorfade" && screen.randomchance[TipDie] != 1;
            int number = none ? NoColour : repeats.TryGetValue(draw, out int back) ? screen.randomcolorx[entry - back].Int : Draw(draw);

            Value colour = none ? Palette.None : Palette.Main.Colour(number);
            foreach (string attribute in draw.Split(' ')) game.Chosen[attribute] = colour;
            screen.randomcolorx[entry] = number;
            screen.randomcolor[entry++] = colour;
        }
        return entry;
    }

    /// <summary>Clothes never get a colour that looks like skin: home would take it off again.</summary>
    static int Draw(string colour)
    {
        int number;
        do number = Dice.Roll(Colours);
        while (SkinTones.Clothes.Contains(colour) && SkinTones.Swatches.Contains(number));
        return number;
    }
}
