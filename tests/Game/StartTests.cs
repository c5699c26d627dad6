/*
 * Plays a TestGame through opening, title, terms and home, and reads the timeline's members by
 * name on the way. TestGame.Start stops before the opening has run, AtTitle and AtHome further on,
 * so each test enters where the part it checks is still to come. Restart goes on with the same
 * storage, which separates what is saved from what lasts for one run only.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>From the first frame to the home screen, and the small things that all screens share.</summary>
public class StartTests
{
    [Fact]
    public void The_first_frame_fills_declared_fields_only()
    {
        using var game = TestGame.Start();

        // a slip in a pattern would make a new member, and leave the real one undefined
        Assert.Empty(MainTimeline.Current.MemberKeys());
        var some = Names.Expand("mapx godo flip4 goducktimer18 acccoloraltpick e2turnres5 stagename npcanswer1x2 npcb3x10x2");
        // Nine names give nine values; the last one, "Ask later", contains a blank itself.
        Assert.Equal("1 1 2 105 97 0 1 Pancakes Ask later", string.Join(' ', some.Select(name => game[name])));

        var fields = new MemberList("main-timeline-members.tsv").Members.Values.Where(member => member.IsField).ToLookup(m => m.Type, m => m.Name);
        Assert.Equal(775, fields["Color"].Select(name => game[name].As<Color>()).OfType<Color>().Distinct().Count());

        string[] sounds = [.. fields["Sound"].Select(name => game[name].As<Sound>()!.TypeName)];
        // Intersect drops repeats, so this counts different sounds of the library and not fields.
        Assert.Equal(53, sounds.Intersect(LibraryMedia.Sounds).Count());
    }

    [Fact]
    public void The_first_start_dresses_twenty_characters_and_the_second_finds_them()
    {
        using var game = TestGame.Start();
        game.StepUntil(() => game["mapx"] == Map.Title);
        Assert.False(game["touchx.visible"].Truth);
        Assert.Equal((1, 2, true), (game["godo"].Int, game["musicplay"].Int, game["opening"].IsExactlyNull));

        game.StepUntil(() => game["touchx.visible"].Truth, longest: 21);
        string[] names = Cast();
        // Except drops repeats too, so 20 means that no two names are alike and none is the
        // first-run one.
        Assert.Equal(20, names.Except(["Character Name"]).Count());
        Assert.Equal((1, 1), (game["slot"].Int, game["firsttime"].Int));

        // the song plays on from screen to screen
        Patience.Until(() => game["myChannel.position"] > 2000, () => game.Step());
        game.GoHome();
        // A song that had started over would be near zero again.
        Assert.True(game["myChannel.position"] > 2000);
        Assert.Equal(["savescene", "savegame", "savechar"], game.Log.Where(line => line.StartsWith("save")));
        (game["slot"], game["namex5"], names[4]) = (5, "Mira", "Mira");

        game.Restart();
        game.StepUntil(() => game["mapx"] == Map.Title);
        // The first start was allowed 21 to dress the characters; with a loaded cast the title has
        // to be ready within 1.
        game.StepUntil(() => game["touchx.visible"].Truth, longest: 1);
        game.GoHome();
        Assert.Equal(names, Cast());
        Assert.Equal(5, game["slot"]);

        string[] Cast() => [.. Names.Expand("namex{1..20}").Select(name => game[name].Text!)];
    }

    [Fact]
    public void Only_agreeing_leads_past_the_terms_which_ask_once_in_each_run()
    {
        using var game = TestGame.AtTitle();
        game.Tap("touchx");
        // Continue is tried with nothing chosen, and again after declining has taken back the
        // agreement. Neither may leave the title.
        foreach (string button in "continuebt agreebt declinebt continuebt".Split(' ')) game.Tap("termsopen." + button);
        game.Step(24);
        Assert.Equal((Map.Title, 2), (game["mapx"].Int, game["termsopen.currentFrame"].Int));

        game["tutorial"] = 2;
        game.Tap("termsopen.agreebt");
        game.Tap("termsopen.continuebt");
        game.StepUntil(() => game["mapx"] == Map.Home);

        game.Tap("bottombar.chatbt");
        game.Tap("titlebt");
        game.Tap("touchx");
        game.StepUntil(() => game["mapx"] == Map.Home);

        game.Restart();
        game.StepUntil(() => game["mapx"] == Map.Title && game["touchx.visible"].Truth);
        // Within the run the same tap led straight home. After a restart it opens the terms again,
        // so the agreement is not kept.
        game.Tap("touchx");
        Assert.Equal(2, game["termsopen.currentFrame"]);
    }

    [Fact]
    public void What_was_changed_before_going_back_to_the_title_outlasts_closing_there()
    {
        using var game = TestGame.AtHome();
        game["bg1"] = 57;
        // The way to the title leads through the options, where sfxbt sets mutesfx to 2.
        foreach (string button in "bottombar.chatbt sfxbt titlebt".Split(' ')) game.Tap(button);

        game.Restart();
        game.GoHome();
        Assert.Equal((2, 57), (game["mutesfx"].Int, game["bg1"].Int));
    }

    [Fact]
    public void Music_starts_over_only_when_asked_for_and_switched_on()
    {
        using var game = TestGame.AtTitle();
        // A new channel object means that the music started over. Play 1, mute 2 and track 17 each
        // keep the old channel; only the last row meets all conditions. musicplay itself stays as
        // it was set.
        foreach (var (play, mute, track, starts) in new[] { (1, 1, 1, false), (2, 2, 1, false), (2, 1, 17, false), (2, 1, 16, true) })
        {
            var channel = game["myChannel"];
            (game["musicplay"], game["mutemusic"], game["musicchoice"]) = (play, mute, track);
            game.Call("updatemusic");
            Assert.Equal((starts, play), (game["myChannel"] != channel, game["musicplay"].Int));
        }
    }

    [Fact]
    public void A_press_ripples_except_in_a_skit()
    {
        using var game = TestGame.AtTitle();
        game.Press(400, 20);
        Assert.Equal((400, 20, false), (game["gocir.x"].Int, game["gocir.y"].Int, game["gocir.mouseEnabled"].Truth));
        game.Release(400, 20);

        game["mapx"] = Map.Skit;
        game.Tap(300, 20);
        // The tap at 300 is ignored in a skit, so the circle is still where the press at 400 put
        // it.
        Assert.Equal(400, game["gocir.x"].Int);
        game["mapx"] = Map.Title;
    }

    [Fact]
    public void Counts_get_separators_and_codes_their_length()
    {
        using var game = TestGame.Start();
        Assert.Equal(["", "999", "1,005", "4,294,967,295"], new uint[] { 0, 999, 1005, uint.MaxValue }.Select(n => game.Call("addComma", n).Text));
        // A length of 2.5 is rounded up to 3, while negative numbers and NaN give an empty text.
        Assert.Equal([7, 3, 0, 0], new[] { 7, 2.5, -3, double.NaN }.Select(n => game.Call("generateRandomString", n).Text!.Length));
    }
}
