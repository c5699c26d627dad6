/*
 * Holds the main timeline's members against a table in a resource: the same names must be
 * answered, methods must be readable as values where the table says so, and fields must start with
 * and accept what their type allows. Scripts reach members by name through the indexer, C# code
 * through properties and numbered families, and both ways must lead to the same storage. Most
 * tests use a timeline without content; the ones about the first frame and the colours need a rig
 * or a running game.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class MainTimelineMembersTests
{
    static readonly MemberList list = new("main-timeline-members.tsv");

    // without content the timeline places nothing
    public MainTimelineMembersTests() => World.Reset();

    [Fact]
    public void Every_name_is_answered_and_no_other()
    {
        var answered = MemberList.AnsweredBy(typeof(MainTimeline));

        // Compared in both directions, so that a failure lists the extra or the missing names.
        Assert.Empty(answered.Except(list.Members.Keys));
        Assert.Empty(list.Members.Keys.Except(answered));
    }

    [Fact]
    public void Methods_are_values_unless_they_can_only_be_called()
    {
        var game = new MainTimeline();
        var built = list.Members.Values.Where(m => !m.IsField).IntersectBy(MemberList.AnsweredBy(typeof(MainTimeline)), m => m.Name);
        // Where the table says a method cannot be read, the indexer must not give its function.
        Assert.All(built, method => Assert.Equal(method.Reads, game[method.Name] == new AsFunc(game, method.Name)));
    }

    [Fact]
    public void The_first_frame_fills_its_fields_at_once_and_a_frame_without_a_script_is_quiet()
    {
        var stage = new BareStage(rig =>
        {
            rig.Symbol(10);
            // The child is placed on frame 1 alone, so leaving that frame must empty the field
            // again.
            rig.Symbol(11, ClipNames.Linkage("MainTimeline"), frames: 56).Place(1, 10, last: 1, name: "opening");
        });

        var game = new MainTimeline();
        // The constructor has placed the child already, while mapx, which a script sets, is still
        // undefined.
        Assert.NotNull(game.opening);
        Assert.True(game.mapx.IsUndefined);

        // frame 1's script still waits in the queue, so it gives way to that of the new frame
        game.gotoAndStop(2);
        stage.Step();
        // Had the waiting script of frame 1 run after all, mapx would have a value.
        Assert.True(game.opening == null && game.mapx.IsUndefined);
        Assert.Empty(stage.Platform.Lines);
    }

    [Fact]
    public void Every_colour_of_a_running_game_is_its_own()
    {
        using var game = TestGame.Start();
        game.StepUntil(() => game["mapx"] == Map.Title);
        // Read by name from the game that is running; OfType drops the fields that are still null.
        var colours = list.Members.Values.Where(m => m.Type == "Color").Select(m => MainTimeline.Current[m.Name].As<Color>());
        // Counted by reference: two fields sharing one object would lower the number, and tinting
        // one would tint the other.
        Assert.Equal(775, colours.OfType<Color>().Distinct(ReferenceEqualityComparer.Instance).Count());
    }

    /// <summary>What the field is declared as, alone or as one of a numbered family.</summary>
    static Type? ClassOf(string field) => typeof(MainTimeline).GetProperty(field)?.PropertyType
        ?? typeof(MainTimeline).GetProperty(field.TrimEnd([.. "0123456789"]))?.PropertyType.GetGenericArguments().FirstOrDefault();

    [Fact]
    public void Fields_take_what_their_type_allows()
    {
        var game = new MainTimeline();
        var samples = new Dictionary<string, AsObject>
        {
            ["MovieClip"] = new MovieClip(), ["TextField"] = new TextField(), ["Color"] = new Color(), ["Sound"] = new Sound(),
            ["SoundChannel"] = new SoundChannel(), ["TextFormat"] = new TextFormat(), ["G_fadeanni"] = new PortalFade(),
        };

        foreach (var field in list.Members.Values.Where(m => m.IsField))
        {
            bool untyped = field.Type == "object";
            // Untyped fields start as undefined, typed ones as null, and scripts can tell the two
            // apart.
            Assert.True(untyped ? game[field.Name].IsUndefined : game[field.Name].IsExactlyNull, field.Name);

            var other = new AsPlain();
            game[field.Name] = other;
            // A plain object fits no typed field, which must then read as null and not keep it.
            Assert.True(untyped ? game[field.Name] == other : game[field.Name].IsExactlyNull, field.Name);

            if (!samples.TryGetValue(field.Type, out var sample)) continue;
            // Some clip fields are declared with a class of their own, which a bare MovieClip does
            // not satisfy. Any concrete class that fits will do.
            if (ClassOf(field.Name) is { } child && child.IsSubclassOf(typeof(MovieClip)))
                sample = (AsObject)Activator.CreateInstance(child.Assembly.GetTypes().First(type => !type.IsAbstract && type.IsAssignableTo(child)))!;
            game[field.Name] = sample;
            Assert.True(game[field.Name] == sample, field.Name);
        }
        // A name without a field behind it would have been stored as a dynamic member and be
        // listed here.
        Assert.Empty(game.MemberKeys());

        // an object of the class that the field's class builds on is not enough
        game["trans"] = new MovieClip();
        game["minic"] = new ColorTransform();
        Assert.True(game.trans == null && game.minic == null);
    }

    [Fact]
    public void Families_and_names_reach_the_same_field()
    {
        var game = new MainTimeline();

        game.haircolor[3] = "0xEFFFD0";
        game["scenechat2x7"] = "hello";
        game.hairoutlineOf[2] = "0x6B7742";
        // An index past the declared slots is not an error: the value is kept as a dynamic member
        // under the joined name, haircolor22.
        game.haircolor[22] = "beyond the slots";
        game.scenechatx[2, 10] = "beyond the scenes";

        Assert.Equal("0xEFFFD0", game["haircolor3"].Text);
        Assert.Equal("hello", game.scenechatx[2, 7].Text);
        Assert.Equal("0x6B7742", game["hairoutline2"].Text);
        Assert.Equal("beyond the scenes", game.scenechatx[2, 10].Text);
        // The plain name is a field of its own, untouched by the numbered family beside it.
        Assert.True(game.hairoutline.IsUndefined);
        // The values that found a slot are not listed, which shows that they were not stored
        // twice.
        Assert.Equal(["haircolor22", "scenechat2x10"], game.MemberKeys());
    }
}
