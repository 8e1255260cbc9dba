/*
 * Decides which tabs of the school screen the player gets, and fills the pages behind them.
 * Activating the school context runs Setup, which notes the state it fills for, sets the title,
 * shows the tabs from TabsOfPlayer and fills the panels. Each panel switch comes back through
 * WindowPanelSwitched, which keeps the remembered tab current. Handlers that refill the screen do
 * so only while contextActivated is set, since a closed screen is filled anew when it is next
 * activated.
 */
namespace Game;

/// <summary>Offers the tabs that fit the player: finding a school, the own school, and the ratings.</summary>
public sealed partial class SchoolScreen : GameComponent
{
    /// <summary>
    /// Taken from one of the screen's own tabs, and used to tell its panel switches from those of
    /// other windows.
    /// </summary>
    static readonly string currentPanelCategory = PanelSwitching.PanelOf(Terms.Screens.SchoolScreen_MySchoolTab).Category;

    /// <summary>The tab chosen last, to which the player returns; null for the first of those shown.</summary>
    string? currentPanelName;
    /// <summary>
    /// Updated on every context change, so it turns false as soon as another context is activated.
    /// </summary>
    bool contextActivated;
    /// <summary>
    /// Returned by Provider.Follow in Created, and called after the Setup of each activation.
    /// </summary>
    Action? lookAgain;

    /// <summary>What the open screen was last filled for.</summary>
    (bool Available, long SchoolId) shownState;

    public required SceneObject titleSchool { get; init; }
    public required SceneObject titleRating { get; init; }

    public required PanelSwitchButton emptySchoolTabButton { get; init; }
    public required PanelSwitchButton newSchoolTabButton { get; init; }
    public required PanelSwitchButton mySchoolTabButton { get; init; }

    /// <summary>The master's tab for the members' ranks. Other members see the same page under <see cref="schoolMemberRatingTabButton"/>.</summary>
    public required PanelSwitchButton memberRankTabButton { get; init; }
    public required PanelSwitchButton schoolMemberRatingTabButton { get; init; }
    public required PanelSwitchButton schoolRatingTabButton { get; init; }
    public required PanelSwitchButton globalRatingTabButton { get; init; }

    public required NewSchoolPanel newSchoolPanel { get; init; }
    public required MySchoolPanel mySchoolPanel { get; init; }
    public required SchoolMemberRankPanel schoolMemberRankPanel { get; init; }
    public required SchoolRatingPanel schoolRatingPanel { get; init; }
    public required RatingScreen globalRatingScreen { get; init; }

    /// <summary>
    /// Built on first use, because the required properties are set only after construction.
    /// SetupTabButtons shows and hides just the tabs listed here, so a new tab must be added.
    /// </summary>
    PanelSwitchButton[] Tabs => field ??=
    [
        emptySchoolTabButton, newSchoolTabButton, mySchoolTabButton, memberRankTabButton, schoolMemberRatingTabButton, schoolRatingTabButton,
        globalRatingTabButton
    ];

    static SchoolEvents SchoolEvents => Events<SchoolEvents>();
    static HomeSchoolAccountProvider Provider => Service<HomeSchoolAccountProvider>();
    static UserSchool School => Provider.School.school;
    /// <summary>
    /// A missing account counts as school 0, the same as an account without a school.
    /// </summary>
    static (bool Available, long SchoolId) State => (Provider.School.available, Account?.SchoolId ?? 0);

    public void Setup()
    {
        shownState = State;
        SetupTitle();
        SetupTabButtons();
        SetupPanels();
    }

    public void SetupTitle() => (titleSchool.Active, titleRating.Active) = (Provider.School.available, !Provider.School.available);

    /// <summary>Shows the tabs that fit the player, and opens the one chosen last, if it is still among them, or the first.</summary>
    public void SetupTabButtons()
    {
        // Never empty, so shown[0] below always exists.
        var shown = TabsOfPlayer();
        foreach (var tab in Tabs) tab.Owner.Active = shown.Contains(tab);
        // Without a school only the global rating is returned to. A player who last looked at the
        // school ratings then starts at the first tab, while one who last looked at the global
        // rating finds it open again.
        var remembered = Account is { SchoolId: > 0 } ? shown : [globalRatingTabButton];
        (remembered.FirstOrDefault(tab => NameOf(tab) == currentPanelName) ?? shown[0]).SwitchPanel();
    }

    /// <summary>Fills all pages, not only the open one.</summary>
    public void SetupPanels()
    {
        lastSchoolName = School.Name;
        SchoolEvents.CloseSettingsWindow?.Invoke();
        newSchoolPanel.Setup(reset: false);
        mySchoolPanel.Setup();
        schoolMemberRankPanel.Setup();
        schoolRatingPanel.Setup();
        globalRatingScreen.Setup();
    }

    /// <summary>Starts at the first tab, after the player has founded, joined or lost a school.</summary>
    public void SetUserSchool()
    {
        currentPanelName = null;
        Setup();
    }

    protected override void Created()
    {
        Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
        Events<SystemEvents>().AccountDataUnavailable += () => currentPanelName = null;
        Events<RoomEvents>().WindowPanelSwitched += OnWindowPanelSwitched;
        SchoolEvents.SchoolBecameAvailable += _ => OnSchoolBecameAvailable();
        SchoolEvents.SchoolCreated += OnSchoolCreated;
        SchoolEvents.CreateSchoolButtonPressed += () => Open(newSchoolTabButton, instead: schoolRatingTabButton);
        SchoolEvents.BrowseSchoolsButtonPressed += () => Open(schoolRatingTabButton, instead: newSchoolTabButton);
        SubscribeToActions();
        SubscribeToChanges();
        // Refills only the pages about the own school and its members; the tabs and the rating
        // pages stay as they are.
        lookAgain = Provider.Follow(() => contextActivated, () =>
        {
            mySchoolPanel.Setup();
            schoolMemberRankPanel.ShowMembers();
        });
    }

    /// <summary>
    /// The order matters: the first tab is the one opened when none is remembered.
    /// </summary>
    PanelSwitchButton[] TabsOfPlayer()
    {
        if (!Provider.School.available || Account is not { } account) return [globalRatingTabButton];
        // Equal school and account ids mark the school's master. Account 7 in school 7 gets
        // memberRankTabButton, while account 9 in school 7 gets schoolMemberRatingTabButton.
        if (account.SchoolId > 0)
            return
            [
                mySchoolTabButton, account.SchoolId == account.Id ? memberRankTabButton : schoolMemberRatingTabButton, schoolRatingTabButton,
                globalRatingTabButton
            ];
        // Former members get the school ratings at once; others see that tab only after pressing
        // the browse button.
        var isExperienced = Provider.HasBeenSchoolMemberBefore();
        Debug.Log(this, $"HasBeenSchoolMemberBefore({account.Id})={isExperienced}", nameof(SetupTabButtons));
        return isExperienced ? [emptySchoolTabButton, schoolRatingTabButton, globalRatingTabButton] : [emptySchoolTabButton, globalRatingTabButton];
    }

    void OnGameContextActivated(string name, long arg)
    {
        contextActivated = name == nameof(SchoolGameContext);
        if (!contextActivated) return;
        // Cleared before Setup, which fills the rating page.
        schoolRatingPanel.ClearSearch();
        Setup();
        lookAgain?.Invoke();
    }

    /// <summary>Also heard after each reconnection, during which the player may have lost the school that is still shown.</summary>
    void OnSchoolBecameAvailable()
    {
        // Forgotten even while the screen is closed, so that the next opening starts at the first
        // tab.
        currentPanelName = null;
        // Comparing the states spares the open page a refill when nothing has changed. Filled for
        // (true, 42) and still (true, 42), it is left alone; with (true, 0) it is set up again.
        if (contextActivated && shownState != State) Setup();
    }

    void OnSchoolCreated()
    {
        // The new master is congratulated even when the school screen is not open.
        if (School.MasterUserId == Account?.Id)
            Events<GlobalUIEvents>().ShowMessage(Terms.UI.SchoolScreen_YouBecomeMaster.With(Term.Plain(School.Name)));
        if (!contextActivated) return;
        // A player without a school keeps the open tab and only gets the ratings refilled.
        if (Account is { SchoolId: > 0 }) SetUserSchool();
        else schoolRatingPanel.Setup();
    }

    void OnWindowPanelSwitched(string category, string name)
    {
        // Switches in other windows arrive here too and must not overwrite the remembered tab.
        if (category == currentPanelCategory) currentPanelName = name;
    }

    /// <summary>
    /// Swaps one tab for the other and opens it. TabsOfPlayer never lists newSchoolTabButton, so
    /// that tab stays visible only until the next SetupTabButtons hides it again.
    /// </summary>
    static void Open(PanelSwitchButton tab, PanelSwitchButton instead)
    {
        (tab.Owner.Active, instead.Owner.Active) = (true, false);
        tab.SwitchPanel();
    }

    /// <summary>
    /// Yields the same kind of name that WindowPanelSwitched reports, so the two can be compared.
    /// </summary>
    static string NameOf(PanelSwitchButton tab) => PanelSwitching.PanelOf(tab.Caption).Name;
}

public sealed class CreateSchoolButton() : EventButton<SchoolEvents>(school => school.CreateSchoolButtonPressed?.Invoke());

public sealed class BrowseSchoolButton() : EventButton<SchoolEvents>(school => school.BrowseSchoolsButtonPressed?.Invoke());
