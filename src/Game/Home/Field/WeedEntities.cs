/*
 * Ties weeds to the generic entity presentation: the level selects the sprite path, and the
 * instance type supplies the parts that go with the sprite. The presentation passes an opacity on
 * to the effectors among its entity's components.
 */
namespace Game;

public static partial class EntityPaths
{
    /// <summary>
    /// Level 3 asks for "3" under WeedPathRoot.
    /// </summary>
    public static string SpritePath(WeedLevel weed) => Sprite(PathsAsset.WeedPathRoot, $"{weed.Level}");
}

public sealed class EntityInstancePresenter_WeedLevel : EntityInstancePresenter<WeedLevel>;
public sealed class SpriteProvider_WeedLevel() : SpriteProviderGeneric<WeedLevel>(EntityPaths.SpritePath);

public sealed class UIWeedEntityInstance : UIEntityInstance<EntityInstancePresenter_WeedLevel, SpriteProvider_WeedLevel>
{
    protected override IPart[] Behaviour() => [new UIEntitySpritePresenter(), new UISpriteProviderTransparencyEffector()];
}

/// <summary>
/// SetTransparency skips disabled effectors and does nothing while Entity is null, since the loop
/// condition is then false.
/// </summary>
public sealed class EntityPresentationWeedUI : EntityPresentation<WeedLevel, UIWeedEntityInstance>
{
    /// <summary>Sets the opacity: 0 is invisible, 1 is opaque.</summary>
    public void SetTransparency(float a)
    {
        // Called every frame while the weed grows; a query would allocate.
        for (var i = 0; i < Entity?.Components.Count; i++)
            if (Entity.Components[i] is SpriteProviderTransparencyEffector { Enabled: true } effector) effector.SetTransparency(a);
    }
}
