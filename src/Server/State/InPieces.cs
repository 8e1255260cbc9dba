/*
 * Writes a list as one JSON array by serializing pieces of 100 entries in parallel, then joining
 * them in their order.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Server;

/// <summary>Writes a long list on all cores at once, because nobody may change the world meanwhile.</summary>
sealed class InPieces<T> : JsonConverter<List<T>>
{
    const int Size = 100;

    public override List<T> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        JsonSerializer.Deserialize<List<T>>(ref reader, options)!;

    public override void Write(Utf8JsonWriter writer, List<T> list, JsonSerializerOptions options)
    {
        // Rounds up: 250 entries make 3 pieces, the last with 50, and an empty list makes none.
        var pieces = new byte[(list.Count + Size - 1) / Size][];
        Parallel.For(0, pieces.Length, i =>
            pieces[i] = JsonSerializer.SerializeToUtf8Bytes(list.GetRange(i * Size, Math.Min(Size, list.Count - i * Size)), options));

        writer.WriteStartArray();
        // Cuts off each piece's own brackets. What remains is several values, not one, so
        // validation is skipped.
        foreach (var piece in pieces) writer.WriteRawValue(piece.AsSpan(1..^1), skipInputValidation: true);
        writer.WriteEndArray();
    }
}
