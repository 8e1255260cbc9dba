namespace Game;

/// <summary>
/// Registers the server facade, and lets it hear the server before anything else moves in a frame. It stands after the
/// event hub and the configuration.
/// </summary>
public sealed class LocalHubComponent : ServiceProvider<ILocalHub>, IFrameStep
{
    /// <summary>Classes of server modules; the first is active from the start.</summary>
    public required Type[] hubTypes;

    GeneralNetworkHub? hub;

    protected override ILocalHub CreateService(IServiceLocator locator)
    {
        locator.Add(Scene.Clock);
        return hub = new GeneralNetworkHub(hubTypes);
    }

    void IFrameStep.FrameStep() => hub?.Step();

    protected override void Destroyed() => hub?.Dispose();
}
