namespace Game;

/// <summary>A small light that one debug event turns on and another turns off.</summary>
public abstract class DebugIndicator(Action<DebugEvents, EVEvent> litBy, Action<DebugEvents, EVEvent> clearedBy) : GameComponent
{
    public void TurnOn() => Owner.Hidden = false;
    public void TurnOff() => Owner.Hidden = true;

    protected override void Created()
    {
        TurnOff();
        litBy(Events<DebugEvents>(), TurnOn);
        clearedBy(Events<DebugEvents>(), TurnOff);
    }
}

public sealed class NetworkIndicator()
    : DebugIndicator((debug, on) => debug.NetworkStarted += on, (debug, off) => debug.NetworkFinished += off);

public sealed class ProcessingIndicator()
    : DebugIndicator((debug, on) => debug.ProcessingStarted += on, (debug, off) => debug.ProcessingFinished += off);

public sealed class UIIndicator()
    : DebugIndicator((debug, on) => debug.UIStarted += on, (debug, off) => debug.UIFinished += off);
