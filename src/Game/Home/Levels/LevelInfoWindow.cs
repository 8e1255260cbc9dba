namespace Game;

/// <summary>Shows what advancing from a given level to the next unlocks.</summary>
public sealed class LevelInfoWindow()
    : EventWindow<LevelInfoWindowEvents, uint>((levels, open) => levels.OpenWindow += open, (levels, close) => levels.CloseWindow += close)
{
    public required WindowElement generalPanel { get; init; }
    public required WindowElement maxLevelPanel { get; init; }
    public required Text levelNumber { get; init; }
    public required Text maxLevelNumber { get; init; }
    public required Text title { get; init; }
    public required CapabilityScrollView capabilityScrollView { get; init; }

    static byte MaxLevel => Service<ConfigurationManager>().Get<ReleaseFeatures>().maxGameLevel;

    protected override void Created()
    {
        base.Created();
        Events<TestButtonEvents>().TestNextLevelTransition += Open;
    }

    protected override void Open(uint level)
    {
        if (level == 0) return;
        base.Open(level);
        Setup(level);
        capabilityScrollView.AnimateIn();
    }

    public void Setup(uint level)
    {
        if (level < MaxLevel) OpenGeneralPanel(level);
        else OpenMaxLevelPanel();
    }

    public void OpenGeneralPanel(uint level)
    {
        maxLevelPanel.Hide(instant: true);
        generalPanel.Show(instant: true);
        title.Content = Terms.UI.LevelInfoWindow_Title.With(level + 1);
        levelNumber.Content = $"{level + 1}";
        var entry = Service<UniversalSOProvider>().Get<LevelCapabilitySettings>().levelCapabilities.FirstOrDefault(entry => entry.level == level);
        if (entry is null) ClearInfoWindow();
        else capabilityScrollView.Setup([.. entry.ids.Select(id => new LevelCapability(level, id))]);
    }

    public void OpenMaxLevelPanel()
    {
        maxLevelNumber.Content = $"{MaxLevel}";
        generalPanel.Hide(instant: true);
        maxLevelPanel.Show(instant: true);
    }

    public void ClearInfoWindow() => capabilityScrollView.Setup([]);
}
