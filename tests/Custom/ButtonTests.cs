/*
 * Drives the customisation box by taps and direct handler calls, then checks the game variables,
 * clip frames and texts that result. At builds a game at home and hands it to Open, which switches
 * to a tab through the right bar; most tests start that way, and other test classes borrow both,
 * along with StepsToSave. A variable of a character ends in its slot number, so a trailing 1 means
 * the first slot. Each test makes and disposes of its own game, and within a test the steps build
 * on one another.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>Every button of the customisation box, tapped as a player does.</summary>
public class ButtonTests
{
    /// <summary>A flushed save waits a moment for more changes before it is written.</summary>
    internal const int StepsToSave = 72;

    /// <summary>
    /// Pairs each tab with the name of its button under rightbar. Open depends on a match here: for
    /// a tab that is missing, Array.Find gives a default pair with a null name, and the tap would
    /// go to "rightbar." alone.
    /// </summary>
    static readonly (Tab Tab, string Button)[] tabs =
    [
        (Tab.Presets, "presetbtt"), (Tab.Body, "bodybt"), (Tab.Hair, "hairbt"), (Tab.Face, "facebt"),
        (Tab.Clothes, "clothesbt"), (Tab.Other, "otherbt"), (Tab.Weapon, "weaponbt"), (Tab.Profile, "profilebt"),
    ];

    /// <summary>
    /// The caller owns the game it gets back and has to dispose of it, as the tests do with a using
    /// declaration.
    /// </summary>
    internal static TestGame At(Tab tab)
    {
        var game = TestGame.AtHome();
        Open(game, tab);
        return game;
    }

    internal static void Open(TestGame game, Tab tab)
    {
        game.Tap("rightbar." + Array.Find(tabs, t => t.Tab == tab).Button);
        // Callers read or tap the clips of the new tab straight after this, so the steps that let
        // it appear belong here.
        game.Step(2);
    }

    [Fact]
    public void Every_wire_has_its_button_on_a_tab_and_a_handler()
    {
        using var game = TestGame.AtHome();
        // Starts with all wires and strikes off what each tab provides. A button need only be on
        // one tab, so nothing can be judged before the last one was opened.
        var loose = CustomiseScreen.Wires.ToHashSet();
        foreach (var (tab, _) in tabs)
        {
            Open(game, tab);
            // Both halves must hold on the same tab: the button listens for the event of its wire,
            // and the handler's name answers with a function.
            loose.RemoveWhere(wire => game["custombox." + wire.Button].Is(out MovieClip? button) && button.hasEventListener(wire.Event)
                && game["custombox." + wire.Handler].Is(out AsFunc? _));
        }
        Assert.Empty(loose);
    }

    [Theory]
    [InlineData(Tab.Body, "girlbt leftheightbt rightblushbt", "")]
    [InlineData(Tab.Face, "lefteyesbt randomfacebt randomfacecolbt", "eyecambt highbt winkleftbt winkrightbt")]
    [InlineData(Tab.Weapon, "randomweaponcolbt shieldcolorbt1", "randomweaponbt")]
    public void Some_buttons_click_and_some_are_silent(object tab, string clicking, string silent)
    {
        using var game = At((Tab)tab);
        // With the shield variable at 0, shieldcolorbt1 still has to click.
        game["shield1"] = 0;
        Assert.All(clicking.Split(' '), button => Assert.True(Clicks(button)));
        // Without RemoveEmptyEntries the empty list of the Body row would yield one button with an
        // empty name.
        Assert.All(silent.Split(' ', StringSplitOptions.RemoveEmptyEntries), button => Assert.False(Clicks(button)));

        // Tells a click by the sound channel: the tap must leave another value in myChannel2 than
        // the one read just before it, so earlier sounds do not matter.
        bool Clicks(string button)
        {
            var before = game["myChannel2"];
            game.Tap("custombox." + button);
            return !game["myChannel2"].Same(before);
        }
    }

    [Theory]
    [InlineData(Tab.Hair), InlineData(Tab.Face), InlineData(Tab.Clothes), InlineData(Tab.Other), InlineData(Tab.Weapon)]
    public void Arrows_step_their_part_and_pickers_open_on_it(object tab)
    {
        using var game = At((Tab)tab);
        foreach (var part in PartCategory.All.Where(p => p.Tab == (Tab)tab))
        {
            string worn = part.Name + "1";
            // From 3 the right arrow leads to 4 and two left arrows to 2, well away from the ends,
            // where a stepper would go round.
            game[worn] = 3;
            game.Tap($"custombox.right{part.NameInBox}bt");
            // The name stands on both sides only so that a failure tells which part of the loop it
            // was.
            Assert.Equal((part.Name, 4), (part.Name, game[worn].Int));
            game.Tap($"custombox.left{part.NameInBox}bt");
            game.Tap($"custombox.left{part.NameInBox}bt");
            Assert.Equal((part.Name, 2, 1), (part.Name, game[worn].Int, game[$"custombox.{part.RowClip}.currentFrame"].Int));

            game.Tap($"custombox.{part.NameInBox}bt");
            Assert.Equal((part.Title, part.Number), (game["custombox.opencustom.namex.text"].Text, game["opencustompage"].Int));
            game.Step(3);
            game.Tap("custombox.opencustom.itemx5.itembt");
            // The fifth tile stands for the fifth style after the page's offset: with openaddnum
            // at 0 it puts on 5, with 20 it would put on 25.
            Assert.Equal((part.Name, game["openaddnum"].Int + 5), (part.Name, game[worn].Int));
            game.Tap("custombox.opencustom.closebt");
        }
    }

    [Theory]
    [InlineData(Tab.Body), InlineData(Tab.Hair), InlineData(Tab.Face), InlineData(Tab.Clothes), InlineData(Tab.Other), InlineData(Tab.Weapon)]
    public void The_handlers_of_colour_buttons_open_the_box_for_their_colour(object tab)
    {
        using var game = At((Tab)tab);
        // The list spans several tabs, so choices whose button is not on the open one are skipped
        // here and met in another row of the theory.
        foreach (var choice in ColourChoice.All.Where(c => !game["custombox." + c.Button].IsNothing))
        {
            // A colour that needs a part must leave the box on frame 1 while that part is 0. Item
            // 1 is then put on, or the same handler could not open the box below.
            if (choice.NeededPart is { } part)
            {
                game[part + "1"] = 0;
                game.Call($"custombox.{choice.Button}x");
                Assert.Equal((choice.Name, 1), (choice.Name, game["colorbox.currentFrame"].Int));
                game[part + "1"] = 1;
            }

            // a press on the button itself opens the palette
            game.Call($"custombox.{choice.Button}x");
            game.Step();
            Assert.Equal((choice.Name, choice.BoxFrame), (choice.Name, game["colorbox.currentFrame"].Int));

            var swatch = game["colorbox.colorbt7"].As<DisplayObject>()!.getBounds(game.Stage);
            // Pressed at its centre and released at the corner of the stage: the colour must stand
            // although the release falls outside the swatch.
            game.Press(swatch.x + swatch.width / 2, swatch.y + swatch.height / 2);
            game.Step();
            game.Release(0, 0);
            Assert.Equal((choice.Name, choice.Palette.Colour(7)), (choice.Name, game[choice.Name + "1"]));
            // The skin palette is closed by a button of its own.
            game.Tap(choice.IsSkin ? "colorbox.closebtb" : "colorbox.closebta");
        }
    }

    [Theory]
    [InlineData("height", "heightx", 1, 10), InlineData("blush", "blush", 0, 10), InlineData("wink", "eyewink", 0, 10)]
    public void Steppers_go_round(string name, string attribute, int lowest, int highest)
    {
        using var game = At(name == "wink" ? Tab.Face : Tab.Body);
        string left = name == "wink" ? "winkleftbt" : $"left{name}bt", right = name == "wink" ? "winkrightbt" : $"right{name}bt";
        // Starting at the lowest value, left must go round to the highest, and two steps right
        // pass the end again. Height runs 1, 10, 1, 2 and blush 0, 10, 0, 1.
        game[attribute + "1"] = lowest;
        game.Tap("custombox." + left);
        Assert.Equal(highest, game[attribute + "1"]);
        game.Tap("custombox." + right);
        game.Tap("custombox." + right);
        Assert.Equal(lowest + 1, game[attribute + "1"]);
        if (name == "wink") return;

        // its card shows an arrow as held until the release
        game.Call($"custombox.{left}x", Value.Null);
        Assert.Equal(2, game[$"custombox.{name}x.currentFrame"]);
        game.Call($"custombox.{left}xx", Value.Null);
        Assert.Equal(1, game[$"custombox.{name}x.currentFrame"]);
    }

    [Fact]
    public void Body_and_face_have_their_tools()
    {
        using var game = At(Tab.Body);
        game.Tap("custombox.boybt");
        Assert.Equal((2, 2), (game["gender1"].Int, game["custombox.char.currentFrame"].Int));
        game.Tap("custombox.girlbt");
        Assert.Equal(1, game["gender1"]);

        // Four taps open the secret clip; once it is open, a single tap closes it and sets
        // mememode.
        for (int i = 1; i < 5; i++) game.Tap("custombox.secretx.secretbt");
        Assert.Equal(2, game["custombox.secretx.currentFrame"]);
        game.Tap("custombox.secretx.headrightbt");
        Assert.Equal(2, game["head1"]);
        game.Tap("custombox.secretx.secretbt");
        Assert.Equal((1, 1), (game["custombox.secretx.currentFrame"].Int, game["mememode"].Int));

        var hair = game["haircolor1"];
        game.Call("custombox.colorpresetsbtx");    // its button has given way to the card of own poses
        game.Tap("custombox.setcolors.colorbt3");
        Assert.NotEqual(hair, game["haircolor1"]);
        game.Tap("custombox.setcolors.closebt");

        game.Tap("custombox.stancebt");
        // The right bar is hidden while the poses are open and must be back after closing, or no
        // other tab could be reached.
        Assert.False(game["rightbar.visible"].Truth);
        game.Tap("custombox.posesgo.posebt4");
        game.Tap("custombox.posesgo.closebt");
        Assert.Equal((4, "Pose.4", true), (game["stance1"].Int, game["custombox.stancetxt.text"].Text, game["rightbar.visible"].Truth));

        Open(game, Tab.Face);
        game.Tap("custombox.eyecambt");
        game.Tap("custombox.highbt");
        Assert.Equal((2, 2), (game["eyecam1"].Int, game["eyehigh1"].Int));
    }

    [Fact]
    public void Covers_lie_on_the_places_without_a_preset_and_on_no_other()
    {
        using var game = At(Tab.Presets);
        game.Tap("custombox.presetrightbt");
        // Covers 14 pages of 12 places. The tab opens on page 0, so the tap above is what brings
        // presets 1 to 12 into view.
        for (int preset = 1; preset <= 14 * 12; preset++)
        {
            // Turns a preset number into its place on the page: 12 gives 11 % 12 + 1 = 12, and 13
            // gives 12 % 12 + 1 = 1.
            int place = (preset - 1) % 12 + 1;
            var button = game[$"custombox.presetbt{place}"].As<DisplayObject>()!;
            var bounds = button.getBounds(game.Stage);
            // A place is free if a pick at its centre finds the button itself; a cover lying on
            // top would be found instead.
            bool free = game.Stage.PickAt(bounds.x + bounds.width / 2, bounds.y + bounds.height / 2) == button;
            Assert.Equal((preset, Presets.Find(preset) != null), (preset, free));
            if (place == 12) game.Tap("custombox.presetrightbt");
        }
    }

    [Fact]
    public void Presets_dress_the_character_for_good()
    {
        using var game = At(Tab.Presets);
        Assert.Equal("0/52", game["custombox.pagex.text"].Text);
        game.Tap("custombox.presetrightbt");
        game.Tap("custombox.presetbt3");
        Assert.Equal(Presets.Find(3)![0], game["namex1"]);

        // From page 1 the first tap leads to page 0 and the second round to page 52, whose twelfth
        // place is preset 52 * 12 = 624.
        game.Tap("custombox.presetleftbt");
        game.Tap("custombox.presetleftbt");
        game.Tap("custombox.presetbt12");
        Assert.Equal(("52/52", Presets.Find(624)![0]), (game["custombox.pagex.text"].Text, game["namex1"]));

        // nothing lies behind the covers, and nothing must be put on from there
        for (int page = 0; page <= 13; page++) game.Tap("custombox.presetrightbt");
        Assert.Equal(4, game["custombox.coverup.currentFrame"]);
        game.Call("custombox.presetbt6x");
        Assert.Equal(Presets.Find(624)![0], game["namex1"]);
        game.Tap("custombox.presetbt7");

        // The save needs its steps before the game is killed, since the name read afterwards has
        // to come from what was written.
        game.Step(StepsToSave);
        game.Kill();
        game.StepUntil(() => game["mapx"] == 3);
        Assert.Equal(Presets.Find(151)![0], game["namex1"]);
    }
}
