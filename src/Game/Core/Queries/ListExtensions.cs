using System.Diagnostics.CodeAnalysis;

namespace Utility.List;

/// <summary>Helpers for lists that may be null.</summary>
public static class ListExtensions
{
    public static bool IsNullOrEmpty<T>([NotNullWhen(false)] this IList<T>? list) => list is null || list.Count == 0;

    /// <summary>Sets an element, first padding the list with default values if it is too short. Does nothing for a null list.</summary>
    public static void AddOrSet<T>(this IList<T>? list, int index, T value)
    {
        if (list is null) return;
        while (list.Count <= index) list.Add(default!);
        list[index] = value;
    }
}
