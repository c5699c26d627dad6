/*
 * Checks the script's File, FileStream and FileReference against real files. A plain platform is
 * started for every test, and its storage folder holds the files made there until Dispose removes
 * it. File and stream calls act at once and report failures as script errors, whereas the events
 * of FileReference and openAsync wait for Stage.Tick. The aliases are needed because File and
 * FileStream also name .NET classes; plain File here means the one of System.IO.
 */
using Plumiver.Player;
using ScriptFile = Plumiver.Player.File;
using ScriptStream = Plumiver.Player.FileStream;

namespace Plumiver.Tests;

public sealed class FileTests : IDisposable
{
    /// <summary>
    /// Initialised before the constructor body runs, which needs the platform's Storage path to
    /// create the folder.
    /// </summary>
    readonly PlainPlatform platform = PlainPlatform.Start();
    readonly string folder;
    readonly ScriptStream stream = new();

    public FileTests() => folder = Directory.CreateDirectory(platform.Storage).FullName;

    public void Dispose()
    {
        // The stream is closed first, since some systems refuse to delete a file that is still
        // open.
        stream.close();
        Directory.Delete(folder, recursive: true);
    }

    string In(string name) => Path.Combine(folder, name);

    [Fact]
    public void Addresses_lead_to_paths()
    {
        // The scheme is matched without regard to case, and %20 is decoded to a space.
        Assert.Equal(In("saves/a b.txt"), new ScriptFile("APP-storage:/saves/a%20b.txt").nativePath);
        Assert.Equal("img one.png", new ScriptFile("app:/img%20one.png").nativePath);
        Assert.Equal("C:/x/y.png", new ScriptFile("file:///C:/x/y.png").nativePath);
        Assert.Equal("file:////data/x", new ScriptFile("/data/x").url);
        Assert.Equal("/data/x", new ScriptFile("file:////data/x").nativePath);
        // A relative path is only joined on, so the dots stay in it, while an absolute one
        // replaces the base.
        Assert.Equal(("/s/a/../b", "/abs"), (new ScriptFile("/s/a").resolvePath("../b").P, new ScriptFile("/s/a").resolvePath("/abs").P));
    }

    /// <summary>
    /// A trailing dot gives no extension instead of an empty one. A bare name has an empty parent
    /// path, but the root has no parent at all.
    /// </summary>
    [Theory]
    [InlineData("/s/a.tar.gz", "a.tar.gz", "gz", "/s")]
    [InlineData("a.", "a.", null, "")]
    [InlineData("/s/a/", "", null, "/s/a")]
    [InlineData("/", "", null, null)]
    public void A_path_has_parts(string path, string name, string? extension, string? parent)
    {
        var file = new ScriptFile(path);
        Assert.Equal((name, extension, parent), (file.name, file.extension, file.parent?.P));
    }

    [Fact]
    public void What_is_written_is_read()
    {
        var file = new ScriptFile(In("new/a.txt"));
        // Opening for writing also creates the missing folder. The same stream is opened again in
        // each mode below without a close, so open has to finish the previous file itself.
        stream.open(file, "write");
        stream.writeUTFBytes("é");
        stream.writeBytes(new ByteArray([65, 66, 67]), 1);
        stream.open(file, "append");
        stream.writeByte(68);
        stream.open(file, "update");
        // The file now holds C3 A9 42 43 44, that is é, B, C and D. Writing at position 2 replaces
        // B and keeps the rest, which gives five bytes for four characters.
        stream.position = 2;
        stream.writeUTFBytes("x");
        stream.open(file, "read");
        Assert.Equal(("éxCD", 5, 0), (stream.readUTFBytes(99), stream.position, stream.bytesAvailable));
        Assert.StartsWith("IOError: Error #2030", ObjectTests.Caught(() => stream.readByte()));
        Assert.StartsWith("TypeError: Error #1009", ObjectTests.Caught(() => stream.writeByte(1)));
        Assert.Equal("IOError: Error #3003: File or directory does not exist.", ObjectTests.Caught(() => stream.open(new ScriptFile(In("none")), "read")));
        // The failed open has already let go of the earlier file, so this is the error of a stream
        // without a file and not that of reaching the end.
        Assert.StartsWith("TypeError: Error #1009", ObjectTests.Caught(() => stream.readByte()));
    }

    [Fact]
    public void Files_are_moved_and_copied_only_over_what_may_go()
    {
        var (a, b) = (new ScriptFile(In("a")), new ScriptFile(In("b")));
        File.WriteAllText(a.P, "one");
        File.WriteAllText(b.P, "two");
        Assert.StartsWith("Error: IOException", ObjectTests.Caught(() => a.copyTo(b)));
        Assert.StartsWith("Error: IOException", ObjectTests.Caught(() => a.moveTo(b)));
        Assert.Equal("two", File.ReadAllText(b.P));

        a.moveTo(b, overwrite: true);
        Assert.Equal(("one", false), (File.ReadAllText(b.P), a.exists));

        // a move that can't happen must not cost the file it would have replaced
        Assert.StartsWith("Error: FileNotFoundException", ObjectTests.Caught(() => a.moveTo(b, overwrite: true)));
        Assert.Equal(3, b.size);
    }

    [Fact]
    public void A_file_is_replaced_whole_or_stays_as_it_was()
    {
        File.WriteAllText(In("old"), "of another day");
        File.CreateSymbolicLink(In("link"), "old");
        Directory.CreateDirectory(In("folder/inner"));
        using var old = File.OpenText(In("old"));

        // Writing through the link must change the file it leads to and keep the link. The reader
        // opened before still gets the old text, which shows that the file is swapped for a new
        // one instead of being overwritten in place.
        platform.WriteFileBytes(In("link"), "new"u8.ToArray());
        Assert.Equal(("new", "old"), (File.ReadAllText(In("old")), new FileInfo(In("link")).LinkTarget));
        Assert.Equal("of another day", old.ReadToEnd());

        Assert.ThrowsAny<Exception>(() => platform.WriteFileBytes(In("folder"), "new"u8.ToArray()));
        // The listing also proves that the refused write left no temporary file behind.
        Assert.Equal(["folder", "link", "old"], Directory.GetFileSystemEntries(folder).Select(Path.GetFileName).Order());
    }

    [Fact]
    public void Folders_are_listed_and_deleted()
    {
        var inner = new ScriptFile(In("x/y"));
        inner.createDirectory();
        inner.createDirectory();
        File.WriteAllText(In("x/a.txt"), "");
        var outer = inner.parent!;
        Assert.Equal(["a.txt", "y"], outer.getDirectoryListing().Select(f => f["name"].Text).Order());
        Assert.True(outer is { exists: true, isDirectory: true, size: 0 });
        Assert.StartsWith("Error: IOException", ObjectTests.Caught(() => outer.deleteDirectory()));
        outer.deleteDirectory(deleteContents: true);
        // Deleting what is no longer there passes silently, for folders and for files.
        outer.deleteDirectory();
        outer.deleteFile();
        Assert.Equal((false, 0), (outer.exists, outer.getDirectoryListing().Count));
    }

    [Fact]
    public void Picked_files_answer_in_the_next_step()
    {
        var stage = new Stage();
        List<string> events = [];
        var reference = new FileReference { data = "old" };
        foreach (string type in new[] { "select", "cancel", "complete", "ioError" }) reference.Listen(type, e => events.Add(e.type));

        // Nothing has been picked yet, so the load fails, and the dialog without a NextPick counts
        // as cancelled. Both answers wait for the tick.
        reference.load();
        reference.browse();
        Assert.Empty(events);
        stage.Tick();
        Assert.Equal(["ioError", "cancel"], events);
        Assert.Equal("old", reference.data);
        Assert.StartsWith("File could not be read: ", platform.Lines[0]);

        FileReference.NextPick = In("pic.PNG");
        reference.save("héllo", "a.png");
        // The picked name wins over the suggested a.png and keeps its capitals. The size counts
        // UTF-8 bytes, so héllo has 6.
        Assert.Equal((6, ".PNG", "PNG", "pic.PNG"), (reference.size, reference.type, reference.extension, reference.name));
        FileReference.NextPick = In("pic.PNG");
        reference.browse();
        // The load is asked for before the select event has arrived; the tick then delivers the
        // answers in the order of the calls. The stream's listener is added after openAsync and
        // still hears of the completion for the same reason.
        reference.load();
        stream.openAsync(new ScriptFile(In("pic.PNG")), "read");
        stream.Listen("complete", _ => events.Add("stream"));
        stage.Tick();
        Assert.Equal(["complete", "select", "complete", "stream"], events[2..]);
        Assert.Equal("héllo", reference.data.ToString());
    }

    [Fact]
    public void A_dialog_offers_the_kinds_of_files()
    {
        var asked = new AskedPlatform();
        World.Current.Platform = asked;
        // Patterns are split at semicolons and lose their spaces, star and dot. The plain text
        // between the filters is passed over, and the second png isn't repeated.
        new FileReference().browse([new FileFilter("Pictures", "*.png;*.jpeg ; .gif"), "text", new FileFilter("PNG", "*.png")]);
        Assert.Equal(["png", "jpeg", "gif"], asked.Extensions);
    }

    /// <summary>
    /// Records what the dialog was asked for and never calls done, so the browse stays unanswered.
    /// </summary>
    sealed class AskedPlatform : PlainPlatform
    {
        public IReadOnlyList<string>? Extensions;
        public override void BrowseFile(string title, IReadOnlyList<string> extensions, Action<string?> done) => Extensions = extensions;
    }
}
