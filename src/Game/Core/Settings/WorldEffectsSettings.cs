namespace Game;

public sealed class WorldEffectsSettings : SettingsTemplate
{
    /// <summary>Opacity of an object while it is dragged, from 0 to 1.</summary>
    public float minDraggingAlpha { get; init; }

    /// <summary>Opacity of a rare item that has no picture of its own and uses its class's picture, from 0 to 1.</summary>
    public float rareItemAlpha { get; init; }
}
