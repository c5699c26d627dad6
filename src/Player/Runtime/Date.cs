using System.Globalization;

namespace Plumiver.Player;

/// <summary>A moment, read as the clock on the player's wall shows it.</summary>
[Script]
public partial class Date : AsObject
{
    // kept as local time: it remembers which of the two it is when an autumn hour comes twice
    DateTime t;

    /// <param name="args">Nothing (now), milliseconds since 1970, a text, or year, month from 0, day, hour, minute and second.</param>
    public Date(params Value[] args) => t = args switch
    {
        [] => DateTime.Now,
        [{ IsText: true }] => Parse(args[0].ToString()),
        [var ms] => FromTime(ms.Number),
        _ => FromFields(args),
    };

    static DateTime Parse(string text) =>
        DateTime.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.None, out var t) ? t : DateTime.Now;

    static DateTime FromTime(double ms)
    {
        ms = double.IsNaN(ms) ? 0 : Math.Round(ms, MidpointRounding.AwayFromZero);
        double ticks = DateTime.UnixEpoch.Ticks + ms * TimeSpan.TicksPerMillisecond;
        if (ticks < 0 || ticks > DateTime.MaxValue.Ticks) throw Throw.OutOfBounds();
        return DateTime.UnixEpoch.AddTicks((long)ms * TimeSpan.TicksPerMillisecond).ToLocalTime();
    }

    // each part carries into the larger ones: day 0 is the last of the month before
    static DateTime FromFields(Value[] parts)
    {
        try
        {
            return new DateTime(parts[0].Int, 1, 1, 0, 0, 0, DateTimeKind.Local)
                .AddMonths(parts[1].Int)
                .AddDays(parts.Length > 2 ? parts[2].Int - 1.0 : 0)
                .AddHours(parts.At(3).Int)
                .AddMinutes(parts.At(4).Int)
                .AddSeconds(parts.At(5).Int);
        }
        catch (ArgumentOutOfRangeException)
        {
            throw Throw.OutOfBounds();
        }
    }

    /// <summary>Milliseconds since the beginning of 1970 in Greenwich.</summary>
    public double time
    {
        get => (t.ToUniversalTime() - DateTime.UnixEpoch).Ticks * 0.0001;
        set => t = FromTime(value);
    }

    public double fullYear => t.Year;
    public double month => t.Month - 1;
    public double date => t.Day;
    public double day => (int)t.DayOfWeek;
    public double hours => t.Hour;
    public double minutes => t.Minute;
    public double seconds => t.Second;
    public double milliseconds => t.Millisecond;

    public double getTime() => time;
    public double getFullYear() => fullYear;
    public double getMonth() => month;
    public double getDate() => date;
    public double getDay() => day;
    public double getHours() => hours;
    public double getMinutes() => minutes;
    public double getSeconds() => seconds;
    public double getMilliseconds() => milliseconds;

    public override double ToNumber() => time;
    public override string toString() => t.ToString("ddd MMM d HH:mm:ss yyyy", CultureInfo.InvariantCulture);
}
