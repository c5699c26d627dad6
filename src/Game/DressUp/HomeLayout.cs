namespace Plumiver.Game;

/// <summary>
/// Lays the home screen out as its state says: who changes <c>numopen</c>, <c>hideall</c>, <c>custompage</c> or
/// <c>zoomin</c> calls <see cref="customupdate"/> afterwards.
/// </summary>
partial class MainTimeline
{
    // where the figure stands, and how large, at each step of the zoom
    static readonly (double Y, double Scale)[] zooms = [(408, 1), (470, 1.35), (540, 1.7), (480, 2.2), (680, 2.2)];

    /// <summary>The step of the zoom that shows the face.</summary>
    const int FaceZoom = 5;

    // where the figure stands from left to right
    const double InTheMiddle = 431, BesideAllSlots = 550, BesideCodes = 124, BesideCard = 160;
    const double BesideNarrowBox = 215, BesideWideBox = 144, FaceBesideBox = 125;

    // the frames of the box, from Tab.Closed on
    static readonly string[] tabLabels = ["", "presets", "body", "hairstyle", "face", "clothes", "other", "weapon", "profile"];

    public void customupdate()
    {
        LayOutBars();
        OpenTab();
        Zoom();
    }

    void LayOutBars()
    {
        if (numopen == View.Codes)
        {
            ShowFigureOnly(BesideCodes);
            ShowOpenBars();
        }
        else if (numopen == View.Face || numopen == View.FaceAndHair)
        {
            stage.quality = "high";
            numshow.gotoAndStop(1);
            oldpose1 = 0;
            zoomin = 2;
            letgo2.gotoAndStop(2);
            ShowFigureOnly(InTheMiddle);
            ShowOpenBars();
            if (dontbedumb == 1) updatechar();
        }
        else if (numopen == View.AllSlots)
        {
            oldpose1 = 0;
            zoomin = 1;
            ShowBars(true);
            rightbar.visible = otherbts.visible = false;
            @char.x = BesideAllSlots;
        }
        else if (numopen == View.ProfileCard)
        {
            oldpose1 = 0;
            zoomin = 2;
            ShowFigureOnly(BesideCard);
            numopen = View.Home;
        }
        else if (numopen == View.Home)
        {
            if (hideall == 2)
            {
                letgo2.gotoAndStop(2);
                ShowFigureOnly(InTheMiddle);
            }
            else if (custompage >= (int)Tab.Presets) ShowBox();
            else ShowHome();
        }
    }

    void ShowHome()
    {
        CloseColours();
        rightbar.gotoAndStop(1);
        otherbts.gotoAndStop(2);
        ShowBars(true);
        rightbar.visible = otherbts.visible = true;
        @char.x = InTheMiddle;
    }

    void ShowBox()
    {
        ShowOpenBars();
        ShowBars(false);
        custombox.visible = otherbts.visible = true;
        rightbar.visible = openthing == 1;    // the pose picker covers it

        bool narrow = custompage == (int)Tab.Body || custompage == (int)Tab.Profile;
        @char.x = narrow ? BesideNarrowBox : zoomin == FaceZoom ? FaceBesideBox : BesideWideBox;
    }

    /// <summary>The sheets of the profile are wider than its tab, and would cover half of the figure.</summary>
    internal void MakeRoomForSheet(bool open) => @char.x = open ? BesideWideBox : BesideNarrowBox;

    void ShowFigureOnly(double x)
    {
        CloseColours();
        ShowBars(false);
        rightbar.visible = otherbts.visible = false;
        @char.x = x;
    }

    void CloseColours() => (colorbox as ColourBox)?.Leave();

    void ShowBars(bool shown) => leftbar.visible = topbar.visible = bottombar.visible = custombox.visible = shown;

    /// <summary>Tabs and tools as they look beside an open tab.</summary>
    void ShowOpenBars()
    {
        rightbar.gotoAndStop(2);
        otherbts.gotoAndStop(1);
    }

    /// <summary>Opens the profile of the character beside its figure, and closes the customisation box.</summary>
    internal void ShowProfileCard()
    {
        myprogo.gotoAndStop(2);
        numopen = View.ProfileCard;
        custompage = (int)Tab.Closed;
        customupdate();
    }

    void OpenTab()
    {
        if (Place.Among(tabLabels.Length, custompage) is not { } tab) return;

        bool closed = tab == (int)Tab.Closed;
        custombox.gotoAndStop(closed ? 1 : tabLabels[tab - 1]);
        rightbar.Clip("customx").gotoAndStop(closed ? 9 : tab - 1);
    }

    void Zoom()
    {
        if (Place.Among(zooms.Length, zoomin) is not { } step) return;

        var (y, scale) = zooms[step - 1];
        @char.y = y;
        @char.scaleX = startscalex * scale;
        @char.scaleY = startscaley * scale;
    }
}

/// <summary>What the home screen shows of itself, by the numbers that <c>numopen</c> holds.</summary>
static class View
{
    public const int Home = 1, Codes = 2, Face = 4, FaceAndHair = 5, AllSlots = 6, ProfileCard = 7;
}
