/*
 * Checks the class table that Registry.Init fills: names lead to classes, instances lead back to
 * their names, and filling the table costs little memory. xUnit makes a new instance for each
 * test, so the constructor registers anew each time and measures what that allocates.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class RegistryTests
{
    readonly long bytesTaken;

    public RegistryTests()
    {
        // Made before the first reading, so that its own allocations are not counted.
        _ = new BareStage();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Registry.Init(Rig.Current!);
        bytesTaken = GC.GetAllocatedBytesForCurrentThread() - before;
    }

    static Value New(string name, params Value[] args) => Rt.New(Global.getDefinitionByName(name), args);

    [Fact]
    public void Every_class_of_the_movie_is_registered_and_its_instances_lead_back_to_it()
    {
        string[] classes = MemberList.Lines("classes.txt");
        Assert.Equal(classes.Order(), World.Current.Classes.ByName.Keys.Order());

        // the arguments keep the pictures small
        Assert.All(classes, name => Assert.Equal(name, Global.getQualifiedClassName(New(name, 1, 1))));
    }

    [Fact]
    public void Registering_makes_none_of_the_pictures() => Assert.InRange(bytesTaken, 0, 2 << 20);

    [Fact]
    public void A_missing_picture_is_white_in_its_own_size()
    {
        // Only the width is passed; the height of 16 is the picture's own.
        var bitmap = New("Bitmap33", 100).As<BitmapData>()!;
        Assert.Equal((100, 16, 0xFFFFFFFF), (bitmap.width, bitmap.height, bitmap.getPixel32(5, 5)));
        Assert.Contains("#2015", ObjectTests.Caught(() => New("Bitmap33", Value.Undefined)));
    }

    [Fact]
    public void A_piece_of_text_keeps_its_callback_as_it_was_given()
    {
        Assert.True(New("PageTextPiece", "Hello")["cb"].IsExactlyNull);

        // An omitted callback is null, but one passed as undefined stays undefined, whereas
        // undefined text becomes null.
        var piece = New("PageTextPiece", Value.Undefined, "2", Value.Undefined);
        Assert.True(piece["text"].IsExactlyNull && piece["index"].Same(2) && piece["cb"].IsUndefined);
    }
}
