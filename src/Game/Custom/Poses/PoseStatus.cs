namespace Plumiver.Game;

/// <summary>The last thing that poses had to tell the player. It shows while the editor is open.</summary>
sealed class PoseStatus
{
    public string gpeNote = "";
    public TextField? gpeStatus;

    public void gpeSay(string value)
    {
        gpeNote = value;
        gpeStatus?.text = value;
    }
}
