namespace Game;

/// <summary>
/// Shows the records inside the entity's own record as entities of their own, each on a place of a layout. It stands after
/// the entity's sprite presenter: the places are measured by that picture.
/// </summary>
/// <param name="layoutPath">The file with the places.</param>
/// <param name="classOf">A record takes all free places of its class. Where a layout has none for it, it takes one of class 0.</param>
public sealed class EntityInstanceCollection<TItem, TSubitem, TEntity>(
    Func<TItem, IEnumerable<TSubitem>> items, Func<TItem, string> layoutPath, Func<TSubitem, int> classOf)
    : EntityComponent where TEntity : EntityInstance, new()
{
    readonly List<TEntity> entities = [];

    public IReadOnlyList<TEntity> Entities => entities;

    public override void Init()
    {
        if (Entity.GetPresenterElement<TItem>() is not { } record) return;
        var places = EntityLayoutContainer.Find(layoutPath(record)).Container;
        var free = places.ToList();
        foreach (var item in items(record))
        {
            var itemClass = classOf(item);
            var taken = itemClass != 0 && places.Any(place => place.Class == itemClass)
                ? free.FindAll(place => place.Class == itemClass)
                : free.FindAll(place => place.Class == 0).Take(1);
            foreach (var place in taken)
            {
                free.Remove(place);
                var entity = EntityInstance.Take<TEntity>();
                entities.Add(entity);
                entity.Place(item, Owner, place with { Layer = place.Layer + Entity.Layout.Layer + 1 });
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
