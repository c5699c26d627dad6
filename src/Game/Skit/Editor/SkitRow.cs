namespace Plumiver.Game;

/// <summary>One line in the editor, in small pictures. Its two frames are the two fonts; the editor listens to its buttons.</summary>
[Symbol("skithcatboxes_5148"), Members("""
    MovieClip    scenebt bgbt leftbt rightbt chatbt{1..2} posebt{1..2} facebt{1..2} copybt upbt downbt
    MovieClip    bgx bubble{1..2} facex{1..2}
    Mannequin    posex{1..2}
    TextField    skitnum chat{1..2}
    """)]
public sealed partial class SkitRow : Screen
{
    public ShotThumbnail scenepick;
    [Names("char{1..2}")] public readonly MovieClip[] portraits = new MovieClip[2];

    public void frame1() => stop();

    internal void Show(SkitLine line, SkitEditor editor)
    {
        gotoAndStop(game.o[Counter.Font]);
        skitnum.text = $"#{line.Number}";
        scenepick.Show(line.Shot, line);
        bgx.gotoAndStop(line.Background);

        for (int side = 1; side <= 2; side++)
        {
            var speaker = line.Speaker(side);
            ShowText(side, speaker.Said, side == 1 ? editor.myFormat : editor.myFormat2);
            posex[side].gotoAndStop(speaker[SkitField.Pose]);
            editor.Faces.Show(facex[side], speaker.Face);
            facex[side].visible = chat[side].visible = bubble[side].visible = posex[side].visible = speaker.Slot != null;
        }
    }

    void ShowText(int side, Utterance said, TextFormat format)
    {
        bubble[side].gotoAndStop(said.Shape);
        bubble[side].Clip("bubblecolor").gotoAndStop(said.BubbleColour);

        ColouredText.Write(chat[side], said.Text, said.TextColour, format);
        SpeechBubble.CentreText(chat[side], bubble[side].y);
    }

    /// <param name="row">Each row has colours of its own on the main timeline.</param>
    internal void ShowPortraits(SkitLine line, int row)
    {
        for (int side = 1; side <= 2; side++)
        {
            int? slot = line.Speaker(side).Slot;
            portraits[side - 1].visible = slot != null;
            if (slot != null) Portrait.Show(game, portraits[side - 1], game.Slot(slot.Value), side == 1 ? $"{row}" : $"x{row}");
        }
    }
}

/// <summary>A shot in small: a frame for each, with two mannequins that have a frame for each way to face.</summary>
[Symbol("scennepicka_5150")]
public sealed partial class ShotThumbnail : MovieClip
{
    public MovieClip bt, char1, char2;

    public void frame1() => stop();

    /// <param name="line">Tells which way the two face.</param>
    internal void Show(Value shot, SkitLine line)
    {
        gotoAndStop(shot);
        char1.gotoAndStop(line.Speaker(1)[SkitField.Facing]);
        char2.gotoAndStop(line.Speaker(2)[SkitField.Facing]);
    }
}
