using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>What figures.json tells: how the parts of cut-out figures hang together, and the motions of them all.</summary>
/// <param name="Figures">
/// For the path of a picture its parts, each with those that hang on it in brackets: <c>leg-l leg-r body(head(eyes) arm-l)</c>.
/// <c>claw=arm-l</c> is a part called claw that moves as a left arm.
/// </param>
/// <param name="Motions">By their names. <c>Ui/Monsters/2 idle</c> tells which parts of that figure idle in another way.</param>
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

    /// <summary>Times and values: <c>[[0, 1], [1.5, 1.02], [3, 1]]</c>.</summary>
    sealed class CurveReader : JsonConverter<Curve>
    {
        public override Curve Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            new([.. JsonSerializer.Deserialize<float[][]>(ref reader)!.Select(key => (key[0], key[1]))]);

        public override void Write(Utf8JsonWriter writer, Curve value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}

/// <summary>
/// A movement that any figure makes with the parts it has. An arm is both arms; X and turn count outward from the middle
/// there, and upward. The whole figure is called <c>all</c>.
/// </summary>
sealed class Motion : Dictionary<string, Dictionary<PartChannel, Curve>>;

/// <summary>What moves at a part: its place in hundredths of the picture's height, its turn in degrees, its size, its opacity.</summary>
enum PartChannel { X, Y, Turn, Wide, High, Alpha }
