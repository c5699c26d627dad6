namespace Plumiver.Game;

/// <summary>The tabs: a frame each, which shows the character as it is when the tab opens.</summary>
partial class CustomiseScreen
{
    const int PresetPages = 52, RevealingPresses = 5;

    /// <summary>Closed.</summary>
    public void frame1()
    {
        stop();
        foreach (string name in Names.Expand("randomchance{1..6} randomcolorx{1..42} randomcolor{1..42}")) SetMember(name, 1);
    }

    /// <summary>"presets" always opens on its first page.</summary>
    public void frame2()
    {
        addnum = 0;
        fadex.gotoAndPlay(2);
        maxpresetpage = PresetPages;
        game.pagepreset = 0;
    }

    /// <summary>"body".</summary>
    public void frame7()
    {
        secretx.gotoAndStop(game.mememode == RevealingPresses ? 2 : 1);
        fadex.gotoAndPlay(2);
        posex.Clip("char").gotoAndStop(game.stance[game.slot]);
        stancetxt.text = $"Pose.{game.stance[game.slot]}";
    }

    /// <summary>"hairstyle".</summary>
    public void frame11() => ShowParts(Tab.Hair);

    /// <summary>"face".</summary>
    public void frame16()
    {
        fadex.gotoAndPlay(2);
        winkx.text = game.eyewink[game.slot].Text!;
        ShowParts(Tab.Face);
    }

    /// <summary>"clothes".</summary>
    public void frame21() => ShowParts(Tab.Clothes);

    /// <summary>"other".</summary>
    public void frame26() => ShowParts(Tab.Other);

    /// <summary>"weapon".</summary>
    public void frame31() => ShowParts(Tab.Weapon);

    /// <summary>"profile".</summary>
    public void frame37() => fadex.gotoAndPlay(2);

    /// <summary>Sends every preview of a tab to its part and to the item that the character wears.</summary>
    void ShowParts(Tab tab)
    {
        fadex.gotoAndPlay(2);
        var parts = Array.FindAll(PartCategory.All, part => part.Tab == tab);
        foreach (var part in parts) Clip(part.PreviewClip).gotoAndStop(part.PreviewFrame);
        foreach (var part in parts)
            for (int n = 1; n <= part.Pieces; n++)
                Clip(part.PreviewClip).Clip(PartCategory.Piece(n)).gotoAndStop(game.GetMember(part.Attribute.Key(game.slot.Int)));
    }
}
