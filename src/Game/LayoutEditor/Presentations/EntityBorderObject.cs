using System.Numerics;

namespace Game;

/// <summary>Outlines the sprite of its parent.</summary>
public sealed class EntityBorderObject : GameComponent
{
    public required Sprite spriteRenderer { get; init; }

    public void Init(EntityLayout layout)
    {
        spriteRenderer.SortingOrder = layout.Layer + 1;
        Transform.LocalPosition = Vector3.Zero;
        Transform.LocalScale = new(Owner.Parent!.Get<Sprite>().Size / spriteRenderer.Size, 1);
    }
}

/// <summary>Gives a border to an item that stands in a room.</summary>
public sealed class ItemBorder : EntityComponent
{
    SceneObject? border;

    public override void Present()
    {
        if (Owner.Parent?.Find<AccountDataEntityInstance>() is null) return;
        border = EntityBorderView.Build();
        border.SetParent(Owner, keepPlace: false);
        border.Get<EntityBorderObject>().Init(Entity.Layout);
    }

    public override void Decease()
    {
        border?.Destroy();
        border = null;
        base.Decease();
    }
}
