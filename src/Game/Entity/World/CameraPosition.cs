using System.Numerics;

namespace Game;

/// <summary>Where the camera was, to come back to.</summary>
public sealed class CameraPosition
{
    public Vector3 position { get; set; }

    /// <summary>How much of the place was seen; 0 until something is saved.</summary>
    public float viewportFactor { get; set; }
}
