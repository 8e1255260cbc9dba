using System.Collections.Concurrent;
using System.Globalization;
using System.Numerics;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game;

/// <summary>The child slots of one parent entity, loaded from a file in assets/layouts.</summary>
public sealed class EntityLayoutContainer
{
    static readonly ConcurrentDictionary<string, EntityLayoutContainer> Files = new();

    static readonly JsonSerializerOptions Format = new()
    {
        PropertyNameCaseInsensitive = true,
        WriteIndented = true,
        Converters = { new VectorFormat() },
    };

    public IReadOnlyList<EntityLayout> Container { get; init => field = value ?? []; } = [];

    /// <summary>Loads and caches a layout file. A missing or malformed file yields an empty layout.</summary>
    public static EntityLayoutContainer Find(string path) => Files.GetOrAdd(path, static path =>
    {
        var file = Path.Combine(AppContext.BaseDirectory, "Assets", path + ".json");
        if (!File.Exists(file)) return new();
        try { return Read(File.ReadAllText(file)); }
        catch (JsonException fault)
        {
            Log.Error($"The layout {path}", fault);
            return new();
        }
    });

    public static EntityLayoutContainer Read(string json) => JsonSerializer.Deserialize<EntityLayoutContainer>(json, Format) ?? new();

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
