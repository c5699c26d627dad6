/*
 * Runs the quiz as a set of steps kept in quizgo. AdvanceQuiz does the work of the current step,
 * while updatequiz and ChooseAnswer store a new step before they call updatechat. Pauses go
 * through Wait, which has quizloopx count timer down on the stage's enterFrame and then complete
 * the quiz, end it or show the next question. EndQuiz rewinds the state and takes the chat back to
 * its greeting.
 */
namespace Plumiver.Game;

/// <summary>What <c>quizgo</c> holds.</summary>
static class QuizStep
{
    /// <summary>"Judging" also lasts through the pauses after the opening line and after the last wrong answer.</summary>
    public const int NotRunning = 1, Judging = 2, Asking = 3, BetweenQuestions = 4, AllAnswered = 5;
}

// The quiz: ten questions in order, and it is lost with the third wrong answer.
[Members("""
    TextField    answerx{1..4}          # off the stage, to count the lines of each answer
    Value        quizgo quizquestion timer getwrong
    Value        wrongtimes             # one more than the wrong answers so far, and the frame of their marks
    Value        randomanswer{1..4}     # the buttons of the right answer and of the three wrong ones
    Value        correctanswer selectedx
    """)]
partial class ChatWindow
{
    const int Answers = 4, MostWrong = 3;
    const int AnswerAffection = 10, QuizAffection = 500;

    // in steps, whether or not the line is typed by then
    const int ShortPause = 40, Pause = 50, LongPause = 70;

    /// <summary>The text of the answer that was chosen.</summary>
    [Names("answerx")] public Value ChosenAnswer;

    /// <summary>
    /// Set after a win as well as after the third wrong answer; it tells quizloopx to end the quiz
    /// once the pause is over.
    /// </summary>
    bool QuizIsOver { get => getwrong != Flag.No; set => getwrong = Flag.Of(value); }

    AnswerButton AnswerButton(Value number) => answersx.Child<AnswerButton>($"answer{number}");

    void ResetQuiz()
    {
        Rewind();
        timer = selectedx = 1;
        for (int choice = 1; choice <= Answers; choice++) randomanswer[choice] = 1;
        correctanswer = ChosenAnswer = "";
    }

    void Rewind()
    {
        quizgo = QuizStep.NotRunning;
        quizquestion = wrongtimes = 1;
        QuizIsOver = false;
    }

    /// <summary>
    /// BetweenQuestions has no case, so a call during that pause does nothing and the timer brings
    /// the next question.
    /// </summary>
    void AdvanceQuiz()
    {
        switch (quizgo.Int)
        {
            case QuizStep.NotRunning: StartQuiz(); break;
            case QuizStep.Judging when ChosenAnswer == correctanswer: Praise(); break;
            case QuizStep.Judging: CountWrongAnswer(); break;
            case QuizStep.Asking: Say(LineKind.Question, quizquestion.Int); break;
            case QuizStep.AllAnswered: CompleteQuiz(); break;
        }
    }

    void StartQuiz()
    {
        ShowActions(false);
        wrongs.visible = true;
        wrongs.Clip("wrongs").gotoAndStop(1);
        wrongs.Clip("corrects").gotoAndStop(1);

        Say(LineKind.QuizOpening);
        Charge(ChatAction.Quiz);
        game.savex();
        // Judging keeps ChooseAnswer shut during the pause. QuizIsOver is still false, so
        // quizloopx goes on to updatequiz.
        Wait(Pause, QuizStep.Judging);
    }

    /// <summary>Shows the next question, with its answers in a new order.</summary>
    public void updatequiz()
    {
        // Each button is used once: from 1, 2, 3, 4 a roll of 2 takes button 2, and the same roll
        // then takes button 3 from 1, 3, 4.
        List<int> free = [.. Enumerable.Range(1, Answers)];
        foreach (var (index, choice) in LineKind.Choices.Index())
        {
            int button = free[Dice.Roll(free.Count) - 1];
            free.Remove(button);
            randomanswer[index + 1] = button;
            AnswerButton(button).Show(LineOf(choice, quizquestion.Int).ToString(), answerx[button]);
        }

        answersx.visible = true;
        // AdvanceQuiz compares texts, not button numbers, so this must be the very line that the
        // right button shows.
        correctanswer = LineOf(LineKind.Answer, quizquestion.Int);
        quizgo = QuizStep.Asking;
        updatechat();
    }

    [Names("answer{1..4}x")]
    public void ChooseAnswer(int button, MouseEvent press)
    {
        // The first press moves quizgo on to Judging, so further presses are dropped until a
        // question is open again.
        if (quizgo != QuizStep.Asking) return;

        game.PlayClick(dialog: true);
        ChosenAnswer = AnswerButton(button).answerx.text;
        selectedx = button;
        quizgo = QuizStep.Judging;
        updatechat();
    }

    void Praise()
    {
        Play(game.correctsfx);
        SayAny(LineKind.Praise);
        Award(AnswerAffection);
        AnswerButton(selectedx).Mark(AnswerMark.Right);

        if (quizquestion >= ChatAction.QuizLength) Wait(Pause, QuizStep.AllAnswered);
        else
        {
            quizquestion += 1;
            Wait(ShortPause, QuizStep.BetweenQuestions);
        }
        // The frame is one more than the right answers: the first moves 1 to 2. The tenth leaves
        // it at 10, until CompleteQuiz shows 11.
        wrongs.Clip("corrects").gotoAndStop(quizquestion);
    }

    void CountWrongAnswer()
    {
        Play(game.wrongsfx);
        wrongtimes += 1;
        wrongs.Clip("wrongs").gotoAndStop(wrongtimes);
        AnswerButton(selectedx).Mark(AnswerMark.Wrong);

        // The count starts at 1, so the third wrong answer makes it 4, the first value above
        // MostWrong.
        if (wrongtimes > MostWrong)
        {
            QuizIsOver = true;
            Say(LineKind.QuizLost);
            Wait(Pause, QuizStep.Judging);
        }
        else
        {
            // the question stays as it is, for another try
            quizgo = QuizStep.Asking;
            dontupdate = Flag.Yes;
        }
    }

    void CompleteQuiz()
    {
        Play(game.quizcompletesfx);
        Friendship.PassQuiz();
        Award(QuizAffection);
        answersx.visible = false;
        wrongs.Clip("corrects").gotoAndStop(ChatAction.QuizLength + 1);

        QuizIsOver = true;
        Say(LineKind.QuizWon);
        Wait(LongPause, QuizStep.NotRunning);
    }

    void Wait(int steps, int meanwhile)
    {
        timer = steps;
        quizgo = meanwhile;
        On(stage!, "enterFrame", nameof(quizloopx));
    }

    public void quizloopx(Event e)
    {
        timer -= 1;
        if (timer >= 1) return;

        // The listener goes first, because what follows can call Wait again and needs its new
        // listener to stay.
        Off(stage!, "enterFrame", nameof(quizloopx));
        // This comes before the other two: QuizIsOver is not set yet, and updatequiz would ask the
        // tenth question again.
        if (quizgo == QuizStep.AllAnswered) updatechat();
        else if (QuizIsOver) EndQuiz();
        else updatequiz();
    }

    void EndQuiz()
    {
        answersx.visible = wrongs.visible = false;
        ShowActions(true);
        Rewind();
        starttalk = ChatAction.Greeting;
        updatechat();
    }
}
