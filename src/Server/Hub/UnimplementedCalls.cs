using System.Collections.Concurrent;
using static RPC.ServerError;

namespace Server;

/// <summary>
/// Answers the calls that have no rule yet. Most get an empty result. Calls that ask for a change are listed here with a refusal,
/// because an empty result would look like success.
/// </summary>
sealed class UnimplementedCalls(ILogger<UnimplementedCalls> log)
{
    internal static readonly Dictionary<string, Enum> Answers = new()
    {
    };

    readonly ConcurrentDictionary<string, bool> logged = [];

    public T Answer<T>(string call, T empty)
    {
        if (logged.TryAdd(call, true)) log.LogWarning("{Call} has no rule yet", call);
        return Answers.GetValueOrDefault(call) switch
        {
            ServerError reason => throw new Refusal(reason),
            T answer => answer,
            _ => empty,
        };
    }
}
