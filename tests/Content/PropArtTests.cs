/*
 * Checks the props as a set and one by one: they fill the picker's pages, no two look alike, and
 * each stands properly on the stage. The drawings come from Props.Draw, and their boxes are
 * relative to the prop's origin.
 */
using Plumiver.Content;
using Plumiver.Game;
using SkiaSharp;

namespace Plumiver.Tests;

public class PropArtTests
{
    [Fact]
    public void Every_cell_of_the_picker_has_a_prop_and_300_are_drawings_of_their_own()
    {
        Assert.Equal(PropsPicker.Groups.Sum(group => group.Pages) * PropsPicker.OnPage, Props.All.Length);
        Assert.InRange(Props.All.DistinctBy(prop => prop.Subject).Count(), 300, Props.All.Length);
    }

    [Fact]
    public void No_page_shows_one_drawing_twice() => Assert.DoesNotContain(
        Props.All.Chunk(PropsPicker.OnPage).SelectMany(page => page.CountBy(prop => prop.Subject)), subject => subject.Value > 1);

    // a colouring that no stroke uses would give the same picture again
    [Fact]
    public void No_prop_looks_like_another()
    {
        static string Look(Prop prop)
        {
            var drawing = Props.Draw(prop);
            var box = drawing.Box;
            // Moves the drawing to the corner and scales its longer side to 48 pixels, so that
            // props differing only in place or size count as alike. A box of 96 by 48 is halved.
            return Convert.ToHexString(drawing.At(-box.Left, -box.Top).Png(48, 48, 48 / Math.Max(box.Width, box.Height)));
        }

        Assert.Empty(Props.All.GroupBy(Look).Where(same => same.Count() > 1).Select(same => string.Join(" = ", same)));
    }

    [Fact]
    public void Every_prop_has_its_foot_at_the_origin_and_fits_on_the_stage() => Assert.All(Props.All, prop =>
    {
        SKRect box = Props.Draw(prop).Box;

        // what lies flat, like a rug, has the origin at its far edge
        Assert.InRange(box.Bottom, -25, prop.Name is "rug" or "magic-circle" or "pond" or "picnic" ? 70 : 25);
        // The origin has to lie between the left and right edges, not necessarily in the middle.
        Assert.InRange(0, box.Left, box.Right);
        Assert.InRange(box.Height, 20, 420);
    });
}
