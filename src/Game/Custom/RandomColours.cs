namespace Plumiver.Game;

/// <summary>Colours the character by chance: all of it but the skin, or what belongs to one tab.</summary>
sealed class RandomColours(CustomiseScreen screen, BodyTab bodyTab, Outlines outlines) : Feature(screen)
{
    /// <summary>Chance draws from so many colours of the palette; those after them are for choosing by hand.</summary>
    const int Colours = 108;

    /// <summary>Each draw of a tab colours one attribute, or several alike.</summary>
    static readonly (Tab Tab, int Frame, string[] Draws)[] tabs =
    [
        (Tab.Hair, 11, ["haircolor", "haircoloralt", "haircolorfade", "haircoloracc"]),
        (Tab.Face, 16, ["eye1color eye2color", "pupil1color pupil2color", .. BothColours("glasses,accessory")]),
        (Tab.Clothes, 21, ["shirtcolor sleevescolor", "shirtcoloralt sleevescoloralt", .. BothColours("pants,belt,gloves,shoes")]),
        (Tab.Other, 26, [.. BothColours("hat,scarf,wings,other,cape,tail")]),
        (Tab.Weapon, 31, ["weaponcolor backweaponcolor shieldcolor", "weaponcoloralt backweaponcoloralt shieldcoloralt"]),
    ];

    static IEnumerable<string> BothColours(string parts) => Names.Expand("{" + parts + "}{color,coloralt}");

    public void allrandombt2x(MouseEvent press)
    {
        game.PlayClick();
        randomcolorizer();
    }

    public void randomcolorizer()
    {
        foreach (var (_, _, draws) in tabs) Colour(draws);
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
        var before = outlines.gpcLineSnapshot(frame);
        game.PlayClick();
        Colour(draws);
        outlines.gpcRandomLines(frame, before);
        game.updatechar();
    }

    void Colour(string[] draws)
    {
        foreach (string draw in draws)
        {
            // one character in four has streaks, and every other one has tips
            bool none = draw == "haircoloralt" && Dice.Roll(4) > 1 || draw == "haircolorfade" && Dice.Roll(2) > 1;
            Value colour = none ? Palette.None : Palette.Main.Colour(Dice.Roll(Colours));
            foreach (string attribute in draw.Split(' ')) game.Chosen[attribute] = colour;
        }
    }
}
