using System.Numerics;

namespace Tests;

/// <summary>Room and map entities without the rest of the game. The camera shows 75 pixels per unit.</summary>
public sealed class EntityTests : IDisposable
{
    readonly AccountDataEntityPresentation room = new();
    readonly WorldmapEntityPresentation map = new();
    readonly Scene scene;

    public EntityTests() => scene = new Scene(new Display()).Load(
        Kit.Box("Game")
        [
            Kit.Box("Global")
            [
                new EVGlobal(),
                new UniversalEventManagerComponent(),
                new UniversalSOProviderComponent(),
                new UniversalObjectPoolComponent()
            ],
            GameScene.Camera(),
            Kit.Box("Room")[room],
            Kit.Box("Map")[map]
        ]);

    WorldItemEntityInstance[] Items => [.. Collection.Entities];
    EntityInstanceCollection<Item, WorldItemEntityInstance> Collection =>
        room.Entity!.Owner.Get<EntityInstanceCollection<Item, WorldItemEntityInstance>>();
    Camera Camera => scene.Display.World.Camera!;

    [Fact]
    public void Items_stand_where_the_layout_has_a_place_for_their_class()
    {
        room.Create(Room(NewItem(1), NewItem(1, 2), NewItem(0), NewItem(78), NewItem(79), NewItem(10)));

        Assert.Equal([1, 0, 78, 10], Items.Select(item => item.GetPresenterElement<Item>()!.Class));
        var (cauldron, keepsake) = (Items[0].Owner, Items[^1].Owner);
        Assert.Equal(4.7f, cauldron.Get<Sprite>().Size.X * cauldron.Transform.LocalScale.X, 2);
        Assert.Equal(0, cauldron.Transform.WorldPosition.X, 2);
        Assert.True(cauldron.Get<Sprite>().SortingOrder > keepsake.Get<Sprite>().SortingOrder);
    }

    [Fact]
    public void A_room_that_is_shown_anew_takes_the_same_objects_and_leaves_nothing_behind()
    {
        room.Create(Room(NewItem(1, extensions: 3), NewItem(4)));
        var before = scene.Root.All<EntityInstance>();
        Items[1].Owner.Opacity = 0.3f;

        for (var i = 0; i < 3; i++) room.Create(Room(NewItem(2), NewItem(3, extensions: 3)));
        Assert.Equal(before.ToHashSet(), scene.Root.All<EntityInstance>().ToHashSet());
        Assert.Equal(3, room.Owner.All<WorldItemExtensionEntityInstance>().Count);
        Assert.All(Items, item => Assert.Equal(1, item.Owner.Opacity));

        room.Create(null);
        room.Remove();
        Assert.Null(room.Entity);
        Assert.Empty(room.Owner.Children);
    }

    [Fact]
    public void A_wobbling_or_hidden_item_does_not_pass_that_on_through_the_pool()
    {
        room.Create(Room(NewItem(1), NewItem(4)));
        var places = Items.Select(item => item.Transform.LocalMatrix).ToArray();
        Items[0].Owner.Wobble();
        Items[1].Owner.Hidden = true;
        scene.Frame(0.05);

        room.Create(Room(NewItem(1), NewItem(4)));
        scene.Frame(0.05);
        Assert.Equal(places, Items.Select(item => item.Transform.LocalMatrix));
        Assert.All(Items, item => Assert.True(item.Owner.IsShown));
    }

    [Fact]
    public void An_extension_lets_the_pointer_through_to_its_item_until_it_is_made_interactive()
    {
        room.Create(Room(NewItem(1, extensions: 1)));
        room.SetInteractivity<Item, WorldItemEntityInstance>(click: true, drag: false, drop: false);
        var ribbon = room.Owner.All<WorldItemExtensionEntityInstance>().Single().Owner;
        Assert.Same(Items[0].Owner, scene.Physics.ObjectAt(ribbon.Transform.WorldPosition));

        room.SetInteractivity<Item, WorldItemEntityInstance, ItemExtension, WorldItemExtensionEntityInstance>(click: true, drag: false, drop: false);
        Assert.Same(ribbon, scene.Physics.ObjectAt(ribbon.Transform.WorldPosition));
    }

    [Fact]
    public void A_press_reaches_an_item_only_where_its_picture_is_and_when_that_is_allowed()
    {
        var opened = new List<byte>();
        EVGlobal.Events<ItemManipulationEvents>().OpenItemManipulationWindow += item => opened.Add(item.Class);
        EVGlobal.Events<SpecialItemManipulationEvents>().OpenItemManipulationWindow += item => opened.Add(item.Class);
        room.Create(Room(NewItem(1), NewItem(12, special: true)));
        room.SetInteractivity(click: false, drag: true, drop: false);

        Click(Items[0], Vector2.Zero);
        room.SetInteractivity<Item, WorldItemEntityInstance>(click: true, drag: false, drop: false);
        Click(Items[0], Vector2.Zero);
        Click(Items[0], new(-2.2f, 2.2f));
        Click(Items[1], Vector2.Zero);
        Assert.Equal([1, 12], opened);
    }

    [Fact]
    public void A_dragged_item_is_pale_and_its_drag_ends_with_the_room_it_stood_in()
    {
        var heard = new List<(byte, DragPhase)>();
        EVGlobal.Events<RoomEvents>().ItemDragged += (item, phase, _) => heard.Add((item.Class, phase));
        room.Create(Room(NewItem(1)));
        room.SetInteractivity<Item, WorldItemEntityInstance>(click: true, drag: true, drop: true);
        var dragged = Items[0].Owner.Find<IGestureTarget>()!;

        dragged.Drag(DragPhase.Begin, default);
        Assert.Equal(0.5f, Items[0].Owner.Opacity);
        room.Create(Room(NewItem(2)));
        room.SetInteractivity<Item, WorldItemEntityInstance>(click: true, drag: true, drop: true);
        dragged.Drag(DragPhase.Drop, default);
        dragged.Drag(DragPhase.End, default);
        Assert.Equal([(1, DragPhase.Begin), (1, DragPhase.End)], heard);
        Assert.Equal(1, Items[0].Owner.Opacity);
    }

    [Fact]
    public void A_room_moves_only_while_it_is_animated_and_never_allocates()
    {
        room.Create(Room(NewItem(1), NewItem(3), NewItem(4), NewItem(10)));
        var places = Items.Select(item => item.Transform.LocalMatrix).ToArray();
        Animate(true);
        Rest(60);
        Assert.Equal(0, Allocations.BytesOf(() => Rest(600)));
        Assert.Contains(room.Owner.AllActive<ParticleSystem>(), system => system.IsPlaying);
        Assert.NotEqual(places, Items.Select(item => item.Transform.LocalMatrix));

        Animate(false);
        Rest(10);
        Assert.Equal(places, Items.Select(item => item.Transform.LocalMatrix));
        Assert.Empty(room.Owner.AllActive<ParticleSystem>());

        void Animate(bool on)
        {
            room.SetAnimation(on);
            room.SetAnimation<Item, WorldItemEntityInstance>(on);
        }

        void Rest(int frames)
        {
            for (var i = 0; i < frames; i++) scene.Frame(1 / 60.0);
        }
    }

    [Fact]
    public void The_map_shows_ways_and_clouds_and_only_open_ways_can_be_taken()
    {
        var taken = new List<(WorldmapGameType, byte)>();
        EVGlobal.Events<WorldMapEvents>().WorldmapSectorClicked += (game, level) => taken.Add((game, level));
        map.Create(new()
        {
            gameSectors = { new(WorldmapGameType.Crafting, 3), new(WorldmapGameType.GatherWeeds, 3, enabled: false), new(WorldmapGameType.None, 3) },
            gameClouds =
            {
                new(WorldmapGameType.Crafting, 4, LevelPresentation.NotTransparentStar),
                new(WorldmapGameType.None, 5, LevelPresentation.Text)
            }
        });
        map.SetInteractivity<WorldmapSector, WorldmapSectorEntityInstance>(click: true, drag: false, drop: false);

        var sectors = map.Owner.All<WorldmapSectorEntityInstance>();
        foreach (var sector in sectors) Click(sector, Vector2.Zero);
        Assert.Equal([(WorldmapGameType.Crafting, 3)], taken);
        Assert.Equal(2, sectors.Count);
        Assert.Equal("4", Assert.Single(map.Owner.All<WorldmapCloudEntityInstance>()).Owner.All<Text>().Single().Content);
    }

    [Theory]
    [InlineData(20, 10, 2, 1, 5, 0, 0)]
    [InlineData(20, 10, 2, 0.5f, 2.5f, 5, 2.5f)]
    [InlineData(10, 20, 2, 1, 10, 0, 0)]
    [InlineData(20, 10, 1, 1, 10, 0, 0)]
    [InlineData(20, 10, 1, 0.5f, 5, 5, 0)]
    public void A_place_is_seen_whole_or_dragged_no_further_than_its_edge(
        float width, float height, int aspect, float factor, float halfHeight, float farthestX, float farthestY)
    {
        var place = new Bounds(Vector2.Zero, new(width, height));
        var ui = EVGlobal.Events<GlobalUIEvents>();
        scene.Display.Resize(1000 * aspect, 1000);
        ui.PositionCamera!(place, GlobalUIEvents.CameraPositionAnchor.Center, factor);
        Assert.Equal((halfHeight, Vector2.Zero), (Camera.OrthographicSize, Camera.Transform.WorldPosition));

        ui.CameraScroll!(place, DragPhase.Begin, new(100, 100, 0));
        ui.CameraScroll(place, DragPhase.Drag, new(100 - 9000, 100 - 9000, 0));
        Assert.Equal(new(farthestX, farthestY), Camera.Transform.WorldPosition);

        scene.Display.Resize(1000, 1000 * aspect);
        Assert.True(Camera.View.Size.X >= factor * width - 0.001f && Camera.View.Size.Y >= factor * height - 0.001f);
    }

    [Fact]
    public void The_camera_comes_back_to_where_it_was_unless_it_never_was_anywhere()
    {
        map.Create(new());
        map.SetViewportFactor(0.5f);
        map.PositionCamera();
        var start = Camera.Transform.WorldPosition;
        map.RestoreCameraPosition();
        Assert.Equal(start, Camera.Transform.WorldPosition);

        map.SetInteractivity(click: false, drag: true, drop: false);
        var dragger = map.Entity!.Owner.Get<IGestureTarget>();
        dragger.Drag(DragPhase.Begin, default);
        dragger.Drag(DragPhase.Drag, new(-300, 0, 0));
        var place = Camera.Transform.WorldPosition;
        map.SaveCameraPosition();
        map.PositionCamera();
        map.RestoreCameraPosition();
        Assert.Equal(place, Camera.Transform.WorldPosition);
        Assert.True(place.X > start.X + 1);
    }

    [Fact]
    public void A_component_can_be_left_out_and_a_new_one_joins_after_a_reset()
    {
        room.Create(Room(NewItem(1)));
        var entity = room.Entity!;
        var collection = entity.GetGeneric<EntityInstanceCollection<Item, WorldItemEntityInstance>>().Single();
        collection.Decease();
        collection.Enabled = false;
        var added = new InitialCameraSet();
        _ = entity.Owner[added];
        Assert.DoesNotContain(added, entity.Components);
        Assert.Empty(entity.GetGeneric<EntityInstanceCollection<Item, WorldItemEntityInstance>>());

        entity.ResetComponents();
        entity.Place(Room(NewItem(1)), room.Owner, new());
        entity.Present();
        Assert.Same(added, entity.Components[^1]);
        Assert.Empty(Items);
    }

    [Theory]
    [InlineData(true, "1:0 1:2 2:1 3:3")]
    [InlineData(false, "1:0 1:2 2:1 2:3")]
    public void A_replaced_container_places_records_by_its_own_file_which_is_read_anew(bool useAnyClass, string placed)
    {
        var file = Path.GetTempFileName();
        try
        {
            UseTemplate<AccountDataEntityInstance>(entity =>
                entity.Replace<EntityInstanceContainer_Item>(_ => new FileContainer(file) { useAnyClass = useAnyClass }));
            var account = new AccountData { Level = 1, LoungeItems = [NewItem(1), NewItem(1, 2), NewItem(2), NewItem(3), NewItem(4)] };
            room.Create(account);
            Assert.Empty(Items);

            var slots = new byte[] { 1, 0, 1, 0 }.Select((slotClass, index) => new EntityLayout { Class = slotClass, ViewClass = (byte)index });
            File.WriteAllText(file, new EntityLayoutContainer { Container = [.. slots] }.Write());
            room.Create(account);
            Assert.Equal(placed, string.Join(" ", Items.Select(item => $"{item.GetPresenterElement<Item>()!.Class}:{item.Layout.ViewClass}")));
        }
        finally { File.Delete(file); }
    }

    [Fact]
    public void A_single_item_is_added_with_replaced_handlers_and_removed_again()
    {
        var heard = new List<string>();
        EVGlobal.Events<ItemManipulationEvents>().OpenItemManipulationWindow += _ => heard.Add("window");
        EVGlobal.Events<RoomEvents>().ItemDragged += (_, _, _) => heard.Add("room drag");
        UseTemplate<WorldItemEntityInstance>(entity => entity
            .Replace<ClickableComponent_Item_World>(_ => new ClickRecorder(heard))
            .Replace<DraggableComponent_Item_World>(_ => new DragRecorder(heard)));
        room.Create(Room(NewItem(10)));

        var added = Collection.AddEntity(NewItem(1, extensions: 2), new() { LocalScale = new(0.2f, 0.2f, 1), Layer = 40 });
        room.SetEntityInteractivity(added, click: true, drag: true, drop: false);
        Assert.Equal((41, 2), (added.Layout.Layer, added.Owner.All<WorldItemExtensionEntityInstance>().Count));
        Click(added, Vector2.Zero);
        added.Owner.Get<IGestureTarget>().Drag(DragPhase.Begin, default);
        Collection.RemoveEntity(added);

        Assert.Equal(["click", "Begin", "End"], heard);
        Assert.Equal(Items, room.Owner.All<WorldItemEntityInstance>());
        Assert.DoesNotContain(added.Components, component => component.Initiated);
    }

    [Fact]
    public void An_item_in_a_window_shows_its_extensions_where_the_room_does_with_the_glimmer_behind()
    {
        var anchor = Kit.Box("Anchor").Size(400, 200)[new EntityPresentationItemUI().As(out var window)];
        anchor.SetParent(scene.Root);
        window.Create(NewItem(1, extensions: 3));

        var item = window.Entity!.Owner;
        Assert.Equal([3, 0, 1, 2], item.Children.Select(child => child.Find<EntityInstance>()?.GetPresenterElement<ItemExtension>()!.Class ?? 0));
        var charm = item.Children[^1].Get<EntityInstance>();
        Assert.True(Vector2.Distance(200 * charm.Layout.LocalPosition.AsVector2(), charm.Transform.WorldPosition) < 0.01f);
        Assert.True(Vector2.Distance(200 * charm.Layout.LocalScale.AsVector2(), charm.Transform.Size) < 0.01f);

        window.Create(NewItem(1));
        Assert.Single(anchor.All<Image>());
    }

    [Theory]
    [InlineData(true, "Visuals/Crest/Gradients/Sprites/2")]
    [InlineData(false, "Ui/Common/invisible")]
    public void A_crest_is_drawn_by_its_parts_with_texture_and_gradient_cut_to_its_shape(bool hasGradient, string gradient)
    {
        var anchor = Kit.Box("Anchor").Size(200, 200)[new EntityPresentationSchoolCrestUI().As(out var crest)];
        anchor.SetParent(scene.Root);
        crest.Create(new(1, !hasGradient, 1, 1, 1)); // the pool must not pass its parts on
        crest.Create(new(texture: 4, hasGradient, shape: 2, accessory: 3, emblem: 5));

        var cut = anchor.All<Mask>().Single();
        Assert.Same(Part("Masks", "2"), cut.Shape);
        Assert.Equal([Part("Textures", "4"), Art.Find(gradient)], ShownIn(cut.Owner));
        Assert.Equal([Part("Shapes", "2"), Part("Emblems", "5"), Part("Accessories", "3.2")], ShownIn(anchor)[^3..]);

        static Picture Part(string kind, string name) => Art.Find($"Visuals/Crest/{kind}/Sprites/{name}");
        static Picture[] ShownIn(SceneObject parent) => [.. parent.All<Image>().Where(image => image.Alpha > 0).Select(image => image.Picture!)];
    }

    [Theory]
    [InlineData(LevelPresentation.Text, "Coming soon", 1)]
    [InlineData(LevelPresentation.TransparentStar, "4", 0.5f)]
    [InlineData(LevelPresentation.NotTransparentStar, "4", 1)]
    public void A_cloud_shows_its_level_or_that_it_is_coming_soon(LevelPresentation presentation, string words, float opacity)
    {
        Language.Use("en"); // the test before may have spoken German
        map.Create(new() { gameClouds = { new(WorldmapGameType.Crafting, 4, presentation) } });
        var sign = map.Owner.All<WorldmapCloudEntityInstance>().Single().Owner.Children.Single();
        Assert.Equal((words, opacity), ($"{sign.All<Text>().Single().Content}", sign.Opacity));
    }

    [Fact]
    public void A_sector_shows_the_mark_of_its_own_status_only()
    {
        map.Create(new() { gameSectors = { new(WorldmapGameType.MonsterHunt, 1, status: WorldmapSectorStatus.PotionReady) } });
        Assert.Empty(map.Owner.AllActive<Image>());
        map.SetAnimation<WorldmapSector, WorldmapSectorEntityInstance>(true);
        var mark = map.Owner.AllActive<Image>().Single(image => image.Picture != Art.Ui.Particles.Burst);
        Assert.Same(Art.Find("Ui/Map/status-1"), mark.Picture);
        Assert.True(mark.Transform.WorldPosition.Y > mark.Owner.FindUpwards<EntityInstance>()!.Transform.WorldPosition.Y);
    }

    [Fact]
    public void A_light_is_on_only_while_its_entity_is_animated()
    {
        UseTemplate<AccountDataEntityInstance>(entity => entity.Replace<AddonSpriteAnimator>(_ => new RoomLight()));
        room.Create(Room(NewItem(10)));
        Assert.Empty(room.Owner.AllActive<Glow>());
        room.SetAnimation(true);
        Assert.NotEmpty(room.Owner.AllActive<Glow>());
    }

    [Theory]
    [InlineData(ItemClass.Cauldron, ItemType.Common, "Vapour")]
    [InlineData(ItemClass.Cauldron, ItemType.Rare, "Vapour")]
    [InlineData(ItemClass.Broom, ItemType.Rare, "Glitter")]
    [InlineData(ItemClass.Broom, ItemType.Common, "")]
    public void A_cauldron_steams_and_any_other_item_that_is_not_common_glitters(byte itemClass, ItemType type, string effect)
    {
        room.Create(Room(NewItem(itemClass, type: type), NewItem(ItemClass.Decoration)));
        room.SetAnimation<Item, WorldItemEntityInstance>(true);
        Assert.Equal(itemClass, Items[0].GetPresenterElement<Item>()!.Class);
        Assert.Equal(effect, string.Join(", ", Items[0].Owner.AllActive<ParticleSystem>().Select(particles => particles.Owner.Name).Distinct()));
    }

    static void UseTemplate<T>(Func<T, EntityInstance> change) where T : EntityInstance, new() =>
        EVGlobal.Instance.Get<UniversalObjectPool>().AddTemplate<T>(() => change(EntityInstance.Build<T>()).Owner);

    public void Dispose() => scene.Dispose();

    /// <param name="offset">Offset from the item's middle, in world units.</param>
    void Click(EntityInstance entity, Vector2 offset) =>
        scene.Physics.ObjectAt(entity.Transform.WorldPosition + offset)?.Find<IGestureTarget>()?.Click(default);

    static AccountData Room(params Item[] items) => new() { Level = 1, LoungeItems = [.. items[..^1]], DecorationItems = [items[^1]] };

    static Item NewItem(byte itemClass, ushort kind = 1, int extensions = 0, bool special = false, ItemType type = ItemType.Common) => new()
    {
        Type = type,
        Class = itemClass,
        Kind = kind,
        ViewLevel = 1,
        Special = special,
        Extensions = [.. Enumerable.Range(1, extensions).Select(slot => new ItemExtension { CompatibleItemClass = 1, Class = (byte)slot, Kind = 1 })],
    };

    sealed class FileContainer(string file) : EntityInstanceContainer_Item
    {
        public override EntityLayoutContainer LayoutContainer => Element is null ? new() : EntityLayoutContainer.Load(file);
    }

    sealed class ClickRecorder(List<string> heard) : ClickableComponent
    {
        protected override void OnClickAction(Vector3 pointerPosition) => heard.Add("click");
    }

    sealed class DragRecorder(List<string> heard) : DraggableComponent
    {
        protected override void OnDragAction(DragPhase phase, Vector3 pointerPosition) => heard.Add($"{phase}");
    }

    sealed class RoomLight : LightAnimator
    {
        public override string DefaultAnimationLayoutPath => "";
        public override SceneObject LoadAnimationAsset() => RoomEffects.Lights();
    }
}
