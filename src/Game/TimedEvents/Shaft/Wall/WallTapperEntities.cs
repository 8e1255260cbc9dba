using System.Numerics;

namespace Game;

public sealed class EntityInstancePresenter_WallTapper : EntityInstancePresenter<bool>;
public sealed class SpriteProvider_WallTapper() : SpriteProviderGeneric<bool>(_ => EntityPaths.PathsAsset.WallTapperBackground);

public sealed class WallTapperEntityInstance : WorldEntityInstance<EntityInstancePresenter_WallTapper, SpriteProvider_WallTapper>
{
    protected override EntityComponent[] Behaviour() => [new WorldInteractableControlComponent(), new ClickableComponent_WallTapper_World()];
}

public sealed class ClickableComponent_WallTapper_World : ClickableComponent
{
    protected override void OnClickAction(Vector3 pointerPosition) =>
        Events<WallTapperEvents>().WallTapped?.Invoke(new(Scene.Display.World.Camera!.ScreenToWorld(pointerPosition.AsVector2()), 0));
}

/// <summary>Lets the press that closes the keeper's message also knock on the wall behind it.</summary>
public sealed class KnockThroughMessage : GameComponent, IClickTarget
{
    void IClickTarget.Clicked(PointerEvent pointer)
    {
        var point = Scene.Display.World.Camera!.ScreenToWorld(pointer.Position);
        if (Owner.Get<Button>().Interactable && ShaftEntranceView.Opening.Contains(point.X, point.Y))
            Events<WallTapperEvents>().WallTapped?.Invoke(new(point, 0));
    }
}

/// <summary>Shows the tappable wall at the shaft entrance.</summary>
public sealed class WorldWallTapperEntityPresentation : EntityPresentation<bool, WallTapperEntityInstance>;
