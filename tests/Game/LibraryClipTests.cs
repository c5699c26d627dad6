/*
 * Runs the scripts of the library's clips on a bare stage and checks where the clips stop, how
 * long they play and what they change outside themselves. The rig gives each row of the table a
 * blank symbol of a hundred frames, so whatever moves or stops a clip comes from its script. Add
 * puts a clip on the stage with its first script still queued; a step or RunQueuedScripts then
 * runs it. The last tests look at how scripts read and write a clip's members.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class LibraryClipTests
{
    /// <summary>
    /// The one clip that never comes to rest, so it is left out of the resting test and has its
    /// own.
    /// </summary>
    const string Duck = "oszoduckmas_5248";

    static readonly string[] names = [.. LibraryClips.All.Select(row => row.Name)];

    // every clip of the table has a symbol of a hundred frames, with the labels that the duck goes to
    readonly BareStage game = new(rig =>
    {
        // The second frame lets a test see whether a clip has sent the main timeline elsewhere.
        rig.Symbol(BareStage.MainTimeline, frames: 2);
        for (int i = 0; i < names.Length; i++)
            rig.Symbol(100 + i, ClipNames.Linkage(names[i]), frames: 100).Label("still", 10).Label("run", 30);
    });

    /// <summary>
    /// The stage and its rig are made by the field above, which runs before this body, so
    /// Rig.Current is set by now.
    /// </summary>
    public LibraryClipTests()
    {
        game.Root.stop();
        Registry.Init(Rig.Current!);
    }

    static AsClass Class(string clip) => Global.getDefinitionByName(ClipNames.Linkage(clip));

    /// <summary>A new clip on the stage, its first script still to run.</summary>
    MovieClip Add(string name) => (MovieClip)game.Root.addChild(Class(name).Create().As<MovieClip>()!);

    [Fact]
    public void Clips_come_to_rest_where_their_scripts_say()
    {
        var clips = names.Where(name => name != Duck).ToDictionary(name => name, Add);
        // Lets the first scripts act on frame 1, before the playhead moves.
        Stage.RunQueuedScripts();
        game.Step(120);

        // Where clips rest that do not stop on frame 1. A name missing here is expected on frame
        // 1.
        Dictionary<string, int> elsewhere = new()
        {
            ["scarf_1975"] = 2, ["otherhat_4343"] = 4, ["cape_527"] = 2, ["tail_599"] = 2, ["weapon_981"] = 3, ["accessory_2237"] = 5,
            ["fronthair_3273"] = 3, ["hat_4515"] = 5, ["eyesall_2343"] = 2, ["expressionmouths_2228"] = 2,
            ["chchehehs_4964"] = 30, ["clickcircleani_4"] = 11, ["emoitocons_4768"] = 2, ["fade_4942"] = 2, ["fadeeout_5141"] = 29,
            ["fadeoatherna_5028"] = 79, ["fadeoutbgg_5014"] = 60, ["fadeoutfacee_5111"] = 8, ["introoos_4982"] = 34, ["heartanii_5357"] = 2,
            ["marker_5228"] = 15, ["pperpfc_5271"] = 2, ["rabbitbour_5303"] = 2, ["rwaiihte_5291"] = 5, ["seliesict_5169"] = 32,
            ["aninaitmion_5190"] = 28, ["backtransition_2"] = 59, ["yayyae_5355"] = 2, ["animaimtionperf_5301"] = 2, ["starrsahh_5284"] = 2,
        };
        var wrong = clips.Where(c => c.Value.isPlaying || c.Value.currentFrame != elsewhere.GetValueOrDefault(c.Key, 1));
        Assert.Empty(wrong.Select(c => $"{c.Key} {c.Value.currentFrame}"));
        // A script that failed or traced something would leave a line here.
        Assert.Empty(game.Platform.Lines);
    }

    /// <summary>
    /// The first two cases differ in the frame shown before. A clip already on frame 2 does not run
    /// that frame's script again and plays for 25 steps; one that arrives from frame 5 runs it and
    /// stops at once.
    /// </summary>
    [Theory]
    [InlineData("yayyae_5355", 2, 2, 25, 2)]
    [InlineData("yayyae_5355", 5, 2, 0, 2)]
    [InlineData("pperpfc_5271", 2, 20, 16, 2)]
    [InlineData("correccet_5211", 1, 19, 22, 1)]
    [InlineData("shoudlersleeves_780", 1, 50, 1, 51)]
    [InlineData(Duck, 1, 43, 2, 45)]
    public void A_run_lasts_until_a_script_ends_it(string name, int shown, int from, int steps, int end)
    {
        var clip = Add(name);
        clip.gotoAndStop(shown);
        // The script of the shown frame must be done before the run starts, or it could end the
        // run.
        game.Step();

        clip.gotoAndPlay(from);
        int taken = 0;
        // The bound turns a clip that never stops into a failed comparison instead of an endless
        // test.
        for (; clip.isPlaying && taken < 100; taken++) game.Step();
        Assert.Equal((steps, end), (taken, clip.currentFrame));
    }

    [Fact]
    public void The_duck_goes_round_from_its_label()
    {
        var duck = Add(Duck);
        duck.gotoAndPlay(42);
        // Frame 42 sends it to the label "run", which the rig puts on frame 30, and it plays on
        // from there.
        Assert.Equal((30, true), (duck.currentFrame, duck.isPlaying));
    }

    [Fact]
    public void A_clip_sent_away_at_its_birth_does_not_run_its_first_script()
    {
        var emote = Add("emoitocons_4768");
        // The first script is still queued here. If it ran after all, the clip would end on frame
        // 2, where it rests when left alone.
        emote.gotoAndStop(5);
        game.Step(2);
        Assert.Equal(5, emote.currentFrame);
    }

    [Fact]
    public void Four_clips_reach_outside_themselves()
    {
        // Starts on frame 2, so that frame 1 at the end proves that a clip moved the timeline.
        game.Root.gotoAndStop(2);
        var bunny = Add("wemush_5305");
        var hole = Add("rabbitbour_5303");
        // The script looks for the bunny two levels down, as hole.bunny.bunny.
        hole["bunny"] = new MovieClip { ["bunny"] = bunny };
        hole.gotoAndPlay(20);
        Add("fadeouut_4816").gotoAndPlay(2);
        Add("backtransition_2");
        Add("fadeeout_5141");

        game.Step(60);
        // Left alone, the bunny would rest on frame 1; frame 4 was set by another clip.
        Assert.Equal((4, 2), (bunny.currentFrame, hole.currentFrame));
        Assert.Equal((2, 2, 1), (game.Root["exitmap"].Int, game.Root["godo"].Int, game.Root.currentFrame));
    }

    [Fact]
    public void A_clip_answers_its_children_and_scripts_under_the_name_of_its_row()
    {
        var answer = Add("aannwer_4941");

        Assert.True(answer["answerx"].IsExactlyNull);
        // The slot is typed as a text field: an object of another class turns into null instead of
        // being stored or throwing.
        answer["answerx"] = new MovieClip();
        Assert.True(answer["answerx"].IsExactlyNull);
        answer["answerx"] = new TextField();
        Assert.NotNull(answer["answerx"].As<TextField>());
        Assert.Equal(new AsFunc(answer, "frame1"), answer["frame1"]);

        Value instance = answer;
        Assert.Equal("VimbrelPC_fla.aannwer_4941", Global.getQualifiedClassName(instance));
        // The class is the row's own, not one that all clips share.
        Assert.True(instance.IsInstance(Class("aannwer_4941")) && !instance.IsInstance(Class("andsfwer_4939")));
    }

    [Fact]
    public void Reading_a_member_takes_no_memory()
    {
        var hair = Add("fronthair_3273");
        // A first read, outside the measurement, gets anything done once out of the way.
        hair.GetMember("currentFrame");

        long before = GC.GetAllocatedBytesForCurrentThread();
        hair.GetMember("c1");
        hair.GetMember("currentFrame");
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }
}
