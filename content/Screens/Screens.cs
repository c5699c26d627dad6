namespace Plumiver.Content;

/// <summary>
/// All screens. To add one, copy a file beside this one, describe its frames and children, and place it in <see cref="MainTimeline"/>
/// or on the clip that opens it.
/// A file's own clip stands last in it: static fields are set from top to bottom, and it needs the others.
/// </summary>
static class Screens
{
    public static void AddTo(Movie movie) => movie.Add(
        MainTimeline.Clip,
        PartRow.ColourButton);    // the game makes more of these itself
}
