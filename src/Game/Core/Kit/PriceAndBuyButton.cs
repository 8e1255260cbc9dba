namespace Game;

/// <summary>Sets the price and the click action of a price button: <c>PriceButton(caption, "")[new PriceAndBuyButton().As(out var buy)]</c></summary>
public sealed class PriceAndBuyButton : GameComponent
{
    public Button Button => field ??= Owner.Get<Button>();

    UIMultiCurrencyControl multiCurrencyControl => field ??= Owner.All<UIMultiCurrencyControl>().First();

    public void Setup(MultiCurrency? price) => multiCurrencyControl.Setup(price);

    /// <summary>Replaces all click listeners with this action; null only removes them.</summary>
    public void SetListener(Action? action)
    {
        Button.Click.RemoveAllListeners();
        if (action is not null) Button.Click.AddListener(action);
    }
}
