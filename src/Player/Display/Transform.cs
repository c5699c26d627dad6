namespace Plumiver.Player;

/// <summary>A view of one display object's place and colours: reads ask the object, writes change it.</summary>
[Script]
public partial class Transform(DisplayObject owner) : AsObject
{
    public Matrix matrix { get => owner.LocalMatrix(); set => owner.SetMatrixFromScript(value); }
    public ColorTransform colorTransform { get => owner.Tint.Copy(); set => owner.SetColorFromScript(value); }
    public Matrix concatenatedMatrix => owner.WorldMatrix();

    public ColorTransform concatenatedColorTransform
    {
        get
        {
            var result = owner.Tint.Copy();
            for (var above = owner.Parent; above != null; above = above.Parent)
            {
                var outer = above.Tint.Copy();
                outer.concat(result);
                result = outer;
            }
            return result;
        }
    }

    public Rectangle pixelBounds => owner.getBounds(owner.FindStage());

    /// <summary>Whether the object stands exactly so.</summary>
    public bool Matches(Matrix? m) => m != null && owner.IsAt(m.a, m.b, m.c, m.d, m.tx, m.ty);
}
