/*
 * Keeps calling the server through the shared hub and shows what comes back as coloured lines.
 * FirstStep subscribes to the hub and starts one of two endless drivers: TestCoroutine makes one
 * call after another by way of CheckTask and Check, while TestAwait fires calls through
 * CheckTaskAsync without waiting for them. Both drivers and the hub's events end in Report, which
 * owns the list of lines on screen. The buttons change waitTime while a driver runs.
 */
using System.Text.Json;
using SkiaSharp;

namespace DisconnectFight;

/// <summary>Shows how the connection behaves on an unreliable network: repeats read-only calls and lists every message, result and error.</summary>
sealed class DisconnectTester : GameComponent, IFirstStep
{
    /// <summary>Characters of a line shown on screen; the log gets all of it.</summary>
    const int LongestLine = 150;

    /// <summary>Seconds that <see cref="TestAwait"/> allows for the login.</summary>
    const float LoginTime = 5;

    static readonly SKColor Fault = new(255, 0, 255), Message = SKColors.White, Result = new(128, 128, 128), Failure = new(255, 0, 0),
        Finished = new(255, 235, 4);

    /// <summary>
    /// The lines on screen, oldest first, at most maxMessages of them.
    /// </summary>
    readonly Queue<Text> messages = new();

    public required WindowElement debugIndicators { get; init; }
    public required ScrollRect screenView { get; init; }
    public required Func<SceneObject> textPrefab { get; init; }
    public required Text waitTimeText { get; init; }

    /// <summary>Seconds between two calls.</summary>
    public float waitTime { get; set; } = 5;
    public float waitTimeStep { get; init; } = 2;
    public float minWaitTime { get; init; } = 2;
    public float maxWaitTime { get; init; } = 600;
    public int maxMessages { get; init; } = 20;

    static ILocalHub Hub => Service<ILocalHub>();
    static DebugEvents Lights => Events<DebugEvents>();
    static DisconnectTesterSettings Settings => Service<UniversalSOProvider>().Get<DisconnectTesterSettings>();

    public void IncreaseWaitTime() => ChangeWaitTime(waitTimeStep);
    public void DecreaseWaitTime() => ChangeWaitTime(-waitTimeStep);

    void IFirstStep.FirstStep()
    {
        Hub.Error += OnError;
        Hub.Message += OnMessage;
        debugIndicators.Show();
        // The setting is read once, so a later change does not switch the driver.
        StartRoutine(Settings.OverlapsCalls ? TestAwait() : TestCoroutine());
        ShowWaitTime();
    }

    void ChangeWaitTime(float change)
    {
        // The limits can shift the steps: from 5, two steps of 2 down give 2 instead of 1, and the
        // next step up gives 4. A wait that has begun keeps its old length.
        waitTime = Math.Clamp(waitTime + change, minWaitTime, maxWaitTime);
        ShowWaitTime();
    }

    void ShowWaitTime() => waitTimeText.Content = $"{waitTime:#0}";

    void OnError(string message) => Report($"Error: {message}", Fault);

    void OnMessage(string message)
    {
        // Pings are left out, so they neither touch the lights nor push other lines off the
        // screen.
        if (message == "[Ping]") return;
        Lights.NetworkFinished?.Invoke();
        // The matching ProcessingFinished is raised in Check, when a call of the sequential driver
        // ends.
        Lights.ProcessingStarted?.Invoke();
        Report($"Message: {message}", Message);
    }

    /// <summary>Sends each call after the previous one has ended.</summary>
    IEnumerator<Wait> TestCoroutine()
    {
        yield return Wait.Seconds(waitTime);
        yield return Wait.For(CheckTask(Hub.Authorize(Settings.Email, Settings.Password), "Authorization"));
        while (true)
        {
            // No pause is needed between these calls, because Check ends each one with a wait of
            // waitTime.
            yield return Wait.For(CheckTask(Hub.GetPurchaseableItems(), "Get purchaseable items"));
            yield return Wait.For(CheckTask(Hub.GetPurchaseableModifiers(), "Get purchaseable modifiers"));
            yield return Wait.For(CheckTask(Hub.GetLastPublicChatMessages(), "Get last public chat messages"));
        }
    }

    /// <summary>Sends three calls at once, whether or not earlier ones have ended.</summary>
    IEnumerator<Wait> TestAwait()
    {
        yield return Wait.Seconds(waitTime);
        // The task can be dropped, because CheckTaskAsync catches and reports the exceptions
        // itself.
        _ = CheckTaskAsync(Hub.Authorize(Settings.OverlappingEmail, Settings.OverlappingPassword), "Authorization");
        // A fixed time, not a wait for the answer: the calls below go out even if the login is
        // still open or has failed.
        yield return Wait.Seconds(LoginTime);
        // The numbers tell overlapping calls of the same kind apart: the first round has 1 to 3,
        // the second 4 to 6.
        var counter = 1;
        while (true)
        {
            _ = CheckTaskAsync(Hub.GetPurchaseableItems(), $"{counter++} Get purchaseable items");
            _ = CheckTaskAsync(Hub.GetPurchaseableModifiers(), $"{counter++} Get purchaseable modifiers");
            _ = CheckTaskAsync(Hub.GetLastPublicChatMessages(), $"{counter++} Get last public chat messages");
            yield return Wait.Seconds(waitTime);
        }
    }

    IEnumerator<Wait> CheckTask<T>(Task<T> task, string message)
    {
        // This method is no iterator itself, so the time is taken at once, when the task has just
        // been created, and not when the routine first runs.
        var start = Scene.Clock.Now;
        var call = TaskCoroutine.Get(task, ReportResult, fault => Report($"Error: {fault}, {task.Exception!.Message}", Failure));
        return Check(call, () => ReportFinished(start, message));
    }

    /// <summary>For trying out a call that has no result.</summary>
    IEnumerator<Wait> CheckTask(Task task, string message) =>
        Check(TaskCoroutine.Get(task), () => Report($"{Scene.Clock.Now} Finished: {message}", Finished));

    /// <summary>
    /// The final report comes as a callback, so that the duration in it is worked out only after
    /// the call has ended.
    /// </summary>
    IEnumerator<Wait> Check(IEnumerator<Wait> call, Action reportFinished)
    {
        Lights.NetworkStarted?.Invoke();
        yield return Wait.For(call);
        Lights.NetworkFinished?.Invoke();
        Lights.ProcessingFinished?.Invoke();
        reportFinished();
        yield return Wait.Seconds(waitTime);
    }

    async Task CheckTaskAsync<T>(Task<T> task, string message)
    {
        var start = Scene.Clock.Now;
        try
        {
            var result = await task;
            ReportFinished(start, message);
            // Still inside the try: a result that cannot be serialized adds an error line after
            // the finished one.
            ReportResult(result);
        }
        catch (Exception fault) { Report($"Error: {message}, {fault.Message}", Failure); }
    }

    void ReportResult<T>(T result) => Report($"Result: {JsonSerializer.Serialize(result)}", Result);

    void ReportFinished(DateTime start, string message) => Report($"{Scene.Clock.Now} ({Scene.Clock.Now - start}) Finished: {message}", Finished);

    void Report(string message, SKColor color)
    {
        // Makes room before adding: with a maximum of 20, the 21st line removes the first. The
        // maximum must be at least 1, as an empty queue has nothing to remove.
        if (messages.Count >= maxMessages) messages.Dequeue().Owner.Destroy();
        var line = textPrefab().Get<Text>();
        // A cut line has 150 characters and the ellipsis. Line breaks become spaces, so that each
        // report stays one line of text.
        line.Content = (message.Length > LongestLine ? message[..LongestLine] + "…" : message).ReplaceLineEndings(" ");
        line.Color = color;
        messages.Enqueue(line);
        Debug.Log(this, message);
        StartRoutine(ScrollReport(line));
    }

    /// <summary>Adds the line to the list and scrolls to it after the next frame has laid it out.</summary>
    IEnumerator<Wait> ScrollReport(Text line)
    {
        line.Owner.SetParent(screenView.Content);
        yield return Wait.Frame;
        screenView.NormalizedPosition = default;
    }
}
