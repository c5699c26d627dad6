/*
 * Checks what a character's attributes do to the drawn figure. The tests write script variables
 * such as hat1, where the final digit is the slot, call updatechar, and read clips below char.char
 * by dotted path. Nothing is redrawn by the assignment alone as far as these tests rely on it, so
 * updatechar has to come between writing and reading. The largest test is driven by a table whose
 * repeated rows come from Part, Cloth and Colour, while the others cover results that depend on
 * two attributes or on the passing of frames.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class FigureTests
{
    [Fact]
    public void Every_attribute_shows_on_the_figure()
    {
        using var game = TestGame.AtTitle();
        // With no weapon chosen, the stance rows of the table show what the stance alone does to
        // the weapon clip: it must be hidden at 181 and 384 and visible at 182 and 385.
        game["weapon1"] = 0;

        // attribute, value, member of the figure, what it must then be
        (string Attribute, Value Value, string Member, Value Expected)[] cases =
        [
            ("heightx", 10, "scaleX", 0.73), ("heightx", 10, "head.head.scaleY", 1.18), ("heightx", 1, "backhair.backhair.scaleX", 1),
            ("head", 3, "head.head.currentFrame", 3), ("head", 3, "backhair.backhair.currentFrame", 3), ("chin", 2, "head.head.skinc.currentFrame", 2),
            .. Part("fronthair", "head.head.fronthair"), .. Part("rearhair", "head.head.rearhair"), .. Part("ahoge", "head.head.ahoge"),
            .. Part("backhair", "backhair.backhair.backhair"), .. Part("ponytail", "backhair.backhair.ponytail"),
            ("eyes", 5, "head.head.eyes.currentFrame", 5), .. Part("pupil", "head.head.eyes.eye2.pupil"), .. Part("eyebrows", "head.head.eyebrows"),
            .. Part("mouth", "head.head.mouth"), .. Part("blush", "head.head.blush"), .. Part("glasses", "head.head.glasses"),
            .. Part("accessory", "head.head.accessory"), .. Part("hat", "head.head.hat"), .. Part("other", "head.head.other"),
            .. Part("sleeves", "backhand.sleeves"), .. Part("gloves", "handx.glove"), ("shirt", 4, "belt.shirt.currentFrame", 4),
            ("pants", 4, "backfoot.pants.currentFrame", 4), .. Part("belt", "belt.belt"), .. Part("shoes", "foot.shoe"), .. Part("cape", "cape"),
            .. Part("scarf", "scarf"), ("wings", 2, "wings.wing2.currentFrame", 2), ("wings", 0, "wings.visible", false), .. Part("tail", "tail"),
            .. Part("weapon", "weapon"), .. Part("backweapon", "backweapon"), .. Part("shield", "shield"), ("shadow", 2, "shadow.visible", false),
            ("eyehigh", 2, "head.head.eyes.highlight.visible", false), ("eyecam", 2, "head.head.eyes.eye2.currentFrame", 3),
            ("eyewink", 3, "head.head.eyes.eye2.visible", false), ("eyewink", 3, "head.head.eyes.wink2.currentFrame", 3),
            ("eyewink", 8, "head.head.eyes.highlight.visible", false), ("eyewink", 8, "head.head.eyes.wink1.currentFrame", 3),
            ("eyewink", 11, "head.head.eyes.eye1.visible", true), ("stance", 20, "currentFrame", 20), ("stance", default, "currentFrame", 1),
            ("stance", 301, "isPlaying", true), ("haircolorfade", "0x000000", "head.head.rearhair.c5.visible", false),
            ("haircoloralt", "0x000000", "head.head.fronthair.c3.visible", false),
            .. Colour("skincolor", "0xFFFFFF", "thigh.skinc", 0xA1A1A1), .. Colour("haircolor", "0xFFFFFF", "backhair.backhair.ponytail", 0x4F4F4F),
            .. Colour("haircolor", "0x123456", "head.head.fronthair", 0), .. Colour("eye1color", "0xFFFFFF", "head.head.eyes.eye1", 0x4F4F4F),
            .. Colour("pupil2color", "0xFFFFFF", "head.head.eyes.eye2.pupil", 0x4F4F4F), .. Colour("haircolor", "0xFA5959", "head.head.eyebrows", null),
            .. Colour("eye2color", "0xFA5959", "head.head.eyes.eye2", 0x3A1313), .. Colour("pupil1color", "0x434343", "head.head.eyes.eye1.pupil", 0x020202),
            ("haircoloralt", "0x40BF8A", "head.head.fronthair.c3.transform.colorTransform.color", 0x40BF8A),
            ("haircoloracc", "0x40BF8A", "backhair.backhair.ponytail.c4.transform.colorTransform.color", 0x40BF8A),
            ("haircolorfade", "0x40BF8A", "head.head.ahoge.c5.transform.colorTransform.color", 0x40BF8A),
            ("fronthair", default, "head.head.fronthair.visible", true),
            ("stance", 181, "weapon.visible", false), ("stance", 182, "weapon.visible", true), ("stance", 384, "weapon.visible", false), ("stance", 385, "weapon.visible", true),
            .. "glasses accessory hat other scarf cape tail weapon backweapon shield".Split(' ').SelectMany(Cloth),
            .. Cloth("shirt", "body.shirt"), .. Cloth("sleeves", "handx.sleeves"), .. Cloth("pants", "thigh"), .. Cloth("belt", "belt.belt"),
            .. Cloth("gloves", "backhand.glove"), .. Cloth("shoes", "backfoot.shoe"), .. Cloth("wings", "wings.wing1"),
        ];

        // The rows run in order on one figure. Putting the old value back does not redraw, so the
        // next updatechar draws the restored attribute and the new one together.
        foreach (var (attribute, value, member, expected) in cases)
        {
            // The value is read before it is overwritten, so that a row with 0 or a black colour
            // doesn't spoil the rows after it.
            Value before = game[attribute + "1"];
            game[attribute + "1"] = value;
            game.Call("updatechar");
            // Attribute and expected value are compared as a pair, so a failure names the row that
            // broke.
            Assert.Equal((attribute, expected), (attribute, game["char.char." + member]));

            game[attribute + "1"] = before;
        }
    }

    /// <summary>
    /// Gives three rows for a part whose number is its frame: 2 must show frame 2, 0 must hide the
    /// clip, and 3 must show it. The order matters: the restored value isn't drawn between rows, so
    /// the row with 3 follows directly on the hidden clip and proves that it comes back.
    /// </summary>
    static (string, Value, string, Value)[] Part(string attribute, string clip) =>
        [(attribute, 2, clip + ".currentFrame", 2), (attribute, 0, clip + ".visible", false), (attribute, 3, clip + ".visible", true)];

    /// <summary>
    /// Finds the clip for clothing that is named like its attribute. The four parts worn on the
    /// head lie deeper, so "hat" becomes "head.head.hat", while "cape" stays "cape". Clothing whose
    /// clip has another name uses the overload with two arguments.
    /// </summary>
    static IEnumerable<(string, Value, string, Value)> Cloth(string part) =>
        Cloth(part, part is "glasses" or "accessory" or "hat" or "other" ? "head.head." + part : part);

    /// <summary>
    /// Expects the main colour on c1 and the alternative on c3. Black on c3 must be set as colour
    /// 0, unlike the hair rows of the table, where a black haircoloralt or haircolorfade hides the
    /// layer.
    /// </summary>
    static (string, Value, string, Value)[] Cloth(string part, string clip) =>
        [(part + "color", "0x40BF8A", clip + ".c1.transform.colorTransform.color", 0x40BF8A), (part + "coloralt", "0x000000", clip + ".c3.transform.colorTransform.color", 0)];

    /// <summary>
    /// Expects the colour itself on c1 and a darker outline on c2. The outline depends on the kind
    /// of part as well as the colour: white gives 0xA1A1A1 for skin but 0x4F4F4F for hair. A null
    /// outline leaves the second row out, as for the eyebrows.
    /// </summary>
    static (string, Value, string, Value)[] Colour(string attribute, string colour, string clip, int? outline) =>
    [
        (attribute, colour, clip + ".c1.transform.colorTransform.color", ((Value)colour).UInt),
        .. outline == null ? [] : ((string, Value, string, Value)[])[(attribute, colour, clip + ".c2.transform.colorTransform.color", outline.Value)],
    ];

    [Fact]
    public void Socks_go_under_jeans_and_boots_over_them()
    {
        const int Jeans = 2, Stockings = 4, LongSocks = 2, Boots = 3;
        using var game = TestGame.AtTitle();
        // The three pairs share one game, so the order of the clips must change back and forth on
        // the same leg. Long socks go under jeans but over stockings, which shows that neither
        // number decides alone.
        foreach (var (pants, shoes, onTop) in new[] { (Jeans, LongSocks, "pants"), (Jeans, Boots, "shoe"), (Stockings, LongSocks, "shoe") })
        {
            (game["pants1"], game["shoes1"]) = (pants, shoes);
            game.Call("updatechar");
            // The child with the highest index is drawn last and so lies on top; its name tells
            // whether pants or shoe won.
            var leg = game["char.char.foot"].As<MovieClip>()!;
            Assert.Equal((pants, shoes, onTop), (pants, shoes, leg.getChildAt(leg.numChildren - 1).name));
        }
    }

    [Theory]
    [InlineData("0x2A44A9", 1)]
    [InlineData("0x272727", 0)]
    public void A_hat_in_one_colour_has_more_light_on_its_band_and_no_other_has(string second, int light)
    {
        // The hat's main colour is 0x2A44A9 in both cases. The gleam is expected at alpha 1 only
        // when the second colour is the same, and at 0 for 0x272727.
        using var game = TestGame.AtTitle();
        (game["hat1"], game["hatcolor1"], game["hatcoloralt1"]) = (2, "0x2A44A9", second);
        game.Call("updatechar");
        Assert.Equal(light, game["char.char.head.head.hat.gleam.alpha"]);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void A_loose_hand_closes_around_what_it_carries(int stance)
    {
        using var game = TestGame.AtTitle();
        (int Frame, double Colour, Rectangle Bounds) Hand(int weapon)
        {
            (game["stance1"], game["weapon1"], game["skincolor1"]) = (stance, weapon, "0xFFE5D4");
            game.Call("updatechar");
            // The hand is read three steps after the redraw, so its frame and colour must hold
            // while the stage runs on.
            game.Step(3);
            var skin = game["char.char.handx.skinc"].As<MovieClip>()!;
            // Bounds are taken in the skin's own coordinates, which keeps the scale and rotation
            // of the arm out of the comparison of heights.
            return (game["char.char.handx.currentFrame"].Int, game["char.char.handx.skinc.c1.transform.colorTransform.color"].Number,
                skin.getBounds(skin));
        }

        // The calls run from left to right on one figure: the hand is open at frame 1, then closes
        // to frame 2 for weapon 4. The skin colour is compared on both frames, because a newly
        // shown frame must be coloured too.
        var (free, closed) = (Hand(weapon: 0), Hand(weapon: 4));
        Assert.Equal((1, 2, 0xFFE5D4, 0xFFE5D4), (free.Frame, closed.Frame, free.Colour, closed.Colour));
        Assert.True(closed.Bounds.height < free.Bounds.height, "the fingers aren't bent");
        // Taking the weapon away must open the hand again.
        Assert.Equal(1, Hand(weapon: 0).Frame);
    }

    [Fact]
    public void Titles_follow_their_numbers_and_stay_for_others()
    {
        using var game = TestGame.AtTitle();
        (game["trait1"], game["job1"], game["relationship1"]) = ("12", 35, 32);
        game.Call("updatechar");
        // The trait is given as the text "12" and must find its title just as the numeric job and
        // relationship do.
        Assert.Equal("Evil Unknown Senpai", $"{game["currenttrait"]} {game["currentjob"]} {game["currentrelationship"]}");

        (game["trait1"], game["job1"], game["relationship1"]) = (0, 36, default);
        game.Call("updatechar");
        // 0, 36 and an undefined value have no title here, so the three earlier titles must remain
        // instead of turning blank.
        Assert.Equal("Evil Unknown Senpai", $"{game["currenttrait"]} {game["currentjob"]} {game["currentrelationship"]}");
    }

    [Fact]
    public void At_home_an_animation_goes_on_while_the_pose_stays()
    {
        using var game = TestGame.AtHome();
        int Redrawn()
        {
            // Steps come before the redraw, so the returned frame shows whether updatechar let the
            // animation run on or started it again.
            game.Step(3);
            game.Call("updatechar");
            return game["char.char.currentFrame"].Int;
        }

        game["stance1"] = 301;
        // The tuple is evaluated from left to right. The first call finds a new stance and starts
        // it at 287; the second has moved three frames on to 290, and its redraw must not send it
        // back.
        Assert.Equal((287, 290), (Redrawn(), Redrawn()));
        // Changing oldpose1 makes the pose count as new, so the next redraw starts the same
        // animation at 287 again.
        game["oldpose1"] = 0;
        Assert.Equal(287, Redrawn());
    }

    [Fact]
    public void A_close_up_has_its_own_height_and_leaves_the_characters()
    {
        using var game = TestGame.AtHome();
        (game["heightx1"], game["numopen"]) = (2, 4);
        game.Call("updatechar");
        // The second redraw must change nothing more. It would show a close-up that had written
        // its own height into heightx1 or oldheightx, both of which have to stay at 2 while the
        // figure is drawn at scale 0.82.
        game.Call("updatechar");
        Assert.Equal((0.82, 2, 2), (game["char.char.scaleX"].Number, game["heightx1"].Int, game["oldheightx"].Int));
    }

    [Fact]
    public void Animations_go_round_without_showing_their_last_frame()
    {
        using var game = TestGame.AtTitle();
        game["stance1"] = 348;    // begins with something that is played once
        game.Call("updatechar");

        List<int> seen = [];
        // The first sample is taken before any step, so the starting frame is included. Frames
        // 1405 to 1428 take 24 samples, and the remaining 36 are enough for at least one further
        // round of the repeated part.
        for (int i = 0; i < 60; i++)
        {
            seen.Add(game["char.char.currentFrame"].Int);
            game.Step();
        }
        Assert.Equal((1405, 1428), (seen.Min(), seen.Max()));
        // The opening frame must appear once only, which proves that the animation returns to a
        // later frame and not to its beginning.
        Assert.Single(seen, 1405);
    }
}
