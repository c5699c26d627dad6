namespace Plumiver.Content;

/// <summary>The hour, weather or season in which a place shows, in the order of the picker.</summary>
enum Ambience { Day, Evening, Night, Rain, Winter, Autumn, Dawn, RainyNight, WinterNight, Moonlight }

/// <summary>What an ambience does to a place.</summary>
/// <param name="Outdoors">Tints the land.</param>
/// <param name="Indoors">Tints a room.</param>
/// <param name="Lamps">How bright the lights are, up to 1.</param>
/// <param name="Sun">Tints the patches on a room's floor.</param>
/// <param name="Gloom">How dark a room is beyond the reach of its lamps, up to 1.</param>
/// <param name="Shafts">Tints the light that falls through a room's windows.</param>
/// <param name="Glass">Lies over the view from a window.</param>
sealed record Lighting(
    BackdropLayer Sky, Tint Outdoors, Tint Indoors, float Lamps,
    Tint? Sun = null, BackdropLayer? Weather = null, Season Season = Season.Summer, float Gloom = 0,
    Tint? Shafts = null, BackdropLayer? Glass = null)
{
    static readonly BackdropLayer
        day = Paint(sky => sky.Day()), dawn = Paint(sky => sky.Dawn()),
        evening = Paint(sky => sky.Evening()), night = Paint(sky => sky.Night(566, 54)),
        moonInWindow = Paint(sky => sky.Night(462, 116)),
        grey = Paint(sky => sky.Grey()), dark = Paint(sky => sky.DarkClouds()), pale = Paint(sky => sky.Pale()),
        rain = Paint(sky => sky.Rain()), snow = Paint(sky => sky.Snow()),
        wetGlass = Paint(sky => sky.WetGlass()), coldGlass = Paint(sky => sky.ColdGlass()),
        leaves = Paint(sky => sky.FallingLeaves()), mist = Paint(sky => sky.Mist());

    static readonly Tint
        sunset = new(1.02f, 0.84f, 0.72f, 1, -4, -16, 8), sunsetRoom = new(1.04f, 0.92f, 0.78f, 1, -10, -22, -2),
        moonlit = new(0.3f, 0.37f, 0.56f, 1, 10, 10, 42), lamplitRoom = new(1.2f, 1.2f, 1.08f, 1, -44, -62, -52),
        wet = new(0.7f, 0.77f, 0.86f, 1, 8, 10, 18), wetRoom = new(1.04f, 1.06f, 1.02f, 1, -42, -34, -10),
        wetNight = new(0.27f, 0.35f, 0.48f, 1, 8, 12, 32), snowNight = new(0.42f, 0.49f, 0.66f, 1, 8, 10, 40),
        misty = new(0.84f, 0.76f, 0.82f, 1, 38, 34, 40), snugRoom = new(1.1f, 1.12f, 1.1f, 1, -22, -35, -36),
        darkRoom = new(0.54f, 0.64f, 0.7f, 1, -48, -50, 6);

    static readonly Dictionary<Ambience, Lighting> all = new()
    {
        [Ambience.Day] = new(day, Tint.None, Tint.None, 0, Sun: new(1, 0.98f, 0.88f, 0.36f)),
        [Ambience.Evening] = new(evening, sunset, sunsetRoom, 0.8f, Sun: new(1, 0.8f, 0.45f, 0.5f)),
        [Ambience.Night] = new(night, moonlit, lamplitRoom, 1, Gloom: 0.62f),
        [Ambience.Rain] = new(grey, wet, wetRoom, 0.7f, Weather: rain, Glass: wetGlass),
        [Ambience.Winter] = new(pale, Tint.None, snugRoom, 0, Weather: snow, Season: Season.Winter, Glass: coldGlass),
        [Ambience.Autumn] = new(day, Tint.None, Tint.None, 0, Weather: leaves, Season: Season.Autumn),
        [Ambience.Dawn] = new(dawn, misty, misty, 0, Weather: mist),
        [Ambience.RainyNight] = new(dark, wetNight, lamplitRoom, 1, Weather: rain),
        [Ambience.WinterNight] = new(night, snowNight, lamplitRoom, 1, Weather: snow, Season: Season.Winter),
        [Ambience.Moonlight] = new(moonInWindow, moonlit, darkRoom, 0, Sun: new(0.7f, 0.86f, 1, 0.5f), Shafts: new(0.62f, 0.82f, 1, 0.72f)),
    };

    public static Lighting Of(Ambience ambience) => all[ambience];

    static BackdropLayer Paint(Action<Skies> paint) => new(Easel.Paint(paint).Land, BackdropLayer.Soft);
}
