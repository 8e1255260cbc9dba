namespace Game;

/// <summary>Settings for the world map's clouds and zoom.</summary>
public sealed class WorldMapCloudsAsset : SettingsTemplate
{
    /// <summary>The paths of the cloud pictures.</summary>
    public string[] cloudSprites { get; init; } = ["Ui/Map/cloud-1"];

    /// <summary>The smallest cloud size, as a multiple of the width of the area that the cloud covers.</summary>
    public float minScale { get; init; } = 1.5f;
    public float maxScale { get; init; } = 3;

    public float minAmplitude { get; init; } = 0.1f;
    public float maxAmplitude { get; init; } = 0.2f;

    /// <summary>The slowest drift, in radians per second.</summary>
    public float minFrequency { get; init; } = 0.25f;
    public float maxFrequency { get; init; } = 2;

    /// <summary>The sorting layer of a cloud's level label, relative to the cloud.</summary>
    public int levelTextLayer { get; init; } = 100;

    /// <summary>Opacity of the star of a later level; <see cref="notTransparentStar"/> is that of the next level.</summary>
    public float transparentStar { get; init; } = 0.3f;
    public float notTransparentStar { get; init; } = 1;

    /// <summary>The fraction of the map visible when zoomed out; <see cref="minZoomFactor"/> is the fraction when zoomed in.</summary>
    public float maxZoomFactor { get; init; } = 1;
    public float minZoomFactor { get; init; } = 0.6f;

    /// <summary>The duration of a zoom, in seconds.</summary>
    public float zoomAnimationTime { get; init; } = 0.25f;

    public string preferencesZoomFactorKey { get; init; } = "WorldmapZoomFactor";
}
