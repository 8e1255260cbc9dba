using System.Text.Json;

namespace Game;

/// <summary>
/// Stands in for the services that count what players do: with the development settings, each event becomes a line of a file beside the log.
/// Players' games write nothing, and nothing is ever sent anywhere.
/// </summary>
static class EventJournal
{
    /// <param name="service">Which service would receive the event.</param>
    public static void Send(string service, string name, params IEnumerable<(string Key, object Value)> parameters)
    {
        if (EVGlobal.Instance.Get<ConfigurationManager>().Get<DebugSettings>().eventFile is not { Length: > 0 } file) return;
        var line = JsonSerializer.Serialize(new { service, name, parameters = parameters.ToDictionary(pair => pair.Key, pair => pair.Value) });
        try { File.AppendAllText(Path.Combine(EVGlobal.Instance.Get<LogFolder>().Path, file), line + '\n'); }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"An event cannot be written: {fault.Message}");
        }
    }
}
