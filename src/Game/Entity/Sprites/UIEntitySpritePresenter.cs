using System.Numerics;

namespace Game;

/// <summary>
/// Sets the image of an entity in a window. A root entity is fitted into its anchor. A child entity is placed on its parent's picture by
/// the same fractions as in the world, so that one layout file serves both.
/// </summary>
public class UIEntitySpritePresenter : EntityComponent
{
    /// <summary>The image lies on a child object, so that child entities can be drawn behind it as well as in front.</summary>
    public Image UIImage => field ??= Owner.Children.Select(child => child.Find<Image>()).OfType<Image>().First();

    /// <summary>Scales a size so that its longer side is 1.</summary>
    public static Vector2 ProportionalOneScale(Vector2 source) => source / Math.Max(source.X, source.Y);

    public override void Present()
    {
        UIImage.Picture = Entity.GetFirstGeneric<SpriteProviderBase>()!.GetSprite();
        UIImage.Owner.SiblingIndex = Owner.Children.Count(child => child.Find<EntityInstance>()?.Layout.Layer < Entity.Layout.Layer);
        var parent = Owner.Parent?.Find<UIEntitySpritePresenter>();
        UIImage.KeepsAspect = parent is null;
        Owner.Fill();
        if (parent is not null) PlaceOn(parent);
    }

    /// <summary>Uses anchors, so that the entity follows when its parent's rectangle is scaled.</summary>
    void PlaceOn(UIEntitySpritePresenter parent)
    {
        var (layout, picture) = (Entity.Layout, parent.UIImage.Picture!);
        var shape = ProportionalOneScale(new(picture.Width, picture.Height));
        var area = parent.Transform.Size is { X: > 0, Y: > 0 } size ? size : shape;
        var drawn = shape * Math.Min(area.X / shape.X, area.Y / shape.Y);
        var middle = new Vector2(0.5f) + layout.LocalPosition.AsVector2() * drawn / area;
        var half = layout.LocalScale.AsVector2() * drawn.X / area / 2;
        (Transform.AnchorMin, Transform.AnchorMax) = (middle - half, middle + half);
    }
}
