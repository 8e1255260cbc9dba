using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Remembers recently logged exceptions, so that a failing frame step does not flood the log.</summary>
sealed class RepeatedFaults
{
    /// <summary>Frames for which an exception must stay away before it is logged again.</summary>
    const int QuietFrames = 60;

    readonly Dictionary<(string Where, Type Kind, string Message), long> lastSeen = [];
    long frame;

    public void NextFrame()
    {
        frame++;
        if (lastSeen.Count == 0 || frame % QuietFrames != 0) return;
        foreach (var (fault, seen) in lastSeen)
            if (frame - seen > QuietFrames) lastSeen.Remove(fault);
    }

    public bool IsRepeated(string where, Exception fault)
    {
        ref var seen = ref CollectionsMarshal.GetValueRefOrAddDefault(lastSeen, (where, fault.GetType(), fault.Message), out var isKnown);
        var isRepeated = isKnown && frame - seen <= QuietFrames;
        seen = frame;
        return isRepeated;
    }
}
