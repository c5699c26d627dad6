/*
 * Gathers figures from the renderer, atlas, mixer, window and the main timeline's members, and
 * writes them through Report, Platform.Log or the report buffer. Missing members mostly show as
 * words such as "none" or "no film", so that a report still comes out. Two reports also change
 * what they measure: ReportState begins a new period of frame figures, and ReportMusic resets the
 * peak level.
 */
using System.Globalization;
using System.Text;
using Plumiver.Game;

namespace Plumiver.Host;

/// <summary>What the reporting commands write.</summary>
partial class Harness
{
    static Value Root(string name) => RunningGame.RootMember(name);

    void ReportState()
    {
        var root = (MovieClip)Stage.Root!;
        // TakeFrameStats resets the period that BenchLine reads too. A "log" between two "bench"
        // commands therefore shortens the span of the bench's averages and load counts, while its
        // percentiles still cover all frames since the last bench.
        Report($"root frame {root.currentFrame} label {root.currentLabel} kids {root.numChildren}",
            $"quads {game.Renderer.Quads} draws {game.Renderer.Mesh.Runs} pages {game.Atlas.PageCount} {Figures.TakeFrameStats()}");
    }

    void ReportMusic()
    {
        string position = Root("myChannel").Object is SoundChannel channel ? Line($"{channel.position:F0}") : "none";
        var length = Root("titlemusicx").Object?.GetMember("length") ?? default;
        Report($"[music] at {game.Loop.Now:F2}s map {Root("mapx")} position {position} length {length} mute {Root("mutemusic")}",
            $"listeners 1 output level {game.Loop.Mixer.Level:F4} loudest since last asked {levelPeak:F4}");
        // Cleared after the line is written, so the next report gives the loudest level since this
        // one.
        levelPeak = 0;
    }

    /// <summary>
    /// The path goes through Member, so it starts at the main timeline.
    /// </summary>
    void ReportParts(string path) =>
        Report($"[parts] {path} {(Diagnostics.Member(path).Object as MovieClip)?.DescribeParts() ?? "not a clip"}");

    /// <summary>The films of animated scene characters that the studio keeps.</summary>
    void ReportFilms()
    {
        var features = Root("gpzRuntime").Object;
        // If the runtime object or its table is missing, films is null and all eight characters
        // are listed with "no film".
        var films = features?.GetMember("gflFilms").Object;
        var text = new StringBuilder($"[films] bytes={features?.GetMember("gflBytes") ?? default}");
        for (int i = 1; i <= 8; i++)
        {
            text.Append($"\n char{i} scenechar={Root("scenechar" + i)} stance={Root("stance" + i)}");
            var figure = Root("char" + i);
            // The table is indexed by the character object itself, not by its number, so the
            // figure must exist before the lookup.
            if (films == null || figure.IsNothing || films.GetIndex(figure).Object is not { } film)
            {
                text.Append(" no film");
                continue;
            }
            foreach (string name in (string[])["ready", "skip", "start", "end", "last", "k", "hold"])
                text.Append($" {name}={film.GetMember(name)}");
            // Only the number of frames is written, not the frames.
            text.Append($" frames={film.GetMember("frames").Object?.GetMember("length") ?? default}");
        }
        report.Append(text.Append('\n').ToString());
    }

    void ReportThumbnails()
    {
        var thumbs = game.Renderer.Thumbnails!;
        Platform.Log($"[thumbs] hits {thumbs.ThumbHits} made {thumbs.ThumbMade} disk {thumbs.ThumbDisk} " +
            $"waiting {thumbs.ThumbWaiting} cached {thumbs.ThumbCount} | {game.Atlas.DescribePages()}");
    }

    void ReportCatalog()
    {
        var thumbs = game.Renderer.Thumbnails!;
        // Bytes are divided by 1024 * 1024, so 1572864 shows as 1.5, with a point in every
        // culture.
        Platform.Log(string.Create(CultureInfo.InvariantCulture,
            $"[catalog] pending={Stage.CatalogPending} requested={thumbs.CatalogRequested} missing={thumbs.CatalogMissing} " +
            $"cells={thumbs.CatalogThumbCells} thumbMissing={thumbs.CatalogThumbMissing} thumbMB={thumbs.ThumbBytes / 1048576.0:F1} " +
            $"held={game.Renderer.CatalogWaitFrames} {game.Atlas.CatalogDiagnostics}"));
    }

    void ReportViewport()
    {
        var window = game.Loop.Window;
        Platform.Log($"[viewport] screen={window.Width}x{window.Height} " +
            $"display={window.DisplaySize.Width}x{window.DisplaySize.Height} rect={game.Viewport} full={window.FullScreen}");
    }

    void CheckAtlas(int art)
    {
        // Asks for the picture to be loaded before looking it up, so the command changes the atlas
        // as well as reporting on it.
        game.Atlas.LoadMany([art]);
        bool loaded = game.Atlas.TryGetLoaded(art, out var region);
        // The page is read only for a loaded picture; otherwise its name is given as "none".
        Platform.Log($"[atlas-check] id={art} loaded={loaded} failed={game.Atlas.HasFailed(art)} " +
            $"size={region.Width}x{region.Height} page={(loaded ? region.Page.Surface.Texture.Name : "none")}");
    }

    /// <summary>Which link the banner shows.</summary>
    void ReportBanner()
    {
        // Nothing is logged when the runtime object is no feature host or has no banner.
        if (Root("gpzRuntime").Object is IFeatureHost { Banner: { } banner })
            Platform.Log($"[social] slide={banner.Slide} url={banner.Url}");
    }
}
