/*
 * Builds the scene objects of the reward effects as nested expressions. The flying reward and the
 * pop catch their parts in out variables and hand them to a component listed last, because those
 * variables are assigned from left to right. Both take their amount pill from the same builder.
 */
namespace Game;

static class RewardViews
{
    /// <summary>"+45" on a pill of its own, because it may appear above anything.</summary>
    public static SceneObject Gain(out Text amount) =>
        Sheet(Art.Ui.Kit.Pill).Size(136, 52)[FittedLabel("", Skin.Number, margin: 16).As(out amount)];
}

static class RewardFlightsView
{
    public static SceneObject Build() => new SceneObject("Rewards") { Untouchable = true }[new RewardFlights()];
}

static class FlyingRewardView
{
    public static SceneObject Build() =>
        Box("FlyingReward").Size(100, 100)
        [
            Box("Light").Fill(-130)
            [
                Box("Shade").Fill()[new Image(Art.Ui.Particles.Glow) { Color = Skin.Ink.WithAlpha(200) }],
                Box("Rays").Fill(20)[new Image(Art.Ui.Common.Rays)]
            ].As(out SceneObject rays),
            Sparks(260).At(Middle).As(out ParticleSystem sparks),
            Box("Picture").Fill()[new Image { KeepsAspect = true }.As(out var picture)],
            RewardViews.Gain(out var amount).At(Bottom, 0, -26),
            new FlyingReward { picture = picture, amount = amount, rays = rays, sparks = sparks }
        ];
}

static class RewardPopView
{
    /// <summary>
    /// The icon box gets no size here, as RewardPop.Show gives it the goal's. The pill must stay
    /// the parent of the gain text's owner, through which RewardPop hides, moves and fades it.
    /// </summary>
    public static SceneObject Build() =>
        Box("RewardPop")
        [
            Sparks(170).At(Middle).As(out ParticleSystem sparks),
            Box("Icon")[new Image().As(out var icon)],
            RewardViews.Gain(out var gain).At(Middle),
            new RewardPop { icon = icon, gain = gain, sparks = sparks }
        ];
}
