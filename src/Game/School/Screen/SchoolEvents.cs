namespace Game;

/// <summary>
/// What the school's buttons, lists and windows tell each other, and from <see cref="SchoolMember"/> on what has changed for the player.
/// </summary>
public sealed class SchoolEvents : IEventProvider
{
    public EVEvent? BrowseSchoolsButtonPressed;
    public EVEvent? CreateSchoolButtonPressed;
    public EVEvent<SchoolCrest.StoreShape>? StoreShapeSelected;
    public EVEvent<SchoolCrest.StoreTexture>? StoreTextureSelected;
    public EVEvent<SchoolCrest.StoreAccessory>? StoreAccessorySelected;
    public EVEvent<SchoolCrest.StoreEmblem>? StoreEmblemSelected;
    public EVEvent<bool>? StoreGradientToggled;
    public EVEvent? PreviousSchoolCrestSetupCategorySelected;
    public EVEvent? NextSchoolCrestSetupCategorySelected;
    public EVEvent? PreviousRequirementsSetupCategorySelected;
    public EVEvent? NextRequirementsSetupCategorySelected;
    public EVEvent? PreviousRequirementsStartingLevelSelected;
    public EVEvent? NextRequirementsStartingLevelSelected;
    public EVEvent<bool>? AutoApproveToggled;

    /// <summary>What the crest being designed costs.</summary>
    public EVEvent<MultiCurrency>? CrestValueChanged;

    public EVEvent? ConfirmSchoolCreation;
    public EVEvent? ConfirmSchoolUpdate;
    public EVEvent? ConfirmSchoolDelete;
    public EVEvent? ConfirmSchoolLeave;
    public EVEvent? OpenSettingsWindow;

    [CloseWindowOnDeactivateContext(nameof(SchoolGameContext))]
    public EVEvent? CloseSettingsWindow;

    public EVEvent? ArtifactCollectionButtonPressed;
    public EVEvent? ArtifactHuntButtonPressed;
    public EVEvent? EdificationButtonPressed;
    public EVEvent? ElementalBattleButtonPressed;
    public EVEvent? SchoolLibraryButtonPressed;
    public EVEvent? MembersListButtonPressed;
    public EVEvent? SchoolSettingsButtonPressed;
    public EVEvent? SchoolExitButtonPressed;
    public EVEvent? TeamMonstersButtonPressed;
    public EVEvent<bool>? TurnEdificationNotification;
    public EVEvent<int>? RankSelected;
    public EVEvent? RefreshRanks;
    public EVEvent? SearchSchoolButtonPressed;

    /// <summary>Null when the list is empty.</summary>
    public EVEvent<UserSchool?>? SchoolSelected;

    public EVEvent? RefreshSchoolRating;
    public EVEvent? JoinSchoolButtonPressed;
    public EVEvent? OpenSchoolMembersWindow;

    [CloseWindowOnDeactivateContext(nameof(SchoolGameContext))]
    public EVEvent? CloseSchoolMembersWindow;

    public EVEvent<SchoolApplication>? SchoolApplicationEntrySelected;
    public EVEvent? AcceptApplicationButtonPressed;
    public EVEvent? DeclineApplicationButtonPressed;
    public EVEvent<SchoolMemberItem>? SchoolManagementEntrySelected;
    public EVEvent? ExpelMemberButtonPressed;

    /// <summary>Whether an offering can be made now, and the seconds until one can.</summary>
    public EVEvent<bool, long>? OpenSchoolEdificationsWindow;

    [CloseWindowOnDeactivateContext(nameof(SchoolGameContext))]
    public EVEvent? CloseSchoolEdificationWindow;

    public EVEvent<UserEdification>? AcceptEdificationButtonPressed;

    /// <summary>Whether the player belongs to a school, and the school's id or 0. Raised whenever that is known or changes.</summary>
    public EVEvent<bool, long>? SchoolMember;

    public EVEvent<SchoolApplication>? ApplicationAdded;
    public EVEvent<SchoolApplication>? ApplicationRemoved;
    public EVEvent? ApplicationsUpdated;
    public EVEvent? SchoolCreated;
    public EVEvent? SchoolUpdated;
    public EVEvent? SchoolRemoved;
    public EVEvent? UpdateMembers;
    public EVEvent<SchoolMemberItem>? MemberAdded;
    public EVEvent? MeAdded;
    public EVEvent<SchoolMemberItem>? MemberRemoved;
    public EVEvent? MeLeft;
    public EVEvent<SchoolMemberItem>? MemberExpelled;
    public EVEvent? MeExpelled;
    public EVEvent? MembersUpdated;
    public EVEvent? SchoolGloryChanged;
    public EVEvent? UserGloryChanged;
    public EVEvent? SchoolLevelChanged;
    public EVEvent<bool>? SetSchoolNotifier;
    public EVEvent<bool>? SetSchoolScreenButtonActive;

    /// <summary>True if the player may join or found a school and has none.</summary>
    public EVEvent<bool>? SchoolBecameAvailable;

    public EVEvent? CheckSchoolTutorial;

    // Unused.
    public EVEvent<UserSchool>? ConfirmJoinSchool;
}
