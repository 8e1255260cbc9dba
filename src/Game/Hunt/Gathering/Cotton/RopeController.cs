using System.Numerics;

namespace Game;

/// <summary>Lowers the swinging claw on its rope, and pulls it up again when it has closed or reached the bottom.</summary>
public sealed class RopeController : GameComponent
{
    /// <summary>The phase of the anchor's sway, in radians.</summary>
    float phase;
    bool animating, catchPressed;
    CottonSprout? caughtSprout;

    /// <summary>Where the rope begins. It is moved by hand, and the hook swings below it.</summary>
    public required Body anchor { get; init; }
    public required Body hook { get; init; }

    /// <summary>From the anchor to the middle of the hook.</summary>
    public required float ropeLength { get; init; }
    public required HookController hookController { get; init; }

    /// <summary>Played when the claw closes on nothing.</summary>
    public required ParticleSystem air { get; init; }

    static CollectCottonSettings Settings => Service<UniversalSOProvider>().Get<CollectCottonSettings>();
    static CollectCottonEvents Cotton => Events<CollectCottonEvents>();

    protected override void Created()
    {
        Owner.Active = false;
        Cotton.OpenGame += OnOpenGame;
        Cotton.CloseGame += () =>
        {
            StopRoutines();
            Owner.Active = false;
        };
        Cotton.StartGame += OnStartGame;
        Cotton.StopGame += OnStopGame;
    }

    void OnOpenGame()
    {
        Owner.Active = true;
        (caughtSprout, animating, catchPressed) = (null, false, false);
        hookController.ResetBlades();
        MoveAnchor(Settings.topPoint.X, Settings.topPoint.Y);
        hook.Transform.WorldPosition = anchor.Transform.WorldPosition - new Vector2(0, ropeLength);
        hook.Transform.Angle = 0;
        (hook.Velocity, hook.Spin, hook.LinearDrag) = (Vector2.Zero, 0, Settings.stoppingLinearDrag);
    }

    void OnStartGame()
    {
        if (animating || !Owner.Active) return;
        catchPressed = false;
        hookController.ResetBlades();
        (hook.Velocity, hook.Spin) = (Vector2.Zero, 0); // what is left of the last swing would narrow this one
        hook.AddForce(Settings.initialForce);
        StartRoutine(Fish());
    }

    /// <summary>Also takes a sprout that the claw touches on its way up.</summary>
    void OnStopGame()
    {
        hookController.Close();
        if (caughtSprout is null && hookController.Caught is { } caught)
        {
            caughtSprout = caught;
            caught.Owner.SetParent(hook.Owner);
            caught.Owner.SiblingIndex = 0; // behind the blades
            caught.Transform.LocalPosition = hookController.SproutPivot.Transform.LocalPosition;
            Events<SFXSplitterEvents>().CottonSoundCombiner?.Invoke();
        }
        if (caughtSprout is null) Miss();
        catchPressed = true;
    }

    IEnumerator<Wait> Fish()
    {
        var (top, bottom) = (Settings.topPoint, Settings.bottomPoint);
        (animating, phase, hook.LinearDrag) = (true, 0, Settings.movingLinearDrag);
        MoveAnchor(top.X, top.Y);

        for (var height = top.Y; height > bottom.Y && !catchPressed;)
        {
            yield return Wait.Frame;
            Sway(height -= Scene.Clock.Delta * Settings.anchorDownMeanSpeed);
        }
        for (var waited = 0f; waited < Settings.bottomDelay && !catchPressed; waited += Scene.Clock.Delta)
        {
            yield return Wait.Frame;
            Sway(anchor.Transform.WorldPosition.Y);
        }

        if (!catchPressed) Miss();
        hook.LinearDrag = Settings.stoppingLinearDrag;
        var begin = anchor.Transform.WorldPosition;
        for (var height = begin.Y; height < top.Y; height += Scene.Clock.Delta * Settings.anchorUpMeanSpeed)
        {
            MoveAnchor(float.Lerp(top.X, begin.X, (top.Y - height) / (top.Y - begin.Y)), height);
            yield return Wait.Frame;
        }
        MoveAnchor(top.X, top.Y);
        animating = false;
        Release();
    }

    void Miss()
    {
        air.Play();
        Cotton.CaughtNothing?.Invoke();
    }

    void Sway(float height)
    {
        phase = (phase + Scene.Clock.Delta * Settings.anchorWaveFrequency) % MathF.Tau;
        MoveAnchor(Settings.bottomPoint.X + MathF.Sin(phase) * Settings.anchorWaveAmplitude, height);
    }

    void MoveAnchor(float x, float y) => anchor.Transform.WorldPosition = new(x, y);

    void Release()
    {
        hookController.Open();
        var held = caughtSprout;
        caughtSprout = null;
        Cotton.TargetZoneHit?.Invoke((byte)(held?.ZoneId ?? 0));
        if (held is not null) Cotton.RemoveSproutId?.Invoke(held.Id);
    }
}
