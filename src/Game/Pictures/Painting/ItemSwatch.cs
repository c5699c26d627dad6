namespace Plumiver.Game;

/// <summary>The three colours of a picture that can be changed, in the order of its anchors and rules; or all of it at once.</summary>
enum ColourChannel { Main, Line, Second, Whole }

/// <summary>Where a character keeps the colours that the pictures at one attach point follow.</summary>
/// <param name="Main">The attribute of the main colour; null for eyebrows, whose fill is a setting, and for the mouth, which is a line.</param>
sealed record ItemSwatch(ColourRow Row, CharacterAttribute? Main, CharacterAttribute? Second)
{
    static readonly CharacterAttribute hairColour = CharacterRecord.Named("haircolor"), streakColour = CharacterRecord.Named("haircoloralt");

    public static ItemSwatch? Of(PictureCategory category, int attach) => category.Part switch
    {
        null => null,
        { Tab: Tab.Hair } => new(ColourRow.Hair, hairColour, streakColour),
        { Swatches: [var first, var second] } part when category == PictureCategory.Pupils && attach == 1 =>
            new(ColourRow.Find(part.Name)!, second, first),
        var part => new(ColourRow.Find(part.Name)!, part.Swatches.ElementAtOrDefault(0), part.Swatches.ElementAtOrDefault(1)),
    };

    public ItemColours Read(MainTimeline game, int slot)
    {
        var who = game.Slot(slot);
        var settings = game.Settings[slot];
        uint line = settings.Colour(Row.Outline) ?? Rgb.Black;
        if (Row == ColourRow.Eyebrows)
        {
            uint fill = settings.Colour(SettingKey.BrowFill) ?? Rgb.Parse(who[hairColour].Text);
            return new(fill, fill, line);
        }
        if (Main == null || Second == null) return new(null, null, line);

        uint main = Rgb.Parse(who[Main].Text), second = Rgb.Parse(who[Second].Text);
        bool withoutStreaks = Row == ColourRow.Hair && second == Rgb.Black;
        return new(main, withoutStreaks ? main : second, line);
    }

    /// <summary>Which of the row's chips has the colour of a channel; null when the item has no such colour.</summary>
    public string? ChipOf(ColourChannel channel)
    {
        if (channel == ColourChannel.Line) return ChipKind.Line;
        if (Row.lineOnly) return null;

        var attribute = channel == ColourChannel.Main ? Main : Second;
        return attribute == streakColour ? ChipKind.Tips : attribute == null || attribute.Name == Row.prop ? ChipKind.Base : ChipKind.Alt;
    }
}
