/*
 * Plays 120 random changes through one presenter and checks two things after each: the board's
 * texture equals a full capture of the loop, and a second draw at once has nothing left to do. The
 * scene's mesh is rebuilt from a list of rectangles in each frame, so the presenter must find the
 * differences by itself. Its memory of earlier frames lives in the single presenter and texture,
 * which is why both outlast the loop.
 */
using System.Numerics;
using Plumiver.Engine;

namespace Plumiver.Tests;

public sealed class PresenterTests
{
    const int Width = 300, Height = 200;

    [Fact]
    public void Drawing_only_what_changed_gives_the_frames_that_drawing_all_would()
    {
        using var board = new Board(Width, Height);
        using var presenter = new Presenter(board.Gpu);
        using var mesh = new Mesh(board.Gpu);
        Texture[] textures = [board.Plain(200, 0, 0, 200), board.Plain(0, 100, 0, 128), board.Plain(0, 0, 255, 255)];
        var scene = board.Loop.Scene = new(mesh, Matrix3x2.CreateScale(1.1f), new(10, 0, Width - 20, Height), Colour.White);

        // The fixed seed repeats the same sequence, so a frame number in a failure message can be
        // reached again.
        var random = new Random(1);
        var things = Enumerable.Range(0, 30).Select(_ => Anything()).ToList();
        const int Frames = 120;
        for (int frame = 0; frame < Frames; frame++)
        {
            int one = random.Next(things.Count), other = random.Next(things.Count);
            switch (frame % 6)
            {
                case 0: things[one] = Anything(); break;
                case 1: (things[one], things[other]) = (things[other], things[one]); break;
                case 2: things[one] = things[one] with { Alpha = random.NextSingle() }; break;
                case 3: things[one] = things[one] with { Texture = textures[other % 3] }; break;
                // The mesh stays the same here; the change lies in one texel of a texture.
                case 4: textures[one % 3].Upload(0, 0, 1, 1, [(byte)frame, 0, 0, 255]); break;
                case 5: board.OnOverlay = overlay => overlay.Fill(new(one * 5, 5, 20, 20), Colour.Black with { A = 0.5f }); break;
            }
            mesh.Clear();
            foreach (var (texture, area, alpha) in things) Board.Rectangle(mesh, new(texture), area, new(1, 1, 1, alpha));
            board.Loop.Step(0);

            Draw();
            var shown = new byte[Width * Height * 4];
            board.Gpu.Read(board.Texture, shown);
            Assert.True(shown.AsSpan().SequenceEqual(board.Loop.Capture().Pixels), $"frame {frame}");
            // Nothing changed since the draw above, so this one must report that it drew nothing.
            Assert.False(Draw());
        }
        // Equal frames alone would also pass if all was redrawn. Redrawing all would count 120 *
        // 300 * 200 = 7,200,000 pixels; at most half of that is allowed.
        if (board.Gpu.Software) Assert.InRange(presenter.PixelsDrawn, 1, Frames * Width * Height / 2);

        bool Draw() => presenter.Draw(board.Texture, Width, Height, scene, board.Loop.Overlay.Mesh, lost: false);

        (Texture Texture, Area Area, float Alpha) Anything() =>
            (textures[random.Next(3)], new(random.NextSingle() * Width - 20, random.NextSingle() * Height - 20, random.Next(5, 40), 25), 1);
    }
}
