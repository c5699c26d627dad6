/*
 * Edits the chosen character in place, with no copy to confirm or cancel. The arrows go through
 * Step, which writes the new number and calls updatestuff to draw the sheet again. An answer
 * button leaves its number in answerpick and opens typea, which stores the typed text under that
 * number and calls updatestuff itself.
 */
namespace Plumiver.Game;

/// <summary>Element, rarity and eight answers of a character, to be changed.</summary>
[Symbol("addinfoo_4937"), Members("""
    MovieClip    answer{1..8} answerbt{1..8} closebt {element,rarity}{left,right}bt elementx rarityx
    AnswerEntry  typea
    TextField    elementname rarityname
    Value        answerpick
    """)]
public sealed partial class ProfileSheet : Screen
{
    const int Answers = 8;

    /// <summary>
    /// The length is also the highest number that Step allows, so a further name needs a further
    /// frame in elementx.
    /// </summary>
    static readonly string[] elements = ["Water", "Wind", "Fire", "Light", "Dark", "Neutral", "Unknown"];
    static readonly string[] rarities = ["1-star", "2-star", "3-star", "4-star", "5-star", "6-star", "7-star", "0-star"];

    public void frame1() => stop();

    public void frame2()
    {
        OnPress(closebt, nameof(closebtx));
        answerpick = 1;
        updatestuff();
        foreach (string stepper in Names.Expand("{element,rarity}{left,right}bt")) OnPress(Clip(stepper), stepper + "x");
        for (int n = 1; n <= Answers; n++) OnPress(answerbt[n], $"answerbt{n}x");
    }

    public void updatestuff()
    {
        var who = game.Chosen;
        Show(elementx, elementname, elements, who.Element);
        Show(rarityx, rarityname, rarities, who.Rarity);
        ShowAnswers(this, game);
    }

    static void Show(MovieClip picture, TextField name, string[] names, Value number)
    {
        picture.gotoAndStop(number);
        name.text = Titles.Of(names, number, name.text).Text!;
    }

    /// <summary>The answers of the character that is dressed.</summary>
    internal static void ShowAnswers(MovieClip sheet, MainTimeline game)
    {
        // Numbers start at 1, and the sheet passed in must have clips answer1 to answer8, each
        // with a field answerx; the finished card has them too.
        for (int n = 1; n <= Answers; n++)
            ProfileTexts.ShowOwn(sheet.Clip($"answer{n}"), "answerx", game.Chosen.Answer(n), game);
    }

    public void elementleftbtx(MouseEvent press) => Step(ref game.Chosen.Element, -1, elements.Length);
    public void elementrightbtx(MouseEvent press) => Step(ref game.Chosen.Element, 1, elements.Length);
    public void rarityleftbtx(MouseEvent press) => Step(ref game.Chosen.Rarity, -1, rarities.Length);
    public void rarityrightbtx(MouseEvent press) => Step(ref game.Chosen.Rarity, 1, rarities.Length);

    /// <summary>
    /// Wraps at both ends of 1 to last: with seven elements, 7 and a step right give 8, which
    /// becomes 1, while 1 and a step left give 0, which becomes 7.
    /// </summary>
    void Step(ref Value what, int by, int last)
    {
        game.PlayClick();
        double next = what.Number + by;
        what = by < 0 && next < 1 ? last : by > 0 && next > last ? 1 : next;
        updatestuff();
    }

    [Names("answerbt{1..8}x")]
    public void Ask(int n, MouseEvent press)
    {
        game.PlayClick();
        // Set before typea opens, since its second frame reads the number to show the matching
        // question.
        answerpick = n;
        typea.gotoAndStop(Panel.Open);
    }

    public void closebtx(MouseEvent press)
    {
        game.PlayClose();
        game.custombox.Features.ProfileTab.updatex();
        gotoAndStop(Panel.Closed);
        ProfileTab.MakeRoom(game, forSheet: false);
    }
}
