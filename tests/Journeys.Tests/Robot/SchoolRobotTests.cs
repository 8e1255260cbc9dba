/*
 * Walks one guest through school life: joining and leaving two schools, founding one, answering
 * applicants, renaming it, and, two days later, expelling the pupils and deleting it. The helpers
 * press their way through the windows and then wait with Expect or Confirm until the game shows
 * the result, so the next step starts from a settled state. They depend on the order of the story,
 * since each finds the screen as the one before left it.
 */
namespace Tests;

/// <summary>Goes to school from the first stool to an own school, with the mouse only.</summary>
public sealed class SchoolRobotTests : IDisposable
{
    readonly Playtester player = new() { PopUps = [Terms.UI.KeeperPresenter_KeeperGone, Terms.UI.KeeperPresenter_KeeperBack] };

    static SchoolAccount School => EVGlobal.Instance.Get<HomeSchoolAccountProvider>().School;
    static AccountData Account => EVGlobal.Instance.Get<HomeAccountDataProvider>().Data!;

    /// <summary>
    /// Read from the window at each use, so it shrinks while pupils are expelled.
    /// </summary>
    IReadOnlyList<SchoolManagementEntry> Pupils => player.The<SchoolManagementScrollView>().entityButtonList;

    [Fact]
    public void From_the_first_stool_to_a_school_of_ones_own_and_back()
    {
        player.EnterAsGuest();
        player.Do("level me 4");
        player.Do("give me 10000 100 0");
        player.Wait(2);
        player.CloseLevelUpWindows();
        // Set only after the setup. From here on, steps that must not be repeated use PressOnce.
        player.PressesTwice = true;

        player.Press<OpenSchoolScreenButton>();
        player.Press<BrowseSchoolButton>();
        Join("The Crooked Handle");
        BringOffering();
        Leave("The Crooked Handle");
        player.Press(Terms.Screens.SchoolScreen_SchoolRatingTab);
        Join("Odd Sock Society");
        Leave("Odd Sock Society");

        Found("Soup");
        // The first application comes without help, within the five minutes that Expect allows.
        // The command then adds the second.
        Expect(() => School.applications.Count == 1);
        player.Do("applicant me");
        Expect(() => School.applications.Count == 2);
        Answer<AcceptApplicationButton>(School.applications[0], Terms.UI.SchoolMembersWindow_ConfirmAccept);
        // Index 0 is now the other applicant, because the call above returns only once the
        // accepted application has left the list.
        Answer<DeclineApplicationButton>(School.applications[0], Terms.UI.SchoolMembersWindow_ConfirmDecline);
        Rename("Stew");

        player.AfterRestart(secondsLater: 2 * 24 * 3600, steps: () =>
        {
            player.EnterAsGuest();
            player.Press<OpenSchoolScreenButton>();
            // Applications have arrived during the two days away, and their number has to stay
            // between 3 and 5.
            Assert.InRange(School.applications.Count, 3, 5);
            Assert.False(player.Sees(Terms.UI.GeneralDialogs_Ok));
            ExpelEverybody();
            // The new name is used on purpose: the question in Delete contains it, so the renaming
            // must have survived the restart.
            Delete("Stew");
        });
    }

    /// <summary>Joins, or applies and waits for the master's answer.</summary>
    void Join(string name)
    {
        player.PressInList(player.The<SchoolScrollView>().entityButtonList.First(entry => entry.trackableItem.Name == name).Owner);
        // Read before joining, because it decides how many messages follow. An open school shows
        // only the one about having joined, while a closed one first reports that the application
        // was sent.
        var isOpen = player.The<SchoolScrollView>().entityButtonList.First(entry => entry.trackableItem.Name == name).trackableItem.AutoApprove;
        player.Press<JoinSchoolButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        if (!isOpen) Confirm(Terms.UI.SchoolScreen_SchoolApplicationSent);
        Confirm(Terms.UI.SchoolScreen_YouJoinedSchool.With(Term.Plain(name)));
        Assert.Equal(name, School.school.Name);
    }

    void BringOffering()
    {
        player.Press<EdificationsButton>();
        player.WaitUntil(() => player.The<EdificationsScrollView>().entityButtonList.Count > 0);
        player.Press(player.The<EdificationsScrollView>().entityButtonList[1].acceptEdificationButton.Owner);
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Confirm(Terms.UI.SchoolEdificationWindow_Accepted);
        // Compares the member's whole glory, not the gain, so it suits a member who has just
        // joined and brought this one offering.
        Assert.Equal(15, School.members.Find(member => member.UserId == Account.Id)!.Glory);
    }

    void Leave(string name)
    {
        player.Press<SchoolExitButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Confirm(Terms.UI.SchoolScreen_YouLeftSchool.With(Term.Plain(name)));
    }

    /// <summary>Founds a school that takes nobody without a question.</summary>
    void Found(string name)
    {
        player.Press(Terms.Screens.SchoolScreen_EmptySchoolTab);
        player.Press<CreateSchoolButton>();
        player.The<NewSchoolPanel>().schoolNameInputField.Set(name);
        // Pressed once, since a second press would switch the toggle back and let applicants in
        // unasked.
        player.PressOnce(player.The<NewSchoolPanel>().autoApproveToggle.Owner);
        player.Press<ConfirmSchoolCreationButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Confirm(Terms.UI.SchoolScreen_YouBecomeMaster.With(Term.Plain(name)));
    }

    /// <summary>
    /// The button type picks the answer, and the question must match it and name the applicant. The
    /// window is closed at the end, so that the next answer can open it afresh.
    /// </summary>
    void Answer<TButton>(SchoolApplication application, Term question) where TButton : Component
    {
        player.Press<MembersListButton>();
        var entries = player.The<SchoolApplicationsScrollView>().entityButtonList;
        // Finds the row by the application itself, not by name, so two applicants of the same name
        // can't be confused.
        player.PressOnce(entries.First(entry => entry.trackableItem == application).Owner);
        player.Press<TButton>();
        Assert.True(player.Sees(question.With(Term.Plain(application.Name))));
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Expect(() => !School.applications.Contains(application));
        // A message may or may not follow the answer. If it is there, it must go before the window
        // can be closed.
        if (player.Sees(Terms.UI.GeneralDialogs_Ok)) player.Press(Terms.UI.GeneralDialogs_Ok);
        player.Press<CloseSchoolMemberWindowButton>();
    }

    void Rename(string name)
    {
        player.Press<SchoolSettingsButton>();
        player.The<SchoolSettingsWindow>().schoolNameInputField.Set(name);
        player.Press<ConfirmSchoolUpdateButton>();
        player.Press(Terms.UI.GeneralDialogs_Yes);
        Expect(() => School.school.Name == name);
    }

    void ExpelEverybody()
    {
        player.Press<MembersListButton>();
        player.Press(player.The<SchoolMembersWindow>().Owner.Find(Terms.Screens.SchoolMembersWindow_MembersTab.Name)!);
        while (Pupils.Count > 0)
        {
            // Taken before the expulsion, because the message names a pupil who is then leaving
            // the list.
            var name = Pupils[0].trackableItem.Name;
            player.PressOnce(Pupils[0].Owner);
            player.Press<ExpelMemberButton>();
            player.Press(Terms.UI.GeneralDialogs_Yes);
            Confirm(Terms.UI.SchoolScreen_UserExpelledFromSchool.With(Term.Plain(name)));
        }
        player.Press<CloseSchoolMemberWindowButton>();
    }

    void Delete(string name)
    {
        player.Press<SchoolSettingsButton>();
        player.Press<ConfirmSchoolDeleteButton>();
        Assert.True(player.Sees(Terms.UI.SchoolScreen_ConfirmDelete.With(Term.Plain(name))));
        player.Press(Terms.UI.GeneralDialogs_Yes);
        // A school id of 0 means that the account belongs to no school, and the button for
        // founding one must be back.
        Expect(() => Account.SchoolId == 0);
        Assert.True(player.Sees(Terms.Screens.SchoolScreen_CreateSchoolButton));
    }

    /// <summary>Lets up to five minutes pass.</summary>
    void Expect(Func<bool> condition)
    {
        // Checks before the first wait, so a condition that already holds costs no time. Otherwise
        // it looks once per second, up to 300 times. The condition is asked again at the end, so
        // it must have no side effects.
        for (var seconds = 0; !condition() && seconds < 300; seconds++) player.Wait(1, frameTime: 0.1);
        Assert.True(condition());
    }

    /// <summary>
    /// Closes the message as well as checking it, so it doesn't stay in front of the next step.
    /// </summary>
    void Confirm(Term message)
    {
        Expect(() => player.Sees(message));
        player.Press(Terms.UI.GeneralDialogs_Ok);
    }

    public void Dispose() => player.Dispose();
}
