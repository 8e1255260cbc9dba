using System.Numerics;

namespace Game;

/// <summary>Connects the parts of the metal game. Positions are those of crystals, in the canvas.</summary>
public sealed class CollectMetalEvents : IEventProvider
{
    [AudioBinding] public EVEvent? StartGame;

    /// <summary>Starts a round with the crystal of this type at this place, whatever was chosen before.</summary>
    public EVEvent<int, int>? StartSpecificGame;
    [AudioBinding] public EVEvent? StopGame;

    /// <summary>The game was opened: new crystals grow.</summary>
    public EVEvent? RestartGame;
    public EVEvent? TryAgain;

    /// <summary>Starts the contraction of the target ring, or stops it and reports the zone.</summary>
    public EVEvent<bool>? ContractTarget;

    /// <summary>The zone in which the ring was stopped; 0 is a miss.</summary>
    public EVEvent<byte>? TargetZoneHit;

    /// <summary>Opens the ring again. A running contraction goes on.</summary>
    public EVEvent? ResetMask;
    public EVEvent? ChooseRandomCrystal;
    public EVEvent<Vector3>? ChooseSpecificCrystal;

    /// <summary>The choice was accepted.</summary>
    public EVEvent<Vector3>? CrystalHighlighted;
    public EVEvent<Vector3, CrystalExplosionEffect>? ExplodeCrystal;

    /// <summary>The burst of a hit crystal is over.</summary>
    public EVEvent? GetCollectMetalReward;
}

public sealed class CollectMetalChooseButton() : EventButton<CollectMetalEvents>(metal => metal.ChooseRandomCrystal?.Invoke());

public sealed class CollectMetalStartButton() : EventButton<CollectMetalEvents>(metal => metal.StartGame?.Invoke());

public sealed class CollectMetalStopButton() : StopButton<CollectMetalEvents>(metal => metal.StopGame?.Invoke());

public sealed class CollectMetalTryAgainButton() : EventButton<CollectMetalEvents>(metal => metal.TryAgain?.Invoke());
