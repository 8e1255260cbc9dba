namespace Game;

/// <summary>One part of an entity's appearance or behaviour.</summary>
public abstract class EntityComponent : GameComponent
{
    /// <summary>The entity skips disabled components.</summary>
    public bool Enabled { get; set; } = true;

    /// <summary>The owning entity; null while <see cref="Initiated"/> is false.</summary>
    public EntityInstance Entity { get; set; } = null!;

    /// <summary>True from <see cref="Init"/> until <see cref="Decease"/>.</summary>
    public bool Initiated { get; private set; }

    /// <summary>Called when the entity is taken from the pool, before it has a record.</summary>
    public virtual void Revive() { }

    /// <summary>Called when the entity returns to the pool. An override releases what it created for the record, then calls the base.</summary>
    public virtual void Decease() => (Entity, Initiated) = (null!, false);

    /// <summary>Called once the entity has its record and layout. An override calls the base first.</summary>
    public virtual void Init(EntityInstance entityInstance) => (Entity, Initiated) = (entityInstance, true);

    public virtual void Present() { }

    protected static T Settings<T>() where T : SettingsTemplate, new() => SOProvider.Get<T>();
}
