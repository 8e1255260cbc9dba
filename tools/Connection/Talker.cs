using System.Diagnostics;

namespace Connection;

/// <summary>
/// One of the crowd: says numbered lines, and notices when somebody's line is missing, comes twice or comes too early.
/// </summary>
sealed class Talker(SignalRCoreNetworkClient hub, int speakers)
{
    readonly int[] lastHeard = new int[speakers];

    public SignalRCoreNetworkClient Hub => hub;
    public List<double> AnswerTimes { get; } = [];
    public int Said { get; private set; }
    public int Heard { get; private set; }
    public int Faults { get; private set; }

    public async Task EnterAsync()
    {
        hub.EvtOnUserPostedMessageToPublicChat += line => Listen(line.MessageText);
        await hub.RegisterGuestAccount("");
        await hub.RegisterKey("crowd");
    }

    /// <summary>The own line must have been heard when the answer comes, because the server has sent it first.</summary>
    public async Task SayAsync(int speaker)
    {
        var (number, begin) = (++Said, Stopwatch.GetTimestamp());
        await hub.SendMessageToPublicChat($"{speaker} {number}");
        AnswerTimes.Add(Stopwatch.GetElapsedTime(begin).TotalMilliseconds);
        if (lastHeard[speaker] < number) Faults++;
    }

    void Listen(string line)
    {
        var (speaker, number) = (int.Parse(line.Split(' ')[0]), int.Parse(line.Split(' ')[1]));
        Heard++;
        if (number != lastHeard[speaker] + 1) Faults++;
        lastHeard[speaker] = number;
    }
}
