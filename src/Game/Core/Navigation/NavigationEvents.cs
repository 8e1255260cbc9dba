using System.Numerics;

namespace Game;

/// <summary>Gestures over the world, each with a point or a distance on the screen.</summary>
public sealed class NavigationEvents : IEventProvider
{
    public EVEvent<Vector3>? MoveLeft;
    public EVEvent<Vector3>? MoveRight;
    public EVEvent<Vector3>? MoveUp;
    public EVEvent<Vector3>? MoveDown;
    public EVEvent<Vector3>? Tap;
    public EVEvent<Vector3>? LongTap;
    public EVEvent<Vector3>? Select;
    public EVEvent<Vector3>? Unselect;
    public EVEvent<Vector3>? BeginDrag;
    public EVEvent<Vector3>? Drag;
    public EVEvent<Vector3>? EndDrag;
    public EVEvent<Vector3>? Drop;

    /// <summary>By the wheel: Z counts its notches, above 0 to come nearer.</summary>
    public EVEvent<Vector3>? Pinch;
}
