using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>
/// Hair that is no style by itself, but makes new ones of others: locks beside a fringe, tufts for boys, tops for the back of the head.
/// </summary>
sealed partial class FrontHair
{
    /// <summary>The girls' styles whose fringe goes with any locks.</summary>
    public const string LooseFringes = "1-4 7 8 12 13 15 18 20 21 25 28 14 24 31 17 39 27 5 19 30";

    void LooseHair()
    {
        foreach (var style in Wardrobe.Numbers(LooseFringes))
        {
            // curls have no strands, and sparks in place of the band of light
            var fringe = topmost[$"fronthair/{style}"];
            Hair($"fringe/{style}", [fringe], (-10, 50), fringe.Strands == null ? null : crown, true);
        }

        void Locks(int n, double to, params Mass[] masses) => Hair($"locks/{n}", masses, (-10, to));
        // long and straight
        Locks(1, 90, "-38,-56,9 -58,-20,11 -57,24,10 -60,60,7 -52,88,0", "58,-62,10 79,-22,13 79,26,12 82,64,8 73,94,0");
        Locks(2, 40, "-38,-58,9 -62,-28,12 -64,6,10 -56,28,6 -43,38,0", "58,-64,10 84,-32,13 87,6,11 78,32,7 62,42,0"); // curling in
        // waves
        Locks(3, 80, "-40,-56,8 -61,-24,10 -55,6,9 -66,34,9 -55,58,6 -63,80,0", "62,-62,9 84,-26,11 78,8,11 90,38,10 78,62,7 88,86,0");
        Locks(4, 20, "-46,-44,8 -60,-18,9 -56,12,0", "60,-50,9 80,-20,11 73,16,0"); // short
        // braids
        Locks(5, 80, [.. Braid(-62, 4, 0, 4, 10), .. Braid(85, 6, 0, 4, 11), "-62,66,4 -63,76,6 -61,88,0", "85,68,4 86,78,6.6 84,91,0",
            .. Temples]);
        Locks(6, 44, "-40,-50,9 -60,-14,10 -62,16,8 -68,32,5 -82,36,0", "-40,-52,8 -63,-24,9 -71,-6,6 -85,2,0",
            "60,-56,10 82,-16,12 84,18,9 92,36,6 106,40,0", "60,-54,9 85,-24,10 94,-5,6.4 109,3,0"); // flicked out
        Locks(7, 60, [.. Ringlet(-63, 6, 5, 12), .. Ringlet(86, 8, 5, 13), .. Temples]); // corkscrews

        void Tufts(int n, params Mass[] masses) => Hair($"tufts/{n}", masses, (-30, 20));
        Tufts(1, "24,-80,7 10,-98,8 -6,-106,5 -24,-108,0", "28,-80,7 42,-100,7 56,-106,4 70,-104,0"); // a cowlick
        Tufts(2, "-44,-44,8 -59,-12,9 -57,18,7 -50,40,0", "62,-50,9 80,-14,11 78,20,8 68,46,0"); // long at the temples
        Tufts(3, "62,-50,11 88,-34,10 102,-28,6 118,-30,0", "64,-30,11 86,-10,10 98,-2,6 112,0,0"); // swept back
        // ruffled
        Tufts(4, [.. Both("-40,-60,9 -62,-52,9 -74,-50,5 -88,-56,0", "-46,-38,9 -66,-22,9 -76,-16,5 -90,-18,0",
            "-50,-20,8 -64,2,8 -70,10,5 -82,14,0")]);
        Tufts(5, [.. Braid(-60, -4, 0, 4, 7.4), "-60,56,3 -61,64,4.6 -59,74,0"]); // one thin braid

        void Top(int n, Mass[] masses, params Piece[] tie) => Hair($"tops/{n}", masses, (0, 50), tie: tie);
        Top(1, [Bun(-44, -84, 20), Bun(72, -83, 21, true)], [.. Bow(-58, -68, 0.7, -50), .. Bow(87, -66, 0.72, 50)]);
        Top(2, [], Bow(66, -88, 2.2, 32));
        Top(3, [.. Both("-46,-66,7 -72,-76,11 -88,-60,9 -94,-34,0", "-46,-64,7 -68,-62,10 -78,-46,7 -78,-26,0")],
            [.. Bow(-52, -72, 0.8, -40), .. Bow(79, -72, 0.82, 40)]);
        Top(4, [Bun(72, -80, 24, true)], [.. Flower(94, -62, 11), .. Flower(96, -46, 7, 30)]);
        Top(5, [Loop(-52, -78, 20), Loop(79, -77, 21)]);
        Top(6, [], [.. Bow(-62, -58, 1.3, -50), .. Bow(89, -57, 1.34, 50)]);
        Top(7, [Bun(16, -102, 22)]);
        Top(8, ["48,-80,8 78,-100,11 100,-88,9 108,-60,0", "48,-80,8 72,-86,9 88,-70,7 92,-48,0"], new Piece(Ellipse(60, -87, 5, 8, -30),
            Side: (1.4, 0.6)));
    }

    /// <summary>Where braids and corkscrews begin.</summary>
    static Mass[] Temples => ["-42,-52,9 -61,-24,11 -62,10,5", "60,-58,10 83,-26,13 85,12,6"];
}
