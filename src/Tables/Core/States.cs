namespace Plumiver.Tables;

/// <summary>Scripts and saves keep a yes or no as a number. The timeline has a named property for each field of that kind.</summary>
static class Flag
{
    public const int No = 1, Yes = 2;

    public static int Of(bool yes) => yes ? Yes : No;
}

/// <summary>A fade rests on its first frame, and is played from one of these.</summary>
static class FadeFrame
{
    public const int Start = 2;

    /// <summary>Where <c>fadex</c> of the main timeline begins to uncover a screen.</summary>
    public const int NewScreen = 3;
}

/// <summary>A notice or a flourish waits on its first frame, and is played once from the next.</summary>
static class EffectFrame
{
    public const int Rest = 1, Start = 2;
}

/// <summary>A row between two arrows shows which of them is held.</summary>
static class ArrowFrame
{
    public const int AtRest = 1, LeftHeld = 2, RightHeld = 3;

    public static int Held(int direction) => direction < 0 ? LeftHeld : RightHeld;
}

/// <summary>The frames of a clip that shows whether something is switched on.</summary>
static class SwitchFrame
{
    public const int Off = 1, On = 2;
}

/// <summary>What a draw has brought, and the frames on which its parts stand open.</summary>
static class RevealFrame
{
    public const int Idle = 1, OneBox = 2, TenBoxes = 3;
    public const int OneBoxOpen = 40, TenBoxesOpen = 66;
}

/// <summary>The gems that scores win, in an ordinary game and in the bonus game.</summary>
static class PrizeTableFrame
{
    public const int Ordinary = 1, Bonus = 2;
}

/// <summary>What the colour panel chooses for while a line is written; <c>openbubble</c> holds it.</summary>
static class SpeechColourFrame
{
    public const int Bubble = 1, Text = 2;
}
