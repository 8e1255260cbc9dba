namespace Game;

public sealed class DragonRewardEvents : IEventProvider
{
    public EVEvent? OpenPrizeFundWindow;

    /// <summary>The stars on the dragon's screen were pressed.</summary>
    public EVEvent? StarsPressed;
}
