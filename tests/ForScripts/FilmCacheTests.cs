/*
 * Records a figure's frames into a film and checks when the cache considers it ready, how it plays
 * and what clearing undoes. The test builds the film by hand and registers it under the figure's
 * holder, then moves the figure and calls the recording script once for each frame.
 */
using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

public class FilmCacheTests
{
    /// <summary>Frames count from the start of a pose; the film ends with frame 3.</summary>
    [Theory]
    [InlineData("0 1 2 3 1", 4, 1)]             // a loop after its opening
    [InlineData("0 0 0 0 0 0 0", 1, 0)]         // standing still
    [InlineData("0 0 0 0 0 0", 1, null)]
    [InlineData("0 1 0 9", 1, null)]            // sent back early, then out of the pose
    [InlineData("0 1", 0, null, 640 << 20)]     // no memory left
    public void A_film_is_ready_when_its_loop_closes(string shown, int frames, int? loop, int bytes = 0)
    {
        using var game = TestGame.AtHome();
        var cache = MainTimeline.Current.Features!.Films;
        MovieClip holder = game["char"].As<MovieClip>()!, avatar = holder.Clip("char");
        int start = cache.PoseRange(avatar, 1)["start"].Int;
        // The end lies three frames after the start, so frame 9 in the cases is outside the pose.
        var film = new Film(new AsPlain
        {
            ["avatar"] = avatar, ["start"] = start, ["end"] = start + 3, ["k"] = 0.25,
            ["frames"] = new AsArray(), ["seen"] = new AsPlain(), ["last"] = -1,
        });
        cache.Films![holder] = film;
        // Set before recording, so that the film meets a cache that already holds this much.
        cache.Bytes = bytes;

        foreach (string frame in shown.Split(' '))
        {
            avatar.gotoAndStop(start + int.Parse(frame));
            game.Call("gpzRuntime.gflRecord", film, avatar);
        }
        Assert.Equal((frames, loop != null, bytes > 0), (film.Frames.length, cache.Shows(holder), film.Skip));

        if (loop != null)
        {
            // One full round of the loop: frames 1, 2 and 3 in the first case, after which the
            // index is back at 1.
            for (int i = loop.Value; i < frames; i++) cache.Play(film, avatar);
            // The film stands in for the figure, which must be hidden meanwhile.
            Assert.Equal((loop.Value, false), (film.Index, avatar.visible));
            Assert.True(film.Holder!.getBounds(holder).intersects(avatar.getBounds(holder)));
        }

        cache.Clear();
        // Clearing gives back just what the film took, shows the figure again and removes the
        // film's clip.
        Assert.Equal((bytes, true, false), ((int)cache.Bytes, avatar.visible, cache.Shows(holder)));
        Assert.Null(holder.getChildByName("gflFilm"));
    }
}
