using System.Numerics;

namespace Game;

/// <summary>
/// Shows and hides the start screen through its portal. That whirls as soon as there is a greeting; at the end it grows over
/// everything, lets the next screen in, and closes behind the player.
/// </summary>
public sealed class AuthorizationObjectHider : GameObjectHider, IFrameStep
{
    /// <summary>Degrees a second.</summary>
    const float Turn = 24;

    float size;
    bool greetingSet;
    bool goSet = true;
    bool isOpen;

    /// <summary>Who waits until the screen is gone.</summary>
    Action<bool>? leaving;

    public required SceneObject authorizationBackground { get; init; }
    public required SceneObject authorizationTornado { get; init; }

    /// <summary>Lies over the portal, and is gone before that has grown.</summary>
    public required SceneObject panels { get; init; }

    public float maximumTornadoScale { get; init; } = 22;
    public float minimumTornadoScale { get; init; } = 0.01f;
    public float maximizeDuration { get; init; } = 0.5f;
    public float minimizeDuration { get; init; } = 0.5f;
    public float breatheFrequency { get; init; } = 4;
    public float breatheAmplitude { get; init; } = 0.07f;

    protected override void SubscribeToActivationEvent()
    {
        authorizationTornado.Active = false;
        Events<AuthorizationEvents>().SetGreeting += _ =>
        {
            greetingSet = true;
            if (goSet) Open();
        };
    }

    public override void SetGOActive(bool on, Action<bool>? action)
    {
        goSet = on;
        if (on) Return(action);
        else if (leaving is not null) leaving += action;
        else if (isOpen) Leave(action ?? (_ => { }));
        else base.SetGOActive(false, action);
    }

    void IFrameStep.FrameStep()
    {
        if (!authorizationTornado.Active) return;
        var time = (float)Scene.Clock.Time;
        authorizationTornado.Transform.Angle = -Turn * time;
        SetScale(size * (1 + breatheAmplitude * MathF.Sin(time * breatheFrequency)));
    }

    void SetScale(float scale) => authorizationTornado.Transform.LocalScale = new Vector3(scale, scale, 1);

    /// <summary>Whoever waited for this screen to go hears that it is there again.</summary>
    void Return(Action<bool>? action)
    {
        var disappointed = leaving;
        (leaving, isOpen) = (null, false);
        Scene.Tweens.Stop(this);
        panels.StopTweens();
        authorizationTornado.Active = authorizationBackground.Hidden = false;
        panels.Opacity = 1;
        base.SetGOActive(true, action);
        if (greetingSet) Open();
        disappointed?.Invoke(true);
    }

    void Open()
    {
        if (isOpen) return;
        isOpen = authorizationTornado.Active = true;
        SetScale(size = 0);
        Grow(1, maximizeDuration);
    }

    void Leave(Action<bool> action)
    {
        (leaving, isOpen) = (action, false);
        panels.FadeTo(0, maximizeDuration / 2);
        Grow(maximumTornadoScale, maximizeDuration, LetGo);
    }

    void LetGo()
    {
        authorizationBackground.Hidden = true;
        Grow(minimumTornadoScale, minimizeDuration, () =>
        {
            authorizationTornado.Active = false;
            base.SetGOActive(false, null);
        });
        var waiting = leaving;
        leaving = null;
        waiting?.Invoke(false); // and one of them may want this screen again at once
    }

    /// <summary>Growing begins gently, shrinking ends so.</summary>
    void Grow(float end, float seconds, Action? done = null)
    {
        var start = size;
        Scene.Tweens.Stop(this);
        Scene.Tweens.Run(this, seconds, share => size = float.Lerp(start, end, end > start ? share * share : share), done);
    }
}
