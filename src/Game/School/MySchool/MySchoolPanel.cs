/*
 * Shows the player's school and decides which of its actions are offered. MySchoolPanel.Setup
 * passes the provider's current school to SchoolInfo, then lets SchoolActionsSubpanel switch its
 * buttons by release feature and by role. Nothing here listens for changes, so Setup has to be
 * called again when school, role or features change.
 */
namespace Game;

/// <summary>The player's own school and what can be done there.</summary>
public sealed class MySchoolPanel : GameComponent
{
    public required SchoolInfo schoolInfo { get; init; }
    public required SchoolActionsSubpanel schoolActionsSubpanel { get; init; }

    public void Setup()
    {
        schoolInfo.Setup(Service<HomeSchoolAccountProvider>().School.school);
        schoolActionsSubpanel.Setup();
    }
}

/// <summary>Shows the actions that the player's role and this release allow.</summary>
public sealed class SchoolActionsSubpanel : GameComponent
{
    public required SceneObject edificationButton { get; init; }
    public required SceneObject elementalBattleButtonLock { get; init; }
    public required SceneObject teamMonstersButton { get; init; }
    public required SceneObject artifactHuntButton { get; init; }
    public required SceneObject membersListButton { get; init; }
    public required SceneObject artifactCollectionButton { get; init; }
    public required SceneObject libraryButton { get; init; }
    public required SceneObject schoolSettingsButton { get; init; }
    public required SceneObject schoolExitButton { get; init; }

    public void Setup()
    {
        var features = Service<ConfigurationManager>().Get<ReleaseFeatures>();
        // A school goes by its master's user id: account 42 with SchoolId 42 is the master, with
        // SchoolId 7 an ordinary member. Without account data isMaster is false, which shows the
        // exit button.
        var isMaster = Service<HomeAccountDataProvider>().Data is { } account && account.SchoolId == account.Id;
        edificationButton.Active = features.EdificationsFeature;
        // The flag is inverted, because this is the lock and not the button.
        elementalBattleButtonLock.Active = !features.ElementalBattleFeature;
        teamMonstersButton.Active = features.TeamMonstersFeature;
        artifactHuntButton.Active = artifactCollectionButton.Active = features.ArtifactFeature;
        libraryButton.Active = features.SchoolLibraryFeature;
        membersListButton.Active = schoolSettingsButton.Active = isMaster;
        schoolExitButton.Active = !isMaster;
    }
}

public sealed class SchoolSettingsButton() : EventButton<SchoolEvents>(school => school.SchoolSettingsButtonPressed?.Invoke());

public sealed class SchoolExitButton() : EventButton<SchoolEvents>(school => school.SchoolExitButtonPressed?.Invoke());
