/*
 * Turns a payload into the text of a compact code and back. Write puts the parts into one
 * ByteArray in a fixed order, compresses it and hands it to CodeText. The private Read takes them
 * out of the unpacked bytes in that same order, so the two must change together. The public Read
 * wraps it: it rewords some failures, replaces setting indices with prefixes and applies the size
 * limits. A picture travels inside the code or is looked up by its fingerprint through
 * findPicture.
 */
namespace Plumiver.Game;

/// <summary>
/// The "PV4-" code, which the game writes: version, a flag, attributes, settings, pictures, placements and pose as
/// <see cref="TaggedValues"/>, all packed together. A picture may be left out: its fingerprint finds it in the receiver's library.
/// </summary>
static class CompactCode
{
    const int Version = 1, MostAttributes = 1000, NamedMissing = 3, NameLength = 20;

    public static string Write(Payload payload, bool withPictures)
    {
        var tagged = new TaggedValues();
        var body = new ByteArray();
        body.writeByte(Version);
        body.writeBoolean(withPictures);

        tagged.PutVarint(body, payload.Native.Count);
        foreach (var value in payload.Native) tagged.Put(body, value);

        tagged.PutVarint(body, payload.IndexedSettings.Count());
        foreach (var (index, value) in payload.IndexedSettings)
        {
            tagged.PutVarint(body, index);
            tagged.Put(body, value);
        }

        tagged.PutVarint(body, payload.Pictures.Count);
        foreach (var picture in payload.Pictures)
        {
            tagged.Put(body, picture.Record());
            TaggedValues.WritePrint(body, Fingerprint(picture.Png.Span));
            body.writeBoolean(withPictures);
            if (!withPictures) continue;
            tagged.PutVarint(body, picture.Png.Length);
            body.WriteAll(picture.Png.Span);
        }

        tagged.Put(body, payload.Placements);
        tagged.Put(body, payload.Pose);
        // The limit below counts packed bytes: 24 << 20 of them become 32 << 20 characters of
        // base64, exactly the longest body that CodeText.Decode accepts.
        body.compress();

        // pictures don't pack any further, and the stream's own marks come on top
        return body.length <= Payload.MostPictureBytes ? CodeText.Write(CodeText.Compact, body.Content) : throw Refusal.PicturesTooLarge;
    }

    /// <summary>
    /// Joins two polynomial hashes: a, with the length mixed in, goes above the low 32 bits and b
    /// into them. Both remainders stay below 2^32, so the halves can't overlap. Empty input gives 7
    /// &lt;&lt; 32 | 13. Codes and the remembered prints of a library hold these numbers, so a
    /// changed formula would no longer match them.
    /// </summary>
    public static ulong Fingerprint(ReadOnlySpan<byte> bytes)
    {
        const ulong First = 2_147_483_647, Second = 4_294_967_291;
        ulong a = 7, b = 13;
        foreach (byte next in bytes)
        {
            a = (a * 31 + next) % First;
            b = (b * 131 + next + 7) % Second;
        }
        return (a + (ulong)bytes.Length * 7919) % First << 32 | b;
    }

    /// <param name="findPicture">The bytes of the receiver's picture with a fingerprint, or null.</param>
    public static Payload Read(byte[] bytes, Func<ulong, byte[]?> findPicture)
    {
        Payload payload;
        try
        {
            payload = Read(bytes, new ByteArray(bytes), findPicture);
        }
        catch (AsThrow failure) when (failure.Value.Object?.GetType() != typeof(Error))
        {
            // A plain Error keeps its own reason. Any other thrown script value, even one of a
            // class derived from Error, is reported as a cut code.
            throw Cut;
        }

        // indices become names only now: one that is unknown is no sign of a cut code
        var settings = new AsPlain();
        foreach (string index in payload.Settings.MemberKeys()) settings[Payload.PrefixAt(((Value)index).Number)] = payload.Settings[index];
        payload = payload with { Settings = settings };

        if (payload.Pictures.Any(picture => picture.Png.Length < CodePicture.ShortestPng)) throw Refusal.PictureLength;
        // Must follow the renaming above: the check builds JSON through IndexedSettings, which
        // looks each setting up by its prefix.
        JsonCode.CheckSize(payload);
        return payload;
    }

    static AsThrow Cut => Throw.Error("код скопирован не полностью");

    static Payload Read(byte[] bytes, ByteArray body, Func<ulong, byte[]?> findPicture)
    {
        if (body.readUnsignedByte() != Version) throw Throw.Error("код из более новой версии игры");
        body.readBoolean();

        // as JSON, each value would take two bytes at least
        var tagged = new TaggedValues(Payload.MostSettingsBytes / 2);

        var native = new AsArray();
        for (int left = tagged.Count(body, MostAttributes); left > 0; left--) native.push(tagged.Get(body));

        var settings = new AsPlain();
        for (int left = tagged.Count(body, SettingKey.All.Length); left > 0; left--)
        {
            string index = $"{tagged.ReadVarint(body)}";
            if (settings.hasOwnProperty(index)) throw Refusal.Damaged;
            settings[index] = tagged.Get(body);
        }

        var pictures = new List<CodePicture>();
        var missing = new List<string>();
        for (int left = tagged.Count(body, Payload.MostPictures); left > 0; left--)
        {
            var record = tagged.Get(body);
            ulong print = TaggedValues.ReadPrint(body);
            var png = body.readUnsignedByte() == 1 ? Carried(print) : findPicture(print);
            pictures.Add(CodePicture.Of(record, png));
            // A null from findPicture has become empty memory here. A carried picture of no bytes
            // has the fingerprint of nothing, so it isn't listed as missing but refused later for
            // its length.
            if (png.IsEmpty && print != Fingerprint([])) missing.Add(pictures[^1].Name);
        }

        var placements = tagged.Get(body).As<AsArray>() ?? [];
        var pose = tagged.Get(body);
        if (body.bytesAvailable > 0) throw Refusal.Surplus;
        // Thrown only after everything has been read, so that damage further on is reported first
        // and the message covers all missing pictures.
        return missing.Count == 0 ? new(native, settings, pictures, placements, pose) : throw Missing(missing);

        ReadOnlyMemory<byte> Carried(ulong print)
        {
            double length = tagged.ReadVarint(body);
            if (length > body.bytesAvailable) throw Cut;
            // A view into the unpacked array, not a copy. The position in body serves as the
            // offset in bytes, so both must hold the same content.
            var png = bytes.AsMemory(body.position, (int)length);
            body.position += png.Length;
            return Fingerprint(png.Span) == print ? png : throw Refusal.Damaged;
        }
    }

    static AsThrow Missing(List<string> names)
    {
        // With five names missing, three are quoted and the rest become "и ещё 2".
        string named = string.Join(", ", names.Take(NamedMissing).Select(name => $"«{name.Start(NameLength)}»"));
        string others = names.Count > NamedMissing ? $" и ещё {names.Count - NamedMissing}" : "";
        return Throw.Error($"в коде только номера картинок, а у вас таких нет: {named}{others}. Попросите у друга код «С картинками».");
    }
}
