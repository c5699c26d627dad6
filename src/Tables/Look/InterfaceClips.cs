namespace Plumiver.Tables;

/// <summary>The clips of the main timeline that make up the interface.</summary>
static class InterfaceClips
{
    /// <summary>Whether a clip takes the colours of the theme, and whether its background takes a skin.</summary>
    static readonly (string Name, bool Tinted, bool Skinned)[] all =
    [
        // title, home and options
        ("leftbar",             true,  true),
        ("rightbar",            true,  true),
        ("topbar",              true,  true),
        ("otherbts",            true,  true),
        ("custombox",           true,  true),
        ("bottombar",           true,  true),
        ("faceopen",            true,  true),
        ("tutorialgo",          true,  true),
        ("studioban",           true,  true),
        ("resetdata",           true,  true),
        ("numshow",             true,  false),
        ("myprogo",             true,  false),
        ("bgscenego",           true,  false),
        ("termsopen",           true,  false),

        // studio
        ("topscene",            true,  true),
        ("botx",                true,  true),
        ("posesgo",             true,  true),
        ("propsgo",             true,  true),
        ("editmodego",          true,  true),
        ("savesgo",             false, true),
        ("chatscenego",         false, true),

        // life mode, prizes and games
        ("lifebts",             true,  true),
        ("morloscreen",         false, true),
        ("allgames",            false, true),

        // panels of the features
        ("gpeEditor",           true,  false),
        ("gpePreviewControls",  true,  false),
        ("gchPNGBlushImport",   true,  false),
        ("gchLayerExportPanel", true,  false),
    ];

    public static readonly string[]
        Tinted = [.. all.Where(clip => clip.Tinted).Select(clip => clip.Name)],
        Skinned = [.. all.Where(clip => clip.Skinned).Select(clip => clip.Name)];
}
