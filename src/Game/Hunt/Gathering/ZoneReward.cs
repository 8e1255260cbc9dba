namespace Game;

/// <summary>Marks a zone of a gathering game with the material that a hit gives.</summary>
public sealed class ZoneReward : Component
{
    /// <summary>The width before it is fitted into a zone.</summary>
    public const float Width = 64;

    public required Image material { get; init; }
    public required Text amount { get; init; }

    /// <param name="reward">Null hides the mark.</param>
    public void Show(UserMaterialReward? reward, float width)
    {
        Owner.Active = reward is not null;
        if (reward is null) return;
        material.Picture = Art.Find($"Visuals/Materials/Sprites/{reward.MaterialKind}");
        amount.Content = $"{reward.MaterialAmount}";
        Transform.LocalScale = new(width / Width, width / Width, 1);
    }
}
