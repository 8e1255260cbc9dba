namespace Game;

/// <summary>The potion that the weeds in the cauldron would give: its bottle and all that is known of it.</summary>
static class BrewPreviewView
{
    /// <param name="hint">Shown instead while the cauldron has no weeds.</param>
    public static SceneObject Build(SceneObject hint) =>
        Box("Preview").Size(540, 330)
        [
            Sheet(Art.Ui.Kit.Input).Fill().Off().As(out SceneObject stats)
            [
                Image(Art.Ui.Common.Rays, 230).On(118, 116),
                Box("Potion").Size(190, 190).On(118, 116)[new EntityPresentationPotionUI().As(out var potion)],
                LeftColumn(gap: 4).At(TopLeft, 222, 22)
                [
                    Box("Name").Size(296, 44)[FittedLabel("", Skin.Heading, margin: 0).At(Left).As(out Text name)],
                    Row(gap: 8)[Stat(Art.Ui.Kit.Coin, out var price), Stat(Art.Ui.Kit.Star, out var experience)],
                    Row(gap: 8)[Stat(Art.Ui.Icons.Clock, out var time)],
                    Label("").As(out Text power)
                ],
                Bar(0, "", 490, Art.Ui.Kit.BarFillGold).At(Bottom, 0, 66).Saying(out var weeds).As(out ProgressBar fill),
                Label("", Skin.Quiet).At(Bottom, 0, 24).As(out Text chance)
            ],
            new BrewPreview
            {
                Hint = hint, Stats = stats, Potion = potion, PotionName = name, Price = price, Experience = experience, BrewingTime = time,
                currentWeedsCount = weeds, Fill = fill, currentPotionPower = power, currentDoubleChance = chance
            }.As(out var preview),
            new Samples(_ =>
            {
                preview.ShowCount(4);
                preview.Show(new()
                {
                    Level = 6, Price = new() { Ingame = 68 }, Experience = 19, BrewingTime = 260, Power = new(48, null), DoubleChance = 12
                });
                EVGlobal.Events<GatherWeedEvents>().SetBrewButtonActive?.Invoke(true);
            })
        ];

    static SceneObject Stat(Picture picture, out Text value) => Amount(picture, "", 144).Saying(out value);
}
