namespace Plumiver.Game;

/// <summary>The pose under the player's hands, always a copy of the catalog's: what is selected in it, and its history.</summary>
sealed class PoseDraft(PoseStatus status, PosePainter painter)
{
    public const string Rotate = "rotate", Move = "move";
    const int UndoSteps = 60;

    [Names("gpeDraft")] public Pose Pose;

    /// <summary>The id of the saved pose that this is a copy of; empty for one that was never saved.</summary>
    [Names("gpeEditing")] public string SavedId = "";

    /// <summary>What it was called before the player named it.</summary>
    public string FirstName { get; private set; } = "";

    /// <summary>Whether closing would lose something.</summary>
    [Names("gpeDirty")] public bool IsChanged;

    [Names("gpeUndo")] public AsArray UndoList = new();
    [Names("gpeRedo")] public AsArray RedoList = new();

    /// <summary>What a drag on the figure does.</summary>
    [Names("gpeMode")] public string DragMode = Rotate;

    public string DragHint => DragMode == Move ? "На персонаже тяните выбранную часть" : "На персонаже тяните маркер вокруг сустава";

    /// <summary>How far a button or a key goes.</summary>
    [Names("gpeStep")] public double Step = 1;

    public Bone Selected = Bone.Head;
    [Names("gpeSelected")] public string SelectedKey { get => Selected.Key; set => Selected = Bone.Find(value)?.Driver ?? Selected; }

    public bool IsSaved => SavedId != "";

    public void Begin(Pose pose, string id)
    {
        Pose = pose;
        FirstName = pose.Name;
        SavedId = id;
        UndoList = new();
        RedoList = new();
        IsChanged = false;
        Selected = Bone.Head;
        DragMode = Rotate;
    }

    /// <summary>The values of the selected bone. One that has none gets neutral ones, which is no step of the history.</summary>
    [Names("gpeValue")]
    public BoneValues Values()
    {
        var parts = Pose.Parts ??= new AsPlain();
        if (parts[Selected.Key].Object is not { } record) parts[Selected.Key] = record = new AsPlain();

        var values = new BoneValues(record);
        foreach (var axis in BoneAxis.Typed) values[axis] = values[axis];
        values.FlipX = values.FlipX;
        values.FlipY = values.FlipY;
        return values;
    }

    /// <summary>Sets a value of the selected bone, within its limits.</summary>
    public void Set(BoneAxis axis, double value)
    {
        var values = Values();
        values[axis] = axis.Limit(value);
    }

    public bool WouldChange(BoneAxis axis, double value) => Values()[axis] != axis.Limit(value);

    public void Nudge(BoneAxis axis, double steps) =>
        Set(axis, Values()[axis] + steps * (axis.IsScale ? Math.Max(0.01, Step * 0.01) : Step));

    /// <summary>Takes the selected bone just past the nearest other part, forward for a direction above 0.</summary>
    public void MoveLayer(int direction)
    {
        const double JustPast = 0.25;
        int sign = Math.Sign(direction);
        if (sign == 0 || painter.StateOf(painter.FigureAtHome()) is not { } figure) return;

        var layers = figure.Layers(Pose).Select(row => (Bone: Bone.Find(row.Child.OwnName), row.Layer)).ToList();
        if (layers.Find(row => row.Bone == Selected) is not { Bone: not null, Layer: var own }) return;

        double nearest = layers.Where(row => !MovesAlong(row.Bone)).Select(row => (row.Layer - own) * sign)
            .Where(distance => distance >= 0).DefaultIfEmpty(double.NaN).Min();
        if (double.IsNaN(nearest)) return;

        Snapshot();
        Set(BoneAxis.Layer, Values()[BoneAxis.Layer] + (nearest + JustPast) * sign);
        status.Say(sign > 0 ? "Часть передвинута вперёд" : "Часть передвинута назад");

        // what is worn on a bone keeps its distance to it, linked or not, and can't be passed
        bool MovesAlong(Bone? other) => other != null && (other.Driver == Selected || Pose.Linked && other.HangsOn(Selected));
    }

    /// <summary>Comes before every change that can be undone.</summary>
    [Names("gpeSnapshot")]
    public void Snapshot()
    {
        UndoList.push(Pose.Copy());
        if (UndoList.length > UndoSteps) UndoList.shift();
        RedoList = new();
        IsChanged = true;
    }

    public void Undo() => Travel(from: UndoList, to: RedoList);
    public void Redo() => Travel(from: RedoList, to: UndoList);

    void Travel(AsArray from, AsArray to)
    {
        if (from.length == 0) return;
        to.push(Pose);
        Pose = from.pop();
        IsChanged = true;
    }
}
