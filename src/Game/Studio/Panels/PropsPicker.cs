namespace Plumiver.Game;

/// <summary>
/// Puts up to ten props on the scene, and sizes, mirrors or removes the one that is being edited. It never refreshes the
/// studio's controls while it is open: that would hand the ground back to the selected character.
/// </summary>
[Symbol("propsgoos_5095"), Members("""
    MovieClip    godownbt petsbt propsbt specialbt extrabt petpage fadee toomany
    MovieClip    removebt removeallbt flipbt scalea poseselect prop{1..16} propbt{1..16} lockx{1..16} poseon{1..16}
    TextField    desc
    Value        maxprops proppage addnum selectprop currentprop downpage enablebts

    # 2 while proploop has a tap to answer, a page to draw; 2 once the tapped item was found on the scene
    Value        updateprop changepage already
    """)]
public sealed partial class PropsPicker : PagedPicker
{
    public const int OnPage = 16, Lowered = 3;
    const int Empty = 0;
    const double CellMargin = 12;

    /// <summary>Pets, props, special and extra: the first page of each, and how many it has.</summary>
    internal static readonly (int First, int Pages)[] Groups = [(1, 10), (11, 13), (24, 11), (35, 9)];

    static readonly string[] cells = [.. Names.Expand("propbt{1..16}")];

    StudioScreen Studio => game.Studio;
    ScenePlaces Places => Studio.Scene.Props;
    int Edited => game.proppick.Int;
    int Group => Math.Max(0, Array.FindLastIndex(Groups, group => proppage >= group.First));

    /// <summary>By place, the item that stands there.</summary>
    Family Items => game.proppickOf;

    static IEnumerable<int> AllPlaces => Enumerable.Range(1, SceneRecord.Props);

    public void frame1() => stop();

    /// <summary>Also when the panel comes up again: it shows its first page then, and the edited prop stays edited.</summary>
    public void frame2()
    {
        maxprops = SceneRecord.Props;
        proppage = currentprop = enablebts = 1;
        selectprop = 0;
        updateprop = already = Flag.No;
        changepage = Flag.Yes;
        downpage = Panel.Open;
        poseselect.gotoAndStop("none");

        (MovieClip Button, string Handler)[] wiring =
        [
            (closebt, nameof(closebtx)), (godownbt, nameof(godownbtx)), (leftbt, nameof(leftbtx)), (rightbt, nameof(rightbtx)),
            (petsbt, nameof(petsbtx)), (propsbt, nameof(propsbtx)), (specialbt, nameof(specialbtx)), (extrabt, nameof(extrabtx)),
            (scalea.Clip("plusbt"), nameof(plusbtx)), (scalea.Clip("minusbt"), nameof(minusbtx)),
            (removebt, nameof(removebtx)), (removeallbt, nameof(removeallbtx)), (flipbt, nameof(flipbtx)),
        ];
        foreach (var (button, handler) in wiring) OnPress(button, handler);
        for (int n = 1; n <= OnPage; n++) OnPress(propbt[n], $"propbt{n}x");
        proploop();
    }

    /// <summary>Does what waits to be done, and shows how things stand.</summary>
    public void proploop()
    {
        if (changepage == Flag.Yes) FillCells();
        if (updateprop == Flag.Yes) TakeTapped();

        for (int n = 1; n <= OnPage; n++) poseon[n].visible = false;
        foreach (int place in AllPlaces)
        {
            if (CellOf(place) is not { } cell || ShowsOwnPicture(place)) continue;
            poseon[cell].visible = true;
            poseon[cell].Text("numx").text = $"{game.propon[place]}";
        }

        game.totalprops = AllPlaces.Count(place => Items[place] > Empty);
        desc.text = $"{game.totalprops}/{maxprops}";
        removeallbt.visible = game.totalprops > 0;
        removebt.visible = flipbt.visible = Studio.MovesProp;
        scalea.visible = Edited != 0;
        if (scalea.visible) ScenePlaces.ShowStep(scalea.Text("scalex"), Places.Step[Edited]);
        else scalea.Text("scalex").text = "";
    }

    /// <summary>Where on this page the item of a place is shown, or null.</summary>
    int? CellOf(int place) => Place.Among(OnPage, Items[place] - addnum);

    /// <summary>Such a place holds an item too, but nobody sees it.</summary>
    bool ShowsOwnPicture(int place) => game.Features?.Pictures.Scene.IsPropActive(place) == true;

    // ---- pages -------------------------------------------------------------------------------------------

    internal override string[] Cells => cells;
    internal override PictureCategory? Pictures => Group == 0 ? PictureCategory.Pets : PictureCategory.Props;

    internal override ItemPages ItemPages
    {
        get
        {
            var (first, pages) = Groups[Group];
            return new(pages, pages * OnPage, Skipped: first - 1);
        }
    }

    protected override Value ItemPage { get => proppage; set => proppage = value; }

    /// <summary>The raised shelf keeps the prop that is edited; the lowered one lets go of it, as when another group opens.</summary>
    protected override void ShowItems()
    {
        if (currentFrame == Lowered)
        {
            Begin(proppage);
            return;
        }
        changepage = Flag.Yes;
        proploop();
        MarkEdited();
    }

    void FillCells()
    {
        petpage.gotoAndStop(Group + 1);
        ShowPageNumber();
        addnum = (proppage - 1) * OnPage;
        for (int n = 1; n <= OnPage; n++)
        {
            lockx[n].visible = false;
            propbt[n].visible = true;
            ShowItem(prop[n].Clip("propx"), addnum + n, lockx[n]);
        }
        changepage = Flag.No;
    }

    // a tree and a cat each fill their cell
    static void ShowItem(MovieClip picture, Value item, MovieClip cell)
    {
        picture.gotoAndStop(item);
        var box = picture.getBounds(picture);
        if (box.isEmpty()) return;

        double scale = Math.Min((cell.width - CellMargin) / box.width, (cell.height - CellMargin) / box.height);
        picture.scaleX = picture.scaleY = scale;
        picture.x = -(box.x + box.width / 2) * scale;
        picture.y = -(box.y + box.height / 2) * scale;
    }

    public void petsbtx(MouseEvent press) => OpenGroup(0);
    public void propsbtx(MouseEvent press) => OpenGroup(1);
    public void specialbtx(MouseEvent press) => OpenGroup(2);
    public void extrabtx(MouseEvent press) => OpenGroup(3);

    void OpenGroup(int group)
    {
        game.PlayClick(dialog: true);
        Begin(Groups[group].First);
    }

    void Begin(Value page)
    {
        proppage = page;
        changepage = Flag.Yes;
        fadee.gotoAndPlay(FadeFrame.Start);
        Edit(0);
    }

    public void godownbtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        downpage = downpage == Panel.Open ? Lowered : Panel.Open;
        gotoAndStop(downpage);
    }

    // ---- props -------------------------------------------------------------------------------------------

    [Names("propbt{1..16}x")]
    public void Tap(int n, MouseEvent press)
    {
        game.PlayClick(dialog: true);
        selectprop = n;
        updateprop = Flag.Yes;
        proploop();
    }

    /// <summary>An item that is on the scene already is edited; another takes the first free place.</summary>
    void TakeTapped()
    {
        updateprop = Flag.No;
        Value item = selectprop + addnum;
        int found = AllPlaces.LastOrDefault(place => Items[place] == item && !ShowsOwnPicture(place));
        int free = AllPlaces.FirstOrDefault(place => Items[place] == Empty);
        already = found > 0 ? Flag.Yes : Flag.No;
        if (free > 0) currentprop = free;

        if (found > 0) Mark(found);
        else if (free > 0)
        {
            Items[free] = item;
            game.propon[free] = free;
            Mark(free);
        }
        else TellOfFullScene();
        Studio.Scene.updatescenechars();
    }

    internal void TellOfFullScene() => toomany.gotoAndPlay(FadeFrame.Start);

    /// <summary>Makes a place the edited one; 0 for none.</summary>
    internal void Edit(int place)
    {
        Mark(place);
        proploop();
    }

    void Mark(int place)
    {
        Studio.EditProp(place);
        MarkEdited();
    }

    void MarkEdited() =>
        poseselect.gotoAndStop(Edited > 0 && !ShowsOwnPicture(Edited) && CellOf(Edited) is { } cell ? cell : "none");

    public void plusbtx(MouseEvent press) => Resize(1);
    public void minusbtx(MouseEvent press) => Resize(-1);

    void Resize(int by)
    {
        Places.Resize(Edited, by);
        Studio.Scene.updatescenechars();
        proploop();
    }

    public void flipbtx(MouseEvent press)
    {
        game.PlayClick(dialog: true);
        Places.Flip(Edited);
        Studio.Scene.updatescenechars();
        proploop();
    }

    public void removebtx(MouseEvent press) => Remove(AllPlaces.Where(place => place == Edited));
    public void removeallbtx(MouseEvent press) => Remove(AllPlaces);

    // the next prop in a place stands where the last one stood
    void Remove(IEnumerable<int> places)
    {
        game.PlayClick(dialog: true);
        foreach (int place in places) SceneRecord.Reset(place, Items, game.propon, game.propflip, game.propheight);
        Studio.Scene.updatescenechars();
        Edit(0);
    }

    public void closebtx(MouseEvent? press)
    {
        game.PlayClose(dialog: true);
        Studio.ShowBars(true);
        Studio.EditProp(0);
        Studio.Deselect();
        gotoAndStop(Panel.Closed);
    }
}
