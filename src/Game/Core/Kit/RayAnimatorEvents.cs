namespace Game;

/// <summary>Starts and stops the rotating rays of congratulation windows.</summary>
public sealed class RayAnimatorEvents : IEventProvider
{
    public EVEvent? Start;
    public EVEvent? Stop;
}
