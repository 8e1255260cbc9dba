namespace Game;

public sealed class PromocodeEvents : IEventProvider
{
    public EVEvent? SendPromocodeButtonPressed;
}

public sealed class SendPromocodeButton() : EventButton<PromocodeEvents>(promocode => promocode.SendPromocodeButtonPressed?.Invoke());
public sealed class SendPromocodeButtonActivator : ButtonActivationController;

/// <summary>Sends a promo code to the server and shows the result.</summary>
public sealed class PromocodeSettingsPanel : GameComponent
{
    public required InputField promocodeInputField { get; init; }

    protected override void Created()
    {
        Events<PromocodeEvents>().SendPromocodeButtonPressed += () => OnSendPromocodeButtonPressed().Forget("Sending a code");
        Events<RoomEvents>().WhenSwitched(Terms.Screens.SettingsWindow_PromocodeTab, promocodeInputField.Focus);
    }

    async Task OnSendPromocodeButtonPressed()
    {
        if (promocodeInputField.Content == "") return;
        using var locked = new Locked<SendPromocodeButtonActivator>();
        var result = await BusyServerCall.TryGetAsync(LocalHub.CheckPromocodeGift(promocodeInputField.Content));
        if (result is { } answer) Refusals.ShowMessage(TextOf(answer), promocodeInputField); // else the reason, such as a full storeroom, is shown
    }

    static Term TextOf(PromocodeResult result) => result switch
    {
        PromocodeResult.Ok => Terms.PromocodeResult.Ok,
        PromocodeResult.AlreadyAccepted => Terms.PromocodeResult.AlreadyAccepted,
        _ => Terms.PromocodeResult.Unknown,
    };
}
