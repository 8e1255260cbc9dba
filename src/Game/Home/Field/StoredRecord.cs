using System.Globalization;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game;

/// <summary>
/// What the device remembers under one key, as JSON. Something in it that cannot be read costs only the entry in which it
/// stands, and the whole text is kept under another key before anything is written again.
/// </summary>
static class StoredRecord
{
    static readonly JsonSerializerOptions Format = new() { RespectNullableAnnotations = true, Converters = { new PlainFloats(), new EntryByEntry() } };

    /// <summary>A new one when there is none.</summary>
    public static T Read<T>(Preferences preferences, string key) where T : new()
    {
        var text = preferences.GetString(key);
        if (text == "") return new();
        EntryByEntry.Faults.Clear();
        var record = EntryByEntry.Read(() => JsonSerializer.Deserialize<T>(text, Format));
        if (EntryByEntry.Faults.Count == 0) return record;

        var aside = key + ".damaged";
        preferences.SetString(aside, text);
        preferences.Save();
        Log.Warning($"Something in {key} cannot be read; all of it is kept as {aside}. {EntryByEntry.Faults[0]}");
        return record;
    }

    public static void Write<T>(Preferences preferences, string key, T record)
    {
        preferences.SetString(key, JsonSerializer.Serialize(record, Format));
        preferences.Save();
    }

    /// <summary>"1.0", where others write "1".</summary>
    sealed class PlainFloats : JsonConverter<float>
    {
        public override float Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetSingle();

        public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options)
        {
            var text = value.ToString(CultureInfo.InvariantCulture);
            writer.WriteRawValue(text.AsSpan().ContainsAny('.', 'E') ? text : text + ".0");
        }
    }
}
