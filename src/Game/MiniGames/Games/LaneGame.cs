namespace Plumiver.Game;

/// <summary>Game 7: notes fall down six lanes, and the player presses a lane's key as its note crosses the line.</summary>
sealed class LaneGame(MainTimeline game) : MiniGame(game, GameRules.Lanes, nameof(minigameloop7))
{
    // what notego holds of a note
    const int Waiting = 1, Falling = 2;

    const string Letters = "abcdef";
    const int Notes = 5, LanesOfLauncher = 3, HighestDifficulty = 21, Top = -100, Bottom = 470;

    static readonly Tiers<int> speeds = new((30, 10), (60, 11), (90, 12), (120, 13), (150, 14), (180, 15), (200, 16), (Tiers.Beyond, 17));

    /// <summary>A lane's place from the left, the states and clips of its notes, and the clip that shows its verdicts.</summary>
    sealed record Lane(int Index, Family States, MovieClip[] Notes, MovieClip Verdict);

    Lane[] lanes = [];

    /// <summary>By lane, the note that it launches next.</summary>
    [Names("notepick{a,b,c,d,e,f}")] public readonly Value[] NextNotes = new Value[Letters.Length];

    /// <summary>By lane, whether a tap waits for the next step.</summary>
    [Names("notetap{a,b,c,d,e,f}")] public readonly Value[] Taps = new Value[Letters.Length];

    protected override void SetUp()
    {
        SetPace();
        game.gainpoints = game.speed = 10;
        game.timerleft = Dice.Roll(30);
        game.timerright = Dice.Roll(30);

        Family[] states = [game.notegoa, game.notegob, game.notegoc, game.notegod, game.notegoe, game.notegof];
        lanes = [.. states.Select(SetUpLane)];
    }

    Lane SetUpLane(Family states, int index)
    {
        char letter = Letters[index];
        MovieClip[] notes = [.. Enumerable.Range(1, Notes).Select(n => game.musicx.Clip($"note{letter}{n}"))];
        var lane = new Lane(index, states, notes, game.musicx.Clip($"perfect{letter}"));
        for (int n = 1; n <= Notes; n++)
        {
            PutBack(lane, n);
            foreach (string zone in Zones.Names) notes[n - 1].Clip(zone).visible = false;
        }

        NextNotes[index] = 1;
        Taps[index] = Flag.No;
        OnPress(game.notebt[index + 1], $"TapHandler{index + 1}");
        return lane;
    }

    [Names("TapHandler{1..6}")]
    public void Tap(int key, MouseEvent press) => Taps[key - 1] = Flag.Yes;

    public void minigameloop7(Event e)
    {
        game.difficulty = Tiers.ByTens(game.scorex, HighestDifficulty);
        game.speed = speeds[game.scorex];
        if (!IsRunning) return;

        if (--game.timerleft < 1) (game.pickleft, game.timerleft) = Launch(firstLane: 0);
        if (--game.timerright < 1) (game.pickright, game.timerright) = Launch(firstLane: LanesOfLauncher);

        foreach (var lane in lanes)
        {
            for (int n = 1; n <= Notes; n++)
                if (lane.States[n] == Falling) Fall(lane, n);

            // only now: the note on the line may have a higher number than one that has just set off
            Taps[lane.Index] = Flag.No;
        }
        if (IsLost) End();
    }

    /// <summary>Releases a note in one of a launcher's lanes. Answers in which, and the steps until the next.</summary>
    (int Pick, int Wait) Launch(int firstLane)
    {
        int pick = Dice.Roll(LanesOfLauncher), index = firstLane + pick - 1;
        lanes[index].States[NextNotes[index]] = Falling;
        NextNotes[index] = Next(NextNotes[index], Notes);
        return (pick, Dice.Between(10, 39 - game.difficulty.Int));
    }

    void Fall(Lane lane, int n)
    {
        var note = lane.Notes[n - 1];
        note.y += game.speed.Number;

        var zone = Taps[lane.Index] == Flag.Yes ? Zones.Meeting(note, game.musicx.Clip("hitter")) : Zone.None;
        if (zone == Zone.None && note.y <= Bottom) return;

        if (zone != Zone.None) Taps[lane.Index] = Flag.No;
        lane.Verdict.y = zone == Zone.None ? Bottom : note.y;
        PutBack(lane, n);

        if (zone == Zone.Inner) Reward("perfect", game.giftbestsfx, 3);
        else if (zone == Zone.Middle) Reward("good", game.giftmidsfx, 1);
        else
        {
            lane.Verdict.gotoAndPlay("miss");
            round.LoseLife();
        }

        void Reward(string verdict, Sound sound, int points)
        {
            lane.Verdict.gotoAndPlay(verdict);
            PlayLoud(sound);
            round.Score(points);
        }
    }

    static void PutBack(Lane lane, int n)
    {
        lane.States[n] = Waiting;
        lane.Notes[n - 1].y = Top;
    }
}
