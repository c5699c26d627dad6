namespace Plumiver.Content;

/// <summary>Classes of the library that no screen places and no code makes. Their clips are empty, and as long as their scripts need.</summary>
static class Unplaced
{
    const string Classes = """
        chchehehs_4964 customm2_4847 eehhahe_4862 enendretdy_5215 fafsef_4966 headvornel_5282 levlllreq_4967 newssbanner_4861
        presnesitn_4843 righthiaror_5370 socialicons_5376 travellbtf_5369
        """;

    public static IEnumerable<Clip> Clips =>
        Player.Names.Expand(Classes).Select(name => new Clip(name, GameClasses.All[name].Frames) { [1] = [] });
}
