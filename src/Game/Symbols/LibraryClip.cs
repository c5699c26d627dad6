namespace Plumiver.Game;

/// <summary>A clip of the movie that a row of a table describes: its named children, and where it stops or jumps.</summary>
sealed class LibraryClip : MovieClip
{
    readonly ClipRow row;
    readonly Value[] children;

    public LibraryClip(ClipRow row)
    {
        this.row = row;
        children = new Value[row.Children.Length];
        Array.Fill(children, Value.Null);
        BindSymbol(row.Name, [.. row.Frames.Select(f => f.Frame)]);
    }

    public override string TypeName => row.Name;
    public override string? Linkage => Symbols.Prefix + row.Name;

    public override Value GetMember(string name)
    {
        int child = Child(name);
        if (child >= 0) return children[child];
        return Script(name) >= 0 ? new AsFunc(this, name) : base.GetMember(name);
    }

    public override bool SetMember(string name, Value value)
    {
        int child = Child(name);
        if (child < 0) return base.SetMember(name, value);

        children[child] = row.Children[child].IsText ? value.As<TextField>() : value.As<MovieClip>();
        return true;
    }

    public override Value CallMember(string name, Value[] args)
    {
        int script = Script(name);
        if (script < 0) return base.CallMember(name, args);

        Run(row.Frames[script]);
        return default;
    }

    // a handful of names each: looking through them beats a dictionary, and a search by lambda would allocate
    int Child(string name)
    {
        for (int i = 0; i < row.Children.Length; i++)
            if (row.Children[i].Name == name) return i;
        return -1;
    }

    int Script(string name) => name.StartsWith("frame", StringComparison.Ordinal) ? Array.FindIndex(row.Frames, f => f.Script == name) : -1;

    void Run(FrameRow frame)
    {
        if (frame.Target != null)
        {
            Value target = int.TryParse(frame.Target, out int number) ? number : frame.Target;
            if (frame.Plays) gotoAndPlay(target);
            else gotoAndStop(target);
            return;
        }

        // the bunny's own clip follows its hole's, which plays on
        if (frame.Action?.StartsWith("bunny") == true)
        {
            Rt.Call(Rt.Get(GetMember("bunny"), "bunny"), "gotoAndStop", int.Parse(frame.Action[5..]));
            return;
        }

        stop();
        switch (frame.Action)
        {
            case "closeParent": Rt.Call(parent, "gotoAndStop", 1); break;
            case "leaveTitle": Rt.Set(root as MovieClip, "exitmap", 2); break;
            case "endOpening": Rt.Set(root as MovieClip, "godo", 2); break;
        }
    }
}
