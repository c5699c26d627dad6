/*
 * Builds the art, texts and hit boxes of two note games as two GameArt values: Rhythm, with five
 * tracks running across, and Lanes, with six running down. Small helpers draw a ring, track, note
 * or key for a number counted from 1, which also picks the colour at that number less one. The
 * fields then place these parts from back to front under numbered or lettered names. Nothing here
 * moves a note or judges a tap: the notes only wait outside the stage, with three nested hit boxes
 * to grade their distance.
 */
using static Plumiver.Content.GameKit;
using static Plumiver.Content.Kit;
using static Plumiver.Content.Motion;
namespace Plumiver.Content;

/// <summary>The two games of notes. The sizes of the notes' zones decide how exact a tap must be.</summary>
static class NoteFields
{
    static Drawing Perfect => Shout("Perfect!", 22, Gold);
    static Drawing Good => Shout("Good", 22, Sky);
    static Drawing Miss => Shout("Miss", 22, Red);

    // ---- rhythm: five tracks from left to right ----------------------------------------------------------------

    const int Tracks = 5;
    /// <summary>
    /// Track 1 lies at 124 and track 5 at 444. Tracks, rings and notes all take their height from
    /// here, so they stay in line.
    /// </summary>
    static float TrackY(int n) => 44 + 80 * n;

    static Drawing Ring(int n) => Disc(0, 0, 29, Night) + Disc(0, 0, 29, White, 8) + Disc(0, 0, 29, Rainbow[n - 1], 5);

    static Drawing Track(int n) =>
        Round(-36, -31, 673, 62, 31, Rainbow[n - 1].WithAlpha(110)) + Round(-36, -29, 671, 58, 29, Night)
            + Line("M0 0H606", Rainbow[n - 1].WithAlpha(170), 3);

    // with its spot's box the inner zone is 48 wide, and the fastest note makes 46 in a step
    static Clip SlidingNote(int n) => new(
        Note(Rainbow[n - 1], 22), HitBox("hit1", 0, 0, 28, 40), HitBox("hit2", 0, 0, 62, 40), HitBox("hit3", 0, 0, 100, 40));

    /// <summary>
    /// Drawn for an outer radius of 94 and then scaled, so a radius of 88 gives about 0.94 of that
    /// size. The four grooves lie at 53.5, 63, 72.5 and 82, between the label's edge at 42 and the
    /// rim at 90.
    /// </summary>
    static Drawing Record(float radius) => Drawing.Stack(
    [
        Disc(0, 0, 94, White), Disc(0, 0, 90, Night),
        .. Each(4, n => Disc(0, 0, 44 + 9.5f * n, White.WithAlpha(40), 1.2f)),
        Line("M-50 -52A72 72 0 0 1 0 -72M50 52A72 72 0 0 1 0 72", White.WithAlpha(150), 5),
        Disc(0, 0, 42, Rose),
    ]).At(0, 0, radius / 94);

    /// <summary>
    /// The verdicts start 17 frames apart and the last one has 17 frames left, so one more needs a
    /// longer clip. Keep this field above Rhythm: static fields are filled in the order of the
    /// text, and Rhythm would otherwise read null.
    /// </summary>
    static readonly Clip rhythmVerdict = Verdicts("pperpfc_5271", 71, rise: 18,
        ("perfect", 3, Perfect), ("great", 20, Shout("Great", 22, Leaf)), ("good", 37, Good), ("miss", 54, Miss));

    static Clip MakeSweep()
    {
        Placed light = Glow(40, 100, White.WithAlpha(170));
        // The light shows on frames 2 to 9, from x 70 to 560 in steps of 70. The first and last
        // frames are empty, so no glow stays behind when the clip rests on either.
        return Animate("refloaod_5268", 10, frame => [light.At(70 * (frame - 1), 284, 4, 5).ShownIf(frame is > 1 and < 10)]);
    }

    public static readonly GameArt Rhythm = new(
        "Record Spin",
        "Five notes set off, one after the other.\nTap the record just as a note is in its ring.\nThe closer, the more points. A miss costs a life.",
        Backdrop("den", Ambience.Moonlight),
        Drawing.Stack(
            Round(-175, -85, 250, 76, 38, Night.WithAlpha(170)), Ring(1).At(20, -47), Note(Rainbow[0], 26).At(-70, -47),
            Round(-175, 10, 250, 76, 38, Night.WithAlpha(170)), Ring(5).At(-50, 48), Note(Rainbow[4], 26).At(-132, 48),
            Record(88).At(92, 45)),
        [
            Hint("Tap the record when the note is in its ring"),
            .. Each(Tracks, n => Track(n).At(0, TrackY(n))),
            .. Each(Tracks, n => Named($"hitspot{n}", new Clip(Ring(n), HitBox("hitbox", 0, 0, 20, 40)), 300, TrackY(n))),
            .. Each(Tracks, n => Named($"hitnote{n}", SlidingNote(n), -25, TrackY(n))),
            .. Each(Tracks, n => Named($"perfect{n}", rhythmVerdict)),
            Named("refreshx", MakeSweep()),
            Seen(El("card", 682, 92, 124, 76)) + Text("Wave", 744, 110, 12, Rose),
            Words("wavex", 744, 142, 110, 30, Plum),
            Named("tapbt", new Clip(
                Named("disc", new Clip(Record(94))), Text("Tap!", 0, 0, 24, White), Area("tapbt", -100, -110, 200, 220)), 744, 324),
        ]);

    // ---- lanes: six from top to bottom -------------------------------------------------------------------------

    const string Letters = "abcdef";
    const float LaneWidth = 104, HitLine = 390;
    /// <summary>
    /// Lanes lie evenly about x 425: lane 1 at 165, lane 6 at 685.
    /// </summary>
    static float LaneX(int n) => 425 + LaneWidth * (n - 3.5f);

    // Notes of a lane are at least 100 apart: one on the line must not have a neighbour's outer zone on it as well.
    static Clip FallingNote(int lane) => new(
        Note(Rainbow[lane - 1], 24), HitBox("hit1", 0, 0, 40, 24), HitBox("hit2", 0, 0, 40, 64), HitBox("hit3", 0, 0, 40, 100));

    static Drawing Lane(int n) =>
        Round(-49, 0, 98, 500, 0, White.WithAlpha(16)) + Line($"M0 0V{HitLine}", Rainbow[n - 1].WithAlpha(170), 3) + Ring(n).At(0, HitLine);

    static Drawing Key(int n) =>
        Round(-47, 436, 94, 58, 14, White) + Round(-44, 439, 88, 52, 11, Rainbow[n - 1]) + Text("Tap", 0, 465, 17, White);

    static Clip MakeLanes()
    {
        // a verdict stands where its note was, which may be behind the keys
        var verdict = Verdicts("animaimtionperf_5301", 54, rise: 30,
            ("perfect", 3, Perfect.At(0, -50)), ("good", 20, Good.At(0, -50)), ("miss", 37, Miss.At(0, -50)));
        // One clip for each lane, placed five times above the stage. The single hitter is 6 high
        // and spans all lanes, so a note's reach is half of both heights: hit1 touches it within
        // 15 of the line, hit2 within 35, hit3 within 53.
        Clip[] notes = [.. Each(Letters.Length, FallingNote)];
        return new(
        [
            Round(110, 0, 630, 500, 0, Night.WithAlpha(240)),
            Line($"M115 {HitLine}H735", White.WithAlpha(200), 3),
            .. Each(Letters.Length, n => Lane(n).At(LaneX(n), 0)),
            HitBox("hitter", 425, HitLine, 640, 6),
            .. from lane in Enumerable.Range(1, Letters.Length)
               from n in Enumerable.Range(1, 5)
               select Named($"note{Letters[lane - 1]}{n}", notes[lane - 1], LaneX(lane), -100),
            .. Each(Letters.Length, n => Key(n).At(LaneX(n), 0)),
            .. Each(Letters.Length, n => Named($"perfect{Letters[n - 1]}", verdict, LaneX(n), HitLine)),
        ]);
    }

    /// <summary>
    /// The tap areas lie outside musicx and reach from 345 to 500, so a tap on the ring counts like
    /// one on the key. On the poster, the remainder scatters the four notes to heights 13, -64, 49
    /// and -28.
    /// </summary>
    public static readonly GameArt Lanes = new(
        "Six Strings",
        "Notes fall down six lanes.\nTap a lane's key just as its note is in the ring.\nA note that gets away, or a near miss, costs a life.",
        Backdrop("stage"),
        Drawing.Stack(Each(4, n => Drawing.Stack(
            Round(-37, -135, 74, 270, 16, Night.WithAlpha(200)),
            Ring(n + 1).At(0, 90),
            Note(Rainbow[n], 26).At(0, n * 113 % 190 - 100)).At(80 * n - 200, 0))),
        [
            Named("musicx", MakeLanes()),
            Hint("Tap a key when its note is in the ring"),
            .. Each(Letters.Length, n => Area($"notebt{n}", LaneX(n) - 50, 345, 100, 155)),
        ]);
}
