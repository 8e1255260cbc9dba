using System.Numerics;

namespace Game;

/// <summary>The burst of a crystal that was hit. Announces its end, which claims the reward.</summary>
public sealed class CrystalExplosionEffect : PoolObjectTemplate
{
    const float Speed = 0.6f;

    public required ParticleSystem Particles { get; init; }

    public void Play(Vector3 position, Vector3 scale)
    {
        (Transform.LocalPosition, Transform.LocalScale) = (position, scale);
        Owner.Active = true;
        StopRoutines();
        StartRoutine(Burst());
    }

    IEnumerator<Wait> Burst()
    {
        Particles.Speed = Speed;
        Particles.Play();
        yield return Wait.Until(() => !Particles.IsPlaying);
        Particles.Stop();
        Owner.Active = false;
        Events<CollectMetalEvents>().GetCollectMetalReward?.Invoke();
    }
}
