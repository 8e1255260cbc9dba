namespace Game;

/// <summary>A potion's name, effect and stats, as a column of text.</summary>
static class PotionDescriptionView
{
    public static SceneObject Build() => Build(380);

    public static SceneObject Build(float width) =>
        LeftColumn(gap: 12)
        [
            Label("", Skin.Message).As(out Text name),
            Label("", Skin.Quiet, width, TextAlign.Left).As(out Text effect),
            Line(width),
            Label("", Skin.Body with { LineHeight = 1.6f }, width, TextAlign.Left).As(out Text stats),
            new PotionDescription { name = name, effect = effect, stats = stats }.As(out var description),
            new Samples(_ => description.Show(Sample, Terms.UI.PotionInfoDialog_PotionText))
        ];

    public static TemporaryPotion Sample =>
        new() { Level = 6, Experience = 19, Power = new(48, null), Price = new() { Ingame = 68 }, Doubled = true };
}
