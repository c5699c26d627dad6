namespace Plumiver.Content;

/// <summary>The hour, weather or season in which a place shows, in the order of the picker.</summary>
enum Ambience { Day, Evening, Night, Rain, Winter, Autumn, Dawn, RainyNight, WinterNight, Moonlight }

/// <summary>What an ambience does to a place.</summary>
/// <param name="Outdoors">Tints the land.</param>
/// <param name="Indoors">Tints a room.</param>
/// <param name="Lamps">How bright the lights are, up to 1.</param>
/// <param name="Sun">Tints the patches on a room's floor.</param>
/// <param name="Gloom">How dark a room is beyond the reach of its lamps, up to 1.</param>
sealed record Lighting(
    BackdropLayer Sky, Tint Outdoors, Tint Indoors, float Lamps,
    Tint? Sun = null, BackdropLayer? Weather = null, Season Season = Season.Summer, float Gloom = 0)
{
    static readonly BackdropLayer
        day = Paint(sky => sky.Day()), dawn = Paint(sky => sky.Dawn()),
        evening = Paint(sky => sky.Evening()), night = Paint(sky => sky.Night(566, 54)),
        moonInWindow = Paint(sky => sky.Night(462, 116)),
        grey = Paint(sky => sky.Grey()), dark = Paint(sky => sky.DarkClouds()), pale = Paint(sky => sky.Pale()),
        rain = Paint(sky => sky.Rain()), snow = Paint(sky => sky.Snow()),
        leaves = Paint(sky => sky.FallingLeaves()), mist = Paint(sky => sky.Mist());

    static readonly Tint
        sunset = new(1.02f, 0.84f, 0.72f, 1, -4, -16, 8), sunsetRoom = new(1.04f, 0.92f, 0.78f, 1, -10, -22, -2),
        moonlit = new(0.3f, 0.37f, 0.56f, 1, 10, 10, 42), lamplitRoom = new(1.14f, 1.1f, 0.98f, 1, -32, -46, -40),
        wet = new(0.7f, 0.77f, 0.86f, 1, 8, 10, 18), wetRoom = new(0.92f, 0.95f, 0.98f, 1, -12, -8, 0),
        wetNight = new(0.27f, 0.35f, 0.48f, 1, 8, 12, 32), snowNight = new(0.42f, 0.49f, 0.66f, 1, 8, 10, 40),
        misty = new(0.84f, 0.76f, 0.82f, 1, 38, 34, 40), frostyRoom = new(0.98f, 1, 1.02f, 1, -12, -4, 4),
        darkRoom = new(0.5f, 0.56f, 0.66f, 1, -26, -22, 18);

    static readonly Dictionary<Ambience, Lighting> all = new()
    {
        [Ambience.Day] = new(day, Tint.None, Tint.None, 0, Sun: new(1, 0.98f, 0.88f, 0.36f)),
        [Ambience.Evening] = new(evening, sunset, sunsetRoom, 0.8f, Sun: new(1, 0.8f, 0.45f, 0.5f)),
        [Ambience.Night] = new(night, moonlit, lamplitRoom, 1, Gloom: 0.66f),
        [Ambience.Rain] = new(grey, wet, wetRoom, 0.7f, Weather: rain, Gloom: 0.34f),
        [Ambience.Winter] = new(pale, Tint.None, frostyRoom, 0, Sun: new(0.9f, 0.96f, 1, 0.4f), snow, Season.Winter),
        [Ambience.Autumn] = new(day, Tint.None, Tint.None, 0, Weather: leaves, Season: Season.Autumn),
        [Ambience.Dawn] = new(dawn, misty, misty, 0, Weather: mist),
        [Ambience.RainyNight] = new(dark, wetNight, lamplitRoom, 1, Weather: rain),
        [Ambience.WinterNight] = new(night, snowNight, lamplitRoom, 1, Weather: snow, Season: Season.Winter),
        [Ambience.Moonlight] = new(moonInWindow, moonlit, darkRoom, 0, Sun: new(0.7f, 0.82f, 1, 0.34f)),
    };

    public static Lighting Of(Ambience ambience) => all[ambience];

    static BackdropLayer Paint(Action<Skies> paint) => new(Easel.Paint(paint).Land, BackdropLayer.Soft);
}
