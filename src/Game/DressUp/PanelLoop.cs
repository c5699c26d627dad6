/*
 * Per-frame work of the home screen's customisation box. Each call of custloopx first counts down
 * or repeats a held arrow, then redraws the tab that custompage names from the members of the
 * character in slot. Nothing here remembers what was drawn before, so changes from any source show
 * up without a notification. Swatches are tinted through the shared colordisplay array, in which
 * callers pick the entry.
 */
namespace Plumiver.Game;

/// <summary>Repeats a held arrow, and keeps the open tab of the customisation box like the character.</summary>
partial class MainTimeline
{
    // the boxes have the names of their colours; streaks and tips may be absent
    static readonly (CharacterAttribute Colour, bool CanBeNone)[] hairColours =
    [
        (CharacterRecord.Find("haircolor")!, false), (CharacterRecord.Find("haircoloralt")!, true),
        (CharacterRecord.Find("haircolorfade")!, true), (CharacterRecord.Find("haircoloracc")!, false),
    ];

    /// <summary>
    /// A holdtimer of 2 is counted down in two frames, and the third calls custupdate. Away from
    /// the home screen the countdown stands still too.
    /// </summary>
    public void custloopx(Event e)
    {
        if (mapx != Map.Home) return;

        if (holdtimer >= 1) holdtimer--;
        else custupdate();

        // whatever changed the character, the tab shows it a frame later
        if (custompage == (int)Tab.Body) ShowBody();
        else if (custompage == (int)Tab.Hair) ShowHairColours();
        // Several parts may share a tab, so the loop does not stop at the first match.
        foreach (var part in PartCategory.All)
            if (custompage == (int)part.Tab) ShowRow(part);
    }

    void ShowBody()
    {
        int who = slot.Int;
        // Entry 1 is also the first one ShowHairColours uses; the else-if in custloopx lets only
        // one of the two run in a frame.
        ShowColour(custombox.Clip("skincolor").Clip("colorsx"), 1, skincolor[who]);
        custombox.Clip("genderx").gotoAndStop(gender[who]);
        ShowText("heighttxt", "Height", heightx[who]);
        ShowText("blushtxt", "Blush", blush[who]);
        ShowText("stancetxt", "Pose", stance[who]);
    }

    void ShowHairColours()
    {
        int scratch = 1;
        foreach (var (source, canBeNone) in hairColours)
        {
            var box = custombox.Clip(source.Name).Clip("colbox");
            Value colour = GetMember(source.Key(slot.Int));
            bool none = canBeNone && colour == Palette.None;
            if (canBeNone) box.gotoAndStop(none ? 2 : 1);
            if (!none) ShowColour(box, scratch, colour);
            // Counted up even for an absent colour, so each source keeps its entry: haircoloracc
            // uses 4 whether or not there are streaks or tips.
            scratch++;
        }
    }

    void ShowRow(PartCategory part)
    {
        int who = slot.Int;
        // Key turns the attribute and the slot into a member name, and GetMember reads the item by
        // that name.
        Value item = GetMember(part.Attribute.Key(who));
        ShowSwatches(part, who, item);
        ShowText(part.TextField, part.Label, item);
        ShowPreview(part, item);
    }

    void ShowSwatches(PartCategory part, int who, Value item)
    {
        for (int i = 0; i < part.Swatches.Length; i++)
        {
            // The row has two boxes, so a third swatch would be drawn over the second. For a part
            // that can be absent, item 0 hides them.
            var box = custombox.Clip(part.RowClip).Clip(i == 0 ? "colbox1" : "colbox2");
            ShowColour(box, part.FirstSwatch + i, GetMember(part.Swatches[i].Key(who)));
            if (part.CanBeNone) box.visible = item != 0;
        }
    }

    void ShowColour(MovieClip box, int scratch, Value colour)
    {
        colordisplay[scratch].setTint(colour.UInt, 1);
        box.Clip("colx").SetColorFromScript(colordisplay[scratch]);
    }

    /// <summary>
    /// Joins label and value with a dot, as in "Height.3". The field has to exist in custombox, or
    /// the assignment throws.
    /// </summary>
    void ShowText(string field, string label, Value value) => custombox[field].As<TextField>()!.text = $"{label}.{value}";

    void ShowPreview(PartCategory part, Value item)
    {
        var preview = custombox.Clip(part.PreviewClip);
        foreach (string name in part.PieceClips)
        {
            var piece = preview.Clip(name);
            // The frame is set before visibility and paint. Visibility is written both ways, so a
            // piece hidden for item 0 returns with the next item.
            piece.gotoAndStop(item);
            if (part.CanBeNone) piece.visible = item != 0;
            PaintPiece(part, piece);
        }
        // These corrections come after the loop because they touch layers inside pieces that it
        // has just moved to a new frame.
        if (part.Name == "eyes") ShowBothEyes(preview.Clip("itemx"), eye2c, pupil2c);
        else if (part.Name == "pants") HideLegs(preview);
    }

    /// <summary>Gives a preview's layers the colours of the character. A new frame brings new layers, so it comes first.</summary>
    void PaintPiece(PartCategory part, MovieClip piece)
    {
        foreach (var (name, colour) in part.Layers)
        {
            var layer = piece.Clip(name);
            layer.SetColorFromScript(GetMember(colour).As<Color>()!);
            // Checked on every call, so the layer comes back as soon as the character has that
            // colour again.
            if (colour == "cx3") layer.visible = haircoloralt[slot] != Palette.None;
            else if (colour == "cx5") layer.visible = haircolorfade[slot] != Palette.None;
        }
    }

    /// <summary>The legs inside trousers, which a preview leaves out.</summary>
    internal static void HideLegs(MovieClip preview)
    {
        preview.Clip("itemx").Clip("skinc").visible = false;
        preview.Clip("itemx4").Clip("skinc").visible = false;
    }
}
