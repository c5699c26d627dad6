using System.Collections.Concurrent;
using SkiaSharp;
using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>The frame of life mode: the places with their doors, the figures that stand in them, and the buttons.</summary>
static class Town
{
    const float Ground = 462, FigureSize = 0.84f, SignY = 176;

    // from here on the rooms are a maze, and their doors give nothing away
    const int FirstHiddenRoom = 151;

    /// <summary>In the order of the doors' numbers.</summary>
    static readonly float[] doorX = [62, 788, 425, 240, 610];

    static float X(Door door) => doorX[door.Number - 1];

    // ---- doors -------------------------------------------------------------------------------------------

    /// <summary>A pool of light on the ground and a beam that rises from it; the sign floats above everybody's head.</summary>
    static readonly Placed beam = Drawing.Stack(
        Glow(84, 520, White.WithAlpha(150)).Cut(SKPath.ParseSvgPathData("M-50 -270H50V0H-50Z")),
        Glow(124, 40, White),
        Disc(0, 0, 42, Seen(Accent), line: 4).Through(SKMatrix.CreateScale(1, 0.26f)),
        Sparkle(7, White).At(-20, -60), Sparkle(5, White).At(22, -120), Sparkle(6, White).At(-8, -190));

    static readonly Drawing arrow = Seen(Disc(0, 0, 23, White) + Disc(0, 0, 20, Accent))
        + Line("M-8 0H9M1 -8L9 0L1 8", White, 4);

    static readonly Placed left = arrow.Turned(180), right = arrow, ahead = arrow.Turned(-90);

    static readonly ConcurrentDictionary<(Door, string), Clip> doors = [];

    static Clip DoorPicture(Door door, string label) => doors.GetOrAdd((door, label), _ => new Clip
    {
        [1] =
        [
            beam.At(0, Ground - 8),
            (door == Door.Left ? left : door == Door.Right ? right : ahead).At(0, SignY),
            .. label == "" ? Array.Empty<Placed>() : [Signboard(label).At(0, SignY - 39)],
        ],
    });

    static Drawing Signboard(string label)
    {
        float width = Lettering.Interface.Width(label, 10.5f) + 16;
        return Round(-width / 2, -11, width, 22, 11, White.WithAlpha(235)) + Text(label, 0, 0, 10.5f, Seen(Ink));
    }

    /// <summary>Where a door leads, if that is somewhere else and no secret.</summary>
    static string Label(TownPlace place, Door door) =>
        TownPlace.Find(place[door].Target) is { Number: < FirstHiddenRoom } target && place.Number < FirstHiddenRoom && target.Title != place.Title
            ? target.Title : "";

    static readonly Clip secret = new(Gifts.Star(30).At(0, SignY - 42), Glow(150, 50, SKColor.Parse("#FFE27A")).At(0, Ground - 8));

    // ---- places --------------------------------------------------------------------------------------------

    static readonly Placed title = Named("namex", new Clip("susug_5317")
    {
        [1] = [El("card", -125, -22, 250, 44), Words("namex", 0, -1, 240, 16)],
    }, 425, 94).Keep();

    static Clip MakeWorldMap()
    {
        // the other two gates have no picture of their own
        Dictionary<int, string> secrets = new() { [42] = "secport", [58] = "secport", [138] = "secport2" };

        var map = new Clip("worldmaps_5313");
        foreach (var place in TownPlace.All)
            map[place.Number] =
            [
                .. Scenery.Of(place),
                .. Door.All.Where(door => secrets.ContainsKey(place.Number) && place[door].Level != null)
                    .Select(door => Named(secrets[place.Number], secret, X(door))),
                .. Door.All.Select(door => Named(door.Picture, DoorPicture(door, Label(place, door)), X(door))),
                title,
            ];
        return map;
    }

    // ---- the frame -----------------------------------------------------------------------------------------

    static readonly Placed rig = Named("char", Class("character_11"));
    static readonly Clip person = new(rig, Area("hitbox", -62, -300, 124, 305));

    /// <summary>The game takes a figure to look to the right until it mirrors it. Ours are drawn looking left.</summary>
    public static Placed LookingRight(string name, Clip figure, float x, float y, float size) => Named(name, figure).At(x, y, -size, size);

    static readonly Clip buttons = new(
        Button("exitbt", Tool(8, 60, 66, 56, "home", "Home")),
        Button("statusbt", Tool(80, 60, 66, 56, "heart", "Friends")));

    public static Frame Content =>
    [
        Named("box", MakeWorldMap()),
        Area("walkbox", 30, 210, 790, 290),
        .. Door.All.Select(door => Area(door.Button, X(door) - 50, SignY - 52, 100, Ground - SignY + 66)),
        .. Door.All.Select(door => Area($"spawn{door.Number}", X(door), -20, 1, 1)),

        // until their looks are loaded
        LookingRight("npc1", person, 240, Ground - 8, FigureSize) with { Hidden = true },
        LookingRight("npc2", person, 600, Ground - 8, FigureSize) with { Hidden = true },
        LookingRight("char", new Clip(rig), 425, Ground + 8, FigureSize),

        Named("lifebts", buttons),
        Button("travelbt", Seen(Tool(776, 60, 66, 56, "map", "Travel"))),
        Named("npcchatgo", ChatScreen.Clip),
        Named("topbar", HomePanels.Top),    // it stays in use during a chat, and tall hats pass below it
        Named("statusgo", TownPanels.Friends),
        Named("travelopen", TownPanels.Travel),
        .. Unused("cantchat"),

        // the first place is set up behind a cover that is there at once; later ones change in the middle of theirs
        Named("fademe2", Fades.Blocking("fade8e83_5375", frame => Math.Min(1, (11 - frame) / 5f))),
        Named("trans", Fades.Blocking(ClipNames.PortalFade, frame => Math.Min(1, Math.Min((frame - 1) / 4f, (11 - frame) / 5f)))),
    ];
}
