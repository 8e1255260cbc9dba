namespace Game;

public static partial class EntityPaths
{
    public static string SpritePath(MonsterAvatar avatar) =>
        Sprite(PathsAsset.MonstersAvatarsPathRoot, $"{avatar.monster.Realm + avatar.monster.GameLevel}");

    public static string MonsterLocationSpritePath(byte location) => Sprite(PathsAsset.MonstersLocationsPathRoot, $"{location}");
}

public sealed class EntityInstancePresenter_MonsterAvatar : EntityInstancePresenter<MonsterAvatar>;
public sealed class SpriteProvider_MonsterAvatar() : SpriteProviderGeneric<MonsterAvatar>(EntityPaths.SpritePath);
public sealed class UIMonsterAvatarEntityInstance : UIEntityInstance<EntityInstancePresenter_MonsterAvatar, SpriteProvider_MonsterAvatar>;
public sealed class EntityPresentationMonsterAvatarUI : EntityPresentation<MonsterAvatar, UIMonsterAvatarEntityInstance>;

// The number of the place where a monster is.
public sealed class EntityInstancePresenter_MonsterLocation : EntityInstancePresenter<byte>;
public sealed class SpriteProvider_MonsterLocation() : SpriteProviderGeneric<byte>(EntityPaths.MonsterLocationSpritePath);
public sealed class UIMonsterLocationEntityInstance : UIEntityInstance<EntityInstancePresenter_MonsterLocation, SpriteProvider_MonsterLocation>;
public sealed class EntityPresentationMonsterLocationUI : EntityPresentation<byte, UIMonsterLocationEntityInstance>;

// The index of a health range in the settings; a negative index shows nothing.
public sealed class EntityInstancePresenter_MonsterHealth : EntityInstancePresenter<int>;
public sealed class SpriteProvider_MonsterHealth() : SpriteProviderGeneric<int>(
    range => range < 0 ? EntityPaths.PathsAsset.Invisible : Settings<MonsterHuntSettings>().monsterHPRanges[range].icon);
public sealed class UIMonsterHealthEntityInstance : UIEntityInstance<EntityInstancePresenter_MonsterHealth, SpriteProvider_MonsterHealth>;
public sealed class EntityPresentationMonsterHealthUI : EntityPresentation<int, UIMonsterHealthEntityInstance>;
