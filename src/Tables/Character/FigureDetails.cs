namespace Plumiver.Tables;

/// <summary>What code looks for in the figure's drawings, beside the parts that a character wears.</summary>
static class FigureDetails
{
    /// <summary>An empty clip in trouser legs and high shoes: its x tells how wide they are at the calf.</summary>
    public const string Calf = "calf";

    /// <summary>More light on a hat's second colour: it shows where the first is the same, or bands and brims would drown in it.</summary>
    public const string Gleam = "gleam";

    /// <summary>Plain shorts: hidden children of the body and of both thighs.</summary>
    public const string Underwear = "underwear";

    /// <summary>What somebody sits on. It stands in the clip of the shadow, and is hidden with it.</summary>
    public const string Stool = "stool";

    /// <summary>The frames of a near hand that is loose: it closes around what it carries.</summary>
    public const int FreeHand = 1, ClosedHand = 2;

    /// <summary>The frame of eyes that are all white.</summary>
    public const int BlankEyes = 50;

    /// <summary>The frame of an open mouth.</summary>
    public const int TalkingMouth = 180;
}
