/*
 * Runs as a frame handler that does nothing away from the home map. There it first lets held
 * arrows repeat, then redraws the open tab from the chosen character's current values, so code
 * that changes the character need not refresh these controls itself. Body and hair have their own
 * methods, while other parts go row by row through swatches, text and preview. Colours pass
 * through entries of game.colordisplay, which are overwritten on every redraw.
 */
namespace Plumiver.Game;

/// <summary>Repeats a held arrow, and keeps the open tab of the customisation box like the character.</summary>
sealed class TabDisplay(MainTimeline game) : Controller(game)
{
    // the boxes have the names of their colours; streaks and tips may be absent
    static readonly (CharacterAttribute Colour, bool CanBeNone)[] hairColours =
    [
        (CharacterRecord.Named("haircolor"), false), (CharacterRecord.Named("haircoloralt"), true),
        (CharacterRecord.Named("haircolorfade"), true), (CharacterRecord.Named("haircoloracc"), false),
    ];

    // frames of such a box
    const int Coloured = 1, CrossedOut = 2;

    readonly PartPreview previews = new(game);

    public void custloopx(Event e)
    {
        if (game.mapx != Map.Home) return;

        // Runs before the drawing below, so a step made by a held arrow shows in this same call.
        game.Arrows.Repeat();

        // whatever changed the character, the tab shows it a frame later
        if (game.custompage == (int)Tab.Body) ShowBody();
        else if (game.custompage == (int)Tab.Hair) ShowHairColours();
        // Several parts can share a tab, so the search goes on after a match.
        foreach (var part in PartCategory.All)
            if (game.custompage == (int)part.Tab) ShowRow(part);
    }

    void ShowBody()
    {
        var who = game.Chosen;
        ShowColour(game.custombox.skincolor.Clip("colorsx"), 1, who.SkinColour);
        game.custombox.genderx.gotoAndStop(who.Gender);
        ShowText("heighttxt", "Height", who.Height);
        ShowText("blushtxt", "Blush", who.Blush);
        ShowText("stancetxt", "Pose", who.Stance);
    }

    void ShowHairColours()
    {
        int scratch = 1;
        foreach (var (source, canBeNone) in hairColours)
        {
            var box = game.custombox.Clip(source.Name).Clip("colbox");
            Value colour = game.Chosen[source];
            bool none = canBeNone && colour == Palette.None;
            if (canBeNone) box.gotoAndStop(none ? CrossedOut : Coloured);
            if (!none) ShowColour(box, scratch, colour);
            // Advances for a crossed-out colour too, so each colour keeps its entry: without a
            // haircoloralt, haircolorfade still uses 3.
            scratch++;
        }
    }

    void ShowRow(PartCategory part)
    {
        Value item = game.Chosen[part];
        ShowSwatches(part, item);
        // Without Features the comparison with true fails too, so the text is still written.
        if (game.Features?.Pictures.Rows.ShowsPicture(part) != true) ShowText(part.TextField, part.Label, item);
        ShowPreview(part, item);
    }

    void ShowSwatches(PartCategory part, Value item)
    {
        for (int i = 0; i < part.Swatches.Length; i++)
        {
            // Only two boxes exist here: any swatch after the first goes to colbox2, so a third
            // would paint over the second.
            var box = game.custombox.Clip(part.RowClip).Clip(i == 0 ? "colbox1" : "colbox2");
            ShowColour(box, part.FirstSwatch + i, game.Chosen[part.Swatches[i]]);

            // a picture that is worn in the place of "no item" has colours too
            if (part.CanBeNone) box.visible = item != 0 || game.Pictures.Wears(game.slot.Int, PictureCategory.Of(part.Number)!);
        }
    }

    void ShowColour(MovieClip box, int scratch, Value colour)
    {
        // A multiplier of 1 replaces the clip's own colours entirely instead of blending with
        // them.
        game.colordisplay[scratch].setTint(colour.UInt, 1);
        box.Clip("colx").SetColorFromScript(game.colordisplay[scratch]);
    }

    void ShowText(string field, string label, Value value) => game.custombox.Text(field).text = $"{label}.{value}";

    void ShowPreview(PartCategory part, Value item)
    {
        var preview = game.custombox.Clip(part.PreviewClip);
        foreach (string name in part.PieceClips)
        {
            var piece = preview.Clip(name);
            piece.gotoAndStop(item);
            // Item 0 hides the piece only where none is allowed; elsewhere visibility is left
            // alone.
            if (part.CanBeNone) piece.visible = item != 0;
            previews.PaintPiece(part, piece);
        }
        if (part.Name == "eyes") previews.ShowBothEyes(preview.Clip("itemx"), game.eye2c, game.pupil2c);
        else if (part.Name == "pants") PartPreview.HideLegs(preview);
    }
}
