using System.Text;

namespace Plumiver.Game;

/// <summary>Shows a character as 76 numbers, and copies them as a preset row or as a colour scheme.</summary>
[Symbol("numbersonopen_4956")]
public sealed partial class CodeSheet : Screen
{
    const int Numbers = 76;

    const string Colours = "haircolor eye{1..2}color pupil{1..2}color {glasses,accessory,hat,other,shirt,sleeves,pants,belt,gloves,shoes,cape,scarf,wings,tail," +
        "weapon,backweapon,shield}color skincolor {hair,glasses,accessory,hat,other,shirt,sleeves,pants,belt,gloves,shoes,cape,scarf,wings,tail," +
        "weapon,backweapon,shield}coloralt haircolor{fade,acc}";

    // the preset record, but for the profile, which comes before the last two colours
    static readonly (string Field, CharacterAttribute Attribute)[] rows = [.. Presets.Record[1..72], .. Presets.Record[74..], .. Presets.Record[72..74]];

    // the colours that a scheme has, under the names that it gives them
    static readonly Dictionary<string, string> schemeKeys =
        ("haircolor eye1color=eyecolor pupil1color=pupilcolor shirtcolor pantscolor beltcolor glovescolor shoescolor capecolor weaponcolor haircoloralt " +
        "shirtcoloralt pantscoloralt beltcoloralt glovescoloralt shoescoloralt capecoloralt weaponcoloralt haircolorfade=fadecolor haircoloracc=acccolor")
        .Split(' ').Select(pair => pair.Split('=')).ToDictionary(pair => pair[0], pair => pair[^1]);

    public MovieClip closebt, colorbt, copybt, sheetbt1, sheetbt2;
    public TextField namex;
    [Names("numx{1..76}")] public readonly MovieClip[] numbers = new MovieClip[Numbers];

    /// <summary>The numbers of the character's colours.</summary>
    [Names(Colours)] public readonly Value[] colours = new Value[43];
    public Value copya, copyc;

    public void frame1() => stop();

    public void frame2()
    {
        OnPress(sheetbt1, nameof(sheetbt1x));
        OnPress(sheetbt2, nameof(sheetbt2x));
        OnPress(closebt, nameof(closebtx));

        var who = new SlotAppearance(game, game.slot.Int);
        FindColours(who);
        namex.text = who["namex"].Text!;
        for (int n = 0; n < Numbers; n++)
        {
            var attribute = rows[n].Attribute;
            Field(n).text = (IsColour(attribute) ? GetMember(attribute.Name) : who[attribute]).Text!;
        }

        // what is copied is what the player reads
        copya = $"pname = '{namex.text}';" + Pairs(row => row.Field);
        copyc = Pairs(row => schemeKeys.GetValueOrDefault(row.Attribute.Name));
        OnPress(copybt, nameof(copybtx));
        OnPress(colorbt, nameof(colorbtx));
    }

    TextField Field(int n) => numbers[n]["num"].As<TextField>()!;
    static bool IsColour(CharacterAttribute attribute) => attribute.Name.Contains("color");

    void FindColours(Appearance who)
    {
        foreach (string name in Names.Expand(Colours))
        {
            var palette = name == "skincolor" ? Palette.Skin : Palette.Main;
            int number = palette.Number(who[name]);
            SetMember(name, number > 0 ? number : Default(name));
        }
    }

    /// <summary>What stands for a colour that the player mixed.</summary>
    static Value Default(string name) => name == "shoescoloralt" || CharacterRecord.Find(name)!.Start.IsText ? 1 : CharacterRecord.Find(name)!.Start;

    string Pairs(Func<(string Field, CharacterAttribute Attribute), string?> key)
    {
        var text = new StringBuilder();
        for (int n = 0; n < Numbers; n++)
            if (key(rows[n]) is { } name) text.Append($"{name} = {Field(n).text};");
        return text.ToString();
    }

    public void copybtx(MouseEvent press) => System2.setClipboard(copya.ToString());
    public void colorbtx(MouseEvent press) => System2.setClipboard(copyc.ToString());

    public void sheetbt1x(MouseEvent press) => ShowFace(View.Face);
    public void sheetbt2x(MouseEvent press) => ShowFace(View.FaceAndHair);

    void ShowFace(int view)
    {
        game.PlayClick();
        game.custompage = 1;
        Leave(view);
    }

    public void closebtx(MouseEvent press)
    {
        game.PlayClose();
        Leave(View.Home);
    }

    void Leave(int view)
    {
        game.numopen = view;
        game.customupdate();
        gotoAndStop(1);
    }
}
