/*
 * Edits the face of the picked speaker, with the pick fields as its working copy. Opening loads
 * them from the line; presets, arrows and switches then change them. Each change ends in
 * updateface2, which writes the whole face into the line and redraws picture, labels and switches.
 * The line is thus up to date before savebt is pressed, which only clicks and finishes.
 */
namespace Plumiver.Game;

/// <summary>A speaker's face on one line: one of 25 feelings, or part by part.</summary>
[Symbol("choooseface_5166"), Members("""
    MovieClip    facebt{1..25} {eyes,eyebrows,mouth,blush,wink}{left,right}bt lookbt shinebt savebt facex selectedx
    TextField    eyesx eyebrowsx mouthx blushx winkx camx highx
    Value        charselect facepick pickeyes pickeyebrows pickmouth pickblush pickwink pickhigh pickcam

    # Kept for scripts that ask: nothing in the game reads them
    MovieClip    c1 eye1 eye2 highlight highlight2 wink2
    """)]
public sealed partial class FaceChooser : SkitPanel
{
    /// <summary>
    /// One past the 25 presets, so that none of them is marked.
    /// </summary>
    const int NoneMarked = 26, Winks = 10;

    /// <summary>The eyes that show feelings.</summary>
    const int FirstEyes = 31, LastEyes = 60;

    /// <summary>
    /// Looked up anew at each use through the side noted in charselect, which therefore has to be
    /// set first.
    /// </summary>
    SkitSpeaker Speaker => Editor.PickedSpeaker(charselect);

    public void frame1() => stop();

    public void frame2()
    {
        charselect = Editor.PickedSide;
        facepick = 0;
        selectedx.gotoAndStop(NoneMarked);
        (pickeyes, pickeyebrows, pickmouth, pickblush, pickwink, pickhigh, pickcam) = Speaker.Face;
        updateface2();
        Wire("savebt lookbt shinebt {eyes,eyebrows,mouth,blush,wink}{left,right}bt facebt{1..25}");
    }

    [Names("facebt{1..25}x")]
    public void Choose(int preset, MouseEvent press)
    {
        Click();
        facepick = preset;
        selectedx.gotoAndStop(preset);
        selectedx.Clip("gogo").gotoAndPlay(EffectFrame.Start);
        updateface();
    }

    /// <summary>Takes the four parts of the preset <c>facepick</c>; wink, gaze and highlights stay.</summary>
    public void updateface()
    {
        // Presets count from 1 and the array from 0. With a number outside the list, such as the 0
        // set on opening, the parts stay as they are.
        if (Place.Among(Feelings.All.Length, facepick) is { } preset)
            (pickeyes, pickeyebrows, pickmouth, pickblush) = Feelings.All[preset - 1];
        updateface2();
    }

    /// <summary>Writes the face into the line, and shows it.</summary>
    public void updateface2()
    {
        // All seven parts are written together, so the fields must be loaded from the speaker
        // before this first runs, or it would overwrite the line's face.
        var face = new SkitFace(pickeyes, pickeyebrows, pickmouth, pickblush, pickwink, pickhigh, pickcam);
        var speaker = Speaker;
        speaker.Face = face;
        Editor.Faces.Show(facex, face);

        eyesx.text = $"Eyes.{pickeyes}";
        eyebrowsx.text = $"Eyebrows.{pickeyebrows}";
        mouthx.text = $"Mouth.{pickmouth}";
        blushx.text = $"Blush.{pickblush}";
        winkx.text = $"Wink.{pickwink}";
        ShowSwitch(lookbt, camx, on: pickcam != SkitFace.Usual);
        // The two switches read in opposite ways: highlights are on at the usual value, the gaze
        // at any other.
        ShowSwitch(shinebt, highx, on: pickhigh == SkitFace.Usual);
    }

    static void ShowSwitch(MovieClip button, TextField label, bool on)
    {
        button.gotoAndStop(on ? SwitchFrame.On : SwitchFrame.Off);
        label.text = on ? "ON" : "OFF";
    }

    /// <summary>
    /// Eyes 1 to 30 are skipped, while 0 stays in the round. Down from 31 gives 30, which becomes
    /// 0; down from 0 gives -1, which becomes 60.
    /// </summary>
    public void eyesleftbtx(MouseEvent press) =>
        Change(out pickeyes, (pickeyes - 1) switch { < 1 => LastEyes, < FirstEyes => 0, var eyes => eyes });

    /// <summary>
    /// The same round upwards: 0 gives 1, which becomes 31, and 60 gives 61, which becomes 0.
    /// </summary>
    public void eyesrightbtx(MouseEvent press) =>
        Change(out pickeyes, (pickeyes.Number + 1) switch { > LastEyes => 0, > 0 and < FirstEyes => FirstEyes, var eyes => eyes });

    public void eyebrowsleftbtx(MouseEvent press) => Step(ref pickeyebrows, -1, game.maxeyebrows);
    public void eyebrowsrightbtx(MouseEvent press) => Step(ref pickeyebrows, 1, game.maxeyebrows);
    public void mouthleftbtx(MouseEvent press) => Step(ref pickmouth, -1, game.maxmouth);
    public void mouthrightbtx(MouseEvent press) => Step(ref pickmouth, 1, game.maxmouth);
    public void blushleftbtx(MouseEvent press) => Step(ref pickblush, -1, game.maxblush);
    public void blushrightbtx(MouseEvent press) => Step(ref pickblush, 1, game.maxblush);

    // upwards the winks go round among themselves
    public void winkleftbtx(MouseEvent press) => Step(ref pickwink, -1, Winks);
    public void winkrightbtx(MouseEvent press) => Change(out pickwink, Wrap(pickwink.Number + 1, Winks));

    public void lookbtx(MouseEvent press) => Change(out pickcam, Toggled(pickcam));
    public void shinebtx(MouseEvent press) => Change(out pickhigh, Toggled(pickhigh));

    /// <summary>
    /// Whatever isn't the usual value goes back to it, so two presses always end on one of the two
    /// known settings.
    /// </summary>
    static int Toggled(Value setting) => setting == SkitFace.Usual ? SkitFace.Unusual : SkitFace.Usual;

    /// <summary>Round and round from 0 to the last.</summary>
    void Step(ref Value part, int by, Value last)
    {
        // The last value belongs to the round: with a last of 10, a step down from 0 gives 10 and
        // a step up from 10 gives 0.
        double next = part.Number + by;
        Change(out part, next < 0 ? last : next > last ? 0 : next);
    }

    /// <summary>
    /// The part is the field itself, so it already holds the new value when updateface2 builds the
    /// face from the fields.
    /// </summary>
    void Change(out Value part, Value to)
    {
        Click();
        part = to;
        updateface2();
    }

    public void savebtx(MouseEvent press)
    {
        Click();
        Finish();
    }
}
