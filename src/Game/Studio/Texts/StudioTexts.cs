namespace Plumiver.Game;

/// <summary>The free texts of the studio's scene: their list, the store that keeps it with each saved scene, and their layer.</summary>
sealed class StudioTexts(CustomiseScreen screen) : Feature(screen)
{
    public const int MostTexts = 20, None = -1;
    public const string OwnFont = "Comfortaa Bold", SystemFont = "_sans";

    const string StoreName = "PlumiverStudioText_v1", Current = "items", Scenes = "scenesV2";

    /// <summary>The lowest first. From the first save on this is the store's own array; saved scenes hold copies.</summary>
    public AsArray gstItems = [];

    /// <summary>Null when it can't be opened: the texts then last as long as this host.</summary>
    public SharedObject? gstStore;
    public bool gstReady;
    public int gstSelected = None;

    /// <summary>Its child i shows text i. Null outside the studio.</summary>
    public Sprite? gstLayer;

    public int Count => gstItems.Count;
    public TextItem this[int index] => new(gstItems[index].Object!);
    public bool Has(int index) => index >= 0 && index < Count;
    public TextItem? Selected => Has(gstSelected) ? this[gstSelected] : null;

    // ---- the store ---------------------------------------------------------------------------------------

    public void gstInit()
    {
        if (gstReady) return;

        gstReady = true;
        gstItems = [];
        try
        {
            gstStore = SharedObject.getLocal(StoreName);
            if (gstStore.data[Current].As<AsArray>() is { Count: <= MostTexts } stored) gstItems = new([.. stored.Where(TextItem.IsSound)]);
        }
        catch (AsThrow failure)
        {
            Platform.Log($"[texts] {failure.Message}");
        }
    }

    public void gstSave()
    {
        if (gstStore == null) return;

        gstStore.data[Current] = gstItems;
        try
        {
            gstStore.flush();
        }
        catch (AsThrow)
        {
            // the store has told the player already, and the texts stay on the scene
        }
    }

    /// <summary>Raises a script error when the store can't keep them.</summary>
    public void ReleaseSaveSceneText(int slot)
    {
        gstInit();
        var store = gstStore ?? throw Throw.Error("Хранилище надписей недоступно.");

        if (store.data[Scenes].Object is not { } scenes) store.data[Scenes] = scenes = new AsPlain();
        scenes[$"{slot}"] = Copy(gstItems);
        store.flush();
    }

    /// <summary>A scene that was saved without texts takes the present ones away.</summary>
    public void ReleaseLoadSceneText(int slot)
    {
        gstInit();
        gstItems = gstStore?.data[Scenes].Object?[$"{slot}"].As<AsArray>() is { } saved ? Copy(saved) : [];
        gstSelected = None;
        gstRender();
        gstSave();
    }

    // what is no record could not be drawn
    AsArray Copy(AsArray items) => new([.. items.Where(item => item.Object != null).Select(game.Pictures.gpaCopy)]);

    // ---- the layer ---------------------------------------------------------------------------------------

    public bool gstFontOK(string? name) => name is OwnFont or SystemFont
        || Font.enumerateFonts(true).Any(font => string.Equals(font.As<Font>()?.fontName, name, StringComparison.OrdinalIgnoreCase));

    public void gstRender()
    {
        if (gstLayer == null) return;

        gstLayer.removeChildren();
        for (int i = 0; i < Count; i++) gstLayer.addChild(Show(this[i]));
    }

    TextField Show(TextItem item)
    {
        string font = gstFontOK(item.Font) ? item.Font : SystemFont;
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
        if (!Has(index) || gstLayer?.getChildAt(index) is not { } field) return;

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
