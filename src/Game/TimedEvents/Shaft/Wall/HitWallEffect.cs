using System.Numerics;

namespace Game;

/// <summary>The dust and splinters of one hit.</summary>
public sealed class HitWallEffect : PoolObjectTemplate
{
    public ParticleSystem? effect { get; set; }

    public override void Revive()
    {
        base.Revive();
        effect ??= Owner.Find<ParticleSystem>();
    }

    public override void Decease()
    {
        effect?.Stop();
        base.Decease();
    }

    public void Play(Vector3 position, Vector3 scale)
    {
        (Transform.WorldPosition, Transform.Depth, Transform.LocalScale) = (position.AsVector2(), position.Z, scale);
        effect?.Play();
        StartRoutine(ReturnWhenOver());
    }

    IEnumerator<Wait> ReturnWhenOver()
    {
        while (effect is { IsPlaying: true }) yield return Wait.Frame;
        Service<UniversalObjectPool>().PutObject(this);
    }
}
