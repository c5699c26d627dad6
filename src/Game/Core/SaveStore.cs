using System.Reflection;

namespace Plumiver.Game;

/// <summary>Everything that is remembered: written in three groups of fields, read back before the title shows.</summary>
sealed class SaveStore(MainTimeline game) : Controller(game)
{
    const string StoreName = "redararevuz10";

    /// <summary>What <c>firsttime</c> holds until the player has left the title once, and from then on.</summary>
    public const int NewGame = 1, SavedGame = 2;

    /// <summary>
    /// They go up by themselves, so they are saved only along with another field of their group. A game that nobody touches must not write:
    /// the player may have gone on at another computer that shares the files.
    /// </summary>
    static readonly HashSet<string> clocks = [$"o{Counter.StepsPlayed}", $"o{Counter.Countdown}", "staminax"];

    // a build may set one; nothing checks it, but saves carry it on
    static readonly string defaultPassword = typeof(MainTimeline).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .FirstOrDefault(a => a.Key == "DefaultPassword")?.Value ?? "";

    public void Write(SavedField[] fields, string done)
    {
        var data = game.save1.data;
        bool hasChanged = fields.Any(field => !clocks.Contains(field.Name) && !data.GetMember(field.Name).Same(game.GetMember(field.Name)));
        foreach (var field in fields)
            if (hasChanged || !clocks.Contains(field.Name)) data.SetMember(field.Name, game.GetMember(field.Name));
        game.Features?.Poses.Editor.KeepStanceInSave();
        Flush(done);
    }

    /// <summary>Has the store written; false when it can't be.</summary>
    public bool Flush(string done)
    {
        // a store that can't be written has told the player already, and must not stop the screen that saves
        try
        {
            game.save1.flush();
        }
        catch (AsThrow failure)
        {
            Platform.Log($"[save] {done}: {failure.Message}");
            return false;
        }
        Global.trace(done);
        return true;
    }

    /// <summary>Every field gets its first-run value, then what the store remembers replaces it.</summary>
    public void Open()
    {
        SharedObject.OpenTogether((StoreName, null), (PictureLibrary.StoreName, "/"), (PoseCatalog.StoreName, "/"));
        game.save1 = SharedObject.getLocal(StoreName);
        SetSavedStart();
        if (HoldsGame(game.save1.data)) Load();
    }

    void SetSavedStart()
    {
        foreach (var (name, start) in SavedFields.All) game.SetMember(name, start);
        game.Slot(CharacterRecord.Scratch).CopyFrom(new());

        game.saveslot1 = game.save1.data["saveslot1"];
        game.accountx = (int)Math.Floor(AsMath.random() * 899_999_999) + 100_000_000;
        game.passx = defaultPassword;
        game.friendid = game.Texts.generateRandomString(7);
        game.secretid = game.Texts.generateRandomString(12);
    }

    /// <summary>Takes all that the player has made out of the save, down to the last word. The loading frame then begins a new game.</summary>
    public void Forget()
    {
        foreach (var field in SavedFields.All.Concat(SkitDocument.Fields)) game.save1.data.DeleteMember(field.Name);
        game.save1.data["firsttime"] = NewGame;
        game.IsNewGame = true;
    }

    /// <summary>Characters are given up only when the flag says so, as a reset writes it, and not for one damaged byte.</summary>
    static bool HoldsGame(AsPlain data) => data["firsttime"] == SavedGame
        || data["firsttime"] != NewGame && SavedFields.Characters.Any(field => !data[field.Name].IsUndefined);

    // a field that the store lacks, or holds in the wrong kind, keeps its first-run value
    void Load()
    {
        var data = game.save1.data;
        foreach (var field in SavedFields.All)
            if (data.GetMember(field.Name) is var value && field.Accepts(value)) game.SetMember(field.Name, value);
        game.firsttime = SavedGame;
        Global.trace("data loaded");
    }
}
