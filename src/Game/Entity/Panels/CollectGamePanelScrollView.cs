namespace Game;

/// <summary>Lists the player's materials with their amounts.</summary>
public sealed class CollectGamePanelScrollView()
    : GeneralEntityScrollView<List<UserMaterial>, UserMaterial, UserMaterialEntry>(materials => materials.OrderBy(material => material.Kind));

public sealed class UserMaterialEntry : GeneralEntityButton<UserMaterial, UserMaterialEntry>
{
    public required EntityPresentationUserMaterialUI entityPresentationUserMaterialUI { get; init; }
    public required Text amountText { get; init; }

    public override void Setup(UserMaterial material)
    {
        base.Setup(material);
        entityPresentationUserMaterialUI.Create(material);
        amountText.Content = $"{material.Amount}";
        Owner.PaleIf(material.Amount == 0);
    }
}
