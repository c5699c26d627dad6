/*
 * Picks one thing to draw over the window in each frame: the loading screen until there is a game
 * or a failure, then a waiting notice, then the failure of the start, and otherwise the game's own
 * overlay. A dialog is drawn and asked for its button in the same call, so a press is acted on in
 * that frame. Drawing the loading screen also sets the flag that ContinueStart waits for when
 * someone watches.
 */
using Plumiver.Engine;

namespace Plumiver.Host;

/// <summary>What lies over the window: loading screen and notices, and under those what the game itself has there.</summary>
partial class GameHost
{
    static readonly Colour Pink = new(0.91f, 0.64f, 0.80f), Plum = new(0.18f, 0.12f, 0.21f);

    Texture? loadingSky;
    bool loadingSkyTried, loadingShown;
    float noticeScroll;

    void IApplication.DrawOverlay(Overlay overlay)
    {
        if (Loop.Shell.Mobile || Options.MobileUi != null) game?.HideFullScreenButton();

        // A notice raised during loading waits until this branch no longer applies. It then comes
        // before a failed start, whose dialog follows once the notice is dismissed.
        if (game == null && failure == null) DrawLoading(overlay, assets?.Status ?? "");
        else if (RuntimeNotice.Message is { } message)
        {
            string title = RuntimeNotice.IsError ? "Не удалось выполнить действие" : "Plumiver";
            // The disk is asked about first because EndsNext can hold at the same time, and the
            // label must say that closing now cuts the writing short.
            string button = awaitsDisk ? "Закрыть, не дожидаясь" : EndsNext ? "Закрыть игру" : "Понятно";
            if (DrawRuntimeDialog(overlay, title, message, button)) DismissNotice();
        }
        else if (failure != null)
        {
            if (DrawRuntimeDialog(overlay, "Не удалось запустить Plumiver", failure, "Закрыть игру")) Loop.Quit();
        }
        else game?.DrawOverlay(overlay);
    }

    void DrawLoading(Overlay overlay, string status)
    {
        float width = overlay.Width, height = overlay.Height, side = Math.Min(width, height);
        overlay.Fill(new(0, 0, width, height), Pink);
        if (Sky() is { } texture) overlay.Cover(texture, new(0, 0, width, height));

        // twelve dots; the brightest runs round once a second
        const int Dots = 12;
        float dot = Math.Max(4, 0.014f * side), radius = 0.055f * side, middle = 0.55f * height;
        // Adding Dots keeps head - i above zero, as % would give a negative age otherwise. With
        // head at 12, dot 0 has age 0 and full brightness, dot 11 has 1/11, and dot 1 has 11/11
        // and the faintest alpha, 0.18.
        int head = (int)(Loop.Now * Dots) % Dots + Dots;
        for (int i = 0; i < Dots; i++)
        {
            float age = (head - i) % Dots / (Dots - 1f), angle = MathF.Tau * i / Dots;
            var area = new Area(width / 2 + radius * MathF.Sin(angle) - dot / 2, middle - radius * MathF.Cos(angle) - dot / 2, dot, dot);
            overlay.Fill(area, Colour.White with { A = 1 - 0.82f * age });
        }

        var style = new Engine.LabelStyle(Math.Max(14, 0.035f * side), Colour.White, Bold: true, Align.Centre, Middle: true);
        overlay.Text(status.Length > 0 ? status : "Загрузка…", new(0, middle + radius + 2 * dot, width, 0.08f * side), style);
        loadingShown = true;
    }

    Texture? Sky()
    {
        if (loadingSkyTried) return loadingSky;
        // Set before the file is read, so a missing or unreadable picture is tried once and not in
        // every frame.
        loadingSkyTried = true;
        string path = Path.Combine(Loop.Shell.ProgramFolder, "LoadingSky.png");
        if (File.Exists(path) && Shell.Decode(File.ReadAllBytes(path)) is { } image)
            loadingSky = Keep(new Texture(Loop.Gpu, "loading sky", image.Width, image.Height, image.Pixels));
        return loadingSky;
    }

    /// <summary>A message over the darkened window. True when its button was pressed.</summary>
    bool DrawRuntimeDialog(Overlay overlay, string title, string message, string button)
    {
        // sizes are in points, so that the dialog can be read on any screen
        float point = Loop.Window.PixelsPerPoint, screenWidth = overlay.Width / point, screenHeight = overlay.Height / point;
        var body = new Engine.LabelStyle(16 * point, Colour.White);

        float width = Math.Max(1, Math.Min(screenWidth - 24, 680));
        // Measured 20 points narrower than the area it is drawn in, so the height errs towards
        // more lines.
        float text = overlay.Measure(message, (width - 52) * point, body) / point;
        // A text 60 points high gives 176, raised to 200; one of 300 gives 416. In a window 400
        // points high that is cut to 376, and the text scrolls.
        float height = Math.Min(Math.Max(text + 116, 200), screenHeight - 24);
        float left = (screenWidth - width) / 2, top = (screenHeight - height) / 2;

        overlay.Fill(new(0, 0, overlay.Width, overlay.Height), Colour.Black with { A = 0.55f });
        overlay.Fill(Inside(0, 0, width, height), Plum);
        overlay.Text(title, Inside(16, 12, width - 32, 30), new(19 * point, Colour.White, Bold: true));
        noticeScroll = overlay.ScrollText(message, Inside(16, 48, width - 32, height - 110), body, noticeScroll);

        if (!overlay.Button(button, Inside(16, height - 50, width - 32, 34), 16 * point)) return false;
        // The offset is shared by all dialogs, so the next one must start at its top.
        noticeScroll = 0;
        return true;

        // From points within the dialog to pixels of the window: with left at 170 and two pixels a
        // point, x = 16 becomes 372.
        Area Inside(float x, float y, float w, float h) => new((left + x) * point, (top + y) * point, w * point, h * point);
    }
}
