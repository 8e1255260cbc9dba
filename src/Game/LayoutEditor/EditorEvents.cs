using System.Numerics;

namespace Game;

// The event groups of the layout editor. Its menus, dialogs and lists talk to each other only through these.

/// <summary>What the editor works on.</summary>
public enum EntityType { None, Room, Item, Worldmap, ItemExtension }

public sealed class EditorEvents : IEventProvider
{
    // The three file actions, with the room level or item class.
    public EVEvent<byte>? CreateAccountData;
    public EVEvent<byte>? CreateItem;
    public EVEvent? CreateWorldmap;
    public EVEvent<byte>? ImportAccountData;
    public EVEvent<byte>? ImportItem;
    public EVEvent? ImportWorldmap;
    public EVEvent<byte>? OpenAccountData;
    public EVEvent<byte>? OpenItem;
    public EVEvent? OpenWorldmap;

    public EVEvent? SaveCurrentEntity;
    public EVEvent? ShowInfo;

    // Gestures on the entities that can be edited.
    public EVEvent<EntityInstance, Item, DragPhase, Vector3>? ItemDragged;
    public EVEvent<EntityInstance, Item>? ItemClicked;
    public EVEvent<EntityInstance, WorldmapSector, DragPhase, Vector3>? WorldmapSectorDragged;
    public EVEvent<EntityInstance, WorldmapSector>? WorldmapSectorClicked;
    public EVEvent<EntityInstance, ItemExtension, DragPhase, Vector3>? ItemExtensionDragged;

    /// <summary>A drag has moved or scaled this entity.</summary>
    public EVEvent<EntityInstance>? EntityMoved;

    /// <summary>An item of the room is now of another class.</summary>
    public EVEvent? ItemClassChanged;

    public EVEvent<EntityLayout>? CreateSubentity;
    public EVEvent<EntityInstance>? DestroySubentity;
    public EVEvent? Quit;
}

public sealed class FileDialogEvents : IEventProvider
{
    public EVEvent? FileImport;
    public EVEvent? FileCreate;
    public EVEvent? FileOpen;
    public EVEvent<EntityType>? EntityTypeSelected;
}

public sealed class MenubarEvents : IEventProvider
{
    /// <summary>Any entry of a menu was pressed. Raised before the entry's own event; popups and edit dialogs close.</summary>
    public EVEvent? MenuSelected;
    public EVEvent<Term>? EditedEntityName;
    public EVEvent<Term>? EditedEntityInfo;
    public EVEvent? MenubarFilePressed;
    public EVEvent? MenubarEntityPressed;
    public EVEvent? SwitchToTopMenubar;
    public EVEvent? SwitchToBottomMenubar;
}

/// <summary>The OK and Cancel buttons, shared by all dialogs. Every dialog that waits for an answer reacts.</summary>
public sealed class DialogEvents : IEventProvider
{
    public EVEvent? OkPressed;
    public EVEvent? CancelPressed;
}

public sealed class ConfirmationDialogEvents : IEventProvider
{
    /// <summary>Title, message, and what to do on OK and on Cancel.</summary>
    public EVEvent<Term, Term, Action?, Action?>? Open;
}

public sealed class ItemDialogEvents : IEventProvider
{
    public EVEvent<EntityInstance>? Edit;
    public EVEvent? Create;
    public EVEvent? Destroy;
}

public sealed class ExtensionDialogEvents : IEventProvider
{
    public EVEvent<EntityInstance>? Edit;
    public EVEvent? FitButtonClicked;
}

public sealed class WorldmapSectorDialogEvents : IEventProvider
{
    public EVEvent<EntityInstance>? Open;
}

public sealed class ItemControlsEvents : IEventProvider
{
    public EVEvent<ItemExtension>? ItemExtensionClicked;
    public EVEvent<byte>? ItemViewLevelChanged;
    public EVEvent<EntityInstance>? FitExtensionToItem;

    // Unused.
    public EVEvent<byte>? ItemViewLevelSelected;
}
