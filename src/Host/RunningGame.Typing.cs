using Plumiver.Engine;

namespace Plumiver.Host;

/// <summary>
/// Typed text, and what an input method composes, go to the field that has the focus. Without one typing is off: an input method would
/// keep arrows and Escape to itself.
/// </summary>
partial class RunningGame
{
    /// <summary>Within this time an interrupted input method answers. Switched off before, it would miss the next field's first key.</summary>
    const double AnswerSeconds = 0.25;

    TextField? typedInto;

    // what an input method has composed so far
    string unfinished = "";

    // what it ended in this frame, and has not handed over yet
    string ended = "";

    // what the field kept of it when it was interrupted; some hand that over once more, before anything else is typed
    string kept = "";
    double answeredAt;

    void TakeText(string text)
    {
        bool known = text == kept;
        kept = unfinished = ended = "";
        if (!known && stage.focus is TextField field) Stage.Guard(() => field.InsertTyped(text), "text");
    }

    void TakeUnfinished(string text)
    {
        var field = stage.focus as TextField;
        if (text.Length > 0) kept = ended = "";
        else if (field is { Composes: true }) ended = unfinished;
        unfinished = text;
        if (field != null) Stage.Guard(() => field.Compose(text), "text");
    }

    /// <param name="holdsCommand">Control or Alt is down. They end a composition too, but then SDL drops what is handed over.</param>
    void NoticeKey(bool holdsCommand)
    {
        if (holdsCommand && ended.Length > 0) TakeText(ended);
        kept = "";
    }

    /// <param name="field">Where the player types now, or null.</param>
    void FollowTyping(TextField? field)
    {
        ended = "";
        if (field is not { ShowsCaret: true }) field = null;
        var window = loop.Window;
        bool interrupted = unfinished.Length > 0 && field is not { Composes: true };
        if (interrupted || field != typedInto)
        {
            KeepUnfinished();
            typedInto = field;

            // switched off and on, an input method forgets what it has begun, even if it never told
            var area = window.TextArea;
            window.TextArea = null;
            if (interrupted) window.TextArea = area;
        }

        if (field != null) window.TextArea = CaretArea(field);
        else if (loop.Now >= answeredAt) window.TextArea = null;
    }

    /// <summary>When the player turns to something else, what is composed so far stays in the field.</summary>
    void KeepUnfinished()
    {
        if (typedInto is { Composes: true } field) field.setSelection(field.caretIndex, field.caretIndex);
        if (unfinished.Length > 0) (kept, unfinished, answeredAt) = (unfinished, "", loop.Now + AnswerSeconds);
    }

    Area CaretArea(TextField field)
    {
        var (x, top, height) = field.CaretPosition;
        var start = field.localToGlobal(new(field.FieldX + x, field.FieldY + top));
        var end = field.localToGlobal(new(field.FieldX + x, field.FieldY + top + height));
        return new((float)start.x * scale + viewport.X, (float)start.y * scale + viewport.Y, scale, (float)(end.y - start.y) * scale);
    }
}
