namespace Game;

/// <summary>Tells about the running season. Has one panel for each of its phases.</summary>
public sealed class XMASWindow() : EventWindow<SeasonedManagerEvents>(
    (season, open) => season.OpenXMASWindow += open, (season, close) => season.CloseXMASWindow += close)
{
    (SeasonedEventPhase Phase, DateTime Start, long SecondsLeft) current;

    public required WindowElement helpPanel { get; init; }

    static SeasonedManagerEvents Season => Events<SeasonedManagerEvents>();

    protected override void Created()
    {
        base.Created();
        Season.SeasonedEventButtonPressed += () => Season.OpenXMASWindow?.Invoke();
        Season.SeasonedEventPhaseStarted += OnSeasonedEventPhaseStarted;
        Season.SeasonedEventActive += (on, _) =>
        {
            if (!on) Season.CloseXMASWindow?.Invoke();
        };
        Season.SwitchHelpPanel += show =>
        {
            if (!element.IsVisible) return;
            if (show) helpPanel.Show();
            else helpPanel.Hide();
        };
    }

    protected override void Open()
    {
        if (element.IsVisible) return;
        helpPanel.Hide(instant: true);
        base.Open();
        ShowPhase();
    }

    void OnSeasonedEventPhaseStarted(string eventCode, SeasonedEventPhase phase, DateTime start, long secondsLeft)
    {
        if (phase == SeasonedEventPhase.None) Season.CloseXMASWindow?.Invoke();
        else if (phase != current.Phase)
        {
            current = (phase, start, secondsLeft);
            if (element.IsVisible) ShowPhase();
        }
    }

    void ShowPhase() => Season.SetPhasePanel?.Invoke(current.Phase, current.Start, current.SecondsLeft);
}

/// <summary>The part of the season's window that is shown during one phase.</summary>
public abstract class AbstractPhasePanel(SeasonedEventPhase phase) : GameComponent
{
    public required WindowElement panel { get; init; }

    /// <summary>What the window says during the phase.</summary>
    public required SceneObject phaseText { get; init; }

    protected override void Created() => Events<SeasonedManagerEvents>().SetPhasePanel += OnSetPhasePanel;

    /// <summary>For panels that show more than their <see cref="EventPhaseTimer"/>.</summary>
    protected virtual void Setup(DateTime start, long secondsLeft) { }

    void OnSetPhasePanel(SeasonedEventPhase current, DateTime start, long secondsLeft)
    {
        phaseText.Active = current == phase;
        if (current == phase)
        {
            panel.Show(instant: true);
            Setup(start, secondsLeft);
        }
        else panel.Hide(instant: true);
    }
}

public sealed class AnnouncePhasePanel() : AbstractPhasePanel(SeasonedEventPhase.Announce);

public sealed class ActivePhasePanel() : AbstractPhasePanel(SeasonedEventPhase.Active);

public sealed class PassivePhasePanel() : AbstractPhasePanel(SeasonedEventPhase.Passive);

/// <summary>Marks the help in front of the season's window.</summary>
public sealed class HelpMessagePanel : GameComponent;

public sealed class XMASWindowCloseButton() : EventButton<SeasonedManagerEvents>(season => season.CloseXMASWindow?.Invoke());

public sealed class HelpButton() : EventButton<SeasonedManagerEvents>(season => season.SwitchHelpPanel?.Invoke(true));

public sealed class HelpMessagePanelCloseButton() : EventButton<SeasonedManagerEvents>(season => season.SwitchHelpPanel?.Invoke(false));

/// <summary>Leads from the season's window to the shop.</summary>
public sealed class SeasonedShopButton() : EventButton<SeasonedManagerEvents>(season =>
{
    season.OpenSeasonedShopWindow?.Invoke();
    season.CloseXMASWindow?.Invoke();
});
