namespace Plumiver.Content;

/// <summary>Where journeys lead.</summary>
sealed class FarLands : Easel
{
    public void Seaside()
    {
        Puff(640, 232, 170, 26, Teal, Green.Light);
        Water(230, 120, 0x48BFE0);
        Sailboat(470, 250, 0.5f, Red);
        Birds(330, 120, White);
        Fill("M0 330Q140 306 290 326T580 322T850 318V500H0Z", White.Alpha(0.85f));
        Fill("M0 342Q140 318 290 338T580 334T850 330V500H0Z", Sand.Shade);
        Fill("M0 354Q140 332 290 350T580 346T850 344V500H0Z", Sand.Light.To(Sand));
        Strew(50, 0, 366, 850, 134, (x, y) => Oval(x, y, 2.4f, 1.2f, Oak));
        using (Standing(740, 372, 1, 96))
        {
            Boards(-76, -130, 152, 130, Teal.Light, 19);
            Pane(-58, -104, 116, 50);
            Bottles(-52, -54, 104);
            Box(-70, -55, 140, 8, White, 3);
            Fill("M-104 -118L-50 -182H50L104 -118l-20 -4l-12 8l-18 -8l-18 8l-18 -8l-18 8l-18 -8l-18 8l-18 -8l-18 8l-12 -8Z", Gold.Soft);
            FairyLights(-92, -120, 184, 4);
            Lifebuoy(0, -24, 17);
            Pool(-20, -10, 240, 120);
        }
        Oval(634, 316, 16, 62, Coral.Soft);
        Line("M634 258V374", White, 4);
        Palm(40, 384, 1.2f);
        Fill("M140 384h110l24 28H140l-14 -14Z", Blue.Light);
        Line("M170 386l6 24M204 386l12 24", White, 8);
        Parasol(190, 386, 0.95f, Red);
        foreach (var (x, height) in new[] { (500, 26), (544, 26), (522, 42) })
        {
            Box(x - 11, 380 - height, 22, height, Oak.Soft);
            Peak(x, 380 - height, 26, 14, Oak.Shade);
        }
        Star(90, 462, 15, Coral);
        Star(770, 456, 11, Pink);
        PaperLantern(120, 160, 0.8f, Coral);
        Pool(170, 390, 170, 80, 0.6f);
    }

    public void SnowVillage()
    {
        Season = Season.Winter;
        Mountain(170, 280, 520, 220, Blue.Light);
        Mountain(680, 280, 560, 190, Steel);
        Hills(276, 20, Ice.To(White));
        foreach (float x in Steps(20, 850, 58)) Fir(x, Any(286, 298), Any(0.35f, 0.55f), Teal);
        Lawn(308);
        Trail(430, 316, Stone);
        House(240, 326, 0.9f, Wood.Light, Red);
        House(620, 322, 0.8f, Coral.Light, Teal);
        Fir(430, 326, 1.1f);
        Strew(14, -1, 180, 2, 116, (side, y) => Bulb(430 + Math.Sign(side) * Any(0.1f, 1) * (y - 150) / 3, y, 3.6f, Pastel.Shade));
        using (Shining()) Star(430, 146, 14, Gold);
        Pool(430, 310, 150, 130);
        Fir(30, 400, 1.6f);
        StreetLamp(130, 384, 1.05f, Navy.Light);
        Fir(836, 380, 1.4f);
        using var snowman = Standing(742, 398, 1, 46);
        Line("M-24 -64L-56 -86M24 -64L56 -84", Cocoa, 3.4f);
        Disc(0, -36, 38, White.To(Lilac.Light));
        Disc(0, -90, 26, White.To(Ice.Shade));
        Line("M-20 -68Q0 -60 20 -68M12 -64l5 24", Red, 9);
        Line("M-9 -95h.1M9 -95h.1M0 -44h.1M0 -28h.1", Coal, 5.5f);
        Fill("M0 -91L-20 -85L0 -83Z", Orange);
        Fill("M-26 -108v-6h10v-24h32v24h10v6Z", Navy);
    }

    public void Desert()
    {
        foreach (var (x, width, height) in new[] { (560, 300, 170), (730, 200, 110), (400, 130, 70) })
        {
            Peak(x, 280, width, height, Sand.To(Gold.Light));
            Fill($"M{x} {280 - height}L{x + width / 2} 280H{x + width / 8}Z", Orange.Shade.Alpha(0.55f));
        }
        Hills(276, 20, Peach);
        Hills(308, 22, Sand.To(Orange.Light));
        Oval(210, 326, 150, 20, Green.Light);
        Oval(214, 326, 126, 13, Teal.Light.To(Sky));
        Palm(110, 322, 0.75f);
        Palm(300, 316, -0.55f);
        Hills(362, 14, Sand.Light.To(Oak));
        Strew(22, 0, 380, 820, 116, (x, y) => Line($"M{x} {y}q20 -7 40 0t40 0", Wood.Alpha(0.3f)));
        using (Standing(650, 366, 1, 100))
        {
            Awning(-80, -66, 160, Wine.Light, 58);
            Fill("M-96 -62Q-30 -82 0 -124Q30 -82 96 -62Z", Wine.Light.Soft);
            ArchedPane(-22, -58, 44, 60);
        }
        Flame(530, 374, 0.55f);
        Line("M514 376h32", Cocoa, 7);
        Cactus(50, 420, 1.3f);
        Cactus(806, 410, 1);
        Rock(124, 426, 0.6f, Brick);
    }

    void Cactus(float x, float y, float size)
    {
        using var cactus = Standing(x, y, size, 30);
        Line("M0 -46Q-30 -44 -30 -84M0 -62Q28 -60 28 -100", Green.Shade, 17);
        Arch(-13, -130, 26, 130, Green.Soft);
        Line("M-5 -6V-118M5 -6V-118", Pine, 1.2f);
        Bloom(2, -131, 9, Rose);
    }

    public void Waterfall()
    {
        Woods(110, 120);
        Box(340, 92, 170, 220, Sky.To(Ice));
        Strew(22, 350, 96, 150, 150, (x, y) => Line($"M{x} {y}v{Any(30, 70)}", White.Alpha(0.8f), Any(2, 5)));
        BothSides(() =>
        {
            Fill("M0 80L200 70L350 88L366 150L352 200L372 310H0Z", Steel.To(Violet.Light));
            Fill("M250 80L350 88L366 150L352 200L372 310H290L300 220L270 170Z", Shadow);
            Line("M40 170h110l30 14M170 236h100M60 260h70M210 140h70", Slate.Alpha(0.35f), 4);
            foreach (float x in Steps(20, 320, 74)) Crown(x, Any(74, 92), 42, Leaves);
            foreach (float x in Steps(120, 300, 58)) Line($"M{x} 110q-10 30 0 {Any(50, 110)}", Leaves.Shade, 4);
        });
        Water(296, 80, Teal);
        foreach (float x in Steps(350, 500, 50)) Puff(x, 310, 90, Any(20, 32), Ice, White);
        foreach (float x in (float[])[250, 560, 620])
        {
            Oval(x, 336, 22, 5, Green);
            using (Shining()) Bloom(x, 330, 8, Pink);
        }
        Lawn(364);
        BothSides(() =>
        {
            Rock(130, 366, 1.1f, Steel);
            Tree(10, 396, 1.2f);
            Bush(30, 506, 170, Pink);
        });
        Pool(425, 260, 170, 200, 0.6f);
        Fireflies(26, Sky);
    }

    public void PirateShip()
    {
        Puff(140, 232, 150, 30, Teal, Green.Light);
        Palm(140, 214, 0.25f);
        Water(230, 110, Blue);
        Planks(Wood.Light);
        Boards(0, 296, 850, 36, Wood.Shade, 60);
        Railing(0, 304, 850, 42, Wood, 24);
        Box(0, 254, 850, 10, Cocoa.Soft);
        BothSides(() =>
        {
            foreach (float x in Steps(20, 140, 40)) Line($"M{x} 256L{230 + x / 4} 0", Cocoa, 2.4f);
            foreach (float t in Steps(0.1f, 0.95f, 0.12f)) Line($"M{20 + 215 * t} {256 - 256 * t}H{140 + 125 * t}", Cocoa, 1.8f);
            PaperLantern(270, 224, 0.75f, Gold);
            Pool(250, 360, 220, 120);
        });
        Box(412, 0, 26, 356, Wood.To(Cocoa), 4);
        Fill("M280 30H570Q604 110 574 180Q425 150 276 180Q246 110 280 30Z", White.To(Sand));
        Line("M266 30H584", Cocoa, 10);
        Line("M384 78L466 138M466 78L384 138", Coal.Light, 9);
        Disc(425, 92, 27, Coal.Light);
        Box(410, 108, 30, 19, Coal.Light, 5);
        Line("M414 94h.1M436 94h.1", Cream, 13);
        using (Standing(570, 364, 1, 34))
        {
            Box(-10, -70, 20, 70, Cocoa);
            foreach (float turn in Steps(0, 135, 45))
                using (At(0, -76, 1, turn)) Line("M-48 0H48", Oak, 5);
            Ring(0, -76, 34, 34, Oak.Shade, 8);
            Disc(0, -76, 9, Gold);
        }
        Line("M160 342L96 318", Coal.Light, 32);
        Disc(150, 362, 19, Cocoa);
        Disc(150, 362, 6, Gold);
        Barrel(40, 410, 1.2f);
        Chest(760, 402, 1.2f);
        Strew(14, 690, 400, 130, 18, (x, y) => Oval(x, y, 6, 3, Gold));
    }

    public void Volcano()
    {
        Box(0, 0, 850, 330, Wine.Dark.To(Orange));
        foreach (float x in Steps(330, 560, 76)) Crown(x, Any(10, 50), 62, Plum.Light);
        Mountain(110, 310, 380, 150, Plum, snow: false);
        Mountain(760, 310, 400, 170, Plum, snow: false);
        Fill("M150 312Q330 220 376 104H474Q520 220 700 312Z", Plum.To(Coal));
        Halo(425, 100, 130, Orange);
        using (Shining())
        {
            Fill("M376 104Q425 90 474 104L488 146Q474 160 466 138Q456 200 486 250L520 312H470Q432 230 434 150Q420 176 410 140"
                + "Q396 200 350 240Q384 180 386 132Q372 150 364 136Z", Gold.To(Coral));
            Strew(14, 350, 30, 150, 60, (x, y) => Disc(x, y, Any(2, 6), Gold));
            Box(0, 304, 850, 60, Gold.To(Red));
            Ripples(0, 310, 850, 36);
        }
        Hills(352, 10, Plum.To(Coal));
        Strew(9, 0, 380, 800, 110, (x, y) => Neon($"M{x} {y}l22 -5l14 8l26 -4", Orange.Alpha(0.6f)));
        BothSides(() =>
        {
            Fill("M0 420V200L30 150L56 260L80 230L120 410Z", Coal.Light.To(Coal));
            Rock(170, 372, 0.9f, Plum.Light);
        });
        Pool(425, 350, 520, 110);
    }

    public void Moon()
    {
        Box(0, 0, 850, 340, Coal.Deep.To(Navy));
        Glow(300, 130, 340, 110, Violet.Alpha(0.4f));
        using (Shining())
        {
            Stars(130);
            Glow(640, 110, 100, 100, Sky.Alpha(0.5f));
            Disc(640, 110, 62, Sky.To(Blue));
            Fill("M598 80q20 -26 44 -20q4 18 -14 26q10 18 -4 34q-24 -8 -26 -40ZM652 112q24 -18 42 0q-4 34 -30 44q-14 -20 -12 -44Z", Green);
            Line("M590 124q20 10 40 4M644 80q22 -2 38 10", White.Alpha(0.8f), 6);
            Planet(340, 80, 20, Coral);
        }
        Hills(286, 30, Steel.Shade);
        Hills(318, 12, Stone.Light.To(Steel));
        Strew(13, 0, 340, 850, 150, (x, y) =>
        {
            using var crater = At(x, y, (y - 270) / 200 * Any(0.6f, 1.3f));
            Oval(0, 0, 50, 12, Stone.Pale);
            Oval(0, -1, 41, 8, Steel.Shade.To(Stone));
        });
        using (Standing(130, 366, 1, 70))
        {
            Fill("M-30 -90Q-70 -60 -62 0L-26 -34H26L62 0Q70 -60 30 -90Z", Red.Soft);
            Fill("M-28 -26Q-62 -150 0 -244Q62 -150 28 -26Z", White.To(Stone));
            Fill("M-29 -186Q-18 -218 0 -244Q18 -218 29 -186Z", Red);
            Disc(0, -136, 22, Steel);
            Pane(-16, -152, 32, 32, radius: 16);
            Pool(0, -60, 190, 190);
        }
        Fill("M640 334a84 78 0 0 1 168 0Z", Sky.Alpha(0.75f).Soft);
        Tree(724, 332, 0.26f);
        Line("M690 332q0 -60 34 -76q34 16 34 76M654 294h140", White.Alpha(0.7f));
        Box(632, 330, 184, 14, White.Soft, 5);
        Pool(724, 320, 170, 110);
        Line("M540 350V262", White, 3);
        Box(541, 262, 50, 32, Pink);
        Heart(566, 278, 9, White);
    }

    public void SeaFloor()
    {
        Box(0, 0, 850, 500, ((Wash)0x7FE3E6).To(0x2F6FC0));
        foreach (float x in Steps(120, 860, 150)) Fill($"M{x} 0h56l-70 330h-100Z", White.Alpha(0.22f).Fading);
        Hills(286, 36, Blue.Shade);
        foreach (var (x, width, height) in new[] { (340, 40, 90), (510, 40, 90), (386, 44, 130), (464, 44, 130), (425, 56, 160) })
            Tower(x, 324, width, height, Lilac, Teal.Light);
        Pool(425, 260, 200, 180);
        Hills(326, 10, Mint.To(Sand));
        Strew(20, 0, 350, 820, 146, (x, y) => Line($"M{x} {y}q16 -8 32 0t32 0", White.Alpha(0.4f), 2.4f));
        BothSides(() =>
        {
            Strew(5, 0, 350, 240, 30, (x, y) => Seaweed(x, y, Any(1, 2) - x / 400, AnyOf(Green, Teal)));
            Rock(50, 410, 1.5f, Violet.Light);
            using (Shining()) Strew(3, 20, 380, 190, 30, (x, y) => CoralBranch(x, y, Any(0.8f, 1.3f), AnyOf(Coral, Pink, Gold)));
        });
        Chest(590, 364, 0.8f);
        Star(120, 466, 16, Coral);
        Strew(7, 120, 70, 200, 130, (x, y) => Fish(x, y, Any(0.7f, 1.2f), AnyOf(Orange, Gold)));
        Strew(3, 570, 60, 220, 130, (x, y) =>
        {
            Halo(x, y, 56, Pink);
            using var shining = Shining();
            foreach (float arm in Steps(-14, 14, 9)) Line($"M{x + arm} {y}q-7 14 0 26t0 24", Blush.Alpha(0.8f));
            Fill($"M{x - 25} {y}c0 -38 50 -38 50 0q-25 8 -50 0Z", Blush.To(Pink));
        });
        Strew(26, 0, 10, 850, 300, (x, y) => Bubble(x, y, Any(3, 9)));
    }
}
