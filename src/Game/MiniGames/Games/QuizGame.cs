namespace Plumiver.Game;

/// <summary>Game 1: sums against the clock, with four answers to choose from. Every fifth question makes it harder.</summary>
sealed class QuizGame(MainTimeline game) : MiniGame(game, GameRules.Quiz, nameof(minigameloop1))
{
    /// <summary>What <c>startgame</c> holds from the first question on.</summary>
    const int Asking = 3;

    // what submitgo holds
    const int Open = 1, Answered = 2, Right = 3, Wrong = 4, TooSlow = 5;

    const int Answers = 4, QuestionsInTier = 5, PauseSteps = 60;

    /// <summary>A kind of question, with the lowest and the highest of each of its numbers.</summary>
    sealed record Kind(char Sign, (int From, int To) First, (int From, int To) Second)
    {
        public int Solve(int a, int b) => Sign switch { '+' => a + b, '-' => a - b, _ => a * b };
    }

    static readonly Kind[] mixed = [new('+', (1, 50), (1, 50)), new('-', (36, 65), (1, 30)), new('x', (1, 12), (1, 12))];

    /// <summary>By difficulty: the steps that a question may take, and its kind. Without one, any of the mixed kinds comes.</summary>
    static readonly (int Steps, Kind? Kind)[] tiers =
    [
        (120, new('+', (1, 10), (1, 10))), (115, mixed[0]),
        (110, new('-', (21, 40), (1, 20))), (105, mixed[1]),
        (100, new('x', (1, 10), (1, 10))), (100, mixed[2]),
        (95, null), (90, null), (85, null), (80, null), (75, null),
    ];

    protected override void SetUp()
    {
        SetPace();
        game.gamequestions = game.gameanswer = game.wrongtimer = 0;
        game.add[1] = game.add[2] = game.randomlast = 1;
        game.submitgo = Open;
        game.vari = Dice.Roll(Answers);
        game.correctanswer = Flag.No;
        updatemini1();

        for (int button = 1; button <= Answers; button++)
        {
            Label(button).text = "";
            OnPress(game.calc.Clip($"answerbt{button}"), $"answerbt{button}d");
        }
    }

    public void minigameloop1(Event e)
    {
        if (IsRunning)
        {
            game.startgame = Asking;
            updatemini1();
        }

        if (game.startgame == Asking)
        {
            // an answer stops the clock, also in its last step
            if (game.submitgo == Open && --game.timer < 1) Fail("Too slow!", TooSlow);
            if (IsLost)
            {
                game.disablecalc.gotoAndStop(SwitchFrame.On);
                game.gameconfirmx.gotoAndStop(Panel.Closed);
                HandOver(RoundResults.Resting);
            }
        }

        if (game.submitgo == Right) GoOn();
        else if (game.submitgo >= Wrong && --game.wrongtimer < 1)
        {
            game.queltmascot.Clip("head").gotoAndStop(Mood.Plain);
            game.disablecalc.gotoAndStop(SwitchFrame.Off);
            GoOn();
        }

        game.timerbar.Clip("timebar").scaleX = game.timer / game.maxtimer;
    }

    void GoOn()
    {
        game.submitgo = Open;
        updatemini1();
    }

    [Names("answerbt{1..4}d")]
    public void Answer(int button, MouseEvent press)
    {
        if (game.startgame != Asking || game.submitgo != Open) return;

        game.correctanswer = Flag.Of(game.vari == button);
        game.submitgo = Answered;
        updatemini1();
    }

    /// <summary>Does what is due: bids the player wait, asks a question, or judges its answer.</summary>
    public void updatemini1()
    {
        if (game.startgame == RoundState.Waiting) Say("Get Ready!");
        if (game.startgame != Asking) return;

        if (game.submitgo == Open) Ask();
        else if (game.submitgo == Answered) Judge();
    }

    void Ask()
    {
        game.gamequestions++;
        game.difficulty = Math.Min((game.gamequestions.Int - 1) / QuestionsInTier + 1, tiers.Length);
        var (steps, kind) = tiers[game.difficulty.Int - 1];
        if (kind == null)
        {
            game.randomlast = Dice.Roll(mixed.Length);
            kind = mixed[game.randomlast.Int - 1];
        }

        game.add[1] = Dice.Between(kind.First.From, kind.First.To);
        game.add[2] = Dice.Between(kind.Second.From, kind.Second.To);
        game.gameanswer = kind.Solve(game.add[1].Int, game.add[2].Int);
        Say($"{game.add[1]}{kind.Sign}{game.add[2]}=?");
        answervariation();
        game.timer = game.maxtimer = steps;
    }

    /// <summary>Puts the answer on any button. The others miss it by one or two more with each place, so the four always rise.</summary>
    public void answervariation()
    {
        game.vari = Dice.Roll(Answers);
        for (int button = 1; button <= Answers; button++)
        {
            int places = button - game.vari.Int, least = places > 0 ? 2 * places - 1 : 2 * places;
            Label(button).text = (game.gameanswer + (places == 0 ? 0 : Dice.Between(least, least + 1))).ToString();
        }
    }

    void Judge()
    {
        if (game.correctanswer != Flag.Yes)
        {
            Play(game.wrongsfx);
            Fail($"Wrong! It was {game.gameanswer}", Wrong);
            return;
        }

        game.correctwrong.gotoAndPlay("correct");
        PlayLoud(game.correctsfx);
        round.Score();
        game.submitgo = Right;
    }

    void Fail(string words, int state)
    {
        game.queltmascot.Clip("head").gotoAndStop(Mood.Hurt);
        game.correctwrong.gotoAndPlay("wrong");
        Say(words);
        round.LoseLife();
        game.disablecalc.gotoAndStop(SwitchFrame.On);
        game.wrongtimer = PauseSteps;
        game.submitgo = state;
    }

    void Say(string words) => game.mathchat.Text("txt").text = words;
    TextField Label(int button) => game.calc.Clip($"answer{button}").Text("txt");
}
