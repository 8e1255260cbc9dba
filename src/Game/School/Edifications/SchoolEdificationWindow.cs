namespace Game;

/// <summary>Sells the daily offering, counts down to the next one, and shows what the last days have brought.</summary>
public sealed class SchoolEdificationWindow : GameComponent
{
    UserGloryHistory[] history = [];

    /// <summary>On the real-time clock: when the server said how long the player has to wait.</summary>
    double? start;

    public required WindowElement availableEdificationSection { get; init; }
    public required WindowElement unavailableEdificationSection { get; init; }
    public required EdificationsScrollView edificationsScrollView { get; init; }
    public required EdificationsTimer edificationsTimer { get; init; }

    /// <summary>The last one stands for today, the one before it for yesterday, and so on.</summary>
    public required GloryPerDay[] gloryPerDayArray { get; init; }
    public required Text fullGlory { get; init; }

    WindowElement window => field ??= Owner.Get<WindowElement>();

    protected override void Created()
    {
        Events<SchoolEvents>().OpenSchoolEdificationsWindow += OnOpenSchoolEdificationsWindow;
        Events<SchoolEvents>().CloseSchoolEdificationWindow += OnCloseSchoolEdificationWindow;
        Events<SchoolEvents>().AcceptEdificationButtonPressed += OnAcceptEdificationButtonPressed;
        Events<SchoolEvents>().SchoolMember += (isMember, _) =>
        {
            if (!isMember) OnCloseSchoolEdificationWindow(); // whoever is in no school can offer it nothing
        };
        LocalHub.EvtOnEdificationsAvailable += OnEdificationsAvailable;
        LocalHub.EvtOnEdificationsAvailableAfter += _ => start = Scene.Clock.RealTime;
        LocalHub.EvtOnEdificationAccepted += (_, _) => Events<GlobalUIEvents>().ShowMessage(Terms.UI.SchoolEdificationWindow_Accepted);
        LocalHub.EvtOnUserGloryHistoryChanged += changed =>
        {
            history = changed;
            ShowGlory();
        };
    }

    void OnOpenSchoolEdificationsWindow(bool edificationsAvailable, long availableAfter)
    {
        edificationsScrollView.edificationsAvailable = edificationsAvailable;
        if (!window.IsVisible)
        {
            Owner.SiblingIndex = int.MaxValue;
            window.Show();
            Setup(reset: false);
            SwitchSections(edificationsAvailable);
        }
        if (edificationsAvailable) edificationsTimer.StopTimer();
        else edificationsTimer.StartTimer(start ??= Scene.Clock.RealTime, availableAfter);
    }

    void OnCloseSchoolEdificationWindow()
    {
        if (!window.IsVisible) return;
        Setup(reset: true);
        window.Hide();
    }

    void OnEdificationsAvailable()
    {
        start = null;
        if (!window.IsVisible) return;
        edificationsScrollView.edificationsAvailable = true;
        Setup(reset: false);
        edificationsTimer.StopTimer();
        SwitchSections(available: true);
    }

    void Setup(bool reset)
    {
        if (reset)
        {
            edificationsScrollView.Setup(null);
            return;
        }
        edificationsScrollView.SetupAsync().Forget("Showing the offerings");
        ShowGlory(); // the tiles may still be those of yesterday
    }

    void SwitchSections(bool available)
    {
        var (shown, hidden) = available
            ? (availableEdificationSection, unavailableEdificationSection)
            : (unavailableEdificationSection, availableEdificationSection);
        hidden.Hide();
        shown.Show();
    }

    static void OnAcceptEdificationButtonPressed(UserEdification edification)
    {
        if (edification.Price.IsEmpty()) Accept();
        else Events<GlobalUIEvents>().Ask(Terms.UI.SchoolEdificationWindow_ConfirmAccept.With(edification.Price.ControlFormat()), Accept);

        void Accept()
        {
            Events<SchoolEvents>().CloseSchoolEdificationWindow?.Invoke();
            BusyServerCall.GetAsync(LocalHub.AcceptEdification(edification.Kind)).Forget("Making an offering");
        }
    }

    void ShowGlory()
    {
        var today = Scene.Clock.Now.Date;
        var gains = history.ToLookup(gain => gain.GloryGainTimestampUTC.ToLocalTime().Date);
        var total = 0ul;
        for (var i = 0; i < gloryPerDayArray.Length; i++)
        {
            var day = today.AddDays(i + 1 - gloryPerDayArray.Length);
            var gained = gains[day].Aggregate(0ul, (sum, gain) => sum + gain.GloryGain);
            var last = gains[day].Select(gain => gain.GloryGainTimestampUTC.ToLocalTime()).DefaultIfEmpty(day).Max();
            gloryPerDayArray[i].Setup(last, gained, gains.Contains(day));
            total += gained;
        }
        fullGlory.Content = total.Grouped();
    }
}

public sealed class CloseSchoolEdificationWindowButton()
    : EventButton<SchoolEvents>(school => school.CloseSchoolEdificationWindow?.Invoke());

/// <summary>Counts down to the next offering.</summary>
public sealed class EdificationsTimer : GameComponent
{
    public required Countdown timerText { get; init; }

    public long CurrentSecondsLeft => timerText.SecondsLeft;

    /// <param name="start">The time on the real-time clock from which the seconds count.</param>
    public void StartTimer(double start, long secondsLeft) => timerText.Set(start + secondsLeft - Scene.Clock.RealTime);

    public void StopTimer() => timerText.Clear();
}
