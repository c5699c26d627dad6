using System.Text;

namespace Plumiver.Player;

/// <summary>What goes wrong in scripts is logged here, and the frame goes on.</summary>
partial class Stage
{
    const string GameNamespace = "Plumiver.Game.";
    const int TraceLines = 4;

    public static void Guard(Action action, string where)
    {
        try
        {
            action();
        }
        catch (Exception failure)
        {
            Report(failure, where);
        }
    }

    /// <summary>Dispatches an event, guarded.</summary>
    internal static void Send(EventDispatcher target, Event e, string where)
    {
        try
        {
            target.dispatchEvent(e);
        }
        catch (Exception failure)
        {
            Report(failure, where);
        }
    }

    /// <summary>Logs a failure with the lines of the game that led to it, each distinct one once.</summary>
    public static void Report(Exception failure, string where)
    {
        var text = new StringBuilder($"[script error] {where}: {Rt.Err(failure)}");
        int lines = 0;
        foreach (string line in (failure.StackTrace ?? "").Split('\n'))
        {
            int start = line.IndexOf(GameNamespace, StringComparison.Ordinal);
            if (start < 0 || line.Contains("CallMember")) continue;

            int end = line.IndexOf(" in ", start, StringComparison.Ordinal);
            text.Append("\n   ").Append(end < 0 ? line[start..].TrimEnd() : line[start..end]);
            if (++lines == TraceLines) break;
        }

        string report = text.ToString();
        int before = State.Reported.GetValueOrDefault(report);
        State.Reported[report] = before + 1;
        if (before == 0) Platform.Log(report);
    }
}
