using Plumiver.Game;

namespace Plumiver.Tests;

public class SaveStoreTests
{
    [Fact]
    public void Saves_list_their_fields_in_the_order_that_old_saves_have()
    {
        Assert.Equal((688, 1880, 1485), (SavedFields.Profile.Length, SavedFields.Characters.Length, SavedFields.Scenes.Length));
        string[] all = [.. SavedFields.Profile, .. SavedFields.Characters, .. SavedFields.Scenes];
        Assert.Equal(all.Length, all.Distinct().Count());
        Assert.Empty(all.Except(MemberList.AnsweredBy(typeof(MainTimeline))));

        (string[] Fields, int Place, string Name)[] landmarks =
        [
            (SavedFields.Profile, 1, "saveslot1"), (SavedFields.Profile, 172, "propxpos1"), (SavedFields.Profile, 688, "qc150"),
            (SavedFields.Characters, 1, "bg1"), (SavedFields.Characters, 17, "namex1"), (SavedFields.Characters, 18, "job1"),
            (SavedFields.Characters, 633, "eyecam1"), (SavedFields.Characters, 753, "namex9"), (SavedFields.Characters, 756, "job9"),
            (SavedFields.Characters, 1880, "shadow20"), (SavedFields.Scenes, 158, "scenebgx2"), (SavedFields.Scenes, 1485, "stance8x9"),
        ];
        foreach (var (fields, place, name) in landmarks) Assert.Equal(name, fields[place - 1]);
    }
}
