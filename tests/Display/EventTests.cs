/*
 * Checks how events reach their listeners: order, phases, cancelling, and changes to the list
 * during a dispatch. Listeners made by Note write their labels to the log, and a test compares the
 * whole log with the expected order. The events are mostly of a made-up type "x", which
 * addEventListener takes as it is.
 */
using Plumiver.Player;

namespace Plumiver.Tests;

public class EventTests
{
    /// <summary>
    /// The test framework makes a new object of this class for each test, so the log starts empty.
    /// </summary>
    readonly List<string> log = [];

    public EventTests() => PlainPlatform.Start();

    /// <summary>
    /// The label is written before the action runs, so a listener that stops the event still shows
    /// up in the log.
    /// </summary>
    AsFunc Note(string label, Action<Event>? then = null) => new(args =>
    {
        log.Add(label);
        then?.Invoke(args[0].As<Event>()!);
        return default;
    });

    [Fact]
    public void Listeners_run_by_priority_then_in_the_order_of_registration()
    {
        var who = new EventDispatcher();
        // A higher number runs first: b and d with 5, then a and c with 0, each pair as
        // registered.
        foreach (var (label, priority) in new[] { ("a", 0), ("b", 5), ("c", 0), ("d", 5) }) who.addEventListener("x", Note(label), priority: priority);
        who.dispatchEvent(new("x"));
        Assert.Equal("b d a c", string.Join(" ", log));
    }

    [Fact]
    public void Code_of_the_program_cannot_listen_for_a_misspelt_event()
    {
        var button = new Sprite();
        button.Listen("mouseDown", _ => { });
        // Listen checks the name against the events it knows and puts the bad one in the message.
        Assert.Contains("mousDown", Assert.Throws<ArgumentException>(() => button.Listen("mousDown", _ => { })).Message);
    }

    [Fact]
    public void A_bound_function_counts_once_and_is_removed_with_a_fresh_one()
    {
        var who = new Counter();
        // Two AsFunc objects made from the same object and method name count as the same listener.
        for (int i = 0; i < 2; i++) who.addEventListener("x", new AsFunc(who, "count"));
        who.dispatchEvent(new("x"));
        Assert.Equal(1, who.counted);

        // Listening in the capture phase is a separate registration, so this removal leaves the
        // ordinary one alone.
        who.removeEventListener("x", new AsFunc(who, "count"), useCapture: true);
        Assert.True(who.hasEventListener("x"));
        who.removeEventListener("x", new AsFunc(who, "count"));
        Assert.False(who.hasEventListener("x"));
    }

    [Fact]
    public void Listeners_that_come_or_go_meanwhile_wait_for_the_next_time()
    {
        var who = new EventDispatcher();
        AsFunc last = Note("last"), added = Note("added");
        // A dispatch keeps to the listeners it began with: "last" still runs once after its
        // removal, and "added" first runs in the second dispatch.
        who.addEventListener("x", Note("first", _ =>
        {
            who.removeEventListener("x", last);
            who.addEventListener("x", added);
        }));
        who.addEventListener("x", last);
        who.dispatchEvent(new("x"));
        who.dispatchEvent(new("x"));
        Assert.Equal("first last first added", string.Join(" ", log));
    }

    [Theory]
    [InlineData("", "outer↓ inner↓ inner↓2 target inner↑ outer↑")]
    [InlineData("stopPropagation", "outer↓ inner↓ inner↓2")]
    [InlineData("stopImmediatePropagation", "outer↓ inner↓")]
    public void Events_go_down_to_the_target_and_bubble_up(string called, string expected)
    {
        Sprite outer = new(), inner = new(), target = new();
        outer.addChild(inner);
        inner.addChild(target);
        target.addEventListener("x", Note("target"));
        target.addEventListener("x", Note("never: captures only on the way to others"), useCapture: true);
        // stopPropagation lets the other listeners of the same object finish, so "inner↓2" still
        // runs. stopImmediatePropagation silences that one too.
        inner.addEventListener("x", Note("inner↓", e => { if (called.Length > 0) e.CallMember(called, []); }), useCapture: true);
        inner.addEventListener("x", Note("inner↓2"), useCapture: true);
        inner.addEventListener("x", Note("inner↑"));
        outer.addEventListener("x", Note("outer↓"), useCapture: true);
        outer.addEventListener("x", Note("outer↑"));

        target.dispatchEvent(new("x", bubbles: true));
        Assert.Equal(expected, string.Join(" ", log));
    }

    [Fact]
    public void Only_what_can_be_cancelled_is_prevented()
    {
        var who = new EventDispatcher();
        who.addEventListener("x", Note("x", e => e.preventDefault()));
        // The result is false only if the default was prevented, and without cancelable the call
        // to preventDefault has no effect.
        Assert.True(who.dispatchEvent(new("x")));
        Assert.False(who.dispatchEvent(new("x", cancelable: true)));
    }
}

[Script]
public partial class Counter : EventDispatcher
{
    public int counted;
    /// <summary>
    /// Found by its name as a string in the test of bound functions, so a new name has to be
    /// changed there too.
    /// </summary>
    public void count(Event e) => counted++;
}
