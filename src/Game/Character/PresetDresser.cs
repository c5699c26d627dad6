namespace Plumiver.Game;

/// <summary>Puts a preset on a character.</summary>
sealed class PresetDresser(MainTimeline game) : Controller(game)
{
    const int WithoutShine = 48;

    /// <summary>
    /// Loads the preset that <c>pickpreset</c> names and dresses the current slot in it, or on the life map the characters
    /// who live there. A number without a preset dresses the slot in the last one again.
    /// </summary>
    public void presetgo()
    {
        if (game.mapx == Map.Life) game.pickpreset = game.npcpresetx[game.npcchar[game.npcload == 1 ? 1 : 2]];

        if (Presets.Find(game.pickpreset) is { } row)
            for (int i = 0; i < row.Length; i++) game.SetMember(Presets.Record[i].Field, row[i]);
        if (game.pstan.Number > Presets.LastStance) game.pstan = Stances.Standing;

        if (game.mapx == Map.Title || game.mapx == Map.Home) CopyPreset(game.Chosen);
        else if (game.mapx == Map.Life && (game.npcchar[1] >= 1 || game.npcchar[2] >= 1))
        {
            CopyPreset(game.Townsperson(game.npcload.Int));
            if (game.npcload == 1)
            {
                game.npcload = 2;
                presetgo();
            }
            else game.Townsfolk.updatenpcs();    // once, when both are dressed
        }

        if (game.mapx == Map.Home) game.updatechar();
    }

    void CopyPreset(Character who)
    {
        foreach (var (field, attribute) in Presets.Record)
        {
            Value value = game.GetMember(field);
            if (attribute.IsColour)
            {
                // a number that is no colour leaves the old one
                value = (attribute.Name == "skincolor" ? Palette.Skin : Palette.Main).Colour(value);
                if (value.IsUndefined) continue;
            }
            who[attribute] = value;
        }

        who.Head = who.Chin = 1;
        who.HasHighlights = game.pickpreset != WithoutShine;
        who.LooksAhead = true;
        who.Wink = 0;
    }
}
