namespace Game;

public sealed class LevelCongratulationEvents : IEventProvider
{
    /// <summary>Raised after the window has opened itself; the fanfare is bound to this event.</summary>
    public EVEvent<byte>? OpenLevelCongratulationWindow;
    public EVEvent? CloseLevelCongratulationWindow;
}

public sealed class LevelCongratulationOKButton() : EventButton<LevelCongratulationEvents>(level => level.CloseLevelCongratulationWindow?.Invoke());
