using System.Numerics;

namespace Game;

// Records shown in the world. A feature puts a ...Presentation on its screen and calls Create(record), SetInteractivity,
// SetAnimation and Remove(). The ...Instance class after each presentation lists the entity's components.

/// <summary>Shows an account's room with its items.</summary>
public class AccountDataEntityPresentation : EntityPresentation<AccountData, AccountDataEntityInstance>;

public sealed class AccountDataEntityInstance() : WorldEntityInstance<AccountData>(EntityPaths.SpritePath)
{
    protected override EntityComponent[] Behaviour()
    {
        var camera = new InitialCameraSet();
        return
        [
            new EntityInstanceCollection<AccountData, Item, WorldItemEntityInstance>(
                room => room.LoungeItems.Concat(room.DecorationItems), EntityPaths.LayoutPath, item => item.Class),
            new WorldInteractableControlComponent<AccountData> { Dragged = (_, phase, pointer) => camera.ScrollCamera(phase, pointer) },
            camera,
            new ExternalAnimatorComponent<AccountData>(_ => RoomEffects.Ambience())
        ];
    }
}

/// <summary>Shows an item with its extensions.</summary>
public class WorldItemEntityPresentation : EntityPresentation<Item, WorldItemEntityInstance>;

public sealed class WorldItemEntityInstance() : WorldEntityInstance<Item>(EntityPaths.SpritePath)
{
    protected override EntityComponent[] Behaviour() =>
    [
        new EntityInstanceCollection<Item, ItemExtension, WorldItemExtensionEntityInstance>(
            item => item.Extensions, EntityPaths.LayoutPath, extension => extension.Class),
        new WorldInteractableControlComponent<Item> { Clicked = (item, _) => Open(item), Dragged = Drag, DroppedOn = DropOn },
        new EntityAddition<Item>(item => item.Class is ItemClass.Cauldron or ItemClass.Decoration ? ShadowBelow() : ShadowBehind()) { Layer = -1 },
        new CurveAnimator<Item>(item => AnimationClip.Find($"Animations/Entities/Items/{item.Class}/curves.0")),
        new ExternalAnimatorComponent<Item>(Effect)
    ];

    static void Open(Item item)
    {
        if (item.Special) Events<SpecialItemManipulationEvents>().OpenItemManipulationWindow?.Invoke(item);
        else Events<ItemManipulationEvents>().OpenItemManipulationWindow?.Invoke(item);
    }

    void Drag(Item item, DragPhase phase, Vector3 pointerPosition)
    {
        Owner.FadeWhileDragged(phase);
        Events<RoomEvents>().ItemDragged?.Invoke(item, phase, pointerPosition);
    }

    /// <summary>Steam for a cauldron, glitter for other items that are not common.</summary>
    static SceneObject? Effect(Item item) => item switch
    {
        { Class: ItemClass.Cauldron } => Vapour(200).InWorld().At(Middle, 0, -1.2f),
        { Type: not ItemType.Common } => Glitter(170, 170).InWorld(),
        _ => null,
    };

    /// <summary>The floor shadow of a standing item.</summary>
    SceneObject ShadowBelow()
    {
        var (width, height) = (Owner.Get<Sprite>().Size.X, Owner.Get<Sprite>().Size.Y);
        return Box("Shadow").Size(width, width / 4).At(Middle, 0, height * 0.44f)[new Image(Art.Ui.Kit.Shadow)];
    }

    /// <summary>The drop shadow of an item on a wall, lit from the left.</summary>
    SceneObject ShadowBehind()
    {
        var picture = Owner.Get<Sprite>().Picture;
        return Box("Shadow").At(Middle, 0.13f, 0.1f)[new Sprite(picture) { Color = Skin.Ink.WithAlpha(0x58) }];
    }

    static void DropOn(Item item) => Events<RoomEvents>().DropOnItem?.Invoke(item);
}

/// <summary>An extension attached to an item.</summary>
public sealed class WorldItemExtensionEntityInstance() : WorldEntityInstance<ItemExtension>(EntityPaths.SpritePath);

/// <summary>Shows the background of a game level.</summary>
public sealed class GameBackgroundEntityPresentation : EntityPresentation<GameLevel, GameBackgroundEntityInstance>;

public sealed class GameBackgroundEntityInstance() : WorldEntityInstance<GameLevel>(EntityPaths.SpritePath)
{
    protected override EntityComponent[] Behaviour() => [new InitialCameraSet()];
}

/// <summary>Shows the shaft event's background for its current state.</summary>
public sealed class ShaftEventEntityPresentation : EntityPresentation<ShaftEventStatus.Running, ShaftEventEntityInstance>;

public sealed class ShaftEventEntityInstance() : WorldEntityInstance<ShaftEventStatus.Running>(EntityPaths.SpritePath)
{
    protected override EntityComponent[] Behaviour() => [new InitialCameraSet()];
}

/// <summary>Shows the tappable wall at the shaft entrance.</summary>
public sealed class WorldWallTapperEntityPresentation : EntityPresentation<bool, WallTapperEntityInstance>;

public sealed class WallTapperEntityInstance() : WorldEntityInstance<bool>(_ => Art.Ui.Wall.WallPicture)
{
    protected override EntityComponent[] Behaviour() =>
        [new WorldInteractableControlComponent<bool> { Clicked = (_, pointer) => Events<WallTapperEvents>().WallTapped?.Invoke(WorldPoint(pointer)) }];

    Vector3 WorldPoint(Vector3 pointer) => new(Scene.Display.World.Camera!.ScreenToWorld(new(pointer.X, pointer.Y)), 0);
}

/// <summary>Shows the background of the dragon reward screen.</summary>
public sealed class DragonRewardEntityPresentation : EntityPresentation<byte, DragonRewardEntityInstance>;

public sealed class DragonRewardEntityInstance() : WorldEntityInstance<byte>(_ => Art.Find("Visuals/Dragon/Sprites/bg"))
{
    protected override EntityComponent[] Behaviour() => [new InitialCameraSet(), new ExternalAnimatorComponent<byte>(_ => RoomEffects.Glitter())];
}
