/*
 * Turns an unpacked payload into a CheckedCode, or throws at the first broken rule. Check bounds
 * the counts, then hands attributes, settings, pose, pictures and placements to a method each, and
 * builds the result only when none has thrown, so no caller gets a partly checked one. IsPlain is
 * the shared sieve for free-form values: it limits depth, length and size, while the methods
 * around it test kind and range. The game is read only for the highest item numbers, in Highest.
 */
using System.Buffers.Binary;

namespace Plumiver.Game;

/// <summary>A payload that has passed the check: it can be put on any slot, and drawn.</summary>
/// <param name="Settings">By <see cref="SettingKey.Index"/>.</param>
sealed record CheckedCode(Character Character, Value[] Settings, IReadOnlyList<CodePicture> Pictures, CodePlacement[] Placements, AsObject? Pose);

/// <param name="Picture">Its index among the code's pictures.</param>
/// <param name="Style">The sender's <see cref="Placement"/>, with the anchors of the picture.</param>
readonly record struct CodePlacement(AttachPoint Point, int Picture, AsObject Style);

/// <summary>Holds every value of a code against its limits. Codes come from strangers; a refusal is an error that says why.</summary>
sealed class CodeCheck(MainTimeline game)
{
    const int MostPlacements = 150, LargestNumber = 1000;
    const double FarthestJoint = 500, LeastStretch = 0.2, MostStretch = 3;

    static ReadOnlySpan<byte> PngSignature => [0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A];

    public CheckedCode Check(Payload payload)
    {
        if (payload.Placements.Count > MostPlacements || payload.Pictures.Count > Payload.MostPictures) throw Refusal.Unsupported;
        // Zip pairs by position and stops silently at the shorter list, so without an exact count
        // the last attributes would stay unset or extra values go unnoticed.
        if (payload.Native.Count != Payload.Fields.Length) throw Throw.Error("неполный персонаж");

        var character = new Character();
        foreach (var (attribute, value) in Payload.Fields.Zip(payload.Native)) character[attribute] = Attribute(attribute, value);
        var settings = Settings(payload.Settings);
        var pose = payload.Pose.IsNothing ? null : CheckPose(payload.Pose);
        // Goes before the sum of areas, which relies on sizes that are at least 1 and match the
        // PNG's own header. The sum is in double because 50,000 by 50,000 is already
        // 2,500,000,000, more than an int holds.
        foreach (var picture in payload.Pictures) CheckPicture(picture);

        // a few kilobytes can decode to gigabytes, and what is worn or shown in the library stays so whatever the cache's budget
        if (payload.Pictures.Sum(picture => (double)picture.Width * picture.Height) > DecodedImage.MostPixels) throw Refusal.Picture;
        return new(character, settings, payload.Pictures, Placements(payload), pose);
    }

    Value Attribute(CharacterAttribute attribute, Value value)
    {
        string name = attribute.Name;
        if (!value.IsText && !value.IsNumeric || !IsPlain(value)) throw Throw.Error("поле персонажа повреждено: " + name);
        // Colours and attributes that start as text may come as text; a number for one of the
        // latter is turned into text at the end, so 7 becomes "7".
        if (value.IsText) return attribute.IsColour || attribute.Start.IsText ? value : throw Throw.Error("неверный тип: " + name);
        if (value < 0) throw Throw.Error("неверное значение: " + name);
        // Colours leave before the range tests, since 0xFFFFFF is 16,777,215, far above
        // LargestNumber.
        if (attribute.IsColour) return value;

        // Without a known limit this test is skipped and only LargestNumber holds: with a limit of
        // 40, 41 is refused; with none, 1000 still passes.
        if (Highest(attribute) is { IsNothing: false } limit && value > limit)
            throw Throw.Error("номер детали вне диапазона: " + name);
        if (value > LargestNumber) throw Throw.Error("значение вне диапазона: " + name);
        return attribute.Start.IsText ? value.ToString() : value.Int;
    }

    /// <summary>The last item that an attribute can name; nothing for those without one, and before the home screen has shown.</summary>
    Value Highest(CharacterAttribute attribute) => attribute.Name switch
    {
        "blush" => game.maxblush,
        "gender" => game.maxgender,
        _ => Array.Find(PartCategory.All, part => part.Attribute == attribute) is { } part ? game.GetMember(part.HighestField) : Value.Undefined,
    };

    Value[] Settings(AsObject byPrefix)
    {
        var settings = new Value[SettingKey.All.Length];
        foreach (string prefix in byPrefix.MemberKeys())
        {
            var value = byPrefix[prefix];
            // An unknown prefix refuses the whole code instead of being passed over. An explicit
            // null needs no Accepts, but undefined has already failed IsPlain.
            if (SettingKey.Find(prefix) is not { } key || !IsPlain(value) || !value.IsExactlyNull && !key.Accepts(value)) throw Refusal.Setting;
            settings[key.Index] = value;
        }
        return settings;
    }

    AsObject CheckPose(Value record)
    {
        if (!record.Is(out AsPlain? pose) || !IsPlain(pose) || pose["base"].Int is < 1 or > Pose.LastBase
            || !pose["parts"].Is(out AsPlain? parts) || !pose["linked"].IsBool || !pose["name"].IsText
            || pose["name"].ToString().Length > Pose.LongestName)
            throw Throw.Error("неверная пользовательская поза");

        foreach (string bone in parts.MemberKeys())
        {
            if (!Bone.All.Any(known => known.Key == bone) || parts[bone].Object is not { } joint) throw Throw.Error("неверная часть позы");
            // Asked for separately, because Within lets a missing number pass: x, y and r must be
            // there, the other four may be left out.
            if (!joint["x"].IsNumeric || !joint["y"].IsNumeric || !joint["r"].IsNumeric) throw Throw.Error("неверные координаты позы");
            if (!Within(joint, "x y r kx ky", -FarthestJoint, FarthestJoint) || !Within(joint, "sx sy", LeastStretch, MostStretch))
                throw Throw.Error("недопустимая трансформация позы");
        }
        return pose;

        static bool Within(AsObject joint, string names, double least, double most) =>
            names.Split(' ').Select(name => joint[name]).All(number => number.IsUndefined || number.IsNumeric && number >= least && number <= most);
    }

    static void CheckPicture(CodePicture picture)
    {
        // In a PNG 8 bytes of signature, 4 of chunk length and 4 of chunk type come before the
        // width, hence 16; the width takes 4 more.
        const int WidthAt = 16, HeightAt = 20;
        if (PictureCategory.Of(picture.Category) is not { IsProp: false } || picture.Width < 1 || picture.Height < 1) throw Refusal.Picture;

        var png = picture.Png.Span;
        if (png.Length < CodePicture.ShortestPng || !png.StartsWith(PngSignature)) throw Throw.Error("PNG повреждён");
        if (BinaryPrimitives.ReadInt32BigEndian(png[WidthAt..]) != picture.Width || BinaryPrimitives.ReadInt32BigEndian(png[HeightAt..]) != picture.Height)
            throw Throw.Error("размер PNG не совпадает");
    }

    CodePlacement[] Placements(Payload payload)
    {
        var placements = new List<CodePlacement>();
        foreach (var entry in payload.Placements)
        {
            if (entry.Object is not { } members) throw Refusal.Placement;
            var category = members["category"] == "bg" ? PictureCategory.Background : PictureCategory.Of(members["category"].Int);
            int picture = members["asset"].Int;
            // A picture index outside the list, negative ones included, gives null, which equals
            // no category number: with three pictures, 3 and -1 are both refused. The picture must
            // also be of the category whose point it is put on.
            if (category?.Points.ElementAtOrDefault(members["index"].Int) is not { } point
                || payload.Pictures.ElementAtOrDefault(picture)?.Category != category.Number
                || !members["style"].Is(out AsPlain? style) || !IsPlain(style) || !IsStyle(style))
                throw Refusal.Placement;

            if (placements.Exists(earlier => earlier.Point == point)) throw Throw.Error("повторное назначение PNG");
            placements.Add(new(point, picture, style));
        }
        return [.. placements];
    }

    /// <summary>Whether each member that drawing reads is of its kind, or missing.</summary>
    static bool IsStyle(AsPlain style) => Adjustment.IsWellFormed(style) && new PictureStyle(style).IsSound
        && style["space"] is { IsNothing: true } or { IsText: true }
        && "fit cx cy".Split(' ').All(name => style[name] is { IsNothing: true } or { IsNumeric: true });

    /// <summary>Whether a value is plain data of a modest size.</summary>
    [Names("gshPlain")]
    public bool IsPlain(Value value, int depth = 0)
    {
        const int Deepest = 8, LongestText = 512, MostElements = 100, MostMembers = 200, LongestName = 80;
        const double Largest = 100_000_000;

        // Depth is tested first, so data that contains itself ends in a refusal instead of endless
        // recursion. A number inside eight nested lists stands at depth 8 and passes; a ninth list
        // refuses it.
        if (depth > Deepest || value.IsUndefined) return false;
        // NaN fails this comparison too, and so do both infinities.
        if (value.IsNumeric) return Math.Abs(value.Number) <= Largest;
        if (value.IsText) return value.ToString().Length <= LongestText;
        if (value.Is(out AsArray? list)) return list.Count <= MostElements && list.All(element => IsPlain(element, depth + 1));

        return value.Object is not { } members || members.MemberKeys() is { Count: <= MostMembers } names
            && names.TrueForAll(name => name is { Length: <= LongestName } and not ("__proto__" or "constructor") && IsPlain(members[name], depth + 1));
    }
}
