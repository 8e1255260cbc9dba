using System.Numerics;

namespace Game;

/// <summary>
/// While something is carried through the room, whatever can take it shines. A thing from the storeroom is seen already
/// where it will stand.
/// </summary>
public sealed class DropPlaces : GameComponent
{
    const float PreviewOpacity = 0.6f;

    static readonly AnimationClip Pulse =
        new("Pulse", new Track(Channel.Scale, new Curve((0, 1), (0.45f, 1.14f), (0.9f, 1)))) { Loops = true };

    readonly List<SceneObject> marks = [];
    WorldItemEntityInstance? preview;
    WorldItemEntityInstance? former;

    public required AccountDataEntityPresentation room { get; init; }

    IEnumerable<WorldItemEntityInstance> Things => room.Entity?.Owner.All<WorldItemEntityInstance>() ?? [];

    protected override void Created()
    {
        Events<RoomEvents>().ModifierDragged += (_, phase, _) => Mark(phase, static _ => true);
        Events<RoomEvents>().PotionDragged += (_, phase, _) => Mark(phase, static item => item.Class == ItemClass.Cauldron);
        Events<RoomEvents>().ItemDragged += OnItemDragged;
    }

    void Mark(DragPhase phase, Func<Item, bool> takesIt)
    {
        if (phase is DragPhase.Begin)
            foreach (var thing in Things.Where(thing => takesIt(thing.GetPresenterElement<Item>()!))) Mark(thing);
        if (phase is DragPhase.End) Clear();
    }

    void Mark(WorldItemEntityInstance thing)
    {
        var size = 1.5f * thing.Owner.Get<Sprite>().Size.X;
        var shine = Box("Shine").Size(size, size).At(Middle)
        [
            new Image(Art.Ui.Common.Rays) { SortingOrder = thing.Layout.Layer - 1 },
            new ClipPlayer(Pulse) { PlaysFromStart = true, IsRelative = true }
        ];
        shine.SetParent(thing.Owner, keepPlace: false);
        marks.Add(shine);
    }

    void OnItemDragged(Item item, DragPhase phase, Vector3 pointerPosition)
    {
        if (phase is DragPhase.Begin && Service<HomeAccountDataProvider>().Data is { } account && account.StoreroomItems.Contains(item)) Preview(item, account);
        if (phase is DragPhase.End) Clear();
    }

    void Preview(Item item, AccountData account)
    {
        if (room.Entity is not { } entity) return;
        var places = EntityLayoutContainer.Find(EntityPaths.LayoutPath(account)).Container;
        if (places.FirstOrDefault(place => place.Class == item.Class) is not { } place) return;
        former = Things.FirstOrDefault(thing => thing.GetPresenterElement<Item>()?.Class == item.Class);
        former?.Owner.Hidden = true;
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
        former?.Owner.Hidden = false;
        Service<UniversalObjectPool>().PutObject(preview);
        (former, preview) = (null, null);
    }
}
