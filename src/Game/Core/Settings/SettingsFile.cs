/*
 * Fills a settings object from JSON one member at a time, so that a bad value costs only itself.
 * Load picks the file, starts from an object with the class's defaults and passes each top-level
 * member to Set, which finds the property by name and converts the value. Failures of the whole
 * file are handled in Load, those of a single value in Set; the exception for player-edited
 * settings passes through both to the caller.
 */
using System.Text.Json;
using System.Text.Json.Serialization;
using SkiaSharp;

namespace Game;

/// <summary>
/// Reads settings from Assets/Settings/(class name).json. An invalid member is logged and keeps its default value; the other members are still
/// applied. Numbers may stand with or without quotes. A mistake in <see cref="IEditedByPlayers"/> settings is not passed over but thrown.
/// </summary>
static class SettingsFile
{
    static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "Assets", "Settings");

    /// <summary>
    /// Used for parsing the document and copied into the serializer options below, so that both
    /// accept the same syntax.
    /// </summary>
    static readonly JsonDocumentOptions Tolerant = new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true };

    /// <summary>
    /// Copying the default options brings their type resolver along, which GetTypeInfo in Set
    /// depends on. Disallowing unmapped members affects nested objects only; Set itself rejects
    /// unknown names at the top level.
    /// </summary>
    static readonly JsonSerializerOptions Format = new(JsonSerializerOptions.Default)
    {
        PropertyNameCaseInsensitive = true,
        IncludeFields = true, // vectors have nothing else
        ReadCommentHandling = Tolerant.CommentHandling,
        AllowTrailingCommas = Tolerant.AllowTrailingCommas,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
        Converters = { new JsonStringEnumConverter(), new ColorFormat(), new PictureFormat() },
    };

    /// <param name="configuration">The configuration set whose file, if it has one, is read instead of the common file.</param>
    public static T Load<T>(string configuration = "") where T : SettingsTemplate, new()
    {
        var name = typeof(T).Name + ".json";
        // Without a file in the set's folder, the name stays that of the common file.
        var isOfSet = configuration != "" && File.Exists(Path.Combine(Folder, configuration, name));
        if (isOfSet) name = Path.Combine(configuration, name);
        var settings = new T();
        try
        {
            using var json = JsonDocument.Parse(File.ReadAllText(PathOf(name)), Tolerant);
            // The document is parsed completely before this loop, so a syntax error leaves all
            // defaults in place. A root that is no object throws InvalidOperationException here.
            // If a name occurs twice, the later value wins.
            foreach (var member in json.RootElement.EnumerateObject()) Set(settings, member, name);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or JsonException or InvalidOperationException)
        {
            Log.Error($"The settings in {name} cannot be read: {fault.Message}");
            if (settings is IEditedByPlayers && fault is not (FileNotFoundException or DirectoryNotFoundException))
                throw new BrokenSettingsException(PathOf(name), fault is JsonException { LineNumber: { } line }
                    ? Terms.Screens.Program_SettingsLineText.With(line + 1) : fault.Message);
        }
        // A disabled common file may already have changed other members, hence the fresh object.
        return settings.EVSettingDisabled && !isOfSet ? new T() : settings;
    }

    public static string PathOf(string name) => Path.Combine(Folder, name);

    static void Set(SettingsTemplate settings, JsonProperty member, string file)
    {
        // Properties without a setter are left out, so naming one in a file counts as an unknown
        // member.
        var members = Format.GetTypeInfo(settings.GetType()).Properties.Where(target => target.Set is not null);
        try
        {
            var target = members.FirstOrDefault(target => target.Name.Equals(member.Name, StringComparison.OrdinalIgnoreCase))
                ?? throw new JsonException($"{settings.GetType().Name} has no such member");
            // The serializer reads quoted numbers but does not turn a number into a string. The
            // raw text keeps the notation: 1.50 becomes "1.50", not "1.5".
            var isTextWithoutQuotes = target.PropertyType == typeof(string) && member.Value.ValueKind == JsonValueKind.Number;
            var value = isTextWithoutQuotes ? member.Value.GetRawText() : member.Value.Deserialize(target.PropertyType, Format);
            // The serializer's nullability checks cover members inside a value, not the value
            // itself, so a bare null for a non-nullable property is refused here.
            if (value is null && !target.IsSetNullable) throw new JsonException("It cannot be null");
            target.Set!(settings, value);
        }
        catch (JsonException fault)
        {
            Log.Error($"{file}: \"{member.Name}\" is left out. {fault.Message}");
            if (settings is IEditedByPlayers)
                throw new BrokenSettingsException(PathOf(file), Terms.Screens.Program_SettingsValueText.With($"{member}"));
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
