namespace Game;

public static partial class EntityPaths
{
    public static string SpritePath(Potion potion) => Sprite(PathsAsset.PotionPathRoot, $"{potion.Level}");
}

public sealed class EntityInstancePresenter_Potion : EntityInstancePresenter<Potion>;
public sealed class SpriteProvider_Potion() : SpriteProviderGeneric<Potion>(EntityPaths.SpritePath);
public sealed class UIPotionEntityInstance : UIEntityInstance<EntityInstancePresenter_Potion, SpriteProvider_Potion>;
public sealed class EntityPresentationPotionUI : EntityPresentation<Potion, UIPotionEntityInstance>;

// A potion that is still brewing.
public sealed class EntityInstancePresenter_TemporaryPotion : EntityInstancePresenter<TemporaryPotion>;
public sealed class SpriteProvider_TemporaryPotion() : SpriteProviderGeneric<TemporaryPotion>(EntityPaths.SpritePath);
public sealed class UITemporaryPotionEntityInstance : UIEntityInstance<EntityInstancePresenter_TemporaryPotion, SpriteProvider_TemporaryPotion>;
public sealed class EntityPresentationTemporaryPotionUI : EntityPresentation<TemporaryPotion, UITemporaryPotionEntityInstance>;
