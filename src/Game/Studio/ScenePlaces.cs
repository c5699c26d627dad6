namespace Plumiver.Game;

/// <summary>The places of the scene's characters, or those of its props: what both have, by their numbers from 1.</summary>
sealed class ScenePlaces(Family<MovieClip> holders, Family x, Family y, Family step, Family flip)
{
    const int AsDrawn = 1, Mirrored = 2;

    public int Count => holders.Last;
    public Family X => x;
    public Family Y => y;

    /// <summary>The numbers of their <see cref="ScaleStep"/>s.</summary>
    public Family Step => step;

    public MovieClip Holder(int n) => holders[n];

    public bool IsMirrored(int n) => flip[n] == Mirrored;
    public void Mirror(int n, bool mirrored) => flip[n] = mirrored ? Mirrored : AsDrawn;
    public void Flip(int n) => Mirror(n, flip[n] == AsDrawn);

    public void Resize(int n, int by) => step[n] = Screen.Wrap(step[n] + by, ScaleStep.All.Length);

    /// <summary>A number that names no step leaves the text as it is.</summary>
    public static void ShowStep(TextField field, Value number)
    {
        if (ScaleStep.Find(number) is { } size) field.text = size.Label;
    }

    /// <summary>Puts the holder where its place says, in its size.</summary>
    public void Show(int n)
    {
        var holder = holders[n];
        holder.x = x[n].Number;
        holder.y = y[n].Number;
        if (ScaleStep.Find(step[n]) is { } size) holder.scaleX = holder.scaleY = size.Scale;
    }
}
