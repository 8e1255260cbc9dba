namespace Game;

/// <summary>What there is to say about a potion: its name, its effect, its figures.</summary>
public sealed class PotionDescription : Component
{
    public required Text Name { get; init; }
    public required Text Effect { get; init; }
    public required Text Figures { get; init; }

    /// <param name="figures">Takes its level, power, experience and price.</param>
    public void Show(Potion potion, Term figures)
    {
        Name.Content = new($"Entities/PotionKindLK_{potion.Level:00}");
        Effect.Content = new($"Entities/PotionNoteLK_{potion.Level:00}");
        Figures.Content = figures.With(potion.Level, $"{potion.Power.Value:0}", potion.Experience, potion.Price.Shown);
    }
}
