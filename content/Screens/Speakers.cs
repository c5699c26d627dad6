using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The figures that ask and explain, on their feet.</summary>
static class Speakers
{
    public static Drawing Of(string name) => Round(-40, -290, 80, 290, 30, Accent);
}
