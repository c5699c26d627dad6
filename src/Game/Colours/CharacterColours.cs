namespace Plumiver.Game;

/// <summary>The colours of the chosen character by row and kind, wherever each is kept.</summary>
sealed class CharacterColours(CustomiseScreen screen, Outlines outlines, PartPlacer placer, BodyTab bodyTab) : Feature(screen)
{
    /// <summary>What a chip of that kind shows.</summary>
    public uint Of(ColourRow row, string kind)
    {
        string saved = Saved(row, kind);
        return Rgb.Parse(saved != "" ? saved : SettingOf(row, kind) == SettingKey.BrowFill ? BrowFill(Slot) : outlines.DefaultOf(row, Slot));
    }

    /// <summary>The colour as it is kept: empty for an outline or for eyebrows that have none of their own.</summary>
    public string Saved(ColourRow row, string kind) =>
        SettingOf(row, kind) is { } key ? game.Settings[Slot].Text(key) : game.Slot(Slot)[FieldOf(row, kind)].ToString();

    /// <summary>Gives the character a colour, shows it and saves it. Answers the code under which it is kept.</summary>
    public string Set(ColourRow row, string kind, uint colour)
    {
        string code = kind == ChipKind.Line ? Rgb.Code(colour) : Rgb.FillCode(colour);

        // home takes some colours of clothes for skin, and replaces them: the shade beside such a one looks the same and stays
        bool isCloth = kind != ChipKind.Line && SkinTones.Clothes.Contains(row.Field(kind));
        if (isCloth && SkinTones.IsSkinLike(code)) code = Rgb.Code(colour ^ 1);

        Set(row, kind, code);
        return code;
    }

    public void Set(ColourRow row, string kind, string code)
    {
        var key = SettingOf(row, kind);
        if (key != null) game.Settings[Slot].Set(key, code);
        else
        {
            var field = FieldOf(row, kind);
            game.Slot(Slot)[field] = code;
            game.save1?.data.SetMember(field.Key(Slot), code);
        }

        // the painter lays a setting on by itself, but only dressing the figure again takes one off
        if (key == null || code == "")
        {
            game.updatechar();
            bodyTab.charupdate();
        }

        // last, since the player must see the colour even if it can't be saved
        game.Settings.Flush();
    }

    static SettingKey? SettingOf(ColourRow row, string kind) =>
        kind == ChipKind.Line || row.lineOnly ? row.Outline : row == ColourRow.Eyebrows ? SettingKey.BrowFill : null;

    static CharacterAttribute FieldOf(ColourRow row, string kind) => CharacterRecord.Find(row.Field(kind))!;

    /// <summary>Eyebrows follow the hair until they get a colour of their own.</summary>
    [Names("gchBrowFill")]
    public string BrowFill(int slot) =>
        game.Settings[slot].Text(SettingKey.BrowFill) is { Length: > 0 } own ? own : game.haircolor[slot].ToString();

    /// <summary>Whether the eyebrows at home are more than a line.</summary>
    [Names("gchBrowHasFill")]
    public bool BrowsHaveFill()
    {
        if (game.TryRig.Find(BrowPainter.Path).Find("c1") is not { } fill) return false;
        var box = placer.Bounds(fill);
        return box.X1 - box.X0 > 0.5 && box.Y1 - box.Y0 > 0.5;
    }

    /// <summary>Whether the character has something to colour in a row.</summary>
    [Names("gchItemExists")]
    public bool Exists(string? item)
    {
        if (ColourRow.Find(item) is not { } row) return false;

        // skin, hair and the face are always there
        bool canBeMissing = row.DerivedOutline == null && row.bt1 != null;
        return !canBeMissing || game.Slot(Slot)[row.Part!.Attribute].Int > 0 || HasPicture(row, Slot);
    }

    /// <summary>Whether an own picture is worn in the item's place.</summary>
    public bool HasPicture(ColourRow? row, int slot) => row?.Category is { } category && game.Pictures.Wears(slot, category);
}
