using System.Numerics;

namespace Game;

public sealed class WallTapperEvents : IEventProvider
{
    /// <summary>The wall was tapped, at this world position.</summary>
    public EVEvent<Vector3>? WallTapped;

    [AudioBinding] public EVEvent? WallTappedBeforePickaxe;
    [AudioBinding] public EVEvent? WallTappedAfterPickaxe;
    [AudioBinding] public EVEvent? WallCracking;
    [AudioBinding] public EVEvent? WallCrashed;
}
