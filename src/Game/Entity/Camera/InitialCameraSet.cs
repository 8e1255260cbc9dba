using static Game.GlobalUIEvents;

namespace Game;

/// <summary>Points the camera at the entity's picture and keeps it within the picture's bounds.</summary>
public sealed class InitialCameraSet : EntityComponent
{
    /// <summary>The saved camera state; it survives the pool.</summary>
    public CameraPosition MainCameraPosition { get; } = new();

    /// <summary>The part of the picture that <see cref="PositionCamera"/> moves to.</summary>
    public CameraPositionAnchor cameraAnchor { get; init; } = CameraPositionAnchor.Center;

    /// <summary>The zoom: 1 shows as much of the picture as possible, smaller values zoom in.</summary>
    public float viewportFactor { get; set; } = 1;

    static GlobalUIEvents Camera => Events<GlobalUIEvents>();

    /// <summary>The picture's bounds, centred on the origin regardless of the entity's position.</summary>
    Bounds PictureBounds => Owner.Get<Sprite>().Bounds;

    /// <summary>What is seen where the window is wider than the picture.</summary>
    public Surroundings Surroundings { get; init; } = Surroundings.Mirrored;

    protected override void Created() => Owner.Get<Sprite>().Surroundings = Surroundings;

    public void PositionCamera() => Camera.PositionCamera?.Invoke(PictureBounds, cameraAnchor, viewportFactor);

    /// <summary>Applies <see cref="viewportFactor"/> without moving to the anchor.</summary>
    public void ZoomCamera() => Camera.PositionCamera?.Invoke(PictureBounds, CameraPositionAnchor.Stay, viewportFactor);

    public void GetViewportFactor(out float factor) => factor = viewportFactor;
    public void SetViewportFactor(float factor) => viewportFactor = factor;

    public void SaveCameraPosition() => Camera.SaveCameraPosition?.Invoke(MainCameraPosition);
    public void RestoreCameraPosition() => Camera.RestoreCameraPosition?.Invoke(MainCameraPosition);
}
