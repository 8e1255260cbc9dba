namespace Game;

/// <summary>Sets who may join. A new school's form and the settings have one each; both follow the same buttons, and are set up before use.</summary>
public sealed class SchoolRequirementsSetup : SetupPages<SchoolRequirementsSetup.SetupCategory>
{
    public sealed record SetupCategory(WindowElement panel) : SetupPage(panel);

    // The arrows are needed once the settings fill a second page.
    public SceneObject? previousRequirementsSetupCategoryButton { get; init; }
    public SceneObject? nextRequirementsSetupCategoryButton { get; init; }
    public required SchoolRequirementsStartingLevelMayJoinSetupPanel startingLevelSetupPanel { get; init; }

    /// <summary>The lowest level at which a player may join.</summary>
    public byte StartingLevel { get; private set; }

    protected override SceneObject? PreviousButton => previousRequirementsSetupCategoryButton;
    protected override SceneObject? NextButton => nextRequirementsSetupCategoryButton;

    public void Setup(byte level)
    {
        ShowLevel(level);
        ShowFirstPage();
    }

    protected override void Created()
    {
        var events = Events<SchoolEvents>();
        events.PreviousRequirementsSetupCategorySelected += () => Step(-1);
        events.NextRequirementsSetupCategorySelected += () => Step(1);
        events.PreviousRequirementsStartingLevelSelected += () => ShowLevel((byte)(StartingLevel - 1));
        events.NextRequirementsStartingLevelSelected += () => ShowLevel((byte)(StartingLevel + 1));
    }

    void ShowLevel(byte level)
    {
        StartingLevel = level;
        startingLevelSetupPanel.Setup(level);
    }
}

/// <summary>A stepper that hides its buttons at the lowest and the highest level.</summary>
public sealed class SchoolRequirementsStartingLevelMayJoinSetupPanel : GameComponent
{
    public required SceneObject previousStartingLevelButton { get; init; }
    public required SceneObject nextStartingLevelButton { get; init; }
    public required Text startingLevelText { get; init; }

    public void Setup(byte level)
    {
        startingLevelText.Content = $"{level}";
        previousStartingLevelButton.Active = level > 1;
        nextStartingLevelButton.Active = level < Service<ConfigurationManager>().Get<ReleaseFeatures>().maxAvailableGameLevel;
    }
}

public sealed class AutoApproveToggle() : EventToggle<SchoolEvents>((school, on) => school.AutoApproveToggled?.Invoke(on));

public sealed class PreviousRequirementsSetupCategoryButton()
    : EventButton<SchoolEvents>(school => school.PreviousRequirementsSetupCategorySelected?.Invoke());

public sealed class NextRequirementsSetupCategoryButton()
    : EventButton<SchoolEvents>(school => school.NextRequirementsSetupCategorySelected?.Invoke());

public sealed class PreviousStartingLevelButton() : EventButton<SchoolEvents>(school => school.PreviousRequirementsStartingLevelSelected?.Invoke());

public sealed class NextStartingLevelButton() : EventButton<SchoolEvents>(school => school.NextRequirementsStartingLevelSelected?.Invoke());
