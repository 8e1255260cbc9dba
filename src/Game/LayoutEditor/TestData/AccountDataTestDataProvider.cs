namespace Game;

/// <summary>Invents the rooms that the layout editor shows.</summary>
public static class AccountDataTestDataProvider
{
    /// <summary>The item class that stands for all others, in a cell that names none.</summary>
    const byte AnyClass = 2;

    static SimpleLayoutEditorSettings Settings => EVGlobal.Instance.Get<UniversalSOProvider>().Get<SimpleLayoutEditorSettings>();

    public static AccountData GetCreateTest() => new()
    {
        Id = 1,
        Name = "User",
        Level = 1,
        NextLevelExperience = 500,
        MaxLoungeStorage = 3,
        MaxDecorationsStorage = 3,
        MaxStoreroomStorage = 1,
        MaxModifierStorage = 3,
        MaxPotionStorage = 1,
        MyKeeper = new(),
    };

    public static AccountData GetCreateTest(byte level)
    {
        var room = GetCreateTest();
        room.Level = level;
        return room;
    }

    public static AccountData GetImportTest() => GetCreateTest();

    /// <summary>A room with one item for each cell of its shipped layout.</summary>
    public static AccountData GetImportTestData(byte level) => Filled(GetCreateTest(level), GetImportContainer);

    /// <summary>A room with one item for each cell of its working file.</summary>
    public static AccountData GetOpenTestData(byte level) => Filled(GetCreateTest(level), GetOpenContainer);

    public static EntityLayoutContainer GetImportContainer(AccountData room) => EntityUtility.StandardLayoutContainer(EntityPaths.LayoutPath(room));

    public static string GetOpenContainerPath(AccountData room) =>
        EVGlobal.Instance.Get<WorkingFiles>().PathOf(Settings.savedRoomLayoutFolder, $"{room.Level}");

    public static EntityLayoutContainer GetOpenContainer(AccountData room) => EntityUtility.EditorLayoutContainer(GetOpenContainerPath(room));

    /// <summary>The class of the item that the editor shows in a cell.</summary>
    public static byte ItemClassOf(EntityLayout cell) => cell switch
    {
        { ViewClass: not 0 } => cell.ViewClass,
        { Class: not 0 } => cell.Class,
        _ => AnyClass
    };

    /// <summary>The item that the editor shows in a cell. A decoration looks as the room's level demands.</summary>
    public static Item CreateItem(AccountData room, EntityLayout cell)
    {
        var item = ItemTestDataProvider.GetCreateTest(ItemClassOf(cell), 1);
        if (!item.Decoration) return item;
        item.ViewLevel = (byte)room.Level;
        foreach (var extension in item.Extensions) extension.ViewLevel = item.ViewLevel;
        return item;
    }

    /// <summary>Adds one item for each cell.</summary>
    public static AccountData FillAccountData(AccountData room, EntityLayoutContainer layout)
    {
        foreach (var cell in layout.Container)
        {
            var item = CreateItem(room, cell);
            Log.Info($"[{nameof(FillAccountData)}] Item class {item.Class} is decoration: {item.Decoration}, account level is {room.Level}");
            (item.Decoration ? room.DecorationItems : room.LoungeItems).Add(item);
        }
        return room;
    }

    static AccountData Filled(AccountData room, Func<AccountData, EntityLayoutContainer> layoutOf) => FillAccountData(room, layoutOf(room));
}
