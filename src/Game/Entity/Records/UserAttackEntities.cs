namespace Game;

public static partial class EntityPaths
{
    public static string ActiveSpritePath(UserAttack attack) => Sprite(PathsAsset.ActiveAttackPathRoot, $"{attack.AttackKind}");
    public static string InactiveSpritePath(UserAttack attack) => Sprite(PathsAsset.InactiveAttackPathRoot, $"{attack.AttackKind}");
}

public sealed class EntityInstancePresenter_UserAttack : EntityInstancePresenter<UserAttack>;

public sealed class ActiveSpriteProvider_UserAttack() : SpriteProviderGeneric<UserAttack>(EntityPaths.ActiveSpritePath);
public sealed class UIActiveUserAttackEntityInstance : UIEntityInstance<EntityInstancePresenter_UserAttack, ActiveSpriteProvider_UserAttack>;
public sealed class EntityPresentationActiveUserAttackUI : EntityPresentation<UserAttack, UIActiveUserAttackEntityInstance>;

// An attack that cannot be used now.
public sealed class InactiveSpriteProvider_UserAttack() : SpriteProviderGeneric<UserAttack>(EntityPaths.InactiveSpritePath);
public sealed class UIInactiveUserAttackEntityInstance : UIEntityInstance<EntityInstancePresenter_UserAttack, InactiveSpriteProvider_UserAttack>;
public sealed class EntityPresentationInactiveUserAttackUI : EntityPresentation<UserAttack, UIInactiveUserAttackEntityInstance>;
