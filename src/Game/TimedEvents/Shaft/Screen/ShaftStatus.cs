namespace Game;

/// <summary>Shows the picture of the shaft's state.</summary>
public sealed class ShaftStatusController : GameComponent
{
    /// <summary>One picture per state, the worst first.</summary>
    public required IReadOnlyList<SceneObject> actors { get; init; }

    /// <param name="durationValue">The days for which the repairs are paid.</param>
    public void Setup(float durationValue)
    {
        var shown = Service<UniversalSOProvider>().Get<ShaftStatusSettings>().GetStatusIndex(durationValue, actors.Count);
        for (var i = 0; i < actors.Count; i++) actors[i].Active = i == shown;
    }

    protected override void Created() => Events<ShaftEventInterfaceEvents>().SetShaftRepairStatus += Setup;
}

/// <summary>Says in words how long the shaft will hold.</summary>
public sealed class ShaftStatusTextValue : GameComponent
{
    public required Text statusText { get; init; }

    /// <summary>One text per state, the worst first. {0} is the number of days.</summary>
    public required Term[] statusLocalizationKeys { get; init; }

    /// <inheritdoc cref="ShaftStatusController.Setup"/>
    public void Setup(float durationValue)
    {
        var shown = Service<UniversalSOProvider>().Get<ShaftStatusSettings>().GetStatusIndex(durationValue, statusLocalizationKeys.Length);
        statusText.Content = statusLocalizationKeys[shown].With((int)durationValue);
    }

    protected override void Created() => Events<ShaftEventInterfaceEvents>().SetShaftRepairStatus += Setup;
}

/// <summary>A bar that empties during the last day for which the repairs are paid.</summary>
public sealed class ShaftCriticalStatus : GameComponent
{
    public required Frame criticalStripe { get; init; }

    public void OnSetShaftRepairStatus(float durationValue) => criticalStripe.FillAmount = Math.Clamp(durationValue, 0, 1);

    protected override void Created() => Events<ShaftEventInterfaceEvents>().SetShaftRepairStatus += OnSetShaftRepairStatus;
}
