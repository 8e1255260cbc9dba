namespace Game;

/// <summary>
/// A pooled object that shows one record. All behaviour is in the components listed by <see cref="Template"/>. They are called in that
/// order, so a component may rely on the work of earlier ones. Three of them show records inside the record as child entities: an
/// <see cref="EntityInstanceSubitemExtractor{TItem, TSubitem}"/> picks those records, an <see cref="EntityInstanceContainer{TSource}"/> has
/// their places, and an <see cref="EntityInstanceCollection{TItem, TEntity}"/> creates the children.
/// </summary>
public abstract class EntityInstance : PoolObjectTemplate
{
    EntityComponent[]? components;

    /// <summary>Position, size and layer relative to the parent.</summary>
    public EntityLayout Layout { get; set; } = new();

    /// <summary>The entity's components, cached. Call <see cref="ResetComponents"/> after adding or removing one.</summary>
    public IReadOnlyList<EntityComponent> Components => components ??= [.. Owner.Components.OfType<EntityComponent>()];

    /// <summary>Creates the entity's components, including its sprite or image.</summary>
    protected abstract IPart[] Template();

    /// <summary>Takes an entity from the pool. The default template is used unless the pool was given another one before.</summary>
    public static T Take<T>() where T : EntityInstance, new()
    {
        var pool = Service<UniversalObjectPool>();
        pool.AddTemplate<T>(static () => Build<T>().Owner);
        return pool.GetObject<T>();
    }

    /// <summary>Builds an entity from its default template, outside any scene.</summary>
    public static T Build<T>() where T : EntityInstance, new()
    {
        var entity = new T();
        _ = Box(typeof(T).Name)[entity][entity.Template()];
        return entity;
    }

    /// <summary>Disables every component of a class and appends a replacement for each. Call it before the entity is initialised.</summary>
    public EntityInstance Replace<T>(Func<T, EntityComponent> replacement) where T : EntityComponent
    {
        foreach (var component in GetGeneric<T>())
        {
            component.Enabled = false;
            _ = Owner[replacement(component)];
        }
        components = null;
        return this;
    }

    /// <summary>Assigns the record, parent and layout, then calls <see cref="Init"/>. Call <see cref="Present"/> afterwards.</summary>
    public void Place<TItem>(TItem record, SceneObject parent, EntityLayout layout)
    {
        Owner.SetParent(parent, keepPlace: false);
        Setup(record, layout);
        Init();
    }

    internal void Setup<TItem>(TItem record, EntityLayout layout)
    {
        Layout = layout;
        ForEachGenericDo<EntityInstancePresenter<TItem>>(presenter => presenter.Setup(record));
    }

    public override void Revive()
    {
        base.Revive();
        ForEachGenericDo<EntityComponent>(static component => component.Revive());
    }

    public override void Decease()
    {
        ForEachGenericDo<EntityComponent>(static component => component.Decease());
        base.Decease();
    }

    /// <summary>First step, once record and layout are set: the components create child entities.</summary>
    public virtual void Init() => ForEachGenericDo<EntityComponent>(component => component.Init(this));

    /// <summary>Second step: the components make the entity visible.</summary>
    public virtual void Present() => ForEachGenericDo<EntityComponent>(static component => component.Present());

    /// <summary>Refreshes the component cache and resets the entity as if just taken from the pool; it must be placed and presented again.</summary>
    public void ResetComponents()
    {
        if (components is null) return;
        Debug.Log(this, $"Deceasing {components.Length} components");
        Decease();
        components = null;
        Revive();
        Debug.Log(this, $"Revived {Components.Count} components");
    }

    /// <summary>The enabled components of type <typeparamref name="T"/> or a derived type.</summary>
    public IEnumerable<T> GetGeneric<T>() where T : EntityComponent => Components.OfType<T>().Where<T>(TakesPart);

    /// <summary>The components of exactly type <typeparamref name="T"/>, enabled or not.</summary>
    public IEnumerable<T> GetExact<T>() where T : EntityComponent => Components.OfType<T>().Where(component => component.GetType() == typeof(T));

    public T? GetLastGeneric<T>() where T : EntityComponent => GetGeneric<T>().LastOrDefault();
    public T? GetFirstExact<T>() where T : EntityComponent => GetExact<T>().FirstOrDefault();
    public T? GetLastExact<T>() where T : EntityComponent => GetExact<T>().LastOrDefault();

    // These two run several times for each entry of a list that is filled, so they loop instead of allocating a query.
    public T? GetFirstGeneric<T>() where T : EntityComponent
    {
        for (var i = 0; i < Components.Count; i++)
            if (Components[i] is T component && TakesPart(component)) return component;
        return null;
    }

    public void ForEachGenericDo<T>(Action<T>? action) where T : EntityComponent
    {
        for (var i = 0; i < Components.Count; i++)
            if (Components[i] is T component && TakesPart(component)) action?.Invoke(component);
    }

    public void ForEachExactDo<T>(Action<T>? action) where T : EntityComponent
    {
        foreach (var component in GetExact<T>()) action?.Invoke(component);
    }

    static bool TakesPart(EntityComponent component) => component is { Enabled: true, IsDestroyed: false };
}
