using System.Collections.Concurrent;
namespace Plumiver.Content;

/// <summary>A place that backgrounds show, and the layers that make it up in each of its ambiences.</summary>
/// <param name="backgrounds">The ambiences in which players see it, and the number of each.</param>
/// <param name="paint">Paints it in a season.</param>
sealed class Locale(string name, (Ambience Ambience, int Number)[] backgrounds, Func<Season, Artwork> paint)
{
    readonly ConcurrentDictionary<Season, Layers> seasons = [];
    readonly ConcurrentDictionary<Ambience, BackdropLayer> flattened = [];

    sealed record Layers(
        BackdropLayer Land, BackdropLayer[] RainyThings, BackdropLayer Lights,
        BackdropLayer Sunlight, BackdropLayer Shafts, BackdropLayer Gloom);

    public string Name => name;
    public IReadOnlyList<(Ambience Ambience, int Number)> Backgrounds => backgrounds;

    /// <summary>What a room's windows look out on; null out of doors.</summary>
    public Locale? View { get; init; }

    /// <summary>Fills the stage by itself: no sky shows.</summary>
    public bool IsEnclosed { get; init; }

    /// <summary>A finished picture that stands for the place as it is first seen.</summary>
    public BackdropLayer? Original { get; init; }

    bool IsIndoors => IsEnclosed || View != null;

    /// <summary>The lowest first.</summary>
    public IEnumerable<BackdropLayer> In(Ambience ambience)
    {
        if (ambience == Ambience.Day && Original != null) return [Original];

        var light = Lighting.Of(ambience);
        var layers = seasons.GetOrAdd(light.Season, Paint);
        BackdropLayer?[] stack =
        [
            IsEnclosed ? null : View?.Flattened(ambience) ?? light.Sky,
            layers.Land.Tinted(IsIndoors ? light.Indoors : light.Outdoors),
            .. ambience == Ambience.Rain ? layers.RainyThings.Select(thing => thing.Tinted(light.Indoors)) : [],
            View != null && light.Sun is { } sun ? layers.Sunlight.Tinted(sun) : null,
            View != null && light.Shafts is { } shafts ? layers.Shafts.Tinted(shafts) : null,
            IsIndoors && light.Gloom > 0 ? layers.Gloom.Tinted(new(Alpha: light.Gloom)) : null,
            light.Lamps > 0 ? layers.Lights.Tinted(new(Alpha: light.Lamps)) : null,
            IsIndoors ? null : light.Weather,
        ];
        return stack.OfType<BackdropLayer>();
    }

    // one picture for all that lies behind the glass: each layer costs a pass over the whole stage
    BackdropLayer Flattened(Ambience ambience) => flattened.GetOrAdd(ambience, _ =>
        new(BackdropLayer.Flatten(In(ambience)) + (Lighting.Of(ambience).Glass?.Drawing ?? Drawing.Nothing), BackdropLayer.Soft));

    Layers Paint(Season season)
    {
        var art = paint(season);
        return new(
            Land: new(art.Land, BackdropLayer.Sharp),
            RainyThings: [.. art.RainyThings().Select(thing => new BackdropLayer(thing, BackdropLayer.Sharp))],
            Lights: new(IsIndoors ? art.Lights : art.Pools + art.Lights, BackdropLayer.Soft),
            Sunlight: new(art.Sunlight, BackdropLayer.Soft),
            Shafts: new(art.Shafts, BackdropLayer.Blurry),
            Gloom: new(art.Gloom, BackdropLayer.Blurry));
    }
}
