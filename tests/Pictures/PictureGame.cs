using Plumiver.Game;
using Plumiver.Player;
using SkiaSharp;

namespace Plumiver.Tests;

/// <summary>Small picture files: a red disc with a dark line and a yellow band, on nothing.</summary>
static class SamplePictures
{
    public const uint Red = 0xD03040;

    public const string Svg = """
        <svg xmlns="http://www.w3.org/2000/svg" width="64" height="64">
          <circle cx="32" cy="32" r="28" fill="#D03040" stroke="#201020" stroke-width="4"/><path d="M10 42H54V48H10Z" fill="#FFDD55"/>
        </svg>
        """;

    public static byte[] Png(int side = 64) => Encode(side, SKEncodedImageFormat.Png);
    public static byte[] Jpeg(int side = 64) => Encode(side, SKEncodedImageFormat.Jpeg);

    /// <summary>Three planes without compression.</summary>
    public static byte[] Psd()
    {
        using var bitmap = Draw(64);
        var pixels = bitmap.Pixels;
        return
        [
            .. "8BPS"u8, 0, 1, 0, 0, 0, 0, 0, 0, 0, 3, 0, 0, 0, 64, 0, 0, 0, 64, 0, 8, 0, 3, .. new byte[14],
            .. pixels.Select(p => p.Red), .. pixels.Select(p => p.Green), .. pixels.Select(p => p.Blue),
        ];
    }

    static byte[] Encode(int side, SKEncodedImageFormat format)
    {
        using var bitmap = Draw(side);
        using var file = bitmap.Encode(format, 95);
        return file.ToArray();
    }

    static SKBitmap Draw(int side)
    {
        var bitmap = new SKBitmap(side, side);
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { IsAntialias = true, Color = new(0xFF201020) };
        canvas.Clear();
        canvas.Scale(side / 64f);
        canvas.DrawCircle(32, 32, 30, paint);
        paint.Color = new(0xFF000000 | Red);
        canvas.DrawCircle(32, 32, 26, paint);
        paint.Color = new(0xFFFFDD55);
        canvas.DrawRect(10, 42, 44, 6, paint);
        return bitmap;
    }
}

/// <summary>What a player does with own pictures.</summary>
static class PictureGame
{
    extension(TestGame game)
    {
        MainTimeline Timeline => (MainTimeline)Stage.Root!;
        public OwnPictures Pictures => game.Timeline.Features!.Pictures;
        public PictureLibrary Library => game.Timeline.Pictures;
        public string Said => game.Library.Status.Message;

        /// <summary>Opens the tab of a part, such as "hat".</summary>
        public void OpenTab(string part) => game.Tap($"rightbar.{PictureCategory.Named(part)!.Part!.Tab.ToString().ToLowerInvariant()}bt");

        public void OpenPicker(string part)
        {
            game.OpenTab(part);
            game.Tap($"custombox.{PictureCategory.Named(part)!.Stem}bt");
        }

        /// <summary>The button of that name in the panel, the grid or the header; a cell of the grid has the name of its picture.</summary>
        public Sprite Button(string name) =>
            new[] { (game.Pictures.Window.Window, name), (game.Pictures.Grid.Layer, "gchPNG_grid_" + name), (game.Pictures.Header.Bar, name) }
                .Where(place => place.Item1 is { visible: true }).Select(place => place.Item1!.getChildByName(place.Item2)).OfType<Sprite>()
                .FirstOrDefault() ?? throw new ArgumentException($"No button \"{name}\" can be seen");

        public void Act(string button) => game.TapOn(game.Button(button));

        public void TapOn(DisplayObject target)
        {
            var (x, y) = Middle(target);
            game.Tap(x, y);
        }

        /// <summary>Imports a file with the button that shows, and waits for the outcome.</summary>
        public void Import(byte[]? file = null, string name = "disc.png", string button = "import")
        {
            FileReference.NextPick = Path.Combine(Platform.Current.StorageDir, name);
            File.WriteAllBytes(FileReference.NextPick, file ?? SamplePictures.Png());
            game.Act(button);
            game.Await(() => !game.Library.Import.IsRunning);
            game.Step(2);
        }

        /// <summary>Gives a character a new picture without any panel.</summary>
        public Placement Wear(string part, int attach = 0, int slot = 1, int side = 64)
        {
            var category = PictureCategory.Named(part)!;
            var asset = game.Library.NewAsset(category.Number, "disc.png", "PNG", side, side, new(SamplePictures.Png(side)));
            game.Library.Add(asset);
            game.Await(() => game.Library.Decoded.Image(asset.Id) != null);
            game.Library.Assign(asset.Id, category.Number, PictureKeys.OnCharacter(slot, category.Number), attach);
            game.Step(2);
            return game.Library.At(slot, category.Points[attach])!.Value;
        }

        /// <summary>The sprite that shows the picture of a key, such as "char:1:18:0"; null when none does.</summary>
        public PictureSprite? Shown(string key) => game.Library.At(key) is { } placed ? game.Pictures.Painter.SpriteOf(placed) : null;

        /// <summary>The colour in the middle of that picture, as it shows.</summary>
        public uint ColourOf(string key)
        {
            var tint = ((Bitmap)game.Shown(key)!.getChildAt(0)).bitmapData!;
            return tint.getPixel(tint.W / 2, tint.H / 2);
        }

        /// <summary>How often some steps have changed what the stage shows.</summary>
        public long ChangesWhileResting()
        {
            game.Step(48);
            long before = Stage.Changes;
            game.Step(24);
            return Stage.Changes - before;
        }
    }

    public static (double X, double Y) Middle(DisplayObject target)
    {
        var bounds = target.getBounds(target.stage);
        return (bounds.x + bounds.width / 2, bounds.y + bounds.height / 2);
    }

    /// <summary>Equal but for what compression and recolouring leave.</summary>
    public static void AssertNear(uint expected, uint colour) =>
        Assert.True(((int[])[0, 8, 16]).All(shift => Math.Abs((int)(expected >> shift & 255) - (int)(colour >> shift & 255)) <= 12),
            $"{colour:X6} is not {expected:X6}");
}
