namespace Game;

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
            Label("", Skin.LargeCaption).At(Bottom, 0, -30).As(out Text amount),
            new FlyingReward { picture = picture, amount = amount, rays = rays, sparks = sparks }
        ];
}

static class RewardPopView
{
    public static SceneObject Build() =>
        Box("RewardPop")
        [
            Sparks(170).At(Middle).As(out ParticleSystem sparks),
            Box("Icon")[new Image().As(out var icon)],
            Label("", Skin.LargeCaption).At(Middle).As(out Text gain),
            new RewardPop { icon = icon, gain = gain, sparks = sparks }
        ];
}
