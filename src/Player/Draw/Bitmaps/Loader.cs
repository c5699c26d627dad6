namespace Plumiver.Player;

/// <summary>Loads an image from a file or from bytes and shows it. The outcome is told in a later step, never during the call.</summary>
[Script]
public sealed partial class Loader : DisplayObjectContainer
{
    public LoaderInfo contentLoaderInfo => info;
    readonly LoaderInfo info = new();

    public DisplayObject? content => info.content;

    /// <summary>The image was too large for the memory there is; the file may be sound.</summary>
    public bool RanOutOfMemory { get; private set; }

    public void load(URLRequest request, Value context = default)
    {
        byte[]? file = null;
        try
        {
            file = Disk.ReadAllBytes(FileSystem.FromUrl(request.url));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException)
        {
            // scripts hear of it as of a file that can't be decoded
        }
        Decode(file);
    }

    public void loadBytes(ByteArray bytes, Value context = default) => Decode(bytes.ToBytes());

    void Decode(byte[]? file)
    {
        if (file == null || !PngReader.CanRead(file))
        {
            Stage.Later(() => DecodeHere(file));
            return;
        }

        Stage.Current!.InBackground(() => ReadPng(file), image =>
        {
            if (image != null) Finish(image);
            else DecodeHere(file);
        }, Fail);
    }

    static DecodedImage? ReadPng(byte[] file)
    {
        try
        {
            return PngReader.TryRead(file, out int w, out int h, out var argb) ? new(w, h, argb!) : null;
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }

    void DecodeHere(byte[]? file)
    {
        DecodedImage? image;
        try
        {
            image = file != null && PngReader.CanHold(file) ? Platform.Current.DecodeImage(file) : null;
        }
        catch (Exception failure)
        {
            Stage.Report(failure, "decoding");
            Fail(failure);
            return;
        }

        if (image != null) Finish(image);
        else Refuse("Error #2124: Loaded file is an unknown type.");
    }

    // whoever waits for the image must hear of every failure, or waits for ever
    void Fail(Exception failure)
    {
        RanOutOfMemory = failure is OutOfMemoryException;
        Refuse(failure.Message);
    }

    void Refuse(string reason) => info.dispatchEvent(new IOErrorEvent(IOErrorEvent.IO_ERROR, false, false, reason));

    void Finish(DecodedImage image)
    {
        (info.width, info.height) = (image.Width, image.Height);
        var shown = new Bitmap(new(image.Width, image.Height, image.Argb), "auto", false);
        info.content = shown;
        addChild(shown);
        info.dispatchEvent(new Event(Event.COMPLETE));
    }

    public void unload()
    {
        info.content = null;
        removeChildren();
    }

    public void unloadAndStop(bool gc = true) => unload();

    // a load under way can't be called back
    public void close() { }
}
