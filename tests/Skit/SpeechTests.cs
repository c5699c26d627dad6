/*
 * Checks how typed words meet the limits of a speech bubble: the size it takes, how much the skit
 * editor accepts and whether open text survives a save. Apart from the table of sizes, the tests
 * start a game at home, open an editor by taps, type into it and read back variables or the text
 * field itself.
 */
using Plumiver.Engine;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class SpeechTests
{
    /// <summary>
    /// The clip whose currentFrame is the size of the bubble; its child chatx is the text field.
    /// </summary>
    const string Body = "chars.char1.char.chatx.chatx.chatx";

    /// <summary>
    /// Each font has its own steps: from 8 to 11 letters on one line the first goes from frame 3 to
    /// 4, while the second stays at 12.
    /// </summary>
    [Theory]
    [InlineData(1, 5, 1, 10)]
    [InlineData(1, 7, 2, 11)]
    [InlineData(1, 8, 3, 12)]
    [InlineData(1, 11, 4, 12)]
    [InlineData(2, 3, 5, 13)]
    [InlineData(4, 80, 7, 15)]
    [InlineData(6, 99, 8, 16)]
    public void The_size_of_a_bubble_follows_its_text(int lines, int letters, int inFirstFont, int inSecondFont) =>
        Assert.Equal((inFirstFont, inSecondFont), (SpeechBubble.SizeFrame(lines, letters, true), SpeechBubble.SizeFrame(lines, letters, false)));

    [Theory]
    [InlineData(1, "WWW ")]
    [InlineData(2, "i, ")]
    public void The_editor_takes_as_much_as_the_largest_bubble_shows_even_in_a_close_up(int font, string word)
    {
        using var game = TestGame.AtHome();
        game["o13"] = font;
        game.EnterSkitMaker();
        game.SetLine(1, "scene=75 char1=1");
        game.Edit("skit1.chatbt1");
        // These 480 or 360 characters overfill the bubble, so what remains is the editor's limit:
        // six lines in frame 8 or 16, with nothing left to scroll.
        for (int i = 0; i < 120; i++) game.Type(word);
        game.Press(Key.Return);
        game.Edit("testbt");

        var text = game[Body + ".chatx"].As<TextField>()!;
        Assert.Equal((font * 8, 6, 1), (game[Body + ".currentFrame"].Int, text.numLines, text.maxScrollV));
        Assert.True(text.getBounds(game.Stage).y >= 0);
    }

    [Theory]
    [InlineData("otherbts.skitmakerbtt skittutorialgo.closebt editor.skit2.leftbt editor.choosechar.char1.bt editor.skit2.chatbt1", "skitchat1m2")]
    [InlineData("otherbts.skitmakerbtt skittutorialgo.closebt editor.titlebt editor.titlego.typebt", "skittitlem")]
    [InlineData("bottombar.studiobt botx.bt3 topscene.chatbt chatscenego.chatx3.chatbt", "scenechat3")]
    public void Words_in_an_open_editor_are_saved_and_can_be_written_on(string way, string member)
    {
        using var game = TestGame.AtHome();
        foreach (string button in way.Split(' '))
        {
            // Paths that begin with "editor" go through this alias, set again before each tap
            // because a tap can change which child is the lowest.
            MainTimeline.Current["editor"] = MainTimeline.Current.getChildAt(0);
            game.Tap(button);
        }
        game.Type("Hllo");
        for (int i = 0; i < 3; i++) game.Press(Key.Left);
        // The caret stands behind the H here. The e makes "Hello" only if the forced save leaves
        // field and caret alone.
        SharedObject.Pump(force: true);
        game.Type("e");

        game.Restart();
        game.GoHome();
        if (member.StartsWith("skit")) game.EnterSkitMaker();
        Assert.Equal("Hello", game[member].Text);
    }

    [Fact]
    public void A_letter_typed_anywhere_into_a_full_bubble_costs_no_other()
    {
        using var game = TestGame.AtHome();
        game.EnterSkitMaker();
        game.SetLine(1, "char1=1 chat1=river_extraordinarily_go_ran_down_ran_extraordinarily_quickly_extraordinarily_past_quickly_go_and_quickly");
        game.Edit("skit1.chatbt1");
        var field = (TextField)game.Stage.focus!;
        string full = field.text;

        for (int place = 0; place < full.Length; place++)
            for (int selected = 0; selected <= 1; selected++)
            {
                field.text = full;
                field.Changed();
                field.setSelection(place, place + selected);
                field.InsertTyped("W");
                // Either the letter is refused or it replaces just the selection: "abc" with b
                // selected may stay "abc" or become "aWc".
                Assert.Contains(field.text, (string[])[full, full.Remove(place, selected).Insert(place, "W")]);
            }
    }

    [Fact]
    public void Of_a_pasted_text_that_is_too_long_the_editor_keeps_the_beginning()
    {
        using var game = TestGame.AtHome();
        game.EnterSkitMaker();
        game.SetLine(1, "scene=75 char1=1");
        game.Edit("skit1.chatbt1");
        var field = (TextField)game.Stage.focus!;
        string story = string.Concat(Enumerable.Repeat("Once upon a time 🦊 ", 30));

        game.Type("The end.");
        game.Press(Key.Home);
        // The caret ends behind the part of the story that was let in, so the text before it shows
        // where the cut fell.
        game.Type(story);
        string kept = field.text[..field.caretIndex];
        Assert.InRange(kept.Length, 60, 200);
        Assert.Equal((6, kept + "The end."), (field.numLines, field.text));
        Assert.StartsWith(kept, story);

        // also in place of what is selected
        game.Press(Key.A, Modifiers.Control);
        game.Type("Or rather: " + story);
        Assert.Equal(6, field.numLines);
        Assert.StartsWith("Or rather: Once upon a time 🦊 Once", field.text);
    }
}
