using System.Buffers;
using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Server;

/// <summary>
/// Writes the players in parallel, to shorten the time for which a save holds the world's lock. Reads each for itself, so that one who cannot be
/// read keeps nobody else from playing.
/// </summary>
sealed class PlayerListConverter : JsonConverter<PlayerList>
{
    const int ChunkSize = 100;

    /// <summary>Used again by the next save: it would leave tens of megabytes behind each time.</summary>
    readonly ConcurrentBag<ArrayBufferWriter<byte>> buffers = [];

    public override PlayerList Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        var (players, strict) = (new PlayerList(), new JsonSerializerOptions(options) { RespectNullableAnnotations = true });
        while (reader.Read() && reader.TokenType != JsonTokenType.EndArray)
        {
            var place = reader;
            reader.Skip();
            try
            {
                if (HasNullEntry(place)) throw new JsonException("a list holds null");
                players.Add(JsonSerializer.Deserialize<Player>(ref place, strict)!);
            }
            catch (Exception fault) when (fault is JsonException or ArgumentException) { players.Unreadable.Add(fault.Message); }
        }
        return players;
    }

    public override void Write(Utf8JsonWriter writer, PlayerList players, JsonSerializerOptions options)
    {
        var chunks = players.Chunk(ChunkSize).ToArray();
        var packed = new ArrayBufferWriter<byte>[chunks.Length];
        Parallel.For(0, chunks.Length, i =>
        {
            packed[i] = buffers.TryTake(out var used) ? used : new();
            packed[i].ResetWrittenCount();
            using var part = new Utf8JsonWriter(packed[i], new() { SkipValidation = true });
            JsonSerializer.Serialize(part, chunks[i], options);
        });

        writer.WriteStartArray();
        foreach (var chunk in packed)
        {
            writer.WriteRawValue(chunk.WrittenSpan[1..^1], skipInputValidation: true);
            buffers.Add(chunk);
        }
        writer.WriteEndArray();
    }

    /// <summary>Whether a list in the value at which the reader stands, or the value itself, is null where an entry should be.</summary>
    static bool HasNullEntry(Utf8JsonReader reader)
    {
        var (depth, isNamed) = (reader.CurrentDepth, false);
        do
        {
            if (reader.TokenType == JsonTokenType.Null && !isNamed) return true;
            isNamed = reader.TokenType == JsonTokenType.PropertyName;
        }
        while (reader.Read() && reader.CurrentDepth > depth);
        return false;
    }
}
