using System.Text.Json;
using System.Text.Json.Serialization;
using SkiaSharp;

namespace Game;

/// <summary>
/// Reads settings from Assets/Settings/(class name).json. An invalid member is logged and keeps its default value; the other members are still
/// applied.
/// </summary>
static class SettingsFile
{
    static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "Assets", "Settings");

    static readonly JsonDocumentOptions Tolerant = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    static readonly JsonSerializerOptions Format = new(JsonSerializerOptions.Default)
    {
        PropertyNameCaseInsensitive = true,
        IncludeFields = true, // vectors have nothing else
        ReadCommentHandling = Tolerant.CommentHandling,
        AllowTrailingCommas = Tolerant.AllowTrailingCommas,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        Converters = { new JsonStringEnumConverter(), new ColorFormat(), new PictureFormat() },
    };

    /// <param name="configuration">The configuration set whose file, if it has one, is read instead of the common file.</param>
    public static T Load<T>(string configuration = "") where T : SettingsTemplate, new()
    {
        var name = typeof(T).Name + ".json";
        var isOfSet = configuration != "" && File.Exists(Path.Combine(Folder, configuration, name));
        if (isOfSet) name = Path.Combine(configuration, name);
        var settings = new T();
        try
        {
            using var json = JsonDocument.Parse(File.ReadAllText(Path.Combine(Folder, name)), Tolerant);
            foreach (var member in json.RootElement.EnumerateObject()) Set(settings, member, name);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or JsonException or InvalidOperationException)
        {
            Log.Error($"The settings in {name} cannot be read: {fault.Message}");
        }
        return settings.EVSettingDisabled && !isOfSet ? new T() : settings;
    }

    static void Set(SettingsTemplate settings, JsonProperty member, string file)
    {
        var members = Format.GetTypeInfo(settings.GetType()).Properties.Where(target => target.Set is not null);
        try
        {
            var target = members.FirstOrDefault(target => target.Name.Equals(member.Name, StringComparison.OrdinalIgnoreCase))
                ?? throw new JsonException($"{settings.GetType().Name} has no such member");
            var value = member.Value.Deserialize(target.PropertyType, Format);
            if (value is null && !target.IsSetNullable) throw new JsonException("It cannot be null");
            target.Set!(settings, value);
        }
        catch (JsonException fault)
        {
            Log.Error($"{file}: \"{member.Name}\" is left out. {fault.Message}");
        }
    }

    /// <summary>Converts colours written as "#rrggbb" or "#aarrggbb".</summary>
    sealed class ColorFormat : JsonConverter<SKColor>
    {
        public override SKColor Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            SKColor.TryParse(reader.GetString(), out var color) ? color : throw new JsonException("It is no colour");

        public override void Write(Utf8JsonWriter writer, SKColor color, JsonSerializerOptions options) => writer.WriteStringValue($"{color}");
    }

    /// <summary>Converts pictures written as their paths, such as "Ui/Kit/moon".</summary>
    sealed class PictureFormat : JsonConverter<Picture>
    {
        public override Picture Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => Art.Find(reader.GetString()!);

        public override void Write(Utf8JsonWriter writer, Picture picture, JsonSerializerOptions options) => writer.WriteStringValue(picture.Path);
    }
}
