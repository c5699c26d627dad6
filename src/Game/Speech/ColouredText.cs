namespace Plumiver.Game;

/// <summary>Writes texts in the <see cref="TextColours"/> that players choose.</summary>
static class ColouredText
{
    public static TextFormat NewFormat() => new() { color = TextColours.Fallback };

    /// <summary>Shows a text in a colour. A number that names none leaves the format the colour that it had.</summary>
    public static void Write(TextField field, Value text, Value colour, TextFormat format)
    {
        if (colour.Int is >= 1 and <= TextColours.Count && colour == colour.Int) format.color = TextColours.All[colour.Int - 1];
        field.text = text.Text ?? "";
        field.setTextFormat(format);
    }
}
