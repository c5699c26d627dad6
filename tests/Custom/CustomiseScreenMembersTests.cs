/*
 * Holds CustomiseScreen to a list of member names read from a data file, and checks a default
 * label size and the identity of handlers looked up by name.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class CustomiseScreenMembersTests
{
    static readonly MemberList list = new("customisation-screen-members.tsv");

    /// <summary>
    /// A field is judged by its declared name, because its value need not be a function; every
    /// other member must come back as one.
    /// </summary>
    static bool Answers(CustomiseScreen screen, MemberList.Member member) => member.IsField
        ? MemberList.AnsweredBy(typeof(CustomiseScreen)).Contains(member.Name)
        : screen[member.Name].Is(out AsFunc? _);

    [Fact]
    public void Every_name_is_answered()
    {
        var screen = new CustomiseScreen();
        var answered = list.Members.Values.Where(m => Answers(screen, m)).Select(m => m.Name).ToHashSet();
        // The one name the screen may answer beyond the list; any further one fails here.
        Assert.Equal(["releasePoseAudit"], MemberList.AnsweredBy(typeof(CustomiseScreen)).Except(list.Members.Keys));

        Assert.Empty(list.Members.Keys.Except(answered));
    }

    [Fact]
    public void A_label_asked_for_without_a_size_gets_the_usual_one()
    {
        using var game = TestGame.Start();
        var label = new CustomiseScreen().CallMember("gpeLabel", [new Sprite(), "Pose", 0, 0, 100, 20]).As<TextField>()!;
        Assert.True(label.defaultTextFormat.size == 12);
    }

    [Fact]
    public void A_handler_equals_itself()
    {
        var screen = new CustomiseScreen();
        foreach (string name in "shirtbtx leftshirtbtxx leftshieldbtx shirtcolorbt1x leftheightbtxx presetbt7x randomizer".Split(' '))
        {
            // One screen must give an equal function at each lookup, or a listener could not be
            // removed by name, while two screens must not share theirs.
            Assert.True(screen[name].Same(screen[name]), name);
            Assert.False(screen[name].Same(new CustomiseScreen()[name]), name);
        }
    }
}
