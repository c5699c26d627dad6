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
