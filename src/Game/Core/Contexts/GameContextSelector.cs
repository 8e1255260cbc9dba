namespace Game;

/// <summary>Switches screens behind the interscreen overlay and keeps a history for going back.</summary>
public sealed class GameContextSelector : GameComponent, IFirstStep
{
    readonly Dictionary<string, GameContextSet> contextRegistry = [];
    readonly List<GameContextLauncher> contextStack = [];

    /// <summary>The screens that have been requested. Their pictures need not be loaded ahead again, as scaled copies of most are kept.</summary>
    readonly HashSet<GameContextLauncher> contextsSeen = [];
    GameContextLauncher currentContext = new("", 0);
    Switch? newestSwitch;
    bool immediateUIElementAction = true;
    bool dontPushContext;

    public int maxContextDepth { get; init; } = 5;
    public string CurrentContextName => currentContext.name;
    public long CurrentContextArgument => currentContext.arg;

    /// <summary>True from the moment a switch is accepted until the new screen is shown or the switch has failed.</summary>
    public bool ActivationInProgress => newestSwitch is not null;

    static GameContextEvents ContextEvents => Events<GameContextEvents>();
    static InterscreenEvents Interscreen => Events<InterscreenEvents>();

    /// <summary>Whether a screen with this context name is registered.</summary>
    public bool Has(string contextName) => contextRegistry.ContainsKey(contextName);

    public void Register(string contextName, GameContextSet context) => contextRegistry.TryAdd(contextName, context);

    protected override void Created()
    {
        EVGlobal.Instance.Add(this);
        ContextEvents.RestoreGameContext += RestoreContext;
    }

    void IFirstStep.FirstStep() => StartRoutine(Start());

    IEnumerator<Wait> Start()
    {
        while (!EVGlobal.Instance.Initialized) yield return Wait.Frame;
        Debug.Log(this, "EVGlobal initialized");
        ContextEvents.Register?.Invoke(this);
        ContextEvents.ActivateGameContext += SwitchContextTo; // subscribed last, so that all other handlers run before the switch
        DeactivateAllContexts();
        immediateUIElementAction = false;
        if (contextRegistry.FirstOrDefault(entry => entry.Value.initial).Key is not { } initial) yield break;
        Debug.Log(this, $"Starting the game: initial context {initial}");
        SwitchContextTo(initial, 0);
    }

    void DeactivateAllContexts()
    {
        foreach (var set in contextRegistry.Values) SetContext(set, false, null);
    }

    /// <summary>Switches without announcing the request. Features raise <see cref="GameContextEvents.ActivateGameContext"/> instead.</summary>
    public void SwitchContextTo(string name, long arg)
    {
        if (name == "" || name == CurrentContextName) return;
        if (!contextRegistry.TryGetValue(name, out var next))
        {
            Log.Warning($"There is no context '{name}'");
            return;
        }
        if (CurrentContextName != "") ExchangeContexts(contextRegistry[CurrentContextName], next, new(name, arg, !dontPushContext));
        else ActivateContext(newestSwitch = new(name, arg, false), null);
    }

    void ExchangeContexts(GameContextSet current, GameContextSet next, Switch request)
    {
        if (Interscreen.ShowInterscreen is not { } show) return;
        newestSwitch = request;
        if (Scene.Display.IsDrawn && contextsSeen.Add(new(request.name, request.arg)))
            next.gameContextPresenter?.Owner.PreparePictures(); // while the former screen fades
        var fades = next.requiresInterscreen && current.requiresInterscreen;
        show(fades, () => SetContext(current, false, hidden =>
        {
            if (request != newestSwitch) return; // hiding can be asynchronous, and a newer request may have come meanwhile
            if (hidden) ActivateContext(request, shown =>
            {
                if (shown) HideInterscreen();
                else SetContext(current, true, _ => HideInterscreen());
            });
            else
            {
                HideInterscreen();
                End(request);
            }
        }));

        // An activation handler may have requested another screen; the overlay then stays up for that switch.
        void HideInterscreen()
        {
            if (request == newestSwitch) Interscreen.HideInterscreen?.Invoke(fades, null);
        }
    }

    void ActivateContext(Switch request, Action<bool>? action) => SetContext(contextRegistry[request.name], true, shown =>
    {
        if (shown)
        {
            if (request.canGoBack) PushContext(currentContext);
            currentContext = new(request.name, request.arg);
            RaiseSafely(ContextEvents.GameContextActivated, request);
        }
        action?.Invoke(shown);
        End(request);
        RaiseSafely(ContextEvents.GameContextActivationFinished, request);
    });

    void End(Switch request)
    {
        if (request == newestSwitch) newestSwitch = null;
    }

    /// <summary>Logs exceptions from handlers, so that a failing handler cannot leave the overlay up.</summary>
    static void RaiseSafely(EVEvent<string, long>? handlers, Switch request)
    {
        try { handlers?.Invoke(request.name, request.arg); }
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
                var forced = set.gameContextPresenter is null ? " (force true)" : "";
                Debug.LogError(this,
                    $"Could not invoke action for {nameof(GameContextSet)} (on={on}{forced}): {fault}; stacktrace: {fault.StackTrace}");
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

    /// <summary>Takes the newest entry from the history; its name is empty if there is none.</summary>
    GameContextLauncher PopContext()
    {
        if (contextStack is not [.., var newest]) return new("", 0);
        contextStack.RemoveAt(contextStack.Count - 1);
        return newest;
    }

    void RestoreContext()
    {
        var (name, arg) = PopContext();
        if (name == "") return;
        dontPushContext = true;
        try { ContextEvents.ActivateGameContext?.Invoke(name, arg); }
        finally { dontPushContext = false; }
    }

    readonly record struct GameContextLauncher(string name, long arg);

    /// <summary>A requested screen switch.</summary>
    /// <param name="canGoBack">Whether the screen being left is added to the history.</param>
    sealed record Switch(string name, long arg, bool canGoBack);
}
