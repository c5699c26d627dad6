namespace Plumiver.Player;

partial class Graphics
{
    /// <summary>Pixels a unit for which kept curves are flattened when the stage shows them.</summary>
    const double StageZoom = 2;

    /// <summary>What was drawn, in painting order.</summary>
    public readonly List<Item> Items = [];

    /// <summary>A point of the drawing, in its own coordinates.</summary>
    public readonly record struct Pt(float X, float Y);

    /// <summary>A plain colour, a gradient when it has <see cref="Colors"/>, or a bitmap when it has <see cref="Image"/>.</summary>
    public sealed class Paint
    {
        /// <summary>0xRRGGBB; the top byte doesn't count.</summary>
        public uint Color;
        public float Alpha = 1;

        public bool Radial;
        public uint[] Colors = [];
        public float[] Alphas = [], Ratios = [];
        public Matrix? Grad;

        public BitmapData? Image;
        public Matrix? ImageMatrix;
        public bool Smooth;
    }

    /// <summary>One fill or one stroke: a paint and the polylines that it covers.</summary>
    public sealed class Item(Paint fill)
    {
        public readonly Paint Fill = fill;

        /// <summary>The curves themselves, where they were kept; their polylines are then made only for whoever asks.</summary>
        public GraphicsPath? Curves;
        public bool NonZero;

        public List<List<Pt>> Paths => field ??= Curves?.Flatten(StageZoom).ConvertAll(line => line.ConvertAll(p => p.ToPt())) ?? [];

        public bool IsStroke;
        public float Thickness;
        public string Caps = "round", Joints = "round";

        /// <summary>How far a line reaches to either side: it is never thinner than one unit.</summary>
        internal float Reach => Math.Max(Thickness, 1) / 2;
    }

    public bool IsEmpty => Items.Count == 0;

    /// <summary>The same drawing, whatever becomes of this one.</summary>
    /// <param name="image">What to paint with in place of a bitmap.</param>
    internal Graphics Copy(Func<BitmapData?, BitmapData?> image)
    {
        var copy = new Graphics();
        foreach (var item in Items)
        {
            var paint = item.Fill;
            if (paint.Image != null)
                paint = new() { Image = image(paint.Image), ImageMatrix = paint.ImageMatrix, Smooth = paint.Smooth, Alpha = paint.Alpha, Color = paint.Color };
            Item same = new(paint)
            {
                Curves = item.Curves, NonZero = item.NonZero,
                IsStroke = item.IsStroke, Thickness = item.Thickness, Caps = item.Caps, Joints = item.Joints,
            };
            if (item.Curves == null) same.Paths.AddRange(item.Paths.Select(path => new List<Pt>(path)));
            copy.Items.Add(same);
        }
        return copy;
    }

    /// <summary>Whether only bitmaps on four corners were drawn: the renderer shows those without rasterising.</summary>
    public bool OnlyPictureQuads
    {
        get
        {
            foreach (var item in Items)
            {
                if (item.IsStroke || item.Fill.Image == null || item.Paths.Count != 1) return false;
                var path = item.Paths[0];
                if (path.Count != 4 && (path.Count != 5 || path[0] != path[4])) return false;
            }
            return Items.Count > 0;
        }
    }
}
