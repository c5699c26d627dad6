/*
 * Tests the content that is built for the game and the tools that build it: the checker that lists
 * faults, the builder that writes the rig and the picture pack, and the drawing helpers. Some
 * tests read the whole movie, which is made once and shared. Others put together a small movie of
 * a clip or two and either ask Check for its faults or write it to a temporary DataFolder and read
 * the result back.
 */
using System.Runtime.InteropServices;
using Plumiver.Content;
using Plumiver.Player;
using SkiaSharp;
using Placed = Plumiver.Content.Placed;

namespace Plumiver.Tests;

public class ContentTests
{
    /// <summary>
    /// Made at the first use and then shared by the tests, so none of them may change it.
    /// </summary>
    static readonly Lazy<Movie> game = new(Plumiver.Content.Program.All);

    [Fact]
    public void The_movie_has_all_that_the_game_expects() => Assert.Empty(Check.Faults(game.Value));

    [Fact]
    public void The_data_takes_less_than_170_MB() =>
        Assert.InRange(new DirectoryInfo(SampleData.Folder).EnumerateFiles("*", SearchOption.AllDirectories).Sum(file => file.Length), 1, 170_000_000);

    [Fact]
    public void Edges_are_stored_with_fewer_shades_and_gradients_as_they_are()
    {
        // Builds an image one pixel wide in RGBA, where red alone varies from row to row.
        static byte[] Rows(params byte[] reds) => [.. reds.SelectMany(red => new byte[] { red, 0, 0, 255 })];

        // Just the third value changes, from 101 to 104: it lies on a sharp edge between 21 and
        // 203. The slow climb 203, 204, 206, 209 is a gradient and must stay exact, or it would
        // show bands.
        Assert.Equal(Rows(21, 21, 104, 203, 203, 204, 206, 209), EdgeShades.Reduce(Rows(21, 21, 101, 203, 203, 204, 206, 209), width: 1));
    }

    [Theory]
    [InlineData("titlemusic", 140, 170)]
    [InlineData("logo_sound", 1, 4)]
    [InlineData("clickxx", 0.05, 0.5)]
    [InlineData("clickclose", 0.05, 0.5)]
    [InlineData("quacksfxx2", 0.1, 0.5)]
    [InlineData("wemisa2x", 0.1, 0.5)]
    public void A_sound_has_its_length_is_heard_and_ends_where_it_begins(string name, double shortest, double longest)
    {
        // Offsets in a plain WAV file: two bytes for the channels at 22, four for the sample rate
        // at 24, and 16-bit samples from 44 on.
        const int Header = 44, ChannelsAt = 22, RateAt = 24;
        byte[] file = game.Value.Files[$"Sounds/{name}.wav"]();
        int channels = BitConverter.ToInt16(file, ChannelsAt), rate = BitConverter.ToInt32(file, RateAt);
        var samples = MemoryMarshal.Cast<byte, short>(file.AsSpan(Header)).ToArray();
        // Samples of the channels are interleaved, so 88,200 of them in stereo at 44,100 last one
        // second.
        Assert.InRange((double)samples.Length / channels / rate, shortest, longest);
        // The peak must reach a quarter of full scale, 8191, to be heard, and stay below 32767,
        // where it would be cut off.
        Assert.InRange(samples.Max(), short.MaxValue / 4, short.MaxValue - 1);

        // a leap there would click
        Assert.InRange(samples[0] - samples[^channels], -1000, 1000);
    }

    // a sound that is missing is silent, and nobody is told
    [Fact]
    public void The_games_and_the_draw_have_all_their_sounds() => Assert.All(
        Names.Expand("{correct,wrong,catch1,catch2,miss,giftbest,giftmid,giftgood,star,star5,star6}sfxx quacksfxx{1..2}")
            .Concat(Names.Expand("wem{wemmet,isa,kune,tuyu,zuwa}{1..2}x")),
        name => Assert.Contains($"Sounds/{name}.wav", game.Value.Files.Keys));

    /// <summary>
    /// A clip with one empty frame, under the given name. It has no text in it, which is what the
    /// case "is no text" relies on.
    /// </summary>
    static Placed Empty(string name) => new(new Clip { [1] = [] }, name);

    /// <summary>
    /// The movie holds this clip alone, so the list also has faults for whatever else is absent.
    /// Callers look for one fault or filter by name instead of comparing the whole list.
    /// </summary>
    static IEnumerable<string> FaultsOf(Clip clip)
    {
        var movie = new Movie();
        movie.Add(clip);
        return Check.Faults(movie);
    }

    /// <summary>
    /// Each clip gets a single child on a single frame. The first cases lack some other child,
    /// text, frame or label that the class needs, and the last has a child that the game doesn't
    /// know.
    /// </summary>
    [Theory]
    [InlineData("nnames_4832", "other", "no frame has \"namex\"")]
    [InlineData("nnames_4832", "namex", "\"namex\" is no text")]
    [InlineData("opendisplay_4917", "itemx1", "no frame has \"itemx20\"")]
    [InlineData("socioalconfirm_5002", "closebt", "no frame has \"yesbt\"")]
    [InlineData("shield_1924", "c1", "no frame has \"c3\"")]
    [InlineData("aninaitmion_5190", "explain", "1 frames, the class has a script for frame 28")]
    [InlineData("customizations_4864", "closebt", "the label \"hairstyle\" is missing")]
    [InlineData("MainTimeline", "skitback", "the label \"optionspage\" is missing")]
    [InlineData("MainTimeline", "skitbak", "the game doesn't know \"skitbak\"")]
    public void What_a_class_misses_is_told(string name, string child, string fault) =>
        Assert.Contains($"{name}: {fault}", FaultsOf(new(name) { [1] = [Empty(child)] }));

    [Fact]
    public void Layers_and_letters_are_missed_on_any_frame_of_any_clip()
    {
        // Frame 1 has c1 and c2, while frame 7 has lost c2. The inner clip has no name, so its
        // faults are told under panel_1, which holds it. Of the two letters, "a" is in the font
        // and goes unmentioned.
        var inner = new Clip { [1] = [Empty("c1"), Empty("c2")], [7] = [Empty("c1"), new Placed(new TextBox { Text = "a漢" })] };
        Assert.Equal(
            ["panel_1: frame 7 has no c2", "panel_1: Comfortaa Bold lacks the letters \"漢\""],
            FaultsOf(new("panel_1") { [1] = [inner] }).Where(fault => fault.StartsWith("panel_1")));
    }

    [Fact]
    public void A_kept_thing_is_one_object_on_all_frames_and_others_are_new()
    {
        // The same clip stands behind all the placements, so that only name and Keep can tell them
        // apart.
        var button = new Clip() { [1] = [] };
        var movie = new Movie();
        movie.Add(new Clip("panel_1")
        {
            [1] = [new Placed(button, "closebt").Keep(), new Placed(button, "other")],
            [3] = [new Placed(button, "ground"), new Placed(button, "ground2"), new Placed(button, "closebt").Keep(), new Placed(button, "other")],
        });

        var panel = Build(movie).FindSymbol("VimbrelPC_fla.panel_1")!;
        // Frames count from 1 and placements from 0. A frame holds indices into the shared table
        // of placements.
        RigPlacement On(int frame, int n) => panel.Table[panel.Frames[frame - 1][n]];

        // The kept button comes first on frame 1 and third on frame 3. Despite the two below it,
        // its depth and birth must stay the same, for they make it one object.
        Assert.Equal((On(1, 0).Depth, On(1, 0).Birth), (On(3, 2).Depth, On(3, 2).Birth));
        // Same name and clip, but without Keep: it is born anew.
        Assert.NotEqual(On(1, 1).Birth, On(3, 3).Birth);
        // a frame that isn't described shows the one before
        Assert.Equal(On(1, 1), On(2, 1));
    }

    [Fact]
    public void Equal_drawings_share_a_picture_wherever_they_stand()
    {
        var movie = new Movie();
        movie.Add(new Clip("panel_1")
        {
            [1] = [Kit.El("card", 10, 20, 50, 40), Kit.El("card", 300, 20.5f, 50, 40), Kit.El("card", 10, 20, 51, 40)],
        });

        var rig = Build(movie);
        var panel = rig.FindSymbol("VimbrelPC_fla.panel_1")!;
        // The first two cards differ in position alone and share one picture. The third is a unit
        // wider and needs its own.
        Assert.Equal(2, rig.Art.Count(a => a.Exists));
        // Sharing must not cost the second card its own place, down to the half unit.
        Assert.Equal((300f, 20.5f), (panel.Table[1].M.x, panel.Table[1].M.y));
    }

    [Fact]
    public void A_build_over_an_old_one_gives_the_same_pictures_as_a_new_one()
    {
        using var old = new DataFolder(Of("card", "tab", "well"));
        // The second build drops "well", adds "field" and changes the order, so leftovers or
        // pictures under old numbers would show in the comparison.
        old.Build(Of("tab", "field", "card"));
        using var fresh = new DataFolder(Of("tab", "field", "card"));

        // Without this, two empty packs would pass as equal.
        Assert.Equal(3, fresh.Pictures().Count);
        Assert.Equal(fresh.Pictures(), old.Pictures());
    }

    [Fact]
    public void A_pack_that_was_cut_off_is_written_anew()
    {
        using var data = new DataFolder(Of("card", "tab"));
        var whole = data.Pictures();

        data.CutPack();
        // The same movie again, with nothing new to draw. A build that went by the file being
        // there would leave the half pack as it is.
        data.Build(Of("card", "tab"));
        Assert.Equal(whole, data.Pictures());
    }

    [Fact]
    public void A_stretched_element_keeps_its_corners()
    {
        var element = Svg.Parse("""
            <svg viewBox="0 0 40 20"><path d="M2 2H6V6H2Z"/><path d="M34 14H38V18H34Z"/>
            <g class="centre"><circle cx="20" cy="10" r="3"/></g></svg>
            """).Stretched(100, 50);

        // The element grows by 60 and 30. The upper left square stays, the lower right one moves
        // by all of that, from 34, 14 to 94, 44, and the centre group by half, from 17, 7 to 47,
        // 22. No shape changes its size.
        SKRect[] stretched = [SKRect.Create(2, 2, 4, 4), SKRect.Create(94, 44, 4, 4), SKRect.Create(47, 22, 6, 6)];
        Assert.Equal(stretched, element.Shapes.Select(part => part.Shape.Box));
    }

    [Theory]
    [InlineData(Fonts.Interface, "Привет, äß! ↺↶↷")]
    [InlineData(Fonts.First, "Привет, äß!")]
    [InlineData(Fonts.Second, "Привет, äß!")]
    public void Fonts_have_the_letters_that_players_write(string font, string letters) =>
        Assert.All(letters, ch => Assert.True(Fonts.Has(font, ch)));

    /// <summary>
    /// One panel with all the elements at the same spot. Their order is the order of the names.
    /// </summary>
    static Movie Of(params string[] elements)
    {
        var movie = new Movie();
        movie.Add(new Clip("panel_1") { [1] = [.. elements.Select(name => Kit.El(name, 0, 0))] });
        return movie;
    }

    static Rig Build(Movie movie)
    {
        using var folder = new DataFolder(movie);
        // The rig is loaded before the folder is deleted on the way out, so it can be used after
        // the files are gone.
        return folder.Rig;
    }

    /// <summary>A data folder that goes with the test.</summary>
    sealed class DataFolder : IDisposable
    {
        /// <summary>
        /// A new folder for each instance, so tests that run side by side don't write over each
        /// other.
        /// </summary>
        readonly string path = Directory.CreateTempSubdirectory("plumiver-content").FullName;

        public DataFolder(Movie movie) => Build(movie);

        /// <summary>
        /// May be called again, which builds over what the folder already holds.
        /// </summary>
        public void Build(Movie movie) => new Builder(movie, path).Write();

        /// <summary>
        /// Read from the file at each use, so it shows the latest build.
        /// </summary>
        public Rig Rig => Rig.Load(Path.Combine(path, "game.rig"));

        /// <summary>The files in the picture pack, by their art.</summary>
        public SortedDictionary<int, string> Pictures()
        {
            byte[] pack = System.IO.File.ReadAllBytes(Path.Combine(path, "shapes.pak"));
            // The eight bytes at offset 8 say where the index starts. It opens with a count of
            // four bytes, followed by entries of 24 bytes: the art number, the offset of its data
            // at +4 and the length at +12. Base64 turns the data into text that can be compared.
            int index = (int)BitConverter.ToInt64(pack, 8);
            var pictures = new SortedDictionary<int, string>();
            for (int i = 0, entry = index + 4; i < BitConverter.ToInt32(pack, index); i++, entry += 24)
                pictures[BitConverter.ToInt32(pack, entry)] =
                    Convert.ToBase64String(pack, (int)BitConverter.ToInt64(pack, entry + 4), BitConverter.ToInt32(pack, entry + 12));
            return pictures;
        }

        public void CutPack()
        {
            using var pack = System.IO.File.OpenWrite(Path.Combine(path, "shapes.pak"));
            // Cuts the file in half, as a write that was broken off would leave it.
            pack.SetLength(pack.Length / 2);
        }

        public void Dispose() => Directory.Delete(path, recursive: true);
    }
}
