namespace Game;

/// <summary>Holds the record that its entity shows.</summary>
public class EntityInstancePresenter<TSource> : EntityComponent
{
    public TSource? Element { get; set; }

    public virtual void Setup(TSource element) => Element = element;

    public override void Decease()
    {
        base.Decease();
        Element = default;
    }
}

public static class EntityInstancePresenterExtension
{
    /// <summary>The entity's record, or default if the record is not of type <typeparamref name="T"/>.</summary>
    public static T? GetPresenterElement<T>(this EntityInstance? entity)
    {
        if (entity is null) Debug.Log(typeof(EntityInstancePresenterExtension), "Entity is null");
        return entity?.GetFirstGeneric<EntityInstancePresenter<T>>() is { } presenter ? presenter.Element : default;
    }
}
