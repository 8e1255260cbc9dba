using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine;

/// <summary>The properties a clip can animate: local position, angle in degrees, uniform scale, and opacity including children.</summary>
public enum Channel { X, Y, Z, Angle, Scale, Alpha }

public readonly record struct Track(Channel Channel, Curve Curve);

/// <summary>
/// A keyframe animation that can be played on any object. The file format:
/// <code>{ "loops": true, "curves": { "y": [[0, 0], [0.5, 0.1], [1, 0]], "angle": [[0, 0], [1, 5]] } }</code>
/// </summary>
public sealed record AnimationClip(string Name, params Track[] Tracks)
{
    static readonly JsonSerializerOptions Format = new(JsonSerializerDefaults.Web)
    {
        Converters = { new JsonStringEnumConverter() },
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        ReadCommentHandling = JsonCommentHandling.Skip,
    };

    static readonly ConcurrentDictionary<string, AnimationClip?> Files = new();

    /// <summary>Duration in seconds.</summary>
    public float Length { get; init; } = Tracks.Length == 0 ? 0 : Tracks.Max(track => track.Curve.Length);
    public bool Loops { get; init; }

    /// <summary>Returns the clip at an asset path such as "Animations/Entities/Items/4/curves.0", or null. Its name is the last segment.</summary>
    public static AnimationClip? Find(string path) => Files.GetOrAdd(path, static path =>
    {
        var file = Path.Combine(AppContext.BaseDirectory, "Assets", path + ".json");
        if (!File.Exists(file)) return null;
        try { return Read(Path.GetFileName(path), File.ReadAllBytes(file)); }
        catch (Exception fault)
        {
            Log.Error($"The animation {path}", fault);
            return null;
        }
    });

    internal static AnimationClip Read(string name, ReadOnlySpan<byte> json)
    {
        var content = JsonSerializer.Deserialize<Content>(json, Format)!;
        return new(name, [.. content.Curves.Select(curve => new Track(curve.Key, new([.. curve.Value.Select(key => (key[0], key[1]))])))])
        {
            Loops = content.Loops,
        };
    }

    sealed record Content(Dictionary<Channel, float[][]> Curves, bool Loops = false);
}
