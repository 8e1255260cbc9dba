namespace Game;

/// <summary>
/// Registers one service. Belongs on the <see cref="EVGlobal"/> object, after the providers whose services it needs in
/// <see cref="RegisterService"/>. In <c>Created</c>, all services are available.
/// </summary>
public abstract class ServiceProvider : GameComponent
{
    public abstract void RegisterService(IServiceLocator locator);
}

/// <summary>
/// Registers a service unless its type is already registered. A provider that is its own service needs no override:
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
