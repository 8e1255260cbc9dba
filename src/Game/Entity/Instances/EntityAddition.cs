namespace Game;

/// <summary>Adds a child object built from the record, such as a shadow or a label, to a world entity.</summary>
public class EntityAddition<T>(Func<T, SceneObject?> build) : EntityComponent
{
    SceneObject? added;

    /// <summary>The sorting order relative to the entity's picture; negative is behind it.</summary>
    public int layer { get; init; }

    public override void Present()
    {
        if (Entity.GetPresenterElement<T>() is not { } record || build(record) is not { } addition) return;
        added = addition;
        foreach (var graphic in addition.All<Graphic>()) graphic.SortingOrder = Entity.Layout.Layer + layer;
        addition.SetParent(Owner, keepPlace: false);
    }

    public override void Decease()
    {
        added?.Destroy();
        added = null;
        base.Decease();
    }
}
