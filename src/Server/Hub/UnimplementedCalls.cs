using System.Collections.Concurrent;

namespace Server;

/// <summary>Answers the calls that have no rule yet with an empty result, which changes nothing.</summary>
sealed class UnimplementedCalls(ILogger<UnimplementedCalls> log)
{
    readonly ConcurrentDictionary<string, bool> logged = [];

    public T Answer<T>(string call, T empty)
    {
        if (logged.TryAdd(call, true)) log.LogWarning("{Call} has no rule yet", call);
        return empty;
    }
}
