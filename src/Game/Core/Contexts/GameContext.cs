namespace Game;

/// <summary>One full screen of the game. <see cref="GameContextEvents.ActivateGameContext"/> identifies it by its class name.</summary>
public abstract class GameContext : GameComponent
{
    GameContextNavigator? navigator;

    public GameContextSet contextSet { get; init; } = new();

    protected override void Created()
    {
        navigator = Owner.Find<GameContextNavigator>();
        Events<GameContextEvents>().Register += OnRegister;
        Events<GameContextEvents>().GameContextActivated += OnGameContextActivated;
    }

    void OnRegister(GameContextSelector selector)
    {
        if (!Owner.ActiveInHierarchy) return;
        selector.Register(GetType().Name,
            contextSet with { gameContextPresenter = contextSet.gameContextPresenter ?? Owner.Find<GameObjectHider>() });
    }

    protected virtual void OnGameContextActivated(string name, long arg)
    {
        if (name == GetType().Name) navigator?.ActivateNavigation();
        else navigator?.DeactivateNavigation();
    }
}

/// <summary>The objects that are shown and hidden with a context.</summary>
public sealed record GameContextSet
{
    /// <summary>Shows and hides the screen. Defaults to the <see cref="GameObjectHider"/> on the context's object.</summary>
    public GameObjectHider? gameContextPresenter { get; init; }
    public GameContextElement[] relatedElements { get; init; } = [];
    public bool initial { get; init; }

    /// <summary>A switch fades only if this is true for both the old and the new screen.</summary>
    public bool requiresInterscreen { get; init; } = true;
}

public sealed record GameContextElement(WindowElement element, bool hideOnOpen = false);
