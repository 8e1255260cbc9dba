namespace Game;

/// <summary>One group of an entity's child records, and the layout in which they are placed. Derive from it to change the layout's source.</summary>
public abstract class EntityInstanceContainer<TSource> : EntityComponent
{
    /// <summary>Whether a record that falls back to the slots of class 0 takes only the first free one instead of all of them.</summary>
    public bool useAnyClass { get; set; }

    /// <summary>The child records, set by the entity's extractor.</summary>
    public IEnumerable<TSource>? Items { get; set; }

    public virtual string LayoutContainerPath => "";

    /// <summary>The slots, read anew on every call; empty if the file is missing or unreadable.</summary>
    public virtual EntityLayoutContainer LayoutContainer => EntityLayoutContainer.Find(LayoutContainerPath);

    /// <summary>The class of slot that a record asks for.</summary>
    public abstract ushort ClassOf(TSource item);

    /// <summary>The class of record that a slot is for; 0 is any.</summary>
    public virtual ushort ClassOf(EntityLayout slot) => slot.Class;

    /// <summary>Whether a record takes only the first free slot of a class instead of all of them.</summary>
    public virtual bool TakesOneSlot(ushort slotClass) => slotClass == 0 && useAnyClass;

    public override void Decease()
    {
        Items = null;
        base.Decease();
    }

    /// <summary>The parent's record. Does not use <see cref="EntityComponent.Entity"/>: a replacement is read before its own Init.</summary>
    protected T? ParentElement<T>() => Owner.Get<EntityInstance>().GetPresenterElement<T>();
}

public class EntityInstanceContainer_Item : EntityInstanceContainer<Item>
{
    public AccountData? Element => ParentElement<AccountData>();
    public override string LayoutContainerPath => Element is { } room ? EntityPaths.LayoutPath(room) : "";
    public override ushort ClassOf(Item item) => item.Class;
}

public class EntityInstanceContainer_ItemExtension : EntityInstanceContainer<ItemExtension>
{
    public Item? Element => ParentElement<Item>();
    public override string LayoutContainerPath => Element is { } item ? EntityPaths.LayoutPath(item) : "";
    public override ushort ClassOf(ItemExtension extension) => extension.Class;
}

public class EntityInstanceContainer_WorldmapSector : EntityInstanceContainer<WorldmapSector>
{
    public WorldmapGameType gameType { get; set; }
    public override string LayoutContainerPath => EntityPaths.LayoutPath(gameType);
    public override ushort ClassOf(WorldmapSector sector) => sector.level;
}

public class EntityInstanceContainer_WorldmapCloud : EntityInstanceContainer<WorldmapCloud>
{
    public WorldmapGameType gameType { get; set; }
    public override string LayoutContainerPath => EntityPaths.LayoutPath(gameType);

    /// <summary>The slots of the sectors, raised above the sectors of all games.</summary>
    public override EntityLayoutContainer LayoutContainer
    {
        get
        {
            var layout = base.LayoutContainer;
            foreach (var slot in layout.Container) slot.Layer += WorldmapEntityInstance.Games.Length;
            return layout;
        }
    }

    public override ushort ClassOf(WorldmapCloud cloud) => cloud.level;
}
