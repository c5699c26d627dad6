namespace Plumiver.Player;

public partial class EventDispatcher : AsObject;
public partial class DisplayObject;
public partial class TextField;
public partial class BitmapData;
public partial class Matrix;
public partial class ColorTransform;
public partial class Rectangle;
