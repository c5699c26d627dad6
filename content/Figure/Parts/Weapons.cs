using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>What the hand holds: the grip at 0,0, upright.</summary>
sealed partial class Wardrobe
{
    void Weapons()
    {
        Upright(3, 18, 20, 25, 27, 28, 30, 40, 44);

        // 1 sword
        Cloth("weapon/1", [
            new("-4.6,-9! -5,-66 0,-80! 5,-66 4.6,-9!", Side: (4.8, 0), Ink: ["0,-70,0 0,-40,.6 0,-12,0"], Shine: ["-3,-60,0 -2.8,-44,.8 -3,-26,0"]),
            new(On: c3, Fill: "-13,-14! -10,-8 0,-6.6 10,-8 13,-14! 14.6,-9 10,-3.6 0,-2.4 -10,-3.6 -14.6,-9", Side: (1.6, 1)),
            new(On: dark, Fill: Ribbon("0,-3,2.1 0,9,2.1", true), Side: (1, 0), Ink: ["-2,0,.4 2,1.6,.4", "-2,3.4,.4 2,5,.4"]),
            new(On: c3, Fill: Ellipse(0, 11.6, 3.4), Side: (1, 1)),
            new(Ellipse(0, -8, 2.2), Side: (0.8, 0.8), Line: 0.6),
        ]);
        // 2 staff with a moon and a star
        Cloth("weapon/2", [
            new(Ribbon("0,46,2.2 0,-50,2.2"), Side: (1.4, 0)),
            new(On: c3, Fill: Ribbon("0,-42,3.2 0,-48,3.4", true), Side: (1, 0)),
            new(On: c3, Fill: "0,-48! -16,-54 -20,-72 -8,-86! -10,-72 0,-62 12,-64 18,-74! 20,-58 10,-49", Side: (2, 2), Shine: ["-16.4,-62,0 -16.6,-71,1 -13,-78,0"]),
            new(On: gold, Fill: Star(5, -78, 9.4, 0.46), Side: (1.6, 0.8)),
        ]);
        // 3 book
        Cloth("weapon/3", [
            new(On: c3, Fill: "-21,-17! 0,-13 21,-17! 21,13! 0,17 -21,13!", Side: None, Line: 0.6),
            new(
                On: white,
                Fill: "-19,-18! -9,-20 0,-15.6! 9,-20 19,-18! 19,10! 9,8.4 0,13! -9,8.4 -19,10!",
                Side: (2, 0),
                Ink: [
                    "0,-15,.5 0,12.6,.5",
                    .. new[] { -13, -8, -3, 2 }.SelectMany(y => Ribbons($"-15.6,{y},.35 -10,{y - 1},.35 -3.6,{y + 1.6},.35", $"3.6,{y + 1.6},.35 10,{y - 1},.35 15.6,{y},.35")),
                ]),
            new("-23,-16! -19,-16.6! -19,11.4! -9,10 0,14.6! 9,10 19,11.4! 19,-16.6! 23,-16! 23,15! 10,14.6 0,19 -10,14.6 -23,15!", Side: (2, 0)),
            new(On: c3, Fill: Ribbon("6,-14,1.3 6.6,4,1.3 8,22,1.3", true), Side: None, Line: 0.5),
        ]);
        // 4 umbrella, tall enough for the head beneath it
        Cloth("weapon/4", [
            new(Ribbon("0,-124,1.3 0,4,1.3 2,12,1.4 8,13,1.4 10,7,1.2"), dark, Side: None, Line: 0.4),
            new("0,-130! -34,-124 -58,-100 -62,-78! -52,-86 -40,-76! -28,-86 -14,-76! 0,-86 14,-76! 28,-86 40,-76! 52,-86 62,-78! 58,-100 34,-124",
                Side: (6, 0), Shine: ["-46,-100,0 -34,-114,2.4 -18,-122,0"]),
            new("0,-130! -24,-110 -40,-76! -28,-86 -14,-76! -10,-108", c3, Side: (3, 0), Drop: None),
            new("0,-130! 10,-108 14,-76! 28,-86 40,-76! 24,-110", c3, Side: (3, 0), Drop: None),
            new(Ribbon("0,-138,.7 0,-128,1.3"), dark, Side: None, Line: 0.4),
            new(Ellipse(0, -129, 2.6, 2), c3, Side: (0.8, 0.4)),
        ]);
        // 5 dagger
        Cloth("weapon/5", [
            new("-3.6,-8! -4.4,-26 0,-42! 4.4,-26 3.6,-8!", Side: (4, 0), Ink: ["0,-36,0 0,-9,.5"]), new("-9,-9! 0,-6 9,-9! 8,-4.4! 0,-2 -8,-4.4!", c3, Side: (1.2, 0.6)),
            new(Ribbon("0,-3,1.9 0,7,1.9", true), dark, Side: None), new(Ellipse(0, 9, 2.8), c3, Side: (0.8, 0.6)),
        ]);
        // 6 axe
        Cloth("weapon/6", [
            new(Ribbon("0,24,2 0,-62,2"), dark, Side: (1, 0)),
            new("2,-60! 14,-72 30,-72! 36,-54 28,-32! 14,-36 2,-44!", Side: (3, 1), Ink: ["22,-70,.7 26,-54,.6 21,-35,.7"]),
            new("-2,-58! -12,-62 -16,-52 -12,-42 -2,-46!", c3, Side: (1, 0.6)), new(Ribbon("0,-64,3 0,-40,3", true), c3, Side: (1, 0)),
        ]);
        // 7 bow and arrow
        Cloth("weapon/7", [
            new(Ribbon("-12,-46,.4 14,0,.4 -12,46,.4"), white, Line: 0.2, Side: None), new(Ribbon("-50,0,1 14,0,1"), dark, Line: 0.4, Side: None),
            new("-62,0! -48,-5! -50,0! -48,5!", c3, Side: None), new("14,0! 20,-5! 12,-5! 6,0! 12,5! 20,5!", c3, Side: None, Line: 0.5),
            new(Ribbon("-12,-48,1 -6,-40,2.4 -6,-20,2.8 0,0,3.2 -6,20,2.8 -6,40,2.4 -12,48,1"), Side: (1.4, 0)),
            new(Ribbon("-1,-6,3.4 -1,6,3.4", true), c3, Line: 0.6, Side: None),
        ]);
        // 8 spear
        Cloth("weapon/8", [
            new(Ribbon("0,54,1.9 0,-70,1.9"), dark, Side: (1, 0)), new("0,-104! 8,-84 4,-70! -4,-70! -8,-84", Side: (7, 0), Ink: ["0,-96,0 0,-72,.6"]),
            new("-6,-72! 6,-72! 4,-64! -4,-64!", c3, Side: (1, 0)), new("-3,-66! -12,-54 -10,-42! -6,-50 0,-62!", c3, Side: (1, 0)),
            new("2,-64! 8,-52 5,-40! 2,-50 -1,-62!", c3, Side: (1, 0)),
        ]);
        // 9 a wand with a heart
        Cloth("weapon/9", [
            new(Ribbon("0,14,1.7 0,-38,1.7"), white, Side: (0.8, 0)), new("0,-44! -20,-58 -36,-52! -28,-42 -14,-36!", c3, Side: (1.4, 1)),
            new("0,-44! 20,-58 36,-52! 28,-42 14,-36!", c3, Side: (2, 1)), new(Heart(0, -50, 3), Side: (2.4, 1.4), Shine: ["-9,-54,0 -7,-58,1.4 -3,-59,0"]),
            new(Ellipse(0, 15, 3), gold, Side: (0.8, 0.6)),
        ]);
        // 10 hammer
        Cloth("weapon/10", [
            new(Ribbon("0,20,2.4 0,-50,2.4"), dark, Side: (1, 0)), new("-24,-74! 24,-74! 26,-44! -26,-44!", Side: (6, 2), Shine: ["-20,-68,0 -20,-60,1.6 -20,-52,0"]),
            new("-27,-76! -17,-76! -17,-42! -28,-42!", c3, Side: (2, 0)), new("17,-76! 27,-76! 28,-42! 17,-42!", c3, Side: (3, 0)),
            new(Star(0, -59, 8), c3, Side: (1, 0.6), Line: 0.6),
        ]);
        // 11 a curved blade
        Cloth("weapon/11", [
            new("-2.6,-8! -3,-40 2,-72 10,-92! 8,-66 3,-40 2.8,-8!", Side: (2, 0), Ink: ["-.6,-10,.4 0,-44,.4 6,-78,0"]),
            new(Ellipse(0, -7, 7, 2.6), gold, Side: (1, 0.6)),
            new(Ribbon("0,-5,2.1 0,16,2.1", true), c3,
                ["-2,-2,.5 2,2,.5", "2,-2,.5 -2,2,.5", "-2,4,.5 2,8,.5", "2,4,.5 -2,8,.5", "-2,10,.5 2,14,.5", "2,10,.5 -2,14,.5"], None),
        ]);
        // 12 guitar
        Cloth("weapon/12", [
            new(Ribbon("0,-18,2.4 0,-74,2.4", true), dark, [.. Enumerable.Range(0, 8).Select(i => (Line)$"-2.4,{-24 - i * 6},.3 2.4,{-24 - i * 6},.3")], (0.8, 0)),
            new("-4,-74! 4,-74! 6,-90! -5,-88!", c3, Side: (1, 0)),
            new("-5,-20 -15,-14 -12,-2 -18,12 -10,26 0,28 10,26 18,12 12,-2 15,-14 5,-20", Side: (4, 1), Shine: ["-13,8,0 -12,16,1.2 -8,22,0"]),
            new(Ellipse(0, 2, 5), dark, Side: None), new("-6,15! 6,15! 6,18! -6,18!", c3, Side: None),
            new(Ribbon("-1,17,.3 -1,-84,.3"), white, Line: 0, Side: None, Drop: None), new(Ribbon("1,17,.3 1,-84,.3"), white, Line: 0, Side: None, Drop: None),
        ]);
        // 13 broom
        Cloth("weapon/13", [
            new(Ribbon("0,-60,1.8 0,34,1.8"), dark, Side: (1, 0)),
            new("-5,32! -12,50 -17,74! -11,71 -7,76! -2,72 3,77! 8,72 14,75! 12,50 5,32!", Side: (3, 0), Ink: ["-7,72,.5 -4,44,0", "3,73,.5 2,44,0"]),
            new("-6,30! 6,30! 7,37! -7,37!", c3, Side: (1.4, 0)), .. Bow(0, 29, 0.42, 0, c3),
        ]);
        // 14 bouquet
        Cloth("weapon/14", [
            new("-3,14! -9,-6 -20,-20! 0,-14 20,-20! 9,-6 3,14!", white, ["-2,10,.4 -8,-10,0", "2,10,.4 8,-10,0"], (3, 0)), .. Flower(-14, -28, 11),
            .. Flower(14, -28, 11, 30).Select(p => p.On == c1 ? p with { On = c3 } : p), .. Flower(0, -38, 13, 10),
            .. Flower(0, -20, 10, 50).Select(p => p.On == c1 ? p with { On = c3 } : p), .. Bow(0, 2, 0.5, 0, c3),
        ]);
        // 15 balloon
        Cloth("weapon/15", [
            new(Ribbon("0,8,.5 3,-20,.5 -2,-48,.5 2,-72,.5"), white, Line: 0.2, Side: None),
            new("0,-74! -24,-90 -28,-114 -14,-134 4,-138 22,-132 32,-112 26,-90 4,-74!", Side: (6, 4), Shine: ["-18,-112,0 -12,-124,2.6 -2,-129,0"]),
            new("2,-75! -3,-69! 7,-69!", c3, Side: None),
        ]);
        // 16 brush and paint
        Cloth("weapon/16", [
            new(Ribbon("0,20,1.2 0,-6,2.2 0,-44,2"), dark, Side: (1, 0)), new("-3.4,-42! 3.4,-42! 3.8,-52! -3.8,-52!", gold, Side: (1, 0)),
            new("-4,-51! -6,-62 0,-78! 6,-62 4,-51!", c3, Side: (2, 0)), new("-5.4,-58! 0,-62 5.6,-58! 5,-66 0,-78! -5,-66", Side: (2, 0), Drop: None),
        ]);
        // 17 fan
        Cloth("weapon/17", [
            .. Enumerable.Range(0, 9).Select(i => -64 + i * 16).Select((a, i) => new Piece(Turned(Shape("-1.6,-2! -6.4,-48! 0,-52 6.4,-48! 1.6,-2!"), a), i % 2 == 0 ? c1 : c3, [Turned(Ribbon("0,-2,.5 0,-48,.4"), a)], (1.4, 0), (0.6, 0.4))),
            new(Ellipse(0, 0, 3), gold, Side: (0.8, 0.6)),
        ]);
        // 18 phone
        Cloth("weapon/18", [
            new("-8,-24! 8,-24! 9.4,-22.6 9.4,6.6 8,8! -8,8! -9.4,6.6 -9.4,-22.6", Side: (1.4, 0.6)),
            new("-7.4,-21! 7.4,-21! 7.4,3! -7.4,3!", c3, Side: None, Drop: None, Line: 0.5), new(Heart(0, -9, 0.9), Side: None, Line: 0.4, Drop: None),
            new(Ribbon("9,-20,.5 15,-12,.5 14,-4,.5"), gold, Line: 0.2, Side: None), new(Star(14, -1, 4), gold, Line: 0.5, Side: None),
        ]);
        // 19 microphone
        Cloth("weapon/19", [
            new("-3,-14! 3,-14! 2.4,14! -2.4,14!", Side: (1.4, 0)),
            new(Ellipse(0, -21, 8, 9), c3, ["-8,-21,.4 8,-21,.4", "-6.6,-25.6,.4 6.6,-25.6,.4", "-6.6,-16.4,.4 6.6,-16.4,.4", "0,-29,.4 0,-13,.4"], (2, 1.4)),
            new(Ribbon("-5,-13,1.6 5,-13,1.6", true), gold, Line: 0.5, Side: None),
        ]);
        // 20 ice cream
        Cloth("weapon/20", [
            new("-9,-14! 9,-14! 1,12! -1,12!", gold, ["-7,-10,.4 2,8,.3", "0,-13,.4 4,0,.3", "7,-10,.4 -2,8,.3", "0,-13,.4 -4,0,.3"], (2, 0)),
            new(Cloud((-5, -20, 8), (6, -20, 8)), Side: (2, 2)), new(Ellipse(0, -30, 8.4), c3, Side: (2, 2)), new(Ellipse(2, -39.6, 3.4), Side: (1, 0.8)),
        ]);
        // 21 scythe, its blade away from the head
        Cloth("weapon/21", [
            new(Ribbon("-2,54,2 2,0,2 -2,-84,2"), dark, Side: (1, 0)),
            new("-6,-88! 20,-92 48,-78 62,-50! 42,-66 18,-74 -6,-74!", Side: (2, 3), Ink: ["-2,-80,.6 24,-82,.6 46,-68,0"]),
            new("-10,-92! 4,-92! 4,-70! -10,-70!", c3, Side: (2, 0)), new(Ellipse(-3, -81, 3), gold, Side: None, Line: 0.6),
        ]);
        // 22 pencil, as long as an arm
        Cloth("weapon/22", [
            new("-5.4,-50! 5.4,-50! 5.4,24! -5.4,24!", Side: (3.4, 0), Ink: ["-1.8,-48,.5 -1.8,22,.5"]),
            new("-5.4,-50! 0,-68! 5.4,-50! 2.7,-53 0,-50 -2.7,-53", white, Side: (2, 0)), new("-1.7,-62! 0,-68! 1.7,-62!", c3, Side: None),
            new("-5.6,22! 5.6,22! 5.6,28! -5.6,28!", gold, Side: (2, 0)), new("-5.4,28! 5.4,28! 5.4,34 0,37 -5.4,34", c3, Side: (2, 0)),
        ]);
        // 23 frying pan
        Cloth("weapon/23", [
            new(Ribbon("0,12,2.4 0,-20,2"), c3, Side: (1, 0)), new(Ellipse(0, -42, 24), Side: (3, 2)), new(Ellipse(0, -42, 18.6), dark, Side: (2, 2)),
            new(Join(Ellipse(-3, -43, 10, 8.4), Ellipse(5, -39, 8, 7)), white, Side: (1, 1), Line: 0.7), new(Ellipse(-2, -43, 4.4), gold, Side: (1, 1), Line: 0.6),
        ]);
        // 24 racket
        Cloth("weapon/24", [
            new(Ribbon("0,14,2.4 0,-14,2"), c3, Side: (1, 0)), new("-2,-14! -12,-26 -9,-29! 0,-18 9,-29! 12,-26 2,-14!", Side: (1, 0)),
            new(Cut(Ellipse(0, -46, 19, 23), Ellipse(0, -46, 16, 20)), Side: (1.6, 1)),
            .. new[] { -10, -5, 0, 5, 10 }.SelectMany(d => new[] { Meet(Ribbon($"{d},-70,.3 {d},-22,.3"), Ellipse(0, -46, 16.4, 20.4)), Meet(Ribbon($"-20,{-46 + d * 1.3},.3 20,{-46 + d * 1.3},.3"), Ellipse(0, -46, 16.4, 20.4)) }).Select(s => new Piece(s, white, Line: 0, Side: None, Drop: None)),
        ]);
        // 25 lantern
        Cloth("weapon/25", [
            new(Ribbon("0,0,1.6 0,12,1.6 0,14,1.6"), dark, Line: 0.4, Side: None), new("-9,14! 9,14! 11,20! -11,20!", Side: (2, 0)),
            new("-10,20! 10,20! 12,32 10,44! -10,44! -12,32", c3, ["-4,20,.5 -4.6,44,.5", "4,20,.5 4.6,44,.5"], (2, 0)),
            new("0,26! 4,34 3,40 0,41.6 -3,40 -4,34", gold, Side: (0.8, 0.4), Line: 0.5), new("-11,43! 11,43! 9,49! -9,49!", Side: (2, 0)),
        ]);
        // 26 flag
        Cloth("weapon/26", [
            new(Ribbon("0,30,1.6 0,-96,1.6"), dark, Side: (0.8, 0)),
            new("1,-94! 20,-100 36,-90 56,-96! 54,-74 57,-56! 38,-50 22,-60 1,-54!", Side: (4, 2), Ink: ["20,-96,0 20,-78,.5 22,-62,0", "38,-88,0 37,-70,.5 38,-54,0"]),
            new(Heart(28, -76, 1.9), c3, Line: 0.6, Side: None, Drop: None), new(Ellipse(0, -98, 3.4), gold, Side: (0.8, 0.6)),
        ]);
        // 27 teacup
        Cloth("weapon/27", [
            new(Cut(Ellipse(13, -10, 6, 6), Ellipse(13, -10, 3.4, 3.4)), Side: (0.8, 0.4)),
            new("-13,-18! 13,-18! 11,-4 5,2! -5,2! -11,-4", Side: (3, 0), Shine: ["-10,-14,0 -9,-8,1 -6,-3,0"]), new(Ellipse(0, -18, 13, 3.4), dark, Side: None),
            new(Ribbon("-12,-13,1 0,-11.6,1 12,-13,1", true), c3, Line: 0.4, Side: None), new(Ellipse(0, 3.4, 15, 2.8), c3, Side: (1, 0.6)),
            new(Ribbon("-4,-24,0 -7,-30,1.2 -3,-36,1 -6,-42,0"), white, Line: 0.3, Side: None, Drop: None),
            new(Ribbon("4,-24,0 1,-30,1.2 5,-36,1 2,-42,0"), white, Line: 0.3, Side: None, Drop: None),
        ]);
        // 28 a cuddly bear
        Cloth("weapon/28", [
            new(Ellipse(-9, -30, 5.4), Side: (1, 1)), new(Ellipse(9, -30, 5.4), Side: (1, 1)), new(Ellipse(-9, 16, 5, 6), Side: (1, 1)),
            new(Ellipse(9, 16, 5, 6), Side: (1, 1)), new(Ellipse(0, 4, 12, 14), Side: (3, 1)), new(Ellipse(0, 6, 7, 8.6), c3, Side: None, Line: 0.5),
            new(Ellipse(0, -19, 14, 12.6), Side: (3, 2)), new(Ellipse(0, -15, 6, 4.4), c3, Side: None, Line: 0.5),
            new(Join(Ellipse(-5, -21, 1.3, 1.7), Ellipse(5, -21, 1.3, 1.7), Ellipse(0, -17, 1.8, 1.2)), dark, Side: None, Line: 0, Drop: None),
            .. Bow(0, -7, 0.44, 0, c3),
        ]);
        // 29 a trident of light
        Cloth("weapon/29", [
            new(Ribbon("0,50,1.9 0,-60,1.9"), Side: (1, 0)), new("0,-96! 5,-80 3,-60! -3,-60! -5,-80", c3, Side: (3, 0)),
            new(Ribbon("-2,-58,2.4 -14,-62,2.4 -16,-74,2 -17,-88,0"), Side: (1, 0)), new(Ribbon("2,-58,2.4 14,-62,2.4 16,-74,2 17,-88,0"), Side: (1, 0)),
            new(Ellipse(0, -57, 5), gold, Side: (1.2, 1)),
        ]);
        // 30 a bubble tea
        Cloth("weapon/30", [
            new(Ribbon("3,-12,1.5 7,-36,1.5"), c3, Line: 0.5, Side: None), new("-9,-20! 9,-20! 6.6,8! -6.6,8!", Side: (2.4, 0), Shine: ["-6.6,-14,0 -5.8,-6,1 -5,2,0"]),
            new(Join(new[] { (-3, 4), (1, 5), (4, 3), (-1, 1), (3, -1), (-4, 0) }.Select(p => Ellipse(p.Item1, p.Item2, 1.6))), dark, Side: None, Line: 0, Drop: None),
            new("-10.4,-22! 10.4,-22! 10,-18! -10,-18!", white, Side: (1.6, 0)),
        ]);
        // 31 rapier
        Cloth("weapon/31", [
            new("-1.8,-8! -1.6,-70 0,-90! 1.6,-70 1.8,-8!", Side: (1.6, 0)), Rod(-4, 10, 1.9), Cord("8,-6,1.2 11,4,1.2 2,12,1.2", c3),
            new("-10,-4! -7,-11 0,-14 7,-11 10,-4!", c3), Bead(0, 12, 2.8),
        ]);
        // 32 a bat
        Cloth("weapon/32", [
            new(Ribbon("0,12,2.2 0,-14,2.6 0,-44,6 0,-66,6.6"), Side: (3, 0), Shine: ["-3,-64,0 -3,-52,1 -2,-36,0"]), Rod(10, -8, 2.6, c3), Bead(0, 14, 3.6, c1),
        ]);
        // 33 a butterfly net
        Cloth("weapon/33", [
            Rod(30, -60, 1.7, c1),
            new("0,-94! 26,-92 44,-70 30,-60 0,-60!", white, ["10,-94,.3 14,-60,.3", "22,-93,.3 26,-60,.3", "0,-82,.3 40,-80,.3", "0,-71,.3 44,-70,.3"]),
            new(Cut(Ellipse(0, -77, 11, 19), Ellipse(0, -77, 8, 16)), c3),
        ]);
        // 34 lollipop
        Cloth("weapon/34", [
            Rod(14, -30, 1.6, white), new(Ellipse(0, -48, 21), Side: (3, 2)), .. Bow(0, -24, 0.6, 0, c3),
            new Piece(Ribbon("0,-48,1.4 5,-51,2 0,-57,2.4 -8,-50,2.6 -3,-39,2.6 10,-41,2.6 13,-55,2.6 0,-65,2.4 -14,-58,1.6 -17,-46,0"), c3).Flat,
        ]);
        // 35 sunflower
        Cloth("weapon/35", [
            Rod(24, -54, 1.8, c3), Badge(13, 10, -26, 10, c3),
            .. Around(12, Shape("0,-7! -5,-16 0,-25! 5,-16")).Select(petal => new Piece(Moved(petal, 0, -62), Side: (1, 0.6), Drop: (0.4, 0.6))),
            Bead(0, -62, 10, dark),
        ]);
        // 36 violin
        Cloth("weapon/36", [
            new("-4,-52 -13,-48 -13,-36! -9,-31 -14,-25! -15,-12 0,-4 15,-12 14,-25! 9,-31 13,-36! 13,-48 4,-52", Side: (3, 1),
                Ink: ["-6,-32,.3 -7,-26,.6 -6,-20,.3", "6,-32,.3 7,-26,.6 6,-20,.3"]),
            Rod(-34, -76, 2), Bead(0, -79, 3.6, c1), Rod(-8, -18, 2.4, c3), Cord("0,-16,.4 0,-74,.4", white),
        ]);
        // 37 trumpet
        Cloth("weapon/37", [
            new(Cut(Ellipse(6, -10, 8, 20), Ellipse(6, -10, 4.6, 16.6))), new("-2,22! -2,-30 -5,-44 -14,-54! 14,-54! 5,-44 2,-30 2,22!"),
            new(Ellipse(0, -54, 14, 3.6), c3),
            .. new[] { -16, -10, -4 }.Select(y => Bead(-4.6, y, 2, c3)),
        ]);
        // 38 torch
        Cloth("weapon/38", [
            new("0,-30! -12,-38 -13,-52 -7,-62! -5,-54! 0,-66 2,-78! 10,-62 14,-48 10,-36", Side: (3, 0)), new(Emblem(8, 0, -43, 10), gold, Line: 0, Drop: None),
            new("-2,16! -4.6,-28! 4.6,-28! 2,16!", dark), new("-9,-34! 9,-34! 6,-25! -6,-25!", c3),
        ]);
        // 39 skateboard
        Cloth("weapon/39", [
            Bead(10, -34, 4, white), Bead(10, 24, 4, white), new(Ribbon("0,-42,10 0,32,10"), Side: (3, 0)), Badge(6, 0, -18, 8, c3), Strap(9, 14), Strap(9, 20),
        ]);
        // 40 watering can
        Cloth("weapon/40", [
            new(Ribbon("-10,26,3 -22,16,2.4 -29,6,2")), new(Ellipse(-30, 4, 7, 3, -36), c3), new(Cut(Ellipse(2, 10, 11), Ellipse(2, 10, 8)), c3),
            new("-11,9! 15,9! 17,33! 2,35 -13,33!", Side: (4, 0)), .. Petals(2, 22, 7),
        ]);
        // 41 a crook with a bow and a bell
        Cloth("weapon/41", [
            new(Ribbon("0,50,2.3 0,-30,2.3 0,-68,2.3 10,-84,2.3 24,-78,2.3 24,-62,2.3 18,-58,2"), Side: (1.2, 0)), Bead(0, -42, 4.6), .. Bow(0, -52, 1, 0, c3),
        ]);
        // 42 magnifying glass
        Cloth("weapon/42", [Rod(12, -14, 2.6), new(Ellipse(0, -30, 17)), new(Ellipse(0, -30, 13), c3, Drop: None, Shine: ["-9,-30,0 -6,-37,1.6 1,-40,0"])]);
        // 43 a great sword
        Cloth("weapon/43", [
            new("-8,-12! -9,-78! 0,-96! 9,-78! 8,-12!", Side: (8, 0), Shine: ["-6,-74,0 -5.6,-54,1 -5.6,-30,0"]),
            new Piece(Ribbon("0,-74,0 0,-44,1.8 0,-14,1.8"), c3).Flat, Rod(-6, 14, 2.3),
            new("-19,-20! -10,-14! 10,-14! 19,-20! 15,-7! -15,-7!", c3), Badge(4, 0, -11, 5, gold), Bead(0, 16, 3.6, c3),
        ]);
        // 44 a slice of cake
        Cloth("weapon/44", [
            new(Ellipse(0, -2, 21, 4), white), new("-15,-22! 15,-26! 15,-3! -15,-3!", c3, Side: (3, 0)), Strap(15, -13, c1, 2),
            new("-16,-20! -16,-24! 4,-32! 16,-28! 16,-22! 6,-19 0,-22! -8,-18"),
            Badge(1, 3, -35, 5.4, gold),
        ]);
        // 45 carrot
        Cloth("weapon/45", [
            .. new[] { -10, 10, 0 }.Select(x => new Piece(Ribbon($"0,-38,1.6 {x * 0.7},-52,4 {x},-64,0"), c3)),
            new("0,16! -7,-16 -9,-34 0,-41 9,-34 7,-16", Side: (3, 0), Ink: ["-8,-28,.5 -2,-27,0", "7,-18,.5 1,-17,0", "-5,-8,.5 0,-7,0"]),
        ]);
        // 46 a blade of light
        Cloth("weapon/46", [
            new("-4,-12! -11,-34! -6,-38! -10,-60! -4,-62! 2,-92! 9,-58! 5,-54! 10,-34! 4,-12!", Side: (4, 0)), new Piece(Ribbon("0,-12,2 0,-44,3 1,-76,0"), c3).Flat,
            Rod(-6, 12, 2.1), Badge(10, 0, -11, 12, c3),
        ]);
    }
}
