namespace Game;

/// <summary>Starts and stops the tree with its screen. The gestures there belong to the <see cref="WheelCluster"/>.</summary>
public sealed class WorldTreeStarter : GameContextNavigator
{
    public override void ActivateNavigation()
    {
        Debug.Log("World tree selected");
        Events<WorldTreeEvents>().StartTrees?.Invoke();
    }

    public override void DeactivateNavigation() => Events<WorldTreeEvents>().StopTrees?.Invoke();
}

/// <summary>Whether the screen of the player tree is open.</summary>
public sealed class TreeNavigationContextCheck() : WindowContextCheck<WorldTreeEvents>(
    (tree, start) => tree.StartTrees += start, (tree, stop) => tree.StopTrees += stop);

public sealed class WorldTreeButton() : ContextButton<WorldTreeGameContext>;

public sealed class WorldTreeCloseButton : BackButton<HomeRoomGameContext>;

/// <summary>Hides the button that leads to the tree in releases without keepers.</summary>
public sealed class WorldTreeButtonHider : GameObjectHider
{
    static bool HasTree => Service<ConfigurationManager>().Get<ReleaseFeatures>().KeeperFeature;

    protected override void SubscribeToActivationEvent()
    {
        Events<SystemEvents>().AccountDataAvailable += _ => HideWithoutTree();
        Events<GameContextEvents>().ActivateGameContext += (_, _) => HideWithoutTree();
        Events<GameContextEvents>().GameContextActivated += (_, _) => HideWithoutTree();
    }

    public override void SetGOActive(bool on, Action<bool>? action) => base.SetGOActive(on && HasTree, action);

    void HideWithoutTree()
    {
        if (!HasTree) SetGOActive(false);
    }
}

/// <summary>Shows the sky of day or night. The server tells the time of day together with the time until the next party.</summary>
public sealed class TreeSkyChanger : GameComponent
{
    public required Tiles skyMover { get; init; }
    public required Picture daySky { get; init; }
    public required Picture nightSky { get; init; }

    protected override void Created()
    {
        skyMover.Picture = nightSky;
        Service<ILocalHub>().EvtOnPrizePartyTimerSet += (_, treeActive) => skyMover.Picture = treeActive ? daySky : nightSky;
    }
}
