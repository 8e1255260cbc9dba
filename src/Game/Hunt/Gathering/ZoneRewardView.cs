namespace Game;

/// <summary>A material and its amount, as a mark on what gives it.</summary>
static class ZoneRewardView
{
    public static SceneObject Build() =>
        Box("ZoneReward").Size(ZoneReward.Width, ZoneReward.Width).Off()
        [
            new Image().As(out var material),
            Label("", Skin.SmallPrice).At(BottomRight, -8, -4).As(out Text amount),
            new ZoneReward { material = material, amount = amount }
        ];
}
