namespace Game;

/// <summary>Raises an event that data names, such as a developer's tool. It must be one without arguments.</summary>
public sealed record EVEventEmitter(string eventProviderName, string eventName)
{
    public void EmitEvent()
    {
        if (Registry.FindEventGroup(eventProviderName) is not { } group)
        {
            Tell($"Cannot find type {eventProviderName}");
            return;
        }
        Tell($"Got eventProvider {eventProviderName}");
        var invoke = $"{eventProviderName}.{eventName}.Invoke";
        if (group(eventName)?.Handlers?.Invoke() is { } handlers)
        {
            Tell($"Invoking {invoke}");
            handlers();
        }
        else Tell($"Cannot invoke {invoke}: delegate object is null");
    }

    static void Tell(string line) => Log.Info($"[{nameof(EVEventEmitter)}.{nameof(EmitEvent)}] {line}");
}
