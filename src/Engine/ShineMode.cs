namespace Plumiver.Engine;

/// <summary>How a glow or shadow meets its image.</summary>
public enum ShineMode
{
    /// <summary>Behind the image.</summary>
    Under,

    /// <summary>Behind the image, which is not drawn itself.</summary>
    Alone,

    /// <summary>Only where the image is not.</summary>
    Knockout,

    /// <summary>On the image, from its edges inwards.</summary>
    Inner,

    /// <summary>As <see cref="Inner"/>, without the image.</summary>
    InnerKnockout,
}
