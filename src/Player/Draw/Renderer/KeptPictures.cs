using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>A picture that was made for something on the stage.</summary>
abstract class KeptPicture
{
    public Texture? Texture;

    /// <summary>The build that drew it last.</summary>
    public int LastUsed;
}

/// <summary>Pictures by what they were made for, kept for as long as builds draw them.</summary>
sealed class KeptPictures<TOwner, TPicture>(ShapeAtlas atlas) : IDisposable
    where TOwner : notnull
    where TPicture : KeptPicture, new()
{
    /// <summary>A picture that nobody drew for so many builds is let go.</summary>
    const int ForgetAfterBuilds = 900;

    readonly Dictionary<TOwner, TPicture> pictures = [];

    public int Count => pictures.Count;

    /// <summary>The picture to draw for an owner; the first time, it has no texture yet.</summary>
    public TPicture this[TOwner owner]
    {
        get
        {
            if (!pictures.TryGetValue(owner, out var picture)) pictures[owner] = picture = new();
            picture.LastUsed = atlas.Stamp;
            return picture;
        }
    }

    /// <summary>Lets go of what so many builds did not draw.</summary>
    public void ForgetUnused(int builds = ForgetAfterBuilds)
    {
        foreach (var (owner, picture) in pictures)
        {
            if (atlas.Stamp - picture.LastUsed <= builds) continue;

            picture.Texture?.Dispose();
            pictures.Remove(owner);
        }
    }

    public void Dispose()
    {
        foreach (var picture in pictures.Values) picture.Texture?.Dispose();
        pictures.Clear();
    }
}
