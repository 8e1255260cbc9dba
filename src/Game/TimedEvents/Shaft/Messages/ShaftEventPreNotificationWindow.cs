using System.Globalization;

namespace Game;

/// <summary>
/// Announces the shaft, once per login at most, and only in the home room when nothing else is open: the player may be in the middle of
/// something. The player can turn it off for the rest of the day.
/// </summary>
public sealed class ShaftEventPreNotificationWindow : GameComponent
{
    /// <summary>The preferences key of the player and the event.</summary>
    string _key = "";

    /// <summary>What lies under the key while the window is turned off for today.</summary>
    string _value = "";
    bool _banStatus;
    bool _firstShowingInCurrentSession = true;
    bool isDue;

    public required BanStatusToggle banStatusToggle { get; init; }

    WindowElement window => field ??= Owner.Get<WindowElement>();

    static Preferences Store => Service<Preferences>();

    protected override void Created()
    {
        LocalHub.EvtOnShaftEventTimerSet += CheckWindowOpening;
        LocalHub.EvtOnShaftEventInvitationOnce += (_, _, _) =>
        {
            isDue = false;
            window.Hide(); // what it announces has begun
        };
        var shaft = Events<ShaftEventInterfaceEvents>();
        shaft.OpenShaftEventPreNotificationWindow += CheckWindowOpening;
        shaft.CloseShaftEventPreNotificationWindow += CloseWindow;
        shaft.ChangeBanStatus += on => _banStatus = on;
        Events<SystemEvents>().AccountDataUnavailable += () =>
        {
            (_firstShowingInCurrentSession, isDue) = (true, false);
            banStatusToggle.SwitchOff();
            window.Hide();
        };
        News.ShowAtHome(() => isDue, OpenWindow);
    }

    public void BanShowingWindowToday()
    {
        Store.SetString(_key, _value);
        Store.Save();
    }

    void CheckWindowOpening(long eventId, long readyAfter)
    {
        if (Account is not { } account) return;
        _key = $"accountID - {account.Id}, eventID - {eventId}";
        _value = string.Create(CultureInfo.CurrentCulture, $"showDate - {Scene.Clock.Now.Date}, showMore - {false}");
        isDue = Store.GetString(_key) != _value && _firstShowingInCurrentSession;
    }

    void OpenWindow()
    {
        isDue = _firstShowingInCurrentSession = false;
        Owner.SiblingIndex = int.MaxValue;
        window.Show();
    }

    void CloseWindow()
    {
        if (!window.IsVisible) return;
        if (_banStatus)
        {
            BanShowingWindowToday();
            banStatusToggle.SwitchOff();
        }
        window.Hide();
    }
}

/// <summary>The checkbox that turns the announcement off for today.</summary>
public sealed class BanStatusToggle : GameComponent
{
    Toggle thisToggle => field ??= Owner.Get<Toggle>();

    public void SwitchOff() => thisToggle.Set(false);

    protected override void Created() =>
        thisToggle.Changed.AddListener(isOn => Events<ShaftEventInterfaceEvents>().ChangeBanStatus?.Invoke(isOn));
}

public sealed class ShaftEventPreNotificationWindowCloseButton()
    : EventButton<ShaftEventInterfaceEvents>(shaft => shaft.CloseShaftEventPreNotificationWindow?.Invoke());
