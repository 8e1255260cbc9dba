using System.Numerics;

namespace Game;

/// <summary>Sets the entity's sprite from its record, then positions and scales the sprite by the entity's layout.</summary>
public sealed class WorldEntitySpritePresenter : EntityComponent
{
    public Sprite Renderer => field ??= Owner.Get<Sprite>();

    public override void Present()
    {
        Renderer.Picture = Entity.GetFirstGeneric<SpriteProviderBase>()!.GetSprite();
        var parent = Owner.Parent?.Find<Sprite>();
        if (parent is { Picture: null }) Entity.Layout = Entity.Layout with { Layer = parent.SortingOrder + 1 };
        var layout = Entity.Layout;
        if (parent?.Size is { X: > 0 } size)
        {
            Transform.LocalScale = new(size.X * new Vector2(layout.LocalScale.X, layout.LocalScale.Y) / Renderer.Size, 1);
            Transform.LocalPosition = layout.LocalPosition * new Vector3(size, 1) - new Vector3(0, 0, layout.Layer / 1000f);
        }
        else
        {
            Transform.LocalScale = layout.LocalScale with { Z = 1 };
            Transform.LocalPosition = layout.LocalPosition;
        }
        Renderer.SortingOrder = layout.Layer;
    }

    /// <summary>Undoes what features did to the object, which would otherwise apply to the next record that it shows.</summary>
    public override void Decease()
    {
        Owner.StopWobble();
        Owner.Hidden = false;
        base.Decease();
    }
}
