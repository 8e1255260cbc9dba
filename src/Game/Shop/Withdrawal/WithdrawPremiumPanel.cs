using static Game.BlockchainSettings;

namespace Game;

/// <summary>The gem window's tab for withdrawals. Only one of the listed networks is served.</summary>
public sealed class WithdrawPremiumPanel : GameComponent
{
    public required Text withdrawPremiumDescription { get; init; }

    protected override void Created()
    {
        Events<PremiumShopWindowEvents>().WithdrawPremiumSelected += type => withdrawPremiumDescription.Content =
            type == ExternalBlockchainType.Vadazare
                ? Terms.Screens.PremiumShopWindow_WithdrawText
                : Terms.UI.PremiumShopWindow_UnusedExternalBlockchain;
        Events<PremiumShopWindowEvents>().WithdrawPremium += type =>
        {
            if (type == ExternalBlockchainType.Vadazare) Events<VadazareWithdrawEvents>().VadazareWithdrawWindowOpen?.Invoke();
            else Events<GlobalUIEvents>().ShowMessage(Terms.UI.PremiumShopWindow_UnusedExternalBlockchain);
        };
    }
}

public sealed class WithdrawPremiumPanelScrollView() : GeneralEntityScrollView<byte, ExternalBlockchainType, WithdrawPremiumButton>(
    _ => Service<UniversalSOProvider>().Get<BlockchainSettings>().images.Select(entry => entry.type));

public sealed class WithdrawPremiumButton : OfferCardButton<ExternalBlockchainType, WithdrawPremiumButton>
{
    public required Image blockchainImage { get; init; }

    /// <summary>Covers the entry of a network that is not served.</summary>
    public required SceneObject blockchainPad { get; init; }

    public ExternalBlockchainType BlockchainType { get; private set; }

    public override void Setup(ExternalBlockchainType type)
    {
        base.Setup(type);
        BlockchainType = type;
        SetGrade(type == ExternalBlockchainType.Vadazare ? 2 : 1);
        blockchainImage.Picture = Service<UniversalSOProvider>().Get<BlockchainSettings>().images.First(entry => entry.type == type).image;
        blockchainPad.Active = type != ExternalBlockchainType.Vadazare;
    }

    protected override void InvokeTrackableItemSelected()
    {
        Events<PremiumShopWindowEvents>().WithdrawPremiumSelected?.Invoke(trackableItem);
        base.InvokeTrackableItemSelected();
    }

    protected override void SelectedTrackableItemAction() => Events<PremiumShopWindowEvents>().WithdrawPremium?.Invoke(trackableItem);
}

public sealed class WithdrawPremiumButtonActivator : ButtonActivationController;
