using System.Text.Json;
using System.Text.Json.Serialization;

namespace Server;

/// <summary>
/// Shifts the dates of a loaded world back if the machine's clock was set back since the save, so that remaining times stay the same.
/// </summary>
/// <param name="back">How far the clock was set back.</param>
sealed class DateShiftConverter(TimeSpan back) : JsonConverter<DateTimeOffset>
{
    public override DateTimeOffset Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        var date = reader.GetDateTimeOffset();
        return date - DateTimeOffset.MinValue > back ? date - back : date;
    }

    public override void Write(Utf8JsonWriter writer, DateTimeOffset date, JsonSerializerOptions options) => writer.WriteStringValue(date);
}
