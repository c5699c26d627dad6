namespace Plumiver.Engine;

public enum Align { Left, Centre }

/// <summary>How overlay text looks. Sizes are in pixels of the window.</summary>
public readonly record struct TextStyle(float Size, Colour Colour, bool Bold = false, Align Align = Align.Left, bool Middle = false);

/// <summary>
/// Notices over the scene, drawn anew every frame, in pixels of the window. It brings its own font (Latin and
/// Cyrillic), since it must work when the game's data does not.
/// </summary>
public sealed class Overlay
{
    internal Overlay(Gpu gpu, Window window, InputQueue input) => throw new NotImplementedException();

    public int Width { get; }
    public int Height { get; }

    public void Fill(Area area, Colour colour) => throw new NotImplementedException();

    /// <summary>Stretches the texture over the area.</summary>
    public void Draw(Texture texture, Area area, float alpha = 1) => throw new NotImplementedException();

    /// <summary>Scales the texture to cover the area and crops what sticks out.</summary>
    public void Cover(Texture texture, Area area, float alpha = 1) => throw new NotImplementedException();

    /// <summary>Text wrapped to the area's width; <see cref="TextStyle.Middle"/> centres it in the height too.</summary>
    public void Text(string text, Area area, TextStyle style) => throw new NotImplementedException();

    /// <summary>How high the text is when wrapped to a width.</summary>
    public float Measure(string text, float width, TextStyle style) => throw new NotImplementedException();

    /// <summary>Text that the wheel or a drag scrolls. Returns the new position, to be passed next time.</summary>
    public float ScrollText(string text, Area area, TextStyle style, float scroll) => throw new NotImplementedException();

    /// <summary>True in the frame in which the player lets go of it.</summary>
    public bool Button(string label, Area area, float size) => throw new NotImplementedException();
}
