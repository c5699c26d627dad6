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
    /// <summary>Builds after which a picture that nobody drew is let go, and how often that is looked at.</summary>
    const int ForgetAfter = 900, ForgetEvery = 256;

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

    /// <summary>Now and then lets go of pictures that were not drawn for long.</summary>
    public void EndBuild()
    {
        if (atlas.Stamp % ForgetEvery == 0) Forget(ForgetAfter);
    }

    /// <summary>Lets go of what so many builds did not draw.</summary>
    public void Forget(int builds)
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
