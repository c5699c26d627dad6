using Plumiver.Game;
using Plumiver.Player;

namespace Plumiver.Tests;

/// <summary>What the tests of own poses do again and again.</summary>
static class Posing
{
    extension(TestGame game)
    {
        public OwnPoses Poses => game["gpzRuntime"].As<CustomiseScreen>()!.Features.Poses;
        public MovieClip Figure => game["char.char"].As<MovieClip>()!;

        public void OpenEditor()
        {
            if (game["custompage"] != (int)Tab.Body) game.Tap("rightbar.bodybt");
            game.Tap("custombox.gpeEntry.gpe_editor");
        }

        /// <summary>Taps buttons of the editor by their actions; those of its prompt while one is open.</summary>
        public void Do(params string[] actions)
        {
            foreach (string action in actions) game.Tap($"custombox.{(game.Poses.Prompts.IsOpen ? "gpeModal" : "gpePanel")}.gpe_{action}");
        }

        public JointMarker Joint(string bone) =>
            game.Poses.Markers.JointList().Select(joint => joint.As<JointMarker>()!).Single(joint => joint.key == bone);

        /// <summary>Presses a point, moves through those that lie so far from it, and releases.</summary>
        public void Drag(Point from, params (double X, double Y)[] path)
        {
            game.Press(from.x, from.y);
            foreach (var (x, y) in path) game.Move(from.x + x, from.y + y);
            game.Release(from.x + path[^1].X, from.y + path[^1].Y);
        }

        /// <summary>Adds a pose to the catalog and gives it to a character.</summary>
        public Pose Give(int slot, string parts, int stance = 1, bool linked = true, string name = "Wave")
        {
            var pose = Pose.New(stance, name);
            pose.Parts = JSON.parse(parts.Replace('\'', '"')).Object;
            pose.Linked = linked;
            game.Poses.Catalog.Assign(slot, pose = game.Poses.Catalog.Add(pose));
            game.Poses.Catalog.Save();
            if (game["mapx"] == Map.Home) game.Call("updatechar");
            game.Step();
            return pose;
        }
    }

    /// <summary>The children of a figure from the bottom on, each with its matrix.</summary>
    public static (string Name, Mat Place)[] Shape(this MovieClip figure) =>
        [.. PosedFigure.ChildrenOf(figure).Select(child => (child.name, child.LocalMat))];

    public static bool IsAsItsTimelineSays(this DisplayObject clip) => clip.LocalMat == clip.TimelineMat;
}
