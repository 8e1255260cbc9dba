namespace Game;

/// <summary>Holds the player's school, and finds out after each login and level change whether the player may have one.</summary>
public sealed partial class HomeSchoolAccountProvider : ServiceProvider<HomeSchoolAccountProvider>
{
    const string schoolMembershipBeforeKey = "SchoolMembershipBefore";

    Routine? availabilityCheck;

    public SchoolAccount School { get; set; } = new();

    /// <summary>Seconds between two checks, until one succeeds.</summary>
    public float schoolAvailabilityRepeatDelay { get; init; } = 1;

    static long Id => Account?.Id ?? 0;

    static long SchoolId
    {
        get => Account?.SchoolId ?? 0;
        set => Service<HomeAccountDataProvider>().Change(account => account.SchoolId = value);
    }

    static SchoolEvents SchoolEvents => Events<SchoolEvents>();

    /// <summary>Whether this device has ever seen the player in a school.</summary>
    public bool HasBeenSchoolMemberBefore() => Account is { } account && UserValues.Get(schoolMembershipBeforeKey, account.Id, otherwise: false);

    protected override void Created()
    {
        SubscribeToPushes();
        SchoolEvents.UpdateMembers += () => OnUpdateMembers().Forget("Updating the school's members");
        Events<SystemEvents>().AccountDataAvailable += OnAccountDataAvailable;
        Events<SystemEvents>().AccountDataUnavailable += OnAccountDataUnavailable;
        Events<SystemEvents>().LevelChanged += _ => SetSchoolAvailability();
    }

    /// <summary>Remembers on this device that the user has been in a school.</summary>
    static void SaveStatus(long userId) => UserValues.Set(schoolMembershipBeforeKey, userId, true);

    /// <summary>
    /// The pushes after a login list all applications again. While the connection was lost, some may have been withdrawn, and the player may
    /// have been expelled.
    /// </summary>
    void OnAccountDataAvailable(AccountData data)
    {
        if (School.school.MasterUserId == data.SchoolId) School.applications.Clear();
        else ClearSchool();
        SchoolEvents.ApplicationsUpdated?.Invoke();
        SetSchoolAvailability();
    }

    void OnAccountDataUnavailable()
    {
        availabilityCheck?.Stop();
        ClearSchool();
        SchoolEvents.SetSchoolScreenButtonActive?.Invoke(false);
        SchoolEvents.SetSchoolNotifier?.Invoke(false);
    }

    void ClearSchool()
    {
        School.school = new();
        School.applications.Clear();
        School.members.Clear();
    }

    void SetSchoolAvailability()
    {
        availabilityCheck?.Stop();
        availabilityCheck = StartRoutine(CheckSchoolAvailability());
    }

    IEnumerator<Wait> CheckSchoolAvailability()
    {
        while (true)
        {
            Debug.Log(this, "Checking school availability");
            var check = SetSchoolAvailabilityAsync();
            yield return Wait.Until(check);
            if (check is { IsCompletedSuccessfully: true, Result: true }) yield break;
            yield return Wait.Seconds(schoolAvailabilityRepeatDelay);
        }
    }

    /// <returns>False if the check must be repeated. A check that outlives its login changes nothing.</returns>
    async Task<bool> SetSchoolAvailabilityAsync()
    {
        SchoolEvents.SetSchoolNotifier?.Invoke(false);
        SchoolEvents.SetSchoolScreenButtonActive?.Invoke(false);
        if (Account is not { } account) return true;
        try
        {
            School.available = Service<ConfigurationManager>().Get<ReleaseFeatures>().SchoolFeature;
            if (School.available)
            {
                var available = await LocalHub.IsSchoolMembershipAvailable();
                if (Account != account) return true;
                School.available = available;
            }
            if (School.available && account.SchoolId > 0) await LoadSchoolAsync(account);
        }
        catch (Exception fault)
        {
            if (Account != account) return true;
            if (fault is ConnectionLostException)
            {
                Debug.LogWarning(this, $"ERROR: {fault}");
                return true; // the next login checks again; before it the server would refuse
            }
            Debug.LogError(this, $"ERROR: {fault}");
            return false;
        }
        if (Account == account) AnnounceAvailability(School.available && account.SchoolId == 0);
        return true;
    }

    async Task LoadSchoolAsync(AccountData account)
    {
        SaveStatus(account.Id);
        var schoolId = account.SchoolId;
        var (school, members) = (LocalHub.GetSchoolData(schoolId), LocalHub.GetSchoolMembers(schoolId));
        await Task.WhenAll(school, members);
        if (Account != account || account.SchoolId != schoolId) return;
        School.school = await school;
        School.members = [.. await members];
    }

    static void AnnounceAvailability(bool canJoin)
    {
        SchoolEvents.SetSchoolScreenButtonActive?.Invoke(true);
        SchoolEvents.SetSchoolNotifier?.Invoke(canJoin);
        SchoolEvents.SchoolBecameAvailable?.Invoke(canJoin);
        SchoolEvents.SchoolMember?.Invoke(SchoolId > 0, SchoolId);
    }

    /// <summary>Keeps the held school true as long as it is on the screen: other members change it too.</summary>
    /// <param name="show">Shows what has changed.</param>
    /// <returns>Asks at once.</returns>
    public Action Follow(Func<bool> isOpen, Action show)
    {
        var followSchool = LiveUpdates.Follow("Looking at the school again", IsShown, () => School.school, AskForSchoolAsync, school =>
        {
            School.school = school;
            show();
        });
        var followMembers = LiveUpdates.Follow("Looking at the school's members again", IsShown, () => School.members, AskForMembersAsync, members =>
        {
            School.members = members;
            show();
        });
        return followSchool + followMembers;

        bool IsShown() => isOpen() && SchoolId > 0;
    }

    static async Task<UserSchool?> AskForSchoolAsync() =>
        await LocalHub.GetSchoolData(SchoolId) is { } school && school.MasterUserId == SchoolId ? school : null;

    static async Task<List<SchoolMemberItem>?> AskForMembersAsync()
    {
        var schoolId = SchoolId;
        var members = await LocalHub.GetSchoolMembers(schoolId);
        return schoolId == SchoolId ? [.. members] : null;
    }

    async Task OnUpdateMembers()
    {
        if (SchoolId <= 0) return;
        await FetchMembersAsync(SchoolId);
        SchoolEvents.MembersUpdated?.Invoke();
    }
}
