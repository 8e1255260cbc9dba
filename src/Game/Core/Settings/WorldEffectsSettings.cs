namespace Game;

public sealed class WorldEffectsSettings : SettingsTemplate
{
    /// <summary>How much is left to see of something that is being dragged.</summary>
    public float minDraggingAlpha { get; init; }

    /// <summary>The same for a rare thing that has no picture of its own and borrows that of its class.</summary>
    public float rareItemAlpha { get; init; }
}
