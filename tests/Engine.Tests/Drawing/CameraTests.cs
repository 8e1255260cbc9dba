/*
 * Checks which part of the world a camera shows for a given window and room, and how points
 * convert between screen, viewport and world. Each test sets the window size before it calls
 * Frame, because the visible size follows from the window's shape. Results are compared through
 * AssertNear, which allows for rounding.
 */
using System.Numerics;

namespace Tests;

public sealed class CameraTests : SceneTest
{
    /// <summary>
    /// Centre and size, so the room reaches from (-7, -7) to (13, 3).
    /// </summary>
    static readonly Bounds Room = new(new(3, -2), new(20, 10));
    readonly Camera camera = new();

    public CameraTests() => Load("camera", camera);

    /// <summary>The whole room is visible, and spare space is split evenly between both sides.</summary>
    [Theory]
    [InlineData(2000, 1000, 20, 10)]
    [InlineData(5120, 1440, 35.5556, 10)]
    [InlineData(1440, 1080, 20, 15)]
    [InlineData(400, 300, 20, 15)]
    [InlineData(1080, 1920, 20, 35.5556)]
    public void Every_window_shows_the_whole_room(int width, int height, float seenWidth, float seenHeight)
    {
        Scene.Display.Resize(width, height);
        camera.Frame(Room);
        AssertNear(new(seenWidth, seenHeight), camera.View.Size);
        AssertNear(Room.Center, camera.View.Center);
    }

    [Fact]
    public void A_closer_look_stays_inside()
    {
        Scene.Display.Resize(2000, 1000);
        camera.Transform.LocalPosition = new(-50, 0, -10);
        camera.Frame(Room, share: 0.5f);
        Assert.Equal((2.5f, new Vector2(10, 5)), (camera.OrthographicSize, camera.View.Size));
        // Half the room's share is a view of 10 x 5, whose centre may lie between -2 and 8 in x
        // and -4.5 and 0.5 in y. So -50 is pulled to -2, while 0 stays.
        AssertNear(new(Room.Min.X + 5, 0), camera.View.Center);
        Assert.Equal(-10, camera.Transform.Depth);

        camera.Transform.LocalPosition = new(4, -2, 0);
        camera.KeepWithin(Room);
        AssertNear(new(4, -2), camera.View.Center);
    }

    [Fact]
    public void Points_find_back_from_screen_and_viewport()
    {
        Scene.Display.Resize(1600, 1200);
        camera.Frame(Room);
        // The origin of the screen belongs to the lower left corner of the view, as y points up in
        // both.
        AssertNear(camera.View.Min, camera.ScreenToWorld(Vector2.Zero));
        AssertNear(camera.View.Max, camera.ViewportToWorld(Vector2.One));
        AssertNear(new(0.25f, 0.5f), camera.ScreenToViewport(new(400, 600)));
        AssertNear(new(123, 456), camera.WorldToScreen(camera.ScreenToWorld(new(123, 456))));
        AssertNear(new(0.3f, 0.7f), camera.WorldToViewport(camera.ViewportToWorld(new(0.3f, 0.7f))));
    }

    /// <summary>
    /// The tolerance grows with the expected vector: about 0.47 for (123, 456), but under 0.002 for
    /// viewport points.
    /// </summary>
    static void AssertNear(Vector2 expected, Vector2 actual) =>
        Assert.True(Vector2.Distance(expected, actual) < 0.001f * (1 + expected.Length()), $"{actual} is not {expected}");
}
