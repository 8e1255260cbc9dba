namespace Game;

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

public sealed class CurveAnimator_Item : CurveAnimator
{
    public override string AnimationPath => $"Animations/Entities/Items/{Entity.GetPresenterElement<Item>()?.Class}/{DefaultClipName}";
    public override string DefaultClipName => "curves.0";
}

/// <summary>Steam over a cauldron, glitter on other items that are not common. A layout file may place it, for one look or for the class.</summary>
public sealed class ParticleAnimator_Item : ParticleAnimator
{
    public override string AnimationPath => $"Animations/Entities/Items/{Item.Class}/particles.{Look}";
    public override string DefaultAnimationPath => $"Animations/Entities/Items/{Item.Class}/particles.0";
    public override string AnimationLayoutPath => $"Animations/Layouts/Items/Particles/{Item.Class}/layout.{Look}";
    public override string DefaultAnimationLayoutPath => $"Animations/Layouts/Items/Particles/{Item.Class}/layout.{Item.ViewLevel}";

    Item Item => Entity.GetPresenterElement<Item>()!;
    string Look => $"{Item.Type:D}.{Item.Kind}.{Item.ViewLevel}";

    public override SceneObject? LoadAnimationAsset() => Item switch
    {
        { Class: ItemClass.Cauldron } => Vapour(200).InWorld().At(Middle, 0, -1.2f),
        { Type: not ItemType.Common } => Glitter(170, 170).InWorld(),
        _ => null,
    };
}
