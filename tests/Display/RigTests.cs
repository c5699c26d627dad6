/*
 * Checks that the content format survives writing and reading, and that damaged content is refused
 * with an InvalidDataException. Sample builds one small file in memory. The tests read it as it
 * is, with one number overwritten, cut short, or with random bytes changed.
 */
using System.Buffers.Binary;
using Plumiver.Player;

namespace Plumiver.Tests;

public class RigTests
{
    /// <summary>
    /// The tests of damage count bytes from the end of this file, so a change to the last
    /// placement, the frames or the class names moves their targets.
    /// </summary>
    static byte[] Sample()
    {
        var rig = new RigWriter { Fps = 30 };
        rig.Art(101, -1, -2, 245, 240, isStaticText: true);
        rig.Text(new() { Id = 7, Font = "Arial", Text = "привет", Align = 2, MaxLength = 8, Color = 0x123456, Multiline = true });
        var clip = rig.Symbol(9, "VimbrelPC_fla.box_9", frames: 3);
        clip.Label("late", 3).Label("early", 2).Label("also late", 3);
        var part = clip.Place(depth: 5, character: 101, last: 2, name: "part", x: 10, color: new(redMultiplier: 0.5, redOffset: 9), clipDepth: 8);
        // The move begins at frame 3, just after the placement's last frame, 2. It keeps the depth
        // and character but not the colour, which reads back as -1.
        clip.Move(part, first: 3, x: 20);
        rig.Class("box", 9);

        var file = new MemoryStream();
        rig.Write(file);
        return file.ToArray();
    }

    [Fact]
    public void Content_reads_back_as_it_was_written()
    {
        var rig = Rig.Read(Sample());
        Assert.Equal(30, rig.Fps);
        Assert.Equal(new RigArt(-1, -2, 245, 240, true), rig.Art[101]);
        Assert.Equal(("Arial", "привет", 2, 8, 0x123456, true),
            (rig.Texts[7]!.Font, rig.Texts[7]!.Text, rig.Texts[7]!.Align, rig.Texts[7]!.MaxLength, rig.Texts[7]!.Color, rig.Texts[7]!.Multiline));

        var clip = rig.FindSymbol("VimbrelPC_fla.box_9")!;
        Assert.Same(clip, rig.FindSymbol("box"));
        Assert.Null(rig.FindSymbol("VimbrelPC_fla.missing"));
        // Labels come back by frame, and those of one frame in the order they were written.
        Assert.Equal(["early", "late", "also late"], clip.LabelList!.Select(l => l.Name));
        Assert.Equal(3, clip.Labels!["late"]);

        // Frames count from 0 here, so 2 is the frame written as 3. Each entry is an index into
        // Table. An equal Birth shows that both states belong to one object.
        var (first, moved) = (clip.Table[clip.Frames[0][0]], clip.Table[clip.Frames[2][0]]);
        Assert.Equal((5, 101, 8, 10f, 20f), (first.Depth, first.Char, first.ClipDepth, first.M.x, moved.M.x));
        Assert.Equal(first.Birth, moved.Birth);
        Assert.Equal(("part", 9.0, -1), (rig.Strings[first.Name], rig.Colors[first.Color].redOffset, moved.Color));
    }

    // the file ends with the last placement's colour, three frames of one placement each, and one class name
    [Theory]
    [InlineData(34, "colour 2 of 1")]
    [InlineData(16, "placement 2 of 2")]
    [InlineData(12, "2 items in 8 bytes")]
    public void An_index_or_count_beyond_what_there_is_is_refused(int fromEnd, string fault)
    {
        byte[] file = Sample();
        // The number 2 is one too many for each target: there is one colour, the placements are 0
        // and 1, and two class names can't fit in the 8 bytes after their count.
        BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(^fromEnd), 2);
        Assert.EndsWith(fault, Assert.Throws<InvalidDataException>(() => Rig.Read(file)).Message);
    }

    [Fact]
    public void A_damaged_file_is_refused_without_taking_memory_for_it()
    {
        byte[] file = Sample();
        Assert.Equal("Unknown game data file", Assert.Throws<InvalidDataException>(() => Rig.Read("PVRX"u8)).Message);
        // Every shorter length must fail in the same way, from an empty file to one that lacks its
        // last byte.
        for (int length = 0; length < file.Length; length++)
            Assert.Throws<InvalidDataException>(() => Rig.Read(file.AsSpan(0, length)));

        // whatever a broken byte does, it either still is content or an ordinary failure
        var random = new Random(4);
        // The fixed seed gives the same damage in each run. One to three bytes are changed, never
        // among the first eight, and any other exception fails the test.
        for (int i = 0; i < 500; i++)
        {
            byte[] broken = [.. file];
            for (int hits = random.Next(1, 4); hits > 0; hits--) broken[random.Next(8, broken.Length)] = (byte)random.Next(256);
            try { Rig.Read(broken); }
            catch (InvalidDataException) { }
        }
    }
}
