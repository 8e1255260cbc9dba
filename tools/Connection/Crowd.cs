using System.Diagnostics;

namespace Connection;

/// <summary>Players who all talk at once, in one thread, as each game has one.</summary>
sealed class Crowd(NetworkSettings settings, int players) : IDisposable
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    readonly Scene scene = new();
    readonly List<Talker> talkers = [];
    long lastFrame = Stopwatch.GetTimestamp();

    /// <summary>Everybody says a line each second. True when every one of them was heard by all, once and in order.</summary>
    public bool Talk(int seconds)
    {
        for (var i = 0; i < players; i++) talkers.Add(new(new(settings, scene.Clock), players));
        WaitUntil(() => talkers.All(talker => talker.Hub.Connected));
        var entering = talkers.Select(talker => talker.EnterAsync()).ToList();
        WaitUntil(() => entering.All(one => one.IsCompleted));
        Console.WriteLine($"{entering.Count(one => one.IsCompletedSuccessfully)} of {players} players are in and talk for {seconds} s");

        var (begin, allocated, said) = (Stopwatch.GetTimestamp(), GC.GetTotalAllocatedBytes(), new List<Task>());
        while (Stopwatch.GetElapsedTime(begin).TotalSeconds is var passed && passed < seconds)
        {
            while (said.Count < passed * players) said.Add(talkers[said.Count % players].SayAsync(said.Count % players));
            Frame();
        }
        WaitUntil(() => said.All(line => line.IsCompleted) && talkers.All(talker => talker.Heard >= said.Count));
        return Report(said, GC.GetTotalAllocatedBytes() - allocated);
    }

    bool Report(List<Task> said, long allocated)
    {
        var unanswered = said.Count(line => !line.IsCompletedSuccessfully);
        var missing = talkers.Sum(talker => said.Count - talker.Heard);
        var faults = talkers.Sum(talker => talker.Faults);
        var times = talkers.SelectMany(talker => talker.AnswerTimes).Order().ToArray();
        Console.WriteLine($"{said.Count} lines said, {talkers.Sum(talker => talker.Heard)} heard");
        Console.WriteLine($"{unanswered} without an answer, {missing} lost, {faults} out of order or twice");
        Console.WriteLine($"answers after {At(0.5)} ms, 99 % within {At(0.99)} ms, the last after {At(1)} ms");
        Console.WriteLine($"{allocated >> 20} MB allocated, {Environment.WorkingSet >> 20} MB in use");
        return unanswered + missing + faults == 0;

        string At(double share) => times.Length == 0 ? "?" : $"{times[(int)((times.Length - 1) * share)]:F1}";
    }

    void WaitUntil(Func<bool> condition)
    {
        for (var begin = Stopwatch.GetTimestamp(); !condition() && Stopwatch.GetElapsedTime(begin) < Patience;) Frame();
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
