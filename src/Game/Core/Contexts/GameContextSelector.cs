namespace Game;

/// <summary>Switches between the screens behind a cover, and remembers the way back.</summary>
public sealed class GameContextSelector : GameComponent, IFirstStep
{
    readonly Dictionary<string, GameContextSet> contextRegistry = [];
    readonly List<GameContextLauncher> contextStack = [];
    GameContextLauncher currentContext = new("", 0);
    Switch? newestSwitch;
    bool immediateUIElementAction = true;
    bool isGoingBack;

    public int maxContextDepth { get; init; } = 5;
    public string CurrentContextName => currentContext.name;

    /// <summary>True from an accepted request until its screen stands, or has failed to.</summary>
    public bool ActivationInProgress => newestSwitch is not null;

    static GameContextEvents Announcements => Events<GameContextEvents>();
    static InterscreenEvents Cover => Events<InterscreenEvents>();

    /// <summary>Whether there is such a screen in this game.</summary>
    public bool Has(string contextName) => contextRegistry.ContainsKey(contextName);

    public void Register(string contextName, GameContextSet context) => contextRegistry.TryAdd(contextName, context);

    protected override void Created()
    {
        EVGlobal.Instance.Add(this);
        Announcements.RestoreGameContext += RestoreContext;
    }

    void IFirstStep.FirstStep() => StartRoutine(Start());

    IEnumerator<Wait> Start()
    {
        while (!EVGlobal.Instance.Initialized) yield return Wait.Frame;
        Tell("EVGlobal initialized");
        Announcements.Register?.Invoke(this);
        Announcements.ActivateGameContext += SwitchContextTo; // after all others, so that they hear a request before anything changes
        foreach (var set in contextRegistry.Values) SetContext(set, false, null);
        immediateUIElementAction = false;
        if (contextRegistry.FirstOrDefault(entry => entry.Value.initial).Key is not { } initial) yield break;
        Tell($"Starting the game: initial context {initial}");
        SwitchContextTo(initial, 0);
    }

    void SwitchContextTo(string name, long arg)
    {
        if (name == "" || name == CurrentContextName) return;
        if (!contextRegistry.TryGetValue(name, out var next))
        {
            if (Registry.Contexts.Contains(name)) NotYet.Tell();
            else Log.Warning($"There is no context '{name}'");
            return;
        }
        if (CurrentContextName != "") ExchangeContexts(contextRegistry[CurrentContextName], next, new(name, arg, !isGoingBack));
        else ActivateContext(newestSwitch = new(name, arg, false), null);
    }

    void ExchangeContexts(GameContextSet current, GameContextSet next, Switch request)
    {
        if (Cover.ShowInterscreen is not { } show) return;
        newestSwitch = request;
        var fades = next.requiresInterscreen && current.requiresInterscreen;
        show(fades, () => SetContext(current, false, hidden =>
        {
            if (request != newestSwitch) return; // a screen may take its time to go
            if (hidden) ActivateContext(request, shown =>
            {
                if (shown) Uncover();
                else SetContext(current, true, _ => Uncover());
            });
            else
            {
                Uncover();
                End(request);
            }
        }));

        // A hearer of the activation may have asked for yet another screen: then the cover is needed for that one.
        void Uncover()
        {
            if (request == newestSwitch) Cover.HideInterscreen?.Invoke(fades, null);
        }
    }

    void ActivateContext(Switch request, Action<bool>? action) => SetContext(contextRegistry[request.name], true, shown =>
    {
        if (shown)
        {
            if (request.canGoBack) PushContext(currentContext);
            currentContext = new(request.name, request.arg);
            Announce(Announcements.GameContextActivated, request);
        }
        action?.Invoke(shown);
        End(request);
        Announce(Announcements.GameContextActivationFinished, request);
    });

    void End(Switch request)
    {
        if (request == newestSwitch) newestSwitch = null;
    }

    /// <summary>A fault in somebody who hears of a switch must not leave the player behind the cover.</summary>
    static void Announce(EVEvent<string, long>? news, Switch request)
    {
        try { news?.Invoke(request.name, request.arg); }
        catch (Exception fault) { Log.Error($"Switching to {request.name}", fault); }
    }

    void SetContext(GameContextSet set, bool on, Action<bool>? action)
    {
        if (set.gameContextPresenter is { } presenter) presenter.SetGOActive(on, Finish);
        else Finish(on);

        void Finish(bool result)
        {
            if (result == on) SetContextElements(set, on);
            try { action?.Invoke(result == on); }
            catch (Exception fault)
            {
                Log.Error($"[{nameof(GameContextSelector)}.{nameof(SetContext)}] Could not invoke action for {nameof(GameContextSet)} (on={on})", fault);
            }
        }
    }

    void SetContextElements(GameContextSet set, bool on)
    {
        foreach (var (element, hideOnOpen) in set.relatedElements)
        {
            element.Owner.Active = true;
            if (on && !hideOnOpen) element.Show(immediateUIElementAction);
            else element.Hide(immediateUIElementAction);
        }
    }

    void PushContext(GameContextLauncher context)
    {
        while (contextStack.Count >= maxContextDepth) contextStack.RemoveAt(0);
        contextStack.Add(context);
    }

    void RestoreContext()
    {
        if (contextStack.Count == 0) return;
        var (name, arg) = contextStack[^1];
        contextStack.RemoveAt(contextStack.Count - 1);
        isGoingBack = true;
        try { Announcements.ActivateGameContext?.Invoke(name, arg); }
        finally { isGoingBack = false; }
    }

    static void Tell(string line) => Log.Info($"[{nameof(GameContextSelector)}.{nameof(Start)}] {line}");

    readonly record struct GameContextLauncher(string name, long arg);

    /// <summary>What was asked for last, until it has come to its end.</summary>
    /// <param name="canGoBack">Whether the screen that is left goes onto the way back.</param>
    sealed record Switch(string name, long arg, bool canGoBack);
}
