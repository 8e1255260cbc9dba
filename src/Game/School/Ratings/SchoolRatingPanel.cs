namespace Game;

/// <summary>Lists all schools. A player without one can join the selected school, or apply to it.</summary>
public sealed class SchoolRatingPanel : GameComponent
{
    /// <summary>All schools; null until the server has answered.</summary>
    UserSchool[]? schools;

    UserSchool? currentSchool;

    public required InputField schoolNameSearchField { get; init; }
    public required SchoolScrollView schoolScrollView { get; init; }
    public required SchoolInfo schoolInfo { get; init; }

    /// <summary>For schools that everybody may enter at once; <see cref="applyButton"/> for all others.</summary>
    public required JoinSchoolButtonActivator joinButton { get; init; }
    public required JoinSchoolButtonActivator applyButton { get; init; }

    /// <summary>Seconds for which the refresh button stays off after a refresh.</summary>
    public float refreshTimeout { get; init; } = 5;

    static SchoolEvents SchoolEvents => Events<SchoolEvents>();

    /// <summary>Asks the server for the schools. What the player has typed into the search stays.</summary>
    public void Setup() => SetupAsync().Forget("Listing the schools");

    public void ClearSearch() => schoolNameSearchField.SetQuietly("");

    public void Show(UserSchool[] all)
    {
        schools = all;
        schoolScrollView.Setup(schoolNameSearchField.Content, all);
    }

    protected override void Created()
    {
        SchoolEvents.SchoolSelected += SetSchoolInfo;
        SchoolEvents.RefreshSchoolRating += ClearSearch;
        SchoolEvents.RefreshSchoolRating += Setup;
        SchoolEvents.SearchSchoolButtonPressed += () => SearchAsync().Forget("Searching a school");
        SchoolEvents.JoinSchoolButtonPressed += OnJoinSchoolButtonPressed;
        SchoolEvents.ApplicationAdded += _ => SetJoinButton();
        SchoolEvents.ApplicationRemoved += _ => SetJoinButton();
        SchoolEvents.ApplicationsUpdated += SetJoinButton;
        Events<SystemEvents>().AccountDataAvailable += _ => Locked<RefreshSchoolRatingButtonActivator>.Set(isActive: true);
        LiveUpdates.Follow("Looking at the schools again", () => Owner.IsShown, () => schools, async () => await LocalHub.GetSchoolList(), all =>
        {
            schools = all;
            schoolScrollView.Refresh(all);
        });
        LocalHub.EvtOnApplicantBelowRequirements += () => Events<GlobalUIEvents>().ShowMessage(Terms.UI.SchoolScreen_ApplicantBelowRequirements);
    }

    async Task SetupAsync()
    {
        if (Account is null) return;
        Locked<RefreshSchoolRatingButtonActivator>.Set(isActive: false);
        await SearchAsync();
        StopRoutines();
        StartRoutine(Locked<RefreshSchoolRatingButtonActivator>.UnlockAfter(refreshTimeout));
    }

    /// <summary>Asks the server, because somebody may just have founded the school. Without an answer the known schools stay.</summary>
    async Task SearchAsync()
    {
        if ((await BusyServerCall.GetAsync(LocalHub.GetSchoolList()) ?? schools) is { } known) Show(known);
    }

    void SetSchoolInfo(UserSchool? school)
    {
        currentSchool = school;
        schoolInfo.Owner.Active = school is not null;
        if (school is not null) schoolInfo.Setup(school);
        SetJoinButton();
    }

    /// <summary>Shows one of the two buttons to players without a school, disabled while an answer from that school is pending.</summary>
    void SetJoinButton()
    {
        var isFree = Account is not { SchoolId: > 0 };
        var isOpen = currentSchool is { AutoApprove: true };
        (joinButton.Owner.Active, applyButton.Owner.Active) = (isFree && isOpen, isFree && !isOpen);
        joinButton.SetDefaultInteractivity(isOpen && !HasAppliedTo(currentSchool));
        applyButton.SetDefaultInteractivity(currentSchool is not null && !isOpen && !HasAppliedTo(currentSchool));
    }

    static bool HasAppliedTo(UserSchool? school) =>
        Service<HomeSchoolAccountProvider>().School.applications.Exists(application => application.MasterUserId == school?.MasterUserId);

    void OnJoinSchoolButtonPressed()
    {
        if (currentSchool is not { } school) return;
        Events<GlobalUIEvents>().Ask(Terms.UI.SchoolScreen_ConfirmJoinSchool.With(Term.Plain(school.Name)),
            () => JoinAsync(school).Forget("Joining a school"));
    }

    async Task JoinAsync(UserSchool school)
    {
        Locked<JoinSchoolButtonActivator>.Set(isActive: false);
        await BusyServerCall.GetAsync(LocalHub.JoinSchool(school.MasterUserId));
        SetJoinButton();
        if (HasAppliedTo(school)) Events<GlobalUIEvents>().ShowMessage(Terms.UI.SchoolScreen_SchoolApplicationSent);
    }
}

public sealed class SchoolSearchButton() : EventButton<SchoolEvents>(school => school.SearchSchoolButtonPressed?.Invoke());

public sealed class JoinSchoolButton() : EventButton<SchoolEvents>(school => school.JoinSchoolButtonPressed?.Invoke());

public sealed class RefreshSchoolRatingButton() : EventButton<SchoolEvents>(school => school.RefreshSchoolRating?.Invoke());

public sealed class JoinSchoolButtonActivator : ButtonActivationController;

public sealed class RefreshSchoolRatingButtonActivator : ButtonActivationController;
