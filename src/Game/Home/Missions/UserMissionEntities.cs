namespace Game;

public static partial class EntityPaths
{
    public static string SpritePath(UserMission mission) => Sprite(PathsAsset.MissionPathRoot, $"{mission.Kind}");
}

public sealed class EntityInstancePresenter_UserMission : EntityInstancePresenter<UserMission>;
public sealed class SpriteProvider_UserMission() : SpriteProviderGeneric<UserMission>(EntityPaths.SpritePath);
public sealed class UIUserMissionEntityInstance : UIEntityInstance<EntityInstancePresenter_UserMission, SpriteProvider_UserMission>;
public sealed class EntityPresentationUserMissionUI : EntityPresentation<UserMission, UIUserMissionEntityInstance>;
