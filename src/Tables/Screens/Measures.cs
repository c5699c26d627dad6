namespace Plumiver.Tables;

/// <summary>Lengths on which a screen's drawings and its code agree, in units of the stage.</summary>
static class Measures
{
    /// <summary>The invisible rectangles over the drawing of the props picker.</summary>
    public const float PropButtonWidth = 88, PropButtonHeight = 75;

    /// <summary>How far down the question before a scene is saved or loaded moves, to get out of its slot's way.</summary>
    public const int SceneQuestionDodge = 80;

    /// <summary>The hole in the title's painting through which the player's character shows.</summary>
    public const double TitleHoleX = 114.5, TitleHoleY = 298.5, TitleHoleRadius = 107.5;
}
