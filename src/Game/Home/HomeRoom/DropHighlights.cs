using System.Numerics;

namespace Game;

/// <summary>
/// Highlights the items on which a dragged modifier or potion can be dropped. For an item dragged from the storeroom, shows a preview at
/// its place in the room.
/// </summary>
public sealed class DropHighlights : GameComponent
{
    const float PreviewOpacity = 0.6f;

    static readonly AnimationClip Pulse =
        new(ScaleAnimationController.ClipName, new Track(Channel.Scale, new Curve((0, 1), (0.45f, 1.14f), (0.9f, 1)))) { Loops = true };

    readonly List<SceneObject> marks = [];
    WorldItemEntityInstance? preview;
    WorldItemEntityInstance? replaced;

    public required AccountDataEntityPresentation room { get; init; }

    IEnumerable<WorldItemEntityInstance> RoomItems => room.Entity?.Owner.All<WorldItemEntityInstance>() ?? [];

    protected override void Created()
    {
        Events<RoomEvents>().ModifierDragged += (_, phase, _) => Mark(phase, static _ => true);
        Events<RoomEvents>().PotionDragged += (_, phase, _) => Mark(phase, static item => item.Class == ItemClass.Cauldron);
        Events<RoomEvents>().ItemDragged += OnItemDragged;
    }

    void Mark(DragPhase phase, Func<Item, bool> acceptsDrop)
    {
        if (phase is DragPhase.Begin)
            foreach (var instance in RoomItems.Where(instance => acceptsDrop(instance.GetPresenterElement<Item>()!))) Mark(instance);
        if (phase is DragPhase.End) Clear();
    }

    void Mark(WorldItemEntityInstance instance)
    {
        var size = 1.5f * instance.Owner.Get<Sprite>().Size.X;
        var shine = Box("Shine").Size(size, size).At(Middle)
        [
            new Image(Art.Ui.Common.Rays) { SortingOrder = instance.Layout.Layer - 1 },
            new ClipPlayer(Pulse) { IsRelative = true },
            new ScaleAnimationController()
        ];
        shine.SetParent(instance.Owner, keepPlace: false);
        marks.Add(shine);
    }

    void OnItemDragged(Item item, DragPhase phase, Vector3 pointerPosition)
    {
        if (phase is DragPhase.Begin && Account is { } account && account.StoreroomItems.Contains(item)) Preview(item, account);
        if (phase is DragPhase.End) Clear();
    }

    void Preview(Item item, AccountData account)
    {
        if (room.Entity is not { } entity) return;
        var places = EntityLayoutContainer.Find(EntityPaths.LayoutPath(account)).Container;
        if (places.FirstOrDefault(place => place.Class == item.Class) is not { } place) return;
        replaced = RoomItems.FirstOrDefault(instance => instance.GetPresenterElement<Item>()?.Class == item.Class);
        replaced?.Owner.Hidden = true;
        preview = EntityInstance.Take<WorldItemEntityInstance>();
        preview.Place(item, entity.Owner, place with { Layer = place.Layer + entity.Layout.Layer + 1 });
        preview.Present();
        preview.Owner.Opacity = PreviewOpacity;
        Mark(preview);
    }

    void Clear()
    {
        foreach (var mark in marks) mark.Destroy();
        marks.Clear();
        replaced?.Owner.Hidden = false;
        Service<UniversalObjectPool>().PutObject(preview);
        (replaced, preview) = (null, null);
    }
}
