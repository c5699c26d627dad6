namespace Plumiver.Game;

/// <summary>What a character says, and how it looks: one of three shapes, and two of the <see cref="TextColours"/>.</summary>
public readonly record struct Utterance(Value Text, Value Shape, Value BubbleColour, Value TextColour);

/// <summary>A speech bubble with the name tag below it: above a figure, or in a row of the studio's chat panel.</summary>
/// <param name="holder">The clip "chatx" that holds both.</param>
readonly struct SpeechBubble(MovieClip holder)
{
    const int FirstFont = 1;
    const uint PlateColour = 0x8D2465;

    MovieClip Shape => holder.Clip("chatx");
    MovieClip Tag => holder.Clip("namex");

    public void Hide() => Shape.visible = false;
    public void HideName() => Tag.visible = false;

    /// <param name="speaker">Which of the fields of <c>chattest</c> measures the text.</param>
    public void Show(MainTimeline game, Utterance said, int speaker, TextFormat format)
    {
        Shape.visible = true;
        Shape.gotoAndStop(said.Shape);

        var measure = game.chattest.Text($"chattest{speaker}");
        measure.text = said.Text.Text ?? "";

        // each size has a text field and a ground of its own
        var body = Shape.Clip("chatx");
        body.gotoAndStop(SizeFrame(measure.numLines, measure.length, game.o[Counter.Font] == FirstFont));
        body.Clip("bubblecolor").gotoAndStop(said.BubbleColour);
        var field = body.Text("chatx");
        ColouredText.Write(field, said.Text, said.TextColour, format);
        CentreText(field, field.TimelineMat!.Value.y + field.height / 2);
    }

    /// <summary>Moves a field so that its lines, or as many as it shows, lie round a height.</summary>
    public static void CentreText(TextField field, double middle)
    {
        const double Gutters = 4;
        field.y = middle - Math.Min(field.textHeight + Gutters, field.height) / 2;
    }

    /// <summary>Frames 1 to 8 are the sizes in the first font, 10 to 16 those in the second, which has one less.</summary>
    internal static int SizeFrame(int lines, int letters, bool firstFont)
    {
        int size = lines > 1 ? Math.Min(lines, 5) + 3 : letters switch { <= 5 => 1, <= 7 => 2, <= 10 => 3, _ => 4 };
        return firstFont ? size : size <= 3 ? size + 9 : size + 8;
    }

    public void ShowName(MainTimeline game, Value name)
    {
        var tag = Tag;
        tag.visible = true;
        tag.gotoAndStop(game.o[Counter.Font]);

        var field = tag.Text("namex");
        if (field.length > 0 && field.text == name.Text) return;    // a new plate would have to be rasterised

        ProfileTexts.ShowShortened(field, name.Text ?? "");
        tag.Text("namex2").text = field.text;
        DrawPlate(tag.graphics, field);
    }

    // white letters need a ground on pale hair and bright scenes
    static void DrawPlate(Graphics plate, TextField name)
    {
        const double Margin = 8, Top = 1, Height = 20;
        plate.clear();
        if (name.length == 0) return;

        double width = Math.Round(Math.Min(name.textWidth, name.width)) + 2 * Margin;
        plate.beginFill(PlateColour, 0.9);
        plate.drawRoundRect(-width / 2, Top, width, Height, Height, Height);
        plate.endFill();
    }
}
