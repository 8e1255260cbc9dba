namespace Game;

/// <summary>The rays that turn behind congratulations.</summary>
public sealed class RayAnimatorEvents : IEventProvider
{
    public EVEvent? Start;
    public EVEvent? Stop;
}
