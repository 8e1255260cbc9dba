namespace Game;

/// <summary>Shows which potion is brewing.</summary>
public sealed class BrewingPotion : GameComponent
{
    public required EntityPresentationTemporaryPotionUI Picture { get; init; }
    public required Text Name { get; init; }

    protected override void Created() => Events<GatherWeedEvents>().PotionUpdated += potion =>
    {
        if (potion is { ReadyAfter: > 0 }) Show(potion);
    };

    public void Show(TemporaryPotion potion)
    {
        Picture.Create(potion);
        Name.Content = PotionDescription.NameOf(potion);
    }
}
