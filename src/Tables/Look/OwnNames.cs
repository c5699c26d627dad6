namespace Plumiver.Tables;

/// <summary>
/// What features look for in the movie, and no script does: what the title's pictures are painted over, and panels for the theme.
/// A capital letter keeps these names apart from the scripts' own.
/// </summary>
static class OwnNames
{
    public const string TitleSky = "TitleSky", TitleLogo = "TitleLogo", TitleStart = "TitleStart", GameCard = "GameCard";
}
