using System.Numerics;
using static Game.GlobalUIEvents;

namespace Game;

/// <summary>Moves the camera over the picture of a place, and never shows what lies beyond it.</summary>
public sealed class CameraScroller : GameComponent
{
    Bounds place;
    float viewportFactor = 1;
    Vector2 previousPointerPosition;

    Camera Camera => Owner.Get<Camera>();

    protected override void Created()
    {
        Events<GlobalUIEvents>().PositionCamera += PositionCamera;
        Events<GlobalUIEvents>().CameraScroll += Scroll;
        Events<GlobalUIEvents>().SaveCameraPosition += Save;
        Events<GlobalUIEvents>().RestoreCameraPosition += Restore;
        Scene.Display.Resized += Fit;
    }

    void PositionCamera(Bounds bounds, CameraPositionAnchor anchor, float factor)
    {
        (place, viewportFactor) = (bounds, factor);
        if (anchor == CameraPositionAnchor.Center) MoveTo(Vector2.Zero);
        if (anchor == CameraPositionAnchor.Left) MoveTo(new((bounds.Center.X - bounds.Size.X / 2) / 2 / factor, 0));
        Fit();
    }

    /// <summary>The place fills the window, whatever its shape.</summary>
    void Fit()
    {
        if (place.Size == Vector2.Zero) return;
        Camera.OrthographicSize = Math.Min(place.Size.Y, place.Size.X / Camera.Aspect) / 2 * viewportFactor;
        Camera.KeepWithin(place);
    }

    /// <summary>The place follows the pointer.</summary>
    void Scroll(Bounds bounds, DragPhase phase, Vector3 pointerPosition)
    {
        if (phase is not (DragPhase.Begin or DragPhase.Drag)) return;
        var pointer = new Vector2(pointerPosition.X, pointerPosition.Y);
        if (phase is DragPhase.Drag)
        {
            MoveTo(Transform.WorldPosition - (pointer - previousPointerPosition) / Camera.PixelsPerUnit);
            Camera.KeepWithin(bounds);
        }
        previousPointerPosition = pointer;
    }

    void Save(CameraPosition saved) => (saved.position, saved.viewportFactor) = (Transform.LocalPosition, viewportFactor);

    /// <summary>What was never saved is no place to go to.</summary>
    void Restore(CameraPosition saved)
    {
        if (saved.viewportFactor == 0) return;
        Transform.LocalPosition = saved.position / saved.viewportFactor * viewportFactor;
        Fit();
    }

    void MoveTo(Vector2 position) => Transform.LocalPosition = new(position, Transform.Depth);
}
