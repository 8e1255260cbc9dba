/*
 * Plays back the queued pushes and pauses one after another. Add may be called from any thread and
 * only stores a step; the routine MainThreadChecker, started by StartTutorial, takes the steps out
 * and runs them. Restart, at each arrival or loss of account data, stops that routine and empties
 * the queue, so StartTutorial has to come after AccountDataAvailable.
 */
namespace Game;

/// <summary>
/// Raises the pushes that <see cref="TutorialNetworkModule"/> imitates, in order and on the main thread. What is queued belongs to one account:
/// it is dropped when that account goes or another arrives.
/// </summary>
public sealed class TutorialNetworkModuleDelayedNotifier : GameComponent
{
    /// <summary>
    /// Guards the queue and acceptsActions together, as steps are added from pool threads.
    /// </summary>
    readonly Lock _actionSync = new();
    readonly Queue<QueuedStep> tutorialActions = [];

    /// <summary>Whether the account belongs to the tutorial. Guarded by the lock too, because an answer may still be under way at a logout.</summary>
    bool acceptsActions;
    /// <summary>
    /// Keeps the routine alive while the queue is empty. It isn't looked at while steps remain, so
    /// those queued before TutorialFinished still run.
    /// </summary>
    bool tutorialActive;
    Routine? mainThreadCheckerCoroutine;

    protected override void Created()
    {
        Events<SystemEvents>().AccountDataAvailable += account => Restart(accepts: !account.TutorialFinished);
        Events<SystemEvents>().AccountDataUnavailable += () => Restart(accepts: false);
        Events<TutorialEvents>().StartTutorial += OnStartTutorial;
        Events<TutorialEvents>().TutorialFinished += () => tutorialActive = false;
        // Calling Notify here only creates the iterator. Its body, and with it the push, runs when
        // the routine reaches the step.
        Events<TutorialEvents>().AddNotifier += (notifier, arguments) => Add(notifier, Notify(notifier, arguments));
        Events<TutorialEvents>().AddDelay += delay => Add($"pause of {delay} s", Pause(delay));
    }

    void OnStartTutorial(long userId)
    {
        tutorialActive = true;
        // A second routine would take steps from the same queue and run them alongside the first,
        // breaking their order.
        if (mainThreadCheckerCoroutine is not { IsRunning: true }) mainThreadCheckerCoroutine = StartRoutine(MainThreadChecker());
    }

    void Restart(bool accepts)
    {
        StopRoutines();
        tutorialActive = false;
        // Flag and queue change under one lock. At a logout, a late step is either added before
        // and cleared, or comes after and is refused.
        lock (_actionSync)
        {
            acceptsActions = accepts;
            tutorialActions.Clear();
        }
    }

    void Add(string description, IEnumerator<Wait> steps)
    {
        lock (_actionSync)
            if (acceptsActions) tutorialActions.Enqueue(new(description, steps));
    }

    IEnumerator<Wait> MainThreadChecker()
    {
        yield return Wait.Frame;
        while (true)
        {
            QueuedStep? next;
            // The lock covers only the removal. Held while the step runs, it would block Add for
            // the whole of a pause.
            lock (_actionSync) tutorialActions.TryDequeue(out next);
            if (next is not null)
            {
                Debug.Log(this, $"Running next action {next.Description}");
                // The next step isn't taken until this one has ended, which makes a queued pause
                // delay the pushes behind it.
                yield return Wait.For(next.Steps);
            }
            else if (tutorialActive) yield return Wait.Frame;
            else yield break;
        }
    }

    static IEnumerator<Wait> Pause(float seconds)
    {
        yield return Wait.Seconds(seconds);
    }

    static IEnumerator<Wait> Notify(string notifier, object[] arguments)
    {
        // An unknown name costs one frame and is otherwise skipped. A push that completed at once
        // needs no wait.
        if (Push(notifier, arguments) is not { } push) yield return Wait.Frame;
        else if (!push.IsCompleted) yield return Wait.Until(push);
    }

    /// <summary>Returns null for an unknown name.</summary>
    static Task? Push(string notifier, object[] arguments) => notifier switch
    {
        nameof(IClient.OnPotionBrewed) => LocalHub.OnPotionBrewed((TemporaryPotion)arguments[0]),
        nameof(OnPotionBrewedFinish) => OnPotionBrewedFinish((TemporaryPotion)arguments[0]),
        nameof(IClient.OnPotionRemovedFromGamefield) => LocalHub.OnPotionRemovedFromGamefield((long)arguments[0], (byte)arguments[1]),
        nameof(IClient.OnMoneyBalanceChanged) => LocalHub.OnMoneyBalanceChanged((MultiCurrency)arguments[0]),
        nameof(IClient.OnExperienceAmountChanged) => LocalHub.OnExperienceAmountChanged((ulong)arguments[0], (ulong)arguments[1]),
        nameof(IClient.OnPowerChanged) => LocalHub.OnPowerChanged((long)arguments[0], (double)arguments[1], (double)arguments[2]),
        nameof(IClient.OnItemAddedToDecorations) => LocalHub.OnItemAddedToDecorations((Item)arguments[0]),
        nameof(IClient.OnItemAddedToLounge) => LocalHub.OnItemAddedToLounge((Item)arguments[0]),
        nameof(IClient.OnItemRemovedFromStoreroom) => LocalHub.OnItemRemovedFromStoreroom((long)arguments[0]),
        _ => null
    };

    /// <summary>Pushes the potion once more, ready now.</summary>
    internal static Task OnPotionBrewedFinish(TemporaryPotion potion)
    {
        // The brewing time has already passed as a queued pause, or is waived when the potion is
        // restored after a restart.
        potion.ReadyAfter = 0;
        return LocalHub.OnPotionBrewed(potion);
    }

    sealed record QueuedStep(string Description, IEnumerator<Wait> Steps);
}
