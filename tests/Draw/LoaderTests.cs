/*
 * Tests how a Loader turns bytes or a URL into content and reports the outcome through events. The
 * constructor gives each test a new World with a small decoder, a booted stage and a loader whose
 * "complete" and "ioError" events are written to heard. Work finishes in the background and is
 * delivered by stage.Tick, so a test starts a load, calls Step and then looks at heard and the
 * loader.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class LoaderTests
{
    /// <summary>Knows one format: two bytes, width and height. A width of 255 is too much for it.</summary>
    sealed class Decoder : PlainPlatform
    {
        /// <summary>
        /// Only arrays of exactly two bytes match the first two cases, so a real PNG gets null here
        /// and must be read without this method. The 255 case has to stand first, or the next would
        /// catch it.
        /// </summary>
        public override DecodedImage? DecodeImage(byte[] file) => file switch
        {
            [255, _] => throw new OutOfMemoryException("too wide"),
            [var width, var height] => new(width, height, new uint[width * height]),
            _ => null,
        };
    }

    readonly Loader loader;
    readonly Stage stage = new();
    readonly List<string> heard = [];

    public LoaderTests()
    {
        // Reset comes before the platform is set, because the decoder is attached to the current
        // World.
        World.Reset();
        World.Current.Platform = new Decoder();
        stage.Boot(() => new Sprite());
        loader = new();
        loader.contentLoaderInfo.Listen("complete", e => heard.Add("complete"));
        loader.contentLoaderInfo.Listen("ioError", e => heard.Add(((IOErrorEvent)e).text!));
    }

    /// <summary>
    /// Nothing may have been heard before the first tick, which proves that a load never reports
    /// from within its own call. A test with a second load must clear heard first.
    /// </summary>
    void Step()
    {
        Assert.Empty(heard);
        Patience.Until(() => heard.Count > 0, stage.Tick);
    }

    [Fact]
    public void Pictures_are_shown_and_told_in_a_later_step()
    {
        loader.loadBytes(PNGEncoder.encode(new BitmapData(3, 2, false, 0x123456)));
        Step();
        Assert.Equal(["complete"], heard);
        Assert.Equal((3, 2), (loader.contentLoaderInfo.width, loader.contentLoaderInfo.height));
        // Index 5 is the last of 3 * 2 pixels. Its alpha is FF because the bitmap was made without
        // transparency.
        Assert.Equal(0xFF123456, ((Bitmap)loader.content!).bitmapData!.Px[5]);

        heard.Clear();
        loader.loadBytes(new([7, 8]));
        Step();
        Assert.Equal(["complete"], heard);
        // The second picture joins the first as a child, hence 2, and unloading removes both.
        Assert.Equal((7, 2), (loader.contentLoaderInfo.width, loader.numChildren));

        loader.CallMember("unloadAndStop", []);
        Assert.Equal((null, 0), (loader.content, loader.numChildren));
    }

    [Theory]
    [InlineData("no such file")]
    [InlineData("")]
    [InlineData("app:/\0")]
    public void A_missing_file_is_told_as_an_error(string url)
    {
        loader.load(new(url));
        Step();
        Assert.Equal(["Error #2124: Loaded file is an unknown type."], heard);
        Assert.Null(loader.content);
    }

    [Fact]
    public void A_damaged_picture_is_told_as_an_error()
    {
        var file = PNGEncoder.encode(new BitmapData(30, 30));
        // The header takes 33 bytes and the data starts at 41, so this spoils compressed data
        // behind an intact header.
        file.Content[45..60].Fill(0xFF);
        loader.loadBytes(file);
        Step();
        Assert.Equal(["Error #2124: Loaded file is an unknown type."], heard);
    }

    /// <summary>
    /// The text of the exception becomes the text of the event, and RanOutOfMemory tells this
    /// failure from an unreadable file.
    /// </summary>
    [Fact]
    public void An_image_without_room_in_memory_is_told_as_an_error()
    {
        loader.loadBytes(new([255, 1]));
        Step();
        Assert.Equal(["too wide"], heard);
        Assert.True(loader.RanOutOfMemory);
    }

    [Fact]
    public void A_failure_in_the_background_reaches_whoever_waits()
    {
        // The success callback adds nothing, so only the failure callback can end the wait in
        // Step.
        stage.InBackground<int>(() => throw new OutOfMemoryException("too much"), _ => { }, failure => heard.Add(failure.Message));
        Step();
        Assert.Equal(["too much"], heard);
    }

    /// <summary>
    /// A wrong or missing argument throws at once in the caller and is not reported as an event.
    /// </summary>
    [Fact]
    public void A_loader_needs_something_to_load()
    {
        Assert.Throws<NullReferenceException>(() => loader.CallMember("load", ["text"]));
        Assert.Throws<NullReferenceException>(() => loader.CallMember("loadBytes", []));
    }

    [Fact]
    public void Every_object_knows_the_movie()
    {
        var info = new Sprite()["loaderInfo"].Object!;
        Assert.Equal("app:/VimbrelPC.swf", info["url"].Text);
        Assert.Equal((24, 1), (info["frameRate"].Int, info["bytesTotal"].Int));
    }
}
