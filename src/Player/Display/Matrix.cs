/*
 * Holds an affine map in six public doubles that are changed in place. Concat does the composing:
 * concat, rotate and scale hand it a second map, which acts after the one already held, and setTo
 * stores the result. Mapping points, ToLocal and ToMat only read the fields.
 */
namespace Plumiver.Player;

/// <summary>An affine map: (x, y) goes to (a·x + c·y + tx, b·x + d·y + ty).</summary>
[Script]
public partial class Matrix(double a = 1, double b = 0, double c = 0, double d = 1, double tx = 0, double ty = 0) : AsObject
{
    // a gradient is drawn in a square of this size before its matrix stretches it
    const double GradientSquare = 1638.4;

    public double a = a, b = b, c = c, d = d, tx = tx, ty = ty;

    public void identity() => setTo(1, 0, 0, 1);

    public void setTo(double a = 0, double b = 0, double c = 0, double d = 0, double tx = 0, double ty = 0) =>
        (this.a, this.b, this.c, this.d, this.tx, this.ty) = (a, b, c, d, tx, ty);

    public Matrix clone() => new(a, b, c, d, tx, ty);

    /// <summary>Lets the other map follow this one.</summary>
    public void concat(Matrix m) => Concat(m.a, m.b, m.c, m.d, m.tx, m.ty);

    /// <summary>
    /// All six results are computed from the old fields before setTo assigns any, so a map can be
    /// concatenated with itself. The translation passes through the new map too: scaling by 2 turns
    /// a tx of 10 into 20.
    /// </summary>
    internal void Concat(double ma, double mb, double mc, double md, double mx, double my) => setTo(
        ma * a + mc * b, mb * a + md * b,
        ma * c + mc * d, mb * c + md * d,
        ma * tx + mc * ty + mx, mb * tx + md * ty + my);

    public void invert()
    {
        double det = a * d - b * c;
        if (det == 0)
        {
            // Without an inverse, the linear part becomes zero and the translation is merely
            // negated; Mat.Inverse gives the identity instead.
            setTo(0, 0, 0, 0, -tx, -ty);
            return;
        }

        double ia = d / det, ib = -b / det, ic = -c / det, id = a / det;
        setTo(ia, ib, ic, id, -(ia * tx + ic * ty), -(ib * tx + id * ty));
    }

    public void rotate(double angle = 0)
    {
        double cos = Math.Cos(angle), sin = Math.Sin(angle);
        Concat(cos, sin, -sin, cos, 0, 0);
    }

    public void scale(double sx = 0, double sy = 0) => Concat(sx, 0, 0, sy, 0, 0);
    public void translate(double dx = 0, double dy = 0) => (tx, ty) = (tx + dx, ty + dy);

    public Point transformPoint(Point p) => new(a * p.x + c * p.y + tx, b * p.x + d * p.y + ty);
    public Point deltaTransformPoint(Point p) => new(a * p.x + c * p.y, b * p.x + d * p.y);

    public void createBox(double scaleX = 0, double scaleY = 0, double rotation = 0, double tx = 0, double ty = 0)
    {
        double cos = Math.Cos(rotation), sin = Math.Sin(rotation);
        // Turns first and scales second, so unequal scales act along the outer axes: a quarter
        // turn with scales 2 and 3 sends (1, 0) to (0, 3).
        setTo(cos * scaleX, sin * scaleY, -sin * scaleX, cos * scaleY, tx, ty);
    }

    /// <summary>
    /// The square is centred on the origin, hence the half sizes: with width 200, no rotation and
    /// tx 0, x from -819.2 to 819.2 lands on 0 to 200.
    /// </summary>
    public void createGradientBox(double width = 0, double height = 0, double rotation = 0, double tx = 0, double ty = 0) =>
        createBox(width / GradientSquare, height / GradientSquare, rotation, width / 2 + tx, height / 2 + ty);

    /// <summary>Maps a point back; a flat matrix gives NaN, which hits nothing.</summary>
    public (double X, double Y) ToLocal(double x, double y) => Unmap(a, b, c, d, tx, ty, x, y);

    internal static (double X, double Y) Unmap(double a, double b, double c, double d, double tx, double ty, double x, double y)
    {
        double det = a * d - b * c;
        if (det == 0) return (double.NaN, double.NaN);
        return ((d * (x - tx) - c * (y - ty)) / det, (a * (y - ty) - b * (x - tx)) / det);
    }

    public Mat ToMat() => new((float)a, (float)b, (float)c, (float)d, (float)tx, (float)ty);

    public override string toString() =>
        $"(a={Numbers.Text(a)}, b={Numbers.Text(b)}, c={Numbers.Text(c)}, d={Numbers.Text(d)}, tx={Numbers.Text(tx)}, ty={Numbers.Text(ty)})";
}
