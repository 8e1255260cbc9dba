using System.Buffers.Binary;
using System.Collections.Concurrent;
using NVorbis;

namespace Engine;

/// <summary>One piece of music or one noise, from an Ogg Vorbis file below Assets/Sound.</summary>
public sealed class AudioClip
{
    /// <summary>Seconds. Short clips are decoded once and kept, because they come often; music would fill the memory.</summary>
    const float LongestKept = 5;

    static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "Assets", "Sound");
    static readonly ConcurrentDictionary<string, AudioClip> Clips = new();

    readonly string path;
    readonly Lazy<Format> format;
    float[]? kept;
    bool isBroken;

    AudioClip(string name)
    {
        (Name, path) = (name, Path.Combine(Folder, name));
        format = new(ReadFormat);
    }

    public string Name { get; }

    /// <summary>Seconds. A clip that cannot be read is told once, and lasts no time.</summary>
    public float Length => format.Value is { Rate: > 0 } known && !isBroken ? (float)known.Samples / known.Rate : 0;

    internal int Channels => format.Value.Channels;
    internal int Rate => format.Value.Rate;

    /// <summary>The same clip for the same path, with its ending: "music/RoomTheme.ogg".</summary>
    public static AudioClip Find(string path) => Clips.GetOrAdd(path, static path => new(path));

    /// <summary>The samples from front to back, all channels in turn. A piece is valid until the next one is asked for.</summary>
    internal IEnumerable<ArraySegment<float>> Decode()
    {
        if (Length > LongestKept) return Pieces();
        kept ??= [.. Pieces().SelectMany(static piece => piece)];
        return [kept];
    }

    IEnumerable<ArraySegment<float>> Pieces()
    {
        using var file = new VorbisReader(path);
        var piece = new float[file.SampleRate / 4 * file.Channels];
        for (var left = file.TotalSamples * file.Channels; left > 0;) // the last packet may hold more
        {
            var count = file.ReadSamples(piece, 0, (int)Math.Min(left, piece.Length));
            if (count == 0) yield break;
            left -= count;
            yield return new(piece, 0, count);
        }
    }

    internal void GiveUp(Exception fault)
    {
        if (!isBroken) Log.Error($"Sound {Name} stays silent: {fault.Message}");
        isBroken = true;
    }

    /// <summary>The first page of the file tells what the samples are, the last one how many there are.</summary>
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
            GiveUp(fault);
            return default;
        }
    }

    public override string ToString() => Name;

    readonly record struct Format(int Channels, int Rate, long Samples);
}
