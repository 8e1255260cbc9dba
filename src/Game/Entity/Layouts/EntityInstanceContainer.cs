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
