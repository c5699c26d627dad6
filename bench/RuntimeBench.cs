using System.Buffers;
using System.Collections.Frozen;
using System.Text.Json;
using Plumiver.Game;
using Plumiver.Player;
using Plumiver.Tests;

namespace Plumiver.Bench;

/// <summary>Members by name, and the encoding of a whole save.</summary>
static class RuntimeBench
{
    const int Reads = 100_000, SavedMembers = 7300;

    static void Run()
    {
        PlainPlatform.Start();
        ReadMembers();
        EncodeSave();
    }

    static void ReadMembers()
    {
        // texts made anew, as a name composed at run time is
        string[] names = [.. Enumerable.Range(0, Reads).Select(i => $"{(i % 2 == 0 ? "haircolor" : "eye1color")}{i % 21 + 1}")];
        var game = new MainTimeline();
        var frozen = Enumerable.Range(0, 9000).ToFrozenDictionary(i => i < 42 ? names[i] : $"name{i}", i => i);
        double sum = 0;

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
        var data = new AsPlain();
        for (int i = 0; i < SavedMembers; i++)
            data[$"member{i % 365}x{i / 365}"] = (i % 4) switch { 0 => i, 1 => $"0x{i:X6}", 2 => i * 0.37, _ => true };

        Measure.Time($"a save of {SavedMembers} members encoded", () => Amf3.SerializeSol("save", data));

        var buffer = new ArrayBufferWriter<byte>();
        Measure.Time("  beside it: the same members written by Utf8JsonWriter", () =>
        {
            buffer.Clear();
            using var json = new Utf8JsonWriter(buffer);
            json.WriteStartObject();
            foreach (string name in data.MemberKeys())
            {
                var value = data[name];
                if (value.IsText) json.WriteString(name, value.ToString());
                else if (value.IsBool) json.WriteBoolean(name, value.Truth);
                else json.WriteNumber(name, value.Number);
            }
            json.WriteEndObject();
            json.Flush();
        });
    }
}
