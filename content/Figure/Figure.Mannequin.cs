/*
 * Builds two clips from wardrobe parts: a mannequin with a frame for each stance, and small
 * portrait heads. MakeMannequin prepares the limbs once, then has Stance place them for one pose
 * after another, with the colours already fixed. MakePortraits calls Portrait twice, which joins
 * and cuts outlines so that skin, eyes and hair remain separate named clips. The two portraits
 * share the skin and eye clips, which the first call fills.
 */
using System.Numerics;
using SkiaSharp;
using static Plumiver.Content.Pencil;

namespace Plumiver.Content;

/// <summary>The mannequin that shows poses in pickers, and the small portrait of slots and lists.</summary>
sealed partial class Figure
{
    static readonly SKColor dollWhite = SKColor.Parse("#f4e9fc"), dollCloth = SKColor.Parse("#dcc6f2"), dollLine = SKColor.Parse("#7b3f7d");

    /// <summary>Frames of the mannequin, numbered as stances: stills, then a typical moment of each animation from 301 on.</summary>
    Clip MakeMannequin()
    {
        // Skins are kept by name alone, and the layers of a later call with the same name are
        // ignored. A name must therefore stand for the same layers throughout.
        var skins = new Dictionary<string, Clip>();
        // Without layers, the skin comes from inside the part's first layer. Only c1 and c2 are
        // tinted; the other layers keep the tint they have.
        Placed Bare(string name, IReadOnlyList<Layer>? layers = null) => Named("skinc",
            skins.TryGetValue(name, out var skin) ? skin : skins[name] = new Clip
            {
                [1] = [.. Skin(name, layers ?? wardrobe.Find(name)!.Layers[0].Inner).Frames[1]
                .Select(p => p.Name is "c1" or "c2" ? p with { Tint = Flat(p.Name == "c1" ? dollWhite : dollLine) } : p)],
            });
        Placed Worn(string name, SKColor main) => DollPart(wardrobe.Find(name)!, main);

        // Near and far limbs use the same clip objects, so a change to one of these shows on both
        // sides.
        Clip arm = new(Bare("shoulder/1")), thigh = new(Bare("thigh/1"), Worn("pants/1-thigh", dollCloth)), foot = new(Bare("foot/1"));
        Clip[] hands = [.. Enumerable.Range(1, 6).Select(shape => new Clip(Bare($"hand/{shape}")))];
        // The negative width in eyePlaces mirrors the first eye, so one drawing serves for both.
        var eyes = new Clip([.. eyePlaces.Select(p => Worn("eyes/34-1", dollWhite).At(p.X, 0, p.Width, 1))]);
        // A child set to nothing still gets its place in the frame. One that is missing here, such
        // as the cape, makes Limb return null, and Stance leaves it out. The head's parts are
        // moved by the neck's position, so that the head turns about its neck.
        Dictionary<string, Thing> children = new()
        {
            ["head"] = new Clip([.. new[]
            {
                Worn("rearhair/203", dollWhite), Bare("headskin/1", wardrobe.Find("headskin/1")!.Layers), Worn("mouth/1", dollWhite), eyes,
                Worn("fronthair/204", dollWhite),
            }.Select(p => p.At(-Neck.X, -Neck.Y))]),
            ["body"] = new Clip(Bare("body/1"), Worn("shirt/1-body", dollCloth), Worn("pants/1-body", dollCloth)),
            ["belt"] = new Clip(Named("skinc", nothing)),
            ["shoulder"] = arm, ["backshoulder"] = arm, ["thigh"] = thigh, ["backthigh"] = thigh, ["foot"] = foot, ["backfoot"] = foot,
            ["weapon"] = new Clip("weaponpoz_4889") { [1] = [Worn("weapon/1", dollWhite)] }, ["backweapon"] = nothing, ["shield"] = nothing,
        };
        // Hand shapes count from 1 and the array from 0; a pose that names none gets shape 1, and
        // a shape outside 1 to 6 throws. The fitting is ignored, as the mannequin's clothes are
        // the same in every stance.
        Thing? Limb(string child, Pose pose, Fitting _) =>
            child is "handx" or "backhand" ? hands[pose.Hands.GetValueOrDefault(child, 1) - 1] : children.GetValueOrDefault(child);

        // pickers make every weapon visible, so an empty hand holds an empty clip
        Frame Show(Pose pose, int stance) =>
            [.. Stance(Limb, pose, Fitting.For(pose))
                .Select(p => p.Name == "weapon" && !Poses.Armed(stance) ? p with { Thing = nothing } : p)];

        var mannequin = new Clip("characterpoz_4882");
        for (var still = 1; still <= Stills; still++) mannequin[still] = Show(Still(still), still);
        // Animations count from 1, so the fifth stands on frame 305. The same number goes to
        // Poses.Armed, which decides whether the weapon is shown.
        for (var animation = 1; animation <= animationEnds.Count; animation++)
            mannequin[BeforeAnimations + animation] = Show(poses.Animation(animation).Typical, BeforeAnimations + animation);
        return mannequin;
    }

    /// <summary>
    /// The zeros wipe out the old colour and the last three values put the new one in its place;
    /// the 1 keeps the opacity.
    /// </summary>
    static Tint Flat(SKColor colour) => new(0, 0, 0, 1, colour.Red, colour.Green, colour.Blue);

    /// <summary>A part in the mannequin's colours, as one picture.</summary>
    static Placed DollPart(Part part, SKColor main) => new Drawing(SKRect.Inflate(part.Bounds, 0.4f, 0.4f), canvas =>
    {
        // Second colours, ornaments, tips, ties and cast shadows are left out, which keeps the
        // doll to its main colour, its line colour and whatever the remaining layers bring
        // themselves.
        foreach (var layer in part.Layers.Where(l => l.Id is not ("c3" or "c4" or "c5" or "tie" or "cast")))
            layer.Draw(canvas, layer.Id switch { "c1" => main, "c2" or "gchContour" or "lash" => dollLine, _ => null });
    });

    /// <summary>
    /// A head with hair for girls and one for boys. Each of its clips takes one flat colour, so light and lines lie between them.
    /// </summary>
    Clip MakePortraits()
    {
        // Both are created empty and handed to both portraits, since a class has one symbol only.
        // Hair has a class for each portrait and is not shared.
        var skin = new Clip("avatksinn_4824");
        var eye = new Clip("eyyescolor_4825");
        return new("personthing_4823")
        {
            [1] = Portrait(skin, eye, new("hairlogo_4826"), "fronthair/8", "rearhair/1", 1, "mouth/2"),
            [2] = Portrait(skin, eye, new("mamleohalog_4829"), "fronthair/202", "rearhair/201", 4, "mouth/8"),
        };
    }

    /// <summary>
    /// The numbers of eyes are styles, taken at look 1. Front and rear hair end up as one outline,
    /// with the face cut out of the rear part.
    /// </summary>
    Frame Portrait(Clip skin, Clip eye, Clip hair, string front, string rear, int eyes, string mouth)
    {
        // Shrinks the head grid to the portrait; the offsets are multiplied by it too, so -12 and
        // 20 are in units of that grid.
        const float Size = 0.38f;
        Part Find(string name) => wardrobe.Find(name)!;
        Part face = Find("headskin/1"), fringe = Find(front), back = Find(rear), look = Find($"eyes/{eyes}-1"),
            shine = Find($"eyes/{eyes}-highlight"), pupil = Find("pupil/1");
        // all hair is one clip, in front: the face looks through what lies behind it
        var behind = Cut(back["c1"], face["c1"]);
        // The tips are the hair from y = 14 to 104. Their fade below starts at the same 14 with 0,
        // so the straight cut does not show as an edge.
        SKPath all = Join(behind, fringe["c1"]), tips = Meet(all, Box(-120, 14, 260, 90));

        Placed On(params Layer[] drawn) => Picture(drawn).At(-12 * Size, 20 * Size, Size);
        // The order matters: first the eye is widened or mirrored about its own middle, then moved
        // to its place, then shrunk with the head. For the first eye, x = 10 becomes -8.7, then
        // -38.7 on the head grid.
        Placed Eye(Layer[] drawn, int n) => On(drawn) with
        {
            Matrix = Matrix3x2.CreateScale(eyePlaces[n].Width, 1) * Matrix3x2.CreateTranslation(eyePlaces[n].X, 0) * Scaled(Size,
                -12 * Size, 20 * Size),
        };
        // Layers come in the part's own drawing order, whatever the order of the ids; an id that
        // the part lacks adds nothing.
        Layer[] Where(Part part, params string[] ids) => [.. part.Layers.Where(l => ids.Contains(l.Id))];

        // Only the first call fills the shared clips. The skin is already placed in its picture,
        // while the eye is left unplaced, because Iris sets it down twice with different matrices.
        if (skin.Frames.Count == 0) skin[1] = [On(new Layer("c1", face["c1"], "#ffe5d4"))];
        if (eye.Frames.Count == 0) eye[1] = [Picture([new("c1", look["c1"], "#40bf8a")])];
        hair[1] = [On(new Layer("c1", all, "#ffd2a6"))];
        // The empty eye is made only for its matrix; the shared clip then takes the place of its
        // picture.
        Placed Iris(string name, int n) => Eye([], n) with { Thing = eye, Name = name };

        // Later entries lie on top: whites, then irises, then pupils and lashes, then hair. The
        // shade, rim and strands of the hair come last and outside its clip, or the flat colour
        // would swallow them.
        return
        [
            Named("head", skin),
            On([.. Where(face, "shade", "nose", "warm"), new Layer("line", face["c2"], "#5b2a2c", 0.5)]),
            On([.. Find("blush/1").Layers]), On([.. Find(mouth).Layers]),
            Eye(Where(look, "white"), 0), Eye(Where(look, "white"), 1),
            Iris("eye1", 0), Iris("eye2", 1),
            .. new[] { 0, 1 }.Select(n => Eye([new Layer("pupil", pupil["c1"], "#2a1030", 0.75), .. Where(look, "c2", "shade", "lash"),
                .. shine.Layers], n)),
            Named("hair", hair),
            Named("c3", new Clip(On(new Layer("c3", fringe["c3"], "#ffd2a6", fade: Hairdressing.FromCrown)))),
            Named("c5", new Clip(On(new Layer("c5", tips, "#ffd2a6", fade: new((0, 14), (0, 60), [0, 0.9]))))),
            On([.. Where(fringe, "shade"), new Layer("line", Rim(all, 1.7), "#4a1238", 0.6),
                new Layer("strands", fringe.Layers.First(l => l.Id == "c2").Inner[^1].Outline, "#4a1238", 0.45),
                .. Where(fringe, "shine", "glint")]),
        ];
    }
}
