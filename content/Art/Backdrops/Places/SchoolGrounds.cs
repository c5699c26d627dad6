/*
 * Paints six outdoor school scenes, one per public method, through the drawing helpers of Easel,
 * with most layouts balanced about x = 425. The class has no fields and passes nothing from one
 * scene to another. Within a scene the order of calls matters: the background goes down first and
 * later shapes cover earlier ones. Gate hands its building to Schoolhouse, while the other scenes
 * call the helpers directly. Season, IsWinter and Snowy tie some of the paints to the time of
 * year.
 */
namespace Plumiver.Content;

/// <summary>Round the school, and where else children play.</summary>
sealed class SchoolGrounds : Easel
{
    /// <summary>
    /// Worked out afresh on each read, so it follows Season at the moment of painting; every season
    /// but summer gives Leaves.
    /// </summary>
    Wash Blossom => Season == Season.Summer ? Pink.Light : Leaves;

    /// <summary>
    /// Draws about a local origin at the middle of the building's foot, so y is the ground line and
    /// heights are negative. The using declaration holds that placement until the method returns,
    /// which makes all the parts move and scale together. At size 0.95 the 600-wide front covers
    /// 570, from x = 140 to 710.
    /// </summary>
    void Schoolhouse(float y, float size)
    {
        using var school = At(425, y, size);
        Box(-300, -170, 600, 170, Cream.Soft);
        Box(-308, -180, 616, 13, Snowy(Coral.Shade), 3);
        Storeys(-284, -152, 5, 3, 44, 50);
        Storeys(80, -152, 5, 3, 44, 50);
        // The middle bay has to follow the main block, because it stands in front of it; it rises
        // 60 above the wall top, from -170 to -230.
        Box(-58, -230, 116, 230, Peach.Soft);
        Peak(0, -228, 146, 50, Snowy(Coral.Shade));
        Clock(0, -192, 24, Wood);
        Storeys(-36, -146, 2, 1);
        Arch(-36, -88, 72, 88, White);
        ArchedPane(-30, -82, 60, 82);
        Line("M0 -82V0", White, 3);
        Pool(0, -20, 160, 90, 0.7f);
    }

    public void Gate()
    {
        Woods(300);
        Schoolhouse(300, 0.95f);
        Box(0, 300, 850, 32, Grass.Light);
        // The path widens towards the viewer to suggest distance: 66 across at y = 300 and 226 at
        // y = 332, both centred on 425. It ends level with the foot of the grass strip, so the two
        // must change together.
        Fill("M392 300h66l80 32H312Z", Snowy(Stone.Light));
        Paving(Snowy(Stone));
        BothSides(() =>
        {
            Tree(60, 330, 1.2f, Blossom);
            Railing(0, 296, 260, 46, Slate);
            Bricks(0, 288, 260, 58, Brick, 30);
            Box(0, 284, 260, 8, Snowy(Cream));
            Bricks(250, 220, 50, 132, Brick.Shade, 25);
            Box(244, 212, 62, 11, Snowy(Cream), 3);
            Bulb(275, 198, 14);
            Pool(275, 320, 170, 150);
            Bush(60, 362, 110, Pink);
        });
        // Kept out of BothSides so that the lettering is drawn once.
        Sign("School", 680, 316, 16, Cream, Cocoa);
    }

    public void Courtyard()
    {
        Bricks(0, 110, 850, 220, Peach);
        Box(0, 92, 850, 22, Snowy(Teal.Shade).Soft);
        Storeys(26, 130, 13, 1, 63, 64);
        // Eight arches start at 20, 125 and so on up to 755. Each opening is 75 wide, so the row
        // runs from 20 to 830 and leaves 20 free at either end of the 850 width.
        foreach (float x in Steps(20, 780, 105))
        {
            Arch(x - 6, 204, 87, 126, Cream);
            Arch(x, 210, 75, 120, Violet.Light.To(Lilac));
            // Repeats the opening exactly, this time inside Lit, so its coordinates must match the
            // line above.
            using (Lit()) Arch(x, 210, 75, 120, Gold.Alpha(0.8f).To(Orange.Alpha(0.5f)));
        }
        Paving(Snowy(Sand), 42);
        BothSides(() =>
        {
            Oval(60, 362, 190, 26, Grass);
            Tree(60, 360, 1.2f);
            Bench(210, 366, 0.9f, Wood);
            StreetLamp(128, 384, 1);
        });
        // Held until the method ends, so all that follows is placed from the fountain's foot;
        // anything meant for scene coordinates has to go above this line.
        using var fountain = Standing(425, 372, 1, 130);
        Pool(0, -50, 170, 120, 0.7f);
        Box(-116, -34, 232, 34, Stone.Soft, 10);
        Oval(0, -34, 120, 14, Stone.Pale);
        Oval(0, -35, 106, 9, IsWinter ? Ice : Sky);
        Fill("M-16 -34Q-4 -60 -9 -90H9Q4 -60 16 -34Z", Stone);
        Fill("M-54 -104H54Q44 -82 0 -82T-54 -104Z", Stone.Soft);
        Line("M0 -104V-152M0 -130Q-26 -176 -42 -106M0 -130Q26 -176 42 -106M-52 -102Q-76 -96 -80 -38M52 -102Q76 -96 80 -38", Ice.To(Sky), 4);
    }

    public void Rooftop()
    {
        Mountain(560, 270, 420, 130, Blue.Light);
        Skyline(320, 110, Lilac);
        Paving(Snowy(Mint.Shade), 76);
        // Each pass draws one falling and one rising diagonal, 136 high like the strip given to
        // Within. Starting at -140 lets the falling strokes enter from the left: the one from x =
        // -120 reaches the foot at 16. Starting at 0 would leave that corner without them.
        using (Within(0, 170, 850, 136))
            foreach (float x in Steps(-140, 850, 20)) Line($"M{x} 170l136 136M{x + 136} 170l-136 136", Pine.Alpha(0.35f), 1);
        Railing(0, 312, 850, 142, Pine.Light, 106);
        Box(0, 304, 850, 28, Stone.Soft);
        Box(0, 300, 850, 7, White);
        Line("M90 130V96M160 130V96", Slate, 5);
        Box(76, 40, 98, 62, Sky.Soft, 18);
        Line("M78 60h94M78 82h94", Blue.Light);
        using (Front(30, 136, 190, 194, Cream, 50))
        {
            Box(24, 130, 202, 11, Snowy(Stone), 2);
            Door(110, 72, Blue.Light, 196, glazed: true);
            Bulb(146, 172, 7);
            Pool(160, 300, 220, 170);
            Railing(58, 330, 22, 196, Steel, 22);
            foreach (float y in Steps(150, 310, 18)) Line($"M58 {y}h22", Steel, 3);
        }
        Bench(560, 358, 1.05f, Oak);
        VendingMachine(780, 372, 1.1f, Red);
        Bush(680, 334, 66, Gold);
        Boards(646, 332, 68, 24, Wood, 17);
    }

    public void Track()
    {
        Woods(262, 80);
        // Each row down is 15 lower and 16 wider, and shifts 8 left to stay centred: row 0 spans
        // 230 to 620, row 4 spans 198 to 652. The boxes are 16 high, so neighbours overlap by 1
        // and show no gap.
        for (int row = 0; row < 5; row++)
        {
            Box(230 - row * 8, 196 + row * 15, 390 + row * 16, 16, Stone.Soft);
            foreach (float x in Steps(240 - row * 8, 600 + row * 8, 22)) Box(x, 196 + row * 15, 17, 8, row % 2 == 0 ? Blue : Coral, 3);
        }
        Line("M232 196V140M425 196V140M618 196V140", White, 5);
        Awning(216, 122, 418, Blue, 20);
        Box(0, 262, 850, 90, Grass.Light.To(Grass));
        Line("M60 312V250H190V312M60 250l16 10v44h98v-44l16 -10", White, 4);
        foreach (float x in Steps(88, 164, 12)) Line($"M{x} 260v44", Gleam, 1.4f);
        Fill("M0 346Q425 306 850 346V500H0Z", Snowy(Coral).Light.To(Snowy(Coral).Shade));
        // Lines grow thicker as they come nearer: y = 348 gives about 1.5 and y = 472 about 4.4.
        // The control point, 40 higher, lifts the middle of each curve by 20.
        foreach (float y in (float[])[348, 368, 394, 428, 472, 526]) Line($"M0 {y}Q425 {y - 40} 850 {y}", White, (y - 280) / 44);
        Line("M640 334L790 500", White, 7);
        BothSides(() =>
        {
            Line("M120 262V76", Steel, 6);
            Box(88, 44, 64, 38, Slate, 4);
            // Integer division and remainder lay six lamps out as two rows of three; n = 4 lands
            // in the second row, middle column, at (120, 72).
            for (int n = 0; n < 6; n++) Bulb(100 + n % 3 * 20, 54 + n / 3 * 18, 7, Ice);
            Pool(230, 390, 330, 150);
        });
        // Three hurdles, at 660, 722 and 784. The bar overhangs its legs by 3 on each side, and
        // the red strokes run at 284.5, the middle of its 9 height.
        foreach (float x in Steps(660, 790, 62))
        {
            Line($"M{x} 318v-34M{x + 44} 318v-34", Steel.Shade, 3);
            Box(x - 3, 280, 50, 9, White);
            Line($"M{x + 8} 284.5h6m16 0h6", Red, 7);
        }
    }

    public void Playground()
    {
        Skyline(280, 110, Sky);
        Woods(304);
        Lawn(300);
        Fence(0, 312, 850, White, 38);
        Oval(425, 410, 400, 72, Snowy(Sand).Soft);
        Tree(810, 350, 1.1f);
        using (Standing(180, 366, 1, 120))
        {
            Line("M-70 0V-170M0 0V-170", Teal, 8);
            foreach (float y in Steps(-84, -14, 18)) Line($"M-70 {y}H0", Gold, 5);
            Railing(-70, -100, 70, 36, Gold, 14);
            Peak(-35, -166, 108, 52, Snowy(Red).Soft);
            // The outline runs down the upper edge and back along the lower one, so the chute is
            // 18 thick at the top and 16 at the foot.
            Fill("M0 -112C70 -112 70 -22 150 -18V-2C56 -2 56 -92 0 -94Z", Rose.Soft);
        }
        using (Standing(590, 360, 1, 120))
        {
            // The two left ropes hang at -62 and 20; adding 42 gives -20 and 62, which keeps the
            // pair balanced about the frame's centre.
            foreach (float x in (float[])[-62, 20])
            {
                Line($"M{x} -164V-42M{x + 42} -164V-42", Steel.Shade);
                Box(x - 5, -44, 52, 9, Pastel.Shade, 4);
            }
            Line("M-122 0L-96 -166L-78 -6M122 0L96 -166L78 -6", Blue, 8);
            Line("M-102 -166H102", Gold, 10);
        }
        StreetLamp(410, 338, 0.95f, Pine);
        StreetLamp(30, 392, 1.15f, Pine);
        Ball(740, 416, 17, Red);
        Fill("M100 404h28l-4 26h-20Z", Blue);
        Puff(150, 432, 50, 14, Snowy(Oak), Snowy(Sand));
    }

    public void SwimmingPool()
    {
        Woods(250);
        Fence(0, 262, 850, White, 50);
        Box(0, 260, 850, 72, Cream);
        Paving(Cream.Shade.Light, 44);
        Fill("M160 270H690L810 366H40Z", White);
        using (Shining())
        {
            // The water is inset from the white shape before it, which therefore stays visible as
            // a rim.
            Fill("M168 275H682L786 359H64Z", Teal.Light.To(0x6CC8F4));
            Fill("M168 275H682L692 284H158Z", Teal);
            Ripples(170, 288, 520, 66);
        }
        // The outer loop picks a lane and t runs from the far edge to the near one. For lane 1.5
        // the floats spread from x = 581 towards 641 and grow from 3 to about 5, matching the
        // basin's slant. The index colours them two red, then two white.
        foreach (float lane in Steps(-1.5f, 1.5f, 1))
            foreach (var (n, t) in Steps(0, 1, 0.07f).Index())
                Oval(425 + lane * (104 + 40 * t), 284 + 74 * t, 3 + t * 2, 2.4f, n % 4 < 2 ? Red : White);
        Ring(420, 322, 24, 8, Pink, 10);
        Line("M440 318q14 -16 2 -28q8 -10 16 0", Pink, 7);
        Line("M690 352V318q0 -16 18 -10v56M716 352V318q0 -16 18 -10v56", Steel, 4);
        Line("M560 266V176M590 266V176M560 200h30M560 222h30M560 244h30", Steel, 4);
        Box(476, 186, 120, 8, Blue, 4);
        Lifebuoy(300, 234, 17);
        Palm(40, 330, 1);
        Palm(830, 320, -0.9f);
        Parasol(70, 420, 1.1f, Coral);
        Ball(790, 430, 22, Gold);
        FairyLights(70, 104, 730, 24);
        Pool(425, 370, 460, 120, 0.7f);
    }
}
