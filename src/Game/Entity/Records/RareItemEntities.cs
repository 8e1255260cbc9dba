namespace Game;

public static partial class EntityPaths
{
    /// <summary>The picture of a rare item's class, for items without one of their own.</summary>
    public static string ClassSpritePath(RareItem item) => Sprite(PathsAsset.RareItemClassPathRoot, $"{item.Class}");
}

public sealed class EntityInstancePresenter_RareItem : EntityInstancePresenter<RareItem>;

/// <summary>A rare item's own picture or, if it has none, that of its class.</summary>
public sealed class SpriteProvider_RareItem() : SpriteProviderGeneric<RareItem>(EntityPaths.SpritePath)
{
    /// <summary>True once the class's picture was used in place of the item's.</summary>
    public bool unknown { get; private set; }

    public override Picture Default
    {
        get
        {
            unknown = true;
            return Picture.Find(EntityPaths.ClassSpritePath(Element)) ?? base.Default;
        }
    }

    public override void Init(EntityInstance entityInstance)
    {
        base.Init(entityInstance);
        unknown = false;
    }
}

/// <summary>Shows a rare item semi-transparent if it has only the picture of its class.</summary>
public sealed class UIEntitySpritePresenter_RareItem : UIEntitySpritePresenter
{
    public override void Present()
    {
        base.Present();
        UIImage.Alpha = Entity.GetFirstExact<SpriteProvider_RareItem>() is { unknown: true } ? Settings<WorldEffectsSettings>().rareItemAlpha : 1;
    }
}

public sealed class UIRareItemEntityInstance : UIEntityInstance<EntityInstancePresenter_RareItem, SpriteProvider_RareItem>
{
    protected override IPart[] Behaviour() => [new UIEntitySpritePresenter_RareItem()];
}

public sealed class EntityPresentationRareItemUI : EntityPresentation<RareItem, UIRareItemEntityInstance>;
