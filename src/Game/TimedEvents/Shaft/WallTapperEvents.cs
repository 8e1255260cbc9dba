using System.Numerics;

namespace Game;

public sealed class WallTapperEvents : IEventProvider
{
    /// <summary>Where in the world.</summary>
    public EVEvent<Vector3>? WallTapped;
}
