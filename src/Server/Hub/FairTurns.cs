namespace Server;

/// <summary>
/// Admits a few at once. Those who wait are admitted in rounds, with one call of each address in each round, so that a thousand calls of one
/// address wait for each other, and not everybody for them.
/// </summary>
sealed class FairTurns(int atOnce)
{
    readonly Lock ordering = new();
    readonly PriorityQueue<(TaskCompletionSource Turn, string Address), (long Round, long Arrival)> waiting = new();

    /// <summary>The round of the last call of each address that waits.</summary>
    readonly Dictionary<string, long> lastRounds = [];

    int free = atOnce;
    long round, arrivals;

    /// <param name="address">Empty for this machine, which may speak for many players: they are admitted in order.</param>
    public Task WaitAsync(string address)
    {
        lock (ordering)
        {
            if (free > 0)
            {
                free--;
                return Task.CompletedTask;
            }
            var turn = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
            var next = Math.Max(round, lastRounds.GetValueOrDefault(address)) + 1;
            if (address != "") lastRounds[address] = next;
            waiting.Enqueue((turn, address), (next, arrivals++));
            return turn.Task;
        }
    }

    /// <summary>Call it once after each wait.</summary>
    public void Release()
    {
        lock (ordering)
        {
            if (!waiting.TryDequeue(out var next, out var place))
            {
                free++;
                return;
            }
            round = place.Round;
            if (lastRounds.GetValueOrDefault(next.Address) == round) lastRounds.Remove(next.Address);
            next.Turn.SetResult();
        }
    }
}
