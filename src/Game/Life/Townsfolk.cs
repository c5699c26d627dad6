namespace Plumiver.Game;

/// <summary>The people of the place where the player is: their records, their looks, and their figures.</summary>
sealed class Townsfolk(MainTimeline game) : Controller(game)
{
    /// <summary>What <c>npcchar1</c> and <c>npcchar2</c> hold for an empty slot; otherwise they hold its number.</summary>
    public const int Nobody = 0;

    const int NameTagLift = 150;

    // nobody lives in these places, and they leave the records alone; any other without people gets the placeholders
    static readonly int[] keepingRecords = [11, 12, 26, 28, 30, 31, 32, 33, 34, 35, 36, 42, 58, 79, 86, 138];

    readonly Dictionary<int, Dialogue> dialogues = [];

    DialogueWriter Writer => field ??= new();
    FigurePainter Painter => field ??= new(game) { SetsShadow = false };

    /// <summary>On entering life mode: the directory of names and homes, and spots until a place has told its own.</summary>
    public void Reset()
    {
        for (int number = game.namenpc.First; number <= game.namenpc.Last; number++)
        {
            var resident = Resident.All.ElementAtOrDefault(number - 1);
            game.namenpc[number] = resident?.Name ?? "Name";
            game.travelnpc[number] = resident?.Home ?? 1;
        }

        game.npcload = game.npctap = 1;
        game.npcxpos[1] = 240;
        game.npcxpos[2] = 600;
        game.npcflip[1] = game.npcflip[2] = Standpoint.AsDrawn;
    }

    /// <summary>Writes the records of those who live in <c>lifemap</c>. A slot that stays empty keeps its old one.</summary>
    public void updatequestions()
    {
        int place = Place.Among(int.MaxValue, game.lifemap) ?? Passage.Nowhere;
        if (keepingRecords.Contains(place)) return;

        var residents = Resident.Of(place);
        foreach (var resident in residents) DialogueOf(resident).WriteTo(game, resident.Slot);
        if (residents.Any()) return;

        for (int slot = 1; slot <= Resident.Slots; slot++) WritePlaceholder(slot);
    }

    public void WritePlaceholder(int slot) => Dialogue.Placeholders[slot - 1].WriteTo(game, slot);

    Dialogue DialogueOf(Resident who) => dialogues.GetValueOrDefault(who.Number) ?? (dialogues[who.Number] = Writer.For(who));

    /// <summary>Dresses those who are there in the presets of their records, and shows them.</summary>
    public void Load()
    {
        if (game.npcchar[1] >= 1 || game.npcchar[2] >= 1)
        {
            game.npcload = game.npcchar[1] >= 1 ? 1 : 2;
            game.Dresser.presetgo();
        }
        else updatenpcs();
    }

    public void updatenpcs()
    {
        for (int slot = 1; slot <= Resident.Slots; slot++) Global.trace(game.npcfronthair[slot]);
        for (int slot = 1; slot <= Resident.Slots; slot++)
        {
            var figure = game.npc[slot];
            figure.visible = game.npcchar[slot] != Nobody;
            if (figure.visible) Show(figure, slot);
            else CharacterRig.In(figure).gotoAndStop(Stances.Standing);
        }
    }

    void Show(MovieClip figure, int slot)
    {
        var who = game.Townsperson(slot);
        var rig = CharacterRig.In(figure);
        figure.x = game.npcxpos[slot].Number;
        game.showweapon = Flag.Of(Draw(rig, who));
        if (game.npcflip[slot] != Standpoint.AsDrawn) rig.scaleX = -rig.scaleY;

        // the name reads from left to right, however holder and figure face
        var speech = rig.chatx;
        speech.visible = true;
        speech.scaleX = Math.Sign(rig.scaleX * figure.LocalMatrix().a);
        speech.x = rig.head.x;
        speech.y = rig.head.y - NameTagLift;

        var bubble = new SpeechBubble(speech);
        bubble.Hide();
        bubble.ShowName(game, who.Name);
    }

    /// <summary>Poses and dresses a figure of the town or of a chat. Answers whether its pose holds something.</summary>
    public bool Draw(CharacterRig rig, Character who)
    {
        rig.Pose(who.Stance);
        rig.chatx.visible = rig.emote.visible = false;

        bool holdsSomething = Stances.HoldsSomething(who.Stance.Number, firstAnimation: 386);
        Painter.Dress(rig, who, who.Height, holdsSomething);
        return holdsSomething;
    }
}
