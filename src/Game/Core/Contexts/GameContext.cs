namespace Game;

/// <summary>One full screen of the game. Its class name is the name by which others switch to it.</summary>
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
        selector.Register(GetType().Name, contextSet with { gameContextPresenter = contextSet.gameContextPresenter ?? Owner.Find<GameObjectHider>() });
    }

    void OnGameContextActivated(string name, long arg)
    {
        if (name == GetType().Name) navigator?.ActivateNavigation();
        else navigator?.DeactivateNavigation();
    }
}

/// <summary>What a context shows.</summary>
public sealed record GameContextSet
{
    /// <summary>Left out, it is the one beside the context.</summary>
    public GameObjectHider? gameContextPresenter { get; init; }
    public GameContextElement[] relatedElements { get; init; } = [];
    public bool initial { get; init; }

    /// <summary>A switch fades only when both screens ask for it.</summary>
    public bool requiresInterscreen { get; init; } = true;
}

public sealed record GameContextElement(WindowElement element, bool hideOnOpen = false);
