using System.Numerics;
using static Game.GlobalUIEvents;

namespace Game;

/// <summary>Makes the camera look at the picture of its entity.</summary>
public sealed class InitialCameraSet : EntityComponent
{
    readonly CameraPosition cameraPosition = new();

    /// <summary>Where the camera goes at first.</summary>
    public CameraPositionAnchor cameraAnchor { get; init; } = CameraPositionAnchor.Center;

    /// <summary>How much is seen: 1 is as much as possible.</summary>
    public float viewportFactor { get; set; } = 1;

    static GlobalUIEvents Camera => Events<GlobalUIEvents>();

    /// <summary>As it is, wherever it stands.</summary>
    Bounds Picture => Owner.Get<Sprite>().Bounds;

    public void PositionCamera() => Camera.PositionCamera?.Invoke(Picture, cameraAnchor, viewportFactor);

    /// <summary>Shows more or less from where the camera is.</summary>
    public void ZoomCamera() => Camera.PositionCamera?.Invoke(Picture, CameraPositionAnchor.Stay, viewportFactor);

    /// <summary>The picture is dragged along under the camera.</summary>
    public void ScrollCamera(DragPhase phase, Vector3 pointerPosition) => Camera.CameraScroll?.Invoke(Picture, phase, pointerPosition);

    public void SaveCameraPosition() => Camera.SaveCameraPosition?.Invoke(cameraPosition);
    public void RestoreCameraPosition() => Camera.RestoreCameraPosition?.Invoke(cameraPosition);
}
