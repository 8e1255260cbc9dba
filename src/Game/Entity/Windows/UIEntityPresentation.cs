namespace Game;

/// <summary>Shows a record's picture in a window: <c>Box("Prize").Size(200, 200)[new EntityPresentationItemUI().As(out var prize)]</c>.</summary>
public abstract class UIEntityPresentation<T>(Func<T, Picture> picture) : GameComponent
{
    protected UIEntityPresentation(Func<T, string> path) : this(record => Art.Find(path(record))) { }

    protected Image Image { get; } = new() { KeepsAspect = true };

    /// <summary>Replaces the picture with that of the record; null clears it.</summary>
    public virtual void Create(T? record) => Image.Picture = record is null ? null : picture(record);

    public void Remove() => Image.Picture = null;

    protected override void Created() => _ = Owner[Image];
}
