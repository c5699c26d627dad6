namespace Plumiver.Content;

/// <summary>The figures that ask and explain, on their feet.</summary>
static class Speakers
{
    public static Drawing Of(string name) => Figure.Shared.Dressed(name);
}
