using System.Numerics;

namespace Game;

/// <summary>Gestures in the world. The argument is a position in screen pixels, or the distance moved for the Move events.</summary>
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

    /// <summary>Zoom by mouse wheel: Z is the number of notches, positive to zoom in.</summary>
    public EVEvent<Vector3>? Pinch;
}
