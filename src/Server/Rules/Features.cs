using System.Collections.Concurrent;

namespace Server;

/// <summary>Finds all rules that have something in common. They are made when they are first needed, because they use each other.</summary>
public sealed class Features(IServiceProvider services)
{
    readonly ConcurrentDictionary<Type, object> found = [];

    internal T[] All<T>() where T : IRules => (T[])found.GetOrAdd(typeof(T), _ => Find<T>());

    T[] Find<T>() => [.. GameHub.RuleClasses.Where(typeof(T).IsAssignableFrom).Select(rules => (T)services.GetRequiredService(rules))];
}
