/*
 * Four arrow buttons change the head or chin of the chosen character. Each passes a reference to
 * Step, which must write the new number before ShowNumbers and updatechar run.
 */
namespace Plumiver.Game;

/// <summary>Steps through the shapes of head and chin. It hides on the body tab until somebody finds its button.</summary>
[Symbol("emmems_4897")]
public sealed partial class HeadShapes : Screen
{
    internal const int Heads = 7, Chins = 5;

    public MovieClip chinleftbt, chinrightbt, headleftbt, headrightbt, secretbt;
    public TextField chinx, headx;

    public void frame1() => stop();

    public void frame2()
    {
        ShowNumbers();
        OnPress(headleftbt, nameof(headleftbtx));
        OnPress(headrightbt, nameof(headrightbtx));
        OnPress(chinleftbt, nameof(chinleftbtx));
        OnPress(chinrightbt, nameof(chinrightbtx));
    }

    public void headleftbtx(MouseEvent press) => Step(ref game.Chosen.Head, -1, Heads);
    public void headrightbtx(MouseEvent press) => Step(ref game.Chosen.Head, 1, Heads);
    public void chinleftbtx(MouseEvent press) => Step(ref game.Chosen.Chin, -1, Chins);
    public void chinrightbtx(MouseEvent press) => Step(ref game.Chosen.Chin, 1, Chins);

    void Step(ref Value shape, int by, int last)
    {
        game.PlayClick();
        double next = shape.Number + by;
        // Wraps only at the end it moves towards: head 7 plus 1 gives 8 and so 1, while 1 minus 1
        // gives 0 and so 7. A number beyond the range steps down normally, 9 to 8.
        shape = by < 0 && next < 1 ? last : by > 0 && next > last ? 1 : next;
        ShowNumbers();
        game.updatechar();
    }

    void ShowNumbers()
    {
        headx.text = game.Chosen.Head.Text!;
        chinx.text = game.Chosen.Chin.Text!;
    }
}
