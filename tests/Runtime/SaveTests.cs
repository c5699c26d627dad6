/*
 * Checks that saves reach the disk, move down into two backups and come back after damage, locks,
 * vanished folders and killed processes. Save sets the number n, flushes and drains, so that the
 * file is written before the next step. Reopened drops what is in memory and loads again, with any
 * recovery that this brings, whereas In reads one file just as it lies. Between these calls the
 * tests damage, lock or move files, then compare the numbers found, the files left and the notice
 * shown to the player. The last test kills SaveLoop, a separate process.
 */
using System.Diagnostics;
using Plumiver.Player;

namespace Plumiver.Tests;

public sealed class SaveTests : IDisposable
{
    readonly PlainPlatform platform = PlainPlatform.Start();
    readonly string folder;

    /// <summary>
    /// Time starts at 0, and tests that depend on it move it themselves. The folder is only named
    /// here; it comes into being with the first save.
    /// </summary>
    public SaveTests()
    {
        platform.Now = 0;
        folder = Path.Combine(platform.Storage, "#SharedObjects", "VimbrelPC.swf");
    }

    /// <summary>
    /// The session is reset before the folder goes, so that no open save outlives the files it
    /// belongs to.
    /// </summary>
    public void Dispose()
    {
        SharedObject.ResetSession();
        if (Directory.Exists(platform.Storage)) Directory.Delete(platform.Storage, recursive: true);
    }

    string Main => Path.Combine(folder, "x.sol");
    string Backup => Main + ".bak";
    static SharedObject Open() => SharedObject.getLocal("x");

    /// <summary>Saves one number after the other, each in a file of its own.</summary>
    static void Save(params int[] numbers)
    {
        foreach (int n in numbers)
        {
            // Both calls to Open return the same object, so the flush sees the number just set.
            // Draining inside the loop keeps numbers from being merged into one write, which would
            // skip a backup.
            Open().data["n"] = n;
            Open().flush();
            SharedObject.Drain(10_000);
        }
    }

    static Value Reopened()
    {
        // Without the reset, Open would hand back the object in memory and the file would not be
        // tested at all.
        SharedObject.ResetSession();
        return Open().data["n"];
    }

    static Value In(string file) => Amf3.ReadSol(file)["n"];
    /// <summary>
    /// The pattern matches main files set aside, not backups, whose names go on with .bak before
    /// .corrupt.
    /// </summary>
    string[] Damaged() => Directory.GetFiles(folder, "x.sol.corrupt-*");

    [Fact]
    public void A_save_has_a_name_and_a_place()
    {
        Assert.Same(Open(), Open());
        // The path "/" puts the save one folder higher, so two saves of the same name live side by
        // side.
        SharedObject.getLocal("x", "/").flush();
        Open().flush();
        SharedObject.Drain(10_000);
        Assert.True(File.Exists(Main) && File.Exists(Path.Combine(platform.Storage, "#SharedObjects", "x.sol")));
        Assert.Equal(File.ReadAllBytes(Main).Length, Open().size);
        foreach (string? name in new[] { null, "", "  ", "a/b", "a\\b", "../a", "a\0" })
            Assert.Equal("Error: Invalid save name.", ObjectTests.Caught(() => SharedObject.getLocal(name)));
    }

    /// <summary>
    /// Flushes come every 100 ms in tenths 0 to 9 and again from 20 on. The last of the first run
    /// is at 900 ms, and the write follows at 1300, after 400 quiet ms. The second run never
    /// pauses, so its write comes 2000 ms after its first flush, at 4000. The next wait starts at
    /// 4100 and would end at 6100, after the loop.
    /// </summary>
    [Fact]
    public void Flushing_waits_for_a_quiet_moment_but_not_for_long()
    {
        List<int> saved = [];
        for (int tenth = 0; tenth < 60; tenth++)
        {
            platform.Now = tenth * 100;
            if (tenth is < 10 or >= 20) Assert.Equal("flushed", Open().flush());
            // Read after the flush and before the pump, so that a change from waiting to not
            // waiting can only be a write in this step.
            bool waiting = World.Current.Saves.Dirty.Count > 0;
            SharedObject.Pump(force: false);
            if (waiting && World.Current.Saves.Dirty.Count == 0) saved.Add(tenth);
        }
        Assert.Equal([13, 40], saved);
    }

    [Fact]
    public void Two_older_saves_are_kept()
    {
        Save(1);
        Assert.False(File.Exists(Backup));
        Save(2, 3);
        Assert.Equal([3, 2, 1], new[] { Main, Backup, Backup + "2" }.Select(In));
        Assert.Equal(3, Reopened());
        // Three files and no more: nothing temporary is left behind, and no copy was set aside.
        Assert.Equal(3, Directory.GetFiles(folder).Length);
    }

    [Fact]
    public void A_damaged_save_gives_way_to_its_backup()
    {
        Save(1, 2);
        File.WriteAllText(Main, "rubbish!!!");
        Assert.Equal(1, Reopened());
        Assert.Equal("rubbish!!!", File.ReadAllText(Assert.Single(Damaged())));
        // Recovery also writes the backup's content back to the main file, so the next start finds
        // a sound save.
        Assert.Equal(1, In(Main));
        Assert.Equal((false, "Сохранение «x» восстановлено из резервной копии. Повреждённый файл сохранён рядом."),
            (RuntimeNotice.IsError, RuntimeNotice.Message));

        // A missing main file counts like a damaged one as long as a backup exists.
        File.Delete(Main);
        Assert.Equal(1, Reopened());
    }

    [Fact]
    public void A_save_cut_between_members_counts_only_without_a_backup()
    {
        Save(1);
        Open().data["last"] = "lost";
        Save(2);
        // The length of a save with n alone is where the second member begins, so the cut file has
        // no half member to give it away.
        byte[] cut = File.ReadAllBytes(Main)[..Amf3.SerializeSol("x", new AsPlain { ["n"] = 2 }).Length];

        File.WriteAllBytes(Main, cut);
        Assert.Equal(1, Reopened());

        File.WriteAllBytes(Main, cut);
        // With the backup unreadable too, the cut file is the best there is, and its n is used
        // although "last" is gone.
        File.WriteAllText(Backup, "rubbish");
        Assert.Equal(2, Reopened());
        Save(3);
        Assert.Equal(3, Reopened());
        Assert.Equal(2, Damaged().Length);
    }

    [Fact]
    public void A_save_that_ends_in_zeros_gives_way_to_its_backup()
    {
        Save(1);

        // six bytes, whose zeros read as two sound members
        Open().data["ab"] = 7;
        Save(2);
        byte[] file = File.ReadAllBytes(Main);
        // Clearing the tail keeps the file's length, so a check of the length alone would miss
        // this damage.
        file.AsSpan(^6).Clear();
        File.WriteAllBytes(Main, file);
        Assert.Equal(1, Reopened());
        Assert.Single(Damaged());
    }

    [Theory]
    [InlineData(0.3)]
    [InlineData(0.9)]
    public void A_flipped_bit_counts_as_damage_unless_nothing_better_is_left(double place)
    {
        // The long text fills most of the file, so a changed letter leaves it readable, as the 2
        // at the end shows. Only a check of the content can tell that it is damaged.
        Open().data["text"] = new string('a', 1000);
        Save(1, 2);
        byte[] file = File.ReadAllBytes(Main);
        file[(int)(place * file.Length)] ^= 1;

        File.WriteAllBytes(Main, file);
        Assert.Equal(1, Reopened());
        Assert.Single(Damaged());

        File.Delete(Backup);
        File.WriteAllBytes(Main, file);
        Assert.Equal(2, Reopened());
        // The main file and the copy set aside earlier: loading a damaged save for want of a
        // backup makes no second copy.
        Assert.Equal(2, Directory.GetFiles(folder).Length);
    }

    [Fact]
    public void Other_readers_find_an_empty_member_and_a_save_that_they_write_counts()
    {
        Save(1);
        var reader = Amf3.ReadSol(Main);
        Assert.Equal(["n"], reader.MemberKeys());

        reader["n"] = 7;
        File.WriteAllBytes(Main, Amf3.SerializeSol("x", reader));
        // No notice means that a file written again by another program is taken as sound, not as
        // damage.
        Assert.Equal((7, null), (Reopened().Int, RuntimeNotice.Message));
    }

    [Fact]
    public void A_backup_is_loaded_even_when_it_cannot_be_written_back()
    {
        Save(1, 2, 3);

        // a folder in the file's place refuses the copy, as a full disk would
        File.Delete(Main);
        Directory.CreateDirectory(Main);
        Assert.Equal(2, Reopened());
        // The backups must not move down when the main file could not be restored, or the good 2
        // would lose its place.
        Assert.Equal([2, 1], new[] { Backup, Backup + "2" }.Select(In));
    }

    /// <summary>
    /// The order matters to the expected arrays: "poses", the one that gets locked, is last.
    /// </summary>
    static readonly string[] stores = ["x", "pictures", "poses"];

    /// <summary>
    /// Flushes without draining, so that the three stores are still waiting together and go out as
    /// one group.
    /// </summary>
    static void FlushAll(int n)
    {
        foreach (var store in stores.Select(name => SharedObject.getLocal(name)))
        {
            store.data["n"] = n;
            store.flush();
        }
    }

    static IEnumerable<Value> AllIn(string folder) => stores.Select(name => In(Path.Combine(folder, name + ".sol")));

    [Fact]
    public void Stores_flushed_together_wait_once_for_one_that_cannot_be_written()
    {
        FlushAll(1);
        SharedObject.Drain(10_000);
        WithPosesLocked(() => FlushAll(2));
        // One store that cannot be written holds back the whole group the first time, so the files
        // on disk still belong together.
        Assert.Equal([1, 1, 1], AllIn(folder));

        WithPosesLocked(() => FlushAll(3));
        // The second failure in a row no longer stops the others: they move on to 3, and only
        // "poses" stays at 1.
        Assert.Equal([3, 3, 1], AllIn(folder));

        // it catches up with the next save, and then is waited for again
        Save(4);
        // Only "x" was changed, yet "poses" gets its overdue 3 as well. This success makes the
        // group wait for it again, so the 5 below is held back in full.
        Assert.Equal([4, 3, 3], AllIn(folder));
        WithPosesLocked(() => FlushAll(5));
        Assert.Equal([4, 3, 3], AllIn(folder));

        void WithPosesLocked(Action flush)
        {
            // An old notice would satisfy the check below, so it is dismissed first. Draining
            // happens while the file is held, and the lock ends with this method, before AllIn has
            // to open the same file.
            RuntimeNotice.Dismiss();
            using var other = new FileStream(Path.Combine(folder, "poses.sol"), FileMode.Open, FileAccess.Read, FileShare.None);
            flush();
            SharedObject.Drain(60_000);
            Assert.StartsWith("Не удалось сохранить «poses»", RuntimeNotice.Message);
        }
    }

    [Fact]
    public void A_save_that_nothing_can_read_is_protected()
    {
        Directory.CreateDirectory(folder);
        File.WriteAllText(Main, "rubbish");
        var save = Open();
        Assert.Single(platform.Lines, line => line.StartsWith("Save x could not be read: "));
        Assert.Equal(
            (true, $"Не удалось прочитать сохранение «x». Оно защищено от перезаписи. Закройте игру и восстановите файл из копии: {Main}\n\n" +
                "Если копии нет, уберите x.sol из папки: он начнётся заново."),
            (RuntimeNotice.IsError, RuntimeNotice.Message));

        // The object is usable in memory, but every way to overwrite the file is refused: flush
        // and clear both throw, and the file still reads "rubbish" afterwards.
        Assert.Equal("Error: Error #2130: Unable to flush SharedObject.", ObjectTests.Caught(() => save.flush()));
        RuntimeNotice.Dismiss();
        Assert.Equal("Error: Error #2130: Unable to flush SharedObject.", ObjectTests.Caught(() => save.flush()));
        // A repeated flush throws again but does not bring back a notice that the player has
        // dismissed.
        Assert.Null(RuntimeNotice.Message);
        Assert.Equal("Error: Unreadable save is protected.", ObjectTests.Caught(save.clear));
        Assert.Equal("rubbish", File.ReadAllText(Main));

        // whoever takes it away need not know of its backups
        File.WriteAllText(Backup, "rubbish");
        File.Delete(Main);
        SharedObject.ResetSession();
        Save(1);
        Assert.Equal(1, Reopened());
        Assert.Equal("rubbish", File.ReadAllText(Assert.Single(Directory.GetFiles(folder, "x.sol.bak.corrupt-*"))));
    }

    [Fact]
    public void A_save_that_another_program_holds_for_a_moment_is_written_all_the_same()
    {
        Save(1);

        // nothing can be renamed to a folder's name
        Directory.CreateDirectory(Backup);
        // The folder is in the way for 300 ms, which the writer has to outlast by trying again.
        // Save(2) then ends with the usual result: 2 in place, 1 as the backup and no notice.
        var release = new Thread(() => { Thread.Sleep(300); Directory.Delete(Backup); });
        release.Start();
        Save(2);
        release.Join();
        Assert.Equal((2, 1, null), (In(Main).Int, In(Backup).Int, RuntimeNotice.Message));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_folder_that_vanishes_gets_a_successor_only_when_the_player_knows(bool comesBack)
    {
        Save(1);
        var other = SharedObject.getLocal("other");
        other.data["n"] = 1;
        other.flush();
        SharedObject.Drain(10_000);
        Directory.Move(platform.Storage, platform.Storage + "-away");
        Save(2, 3);
        Assert.StartsWith($"Папка с сохранениями пропала: {platform.Storage}\n", RuntimeNotice.Message);
        // A new folder made at once could hide the old one, for instance when a drive is only away
        // for a while, so nothing is created before the notice is dismissed.
        Assert.False(Directory.Exists(platform.Storage));

        if (comesBack) Directory.Move(platform.Storage + "-away", platform.Storage);
        else Directory.Delete(platform.Storage + "-away", recursive: true);
        RuntimeNotice.Dismiss();
        SharedObject.Pump(force: false);
        World.Current.Saves.Writer.Wait(10_000);
        // "other" was not flushed again, so where the old folder is gone for good its file has to
        // be written anew from memory.
        Assert.Equal((3, true), (In(Main).Int, File.Exists(Path.Combine(folder, "other.sol"))));
    }

    [Fact]
    public void Where_no_folder_can_be_made_the_player_hears_of_that_too()
    {
        Save(1);
        Directory.Move(platform.Storage, platform.Storage + "-away");
        File.WriteAllText(platform.Storage, "in the way");
        Save(2);
        Assert.StartsWith("Папка с сохранениями пропала", RuntimeNotice.Message);

        RuntimeNotice.Dismiss();
        // With the first notice dismissed, a new folder is attempted, and the file in its place
        // makes that fail. This is why the second text differs from the first.
        Save(2);
        Assert.StartsWith("Новую папку для сохранений создать не удалось", RuntimeNotice.Message);

        RuntimeNotice.Dismiss();
        File.Delete(platform.Storage);
        Directory.Move(platform.Storage + "-away", platform.Storage);
        Save(3);
        // The backup is 1 because 2 was never written: a failed save leaves no trace among the
        // backups.
        Assert.Equal((3, 1, null), (In(Main).Int, In(Backup).Int, RuntimeNotice.Message));
    }

    [Fact]
    public void A_save_in_use_is_not_taken_for_a_damaged_one()
    {
        Save(1, 2);
        SharedObject.ResetSession();
        using (new FileStream(Main, FileMode.Open, FileAccess.Read, FileShare.None))
        {
            // The backup holds 1, but a locked file may be sound, so it is not replaced by older
            // data. The save stays empty and refuses to flush, which keeps the file as it is.
            Assert.True(Open().data["n"].IsUndefined);
            Assert.Contains("#2130", ObjectTests.Caught(() => Open().flush()));
        }
        Assert.Equal(2, Reopened());

        // nor is a backup that is all there is
        SharedObject.ResetSession();
        byte[] whole = File.ReadAllBytes(Main);
        File.Delete(Main);
        using (new FileStream(Backup, FileMode.Open, FileAccess.Read, FileShare.None)) Assert.True(Open().data["n"].IsUndefined);
        Assert.Equal(1, Reopened());

        // nor one that is still being written
        SharedObject.ResetSession();
        // The last nine bytes are missing at first and arrive after 50 ms, so loading has to look
        // again before it judges the file damaged.
        File.WriteAllBytes(Main, whole[..^9]);
        var rest = new Thread(() => { Thread.Sleep(50); File.WriteAllBytes(Main, whole); });
        rest.Start();
        var found = Open().data["n"];
        // Joined before the check, so that a failure does not leave the thread writing into a
        // folder that is being deleted.
        rest.Join();
        Assert.Equal(2, found);

        // another program lets go of it while the game asks again
        SharedObject.ResetSession();
        var held = new FileStream(Main, FileMode.Open, FileAccess.Read, FileShare.None);
        new Thread(() => { Thread.Sleep(50); held.Dispose(); }).Start();
        Assert.Equal(2, Open().data["n"]);
        // Covers all the cases above: none of the locked or unfinished files was set aside.
        Assert.Empty(Damaged());
    }

    [Fact]
    public void A_save_damaged_while_the_game_runs_is_put_aside()
    {
        Save(1, 2);
        File.WriteAllText(Main, "rubbish");
        Save(3);
        // The unreadable file is not moved into the backup's place, so 1 stays there.
        Assert.Equal([3, 1], new[] { Main, Backup }.Select(In));
        Assert.Equal("rubbish", File.ReadAllText(Assert.Single(Damaged())));

        // a damaged backup does not push out the older good one
        Save(4);
        File.WriteAllText(Backup, "rubbish");
        Save(5);
        // After Save(4) the files held 4, 3 and 1. The rubbish replaced the 3, and Save(5) put 4
        // over it and left 1 alone. Had the rubbish moved down, the 1 would be lost.
        Assert.Equal([5, 4, 1], new[] { Main, Backup, Backup + "2" }.Select(In));
    }

    [Fact]
    public void A_failed_write_is_told_and_costs_nothing()
    {
        Save(1, 2);
        Directory.Move(folder, folder + "-away");
        File.WriteAllText(folder, "in the way");
        Save(3);
        Assert.StartsWith("Не удалось сохранить «x». Изменения пока только в памяти. Проверьте свободное место и доступ к папке. ",
            RuntimeNotice.Message);

        // an empty save must not replace backups while it is not on disk itself
        Open().clear();
        File.Delete(folder);
        Directory.Move(folder + "-away", folder);
        Assert.Equal([2, 1], new[] { Main, Backup }.Select(In));

        Save(4);
        Assert.Equal(4, Reopened());
    }

    /// <summary>
    /// Prepared runs during the write of the older save, hands over a newer one and then fails. If
    /// the failed write were simply repeated later, 1 would end up over 2.
    /// </summary>
    [Fact]
    public void What_the_disk_refuses_does_not_replace_what_came_after_it()
    {
        SaveFile older = Holding(1), newer = Holding(2);
        var writer = World.Current.Saves.Writer;
        writer.Prepared = () =>
        {
            // Removed before the newer save is handed over, or that write would run into this same
            // failure.
            writer.Prepared = null;
            writer.Write([newer]);
            throw new IOException("The disk is full.");
        };
        writer.Write([older]);
        writer.Wait(10_000);
        Assert.Equal(2, In(Main));

        SaveFile Holding(int n) => new(Main, "x", Amf3.SerializeSol("x", new AsPlain { ["n"] = n }), OthersNeedIt: false, ReplacesBackups: false);
    }

    [Fact]
    public void What_the_game_has_fitted_since_it_read_a_save_keeps_no_change_of_the_player_back()
    {
        Save(1);
        Assert.Equal(1, Reopened());
        Open().data["n"] = 2;
        Open().flush();
        // Called while the 2 is still waiting to be written: taking the present state as read must
        // not cancel a flush already asked for.
        Open().TakeAsRead();
        SharedObject.Drain(10_000);
        Assert.Equal(2, In(Main));
    }

    [Fact]
    public void A_save_too_large_to_be_read_again_is_not_written()
    {
        Save(1);
        // 65 << 20 is 65 MiB, or 68,157,440 bytes. The limit is applied when writing, since a file
        // that loading refuses would be worth nothing.
        Open().data["big"] = new ByteArray(new byte[65 << 20]);
        Save(2);
        Assert.Equal("Не удалось сохранить «x». Изменения пока только в памяти. Invalid save length.", RuntimeNotice.Message);
        Assert.Equal(1, In(Main));
    }

    [Fact]
    public void Clearing_empties_the_backups_too()
    {
        Save(1, 2, 3);
        Open().clear();
        // Cleared backups matter because recovery would otherwise bring the old data back. There
        // is no Drain here, so clear must have written all three files when it returns.
        Assert.All([Main, Backup, Backup + "2"], file => Assert.Empty(Amf3.ReadSol(file).MemberKeys()));
    }

    /// <summary>Whenever the writing process dies, the last save that it completed is there, or the one it was about to complete.</summary>
    [Fact]
    public async Task Saves_survive_a_killed_game()
    {
        // Makes 100 kills in all. Each lane has its own folder, so the processes do not disturb
        // each other, and its own fixed seed for the delays.
        const int Lanes = 5, KillsEach = 20;
        string storage = platform.Storage;
        await Task.WhenAll(Enumerable.Range(0, Lanes)
            .Select(lane => Task.Run(() => KillAgainAndAgain(Path.Combine(storage, $"lane{lane}"), KillsEach, new Random(lane)))));
    }

    static void KillAgainAndAgain(string storage, int times, Random random)
    {
        int completed = 0;
        for (int kill = 0; kill < times; kill++)
        {
            // The redirected input also ends the child: it exits when that stream closes, so none
            // lives on after the tests.
            using var game = Process.Start(new ProcessStartInfo("dotnet", [typeof(SaveLoop).Assembly.Location, "save", storage])
            { RedirectStandardInput = true, RedirectStandardOutput = true })!;
            // Waits for the first number, so the kill hits a process that is already saving, and
            // there is a completed save to look for.
            string? line = game.StandardOutput.ReadLine();
            Assert.NotNull(line);
            Thread.Sleep(random.Next(40));
            game.Kill();
            // Numbers printed before the kill are still in the pipe. Reading to its end gives the
            // last save that was reported as complete.
            for (; line != null; line = game.StandardOutput.ReadLine())
                if (int.TryParse(line, out int n)) completed = n;
            game.WaitForExit();

            PlainPlatform.Start().Storage = storage;
            var found = Open().data["n"];
            // One more than reported is right too: the process may die after the file is in place
            // but before its number is printed.
            Assert.True(found == completed || found == completed + 1, $"{found} found after {completed}");
            Assert.Equal(SaveLoop.Filling, Open().data["filling"].Text);
            // Recovery from a backup would show a notice, so the main file itself must be sound
            // after each kill.
            Assert.Null(RuntimeNotice.Message);
            completed = found.Int;
        }
    }
}
