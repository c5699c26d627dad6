namespace Plumiver.Game;

/// <summary>The last thing that poses had to tell the player. It shows while the editor is open.</summary>
sealed class PoseStatus
{
    [Names("gpeNote")] public string Note = "";
    [Names("gpeStatus")] public TextField? Field;

    [Names("gpeSay")]
    public void Say(string value)
    {
        Note = value;
        Field?.text = value;
    }
}
