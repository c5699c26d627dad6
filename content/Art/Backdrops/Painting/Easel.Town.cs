/*
 * Builds windows, houses, towers, roofs and street furniture out of plain shapes, each laid over
 * the ones before it, so the order of calls within a method decides what stays visible. Some
 * methods open a scope first and then paint in small units round their own origin, while others
 * work out coordinates from x and y directly. The meaning of y differs: windows and awnings hang
 * down from it, while houses, towers, fences and railings rise from it. Random choices come from
 * one shared sequence, so an added draw changes those that follow.
 */
namespace Plumiver.Content;

// Buildings and what stands in streets.
abstract partial class Easel
{
    /// <summary>A window seen from outside.</summary>
    protected void Casement(float x, float y, float width, float height, bool lit = true)
    {
        // The frame goes down first and reaches 3 past the pane on each side. Its lower edge is y
        // + height + 3, which is where the strip of shadow starts.
        Box(x - 3, y - 3, width + 6, height + 6, White, 2);
        Pane(x, y, width, height, lit);
        Line($"M{x + width / 2} {y}v{height}M{x} {y + height * 0.42f}h{width}", White, 1.8f);
        Box(x - 5, y + height + 3, width + 10, 2.4f, Shadow);
    }

    /// <summary>Rows of windows, of which most are lit at night.</summary>
    protected void Storeys(float x, float y, int across, int down, float pitch = 44, float rise = 54)
    {
        // Counts cells row by row: with across = 3, n = 4 gives column 1 (4 % 3) and row 1 (4 /
        // 3). With across = 0 the loop does not run, so nothing divides by zero.
        for (int n = 0; n < across * down; n++)
            Casement(x + n % across * pitch, y + n / across * rise, pitch * 0.62f, rise * 0.6f, lit: Any(0, 1) < 0.72f);
    }

    protected void House(float x, float y, float size, Wash wall, Wash roof)
    {
        using var house = At(x, y, size);
        // The chimney ends at -136, below the top of the roof, so the roof has to come later to
        // hide its foot.
        Box(34, -186, 18, 50, Brick.Shade);
        Box(31, -190, 24, 7, Snowy(Brick.Light), 2);
        Box(-76, -112, 152, 112, wall.Soft);
        Box(-76, -108, 152, 14, Shadow.Fading);
        Box(-76, -10, 152, 10, wall.Dark);
        Fill("M-90 -106L-58 -168H58L90 -106Z", Snowy(roof).Soft);
        Line("M-66 -152H66M-74 -137H74M-82 -122H82", Snowy(roof).Shade, 1.6f);
        Box(-92, -109, 184, 6, IsWinter ? White : roof.Dark, 3);
        Fill("M-24 -109V-140L0 -160L24 -140V-109Z", wall.Light);
        Line("M-29 -137L0 -162L29 -137", IsWinter ? White : roof.Dark, 6);
        Casement(-9, -138, 18, 20);
        Casement(-62, -80, 30, 38);
        Casement(32, -80, 30, 38);
        // Two arches on the same base: the second starts 4 further in and 4 lower, which leaves a
        // white door frame 4 wide.
        Arch(-18, -78, 36, 78, White);
        Arch(-14, -74, 28, 74, roof.Shade);
        Disc(8, -34, 2.2f, Gold);
        Bulb(0, -87, 3.4f);
        Pool(0, -20, 120, 70, 0.65f);
    }

    /// <summary>Far towers along the whole width.</summary>
    protected void Skyline(float y, float tallest, Wash wash)
    {
        // Each round moves on by at least 40 - 4 = 36, so the loop ends. Neighbours overlap by up
        // to 4 or stand up to 8 apart, and the last tower may run past 850.
        for (float x = -10; x < 850;)
        {
            float width = Any(40, 72), height = tallest * Any(0.4f, 1);
            Box(x + width * 0.25f, y - height - Any(0, 12), width / 2, 14, wash);
            Box(x, y - height, width, height, AnyOf(wash, wash.Light).To(wash.Pale));
            foreach (float top in Steps(y - height + 9, y - 14, 15))
                foreach (float left in Steps(x + 7, x + width - 12, 12))
                {
                    Box(left, top, 6, 8, Gleam);
                    // The window is already there in Gleam; about 45 in 100 get a second mark on
                    // the same spot in the Lit role.
                    if (Any(0, 1) < 0.45f)
                        using (Lit()) Box(left, top, 6, 8, Lamplight);
                }
            x += width + Any(-4, 8);
        }
    }

    protected void Tower(float x, float y, float width, float height, Wash wall, Wash roof)
    {
        float top = y - height, spire = width * 1.25f;
        Box(x - width / 2, top, width, height, wall.Soft);
        Box(x + width * 0.2f, top, width * 0.3f, height, Shadow);
        Box(x - width * 0.58f, top, width * 1.16f, 9, wall.Shade, 2);
        Line($"M{x} {top - spire}v-17", Cocoa, 1.5f);
        Fill($"M{x} {top - spire - 18}l17 5l-17 5Z", Gold);
        Fill($"M{x - width * 0.7f} {top}Q{x - width * 0.2f} {top - spire * 0.4f} {x} {top - spire}"
            + $"Q{x + width * 0.2f} {top - spire * 0.4f} {x + width * 0.7f} {top}Z", Snowy(roof).Soft);
        // Here sill is the upper edge of a window. A height of 174 puts them at y - 154, y - 102
        // and y - 50; below a height of about 70 there is none.
        foreach (float sill in Steps(top + 20, y - 50, 52)) ArchedPane(x - width * 0.13f, sill, width * 0.26f, width * 0.46f);
    }

    protected void ArchedPane(float x, float y, float width, float height)
    {
        // The same arch is added twice, once in the current role and once as Lit, so both must
        // keep the same measures.
        Arch(x, y, width, height, Violet.Shade);
        using (Lit()) Arch(x, y, width, height, Butter.To(Orange));
    }

    /// <summary>A roof whose eaves curve up, over the middle of its lower edge.</summary>
    protected void Eaves(float x, float y, float width, float height, Wash tiles)
    {
        float half = width / 2;
        using var roof = At(x, y);
        string outline = $"M{-half} -14Q{-half * 0.66f} -16 {-half * 0.52f} {-height}H{half * 0.52f}Q{half * 0.66f} -16 {half} -14"
            + $"Q{half * 0.9f} 2 {half * 0.7f} 2H{-half * 0.7f}Q{-half * 0.9f} 2 {-half} -14Z";
        Fill(outline, Snowy(tiles).Soft);
        // A rib starts at 0.7 of its lower x, so the ribs fan out downwards, and the clip cuts off
        // what would leave the tiles. The ridge is painted after the clip has closed, so its full
        // thickness shows.
        using (Within(outline))
            foreach (float rib in Steps(-half, half, 14)) Line($"M{rib * 0.7f} {-height}L{rib} 2", Shadow);
        Line($"M{-half * 0.55f} {-height}H{half * 0.55f}", tiles.Dark, 6);
    }

    protected void Awning(float x, float y, float width, Wash stripe, float drop = 28)
    {
        // The | 1 makes the count odd, so the first and last strips both get the stripe colour,
        // and keeps it above zero for the division. A width of 100 gives 4 | 1 = 5 strips of 20.
        int count = (int)(width / 22) | 1;
        float pitch = width / count;
        Box(x, y + drop, width, 20, Shadow.Fading);
        // Ending 1 short of the right edge keeps Steps from adding a strip that would begin on
        // that edge.
        foreach (var (n, left) in Steps(x, x + width - 1, pitch).Index())
        {
            var cloth = n % 2 == 0 ? stripe : White;
            Fill($"M{left} {y}h{pitch}v{drop}a{pitch / 2} {pitch / 2.6f} 0 0 1 {-pitch} 0Z", cloth.Shade.To(cloth));
        }
        Box(x - 2, y - 3, width + 4, 5, Snowy(stripe.Shade), 2);
    }

    protected void StreetLamp(float x, float y, float size, Wash? iron = null)
    {
        const string Glass = "M-14 -186H14L9 -158H-9Z";
        var metal = iron ?? Slate;
        using var lamp = Standing(x, y, size, 18);
        Pool(0, 6, 170, 56);
        Pool(0, -130, 100, 150, 0.7f);
        Fill("M-10 0V-8L-5 -14L-2.5 -156H2.5L5 -14L10 -8V0Z", metal);
        Halo(0, -172, 58);
        Fill(Glass, Cream.To(Butter));
        using (Lit()) Fill(Glass, White.To(Lamplight));
        Line("M-10 -157H10M-8 -140H8", metal, 4);
        Fill("M-19 -185Q-12 -200 0 -203Q12 -200 19 -185Z", Snowy(metal));
        Disc(0, -205, 3, Gold);
    }

    protected void Fence(float x, float y, float width, Wash wood, float height = 44)
    {
        Line($"M{x} {y - height * 0.28f}h{width}M{x} {y - height * 0.68f}h{width}", wood.Shade, 4);
        // A picket is 10 wide with a tip 7 high, so a height of 44 gives sides of 37. The last one
        // starts at most 9 before the end of the rails.
        foreach (float left in Steps(x, x + width - 9, 17)) Fill($"M{left} {y}v{7 - height}l5 -7l5 7V{y}Z", wood.Soft);
    }

    protected void Railing(float x, float y, float width, float height, Wash metal, float pitch = 16)
    {
        // The last post meets the right end only if width is a multiple of pitch: 100 at a pitch
        // of 16 ends at x + 96.
        foreach (float left in Steps(x, x + width, pitch)) Line($"M{left} {y}v{-height}", metal.Shade, 2.4f);
        Line($"M{x} {y - height}h{width}M{x} {y - 8}h{width}", metal, 4.5f);
    }

    protected void Parasol(float x, float y, float size, Wash cloth)
    {
        using var parasol = Standing(x, y, size, 66);
        Line("M0 0V-156", Cream.Shade, 4);
        // Three canopies, each narrower than the one below it, so what still shows of the lower
        // ones forms the stripes.
        Fill("M-78 -112Q-60 -154 0 -154Q60 -154 78 -112Q62 -120 48 -110H-48Q-62 -120 -78 -112Z", cloth.Soft);
        Fill("M-48 -109Q-38 -150 0 -154Q38 -150 48 -109Q32 -118 17 -108H-17Q-32 -118 -48 -109Z", White);
        Fill("M-17 -107Q-14 -142 0 -154Q14 -142 17 -107Q0 -116 -17 -107Z", cloth.Soft);
    }

    protected void Lifebuoy(float x, float y, float radius)
    {
        // The ring has radius 12 and a stroke of 8, so its outer edge lies at 16; dividing by 16
        // makes that edge equal radius.
        using var buoy = At(x, y, radius / 16);
        Ring(0, 0, 12, 12, White, 8);
        Fill("M-5 -15H5L3 -7H-3ZM-5 15H5L3 7H-3ZM-15 -5V5L-7 3V-3ZM15 -5V5L7 3V-3Z", Red);
    }

    protected void Sailboat(float x, float y, float size, Wash hull)
    {
        using var boat = At(x, y, size);
        Oval(0, 1, 50, 4, Gleam);
        // The mast reaches down to -12, behind the hull, whose rim at -16 covers its foot.
        Line("M0 -12V-104", Cocoa, 2.6f);
        Fill("M-4 -100Q-16 -50 -42 -22H-4Z", White.To(Cream));
        Fill("M4 -90Q34 -56 38 -22H4Z", hull.Pale);
        Fill("M-48 -16H50Q44 0 30 0H-34Q-44 -2 -48 -16Z", hull.Soft);
        Bulb(0, -105, 2.4f);
    }

    protected void VendingMachine(float x, float y, float size, Wash casing)
    {
        using var machine = Standing(x, y, size, 44);
        Pool(0, -30, 110, 100);
        Box(-36, -128, 72, 128, casing.Soft, 5);
        Box(-26, -28, 52, 15, casing.Deep, 3);
        Box(14, -46, 12, 11, White, 2);
        // Open until the method ends, so the panel and the goods are Shining while the casing
        // above keeps the caller's role.
        using var shining = Shining();
        Box(-29, -120, 58, 68, Ice, 3);
        // Three rows (-116, -95, -74) of four. Each read of Pastel moves on one colour of seven,
        // so goods above each other differ.
        foreach (float top in Steps(-116, -72, 21))
            foreach (float left in Steps(-25, 17, 13.6f)) Box(left, top, 9, 16, Pastel, 2.5f);
    }
}
