namespace Gallery;

/// <summary>
/// One page per world entity presentation: the ten rooms with an item in every slot (<c>--page 7 --seconds 1</c>), then the
/// other locations. The world map has its own view.
/// </summary>
static class WorldEntitiesView
{
    public static SceneObject Build() =>
        Screen("WorldEntities")
        [
            Pages()
            [[
                .. Enumerable.Range(1, 10).Select(level => Show(new AccountDataEntityPresentation(), RoomOf(level))),
                Show(new GameBackgroundEntityPresentation(), new(9)),
                Show(new ShaftEventEntityPresentation(), ShaftEventStatus.Running.Active),
                Show(new WorldWallTapperEntityPresentation(), true),
                Show(new DragonRewardEntityPresentation(), (byte)0)
            ]],
            Canvas(Layer.Screens)
        ];

    static SceneObject Show<T, TEntity>(EntityPresentation<T, TEntity> presentation, T record) where TEntity : EntityInstance, new() =>
        Page(typeof(TEntity).Name)
        [
            presentation,
            new Samples(_ =>
            {
                presentation.Create(record);
                presentation.SetAnimation(true);
                presentation.SetAnimation<Item, WorldItemEntityInstance>(true);
            })
        ];

    static AccountData RoomOf(int level) => new()
    {
        Level = (uint)level,
        LoungeItems = [.. new byte[] { 1, 2, 3, 4, 5, 6, 12 }.Select(itemClass => ItemOf(itemClass, level))],
        DecorationItems = [ItemOf(10, level)],
    };

    /// <summary>A sample item that varies by room: with extensions in every second room, rare in every third.</summary>
    public static Item ItemOf(byte itemClass, int level)
    {
        var (isTool, isRare) = (itemClass < 10, itemClass < 10 && level % 3 == 0);
        return new()
        {
            Class = itemClass,
            Type = isRare ? ItemType.Rare : ItemType.Common,
            Kind = (ushort)(isRare ? 1 : level % 2 + 1),
            ViewLevel = (byte)(isTool && level > 5 ? 2 : 1),
            Extensions = [.. Enumerable.Range(1, isTool && level % 2 == 0 ? 3 : 0).Select(kind => ExtensionOf(itemClass, kind, level))],
        };
    }

    static ItemExtension ExtensionOf(byte itemClass, int kind, int level) => new()
    {
        CompatibleItemClass = itemClass,
        Class = (byte)kind,
        Kind = (ushort)(level / 2 % 2 + 1),
    };
}
