namespace Game;

/// <summary>Shows which potion is brewing.</summary>
public sealed class BrewingPotion : GameComponent
{
    public required EntityPresentationTemporaryPotionUI picture { get; init; }
    public required Text name { get; init; }

    protected override void Created() => Events<GatherWeedEvents>().PotionUpdated += potion =>
    {
        if (potion is { ReadyAfter: > 0 }) Show(potion);
    };

    public void Show(TemporaryPotion potion)
    {
        picture.Create(potion);
        name.Content = PotionDescription.NameOf(potion);
    }
}
