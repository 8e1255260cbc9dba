namespace Game;

/// <summary>Distributes the child records of an entity's record among the entity's containers. Must come before the collection.</summary>
public abstract class EntityInstanceSubitemExtractor<TItem, TSubitem> : EntityComponent
{
    /// <summary>One sequence for each enabled container, in component order.</summary>
    public abstract IEnumerable<IEnumerable<TSubitem>?> Subitems(TItem? item);

    public override void Init(EntityInstance entityInstance)
    {
        base.Init(entityInstance);
        var sequences = Subitems(Entity.GetPresenterElement<TItem>());
        foreach (var (container, items) in Entity.GetGeneric<EntityInstanceContainer<TSubitem>>().Zip(sequences)) container.Items = items;
    }
}

public sealed class EntityInstanceSubitemExtractor_AccountData_Item : EntityInstanceSubitemExtractor<AccountData, Item>
{
    public override IEnumerable<IEnumerable<Item>?> Subitems(AccountData? room) => [room?.LoungeItems, room?.DecorationItems];
}

public sealed class EntityInstanceSubitemExtractor_Item_ItemExtension : EntityInstanceSubitemExtractor<Item, ItemExtension>
{
    public override IEnumerable<IEnumerable<ItemExtension>?> Subitems(Item? item) => [item?.Extensions];
}

public sealed class EntityInstanceSubitemExtractor_Worldmap_WorldmapSector : EntityInstanceSubitemExtractor<Worldmap, WorldmapSector>
{
    public override IEnumerable<IEnumerable<WorldmapSector>?> Subitems(Worldmap? map) =>
        WorldmapEntityInstance.Games.Select(game => map?.gameSectors.Where(sector => sector.gameType == game));
}

public sealed class EntityInstanceSubitemExtractor_Worldmap_WorldmapCloud : EntityInstanceSubitemExtractor<Worldmap, WorldmapCloud>
{
    public override IEnumerable<IEnumerable<WorldmapCloud>?> Subitems(Worldmap? map) =>
        WorldmapEntityInstance.Games.Select(game => map?.gameClouds.Where(cloud => cloud.gameType == game));
}
