using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>The contents of figures.json: the part hierarchy of each cut-out figure, and all motions.</summary>
/// <param name="Figures">
/// Part hierarchies by picture path, with children in brackets: <c>leg-l leg-r body(head(eyes) arm-l)</c>. <c>claw=arm-l</c> is a part
/// named claw that is animated as a left arm.
/// </param>
/// <param name="Motions">Motions by name. A key such as <c>Ui/Monsters/2 idle</c> overrides parts of "idle" for one figure.</param>
sealed record FigureBook(Dictionary<string, string> Figures, Dictionary<string, Motion> Motions)
{
    public const string FileName = "figures.json";

    static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web)
    {
        Converters = { new JsonStringEnumConverter(), new CurveReader() },
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        ReadCommentHandling = JsonCommentHandling.Skip,
    };

    static readonly Lazy<FigureBook> Shared = new(Load);

    public static FigureBook Instance => Shared.Value;

    public Motion? Find(string figure, string name)
    {
        var (common, own) = (Motions.GetValueOrDefault(name), Motions.GetValueOrDefault($"{figure} {name}"));
        if (common is null || own is null) return own ?? common;
        var whole = new Motion();
        foreach (var (part, curves) in common.Concat(own)) whole[part] = curves;
        return whole;
    }

    static FigureBook Load()
    {
        var file = Path.Combine(PictureIndex.Folder, FileName);
        try { return JsonSerializer.Deserialize<FigureBook>(File.ReadAllBytes(file), Format)!; }
        catch (Exception fault)
        {
            Log.Error($"The motions of figures, {file}", fault);
            return new([], []);
        }
    }

    /// <summary>Reads a curve from pairs of time and value: <c>[[0, 1], [1.5, 1.02], [3, 1]]</c>.</summary>
    sealed class CurveReader : JsonConverter<Curve>
    {
        public override Curve Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            new([.. JsonSerializer.Deserialize<float[][]>(ref reader)!.Select(key => (key[0], key[1]))]);

        public override void Write(Utf8JsonWriter writer, Curve value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}

/// <summary>
/// The curves of a motion by part name; a figure ignores parts that it lacks. <c>arm</c> means both arms, with X and Turn mirrored for the
/// left one, and <c>all</c> means the whole figure.
/// </summary>
sealed class Motion : Dictionary<string, Dictionary<PartChannel, Curve>>;

/// <summary>Animated properties of a part: offset in percent of the picture's height, rotation in degrees, scale and opacity.</summary>
enum PartChannel { X, Y, Turn, Wide, High, Alpha }
