namespace Game;

public static partial class EntityPaths
{
    public static string SpritePath(UserMaterial material) => Sprite(PathsAsset.MaterialPathRoot, $"{material.Kind}");
}

public sealed class EntityInstancePresenter_UserMaterial : EntityInstancePresenter<UserMaterial>;
public sealed class SpriteProvider_UserMaterial() : SpriteProviderGeneric<UserMaterial>(EntityPaths.SpritePath);
public sealed class UIUserMaterialEntityInstance : UIEntityInstance<EntityInstancePresenter_UserMaterial, SpriteProvider_UserMaterial>;
public sealed class EntityPresentationUserMaterialUI : EntityPresentation<UserMaterial, UIUserMaterialEntityInstance>;
