using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Knows which faults have just been told, so that a broken frame step does not fill the log sixty times a second.</summary>
sealed class RepeatedFaults
{
    /// <summary>In frames. A fault that stays away for longer is news again.</summary>
    const int Memory = 60;

    readonly Dictionary<(string Where, Type Kind, string Message), long> lastSeen = [];
    long frame;

    public void NextFrame()
    {
        frame++;
        if (lastSeen.Count == 0 || frame % Memory != 0) return;
        foreach (var (fault, seen) in lastSeen)
            if (frame - seen > Memory) lastSeen.Remove(fault);
    }

    public bool IsRepeated(string where, Exception fault)
    {
        ref var seen = ref CollectionsMarshal.GetValueRefOrAddDefault(lastSeen, (where, fault.GetType(), fault.Message), out var isKnown);
        var isRepeated = isKnown && frame - seen <= Memory;
        seen = frame;
        return isRepeated;
    }
}
