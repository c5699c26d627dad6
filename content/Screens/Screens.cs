namespace Plumiver.Content;

/// <summary>
/// All screens. To add one, copy a file beside this one, describe its frames and children, and place it in <see cref="MainTimeline"/>
/// or on the clip that opens it.
/// </summary>
static class Screens
{
    public static void AddTo(Movie movie) => movie.Add(
        MainTimeline.Clip,
        PartRow.ColourButton);    // the game makes more of these itself
}
