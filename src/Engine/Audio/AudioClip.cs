using System.Buffers.Binary;
using System.Collections.Concurrent;
using NVorbis;

namespace Engine;

/// <summary>A piece of music or a sound effect, read from an Ogg Vorbis file under Assets/Sound.</summary>
public sealed class AudioClip
{
    /// <summary>Longest clip whose decoded samples are cached, in seconds. Longer clips are streamed to save memory.</summary>
    const float MaxCachedSeconds = 5;

    static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "Assets", "Sound");
    static readonly ConcurrentDictionary<string, AudioClip> Clips = new();

    readonly string path;
    readonly Lazy<Format> format;
    float[]? cached;
    bool isBroken;

    AudioClip(string name)
    {
        (Name, path) = (name, Path.Combine(Folder, name));
        format = new(ReadFormat);
    }

    public string Name { get; }

    /// <summary>Duration in seconds; 0 if the file cannot be read, which is logged once.</summary>
    public float Length => format.Value is { Rate: > 0 } known && !isBroken ? (float)known.Samples / known.Rate : 0;

    internal int Channels => format.Value.Channels;
    internal int Rate => format.Value.Rate;

    /// <summary>Returns the shared clip for a path with its extension, such as "music/RoomTheme.ogg".</summary>
    public static AudioClip Find(string path) => Clips.GetOrAdd(path, static path => new(path));

    /// <summary>Returns the interleaved samples in chunks. A chunk is valid until the next one is requested.</summary>
    internal IEnumerable<ArraySegment<float>> Decode()
    {
        if (Length > MaxCachedSeconds) return Pieces();
        cached ??= [.. Pieces().SelectMany(static piece => piece)];
        return [cached];
    }

    IEnumerable<ArraySegment<float>> Pieces()
    {
        using var file = new VorbisReader(path);
        var piece = new float[file.SampleRate / 4 * file.Channels];
        for (var left = file.TotalSamples * file.Channels; left > 0;) // the last packet may contain surplus samples
        {
            var count = file.ReadSamples(piece, 0, (int)Math.Min(left, piece.Length));
            if (count == 0) yield break;
            left -= count;
            yield return new(piece, 0, count);
        }
    }

    internal void MarkBroken(Exception fault)
    {
        if (!isBroken) Log.Error($"Sound {Name} stays silent: {fault.Message}");
        isBroken = true;
    }

    /// <summary>Reads channels and sample rate from the first Ogg page, and the sample count from the last.</summary>
    Format ReadFormat()
    {
        const int ChannelsAt = 39, RateAt = 40, PositionAt = 6, LargestPage = 65_307;
        try
        {
            using var file = File.OpenRead(path);
            var page = new byte[LargestPage];
            file.ReadExactly(page, 0, RateAt + sizeof(int));
            if (!page.AsSpan().StartsWith("OggS"u8)) throw new InvalidDataException("it is no Ogg file");
            var (channels, rate) = (page[ChannelsAt], BinaryPrimitives.ReadInt32LittleEndian(page.AsSpan(RateAt)));
            file.Position = Math.Max(0, file.Length - LargestPage);
            var end = page.AsSpan(0, file.ReadAtLeast(page, page.Length, throwOnEndOfStream: false));
            return new(channels, rate, BinaryPrimitives.ReadInt64LittleEndian(end[(end.LastIndexOf("OggS"u8) + PositionAt)..]));
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            MarkBroken(fault);
            return default;
        }
    }

    public override string ToString() => Name;

    readonly record struct Format(int Channels, int Rate, long Samples);
}
