using System.Buffers;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Storage;

/// <summary>
/// One value in a JSON file that only its owner can read. Each save writes a new file and keeps the old one as "(file).previous", so a readable
/// file always exists. A checksum reveals damage. A damaged file, or one of another version, is kept under another name.
/// </summary>
/// <param name="version">The format version. Increase it when older programs can no longer read the value.</param>
/// <param name="report">Receives a message for each file that is damaged, missing or of a newer version.</param>
public sealed class StoredFile<T>(string path, int version, Action<string> report, JsonSerializerOptions? format = null) where T : class, new()
{
    /// <summary>The packed value that the file holds; empty if it is not known.</summary>
    ArrayBufferWriter<byte> lastSaved = new();

    /// <summary>The memory for the next value: a large one would leave much behind with each save.</summary>
    ArrayBufferWriter<byte>? spare;

    string loadedFrom = "";

    /// <summary>The source of the saving time that is written into the file.</summary>
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>True if <see cref="Load"/> found files, but none that it could read.</summary>
    public bool IsLost { get; private set; }

    /// <summary>True if a newer program has saved the value. What this program does not know of it is missing now, but kept in a copy.</summary>
    public bool IsNewer { get; private set; }

    string Previous => path + ".previous";

    /// <summary>Returns the saved value, or the previous one if that is damaged, or a new one if neither can be read.</summary>
    /// <param name="formatFor">Chooses the format for reading, given the time at which the file was saved.</param>
    public T Load(Func<DateTimeOffset, JsonSerializerOptions>? formatFor = null)
    {
        var files = Array.FindAll([path, Previous], File.Exists);
        if (files is [var only] && only != path) report($"{path} is missing");
        foreach (var file in files)
        {
            if (Read(file, formatFor) is not { } value) continue;
            loadedFrom = file;
            return value;
        }
        IsLost = files.Length > 0;
        return new T();
    }

    /// <summary>For a loaded value that is damaged in part: copies its file to "(file).damaged-N" and returns that path.</summary>
    public string KeepDamaged() => KeepCopy(loadedFrom, File.ReadAllBytes(loadedFrom), "damaged");

    /// <summary>Serializes the value for <see cref="Write"/>. Fast enough to run under the lock that guards the value.</summary>
    public ArrayBufferWriter<byte> Pack(T value)
    {
        var packed = Interlocked.Exchange(ref spare, null) ?? new();
        packed.ResetWrittenCount();
        using var writer = new Utf8JsonWriter(packed, new() { SkipValidation = true });
        JsonSerializer.Serialize(writer, new Envelope(version, value), format);
        return packed;
    }

    public void Save(T value) => Write(Pack(value));

    /// <summary>
    /// Skips the write if the content equals the last one loaded or written. If writing fails, the old file is intact. The packed value may not be
    /// used afterwards.
    /// </summary>
    public void Write(ArrayBufferWriter<byte> packed)
    {
        if (!packed.WrittenSpan.SequenceEqual(lastSaved.WrittenSpan))
        {
            PrivateFolder.MoveIntoPlace(WriteFresh(packed), path, Previous);
            (lastSaved, packed) = (packed, lastSaved);
        }
        spare = packed;
    }

    /// <summary>Writes the same value again with the current time. The previous file stays as it is.</summary>
    public void RenewSavingTime()
    {
        if (lastSaved.WrittenCount > 0) PrivateFolder.MoveIntoPlace(WriteFresh(lastSaved), path);
    }

    /// <summary>Replaces the previous file with the value last written, so that either file alone holds it.</summary>
    public void RenewPrevious()
    {
        if (lastSaved.WrittenCount > 0) PrivateFolder.MoveIntoPlace(WriteFresh(lastSaved), Previous);
    }

    /// <summary>Writes checksum, saving time and the packed value to a temporary file, and returns its path.</summary>
    string WriteFresh(ArrayBufferWriter<byte> packed)
    {
        byte[] savedAt = [.. "\"SavedAt\":"u8, .. JsonSerializer.SerializeToUtf8Bytes(Clock.GetUtcNow()), (byte)','];
        var rest = packed.WrittenMemory[1..];
        return PrivateFolder.WriteFresh(path, Checksum.PrefixFor(savedAt, rest), savedAt, rest);
    }

    /// <summary>If the file cannot be read, renames it to "(file).damaged-N" and returns null.</summary>
    T? Read(string file, Func<DateTimeOffset, JsonSerializerOptions>? formatFor)
    {
        try
        {
            var content = PrivateFolder.Read(file);
            if (ReadHeader(content) is not { Version: { } found } header) throw new JsonException("it has no version");
            if (found < version) TryKeepCopy(file, content, $"v{found}"); // an upgrade loses nothing, so it is not reported
            if (found > version) report($"{file} is of version {found}, not {version}; a copy is kept as {KeepCopy(file, content, $"v{found}")}");
            var reading = formatFor?.Invoke(header.SavedAt ?? File.GetLastWriteTimeUtc(file)) ?? format;
            var value = JsonSerializer.Deserialize<Envelope>(content, reading)?.Value ?? throw new JsonException("it holds no value");
            if (file == path && Checksum.IsIn(content)) KeepUnstamped(content);
            IsNewer = file == path && found > version;
            return value;
        }
        catch (Exception fault) when (fault is JsonException or NotSupportedException or UnauthorizedAccessException)
        {
            var aside = FreeName.For(file, "damaged");
            File.Move(file, aside);
            report($"{file} cannot be read and is kept as {aside}: {fault.Message}");
            return null;
        }
    }

    /// <summary>Verifies the checksum. A file without one must have no unknown property, which could be a checksum with a damaged name.</summary>
    static Header? ReadHeader(byte[] content) =>
        !Checksum.IsIn(content) ? JsonSerializer.Deserialize<StrictHeader>(content)
        : Checksum.Matches(content) ? JsonSerializer.Deserialize<Header>(content)
        : throw new JsonException("its checksum does not match");

    /// <summary>Remembers the content without checksum and saving time, as <see cref="Pack"/> returned it.</summary>
    void KeepUnstamped(ReadOnlySpan<byte> content)
    {
        lastSaved = new();
        lastSaved.Write("{"u8);
        lastSaved.Write(content[Math.Max(0, content.IndexOf("\"Version\":"u8))..]);
    }

    /// <summary>For a copy that is only a precaution: a full disk must not keep the file from being loaded.</summary>
    static void TryKeepCopy(string file, byte[] content, string reason)
    {
        try { KeepCopy(file, content, reason); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { }
    }

    /// <summary>Copies the file unless an identical copy exists, and returns the copy's path.</summary>
    static string KeepCopy(string file, byte[] content, string reason)
    {
        foreach (var kept in Directory.EnumerateFiles(Path.GetDirectoryName(Path.GetFullPath(file))!, $"{Path.GetFileName(file)}.{reason}-*"))
            if (File.ReadAllBytes(kept).AsSpan().SequenceEqual(content)) return kept;
        var copy = FreeName.For(file, reason);
        File.Copy(file, copy);
        return copy;
    }

    sealed record Envelope(int Version, T? Value);

    record Header(int? Version, DateTimeOffset? SavedAt);

    [JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Disallow)]
    sealed record StrictHeader(int? Version, DateTimeOffset? SavedAt, JsonElement Value) : Header(Version, SavedAt);
}
