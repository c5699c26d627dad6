/*
 * Checks that a Date carries overflowing parts, rounds milliseconds, rejects times out of range,
 * and converts between local parts and its time without loss.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class DateTests
{
    /// <summary>
    /// Months count from zero, so month 12 is January of the next year; day 0 is the last day of
    /// the month before, and hour 25 is one o'clock the next day.
    /// </summary>
    [Theory]
    [InlineData("Wed Jan 1 00:00:00 2020", 2020, 0)]
    [InlineData("Fri Jan 1 00:00:00 2021", 2020, 12, 1)]
    [InlineData("Fri Jan 31 00:00:00 2020", 2020, 1, 0)]
    [InlineData("Thu Jan 2 01:00:00 2020", 2020, 0, 1, 25)]
    [InlineData("Sun Dec 20 06:21:53 2026", 2026, 11, 20, 6, 21, 53, 999)]
    public void Parts_carry_into_larger_ones(string text, params int[] parts)
    {
        var date = new Date([.. parts.Select(p => (Value)p)]);
        Assert.Equal((text, 0), (date.toString(), date.milliseconds));
    }

    [Fact]
    public void Milliseconds_are_rounded()
    {
        // Halves are rounded away from zero, and an undefined time counts as 0.
        Assert.Equal([2, -2, 0], new Value[] { 1.5, -1.5, default }.Select(ms => new Date(ms).time));
        Assert.Equal(5, ((Value)new Date(5)).Number);
        Assert.StartsWith("RangeError", ObjectTests.Caught(() => new Date(1e300)));
        Assert.StartsWith("RangeError", ObjectTests.Caught(() => new Date(99999, 1)));
        // Text that can't be read as a date gives the current time, hence a range instead of an
        // exact value.
        Assert.InRange(new Date("no date").time, new Date().time - 1000, new Date().time);
        Assert.StartsWith("TypeError: Error #1006: setFullYear", ObjectTests.Caught(() => Rt.Call(new Date(), "setFullYear", 1)));
    }

    [Fact]
    public void Every_hour_of_a_year_converts_back()
    {
        // among them the autumn hour that comes twice, wherever this runs
        const double Hour = 3_600_000, NewYear2024 = 1_704_067_200_000;
        for (double time = NewYear2024; time < NewYear2024 + 366 * 24 * Hour; time += Hour) Assert.Equal(time, new Date(time).time);
    }
}
