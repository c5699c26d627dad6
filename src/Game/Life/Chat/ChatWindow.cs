namespace Plumiver.Game;

/// <summary>A chat with one of the town's people. This file opens and closes it; the others hold its lines and its quiz.</summary>
[Symbol("chatnpc_5326"), Members("""
    MovieClip    answersx char chatbox closebt hearts morlobt npc starsx wrongs
    GiftPicker   giftsgo
    Value        enablebt{1..4} showlevel showstam oldlevel getgems
    """)]
public sealed partial class ChatWindow : Screen
{
    // with less, the way to the prize draw is offered, where stamina is won
    const int LowStamina = 10;
    const int GemsPerLevel = 10;

    public ActionBar bts;

    /// <summary>The first or the second person of the place.</summary>
    int Slot => game.npctap.Int;

    Friendship Friendship => new(game, game.npcorderx[Slot]);

    public ChatWindow()
    {
        BindClass();

        // the top bar's gem button leaves life mode without a word to the chat
        Listen("removedFromStage", _ => StopLoops());
    }

    public void frame1() => stop();

    public void frame2()
    {
        answersx.visible = wrongs.visible = false;
        bts.gotoAndPlay(Panel.Open);
        BindButtons();
        ResetLines();
        ResetQuiz();

        oldlevel = Friendship.Level;
        getgems = 0;
        checkstamina();

        updatenpcs();
        updatechar();
        updatechat();
    }

    void BindButtons()
    {
        foreach (var action in ChatAction.All) OnPress(bts.Clip(action.Button), action.Handler);
        for (int number = 1; number <= Answers; number++) OnPress(AnswerButton(number).answerbt, $"answer{number}x");
        OnPress(morlobt, nameof(morlobtx));
        OnPress(closebt, nameof(closebtx));
    }

    public void updatenpcs()
    {
        var who = game.Townsperson(Slot);
        chatbox.Text("namex").text = who.Name.ToString();
        Draw(npc, who);
    }

    public void updatechar() => Draw(@char, game.Chosen);

    void Draw(MovieClip figure, Character who)
    {
        figure.visible = true;
        this["showweapon"] = Flag.Of(game.Townsfolk.Draw(CharacterRig.In(figure), who));
    }

    public void talkbtx(MouseEvent press) => Begin(ChatAction.Talk, game.asksfx);
    public void askbtx(MouseEvent press) => Begin(ChatAction.Ask, game.asksfx);
    public void giftbtx(MouseEvent press) => Begin(ChatAction.Gift, game.giftsfx);
    public void quizbtx(MouseEvent press) => Begin(ChatAction.Quiz, game.quizsfx);

    void Begin(ChatAction action, Sound sound)
    {
        if (enablebt[action.Number] != Flag.Yes) return;

        Play(sound);
        starttalk = action.Request;
        updatechat();
    }

    void Play(Sound sound) => game.Audio.PlayEffect(sound, dialog: true);

    /// <summary>The gift picker and the quiz take the place of the actions, and must be ended before the chat can be.</summary>
    internal void ShowActions(bool shown) => bts.visible = closebt.visible = starsx.visible = shown;

    /// <summary>Shows all that depends on friend level and stamina, and pays for a new level.</summary>
    public void checkstamina()
    {
        game.Level.updatelevel();
        showlevel = Friendship.Level;
        showstam = game.staminax;
        morlobt.visible = morlobt.mouseEnabled = showstam < LowStamina;

        foreach (var action in ChatAction.All)
        {
            var state = showlevel < action.Level ? ActionLock.ByLevel : showstam < action.Stamina ? ActionLock.ByStamina : ActionLock.Open;
            enablebt[action.Number] = Flag.Of(state == ActionLock.Open);
            bts.Show(action, state);
        }

        Friendship.ShowOn(chatbox);
        if (showlevel > oldlevel) RewardLevel();

        Light("star1", showlevel >= FriendLevel.GoodFriends);
        Light("star2", Friendship.PassedQuiz);
        Light("star3", showlevel >= FriendLevel.BestFriends);
        game.Level.updatetop();

        void Light(string star, bool lit) => starsx.Clip(star).gotoAndStop(lit ? SwitchFrame.On : SwitchFrame.Off);
    }

    // once, however many levels were gained
    void RewardLevel()
    {
        Play(game.star5sfx);
        getgems = showlevel * GemsPerLevel;
        hearts.gotoAndPlay(Panel.Open);
        hearts.Clip("gemx").Text("gemsx").text = $"+{getgems}";

        oldlevel = showlevel;
        game.o[Counter.Gems] += getgems;
        game.savex();
    }

    public void closebtx(MouseEvent press)
    {
        CharacterRig.In(@char).gotoAndStop(Stances.Standing);
        CharacterRig.In(npc).gotoAndStop(Stances.Standing);
        game.PlayClose(dialog: true);
        game.Life.ShowTown(true);
        Close();
    }

    /// <summary>Leaves life mode for the prize draw, by way of home.</summary>
    public void morlobtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        game.backx = Request.Prizes;
        Close();
        game.Life.exitlife();
    }

    void Close()
    {
        StopLoops();
        gotoAndStop(Panel.Closed);
    }

    void StopLoops()
    {
        Off(game.stage!, "enterFrame", nameof(loopx));
        Off(game.stage!, "enterFrame", nameof(quizloopx));
    }
}
