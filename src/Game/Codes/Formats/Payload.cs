namespace Plumiver.Game;

/// <summary>What a share code holds, whichever format carries it. Nothing in it can be trusted before <see cref="CodeCheck"/> has passed it.</summary>
/// <param name="Native">The attributes, in the order of <see cref="Fields"/>.</param>
/// <param name="Settings">By the prefix of their <see cref="SettingKey"/>.</param>
/// <param name="Placements">For each placed picture its "category", the "index" of its attach point, its "asset" and its "style".</param>
/// <param name="Pose">The record of a custom pose, or nothing.</param>
sealed record Payload(AsArray Native, AsObject Settings, IReadOnlyList<CodePicture> Pictures, AsArray Placements, Value Pose)
{
    public const int MostPictures = 200, MostPictureBytes = 24 << 20, MostSettingsBytes = 1 << 20;

    /// <summary>Codes hold the attributes by their place here: in the order of their names.</summary>
    public static readonly CharacterAttribute[] Fields = [.. CharacterRecord.All.OrderBy(attribute => attribute.Name, StringComparer.Ordinal)];

    /// <summary>The settings under their indices, as the newer formats hold them.</summary>
    public IEnumerable<(int Index, Value Value)> IndexedSettings => Settings.MemberKeys()
        .Select(prefix => (SettingKey.Find(prefix)?.Index ?? throw Throw.Error("неизвестная подгонка"), Settings[prefix]));

    public static string PrefixAt(double index) => index < SettingKey.All.Length ? SettingKey.All[(int)index].Prefix : throw Refusal.Setting;

    /// <summary>The five elements in which scripts and the JSON of a code hold it.</summary>
    /// <param name="picture">Makes the record that stands for a picture.</param>
    public AsArray ToScript(Func<CodePicture, AsObject> picture)
    {
        var settings = new AsPlain();
        foreach (var (index, value) in IndexedSettings) settings[$"{index}"] = value;
        return AsArray.Of(Native, settings, new AsArray([.. Pictures.Select(each => (Value)picture(each))]), Placements, Pose.Object);
    }

    /// <param name="png">Finds the bytes of a picture's record.</param>
    public static Payload FromScript(Value elements, Func<Value, ReadOnlyMemory<byte>> png)
    {
        if (!elements.Is(out AsArray? list) || list.Count != 5 || !list[0].Is(out AsArray? native) || list[1].Object is not { } indexed
            || !list[2].Is(out AsArray? pictures) || !list[3].Is(out AsArray? placements))
            throw Throw.Error("неверные настройки");

        var settings = new AsPlain();
        foreach (string key in indexed.MemberKeys())
            settings[PrefixAt(uint.TryParse(key, out uint index) && key == $"{index}" ? index : throw Refusal.Setting)] = indexed[key];
        return new(native, settings, [.. pictures.Select(record => CodePicture.Of(record, png(record)))], placements, list[4]);
    }
}

/// <summary>A picture on its way from one library to another.</summary>
/// <param name="Format">What the file was that the sender imported; the bytes are always a PNG.</param>
sealed record CodePicture(int Category, string Name, string Format, int Width, int Height, ReadOnlyMemory<byte> Png)
{
    /// <summary>Signature and header.</summary>
    public const int ShortestPng = 33;

    const int LongestName = 128;

    public static CodePicture Of(Value record, ReadOnlyMemory<byte> png) => record.Object is { } members
        ? new(members["cat"].Int, members["name"].ToString().Start(LongestName), members["format"].Text ?? "PNG",
            members["w"].Int, members["h"].Int, png)
        : throw Refusal.Picture;

    public AsPlain Record() => new() { ["cat"] = Category, ["name"] = Name, ["format"] = Format, ["w"] = Width, ["h"] = Height };
}

/// <summary>Why a code is not taken, where several places give the same reason.</summary>
static class Refusal
{
    public static AsThrow Damaged => Throw.Error("код повреждён");
    public static AsThrow DamagedOrCut => Throw.Error("код повреждён или скопирован не полностью");
    public static AsThrow Surplus => Throw.Error("лишние данные в коде");
    public static AsThrow Unsupported => Throw.Error("неподдерживаемый состав кода");
    public static AsThrow TooManySettings => Throw.Error("слишком много настроек");
    public static AsThrow PicturesTooLarge => Throw.Error("картинки больше 24 МБ, уменьшите их");
    public static AsThrow Setting => Throw.Error("неверная подгонка");
    public static AsThrow Picture => Throw.Error("неверный PNG");
    public static AsThrow PictureLength => Throw.Error("неверная длина изображения");
    public static AsThrow Placement => Throw.Error("неверное назначение PNG");

    /// <summary>The words for the player.</summary>
    public static string Reason(this AsThrow failure) => failure.Value.Is(out Error? error) ? error.message ?? "" : failure.Message;

    /// <summary>At most so many characters of a text.</summary>
    public static string Start(this string text, int length) => text.Length <= length ? text : text[..length];
}
