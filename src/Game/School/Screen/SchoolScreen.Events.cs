/*
 * Wires the school screen to its events in two groups, both subscribed once from Created. The
 * actions answer the buttons, mostly by raising the event that opens a window, and track whether
 * an edification can be made. The changes show a message where one is due and then refill the
 * pages or return to the first tab. They act only while the school context is active; whatever is
 * missed in between is made up for by the Setup that runs on the next activation.
 */
namespace Game;

// What the buttons of the own school do, and what the player is told about the school while its screen is open.
public sealed partial class SchoolScreen
{
    bool edificationsAvailable;
    /// <summary>
    /// The wait last reported by the hub. SetEdificationsAvailable does not touch it, so it can
    /// hold an old value while edificationsAvailable is true.
    /// </summary>
    long _edificationsAvailableAfter;

    /// <summary>The name of the school shown last. When the player hears of having left it, it is no longer held.</summary>
    string lastSchoolName = "";

    void SubscribeToActions()
    {
        SchoolEvents.SchoolSettingsButtonPressed += () =>
        {
            // For members other than the master the press has no effect.
            if (School.MasterUserId == Account?.Id) SchoolEvents.OpenSettingsWindow?.Invoke();
        };
        SchoolEvents.SchoolExitButtonPressed += () => SchoolEvents.ConfirmSchoolLeave?.Invoke();
        SchoolEvents.MembersListButtonPressed += () => SchoolEvents.OpenSchoolMembersWindow?.Invoke();
        SchoolEvents.TeamMonstersButtonPressed += () => Events<TeamMonsterEvents>().OpenMonsterRoster?.Invoke();
        SchoolEvents.EdificationButtonPressed += () =>
            SchoolEvents.OpenSchoolEdificationsWindow?.Invoke(edificationsAvailable, _edificationsAvailableAfter);
        SchoolEvents.ElementalBattleButtonPressed += () =>
        {
            if (!Service<ConfigurationManager>().Get<ReleaseFeatures>().ElementalBattleFeature)
                Events<GlobalUIEvents>().ShowMessage(Terms.ReleaseFeatures.ElementalBattleFeature_Unavailable);
        };

        SchoolEvents.ArtifactHuntButtonPressed += SayOpensLater;
        SchoolEvents.ArtifactCollectionButtonPressed += SayOpensLater;
        SchoolEvents.SchoolLibraryButtonPressed += SayOpensLater;

        LocalHub.EvtOnEdificationsAvailable += () => SetEdificationsAvailable(true);
        // An accepted offering uses up the chance until the hub announces the next one.
        LocalHub.EvtOnEdificationAccepted += (_, _) => SetEdificationsAvailable(false);
        LocalHub.EvtOnEdificationsAvailableAfter += readyAfter => _edificationsAvailableAfter = readyAfter;
        Events<SystemEvents>().AccountDataAvailable += _ => SetEdificationsAvailable(false); // until the login tells
        Events<SystemEvents>().AccountDataUnavailable += () => SetEdificationsAvailable(false);
    }

    /// <summary>
    /// Keeps the flag for the next opening of the window and passes it on at once, so that the
    /// notification and the window agree.
    /// </summary>
    void SetEdificationsAvailable(bool available)
    {
        edificationsAvailable = available;
        SchoolEvents.TurnEdificationNotification?.Invoke(available);
    }

    /// <summary>
    /// Changes to the player's own membership go through SetUserSchool, which forgets the open tab,
    /// because the set of tabs changes with them.
    /// </summary>
    void SubscribeToChanges()
    {
        SchoolEvents.SchoolUpdated += WhileOpen(SetupPanels);
        SchoolEvents.UserGloryChanged += WhileOpen(SetupPanels);
        SchoolEvents.SchoolLevelChanged += WhileOpen(SetupPanels);
        SchoolEvents.SchoolGloryChanged += WhileOpen(SetupPanels);
        SchoolEvents.SchoolRemoved += WhileOpen(SetUserSchool);
        SchoolEvents.MeAdded += WhileOpen(() => Tell(Terms.UI.SchoolScreen_YouJoinedSchool, SetUserSchool, School.Name));
        // The name is read as an argument before Tell runs the setup, and so before SetupPanels
        // overwrites it.
        SchoolEvents.MeLeft += WhileOpen(() => Tell(Terms.UI.SchoolScreen_YouLeftSchool, SetUserSchool, lastSchoolName));
        SchoolEvents.MeExpelled += WhileOpen(() => Tell(Terms.UI.SchoolScreen_YouExpelledFromSchool, SetUserSchool, lastSchoolName));
        SchoolEvents.MemberAdded += WhileOpen(member => Tell(Terms.UI.SchoolScreen_UserJoinedSchool, SetupPanels, member.Name, School.Name));
        SchoolEvents.MemberRemoved += WhileOpen(member => Tell(Terms.UI.SchoolScreen_UserLeftSchool, Setup, member.Name));
        SchoolEvents.MemberExpelled += WhileOpen(member => Tell(Terms.UI.SchoolScreen_UserExpelledFromSchool, SetupPanels, member.Name));
    }

    static void SayOpensLater() => Events<GlobalUIEvents>().ShowMessage(Terms.Screens.SchoolScreen_OpensLaterText);

    /// <summary>
    /// The flag is read when the event is raised, not when the handler is subscribed, so one
    /// subscription serves every opening of the screen.
    /// </summary>
    EVEvent WhileOpen(Action react) => () =>
    {
        if (contextActivated) react();
    };

    EVEvent<SchoolMemberItem> WhileOpen(Action<SchoolMemberItem> react) => member =>
    {
        if (contextActivated) react(member);
    };

    /// <param name="names">Of schools and players, for the placeholders of the message.</param>
    static void Tell(Term message, Action setup, params string[] names)
    {
        Events<GlobalUIEvents>().ShowMessage(message.With([.. names.Select(Term.Plain)]));
        setup();
    }
}
