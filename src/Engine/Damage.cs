using System.Numerics;
using System.Runtime.InteropServices;

namespace Plumiver.Engine;

/// <summary>
/// Finds the parts of the window in which a scene differs from the one before. Each tile of the window gets a hash of
/// the polygons that touch it, in their order; where that has changed, the tile must be drawn again.
/// </summary>
sealed class Damage
{
    const int Tile = 16;

    /// <summary>The whole mesh is drawn once for each box, so tiles this near share one, and there are only a few.</summary>
    const int Near = 2 * Tile, MostBoxes = 6;

    readonly List<Box> boxes = [];
    ulong[] shown = [], tiles = [];
    int columns;

    /// <summary>Compares with the scene of the last call. The answer holds until the next one.</summary>
    public List<Box> Find(Scene? scene, int width, int height)
    {
        columns = (width + Tile - 1) / Tile;
        int count = columns * ((height + Tile - 1) / Tile);
        (shown, tiles) = (tiles, shown);
        if (tiles.Length != count) (shown, tiles) = (new ulong[count], new ulong[count]);

        Array.Fill(tiles, Mix(1, (uint)HashCode.Combine(width, height, scene?.View, scene?.Area, scene?.Background)));
        if (scene != null) Hash(scene.Mesh, scene.View, width, height);

        boxes.Clear();
        for (int i = 0; i < count; i++)
            if (tiles[i] != shown[i]) Add(Box.Of(new(i % columns * Tile, i / columns * Tile, Tile, Tile), width, height));
        return boxes;
    }

    void Hash(Mesh mesh, in Matrix3x2 view, int width, int height)
    {
        for (int i = 0; i < mesh.Polygons; i++)
        {
            var corners = mesh.CornersOf(i, out var surface);
            Vector2 least = new(float.MaxValue), most = new(float.MinValue);
            foreach (ref readonly var corner in corners)
            {
                var pixel = Vector2.Transform(new(corner.X, corner.Y), view);
                (least, most) = (Vector2.Min(least, pixel), Vector2.Max(most, pixel));
            }
            if (!(most.X > 0 && most.Y > 0 && least.X < width && least.Y < height)) continue;

            ulong hash = Of(surface);
            foreach (ulong word in MemoryMarshal.Cast<Vertex, ulong>(corners)) hash = Mix(hash, word);

            int left = (int)Math.Max(0, least.X) / Tile, right = (int)Math.Min(width - 1, most.X) / Tile;
            int top = (int)Math.Max(0, least.Y) / Tile, bottom = (int)Math.Min(height - 1, most.Y) / Tile;
            for (int row = top; row <= bottom; row++)
                foreach (ref ulong tile in tiles.AsSpan(row * columns + left, right - left + 1)) tile = Mix(tile, hash);
        }
    }

    static ulong Of(in Surface surface)
    {
        ulong hash = Mix(Mix(0, surface.Texture.Version), (ulong)surface.Filter << 8 | (uint)surface.Wrap);
        return surface.Mask is { } mask ? Mix(Mix(hash, mask.Texture.Version), (uint)HashCode.Combine(mask.U, mask.V)) : hash;
    }

    static ulong Mix(ulong hash, ulong word) => (BitOperations.RotateLeft(hash, 29) ^ word) * 0x9E3779B97F4A7C15;

    void Add(Box box)
    {
        // a box that has grown may reach others
        for (int i = boxes.Count - 1; i >= 0; i--)
        {
            if (Gap(boxes[i], box) > Near) continue;
            box = box.With(boxes[i]);
            boxes.RemoveAt(i);
            i = boxes.Count;
        }

        if (boxes.Count < MostBoxes)
        {
            boxes.Add(box);
            return;
        }
        int nearest = 0;
        for (int i = 1; i < boxes.Count; i++)
            if (Gap(boxes[i], box) < Gap(boxes[nearest], box)) nearest = i;
        box = box.With(boxes[nearest]);
        boxes.RemoveAt(nearest);
        Add(box);
    }

    static int Gap(Box a, Box b) =>
        Math.Max(Math.Max(a.X - b.X - b.Width, b.X - a.X - a.Width), Math.Max(a.Y - b.Y - b.Height, b.Y - a.Y - a.Height));
}
