using System.Text.Json;

namespace Storage;

/// <summary>
/// One value in one JSON file that only its owner can read. It is written whole beside the old one, which then becomes
/// "(file).previous", so there is always one that can be read. Nothing is ever thrown away: a damaged file, or one of
/// another version, is kept aside.
/// </summary>
/// <param name="version">Counts up when older programs can no longer read the value.</param>
/// <param name="report">Hears in plain words what was wrong with a file.</param>
public sealed class StoredFile<T>(string path, int version, Action<string> report, JsonSerializerOptions? format = null) where T : class, new()
{
    byte[] lastSaved = [];

    string Previous => path + ".previous";

    /// <summary>The saved value; the one before it when that is damaged; a new one when there is none.</summary>
    public T Load()
    {
        foreach (var file in (ReadOnlySpan<string>)[path, Previous])
            if (File.Exists(file) && Read(file) is { } value) return value;
        return new T();
    }

    /// <summary>The value as it will stand in the file. Cheap enough to be done while nobody may change the value.</summary>
    public byte[] Pack(T value) => JsonSerializer.SerializeToUtf8Bytes(new Envelope(version, value), format);

    public void Save(T value) => Write(Pack(value));

    /// <summary>Writes nothing when nothing has changed. When it fails, the old file still stands.</summary>
    public void Write(byte[] packed)
    {
        if (packed.AsSpan().SequenceEqual(lastSaved)) return;
        PrivateFolder.Create(Path.GetDirectoryName(Path.GetFullPath(path))!);
        var fresh = path + ".new";
        try
        {
            using var file = new FileStream(fresh, PrivateFolder.ForWriting());
            file.Write(packed);
            file.Flush(flushToDisk: true);
        }
        catch (IOException)
        {
            File.Delete(fresh); // on a full disk every byte counts
            throw;
        }
        if (File.Exists(path)) File.Replace(fresh, path, Previous);
        else File.Move(fresh, path);
        lastSaved = packed;
    }

    /// <summary>Null, and the file is out of the way, when nothing can be done with it.</summary>
    T? Read(string file)
    {
        try
        {
            var content = File.ReadAllBytes(file);
            if (JsonSerializer.Deserialize<Stamp>(content, format)?.Version is not { } found) throw new JsonException("it has no version");
            if (found != version) report($"{file} is of version {found}, not {version}; a copy is kept as {KeepCopy(file, content, $"v{found}")}");
            return JsonSerializer.Deserialize<Envelope>(content, format)?.Value ?? throw new JsonException("it holds no value");
        }
        catch (Exception fault) when (fault is JsonException or NotSupportedException or UnauthorizedAccessException)
        {
            var aside = FreeName(file, "damaged");
            File.Move(file, aside);
            report($"{file} cannot be read and is kept as {aside}: {fault.Message}");
            return null;
        }
    }

    /// <summary>One copy is enough, however often an older program reads the same file.</summary>
    static string KeepCopy(string file, byte[] content, string reason)
    {
        foreach (var kept in Directory.EnumerateFiles(Path.GetDirectoryName(Path.GetFullPath(file))!, $"{Path.GetFileName(file)}.{reason}-*"))
            if (File.ReadAllBytes(kept).AsSpan().SequenceEqual(content)) return kept;
        var copy = FreeName(file, reason);
        File.Copy(file, copy);
        return copy;
    }

    static string FreeName(string file, string reason)
    {
        var number = 1;
        while (File.Exists($"{file}.{reason}-{number}")) number++;
        return $"{file}.{reason}-{number}";
    }

    sealed record Envelope(int Version, T? Value);

    sealed record Stamp(int? Version);
}
