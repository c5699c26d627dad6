namespace Plumiver.Game;

/// <summary>
/// Lays the home screen out as its state says: who changes <c>numopen</c>, <c>hideall</c>, <c>custompage</c> or
/// <c>zoomin</c> calls <see cref="customupdate"/> afterwards.
/// </summary>
sealed class HomeLayout(MainTimeline game) : Controller(game)
{
    // where the figure stands, and how large, at each step of the zoom
    static readonly (double Y, double Scale)[] zooms = [(408, 1), (470, 1.35), (540, 1.7), (480, 2.2), (680, 2.2)];

    // frames of the bar of tabs, of its mark, and of the tools
    const int TabsAtHome = 1, TabsBesideBox = 2, NoTabMarked = 9, ToolsBesideBox = 1, ToolsAtHome = 2;

    // where the figure stands from left to right
    const double InTheMiddle = 431, BesideAllSlots = 550, BesideCodes = 124, BesideCard = 160;
    const double BesideNarrowBox = 215, BesideWideBox = 144, FaceBesideBox = 125;

    // the frames of the box, from Tab.Closed on
    static readonly string[] tabLabels = ["", "presets", "body", "hairstyle", "face", "clothes", "other", "weapon", "profile"];

    public void Listen() => OnPress(game.letgo2, nameof(letgox2));

    public void customupdate()
    {
        LayOutBars();
        OpenTab();
        ApplyZoom();
    }

    void LayOutBars()
    {
        if (game.numopen == View.Codes)
        {
            ShowFigureOnly(BesideCodes);
            ShowOpenBars();
        }
        else if (game.numopen == View.Face || game.numopen == View.FaceAndHair)
        {
            stage.quality = "high";
            game.numshow.gotoAndStop(Panel.Closed);
            game.Figure.ForgetPose();
            game.zoomin = Zoom.Near;
            game.letgo2.gotoAndStop(Panel.Open);
            ShowFigureOnly(InTheMiddle);
            ShowOpenBars();
            if (!game.ShowsFaceLayers) game.updatechar();
        }
        else if (game.numopen == View.AllSlots)
        {
            game.Figure.ForgetPose();
            game.zoomin = Zoom.Whole;
            ShowBars(true);
            game.rightbar.visible = game.otherbts.visible = false;
            game.@char.x = BesideAllSlots;
        }
        else if (game.numopen == View.ProfileCard)
        {
            game.Figure.ForgetPose();
            game.zoomin = Zoom.Near;
            ShowFigureOnly(BesideCard);
            game.numopen = View.Home;
        }
        else if (game.numopen == View.Home)
        {
            if (game.CleanView)
            {
                game.letgo2.gotoAndStop(Panel.Open);
                ShowFigureOnly(InTheMiddle);
            }
            else if (game.custompage >= (int)Tab.Presets) ShowBox();
            else ShowHome();
        }
    }

    /// <summary>A press on the cover leaves the close-up of a face, or brings the bars back that were hidden.</summary>
    public void letgox2(MouseEvent press)
    {
        game.PlayClick();
        if (game.numopen >= View.Face) LeaveCloseUp();
        else LeaveCleanView();
        game.letgo2.gotoAndStop(Panel.Closed);
    }

    void LeaveCloseUp()
    {
        game.ShowsFaceLayers = false;
        FaceLayers.ShowAll(game.Rig.head.Clip("head"));
        Global.trace("let go");
        game.Chosen.Height = game.oldheightx;
        game.numopen = View.Home;
        game.updatechar();
        customupdate();
        game.Options.ApplyQuality();
    }

    void LeaveCleanView()
    {
        game.holddown = PartStepping.NothingHeld;
        if (!game.CleanView) return;

        game.CleanView = false;
        customupdate();
        game.Options.ApplyQuality();
    }

    void ShowHome()
    {
        CloseColours();
        game.rightbar.gotoAndStop(TabsAtHome);
        game.otherbts.gotoAndStop(ToolsAtHome);
        ShowBars(true);
        game.rightbar.visible = game.otherbts.visible = true;
        game.@char.x = InTheMiddle;
    }

    void ShowBox()
    {
        ShowOpenBars();
        ShowBars(false);
        game.custombox.visible = game.otherbts.visible = true;
        game.rightbar.visible = !game.PosesCoverTabs;

        bool narrow = game.custompage == (int)Tab.Profile
            || game.custompage == (int)Tab.Body && game.Features?.Palette.Window == null;
        game.@char.x = narrow ? BesideNarrowBox : game.zoomin == Zoom.Face ? FaceBesideBox : BesideWideBox;
    }

    /// <summary>The sheets of the profile and the skin's palette are wider than their tabs, and would cover half of the figure.</summary>
    public void MakeRoomForSheet(bool open) => game.@char.x = open ? BesideWideBox : BesideNarrowBox;

    void ShowFigureOnly(double x)
    {
        CloseColours();
        ShowBars(false);
        game.rightbar.visible = game.otherbts.visible = false;
        game.@char.x = x;
    }

    public void CloseColours() => game.colorbox?.Leave();

    void ShowBars(bool shown) => game.leftbar.visible = game.topbar.visible = game.bottombar.visible = game.custombox.visible = shown;

    /// <summary>Tabs and tools as they look beside an open tab.</summary>
    void ShowOpenBars()
    {
        game.rightbar.gotoAndStop(TabsBesideBox);
        game.otherbts.gotoAndStop(ToolsBesideBox);
    }

    /// <summary>Opens the profile of the character beside its figure, and closes the customisation box.</summary>
    public void ShowProfileCard()
    {
        game.myprogo.gotoAndStop(Panel.Open);
        game.numopen = View.ProfileCard;
        game.custompage = (int)Tab.Closed;
        customupdate();
    }

    void OpenTab()
    {
        if (Place.Among(tabLabels.Length, game.custompage) is not { } tab) return;

        bool closed = tab == (int)Tab.Closed;
        game.custombox.gotoAndStop(closed ? Panel.Closed : tabLabels[tab - 1]);
        game.rightbar.Clip("customx").gotoAndStop(closed ? NoTabMarked : tab - 1);
    }

    void ApplyZoom()
    {
        if (Place.Among(zooms.Length, game.zoomin) is not { } step) return;

        var (y, scale) = zooms[step - 1];
        game.@char.y = y;
        game.@char.scaleX = game.startscalex * scale;
        game.@char.scaleY = game.startscaley * scale;
    }
}

/// <summary>How near the figure is, by the numbers that <c>zoomin</c> holds.</summary>
static class Zoom
{
    public const int Whole = 1, Near = 2, Nearer = 3, Clothes = 4, Face = 5;
}
