namespace Game;

/// <summary>How the clouds of the map look and drift, and from how near it is seen.</summary>
public sealed class WorldMapCloudsAsset : SettingsTemplate
{
    /// <summary>In widths of what a cloud hides.</summary>
    public float minScale { get; init; }
    public float maxScale { get; init; }

    public float minAmplitude { get; init; }
    public float maxAmplitude { get; init; }

    /// <summary>In radians a second.</summary>
    public float minFrequency { get; init; }
    public float maxFrequency { get; init; }

    /// <summary>So far above the clouds are the levels written.</summary>
    public int levelTextLayer { get; init; }

    /// <summary>How much of the map is seen from afar, and how much from nearby. Devices remember one of the two.</summary>
    public float maxZoomFactor { get; init; } = 1;
    public float minZoomFactor { get; init; } = 0.6f;

    /// <summary>Seconds from one to the other.</summary>
    public float zoomAnimationTime { get; init; } = 0.25f;

    public string preferencesZoomFactorKey { get; init; } = "WorldmapZoomFactor";
}
