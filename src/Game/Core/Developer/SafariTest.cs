namespace Game;

/// <summary>Holds a text for experiments in a developer's scene. It has no behaviour.</summary>
public sealed class SafariTest : Component
{
    public required Text text { get; init; }
}
