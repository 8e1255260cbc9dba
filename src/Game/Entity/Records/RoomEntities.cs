namespace Game;

public static partial class EntityPaths
{
    /// <summary>The picture of the account's room.</summary>
    public static string SpritePath(AccountData account) => Sprite(PathsAsset.RoomPathRoot, $"{account.Level}");

    /// <summary>The places of the room's items.</summary>
    public static string LayoutPath(AccountData account) => Layout(PathsAsset.RoomPathRoot, $"{account.Level}");
}

public sealed class EntityInstancePresenter_AccountData : EntityInstancePresenter<AccountData>;
public sealed class SpriteProvider_AccountData() : SpriteProviderGeneric<AccountData>(EntityPaths.SpritePath);

public sealed class AccountDataEntityInstance : WorldEntityInstance<EntityInstancePresenter_AccountData, SpriteProvider_AccountData>
{
    protected override EntityComponent[] Behaviour() =>
    [
        new EntityInstanceSubitemExtractor_AccountData_Item(),
        new EntityInstanceContainer_Item { useAnyClass = true }, // lounge items
        new EntityInstanceContainer_Item { useAnyClass = true }, // decorations
        new EntityInstanceCollection_Item_WorldItemEntityInstance(),
        new WorldInteractableControlComponent(),
        new DraggableComponent_CameraOverSpriteDragger(),
        new InitialCameraSet(),
        new AddonSpriteAnimator_AccountData(),
        new ParticleAnimator_AccountData(),
        new SnowAnimationComponent()
    ];
}

/// <summary>Shows an account's room with its items.</summary>
public class AccountDataEntityPresentation : EntityPresentation<AccountData, AccountDataEntityInstance>;

// The items in the room.
public sealed class EntityInstanceSubitemExtractor_AccountData_Item : EntityInstanceSubitemExtractor<AccountData, Item>
{
    public override IEnumerable<IEnumerable<Item>?> Subitems(AccountData? room) => [room?.LoungeItems, room?.DecorationItems];
}

public class EntityInstanceContainer_Item : EntityInstanceContainer<Item>
{
    public AccountData? Element => ParentElement<AccountData>();
    public override string LayoutContainerPath => Element is { } room ? EntityPaths.LayoutPath(room) : "";
    public override ushort ClassOf(Item item) => item.Class;
}

public sealed class EntityInstanceCollection_Item_WorldItemEntityInstance : EntityInstanceCollection<Item, WorldItemEntityInstance>;
