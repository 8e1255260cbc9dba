/*
 * Hands the required picture to the required tiles once, on creation; later changes elsewhere are
 * not followed.
 */
namespace Game;

/// <summary>Gives a tiled background its pattern.</summary>
public sealed class BackgroundSeamlessTexture : Component
{
    public required Picture seamlessTexture { get; init; }
    public required Tiles spriteRenderer { get; init; }

    protected override void Created() => spriteRenderer.Picture = seamlessTexture;
}
