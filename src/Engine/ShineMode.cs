namespace Plumiver.Engine;

/// <summary>How a glow or shadow meets its picture.</summary>
public enum ShineMode
{
    /// <summary>Behind the picture.</summary>
    Under,

    /// <summary>Behind the picture, which is not drawn itself.</summary>
    Alone,

    /// <summary>Only where the picture is not.</summary>
    Knockout,

    /// <summary>On the picture, from its edges inwards.</summary>
    Inner,

    /// <summary>As <see cref="Inner"/>, without the picture.</summary>
    InnerKnockout,
}
