/*
 * Keeps the player's school in step with the server between logins. Handlers change the shared
 * School and SchoolId first and raise SchoolEvents afterwards, so listeners read the new state.
 * Several handlers also fetch from the server, and the player may leave or change schools during
 * that wait; fetched data is therefore stored only if SchoolId still names the school that was
 * asked for.
 */
namespace Game;

// Applies the server's pushes to the held school and announces them.
public sealed partial class HomeSchoolAccountProvider
{
    /// <summary>
    /// Call this once, since a second call would attach every handler twice. The asynchronous
    /// handlers are not awaited, so another push can be handled while one of them waits for the
    /// server.
    /// </summary>
    void SubscribeToPushes()
    {
        LocalHub.EvtOnSchoolCreate += school => OnSchoolCreate(school).Forget("Showing a new school");
        LocalHub.EvtOnSchoolDelete += OnSchoolDelete;
        LocalHub.EvtOnSchoolMemberJoin += member => OnSchoolMemberJoin(member).Forget("Adding a school member");
        LocalHub.EvtOnSchoolMemberLeave += member => OnSchoolMemberLeave(member).Forget("Removing a school member");
        LocalHub.EvtOnSchoolMemberExpel += member => OnSchoolMemberExpel(member).Forget("Removing an expelled school member");
        LocalHub.EvtOnSchoolChanged += OnSchoolChanged;
        LocalHub.EvtOnSchoolApplication += OnSchoolApplication;
        LocalHub.EvtOnSchoolApplicationRemove += OnSchoolApplicationRemove;
        LocalHub.EvtOnMasterSchoolGloryChanged += OnMasterSchoolGloryChanged;
        LocalHub.EvtOnMasterSchoolLevelChanged += OnMasterSchoolLevelChanged;
        LocalHub.EvtOnUserGloryChanged += glory => OnUserGloryChanged(glory).Forget("Showing the player's glory");
    }

    async Task OnSchoolCreate(UserSchool school)
    {
        SaveStatus(school.MasterUserId);
        // A school is identified by its master's user id, so this means that the player founded
        // it.
        if (school.MasterUserId == Id)
        {
            await EnterAsync(school);
            if (SchoolId != school.MasterUserId) return;
            SchoolEvents.SchoolMember?.Invoke(true, SchoolId);
        }
        SchoolEvents.SchoolCreated?.Invoke();
        SchoolEvents.SetSchoolNotifier?.Invoke(false);
    }

    void OnSchoolDelete(long masterUserId)
    {
        if (masterUserId == Id) Leave(SchoolEvents.SchoolRemoved);
    }

    async Task OnSchoolMemberJoin(SchoolMemberItem member)
    {
        SaveStatus(member.UserId);
        // Three cases: someone joins the player's school, the player joins one, or the push
        // concerns another school. For player 1001 without a school, a push with user 1001 and
        // master 42 fails this test, as 42 is not 0, and enters school 42 below.
        if (member.MasterUserId == SchoolId) await AddMemberAsync(member);
        else if (member.UserId == Id)
        {
            await EnterAsync(new() { MasterUserId = member.MasterUserId });
            if (SchoolId != member.MasterUserId) return;
            Debug.Log(this, $"You ({Id}={member.UserId}) joined school {SchoolId}");
            SchoolEvents.MeAdded?.Invoke();
            SchoolEvents.SetSchoolNotifier?.Invoke(false);
            SchoolEvents.SchoolMember?.Invoke(true, SchoolId);
        }
        // Whoever has joined a school no longer applies to any, so all applications of that user
        // go, whichever school they name.
        if (School.applications.RemoveAll(application => application.UserId == member.UserId) > 0) SchoolEvents.ApplicationsUpdated?.Invoke();
    }

    async Task AddMemberAsync(SchoolMemberItem member)
    {
        // A repeated push ends here. The member is listed before the wait below, so a repetition
        // during the wait is caught too.
        if (School.members.Exists(listed => listed.UserId == member.UserId)) return;
        School.members.Add(member);
        await FetchSchoolAsync(member.MasterUserId);
        if (SchoolId != member.MasterUserId) return;
        Debug.Log(this, $"User {member.UserId} joined your school {SchoolId}", nameof(OnSchoolMemberJoin));
        SchoolEvents.MemberAdded?.Invoke(member);
    }

    async Task OnSchoolMemberLeave(SchoolMemberItem member)
    {
        // After a login the held record can still be empty while SchoolId is set; the push is then
        // ignored, and the load brings the current members.
        if (School.school.MasterUserId != SchoolId) return;
        if (member.UserId == Id) Leave(SchoolEvents.MeLeft);
        else if (await RemoveMemberAsync(member) is not null) SchoolEvents.MemberRemoved?.Invoke(member);
    }

    async Task OnSchoolMemberExpel(SchoolMemberItem member)
    {
        if (School.school.MasterUserId != SchoolId) return;
        // Announces the record from the list, whereas a voluntary departure announces the pushed
        // one.
        if (member.UserId == Id) Leave(SchoolEvents.MeExpelled);
        else if (await RemoveMemberAsync(member) is { } removed) SchoolEvents.MemberExpelled?.Invoke(removed);
    }

    /// <returns>The listed record, or the given one if none was listed; null if the player has left the school meanwhile.</returns>
    async Task<SchoolMemberItem?> RemoveMemberAsync(SchoolMemberItem member)
    {
        // Remembered before the wait to notice a change of school. A null result then keeps the
        // callers from announcing a removal in a school the player is no longer in.
        var schoolId = SchoolId;
        if (School.members.Find(listed => listed.UserId == member.UserId) is not { } listed) return member;
        School.members.Remove(listed);
        await FetchSchoolAsync(member.MasterUserId);
        return SchoolId == schoolId ? listed : null;
    }

    /// <param name="school">Held until the server has told more, and if that fails.</param>
    async Task EnterAsync(UserSchool school)
    {
        School.school = school;
        // Must be set before the fetches, which discard their answers unless SchoolId matches.
        SchoolId = school.MasterUserId;
        await FetchSchoolAsync(school.MasterUserId);
        await FetchMembersAsync(school.MasterUserId);
    }

    /// <summary>
    /// Keeps the held record if the call fails, so that a school's name can always be read, and if the player has left the school meanwhile.
    /// </summary>
    async Task FetchSchoolAsync(long masterUserId)
    {
        var school = await BusyServerCall.GetAsync(LocalHub.GetSchoolData(masterUserId));
        if (school is not null && SchoolId == masterUserId) School.school = school;
    }

    async Task FetchMembersAsync(long masterUserId)
    {
        var members = await BusyServerCall.GetAsync(LocalHub.GetSchoolMembers(masterUserId));
        // A failed call keeps the old list. A successful one replaces it, so references to the
        // earlier list go stale.
        if (members is not null && SchoolId == masterUserId) School.members = [.. members];
    }

    void Leave(EVEvent? announce)
    {
        // Reset first, so that answers still under way no longer match and cannot refill the
        // cleared school.
        SchoolId = 0;
        ClearSchool();
        announce?.Invoke();
        SchoolEvents.SetSchoolNotifier?.Invoke(true);
        SchoolEvents.SchoolMember?.Invoke(false, 0);
    }

    void OnSchoolChanged(UserSchool newSchoolData)
    {
        if (newSchoolData.MasterUserId == SchoolId) School.school = newSchoolData;
        SchoolEvents.SchoolUpdated?.Invoke();
    }

    void OnSchoolApplication(SchoolApplication application)
    {
        Debug.Log(this, $"Received application from {application.UserId} to {application.MasterUserId}");
        // The server lists applications again after a login, so duplicates are expected and not
        // announced.
        if (Find(application) is not null)
        {
            Debug.Log(this, $"Application from {application.UserId} already added");
            return;
        }
        School.applications.Add(application);
        Debug.Log(this, $"Added application from {application.UserId}");
        SchoolEvents.ApplicationAdded?.Invoke(application);
    }

    void OnSchoolApplicationRemove(SchoolApplication application)
    {
        if (Find(application) is not { } listed) return;
        // Removes the instance found in the list, as the pushed object may be a different one with
        // the same ids.
        School.applications.Remove(listed);
        SchoolEvents.ApplicationRemoved?.Invoke(listed);
    }

    /// <summary>
    /// Both ids are needed: a player's own applications share the user id and differ only in the
    /// school, such as 1001 to 42 and 1001 to 77.
    /// </summary>
    SchoolApplication? Find(SchoolApplication application) =>
        School.applications.Find(listed => (listed.UserId, listed.MasterUserId) == (application.UserId, application.MasterUserId));

    void OnMasterSchoolGloryChanged(ulong totalGlory)
    {
        if (SchoolId <= 0) return;
        // Glory arrives unsigned but is held signed; a value above long.MaxValue would wrap to a
        // negative number instead of throwing.
        School.school.Glory = unchecked((long)totalGlory);
        SchoolEvents.SchoolGloryChanged?.Invoke();
    }

    void OnMasterSchoolLevelChanged(byte newLevel, ulong gloryToNextLevel, int newMaxMemberCount)
    {
        if (SchoolId <= 0) return;
        (School.school.Level, School.school.MaxMemberCount) = (newLevel, newMaxMemberCount);
        SchoolEvents.SchoolLevelChanged?.Invoke();
    }

    async Task OnUserGloryChanged(ulong totalGlory)
    {
        // Without a school, or while the player's own entry is not listed, there is nothing to
        // update and nothing is announced.
        if (SchoolId <= 0 || School.members.Find(member => member.UserId == Id) is not { } own) return;
        own.Glory = unchecked((long)totalGlory);
        // Awaited before the announcement, so that listeners find the school's record refreshed as
        // well, unless the call failed.
        await FetchSchoolAsync(own.MasterUserId);
        SchoolEvents.UserGloryChanged?.Invoke();
    }
}
