namespace Game;

/// <summary>Sells battle energy for gems. The offers are loaded anew each time the window opens.</summary>
public sealed class BattleEnergyShopWindow() : EventWindow<BattleEnergyShopWindowEvents>(
    (shop, open) => shop.OpenWindow += open, (shop, close) => shop.CloseWindow += close)
{
    public required BattleEnergyScrollView battleEnergyScrollView { get; init; }

    /// <summary>Shown until offers have arrived for the first time.</summary>
    public required SceneObject loadingText { get; init; }

    protected override void Open()
    {
        if (element.IsVisible) return;
        base.Open();
        Setup().Forget("Loading the energy offers");
        Events<RoomEvents>().SwitchPanel(Terms.Screens.BattleEnergyShopWindow_Title);
    }

    public Task Setup() => battleEnergyScrollView.SetupAsync(postSetup: () => loadingText.Active = false);
}

/// <summary>Asks before buying energy. What was bought comes by push.</summary>
public sealed class EnergyPurchaseShopPanel : GameComponent
{
    protected override void Created() => Events<BattleEnergyShopWindowEvents>().BuyBattleEnergy += OnBuyBattleEnergy;

    static void OnBuyBattleEnergy(BattleEnergyOfferProduct offer) =>
        Events<GlobalUIEvents>().Ask(
            Terms.UI.BattleEnergyShop_ConfirmBuy.With(offer.BattleEnergy, offer.Price.ControlFormat()),
            () => Buy(offer).Forget("Buying battle energy"));

    static async Task Buy(BattleEnergyOfferProduct offer)
    {
        using (new Locked<BattleEnergyOfferButtonActivator>()) await BusyServerCall.GetAsync(LocalHub.PurchaseBattleEnergy(offer.Id));
    }
}

/// <summary>Shows the player's battle energy in the first text on or below its object, and wobbles when there is more.</summary>
public sealed class BattleEnergyBalance : GameComponent
{
    double shown;

    protected override void Created() => LocalHub.EvtOnBattleEnergyChanged += (balance, _) =>
    {
        Owner.All<Text>().First().Content = Numbers.Write(balance, "0");
        if (balance > shown && Owner.IsShown) Owner.Wobble();
        shown = balance;
    };
}

public sealed class BattleEnergyButton() : EventButton<BattleEnergyShopWindowEvents>(shop => shop.OpenWindow?.Invoke());
