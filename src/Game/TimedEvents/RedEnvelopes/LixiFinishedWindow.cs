namespace Game;

/// <summary>Says goodbye when the red envelopes have ended, as soon as the player is at home.</summary>
public sealed class LixiFinishedWindow() : EventWindow<LixiEvents>(
    (lixi, open) => lixi.OpenLixiFinishedWindow += open, (lixi, close) => lixi.CloseLixiFinishedWindow += close)
{
    bool lixiEventActive;
    bool isDue;
    bool isAtHome;

    static LixiEvents Lixi => Events<LixiEvents>();

    protected override void Created()
    {
        base.Created();
        Events<GameContextEvents>().GameContextActivated += (name, _) =>
        {
            isAtHome = name == nameof(HomeRoomGameContext);
            OpenIfDue();
        };
        Lixi.LixiEventActive += (on, _) => OnLixiEventActive(on);
        Lixi.LixiFinisedWIndowOkButtonPressed += () => Lixi.CloseLixiFinishedWindow?.Invoke();
        Events<SystemEvents>().AccountDataUnavailable += () =>
        {
            (lixiEventActive, isDue) = (false, false);
            Lixi.CloseLixiFinishedWindow?.Invoke();
        };
    }

    void OnLixiEventActive(bool on)
    {
        isDue = !on && (isDue || lixiEventActive);
        lixiEventActive = on;
        OpenIfDue();
    }

    void OpenIfDue()
    {
        if (!isDue || !isAtHome) return;
        isDue = false;
        Lixi.OpenLixiFinishedWindow?.Invoke();
    }
}

public sealed class LixiFinishedWindowOkButton() : EventButton<LixiEvents>(lixi => lixi.LixiFinisedWIndowOkButtonPressed?.Invoke());
