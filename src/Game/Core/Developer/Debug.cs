using System.Runtime.CompilerServices;

namespace Game;

/// <summary>
/// Logging for developers, prefixed with the caller: <c>Debug.Log(this, "No item 12")</c> writes "[ShopWindow.OnBuyItem] No item 12".
/// Thread-safe.
/// </summary>
public static class Debug
{
    public static void Log(string line) => Engine.Log.Info(line);
    public static void LogWarning(string line) => Engine.Log.Warning(line);
    public static void LogError(string line) => Engine.Log.Error(line);

    /// <param name="origin">The calling object, or its type in static code.</param>
    public static void Log(object origin, string message, [CallerMemberName] string method = "") => Log(From(origin, method) + message);
    public static void LogWarning(object origin, string message, [CallerMemberName] string method = "") => LogWarning(From(origin, method) + message);
    public static void LogError(object origin, string message, [CallerMemberName] string method = "") => LogError(From(origin, method) + message);

    static string From(object origin, string method) => $"[{(origin as Type ?? origin.GetType()).Name}.{method}] ";
}

/// <summary>Raises <see cref="DebugLogEvents.Write"/> for every log line.</summary>
public sealed class DebugLogComponent : ServiceProvider
{
    [ThreadStatic]
    static bool isRaising;

    public override void RegisterService(IServiceLocator locator) => Log.Written += Raise;

    protected override void Destroyed() => Log.Written -= Raise;

    static void Raise(LogLevel level, string line)
    {
        if (isRaising) return; // prevents recursion when a handler logs
        isRaising = true;
        try { Events<DebugLogEvents>().Write?.Invoke(line); }
        finally { isRaising = false; }
    }
}
