namespace Game;

/// <summary>
/// Shows the records of the entity's containers as child entities in the slots of their layouts. Must come after the entity's sprite
/// presenter, because slots are measured relative to that picture.
/// </summary>
public class EntityInstanceCollection<TItem, TEntity> : EntityComponent where TEntity : EntityInstance, new()
{
    /// <summary>The children, in order of creation.</summary>
    public List<TEntity> Entities { get; set; } = [];

    public override void Init(EntityInstance entityInstance)
    {
        base.Init(entityInstance);
        Entity.ForEachGenericDo<EntityInstanceContainer<TItem>>(CreatePresentation);
    }

    public override void Present()
    {
        foreach (var entity in Entities) entity.Present();
    }

    public override void Decease()
    {
        RemovePresentation();
        base.Decease();
    }

    /// <summary>Shows one more child on the presented entity. The slot's layer is relative to the parent, as in a layout file.</summary>
    public TEntity AddEntity(TItem item, EntityLayout slot)
    {
        var entity = CreateChild(item, slot);
        PlaceEntity(entity);
        entity.Init();
        entity.Present();
        return entity;
    }

    /// <summary>Returns one child to the pool; does nothing for an entity that is not in this collection.</summary>
    public void RemoveEntity(TEntity entity)
    {
        if (Entities.Remove(entity)) DestroyEntity(entity);
    }

    public virtual TEntity CreateEntity() => EntityInstance.Take<TEntity>();
    public virtual void DestroyEntity(TEntity entity) => Service<UniversalObjectPool>().PutObject(entity);

    public virtual void PlaceEntity(TEntity? entity)
    {
        if (entity.IsAlive()) entity.Owner.SetParent(Owner, keepPlace: false);
    }

    /// <summary>Creates and initialises the children of one container, which starts with all of its slots free.</summary>
    public virtual void CreatePresentation(EntityInstanceContainer<TItem> instanceContainer)
    {
        if (instanceContainer.Items?.Any() != true) return; // most items have no extensions, and need no file read
        var first = Entities.Count;
        var classGrid = FillGrid(instanceContainer);
        foreach (var item in instanceContainer.Items) CreatePresentationItem(item, instanceContainer, classGrid);
        foreach (var entity in Entities.OrderBy(entity => entity.Layout.Layer)) PlaceEntity(entity);
        foreach (var entity in Entities[first..]) entity.Init();
    }

    public virtual void RemovePresentation()
    {
        foreach (var entity in Entities) DestroyEntity(entity);
        Entities.Clear();
    }

    /// <summary>The free slots of each class, in file order.</summary>
    static Dictionary<ushort, Queue<EntityLayout>> FillGrid(EntityInstanceContainer<TItem> container) =>
        container.LayoutContainer.Container.GroupBy(container.ClassOf).ToDictionary(slots => slots.Key, slots => new Queue<EntityLayout>(slots));

    /// <summary>The free slots of a class or, if the layout has no slot of that class at all, those of class 0.</summary>
    static (ushort Class, Queue<EntityLayout> Free) GetGridCells(ushort itemClass, Dictionary<ushort, Queue<EntityLayout>> classGrid) =>
        classGrid.TryGetValue(itemClass, out var free) ? (itemClass, free) : ((ushort)0, classGrid.GetValueOrDefault((ushort)0) ?? []);

    void CreatePresentationItem(TItem item, EntityInstanceContainer<TItem> container, Dictionary<ushort, Queue<EntityLayout>> classGrid)
    {
        var (slotClass, free) = GetGridCells(container.ClassOf(item), classGrid);
        while (free.TryDequeue(out var slot))
        {
            CreateChild(item, slot);
            if (container.TakesOneSlot(slotClass)) return;
        }
    }

    TEntity CreateChild(TItem item, EntityLayout slot)
    {
        var layout = slot.Copy();
        layout.Layer += Entity.Layout.Layer + 1;
        var entity = CreateEntity();
        Entities.Add(entity);
        entity.Setup(item, layout);
        return entity;
    }
}
