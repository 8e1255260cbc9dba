namespace Game;

public sealed class LevelCongratulationEvents : IEventProvider
{
    /// <summary>It opens by itself; this is for the fanfare.</summary>
    public EVEvent<byte>? OpenLevelCongratulationWindow;
    public EVEvent? CloseLevelCongratulationWindow;
}

public sealed class LevelCongratulationOKButton() : EventButton<LevelCongratulationEvents>(level => level.CloseLevelCongratulationWindow?.Invoke());
