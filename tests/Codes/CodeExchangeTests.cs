/*
 * Follows share codes through the running game, from export and clipboard to the import dialog,
 * the slot and the saved profile. Sharing holds the common steps: Import drives the importer
 * directly, while OpenDialog and Choose tap the buttons as a player would. Checking is done partly
 * by other threads, so the helpers step the game until that work has ended before reading a
 * result. An import has two stages, Check and then Commit, and a refused or failed one must leave
 * slot, pictures and poses as they were. The other tests cover old formats, damaged codes, large
 * pictures and when the dialog and its button give way.
 */
using System.Buffers.Text;
using System.Text.Json.Nodes;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>Share codes as the player meets them.</summary>
static class Sharing
{
    /// <summary>
    /// Looked up through the current timeline at each use, because tests start a second game or
    /// restart one, and a kept reference would belong to the earlier run.
    /// </summary>
    public static Features Features => MainTimeline.Current.Features!;

    /// <summary>A character with a picture, an outline, adjusted eyes and a custom pose.</summary>
    public static string RichCode(int version = 2) => HandMade.Old(version,
        HandMade.Native(("namex", "\"Rich\"")),
        extra: """{"morloLineV3_hair_":"0xFF0000","morloFaceAdjustV1_eyes_":{"both":{"y":4,"size":130}},"morloHairAdjustV1_ahoge_":{}}""",
        assets: $"[{HandMade.Hat()}]", assign: $"[{HandMade.Placed("""{"x":5,"fit":6,"cx":0,"cy":-30,"follow":true,"anchors":[32896,0,0]}""")}]",
        pose: HandMade.Pose("""{"x":3,"y":0,"r":20}"""));

    /// <summary>Checks a code and applies it if it passes, without the dialog.</summary>
    public static bool Import(this TestGame game, string code, int slot = 1)
    {
        // Slot and text have to be set before Check, which reads them. A refused code ends with
        // IsReady false, and the method then returns without calling Commit, so the slot isn't
        // touched.
        var import = Features.CodeImport;
        import.TargetSlot = slot;
        import.Entered = code;
        import.Check();
        game.Await(() => !import.IsLoading);
        if (!import.IsReady) return false;

        import.Commit();
        game.Step();
        return true;
    }

    /// <summary>Steps until other threads have done their part.</summary>
    public static void Await(this TestGame game, Func<bool> reached) => Patience.Until(reached, () => game.Step());

    /// <summary>All that a slot has, as a text to compare.</summary>
    public static string Whole(int slot) => JSON.stringify(Features.Slots.Snapshot(slot));

    public static void OpenDialog(this TestGame game)
    {
        // The profile tab is opened first and given twelve steps, since the entry button tapped
        // next is used from that tab. The final wait leaves the dialog idle for the caller.
        game.Tap("rightbar.profilebt");
        game.Step(12);
        game.Tap("gpzRuntime.gshEntry");
        game.Await(() => !Features.CodeDialog.Work.Busy);
    }

    /// <summary>Taps the button of the dialog that has this action, and waits for the work behind it.</summary>
    public static string Choose(this TestGame game, string action)
    {
        // The switch binds more tightly than the plus, so the prefix goes before whichever path is
        // chosen: "close" becomes gpzRuntime.gshDialog.close, "copy" becomes
        // gpzRuntime.gpvBody.codeArea.copy, and "check" becomes gpzRuntime.gpvBody.check. A new
        // button outside gpvBody needs its own arm.
        game.Tap("gpzRuntime." + action switch
        {
            "close" or "tab:share" or "tab:enter" => $"gshDialog.{action}",
            "copy" or "pics:0" or "pics:1" => $"gpvBody.codeArea.{action}",
            _ => $"gpvBody.{action}",
        });
        game.Await(() => !Features.CodeDialog.Work.Busy);
        // Messages for sharing and for entering both arrive in the importer's status field.
        // Without such a field the result is an empty string.
        return Features.CodeImport.Status?.text ?? "";
    }
}

public class CodeExchangeTests
{
    [Fact]
    public void A_whole_character_goes_through_the_clipboard_to_an_empty_profile()
    {
        string sent, code;
        BitmapData seen;
        // The sender's game is disposed at the end of this block. Only the code, the expected
        // content and the captured picture pass on to the receiver, which therefore has to get
        // everything else from the code.
        using (var sender = TestGame.AtHome())
        {
            Assert.True(sender.Import(Sharing.RichCode()));
            seen = Figure(sender);
            sender.OpenDialog();
            Assert.StartsWith("Код скопирован", sender.Choose("copy"));
            code = Clipboard.generalClipboard.getData(ClipboardFormats.TEXT_FORMAT)!;
            sent = Content(Sharing.Features.Codes.ExportJson(1));

            // the short code serves only where the picture is known
            sender.Choose("pics:0");
            string brief = Sharing.Features.CodeDialog.Code;
            Assert.True(brief.Length < code.Length);
            // The sender still has the picture, so the short code can be expanded here to the same
            // content as the full one.
            Assert.Equal(sent, Content(Sharing.Features.Codes.ToPV3(brief)));
        }

        using var game = TestGame.AtHome();
        game.OpenDialog();
        game.Choose("tab:enter");
        // Applying before any code was entered must only ask for one.
        Assert.Equal("Сначала вставьте код друга.", game.Choose("apply"));

        // Text before and after the code stands for a pasted chat message; the importer has to
        // pick the code out of it.
        System2.setClipboard($"Here it is:\n{code} enjoy");
        game.Choose("paste");
        Assert.StartsWith("Код проверен: «Rich».", game.Choose("check"));
        Assert.Equal("Готово: персонаж скопирован в слот 1.", game.Choose("apply"));
        Assert.Equal("Rich", game["custombox.namex.namex.text"].Text);

        game.Step(24);
        // The content is read only after the game was killed and brought home again, so it must
        // have been saved and not just held in memory.
        game.Kill();
        game.GoHome();
        string received = Content(Sharing.Features.Codes.ExportJson(1));
        // The comparison is made on parsed JSON, where the order of an object's members doesn't
        // count. Both texts go into the failure message.
        Assert.True(JsonNode.DeepEquals(JsonNode.Parse(sent), JsonNode.Parse(received)), $"{sent}\n{received}");

        // art lies elsewhere in the two atlases, which rounds some pixels the other way
        Assert.InRange(DrawnStage.Differences(seen, Figure(game)).Max(), 0, 8);

        static BitmapData Figure(TestGame game)
        {
            // The key consists of the kind of owner, slot, category and index: char:1:18:0 is the
            // first picture of category 18 on slot 1. The figure must not be captured before that
            // picture is on show.
            game.Await(() => game.Shown("char:1:18:0") != null);
            game.Step(2);
            return MainTimeline.Current.Features!.Capture.Capture(game["char.char"].As<MovieClip>()).Merged;
        }

        // Adds the bytes of each picture as hex to its record, so equal texts mean equal pictures
        // and not merely equal names and sizes.
        static string Content(string code) =>
            JSON.stringify(CodeText.Read(code, _ => null).ToScript(picture => picture.Record().With("png", Convert.ToHexString(picture.Png.Span))));
    }

    [Fact]
    public void Old_codes_apply_and_a_known_picture_is_not_imported_twice()
    {
        using var game = TestGame.AtHome();
        Assert.True(game.Import(Sharing.RichCode(version: 1), slot: 2));
        Assert.True(game.Import(Sharing.RichCode(version: 2), slot: 3));
        // Both codes bring the same hat, so one asset, png1, must serve slots 2 and 3.
        Assert.Equal("png1", Assert.Single(MainTimeline.Current.Pictures.Assets).Id);
        // The expected stance 2 is the base of the pose "Wave" that came with the code.
        Assert.Equal(("Rich", 2, "Wave"), (game["namex3"].Text, game["stance3"].Int, Sharing.Features.Poses.Catalog.Assigned(3)?.Name));

        // nor is one taken for another that has as many bytes
        Assert.True(game.Import(HandMade.Old(2, assets: $"[{HandMade.Hat(colour: 0xFF800080)}]", assign: $"[{HandMade.Placed()}]"), slot: 4));
        // The first half proves that the two PNGs really have equal length; the second that the
        // new one still got its own id, png2.
        Assert.Equal((HandMade.Png().Length, "png2"), (HandMade.Png(colour: 0xFF800080).Length, game.Library.At("char:4:18:0")?.Id));

        // what the next code lacks goes; a pose that no figure has stands plainly
        string native = HandMade.Native(("stance", "1000"), ("namex", "7"));
        // This code has one outline colour, no pictures and no pose, so the hair outline, eye
        // adjustment, hat and pose that slot 3 got above must all vanish. Its key "3" comes back
        // as morloLineV3_skin_. Stance 1000 passes the check, and the updatechar below has to cope
        // with it.
        Assert.True(game.Import(HandMade.Third($$"""[{{native}},{"3":"0x00FF00"},[],[],null]"""), slot: 3));
        game["slot"] = 3;
        game.Call("updatechar");
        var left = Sharing.Features.Slots.Snapshot(3);
        Assert.Equal("""{"morloLineV3_skin_":"0x00FF00"} {} null""", string.Join(' ', new[] { "extra", "assign", "pose" }.Select(m => JSON.stringify(left[m]))));
    }

    /// <summary>Players keep their codes: whatever changes, this one has to bring the same character. Never make it anew.</summary>
    const string Kept = """
        PV4-eJx1UD1oFGEUnLfz3e5z9y53hiMmuRjORBQCihECNiImJ_GCnkEiYS1CTvf8QSsFFWIR06hoa2kVsFARwSDaBES5QhA3ELCWEBsLa6_Z8K0xFwv5mOKb
        mTfMeyIzhA6NvdAkSQgPXnHlfvw6fl-O35XjpXg5fhsvrTz20H4Eoa0w1OT3ImHn9NzcM0rK_00SSupphSFpfzQEPwudbSZXf62tabPZ1LljT1M7AJ04f5tZ
        fb6YWKSjgyx55vTVG3Vii8_pyNEzaTwoei2ft6Dwi9Bl5k-_tEe7634bnY5kU-7UyAFN1lfZv8VvL1f-Z8tN1jGaAKWAOwIVwqEhYbggGUYuI09U_E0FqRK1
        heB_ggSZLnYWPHPpev1yj8fJ2vguajc1nBi40_N9ekgaDydr4zm_1weQq56snLV3slAXwKf88iMA5uZodUpV9a5GDwD0VSvHp7qfXFz92ZF8nTcHWy8rPw4f
        Gi7g45jgW5HrH3jhDQBUT9Qqr0ZnF3wJTK_nDB8pEX3Ebts3M0B3kNhr-svOHp-cv2cXQBc79zEbmBydvFPwzHT9VqMjEJgrjXoUUGhPuZPFDYEYj48
        """;

    [Fact]
    public void A_code_that_a_player_has_kept_still_brings_the_whole_character()
    {
        using var game = TestGame.AtHome();
        // The refusal is passed as the assertion's message, so a failure tells why the code was
        // not accepted.
        Assert.True(game.Import(Kept, slot: 3), Sharing.Features.CodeImport.Refusal);
        game["slot"] = 3;
        game.Call("updatechar");

        string[] attributes = ["namex", "answer2x", "fronthair", "hat", "shirt", "trait", "haircolor", "skincolor", "accessorycolor", "wingscoloralt"];
        // Values without a text are compared as whole numbers. The slot is added to the end of
        // each name, so "answer2x" is read as answer2x3.
        Assert.Equal(
            "Mira, чай и дождь, 202, 12, 39, 32, 0x7B3F9D, 0xFFE5D4, 0x2A43AB, 0xFFFFFF",
            string.Join(", ", attributes.Select(name => game[name + 3].Text ?? game[name + 3].Int.ToString())));
        Assert.Equal(130, MainTimeline.Current.Settings[3].Adjustments(SettingKey.Eyes).Both.Size);

        var pose = Sharing.Features.Poses.Catalog.Assigned(3)!.Value;
        Assert.Equal(("Wave", """{"x":3,"y":0,"r":20}"""), (pose.Name, JSON.stringify(pose.Record["parts"].Object!["head"])));

        // half of the flag on the hat is green, half yellow
        game.Await(() => game.Shown("char:3:18:0") != null);
        var flag = game.Library.Decoded.Image(game.Library.At("char:3:18:0")!.Value.Id)!;
        Assert.Equal((0xFF2E8B57, 0xFFFFD700), (flag.getPixel32(1, 4), flag.getPixel32(6, 4)));
    }

    [Fact]
    public void Large_pictures_share_the_memory_and_keep_their_size()
    {
        using var game = TestGame.AtHome();
        // This makes 2,880,000 bytes, or two pictures of 600 by 600 at four bytes a pixel.
        game.Library.Decoded.Budget = 2 * 600 * 600 * 4;
        var import = Sharing.Features.CodeImport;
        import.TargetSlot = 1;
        import.Entered = HandMade.Old(2, assets: $"[{HandMade.Hat(category: 19, side: 600)},{HandMade.Hat(side: 600)}]",
            assign: """[{"category":"18","index":0,"asset":1,"style":{}}]""");
        import.Check();
        game.Await(() => import.IsReady);
        // Both pictures must be decoded smaller, at 256 to 599 pixels wide, while FullWidth still
        // remembers 600.
        Assert.All(import.Staged!.Decoded, picture => Assert.Equal((600, true), (picture!.FullWidth, picture.W is >= 256 and < 600)));

        import.Commit();
        game.Await(() => game.Shown("char:1:18:0") != null);
        // The reduced bitmap has to be scaled up on the stage to its full 600, compared to three
        // decimals. The placement refers to asset 1, the second picture in the list, because the
        // first belongs to category 19.
        Assert.Equal(600, ((Bitmap)game.Shown("char:1:18:0")!.getChildAt(0)).width, 3);
    }

    [Fact]
    public void A_code_that_cannot_be_saved_leaves_the_slot_as_it_was()
    {
        using var game = TestGame.AtHome();
        // The failed save raises this error, which the test has to announce beforehand.
        game.Expect("#2130");
        // The state is recorded before the import, as the rollback is judged against it.
        string before = Sharing.Whole(1);
        var import = Sharing.Features.CodeImport;
        import.Status = new();

        // as after a start that could read neither the file nor a backup
        MainTimeline.Current.save1.Protect();
        RuntimeNotice.Dismiss();

        // The result is ignored because Import returns true once Commit has run, even if saving
        // failed. The failure shows in the status text instead, which is why a status was supplied
        // above without a dialog.
        game.Import(Sharing.RichCode());
        Assert.StartsWith("Ошибка импорта", import.Status.text);
        // Pictures and poses are stored apart from the slot, so both counts must also be back at
        // zero.
        Assert.Equal((before, 0, 0), (Sharing.Whole(1), MainTimeline.Current.Pictures.Assets.Count(), Sharing.Features.Poses.Catalog.Count()));
    }

    /// <summary>The damage lies below the checksum, or that alone would refuse them all.</summary>
    [Fact]
    public void A_damaged_code_is_refused_with_a_reason_or_applies_whole()
    {
        using var game = TestGame.AtHome();
        game.Import(Sharing.RichCode());
        var (import, poses) = (Sharing.Features.CodeImport, Sharing.Features.Poses.Catalog);
        // Skips the four characters of "PV4-", decodes the rest and unpacks it, which leaves the
        // bare bytes. Damage done here is packed again afterwards and so reaches the reader
        // itself.
        byte[] compact = Zlib.Unpack(Base64Url.DecodeFromChars(Sharing.Features.Codes.Export(1, withPics: true).AsSpan(4)))!;
        byte[] json = CodeText.Open(Sharing.RichCode(version: 1)).Bytes;
        // Covers slot, picture assets and number of poses, the three places that an import writes
        // to.
        string State() => Sharing.Whole(1) + JSON.stringify(MainTimeline.Current.Pictures.Record!["assets"]) + poses.Count();

        // The fixed seed gives the same damage in each run, so a reported code number can be
        // reproduced.
        var random = new Random(20);
        int applied = 0;
        for (int i = 0; i < 2000; i++)
        {
            // The spread makes a fresh copy, so damage doesn't add up from one round to the next.
            // Even rounds take the compact form and odd ones the JSON form. Rounds ending in 0 or
            // 1 cut the bytes short, and the others flip one bit: 10 cuts the compact form, 11
            // cuts the JSON, and 12 flips a bit in the compact one.
            byte[] bytes = [.. i % 2 == 0 ? compact : json];
            if (i % 10 < 2) bytes = bytes[..random.Next(1, bytes.Length)];
            else bytes[random.Next(bytes.Length)] ^= (byte)(1 << random.Next(8));
            while (poses.At(0) is { } pose && poses.Count() > 1) poses.Remove(pose.Id);

            // Taken after surplus poses from earlier successful rounds were removed, so that
            // clearing them isn't mistaken for a change made by the import.
            string before = State();
            // A code that still reads as valid may apply; otherwise there must be a reason and an
            // unchanged state.
            if (game.Import(i % 2 == 0 ? HandMade.Fourth(bytes) : HandMade.Wrapped(1, bytes))) applied++;
            else Assert.True(import.Refusal != "" && State() == before, $"code {i}");
        }
        // Guards the test itself: at least 100 damaged codes must get through and at least 500 be
        // refused, or one of the two branches would hardly be tried.
        Assert.InRange(applied, 100, 1500);
    }

    [Theory]
    [InlineData("occubt")]
    [InlineData("namebt")]
    public void The_button_makes_way_for_the_dialogs_of_its_tab(string opener)
    {
        using var game = TestGame.AtHome();
        // TapAll opens the profile tab and then the dialog named by the test case, which must take
        // the place of the entry button.
        game.TapAll("rightbar.profilebt custombox." + opener);
        game.Stage.focus = null;    // as after a press beside a field
        game.Step();
        Assert.False(game["gpzRuntime.gshEntry.visible"].Truth);
    }

    [Fact]
    public void The_button_makes_way_for_the_notice_after_a_rude_name()
    {
        using var game = TestGame.AtHome();
        game.Tap("rightbar.profilebt");
        game["o14"] = 9;
        // The notice is brought up by calling badwordadd directly, with o14 set first, and no name
        // has to be typed.
        game.Call("badwordadd");
        game.Step();
        Assert.False(game["gpzRuntime.gshEntry.visible"].Truth);
    }

    [Fact]
    public void A_long_text_shows_only_its_beginning_and_another_slot_closes_the_dialog()
    {
        using var game = TestGame.AtHome();
        game.OpenDialog();
        game.Choose("tab:enter");
        game.Tap("gpzRuntime.gpvField");
        game.Type(new string('A', 2001));
        // The whole text of 2001 characters stays in gpvInput, while the visible field holds 401
        // and is no longer an input field. Reading the code back from the visible field would lose
        // most of it.
        Assert.Equal((2001, 401, "dynamic"), (game["gpzRuntime.gpvInput"].Text!.Length, game["gpzRuntime.gpvField.length"].Int, game["gpzRuntime.gpvField.type"].Text));
        Assert.Equal("Код не принят: формат кода не распознан", game.Choose("check"));

        // One step after the slot changes the window must be gone, so a code can't be applied to a
        // slot other than the one it was opened for.
        game["slot"] = 2;
        game.Step();
        Assert.Null(Sharing.Features.CodeDialog.Window);
    }
}
