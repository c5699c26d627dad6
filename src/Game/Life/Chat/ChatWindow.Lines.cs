namespace Plumiver.Game;

// What the person says to each action, and what that earns and costs.
[Members("Value starttalk randomx cchat textspd dontupdate affgain gifting giftpicked giftrarity")]
partial class ChatWindow
{
    /// <summary>What <c>giftpicked</c> holds in place of a cell for a gift of six stars.</summary>
    internal const int SixStarGift = 21;

    const int MsPerLetter = 10;
    const int AffectionPerStar = 10, SixStarAffection = 500;

    MovieClip Mouth => CharacterRig.In(npc).head.Clip("head").Clip("mouth");

    void ResetLines()
    {
        starttalk = ChatAction.Greeting;
        textspd = MsPerLetter;
        cchat = "";
        affgain = giftrarity = 1;
        gifting = Flag.No;
        giftpicked = 0;
    }

    /// <summary>Answers what <c>starttalk</c> asks for.</summary>
    public void updatechat()
    {
        dontupdate = Flag.No;
        showstam = game.staminax;

        if (starttalk == ChatAction.Greeting) SayAny(LineKind.Greeting);
        else if (starttalk == ChatAction.Talk.Request) Converse(ChatAction.Talk, LineKind.Talk, least: 4, most: 9);
        else if (starttalk == ChatAction.Ask.Request) Converse(ChatAction.Ask, LineKind.Fact, least: 6, most: 15);
        else if (starttalk == ChatAction.Gift.Request && gifting == Flag.No) OfferGift();
        else if (starttalk == ChatAction.Gift.Request) ReceiveGift();
        else if (starttalk == ChatAction.Quiz.Request) AdvanceQuiz();
        if (dontupdate != Flag.No) return;

        Mouth.gotoAndStop(FigureDetails.TalkingMouth);
        game.Typewriter.Type(chatbox.Text("chatx"), cchat.ToString(), textspd.UInt);
        On(stage!, "enterFrame", nameof(loopx));
        checkstamina();
    }

    /// <summary>Closes the mouth when the line is typed: the typewriter's breaks make the field longer than the line then.</summary>
    public void loopx(Event e)
    {
        if (chatbox.Text("chatx").length <= cchat.ToString().Length) return;

        Mouth.gotoAndStop(game.Townsperson(Slot).Mouth);
        Off(stage!, "enterFrame", nameof(loopx));
    }

    void Converse(ChatAction action, LineKind reply, int least, int most)
    {
        bts.Glow(action);
        Award(least - 1 + Dice.Roll(most - least + 1));
        SayAny(reply);
        Charge(action);
    }

    void OfferGift()
    {
        SayAny(LineKind.GiftPrompt);
        ShowActions(false);
        giftsgo.gotoAndStop(Panel.Open);
        gifting = Flag.Yes;
    }

    void ReceiveGift()
    {
        bool sixStars = giftpicked == SixStarGift, favourite = giftpicked == game.npcfavgiftx[Slot];
        bool delighted = sixStars || favourite;

        SayAny(delighted ? LineKind.BestGift : LineKind.PlainGift);
        Play(delighted ? game.giftbestsfx : game.giftgoodsfx);
        Award(sixStars ? SixStarAffection : giftrarity.Int * AffectionPerStar * (favourite ? 2 : 1));
        Charge(ChatAction.Gift);
    }

    Value LineOf(LineKind kind, int number) => game.GetMember(kind.Field(number, Slot));
    void Say(LineKind kind, int number = 1) => cchat = LineOf(kind, number);

    void SayAny(LineKind kind)
    {
        randomx = Dice.Roll(kind.Count);
        Say(kind, randomx.Int);
    }

    void Award(int affection)
    {
        affgain = affection;
        chatbox.Child<AffectionPopup>("affx").Rise();
        Friendship.Gain(affection);
    }

    void Charge(ChatAction action)
    {
        game.staminax = game.staminax.Number - action.Stamina;

        // it also changes by itself, which is no reason to write the save. What was spent is one
        game.save1.data["staminax"] = game.staminax;
    }
}
