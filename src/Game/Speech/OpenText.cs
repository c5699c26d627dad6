namespace Plumiver.Game;

/// <summary>Words that only a button keeps. As long as their field shows, every save takes them as if it had been pressed.</summary>
sealed record OpenText(TextField Field, Action<string> Keep)
{
    public void Collect()
    {
        if (Field.FindStage() != null) Keep(Field.text);
    }
}

partial class MainTimeline
{
    /// <summary>What the player is writing, or wrote last.</summary>
    internal OpenText? OpenText { get; set; }
}
