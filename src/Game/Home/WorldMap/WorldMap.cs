namespace Game;

/// <summary>
/// Shows the sectors of all unlocked game levels, and clouds over the rest. Changes made while another screen is open are shown by the
/// time the player returns.
/// </summary>
public sealed class WorldMap : GameComponent
{
    public enum CraftGameType { CollectWood = 1, CollectMetal, CollectCotton }

    byte accountLevel;
    bool reconstructionRequired = true;
    bool cameraPositioned;
    bool contextActivated;
    bool tutorialActive;

    public required WorldmapEntityPresentation worldmapPresentation { get; init; }
    public required WorldMapMarks marks { get; init; }
    public required WorldMapZoom zoom { get; init; }

    /// <summary>The sector of the field where the tutorial takes place; null until the map has been built.</summary>
    public SceneObject? FirstField { get; private set; }

    protected override void Created()
    {
        marks.Changed += () => Invalidate(isShownAtOnce: contextActivated);
        Events<SystemEvents>().AccountDataAvailable += account => SetLevel((byte)account.Level);
        Events<SystemEvents>().LevelChanged += SetLevel;
        Events<SystemEvents>().RebuildPresentation += () => Invalidate(isShownAtOnce: true);
        Events<SystemEvents>().AccountDataUnavailable += () =>
        {
            cameraPositioned = tutorialActive = false;
            Invalidate(isShownAtOnce: false);
        };
        Scene.Display.Resized += KeepFieldInView;
        Events<TutorialEvents>().StartTutorial += _ => SetTutorial(true);
        Events<TutorialEvents>().TutorialFinished += () => SetTutorial(false);
        LocalHub.EvtOnTutorialFinished += (_, _, _, _) => Invalidate(isShownAtOnce: false);
        Events<GameContextEvents>().ActivateGameContext += (name, _) => OnContextRequested(isMap: name == nameof(WorldmapGameContext));
        Events<GameContextEvents>().GameContextActivated += (name, _) =>
        {
            if (name == nameof(WorldmapGameContext)) Enter();
            else contextActivated = false;
        };
    }

    void SetLevel(byte level)
    {
        if (level != accountLevel) cameraPositioned = false; // the next visit begins at the new place
        accountLevel = level;
        Invalidate(isShownAtOnce: true);
    }

    void SetTutorial(bool on)
    {
        tutorialActive = on;
        Invalidate(isShownAtOnce: false);
    }

    void Invalidate(bool isShownAtOnce)
    {
        reconstructionRequired = true;
        if (isShownAtOnce) ReconstructPresentation();
    }

    /// <summary>
    /// Builds the map before it becomes visible if it is the requested screen; otherwise saves the camera and stops the animations.
    /// </summary>
    void OnContextRequested(bool isMap)
    {
        if (contextActivated && !isMap) worldmapPresentation.SaveCameraPosition();
        contextActivated = false;
        if (!isMap)
        {
            Animate(false);
            return;
        }
        ReconstructPresentation();
        if (!cameraPositioned && Scene.Display.IsDrawn) PreparePointers();
    }

    /// <summary>Loads the pictures of which the pointers are painted when they are first seen.</summary>
    void PreparePointers()
    {
        foreach (var pointer in worldmapPresentation.Owner.All<WorldmapSectorEntityInstance>())
            if (pointer.GetPresenterElement<WorldmapSector>() is { } sector) Art.Find(EntityPaths.SpritePath(sector)).Prepare();
    }

    void Enter()
    {
        worldmapPresentation.SetViewportFactor(zoom.zoomFactor);
        worldmapPresentation.PositionCamera();
        if (cameraPositioned) worldmapPresentation.RestoreCameraPosition();
        else zoom.ShowNewestSector();
        cameraPositioned = contextActivated = true;
        KeepFieldInView();
        Animate(true);
    }

    /// <summary>The tutorial does not let the map be dragged, and in a very wide or tall window its field could lie outside the view.</summary>
    void KeepFieldInView()
    {
        if (tutorialActive && contextActivated) zoom.ShowNewestSector();
    }

    void ReconstructPresentation()
    {
        if (!reconstructionRequired) return;
        reconstructionRequired = false;
        var map = Worldmap.Of(accountLevel, Service<ConfigurationManager>().Get<ReleaseFeatures>(), SectorOf);
        if (tutorialActive) map.gameSectors.RemoveAll(sector => sector.gameType != WorldmapGameType.GatherWeeds);
        worldmapPresentation.Create(map);
        worldmapPresentation.SetViewportFactor(zoom.zoomFactor);
        worldmapPresentation.SetInteractivity(click: false, drag: !tutorialActive, drop: false);
        worldmapPresentation.SetInteractivity<WorldmapSector, WorldmapSectorEntityInstance>(click: true, drag: false, drop: false);
        FirstField = worldmapPresentation.Owner.All<WorldmapSectorEntityInstance>()
            .Find(sector => sector.GetPresenterElement<WorldmapSector>() is { gameType: WorldmapGameType.GatherWeeds, level: 1 })?.Owner;
        Animate(contextActivated);
    }

    WorldmapSector SectorOf(WorldmapGameType game, byte level) => new(game, level, status: marks.StatusOf(game, level));

    void Animate(bool on)
    {
        worldmapPresentation.SetAnimation(on);
        worldmapPresentation.SetAnimation<WorldmapSector, WorldmapSectorEntityInstance>(on);
        worldmapPresentation.SetAnimation<WorldmapCloud, WorldmapCloudEntityInstance>(on);
    }
}
