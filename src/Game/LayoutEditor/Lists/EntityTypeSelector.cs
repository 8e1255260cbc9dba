namespace Game;

/// <summary>The tabs that choose between room, item and world map.</summary>
public sealed class EntityTypeSelector : GameComponent, IFirstStep
{
    public required Choice entityTypeToggleGroup { get; init; }

    public EntityType CurrentEntityType { get; private set; }

    public void OnToggle()
    {
        var chosen = entityTypeToggleGroup.Options[entityTypeToggleGroup.Selected].Button.Owner;
        CurrentEntityType = chosen.Get<TypeToggle>().EntityType;
        Events<FileDialogEvents>().EntityTypeSelected?.Invoke(CurrentEntityType);
    }

    protected override void Created() => entityTypeToggleGroup.Changed.AddListener(_ => OnToggle());

    void IFirstStep.FirstStep() => OnToggle();
}

/// <summary>Says what one of the tabs stands for.</summary>
public sealed class TypeToggle(EntityType entityType) : GameComponent
{
    public EntityType EntityType => entityType;
}
