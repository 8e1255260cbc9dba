namespace Game;

/// <summary>Tells that the red envelopes have ended, as soon as the player is at home.</summary>
public sealed class LixiFinishedWindow() : EventWindow<LixiEvents>(
    (lixi, open) => lixi.OpenLixiFinishedWindow += open, (lixi, close) => lixi.CloseLixiFinishedWindow += close)
{
    bool lixiEventActive;
    bool isDue;

    static LixiEvents Lixi => Events<LixiEvents>();

    protected override void Created()
    {
        base.Created();
        Lixi.LixiEventActive += OnLixiEventActive;
        Lixi.LixiFinisedWIndowOkButtonPressed += OnLixiFinisedWIndowOkButtonPressed;
        Events<SystemEvents>().AccountDataUnavailable += OnAccountDataUnavailable;
        News.ShowAtHome(() => isDue, SayGoodbye);
    }

    /// <param name="on">Also true at a login during the announcement, when there is nothing yet that could end.</param>
    public void OnLixiEventActive(bool on, SeasonedEventPhase phase)
    {
        isDue = !on && (isDue || lixiEventActive);
        lixiEventActive = on && phase != SeasonedEventPhase.Announce;
    }

    public void OnAccountDataUnavailable()
    {
        (lixiEventActive, isDue) = (false, false);
        Lixi.CloseLixiFinishedWindow?.Invoke();
    }

    public void OnOpenLixiFinishedWindow() => Open();

    public void OnCloseLixiFinishedWindow() => Close();

    public void OnLixiFinisedWIndowOkButtonPressed() => Lixi.CloseLixiFinishedWindow?.Invoke();

    void SayGoodbye()
    {
        isDue = false;
        Lixi.OpenLixiFinishedWindow?.Invoke();
    }
}

public sealed class LixiFinishedWindowOkButton() : EventButton<LixiEvents>(lixi => lixi.LixiFinisedWIndowOkButtonPressed?.Invoke());
