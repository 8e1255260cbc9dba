namespace Game;

/// <summary>Marks a zone of a gathering game with the material that a hit gives.</summary>
public sealed class ZoneReward : Component
{
    const float Width = 64;

    public required Image Material { get; init; }
    public required Text Amount { get; init; }

    public static SceneObject Build() =>
        Box("ZoneReward").Size(Width, Width).Off()
        [
            new Image().As(out var material),
            Label("", Skin.SmallPrice).At(BottomRight, -8, -4).As(out Text amount),
            new ZoneReward { Material = material, Amount = amount }
        ];

    /// <param name="reward">Null hides the mark.</param>
    public void Show(UserMaterialReward? reward, float width)
    {
        Owner.Active = reward is not null;
        if (reward is null) return;
        Material.Picture = Art.Find($"Visuals/Materials/Sprites/{reward.MaterialKind}");
        Amount.Content = $"{reward.MaterialAmount}";
        Transform.LocalScale = new(width / Width, width / Width, 1);
    }
}
