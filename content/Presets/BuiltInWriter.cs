using System.Text.Json.Nodes;
using Plumiver.Game;
using SkiaSharp;
using static Plumiver.Content.Kit;
using Value = Plumiver.Player.Value;
namespace Plumiver.Content;

/// <summary>
/// Writes the files of the built-in character: its values, its card's picture, and a share code of it in other clothes.
/// <code>dotnet run --project content -- built-in src/Game/Character/BuiltIn</code>
/// </summary>
static class BuiltInWriter
{
    const string Name = "quennolt";

    /// <summary>Numbers as in a preset: frames of parts, and colours of the palette. Parts that aren't named aren't worn.</summary>
    const string Everyday = """
        gender=1 heightx=3 stance=1 trait=4 job=33 relationship=1 elementx=3 rarityx=5 skincolor=3
        fronthair=111 rearhair=4 backhair=5 ponytail=2 ahoge=1 haircolor=55 haircoloralt=121 haircolorfade=17 haircoloracc=93
        eyes=2 pupil=1 eyebrows=1 mouth=2 blush=1 eye1color=112 eye2color=112 pupil1color=45 pupil2color=45
        shirt=3 shirtcolor=5 shirtcoloralt=86 sleeves=3 sleevescolor=5 sleevescoloralt=86 pants=3 pantscolor=109 pantscoloralt=86
        shoes=2 shoescolor=109 shoescoloralt=86 scarf=1 scarfcolor=93 scarfcoloralt=86 tail=1 tailcolor=55 tailcoloralt=86
        """;

    const string Festive = Everyday + " stance=2 bg=2 mouth=4 shirt=44 shirtcolor=112 shirtcoloralt=93 sleevescolor=112 hat=1 hatcolor=112 hatcoloralt=93";

    static readonly string[] answers = ["", "", "Paper boats", "Blunt pencils", "Plum cake", "", "A story without an end", "Draw it again!"];

    /// <summary>The extra settings, each with its number in a share code.</summary>
    static readonly (string Key, int Number, JsonNode Value)[] settings =
    [
        ("morloBrowTransformV1_", 1, Moved()),
        ("morloBrowSidesV1_", 2, new JsonObject { ["left"] = Moved(), ["right"] = Moved() }),
        Line("hair", 4, 55), Line("eyes", 5, 112), Line("pupil", 6, 45), Line("glasses", 7, 109), Line("accessory", 8, 93),
        Line("eyebrows", 9, 55), Line("mouth", 10, 18), Line("shirt", 11, 5), Line("pants", 13, 109), Line("tail", 22, 55),
        ("morloFaceAdjustV1_mouth_", 26, Sides(Adjusted, 100)),
        ("morloFaceAdjustV1_eyes_", 27, Sides(Moved, 103)),
        ("morloHairAdjustV1_rearhair_", 28, Sides(Adjusted, 100)),
        ("morloHairAdjustV1_fronthair_", 29, Sides(Adjusted, 100)),
        ("morloHairAdjustV1_ponytail_", 31, Sides(Moved, 105)),
        ("morloHairAdjustV1_ahoge_", 32, Sides(Moved, 110)),
        ("morloOtherAdjustV1_hat_", 33, Sides(Adjusted, 100)),
        ("morloOtherAdjustV1_scarf_", 35, Sides(Adjusted, 100)),
        ("morloOtherAdjustV1_tail_", 38, Sides(Adjusted, 105)),
        ("morloFaceAdjustV1_asset15_0_", 52, Sides(Adjusted, 100)),
    ];

    public static void Write(string folder)
    {
        string Named(string ending) => Path.Combine(folder, $"{Name}.{ending}");

        var data = new JsonArray(Attributes(Everyday), new JsonObject(settings.Select(s => KeyValuePair.Create(s.Key, (JsonNode?)s.Value.DeepClone()))));
        File.WriteAllText(Named("json"), data.ToJsonString() + "\n");
        File.WriteAllBytes(Named("png"), Card());
        File.WriteAllText(Named("code"), Code() + "\n");
    }

    // ---- values ----

    static Dictionary<string, int> Numbers(string look)
    {
        const int White = 86;
        var numbers = Presets.Record.ToDictionary(r => r.Attribute.Name, r => r.Attribute.Name.Contains("color") ? White : 0);
        foreach (string pair in look.Split([' ', '\n'])) numbers[pair[..pair.IndexOf('=')]] = int.Parse(pair[(pair.IndexOf('=') + 1)..]);
        return numbers;
    }

    /// <summary>All attributes as a slot holds them, in the order of their names.</summary>
    static JsonArray Attributes(string look)
    {
        var numbers = Numbers(look);
        return [.. CharacterRecord.All.OrderBy(a => a.Name, StringComparer.Ordinal).Select(attribute => attribute.Name switch
        {
            "namex" => (JsonNode)Name,
            "skincolor" => Palette.Skin.Colour(numbers["skincolor"]).ToString(),
            var name when name.StartsWith("answer") => answers[name[^2] - '1'],
            var name when name.Contains("color") => Palette.Main.Colour(numbers[name]).ToString(),
            var name => numbers.GetValueOrDefault(name, attribute.Start.Int),
        })];
    }

    static (string Key, int Number, JsonNode Value) Line(string part, int number, int colour) =>
        ($"morloLineV3_{part}_", number, Palette.Main.Outline(Palette.Main.Colour(colour)).ToString());

    static JsonObject Moved(int size = 100) => new() { ["x"] = 0, ["y"] = 0, ["angle"] = 0, ["size"] = size };

    static JsonObject Adjusted(int size)
    {
        var record = Moved(size);
        (record["width"], record["height"], record["flipX"], record["flipY"]) = (100, 100, false, false);
        return record;
    }

    static JsonObject Sides(Func<int, JsonObject> record, int size) => new() { ["both"] = record(size), ["left"] = record(100), ["right"] = record(100) };

    // ---- pictures ----

    static byte[] Card()
    {
        var numbers = Numbers(Everyday);
        var (_, figure) = PresetFigure.Draw([Name, .. Presets.Record.Skip(1).Select(r => (Value)numbers[r.Attribute.Name])]);
        return (PresetCards.Ground(0) + PresetCards.Portrait(figure)).Png(184, 280, 2);
    }

    const int HatSide = 1280, HatWidth = 1200, HatHeight = 720;
    const uint HatMain = 0x724FC6, HatLine = 0x251E5B, HatSecond = 0xFFDE72;

    /// <summary>A beret with a star, in the middle of its picture and in just three colours, so that it takes a hat's colours well.</summary>
    static byte[] Hat()
    {
        static SKColor Colour(uint rgb) => new(0xFF000000 | rgb);
        static Drawing Piece(string outline, uint fill) => Fill(outline, Colour(fill)) + Kit.Line(outline, Colour(HatLine), 16);

        return Drawing.Stack(
            Piece("M620 400C610 330 640 288 680 288C715 300 680 350 690 400Z", HatMain),
            Piece("M170 900C90 870 48 800 48 730C48 520 330 370 660 370C980 370 1232 540 1232 740C1232 810 1190 870 1120 900Z", HatMain),
            Piece("M170 880Q645 730 1120 880L1105 992Q645 850 185 992Z", HatSecond),
            Sparkle(120, Colour(HatSecond)).At(930, 620)).Png(HatSide, HatSide, 1);
    }

    // ---- the share code ----

    static string Code()
    {
        const int HatCategory = 18;
        var box = FeatureTables.GFI_BOXES[HatCategory];
        var style = new JsonObject
        {
            ["cat"] = HatCategory, ["x"] = 0, ["y"] = 0, ["size"] = 100, ["angle"] = 0,
            ["fit"] = Math.Min(box.Width / HatWidth, box.Height / HatHeight), ["cx"] = box.X + box.Width / 2, ["cy"] = box.Y + box.Height / 2,
            ["nativeValue"] = Numbers(Festive)["hat"], ["follow"] = true, ["anchors"] = new JsonArray(HatMain, HatLine, HatSecond),
        };
        (string Key, int Number, JsonNode Value)[] more = [Line("hat", 17, 112), ("morloOtherAdjustV1_other_", 34, Sides(Adjusted, 100))];

        return ShareCodeWriter.Write(
            Attributes(Festive),
            [.. settings.Concat(more).OrderBy(s => s.Number).Select(s => (s.Number, s.Value))],
            new() { ["cat"] = HatCategory, ["name"] = "quennolt's beret with a star.png", ["format"] = "PNG", ["w"] = HatSide, ["h"] = HatSide },
            Hat(),
            new() { ["category"] = $"{HatCategory}", ["index"] = 0, ["asset"] = 0, ["style"] = style });
    }
}
