namespace Game;

/// <summary>Fades an overlay in before a screen switch and out after it.</summary>
public sealed class InterscreenController : GameComponent
{
    public required WindowElement uiElement { get; init; }
    public required Backdrop background { get; init; }

    /// <summary>The picture on the overlay; fades together with the background.</summary>
    public required SceneObject picture { get; init; }
    public float duration { get; init; } = 0.25f;

    protected override void Created()
    {
        SetTransparency(0);
        Events<InterscreenEvents>().ShowInterscreen += OnShowInterscreen;
        Events<InterscreenEvents>().HideInterscreen += OnHideInterscreen;
    }

    void OnShowInterscreen(bool requiresInterscreen, Action? action) => Cover(true, requiresInterscreen, action);

    void OnHideInterscreen(bool requiresInterscreen, Action? action) => Cover(false, requiresInterscreen, action);

    /// <summary>Cancels a fade that is still running; that fade's callback is never called.</summary>
    void Cover(bool on, bool requiresInterscreen, Action? action)
    {
        StopRoutines();
        if (requiresInterscreen)
        {
            StartRoutine(FadeInterscreen(on, action));
            return;
        }
        if (!on) Uncover(); // a cancelled fade may have left the overlay partly visible
        Finish(action);
    }

    IEnumerator<Wait> FadeInterscreen(bool on, Action? action)
    {
        var (alpha, end) = (picture.Opacity, on ? 1f : 0f);
        var change = end - alpha;
        if (on) SetVisibility(true);
        for (var elapsed = 0f; elapsed < duration;)
        {
            yield return Wait.Frame;
            elapsed += Scene.Clock.Delta;
            SetTransparency(alpha += change * Scene.Clock.Delta / duration);
        }
        if (on) SetTransparency(1);
        else Uncover();
        Finish(action);
    }

    void Uncover()
    {
        SetTransparency(0);
        SetVisibility(false);
    }

    void SetVisibility(bool on)
    {
        if (on) uiElement.Show(instant: true);
        else uiElement.Hide(instant: true);
    }

    void SetTransparency(float value)
    {
        picture.Opacity = Math.Clamp(value, 0, 1);
        background.Color = background.Color.WithAlpha((byte)(picture.Opacity * 255));
    }

    static void Finish(Action? action)
    {
        try { action?.Invoke(); }
        catch (Exception fault) { Debug.LogError(typeof(InterscreenController), $"Error: {fault}, {fault.StackTrace}", nameof(FadeInterscreen)); }
    }
}
