/*
 * Runs waves of five notes as a small state machine held in startgame: StartWave places the spots,
 * a pause follows, then MoveNotes moves one note at a time until all five are judged and the next
 * wave is due. The button's handler leaves a tap in tapnote, and the loop takes it up in its next
 * step. Judge turns the zone met into points or a lost life, and the score in turn sets the speed.
 * When no life is left, the loop ends the game.
 */
namespace Plumiver.Game;

/// <summary>Game 4: in each wave five notes set off one after the other, and the player taps as each crosses its spot.</summary>
sealed class RhythmGame(MainTimeline game) : MiniGame(game, GameRules.Rhythm, nameof(minigameloop4))
{
    // what startgame holds in the course of a wave
    const int WaveStarts = RoundState.Running, Pause = 3, NotesMove = 4;

    const int Notes = 5, PauseSteps = 10, FirstStart = -25, Start = -100, TooLate = 625;

    /// <summary>Degrees that the disc turns for each pixel of a note.</summary>
    const double DiscTurn = 1.2;

    /// <summary>
    /// A score of 10 still gives 13, while 11 falls into the second row and gives 20.
    /// </summary>
    static readonly Tiers<int> speeds = new(
        (10, 13), (20, 20), (30, 21), (40, 22), (50, 23), (60, 24), (70, 25), (80, 26), (90, 27), (100, 28),
        (110, 29), (120, 30), (130, 31), (140, 32), (150, 33), (160, 34), (170, 35), (180, 36), (190, 37), (200, 38),
        (300, 40), (400, 42), (500, 44), (Tiers.Beyond, 46));

    protected override void SetUp()
    {
        SetPace(timer: 0, longest: 13);
        game.gainpoints = game.speed = 10;
        game.phantomwave = game.onnote = 1;
        game.tapnote = Flag.No;
        ShowWave();

        for (int n = 1; n <= Notes; n++)
        {
            // Just the first wave sets off from here; Judge sends each note back to Start, further
            // left.
            game.hitnote[n].x = FirstStart;
            game.hitspot[n].visible = false;
            game.perfect[n].mouseEnabled = false;
        }
        OnPress(game.tapbt.Clip("tapbt"), nameof(tapbtxa));
    }

    public void tapbtxa(MouseEvent press)
    {
        // Taps before the notes move are dropped, so none can wait through the pause and spoil the
        // first note.
        if (game.startgame == NotesMove) game.tapnote = Flag.Yes;
    }

    public void minigameloop4(Event e)
    {
        game.speed = speeds[game.scorex];
        game.tapbt.Clip("disc").rotation += game.speed * DiscTurn;

        // each state is seen by those below it in the same step
        if (game.startgame == WaveStarts) StartWave();
        // StartWave sets the timer to 10 and this line counts in the same step, so the notes move
        // from the tenth step on, that of StartWave included.
        if (game.startgame == Pause && --game.timer < 1)
        {
            game.startgame = NotesMove;
            game.timer = PauseSteps;
        }
        if (game.startgame == NotesMove) MoveNotes();
        // Comes last because MoveNotes may just have asked for a new wave; End overrides that with
        // Waiting.
        if (IsLost) End();
    }

    void ShowWave() => game.wavex.text = game.phantomwave.ToString();

    void StartWave()
    {
        ShowWave();
        game.refreshx.gotoAndPlay(FadeFrame.Start);
        for (int n = 1; n <= Notes; n++)
        {
            game.rndmax[n] = Dice.Between(130, 499);
            game.hitspot[n].x = game.rndmax[n].Number;
            game.hitspot[n].visible = true;
        }
        game.onnote = 1;
        game.timer = PauseSteps;
        game.startgame = Pause;
    }

    /// <summary>
    /// Returns while the current note is still on its way, so the lines after the loop run only
    /// once the fifth is judged. A step judges at most one note: Judge clears the tap, and the next
    /// note is still far from TooLate.
    /// </summary>
    void MoveNotes()
    {
        // a note sets off in the step in which the one before it is judged
        for (; game.onnote <= Notes; game.onnote++)
        {
            int n = game.onnote.Int;
            game.hitnote[n].x += game.speed.Number;

            bool tapped = game.tapnote == Flag.Yes;
            if (!tapped && game.hitnote[n].x <= TooLate) return;
            // A tap that meets no zone is a miss, just like a note that has run past TooLate.
            Judge(n, tapped ? Zones.Meeting(game.hitnote[n], HitBox(game.hitspot[n])) : Zone.None);
        }

        game.phantomwave++;
        game.startgame = WaveStarts;
    }

    void Judge(int n, Zone zone)
    {
        var (verdict, sound, points) = zone switch
        {
            Zone.Inner => ("perfect", game.giftbestsfx, 3),
            Zone.Middle => ("great", game.giftmidsfx, 2),
            Zone.Outer => ("good", game.giftgoodsfx, 1),
            _ => ("miss", game.misssfx, 0),
        };
        PlayLoud(sound);
        if (points > 0) round.Score(points);
        else round.LoseLife();

        MovieClip note = game.hitnote[n], label = game.perfect[n];
        label.x = note.x;
        label.y = note.y;
        label.gotoAndPlay(verdict);

        // The label has to copy the note's place before this sends the note back.
        note.x = Start;
        game.hitspot[n].visible = false;
        game.tapnote = Flag.No;
    }
}
