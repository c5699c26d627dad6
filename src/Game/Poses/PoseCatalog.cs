using System.Text.RegularExpressions;

namespace Plumiver.Game;

/// <summary>
/// The player's own poses, and which character has which. The record in use is the store's own: every change is one of the
/// store at once, and <see cref="Save"/> only asks for its file to be written.
/// </summary>
sealed partial class PoseCatalog(CustomiseScreen screen, PoseStatus status) : Feature(screen)
{
    public const int Capacity = 240;
    internal const string StoreName = "MorloPoses_v19";
    const int Version = 1, InScene = 8;

    /// <summary>In an assignment: the stance that another program's save has given the character. While it stands so, the pose waits unseen.</summary>
    const string HiddenBy = "hiddenBy";

    // by the number of a slot, made once: assignments are checked in every step
    static readonly string[] slotKeys = [.. Enumerable.Range(0, CharacterRecord.Slots + 1).Select(slot => $"{slot}")];

    /// <summary>Null when it could not be opened.</summary>
    [Names("gpeStore")] public SharedObject? Store;

    /// <summary>Holds "version", "next", "poses", "slots" and, by scene, "saved". Null until somebody needs it.</summary>
    [Names("gpeData")] public AsObject? Record;

    AsObject Data
    {
        get
        {
            Open();
            return Record!;
        }
    }

    AsArray Poses => Data["poses"].As<AsArray>()!;
    AsObject Slots => Data["slots"].Object!;

    /// <summary>The number that the next new pose gets. None is given twice.</summary>
    public int Next => Data["next"].Int;

    public bool IsFull => Count() >= Capacity;

    // ---- the store ----------------------------------------------------------------------------------------------

    [Names("gpeInit")]
    public void Open()
    {
        if (Record != null) return;

        Record = new AsPlain { ["version"] = Version };
        try
        {
            Store = SharedObject.getLocal(StoreName, "/");
            var stored = Store.data["library"].Object;
            if (stored != null && stored["version"] == Version) Record = stored;
            else if (stored != null) Store.Protect();
            OnWhileHost(Store, "netStatus", HearDisk);
        }
        catch (AsThrow)
        {
            status.Note = "Хранилище недоступно: позы только до выхода";
        }
        if (Record["next"].Int < 1) Record["next"] = 1;
        if (Record["poses"].Object is not AsArray) Record["poses"] = new AsArray();
        if (Record["slots"].Object is not AsPlain) Record["slots"] = new AsPlain();

        // the characters' stances may be older than this store
        if (game.save1?.IsFromBeforeSeals != true) return;
        for (int slot = 1; slot <= CharacterRecord.Slots; slot++)
            if (NamedBy(slot) is { } pose) game.stance[slot] = pose.Base;
    }

    /// <summary>False, with a word in the status line, when the catalog stays in memory only.</summary>
    [Names("gpePersist")]
    public bool Save()
    {
        var library = Data;
        if (Store == null)
        {
            status.Say("Нет доступа к хранилищу — поза не записана на диск");
            return false;
        }
        try
        {
            Store.data["library"] = library;
            Store.flush();
            return true;
        }
        catch (AsThrow)
        {
            status.Say("Не удалось сохранить позу на устройстве");
            return false;
        }
    }

    [Names("gpeDisk")]
    public void HearDisk(NetStatusEvent report)
    {
        if (report.info.Object?["code"] == "SharedObject.Flush.Failed") status.Say("Не удалось записать позы. Проверьте свободное место.");
    }

    public static Value Clone(Value value) => value.IsNothing ? Value.Null : Amf3.Copy(value);

    /// <summary>A copy of everything, for <see cref="RollBack"/> when a change of several stores fails halfway.</summary>
    public AsObject Backup() => Clone(Data).Object!;

    public void RollBack(AsObject backup)
    {
        Record = backup;
        Store?.data["library"] = backup;
    }

    // ---- poses --------------------------------------------------------------------------------------------------

    [Names("gpeCount")] public int Count() => Poses.length;

    /// <summary>The pose at a place of the catalog, from 0 on.</summary>
    public Pose? At(int index) => index >= 0 && index < Poses.length ? Pose.From(Poses[index]) : null;

    public int IndexOf(string id)
    {
        var poses = Poses;
        for (int i = 0; i < poses.length; i++)
            if (poses[i].Object is { } pose && pose["id"] == id) return i;
        return -1;
    }

    /// <summary>Appends a copy under a new id. Whoever must keep the <see cref="Capacity"/> asks <see cref="IsFull"/> first.</summary>
    public Pose Add(Pose pose)
    {
        var added = pose.Copy();
        added.Id = $"p{Next}";
        Data["next"] = Next + 1;
        Poses.push(added.Record);
        return added;
    }

    /// <summary>Puts a copy in the place of the pose with that id; if that is gone, appends it.</summary>
    public Pose Replace(string id, Pose pose)
    {
        int index = IndexOf(id);
        if (index < 0) return Add(pose);

        var stored = pose.Copy();
        stored.Id = id;
        Poses[index] = stored.Record;
        return stored;
    }

    /// <summary>Takes a pose out of the catalog and off every character. Saved scenes that name it show its base.</summary>
    public void Remove(string id)
    {
        if (IndexOf(id) is >= 0 and var index) Poses.splice(index, 1);
        for (int slot = 1; slot <= CharacterRecord.Slots; slot++)
            if (AssignedId(slot) == id) Unassign(slot);
    }

    /// <summary>The name itself if no pose has it, or else with another number at its end.</summary>
    public string UniqueName(string name)
    {
        var taken = Poses.Select(record => Pose.From(record)?.Name).ToHashSet();
        string stem = BeforeNumber().Match(name).Groups[1].Value is { Length: > 0 } words ? words : name;
        for (int n = Math.Max(2, Next); taken.Contains(name); n++)
        {
            // a share code that holds a longer name is refused
            string number = $" {n}";
            name = stem[..Math.Min(stem.Length, Pose.LongestName - number.Length)].TrimEnd() + number;
        }
        return name;
    }

    [GeneratedRegex(@"^(.*?)\s*\d*$")]
    private static partial Regex BeforeNumber();

    // ---- who has which ------------------------------------------------------------------------------------------

    /// <summary>The pose that a character shows: an assignment holds only while the character stands in the pose's base.</summary>
    public Pose? Assigned(int slot) => NamedBy(slot) is { } pose && game.stance[slot].Int == pose.Base ? pose : null;

    /// <summary>A copy of the character's pose without its id, as a share code carries it.</summary>
    public AsObject? Export(int slot)
    {
        var copy = Assigned(slot)?.Copy().Record;
        copy?.DeleteMember("id");
        return copy;
    }

    /// <summary>Gives a character a pose of the catalog, and its base as stance.</summary>
    public void Assign(int slot, Pose pose)
    {
        Slots[slotKeys[slot]] = new AsPlain { ["id"] = pose.Id };
        game.stance[slot] = pose.Base;
    }

    public void Unassign(int slot) => Slots.DeleteMember(slotKeys[slot]);

    /// <summary>A copy of a character's assignment, or null: what goes along when it changes its slot or page.</summary>
    public Value TakeAssignment(int slot) => Clone(Slots[slotKeys[slot]]);

    public void PutAssignment(int slot, Value assignment)
    {
        if (assignment.IsNothing) Unassign(slot);
        else Slots[slotKeys[slot]] = Clone(assignment);
    }

    /// <summary>
    /// Before the player has chosen anything. Another program may have brought an older or a newer save of the characters: a pose that
    /// doesn't fit it was not taken off by the player, and waits until it fits again.
    /// </summary>
    public void HideWhatDoesNotFit()
    {
        bool hasChanged = false;
        for (int slot = 1; slot <= CharacterRecord.Slots; slot++)
        {
            if (NamedBy(slot) is not { } pose) continue;

            var assignment = Slots[slotKeys[slot]].Object!;
            var hiddenBy = game.stance[slot].Int == pose.Base ? default : game.stance[slot];
            if (assignment[HiddenBy].Same(hiddenBy)) continue;
            assignment.SetOrDelete(HiddenBy, hiddenBy);
            hasChanged = true;
        }
        if (hasChanged) Store?.TakeAsRead();
    }

    /// <summary>Forgets the assignments whose pose is gone, or whose character has taken another stance.</summary>
    public void DropStaleAssignments()
    {
        var slots = Slots;
        bool dropped = false;
        for (int slot = 1; slot <= CharacterRecord.Slots; slot++)
        {
            if (!slots.hasOwnProperty(slotKeys[slot])) continue;

            var assignment = slots[slotKeys[slot]].Object;
            if (Assigned(slot) != null) assignment!.DeleteMember(HiddenBy);    // it fits again: from now on, another stance is the player's choice
            else if (assignment?[HiddenBy] != game.stance[slot]) dropped |= slots.DeleteMember(slotKeys[slot]);
        }
        if (dropped) Save();
    }

    string? AssignedId(int slot) => slot is >= 1 and <= CharacterRecord.Slots ? Slots[slotKeys[slot]].Object?["id"].Text : null;
    Pose? NamedBy(int slot) => AssignedId(slot) is { } id ? At(IndexOf(id)) : null;

    // ---- saved scenes -------------------------------------------------------------------------------------------

    /// <summary>Remembers who has which pose in a scene of the studio; false when that could not be written.</summary>
    public bool SaveScene(int scene)
    {
        if (Data["saved"].Object is not AsPlain saved) Data["saved"] = saved = new AsPlain();
        saved[$"{scene}"] = Clone(Slots);
        return Save();
    }

    /// <summary>Gives the studio's characters the poses of a saved scene. Their stances must follow before the step ends.</summary>
    public bool LoadScene(int scene)
    {
        var saved = Data["saved"].Object?[$"{scene}"].Object;
        for (int slot = 1; slot <= InScene; slot++) PutAssignment(slot, saved?[slotKeys[slot]] ?? default);
        return Save();
    }

    public void ForgetScenes() => Data.DeleteMember("saved");
}
