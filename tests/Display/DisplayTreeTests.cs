/*
 * Checks how display objects are added, moved, removed, placed and measured. Most tests get their
 * tree from Three or from a BareStage of their own, change it through the container's methods,
 * then compare the order of child names, the events in the game's log, or an exact error text. The
 * log is emptied each time it is read, so each comparison covers just what happened since the one
 * before.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class DisplayTreeTests
{
    /// <summary>
    /// The parent hangs on the root, which is on the stage, so taking a kid elsewhere also raises
    /// the stage events. The kids A, B and C start at indexes 0, 1 and 2.
    /// </summary>
    static (BareStage Game, Sprite Parent, Sprite[] Kids) Three()
    {
        var game = new BareStage();
        var parent = new Sprite();
        game.Root.addChild(parent);
        Sprite[] kids = [.. "ABC".Select(c => new Sprite { name = c.ToString() })];
        foreach (var kid in kids) parent.addChild(kid);
        return (game, parent, kids);
    }

    [Theory]
    [InlineData(0, 3, "B C A")]
    [InlineData(0, 2, "B A C")]
    [InlineData(2, 0, "C A B")]
    public void Adding_a_child_again_moves_it_without_events(int child, int index, string expected)
    {
        var (game, parent, kids) = Three();
        game.Watch(kids[child], "", Event.ADDED, Event.REMOVED);
        // The index counts places while the child is still in the list: A put at 2 of "A B C"
        // lands before C and gives "B A C", and it takes 3 to reach the end.
        parent.addChildAt(kids[child], index);
        Assert.Equal(expected, BareStage.Names(parent));
        Assert.Equal("", game.Logged());
    }

    [Fact]
    public void Children_are_ordered_by_index()
    {
        var (_, parent, kids) = Three();
        // A goes to the end, "B C A", then trades places with B, "A C B". Removing from index 1
        // without an end takes all the rest.
        parent.setChildIndex(kids[0], 2);
        parent.swapChildren(kids[0], kids[1]);
        Assert.Equal("A C B", BareStage.Names(parent));
        Assert.Same(kids[2], parent.getChildByName("C"));
        parent.removeChildren(1);
        Assert.Equal("A", BareStage.Names(parent));
    }

    [Fact]
    public void Impossible_changes_are_refused_and_change_nothing()
    {
        var (game, parent, kids) = Three();
        const string Self = "ArgumentError: Error #2024: An object cannot be added as a child of itself.";
        const string Range = "RangeError: Error #2006: The supplied index is out of bounds.";
        const string Stranger = "ArgumentError: Error #2025: The supplied DisplayObject must be a child of the caller.";
        // Adding A to the root at 9 must fail before A leaves its old parent, or the check of
        // names at the end would miss it. With three kids, 3 is the first index out of range.
        foreach (var (expected, action) in new (string, Action)[]
        {
            ("TypeError: Error #2007: Parameter child must be non-null.", () => parent.CallMember("addChild", [5])),
            (Self, () => parent.addChild(parent)),
            (Self, () => kids[0].addChild(parent)),
            (Range, () => game.Root.addChildAt(kids[0], 9)),
            (Range, () => parent.removeChildAt(3)),
            (Range, () => parent.swapChildrenAt(0, 3)),
            (Stranger, () => parent.removeChild(parent)),
            (Stranger, () => parent.getChildIndex(game.Root)),
        })
            Assert.Equal(expected, BareStage.Message(action));
        Assert.Equal("A B C", BareStage.Names(parent));
    }

    [Fact]
    public void Joining_and_leaving_the_stage_is_told_from_the_top_down()
    {
        var (game, parent, kids) = Three();
        string[] types = [Event.ADDED, Event.ADDED_TO_STAGE, Event.REMOVED, Event.REMOVED_FROM_STAGE];
        // B goes under A before anyone watches, so this move is not in the log.
        kids[0].addChild(kids[1]);
        game.Watch(kids[0], "A", types);
        game.Watch(kids[1], "B", types);

        var elsewhere = new Sprite();
        DisplayObject? seenIn = null;
        // The parent must still be readable while the object is told that it leaves.
        kids[0].Listen(Event.REMOVED_FROM_STAGE, _ => seenIn = kids[0].parent);
        // The new parent is off the stage, so the move ends with a plain "added". On the way back
        // it is the removal that has no stage event.
        elsewhere.addChild(kids[0]);
        Assert.Same(parent, seenIn);
        Assert.Equal("A removed, A removedFromStage, B removedFromStage, A added", game.Logged());
        parent.addChild(kids[0]);
        Assert.Equal("A removed, A added, A addedToStage, B addedToStage", game.Logged());
    }

    [Fact]
    public void A_child_has_one_parent_whatever_its_listeners_do()
    {
        var (_, parent, kids) = Three();
        bool moved = false;
        // The listener moves A under B in the middle of its move to C. The flag keeps it from
        // answering a removal caused by its own addChild. The outer call has the last word, and A
        // must not stay in B's list as well.
        kids[0].Listen(Event.REMOVED, _ =>
        {
            if (moved) return;
            moved = true;
            kids[1].addChild(kids[0]);
        });
        kids[2].addChild(kids[0]);
        Assert.Equal(("B C", "", "A"), (BareStage.Names(parent), BareStage.Names(kids[1]), BareStage.Names(kids[2])));
    }

    [Fact]
    public void Places_are_cut_to_twentieths_and_matrices_come_apart()
    {
        PlainPlatform.Start();
        var o = new Sprite();
        o.graphics.drawRect(0, 0, 1, 1);
        // Cut towards zero, not rounded down: -0.06 is -1.2 twentieths, which becomes -1, or
        // -0.05. NaN becomes 0.
        foreach (var (given, kept) in new[] { (10.07, 10.05), (-0.06, -0.05), (double.NaN, 0) })
        {
            o.x = given;
            Assert.Equal(kept, o.x, 9);
        }

        o.rotation = 190;
        Assert.Equal(-170, o.rotation, 9);
        o.rotation = 0;
        o.scaleX = -1;
        Assert.Equal(-1, o.scaleX);

        // read from a matrix alone, a mirrored object is a turned one
        o.transform.matrix = o.transform.matrix;
        // The matrix has -1 as its first number and no skew. Scale is read as a length, 1, and the
        // sign goes into the angle, 180.
        Assert.Equal((1, 180), (o.scaleX, o.rotation));
    }

    [Fact]
    public void Leaves_are_hit_each_by_its_own_rule()
    {
        var game = new BareStage();
        Shape cleared = new(BareStage.Button) { name = "cleared" }, art = new(BareStage.Button) { name = "art" };
        DisplayObject[] leaves = [cleared, art, new StaticText(BareStage.Button) { name = "text" }, new Bitmap(new(20, 20)) { name = "bitmap" }];
        foreach (var leaf in leaves) game.Root.addChild(leaf);
        cleared.graphics.clear();
        art.visible = false;

        string Under(double x) => string.Join(" ", game.Stage.getObjectsUnderPoint(new(x, 5)).Select(o => o.As<DisplayObject>()!.name));
        // All the leaves are 20 wide. At 20 the art and the text still count their right edge
        // while the bitmap doesn't. The invisible shape is listed, the cleared one is not.
        Assert.Equal(("art text bitmap", "art text", ""), (Under(19), Under(20), Under(21)));
    }

    [Fact]
    public void Bounds_follow_the_chosen_space()
    {
        var game = new BareStage(rig => rig.Symbol(0).Place(depth: 1, character: BareStage.Panel, name: "panel", x: 10));
        var panel = game.Root["panel"].As<Shape>()!;
        game.Root.x = 100;
        panel.width = 50;
        Assert.Equal((0.5, 50), (panel.scaleX, panel.width));
        Assert.Equal("(x=0, y=0, w=100, h=50)", panel.getBounds(panel).toString());
        Assert.Equal("(x=10, y=0, w=50, h=50)", panel.getBounds(game.Root).toString());
        Assert.Equal("(x=110, y=0, w=50, h=50)", panel.getBounds(game.Stage).toString());
        // 135 less the root's 100 and the panel's 10 is 25, and at a scale of 0.5 that is 50 in
        // the panel's own space.
        Assert.Equal("(x=50, y=10)", panel.globalToLocal(new(135, 10)).toString());
        Assert.True(panel.hitTestPoint(110, 0) && !panel.hitTestPoint(109, 0) && panel.hitTestObject(game.Root));

        // an object that draws nothing has no width to scale
        var empty = new Sprite { width = 50 };
        Assert.Equal((1, 0), (empty.scaleX, empty.width));
    }
}
