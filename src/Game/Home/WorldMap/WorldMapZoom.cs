using System.Numerics;

namespace Game;

/// <summary>Switches the world map between two zoom levels and saves the choice on this device.</summary>
public sealed class WorldMapZoom : GameComponent
{
    float currenZoomFactor;

    public required WorldmapEntityPresentation worldmapPresentation { get; init; }

    /// <summary>The visible fraction of the map; during a zoom, the target value.</summary>
    public float zoomFactor { get; private set; }

    static WorldMapCloudsAsset Settings => Service<UniversalSOProvider>().Get<WorldMapCloudsAsset>();

    Camera View => Scene.Display.World.Camera!;

    Vector2 NewestSector => worldmapPresentation.Owner.All<WorldmapSectorEntityInstance>().LastOrDefault()?.Transform.WorldPosition ?? Vector2.Zero;

    /// <summary>The world point to zoom in on so that the last unlocked sector ends up centred.</summary>
    Vector2 FocusForNewestSector
    {
        get
        {
            var share = Settings.minZoomFactor / Settings.maxZoomFactor;
            return (NewestSector - share * View.Transform.WorldPosition) / (1 - share);
        }
    }

    /// <summary>Centres the last unlocked sector as far as the map's edges allow.</summary>
    public void ShowNewestSector()
    {
        if (worldmapPresentation.Entity is not { } map) return;
        View.Transform.LocalPosition += new Vector3(NewestSector - View.Transform.WorldPosition, 0);
        View.KeepWithin(map.Owner.Get<Sprite>().Bounds);
    }

    protected override void Created()
    {
        var stored = Service<Preferences>().GetFloat(Settings.preferencesZoomFactorKey);
        currenZoomFactor = zoomFactor = stored == 0 ? Settings.maxZoomFactor : Nearest(stored);
        Events<WorldMapEvents>().WorldMapZoomButtonPressed += () => ZoomTo(isNear: zoomFactor == Settings.maxZoomFactor, FocusForNewestSector);
        var map = new GameContextCheck<WorldmapGameContext>();
        Events<NavigationEvents>().Pinch += pinch =>
        {
            if (map.ContextActive) ZoomTo(isNear: pinch.Z > 0, View.ScreenToWorld(Scene.Display.Pointer.Position));
        };
        Events<GameContextEvents>().GameContextActivated += (_, _) =>
        {
            StopRoutines(); // all screens share one camera, so a running zoom would move the new screen
            currenZoomFactor = zoomFactor;
        };
    }

    /// <param name="focus">The world point that keeps its screen position during the zoom.</param>
    void ZoomTo(bool isNear, Vector2 focus)
    {
        var factor = isNear ? Settings.minZoomFactor : Settings.maxZoomFactor;
        if (factor == zoomFactor) return;
        zoomFactor = factor;
        Service<Preferences>().SetFloat(Settings.preferencesZoomFactorKey, factor);
        Service<Preferences>().Save();
        StopRoutines();
        StartRoutine(Zoom(currenZoomFactor, factor, focus));
    }

    /// <summary>Snaps a saved factor to the nearer zoom level, since the settings may have changed after it was saved.</summary>
    static float Nearest(float factor) =>
        Math.Abs(factor - Settings.minZoomFactor) < Math.Abs(factor - Settings.maxZoomFactor) ? Settings.minZoomFactor : Settings.maxZoomFactor;

    IEnumerator<Wait> Zoom(float start, float end, Vector2 focus)
    {
        for (var elapsed = 0f; elapsed < Settings.zoomAnimationTime;)
        {
            yield return Wait.Frame;
            elapsed += Scene.Clock.Delta;
            currenZoomFactor = float.Lerp(start, end, Math.Min(1, elapsed / Settings.zoomAnimationTime));
            ApplyZoom(focus);
        }
    }

    void ApplyZoom(Vector2 focus)
    {
        if (worldmapPresentation.Entity is not { } map) return;
        var place = View.WorldToScreen(focus);
        worldmapPresentation.ZoomCamera(currenZoomFactor);
        View.Transform.LocalPosition += new Vector3(focus - View.ScreenToWorld(place), 0);
        View.KeepWithin(map.Owner.Get<Sprite>().Bounds);
    }
}
