namespace Game;

public static partial class EntityPaths
{
    public static string SpritePath(ShaftEventStatus.Running state) => Sprite(PathsAsset.ShaftEventPathRoot, $"{state:D}");
}

public sealed class EntityInstancePresenter_ShaftEvent : EntityInstancePresenter<ShaftEventStatus.Running>;
public sealed class SpriteProvider_ShaftEvent() : SpriteProviderGeneric<ShaftEventStatus.Running>(EntityPaths.SpritePath);

public sealed class ShaftEventEntityInstance : WorldEntityInstance<EntityInstancePresenter_ShaftEvent, SpriteProvider_ShaftEvent>
{
    protected override EntityComponent[] Behaviour() => [new InitialCameraSet()];
}

/// <summary>Shows the shaft event's background for its current state.</summary>
public sealed class ShaftEventEntityPresentation : EntityPresentation<ShaftEventStatus.Running, ShaftEventEntityInstance>;
