namespace Game;

/// <summary>Raises an event given by its group and name, for example from a developer tool. Works only for events without arguments.</summary>
public sealed record EVEventEmitter(string eventProviderName, string eventName)
{
    public static UniversalEventManager EventProvider => EVGlobal.Instance.Get<UniversalEventManager>();

    public void EmitEvent()
    {
        if (Registry.FindEventGroup(eventProviderName) is not { } group)
        {
            Debug.Log(this, $"Cannot find type {eventProviderName}");
            return;
        }
        Debug.Log(this, $"Got eventProvider {eventProviderName}");
        var invoke = $"{eventProviderName}.{eventName}.Invoke";
        if (group(eventName)?.Handlers?.Invoke() is { } handlers)
        {
            Debug.Log(this, $"Invoking {invoke}");
            handlers();
        }
        else Debug.Log(this, $"Cannot invoke {invoke}: delegate object is null");
    }
}
