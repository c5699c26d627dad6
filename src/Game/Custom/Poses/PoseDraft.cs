namespace Plumiver.Game;

/// <summary>The pose under the player's hands, always a copy of the catalog's: what is selected in it, and its history.</summary>
sealed class PoseDraft(PoseStatus status, PosePainter painter)
{
    public const string Rotate = "rotate", Move = "move";
    const int UndoSteps = 60;

    public Pose gpeDraft;

    /// <summary>The id of the saved pose that this is a copy of; empty for one that was never saved.</summary>
    public string gpeEditing = "";

    /// <summary>Whether closing would lose something.</summary>
    public bool gpeDirty;

    public AsArray gpeUndo = new(), gpeRedo = new();

    /// <summary>What a drag on the figure does.</summary>
    public string gpeMode = Rotate;

    /// <summary>How far a button or a key goes.</summary>
    public double gpeStep = 1;

    public Bone Selected = Bone.Head;
    public string gpeSelected { get => Selected.Key; set => Selected = Bone.Find(value)?.Driver ?? Selected; }

    public bool IsSaved => gpeEditing != "";

    public void Begin(Pose pose, string id)
    {
        gpeDraft = pose;
        gpeEditing = id;
        gpeUndo = new();
        gpeRedo = new();
        gpeDirty = false;
        Selected = Bone.Head;
        gpeMode = Rotate;
    }

    /// <summary>The values of the selected bone. One that has none gets neutral ones, which is no step of the history.</summary>
    public BoneValues gpeValue()
    {
        var parts = gpeDraft.Parts ??= new AsPlain();
        if (parts[Selected.Key].Object is not { } record) parts[Selected.Key] = record = new AsPlain();

        var values = new BoneValues(record);
        foreach (var axis in BoneAxis.Typed) values[axis] = values[axis];
        values.FlipX = values.FlipX;
        values.FlipY = values.FlipY;
        return values;
    }

    public double gpeLimit(string key, double value) => (BoneAxis.Find(key) ?? BoneAxis.X).Limit(value);

    /// <summary>Sets a value of the selected bone, within its limits.</summary>
    public void Set(BoneAxis axis, double value)
    {
        var values = gpeValue();
        values[axis] = axis.Limit(value);
    }

    public bool WouldChange(BoneAxis axis, double value) => gpeValue()[axis] != axis.Limit(value);

    public void Nudge(BoneAxis axis, double steps) =>
        Set(axis, gpeValue()[axis] + steps * (axis.IsScale ? Math.Max(0.01, gpeStep * 0.01) : gpeStep));

    /// <summary>Takes the selected bone just past the nearest other part, forward for a direction above 0.</summary>
    public void ReleaseMoveLayer(int direction)
    {
        const double JustPast = 0.25;
        int sign = Math.Sign(direction);
        if (sign == 0 || painter.StateOf(painter.gpeAvatar()) is not { } figure) return;

        var layers = figure.Layers(gpeDraft).Select(row => (Bone: Bone.Find(row.Child.OwnName), row.Layer)).ToList();
        if (layers.Find(row => row.Bone == Selected) is not { Bone: not null, Layer: var own }) return;

        double nearest = layers.Where(row => !MovesAlong(row.Bone)).Select(row => (row.Layer - own) * sign)
            .Where(distance => distance >= 0).DefaultIfEmpty(double.NaN).Min();
        if (double.IsNaN(nearest)) return;

        gpeSnapshot();
        Set(BoneAxis.Layer, gpeValue()[BoneAxis.Layer] + (nearest + JustPast) * sign);
        status.gpeSay(sign > 0 ? "Часть передвинута вперёд" : "Часть передвинута назад");

        // what is worn on a bone keeps its distance to it, linked or not, and can't be passed
        bool MovesAlong(Bone? other) => other != null && (other.Driver == Selected || gpeDraft.Linked && other.HangsOn(Selected));
    }

    /// <summary>Comes before every change that can be undone.</summary>
    public void gpeSnapshot()
    {
        gpeUndo.push(gpeDraft.Copy());
        if (gpeUndo.length > UndoSteps) gpeUndo.shift();
        gpeRedo = new();
        gpeDirty = true;
    }

    public void Undo() => Travel(from: gpeUndo, to: gpeRedo);
    public void Redo() => Travel(from: gpeRedo, to: gpeUndo);

    void Travel(AsArray from, AsArray to)
    {
        if (from.length == 0) return;
        to.push(gpeDraft);
        gpeDraft = from.pop();
        gpeDirty = true;
    }
}
