using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>A character's finished profile, beside the figure.</summary>
static class ProfileCard
{
    static readonly Clip name = PlayerText("charhname_4961", "namex", 0, 0, 330, 30, Align.Left);

    static readonly (string Clip, string Icon, string Label)[] traits =
    [
        ("personalityx", "face", "Character"), ("occupationx", "job", "Job"), ("relationshipx", "heart", "Relation"),
    ];

    public static readonly Clip Clip = new("profdeatl_4960")
    {
        [1] = [],
        [2] =
        [
            El("panel", 320, 5, 525, 490),
            El("well", 334, 19, 497, 94),
            .. Grid(3, 3, 334, 121, 167.5f, 0, (x, y, n) => El("card", x, y, 162, 62)),
            .. Grid(3, 3, 334, 121, 167.5f, 0, (x, y, n) => Icon(traits[n].Icon, x + 24, 151, 26)),
            .. Grid(3, 3, 334, 121, 167.5f, 0, (x, y, n) => Label(traits[n].Label, x + 44, 140, 10, 110)),
            .. Grid(8, 2, 334, 191, 251.5f, 74, (x, y, n) => El("card", x, y, 245.5f, 68)),
            .. Grid(8, 2, 334, 191, 251.5f, 74, (x, y, n) => Text(AnswerSheet.Questions[n], x + 14, y + 19, 11, Accent, Align.Left)),

            Named("namex", name, 354, 52),
            Named("elementx", ProfileParts.Element, 364, 86, 0.8f),
            Named("rarityx", ProfileParts.Stars, 446, 87, 0.8f),
            .. Grid(3, 3, 378, 160, 167.5f, 0, (x, y, n) => Named(traits[n].Clip, ProfileParts.Title(traits[n].Clip), x, y)),
            .. Grid(8, 2, 334, 191, 251.5f, 74, (x, y, n) => Named($"answer{n + 1}", AnswerSheet.Answer, x, y)),
            Button("closebt", El("close", 784, 24, 42, 42)),
        ],
    };
}
