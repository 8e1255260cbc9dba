namespace Game;

/// <summary>An offer on a card. Its buy button selects and confirms it with one press; the card around it works as every list entry.</summary>
public abstract class OfferCardButton<TOffer, TButton> : GeneralEntityButton<TOffer, TButton> where TButton : OfferCardButton<TOffer, TButton>
{
    public required Frame card { get; init; }
    public required Button buyButton { get; init; }

    protected override void Created()
    {
        base.Created();
        buyButton.Click.AddListener(Buy);
    }

    /// <param name="number">Counts the offers from the smallest, 1, and selects the card's colour.</param>
    protected void SetGrade(int number) => card.Look = Skin.Card((Rarity)Math.Clamp(number - 1, 0, (int)Rarity.Royal));

    void Buy()
    {
        if (!SelectedStatus) TrackableItemSelected();
        TrackableItemSelected();
    }
}
