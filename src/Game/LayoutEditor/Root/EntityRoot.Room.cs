namespace Game;

public sealed partial class EntityRoot
{
    EntityInstanceCollection<Item, WorldItemEntityInstance>? RoomItems =>
        accountDataEntityPresentation.Entity?.GetFirstGeneric<EntityInstanceCollection<Item, WorldItemEntityInstance>>();

    void OnCreateAccountData(byte level) => ShowRoom(AccountDataTestDataProvider.GetCreateTest(level), editorMode: true);
    void OnImportAccountData(byte level) => ShowRoom(AccountDataTestDataProvider.GetImportTestData(level), editorMode: false);
    void OnOpenAccountData(byte level) => ShowRoom(AccountDataTestDataProvider.GetOpenTestData(level), editorMode: true);

    void ShowRoom(AccountData room, bool editorMode)
    {
        ClearEntities();
        accountDataEntityPresentation.CreateMode(room, 0, editorMode);
        accountDataEntityPresentation.SetInteractivity(click: false, drag: true, drop: false);
        accountDataEntityPresentation.SetInteractivity<Item, WorldItemEntityInstance>(click: true, drag: true, drop: false);
        accountDataEntityPresentation.SetAnimation(true);
        accountDataEntityPresentation.PositionCamera();
        Announce<HomeRoomGameContext>(room.Level, Terms.Editor.Editor_RoomName.With(room.Level), RoomInfo());
    }

    void ShowRoomInfo() => Events<MenubarEvents>().EditedEntityInfo?.Invoke(RoomInfo());

    Term RoomInfo()
    {
        var items = RoomItems!.Entities.Select(entity => entity.GetPresenterElement<Item>()!).ToList();
        var decorations = items.Count(item => item.Decoration);
        return Terms.Editor.Editor_RoomInfo.With(items.Count - decorations, decorations, items.Count);
    }

    void CreateItem(EntityLayout cell)
    {
        if (accountDataEntityPresentation.Entity.GetPresenterElement<AccountData>() is not { } room)
        {
            Ask(Terms.Editor.CreateItemDialog_Title, Terms.Editor.ConfirmationDialog_NoRoomText, null);
            return;
        }
        Debug.Log(this, $"Layout: position {cell.LocalPosition}, scale {cell.LocalScale}, view class: {cell.ViewClass}");
        EntityUtility.SetEditable(RoomItems!.AddEntity(AccountDataTestDataProvider.CreateItem(room, cell), cell));
        ShowRoomInfo();
    }

    void DestroyItem(EntityInstance entity)
    {
        if (RoomItems is null) return;
        Ask(Terms.Editor.ConfirmationDialog_DestroyTitle, Terms.Editor.ConfirmationDialog_DestroyText, () =>
        {
            var items = RoomItems!;
            Debug.Log(this, $"Request for item {entity.Owner.Name} destruction from a list of {items.Entities.Count} entries", nameof(DestroyItem));
            if (entity is not WorldItemEntityInstance item || !items.Entities.Contains(item)) return;
            Debug.Log(this, $"Destroying item {item.Owner.Name} from list", nameof(DestroyItem));
            items.RemoveEntity(item);
            ShowRoomInfo();
        });
    }

    void SaveAccountDataLayout()
    {
        if (accountDataEntityPresentation.Entity.GetPresenterElement<AccountData>() is { } room)
            Save((AccountDataTestDataProvider.GetOpenContainerPath(room), RoomItems!.Entities.Select(CellOf)));

        static EntityLayout CellOf(WorldItemEntityInstance child)
        {
            var cell = EntityUtility.CellOf(child);
            return cell with { ViewClass = child.GetPresenterElement<Item>()!.Class, Layer = Math.Max(0, cell.Layer) };
        }
    }
}
