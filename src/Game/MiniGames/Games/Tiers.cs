namespace Plumiver.Game;

/// <summary>How a game gets harder: each row holds up to its score.</summary>
sealed class Tiers<T>(params (int UpTo, T Values)[] rows)
{
    public T this[Value score]
    {
        get
        {
            foreach (var (upTo, values) in rows)
                if (score <= upTo) return values;
            return rows[^1].Values;
        }
    }
}

static class Tiers
{
    /// <summary>The score of a table's last row.</summary>
    public const int Beyond = int.MaxValue;

    /// <summary>1 up to ten points, and one more for each further ten.</summary>
    public static int ByTens(Value score, int highest) => Math.Clamp((score.Int + 9) / 10, 1, highest);
}
