using Plumiver.Engine;

namespace Plumiver.Host;

/// <summary>The film lies over the game. Once it is over, keys are heard here, after the pointer.</summary>
partial class RunningGame
{
    // buttons that are moved this far left are out of the way, and not moved again
    const double AwayX = -4000, Away = 10000;

    /// <summary>Every frame in which nothing else lies over the window.</summary>
    public void DrawOverlay(Overlay overlay)
    {
        if (splash != null) splash.Draw(overlay, loop.Now);
        else if (inputIsDue)
        {
            DeliverKeys();
            FollowTyping(stage.focus as TextField);
        }
    }

    void DeliverKeys()
    {
        foreach (var input in inputs)
        {
            bool shift = input.Modifiers.HasFlag(Modifiers.Shift), alt = input.Modifiers.HasFlag(Modifiers.Alt);
            bool ctrl = (input.Modifiers & (Modifiers.Control | Modifiers.Command)) != 0;
            uint key = KeyMap.ScriptKey(input.Key);
            switch (input.Kind)
            {
                case InputKind.KeyDown:
                    NoticeKey(ctrl || alt);
                    stage.KeyDown(key, KeyMap.CharacterOf(key), ctrl, alt, shift);
                    break;
                case InputKind.KeyUp: stage.KeyUp(key, KeyMap.CharacterOf(key), ctrl, alt, shift); break;

                // Control alone gives commands, with Alt the third character of a key; but a command may end what is being composed
                case InputKind.Text when alt || !ctrl || input.Text == ended || input.Text == unfinished: TakeText(input.Text); break;
                case InputKind.Unfinished: TakeUnfinished(input.Text); break;
            }
        }
    }

    /// <summary>A phone is always full screen, so the button goes, together with the small objects that lie over it.</summary>
    public void HideFullScreenButton()
    {
        if (RootMember("fullscreenbt").Object is not DisplayObject { Parent: { } parent } button || button.x <= AwayX) return;

        var place = button.getBounds(parent);
        for (int i = parent.numChildren - 1; i >= 0; i--)
        {
            var other = parent.getChildAt(i);
            if (other == button || other.x <= AwayX) continue;
            if (other.getBounds(parent) is { width: < 250, height: < 120 } bounds && bounds.intersects(place)) other.x -= Away;
        }
        button.x -= Away;
    }
}
