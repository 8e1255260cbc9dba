namespace Game;

/// <summary>A small light that one debug event turns on and another turns off.</summary>
public abstract class DebugIndicator(Action<DebugEvents, EVEvent> litBy, Action<DebugEvents, EVEvent> clearedBy) : GameComponent
{
    protected override void Created()
    {
        Owner.Hidden = true;
        litBy(Events<DebugEvents>(), () => Owner.Hidden = false);
        clearedBy(Events<DebugEvents>(), () => Owner.Hidden = true);
    }
}

public sealed class NetworkIndicator()
    : DebugIndicator((debug, on) => debug.NetworkStarted += on, (debug, off) => debug.NetworkFinished += off);

public sealed class ProcessingIndicator()
    : DebugIndicator((debug, on) => debug.ProcessingStarted += on, (debug, off) => debug.ProcessingFinished += off);

public sealed class UIIndicator()
    : DebugIndicator((debug, on) => debug.UIStarted += on, (debug, off) => debug.UIFinished += off);
