/*
 * Runs the main loop by hand, with Step for time and Take or Post for input, and watches what
 * reaches the application and the overlay. Take turns an SDL event into a call on the application
 * or an entry in the input queue, and Step hands the queued entries to one frame. The later tests
 * go through the same path to check an overlay button, and then the measuring and drawing of text.
 */
using Plumiver.Engine;
using SDL;

namespace Plumiver.Tests;

public class LoopTests
{
    [Fact]
    public void What_keeps_failing_is_logged_once_and_stops_nothing()
    {
        using var board = new Board();
        var logged = new List<string>();
        var overlays = 0;
        board.Loop.Shell.Log.Written += (level, text, _) => logged.Add($"{level} {text}");
        // Now has already moved on when the update runs, so the four steps throw at 1, 2, 3 and 4:
        // twice "early", then twice "late". The log repeats nothing until the message changes.
        board.OnUpdate = () => throw new InvalidOperationException(board.Loop.Now < 2.5 ? "early" : "late");
        board.OnOverlay = _ => overlays++;
        for (var i = 0; i < 4; i++) board.Loop.Step(1);

        Assert.Equal(["Exception early", "Exception late"], logged);
        // An update that throws does not take the overlay of its frame with it.
        Assert.Equal(4, overlays);
    }

    /// <summary>
    /// Each pair holds two events that belong together, such as the close request and the quit that
    /// may follow it; only the first may be reported. The application hears of it within Take,
    /// without a step.
    /// </summary>
    [Theory]
    [InlineData("focus lost", SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST, SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED)]
    [InlineData("paused", SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED, SDL_EventType.SDL_EVENT_WINDOW_RESTORED)]
    [InlineData("closing", SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED, SDL_EventType.SDL_EVENT_QUIT)]
    public void What_the_player_does_to_the_window_is_told_once(string told, SDL_EventType first, SDL_EventType second)
    {
        using var board = new Board();
        board.Loop.Take(new SDL_Event { type = (uint)first });
        board.Loop.Take(new SDL_Event { type = (uint)second });
        Assert.Equal([told], board.Told);
    }

    [Fact]
    public void Input_arrives_in_order_in_the_next_frame()
    {
        using var board = new Board();
        var seen = new List<string>();
        board.OnUpdate = () =>
        {
            foreach (var e in board.Loop.Input.Events) seen.Add($"{board.Loop.Now} {e.Kind}");
            // Posted while frame 1 is being handled, so it must not join the list that is being
            // walked through; it turns up in frame 2.
            if (board.Loop.Now == 1) board.Loop.Input.Post(new InputEvent(InputKind.Text, Text: "ё"));
        };
        board.Loop.Input.Post(new InputEvent(InputKind.Press, 3, 4));
        board.Loop.Input.Post(new InputEvent(InputKind.Move, 5, 6));
        board.Loop.Take(new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_TEXT_EDITING });
        board.Loop.Step(1);
        // The position is that of the last event with one, and the press still counts as held
        // because no release followed.
        Assert.Equal((5, 6, true), (board.Loop.Input.X, board.Loop.Input.Y, board.Loop.Input.Held));

        board.Loop.Step(1);
        Assert.Equal(["1 Press", "1 Move", "1 Unfinished", "2 Text"], seen);
    }

    /// <summary>
    /// The count of clicks alone does not decide, the distance does too: 50 to the right and 50
    /// down is still the same place, 100 in one direction is not.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 0, false), InlineData(2, 0, 0, true), InlineData(4, 50, 50, true), InlineData(2, 100, 0, false), InlineData(2, 0, 100, false)]
    public void All_presses_of_a_series_in_one_place_but_the_first_are_repeated(byte clicks, float right, float down, bool repeated)
    {
        using var board = new Board();
        Press(1, 100, 100);
        Press(clicks, 100 + right, 100 + down);
        board.Loop.Step(1);
        // Entry 0 is the first press, at 100, 100; entry 1 is the one under test.
        Assert.Equal(repeated, board.Loop.Input.Events[1].Repeated);

        void Press(byte clicks, float x, float y) => board.Loop.Take(new SDL_Event
        {
            button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, down = true, clicks = clicks, x = x, y = y },
        });
    }

    [Fact]
    public void The_wheel_scrolls_the_way_the_system_has_already_turned_it()
    {
        using var board = new Board();
        var direction = SDL_MouseWheelDirection.SDL_MOUSEWHEEL_FLIPPED;
        // The event says that it is flipped, yet y is passed on as it is; turning it once more
        // would give -1.
        board.Loop.Take(new SDL_Event { wheel = new() { type = SDL_EventType.SDL_EVENT_MOUSE_WHEEL, y = 1, direction = direction } });
        board.Loop.Step(1);
        Assert.Equal(1, board.Loop.Input.Events[0].Wheel);
    }

    /// <summary>
    /// The second row is a Cyrillic letter on the C key, where the place on the keyboard decides.
    /// In the third the key at the place of Q types a Latin A, and there the letter decides.
    /// </summary>
    [Theory]
    [InlineData(SDL_Keycode.SDLK_C, SDL_Scancode.SDL_SCANCODE_C, Key.C)]
    [InlineData((SDL_Keycode)'с', SDL_Scancode.SDL_SCANCODE_C, Key.C)]
    [InlineData(SDL_Keycode.SDLK_A, SDL_Scancode.SDL_SCANCODE_Q, Key.A)]
    [InlineData(SDL_Keycode.SDLK_LEFT, SDL_Scancode.SDL_SCANCODE_LEFT, Key.Left)]
    [InlineData(SDL_Keycode.SDLK_F12, SDL_Scancode.SDL_SCANCODE_F12, Key.F12)]
    [InlineData(SDL_Keycode.SDLK_KP_ENTER, SDL_Scancode.SDL_SCANCODE_KP_ENTER, Key.PadEnter)]
    [InlineData(SDL_Keycode.SDLK_RCTRL, SDL_Scancode.SDL_SCANCODE_RCTRL, Key.RightControl)]
    public void Letters_are_Latin_under_every_layout(SDL_Keycode code, SDL_Scancode place, Key key) =>
        Assert.Equal(key, InputQueue.KeyOf(new SDL_KeyboardEvent { key = code, scancode = place }));

    /// <summary>
    /// Left Control with right Alt is how Windows reports AltGr. Both are dropped, so that
    /// characters typed with it are not taken for shortcuts, while Shift stays.
    /// </summary>
    [Theory]
    [InlineData(SDL_Keymod.SDL_KMOD_LCTRL, Modifiers.Control)]
    [InlineData(SDL_Keymod.SDL_KMOD_LALT, Modifiers.Alt)]
    [InlineData(SDL_Keymod.SDL_KMOD_LCTRL | SDL_Keymod.SDL_KMOD_RALT, Modifiers.None)]
    [InlineData(SDL_Keymod.SDL_KMOD_MODE | SDL_Keymod.SDL_KMOD_LSHIFT, Modifiers.Shift)]
    public void AltGr_types(SDL_Keymod held, Modifiers modifiers) => Assert.Equal(modifiers, InputQueue.TypingModifiers(held));

    [Fact]
    public void A_button_wants_press_and_release()
    {
        using var board = new Board(100, 100);
        var clicks = 0;
        var button = new Area(10, 10, 50, 20);
        // The button is asked anew in each frame, and true in one of them counts as one click.
        board.OnOverlay = overlay => clicks += overlay.Button("Понятно", button, 12) ? 1 : 0;

        // the tap that brought the button up was meant for what lay there before
        Drag(20, 20, 20, 20);
        Assert.Equal(0, clicks);
        // Pressed outside and released inside, then the reverse; neither counts. The button
        // reaches from 10 to 60 across and from 10 to 30 down.
        Drag(5, 5, 20, 20);
        Assert.Equal(0, clicks);
        Drag(20, 20, 5, 5);
        Assert.Equal(0, clicks);
        // Moving between press and release is fine as long as both lie on the button.
        Drag(20, 20, 30, 20);
        Assert.Equal(1, clicks);
        // A press that belongs to a double click does not count again, so the total stays at 1.
        Drag(30, 20, 30, 20, ofDoubleClick: true);
        Assert.Equal(1, clicks);

        void Drag(int x, int y, int toX, int toY, bool ofDoubleClick = false)
        {
            board.Loop.Input.Post(new InputEvent(InputKind.Press, x, y, Repeated: ofDoubleClick));
            // Press and release go into frames of their own, so the button has to remember the
            // press from one frame to the next.
            board.Loop.Step(0.1);
            board.Loop.Input.Post(new InputEvent(InputKind.Release, toX, toY));
            board.Loop.Step(0.1);
        }
    }

    [Fact]
    public void Text_wraps_at_spaces_and_cuts_only_what_is_too_wide()
    {
        using var board = new Board(200, 100);
        var style = new LabelStyle(10, Colour.White);
        var overlay = board.Loop.Overlay;
        // The height of one line, the unit for everything below.
        var line = overlay.Measure("Ж", 1000, style);
        Assert.Equal(line * 2, overlay.Measure("ёжик\nёжик", 1000, style), 3);
        Assert.Equal(line * 2, overlay.Measure("ёжик ёжик", 40, style), 3);
        // A word of 16 letters without a space must be cut into two lines at least. The loose
        // bound leaves open how many letters fit.
        Assert.True(overlay.Measure("ёжикёжикёжикёжик", 40, style) > line * 1.5);
        // Empty text keeps the height of a line.
        Assert.Equal(line, overlay.Measure("", 40, style), 3);
    }

    [Fact]
    public void Overlay_text_shows_without_any_data_of_the_game()
    {
        using var board = new Board(60, 30);
        board.OnOverlay = overlay => overlay.Text("Загрузка…", new Area(0, 0, 60, 30), new LabelStyle(12, Colour.White));
        board.Loop.Step(0.1);
        var lit = board.Loop.Capture().Pixels.Chunk(4).Count(pixel => pixel[0] > 128);
        // Of 1800 pixels some have to be bright, but not so many that the area could be filled
        // instead of written on.
        Assert.InRange(lit, 60, 600);
    }
}
