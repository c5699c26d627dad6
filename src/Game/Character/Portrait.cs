namespace Plumiver.Game;

/// <summary>The small figure, boy or girl, that stands for a character in lists and bars.</summary>
static class Portrait
{
    // each layer with the main timeline's fields for its colour; streaks and tips may be absent
    static readonly (string Layer, string Field, CharacterAttribute Source, bool CanBeNone)[] layers =
    [
        ("c5", "fadepreview", CharacterRecord.Named("haircolorfade"), true),
        ("c3", "altpreview", CharacterRecord.Named("haircoloralt"), true),
        ("eye1", "eye1preview", CharacterRecord.Named("eye1color"), false),
        ("eye2", "eye2preview", CharacterRecord.Named("eye2color"), false),
        ("hair", "hairpreview", CharacterRecord.Named("haircolor"), false),
        ("head", "skinpreview", CharacterRecord.Named("skincolor"), false),
    ];

    public static void Show(MainTimeline game, MovieClip figure, int slot) => Show(game, figure, game.Slot(slot), $"{slot}");

    /// <param name="ending">What follows the names of the fields that hold its colours: "3" for <c>hairpreview3</c>.</param>
    public static void Show(MainTimeline game, MovieClip figure, Character who, string ending)
    {
        figure.gotoAndStop(who.Gender);
        foreach (var (name, field, source, canBeNone) in layers)
        {
            var colour = game.GetMember(field + ending).As<Color>() ?? throw Throw.NullAccess(field + ending);
            colour.setTint(who[source].UInt, 1);

            var layer = figure.Clip(name);
            layer.SetColorFromScript(colour);
            if (canBeNone) layer.visible = who[source] != Palette.None;
        }
    }
}
