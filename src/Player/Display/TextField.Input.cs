namespace Plumiver.Player;

/// <summary>Typing, caret and selection of fields of the type "input".</summary>
partial class TextField
{
    // places between characters; the selection lies between its two
    int caret, selBegin, selEnd;

    // where a line wraps, one place is both its end and the start of the next; only a press chooses the second
    bool caretBelow;

    bool composes;

    public int caretIndex => caret;
    public int selectionBeginIndex => selBegin;
    public int selectionEndIndex => selEnd;

    bool IsInput => fieldType == "input";

    /// <summary>How long the caret shows, and how long it doesn't.</summary>
    internal const double BlinkMs = 500;

    /// <summary>Whether the field has the keyboard, so that its caret blinks.</summary>
    public bool ShowsCaret => IsInput && Stage.Current?.focus == this;

    public void setSelection(int beginIndex = 0, int endIndex = 0)
    {
        int begin = Math.Clamp(beginIndex, 0, chars.Length);
        MoveCaret(Math.Clamp(endIndex, begin, chars.Length));
        selBegin = begin;
    }

    public override bool requestSoftKeyboard()
    {
        if (!IsInput || FindStage() is not { } stage) return false;
        stage.focus = this;
        Platform.Current.RequestKeyboard(this);
        return true;
    }

    /// <summary>Inserts typed or pasted text in place of the selection, as far as the field takes it. Answers what it took.</summary>
    public string InsertTyped(string typed)
    {
        if (!IsInput) return "";
        string kept = string.Concat(typed.Where(Allowed));
        if (kept.Length == 0) return "";

        var input = new TextEvent(TextEvent.TEXT_INPUT, bubbles: true, cancelable: true, kept);
        if (!dispatchEvent(input)) return "";

        string text = Breaks(input.text ?? "");
        if (!manyLines) text = text.Replace("\r", "");
        if (maxChars > 0) text = Start(text, maxChars - (chars.Length - (selEnd - selBegin)));
        if (text.Length == 0) return "";

        int end = selBegin + text.Length;
        ReplaceRange(selBegin, selEnd, text);
        MoveCaret(end);
        Changed();
        return text;
    }

    /// <summary>The selection is what an input method has not finished.</summary>
    public bool Composes => composes && HasSelection;

    /// <summary>
    /// Shows what an input method has composed so far. It is selected, so that the next state or the finished text takes its place;
    /// when the player turns to something else, it stays.
    /// </summary>
    public void Compose(string unfinished)
    {
        if (unfinished.Length == 0)
        {
            if (Composes) Delete(selBegin, selEnd);
            return;
        }

        int start = selBegin;
        string taken = InsertTyped(unfinished);

        // a listener may have put something else there, as where a colour's code is complete
        if (taken.Length == 0 || caret - start != taken.Length || chars[start..caret] != taken) return;
        setSelection(start, caret);
        composes = true;
    }

    /// <summary>As many characters as there is room for; one that takes two places is never cut in half.</summary>
    static string Start(string text, int room)
    {
        if (room >= text.Length) return text;
        if (room < 1) return "";
        return text[..(char.IsHighSurrogate(text[room - 1]) ? room - 1 : room)];
    }

    /// <summary>Whether <see cref="restrict"/> lets a character through.</summary>
    public bool Allowed(char c)
    {
        if (string.IsNullOrEmpty(restrict)) return true;
        bool negated = restrict[0] == '^', listed = false;
        for (int i = negated ? 1 : 0; i < restrict.Length; i++)
        {
            if (restrict[i] == '\\' && i + 1 < restrict.Length) i++;
            char from = restrict[i], to = from;
            if (i + 2 < restrict.Length && restrict[i + 1] == '-') to = restrict[i += 2];
            listed |= c >= from && c <= to;
        }
        return listed != negated;
    }

    /// <summary>Tells listeners that the player changed the text.</summary>
    public void Changed() => dispatchEvent(new Event(Event.CHANGE, bubbles: true));

    /// <summary>One press of a key.</summary>
    public void KeyTyped(uint keyCode, uint charCode, bool ctrl)
    {
        if (!IsInput) return;
        switch (keyCode)
        {
            case KeyCode.V when ctrl: InsertTyped(Platform.Current.GetClipboard()); break;
            case KeyCode.C when ctrl: Copy(); break;
            case KeyCode.X when ctrl:
                if (Copy()) Delete(selBegin, selEnd);
                break;
            case KeyCode.A when ctrl: setSelection(0, chars.Length); break;
            case KeyCode.Backspace: Delete(HasSelection ? selBegin : Before(caret), HasSelection ? selEnd : caret); break;
            case KeyCode.Delete: Delete(HasSelection ? selBegin : caret, HasSelection ? selEnd : After(caret)); break;
            case KeyCode.Enter:
                if (manyLines) InsertTyped("\r");
                break;
            case KeyCode.Home: MoveCaret(0); break;
            case KeyCode.End: MoveCaret(chars.Length); break;
            case KeyCode.Left: MoveCaret(Before(caret)); break;
            case KeyCode.Right: MoveCaret(After(caret)); break;
            default:
                if (charCode is > 31 and not 127 and <= char.MaxValue && !ctrl) InsertTyped(((char)charCode).ToString());
                break;
        }
    }

    bool HasSelection => selBegin < selEnd;

    // a character outside the first 65536 takes two places, and the caret steps over both
    int Before(int place) => place >= 2 && char.IsSurrogatePair(chars, place - 2) ? place - 2 : Math.Max(0, place - 1);
    int After(int place) => place + 1 < chars.Length && char.IsSurrogatePair(chars, place) ? place + 2 : Math.Min(chars.Length, place + 1);

    bool Copy() => HasSelection && Platform.Current.SetClipboard(chars[selBegin..selEnd]);

    void Delete(int from, int to)
    {
        if (from == to) return;
        ReplaceRange(from, to, "");
        MoveCaret(from);
        Changed();
    }

    void MoveCaret(int place, bool below = false)
    {
        caret = selBegin = selEnd = place;
        caretBelow = below;
        composes = false;
        if (IsInput) ScrollToCaret();
        MarkDirty();
    }

    /// <summary>What is typed past the edge of the box stays in sight.</summary>
    void ScrollToCaret()
    {
        EnsureLayout();
        int line = CaretLine();
        var wanted = (FirstLineToShow(line), wraps || autoSizeMode != "none" ? 0 : ShiftToShow(XOf(caret, lines[line]) - Gutter));
        if (wanted == (scrollLine, scrollX)) return;
        (scrollLine, scrollX) = wanted;
        Invalidate();
    }

    /// <summary>Scrolls no further than needed, and back when deleting has made room.</summary>
    int FirstLineToShow(int line)
    {
        int first = Math.Min(Math.Min(scrollLine, maxScrollV) - 1, line);
        while (first < line && !ShowsWhole(line, first)) first++;
        return first + 1;
    }

    /// <summary>The same sideways, for a place in the text.</summary>
    float ShiftToShow(float x)
    {
        const int CaretWidth = 1;
        float room = (float)fieldW - 2 * Gutter - CaretWidth;
        float shift = Math.Min(scrollX, Math.Min(laidWidth - room, x));
        return Math.Max(0, Math.Max(shift, x - room));
    }

    int CaretLine()
    {
        int line = 0;
        while (line + 1 < lines.Count && (caret > lines[line].End || caretBelow && caret == lines[line + 1].Start)) line++;
        return line;
    }

    // before scrolling sideways
    float XOf(int place, Line line)
    {
        float x = line.StartX;
        for (int i = line.Start, run = 0; i < place; i++)
        {
            run = RunAt(i, run);
            x += advances[i] + (i + 1 < place ? styles[run].LetterSpacing : 0);
        }
        return x;
    }

    /// <summary>Where the caret stands in the box, and its height.</summary>
    public (float X, float Top, float Height) CaretPosition
    {
        get
        {
            EnsureLayout();
            var line = lines[CaretLine()];
            return (XOf(caret, line) - scrollX, line.Top - ScrollOffset, line.Height);
        }
    }

    /// <summary>Where the selected characters stand in the box, line by line.</summary>
    public IEnumerable<(float X, float Top, float Width, float Height)> SelectedParts
    {
        get
        {
            EnsureLayout();
            for (int l = scrollLine - 1; HasSelection && l < bottomLine; l++)
            {
                var line = lines[l];
                int from = Math.Max(selBegin, line.Start), to = Math.Min(selEnd, line.End);
                if (from < to) yield return (XOf(from, line) - scrollX, line.Top - ScrollOffset, XOf(to, line) - XOf(from, line), line.Height);
            }
        }
    }

    /// <summary>Puts the caret where the player pressed: between the nearest characters of the line under the pointer.</summary>
    public void PointerAt(double stageX, double stageY)
    {
        if (!IsInput) return;
        EnsureLayout();
        var (x, y) = ToLocal(stageX, stageY);
        x += scrollX - fieldX;
        y += ScrollOffset - fieldY;

        int l = scrollLine - 1;
        while (l + 1 < bottomLine && y >= lines[l + 1].Top) l++;
        var line = lines[l];

        int nearest = line.Start;
        double distance = double.MaxValue;
        float edge = line.StartX;
        for (int i = line.Start, run = 0; i <= line.End; i++)
        {
            bool inside = i < line.End && i > 0 && char.IsSurrogatePair(chars, i - 1);
            if (!inside && Math.Abs(edge - x) < distance) (nearest, distance) = (i, Math.Abs(edge - x));
            if (i == line.End) break;
            run = RunAt(i, run);
            edge += advances[i] + (i + 1 < line.End ? styles[run].LetterSpacing : 0);
        }
        MoveCaret(nearest, below: nearest == line.Start);
    }
}
