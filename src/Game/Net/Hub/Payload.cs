using System.Globalization;
using System.Numerics;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game;

/// <summary>
/// Converts results and push arguments. Beyond <see cref="WireFormat"/>, flags, numbers and texts are accepted in place of each other:
/// "true" for a flag, 123 for a text, 5.0 for an integer. Only the client reads this way.
/// </summary>
static class Payload
{
    /// <summary>
    /// More than any screen shows. The game would stand still while it lays out what a broken server sends. All lists of a value count together,
    /// and each school of a list, for example, has one for its crest.
    /// </summary>
    const int MaxTextLength = 100_000, MaxListLength = 10_000, MaxEntries = 10 * MaxListLength;

    /// <summary>The board of missions, where null is a free place. No other list of the protocol has gaps.</summary>
    static readonly Type ListWithGaps = typeof(UserMission[]);

    static readonly JsonElement Null = JsonElement.Parse("null");

    static readonly JsonSerializerOptions Options = new(WireFormat.Options)
    {
        Converters =
        {
            new TextReader(), new FlagReader(), new NumberReader<byte>(), new NumberReader<sbyte>(), new NumberReader<short>(),
            new NumberReader<ushort>(), new NumberReader<int>(), new NumberReader<uint>(), new NumberReader<long>(), new NumberReader<ulong>(),
            new NumberReader<float>(), new NumberReader<double>(), new NumberReader<decimal>(),
        },
    };

    /// <summary>Throws if the value does not fit the type. A missing value counts as null.</summary>
    public static object? Convert(JsonElement value, Type type)
    {
        if (CountEntries(value, mayHaveGaps: type == ListWithGaps) > MaxEntries) throw new JsonException("Its lists are too long");
        return (value.ValueKind == JsonValueKind.Undefined ? Null : value).Deserialize(type, Options);
    }

    /// <summary>Counts the entries of all lists in the value. Throws if one is null that must not be.</summary>
    static int CountEntries(JsonElement value, bool mayHaveGaps = false) => value.ValueKind switch
    {
        JsonValueKind.Array when value.GetArrayLength() > MaxListLength => throw new JsonException("A list is too long"),
        JsonValueKind.Array => value.EnumerateArray().Sum(entry =>
            entry.ValueKind == JsonValueKind.Null && !mayHaveGaps ? throw new JsonException("A list has gaps") : 1 + CountEntries(entry)),
        JsonValueKind.Object => value.EnumerateObject().Sum(static member => CountEntries(member.Value)),
        _ => 0,
    };

    /// <summary>Its exceptions leave out the value, which may be secret.</summary>
    abstract class ScalarReader<T> : JsonConverter<T>
    {
        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => throw new NotSupportedException();

        protected static string TextOf(ref Utf8JsonReader reader) => reader.TokenType switch
        {
            JsonTokenType.String => reader.GetString()!,
            JsonTokenType.Number or JsonTokenType.True or JsonTokenType.False => Encoding.UTF8.GetString(reader.ValueSpan),
            _ => throw new JsonException(),
        };
    }

    sealed class TextReader : ScalarReader<string>
    {
        public override string Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            TextOf(ref reader) is { Length: <= MaxTextLength } text ? text : throw new JsonException();
    }

    /// <summary>Every number but zero is true.</summary>
    sealed class FlagReader : ScalarReader<bool>
    {
        public override bool Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.TokenType switch
        {
            JsonTokenType.True or JsonTokenType.False => reader.GetBoolean(),
            JsonTokenType.Number => reader.GetDouble() != 0,
            _ => bool.TryParse(TextOf(ref reader), out var flag) ? flag : throw new JsonException(),
        };
    }

    /// <summary>An integer type takes the nearest whole number. A value outside the type's range fails.</summary>
    sealed class NumberReader<T> : ScalarReader<T> where T : struct, INumber<T>
    {
        static CultureInfo Culture => CultureInfo.InvariantCulture;

        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            if (reader.TokenType is JsonTokenType.True or JsonTokenType.False) return reader.GetBoolean() ? T.One : T.Zero;
            var text = TextOf(ref reader);
            if (T.TryParse(text, NumberStyles.Float, Culture, out var value)) return T.IsFinite(value) ? value : throw new JsonException();
            return decimal.TryParse(text, NumberStyles.Float, Culture, out var fraction)
                ? T.CreateChecked(Math.Round(fraction))
                : throw new JsonException();
        }
    }
}
