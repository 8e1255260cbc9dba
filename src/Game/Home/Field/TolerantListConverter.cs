/*
 * Lets a JSON list survive entries that cannot be read. The factory creates a ListOf for the
 * element type, which passes each entry through the static Read; that turns a JsonException or a
 * null into a new element and notes the message in Faults. Faults is static and shared by lists of
 * all types, nested ones included.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game;

/// <summary>Reads JSON lists, replacing each invalid entry with an empty one so that the other entries keep their indices.</summary>
sealed class TolerantListConverter : JsonConverterFactory
{
    /// <summary>The error messages of invalid entries. The caller clears this list before reading.</summary>
    public static readonly List<string> Faults = [];

    public override bool CanConvert(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>);

    public override JsonConverter CreateConverter(Type type, JsonSerializerOptions options) =>
        (JsonConverter)Activator.CreateInstance(typeof(ListOf<>).MakeGenericType(type.GetGenericArguments()))!;

    public static T Read<T>(Func<T?> read) where T : new()
    {
        // In a list of int, [1, "x", 3] becomes [1, 0, 3] with one fault.
        try { return read() ?? throw new JsonException("There is nothing where something should be"); }
        catch (JsonException fault)
        {
            Faults.Add(fault.Message);
            return new();
        }
    }

    sealed class ListOf<T> : JsonConverter<List<T>> where T : new()
    {
        public override List<T> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            // Parsing the whole value first moves the reader past it, so a bad entry cannot leave
            // it halfway.
            using var list = JsonDocument.ParseValue(ref reader);
            return list.RootElement.ValueKind is JsonValueKind.Array
                ? [.. list.RootElement.EnumerateArray().Select(entry => TolerantListConverter.Read(() => entry.Deserialize<T>(options)))]
                : throw new JsonException("This is no list");
        }

        public override void Write(Utf8JsonWriter writer, List<T> list, JsonSerializerOptions options)
        {
            writer.WriteStartArray();
            foreach (var entry in list) JsonSerializer.Serialize(writer, entry, options);
            writer.WriteEndArray();
        }
    }
}
