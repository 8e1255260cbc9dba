using System.Globalization;
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game;

/// <summary>The child slots of one parent entity, loaded from a file in assets/layouts.</summary>
public sealed class EntityLayoutContainer
{
    static readonly JsonSerializerOptions Format = new()
    {
        PropertyNameCaseInsensitive = true,
        WriteIndented = true,
        NewLine = "\n",
        Converters = { new VectorFormat() },
    };

    public List<EntityLayout> Container { get; init => field = value ?? []; } = [];

    /// <summary>Reads the shipped layout at an asset path, anew on every call. A missing or malformed file yields an empty layout.</summary>
    public static EntityLayoutContainer Find(string path) => Load(FileOf(path));

    /// <summary>Reads a layout from any file. A missing or malformed file yields an empty layout.</summary>
    public static EntityLayoutContainer Load(string file)
    {
        try { return File.Exists(file) ? Read(File.ReadAllText(file)) : new(); }
        catch (Exception fault) when (IsUnreadable(fault)) { return new(); }
    }

    /// <summary>Reads a shipped file that holds a single slot; null if there is no such file. Throws if it is unreadable.</summary>
    public static EntityLayout? FindSlot(string path) =>
        File.Exists(FileOf(path)) ? JsonSerializer.Deserialize<EntityLayout>(File.ReadAllText(FileOf(path)), Format) : null;

    internal static bool IsUnreadable(Exception fault) => fault is JsonException or IOException or UnauthorizedAccessException;

    internal static string FileOf(string path) => Path.Combine(AppContext.BaseDirectory, "Assets", path + ".json");

    /// <summary>Throws a <see cref="JsonException"/> if any slot is malformed.</summary>
    public static EntityLayoutContainer Read(string json)
    {
        var layout = JsonSerializer.Deserialize<EntityLayoutContainer>(json, Format) ?? new();
        return layout.Container.Contains(null!) ? throw new JsonException("A slot is null") : layout;
    }

    public string Write() => JsonSerializer.Serialize(this, Format);

    /// <summary>Reads and writes a vector as {x, y, z}. A missing coordinate throws a <see cref="JsonException"/>.</summary>
    sealed class VectorFormat : JsonConverter<Vector3>
    {
        public override bool HandleNull => true;

        public override Vector3 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            JsonSerializer.Deserialize<Numbers>(ref reader) is { } vector ? new(vector.x, vector.y, vector.z) : default;

        public override void Write(Utf8JsonWriter writer, Vector3 value, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            foreach (var (name, number) in (ReadOnlySpan<(string, float)>)[("x", value.X), ("y", value.Y), ("z", value.Z)])
            {
                writer.WritePropertyName(name);
                var digits = number.ToString(CultureInfo.InvariantCulture);
                writer.WriteRawValue(digits.AsSpan().ContainsAny('.', 'E') ? digits : digits + ".0");
            }
            writer.WriteEndObject();
        }

        sealed class Numbers
        {
            public required float x { get; init; }
            public required float y { get; init; }
            public required float z { get; init; }
        }
    }
}
