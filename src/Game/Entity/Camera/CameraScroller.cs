using System.Numerics;
using static Game.GlobalUIEvents;

namespace Game;

/// <summary>Positions, zooms and scrolls the camera, keeping the view within the bounds of the background picture.</summary>
public sealed class CameraScroller : GameComponent
{
    Bounds pictureBounds = new(Vector2.Zero, LandSize);
    float cameraViewportFactor = 1;
    Vector2 previousPointerPosition;

    Camera cameraComponent => Owner.Get<Camera>();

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
        (pictureBounds, cameraViewportFactor) = (bounds, factor);
        if (anchor == CameraPositionAnchor.Center) MoveTo(Vector2.Zero);
        if (anchor == CameraPositionAnchor.Left) MoveTo(new((bounds.Center.X - bounds.Size.X / 2) / 2 / factor, 0));
        Fit();
    }

    /// <summary>Shows the whole picture, or a fixed share of it, in a window of any shape. The picture's surroundings fill the rest.</summary>
    void Fit()
    {
        if (pictureBounds.Size != Vector2.Zero) cameraComponent.Frame(pictureBounds, cameraViewportFactor);
    }

    /// <summary>Moves the camera so that the picture follows the pointer.</summary>
    void Scroll(Bounds bounds, DragPhase phase, Vector3 pointerPosition)
    {
        if (phase is not (DragPhase.Begin or DragPhase.Drag)) return;
        var pointer = new Vector2(pointerPosition.X, pointerPosition.Y);
        if (phase is DragPhase.Drag)
        {
            MoveTo(Transform.WorldPosition - (pointer - previousPointerPosition) / cameraComponent.PixelsPerUnit);
            cameraComponent.KeepWithin(bounds);
        }
        previousPointerPosition = pointer;
    }

    void Save(CameraPosition saved) => (saved.position, saved.viewportFactor) = (Transform.LocalPosition, cameraViewportFactor);

    /// <summary>Moves the camera to a saved position; does nothing if none was saved.</summary>
    void Restore(CameraPosition saved)
    {
        if (saved.viewportFactor == 0) return;
        Transform.LocalPosition = saved.position / saved.viewportFactor * cameraViewportFactor;
        Fit();
    }

    void MoveTo(Vector2 position) => Transform.LocalPosition = new(position, Transform.Depth);
}
