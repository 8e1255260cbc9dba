using System.Numerics;
using SkiaSharp;

namespace Game;

/// <summary>
/// Turns pointer input that no UI control handles into <see cref="NavigationEvents"/>. Lies behind the UI and in front of the world, but leaves
/// input to world objects that handle the pointer themselves, such as buttons.
/// </summary>
public sealed class NavigatorInput : GameComponent, IPressTarget, IClickTarget, IDragSource, IDropTarget, IWheelTarget
{
    Vector2 pointerPosition;
    bool pointerMoved, isPressed;
    double tapStart;

    /// <summary>Seconds that a press must last to count as a long tap.</summary>
    public float longTapDelay { get; init; } = 2;

    /// <summary>A move is a horizontal swipe if it is this many times larger horizontally than vertically, relative to the screen size.</summary>
    public float xPrevailFactor { get; init; } = 5;
    public float yPrevailFactor { get; init; } = 5;

    /// <summary>
    /// Whether the middle and right mouse buttons raise gestures too; the game leaves this off. <see cref="PointerRouter.IsDown"/> tells a
    /// handler which button is held.
    /// </summary>
    public bool TakesAllButtons { get; init; }

    static NavigationEvents Gestures => Events<NavigationEvents>();

    bool IPointerTarget.Covers(SKRect area, float x, float y) => Scene.Display.World.Hit(Owner.Canvas!.ToScreen(new(x, -y))) is null;

    void IPressTarget.Pressed(PointerEvent pointer)
    {
        (pointerMoved, isPressed) = (false, true);
        tapStart = Scene.Clock.RealTime;
        Raise(Gestures.Select, pointer);
    }

    void IPressTarget.Released(PointerEvent pointer)
    {
        isPressed = false;
        if (pointerMoved) Raise(Gestures.Unselect, pointer);
    }

    void IClickTarget.Clicked(PointerEvent pointer)
    {
        if (!pointerMoved) Raise(Scene.Clock.RealTime - tapStart < longTapDelay ? Gestures.Tap : Gestures.LongTap, pointer);
        pointerMoved = false;
    }

    void IDragSource.DragBegan(PointerEvent pointer)
    {
        if (!isPressed) pointerPosition = pointer.Position; // a press that came too early for a click may still drag
        if (MayDrag(pointer)) Gestures.BeginDrag?.Invoke(new(pointerPosition, 0));
    }

    void IDragSource.DragMoved(PointerEvent pointer)
    {
        if (!MayDrag(pointer)) return;
        pointerMoved = true;
        EmitMovementEvents(new(pointer.Position - pointerPosition, 0));
        Raise(Gestures.Drag, pointer);
    }

    void IDragSource.DragEnded(PointerEvent pointer)
    {
        if (MayDrag(pointer)) Raise(Gestures.EndDrag, pointer);
    }

    void IDropTarget.Dropped(PointerEvent pointer) => Raise(Gestures.Drop, pointer);

    void IWheelTarget.Wheeled(float notches) => Gestures.Pinch?.Invoke(new(0, 0, notches));

    /// <summary>Only the mouse and the first finger can drag; other fingers can only drop.</summary>
    static bool MayDrag(PointerEvent pointer) => pointer.Id <= 0;

    /// <summary>Raises at most one swipe event for a drag step, given in pixels.</summary>
    public void EmitMovementEvents(Vector3 step)
    {
        var screen = Scene.Display.Size;
        var (across, upright) = (Math.Abs(step.X) / screen.Width, Math.Abs(step.Y) / screen.Height);
        if (across > xPrevailFactor * upright) (step.X > 0 ? Gestures.MoveRight : Gestures.MoveLeft)?.Invoke(step);
        else if (upright > yPrevailFactor * across) (step.Y > 0 ? Gestures.MoveUp : Gestures.MoveDown)?.Invoke(step);
    }

    void Raise(EVEvent<Vector3>? gesture, PointerEvent pointer)
    {
        pointerPosition = pointer.Position;
        gesture?.Invoke(new(pointer.Position, 0));
    }
}
