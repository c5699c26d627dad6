namespace Plumiver.Tables;

/// <summary>The full names of the clips' classes, under which timelines and scripts know them.</summary>
static class ClipNames
{
    /// <summary>The one clip that is exported under a name of its own.</summary>
    public const string PortalFade = "fadeanni";

    public static string Linkage(string clip) => clip == PortalFade ? clip : MovieClip.LinkagePrefix + clip;
}
