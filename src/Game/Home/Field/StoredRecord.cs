using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game;

/// <summary>
/// Reads and writes a JSON record under a preferences key. An invalid list entry loses only that entry, and the original text is backed up
/// under the key plus ".damaged".
/// </summary>
static class StoredRecord
{
    static readonly JsonSerializerOptions Format = new()
    {
        RespectNullableAnnotations = true,
        PropertyNameCaseInsensitive = true,
        Converters = { new DecimalPointConverter(), new TolerantListConverter() }
    };

    /// <summary>Returns the stored record, or a new one if the key is empty.</summary>
    public static T Read<T>(Preferences preferences, string key) where T : new()
    {
        var text = preferences.GetString(key);
        if (text == "") return new();
        TolerantListConverter.Faults.Clear();
        var record = TolerantListConverter.Read(() => JsonSerializer.Deserialize<T>(text, Format));
        if (TolerantListConverter.Faults.Count == 0) return record;

        var backupKey = key + ".damaged";
        preferences.SetString(backupKey, text);
        preferences.Save();
        Log.Warning($"Something in {key} cannot be read; all of it is kept as {backupKey}. {TolerantListConverter.Faults[0]}");
        return record;
    }

    public static void Write<T>(Preferences preferences, string key, T record)
    {
        preferences.SetString(key, JsonSerializer.Serialize(record, Format));
        preferences.Save();
    }

    /// <summary>Writes whole numbers with a decimal point: "1.0" instead of "1".</summary>
    sealed class DecimalPointConverter : JsonConverter<float>
    {
        public override float Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetSingle();

        public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options)
        {
            var text = value.ToString(CultureInfo.InvariantCulture);
            writer.WriteRawValue(text.AsSpan().ContainsAny('.', 'E') ? text : text + ".0");
        }
    }
}
