/*
 * Checks the saved settings themselves: the order of their keys, how damaged records are read, and
 * how a whole slot is copied and cleared. SettingKey defines the keys and reads single records,
 * while the settings of the timeline hold them by slot and write them out under prefix and slot
 * number.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class SettingsTests
{
    static readonly Adjustment moved = Adjustment.Neutral with { X = 12, FlipY = true };

    /// <summary>
    /// Position matters here: a key put in the middle would shift those behind it. The count of 62
    /// checks the expanded list itself.
    /// </summary>
    [Fact]
    public void The_order_of_the_settings_is_that_of_share_codes()
    {
        var expected = Names.Expand("""
            morloBrowFill morloBrowTransformV1_ morloBrowSidesV1_
            morloLineV3_{skin,hair,eyes,pupil,glasses,accessory,eyebrows,mouth,shirt,sleeves,pants,belt,gloves,shoes}_
            morloLineV3_{hat,other,scarf,cape,wings,tail,weapon,backweapon,shield}_
            morloFaceAdjustV1_{mouth,eyes}_ morloHairAdjustV1_{rearhair,fronthair,backhair,ponytail,ahoge}_
            morloOtherAdjustV1_{hat,other,scarf,cape,wings,tail}_
            morloFaceAdjustV1_asset{10_0,11_0,12_0,12_1,13_0,13_1,13_2,13_3,14_0,14_1,14_2,14_3,14_4}_
            morloFaceAdjustV1_asset{15_0,16_0,16_1,17_0,17_1,24_0,25_0,26_0}_ morloFaceAdjustV1_iris_ morloHairAccOffV1_
            """);
        Assert.Equal(62, expected.Count);
        Assert.Equal(expected, SettingKey.All.Select(key => key.Prefix));
    }

    /// <summary>
    /// Reading and accepting are separate: a damaged record still reads as neutral values but is
    /// refused. An empty object is accepted.
    /// </summary>
    [Theory]
    [InlineData("{}", true, 0)]
    [InlineData("""{"both":{"x":3}}""", true, 3)]
    [InlineData("""{"both":{"x":"far","size":null}}""", false, 0)]
    [InlineData("""{"both":7}""", false, 0)]
    [InlineData("5", false, 0)]
    public void An_odd_record_reads_as_neutral_where_it_is_odd(string json, bool accepted, double x)
    {
        Value saved = JSON.parse(json);
        Assert.Equal(Adjustments.Neutral with { Both = Adjustment.Neutral with { X = x } }, SettingKey.Eyes.Read(saved));
        Assert.Equal(accepted, SettingKey.Eyes.Accepts(saved));
    }

    [Fact]
    public void A_slot_is_taken_cleared_and_put_whole()
    {
        using var game = TestGame.AtHome();
        var settings = MainTimeline.Current.Settings;
        settings[1].Set(SettingKey.Eyes, Side.Left, moved);
        settings[1].Set(ColourRow.Hair.Outline, "0x123456");
        // Must be gone at the end, which shows that Put replaces the slot and does not merge.
        settings[2].Set(SettingKey.BrowFill, "0xFF0000");

        settings[2].Put(settings[1].Take());
        settings[1].Clear();
        // Writes the settings out before the restart, after which they are fetched anew.
        settings.Flush();
        game.Restart();
        game.GoHome();

        settings = MainTimeline.Current.Settings;
        Assert.Equal(UInt128.Zero, settings[1].InUse());
        Assert.Equal(SettingKey.Eyes.Bit | ColourRow.Hair.Outline.Bit, settings[2].InUse());
        Assert.Equal(moved, settings[2].Adjustments(SettingKey.Eyes).Left);
        Assert.Equal("0x123456", game["morloLineV3_hair_2"].Text);
    }
}
