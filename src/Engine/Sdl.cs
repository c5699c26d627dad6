using SDL;
using static SDL.SDL3;

namespace Plumiver.Engine;

/// <summary>
/// SDL keeps one list of windows for the whole process. Games without a window, each on a thread of its own,
/// take turns here to open and close; what they draw afterwards needs no turns.
/// </summary>
static class Sdl
{
    public static readonly Lock Turn = new();

    public static void Start(SDL_InitFlags parts)
    {
        if (!SDL_InitSubSystem(parts)) throw Failure("start");
    }

    public static InvalidOperationException Failure(string what) => new($"SDL could not {what}: {SDL_GetError()}");
}
