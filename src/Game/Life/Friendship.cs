namespace Plumiver.Game;

/// <summary>How well the player gets on with one of the town's people.</summary>
/// <param name="person">The number of a <see cref="Resident"/>.</param>
readonly struct Friendship(MainTimeline game, Value person)
{
    /// <summary>From 1 to 20, as <see cref="PlayerLevel.updatelevel"/> last worked it out.</summary>
    public Value Level => game.ulevel[person];

    public bool PassedQuiz => game.qc[person] == Flag.Yes;

    public void PassQuiz() => game.qc[person] = Flag.Yes;
    public void Gain(Value affection) => game.xp[person] += affection;

    /// <summary>Writes the level into a clip's text <c>friendlvlx</c>, and fills its <c>xpbar</c> as far as the way to the next is gone.</summary>
    public void ShowOn(MovieClip clip)
    {
        clip.Text("friendlvlx").text = $"Friend Lv.{Level}";
        clip.Clip("xpbar").scaleX = (game.xp[person].Number - game.xphigh[person].Number) / game.xpneed[person].Number;
    }
}
