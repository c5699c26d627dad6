using SDL;
using static SDL.SDL3;

namespace Plumiver.Engine;

/// <summary>The machine doesn't offer what the engine stands on: a desktop, or OpenGL.</summary>
public sealed class EngineException(string message) : Exception(message);

/// <summary>
/// Games without a window, each on a thread of its own, take turns here for whatever they do with windows and OpenGL. SDL keeps one
/// list of windows for the whole process. And Mesa 22, the software OpenGL of Debian 12, crashes where a texture is written or read while
/// another game draws: it looks through all that any of them has yet to draw.
/// </summary>
static class Sdl
{
    public static readonly Lock Turn = new();

    public static void Start(SDL_InitFlags parts)
    {
        if (!SDL_InitSubSystem(parts)) throw Failure("start");
    }

    public static EngineException Failure(string what) => new($"SDL could not {what}: {SDL_GetError()}");
}
