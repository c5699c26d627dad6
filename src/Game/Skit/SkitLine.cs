namespace Plumiver.Game;

/// <summary>One line of the skit: a shot, a background and two speakers.</summary>
readonly struct SkitLine(MainTimeline game, int number)
{
    public int Number => number;

    public Value Shot { get => Speaker(1)[SkitField.Shot]; set => Speaker(1).Set(SkitField.Shot, value); }
    public Value Background { get => Speaker(1)[SkitField.Background]; set => Speaker(1).Set(SkitField.Background, value); }

    /// <param name="side">1 for the left one, 2 for the right one.</param>
    public SkitSpeaker Speaker(int side) => new(game, number, side);

    /// <summary>Copies the line into the fields from which playback draws.</summary>
    public void Cue()
    {
        game.skitscene = Shot;
        game.skitbg = Background;
        foreach (var field in SkitField.All)
        {
            if (field.PlayedFrom?.Invoke(game) is not { } played) continue;
            for (int side = 1; side <= 2; side++) played[side] = Speaker(side)[field];
        }
    }
}

/// <summary>One of the two speakers of a line. Without a character it keeps all its other values.</summary>
readonly struct SkitSpeaker(MainTimeline game, int line, int side)
{
    /// <summary>What <see cref="SkitField.Slot"/> holds: one of the first eight slots, or nobody.</summary>
    public const int Nobody = 0, Slots = 8;

    /// <summary>What <see cref="SkitField.Facing"/> holds.</summary>
    public const int AsPlaced = 1, Mirrored = 2;

    /// <summary>Null for nobody.</summary>
    public static int? SlotOf(Value value) => Place.Among(Slots, value);

    public int? Slot => SlotOf(this[SkitField.Slot]);

    public Value this[SkitField field] => game.GetDynamic(field.Keys[side - 1][line]);
    public void Set(SkitField field, Value value) => game.SetDynamic(field.Keys[side - 1][line], value);

    public Utterance Said
    {
        get => new(this[SkitField.Text], this[SkitField.Shape], this[SkitField.BubbleColour], this[SkitField.TextColour]);
        set
        {
            Set(SkitField.Text, value.Text);
            Set(SkitField.Shape, value.Shape);
            Set(SkitField.BubbleColour, value.BubbleColour);
            Set(SkitField.TextColour, value.TextColour);
        }
    }

    public SkitFace Face
    {
        get => new(this[SkitField.Eyes], this[SkitField.Eyebrows], this[SkitField.Mouth], this[SkitField.Blush],
            this[SkitField.Wink], this[SkitField.Highlights], this[SkitField.Gaze]);
        set
        {
            Set(SkitField.Eyes, value.Eyes);
            Set(SkitField.Eyebrows, value.Eyebrows);
            Set(SkitField.Mouth, value.Mouth);
            Set(SkitField.Blush, value.Blush);
            Set(SkitField.Wink, value.Wink);
            Set(SkitField.Highlights, value.Highlights);
            Set(SkitField.Gaze, value.Gaze);
        }
    }
}
