using System.Numerics;

namespace Plumiver.Content;

/// <summary>The rig: its children, and where they stand in every stance.</summary>
sealed partial class Figure
{
    /// <summary>How an eye's parts lie on the head grid.</summary>
    static readonly (string Name, float X, float Width)[] eyePlaces = [("eye1", -30, -0.87f), ("eye2", 30, 1)],
        shinePlaces = [("highlight", -30.6f, 0.9f), ("highlight2", 29.6f, 1)];

    /// <summary>Wings hang by this many degrees, or the head would hide most of them.</summary>
    const double WingDroop = 18;

    /// <summary>The clip that a child is in a stance; null if the figure hasn't got that child.</summary>
    delegate Thing? Child(string name, Pose pose, Fitting fitting);

    Clip MakeRig()
    {
        var rig = new Clip("character_11");
        var children = Children();
        foreach (var (frame, pose, fitting) in Stances()) rig[frame] = Stance(children, pose, fitting);
        CloseUps(rig, children);
        foreach (var (label, frame) in Labels()) rig.Labels.Add((label, frame));
        return rig;
    }

    /// <summary>
    /// All children in one pose. Depths tell the order, so a child stays the same object while the pose leaves the order alone.
    /// </summary>
    Frame Stance(Child children, Pose pose, Fitting fitting)
    {
        var places = Skeleton.Stand(pose);
        Frame frame = [];
        var depth = 0;
        foreach (var child in Skeleton.Layered(pose))
        {
            depth += 2;
            if (children(child, pose, fitting) is { } thing)
                frame.Add(new Placed(thing, child) { Matrix = Place(child, places), Depth = depth });
        }
        frame.Add(new Placed(nothing, "char") { Depth = depth + 2 });
        return frame;
    }

    static Matrix3x2 Place(string child, Dictionary<string, Matrix3x2> places) => child switch
    {
        "shadow" => Matrix3x2.CreateTranslation(places["body"].M31, 0),
        "emote" => Matrix3x2.CreateTranslation(places["head"].M31 - 50, places["head"].M32 - 80),
        "chatx" => Matrix3x2.CreateTranslation(places["head"].M31, places["head"].M32 - 160),
        _ => places[child],
    };

    /// <summary>The clips of the rig's children; a hand has one for each of its shapes, body and belt one for each drape.</summary>
    Child Children()
    {
        Clip sleeves = Styles("shoudlersleeves_780", "sleeves", "shoulder");
        const string Underwear = FigureDetails.Underwear;
        Placed Shorts(string limb) =>
            Named(Underwear, Titled(Underwear, new Clip(DollPart(wardrobe.Find($"underwear/1-{limb}")!, dollCloth)))) with { Hidden = true };
        Clip thigh = Styles("thigh_1335", "pants", "thigh", Named("skinc", Skin("thigh/1")), Shorts("thigh"));
        Clip foot = new(Named("skinc", Skin("foot/1")), Named("pants", TrouserLegs()), Named("shoe", Shoes()));
        Clip arm = new(Named("skinc", Skin("shoulder/1")), Named("sleeves", sleeves));
        Clip wing = Styles("wing_727", "wings"), weapon = Styles("weapon_981", "weapon");

        Dictionary<string, Clip[]> hands = new()
        {
            ["handx"] = Gripping(Hands("sleevehand_2149", "glovehand_2098")),
            ["backhand"] = Hands("backsleevehand_906", "glovebackhand_854"),
        };

        var shirt = Styles("bodyshirt_1572", "shirt", "body");
        var (hems, belts) = (Draped("shirtbelt_1845", "shirt", "belt"), Draped("beltbelt_1719", "belt"));
        var shorts = Shorts("body");
        var bodies = Draped("pantspelvis_1569", "pants", "body").ToDictionary(
            pants => pants.Key,
            pants => new Clip(Named("skinc", Skin("body/1")), shorts, Named("shirt", shirt), Named("pants", pants.Value)));
        var waists = Drape.All.ToDictionary(drape => drape, drape => new Clip(Named("shirt", hems[drape]), Named("belt", belts[drape])));
        Dictionary<(int Tilt, int? Floor), Clip> held = [];
        Dictionary<int, Clip> lowHair = [];
        Clip backHair = Styles("backlowerhair_263", "backhair"), ponytail = Styles("ponytail_15", "ponytail");

        Dictionary<string, Thing> others = new()
        {
            ["shadow"] = new Clip(Picture([.. wardrobe.Find("shadow/1")!.Layers])),
            ["stool"] = new Clip(
                Picture([.. wardrobe.Find("shadow/2")!.Layers]),
                Picture([.. wardrobe.Find("stool/1")!.Layers]) with { Name = FigureDetails.Stool }),
            ["wings"] = new Clip(
                Named("wing1", wing) with { Matrix = Skeleton.Place(new(-8, 4), -WingDroop, -1, 1) },
                Named("wing2", wing) with { Matrix = Skeleton.Place(new(8, 4), WingDroop, 1, 1) }),
            ["cape"] = Styles("cape_527", "cape"),
            ["tail"] = Styles("tail_599", "tail"),
            ["backweapon"] = weapon,
            ["shield"] = Styles("shield_1924", "shield"),
            ["backhair"] = BehindHead(new Clip("nkhairr_14", heads.Length), backHair, ponytail),
            ["backshoulder"] = arm, ["shoulder"] = NearArm(),
            ["backfoot"] = foot, ["foot"] = foot, ["backthigh"] = thigh, ["thigh"] = thigh,
            ["scarf"] = Styles("scarf_1975", "scarf"),
            ["head"] = new Clip(Named("head", Head())),
            ["emote"] = Emotes(),
            ["chatx"] = SpeechBubble(),
        };
        return (child, pose, fitting) => child switch
        {
            "shadow" when pose["stool"] > 0 => others["stool"],
            "handx" or "backhand" => hands[child][pose.Hands.GetValueOrDefault(child, 1) - 1],
            "backshoulder" when pose.Flipped.Contains(child) => others["shoulder"],
            "backhair" when fitting.Ground is { } ground => lowHair.TryGetValue(ground, out var hair) ? hair
                : lowHair[ground] = BehindHead(new(), Gathered(backHair, "backhair", ground), Gathered(ponytail, "ponytail", ground)),
            "body" => bodies[fitting.Drape],
            "belt" => waists[fitting.Drape],
            "weapon" => held.TryGetValue((fitting.Tilt, fitting.Floor), out var things) ? things
                : held[(fitting.Tilt, fitting.Floor)] = Held(weapon, fitting.Tilt, fitting.Floor),
            _ => others[child],
        };
    }

    /// <summary>The near arm begins on the chest. There its line thins out to a seam, so that it grows out of the body.</summary>
    Clip NearArm()
    {
        var seam = Fade.Around(-4.5, -3.5, 10, 11, 0.1, 0.1, 0.3, 1);
        Layer[] Sewn(IEnumerable<Layer> drawn) =>
        [
            .. drawn.Select(layer => layer.Id is "gchContour" or "c2" or "warm" ? layer.Faded(seam) : layer),
        ];

        var sleeves = new Clip("nearsleeves");
        foreach (var frame in Wardrobe.Frames("sleeves"))
            sleeves[frame] = wardrobe.Find($"sleeves/{frame}-shoulder") is { } part
                ? Show(part with { Layers = Sewn(part.Layers) }, "sleeves") : Empty("sleeves");
        return new(Named("skinc", Skin("near shoulder", Sewn(wardrobe.Find("shoulder/1")!.Layers[0].Inner))), Named("sleeves", sleeves));
    }

    /// <summary>
    /// A clip for each shape of the hand. The class plays the glove of the relaxed one; on the others the same frames stand in plain clips,
    /// since a class has one symbol only. The game stops them when it dresses the figure.
    /// </summary>
    Clip[] Hands(string sleeveClass, string gloveClass)
    {
        var sleeves = Styles(sleeveClass, "sleeves", "hand");
        return [.. Enumerable.Range(1, 6).Select(shape => new Clip(
            Named("skinc", Skin($"hand/{shape}")), Named("sleeves", sleeves).Keep(),
            Named("glove", Styles(shape == 1 ? gloveClass : "", "glove", $"{shape}"))))];
    }

    /// <summary>The same hands, with a second frame for whoever carries something: a loose hand closes around it.</summary>
    static Clip[] Gripping(Clip[] hands)
    {
        const int Relaxed = 0, Open = 1, Holding = 3;
        foreach (int loose in (int[])[Relaxed, Open])
        {
            // a figure that nobody has dressed stands at rest, and only a class keeps its hand from opening and closing
            hands[loose] = new Clip(loose == Relaxed ? "restinghand" : "") { [1] = hands[loose][1], [2] = hands[Holding][1] };
        }
        return hands;
    }

    // ---- the head

    /// <summary>The seven shapes of the head: x, y and size added to the place of a part.</summary>
    static readonly Dictionary<string, (float X, float Y, float Size)>[] heads =
    [
        [],
        new() { ["eyes"] = (0, 2.5f, 1), ["eyebrows"] = (0, 2.5f, 1), ["blush"] = (0, 2, 1), ["glasses"] = (0, 2.5f, 1),
            ["mouth"] = (0, 1.5f, 0.94f) },
        new() { ["eyes"] = (0, -3, 0.97f), ["eyebrows"] = (0, -3, 1), ["blush"] = (0, -1, 1), ["glasses"] = (0, -3, 1),
            ["mouth"] = (0, -1.5f, 1.06f) },
        new() { ["eyes"] = (0, 0, 1.07f), ["eyebrows"] = (0, -1.5f, 1), ["mouth"] = (0, 1, 0.9f) },
        new() { ["eyes"] = (0, 0, 0.9f), ["eyebrows"] = (0, 2, 0.94f), ["mouth"] = (0, -0.5f, 1.05f) },
        new() { ["mouth"] = (0, 0.5f, 1.2f) },
        new() { ["eyebrows"] = (0, -3, 1), ["mouth"] = (0, -1, 0.8f) },
    ];

    /// <summary>Gives a clip's pictures a name. An exported layer is called after its picture, unless a clip round it becomes the layer.</summary>
    static Clip Titled(string name, Clip clip)
    {
        foreach (var (number, frame) in clip.Frames.ToArray()) clip[number] = [.. frame.Select(picture => picture with { Name = name })];
        return clip;
    }

    Clip Head()
    {
        (string Name, Clip Clip)[] parts =
        [
            ("rearhair", Styles("rearhair_2678", "rearhair")),
            ("skinc", Styles("headskin_2216", "headskin")),
            ("blush", Titled("blush", Styles("blush_2227", "blush"))),
            ("mouth", Styles("expressionmouths_2228", "mouth")),
            ("eyes", Eyes()),
            ("accessory", Styles("accessory_2237", "accessory")),
            ("glasses", Styles("glasses_2594", "glasses")),
            ("fronthair", Styles("fronthair_3273", "fronthair")),
            ("eyebrows", Styles("eyebrowss_4329", "eyebrows")),
            ("ahoge", Styles("ahoge_4409", "ahoge")),
            ("other", Styles("otherhat_4343", "other")),
            ("hat", Styles("hat_4515", "hat")),
        ];

        var head = new Clip("headhead_2215");
        for (var shape = 0; shape < heads.Length; shape++)
            head[shape + 1] = [.. parts.Select(p =>
            {
                var at = origins.GetValueOrDefault(p.Name) - Neck;
                var (x, y, size) = heads[shape].GetValueOrDefault(p.Name, (0, 0, 1));
                return Named(p.Name, p.Clip).At(at.X + x, at.Y + y, size).Keep();
            })];
        return head;
    }

    static Clip BehindHead(Clip hair, Clip back, Clip tail)
    {
        hair[1] = [Named("backhair", back).At(-Neck.X, -Neck.Y).Keep(), Named("ponytail", tail).At(-Neck.X, -Neck.Y).Keep()];
        return new(Named("backhair", hair));
    }

    // ---- eyes

    /// <summary>The class of each eye style from 1 to 60; the later ones are named by their numbers.</summary>
    static readonly string[] eyeClasses =
        ("eyes_2345 sallnteeys_2385 eyeyesucc_2389 eyeincno_2393 eyeyevnorel_2397 eyeelashhe_2401 eyyenormml_2405 eyeyegloom_2409 "
            + "aisjoheye_2412 ellui_2416 "
        + "eyyesmool_2420 eyyeflat_2423 eyeysio32_2424 eyamele_2429 freeyeya_2432 eyeyyesmim_2438 buggeyee_2441 cykkopathe_2444 "
        + "cyytheye_2446 esioeif_2447 "
        + "eheyyehelp_2448 zozonibig_2449 eyeyedeyg_2450 darkkreye_2455 eyeyulvik_2456 eeyyeede_2457 eyeyothoer_2458 eedgeyees_2459 "
        + "eyyeyex_2460 fksi8832_2463 "
        + "nernoueyseys_2464 vonreleyes_2500 dremoeye_2503 teskoleyes_2506 eyeysbig_2509 quibxyye_2512 eyeyfoks_2515 evileleys_2518 "
        + "fjiesj823_2521 eyeyekelv_2522 "
        + "rameyeys_2526 eyeysna_2529 eyeybun_2532 yeyey2_2535 oszonieye_2536 girloszoeye_2539 crepyeye_2543 memanchase_2547 "
        + "eyyeramm_2549 eeesyy3_2552 "
        + "bunieyess_2555 nekooeeye_2559 jetoeyes_2563 pelnoreyeys_2566 rmeyes_2569 ayyuueeye_2572 eyyfye73_2575 fesfyef_2578 "
        + "jfiesj2_2581 jfjef8s83_2585").Split(
            ' ');

    Clip Eyes()
    {
        var winks = Styles("eyewinks_2344", "wink");
        var pupils = Styles("pupils_2348", "pupil");
        var eyes = new Clip("eyesall_2343");
        foreach (var style in Wardrobe.Frames("eyes"))
        {
            var eye = new Clip(eyeClasses.ElementAtOrDefault(style - 1) ?? $"eyestyle_{style}");
            for (var look = 1; look <= 3; look++) eye[look] = Eye(wardrobe.Find($"eyes/{style}-{look}")!, pupils);

            var light = wardrobe.Find($"eyes/{style}-highlight")!;
            var shine = light.Layers[0].Blank ? nothing : new Clip(Picture([.. light.Layers]));
            eyes[style] =
            [
                .. eyePlaces.Select(p => Named(p.Name, eye).At(p.X, 0, p.Width, 1)),
                .. eyePlaces.Select((p, i) => Named($"wink{i + 1}", winks).At(p.X, 0, p.Width, 1)),
                .. shinePlaces.Select(p => Named(p.Name, shine).At(p.X, 0, p.Width, 1)),
            ];
        }
        return eyes;
    }

    /// <summary>An eye with its pupil on the place that fits it; closed eyes hold an empty one.</summary>
    Frame Eye(Part part, Clip pupils) =>
        Show(part, "eyes",
            part.Pupil is var (x, y, size) ? Named("pupil", pupils).At((float)x, (float)y, (float)size) : Named("pupil", closedPupil));

    readonly Clip closedPupil = new() { [1] = [Named("c1", new Clip()), Named("c2", new Clip())] };
}
