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
