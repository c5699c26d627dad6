namespace Plumiver.Game;

/// <summary>Shows a character as 76 numbers, and copies them as a preset row or as a colour scheme.</summary>
[Symbol("numbersonopen_4956"), Members("""
    MovieClip    closebt colorbt copybt sheetbt1 sheetbt2 numx{1..76}
    TextField    namex
    Value        copya copyc

    # the numbers of the character's colours
    Value        eye1color eye2color pupil1color pupil2color skincolor haircolor haircoloralt haircolorfade haircoloracc
    Value        {glasses,accessory,hat,other,shirt,sleeves,pants,belt,gloves,shoes,cape,scarf,wings,tail,weapon,backweapon,shield}color
    Value        {glasses,accessory,hat,other,shirt,sleeves,pants,belt,gloves,shoes,cape,scarf,wings,tail,weapon,backweapon,shield}coloralt
    """)]
public sealed partial class CodeSheet : Screen
{
    /// <summary>A number of the sheet, and what the two copied texts call it.</summary>
    sealed record Row(string PresetKey, CharacterAttribute Attribute)
    {
        /// <summary>Null for all that is no colour.</summary>
        public Palette? Palette { get; } = Array.Find(ColourChoice.All, choice => choice.Attribute == Attribute)?.Palette;

        /// <summary>Null for all that a scheme leaves out.</summary>
        public string? SchemeKey { get; } = Array.Find(ColourScheme.Roles, role => role.Attributes[0] == Attribute.Name)?.Name;

        /// <summary>What stands for a colour that the player mixed: mostly the number that a new character begins with.</summary>
        public Value Default => Attribute.Start.IsText || Attribute.Name == "shoescoloralt" ? 1 : Attribute.Start;
    }

    // a preset without its name; the three titles, which end it, come before the last two colours
    static readonly Row[] rows =
    [
        .. Presets.Record[1..^5].Concat(Presets.Record[^3..]).Concat(Presets.Record[^5..^3]).Select(r => new Row(r.Field, r.Attribute)),
    ];

    public void frame1() => stop();

    public void frame2()
    {
        OnPress(sheetbt1, nameof(sheetbt1x));
        OnPress(sheetbt2, nameof(sheetbt2x));
        OnPress(closebt, nameof(closebtx));

        var who = game.Chosen;
        foreach (var row in rows)
            if (row.Palette?.Number(who[row.Attribute]) is { } number) SetMember(row.Attribute.Name, number > 0 ? number : row.Default);

        ProfileTexts.ShowShortened(namex, who.Name.Text!);
        foreach (var (i, row) in rows.Index())
            Field(i).text = (row.Palette != null ? GetMember(row.Attribute.Name) : who[row.Attribute]).Text!;

        // but for a long name, what is copied is what the player reads
        copya = $"pname = '{who.Name.Text}';" + Pairs(row => row.PresetKey);
        copyc = Pairs(row => row.SchemeKey);
        OnPress(copybt, nameof(copybtx));
        OnPress(colorbt, nameof(colorbtx));
    }

    TextField Field(int row) => numx[row + 1].Text("num");

    string Pairs(Func<Row, string?> key) =>
        string.Concat(rows.Select((row, i) => key(row) is { } name ? $"{name} = {Field(i).text};" : ""));

    public void copybtx(MouseEvent press) => System2.setClipboard(copya.ToString());
    public void colorbtx(MouseEvent press) => System2.setClipboard(copyc.ToString());

    public void sheetbt1x(MouseEvent press) => ShowFace(View.Face);
    public void sheetbt2x(MouseEvent press) => ShowFace(View.FaceAndHair);

    void ShowFace(int view)
    {
        game.PlayClick();

        // an open tab closes: its pose picker must not keep the tabs hidden, and the list shows what was changed there
        game.custompage = (int)Tab.Closed;
        game.PosesCoverTabs = false;
        game.SlotList.leftbarupdate();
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
        game.Layout.customupdate();
        gotoAndStop(Panel.Closed);
    }
}
