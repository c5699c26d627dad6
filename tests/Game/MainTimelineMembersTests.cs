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
        var later = MemberList.Later("main-timeline-later.txt");

        Assert.Empty(answered.Except(list.Members.Keys));
        Assert.Empty(list.Members.Keys.Except(answered).Except(later));
        Assert.Empty(later.Intersect(answered));
    }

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
            Assert.True(untyped ? game[field.Name].IsUndefined : game[field.Name].IsNull, field.Name);

            var other = new AsPlain();
            game[field.Name] = other;
            Assert.True(untyped ? game[field.Name] == other : game[field.Name].IsNull, field.Name);

            if (!samples.TryGetValue(field.Type, out var sample)) continue;
            game[field.Name] = sample;
            Assert.True(game[field.Name] == sample, field.Name);
        }
        Assert.Empty(game.MemberKeys());
    }

    [Fact]
    public void Families_and_names_reach_the_same_field()
    {
        var game = new MainTimeline();

        game.haircolor[3] = "0xEFFFD0";
        game["scenechat2x7"] = "hello";
        game.hairoutlineOf[2] = "0x6B7742";
        game.haircolor[22] = "beyond the slots";

        Assert.Equal("0xEFFFD0", game["haircolor3"].Text);
        Assert.Equal("hello", game.scenechatx[2, 7].Text);
        Assert.Equal("0x6B7742", game["hairoutline2"].Text);
        Assert.True(game.hairoutline.IsUndefined);
        Assert.Equal(["haircolor22"], game.MemberKeys());
    }
}
