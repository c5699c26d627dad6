using System.Globalization;
using System.Text;

namespace Plumiver.Game;

/// <summary>Texts that screens all over the game make.</summary>
sealed class TextTools(MainTimeline game) : Controller(game)
{
    // no I, O or 0, which are read for one another
    const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZ123456789";

    public string generateRandomString(double strlen)
    {
        var text = new StringBuilder();
        while (strlen > text.Length) text.Append(Letters[(int)(AsMath.random() * Letters.Length)]);
        return text.ToString();
    }

    /// <summary>A count with separators, "1,234,567"; nothing for 0, which callers write themselves.</summary>
    public string addComma(uint num) => num == 0 ? "" : num.ToString("N0", CultureInfo.InvariantCulture);

    /// <summary>A score or a number of gems, as players see it.</summary>
    public string Count(Value count) => count >= 1 ? addComma(count.UInt) : "0";
}
