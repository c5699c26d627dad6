/*
 * Checks what DialogueWriter produces for all residents, and how the game puts those lines into
 * the fields of the current place. The first tests read the lines directly from one shared set,
 * without starting a game. The last one runs the game and calls updatequestions for one place
 * after another, where the fields left by one place matter to the next.
 */
using Plumiver.Content;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class DialogueTests
{
    /// <summary>
    /// Built once for all tests, with a single writer that takes the residents in order.
    /// </summary>
    static readonly Dialogue[] everybody = [.. Resident.All.Select(new DialogueWriter().For)];

    [Fact]
    public void Everybody_has_83_lines_that_fit_the_speech_box_and_its_font()
    {
        string[] lines = [.. everybody.SelectMany(dialogue => dialogue.Lines.Values.SelectMany(texts => texts))];
        Assert.Equal(108 * 83, lines.Length);
        // The limit is 155 letters. Braces and bars are refused too, so a line with one left in it
        // fails.
        Assert.All(lines, line => Assert.Matches(@"^[^\r\n{}|]{1,155}$", line));
        Assert.All(lines.SelectMany(line => line).Distinct(), letter => Assert.True(Fonts.Has(Fonts.Interface, letter), $"{letter}"));
    }

    [Theory]
    [InlineData("Glass Marble", "a Glass Marble")]
    [InlineData("Apple Slice", "an Apple Slice")]
    [InlineData("Unicorn Lamp", "a Unicorn Lamp")]
    [InlineData("Rain Boots", "a pair of Rain Boots")]
    public void A_wish_reads_as_it_is_spoken(string gift, string wish) => Assert.Equal(wish, GiftList.WithArticle(gift));

    // a letter is typed in each step, and the quiz goes on after so many
    [Fact]
    public void The_lines_of_a_quiz_are_typed_before_it_goes_on()
    {
        foreach (var (kind, steps) in new[] { (LineKind.QuizOpening, 50), (LineKind.Praise, 40), (LineKind.QuizLost, 50), (LineKind.QuizWon, 70) })
            Assert.All(everybody.SelectMany(dialogue => dialogue.Lines[kind]), line => Assert.True(line.Length < steps, line));
    }

    [Fact]
    public void Every_question_has_one_right_answer_and_it_stays_the_same()
    {
        // A second writer takes the people from last to first, and the outer Reverse restores the
        // order for the pairing. Answers that depended on who was written before would differ.
        foreach (var (dialogue, again) in everybody.Zip(Resident.All.Reverse().Select(new DialogueWriter().For).Reverse()))
        {
            Assert.Equal(dialogue.Lines[LineKind.Answer], again.Lines[LineKind.Answer]);
            for (int question = 0; question < ChatAction.QuizLength; question++)
            {
                string[] choices = [.. LineKind.Choices.Select(kind => dialogue.Lines[kind][question])];
                // The first choice counts as the right one. Only a repeat of it is refused, not
                // two equal wrong choices.
                Assert.DoesNotContain(choices[0], choices[1..]);
                Assert.All(choices, choice => Assert.InRange(choice.Length, 1, 64));
            }
        }
    }

    [Fact]
    public void No_two_people_are_alike()
    {
        // Facts are sorted before they are joined, so the same facts in another order still count
        // as alike.
        Assert.Equal(108, everybody.DistinctBy(dialogue => string.Concat(dialogue.Lines[LineKind.Fact].Order())).Count());
        Assert.Equal(108, Resident.All.DistinctBy(who => who.OwnLine).Count());
        // Exactly one pair shares a name, the people 67 and 103.
        Assert.Equal([67, 103], Resident.All.GroupBy(who => who.Name).Where(same => same.Count() > 1).SelectMany(same => same).Select(who => who.Number));
    }

    [Fact]
    public void A_place_writes_the_records_of_its_people_and_empty_ones_keep_them_or_get_placeholders()
    {
        using var game = LifeGame.Enter();
        (Value Place, string People)[] walk =
            [(121, "43 87 44 88"), ("122", "71 53 44 88"), (138, "71 53 44 88"), (203, "1 1 8 2"), (124, "46 90 47 91"), (13.5, "1 1 8 2")];
        // The order of the walk matters. Place 122 has one person, so slot 2 keeps 44 88 from 121,
        // and 138 has nobody and keeps both slots. The numbers 203 and 13.5 are no places and
        // bring the placeholders 1 1 8 2.
        foreach (var (place, people) in walk)
        {
            game["lifemap"] = place;
            game.Call("updatequestions");
            Assert.Equal(people, game.Values("npcpresetx1 npcorderx1 npcpresetx2 npcorderx2"));
        }
        Assert.Equal("TalkMsg5 Wrong7 Answer10 AreYouReadyForQuiz", game.Values("npctalk5x1 npcb3x7x2 npcask10x2 npcquizx1"));
        // There are 108 people, so 109 and 150 get the placeholder name and place 1.
        Assert.Equal("201 Name 1", game.Values("travelnpc24 namenpc109 travelnpc150"));

        game["lifemap"] = 124;
        game.Call("updatequestions");
        game.Call("gotoAndStop", 56);
        // Going to frame 56 puts the placeholders back in slot 1 only; slot 2 still holds person
        // 91 of place 124.
        Assert.Equal("1 IntroMsg1 91", game.Values("npcorderx1 npcmsg1x1 npcorderx2"));
    }
}
