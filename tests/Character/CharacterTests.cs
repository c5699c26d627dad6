/*
 * Checks how a character's fields behave when read by script name, through a typed record and on
 * the rig. The tests start a game at the title, reach its state through MainTimeline.Current, and
 * compare what was written one way with what is read the other.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class CharacterTests
{
    [Fact]
    public void A_record_is_the_fields_that_scripts_know_and_its_copy_is_not()
    {
        using var game = TestGame.AtTitle();
        var timeline = MainTimeline.Current;
        timeline.Slot(3).Stance = 77;
        timeline.Slot(3).Answer(1) = "mine";

        var copy = timeline.Slot(3).Copy();
        // Stance 5 goes only into the copy, so stance3 must still read 77. The answer reaches slot
        // 4 with the copy, but npcanswer1x2 stays "Pancakes" instead of becoming "mine".
        copy.Stance = 5;
        timeline.Slot(4).CopyFrom(copy);
        timeline.Townsperson(2).CopyFrom(copy);

        Assert.Equal("77 5 mine 5 Pancakes", string.Join(' ', Names.Expand("stance3 stance4 answer1x4 npcstance2 npcanswer1x2").Select(n => game[n])));
        Assert.True(timeline.Townsperson(2).Background.IsUndefined);
        Assert.True(timeline.Slot(22).Stance.IsUndefined);
    }

    [Theory]
    [InlineData(421)]
    [InlineData(300.5)]
    public void A_stance_without_a_still_or_an_animation_stands_like_the_first(double stance)
    {
        using var game = TestGame.AtTitle();
        var rig = MainTimeline.Current.Rig;
        // Posing 420 first sets the rig playing, so the stopped state below must come from the
        // second call.
        rig.Pose(420);
        Assert.True(rig.isPlaying);

        rig.Pose(stance);
        Assert.Equal((Stances.Standing, false), (rig.currentFrame, rig.isPlaying));
    }

    [Fact]
    public void Every_named_attribute_exists() => Assert.All(
        typeof(Character).GetProperties().Where(p => p.GetIndexParameters().Length == 0), p => Assert.NotNull(p.GetValue(new Character())));

    [Fact]
    public void A_wrong_name_fails_at_once_and_is_told()
    {
        using var game = TestGame.AtTitle();
        var timeline = MainTimeline.Current;

        // The message must repeat the misspelt name.
        Assert.Contains("stanse", Assert.Throws<ArgumentException>(() => timeline.Chosen["stanse"]).Message);
        Assert.Contains("(character_11) has no MovieClip \"haed\"", Assert.Throws<AsThrow>(() => timeline.Rig.Clip("haed")).Message);
        Assert.Contains("touchx.visibel", Assert.Throws<ArgumentException>(() => game["touchx.visibel"]).Message);
        Assert.Throws<ArgumentException>(() => game["tutorail"] = 2);
    }
}
