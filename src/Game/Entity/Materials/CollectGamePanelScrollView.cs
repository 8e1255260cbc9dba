using SkiaSharp;

namespace Game;

/// <summary>Lists the player's materials with their amounts.</summary>
public sealed class CollectGamePanelScrollView()
    : GeneralEntityScrollView<List<UserMaterial>, UserMaterial, UserMaterialEntry>(materials => materials.OrderBy(material => material.Kind))
{
    SKColor amountColor = Skin.SmallPrice.Color;

    /// <param name="color">The colour of the amounts.</param>
    public void Setup(List<UserMaterial>? materials, SKColor color, int selectIndex = -1, Action? postSetup = null)
    {
        amountColor = color;
        Setup(materials, selectIndex, postSetup);
    }

    protected override void SetupButton(UserMaterialEntry button, UserMaterial item) => button.Setup(item, amountColor);
}

/// <summary>The colours of the amounts in material lists.</summary>
public sealed class CollectGamePanelSettings : SettingsTemplate
{
    /// <summary>In the collect games.</summary>
    public SKColor collectGamePanelColor { get; init; } = Skin.Cream;

    /// <summary>On the craft screen.</summary>
    public SKColor announcementPanelColor { get; init; } = Skin.Cream;
}

public sealed class UserMaterialEntry : GeneralEntityButton<UserMaterial, UserMaterialEntry>
{
    public required EntityPresentationUserMaterialUI entityPresentationUserMaterialUI { get; init; }
    public required Text amountText { get; init; }
    public required Text name { get; init; }

    /// <param name="color">The colour of the amount.</param>
    public void Setup(UserMaterial material, SKColor color)
    {
        Setup(material);
        amountText.Color = color;
    }

    public override void Setup(UserMaterial material)
    {
        base.Setup(material);
        entityPresentationUserMaterialUI.Create(material);
        amountText.Content = $"{material.Amount}";
        name.Content = MaterialLook.NameOf(material.Kind);
        entityPresentationUserMaterialUI.Owner.PaleIf(material.Amount == 0);
    }
}
