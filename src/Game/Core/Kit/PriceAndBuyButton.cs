namespace Game;

/// <summary>Stands on a button that tells its price, and changes both: <c>PriceButton(caption, "")[new PriceAndBuyButton().As(out var buy)]</c></summary>
public sealed class PriceAndBuyButton : GameComponent
{
    public Button Button => field ??= Owner.Get<Button>();

    public void Setup(MultiCurrency? price) => Owner.All<Text>().Last().Content = price?.Shown ?? "";

    /// <summary>The only thing that a press does from now on; without one it does nothing.</summary>
    public void SetListener(Action? action)
    {
        Button.Click.RemoveAllListeners();
        if (action is not null) Button.Click.AddListener(action);
    }
}
