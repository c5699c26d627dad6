namespace Plumiver.Player;

partial class Stage
{
    /// <summary>For changes that are taken back before the next frame is rendered: until this is disposed, none asks for a new one.</summary>
    public static UnseenChanges Unseen() => new(State.Dirty, State.Changes);

    public readonly ref struct UnseenChanges(bool dirty, long changes)
    {
        public void Dispose()
        {
            State.Dirty = dirty;
            State.Changes = changes;
        }
    }
}
