using System.Text;

namespace Plumiver.Player;

/// <summary>A file being written, or one that was read as a whole.</summary>
[Script]
public partial class FileStream : EventDispatcher
{
    Stream? f;
    ByteArray? buffer;

    public string? endian = "bigEndian";

    /// <param name="mode">"read", "append", "update" or "write", which begins the file anew.</param>
    public void open(File file, string? mode)
    {
        close();
        if (mode == "read")
        {
            if (!Disk.Exists(file.P)) throw Throw.IOError("Error #3003: File or directory does not exist.");
            buffer = new ByteArray(Disk.ReadAllBytes(file.P));
            return;
        }

        if (Path.GetDirectoryName(file.P) is { Length: > 0 } folder) Directory.CreateDirectory(folder);
        f = Disk.Open(file.P, mode is "append" or "update" ? FileMode.OpenOrCreate : FileMode.Create, FileAccess.Write);
        if (mode == "append") f.Position = f.Length;
    }

    /// <summary>Opens at once as well; only "complete" waits for the next step.</summary>
    public void openAsync(File file, string? mode)
    {
        open(file, mode);
        Stage.Later(() => dispatchEvent(new Event(Event.COMPLETE)));
    }

    public void close()
    {
        f?.Dispose();
        f = null;
        buffer = null;
    }

    public double position
    {
        get => buffer?.position ?? f?.Position ?? 0;
        set
        {
            int place = Numbers.ToInt(value);
            if (buffer != null) buffer.position = place;
            else if (f != null) f.Position = place;
        }
    }

    public int bytesAvailable => buffer?.bytesAvailable ?? 0;

    // a stream that is not open that way fails like any missing object
    public int readByte() => buffer!.readByte();
    public uint readUnsignedByte() => buffer!.readUnsignedByte();
    public void readBytes(ByteArray target, uint offset = 0, uint length = 0) => buffer!.readBytes(target, offset, length);
    public string readUTFBytes(uint length) => buffer!.readUTFBytes(length);

    public void writeByte(int value) => f!.WriteByte((byte)value);
    public void writeUTFBytes(string? text) => f!.Write(Encoding.UTF8.GetBytes(text ?? ""));

    /// <param name="length">0 stands for all that follow the offset.</param>
    public void writeBytes(ByteArray bytes, uint offset = 0, uint length = 0) => f!.Write(bytes.Part(offset, length));
}
