namespace Plumiver.Game;

/// <summary>The tabs: a frame each, which shows the character as it is when the tab opens.</summary>
partial class CustomiseScreen
{
    static readonly string[] dice = [.. Names.Expand("randomchance{1..6} randomcolorx{1..42} randomcolor{1..42}")];

    /// <summary>Closed.</summary>
    public void frame1()
    {
        stop();
        foreach (string name in dice) SetMember(name, 1);
    }

    /// <summary>"presets".</summary>
    public void frame2()
    {
        Open();
        Features.PresetTab.Open();
    }

    /// <summary>"body".</summary>
    public void frame7()
    {
        Open();
        Features.BodyTab.Open();
    }

    /// <summary>"hairstyle".</summary>
    public void frame11() => Open(Tab.Hair);

    /// <summary>"face".</summary>
    public void frame16()
    {
        Open(Tab.Face);
        winkx.text = game.Chosen.Wink.ToString();
    }

    /// <summary>"clothes".</summary>
    public void frame21() => Open(Tab.Clothes);

    /// <summary>"other".</summary>
    public void frame26() => Open(Tab.Other);

    /// <summary>"weapon".</summary>
    public void frame31() => Open(Tab.Weapon);

    /// <summary>"profile".</summary>
    public void frame37()
    {
        Open();
        Features.ProfileTab.updatex();
    }

    void Open()
    {
        fadex.gotoAndPlay(FadeFrame.Start);
        ListenToButtons();
    }

    /// <summary>Opens a tab of parts: sends each preview to its part and to the item that the character wears.</summary>
    void Open(Tab tab)
    {
        Open();
        var parts = Array.FindAll(PartCategory.All, part => part.Tab == tab);
        foreach (var part in parts) Clip(part.PreviewClip).gotoAndStop(part.PreviewFrame);
        foreach (var part in parts)
            for (int n = 1; n <= part.Pieces; n++)
                Clip(part.PreviewClip).Clip(PartCategory.Piece(n)).gotoAndStop(game.Chosen[part]);
    }
}
