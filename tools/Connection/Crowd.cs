/*
 * Measures how a chat server copes with many clients. Talk connects and logs in all talkers, sends
 * messages at a steady rate, waits for the stragglers and lets Report judge the counts. Network
 * and scene advance only in Frame, so each wait has to keep calling it instead of blocking.
 */
using System.Diagnostics;

namespace Connection;

/// <summary>Load test: many clients chat at once, all driven from one thread.</summary>
sealed class Crowd(NetworkSettings settings, int players) : IDisposable
{
    /// <summary>
    /// Limit for each single wait, not for the whole test.
    /// </summary>
    static readonly TimeSpan Timeout = TimeSpan.FromSeconds(30);

    readonly Scene scene = new();
    readonly List<Talker> talkers = [];
    long lastFrame = Stopwatch.GetTimestamp();

    /// <summary>Each client sends one chat message per second. Returns true if every client received every message once and in order.</summary>
    public bool Talk(int seconds)
    {
        for (var i = 0; i < players; i++) talkers.Add(new(new(settings, scene.Clock), players));
        WaitUntil(() => talkers.All(talker => talker.Hub.Connected));
        var logins = talkers.Select(talker => talker.LogInAsync()).ToList();
        // A failed login counts as completed too; the line below shows how many succeeded.
        WaitUntil(() => logins.All(one => one.IsCompleted));
        Console.WriteLine($"{logins.Count(one => one.IsCompletedSuccessfully)} of {players} players are in and talk for {seconds} s");

        var (begin, allocated, sent) = (Stopwatch.GetTimestamp(), GC.GetTotalAllocatedBytes(), new List<Task>());
        // The number due follows from the time passed, so a slow frame is caught up: with 100
        // players, 250 messages are due after 2.5 s. Senders take turns.
        while (Stopwatch.GetElapsedTime(begin).TotalSeconds is var passed && passed < seconds)
        {
            while (sent.Count < passed * players) sent.Add(talkers[sent.Count % players].SendAsync(sent.Count % players));
            Frame();
        }
        WaitUntil(() => sent.All(line => line.IsCompleted) && talkers.All(talker => talker.Received >= sent.Count));
        return Report(sent, GC.GetTotalAllocatedBytes() - allocated);
    }

    bool Report(List<Task> sent, long allocated)
    {
        var unanswered = sent.Count(line => !line.IsCompletedSuccessfully);
        // Each talker should get all messages, its own included: 250 sent to 100 talkers make
        // 25,000.
        var missing = talkers.Sum(talker => sent.Count - talker.Received);
        var orderErrors = talkers.Sum(talker => talker.OrderErrors);
        var times = talkers.SelectMany(talker => talker.AnswerTimes).Order().ToArray();
        Console.WriteLine($"{sent.Count} messages sent, {talkers.Sum(talker => talker.Received)} received");
        Console.WriteLine($"{unanswered} without an answer, {missing} lost, {orderErrors} out of order or twice");
        Console.WriteLine($"answers after {At(0.5)} ms, 99 % within {At(0.99)} ms, the last after {At(1)} ms");
        Console.WriteLine($"{allocated >> 20} MB allocated, {Environment.WorkingSet >> 20} MB in use");
        return unanswered + missing + orderErrors == 0;

        // Picks from the sorted times, rounding the index down: of 200 times, 0.99 takes index
        // 197.
        string At(double share) => times.Length == 0 ? "?" : $"{times[(int)((times.Length - 1) * share)]:F1}";
    }

    void WaitUntil(Func<bool> condition)
    {
        // Also returns when time is up, without saying so; the counts in Report then reveal what
        // is missing.
        for (var begin = Stopwatch.GetTimestamp(); !condition() && Stopwatch.GetElapsedTime(begin) < Timeout;) Frame();
    }

    void Frame()
    {
        Thread.Sleep(1);
        foreach (var talker in talkers) talker.Hub.Step();
        scene.Frame(Stopwatch.GetElapsedTime(lastFrame).TotalSeconds);
        lastFrame = Stopwatch.GetTimestamp();
    }

    public void Dispose()
    {
        foreach (var talker in talkers) talker.Hub.Dispose();
        scene.Dispose();
    }
}
