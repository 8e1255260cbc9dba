namespace Game;

/// <summary>
/// Controls the loading overlay, which appears after a delay and hides itself after a timeout. Requests are not counted: the first "off" hides
/// the overlay.
/// </summary>
public sealed class BusyScreenController : GameComponent
{
    bool started;

    public required WindowElement window { get; init; }
    public required ClipPlayer Ouroboros { get; init; }
    public required ClipPlayer Triskelion { get; init; }

    protected override void Created() => Events<BusyScreenEvents>().Busy += OnBusy;

    void OnBusy(bool on, string? name, float timeout, bool skipInitialDelay)
    {
        if (on == started) return;
        if (on)
        {
            started = true;
            StartRoutine(DelayAndShow(timeout, skipInitialDelay));
        }
        else
        {
            StopRoutines();
            Hide();
        }
    }

    IEnumerator<Wait> DelayAndShow(float timeout, bool skipInitialDelay)
    {
        var settings = Configuration.Get<NetworkSettings>();
        if (!skipInitialDelay) yield return Wait.Seconds(settings.PingInterval);
        window.Show();
        Ouroboros.Play();
        Triskelion.Play();
        yield return Wait.Seconds(timeout == 0 ? settings.WaitBeforeReconnect : timeout);
        Hide();
    }

    void Hide()
    {
        window.Hide();
        Ouroboros.Stop();
        Triskelion.Stop();
        started = false;
    }
}
