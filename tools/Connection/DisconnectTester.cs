using System.Text.Json;
using SkiaSharp;

namespace Connection;

/// <summary>
/// Shows how the connection behaves on an unreliable network: repeats read-only calls and lists every message, result and
/// error. The account that it logs in with does not exist; a failed login does not affect the test.
/// </summary>
sealed class DisconnectTester : GameComponent, IFirstStep
{
    const float WaitTimeStep = 2, MinWaitTime = 2, MaxWaitTime = 600;
    const int MaxMessages = 20, LongestLine = 150;

    static readonly SKColor Fault = new(255, 0, 255), Message = SKColors.White, Result = new(128, 128, 128), Failure = new(255, 0, 0),
        Finished = new(255, 235, 4);

    readonly Queue<SceneObject> messages = new();

    /// <summary>Seconds between two calls.</summary>
    float waitTime = 5;

    public required ScrollRect screenView { get; init; }
    public required Text waitTimeText { get; init; }
    public required Button decrease { get; init; }
    public required Button increase { get; init; }

    static ILocalHub Hub => Service<ILocalHub>();

    void IFirstStep.FirstStep()
    {
        Hub.Error += message => Report($"Error: {message}", Fault);
        Hub.Message += OnMessage;
        decrease.Click.AddListener(() => ChangeWaitTime(-WaitTimeStep));
        increase.Click.AddListener(() => ChangeWaitTime(WaitTimeStep));
        ChangeWaitTime(0);
        StartRoutine(TestCoroutine());
    }

    void ChangeWaitTime(float change)
    {
        waitTime = Math.Clamp(waitTime + change, MinWaitTime, MaxWaitTime);
        waitTimeText.Content = $"{waitTime:#0}";
    }

    void OnMessage(string message)
    {
        if (message == "[Ping]") return;
        Events<DebugEvents>().NetworkFinished?.Invoke();
        Events<DebugEvents>().ProcessingStarted?.Invoke();
        Report($"Message: {message}", Message);
    }

    IEnumerator<Wait> TestCoroutine()
    {
        yield return Wait.Seconds(waitTime);
        yield return Wait.For(CheckTask(Hub.Authorize("a", "a"), "Authorization"));
        while (true)
        {
            yield return Wait.For(CheckTask(Hub.GetPurchaseableItems(), "Get purchaseable items"));
            yield return Wait.For(CheckTask(Hub.GetPurchaseableModifiers(), "Get purchaseable modifiers"));
            yield return Wait.For(CheckTask(Hub.GetLastPublicChatMessages(), "Get last public chat messages"));
        }
    }

    IEnumerator<Wait> CheckTask<T>(Task<T> task, string callName)
    {
        var start = Scene.Clock.Now;
        Events<DebugEvents>().NetworkStarted?.Invoke();
        yield return Wait.Until(task);

        if (task.IsCompletedSuccessfully) Report($"Result: {JsonSerializer.Serialize(task.Result)}", Result);
        else Report($"Error: {task.Exception?.InnerException?.Message}", Failure);
        Events<DebugEvents>().NetworkFinished?.Invoke();
        Events<DebugEvents>().ProcessingFinished?.Invoke();
        Report($"{Scene.Clock.Now} ({Scene.Clock.Now - start}) Finished: {callName}", Finished);
        yield return Wait.Seconds(waitTime);
    }

    void Report(string message, SKColor color)
    {
        Log.Info(message);
        if (messages.Count >= MaxMessages) messages.Dequeue().Destroy();
        var words = message.Length > LongestLine ? message[..LongestLine] + "…" : message;
        var line = Kit.Label(words, Skin.Badge with { Color = color });
        line.SetParent(screenView.Content);
        messages.Enqueue(line);
        StartRoutine(ScrollReport());
    }

    /// <summary>Scrolls to the newest line after the next frame has laid it out.</summary>
    IEnumerator<Wait> ScrollReport()
    {
        yield return Wait.Frame;
        screenView.NormalizedPosition = default;
    }
}
