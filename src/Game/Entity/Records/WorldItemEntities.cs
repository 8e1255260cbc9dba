namespace Game;

// Records shown in the world. A feature puts a ...Presentation on its screen and calls Create(record), SetInteractivity,
// SetAnimation and Remove(). The ...Instance class after each presentation lists the entity's components.

/// <summary>Shows an account's room with its items.</summary>
public class AccountDataEntityPresentation : EntityPresentation<AccountData, AccountDataEntityInstance>;

public sealed class AccountDataEntityInstance : WorldEntityInstance<EntityInstancePresenter_AccountData, SpriteProvider_AccountData>
{
    protected override EntityComponent[] Behaviour() =>
    [
        new EntityInstanceSubitemExtractor_AccountData_Item(),
        new EntityInstanceContainer_Item { useAnyClass = true }, // lounge items
        new EntityInstanceContainer_Item { useAnyClass = true }, // decorations
        new EntityInstanceCollection_Item_WorldItemEntityInstance(),
        new WorldInteractableControlComponent(),
        new DraggableComponent_CameraOverSpriteDragger(),
        new InitialCameraSet(),
        new AddonSpriteAnimator_AccountData(),
        new ParticleAnimator_AccountData(),
        new SnowAnimationComponent()
    ];
}

/// <summary>Shows an item with its extensions.</summary>
public class WorldItemEntityPresentation : EntityPresentation<Item, WorldItemEntityInstance>;

public sealed class WorldItemEntityInstance : WorldEntityInstance<EntityInstancePresenter_Item, SpriteProvider_Item>
{
    protected override EntityComponent[] Behaviour() =>
    [
        new EntityInstanceSubitemExtractor_Item_ItemExtension(),
        new EntityInstanceContainer_ItemExtension { useAnyClass = true },
        new EntityInstanceCollection_ItemExtension_WorldItemExtensionEntityInstance(),
        new WorldInteractableControlComponent(),
        new ClickableComponent_Item_World(),
        new DraggableComponent_Item_TransparencyEffector(),
        new DraggableComponent_Item_World(),
        new DroppableComponent_Item_World(),
        new WorldSpriteProviderTransparencyEffector(),
        new EntityAddition<Item>(item => item.Class switch
        {
            ItemClass.Cauldron or ItemClass.Decoration => ShadowBelow(),
            ItemClass.Broom or ItemClass.Special => ShadowAtFoot(),
            _ => ShadowBehind()
        }) { Layer = -1 },
        new CurveAnimator_Item(),
        new ParticleAnimator_Item()
    ];

    /// <summary>The floor shadow of a standing item.</summary>
    SceneObject ShadowBelow()
    {
        var (width, height) = (Owner.Get<Sprite>().Size.X, Owner.Get<Sprite>().Size.Y);
        return Box("Shadow").Size(width, width / 4).At(Middle, 0, height * 0.44f)[new Image(Art.Ui.Kit.Shadow)];
    }

    /// <summary>The floor shadow of an item that leans against the wall, under its handle at the lower left.</summary>
    SceneObject ShadowAtFoot()
    {
        var (width, height) = (Owner.Get<Sprite>().Size.X, Owner.Get<Sprite>().Size.Y);
        return Box("Shadow").Size(width * 0.6f, width * 0.16f).At(Middle, -width * 0.3f, height * 0.42f)[new Image(Art.Ui.Kit.Shadow)];
    }

    /// <summary>The drop shadow of an item on a wall, lit from the left.</summary>
    SceneObject ShadowBehind()
    {
        var picture = Owner.Get<Sprite>().Picture;
        return Box("Shadow").At(Middle, 0.13f, 0.1f)[new Sprite(picture) { Color = Skin.Ink.WithAlpha(0x58) }];
    }
}

/// <summary>An extension attached to an item.</summary>
public sealed class WorldItemExtensionEntityInstance : WorldEntityInstance<EntityInstancePresenter_ItemExtension, SpriteProvider_ItemExtension>
{
    protected override EntityComponent[] Behaviour() => [new WorldInteractableControlComponent()];
}

/// <summary>Shows the background of a game level.</summary>
public sealed class GameBackgroundEntityPresentation : EntityPresentation<GameLevel, GameBackgroundEntityInstance>;

public sealed class GameBackgroundEntityInstance : WorldEntityInstance<EntityInstancePresenter_GameLevel, SpriteProvider_GameLevel>
{
    protected override EntityComponent[] Behaviour() => [new InitialCameraSet { Surroundings = Surroundings.Enlarged }];
}

/// <summary>Shows the shaft event's background for its current state.</summary>
public sealed class ShaftEventEntityPresentation : EntityPresentation<ShaftEventStatus.Running, ShaftEventEntityInstance>;

public sealed class ShaftEventEntityInstance : WorldEntityInstance<EntityInstancePresenter_ShaftEvent, SpriteProvider_ShaftEvent>
{
    protected override EntityComponent[] Behaviour() => [new InitialCameraSet()];
}

/// <summary>Shows the tappable wall at the shaft entrance.</summary>
public sealed class WorldWallTapperEntityPresentation : EntityPresentation<bool, WallTapperEntityInstance>;

public sealed class WallTapperEntityInstance : WorldEntityInstance<EntityInstancePresenter_WallTapper, SpriteProvider_WallTapper>
{
    protected override EntityComponent[] Behaviour() => [new WorldInteractableControlComponent(), new ClickableComponent_WallTapper_World()];
}

/// <summary>Shows the background of the dragon reward screen.</summary>
public sealed class DragonRewardEntityPresentation : EntityPresentation<byte, DragonRewardEntityInstance>;

public sealed class DragonRewardEntityInstance : WorldEntityInstance<EntityInstancePresenter_DragonReward, SpriteProvider_DragonReward>
{
    protected override EntityComponent[] Behaviour() => [new InitialCameraSet { Surroundings = Surroundings.Enlarged }, new ParticleAnimator_DragonReward()];
}
