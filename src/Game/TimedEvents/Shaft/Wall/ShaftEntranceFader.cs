namespace Game;

/// <summary>The dark entrance, which hides the shaft until the wall is gone.</summary>
public sealed class ShaftEntranceFader : GameComponent
{
    public required Image spriteRenderer { get; init; }

    /// <summary>The ground, stones and beams around the entrance. They stand in front of the wall, and fade as well.</summary>
    public required Image mouth { get; init; }

    /// <summary>Ends a fade; the entrance is then dark, or not to be seen.</summary>
    public void Setup(bool on)
    {
        StopRoutines();
        SetTransparency(on ? 1 : 0);
    }

    public void FadeOut() => StartRoutine(Fade());

    public void SetTransparency(float alpha)
    {
        spriteRenderer.Alpha = mouth.Alpha = alpha;
        spriteRenderer.Visible = mouth.Visible = alpha > 0;
    }

    IEnumerator<Wait> Fade()
    {
        var duration = Service<UniversalSOProvider>().Get<CrashwallSettings>().fadeoutTime;
        for (var time = 0f; time < duration; time += Scene.Clock.Delta)
        {
            SetTransparency(1 - time / duration);
            yield return Wait.Frame;
        }
        SetTransparency(0);
    }
}
