namespace Game;

/// <summary>
/// A pooled world object that shows one record. All behaviour is in the components listed by <see cref="Template"/>. They are called in
/// that order, so a component may rely on the work of earlier ones.
/// </summary>
public abstract class EntityInstance : PoolObjectTemplate
{
    EntityComponent[]? components;

    /// <summary>Position, size and layer relative to the parent.</summary>
    public EntityLayout Layout { get; set; } = new();

    /// <summary>The entity's components, cached. Call <see cref="ResetComponents"/> after adding or removing one.</summary>
    public IReadOnlyList<EntityComponent> Components => components ??= [.. Owner.Components.OfType<EntityComponent>()];

    /// <summary>Creates the entity's components, including its sprite.</summary>
    protected abstract IPart[] Template();

    /// <summary>Takes an entity from the pool, registering its template if needed.</summary>
    public static T Take<T>() where T : EntityInstance, new()
    {
        var pool = Service<UniversalObjectPool>();
        pool.AddTemplate<T>(Build<T>);
        return pool.GetObject<T>();
    }

    static SceneObject Build<T>() where T : EntityInstance, new()
    {
        var entity = new T();
        return Box(typeof(T).Name)[entity][entity.Template()];
    }

    /// <summary>Assigns the record, parent and layout, then calls <see cref="Init"/>. Call <see cref="Present"/> afterwards.</summary>
    public void Place<TItem>(TItem record, SceneObject parent, EntityLayout layout)
    {
        Owner.SetParent(parent, keepPlace: false);
        Layout = layout;
        ForEachGenericDo<EntityInstancePresenter<TItem>>(presenter => presenter.Element = record);
        Init();
    }

    public override void Revive()
    {
        base.Revive();
        Owner.Opacity = 1;
    }

    public override void Decease()
    {
        ForEachGenericDo<EntityComponent>(static component => component.Decease());
        base.Decease();
    }

    /// <summary>First step, once record and layout are set: the components create child entities.</summary>
    public virtual void Init() => ForEachGenericDo<EntityComponent>(static component => component.Init());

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
    public IEnumerable<T> GetGeneric<T>() where T : EntityComponent =>
        Components.OfType<T>().Where(component => component is { Enabled: true, IsDestroyed: false });

    /// <summary>The components of exactly type <typeparamref name="T"/>, enabled or not.</summary>
    public IEnumerable<T> GetExact<T>() where T : EntityComponent => Components.OfType<T>().Where(component => component.GetType() == typeof(T));

    public T? GetFirstGeneric<T>() where T : EntityComponent => GetGeneric<T>().FirstOrDefault();

    public void ForEachGenericDo<T>(Action<T> action) where T : EntityComponent
    {
        foreach (var component in GetGeneric<T>()) action(component);
    }

    /// <summary>Enables or disables clicking, dragging and dropping on the entity.</summary>
    public void SetInteractivity(bool click, bool drag, bool drop) =>
        ForEachGenericDo<WorldInteractableControlComponent>(control => control.SetInteractivityComponents(click, drag, drop));

    public void SetAnimation(bool on) => ForEachGenericDo<EntityComponent>(component => component.SetAnimation(on));

    /// <summary>The entity's record, or default if the record is not of type <typeparamref name="T"/>.</summary>
    public T? GetPresenterElement<T>() => GetFirstGeneric<EntityInstancePresenter<T>>() is { } presenter ? presenter.Element : default;
}

/// <summary>One part of an entity's appearance or behaviour.</summary>
public abstract class EntityComponent : GameComponent
{
    /// <summary>The entity skips disabled components.</summary>
    public bool Enabled { get; set; } = true;

    public EntityInstance Entity => field ??= Owner.Get<EntityInstance>();

    public virtual void Init() { }
    public virtual void Present() { }

    /// <summary>Called when the entity returns to the pool. Release whatever was created for its record.</summary>
    public virtual void Decease() { }

    /// <summary>Starts or stops the component's animation.</summary>
    public virtual void SetAnimation(bool on) { }
}

/// <summary>Holds the record that its entity shows.</summary>
public sealed class EntityInstancePresenter<TSource> : EntityComponent
{
    public TSource? Element { get; set; }

    public override void Decease() => Element = default;
}
