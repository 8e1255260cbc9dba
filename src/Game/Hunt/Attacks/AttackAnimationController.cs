namespace Game;

/// <summary>Lets the picture of each used attack fly at the monster and burst there.</summary>
public sealed class AttackAnimationController : GameComponent
{
    const int MainTrack = 1;

    /// <summary>The last flight of each attack kind.</summary>
    readonly Dictionary<byte, MotionEntry> flights = [];

    /// <summary>One picture for each attack kind.</summary>
    public required AnimationDescriptor[] animations { get; init; }

    static MonsterHuntSettings Settings => Service<UniversalSOProvider>().Get<MonsterHuntSettings>();

    protected override void Created()
    {
        foreach (var descriptor in animations) descriptor.animation.Owner.Active = false;
        Events<MonsterHuntEvents>().AttackKindUsed += OnAttackUsed;
    }

    void OnAttackUsed(byte attackKind, long potionId)
    {
        if (Array.Find(animations, descriptor => descriptor.kind == attackKind) is not { } attack)
        {
            Debug.Log(this, $"No animations for attack of kind {attackKind}");
            return;
        }
        Debug.Log(this, $"Playing animation {Settings.attackAnimationName} of attack kind {attackKind}");
        StartRoutine(Fly(attack));
    }

    IEnumerator<Wait> Fly(AnimationDescriptor attack)
    {
        attack.animation.Owner.Active = true;
        var flight = flights[attack.kind] = attack.animation.Set(MainTrack, Settings.attackAnimationName);
        yield return Wait.Seconds(Settings.impactDelay);
        attack.impact.Play();
        yield return Wait.Until(() => flight.IsOver);
        if (flights[attack.kind] == flight) attack.animation.Owner.Active = false; // otherwise the same kind flies again
    }

    /// <param name="impact">The effect of the hit.</param>
    public sealed record AnimationDescriptor(byte kind, Figure animation, ParticleSystem impact);
}
