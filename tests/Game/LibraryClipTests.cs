using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class LibraryClipTests
{
    const string Duck = "oszoduckmas_5248";

    /// <summary>Every clip of the table on the stage, each with a symbol of a hundred frames.</summary>
    static (BareStage Game, Dictionary<string, MovieClip> Clips) Library()
    {
        string[] names = [.. LibraryClips.All.Select(row => row.Name)];
        var game = new BareStage(rig =>
        {
            rig.Symbol(0);
            for (int i = 0; i < names.Length; i++) rig.Symbol(100 + i, Symbols.Prefix + names[i], frames: 100);
        });
        Symbols.Register(Rig.Current!);

        var clips = names.ToDictionary(name => name, name => Rt.New(Global.getDefinitionByName(Symbols.Prefix + name)).As<MovieClip>()!);
        foreach (var clip in clips.Values) game.Root.addChild(clip);
        Stage.RunQueuedScripts();
        return (game, clips);
    }

    [Fact]
    public void Clips_come_to_rest_where_their_scripts_say()
    {
        var (game, clips) = Library();
        game.Step(120);

        Dictionary<string, int> elsewhere = new()
        {
            ["scarf_1975"] = 2, ["otherhat_4343"] = 4, ["cape_527"] = 2, ["tail_599"] = 2, ["weapon_981"] = 3, ["accessory_2237"] = 5, ["fronthair_3273"] = 3,
            ["hat_4515"] = 5, ["eyesall_2343"] = 2, ["expressionmouths_2228"] = 2,
            ["chchehehs_4964"] = 30, ["clickcircleani_4"] = 11, ["emoitocons_4768"] = 2, ["fade_4942"] = 2, ["fadeeout_5141"] = 29,
            ["fadeoatherna_5028"] = 79, ["fadeoutbgg_5014"] = 60, ["fadeoutfacee_5111"] = 8, ["introoos_4982"] = 34, ["heartanii_5357"] = 2,
            ["marker_5228"] = 15, ["pperpfc_5271"] = 2, ["rabbitbour_5303"] = 2, ["rwaiihte_5291"] = 5, ["seliesict_5169"] = 32,
            ["aninaitmion_5190"] = 28, ["backtransition_2"] = 59, ["yayyae_5355"] = 2, ["animaimtionperf_5301"] = 2, ["starrsahh_5284"] = 2,
        };
        var wrong = clips.Where(c => c.Key != Duck && (c.Value.isPlaying || c.Value.currentFrame != elsewhere.GetValueOrDefault(c.Key, 1)));
        Assert.Empty(wrong.Select(c => $"{c.Key} {c.Value.currentFrame}"));
    }

    [Fact]
    public void The_last_frame_of_opening_and_title_tells_the_game()
    {
        var (game, clips) = Library();
        game.Step(60);
        Assert.Equal(2, game.Root["godo"].Int);

        clips["fadeouut_4816"].gotoAndPlay(2);
        game.Step(8);
        Assert.Equal(2, game.Root["exitmap"].Int);
    }

    [Fact]
    public void A_clip_answers_its_children_and_scripts_under_the_name_of_its_row()
    {
        var (_, clips) = Library();
        var answer = clips["aannwer_4941"];

        Assert.True(answer["answerx"].IsNull);
        answer["answerx"] = new MovieClip();
        Assert.True(answer["answerx"].IsNull);
        answer["answerx"] = new TextField();
        Assert.NotNull(answer["answerx"].As<TextField>());
        Assert.Equal(answer["frame1"], answer["frame1"]);

        Assert.Equal(Symbols.Prefix + "aannwer_4941", Global.getQualifiedClassName(answer));
        Assert.Equal("popmusic", Global.getQualifiedClassName(Rt.New(Global.getDefinitionByName("popmusic"))));
    }

    [Fact]
    public void A_missing_picture_is_white_in_its_own_size()
    {
        Library();
        var picture = Rt.New(Global.getDefinitionByName("Bitmap33"), 100).As<BitmapData>()!;
        Assert.Equal((100, 16, 0xFFFFFFFF), (picture.width, picture.height, picture.getPixel32(5, 5)));
    }
}
