namespace Plumiver.Tables;

/// <summary>Tabs, zoom steps and pages are chosen by fields into which a script may have put anything.</summary>
static class Place
{
    /// <summary>The whole number from 1 to the count that a value stands for, or null.</summary>
    public static int? Among(int count, Value value) => value.Int is var n && n >= 1 && n <= count && value == n ? n : null;
}
