namespace Game;

/// <summary>
/// A record in the world. It does nothing by itself: its class lists the components that do everything, and they are called
/// in that order. A component may count on what those before it have done.
/// </summary>
public abstract class EntityInstance : PoolObjectTemplate
{
    EntityComponent[]? components;

    /// <summary>Where it stands on its parent.</summary>
    public EntityLayout Layout { get; set; } = new();

    /// <summary>Read once. After a change of the components <see cref="ResetComponents"/> reads them again.</summary>
    public IReadOnlyList<EntityComponent> Components => components ??= [.. Owner.Components.OfType<EntityComponent>()];

    /// <summary>Its components, with the one that draws among them.</summary>
    protected abstract IPart[] Template();

    /// <summary>Out of the pool, which needs no more than the class.</summary>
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

    /// <summary>Gives it a record and a place. <see cref="Present"/> follows.</summary>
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

    /// <summary>Record and layout are there; what stands on it comes to be.</summary>
    public virtual void Init() => ForEachGenericDo<EntityComponent>(static component => component.Init());

    /// <summary>It is to be seen from now on.</summary>
    public virtual void Present() => ForEachGenericDo<EntityComponent>(static component => component.Present());

    /// <summary>It stands alone then, and waits for its place, its record and its two steps, as if fresh from the pool.</summary>
    public void ResetComponents()
    {
        if (components is null) return;
        Debug.Log(this, $"Deceasing {components.Length} components");
        Decease();
        components = null;
        Revive();
        Debug.Log(this, $"Revived {Components.Count} components");
    }

    /// <summary>The enabled components of this class or one that derives from it.</summary>
    public IEnumerable<T> GetGeneric<T>() where T : EntityComponent =>
        Components.OfType<T>().Where(component => component is { Enabled: true, IsDestroyed: false });

    /// <summary>Those of exactly this class, enabled or not.</summary>
    public IEnumerable<T> GetExact<T>() where T : EntityComponent => Components.OfType<T>().Where(component => component.GetType() == typeof(T));

    public T? GetFirstGeneric<T>() where T : EntityComponent => GetGeneric<T>().FirstOrDefault();

    public void ForEachGenericDo<T>(Action<T> action) where T : EntityComponent
    {
        foreach (var component in GetGeneric<T>()) action(component);
    }

    /// <summary>What the pointer may do with it.</summary>
    public void SetInteractivity(bool click, bool drag, bool drop) =>
        ForEachGenericDo<WorldInteractableControlComponent>(control => control.SetInteractivityComponents(click, drag, drop));

    public void SetAnimation(bool on) => ForEachGenericDo<EntityComponent>(component => component.SetAnimation(on));

    /// <summary>The record that it shows, or nothing when it shows another kind.</summary>
    public T? GetPresenterElement<T>() => GetFirstGeneric<EntityInstancePresenter<T>>() is { } presenter ? presenter.Element : default;
}

/// <summary>A piece of what an entity looks like or does.</summary>
public abstract class EntityComponent : GameComponent
{
    /// <summary>Off: the entity leaves it out.</summary>
    public bool Enabled { get; set; } = true;

    public EntityInstance Entity => field ??= Owner.Get<EntityInstance>();

    public virtual void Init() { }
    public virtual void Present() { }

    /// <summary>The entity goes back to its pool; whatever was made for its record ends here.</summary>
    public virtual void Decease() { }

    /// <summary>Whatever moves begins or rests.</summary>
    public virtual void SetAnimation(bool on) { }
}

/// <summary>Holds the record that its entity shows.</summary>
public sealed class EntityInstancePresenter<TSource> : EntityComponent
{
    public TSource? Element { get; set; }

    public override void Decease() => Element = default;
}
