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
        BindClass(row.Name, [.. row.Frames.Select(f => f.Frame)]);
    }

    public override string TypeName => row.Name;
    public override string? Linkage => ClipNames.Linkage(row.Name);

    public override Value GetMember(string name)
    {
        int child = Child(name);
        if (child >= 0) return children[child];
        return Script(name) != null ? new AsFunc(this, name) : base.GetMember(name);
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
        if (Script(name) is not { } script) return base.CallMember(name, args);

        Run(script);
        return default;
    }

    // a handful of names each: looking through them beats a dictionary, and a search by lambda would allocate
    int Child(string name)
    {
        for (int i = 0; i < row.Children.Length; i++)
            if (row.Children[i].Name == name) return i;
        return -1;
    }

    FrameRow? Script(string name)
    {
        foreach (var frame in row.Frames)
            if (frame.Script == name) return frame;
        return null;
    }

    void Run(FrameRow frame)
    {
        Value target = int.TryParse(frame.Target, out int number) ? number : frame.Target;
        switch (frame.Action)
        {
            case FrameAction.GoToAndStop: gotoAndStop(target); return;
            case FrameAction.GoToAndPlay: gotoAndPlay(target); return;

            // the bunny follows the animation of its hole, which plays on
            case FrameAction.MoveBunny: Clip("bunny").Clip("bunny").gotoAndStop(target); return;
        }

        stop();
        switch (frame.Action)
        {
            case FrameAction.CloseParent: Rt.Call(parent, "gotoAndStop", Panel.Closed); break;
            case FrameAction.LeaveTitle: Rt.Set(root as MovieClip, nameof(MainTimeline.exitmap), Flag.Yes); break;
            case FrameAction.EndOpening: Rt.Set(root as MovieClip, nameof(MainTimeline.godo), Flag.Yes); break;
        }
    }
}
