/*
 * Works through the profile tab: names, titles, answers, element and rarity, and the masking of
 * rude words with its strikes and the ban that follows. Open starts a game on that tab, and Type
 * fills in an entry that a tap has opened before. The strikes are counted in o14, the time of the
 * ban runs in o15 and the number of bans stands in o16. Tests of what is kept wait for the save,
 * kill the game and read the name again after the restart.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class ProfileTests
{
    static TestGame Open() => ButtonTests.At(Tab.Profile);

    /// <summary>
    /// The entry must already be open. Frame 1 afterwards shows that saving has closed it.
    /// </summary>
    static void Type(TestGame game, string entry, string text)
    {
        game.Type(text);
        game.Tap(entry + ".savebt");
        Assert.Equal(1, game[entry + ".currentFrame"]);
    }

    [Fact]
    public void A_typed_name_is_shown_everywhere_and_kept()
    {
        using var game = Open();
        game.Tap("custombox.namebt");
        Type(game, "custombox.typename", "Zoë Мира");
        Assert.Equal("Zoë Мира", game["custombox.namex.namex.text"].Text);

        game.Tap("custombox.namebt");
        // Text that was typed but cancelled must leave the saved name as it was.
        game.Type("not this");
        game.Tap("custombox.typename.cancelbt");
        Assert.Equal("Zoë Мира", game["namex1"].Text);

        game.Step(ButtonTests.StepsToSave);
        game.Kill();
        game.StepUntil(() => game["mapx"] == 3);
        Assert.Equal("Zoë Мира", game["namex1"].Text);
    }

    /// <summary>
    /// An empty name becomes "Name", but blanks stay. A word found by the spaces around it loses
    /// those too, so three letters give five stars, while the same letters inside a longer word are
    /// left alone. Three stars typed by the player count as a strike, whereas the single star put
    /// in for a sign does not.
    /// </summary>
    [Theory]
    [InlineData("", "Name", 0)]
    [InlineData("   ", "   ", 0)]
    [InlineData("A Bitch in time", "A ***** in time", 1)]
    [InlineData("Bass the therapist", "Bass the therapist", 0)]
    [InlineData("Yoshito Kinoshita, Nazira", "Yoshito Kinoshita, Nazira", 0)]
    [InlineData("Moby Dick, Pussycat, Penistone, Shitake", "Moby Dick, Pussycat, Penistone, Shitake", 0)]
    [InlineData("Yoshito is shit", "Yoshito is ****", 1)]
    [InlineData("an ass here", "an*****here", 1)]
    [InlineData("a***b", "a***b", 1)]
    [InlineData("卐", "*", 0)]
    public void Rude_names_are_masked_and_counted(string typed, string kept, int strikes)
    {
        using var game = Open();
        game.Tap("custombox.namebt");
        game["custombox.typename.charname.charname.text"] = typed;
        game.Tap("custombox.typename.savebt");
        Assert.Equal((kept, strikes), (game["namex1"].Text, game["o14"].Int));
    }

    [Fact]
    public void The_tenth_rude_text_closes_the_studio_for_a_while()
    {
        using var game = TestGame.AtHome();
        for (int i = 0; i < 9; i++) game.Call("badwordadd");
        // Nine strikes only count; no time is set yet.
        Assert.Equal((9, 0), (game["o14"].Int, game["o15"].Int));

        game.Call("badwordadd");
        Assert.Equal((10, 2000, 1, 2), (game["o14"].Int, game["o15"].Int, game["o16"].Int, game["studioban.currentFrame"].Int));
        // Another strike during the ban leaves o14 at 10 but lengthens the time: the second one
        // brings o15 to 4000 and o16 to 2.
        game.Call("badwordadd");
        Assert.Equal((10, 4000, 2), (game["o14"].Int, game["o15"].Int, game["o16"].Int));

        // Set close to its end instead of waiting thousands of steps. When it runs out the strikes
        // start again at 0, while o16 keeps its count.
        game["o15"] = 3;
        game.Step(2);
        Assert.Equal((0, 0, 2), (game["o14"].Int, game["o15"].Int, game["o16"].Int));
    }

    [Theory]
    [InlineData("relationshipbt", "relationship", "relationshipx", "Wife", 19)]
    [InlineData("personbt", "trait", "personalityx", "Angry", 3)]
    [InlineData("occubt", "job", "occupationx", "Unknown", 35)]
    public void Titles_are_picked_from_their_page(string button, string attribute, string text, string title, int number)
    {
        using var game = Open();
        game.Tap("custombox." + button);
        // While the page of titles is open the other buttons are hidden and the character stands
        // at 144; picking a title must undo both.
        Assert.Equal((false, 144), (game["otherbts.visible"].Truth, game["char.x"].Int));
        game.Tap($"custombox.relationgo.relationbt{number}");
        Assert.Equal((number, title), (game[attribute + "1"].Int, game[$"custombox.{text}.{text}.text"].Text));
        Assert.Equal(1, game["custombox.relationgo.currentFrame"]);
        Assert.Equal((true, 215), (game["otherbts.visible"].Truth, game["char.x"].Int));

        // Leaving without a choice has to bring the buttons back as well.
        game.Tap("custombox." + button);
        game.Tap("custombox.relationgo.closebt");
        Assert.True(game["otherbts.visible"].Truth);
    }

    [Fact]
    public void Answers_element_and_rarity_reach_the_card()
    {
        using var game = Open();
        game.Tap("custombox.editbt");
        Assert.False(game["otherbts.visible"].Truth);
        game.Tap("custombox.infoopen.elementleftbt");
        // One step left and two right add up to one step right: from 1 round to the top, back to 1
        // and on to 2.
        game.Tap("custombox.infoopen.rarityleftbt");
        game.Tap("custombox.infoopen.rarityrightbt");
        game.Tap("custombox.infoopen.rarityrightbt");
        Assert.Equal(("Unknown", "2-star"), (game["custombox.infoopen.elementname.text"].Text, game["custombox.infoopen.rarityname.text"].Text));

        // The question shown must follow the number of the button, as one typing clip serves the
        // answers.
        game.Tap("custombox.infoopen.answerbt8");
        Assert.Equal(8, game["custombox.infoopen.typea.question.currentFrame"]);
        Type(game, "custombox.infoopen.typea", "Plum!");
        Assert.Equal("Plum!", game["custombox.infoopen.answer8.answerx.text"].Text);
        game.Tap("custombox.infoopen.closebt");
        Assert.Equal((7, 2), (game["custombox.elementx.currentFrame"].Int, game["custombox.rarityx.currentFrame"].Int));

        game.Tap("custombox.viewprofilebt");
        Assert.Equal(("Plum!", 7), (game["myprogo.answer8.answerx.text"].Text, game["myprogo.elementx.currentFrame"].Int));
        Assert.Equal((1, 160), (game["custombox.currentFrame"].Int, game["char.x"].Int));
        Assert.False(Box("elementx").intersects(Box("rarityx")));    // "Unknown" is the longest
        game.Tap("myprogo.closebt");
        // Closing the profile must lead back to the tab it was opened from, which is frame 37 of
        // the box.
        Assert.Equal((37, 1, 1), (game["custombox.currentFrame"].Int, game["myprogo.currentFrame"].Int, game["zoomin"].Int));

        Rectangle Box(string part) => game["myprogo." + part].As<DisplayObject>()!.getBounds(game.Stage);
    }

    [Fact]
    public void A_random_name_is_another_one_and_is_kept()
    {
        // Counted without repeats, so a name that was lost or doubled shows up.
        Assert.Equal(597, RandomNames.All.Distinct().Count());

        using var game = Open();
        // With slot 4 chosen the name must go to namex4, which a test on the first slot could not
        // tell.
        game["slot"] = 4;
        string before = game["namex4"].Text!;
        game.Tap("custombox.randomnamebt");
        Assert.NotEqual(before, game["namex4"].Text);
        string drawn = game["custombox.namex.namex.text"].Text!;
        Assert.Contains(drawn, RandomNames.All);

        game.Step(ButtonTests.StepsToSave);
        game.Kill();
        game.StepUntil(() => game["mapx"] == 3);
        Assert.Equal(drawn, game["namex4"].Text);
    }

    [Fact]
    public void The_list_of_rude_words_has_its_size_and_the_plain_spelling_of_every_disguise()
    {
        string[] words = [.. RudeWords.Read()];
        // The joined text has 94 bars and two brackets, so 447 of its 543 characters belong to the
        // words. Together the two numbers reveal a lost word or letter.
        Assert.Equal((95, 543), (words.Length, $"({string.Join('|', words)})".Length));
        foreach (string word in words)
        {
            // Puts a letter in place of each sign by its position: 0 becomes o, 1 i, 4 a, 5 s, @ a
            // and $ s. For other characters IndexOf gives -1 and they stay, so "4b0" turns into
            // "abo".
            string plain = string.Concat(word.Select(ch => "0145@$".IndexOf(ch) is >= 0 and var at ? "oiasas"[at] : ch));
            Assert.Equal(new string('*', word.Length), RudeWords.Mask(plain));
        }

        using var game = Open();
        game.Tap("custombox.namebt");
        // The clip's own regex field must find a word written in capitals and with a digit for a
        // letter.
        Assert.True(game.Call("custombox.typename.regex.test", "SH1T").Truth);
    }

    [Fact]
    public void A_long_name_ends_in_dots_on_its_tile()
    {
        using var game = TestGame.AtHome();
        (game["namex1"], game["namex2"]) = ("Wilhelmina Wonderwood", "Mira");
        // The names were set directly, so the tiles have to be told to show them.
        game.Call("leftbarupdate");
        Assert.Matches(@"^Wilh\w+\.\.\.$", game["leftbar.charslot1.namex.namex.text"].Text);
        Assert.Equal("Mira", game["leftbar.charslot2.namex.namex.text"].Text);
    }

    [Fact]
    public void A_stepper_wraps_only_in_its_own_direction()
    {
        using var game = Open();
        game.Tap("custombox.editbt");
        // A value far above the range is only lowered by the left arrow, to 19, because that arrow
        // goes round at the bottom alone. The right arrow then finds 19 past the top and goes to
        // 1.
        game["elementx1"] = 20;
        game.Tap("custombox.infoopen.elementleftbt");
        Assert.Equal(19, game["elementx1"]);
        game.Tap("custombox.infoopen.elementrightbt");
        Assert.Equal(1, game["elementx1"]);
    }
}
