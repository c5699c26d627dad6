using Plumiver.Engine;

namespace Plumiver.Player;

/// <summary>A texture that was made for something on the stage.</summary>
abstract class CachedTexture
{
    public Texture? Texture;

    /// <summary>The build that drew it last.</summary>
    public int LastUsed;
}

/// <summary>Textures by what they were made for, kept for as long as builds draw them.</summary>
sealed class TextureCache<TOwner, TEntry>(ShapeAtlas atlas) : IDisposable
    where TOwner : notnull
    where TEntry : CachedTexture, new()
{
    readonly Dictionary<TOwner, TEntry> entries = [];

    public int Count => entries.Count;

    /// <summary>The texture to draw for an owner; the first time, it has no texture yet.</summary>
    public TEntry this[TOwner owner]
    {
        get
        {
            if (!entries.TryGetValue(owner, out var entry)) entries[owner] = entry = new();
            entry.LastUsed = atlas.Stamp;
            return entry;
        }
    }

    /// <summary>Lets go of what no build from this one on has drawn.</summary>
    public void ForgetBefore(int stamp)
    {
        foreach (var (owner, entry) in entries)
        {
            if (entry.LastUsed >= stamp) continue;

            entry.Texture?.Dispose();
            entries.Remove(owner);
        }
    }

    public void Dispose()
    {
        foreach (var entry in entries.Values) entry.Texture?.Dispose();
        entries.Clear();
    }
}
