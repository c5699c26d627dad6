/*
 * Draws twenty single strands or small tufts that rise from the top of the head. Describe hands
 * the twenty methods to AddAll, and each makes one Hair call with its own name, ahoge/1 to
 * ahoge/20, in the order of the list. A mass is either a string of x, y and width for a strand or
 * a ready path from Shape, Ellipse or Star. Strands are rooted near y -82 and a last width of 0
 * brings them to a point.
 */
using static Plumiver.Content.Notions;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>The strands that stand up from the crown.</summary>
sealed class Ahoges : Hairdressing
{
    /// <summary>
    /// The number of a strand is written in its own method, not taken from its place here, so a new
    /// method needs both an entry in this list and an unused name.
    /// </summary>
    public override void Describe() => AddAll(
        SingleAhoge, TwinAhoge, CurledAhoge, HeartAhoge, TripleAhoge, BoltAhoge, DroopingAhoge, BackwardAhoge, FeelerAhoge, BallAhoge,
        TousledAhoge, SnailAhoge, WaveAhoge, BudAhoge, WhaleTailAhoge, PalmAhoge, SpringAhoge, SpreadAhoge, StarAhoge, PlumeAhoge);

    void SingleAhoge() => Hair("ahoge/1", edge: 0, masses: ["16,-82,3.4 8,-102,5.4 -10,-112,4.4 -28,-101,0"]);

    void TwinAhoge() =>
        Hair("ahoge/2", edge: 0, masses: ["17,-82,3 10,-100,4.6 -4,-108,3.6 -18,-102,0", "18,-82,3 26,-102,5 42,-110,4 56,-99,0"]);

    void CurledAhoge() => Hair("ahoge/3", edge: 0, masses: ["14,-82,3.6 20,-100,5.6 10,-114,5 2,-106,3.6 12,-100,0"]);

    /// <summary>
    /// Cuts a smaller outline from the heart, so it is an open loop on a stem. The opening ends at
    /// y -99, which leaves the stem below it whole.
    /// </summary>
    void HeartAhoge() => Hair("ahoge/4", edge: 0, masses: [
        Cut(Shape("15,-82! 13,-94 -6,-104 -10,-118 2,-126 14,-116! 26,-126 38,-118 34,-104 18,-94 19,-82!"),
            Shape("15,-99! 2,-108 0,-116 6,-118 14,-109! 22,-118 28,-114 26,-107")),
    ]);

    void TripleAhoge() => Hair("ahoge/5", edge: 0, masses: [
        "14,-82,3 6,-98,5 -2,-104,3.6 -12,-104,0", "17,-82,3 16,-104,5 14,-114,3.6 8,-122,0", "20,-82,3 28,-100,5 38,-106,3.6 48,-104,0",
    ]);

    void BoltAhoge() => Hair("ahoge/6", edge: 0, masses: ["16,-82,3 22,-96,5 10,-104,5 20,-114,5 8,-122,4 18,-134,0"]);

    void DroopingAhoge() => Hair("ahoge/7", edge: 0, masses: ["14,-82,4 -10,-100,6 -40,-98,6 -62,-80,4 -72,-60,0"]);

    void BackwardAhoge() => Hair("ahoge/8", edge: 0, masses: ["18,-82,4 20,-106,6 36,-122,5 58,-122,3 70,-108,0"]);

    void FeelerAhoge() =>
        Hair("ahoge/9", edge: 0, masses: ["8,-82,3 -12,-98,5 -20,-112,4 -16,-126,0", "26,-82,3 46,-98,5 54,-112,4 50,-126,0"]);

    /// <summary>
    /// The stalk keeps its width of 2.4 and ends at y -100, inside the ball, whose lower edge is at
    /// y -96. Shortening it by more than 4 would part the two.
    /// </summary>
    void BallAhoge() => Hair("ahoge/10", edge: 0, masses: [Ellipse(16, -108, 11, 12), "16,-80,2.4 15,-92,2.4 16,-100,2.4"]);

    void TousledAhoge() => Hair("ahoge/11", edge: 0, masses: [
        "10,-80,5 0,-96,7 -8,-106,4 -22,-110,0", "18,-80,5 20,-102,8 18,-116,4 8,-126,0", "26,-80,5 38,-98,7 46,-108,4 60,-112,0",
    ]);

    void SnailAhoge() => Hair("ahoge/12", edge: 0, masses: ["15,-82,3 12,-104,5 20,-122,5 34,-122,4 36,-110,3.4 27,-106,2.6 24,-112,0"]);

    void WaveAhoge() => Hair("ahoge/13", edge: 0, masses: [
        "16,-82,4 26,-100,6 22,-118,5 6,-122,4 -4,-112,3 0,-102,0", "17,-82,3 34,-96,4 50,-96,3 62,-86,0",
    ]);

    /// <summary>
    /// Both strands end at (16, -132), which closes them into a bud; move the two ends together.
    /// </summary>
    void BudAhoge() =>
        Hair("ahoge/14", edge: 0, masses: ["6,-84,4 -6,-104,6 2,-122,4 16,-132,0", "24,-84,4 38,-104,6 30,-122,4 16,-132,0"]);

    void WhaleTailAhoge() => Hair("ahoge/15", edge: 0, masses: [
        "16,-80,2.6 16,-98,3 16,-104,3", Shape("16,-100! 2,-108 -8,-122! 8,-122 16,-114! 24,-122 40,-122! 30,-108"),
    ]);

    void PalmAhoge() => Hair("ahoge/16", edge: 0, masses: [
        "14,-82,5 2,-98,8 -18,-104,7 -36,-96,5 -46,-80,0", "18,-82,5 30,-98,8 50,-104,7 68,-96,5 78,-80,0",
    ]);

    void SpringAhoge() => Hair("ahoge/17", edge: 0, masses: ["15,-82,3 10,-100,4 24,-110,4 8,-120,4 22,-132,3 14,-142,0"]);

    void SpreadAhoge() => Hair("ahoge/18", edge: 0, masses: [
        "-14,-80,4 -30,-96,5 -34,-110,0", "14,-84,4 14,-106,5 18,-124,0", "44,-80,4 60,-96,5 66,-110,0",
    ]);

    void StarAhoge() => Hair("ahoge/19", edge: 0, masses: [Star(16, -106, 15, 0.5), "16,-80,2.6 16,-90,2.6 16,-98,2.6"]);

    void PlumeAhoge() => Hair("ahoge/20", edge: 0, masses: ["16,-82,4 6,-106,7 -12,-126,6 -36,-136,4 -58,-132,0"]);
}
