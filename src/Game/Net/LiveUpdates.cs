using System.Text.Json;

namespace Game;

public sealed class LiveUpdateEvents : IEventProvider
{
    /// <summary>
    /// Raised every few seconds while the server can be reached. <see cref="LiveUpdates.Follow"/> hears it for whatever shows other players.
    /// </summary>
    public EVEvent? LookAgain;
}

/// <summary>The server pushes what happens to the player. What others do in their rooms, families and schools has to be asked for.</summary>
public sealed class LiveUpdates : GameComponent, IFirstStep
{
    const float Interval = 4;

    /// <summary>Keeps what is open true: asks every few seconds, and shows an answer that says something new.</summary>
    /// <param name="doing">For the log, such as "Looking at the schools again".</param>
    /// <param name="shown">What is on the screen. If that is another object by the time of the answer, the answer is no longer wanted.</param>
    /// <returns>Asks at once, for when it opens.</returns>
    public static Action Follow<T>(string doing, Func<bool> isOpen, Func<T?> shown, Func<Task<T?>> ask, Action<T> show) where T : class
    {
        var requests = 0;
        return Repeat(doing, isOpen, async () =>
        {
            var (request, before) = (++requests, shown());
            var answer = await BusyServerCall.GetAsync(ask());
            if (answer is null || request != requests || !isOpen() || !ReferenceEquals(before, shown())) return;
            if (!AreSame(answer, before)) show(answer);
        });
    }

    /// <summary>Looks again every few seconds as long as it is due, but not before the last look has ended.</summary>
    /// <returns>Looks at once, if it is due.</returns>
    public static Action Repeat(string doing, Func<bool> isDue, Func<Task> look)
    {
        var running = 0;
        EVGlobal.Events<LiveUpdateEvents>().LookAgain += () =>
        {
            if (running == 0) Look();
        };
        return Look;

        void Look()
        {
            if (isDue()) LookAsync().Forget(doing);
        }

        async Task LookAsync()
        {
            running++;
            try { await look(); }
            finally { running--; }
        }
    }

    /// <summary>Whether two records say the same, so that nothing needs to be drawn anew.</summary>
    public static bool AreSame<T>(T one, T other) =>
        JsonSerializer.SerializeToUtf8Bytes(one, WireFormat.Options).SequenceEqual(JsonSerializer.SerializeToUtf8Bytes(other, WireFormat.Options));

    void IFirstStep.FirstStep() => StartRoutine(LookAgain());

    /// <summary>Not during a press, which would lose its target.</summary>
    IEnumerator<Wait> LookAgain()
    {
        while (true)
        {
            yield return Wait.Seconds(Interval);
            if (Account is not null && LocalHub.Connected && !Scene.Display.Pointer.IsDown()) Events<LiveUpdateEvents>().LookAgain?.Invoke();
        }
    }
}
