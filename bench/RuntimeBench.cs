/*
 * Measures three costs of the runtime, each on its own: members read by name, a save encoded, and
 * the main timeline constructed. The first two run on the plain platform that Run starts
 * beforehand, while ConstructRoot brings up a whole game. Reading is set beside a frozen
 * dictionary and encoding beside Utf8JsonWriter, both over the same names.
 */
using System.Buffers;
using System.Collections.Frozen;
using System.Text.Json;
using Plumiver.Game;
using Plumiver.Player;
using Plumiver.Tests;

namespace Plumiver.Bench;

/// <summary>The main timeline made and read by name, and the encoding of a whole save.</summary>
static class RuntimeBench
{
    const int Reads = 100_000, SavedMembers = 7300;

    /// <summary>
    /// The names must be distinct, as ReadMembers makes them the keys of a frozen dictionary, which
    /// refuses duplicates.
    /// </summary>
    static readonly string[] savedFields = [.. SavedFields.All.Select(field => field.Name)];

    static void Run()
    {
        PlainPlatform.Start();
        ReadMembers();
        EncodeSave();
        ConstructRoot();
    }

    static void ReadMembers()
    {
        // texts made anew, as a name composed at run time is
        var random = new Random(1);
        string[] names = [.. random.GetItems(savedFields, Reads).Select(name => new string(name.AsSpan()))];
        var game = new MainTimeline();
        var frozen = savedFields.Index().ToFrozenDictionary(field => field.Item, field => field.Index);
        // Both loops add to this sum, so that what they read is used.
        long sum = 0;

        Measure.Time($"{Reads} members of the main timeline read by name", () =>
        {
            foreach (string name in names)
                if (game.GetMember(name).IsUndefined) sum++;
        });
        Measure.Time("  beside it: as many look-ups in a frozen dictionary", () =>
        {
            foreach (string name in names) sum += frozen[name];
        });
    }

    static void EncodeSave()
    {
        // the game's own fields, and lines of a skit for the rest
        var names = savedFields.Concat(Names.Expand("skit{chat,pose,eyes,mouth}{1..9}m{1..100}")).Take(SavedMembers);
        (string Name, Value Value)[] members =
            [.. names.Select((name, i) => (name, (i % 4) switch { 0 => i, 1 => $"0x{i:X6}", 2 => i * 0.37, _ => (Value)true }))];
        var data = new AsPlain();
        foreach (var (name, value) in members) data[name] = value;

        Measure.Time($"a save of {members.Length} members encoded", () => Amf3.SerializeSol("save", data));

        var buffer = new ArrayBufferWriter<byte>();
        Measure.Time("  beside it: the same members written by Utf8JsonWriter", () =>
        {
            // Starts again at the front of the buffer but keeps its memory; otherwise each run
            // would append to the last and the buffer would grow.
            buffer.ResetWrittenCount();
            using var json = new Utf8JsonWriter(buffer);
            json.WriteStartObject();
            foreach (var (name, value) in members)
                if (value.IsText) json.WriteString(name, value.ToString());
                else if (value.IsBool) json.WriteBoolean(name, value.Truth);
                else json.WriteNumber(name, value.Number);
            json.WriteEndObject();
        });
    }

    static void ConstructRoot()
    {
        // The new timelines need a world with a stage, and this game provides it until the method
        // ends.
        using var played = new PlayedGame();
        Measure.Time("the main timeline constructed, with its first frame", () =>
        {
            _ = new MainTimeline();

            // or thousands of them would wait there for their first script
            World.Current.Stage.ScriptQueue.Clear();
        });
    }
}
