using System.Numerics;

namespace Game;

public sealed class WallTapperEvents : IEventProvider
{
    /// <summary>The wall was tapped, at this world position.</summary>
    public EVEvent<Vector3>? WallTapped;

    public EVEvent? WallTappedBeforePickaxe;
    public EVEvent? WallTappedAfterPickaxe;
    public EVEvent? WallCracking;
    public EVEvent? WallCrashed;
}
