namespace Plumiver.Game;

/// <summary>The frame between opening and title, which nobody sees: it reads the save. A reset of the data passes here again.</summary>
sealed class Loading(MainTimeline game) : ScreenController(game)
{
    const int SkitLines = 100;

    /// <summary>A line of a skit in which nothing is said. Each name is followed by the number of the line.</summary>
    static readonly (string Name, Value Start)[] skitLine =
    [
        ("skitscenem", 0), ("skitbgm", 1),
        .. BothSpeakers(
            ("char", 0), ("chat", ""), ("talk", 1), ("flip", 1), ("pose", 1), ("eyes", 0), ("eyebrows", 0), ("blush", 0),
            ("mouth", 0), ("wink", 0), ("cam", 1), ("high", 1), ("textcolor", 29), ("bubblecolor", 25), ("emote", 2)),
    ];

    static IEnumerable<(string, Value)> BothSpeakers(params (string What, Value Start)[] rows) =>
        rows.SelectMany(row => new[] { ($"skit{row.What}1m", row.Start), ($"skit{row.What}2m", row.Start) });

    public override void Enter()
    {
        Set(1, "giftcheck checkforgifts bgpage restudio");
        game.RestartsMusic = true;
        game.mapx = Map.Loading;
        SetSkitStart();
        On(stage, "mouseDown", nameof(Ripple.tappinz));
        game.myChannel.stop();
        game.Saves.Open();

        // the title's script waits until this one has ended
        game.gotoAndStop("main");
        for (int n = 1; n <= GiftNames.All.Length; n++) game.giftname[n] = GiftNames.All[n - 1];
    }

    // the lines are no fields, so that a loop over the members finds them
    void SetSkitStart()
    {
        for (game.i = 1; game.i <= SkitLines; game.i++)
            foreach (var (name, start) in skitLine) game.SetMember($"{name}{game.i}", start);

        game.maxpartsm = SkitLines;
        game.skitnameshowm = 1;
        game.skittitlem = "Skit Title";
        game.skitmusicm = 2;
    }
}
