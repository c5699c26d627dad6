/*
 * Checks that KeyMap.ScriptKey turns engine keys, whether named members or casts from a character,
 * into the numbers scripts read: the full stop gives 190, PadEnter 13.
 */
using Plumiver.Engine;
using Plumiver.Host;

namespace Plumiver.Tests;

public sealed class KeyTests
{
    [Theory]
    [InlineData(Key.A, 65)]
    [InlineData(Key.D7, 55)]
    [InlineData((Key)'.', 190)]
    [InlineData((Key)'\'', 222)]
    [InlineData(Key.Delete, 46)]
    [InlineData(Key.Right, 39)]
    [InlineData(Key.PadEnter, 13)]
    [InlineData(Key.F12, 123)]
    [InlineData(Key.RightControl, 17)]
    [InlineData(Key.Escape, 27)]
    public void Scripts_know_keys_by_number(Key key, int code) => Assert.Equal((uint)code, KeyMap.ScriptKey(key));
}
