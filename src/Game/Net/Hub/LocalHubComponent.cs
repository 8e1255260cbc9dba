namespace Game;

/// <summary>
/// Registers <see cref="ILocalHub"/> and handles server messages at the start of each frame. Must come after the event manager and the
/// configuration manager.
/// </summary>
public sealed class LocalHubComponent : ServiceProvider<ILocalHub>, IFrameStep
{
    /// <summary>The hub modules; the first is active at startup.</summary>
    public required HubModuleBaseTypeEntry[] hubTypes;

    GeneralNetworkHub? hub;

    protected override ILocalHub CreateService(IServiceLocator locator)
    {
        locator.Add(Scene.Clock);
        return hub = new GeneralNetworkHub(hubTypes.Select(HubModuleBaseTypeEntry.GetTypeFromName));
    }

    void IFrameStep.FrameStep() => hub?.Step();

    protected override void Destroyed() => hub?.Dispose();
}
