using SkiaSharp;

namespace Game;

/// <summary>The looks of nodes and links in the player tree.</summary>
public sealed class NodeParameters : SettingsTemplate
{
    /// <summary>The scale of all nodes, whatever their power.</summary>
    public float powerNormalizer { get; init; } = 1;

    /// <summary>The tints of a link at the node and at its parent.</summary>
    public SKColor[] linkColors { get; init; } = [SKColors.White, SKColors.White];

    /// <summary>The opacity of the rows that the player is looking at.</summary>
    public float maxVisibility { get; init; } = 1;

    /// <summary>The opacity of the rows beyond them.</summary>
    public float minVisibility { get; init; } = 0.35f;

    /// <summary>Seconds that a cloud takes to open or close.</summary>
    public float cloudFadeDuration { get; init; } = 0.3f;
}
