using System.Text.Json;
using System.Text.Json.Serialization;

namespace Server;

/// <summary>Serializes a long list in parallel chunks, to shorten the time for which a save holds the world's lock.</summary>
sealed class ParallelListConverter<T> : JsonConverter<List<T>>
{
    const int ChunkSize = 100;

    public override List<T> Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        JsonSerializer.Deserialize<List<T>>(ref reader, options)!;

    public override void Write(Utf8JsonWriter writer, List<T> list, JsonSerializerOptions options)
    {
        var chunks = new byte[(list.Count + ChunkSize - 1) / ChunkSize][];
        Parallel.For(0, chunks.Length, i =>
            chunks[i] = JsonSerializer.SerializeToUtf8Bytes(list.GetRange(i * ChunkSize, Math.Min(ChunkSize, list.Count - i * ChunkSize)), options));

        writer.WriteStartArray();
        foreach (var chunk in chunks) writer.WriteRawValue(chunk.AsSpan(1..^1), skipInputValidation: true);
        writer.WriteEndArray();
    }
}
