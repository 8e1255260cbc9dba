namespace Game;

/// <summary>Chooses the picture of an entity. The entity's sprite presenter shows it.</summary>
public class SpriteProviderBase : EntityComponent
{
    public virtual string SpritePath => "";

    /// <summary>The picture shown when none exists at <see cref="SpritePath"/>. The base also logs the missing path once.</summary>
    public virtual Picture Default => Art.Find(SpritePath, Art.Find(EntityPaths.PathsAsset.Default));

    public virtual Picture GetSprite() => Picture.Find(SpritePath) ?? Default;
}

/// <summary>Chooses the picture by the entity's record.</summary>
/// <param name="path">Builds the picture's path. Omit it when overriding <see cref="SpriteProviderBase.GetSprite"/>.</param>
public class SpriteProviderGeneric<T>(Func<T, string>? path = null) : SpriteProviderBase
{
    public T Element => Entity.GetPresenterElement<T>()!;

    public override string SpritePath => path?.Invoke(Element) ?? "";
}
