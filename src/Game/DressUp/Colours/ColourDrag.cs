namespace Plumiver.Game;

/// <summary>Dragging over the swatches of the colour box colours the character on the way.</summary>
partial class MainTimeline
{
    public void colorloop(Event e)
    {
        if (mapx != Map.Home) return;

        var choice = ColourChoice.Of(choosecolor);
        bool held = mousedown == ColourBox.Held && choosecolor > ColourChoice.Closed;
        if (held && choice != null) TakeColour(choice);
        if (choice != null) colorbox.Clip("coloron").gotoAndStop(GetMember(choice.IndexField));
        if (held) updatechar();
    }

    /// <summary>Of several swatches below the pointer the first gives its colour, and the last gets the mark.</summary>
    void TakeColour(ColourChoice choice)
    {
        var probe = colorbox.Clip("hitter");

        // the mark on the skin tones follows a frame behind
        if (choice.IsSkin) Mark();
        probe.x = mouseX - colorbox.x;
        probe.y = mouseY - colorbox.y;
        if (!choice.IsSkin) Mark();

        string attribute = choice.Attribute.Key(slot.Int);
        for (int n = 1; n <= choice.Swatches; n++)
        {
            if (!IsHit(n)) continue;
            SetMember(attribute, choice.Palette.Colour(n));
            break;
        }
        if (choice.Twin != null) SetMember($"{choice.Twin}{slot}", GetMember(attribute));

        void Mark()
        {
            for (int n = choice.Swatches; n >= 1; n--)
            {
                if (!IsHit(n)) continue;
                SetMember(choice.IndexField, n);
                return;
            }
        }

        bool IsHit(int n) => probe.hitTestObject(colorbox[$"colorbt{n}"].As<DisplayObject>());
    }
}
