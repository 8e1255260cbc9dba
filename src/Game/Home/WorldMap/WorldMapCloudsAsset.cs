namespace Game;

/// <summary>Settings for the world map's clouds and zoom.</summary>
public sealed class WorldMapCloudsAsset : SettingsTemplate
{
    /// <summary>The smallest cloud size, as a multiple of the width of the area that the cloud covers.</summary>
    public float minScale { get; init; }
    public float maxScale { get; init; }

    public float minAmplitude { get; init; }
    public float maxAmplitude { get; init; }

    /// <summary>The slowest drift, in radians per second.</summary>
    public float minFrequency { get; init; }
    public float maxFrequency { get; init; }

    /// <summary>The sorting layer of a cloud's level label, relative to the cloud.</summary>
    public int levelTextLayer { get; init; }

    /// <summary>The fraction of the map visible when zoomed out; <see cref="minZoomFactor"/> is the fraction when zoomed in.</summary>
    public float maxZoomFactor { get; init; } = 1;
    public float minZoomFactor { get; init; } = 0.6f;

    /// <summary>The duration of a zoom, in seconds.</summary>
    public float zoomAnimationTime { get; init; } = 0.25f;

    public string preferencesZoomFactorKey { get; init; } = "WorldmapZoomFactor";
}
