using System.Text.Json;

namespace Game;

public sealed class LiveUpdateEvents : IEventProvider
{
    /// <summary>
    /// Raised every few seconds while the server can be reached. Whatever is open and shows other players asks whether it is still true.
    /// </summary>
    public EVEvent? LookAgain;
}

/// <summary>The server pushes what happens to the player. What others do in their rooms, families and schools has to be asked for.</summary>
public sealed class LiveUpdates : GameComponent, IFirstStep
{
    const float Interval = 4;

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
