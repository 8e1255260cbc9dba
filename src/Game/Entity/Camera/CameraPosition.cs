using System.Numerics;

namespace Game;

/// <summary>A saved camera position and zoom.</summary>
public sealed class CameraPosition
{
    public Vector3 position { get; set; }

    /// <summary>The saved zoom; 0 means that nothing has been saved.</summary>
    public float viewportFactor { get; set; }
}
