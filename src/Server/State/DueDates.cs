using System.Text.Json;
using System.Text.Json.Serialization;

namespace Server;

/// <summary>
/// Reads the dates at which something is due. When the machine's clock was set back since the world was saved, they all
/// move back with it, so that nobody waits for a year that was a mistake.
/// </summary>
/// <param name="back">By how much; nothing moves when the clock has gone on as it should, or nearly so.</param>
sealed class DueDates(TimeSpan back) : JsonConverter<DateTimeOffset>
{
    readonly TimeSpan shift = back > TimeSpan.FromMinutes(1) ? back : TimeSpan.Zero;

    public override DateTimeOffset Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        var date = reader.GetDateTimeOffset();
        return date - DateTimeOffset.MinValue > shift ? date - shift : date;
    }

    public override void Write(Utf8JsonWriter writer, DateTimeOffset date, JsonSerializerOptions options) => writer.WriteStringValue(date);
}
