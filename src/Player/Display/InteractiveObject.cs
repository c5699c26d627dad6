namespace Plumiver.Player;

/// <summary>A display object that takes pointer and keyboard input.</summary>
[Script]
public partial class InteractiveObject : DisplayObject
{
    /// <summary>Off, the pointer goes to what lies around or below the object.</summary>
    public bool mouseEnabled = true;

    // scripts set these, and nothing here reads them
    public bool doubleClickEnabled, tabEnabled, needsSoftKeyboard;
    public int tabIndex = -1;
    public Value focusRect = Value.Null, contextMenu = Value.Null;
    public string? softKeyboardBehavior = "";

    /// <summary>Focuses an input field and asks for the on-screen keyboard; anything else answers false.</summary>
    public virtual bool requestSoftKeyboard() => false;
}
