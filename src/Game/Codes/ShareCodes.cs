namespace Plumiver.Game;

/// <summary>Makes the share code of a slot, and reads codes with the help of the picture library.</summary>
sealed class ShareCodes(CustomiseScreen screen, PoseCatalog poses) : Feature(screen)
{
    /// <summary>By picture of the library, its fingerprint: each file is read once for it.</summary>
    [Names("gpvPrints")] public AsPlain Fingerprints = new();

    [Exposed] public CodeCheck Check => field ??= new(game);
    [Exposed] public TaggedValues Tagged { get; } = new();

    // ---- writing ----

    /// <summary>The code that players exchange.</summary>
    /// <param name="withPics">Without them, the receiver must have the same pictures already.</param>
    [Names("gpvExport")] public string Export(int slot, bool withPics) => CompactCode.Write(PayloadOf(slot), withPics);

    [Names("gshExport")] public string ExportJson(int slot) => JsonCode.Write(PayloadOf(slot));

    Payload PayloadOf(int slot)
    {
        if (game.save1 == null) throw Throw.Error("сохранения недоступны");

        var character = game.Slot(slot);
        var native = new AsArray();
        foreach (var attribute in Payload.Fields)
            native.push(character[attribute] is { IsText: true } or { IsNumeric: true } ? character[attribute] : throw Throw.Error("нет поля " + attribute.Name));

        var settings = new AsPlain();
        foreach (var (key, value) in SettingKey.All.Zip(game.Settings[slot].Take()))
            if (!value.IsNothing) settings[key.Prefix] = value;

        var (pictures, placements) = PicturesOf(slot);
        var payload = new Payload(native, settings, pictures, placements, poses.Export(slot));

        // better no code than one that the friend's game refuses
        JsonCode.CheckSize(payload);
        Check.Check(payload);
        return payload;
    }

    (List<CodePicture> Pictures, AsArray Placements) PicturesOf(int slot)
    {
        var ids = new List<string>();
        var pictures = new List<CodePicture>();
        var placements = new AsArray();
        var worn = game.Pictures.TakeSeen(slot);
        foreach (string place in worn.MemberKeys())
        {
            if (place.Split(':') is not [var category, var index] || Placement.Of(worn[place]) is not { } style) throw Refusal.Placement;
            var asset = game.Pictures.Find(style.Id) ?? throw Unavailable();
            if (!ids.Contains(asset.Id))
            {
                ids.Add(asset.Id);
                pictures.Add(CodePicture.Of(asset.Record, (game.Pictures.Files.Read(asset) ?? throw Unavailable()).ToBytes()));
            }

            style.Record.DeleteMember("id");
            if (asset.Anchors is { } anchors) style.Record["anchors"] = anchors;
            placements.push(new AsPlain
            {
                ["category"] = category, ["index"] = ((Value)index).Int, ["asset"] = ids.IndexOf(asset.Id), ["style"] = style.Record,
            });
        }
        return (pictures, placements);

        static AsThrow Unavailable() => Throw.Error("PNG персонажа недоступен");
    }

    // ---- reading ----

    /// <summary>The first code in a text, if it passes the check.</summary>
    public CheckedCode Read(string message) => Check.Check(WithPictures(pictures => CodeText.Read(message, pictures.Find)));

    /// <summary>Unpacks the first code in a text beside the game: with pictures it may take a second.</summary>
    /// <param name="done">Gets what is to be checked, or the refusal.</param>
    public void Unpack(string message, Action<Func<Payload>> done)
    {
        var platform = Platform.Current;
        var pictures = new FingerprintedPictures(game.Pictures, Fingerprints);
        Stage.Current!.InBackground(() => World.Aside(platform, Unpacked), payload =>
        {
            pictures.Remember();
            done(payload);
        }, failure => done(() => throw Throw.Error(failure.Message)));

        Func<Payload> Unpacked()
        {
            try
            {
                var payload = CodeText.Read(message, pictures.Find);
                return () => payload;
            }
            catch (AsThrow refusal)
            {
                return () => throw refusal;
            }
        }
    }

    T WithPictures<T>(Func<FingerprintedPictures, T> read)
    {
        var pictures = new FingerprintedPictures(game.Pictures, Fingerprints);
        var result = read(pictures);
        pictures.Remember();
        return result;
    }

    /// <summary>The first code in a text as a "PV3-" code, which older copies of the game read too.</summary>
    [Names("gpvToPV3")] public string ToPV3(string text) => JsonCode.Write(WithPictures(pictures => CodeText.Read(text, pictures.Find)));

    [Names("gshSameImage")]
    public bool SameImage(ByteArray? one, ByteArray? other) => one != null && other != null && one.Content.SequenceEqual(other.Content);
}
