/*
 * Builds the three files of one built-in character from two short texts of number pairs, and lends
 * its figure to two card photos. Write turns Everyday into JSON and a PNG card, and Festive into a
 * share code. Numbers parses a look; from it Attributes makes the stored values, and Figure the
 * row that PresetFigure draws. The beret comes from Hat, and HatFit places it alike in the photo
 * and in the share code.
 */
using System.Buffers.Text;
using System.IO.Compression;
using System.Numerics;
using System.Text.Json.Nodes;
using SkiaSharp;
using static Plumiver.Content.Kit;
using Value = Plumiver.Player.Value;
namespace Plumiver.Content;

/// <summary>
/// Writes the files of the built-in character: its values, its card's picture, and a share code of it in other clothes.
/// <code>dotnet run --project content -- built-in src/Tables/Character/BuiltIn</code>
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

    /// <summary>
    /// Numbers reads from left to right and the last pair wins, so shirt=44 here replaces shirt=3
    /// while sleeves=3 stays. The leading space keeps the first new pair apart from Everyday's last
    /// one.
    /// </summary>
    const string Festive = Everyday + " stance=2 bg=2 mouth=4 shirt=44 shirtcolor=112 shirtcoloralt=93 sleevescolor=112 hat=1 hatcolor=112 hatcoloralt=93";

    /// <summary>
    /// The last but one character of an attribute's name picks the entry: a '3' there gives index
    /// 2, "Paper boats".
    /// </summary>
    static readonly string[] answers = ["", "", "Paper boats", "Blunt pencils", "Plum cake", "", "A story without an end", "Draw it again!"];

    /// <summary>Its outlines and adjustments.</summary>
    static readonly (string Key, JsonNode Value)[] settings =
    [
        ("morloBrowTransformV1_", Moved()),
        ("morloBrowSidesV1_", new JsonObject { ["left"] = Moved(), ["right"] = Moved() }),
        Line("hair", 55), Line("eyes", 112), Line("pupil", 45), Line("glasses", 109), Line("accessory", 93),
        Line("eyebrows", 55), Line("mouth", 18), Line("shirt", 5), Line("pants", 109), Line("tail", 55),
        ("morloFaceAdjustV1_mouth_", Sides(Adjusted, 100)),
        ("morloFaceAdjustV1_eyes_", Sides(Moved, 103)),
        ("morloHairAdjustV1_rearhair_", Sides(Adjusted, 100)),
        ("morloHairAdjustV1_fronthair_", Sides(Adjusted, 100)),
        ("morloHairAdjustV1_ponytail_", Sides(Moved, 105)),
        ("morloHairAdjustV1_ahoge_", Sides(Moved, 110)),
        ("morloOtherAdjustV1_hat_", Sides(Adjusted, 100)),
        ("morloOtherAdjustV1_scarf_", Sides(Adjusted, 100)),
        ("morloOtherAdjustV1_tail_", Sides(Adjusted, 105)),
        ("morloFaceAdjustV1_asset15_0_", Sides(Adjusted, 100)),
    ];

    public static void Write(string folder)
    {
        string Named(string ending) => Path.Combine(folder, $"{Name}.{ending}");

        var data = new JsonArray(Attributes(Everyday), Record(settings));
        File.WriteAllText(Named("json"), data.ToJsonString() + "\n");
        File.WriteAllBytes(Named("png"), Card());
        File.WriteAllText(Named("code"), Code() + "\n");
    }

    // ---- values ----

    static Dictionary<string, int> Numbers(string look)
    {
        const int White = 86;
        var numbers = Presets.Record.ToDictionary(r => r.Attribute.Name, r => r.Attribute.Name.Contains("color") ? White : 0);
        // Pairs need exactly one space or line break between them: an empty piece has no '=' and
        // would throw.
        foreach (string pair in look.Split([' ', '\n'])) numbers[pair[..pair.IndexOf('=')]] = int.Parse(pair[(pair.IndexOf('=') + 1)..]);
        return numbers;
    }

    /// <summary>All attributes as a slot holds them, in the order of their names.</summary>
    static JsonArray Attributes(string look)
    {
        var numbers = Numbers(look);
        // Only values are written, not names, so the ordinal sort decides which is which. The arm
        // for skincolor has to precede the one for "color", which would match it too and look in
        // the wrong palette.
        return [.. CharacterRecord.All.OrderBy(a => a.Name, StringComparer.Ordinal).Select(attribute => attribute.Name switch
        {
            "namex" => (JsonNode)Name,
            "skincolor" => Palette.Skin.Colour(numbers["skincolor"]).ToString(),
            var name when name.StartsWith("answer") => answers[name[^2] - '1'],
            var name when name.Contains("color") => Palette.Main.Colour(numbers[name]).ToString(),
            var name => numbers.GetValueOrDefault(name, attribute.Start.Int),
        })];
    }

    /// <summary>
    /// A JsonNode can have just one parent, and the static settings go into two documents. Without
    /// the clone the second use would throw.
    /// </summary>
    static JsonObject Record(IEnumerable<(string Key, JsonNode Value)> settings) =>
        new(settings.Select(s => KeyValuePair.Create(s.Key, (JsonNode?)s.Value.DeepClone())));

    static (string Key, JsonNode Value) Line(string part, int colour) =>
        ($"morloLineV3_{part}_", Palette.Main.Outline(Palette.Main.Colour(colour)).ToString());

    static JsonObject Moved(int size = 100) => new() { ["x"] = 0, ["y"] = 0, ["angle"] = 0, ["size"] = size };

    static JsonObject Adjusted(int size)
    {
        var record = Moved(size);
        (record["width"], record["height"], record["flipX"], record["flipY"]) = (100, 100, false, false);
        return record;
    }

    /// <summary>
    /// Takes a function and not a finished object, because each key needs a node of its own. Only
    /// "both" gets the size: Sides(Moved, 103) gives 103 there and 100 on the left and right.
    /// </summary>
    static JsonObject Sides(Func<int, JsonObject> record, int size) => new() { ["both"] = record(size), ["left"] = record(100), ["right"] = record(100) };

    // ---- pictures ----

    /// <summary>The photos on the two cards of the presets' first page.</summary>
    public static void AddTo(Movie movie)
    {
        const string Base = "gender=1 heightx=3 stance=1 shirt=1 pants=1";
        movie.Files["plumiver_base.png"] = () => Photo(Figure(Base, unpainted: true), "#E7DEFA");
        movie.Files["plumiver_quennolt.png"] = () => Photo(Figure(Festive + " hat=0") + WornHat(), "#FFF1CF");
    }

    static byte[] Photo(Drawing figure, string ground) =>
        (Fill("M0 0H92V140H0Z", SKColor.Parse(ground)) + figure.At(46, 116, 0.35f)).Png(276, 420, 3);

    static Drawing Figure(string look, bool unpainted = false)
    {
        var numbers = Numbers(look);
        // Draw matches the row to Presets.Record by position, so the name has to stand in the
        // place of the one column skipped, and the rest in the record's order.
        return PresetFigure.Draw([Name, .. Presets.Record.Skip(1).Select(r => (Value)numbers[r.Attribute.Name])], unpainted).Figure;
    }

    /// <summary>The game writes the name on the band.</summary>
    static byte[] Card() =>
        (PresetCards.Ground(0) + PresetCards.Portrait(Figure(Everyday)) + Round(4, 120, 84, 17, 7, SKColor.Parse("#8D2465"))).Png(184, 280, 2);

    /// <summary>
    /// The shapes in Hat reach from 48 to 1232 across and from 288 to 992 down; 8 more on each side
    /// makes 1200 by 720. Both spans have their middle at 640, half of HatSide.
    /// </summary>
    const int HatCategory = 18, HatSide = 1280, HatWidth = 1200, HatHeight = 720;
    const uint HatMain = 0x724FC6, HatLine = 0x251E5B, HatSecond = 0xFFDE72;

    /// <summary>A beret with a star, in the middle of its picture and in just three colours, so that it takes a hat's colours well.</summary>
    static Drawing Hat()
    {
        // SKColor reads the top byte as alpha, so without it the shapes would be fully
        // transparent.
        static SKColor Colour(uint rgb) => new(0xFF000000 | rgb);
        static Drawing Piece(string outline, uint fill) => Fill(outline, Colour(fill)) + Kit.Line(outline, Colour(HatLine), 16);

        return Drawing.Stack(
            Piece("M620 400C610 330 640 288 680 288C715 300 680 350 690 400Z", HatMain),
            Piece("M170 900C90 870 48 800 48 730C48 520 330 370 660 370C980 370 1232 540 1232 740C1232 810 1190 870 1120 900Z", HatMain),
            Piece("M170 880Q645 730 1120 880L1105 992Q645 850 185 992Z", HatSecond),
            Sparkle(120, Colour(HatSecond)).At(930, 620));
    }

    /// <summary>It fills the box of a hat, as a picture does that a player imports.</summary>
    static (double Scale, double CentreX, double CentreY) HatFit()
    {
        var box = PictureCategory.Of(HatCategory)!.DefaultBox!.Value;
        // The smaller ratio keeps the whole hat inside the box and its proportions as they are: a
        // box of 300 by 200 gives 0.25 from the width, not 0.28 from the height.
        return (Math.Min(box.Width / HatWidth, box.Height / HatHeight), box.X + box.Width / 2, box.Y + box.Height / 2);
    }

    /// <summary>Where the game puts it on the figure of the photo.</summary>
    static Drawing WornHat()
    {
        var (scale, x, y) = HatFit();
        var place = Matrix3x2.CreateScale((float)scale) * Matrix3x2.CreateTranslation((float)x, (float)y);

        var toFigure = Matrix3x2.Identity;
        // Has to be the stance in which the photo's figure is drawn, or the hat would miss its
        // place.
        var frame = Content.Figure.Shared.Rig.Frames[Numbers(Festive)["stance"]];
        foreach (string name in PictureCategory.Of(HatCategory)!.Points[0].Path)
        {
            var child = frame.First(placed => placed.Name == name);
            // With Matrix3x2 the left factor acts first, so each deeper part goes on the left and
            // the result leads from the innermost part out to the figure. Even the last name on
            // the path has to be a clip, as the loop enters it too.
            toFigure = child.Matrix * toFigure;
            frame = ((Clip)child.Thing).Frames[1];
        }
        // Moving the picture by half its side puts its middle at the origin, so that scaling
        // leaves it there and the shift brings it to the middle of the box; only then does
        // toFigure apply.
        return Dressed.Placed(Hat().At(-HatSide / 2, -HatSide / 2), place * toFigure);
    }

    // ---- the share code ----

    /// <summary>Of the kind that is packed JSON: it needs none of the game's code.</summary>
    static string Code()
    {
        const string Kind = "PV2";
        var (scale, x, y) = HatFit();
        var style = new JsonObject
        {
            ["cat"] = HatCategory, ["x"] = 0, ["y"] = 0, ["size"] = 100, ["angle"] = 0, ["fit"] = scale, ["cx"] = x, ["cy"] = y,
            ["nativeValue"] = Numbers(Festive)["hat"], ["follow"] = true, ["anchors"] = new JsonArray(HatMain, HatLine, HatSecond),
        };
        var hat = new JsonObject
        {
            ["cat"] = HatCategory, ["name"] = "quennolt's beret with a star.png", ["format"] = "PNG", ["w"] = HatSide, ["h"] = HatSide,
            ["png"] = Base64Url.EncodeToString(Hat().Png(HatSide, HatSide, 1)),
        };
        var character = new JsonObject
        {
            ["version"] = 1, ["native"] = Attributes(Festive), ["extra"] = Record([.. settings, Line("hat", 112)]), ["assets"] = new JsonArray(hat),
            ["assign"] = new JsonArray(new JsonObject { ["category"] = $"{HatCategory}", ["index"] = 0, ["asset"] = 0, ["style"] = style }),
            ["pose"] = null,
        };

        var packed = new MemoryStream();
        // The block has to end before the bytes are taken: only on disposal does the stream write
        // its last data and zlib's own checksum.
        using (var zlib = new ZLibStream(packed, CompressionLevel.SmallestSize, leaveOpen: true))
            zlib.Write(System.Text.Encoding.UTF8.GetBytes(character.ToJsonString()));
        byte[] bytes = packed.ToArray();
        // The checksum covers the packed bytes and is padded to eight hex digits. Base64Url text
        // can itself contain '-', so only the first two dashes separate the fields.
        return $"{Kind}-{Player.Adler32.Of(bytes).Value:x8}-{Base64Url.EncodeToString(bytes)}";
    }
}
