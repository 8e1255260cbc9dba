using static Gallery.KitView;

namespace Gallery;

/// <summary>One example of each UI entity presentation.</summary>
static class WindowEntitiesView
{
    static readonly Item SampleItem = new() { Class = 1, Type = ItemType.Rare, Kind = 1, ViewLevel = 2 };

    public static SceneObject Build()
    {
        SceneObject[] pictures =
        [
            Show(new EntityPresentationItemUI(), SampleItem),
            Show(new EntityPresentationItemUI(), WorldEntitiesView.ItemOf(1, level: 2)),
            Show(new EntityPresentationItemUI(), WorldEntitiesView.ItemOf(2, level: 4)),
            Show(new EntityPresentationItemClassUI(), new(5)),
            Show(new EntityPresentationItemExtensionUI(), new() { CompatibleItemClass = 1, Class = 1, Kind = 1 }),
            Show(new EntityPresentationItemModifierUI(), new() { Kind = 3 }),
            Show(new EntityPresentationRareItemUI(), new() { Class = 2, Type = ItemType.Rare, Kind = 1 }),
            Show(new EntityPresentationRareItemUI(), new() { Class = 2, Type = ItemType.Epic, Kind = 77 }),
            Show(new EntityPresentationPotionUI(), new() { Level = 7 }),
            Show(new EntityPresentationTemporaryPotionUI(), new() { Level = 8 }),
            Show(new EntityPresentationWeedUI(), new(6)),
            Show(new EntityPresentationUserMaterialUI(), new() { Kind = 2 }),
            Show(new EntityPresentationMaterialDeltaUI(), new(5, 3)),
            Show(new EntityPresentationUserMissionUI(), new() { Kind = 4 }),
            Show(new EntityPresentationStoreItemUI(), new() { Class = 3, Kind = 2 }),
            Show(new EntityPresentationLegendsWallItemUI(), new() { Class = 3, Kind = 2 }),
            Show(new EntityPresentationStoreItemExtensionUI(), new() { CompatibleItemClass = 2, Class = 2, Kind = 2 }),
            Show(new EntityPresentationStoreItemModifierUI(), new() { Kind = 5 }),
            Show(new EntityPresentationPremiumShopItemUI(), new(new() { Kind = 3 }, "")),
            Show(new EntityPresentationLixiShopItemUI(), new(new() { Kind = 2 }, "")),
            Show(new EntityPresentationExchangeOfferProductUI(), new() { OfferId = "4" }),
            Show(new EntityPresentationLixiExchangeOfferProductUI(), new() { OfferId = "2" }),
            Show(new EntityPresentationBattleEnergyOfferProductUI(), new() { BattleEnergy = 60 }),
            Show(new EntityPresentationActiveUserAttackUI(), new() { AttackKind = 4 }),
            Show(new EntityPresentationInactiveUserAttackUI(), new() { AttackKind = 4 }),
            Show(new EntityPresentationMonsterAvatarUI(), new(new() { GameLevel = 6 })),
            Show(new EntityPresentationMonsterLocationUI(), (byte)3),
            Show(new EntityPresentationMonsterHealthUI(), 1),
            Show(new EntityPresentationSchoolCrestUI(), new(4, true, 1, 3, 2)),
            Show(new EntityPresentationSchoolCrestShapeUI(), new() { Kind = 2 }),
            Show(new EntityPresentationSchoolCrestTextureUI(), new() { Kind = 3 }),
            Show(new EntityPresentationSchoolCrestGradientUI(), new() { Kind = 3 }),
            Show(new EntityPresentationSchoolCrestAccessoryUI(), new() { Kind = 4, ShapeKind = 2 }),
            Show(new EntityPresentationSchoolCrestEmblemUI(), new() { Kind = 5 })
        ];
        return Sheet(Grid(7, 240, 200, gap: 8)[pictures]);
    }

    static SceneObject Show<T>(EntityPresentation<T> presentation, T record) =>
        Example(
            presentation.GetType().Name["EntityPresentation".Length..^"UI".Length],
            Box("Picture").Size(150, 150)[presentation, new Samples(_ => presentation.Create(record))]);
}
