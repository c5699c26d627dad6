using System.Globalization;
using System.Text;

namespace Plumiver.Game;

/// <summary>Small things that screens all over the game share.</summary>
partial class MainTimeline
{
    // no I, O or 0, which are read for one another
    const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZ123456789";

    /// <summary>Starts the chosen track over, if a screen asked for it by setting <c>musicplay</c> to 2.</summary>
    public void updatemusic()
    {
        if (musicplay == 2 && MusicOn)
        {
            myChannel.stop();
            for (int n = 1; n <= tracks.Length; n++)
                if (musicchoice == n) myChannel = GetMember(tracks[n - 1] + "x").As<Sound>()!.play(0, loops: 999);
        }
        Global.trace("play music");
    }

    public string generateRandomString(double strlen)
    {
        var text = new StringBuilder();
        while (strlen > text.Length) text.Append(Letters[(int)(AsMath.random() * Letters.Length)]);
        return text.ToString();
    }

    /// <summary>A ripple where the player presses; playing a skit is not disturbed by it.</summary>
    public void tappinz(MouseEvent press)
    {
        if (mapx == Map.Skit) return;

        gocir.gotoAndPlay(1);
        gocir.x = mouseX;
        gocir.y = mouseY;
        setChildIndex(gocir, numChildren - 1);
        gocir.mouseChildren = false;
        gocir.mouseEnabled = false;
    }

    /// <summary>A count with separators, "1,234,567"; nothing for 0, which callers write themselves.</summary>
    public string addComma(uint num) => num == 0 ? "" : num.ToString("N0", CultureInfo.InvariantCulture);
}
