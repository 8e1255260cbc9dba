using System.Numerics;

namespace Game;

/// <summary>
/// Shows and hides the start screen with the portal animation. The portal spins once the greeting is set. To hide the screen it grows to cover
/// the window, and then shrinks to reveal the next screen.
/// </summary>
public sealed class AuthorizationObjectHider : GameObjectHider, IFrameStep
{
    /// <summary>The portal's rotation speed, in degrees per second.</summary>
    const float RotationSpeed = 24;

    float size;
    bool greetingSet;
    bool goSet = true;
    bool isPortalOpen;

    /// <summary>Callbacks that run when the portal covers the screen; null unless the portal is growing for that.</summary>
    Action<bool>? hideCallbacks;

    public required SceneObject authorizationBackground { get; init; }
    public required SceneObject authorizationTornado { get; init; }

    /// <summary>The panels in front of the portal. They fade out before the portal has grown to full size.</summary>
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
            if (goSet) OpenPortal();
        };
    }

    public override void SetGOActive(bool on, Action<bool>? action)
    {
        goSet = on;
        if (on) ShowScreen(action);
        else if (hideCallbacks is not null) hideCallbacks += action;
        else if (isPortalOpen) CoverScreen(action ?? (_ => { }));
        else base.SetGOActive(false, action);
    }

    void IFrameStep.FrameStep()
    {
        if (!authorizationTornado.Active) return;
        var time = (float)Scene.Clock.Time;
        authorizationTornado.Transform.Angle = -RotationSpeed * time;
        SetScale(size * (1 + breatheAmplitude * MathF.Sin(time * breatheFrequency)));
    }

    void SetScale(float scale) => authorizationTornado.Transform.LocalScale = new Vector3(scale, scale, 1);

    /// <summary>Cancels a hide in progress; its callbacks are called with true (still shown).</summary>
    void ShowScreen(Action<bool>? action)
    {
        var cancelled = hideCallbacks;
        (hideCallbacks, isPortalOpen) = (null, false);
        Scene.Tweens.Stop(this);
        panels.StopTweens();
        authorizationTornado.Active = authorizationBackground.Hidden = false;
        panels.Opacity = 1;
        base.SetGOActive(true, action);
        if (greetingSet) OpenPortal();
        cancelled?.Invoke(true);
    }

    void OpenPortal()
    {
        if (isPortalOpen) return;
        isPortalOpen = authorizationTornado.Active = true;
        SetScale(size = 0);
        AnimateScale(1, maximizeDuration);
    }

    void CoverScreen(Action<bool> action)
    {
        (hideCallbacks, isPortalOpen) = (action, false);
        panels.FadeTo(0, maximizeDuration / 2);
        AnimateScale(maximumTornadoScale, maximizeDuration, RevealNextScreen);
    }

    void RevealNextScreen()
    {
        authorizationBackground.Hidden = true;
        AnimateScale(minimumTornadoScale, minimizeDuration, () =>
        {
            authorizationTornado.Active = false;
            base.SetGOActive(false, null);
        });
        var waiting = hideCallbacks;
        hideCallbacks = null;
        waiting?.Invoke(false); // last, because a callback may show this screen again
    }

    /// <summary>Animates the portal's scale: with ease-in when growing, linearly when shrinking.</summary>
    void AnimateScale(float end, float seconds, Action? done = null)
    {
        var start = size;
        Scene.Tweens.Stop(this);
        Scene.Tweens.Run(this, seconds, progress => size = float.Lerp(start, end, end > start ? progress * progress : progress), done);
    }
}
