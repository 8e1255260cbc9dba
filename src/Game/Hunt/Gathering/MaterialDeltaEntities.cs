namespace Game;

public static partial class EntityPaths
{
    public static string SpritePath(MaterialDelta delta) => Sprite(PathsAsset.MaterialPathRoot, $"{delta.Kind}");
}

public sealed class EntityInstancePresenter_MaterialDelta : EntityInstancePresenter<MaterialDelta>;
public sealed class SpriteProvider_MaterialDelta() : SpriteProviderGeneric<MaterialDelta>(EntityPaths.SpritePath);
public sealed class UIMaterialDeltaEntityInstance : UIEntityInstance<EntityInstancePresenter_MaterialDelta, SpriteProvider_MaterialDelta>;
public sealed class EntityPresentationMaterialDeltaUI : EntityPresentation<MaterialDelta, UIMaterialDeltaEntityInstance>;
