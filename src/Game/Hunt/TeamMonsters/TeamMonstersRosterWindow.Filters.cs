namespace Game;

// The filters by place, hit points and owner. They survive closing the window.
public sealed partial class TeamMonstersRosterWindow
{
    /// <summary>A game level, or 0 for all.</summary>
    byte currentLocation;

    /// <summary>A part of the owner's name, or empty for all.</summary>
    string currentOwner = "";

    /// <summary>An index in <see cref="MonsterHuntSettings.monsterHPRanges"/>, or -1 for all.</summary>
    int currentHealthId = -1;

    public required WindowElement locationSearchPanel { get; init; }
    public required LocationSearchInfo locationSearchInfo { get; init; }
    public required LocationSearchScrollView locationSearchScrollView { get; init; }
    public required WindowElement healthSearchPanel { get; init; }
    public required HealthSearchInfo healthSearchInfo { get; init; }
    public required HealthSearchScrollView healthSearchScrollView { get; init; }
    public required InputField ownerSearchInputField { get; init; }

    public void OnOwnerNameValueChange(string value)
    {
        currentOwner = value;
        RefreshRoster();
    }

    void SubscribeToFilters()
    {
        Team.LocationSearchButtonPressed += () => Open(locationSearchPanel, () => locationSearchScrollView.Setup(Monsters, currentLocation));
        Team.HealthSearchButtonPressed += () => Open(healthSearchPanel, () => healthSearchScrollView.Setup(Monsters, currentHealthId));
        Team.MonsterLocationSelected += location => Filter(() => currentLocation = location);
        Team.MonsterHPRangeSelected += range => Filter(() => currentHealthId = range);
        ownerSearchInputField.Changed.AddListener(OnOwnerNameValueChange);
    }

    void Open(WindowElement panel, Action fill)
    {
        HideFilterPanels();
        panel.Show();
        fill();
    }

    void Filter(Action choose)
    {
        HideFilterPanels();
        choose();
        RefreshRoster();
    }

    void HideFilterPanels()
    {
        locationSearchPanel.Hide();
        healthSearchPanel.Hide();
    }

    void ShowFilters()
    {
        locationSearchInfo.Setup(currentLocation);
        healthSearchInfo.Setup(currentHealthId);
        if (ownerSearchInputField.Content != currentOwner) ownerSearchInputField.SetQuietly(currentOwner); // leaves the caret of somebody typing
    }
}
