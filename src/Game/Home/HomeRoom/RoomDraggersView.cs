namespace Game;

/// <summary>The pictures of a dragged item, modifier or potion, drawn above the room's interface.</summary>
static class RoomDraggersView
{
    public static SceneObject Build() =>
        Box("RoomDraggers").Fill()
        [
            Carried(250, new EntityPresentationItemUI().As(out var item)),
            Carried(150, new EntityPresentationItemModifierUI().As(out var modifier)),
            Carried(150, new EntityPresentationPotionUI().As(out var potion)),
            new RoomItemDragger { uiItemPresentation = item },
            new RoomModifierDragger { uiItemModifierPresentation = modifier },
            new RoomPotionDragger { uiPotionPresentation = potion }
        ];

    /// <summary>The picture ignores the pointer; otherwise it would hide the drop target beneath it.</summary>
    static SceneObject Carried(float width, IPart picture)
    {
        var carried = Box("Carried").Size(width, width)[picture];
        carried.Untouchable = true;
        return carried;
    }
}
