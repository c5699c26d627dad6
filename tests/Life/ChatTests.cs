/*
 * Plays chats in life mode by taps and steps, and checks affection, stamina, gems, the quiz, gifts
 * and saving. Each test enters the town through LifeGame, which sets the given fields before the
 * fade, and then reads results by path from the main timeline. A number after xp or qc is a
 * person's and one after c an item's, while the x1 or x2 that ends names such as npctalk5x2 is the
 * slot where the person stands. The tests that answer questions share Answer, which first steps
 * until a question is open, so calls to it can follow each other directly.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class ChatTests
{
    const string Chat = "npcchatgo.";
    /// <summary>
    /// Affection from which the quiz is open, given 50 stamina: its lock is on frame 1 at 1499 and
    /// on frame 3 at 1500.
    /// </summary>
    const int LevelFive = 1500;

    [Fact]
    public void A_talk_is_typed_letter_by_letter_earns_affection_and_is_kept_when_the_window_closes()
    {
        using var game = LifeGame.Enter(("staminax", 100));
        game.OpenChat(slot: 2);
        Assert.Equal(game["namenpc2"], game[Chat + "chatbox.namex.text"]);

        game.Tap(Chat + "bts.talkbt");
        int affection = game["xp2"].Int, typed = game[Chat + "chatbox.chatx.length"].Int;
        Assert.InRange(affection, 4, 9);
        // A talk costs 2 stamina, so 100 becomes 98. The gain goes to person 2 alone, and xp1
        // stays 0.
        Assert.Equal($"+{affection} 98 0", game.Values("npcchatgo.chatbox.affx.affx.affx.text staminax xp1"));
        Assert.Contains(game[Chat + "cchat"].ToString(), Enumerable.Range(1, 5).Select(line => game.Values($"npctalk{line}x2")));

        // One letter is added in each step, so five steps add five to the length read after the
        // tap. The mouth is on frame 180 while the line is typed, and returns to the person's own
        // npcmouth2 within three steps of its end.
        game.Step(5);
        Assert.Equal($"{typed + 5} 180", game.Values("chatbox.chatx.length npc.char.head.head.mouth.currentFrame", Chat));
        game.WaitForLine();
        game.Step(3);
        Assert.Equal(game["npcmouth2"], game[Chat + "npc.char.head.head.mouth.currentFrame"]);
        game.KeepPicture("life-02-chat");

        // The chat is still open here, so the affection must outlast a restart without a tap on
        // closebt.
        game.Restart();
        game.GoHome();
        Assert.Equal(affection, game["xp2"].Int);
    }

    [Fact]
    public void Actions_are_locked_by_level_first_and_then_by_stamina()
    {
        // In the rows, lock frame 1 means too little affection, 2 enough affection but too little
        // stamina, and 3 open. With 100 affection and 2 stamina the result is 3 2 1 1: talking
        // costs 2 and is open, asking needs 3 and lacks one, and the other two wait for 300 and
        // 1500 affection whatever the stamina.
        using var game = LifeGame.Chatting();
        (int Affection, int Stamina, string Locks)[] rows =
        [
            (0, 1, "2 1 1 1 true"), (0, 2, "3 1 1 1 true"), (100, 2, "3 2 1 1 true"), (100, 3, "3 3 1 1 true"), (300, 4, "3 3 2 1 true"),
            (300, 9, "3 3 3 1 true"), (1499, 50, "3 3 3 1 false"), (1500, 49, "3 3 3 2 false"), (1500, 50, "3 3 3 3 false"),
        ];
        foreach (var (affection, stamina, locks) in rows)
        {
            game["xp1"] = affection;
            game["staminax"] = stamina;
            game.Call(Chat + "checkstamina");
            Assert.Equal(locks, game.Values("bts.{talk,ask,gift,quiz}x.lockx.currentFrame morlobt.visible", Chat));
        }

        // The last row left 1500 affection, so only stamina is short. The handler is called
        // directly, past the lock on its button, and must refuse by itself.
        game["staminax"] = 2;
        game.Call(Chat + "checkstamina");
        game.Call(Chat + "askbtx", Value.Null);
        Assert.Equal("1500 2", game.Values("xp1 staminax"));
    }

    [Fact]
    public void A_new_level_pays_gems_once_however_far_it_rose()
    {
        using var game = LifeGame.Chatting(("xp1", 299));
        // Affection jumps here without an action, so nothing is paid until the next tap. That tap
        // finds the new level and pays 40, and neither the second tap nor reopening the chat may
        // pay again.
        game["xp1"] = 699;
        game.Tap(Chat + "bts.askbt");
        game.Tap(Chat + "bts.talkbt");
        Assert.Equal("40", game.Values("o1"));
        Assert.Equal("+40 Friend Lv.4 2 1", game.Values("hearts.gemx.gemsx.text chatbox.friendlvlx.text starsx.star{1,3}.currentFrame", Chat));

        game.Tap(Chat + "closebt");
        game.OpenChat();
        Assert.Equal("40", game.Values("o1"));
    }

    /// <summary>
    /// Gives a right or a wrong answer to the open question. The right text is read from the record
    /// of slot 1, so the chat must be with the first person of the place.
    /// </summary>
    static void Answer(TestGame game, bool right)
    {
        game.StepUntil(() => game[Chat + "quizgo"] == QuizStep.Asking);
        Value answer = game[$"npcanswer{game[Chat + "quizquestion"]}x1"];
        // The comparison runs from the left: whether the button's text is the answer, and then
        // whether that equals what is wanted. For a wrong answer this finds the first button with
        // another text.
        int button = Enumerable.Range(1, 4).First(n => game[$"{Chat}answersx.answer{n}.answerx.text"] == answer == right);
        game.Tap($"{Chat}answersx.answer{button}.answerbt");
        Assert.Equal(right ? 2 : 3, game[$"{Chat}answersx.answer{button}.bgx.currentFrame"].Int);
    }

    // the people of the last three places ask for a final blank, for one letter among many, and for accents
    [Theory]
    [InlineData(1, 1)]
    [InlineData(84, 7)]
    [InlineData(190, 108)]
    [InlineData(202, 100)]
    public void Two_wrong_answers_and_ten_right_ones_light_the_second_star(int place, int person)
    {
        using var game = LifeGame.Chatting(("lifemap", place), ($"xp{person}", LevelFive));
        game.Tap(Chat + "bts.quizbt");
        // The game starts with 200 stamina and the quiz takes 50. It also hides closebt.
        Assert.Equal("150 false", game.Values("staminax npcchatgo.closebt.visible"));

        HashSet<int> rightButtons = [];
        for (int question = 1; question <= 10; question++)
        {
            // Two wrong answers are the most a quiz survives, as the third ends it. Each is
            // followed by the right one, so ten right answers are still given.
            if (question is 1 or 7) Answer(game, right: false);
            if (question == 7 && place == 1)
            {
                game.WaitForLine();
                game.KeepPicture("life-03-quiz");
            }
            Answer(game, right: true);
            rightButtons.Add(game[Chat + "selectedx"].Int);

            // while the praise shows, nothing more is taken
            game.Tap(Chat + "answersx.answer1.answerbt");
        }
        game.StepUntil(() => game[Chat + "bts.visible"].Truth);

        Assert.Equal($"{LevelFive + 600} 2 2", game.Values($"xp{person} qc{person} npcchatgo.starsx.star2.currentFrame"));
        // Had the right answer been on the same button ten times, the set would hold one number.
        Assert.True(rightButtons.Count > 1);
    }

    [Fact]
    public void The_third_wrong_answer_ends_the_quiz_and_the_next_one_starts_afresh()
    {
        using var game = LifeGame.Chatting(("xp1", LevelFive));
        game.Tap(Chat + "bts.quizbt");
        Answer(game, right: true);
        for (int i = 0; i < 3; i++) Answer(game, right: false);
        Assert.Equal(game["npcwrongx1"], game[Chat + "cchat"]);

        // The closing line has fewer than 50 letters, which DialogueTests checks, so it is fully
        // typed when the buttons return.
        game.Step(50);
        Assert.Equal("true false 1", game.Values("bts.visible answersx.visible starsx.star2.currentFrame", Chat));
        game.Tap(Chat + "bts.quizbt");
        Answer(game, right: false);
        // The wrongs frame is one more than the count of wrong answers, so 2 shows that the three
        // from the lost quiz are gone.
        Assert.Equal("1 2", game.Values("quizquestion wrongs.wrongs.currentFrame", Chat));
    }

    [Theory]
    [InlineData(91, 100)]
    [InlineData(92, 50)]
    [InlineData(11, 20)]
    [InlineData(127, 500)]
    public void A_gift_earns_by_its_stars_and_twice_that_from_the_favourite_cell(int item, int affection)
    {
        using var game = LifeGame.Chatting(("xp1", LevelFive), ($"c{item}", 3));
        game.Tap(Chat + "bts.giftbt");
        // A page holds 20 gifts and the first one is open. Item 91 takes four taps and is cell 11,
        // the favourite, so it earns 100 where its neighbour 92 earns 50.
        for (int page = 1; page <= (item - 1) / 20; page++) game.Tap(Chat + "giftsgo.rightbt");
        game.Tap($"{Chat}giftsgo.giftx{(item - 1) % 20 + 1}.giftbt");
        Assert.Equal("195", game.Values("staminax"));
        if (item == 91)
        {
            game.WaitForLine();
            game.KeepPicture("life-04-gifts");
        }

        game.Step(24);    // a save rests for a moment before it is written
        game.Kill();
        game.GoHome();
        Assert.Equal($"{LevelFive + affection} 2", game.Values($"xp1 c{item}"));
    }

    [Fact]
    public void The_affection_gained_rises_clear_of_gifts_and_answers()
    {
        using var game = LifeGame.Chatting(("xp1", LevelFive), ("c1", 1));
        game.Tap(Chat + "bts.giftbt");
        game.Tap(Chat + "giftsgo.giftx1.giftbt");
        game.Step(18);

        var gain = BoundsOf("chatbox.affx");
        Assert.InRange(gain.y, 0, 500);
        Assert.All(["giftsgo", "answersx.answer4.answerbt"], panel => Assert.False(gain.intersects(BoundsOf(panel))));

        Rectangle BoundsOf(string path) => game[Chat + path].As<DisplayObject>()!.getBounds(game.Stage);
    }

    [Fact]
    public void The_doors_make_room_for_a_chat_and_only_those_of_the_place_come_back()
    {
        const string Doors = "box.{left,mid,right}portal.visible";
        using var game = LifeGame.Chatting();
        Assert.Equal("false false false", game.Values(Doors));
        game.Tap(Chat + "closebt");
        Assert.Equal("true false true", game.Values(Doors));
    }

    [Fact]
    public void A_gift_needs_the_item_and_five_stamina()
    {
        using var game = LifeGame.Chatting(("xp1", LevelFive), ("c1", 1), ("c2", 1), ("staminax", 10));
        game.Tap(Chat + "bts.giftbt");
        game.Tap(Chat + "giftsgo.giftx1.giftbt");
        // The handler is called directly because the lock now covers the cell. The 5 stamina left
        // would pay for another gift, so only the missing item can stop it.
        game.Call(Chat + "giftsgo.giftx1x", Value.Null);
        Assert.Equal("0 5 true", game.Values("c1 staminax npcchatgo.giftsgo.lockx1.visible"));

        // One less than a gift costs: item 2 is kept, and the 10 affection is from the first gift.
        game["staminax"] = 4;
        game.Tap(Chat + "giftsgo.giftx2.giftbt");
        Assert.Equal($"1 {LevelFive + 10}", game.Values("c2 xp1"));

        game.Tap(Chat + "giftsgo.closebt");
        game.Tap(Chat + "closebt");
        Assert.Equal("true true true", game.Values("char.visible npc{1,2}.visible"));
    }

    [Fact]
    public void The_stamina_that_a_quiz_costs_is_saved_though_nothing_else_has_changed()
    {
        using var game = LifeGame.Chatting(("xp1", LevelFive), ("staminax", 100));
        // Saving first leaves the quiz's stamina as the only change that can cause the next save.
        game.Call("savex");
        game.Tap(Chat + "bts.quizbt");
        game.Restart();
        game.StepUntil(() => game["mapx"] == Map.Title);
        Assert.Equal(50, game["staminax"].Int);
    }

    // a loop that stayed would fail in every step, and the game would report that
    [Theory]
    [InlineData("topbar.gembt")]
    [InlineData("npcchatgo.morlobt")]
    public void Leaving_in_the_middle_of_a_quiz_ends_its_loops(string button)
    {
        // The quiz leaves 5 of the 55 stamina, low enough for morlobt to be shown, which the
        // second row taps.
        using var game = LifeGame.Chatting(("xp1", LevelFive), ("staminax", 55));
        // The window is held by reference so that its timer can still be read after the game has
        // moved to the prizes.
        var chat = game["npcchatgo"].As<ChatWindow>()!;
        game.Tap(Chat + "bts.quizbt");
        game.Tap(button);
        int timer = chat.timer.Int;
        game.Step(60);
        Assert.Equal(Map.Prizes, game["mapx"].Int);
        Assert.Equal(timer, chat.timer.Int);
    }

    [Theory]
    [InlineData(385, false)]
    [InlineData(386, true)]
    public void The_players_animation_plays_in_the_chat(int stance, bool holdsSomething)
    {
        using var game = LifeGame.Enter(("stance1", stance), ("weapon1", 0));
        game.Tap("npc1.hitbox");
        Assert.Equal($"pose{stance - 300} true", game.Values("currentLabel isPlaying", Chat + "char.char."));
        Assert.Equal(holdsSomething, game[Chat + "char.char.weapon.visible"].Truth);
    }

    [Fact]
    public void A_long_line_is_typed_with_the_breaks_that_it_has_when_it_is_whole()
    {
        using var game = LifeGame.Chatting();
        var field = game[Chat + "chatbox.chatx"].As<TextField>()!;
        // Thirteen words of 11 letters and 12 spaces make 155 letters, the longest line that
        // DialogueTests allows.
        string line = string.Join(' ', Enumerable.Repeat("marshmallow", 13));
        field.text = line;
        string first = field.getLineText(0);
        Assert.True(field.numLines > 1 && field.textHeight < field.height);

        MainTimeline.Current.Typewriter.Type(field, line, msPerLetter: 10);
        // The two extra steps type the break and the first letter of the second line. Without a
        // break set in advance, the start of that word would first appear on the line above.
        game.Step(first.Length + 2);
        Assert.Equal(first + "\rm", field.text);
    }
}
