using System.Diagnostics;

namespace Connection;

/// <summary>One client of the load test: sends numbered chat messages and counts those that arrive twice or out of order.</summary>
sealed class Talker(SignalRCoreNetworkClient hub, int speakers)
{
    readonly int[] lastReceived = new int[speakers];

    public SignalRCoreNetworkClient Hub => hub;
    public List<double> AnswerTimes { get; } = [];
    public int Sent { get; private set; }
    public int Received { get; private set; }
    public int OrderErrors { get; private set; }

    public async Task LogInAsync()
    {
        hub.EvtOnUserPostedMessageToPublicChat += line => OnMessage(line.MessageText);
        await hub.RegisterGuestAccount("");
        await hub.RegisterKey("crowd");
    }

    /// <summary>Sends the next message. The server pushes a message before it answers the call, so a later push counts as an error.</summary>
    public async Task SendAsync(int speaker)
    {
        var (number, begin) = (++Sent, Stopwatch.GetTimestamp());
        await hub.SendMessageToPublicChat($"{speaker} {number}");
        AnswerTimes.Add(Stopwatch.GetElapsedTime(begin).TotalMilliseconds);
        if (lastReceived[speaker] < number) OrderErrors++;
    }

    /// <summary>Ignores what the server's neighbours say.</summary>
    void OnMessage(string line)
    {
        if (line.Split(' ') is not [var first, var second] || !int.TryParse(first, out var speaker) || !int.TryParse(second, out var number)) return;
        Received++;
        if (number != lastReceived[speaker] + 1) OrderErrors++;
        lastReceived[speaker] = number;
    }
}
