using System.Collections;
using System.Text.Json.Nodes;

namespace Tests;

/// <summary>How a value is wrong.</summary>
enum Extreme
{
    Empty,

    /// <summary>Null in place of every member and entry.</summary>
    Nothing,

    Lowest,
    Highest,
    NoNumber,

    /// <summary>Monstrous lists.</summary>
    Many,

    /// <summary>Monstrous texts.</summary>
    Long,
}

/// <summary>Writes arguments and results that fit their type, and that no server should send.</summary>
/// <param name="letters">The length of a monstrous text; a list has a hundredth as many entries.</param>
sealed class ExtremeValues(int letters)
{
    const int MostLevels = 5;

    /// <param name="level">How deep in the argument the value lies. Deeper texts are shorter, or the message would be too long to arrive.</param>
    public JsonNode? Of(Type type, Extreme extreme, int level = 0)
    {
        if (Nullable.GetUnderlyingType(type) is { } inner) return Of(inner, extreme, level);
        if (extreme == Extreme.Nothing && level > 0) return null;
        if (type == typeof(string)) return extreme == Extreme.Long ? new string('W', Math.Max(1, letters >> (4 * level))) : "";
        if (type == typeof(bool)) return extreme == Extreme.Highest;
        if (type.IsEnum) return Number(Enum.GetUnderlyingType(type), extreme);
        if (type.IsPrimitive || type == typeof(decimal) || type == typeof(DateTime)) return Number(type, extreme);
        if (type.IsAssignableTo(typeof(IEnumerable)))
        {
            var entry = type.GetElementType() ?? type.GetGenericArguments()[0];
            if (extreme == Extreme.Many) return new JsonArray([.. Enumerable.Range(0, letters / 100).Select(_ => Of(entry, Extreme.Empty))]);
            return extreme == Extreme.Empty || level > MostLevels ? [] : new JsonArray(Of(entry, extreme, level + 1), Of(entry, extreme, level + 1));
        }
        return extreme == Extreme.Empty || level > MostLevels
            ? new JsonObject()
            : new JsonObject(type.GetProperties().Where(member => member.CanWrite)
                .Select(member => KeyValuePair.Create(member.Name, Of(member.PropertyType, extreme, level + 1))));
    }

    static JsonNode? Number(Type type, Extreme extreme) => extreme switch
    {
        Extreme.NoNumber => "NaN",
        Extreme.Lowest => JsonValue.Create(type.GetField("MinValue")!.GetValue(null)),
        Extreme.Highest => JsonValue.Create(type.GetField("MaxValue")!.GetValue(null)),
        _ => type == typeof(DateTime) ? DateTime.UnixEpoch : 1,
    };
}
