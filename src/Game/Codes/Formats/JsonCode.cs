using System.Buffers.Binary;
using System.Text;

namespace Plumiver.Game;

/// <summary>
/// The codes that hold JSON. "PV3-" is the length of the packed JSON in four bytes, that JSON, and the pictures one after
/// another. "PV1-" and "PV2-", which are only read, are one JSON object with the pictures in base64, plain or packed.
/// </summary>
static class JsonCode
{
    const int Version = 3, LengthSize = 4, MostOldBytes = 12_000_000;

    public static string Write(Payload payload)
    {
        byte[] packed = Zlib.Pack(Json(payload));
        var bytes = new ByteArray();
        bytes.writeUnsignedInt((uint)packed.Length);
        bytes.WriteAll(packed);
        foreach (var picture in payload.Pictures) bytes.WriteAll(picture.Png.Span);
        return CodeText.Write(Version, bytes.Content);
    }

    static byte[] Json(Payload payload) =>
        Encoding.UTF8.GetBytes(JSON.stringify(payload.ToScript(picture => picture.Record().With("n", picture.Png.Length))));

    /// <summary>
    /// Refuses what would not fit into a "PV3-" code. Other copies of the game turn every code into one before they read it,
    /// so these limits hold for all formats, and for the writer too.
    /// </summary>
    public static void CheckSize(Payload payload)
    {
        byte[] json = Json(payload);
        if (json.Length > Payload.MostSettingsBytes) throw Refusal.TooManySettings;
        if (LengthSize + Zlib.Pack(json).Length + payload.Pictures.Sum(picture => (long)picture.Png.Length) > Payload.MostPictureBytes)
            throw Refusal.PicturesTooLarge;
    }

    public static Payload Read(byte[] bytes)
    {
        if (bytes.Length <= LengthSize) throw Throw.Error("код неполный");
        uint length = BinaryPrimitives.ReadUInt32BigEndian(bytes);
        if (length > Payload.MostSettingsBytes || length > bytes.Length - LengthSize) throw Throw.Error("неверная длина настроек");

        // a length of 0 stands for all the rest
        int next = length == 0 ? bytes.Length : LengthSize + (int)length;
        byte[] json = Zlib.Unpack(bytes[LengthSize..next]) ?? throw Refusal.DamagedOrCut;
        if (json.Length > Payload.MostSettingsBytes) throw Refusal.TooManySettings;

        var payload = Payload.FromScript(Parse(json), record =>
        {
            if (record.Object?["n"] is not { IsInt: true, Int: >= CodePicture.ShortestPng and var size } || size > bytes.Length - next)
                throw Refusal.PictureLength;
            next += size;
            return bytes.AsMemory(next - size, size);
        });
        return next == bytes.Length ? payload : throw Refusal.Surplus;
    }

    public static Payload ReadOld(byte[] bytes, bool compressed)
    {
        if (compressed) bytes = Zlib.Unpack(bytes) ?? throw Refusal.DamagedOrCut;
        if (bytes.Length > MostOldBytes) throw Throw.Error("данные слишком велики");

        if (Parse(bytes).Object is not { } code || code["version"].Int != 1 || !code["native"].Is(out AsArray? native)
            || code["extra"].Object is not { } settings || !code["assets"].Is(out AsArray? pictures) || !code["assign"].Is(out AsArray? placements))
            throw Refusal.Unsupported;

        return new(native, settings, [.. pictures.Select(record => CodePicture.Of(record, Png(record)))], placements, code["pose"]);

        static byte[] Png(Value record) =>
            record.Object?["png"] is { IsText: true } text ? CodeText.Decode(text.ToString()) ?? throw Refusal.Picture : throw Refusal.Picture;
    }

    static Value Parse(byte[] json) => JSON.parse(Encoding.UTF8.GetString(json));
}
