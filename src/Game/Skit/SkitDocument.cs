namespace Plumiver.Game;

/// <summary>The skit: a hundred lines for two speakers, under a title. All of it lives on the main timeline.</summary>
sealed class SkitDocument(MainTimeline game)
{
    public const int Lines = 100;

    /// <summary>What a skit is called until the player names it.</summary>
    public const string FirstTitle = "Skit Title";

    /// <summary>What <c>skitnameshowm</c> holds.</summary>
    const int WithNames = 1, WithoutNames = 2;

    static readonly SavedField[] header =
    [
        new("firsttime2", Flag.No), new("maxpartsm", Lines), new("skitnameshowm", WithNames), new("skittitlem", FirstTitle),
        new("skitmusicm", 2),
    ];

    static readonly SavedField[] lines =
    [
        .. from line in Enumerable.Range(1, Lines)
           from field in SkitField.All
           from keys in field.Keys
           select new SavedField(keys[line], field.Blank),
    ];

    /// <summary>All that the save keeps of it.</summary>
    public static IEnumerable<SavedField> Fields => header.Concat(lines);

    public SkitLine this[int line] => new(game, line);

    public bool ShowsNames
    {
        get => game.skitnameshowm != WithoutNames;
        set => game.skitnameshowm = value ? WithNames : WithoutNames;
    }

    /// <summary>The skit of a game that has none yet.</summary>
    public void SetStart()
    {
        foreach (var (key, start) in header) game.SetMember(key, start);
        foreach (var (key, start) in lines) game.SetDynamic(key, start);
    }

    public void BeginAnew()
    {
        for (int line = 1; line <= Lines; line++) Fill(line, field => field.InNewSkit);
        game.maxpartsm = Lines;
        game.skittitlem = FirstTitle;
        game.skitmusicm = 1;
        ShowsNames = true;
    }

    // ---- whole lines: none of this moves the skit's last line ------------------------------------------------

    /// <summary>The next line takes shot, speakers, poses and faces, and keeps its words.</summary>
    public void CopyDown(int line)
    {
        if (line < Lines) Copy(line, line + 1, field => field.CopiedDown);
    }

    /// <summary>All other lines up to the last take so much of the first, and lose their words.</summary>
    public void CopyFirst(CopyMode mode)
    {
        for (int line = 2; line <= Lines && line <= game.maxpartsm; line++)
        {
            Copy(1, line, field => field.CopiedFrom <= mode);
            foreach (string[] keys in SkitField.Text.Keys) game.SetDynamic(keys[line], "");
        }
    }

    public void Remove(int line)
    {
        for (; line < Lines; line++) Copy(line + 1, line, _ => true);
        Fill(Lines, field => field.Blank);
    }

    /// <summary>A blank line pushes those below it down, and the hundredth out.</summary>
    public void InsertBelow(int line)
    {
        if (line >= Lines) return;
        for (int moved = Lines; moved > line + 1; moved--) Copy(moved - 1, moved, _ => true);
        Fill(line + 1, field => field.Blank);
    }

    void Copy(int from, int to, Func<SkitField, bool> copied)
    {
        foreach (var field in SkitField.All.Where(copied))
            foreach (string[] keys in field.Keys) game.SetDynamic(keys[to], game.GetDynamic(keys[from]));
    }

    void Fill(int line, Func<SkitField, Value> value)
    {
        foreach (var field in SkitField.All)
            foreach (string[] keys in field.Keys) game.SetDynamic(keys[line], value(field));
    }

    // ---- the save: lines beyond the last are kept like all others ------------------------------------------

    /// <summary>Into the save's data; it reaches the file with the next flush.</summary>
    public void Store()
    {
        var data = game.save1.data;
        foreach (var (key, _) in header) data.SetMember(key, game.GetMember(key));
        foreach (var (key, _) in lines) data.SetMember(key, game.GetDynamic(key));
    }

    /// <summary>
    /// What the save lacks keeps its present value: the profile can claim a skit that was never stored. And only a new game has none:
    /// a hundred lines are not given up for one odd value.
    /// </summary>
    public void Load()
    {
        var data = game.save1.data;
        if (data["firsttime2"] != Flag.No)
        {
            foreach (var field in header)
                if (data.GetMember(field.Name) is var value && field.Accepts(value)) game.SetMember(field.Name, value);
            foreach (var field in lines)
                if (data.GetMember(field.Name) is var value && field.Accepts(value)) game.SetDynamic(field.Name, value);
            Global.trace("load skit");
        }
        game.firsttime2 = Flag.Yes;
    }
}
