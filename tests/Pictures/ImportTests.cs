/*
 * Follows a picture file from the player's choice to the character that wears it, and through
 * restarts, damage and deletion. Picking opens the picker of a part; Import then writes a file,
 * presses the button and waits for the outcome. Tests that need the moment between choice and
 * result set Library.Import.Pending themselves and hand the bytes to Accept. Three places have to
 * agree in the end: the library's list, the files in Folder and the sprites on the stage. Most
 * faults are staged by changing Folder or the saved list behind the game's back.
 */
using System.Text;
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class ImportTests
{
    /// <summary>
    /// A key names the character's slot, the category of the part and the point where the picture
    /// is attached: slot 1, category 12, point 0.
    /// </summary>
    const string Shirt = "char:1:12:0";

    /// <summary>
    /// The SVG has its ending in capitals and an empty line in front, and must be recognised all
    /// the same.
    /// </summary>
    static readonly (string Name, string Format, byte[] File)[] files =
    [
        ("disc.png", "PNG", SamplePictures.Png()), ("disc.jpg", "JPEG", SamplePictures.Jpeg()),
        ("disc.psd", "PSD", SamplePictures.Psd()), ("DISC.SVG", "SVG", Encoding.UTF8.GetBytes("\n" + SamplePictures.Svg)),
    ];

    static TestGame Picking(string part)
    {
        var game = TestGame.AtHome();
        game.OpenPicker(part);
        return game;
    }

    /// <summary>
    /// Lists the folder itself without its subfolders, so pictures set aside in "unlisted" don't
    /// appear. Before the first import there may be no folder, which counts as empty.
    /// </summary>
    static string[] Files() => Directory.Exists(Folder) ? [.. Directory.GetFiles(Folder).Select(file => Path.GetFileName(file)).Order()] : [];
    static string Folder => Path.Combine(Platform.Current.StorageDir, "PlumiverAssets");

    [Fact]
    public void Each_kind_of_file_shows_in_its_own_colours_then_follows_the_shirt_and_outlasts_a_restart()
    {
        using var game = Picking("shirt");
        uint colour = 0x2050C0;
        foreach (var (name, format, file) in files)
        {
            game.Import(file, name);
            Assert.Equal((name, format), (game.Library.Assets.Last().Name, game.Library.Assets.Last().Format));
            PictureGame.AssertNear(SamplePictures.Red, game.ColourOf(Shirt));

            // Adds 32 to the green part each time, 0x2050C0 becoming 0x2070C0 and so on.
            // AssertNear allows 12, so a picture that kept the previous colour would fail.
            game["shirtcolor1"] = Rgb.Code(colour += 0x2000);
            game.Step();
            PictureGame.AssertNear(colour, game.ColourOf(Shirt));
        }

        game.Restart();
        game.GoHome();
        game.Await(() => game.Shown(Shirt) != null);
        PictureGame.AssertNear(colour, game.ColourOf(Shirt));
        Assert.Equal(["png1.png", "png2.png", "png3.png", "png4.png"], Files());
        // Once a picture has its file, the saved list no longer carries its bytes.
        Assert.All(game.Library.Assets, asset => Assert.Null(asset.InlineBytes));
    }

    [Fact]
    public void A_refused_file_says_why_and_leaves_nothing_behind()
    {
        // The cuts stop a PNG at different depths: 32 bytes end one short of a complete header,
        // while 60 include it but not all that follows. The fourth case writes a width of 20000
        // and a height of 10001 into bytes 16 to 23. Its checksum no longer fits, yet the reason
        // given is the size, so that is checked first. The last has only the opening marks of a
        // JPEG.
        byte[] png = SamplePictures.Png();
        (byte[] File, string Reason)[] cases =
        [
            ("plain text"u8.ToArray(), "Выберите PNG, PSD или SVG"),
            (png[..32], "Это не PNG-файл"),
            (png[..60], "Повреждённый PNG: импорт не выполнен"),
            ([.. png[..16], 0, 0, 0x4E, 0x20, 0, 0, 0x27, 0x11, .. png[24..]], "Картинка не поместится в память игры: уменьшите её"),
            ([0xFF, 0xD8, 0xFF, 0], "Не удалось прочитать JPEG."),
        ];

        using var game = Picking("hat");
        foreach (var (file, reason) in cases)
        {
            game.Import(file);
            Assert.Equal(reason, game.Library.Status.Field!.text);
        }
        Assert.Empty(game.Library.Assets);
        Assert.Empty(Files());
    }

    [Fact]
    public void While_a_file_is_read_the_header_says_so_in_place_of_its_button()
    {
        using var game = Picking("hat");
        // Stands for an open file dialog: category 18, the hat, for slot 1 at point 0.
        game.Library.Import.Pending = new(18, "char:1:18", 0);
        game.Step();
        Assert.Null(game.Pictures.Header.Bar!.getChildByName("import"));

        game.Library.Import.Accept(new(SamplePictures.Png()), "disc.png");
        game.Await(() => game.Pictures.Header.Bar!.getChildByName("import") != null);
        Assert.NotNull(game.Shown("char:1:18:0"));
    }

    [Fact]
    public void What_is_no_picture_is_known_by_its_first_bytes()
    {
        using var game = Picking("hat");
        // Sets the pick by hand because Import would need the content in memory. The file has a
        // picture's name but holds only zeros, so nothing except its first bytes can give it away.
        FileReference.NextPick = Path.Combine(Platform.Current.StorageDir, "film.png");
        using (var file = File.Create(FileReference.NextPick)) file.SetLength(3L << 30);    // more than could be read at once
        game.Act("import");
        game.Await(() => !game.Library.Import.IsRunning);
        Assert.Equal("Выберите PNG, PSD или SVG", game.Said);
    }

    [Fact]
    public void Cut_and_flipped_files_end_in_a_picture_or_a_refusal()
    {
        using var game = Picking("hat");
        // The fixed seed spoils the files in the same way on every run, so a failure can be
        // repeated.
        var random = new Random(1);
        foreach (var (name, _, file) in files)
            for (int i = 0; i < 12; i++)
            {
                byte[] spoilt = i % 2 == 0 ? file[..random.Next(file.Length)] : [.. file];
                // Flips a single bit among the first 400 bytes, where the headers are; the even
                // rounds cut the file instead, possibly down to nothing.
                if (i % 2 == 1) spoilt[random.Next(Math.Min(400, file.Length))] ^= (byte)(1 << random.Next(8));
                game.Import(spoilt, name);
                // Holds for both outcomes: an accepted picture has its file, and a refused one
                // leaves none.
                Assert.Equal(game.Library.Assets.Select(asset => asset.Id + ".png").Order(), Files());
            }
    }

    [Fact]
    public void An_import_outlasts_a_broken_picture_and_its_screen()
    {
        using var game = Picking("hat");
        // This picture stays in the list while its file is deleted, so reading it must fail.
        var lost = game.Library.NewAsset(19, "lost.png", "PNG", 64, 64, new(SamplePictures.Png()));
        game.Library.Add(lost);
        game.Library.Files.Delete(lost.Id);

        // as while the dialog is open
        game.Library.Import.Pending = new(18, "char:1:18", 0);
        Assert.Null(game.Library.Decoded.Image(lost.Id));
        Assert.Equal("Ошибка чтения PNG: lost.png", game.Said);
        game.Call("gotoAndStop", "optionspage");
        game.Step(2);
        game.Call("gotoAndStop", "home");
        game.Step(2);

        game.Library.Import.Accept(new(SamplePictures.Png()), "late.png");
        game.Await(() => game.Shown("char:1:18:0") != null);
        Assert.False(game.Pictures.Window.IsOpen);
    }

    [Fact]
    public void An_import_whose_file_vanishes_says_so_and_the_next_one_works()
    {
        using var game = Picking("hat");
        game.Expect("in the background");
        game.Library.Import.Accept(new(SamplePictures.Png()), "disc.png");
        // Waits without stepping the game: the background work is done, but its result is only
        // taken over in a step. The file is deleted in that gap, and the next step has to notice.
        Patience.Until(() => !game.Stage.WorksInBackground);
        File.Delete(Path.Combine(Folder, "unfinished"));
        game.Step();
        Assert.Equal((false, "Готовый файл исчез: импортируйте картинку ещё раз"), (game.Library.Import.IsRunning, game.Said));

        game.Import();
        Assert.Single(game.Library.Assets);
    }

    [Fact]
    public void A_picture_on_its_way_follows_its_character_to_another_slot_and_page()
    {
        using var game = Picking("hat");
        game.Library.Import.Pending = new(18, "char:1:18", 0);
        (game["firstpick"], game["secondpick"]) = (1, 9);
        // Moves the wearer from slot 1 to slot 9, after which the game turns to page 2. The import
        // was meant for the character, so it must end up in slot 9 of page 1 and leave page 2
        // bare.
        game.Call("switcharoo");
        game.Call("gpzRuntime.gzsGo", 2);

        // another character has that slot now
        (game["firstpick"], game["secondpick"]) = (9, 2);
        game.Call("switcharoo");

        game.Library.Import.Accept(new(SamplePictures.Png()), "late.png");
        game.Await(() => !game.Library.Import.IsRunning);
        Assert.Empty(game.Library.Placements);
        game.Call("gpzRuntime.gzsGo", 1);
        var hat = PictureCategory.Of(18)!.Points[0];
        Assert.Equal("png1", game.Library.Worn(9, hat)?.Id);

        // the next one finds the character in its slot again
        game.Library.Import.Pending = new(18, "char:9:18", 0) { Page = 1 };
        game.Library.Import.Accept(new(SamplePictures.Png()), "next.png");
        game.Await(() => !game.Library.Import.IsRunning);
        Assert.Equal("png2", game.Library.Worn(9, hat)?.Id);
    }

    [Fact]
    public void No_number_is_given_out_twice()
    {
        using var game = Picking("hat");
        Directory.CreateDirectory(Folder);
        File.WriteAllText(Path.Combine(Folder, "png1.png"), "of a library that can't be read");

        // Taken before the import, which gets png2 because a foreign file holds png1. After the
        // roll back neither the list nor the folder knows of png2, and still the next picture must
        // become png3: the count of numbers given out doesn't go back with the library.
        var backup = game.Library.Backup();
        game.Import();
        game.Library.Files.Delete("png2");
        game.Library.RollBack(backup);
        game.Step();
        game.Import();

        Assert.Equal("png3", Assert.Single(game.Library.Assets).Id);
        Assert.Equal("of a library that can't be read", File.ReadAllText(Path.Combine(Folder, "png1.png")));
    }

    [Fact]
    public void A_picture_without_a_file_stays_in_the_store_until_it_can_have_one()
    {
        using var game = Picking("hat");
        // A file in the folder's place keeps the folder from being created, so the picture's bytes
        // have to stay in the store.
        File.WriteAllText(Folder, "no folder");
        game.Import();
        Assert.NotNull(game.Shown("char:1:18:0"));

        // the next start has no room for it either, and saves something else
        game.Restart();
        game.GoHome();
        game["namex2"] = "Mira";
        File.Delete(Folder);
        game.Restart();
        game.GoHome();
        Assert.Null(game.Library.Assets.Single().InlineBytes);
        Assert.Equal(SamplePictures.Png(), File.ReadAllBytes(Path.Combine(Folder, "png1.png")));
    }

    /// <summary>A sync tool may put an older list back for one start; or it stands in for a damaged one.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_picture_that_an_older_list_lacks_waits_for_the_newer_one(bool damaged)
    {
        using var game = Picking("hat");
        game.Import();
        var store = game.Library.Store!;
        // The list is written in the background; read too early, it might not name the first
        // picture yet.
        Assert.True(store.WaitUntilWritten());
        string list = store.FilePath;
        byte[] older = File.ReadAllBytes(list);
        game.Import();
        game.Restart();
        byte[] newest = File.ReadAllBytes(list);

        File.WriteAllText(Path.Combine(Folder, "sketch.png"), "of the player");
        File.WriteAllText(Path.Combine(Folder, "unfinished"), "of a game that was killed");
        // The older list names png1 but not png2. It either replaces the list, or lies beside a
        // damaged one as the backup that has to stand in.
        File.WriteAllBytes(damaged ? list + ".bak" : list, older);
        if (damaged) File.WriteAllText(list, "damaged");
        Start();
        // With the damaged list png2 leaves the folder, otherwise it stays. In both cases
        // "unfinished" is cleared away, the player's sketch is kept, and the number 2 isn't given
        // out again.
        Assert.Equal(damaged ? ["png1.png", "sketch.png"] : ["png1.png", "png2.png", "sketch.png"], Files());
        Assert.Equal("png3", game.Library.NewAsset(18, "new.png", "PNG", 64, 64, new(SamplePictures.Png())).Id);

        game.Restart();    // or its end would write over the file
        File.WriteAllBytes(list, newest);
        Start();
        Assert.Equal(["png1.png", "png2.png", "png3.png", "sketch.png"], Files());

        void Start()
        {
            game.Restart();
            // A damaged list may bring up a notice instead of the usual start, so either one ends
            // the wait.
            game.StepUntil(() => game["mapx"] == 3 || RuntimeNotice.Message != null);
            RuntimeNotice.Dismiss();
            game.GoHome();
        }
    }

    [Fact]
    public void What_no_list_names_goes_after_thirty_days()
    {
        using var game = Picking("hat");
        game.Import();
        game.Restart();
        string waiting = Directory.CreateDirectory(Path.Combine(Folder, "unlisted")).FullName;
        string Day(int ago) => DateTime.UtcNow.AddDays(-ago).ToString("yyyy-MM-dd");
        // The number in each name tells the cases apart: png1030 and png1031 lie on either side of
        // the limit, while png1400 is too old and png600, dated 400 days ahead, too new to be
        // believed.
        foreach (int days in (int[])[30, 31, 400, -400])
            File.WriteAllText(Path.Combine(waiting, $"{Day(days)} png{days + 1000}.png"), "a picture");

        // saves that were kept aside may name all
        string kept = Directory.CreateDirectory(Path.Combine(Platform.Current.StorageDir, "#SharedObjects", "kept a while")).FullName;
        // As long as a folder of kept saves exists, even the file of 31 days survives; with that
        // folder gone it is the one to be deleted.
        Assert.Equal(4, Restarted().Count());
        Directory.Delete(kept);

        // more than a year can only be a wrong clock: for those, the days begin anew
        Assert.Equal([$"{Day(30)} png1030.png", $"{Day(0)} png1400.png", $"{Day(0)} png600.png"], Restarted());

        IEnumerable<string> Restarted()
        {
            game.Restart();
            game.GoHome();
            return Directory.GetFiles(waiting).Select(file => Path.GetFileName(file)).Order(StringComparer.Ordinal);
        }
    }

    [Fact]
    public void A_deleted_picture_is_gone_from_everywhere()
    {
        using var game = Picking("hat");
        game.Import();
        game.Library.Put(2, game.Library.Take(1));
        var (assign, profiles) = game.Library.Take(1);
        var stored = new AsPlain { ["assign"] = assign, ["profiles"] = profiles };
        // The picture is now worn in slot 2 as well and named in a stored page. Deleting must
        // reach that page too, since the very object stored here is searched for "png1" below.
        Rt.Set(game["save1.data"], PictureLibrary.SlotPagesKey, new AsPlain { ["pages"] = new AsPlain { ["2"] = AsArray.Of(stored) } });

        game.Act("adjust");
        game.Act("delete");
        Assert.DoesNotContain("png1", JSON.stringify(AsArray.Of(game.Library.Record, stored)).ToString());
        Assert.Empty(Files());
        Assert.False(game["char.char.head.head.hat.visible"].Truth);
    }

    [Fact]
    public void The_older_store_is_taken_over_and_left_as_it_is()
    {
        using var game = TestGame.AtHome();
        game.Wear("hat");
        var older = SharedObject.getLocal("MorloPNG_v14", "/");
        older.data["library"] = game.Library.Backup();
        older.flush();
        // With the current store empty, the next start can find the library only in the older one.
        // Deleting the picture afterwards must not touch that older copy, which still lists one.
        game.Library.Store!.clear();

        game.Restart();
        game.GoHome();
        game.Await(() => game.Shown("char:1:18:0") != null);
        game.Library.Delete("png1");
        Assert.Equal(1, SharedObject.getLocal("MorloPNG_v14", "/").data["library"]["assets"]["length"].Int);
    }

    [Fact]
    public void In_a_crowd_the_figures_parts_are_read_smaller_but_not_the_background()
    {
        using var game = TestGame.Start();
        const int Hat = 18, Background = 27;
        // Twenty-four hats of 12 million pixels each, 288 million together, force a smaller side
        // for parts; the background keeps its 2048.
        int side = game.Library.Decoded.SideFor([new(Background, 4000, 3000), .. Enumerable.Repeat(new PictureSize(Hat, 4000, 3000), 24)]);
        Assert.InRange(DecodedPictures.SideOf(Hat, side), 256, 1000);
        Assert.Equal(2048, DecodedPictures.SideOf(Background, side));
    }

    [Fact]
    public void Above_its_budget_the_cache_keeps_what_is_worn_or_was_just_seen()
    {
        using var game = TestGame.AtHome();
        foreach (string part in (string[])["hat", "cape", "tail"]) game.Wear(part);
        game.Library.TakeOff("char:1:21:0");
        game.Library.TakeOff("char:1:23:0");

        var decoded = game.Library.Decoded;
        decoded.Budget = 0;
        // Makes all three pictures look long unused, so png3 has to be asked for after this and
        // not before. With no budget, png1 stays because it is worn and png3 because it was just
        // seen, and png2 goes.
        decoded.Clock += 301;
        decoded.Image("png3");
        decoded.Trim();
        Assert.Equal(["png1", "png3"], decoded.Cache.MemberKeys());
    }
}
