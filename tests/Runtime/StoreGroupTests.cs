/*
 * Tests that three stores opened as one group are saved, restored and reported together, whatever
 * state their files are left in. Save puts one number into all three and waits for the write;
 * Reopened drops the session, opens the group again and answers the three numbers, so a mixed
 * answer such as 2, 7, 1 tells which write each file comes from. In between, the tests build the
 * state of a killed, failed or foreign write by moving .sol, .bak and .tmp- files about. Session
 * and notice are static, so Dispose resets the session before it deletes the folder.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>Characters, pictures and poses refer to each other, but lie in three files.</summary>
public sealed class StoreGroupTests : IDisposable
{
    /// <summary>
    /// In alphabetical order, which the tests rely on: sorted file lists come out in the same
    /// order, so index 1 means pictures in both.
    /// </summary>
    static readonly string[] names = ["characters", "pictures", "poses"];

    readonly PlainPlatform platform = PlainPlatform.Start();
    /// <summary>
    /// The storage folder at the start. One test points platform.Storage at a folder inside it, so
    /// deleting this one removes both.
    /// </summary>
    readonly string first;

    public StoreGroupTests()
    {
        first = platform.Storage;
        Open();
    }

    public void Dispose()
    {
        SharedObject.ResetSession();
        Directory.Delete(first, recursive: true);
    }

    /// <summary>
    /// Worked out at each use, because platform.Storage may have been moved since.
    /// </summary>
    string Folder => Path.Combine(platform.Storage, "#SharedObjects", "VimbrelPC.swf");
    string FileOf(string name) => Path.Combine(Folder, name + ".sol");

    static void Open() => SharedObject.OpenTogether([.. names.Select(name => (name, (string?)null))]);
    static SharedObject Store(string name) => SharedObject.getLocal(name);

    /// <summary>Changes all, but asks for only one to be saved.</summary>
    static void Save(params int[] numbers)
    {
        foreach (int n in numbers)
        {
            foreach (string name in names) Store(name).data["n"] = n;
            Store("poses").flush();
            // Draining inside the loop makes every number a write of its own: after Save(1, 2, 3)
            // the files hold 3 and their .bak files 2.
            SharedObject.Drain(10_000);
        }
    }

    static int[] Reopened()
    {
        // Dismissed first, so that a notice seen afterwards comes from this opening.
        RuntimeNotice.Dismiss();
        SharedObject.ResetSession();
        Open();
        return [.. names.Select(name => Store(name).data["n"].Int)];
    }

    /// <summary>
    /// Of the three new files of save 3, the first "ready" exist when the program dies, and the
    /// first "renamed" of these are already in place. With 2 ready the group cannot be completed
    /// and falls back to the save before, which is 1, or 2 if save 2 had failed halfway. With 3
    /// ready it becomes 3, however many were renamed.
    /// </summary>
    [Theory]
    [InlineData(false, 2, 0, 1)]
    [InlineData(false, 3, 0, 3)]
    [InlineData(false, 3, 1, 3)]
    [InlineData(false, 3, 2, 3)]
    [InlineData(true, 2, 0, 2)]
    [InlineData(true, 3, 0, 3)]
    [InlineData(true, 3, 2, 3)]
    public void A_killed_write_is_finished_if_all_files_were_ready_and_else_forgotten(bool afterOneThatFailedHalfway, int ready, int renamed, int expected)
    {
        Save(1);
        string obstacle = FileOf("poses") + ".bak";
        if (afterOneThatFailedHalfway)
        {
            // A folder where the backup of poses should go makes the write fail at poses, the last
            // of the three.
            Directory.CreateDirectory(obstacle);
            Save(2);
            Directory.Delete(obstacle);
        }
        string killed = Path.Combine(platform.Storage, "killed");
        string left = Directory.CreateDirectory(Path.Combine(killed, "#SharedObjects", "VimbrelPC.swf")).FullName;
        // What the failed save 2 has left is noted here, so that it is not counted among the files
        // of save 3 below.
        string[] failed = Directory.GetFiles(Folder, "*.tmp-*");
        // Called when the new files are ready but none has taken its place. A copy of the folder
        // at this moment is what a killed program leaves behind, while the real write goes on
        // undisturbed.
        World.Current.Saves.Writer.Prepared = () =>
            Array.ForEach(Directory.GetFiles(Folder), file => File.Copy(file, Path.Combine(left, Path.GetFileName(file))));
        Save(3);
        World.Current.Saves.Writer.Prepared = null;

        // Sorted, so the ranges below cut by store: with ready 3 and renamed 1, characters is
        // moved into place while pictures and poses go on waiting.
        string[] waiting = [.. Directory.GetFiles(left, "*.tmp-*").ExceptBy(failed.Select(Path.GetFileName), Path.GetFileName).Order()];
        foreach (string file in waiting[ready..]) File.Delete(file);
        foreach (string file in waiting[..renamed]) File.Move(file, file[..file.IndexOf(".tmp-")], overwrite: true);

        // somebody copies the saves meanwhile, and what waits
        foreach (string name in names) File.Copy(Path.Combine(left, name + ".sol"), Path.Combine(left, name + " copy.sol"));
        string[] copies = [.. waiting[renamed..ready].Select(CopyLeft)];

        // From here on the copied folder is the storage, so Folder and Reopened work on what the
        // killed write left.
        platform.Storage = killed;
        Assert.Equal([expected, expected, expected], Reopened());
        // The waiting files are used up or cleared away, those of the failed save too, but copies
        // made by somebody else are not touched.
        Assert.Equal(copies, Directory.GetFiles(left, "*.tmp-*").Order());
        Assert.Null(RuntimeNotice.Message);
    }

    /// <summary>As a file manager does it: what follows the last dot is the kind of file.</summary>
    static string CopyLeft(string file)
    {
        // "poses.sol.tmp-12" becomes "poses.sol - Copy.tmp-12", which still matches "*.tmp-*" but
        // belongs to no store.
        string copy = file.Insert(file.LastIndexOf('.'), " - Copy");
        File.WriteAllBytes(copy, File.ReadAllBytes(file));
        return copy;
    }

    /// <summary>Saves a number, and answers what lay ready just before it took its place.</summary>
    (string Place, byte[] Bytes)[] SaveAndKeepReady(int n)
    {
        (string, byte[])[] ready = [];
        // Reads the bytes as well as the names, because the files are gone from these places once
        // the write goes on. Put can bring them back later.
        World.Current.Saves.Writer.Prepared = () =>
            ready = [.. Directory.GetFiles(Folder, "*.tmp-*").Order().Select(file => (file, File.ReadAllBytes(file)))];
        Save(n);
        World.Current.Saves.Writer.Prepared = null;
        return ready;
    }

    static void Put(IEnumerable<(string Place, byte[] Bytes)> files)
    {
        foreach (var (place, bytes) in files) File.WriteAllBytes(place, bytes);
    }

    [Fact]
    public void What_a_failed_write_has_left_never_comes_back_over_a_newer_save()
    {
        // The files of save 2 are complete and could be finished, but save 3 is newer, so they
        // must be dropped and deleted.
        Save(1);
        var failed = SaveAndKeepReady(2);
        Save(3);
        Put(failed);
        Assert.Equal([3, 3, 3], Reopened());
        Assert.Empty(Directory.GetFiles(Folder, "*.tmp-*"));
    }

    [Fact]
    public void A_killed_write_that_cannot_be_finished_gives_way_to_the_save_before_it()
    {
        Save(1);
        var killed = SaveAndKeepReady(2);
        SharedObject.ResetSession();
        // Save 2 did finish, so its backups hold 1. Moving two of them back leaves characters at 2
        // and the others at 1, as if the program had died after the first rename.
        foreach (string name in names[1..]) File.Move(FileOf(name) + ".bak", FileOf(name), overwrite: true);
        // Brings back the new file of pictures alone. That of poses is missing, so save 2 cannot
        // be completed and characters has to return to its backup.
        Put(killed[1..2]);

        Open();
        Assert.Equal([1, 1, 1], names.Select(name => Store(name).data["n"].Int));
        Assert.StartsWith("Последнее сохранение прервалось", RuntimeNotice.Message);
        Save(3);
        Assert.Equal([3, 3, 3], Reopened());
    }

    /// <summary>The files of a computer whose clock is behind, or ahead.</summary>
    static IEnumerable<(string Name, byte[] Bytes)> SavedElsewhere(int n, int hours = -1)
    {
        // Twelve hex digits of milliseconds, a 0 and nineteen 7s make 32 characters. With the
        // default of -1 hour these files seem older than what the test itself saves, so a
        // comparison of times would not favour them.
        string generation = $"{DateTimeOffset.UtcNow.AddHours(hours).ToUnixTimeMilliseconds():x12}0{new string('7', 19)}";
        return names.Select(name => (name, new SaveSeal(generation, names.Length).Put(Amf3.SerializeSol(name, new AsPlain { ["n"] = n }))));
    }

    /// <summary>Copies back what the notice names, as it says.</summary>
    int[] WithKeptFiles()
    {
        // Single also checks that there is one kept folder, not one for each store or each save.
        string root = Path.GetDirectoryName(Folder)!, kept = Assert.Single(Directory.GetDirectories(root, "kept *"));
        Assert.Contains(kept, RuntimeNotice.Message);
        SharedObject.ResetSession();
        // The kept folder repeats the layout below the root, so relative paths lead every file
        // back to its place.
        foreach (string file in Directory.GetFiles(kept, "*", SearchOption.AllDirectories))
            File.Copy(file, Path.Combine(root, Path.GetRelativePath(kept, file)), overwrite: true);
        return Reopened();
    }

    /// <summary>
    /// With isNew the group has never been saved, so the first write meets files where it expects
    /// none. With 1 brought, characters alone is foreign, and copying it back gives 7, 4, 4.
    /// </summary>
    [Theory]
    [InlineData(false, 3)]
    [InlineData(false, 1)]
    [InlineData(true, 3)]
    public void Saves_that_another_computer_brings_while_the_game_is_open_are_kept_aside(bool isNew, int brought)
    {
        if (!isNew) Save(1);
        Directory.CreateDirectory(Folder);
        foreach (var (name, bytes) in SavedElsewhere(7).Take(brought)) File.WriteAllBytes(FileOf(name), bytes);

        // The first of these writes meets the foreign files. The two after it must not make
        // further kept folders.
        Save(2, 3, 4);
        Assert.Equal([4, 4, 4], names.Select(name => Amf3.ReadSol(FileOf(name))["n"].Int));
        Assert.Equal([.. Enumerable.Repeat(7, brought), .. Enumerable.Repeat(4, 3 - brought)], WithKeptFiles());
    }

    [Fact]
    public void What_is_kept_aside_is_told_even_when_the_same_write_fails_at_another_file()
    {
        Save(1);
        File.WriteAllBytes(FileOf("characters"), SavedElsewhere(7).First().Bytes);
        Directory.CreateDirectory(FileOf("poses") + ".bak");
        Save(2);
        // One notice has to carry both messages. The group (.|\n)* is needed because a dot alone
        // does not match a line break.
        Assert.Matches("Не удалось сохранить «poses»(.|\n)*kept ", RuntimeNotice.Message);
    }

    /// <summary>
    /// The files in place win although their generation is an hour older than that of the killed
    /// write, and what waited is kept aside instead of being lost.
    /// </summary>
    [Fact]
    public void A_killed_write_gives_way_to_what_another_computer_has_brought()
    {
        Save(1);
        var killed = SaveAndKeepReady(2);
        SharedObject.ResetSession();
        foreach (var (name, bytes) in SavedElsewhere(7)) File.WriteAllBytes(FileOf(name), bytes);
        Put(killed);
        Assert.Equal([7, 7, 7], Reopened());
        Assert.Equal([2, 2, 2], WithKeptFiles());
    }

    /// <summary>The numbers in all that was kept, save by save.</summary>
    string Kept() => string.Join(", ", names.Select(name => string.Join(' ',
        Directory.GetDirectories(Path.GetDirectoryName(Folder)!, "kept *").Select(kept => Path.Combine(kept, "VimbrelPC.swf", name + ".sol"))
            .Where(File.Exists).Select(file => Amf3.ReadSol(file)["n"].Int).Order())));

    /// <summary>Save 2 follows save 1 and is killed after some renames. Then another computer's files take the places that are named.</summary>
    (string Place, byte[] Bytes)[] KillAndOvertake(int renamed, string overtaken)
    {
        // After both saves the files hold 2 and the backups 1. Moving back the backups from
        // "renamed" on and putting the new files beside them gives the killed state: with renamed
        // 1, characters holds 2, and the others hold 1 with a 2 waiting.
        Save(1);
        var killed = SaveAndKeepReady(2);
        SharedObject.ResetSession();
        foreach (string name in names[renamed..]) File.Move(FileOf(name) + ".bak", FileOf(name), overwrite: true);
        Put(killed[renamed..]);
        foreach (var (name, bytes) in SavedElsewhere(7).Where(file => overtaken.Contains(file.Name))) File.WriteAllBytes(FileOf(name), bytes);
        return killed;
    }

    /// <summary>
    /// The last column lists what was kept, with commas between the stores. In the third case
    /// characters was overtaken, so 7 is kept, pictures was already renamed, so 2, and poses has
    /// its old 1 and the waiting 2.
    /// </summary>
    [Theory]
    [InlineData(1, "pictures, poses", new[] { 2, 7, 7 }, "2, 2 7, 2 7")]
    [InlineData(1, "characters", new[] { 7, 1, 1 }, "7, 1 2, 1 2")]
    [InlineData(2, "characters", new[] { 7, 2, 1 }, "7, 2, 1 2")]
    public void The_rest_of_a_killed_write_stays_kept_beside_copies_of_what_lies_in_place(int renamed, string overtaken, int[] inPlace, string kept)
    {
        KillAndOvertake(renamed, overtaken);
        // The second start must find the matter settled: the same numbers in place and no further
        // copies.
        for (int start = 1; start <= 2; start++)
        {
            Assert.Equal(inPlace, Reopened());
            Assert.Equal(kept, Kept());
        }
    }

    [Fact]
    public void What_a_full_disk_cannot_keep_aside_is_still_there_after_the_next_save()
    {
        // The name of a waiting file ends in the 32 characters of its generation, from which
        // NumberOf gets the milliseconds.
        long number = SaveSeal.NumberOf(KillAndOvertake(renamed: 1, "pictures")[0].Place[^32..]);
        string time = $"{DateTimeOffset.FromUnixTimeMilliseconds(number).ToLocalTime():yyyy-MM-dd HH.mm.ss.fff}";
        string obstacle = Path.Combine(Path.GetDirectoryName(Folder)!, $"kept {time}");
        // A file with the very name of the kept folder prevents that folder from being made, which
        // stands in for the full disk. The name must match to the millisecond.
        File.WriteAllText(obstacle, "");
        Assert.Equal([2, 7, 1], Reopened());
        Save(3);

        File.Delete(obstacle);
        Assert.Equal([3, 3, 3], Reopened());
        // Save 3 has gone over all three places meanwhile, yet the 7 of pictures and the 1 of
        // poses are still to be had, along with the waiting 2s.
        Assert.Equal("2, 2 7, 1 2", Kept());
    }

    /// <summary>
    /// When characters comes alone, the 1s of the other two are copied beside it. The late 7s must
    /// be added to these copies, not replace them, hence "1 7" for both.
    /// </summary>
    [Fact]
    public void Copies_stay_when_the_files_come_late_that_were_missing()
    {
        Save(1);
        SharedObject.ResetSession();
        var brought = SavedElsewhere(7, hours: 1).ToArray();
        File.WriteAllBytes(FileOf("characters"), brought[0].Bytes);
        Assert.Equal([7, 1, 1], Reopened());

        Save(2);
        foreach (var (name, bytes) in brought[1..]) File.WriteAllBytes(FileOf(name), bytes);
        Save(3);
        Assert.Equal("7, 1 7, 1 7", Kept());
    }

    /// <summary>Older versions number no write, and one may have been played for a while between two newer ones.</summary>
    [Theory]
    [InlineData(0, 0, false, 4)]
    [InlineData(0, 0, true, 3)]
    [InlineData(0, 1, true, 4)]
    [InlineData(2, 1, true, 4)]
    public void What_an_older_version_has_left_is_finished_where_it_is_the_newest(int numbered, int renamed, bool isOld, int expected)
    {
        Save(1, 3);
        SharedObject.ResetSession();
        foreach (var (i, name) in names.Index())
        {
            // With numbered 2 this holds for index 0 alone, so the other two keep what Save wrote.
            if (i < names.Length - numbered) File.WriteAllBytes(FileOf(name), Written(name, 3, "11111111111141118111111111111111"));

            string left = i < renamed ? FileOf(name) : $"{FileOf(name)}.tmp-{Guid.NewGuid():N}";
            File.WriteAllBytes(left, Written(name, 4, "22222222222242228222222222222222"));
            // These generations carry no number to compare, so the time of the file is what tells
            // their age.
            if (isOld) File.SetLastWriteTimeUtc(left, DateTime.UtcNow.AddHours(-1));
            if (i >= renamed) CopyLeft(left);
        }
        Assert.Equal([expected, expected, expected], Reopened());

        static byte[] Written(string name, int n, string generation) =>
            new SaveSeal(generation, names.Length).Put(Amf3.SerializeSol(name, new AsPlain { ["n"] = n }));
    }

    /// <summary>
    /// Saves 2 and 3 replace characters but fail at poses. The backup of characters must stay at 1,
    /// the last number that all three held, and not move on to 2.
    /// </summary>
    [Fact]
    public void Writes_that_fail_halfway_push_no_whole_moment_out_of_the_backups()
    {
        Save(1);
        string obstacle = Directory.CreateDirectory(FileOf("poses") + ".bak").FullName;
        Save(2, 3);
        Assert.Equal((3, 1), (Amf3.ReadSol(FileOf("characters"))["n"].Int, Amf3.ReadSol(FileOf("characters") + ".bak")["n"].Int));

        Directory.Delete(obstacle);
        Save(4);
        Assert.Equal([4, 4, 4], Reopened());
    }

    [Fact]
    public void The_notice_of_a_damaged_store_names_all_that_must_come_from_one_copy()
    {
        Save(1);
        // There has been one save, so poses has no backup to return to, and the player has to
        // bring all three files from one copy.
        File.WriteAllText(FileOf("poses"), "rubbish");
        SharedObject.ResetSession();
        Open();
        Assert.All(names, name => Assert.Contains(FileOf(name), RuntimeNotice.Message));
    }

    /// <summary>
    /// The files hold 3 and the backups 2, and the damaged store loses both. All three must
    /// therefore return to 1, from a copy older than .bak.
    /// </summary>
    [Theory]
    [InlineData("characters")]
    [InlineData("pictures")]
    [InlineData("poses")]
    public void A_damaged_store_goes_back_together_with_the_others(string damaged)
    {
        Save(1, 2, 3);
        File.WriteAllText(FileOf(damaged) + ".bak", "rubbish");
        byte[] file = File.ReadAllBytes(FileOf(damaged));
        // Flips one bit in the middle. Length, beginning and end stay right, so the damage shows
        // in the content alone.
        file[file.Length / 2] ^= 4;
        File.WriteAllBytes(FileOf(damaged), file);

        Assert.Equal([1, 1, 1], Reopened());
        Assert.StartsWith($"Сохранение «{damaged}» восстановлено", RuntimeNotice.Message);
        // A second opening is silent, because the first has repaired the files on the disk.
        Assert.Equal([1, 1, 1], Reopened());
        Assert.Null(RuntimeNotice.Message);
    }

    [Fact]
    public void A_restore_that_was_cut_short_is_done_again_and_told()
    {
        Save(1, 2, 3);
        SharedObject.ResetSession();
        File.WriteAllText(FileOf("pictures"), "rubbish");
        // New files with the content of all three backups are what a restore has ready when it
        // dies before the first rename.
        foreach (string name in names) File.Copy(FileOf(name) + ".bak", $"{FileOf(name)}.tmp-{Guid.NewGuid():N}");
        Assert.Equal([2, 2, 2], Reopened());
        Assert.StartsWith("Сохранение «pictures» восстановлено", RuntimeNotice.Message);
    }

    [Fact]
    public void Backups_alone_are_enough_and_nobody_is_told_of_a_damaged_file()
    {
        Save(1, 2);
        SharedObject.ResetSession();
        foreach (string name in names) File.Delete(FileOf(name));
        Assert.Equal([1, 1, 1], Reopened());
        Assert.StartsWith("Сохранение «characters» пропало и восстановлено", RuntimeNotice.Message);
        Assert.DoesNotContain("Повреждённый", RuntimeNotice.Message);
    }

    /// <summary>
    /// These files carry no seal, so nothing tells which belong together. Characters therefore
    /// stays at 2 while the other two return to 1, unlike in the sealed group above.
    /// </summary>
    [Fact]
    public void Of_saves_from_before_there_were_generations_only_the_damaged_one_goes_back()
    {
        Save(1);
        foreach (string name in names)
            foreach (var (n, ending) in new[] { (1, ".bak"), (2, "") })
                File.WriteAllBytes(FileOf(name) + ending, Amf3.SerializeSol(name, new AsPlain { ["n"] = n }));
        SharedObject.ResetSession();
        foreach (string name in names[1..]) File.WriteAllText(FileOf(name), "rubbish");

        Open();
        Assert.Equal([2, 1, 1], names.Select(name => Store(name).data["n"].Int));
        Assert.Matches("«pictures» восстановлено(.|\n)*«poses» восстановлено", RuntimeNotice.Message);
    }

    [Fact]
    public void While_one_store_cannot_be_written_none_is()
    {
        Save(1);
        // The open stream shares the file with nobody, so characters cannot be written while it is
        // held.
        using (new FileStream(FileOf("characters"), FileMode.Open, FileAccess.Read, FileShare.None))
            for (int n = 2; n <= 4; n++)
            {
                // This store is outside the group, yet its write has to wait as well.
                SharedObject.getLocal("captions").flush();
                Save(n);
            }
        Assert.Equal(1, Amf3.ReadSol(FileOf("poses"))["n"]);
        Assert.False(File.Exists(FileOf("captions")));

        // With the file free again, draining is enough: the latest number, 4, is written without
        // another flush.
        SharedObject.Drain(10_000);
        Assert.Equal([4, 4, 4], names.Select(name => Amf3.ReadSol(FileOf(name))["n"].Int));
        Assert.True(File.Exists(FileOf("captions")));
    }

    [Fact]
    public void While_one_store_cannot_be_read_none_is_written()
    {
        Save(1);
        File.WriteAllText(FileOf("characters"), "rubbish");
        // The store that cannot be read opens empty, so its missing number reads as 0.
        Assert.Equal([0, 1, 1], Reopened());

        Store("poses").data["n"] = 2;
        Assert.Contains("#2130", ObjectTests.Caught(() => Store("poses").flush()));
        SharedObject.Drain(10_000);
        Assert.Equal(1, Amf3.ReadSol(FileOf("poses"))["n"]);
    }

    [Fact]
    public void A_disk_that_refuses_every_save_is_told_of_once()
    {
        Save(1);
        // The first failure is told and the next is not. The success of 4 ends the silence, so the
        // failure of 5 is told again.
        using (Locked()) Assert.Equal([true, false], [Told(2), Told(3)]);
        Assert.False(Told(4));
        using (Locked()) Assert.True(Told(5));

        FileStream Locked() => new(FileOf("poses"), FileMode.Open, FileAccess.Read, FileShare.None);

        static bool Told(int n)
        {
            RuntimeNotice.Dismiss();
            Store("poses").data["n"] = n;
            Store("poses").flush();
            SharedObject.Pump(force: true);
            World.Current.Saves.Writer.Wait(60_000);
            // Pumped once more after the writer is done, before the notice is looked at.
            SharedObject.Pump(force: false);
            return RuntimeNotice.Message != null;
        }
    }

    [Fact]
    public void What_has_not_changed_is_not_written()
    {
        Save(1, 2, 2);
        // Had the second 2 been written, it would have pushed the first into the backup and the 1
        // out of it.
        Assert.Equal(1, Amf3.ReadSol(FileOf("poses") + ".bak")["n"]);
    }
}
