/*
 * Builds a sheet for each kind of title from one page layout, with the press areas laid over the
 * choices by a second grid of the same measures.
 */
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>Thirty-five relationships, characters or jobs.</summary>
static class TitlePicker
{
    /// <summary>
    /// Thirty-five titles fill seven rows, the last from 368 to 414; an eighth would start at 419
    /// and run past the sheet's lower edge at 424.
    /// </summary>
    static Frame Page(string title, string[] titles) =>
    [
        ProfileTab.BoxVeil,
        El("sheet", 259, 0, 600, 424),
        Awning(259, 0, 600),
        Label(title, 275, 34, 19),
        .. Grid(titles.Length, 5, 266, 62, 116, 51, (x, y, n) => Choice(titles[n]).At(x, y)),
        // one and the same buttons on all three pages
        .. Grid(titles.Length, 5, 266, 62, 116, 51, (x, y, n) => Area($"relationbt{n + 1}", x, y, 110, 46).Keep()),
        Named("closebt", close, 801, 14).Keep(),
        .. Unused("randombt"),
    ];

    // long titles take two lines
    static Drawing Choice(string title) => Drawing.Stack(
        El("button", 0, 0, 110, 46),
        Text(title.Length > 11 ? title.Replace(' ', '\n') : title, 55, 22, 11.5f, Ink, room: 82, lines: 14));

    /// <summary>
    /// Has to stand above Clip: static fields are set in textual order, and Page reads this one
    /// while Clip is built.
    /// </summary>
    static readonly Clip close = new(El("close", 0, 0, 42, 42));

    /// <summary>
    /// The kinds stand in another order than in ProfileTab.Titles, where the relation comes last.
    /// </summary>
    public static readonly Clip Clip = new("rellationshipsthing_4934")
    {
        [1] = [],
        [2] = Page("Relation", Titles.Relationships),
        [3] = Page("Character", Titles.Traits),
        [4] = Page("Job", Titles.Jobs),
    };
}
