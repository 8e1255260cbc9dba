namespace Game;

/// <summary>Shows a potion's name, effect and stats.</summary>
public sealed class PotionDescription : Component
{
    public required Text name { get; init; }
    public required Text effect { get; init; }
    public required Text stats { get; init; }

    public static Term NameOf(Potion potion) => new($"Entities/PotionKindLK_{potion.Level:00}");

    /// <summary>What selling the potion gives: coins and experience.</summary>
    public static Term SaleOf(Potion potion) => $"{potion.Price.Shown}  {{experience}} {potion.Experience}";

    /// <param name="format">A text with placeholders for level and power.</param>
    public void Show(Potion potion, Term format)
    {
        name.Content = NameOf(potion);
        effect.Content = new($"Entities/PotionNoteLK_{potion.Level:00}");
        stats.Content = format.With(potion.Level, potion.Power.Value.Grouped());
    }
}
