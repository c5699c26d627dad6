using System.Globalization;
using Plumiver.Engine;

namespace Plumiver.Host;

/// <summary>
/// The opening: a film over the window while the game gets its title screen up behind it. It waits a moment
/// for the game to load, plays, and fades; however slow the machine, it is gone after five seconds.
/// </summary>
sealed class Splash(SplashPlayer player, Action startVoice) : IDisposable
{
    enum Phase { Lead, Play, Fade, Done }

    const double LongestLead = 1.2, PlayLength = 3.65, FadeLength = 0.3, Longest = 5;
    const int TitleFrames = 3;

    // a frame that takes longer than two at sixty a second is a stutter
    const double LongFrame = 0.0335;

    double startedAt = -1, playedAt, fadedAt;
    Phase phase;
    int titleFrames, longFrames;
    double longestFrame;

    public bool Done => phase == Phase.Done;

    /// <summary>The game can be seen, if only faintly.</summary>
    public bool Fading => phase >= Phase.Fade;

    /// <summary>Moves on. Answers whether the game must wait, so that nobody misses the title's entrance.</summary>
    public bool Update(double now, double frameTime, bool titleIsUp, Gpu gpu)
    {
        // the time that the game's data took to load is not the film's
        if (startedAt < 0) startedAt = now;
        titleFrames = titleIsUp ? titleFrames + 1 : 0;

        double age = now - startedAt;
        bool late = age >= Longest - FadeLength || player.Failed;
        switch (phase)
        {
            case Phase.Lead when late:
                Play(now);
                Fade(now);
                break;
            case Phase.Lead when player.Ready && (age >= LongestLead || titleFrames >= TitleFrames):
                Play(now);
                break;
            case Phase.Play when late || now - playedAt >= PlayLength:
                Fade(now);
                break;
            case Phase.Fade when now - fadedAt >= FadeLength:
                phase = Phase.Done;
                return false;
        }

        if (phase > Phase.Lead && now - playedAt > 0.05)
        {
            if (frameTime > LongFrame) longFrames++;
            longestFrame = Math.Max(longestFrame, frameTime);
        }
        player.Show(phase == Phase.Lead ? 0 : now - playedAt, gpu);
        return titleIsUp && !Fading;
    }

    void Play(double now)
    {
        playedAt = now;
        phase = Phase.Play;
        startVoice();
    }

    void Fade(double now)
    {
        fadedAt = now;
        phase = Phase.Fade;
    }

    public void Draw(Overlay overlay, double now) =>
        player.Draw(overlay, Fading ? (float)Math.Clamp(1 - (now - fadedAt) / FadeLength, 0, 1) : 1);

    /// <summary>How it went, for the report file.</summary>
    public string Report(double now, bool titleIsUp) => string.Create(CultureInfo.InvariantCulture,
        $"[splash] lead {playedAt - startedAt:F2} play {fadedAt - playedAt:F2} total {now - startedAt:F2} title up {titleIsUp} " +
        $"frames over 33 ms while playing {longFrames} worst {longestFrame * 1000:F0}ms started at {startedAt:F2}");

    public void Dispose() => player.Dispose();
}
