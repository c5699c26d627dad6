namespace Plumiver.Game;

/// <summary>A free text on the scene, as a view of the record that is saved.</summary>
readonly record struct TextItem(AsObject Record)
{
    public const int LongestText = 400;

    /// <summary>A record without words yet; its corner lies there.</summary>
    public static TextItem At(double x, double y) => new(new AsPlain()) { X = x, Y = y };

    /// <summary>Whether something from the store can be shown; all but its words is drawn as it is.</summary>
    public static bool IsSound(Value stored) => stored.Object?["text"] is { IsText: true, Text.Length: <= LongestText };

    public double X { get => Record["x"].Number; set => Record["x"] = value; }
    public double Y { get => Record["y"].Number; set => Record["y"] = value; }

    public string Text { get => Record["text"].ToString(); set => Record["text"] = value; }
    public string Font { get => Record["font"].ToString(); set => Record["font"] = value; }
    public double Size { get => Record["size"].Number; set => Record["size"] = value; }
    public uint Colour { get => Record["color"].UInt; set => Record["color"] = value; }
    public uint Outline { get => Record["outline"].UInt; set => Record["outline"] = value; }

    /// <summary>The width of the outline; 0 for none.</summary>
    public double Stroke { get => Record["stroke"].Number; set => Record["stroke"] = value; }
}
