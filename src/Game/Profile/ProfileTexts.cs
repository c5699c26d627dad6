using System.Globalization;

namespace Plumiver.Game;

/// <summary>Texts of a profile: each stands in a clip, which has a field for every way to set it.</summary>
static class ProfileTexts
{
    // frames of a title's clip
    const int OneLine = 1, TwoLines = 2;

    /// <summary>Shows what a player has typed, in the font of the player's choice: a frame for each.</summary>
    public static void ShowOwn(MovieClip holder, string field, Value text, MainTimeline game)
    {
        holder.gotoAndStop(game.o[Counter.Font]);
        holder.Text(field).text = text.Text!;
    }

    /// <summary>Character, job and relationship of the figure on the home screen.</summary>
    public static void ShowTitles(MovieClip sheet, MainTimeline game)
    {
        ShowTitle(sheet, "personalityx", game.currenttrait);
        ShowTitle(sheet, "occupationx", game.currentjob);
        ShowTitle(sheet, "relationshipx", game.currentrelationship);
    }

    /// <summary>A title that takes two lines has a frame of its own, with another field.</summary>
    static void ShowTitle(MovieClip sheet, string name, Value title)
    {
        var holder = sheet.Clip(name);
        var field = Write();
        holder.gotoAndStop(field.numLines == 2 ? TwoLines : OneLine);
        Write();

        TextField Write()
        {
            var field = holder.Text(name);
            field.text = title.Text!;
            return field;
        }
    }

    /// <summary>A name on a small tile. One that is too long ends in dots, and not in half a letter.</summary>
    public static void ShowShortened(TextField field, string name)
    {
        const double Gutters = 4;
        field.text = name;
        int[] starts = StringInfo.ParseCombiningCharacters(name);
        for (int kept = starts.Length - 1; kept > 0 && field.textWidth > field.FieldW - Gutters; kept--)
            field.text = name[..starts[kept]].TrimEnd() + "...";
    }
}
