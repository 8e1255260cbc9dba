namespace Game;

/// <summary>
/// Registers one service. It stands on the object of <see cref="EVGlobal"/>, after those whose services it needs while it
/// registers; in its creation step it finds all of them.
/// </summary>
public abstract class ServiceProvider : GameComponent
{
    public abstract void RegisterService(IServiceLocator locator);
}

/// <summary>
/// Registers its service unless there is one. What is a service itself needs no more than its name:
/// <c>public sealed class HomeMonstersProvider : ServiceProvider&lt;HomeMonstersProvider&gt;</c>
/// </summary>
public abstract class ServiceProvider<TService> : ServiceProvider where TService : class
{
    public sealed override void RegisterService(IServiceLocator locator)
    {
        if (locator.Get<TService>() is null) locator.Add(CreateService(locator));
    }

    protected virtual TService CreateService(IServiceLocator locator) =>
        this as TService ?? throw new InvalidOperationException($"{GetType().Name} makes no {typeof(TService).Name}");
}
