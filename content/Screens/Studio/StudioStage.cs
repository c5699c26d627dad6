using static Plumiver.Content.Kit;
namespace Plumiver.Content;

/// <summary>What stands on the studio's frame, the lowest first. Code sorts characters and props among themselves.</summary>
static class StudioStage
{
    static readonly Clip character = new(Named("char", Class("character_11"))), prop = new(Named("propx", Props.Clip));

    /// <summary>While the controls are hidden, a press anywhere brings them back.</summary>
    static readonly Clip hider = new("hideirrgo_5143")
    {
        [1] = [Park(StretchedArea("hiderbt", 0, 0, 850, 500))],
        [2] = [StretchedArea("hiderbt", 0, 0, 850, 500)],
    };

    /// <summary>Lies between a panel's ground and its controls, so that nothing below takes a press.</summary>
    public static Placed Shield => Area("", 0, 0, 850, 500);

    /// <summary>The ground of a panel that fills the stage, in its final colours.</summary>
    public static Frame Page(string title) =>
    [
        Seen(El("bar", -8, -8, 866, 516)),
        Shield,
        Seen(Awning(0, 0, 850)),
        Seen(Label(title, 22, 37, 17)),
    ];

    public static Frame Content =>
    [
        SpeechPanels.Measure,
        Named("skitback", Backdrops.Clip),
        .. Enumerable.Range(1, 8).Select(n => Named($"char{n}", character, 100 * n - 20, int.IsOddInteger(n) ? 414 : 436)),
        .. Enumerable.Range(1, 10).Select(n => Named($"prop{n}", prop)),
        Area("groundtouch", 0, 0, 850, 500),
        Named("topscene", StudioBars.Top),
        Named("botx", StudioBars.Bottom),
        Named("propsgo", PropsSheet.Clip),
        Named("posesgo", StudioPoses.Clip, StudioPoses.X, 0),
        Named("editmodego", StudioBars.Moving),
        Named("chatscenego", ChatSheet.Clip),
        Named("bgscenego", SceneSheet.Clip),
        Named("savesgo", SavedScenes.Clip),
        Named("fakefadex", Fades.Short),
        Named("scenehider", hider),
        .. Unused("topblack"),    // the window has black bars of its own
    ];
}

/// <summary>The studio's picker of poses. It is described on the right; code moves it to the left when the character stands there.</summary>
static class StudioPoses
{
    public const float X = 1091;

    static Frame Open =>
    [
        El("sheet", 467, -8, 391, 429),
        Awning(467, 0, 391),
        Words("pagex", 755, 35, 60, 14),
        .. PoseCards.At(506, 62, 72, 113),
        PoseCards.KindSwitch(475, 18),
        .. PoseCards.ShadowSwitch(595, 18),
        Button("leftbt", Back("arrow", 474, 163, 26, 150)),
        Button("rightbt", El("arrow", 817, 163, 26, 150)),
        Button("closebt", El("close", 801, 14, 42, 42)),
    ];

    public static readonly Clip Clip = new("posesall_5133") { [1] = [], [2] = [.. Open.Select(thing => thing.At(-X, 0))] };
}
