namespace Plumiver.Game;

/// <summary>The free texts of the studio's scene: their list, the store that keeps it with each saved scene, and their layer.</summary>
sealed class StudioTexts(CustomiseScreen screen) : Feature(screen)
{
    public const int MostTexts = 20, None = -1;
    public const string OwnFont = "Comfortaa Bold", SystemFont = "_sans";

    const string StoreName = "PlumiverStudioText_v1", Current = "items", Scenes = "scenesV2";

    /// <summary>The lowest first. From the first save on this is the store's own array; saved scenes hold copies.</summary>
    [Names("gstItems")] public AsArray Items = [];

    /// <summary>Null when it can't be opened: the texts then last as long as this host.</summary>
    [Names("gstStore")] public SharedObject? Store;
    [Names("gstReady")] public bool IsReady;
    [Names("gstSelected")] public int SelectedIndex = None;

    /// <summary>Its child i shows text i. Null outside the studio.</summary>
    [Names("gstLayer")] public Sprite? Layer;

    public int Count => Items.Count;
    public TextItem this[int index] => new(Items[index].Object!);
    public bool Has(int index) => index >= 0 && index < Count;
    public TextItem? Selected => Has(SelectedIndex) ? this[SelectedIndex] : null;

    // ---- the store ---------------------------------------------------------------------------------------

    [Names("gstInit")]
    public void Open()
    {
        if (IsReady) return;

        IsReady = true;
        Items = [];
        try
        {
            Store = SharedObject.getLocal(StoreName);
            if (Store.data[Current].As<AsArray>() is { Count: <= MostTexts } stored) Items = new([.. stored.Where(TextItem.IsSound)]);
        }
        catch (AsThrow failure)
        {
            Platform.Log($"[texts] {failure.Message}");
        }
    }

    /// <summary>The texts with this one in the place of the selected one, or above all others.</summary>
    public AsArray With(TextItem item)
    {
        AsArray items = new([.. Items]);
        if (Selected != null) items[SelectedIndex] = item.Record;
        else items.push(item.Record);
        return items;
    }

    [Names("gstSave")] public void Save() => Save(Items);

    public void Save(AsArray items)
    {
        if (Store == null) return;

        Store.data[Current] = items;
        try
        {
            Store.flush();
        }
        catch (AsThrow)
        {
            // the store has told the player already, and the texts stay on the scene
        }
    }

    /// <summary>Raises a script error when the store can't keep them.</summary>
    public void SaveScene(int slot)
    {
        Open();
        var store = Store ?? throw Throw.Error("Хранилище надписей недоступно.");

        if (store.data[Scenes].Object is not { } scenes) store.data[Scenes] = scenes = new AsPlain();
        scenes[$"{slot}"] = Copy(Items);
        store.flush();
    }

    /// <summary>A scene that was saved without texts takes the present ones away.</summary>
    public void LoadScene(int slot)
    {
        Open();
        Items = Store?.data[Scenes].Object?[$"{slot}"].As<AsArray>() is { } saved ? Copy(saved) : [];
        SelectedIndex = None;
        Render();
        Save();
    }

    /// <summary>Takes the texts off this scene and all saved ones.</summary>
    public void Forget()
    {
        Open();
        Items = [];
        Store?.data.DeleteMember(Scenes);
        Save();
    }

    // what is no record could not be drawn
    AsArray Copy(AsArray items) => new([.. items.Where(item => item.Object != null).Select(game.Pictures.Copy)]);

    // ---- the layer ---------------------------------------------------------------------------------------

    [Names("gstFontOK")]
    public bool IsFontKnown(string? name) => name is OwnFont or SystemFont
        || Font.enumerateFonts(true).Any(font => string.Equals(font.As<Font>()?.fontName, name, StringComparison.OrdinalIgnoreCase));

    [Names("gstRender")]
    public void Render()
    {
        if (Layer == null) return;

        Layer.removeChildren();
        for (int i = 0; i < Count; i++) Layer.addChild(Show(this[i]));
    }

    TextField Show(TextItem item)
    {
        string font = IsFontKnown(item.Font) ? item.Font : SystemFont;
        var field = new TextField
        {
            embedFonts = font == OwnFont, defaultTextFormat = new(font, item.Size, item.Colour, false),
            autoSize = "left", multiline = true, wordWrap = false, selectable = false, mouseEnabled = false,
            text = item.Text, x = item.X, y = item.Y,
        };

        // so strong a glow has a hard edge
        double blur = 2 * item.Stroke;
        if (blur > 0) field.filters = AsArray.Of(new GlowFilter(item.Outline, 1, blur, blur, strength: 12, quality: 3));
        return field;
    }

    /// <summary>Moves a text as near to a place as leaves a part of it between the bars, where it can be pressed again.</summary>
    public void Move(int index, double x, double y)
    {
        if (!Has(index) || Layer?.getChildAt(index) is not { } field) return;

        var (band, item) = (StudioPresses.Band, this[index]);
        field.x = item.X = Within(x, field.width, band.left, band.right);
        field.y = item.Y = Within(y, field.height, band.top, band.bottom);

        static double Within(double start, double length, double low, double high)
        {
            double grip = Math.Min(length, 20);
            return Math.Clamp(start, low + grip - length, high - grip);
        }
    }
}
