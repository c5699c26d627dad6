/*
 * Draws the figure in many variants and writes them as labelled PNG grids. The public Write
 * filters the requested sheet names and hands each to the private Write, whose switch chooses the
 * cells and the grid's measures; names without a case of their own are part categories and go to
 * Parts. A name may carry options after colons: numbers in the second field, worn parts in the
 * third. Every sheet ends in Grid, which paints the rows in parallel into one bitmap and then
 * saves it.
 */
using SkiaSharp;

namespace Plumiver.Content;

/// <summary>Contact sheets of the figure, for people to look at: the cast, their faces, every part, every pose.</summary>
sealed class FigureSheets
{
    readonly Figure figure = Figure.Shared;
    /// <summary>
    /// Grid steps through these by one per column and two per row, so with six colours no cell
    /// shares its ground with a neighbour, not even a diagonal one.
    /// </summary>
    static readonly SKColor[] grounds =
    [
        .. new[] { "#fdeee6", "#e9f3ee", "#efebfa", "#fdf3da", "#e6f0fa", "#fbe9ef" }.Select(SKColor.Parse),
    ];
    /// <summary>
    /// The first colour goes to the main layer or the hair, the second to the second layer or the
    /// streak. Sheets pick a pair by remainder, so the list can grow freely.
    /// </summary>
    static readonly (string, string)[] hues =
    [
        ("ffd2a6", "#fff7d2"), ("#98ceff", "#ffffff"), ("#ffa6db", "#fff5af"), ("#a9d9ad", "#fff7d2"), ("#aaa3ff", "#ffd0e2"),
        ("#fa7d73", "#fff7d2"),
    ];

    /// <summary>The faces that the skit maker offers: eyes (0: one's own), eyebrows, mouth, blush.</summary>
    static readonly int[][] faces =
    [
        [0, 0, 0, 0], [0, 1, 53, 0], [0, 5, 2, 0], [0, 1, 69, 7], [0, 4, 40, 0], [37, 1, 53, 0], [34, 1, 3, 0], [35, 5, 2, 0],
        [38, 1, 55, 0], [38, 5, 69, 7], [39, 6, 13, 0], [40, 5, 54, 0], [41, 1, 52, 0],
        [42, 5, 13, 0], [42, 5, 56, 0], [43, 1, 2, 0], [46, 5, 57, 0], [47, 1, 55, 0], [50, 1, 51, 0], [53, 3, 12, 0], [55, 3, 61, 0],
        [56, 4, 70, 0], [57, 3, 13, 0], [59, 7, 4, 0], [52, 2, 54, 0],
    ];

    /// <summary>Categories that are judged on the head alone.</summary>
    static readonly string[] onHead =
    [
        "fronthair", "rearhair", "eyes", "pupil", "eyebrows", "mouth", "blush", "glasses", "accessory", "headskin", "wink",
    ];

    /// <summary>
    /// Parts looks here first when it chooses a grid, and clears the hair of the model for these
    /// categories.
    /// </summary>
    static readonly string[] onBody = ["shirt", "sleeves", "pants", "belt", "shoe", "glove", "scarf"];

    /// <summary>
    /// These are the columns of the "skirts" sheet and each entry of skirts is a row. The names
    /// must occur among the figure's still names, since Posed turns a name's index into a frame.
    /// </summary>
    static readonly string[] skirtStills = "rest walk run leap lunge march bow crouch sit kneel floor hug-knees".Split(' ');
    static readonly string[] skirts =
    [
        "shirt 11 ffffff, pants 3, shoe 2", "pants 10 5478e0, weapon 27", "shirt 14 ffa6db, pants 1", "shirt 26 aaa3ff, pants 1, weapon 25",
        "shirt 22 faa24b, shield 1", "shirt 60 40bf8a, pants 1", "shirt 80 fa5959, pants 1, weapon 115", "pants 33 30aaee, weapon 166",
        "shirt 99 ffde72 434343, pants 48, weapon 83", "shirt 93 5478e0, pants 42, weapon 68",
    ];

    /// <summary>
    /// The "joints" sheet has its 5 columns written out, so a row holds one outfit only while this
    /// list has five names.
    /// </summary>
    static readonly string[] jointStills = ["rest", "on-hip", "peace", "run", "sit"];
    static readonly string[] jackets =
    [
        "shirt 71 4c97d9 434343, sleeves 31 4c97d9, shoe 2, fronthair 0, rearhair 0", "shirt 3 ffde72, sleeves 3 ffde72, pants 4 5478e0",
    ];

    /// <summary>
    /// Writes the sheets into a folder: all, or those whose names are given. "hat:3,7" draws two hats larger,
    /// "stills:1,12:shirt 14, hat 2" two stances and what is worn in them.
    /// </summary>
    public void Write(string folder, params string[] wanted)
    {
        Directory.CreateDirectory(folder);
        string[] all =
        [
            "cast", "mixed", "heads", "faces", "feelings", "stills", "skirts", "joints", "things", "animations", "mannequin", "portraits",
            .. Wardrobe.LastFrames.Keys,
        ];
        // Only the text before the first colon is checked, and unknown names are passed over
        // silently. FileName drops the options except for stills and animations, so "hat" and
        // "hat:3,7" write to the same file, while "stills:12,14" becomes figure-stills-12.png.
        foreach (var name in wanted.Length == 0 ? all : wanted.Where(w => all.Contains(w.Split(':')[0])))
            Write(Path.Combine(folder, $"figure-{FileName(name)}.png"), name);
    }

    /// <summary>Stances fill many sheets, so each is called after its first.</summary>
    static string FileName(string sheet) =>
        sheet.Split(':') is [var category and ("stills" or "animations"), _, ..] ? $"{category}-{Chosen(sheet)[0]}" : sheet.Split(':')[0];

    /// <summary>The ready-made characters of a list, as the game dresses them: as many sheets as they need.</summary>
    public static void Portraits(string folder, string list)
    {
        const int OnSheet = 48;
        Directory.CreateDirectory(folder);
        // Each sheet is named after the key of its first character; 48 to a sheet in 12 columns
        // makes four rows.
        foreach (var sheet in Presets.Read(File.ReadAllText(list)).Chunk(OnSheet))
        {
            Grid(Path.Combine(folder, $"presets-{sheet[0].Key}.png"), 12, 220, 375, 1,
                [.. sheet.Select(p => ($"{p.Key} {p.Value[0]}", PresetFigure.Draw(p.Value).Figure))], 30);
        }
    }

    void Write(string path, string name)
    {
        // Plain names are matched exactly, while the cases with a guard take names with options.
        // For "things" and "heads" one case serves both forms.
        switch (name)
        {
            case "cast":
                Grid(path, 6, 262, 408, 2, [.. Cast.All.Select(o => (o.Name, figure.Dressed(o.Name)))], 34);
                break;
            // Shows the heads of the cast; the table called faces is drawn by "feelings".
            case "faces":
                Grid(path, 4, 196, 196, 3, [.. Cast.All.Select(o => (o.Name, new Dressed(o).DrawHead(figure.Rig)))], 38);
                break;
            case "mixed":
                // The seeds are fixed at 1 to 24, so repeated runs show the same mixtures and
                // sheets can be compared.
                Grid(path, 8, 250, 400, 1.5f,
                    [.. Enumerable.Range(1, 24).Select(n => Mixed(new Random(n)))
                        .Select(o => (o.Name, new Dressed(o, figure.StillNames.IndexOf(o.Stance) + 1).Draw(figure.Rig)))],
                    34);
                break;
            case "mannequin":
                var doll = figure.Mannequin;
                Grid(path, 20, 190, 330, 0.7f, [.. doll.Frames.Keys.Select(n => ($"{n}", Dressed.Plain(doll, n)))], 40);
                break;
            case "portraits":
                Grid(path, 2, 100, 90, 4, [("girl", Dressed.Plain(figure.Portraits, 1)), ("boy", Dressed.Plain(figure.Portraits, 2))], 50);
                break;
            case "feelings":
                // Eyes given as 0 in the table are drawn as eyes 1 here. The labels count from 1,
                // so they are one more than the index in faces.
                Grid(path, 9, 200, 200, 1.6f,
                    [.. faces.Select((f, i) => ($"{i + 1}",
                        new Dressed(Cast.Girl.With($"ahoge 0, eyes {Math.Max(1, f[0])}, eyebrows {f[1]}, mouth {f[2]}, blush {f[3]}"))
                            .DrawHead(figure.Rig)))],
                    44);
                break;
            case "stills":
                // Odd stills are worn by the second of the cast and even ones by the first.
                Grid(path, 20, 230, 370, 0.7f,
                    [.. Enumerable.Range(1, Figure.Stills).Select(n => ($"{n}", new Dressed(Cast.All[n % 2], n).Draw(figure.Rig)))], 40);
                break;
            case var some when some.StartsWith("stills:"):
                int[] stills = Chosen(some);
                // Up to 12 stances are drawn large, more of them small. A frame beyond the named
                // stills borrows the last name for its label, so any frame of the rig can be asked
                // for.
                Grid(path, stills.Length > 12 ? 11 : 6, 230, 350, stills.Length > 12 ? 0.8f : 2.2f,
                    [.. stills.Select(n => ($"{n} {figure.StillNames[Math.Min(n, figure.StillNames.Count) - 1]}", Model(some, n)))], 26);
                break;
            case var some when some.StartsWith("animations:"):
                // Moments yields its five frames animation by animation, so chunks of five put
                // animation n at index n - 1. Both fives must stay equal.
                var moments = figure.Moments(5).Chunk(5).ToArray();
                Grid(path, 20, 190, 350, 0.53f,
                    [.. Chosen(some).SelectMany(n => moments[n - 1]).Select(m => (m.Name, Model(some, m.Frame)))], 26);
                break;
            case var some when some.StartsWith("things"):
                int[] things = some.Contains(':') ? Chosen(some) : [.. Wardrobe.Frames("weapon")];
                Grid(path, 11, 120, 240, 1.2f, [.. things.Select(n => ($"{n}", Thing(n)))], 96);
                break;
            case "skirts":
                Grid(path, skirtStills.Length, 170, 190, 1.05f,
                    [.. skirts.SelectMany(worn => skirtStills.Select(still => Posed(worn, still)))], 26);
                break;
            case "joints":
                Grid(path, 5, 130, 330, 2.6f, [.. jackets.SelectMany(worn => jointStills.Select(still => Posed(worn, still)))], 16);
                break;
            case var some when some.Split(':')[0] == "heads":
                // Outfits are divided by semicolons because commas already divide the parts within
                // one. The empty field in "heads::" puts the clothes third, where Model looks for
                // them.
                var outfits = some.Split(':').ElementAtOrDefault(1) ?? "fronthair 210, hat 4;ponytail 4, hat 27;rearhair 19;hat 17";
                Grid(path, 8, 240, 370, 1.3f, [.. outfits.Split(';').Select(w => (w, Model($"heads::ahoge 0, {w}", 1)))], 30);
                break;
            case "animations":
                // Four moments belong to each animation, so i / 4 % 2 changes the wearer from one
                // animation to the next and not within one.
                Grid(path, 20, 230, 370, 0.7f,
                    [.. figure.Moments(4).Select((m, i) => (m.Name, new Dressed(Cast.All[i / 4 % 2], m.Frame).Draw(figure.Rig)))], 40);
                break;
            default:
                Parts(path, name.Split(':'));
                break;
        }
    }

    /// <summary>
    /// Reads the field after the first colon, which must be there: "stills:1,12:hat 2" passes on "1
    /// 12".
    /// </summary>
    static int[] Chosen(string sheet) => Wardrobe.Numbers(sheet.Split(':')[1].Replace(',', ' '));

    /// <summary>The girl on a frame of the rig, in what the sheet's name asks for; armed where the game would arm her.</summary>
    Drawing Model(string sheet, int frame)
    {
        string worn = sheet.Split(':').ElementAtOrDefault(2) ?? "ahoge 0";
        // The armed test goes by stance, so the rig's frame is converted first. The sword stands
        // before the requested clothes in the list.
        string sword = Poses.Armed(Figure.StanceOf(frame)) ? "weapon 1 98ceff, " : "";
        return new Dressed(Cast.Girl.With($"backhair 0, {sword}{worn}"), frame).Draw(figure.Rig);
    }

    /// <summary>A held thing by itself.</summary>
    Drawing Thing(int frame)
    {
        var (part, (main, second)) = (figure.Find($"weapon/{frame}")!, hues[frame % hues.Length]);
        return new(part.Bounds, canvas =>
        {
            // Only c1 and c3 get a colour from the pair; the other layers are drawn with null.
            foreach (var layer in part.Layers)
                layer.Draw(canvas, layer.Id switch { "c1" => SKColor.Parse(main), "c3" => SKColor.Parse(second), _ => null });
        });
    }

    (string, Drawing) Posed(string worn, string still) =>
        (still, new Dressed(Cast.Boy.With($"belt 0, scarf 0, {worn}"), figure.StillNames.IndexOf(still) + 1).Draw(figure.Rig));

    /// <summary>Somebody in whatever comes to hand, to see what goes together.</summary>
    Outfit Mixed(Random random)
    {
        // The upper bound of Next is exclusive, so the first entry of the palette and the last are
        // never picked.
        string Colour() => Palette.Main.Colour(random.Next(1, Palette.Main.Count - 1)).ToString()[2..];
        var boy = random.Next(2) == 0;
        // The query runs only when string.Join reads it below, after the skin and the other
        // colours are drawn. Any random call added, removed or moved changes the mixtures of all
        // seeds, and reading the query twice would give two different outfits. Probability 1
        // always passes and 0 never does, as NextDouble stays below 1. For front and rear hair,
        // frames above 200 go to boys and the rest to girls.
        var worn = from part in new (string Category, double Probability)[]
            {
                ("chin", 1), ("fronthair", 1), ("rearhair", 1), ("backhair", boy ? 0 : 0.5), ("ponytail", boy ? 0 : 0.3), ("ahoge", 0.3),
                ("eyes", 1), ("pupil", 1), ("eyebrows", 1), ("mouth", 1), ("blush", 0.6),
                ("shirt", 1), ("sleeves", 0.8), ("pants", 1), ("belt", 0.3), ("shoe", 1), ("glove", 0.3), ("scarf", 0.3), ("cape", 0.15),
                ("hat", 0.3), ("glasses", 0.15), ("accessory", 0.2), ("other", 0.2), ("wings", 0.1), ("tail", 0.1), ("weapon", 0.3),
            }
                   where random.NextDouble() < part.Probability
                   let frames = part.Category == "chin"
                ? [1, 2, 3, 4, 5]
                : Wardrobe.Frames(part.Category).Where(f => part.Category is not ("fronthair" or "rearhair") || f > 200 == boy)
                    .Where(f => part.Category != "eyes" || f < 31).ToArray()
                   select $"{part.Category} {frames[random.Next(frames.Length)]} {Colour()} {Colour()}";
        var skin = Palette.Skin.Colour(random.Next(1, 18)).ToString()[2..];
        var stills = figure.StillNames;
        return new($"{random.Next(1000)}", Colour(), skin, Colour(), Colour(), string.Join(", ", worn))
        {
            Tips = random.Next(3) == 0 ? Colour() : null, Streak = random.Next(3) == 0 ? Colour() : null,
            Stance = stills[random.Next(stills.Count)]
        };
    }

    /// <summary>The frames of a category, worn.</summary>
    void Parts(string path, string[] wanted)
    {
        var (category, large) = (wanted[0], wanted.Length > 1);
        var onTop = category is "hat" or "other";
        // Hats and the like count as head parts too, so the choice of grid below must ask for
        // onTop before head.
        var head = onTop || onHead.Contains(category);
        int[] frames = large ? Wardrobe.Numbers(wanted[1].Replace(',', ' ')) : [.. Wardrobe.Frames(category)];
        var cells = frames.Select((frame, i) =>
        {
            var (main, second) = hues[i % hues.Length];
            // Hair is shown on the sex it belongs to, which its frame number decides.
            var doll = frame >= PartCategory.FirstBoysHair && category.Contains("hair") ? Cast.Boy : Cast.Girl;
            // Hair takes its colour from the model, so the hue is set there; every fourth cell
            // also gets a streak.
            if (category.Contains("hair") || category is "ahoge" or "ponytail")
                doll = doll with { Hair = main, Streak = i % 4 == 3 ? second : null };
            if (category != "ahoge") doll = doll.With("ahoge 0");
            // Hair is set to 0 so that it doesn't hide the clothes. The model gets pants unless
            // pants are what is shown, and then shoes instead.
            if (onBody.Contains(category))
                doll = doll.With("backhair 0, rearhair 0, fronthair 0" + (category == "pants" ? ", shoe 1" : ", pants 1 6c71a4"));
            if (category is "scarf" or "sleeves") doll = doll.With("shirt 8 ffffff ffffff");
            if (category is "rearhair" or "ponytail" or "cape" or "wings" or "tail" or "weapon" or "shield") doll = doll.With("backhair 0");
            if (category is "backhair") doll = doll with { Stance = "rest" };
            // The part on show is put on after all the settings above. Frames of headskin are
            // asked for under the name "chin".
            var worn = new Dressed(doll.With($"{(category == "headskin" ? "chin" : category)} {frame} {main} {second}"));
            return ($"{frame}", head ? worn.DrawHead(figure.Rig) : worn.Draw(figure.Rig));
        });
        // Few chosen frames get fewer columns, many get more, and a whole category gets the most
        // at a smaller scale.
        if (onBody.Contains(category))
            Grid(path, large && frames.Length <= 12 ? 6 : large ? 10 : 17, 110, 196, large ? 3.2f : 1.9f, [.. cells], 24);
        else if (onTop) Grid(path, large ? 7 : 13, 270, 280, large ? 1.2f : 0.8f, [.. cells], 56);
        else if (head) Grid(path, large ? 7 : 13, 220, 250, large ? 1.6f : 1f, [.. cells], 76);
        else Grid(path, large && frames.Length <= 10 ? 5 : large ? 9 : 14, 270, 400, large ? 2 : 1, [.. cells], 30);
    }

    /// <summary>Lays drawings out in rows, each on its own ground, standing at the bottom.</summary>
    static void Grid(string path, int columns, int width, int height, float scale, (string Name, Drawing Drawing)[] cells, int foot)
    {
        // Rounds up: 25 cells in 9 columns make 33 / 9 = 3 rows. The columns are then cut to the
        // number of cells, so a short single row leaves no empty space at its right.
        var rows = (cells.Length + columns - 1) / columns;
        columns = Math.Min(columns, cells.Length);
        using var bitmap = new SKBitmap((int)(columns * width * scale), (int)(rows * height * scale));
        // Each row paints only its own strip of the bitmap, so no lock is needed there, but the
        // drawings are painted from several threads at once and mustn't rely on an order.
        Parallel.For(0, rows, row =>
        {
            using var pixmap = bitmap.PeekPixels();
            using var strip = new SKBitmap();
            // The difference of two truncated edges lets strips meet without gap or overlap. At
            // height 196 and scale 1.9 the edges 0, 372, 744, 1117 give strips of 372, 372 and 373
            // pixels.
            var tall = (int)((row + 1) * height * scale) - (int)(row * height * scale);
            // The strip uses the bitmap's own memory, starting at this row, so painting needs no
            // copy back. The bitmap has to outlive it, which holds because Parallel.For returns
            // only when all rows are done.
            strip.InstallPixels(new SKImageInfo(bitmap.Width, tall, bitmap.ColorType, bitmap.AlphaType),
                pixmap.GetPixels(0, (int)(row * height * scale)), pixmap.RowBytes);
            using var canvas = new SKCanvas(strip);
            canvas.Clear(SKColor.Parse("#f9f5ef"));
            // From here on, measures are in unscaled cell units and y starts at 0 in each row.
            canvas.Scale(scale);
            using var paint = new SKPaint { IsAntialias = true };
            using var font = new SKFont(Fonts.Face(Fonts.All[0].Files[0]), 10);
            for (var column = 0; column < columns && row * columns + column < cells.Length; column++)
            {
                var (name, drawing) = cells[row * columns + column];
                paint.Color = grounds[(row * 2 + column) % grounds.Length];
                canvas.DrawRoundRect(column * width + 4, 4, width - 8, height - 8, 14, 14, paint);
                paint.Color = SKColor.Parse("#7a5666");
                canvas.DrawText(name, column * width + width / 2, height - 10, SKTextAlign.Center, font, paint);
                canvas.Save();
                // Keeps large drawings out of the neighbouring cells; Restore lifts the clip and
                // the shift before the next column.
                canvas.ClipRect(SKRect.Create(column * width, 0, width, height));
                // Puts the drawing's 0,0 a little left of the middle and foot units above the
                // bottom. In the second column of "cast" that is 262 + 131 - 4 = 389 across and
                // 408 - 34 = 374 down.
                canvas.Translate(column * width + width / 2 - 4, height - foot);
                drawing.Paint(canvas);
                canvas.Restore();
            }
        });
        // An existing sheet of the same name is overwritten.
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 90);
    }
}
