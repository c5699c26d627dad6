namespace Plumiver.Game;

/// <summary>
/// The clips that are hidden, or shown, for the sake of pictures. Their own <c>visible</c> stays with the screens, which
/// may change it meanwhile: when a cover is lifted, what they last wanted shows.
/// </summary>
/// <remarks>Covers are laid anew in each round. Those that are laid again stay as they are, so a resting screen stays at rest.</remarks>
sealed class Covers : AsObject
{
    List<DisplayObject> laid = [], earlier = [];

    public void Hide(DisplayObject? node) => Lay(node, false);
    public void Show(DisplayObject? node) => Lay(node, true);

    void Lay(DisplayObject? node, bool visible)
    {
        if (node == null) return;
        node.VisibleOverride = visible;
        laid.Add(node);
    }

    /// <summary>Lifts what the round before had laid, and this one has not.</summary>
    public void EndRound()
    {
        for (int i = 0; i < earlier.Count; i++)
        {
            bool samePlace = i < laid.Count && laid[i] == earlier[i];
            if (!samePlace && !laid.Contains(earlier[i])) earlier[i].VisibleOverride = null;
        }
        (laid, earlier) = (earlier, laid);
        laid.Clear();
    }

    public void LiftAll()
    {
        EndRound();
        EndRound();
    }
}
