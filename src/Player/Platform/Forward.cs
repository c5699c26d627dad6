namespace Plumiver.Player;

public partial class Graphics : AsObject;
public partial class BitmapData : AsObject;

/// <summary>Stands in for members on their way; the real ones win by themselves.</summary>
static class Forward
{
    public static void AddBounds(this Graphics g, Matrix m, ref DisplayObject.Box box, bool strokes) { }
    public static bool Hits(this Graphics g, double x, double y) => false;

    extension(Graphics g)
    {
        public Action? Cleared { get => null; set { } }
    }

    extension(BitmapData bitmap)
    {
        public int width => 0;
        public int height => 0;
    }
}
