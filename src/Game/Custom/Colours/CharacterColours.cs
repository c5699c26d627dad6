namespace Plumiver.Game;

/// <summary>The colours of the chosen character by row and kind, wherever each is kept.</summary>
sealed class CharacterColours(CustomiseScreen screen, Outlines outlines, PartPlacer placer, BodyTab bodyTab) : Feature(screen)
{
    /// <summary>What a chip of that kind shows.</summary>
    public uint Of(ColourRow row, string kind)
    {
        if (kind == ChipKind.Line) return game.Settings[Slot].Colour(row.Outline) ?? Rgb.Parse(outlines.DefaultOf(row, Slot));
        if (row == ColourRow.Eyebrows) return Rgb.Parse(gchBrowFill(Slot));
        return CharacterRecord.Find(row.Field(kind)) is { } field ? Rgb.Parse(game.Slot(Slot)[field].ToString()) : Rgb.Black;
    }

    /// <summary>Gives the character a colour, shows it and saves it. Answers the code under which it is kept.</summary>
    public string Set(ColourRow row, string kind, uint colour)
    {
        string code = kind == ChipKind.Line ? Rgb.Code(colour) : Rgb.FillCode(colour);
        if (kind == ChipKind.Line) game.Settings[Slot].Set(row.Outline, code);
        else if (row == ColourRow.Eyebrows) game.Settings[Slot].Set(SettingKey.BrowFill, code);
        else if (CharacterRecord.Find(row.Field(kind)) is { } field)
        {
            game.Slot(Slot)[field] = code;
            game.save1?.data.SetMember(field.Key(Slot), code);
            game.updatechar();
            bodyTab.charupdate();
        }

        // last, since the player must see the colour even if it can't be saved
        game.Settings.Flush();
        return code;
    }

    /// <summary>Eyebrows follow the hair until they get a colour of their own.</summary>
    public string gchBrowFill(int slot) =>
        game.Settings[slot].Text(SettingKey.BrowFill) is { Length: > 0 } own ? own : game.haircolor[slot].ToString();

    /// <summary>Whether the eyebrows at home are more than a line.</summary>
    public bool gchBrowHasFill()
    {
        if (game.Find("char", "char").Find(BrowPainter.Path).Find("c1") is not { } fill) return false;
        var box = placer.Bounds(fill);
        return box.X1 - box.X0 > 0.5 && box.Y1 - box.Y0 > 0.5;
    }

    /// <summary>Whether the character has something to colour in a row.</summary>
    public bool gchItemExists(string? item)
    {
        if (ColourRow.Find(item) is not { } row) return false;

        // skin, hair and the face are always there
        bool canBeMissing = row.DerivedOutline == null && row.bt1 != null;
        return !canBeMissing || game.Slot(Slot)[row.Part!.Attribute].Int > 0 || HasPicture(row, Slot);
    }

    /// <summary>Whether an own picture is worn in the item's place.</summary>
    public bool HasPicture(ColourRow? row, int slot) => row?.Category is { } category && game.Pictures.Wears(slot, category);
}
