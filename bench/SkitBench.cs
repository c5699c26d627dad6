using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Bench;

/// <summary>The skit maker: the next line of a playback, a page of the editor, and the skit's way to and from the save.</summary>
static class SkitBench
{
    static void Run()
    {
        using var played = new PlayedGame();
        var game = played.Timeline;
        game.gotoAndStop("home");
        played.Step(60);
        double redraw = Measure.Time("reference: the character at home drawn anew", game.updatechar);

        game.gotoAndStop("gotomaker");
        var skit = game.Skit.Document;
        Write(skit);
        var editor = (SkitEditor)game.getChildAt(0);
        Compare("turning a page of the editor", () => editor.rightbtx(null!), redraw);

        var entries = Enumerable.Range(0, 3205).ToDictionary(n => $"skitbubblecolor1m{n}", n => (Value)n);
        double copying = Measure.Time("reference: a dictionary of 3,205 entries copied, entry by entry", () =>
        {
            var copy = new Dictionary<string, Value>(entries.Count);
            foreach (var (key, value) in entries) copy[key] = value;
        });
        Compare("storing the skit", skit.Store, copying);
        Compare("loading the skit", skit.Load, copying);

        game.Skit.Play(firstLine: 1, withTitle: false);
        Compare("next line, same shot, two speakers", NextLine, redraw);

        double placing = Measure.Time("reference: two figures placed", () =>
        {
            game.chars.gotoAndStop(SkitStage.EmptyFrame);
            game.chars.gotoAndStop(1);
        });
        for (int line = 1; line <= SkitDocument.Lines; line++) skit[line].Speaker(1).Set(SkitField.Shot, line);
        Compare("next line, new shot (to that and two redraws)", NextLine, placing + 2 * redraw);

        void NextLine()
        {
            game.part = game.part.Int % SkitDocument.Lines + 1;
            game.Skit.Playback.updatemakerskit();
        }
    }

    /// <summary>A talk of two, in which pose, face and words change on every line.</summary>
    static void Write(SkitDocument skit)
    {
        for (int line = 1; line <= SkitDocument.Lines; line++)
            for (int side = 1; side <= 2; side++)
            {
                var speaker = skit[line].Speaker(side);
                var (eyes, eyebrows, mouth, blush) = SkitFace.Presets[(line * 3 + side) % SkitFace.Presets.Length];
                speaker.Set(SkitField.Slot, side);
                speaker.Set(SkitField.Pose, line + side);
                speaker.Face = speaker.Face with { Eyes = eyes, Eyebrows = eyebrows, Mouth = mouth, Blush = blush };
                speaker.Said = speaker.Said with { Text = line % 2 == side % 2 ? $"This is what I have to say on line {line}." : "" };
            }
    }

    static void Compare(string name, Action action, double reference) =>
        Console.WriteLine($"    {Measure.Time(name, action) / reference:0.00} times the reference");
}
