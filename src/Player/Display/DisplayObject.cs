using System.Diagnostics.CodeAnalysis;

namespace Plumiver.Player;

/// <summary>
/// Anything that can stand in the display tree. A timeline places it until a script moves it: from the first script
/// write of the place, or of the colour, that one belongs to the script.
/// </summary>
[Script]
public partial class DisplayObject : EventDispatcher
{
    const int TwipsPerPixel = 20;

    /// <summary>The container that holds this object, or null.</summary>
    public DisplayObjectContainer? Parent { get; internal set; }

    // the placement in the parent's coordinates, as the fields of Matrix
    internal double ma = 1, mb, mc, md = 1, mx, my;

    /// <summary>The object's own colour transform. Scripts write copies into it.</summary>
    public readonly ColorTransform Tint = new();

    /// <summary>A script has placed the object: its timeline no longer moves it.</summary>
    public bool Scripted { get; private set; }

    /// <summary>A script has coloured the object: its timeline no longer does.</summary>
    public bool ScriptedColor { get; private set; }

    /// <summary>The depth at which a timeline placed the object, or -1 for one that a script added.</summary>
    public int TimelineDepth { get; internal set; } = -1;

    /// <summary>The character that a timeline placed here.</summary>
    public int CharId { get; internal set; }

    /// <summary>Tells apart placements of one character at one depth.</summary>
    public int Birth { get; internal set; }

    /// <summary>Above 0, the object masks its siblings above it up to this timeline depth.</summary>
    public int ClipDepth { get; internal set; }

    /// <summary>Draw this subtree only once all its pictures are loaded.</summary>
    public bool DeferArt;

    /// <summary>The subtree may be drawn from a cached thumbnail.</summary>
    public bool ThumbCache;

    /// <summary>A catalog picture below this object is still on its way.</summary>
    public bool PreviewPending;

    /// <summary>The key of the thumbnail last drawn for this object; the renderer's.</summary>
    public long ThumbShown;

    string? objectName;
    bool shows = true;
    Value filterList = Value.Null;
    Transform? transformView;

    public static void MarkDirty() => Stage.Dirty = true;

    /// <summary>Changes what is shown; the same value again asks for no new picture.</summary>
    private protected static void Show<T>(ref T shown, T value)
    {
        if (EqualityComparer<T>.Default.Equals(shown, value)) return;

        shown = value;
        MarkDirty();
    }

    // scripts use these without a thought; where there is none, they meet the null as they always did
    public DisplayObjectContainer parent => Parent!;
    public Stage stage => FindStage()!;

    /// <summary>The stage that the object stands on, or null.</summary>
    public Stage? FindStage()
    {
        for (var o = this; o != null; o = o.Parent)
            if (o is Stage stage) return stage;
        return null;
    }

    /// <summary>The topmost object below the stage, or of the tree when it isn't on one.</summary>
    public DisplayObject root
    {
        get
        {
            var o = this;
            while (o.Parent != null && o.Parent is not Stage) o = o.Parent;
            return o;
        }
    }

    /// <summary>The name if the object was given one.</summary>
    public string? OwnName => objectName;

    /// <summary>An object without a name gets one when someone asks for it.</summary>
    [AllowNull]
    public string name
    {
        get => objectName ??= "instance" + World.Current.NextInstance++;
        set => objectName = value;
    }

    /// <summary>Reading tells what shows; writing changes <see cref="OwnVisible"/>.</summary>
    public bool visible
    {
        get => shows;
        set
        {
            OwnVisible = value;
            Show(ref shows, VisibleOverride ?? value);
        }
    }

    /// <summary>What timelines and scripts have last asked for.</summary>
    public bool OwnVisible { get; private set; } = true;

    /// <summary>Hides or shows the object whatever scripts ask for, until it is null again: then their last wish holds.</summary>
    public bool? VisibleOverride
    {
        get;
        set
        {
            field = value;
            Show(ref shows, value ?? OwnVisible);
        }
    }

    /// <summary>An array of filters; reading gives a new one when there is none.</summary>
    public Value filters
    {
        get => filterList.IsExactlyNull ? new AsArray() : filterList;
        set
        {
            bool plain = IsPlain && value.As<AsArray>() is not { length: > 0 };
            filterList = value;
            if (!plain) MarkDirty();
        }
    }

    bool IsPlain => FilterList is not { length: > 0 };

    /// <summary>The filters as the renderer wants them, or null.</summary>
    public AsArray? FilterList => filterList.As<AsArray>();

    /// <summary>The object whose shape alone shows this one.</summary>
    public DisplayObject? mask
    {
        get => MaskObject;
        set
        {
            if (MaskObject == value) return;
            if (MaskObject != null) MaskObject.MaskedBy = null;
            MaskObject = value;
            if (value != null) value.MaskedBy = this;
            MarkDirty();
        }
    }

    public DisplayObject? MaskObject { get; private set; }

    /// <summary>The object that uses this one as its mask: this one is neither drawn nor picked.</summary>
    public DisplayObject? MaskedBy { get; private set; }

    /// <summary>An object whose drawn coverage clips this one.</summary>
    [Hidden]
    public DisplayObject? clipShape { get; set => Show(ref field, value); }

    [AllowNull]
    public Transform transform
    {
        get => transformView ??= new(this);
        set
        {
            if (value == null) return;
            SetMatrixFromScript(value.matrix);
            SetColorFromScript(value.colorTransform);
        }
    }

    public LoaderInfo loaderInfo => LoaderInfo.ForRoot;

    public double mouseX => Pointer.X;
    public double mouseY => Pointer.Y;

    (double X, double Y) Pointer => Stage.Current is { } stage ? ToLocal(stage.PointerX, stage.PointerY) : (0, 0);

    // scripts set these, and nothing here reads them
    public string? blendMode = "normal";
    public bool cacheAsBitmap;
    public AccessibilityProperties? accessibilityProperties;
    public Value scrollRect = Value.Null, scale9Grid = Value.Null, opaqueBackground = Value.Null, cacheAsBitmapMatrix = Value.Null;
    public double z { get => 0; set { } }

    /// <summary>Tells this object, and all below it, that it joined or left the stage.</summary>
    internal virtual void FireStageEvent(string type) => Announce(type);

    /// <summary>Sends an event of the tree itself. A frame may place a thousand objects to which nobody listens.</summary>
    internal void Announce(string type, bool bubbles = false)
    {
        for (var o = this; o != null; o = o.Parent)
        {
            // an event that doesn't bubble reaches the ancestors only on its way down
            if (!(o == this || bubbles ? o.hasEventListener(type) : o.Captures(type))) continue;
            dispatchEvent(new Event(type, bubbles));
            return;
        }
    }
}

/// <summary>What screen readers would be told; kept for scripts that set it.</summary>
[Script]
public partial class AccessibilityProperties : AsObject
{
    public string? name = "", description = "", shortcut = "";
    public bool silent;
}

partial class World
{
    internal int NextInstance = 1;
}
