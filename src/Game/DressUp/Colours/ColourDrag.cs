namespace Plumiver.Game;

/// <summary>Dragging over the swatches of the colour box colours the character on the way.</summary>
sealed class ColourDrag(MainTimeline game) : Controller(game)
{
    public void Listen()
    {
        game.mousedown = ColourBox.Released;
        On(game, "enterFrame", nameof(colorloop));
    }

    public void colorloop(Event e)
    {
        if (game.mapx != Map.Home) return;

        var choice = ColourChoice.Of(game.choosecolor);
        bool held = game.mousedown == ColourBox.Held && game.choosecolor > ColourChoice.Closed;
        if (held && choice != null) TakeColour(choice);
        if (choice != null) game.colorbox.coloron.gotoAndStop(game.GetMember(choice.IndexField));
        if (held) game.updatechar();
    }

    /// <summary>Of several swatches below the pointer the first gives its colour, and the last gets the mark.</summary>
    void TakeColour(ColourChoice choice)
    {
        var box = game.colorbox;
        var probe = box.hitter;

        // the mark on the skin tones follows a frame behind
        if (choice.IsSkin) Mark();
        probe.x = game.mouseX - box.x;
        probe.y = game.mouseY - box.y;
        if (!choice.IsSkin) Mark();

        var who = game.Chosen;
        for (int n = 1; n <= choice.Swatches; n++)
        {
            if (!IsHit(n)) continue;
            who[choice.Attribute] = choice.Palette.Colour(n);
            break;
        }
        if (choice.Twin != null) who[choice.Twin] = who[choice.Attribute];

        void Mark()
        {
            for (int n = choice.Swatches; n >= 1; n--)
            {
                if (!IsHit(n)) continue;
                game.SetMember(choice.IndexField, n);
                return;
            }
        }

        bool IsHit(int n) => probe.hitTestObject(box.colorbt[n]);
    }
}
