/*
 * Runs the window in which applicants are accepted or declined and members expelled. Buttons raise
 * SchoolEvents; Created subscribes to them, and Answer or Expel asks for confirmation before the
 * server is called. The results of those calls aren't used here: the provider's lists are read
 * again when an event tells of a change, and each refill also sets the buttons anew.
 * ApplicationsNotifier follows the application events on its own and reads the same list.
 */
namespace Game;

/// <summary>Lets the master answer applications and expel members. The lists change only when the server has told what came of it.</summary>
public sealed class SchoolMembersWindow() : EventWindow<SchoolEvents>(
    (school, open) => school.OpenSchoolMembersWindow += open, (school, close) => school.CloseSchoolMembersWindow += close)
{
    public required SchoolApplicationsScrollView schoolApplicationsScrollView { get; init; }
    public required SchoolManagementScrollView schoolManagementScrollView { get; init; }

    // Their buttons are on only while somebody is chosen.
    public required AcceptApplicationButtonActivator acceptButton { get; init; }
    public required DeclineApplicationButtonActivator declineButton { get; init; }
    public required ExpelMemberButtonActivator expelButton { get; init; }

    static SchoolEvents SchoolEvents => Events<SchoolEvents>();
    static SchoolAccount School => Service<HomeSchoolAccountProvider>().School;

    protected override void Created()
    {
        base.Created();
        SchoolEvents.SchoolApplicationEntrySelected += _ => SetApplicationButtons();
        SchoolEvents.SchoolManagementEntrySelected += _ => SetMemberButton();
        SchoolEvents.AcceptApplicationButtonPressed += () => Answer(Terms.UI.SchoolMembersWindow_ConfirmAccept, LocalHub.AcceptSchoolApplication);
        SchoolEvents.DeclineApplicationButtonPressed += () => Answer(Terms.UI.SchoolMembersWindow_ConfirmDecline, LocalHub.DeclineSchoolApplication);
        SchoolEvents.ExpelMemberButtonPressed += Expel;
        SchoolEvents.ApplicationAdded += _ => RefillApplications();
        SchoolEvents.ApplicationRemoved += _ => RefillApplications();
        SchoolEvents.ApplicationsUpdated += RefillApplications;
        SchoolEvents.MemberAdded += _ => RefillMembers();
        SchoolEvents.MemberRemoved += _ => RefillMembers();
        SchoolEvents.MemberExpelled += _ => RefillMembers();
        Events<SystemEvents>().AccountDataUnavailable += Empty;
    }

    /// <summary>
    /// If the window is already visible, the choice is kept and the lists are only refilled.
    /// Otherwise the old choice is dropped before the refills, which set the buttons from it.
    /// base.Open has to come first, since the refills return at once while the element is hidden.
    /// </summary>
    protected override void Open()
    {
        if (!element.IsVisible)
        {
            base.Open();
            schoolApplicationsScrollView.Deselect();
            schoolManagementScrollView.Deselect();
        }
        RefillApplications();
        RefillMembers();
    }

    /// <summary>
    /// Has no visibility check, unlike the refills, so a hidden window is emptied too when the
    /// account data becomes unavailable.
    /// </summary>
    void Empty()
    {
        schoolApplicationsScrollView.Setup(null);
        schoolManagementScrollView.Setup(null);
    }

    void RefillApplications()
    {
        // Changes that arrive while the window is hidden can be skipped, because Open fills both
        // lists again.
        if (!element.IsVisible) return;
        schoolApplicationsScrollView.Setup(School.applications);
        SetApplicationButtons();
    }

    void RefillMembers()
    {
        if (!element.IsVisible) return;
        schoolManagementScrollView.Setup(School.members);
        SetMemberButton();
    }

    void SetApplicationButtons()
    {
        var isChosen = schoolApplicationsScrollView.SelectedRecord is not null;
        acceptButton.SetDefaultInteractivity(isChosen);
        declineButton.SetDefaultInteractivity(isChosen);
    }

    void SetMemberButton() => expelButton.SetDefaultInteractivity(schoolManagementScrollView.SelectedRecord is not null);

    /// <summary>
    /// The applicant is fixed when the question is asked: if another row is chosen before the
    /// player confirms, the answer still goes to the one named in the question. Does nothing when
    /// nobody is chosen.
    /// </summary>
    void Answer(Term question, Func<long, Task<bool>> answer)
    {
        if (schoolApplicationsScrollView.SelectedRecord is { } application)
            Events<GlobalUIEvents>().Ask(question.With(Term.Plain(application.Name)),
                () => AnswerAsync(() => answer(application.UserId)).Forget("Answering an application"));
    }

    /// <summary>
    /// Takes a delegate rather than a running task, so that the call starts only once both locks
    /// are held. Both are taken whichever answer is sent, and using releases them even if the call
    /// throws.
    /// </summary>
    static async Task AnswerAsync(Func<Task<bool>> answer)
    {
        using (new Locked<AcceptApplicationButtonActivator>())
        using (new Locked<DeclineApplicationButtonActivator>())
            await BusyServerCall.GetAsync(answer());
    }

    void Expel()
    {
        if (schoolManagementScrollView.SelectedRecord is { } member)
            Events<GlobalUIEvents>().Ask(Terms.UI.SchoolMembersWindow_ConfirmExpel.With(Term.Plain(member.Name)),
                () => ExpelAsync(member.UserId).Forget("Expelling a member"));
    }

    static async Task ExpelAsync(long userId)
    {
        using (new Locked<ExpelMemberButtonActivator>()) await BusyServerCall.GetAsync(LocalHub.ExpelFromSchool(userId));
    }
}

/// <summary>Marks the button to this window while somebody waits for the master's answer.</summary>
public sealed class ApplicationsNotifier : Notifier
{
    protected override void EventsSubscription()
    {
        Events<SchoolEvents>().ApplicationAdded += _ => Show();
        Events<SchoolEvents>().ApplicationRemoved += _ => Show();
        Events<SchoolEvents>().ApplicationsUpdated += Show;
        Events<SchoolEvents>().SchoolRemoved += Show;
        // Sets the mark for applications already known, which would otherwise wait for the next
        // event.
        Show();
    }

    /// <summary>
    /// Reads the count on each event, so the list must be changed before the event is raised:
    /// removing the only application has to give 0 here to clear the mark.
    /// </summary>
    void Show() => SetNotifierActive(Service<HomeSchoolAccountProvider>().School.applications.Count > 0);
}

public sealed class MembersListButton() : EventButton<SchoolEvents>(school => school.MembersListButtonPressed?.Invoke());

public sealed class AcceptApplicationButton() : EventButton<SchoolEvents>(school => school.AcceptApplicationButtonPressed?.Invoke());

public sealed class DeclineApplicationButton() : EventButton<SchoolEvents>(school => school.DeclineApplicationButtonPressed?.Invoke());

public sealed class ExpelMemberButton() : EventButton<SchoolEvents>(school => school.ExpelMemberButtonPressed?.Invoke());

public sealed class CloseSchoolMemberWindowButton() : EventButton<SchoolEvents>(school => school.CloseSchoolMembersWindow?.Invoke());

public sealed class AcceptApplicationButtonActivator : ButtonActivationController;

public sealed class DeclineApplicationButtonActivator : ButtonActivationController;

public sealed class ExpelMemberButtonActivator : ButtonActivationController;
