/*
 * Checks the first window size: 1020 by 600 grows to two thirds of the desktop's height, or
 * shrinks to fit, keeping its proportions.
 */
using Plumiver.Engine;

namespace Plumiver.Tests;

public class WindowTests
{
    [Theory]
    [InlineData(3840, 2160, 2448, 1440), InlineData(1920, 1080, 1224, 720), InlineData(1366, 768, 1020, 600), InlineData(800, 600, 800, 471)]
    public void The_first_size_suits_the_desktop(int desktopWidth, int desktopHeight, int width, int height) =>
        Assert.Equal((width, height), Window.Suited(1020, 600, desktopWidth, desktopHeight));
}
