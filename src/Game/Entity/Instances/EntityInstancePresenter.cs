namespace Game;

/// <summary>Holds the record that its entity shows.</summary>
public class EntityInstancePresenter<TSource> : EntityComponent
{
    public TSource? Element { get; set; }

    public virtual void Setup(TSource element) => Element = element;

    public override void Decease()
    {
        base.Decease();
        Element = default;
    }
}

public static class EntityInstancePresenterExtension
{
    /// <summary>The entity's record, or default if the record is not of type <typeparamref name="T"/>.</summary>
    public static T? GetPresenterElement<T>(this EntityInstance? entity)
    {
        if (entity is null) Debug.Log(typeof(EntityInstancePresenterExtension), "Entity is null");
        return entity?.GetFirstGeneric<EntityInstancePresenter<T>>() is { } presenter ? presenter.Element : default;
    }
}

public sealed class EntityInstancePresenter_AccountData : EntityInstancePresenter<AccountData>;
public sealed class EntityInstancePresenter_BattleEnergyOfferProduct : EntityInstancePresenter<BattleEnergyOfferProduct>;
public sealed class EntityInstancePresenter_DragonReward : EntityInstancePresenter<byte>;
public sealed class EntityInstancePresenter_ExchangeOfferProduct : EntityInstancePresenter<ExchangeOfferProduct>;
public sealed class EntityInstancePresenter_GameLevel : EntityInstancePresenter<GameLevel>;
public sealed class EntityInstancePresenter_Item : EntityInstancePresenter<Item>;
public sealed class EntityInstancePresenter_ItemClass : EntityInstancePresenter<ItemClass>;
public sealed class EntityInstancePresenter_ItemExtension : EntityInstancePresenter<ItemExtension>;
public sealed class EntityInstancePresenter_ItemModifier : EntityInstancePresenter<ItemModifier>;
public sealed class EntityInstancePresenter_LixiExchangeOfferProduct : EntityInstancePresenter<LixiExchangeOfferProduct>;
public sealed class EntityInstancePresenter_MaterialDelta : EntityInstancePresenter<MaterialDelta>;
public sealed class EntityInstancePresenter_MonsterAvatar : EntityInstancePresenter<MonsterAvatar>;
public sealed class EntityInstancePresenter_MonsterHealth : EntityInstancePresenter<int>;
public sealed class EntityInstancePresenter_MonsterLocation : EntityInstancePresenter<byte>;
public sealed class EntityInstancePresenter_Potion : EntityInstancePresenter<Potion>;
public sealed class EntityInstancePresenter_PremiumShopItem : EntityInstancePresenter<PremiumShopItem>;
public sealed class EntityInstancePresenter_RareItem : EntityInstancePresenter<RareItem>;
public sealed class EntityInstancePresenter_SchoolCrest : EntityInstancePresenter<SchoolCrest>;
public sealed class EntityInstancePresenter_SchoolCrestAccessory : EntityInstancePresenter<SchoolCrest.Accessory>;
public sealed class EntityInstancePresenter_SchoolCrestEmblem : EntityInstancePresenter<SchoolCrest.Emblem>;
public sealed class EntityInstancePresenter_SchoolCrestGradient : EntityInstancePresenter<SchoolCrest.Gradient>;
public sealed class EntityInstancePresenter_SchoolCrestMask : EntityInstancePresenter<SchoolCrest.Mask>;
public sealed class EntityInstancePresenter_SchoolCrestShape : EntityInstancePresenter<SchoolCrest.Shape>;
public sealed class EntityInstancePresenter_SchoolCrestTexture : EntityInstancePresenter<SchoolCrest.Texture>;
public sealed class EntityInstancePresenter_SeasonedExchangeOfferProduct : EntityInstancePresenter<SeasonedExchangeOfferProduct>;
public sealed class EntityInstancePresenter_ShaftEvent : EntityInstancePresenter<ShaftEventStatus.Running>;
public sealed class EntityInstancePresenter_StoreItem : EntityInstancePresenter<StoreItem>;
public sealed class EntityInstancePresenter_StoreItemExtension : EntityInstancePresenter<StoreItemExtension>;
public sealed class EntityInstancePresenter_StoreItemModifier : EntityInstancePresenter<StoreItemModifier>;
public sealed class EntityInstancePresenter_TemporaryPotion : EntityInstancePresenter<TemporaryPotion>;
public sealed class EntityInstancePresenter_UserAttack : EntityInstancePresenter<UserAttack>;
public sealed class EntityInstancePresenter_UserMaterial : EntityInstancePresenter<UserMaterial>;
public sealed class EntityInstancePresenter_UserMission : EntityInstancePresenter<UserMission>;
public sealed class EntityInstancePresenter_WallTapper : EntityInstancePresenter<bool>;
public sealed class EntityInstancePresenter_WeedLevel : EntityInstancePresenter<WeedLevel>;
public sealed class EntityInstancePresenter_Worldmap : EntityInstancePresenter<Worldmap>;
public sealed class EntityInstancePresenter_WorldmapCloud : EntityInstancePresenter<WorldmapCloud>;
public sealed class EntityInstancePresenter_WorldmapSector : EntityInstancePresenter<WorldmapSector>;
