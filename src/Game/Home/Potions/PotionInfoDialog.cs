namespace Game;

/// <summary>Shows a potion from the inventory and lets the player sell it.</summary>
public sealed class PotionInfoDialog() : EventWindow<RoomEvents, Potion>((room, open) => room.PotionPressed += open, (_, _) => { })
{
    public required EntityPresentationPotionUI uiPotionPresentation { get; init; }
    public required PotionDescription potionDescription { get; init; }
    public required Text saleGain { get; init; }
    public required SellStoredPotionButton sellPotionButton { get; init; }

    protected override void Created()
    {
        base.Created();
        Events<RoomEvents>().SellPotionButtonPressed += potionId =>
        {
            Close();
            BusyServerCall.GetAsync(LocalHub.SellStoredPotion(potionId)).Forget("Selling a potion");
        };
    }

    protected override void Open(Potion potion)
    {
        uiPotionPresentation.Create(potion);
        potionDescription.Show(potion, Terms.UI.PotionInfoDialog_PotionText);
        saleGain.Content = PotionDescription.SaleOf(potion);
        sellPotionButton.PotionId = potion.Id;
        base.Open(potion);
    }
}

public sealed class SellStoredPotionButton : UIButtonActor
{
    public long PotionId { get; set; }

    protected override void OnClick() => Events<RoomEvents>().SellPotionButtonPressed?.Invoke(PotionId);
}
