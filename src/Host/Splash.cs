using System.Globalization;
using Plumiver.Engine;

namespace Plumiver.Host;

/// <summary>
/// The opening: a film over the window while the game gets its title screen up behind it. It waits a moment
/// for the game to load, plays, and fades; it is gone after five seconds.
/// </summary>
sealed class Splash(SplashPlayer player, Action startVoice) : IDisposable
{
    enum SplashStage { Lead, Play, Fade, Done }

    const double LeadLongest = 1.2, PlayLength = 3.65, FadeLength = 0.3, SplashLongest = 5;
    const int SettledTitleFrames = 3;

    /// <summary>Then the name is written, the stars are gone, and nothing moves until the end.</summary>
    const double FilmMoves = 1.7;

    // a frame that takes longer than two at sixty a second is a stutter
    const double LongFrame = 0.0335;

    double splashStartAt = -1, playStartAt, fadeStartAt;
    SplashStage splashStage;

    int titleUpFrames, playLongFrames;
    double playWorst;

    public bool Done => splashStage == SplashStage.Done;

    /// <summary>The film covers the game with a still picture, so frames may take a little longer.</summary>
    public bool AtRest { get; private set; }

    /// <summary>The game can be seen, if only faintly.</summary>
    public bool Fading => splashStage >= SplashStage.Fade;

    /// <summary>Moves on. Answers whether the game must wait, so that nobody misses the title's entrance.</summary>
    public bool Update(double now, double frameTime, bool titleIsUp, Gpu gpu)
    {
        // the time that the game's data took to load is not the film's
        if (splashStartAt < 0) splashStartAt = now;
        titleUpFrames = titleIsUp ? titleUpFrames + 1 : 0;

        double age = now - splashStartAt;
        bool late = age >= SplashLongest - FadeLength || player.Failed;
        switch (splashStage)
        {
            case SplashStage.Lead when late:
                Play(now);
                Fade(now);
                break;
            case SplashStage.Lead when player.Ready && (age >= LeadLongest || titleUpFrames >= SettledTitleFrames):
                Play(now);
                break;
            case SplashStage.Play when late || now - playStartAt >= PlayLength:
                Fade(now);
                break;
            case SplashStage.Fade when now - fadeStartAt >= FadeLength:
                splashStage = SplashStage.Done;
                return false;
        }

        AtRest = splashStage == SplashStage.Play && now - playStartAt >= FilmMoves;
        if (splashStage > SplashStage.Lead && now - playStartAt > 0.05)
        {
            if (frameTime > LongFrame) playLongFrames++;
            playWorst = Math.Max(playWorst, frameTime);
        }
        player.Show(splashStage == SplashStage.Lead ? 0 : now - playStartAt, gpu);
        return titleIsUp && !Fading;
    }

    void Play(double now)
    {
        playStartAt = now;
        splashStage = SplashStage.Play;
        startVoice();
    }

    void Fade(double now)
    {
        fadeStartAt = now;
        splashStage = SplashStage.Fade;
    }

    public void Draw(Overlay overlay, double now) =>
        player.Draw(overlay, Fading ? (float)Math.Clamp(1 - (now - fadeStartAt) / FadeLength, 0, 1) : 1);

    /// <summary>How it went, for the report file.</summary>
    public string Report(double now, bool titleIsUp) => string.Create(CultureInfo.InvariantCulture,
        $"[splash] lead {playStartAt - splashStartAt:F2} play {fadeStartAt - playStartAt:F2} total {now - splashStartAt:F2} " +
        $"title up {titleIsUp} frames over 33 ms while playing {playLongFrames} worst {playWorst * 1000:F0}ms " +
        $"started at {splashStartAt:F2}");

    public void Dispose() => player.Dispose();
}
