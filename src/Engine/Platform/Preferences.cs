using System.Buffers;
using System.Text.Json;
using System.Text.Json.Serialization;
using Storage;

namespace Engine;

/// <summary>
/// A key-value store of strings and numbers that persists on this device. Changes are written by <see cref="Save"/> and on disposal.
/// </summary>
public sealed class Preferences : IDisposable
{
    static readonly JsonSerializerOptions Format = new() { NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals };

    readonly StoredFile<Values> file;
    readonly List<string> loadProblems = [];
    Values? loaded;
    PendingWrite? unwritten;
    int backupsRequested, backupsWritten;
    Task writing = Task.CompletedTask;

    public Preferences(string folder) => file = new(Path.Combine(folder, "preferences.json"), version: 1, Report, Format);

    /// <summary>Messages about damaged files. The file is loaded when the first value is read or set.</summary>
    public IReadOnlyList<string> LoadProblems => loadProblems;

    /// <summary>True if there were saved preferences, but no copy of them could be read.</summary>
    public bool IsLost => file.IsLost;

    /// <summary>True if a newer version of the program has saved the preferences.</summary>
    public bool IsNewer => file.IsNewer;

    /// <summary>Why the latest write failed, or null. <see cref="Save"/> tries again.</summary>
    public string? SaveError { get; private set; }

    Values All => loaded ??= file.Load();

    /// <summary>A random, persistent id of this device. It reveals nothing about the machine or its owner.</summary>
    public string DeviceId
    {
        get
        {
            if (All.DeviceId != "") return All.DeviceId;
            All.DeviceId = $"{Guid.NewGuid():N}";
            Save();
            return All.DeviceId;
        }
    }

    public bool Has(string key) => All.Texts.ContainsKey(key) || All.Numbers.ContainsKey(key) || All.Floats.ContainsKey(key);

    public string GetString(string key, string otherwise = "") => All.Texts.GetValueOrDefault(key, otherwise);
    public int GetInt(string key, int otherwise = 0) => All.Numbers.GetValueOrDefault(key, otherwise);
    public float GetFloat(string key, float otherwise = 0) => All.Floats.GetValueOrDefault(key, otherwise);

    public void SetString(string key, string value) => Replace(key, All.Texts, value);
    public void SetInt(string key, int value) => Replace(key, All.Numbers, value);
    public void SetFloat(string key, float value) => Replace(key, All.Floats, value);

    public void Delete(string key)
    {
        All.Texts.Remove(key);
        All.Numbers.Remove(key);
        All.Floats.Remove(key);
    }

    /// <summary>Writes the file in the background, so it is cheap enough to call on every move of a slider.</summary>
    public void Save()
    {
        if (loaded is null) return;
        Volatile.Write(ref unwritten, new(file.Pack(loaded), backupsRequested));
        writing = writing.ContinueWith(_ => WriteNewest(), TaskScheduler.Default);
    }

    /// <summary>Like <see cref="Save"/>, and brings the backup file up to date too. For values that must survive damage to either file.</summary>
    public void SaveBothCopies()
    {
        backupsRequested++;
        Save();
    }

    public void Dispose()
    {
        Save();
        writing.Wait();
    }

    /// <summary>Writes the latest pending state. An I/O error such as a full disk goes to <see cref="SaveError"/>.</summary>
    void WriteNewest()
    {
        if (Interlocked.Exchange(ref unwritten, null) is not var (packed, backups)) return;
        try
        {
            file.Write(packed);
            if (backups != backupsWritten) file.RenewPrevious();
            backupsWritten = backups;
            SaveError = null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { SaveError = fault.Message; }
    }

    void Report(string problem)
    {
        loadProblems.Add(problem);
        Log.Warning(problem);
    }

    /// <summary>Sets a value and removes any value of another type with the same key.</summary>
    void Replace<T>(string key, Dictionary<string, T> values, T value)
    {
        Delete(key);
        values[key] = value;
    }

    sealed record PendingWrite(ArrayBufferWriter<byte> Packed, int BackupsRequested);

    sealed class Values
    {
        public string DeviceId { get; set; } = "";
        public Dictionary<string, string> Texts { get; set; } = [];
        public Dictionary<string, int> Numbers { get; set; } = [];
        public Dictionary<string, float> Floats { get; set; } = [];
    }
}
