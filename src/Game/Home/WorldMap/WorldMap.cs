namespace Game;

/// <summary>
/// Shows the way into every place that the player's level opens, and clouds over all others. What changes while another
/// screen is open is shown anew when the player comes back.
/// </summary>
public sealed class WorldMap : GameComponent
{
    byte accountLevel;
    bool reconstructionRequired = true;
    bool cameraPositioned;
    bool contextActivated;
    bool tutorialActive;

    public required WorldmapEntityPresentation worldmapPresentation { get; init; }
    public required WorldMapMarks Marks { get; init; }
    public required WorldMapWays Ways { get; init; }
    public required WorldMapZoom Zoom { get; init; }

    protected override void Created()
    {
        Marks.Changed += () => Change(isShownAtOnce: contextActivated);
        Events<SystemEvents>().AccountDataAvailable += account => SetLevel((byte)account.Level);
        Events<SystemEvents>().LevelChanged += SetLevel;
        Events<SystemEvents>().RebuildPresentation += () => Change(isShownAtOnce: true);
        Events<SystemEvents>().AccountDataUnavailable += () =>
        {
            cameraPositioned = false;
            Change(isShownAtOnce: false);
        };
        Events<TutorialEvents>().StartTutorial += _ => SetTutorial(true);
        Events<TutorialEvents>().TutorialFinished += () => SetTutorial(false);
        Service<ILocalHub>().EvtOnTutorialFinished += (_, _, _, _) => Change(isShownAtOnce: false);
        Events<GameContextEvents>().ActivateGameContext += (name, _) => Leave(isComingBack: name == nameof(WorldmapGameContext));
        Events<GameContextEvents>().GameContextActivated += (name, _) =>
        {
            if (name == nameof(WorldmapGameContext)) Enter();
            else contextActivated = false;
        };
    }

    void SetLevel(byte level)
    {
        accountLevel = level;
        Change(isShownAtOnce: true);
    }

    void SetTutorial(bool on)
    {
        tutorialActive = on;
        Change(isShownAtOnce: false);
    }

    void Change(bool isShownAtOnce)
    {
        reconstructionRequired = true;
        if (isShownAtOnce) ReconstructPresentation();
    }

    /// <summary>The player asks for a screen. If it is the map, all of it has to stand before it is seen.</summary>
    void Leave(bool isComingBack)
    {
        if (contextActivated && !isComingBack) worldmapPresentation.SaveCameraPosition();
        contextActivated = false;
        if (isComingBack) ReconstructPresentation();
        else Animate(false);
    }

    void Enter()
    {
        worldmapPresentation.SetViewportFactor(Zoom.zoomFactor);
        worldmapPresentation.PositionCamera();
        if (cameraPositioned) worldmapPresentation.RestoreCameraPosition();
        cameraPositioned = contextActivated = true;
        Animate(true);
    }

    void ReconstructPresentation()
    {
        if (!reconstructionRequired) return;
        reconstructionRequired = false;
        worldmapPresentation.Create(Worldmap.Of(accountLevel, Service<ConfigurationManager>().Get<ReleaseFeatures>(), SectorOf));
        worldmapPresentation.SetViewportFactor(Zoom.zoomFactor);
        worldmapPresentation.SetInteractivity(click: false, drag: !tutorialActive, drop: false);
        worldmapPresentation.SetInteractivity<WorldmapSectorEntityInstance>(click: true, drag: false, drop: false);
        Animate(contextActivated);
    }

    WorldmapSector SectorOf(WorldmapGameType game, byte level) =>
        new(game, level, status: Marks.StatusOf(game, level), IsClosed: Ways.IsClosed(game, level));

    void Animate(bool on)
    {
        worldmapPresentation.SetAnimation(on);
        worldmapPresentation.SetAnimation<WorldmapSectorEntityInstance>(on);
        worldmapPresentation.SetAnimation<WorldmapCloudEntityInstance>(on);
    }
}
