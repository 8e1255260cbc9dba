using System.Numerics;

namespace Game;

/// <summary>The target ring over the chosen crystal, and the hoop that closes over it.</summary>
public sealed class TargetMaskController : GameComponent
{
    /// <summary>The hoop's radius when it is open, as a share of the ring's width.</summary>
    public const float InitialRadius = 0.333f;

    Routine? contraction;

    /// <summary>From 1, open, to 0, closed.</summary>
    float contractPhase;

    public required Ring hoop { get; init; }

    /// <summary>A pale picture of the crystal that the ring covers.</summary>
    public required Image crystal { get; init; }

    /// <summary>One for each zone, from the outermost to the innermost.</summary>
    public required ZoneReward[] rewards { get; init; }

    /// <summary>In the units of this object.</summary>
    public required float radius { get; init; }

    static CollectMetalSettings Settings => Service<UniversalSOProvider>().Get<CollectMetalSettings>();

    protected override void Created()
    {
        var metal = Events<CollectMetalEvents>();
        metal.RestartGame += () =>
        {
            Transform.WorldPosition = Vector2.One;
            Reset();
        };
        metal.ResetMask += () => hoop.Radius = InitialRadius;
        metal.CrystalHighlighted += position => Transform.WorldPosition = new(position.X, position.Y);
        metal.ContractTarget += OnContractTarget;
    }

    /// <summary>Opens the ring. A running contraction ends without a result.</summary>
    public void Reset()
    {
        Stop();
        hoop.Radius = InitialRadius;
    }

    /// <summary>The zone under the hoop; 0 if the ring has closed or has not begun to.</summary>
    public byte HitZone()
    {
        var (zones, outer) = (Settings.ringParameters, 1f);
        var width = zones.Sum(zone => zone.width);
        foreach (var zone in zones)
        {
            var inner = outer - zone.width / width;
            if (contractPhase > inner && contractPhase <= outer) return zone.type;
            outer = inner;
        }
        return 0;
    }

    /// <summary>Marks each zone, below the middle of the ring, with what it gives.</summary>
    public void Show(MetalCrystalType? type, Func<byte, UserMaterialReward?> rewardOf)
    {
        crystal.Picture = type?.selectedSprite;
        var (zones, outer) = (Settings.ringParameters, radius);
        var scale = radius / zones.Sum(zone => zone.width);
        for (var i = 0; i < Math.Min(zones.Length, rewards.Length); i++)
        {
            var (inner, isLast) = (outer - zones[i].width * scale, i == zones.Length - 1);
            rewards[i].Show(rewardOf(zones[i].type), isLast ? 2 * outer : 0.85f * (outer - inner));
            rewards[i].Transform.LocalPosition = new(0, isLast ? 0 : -(outer + inner) / 2, 0);
            outer = inner;
        }
    }

    void Stop()
    {
        StopRoutines();
        contraction = null;
    }

    void OnContractTarget(bool on)
    {
        if (on == contraction is not null) return;
        if (on)
        {
            (hoop.Radius, contractPhase) = (InitialRadius, 0);
            contraction = StartRoutine(Contract());
        }
        else
        {
            Stop();
            Events<CollectMetalEvents>().TargetZoneHit?.Invoke(HitZone());
        }
    }

    IEnumerator<Wait> Contract()
    {
        for (var time = 0f; time < Settings.contractTime;)
        {
            yield return Wait.Frame;
            time += Scene.Clock.Delta;
            contractPhase = 1 - time / Settings.contractTime;
            hoop.Radius = contractPhase * InitialRadius;
        }
        hoop.Radius = 0;
        Events<CollectMetalEvents>().StopGame?.Invoke();
    }
}
