using System.Text.Json;

namespace Storage;

/// <summary>
/// One value in a JSON file that only its owner can read. Each save writes a new file and keeps the old one as "(file).previous", so a readable
/// file always exists. A damaged file, or one of another version, is kept under another name.
/// </summary>
/// <param name="version">The format version. Increase it when older programs can no longer read the value.</param>
/// <param name="report">Receives a message for each file that is damaged or of a newer version.</param>
public sealed class StoredFile<T>(string path, int version, Action<string> report, JsonSerializerOptions? format = null) where T : class, new()
{
    byte[] lastSaved = [];

    string Previous => path + ".previous";

    /// <summary>Returns the saved value, or the previous one if that is damaged, or a new one if neither can be read.</summary>
    public T Load()
    {
        foreach (var file in (ReadOnlySpan<string>)[path, Previous])
            if (File.Exists(file) && Read(file) is { } value) return value;
        return new T();
    }

    /// <summary>Serializes the value for <see cref="Write"/>. Fast enough to run under the lock that guards the value.</summary>
    public byte[] Pack(T value) => JsonSerializer.SerializeToUtf8Bytes(new Envelope(version, value), format);

    public void Save(T value) => Write(Pack(value));

    /// <summary>Skips the write if the content equals the last one written. If writing fails, the old file is intact.</summary>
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
            File.Delete(fresh); // frees the space, in case the disk is full
            throw;
        }
        if (File.Exists(path)) File.Replace(fresh, path, Previous);
        else File.Move(fresh, path);
        lastSaved = packed;
    }

    /// <summary>If the file cannot be read, renames it to "(file).damaged-N" and returns null.</summary>
    T? Read(string file)
    {
        try
        {
            var content = File.ReadAllBytes(file);
            if (JsonSerializer.Deserialize<VersionHeader>(content, format)?.Version is not { } found) throw new JsonException("it has no version");
            if (found < version) KeepCopy(file, content, $"v{found}"); // an upgrade loses nothing, so it is not reported
            if (found > version) report($"{file} is of version {found}, not {version}; a copy is kept as {KeepCopy(file, content, $"v{found}")}");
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

    /// <summary>Copies the file unless an identical copy exists, and returns the copy's path.</summary>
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

    sealed record VersionHeader(int? Version);
}
