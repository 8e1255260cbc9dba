namespace Game;

/// <summary>
/// Shows the sub-records of the entity's record as child entities in the slots of a layout. Must come after the entity's sprite presenter,
/// because slots are measured relative to that sprite.
/// </summary>
/// <param name="layoutPath">Returns the path of the layout file.</param>
/// <param name="classOf">Returns a sub-record's class. It fills all free slots of that class or, if the layout has none, one of class 0.</param>
public sealed class EntityInstanceCollection<TItem, TSubitem, TEntity>(
    Func<TItem, IEnumerable<TSubitem>> items, Func<TItem, string> layoutPath, Func<TSubitem, int> classOf)
    : EntityComponent where TEntity : EntityInstance, new()
{
    readonly List<TEntity> entities = [];

    public IReadOnlyList<TEntity> Entities => entities;

    public override void Init()
    {
        if (Entity.GetPresenterElement<TItem>() is not { } record) return;
        var slots = EntityLayoutContainer.Find(layoutPath(record)).Container;
        var free = slots.ToList();
        foreach (var item in items(record))
        {
            var itemClass = classOf(item);
            var taken = itemClass != 0 && slots.Any(slot => slot.Class == itemClass)
                ? free.FindAll(slot => slot.Class == itemClass)
                : free.FindAll(slot => slot.Class == 0).Take(1);
            foreach (var slot in taken)
            {
                free.Remove(slot);
                var entity = EntityInstance.Take<TEntity>();
                entities.Add(entity);
                entity.Place(item, Owner, slot with { Layer = slot.Layer + Entity.Layout.Layer + 1 });
            }
        }
    }

    public override void Present()
    {
        foreach (var entity in entities) entity.Present();
    }

    public override void Decease()
    {
        foreach (var entity in entities) Service<UniversalObjectPool>().PutObject(entity);
        entities.Clear();
    }
}
