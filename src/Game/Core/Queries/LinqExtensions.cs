using System.Diagnostics.CodeAnalysis;

namespace Utility.Linq;

/// <summary>
/// Query operators for sequences that may be null, such as the result of a failed server call. Null counts as empty unless noted.
/// Put <c>using Utility.Linq;</c> below a file's namespace line: there these operators take precedence over the standard ones, whereas
/// above it the two are ambiguous.
/// </summary>
public static class LinqExtensions
{
    public static List<T> ToList<T>(this IEnumerable<T>? enumerator) => [.. enumerator ?? []];

    /// <summary>Returns null for a null source.</summary>
    [return: NotNullIfNotNull(nameof(enumerator))]
    public static T[]? ToArray<T>(this IEnumerable<T>? enumerator) => enumerator is null ? null : [.. enumerator];

    /// <summary>Of elements with equal keys, the last is kept.</summary>
    public static Dictionary<TKey, TValue> ToDictionary<TKey, TValue>(this IEnumerable<TValue>? enumerator, Func<TValue, TKey> keySelector)
        where TKey : notnull => ToDictionary(enumerator, keySelector, item => item);

    /// <summary>Of elements with equal keys, the last is kept.</summary>
    public static Dictionary<TKey, TValue> ToDictionary<TSource, TKey, TValue>(
        this IEnumerable<TSource>? enumerator, Func<TSource, TKey> keySelector, Func<TSource, TValue> valueSelector) where TKey : notnull
    {
        var result = new Dictionary<TKey, TValue>();
        foreach (var item in enumerator ?? []) result[keySelector(item)] = valueSelector(item);
        return result;
    }

    public static IEnumerable<T> Where<T>(this IEnumerable<T>? enumerator, Func<T, bool> predicate) => Enumerable.Where(enumerator ?? [], predicate);

    public static T? FirstOrDefault<T>(this IEnumerable<T>? enumerator, Func<T, bool>? predicate = null) =>
        Enumerable.FirstOrDefault(Matching(enumerator, predicate));

    public static T? LastOrDefault<T>(this IEnumerable<T>? enumerator, Func<T, bool>? predicate = null) =>
        Enumerable.LastOrDefault(Matching(enumerator, predicate));

    public static IEnumerable<TOut> Select<TIn, TOut>(this IEnumerable<TIn>? enumerator, Func<TIn, TOut> converter) =>
        Enumerable.Select(enumerator ?? [], converter);

    public static IEnumerable<TOut> SelectMany<TIn, TOut>(this IEnumerable<TIn>? enumerator, Func<TIn, IEnumerable<TOut>> collectionSelector) =>
        Enumerable.SelectMany(enumerator ?? [], collectionSelector);

    /// <summary>Reads the source at once and keeps the order of first occurrence. Returns null for a null source.</summary>
    [return: NotNullIfNotNull(nameof(enumerator))]
    public static IEnumerable<T>? Distinct<T>(this IEnumerable<T>? enumerator) => enumerator?.ToHashSet();

    /// <summary>Sorts ascending; elements with equal keys keep their order.</summary>
    public static IEnumerable<TSource> OrderBy<TSource, TKey>(this IEnumerable<TSource>? enumerator, Func<TSource, TKey> keySelector) =>
        Enumerable.OrderBy(enumerator ?? [], keySelector);

    public static bool Any<T>(this IEnumerable<T>? enumerator, Func<T, bool>? predicate = null) => Enumerable.Any(Matching(enumerator, predicate));

    /// <summary>True for an empty source, but false for a null one.</summary>
    public static bool All<T>(this IEnumerable<T>? enumerator, Func<T, bool> predicate) =>
        enumerator is not null && Enumerable.All(enumerator, predicate);

    public static int Count<T>(this IEnumerable<T>? enumerator, Func<T, bool>? predicate = null) => Enumerable.Count(Matching(enumerator, predicate));

    public static IEnumerable<T> Skip<T>(this IEnumerable<T>? enumerator, int count) => Enumerable.Skip(enumerator ?? [], count);

    public static IEnumerable<T> Take<T>(this IEnumerable<T>? enumerator, int count) => Enumerable.Take(enumerator ?? [], count);

    /// <summary>The source must not be null.</summary>
    public static void ForEach<T>(this IEnumerable<T> enumerator, Action<T>? action)
    {
        foreach (var item in enumerator) action?.Invoke(item);
    }

    public static IEnumerable<TResult> Zip<TFirst, TSecond, TResult>(
        this IEnumerable<TFirst>? first, IEnumerable<TSecond>? second, Func<TFirst, TSecond, TResult> resultSelector) =>
        Enumerable.Zip(first ?? [], second ?? [], resultSelector);

    /// <summary>Concatenates two sequences that must not be null. This is not a relational join.</summary>
    public static IEnumerable<T> Join<T>(this IEnumerable<T> first, IEnumerable<T> second)
    {
        foreach (var item in first) yield return item;
        foreach (var item in second) yield return item;
    }

    /// <summary>Folds the sequence, starting from the default value and not from the first element.</summary>
    public static T? Aggregate<T>(this IEnumerable<T>? enumerator, Func<T?, T, T>? aggregator) =>
        aggregator is null ? default : Enumerable.Aggregate<T, T?>(enumerator ?? [], default, aggregator);

    /// <summary>A null predicate skips everything.</summary>
    public static IEnumerable<T> SkipWhile<T>(this IEnumerable<T>? enumerator, Func<T, bool>? predicate) =>
        predicate is null ? [] : Enumerable.SkipWhile(enumerator ?? [], predicate);

    public static IEnumerable<T> Reverse<T>(this IEnumerable<T>? enumerator) => Enumerable.Reverse(enumerator ?? []);

    public static IEnumerable<T> Concat<T>(this IEnumerable<T>? first, IEnumerable<T>? second) => Enumerable.Concat(first ?? [], second ?? []);

    /// <summary>False if either sequence is null, even if both are.</summary>
    public static bool SequenceEqual<T>(this IEnumerable<T>? first, IEnumerable<T>? second) =>
        first is not null && second is not null && Enumerable.SequenceEqual(first, second);

    static IEnumerable<T> Matching<T>(IEnumerable<T>? enumerator, Func<T, bool>? predicate) =>
        predicate is null ? enumerator ?? [] : Where(enumerator, predicate);
}
