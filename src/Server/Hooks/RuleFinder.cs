using System.Collections.Concurrent;

namespace Server;

/// <summary>Finds all rule classes that implement an interface. They are resolved on first use, because injecting them would form cycles.</summary>
public sealed class RuleFinder(IServiceProvider services)
{
    readonly ConcurrentDictionary<Type, object> found = [];

    internal T[] All<T>() where T : IRules => (T[])found.GetOrAdd(typeof(T), _ => Find<T>());

    /// <summary>Includes services registered under the interface itself, which is how a test adds rules.</summary>
    T[] Find<T>() =>
    [
        .. GameHub.RuleClasses.Where(typeof(T).IsAssignableFrom).Select(rules => (T)services.GetRequiredService(rules)),
        .. services.GetServices<T>(),
    ];
}
