using System.Numerics;
using static Game.GlobalUIEvents;

namespace Game;

public sealed partial class EntityRoot
{
    const byte MostLevels = 10;

    /// <summary>The shown item at each of its view levels.</summary>
    readonly List<Item> itemLevels = [];

    List<WorldItemExtensionEntityInstance> Extensions =>
        worldItemEntityPresentation.Entity?
            .GetFirstGeneric<EntityInstanceCollection<ItemExtension, WorldItemExtensionEntityInstance>>()?.Entities ?? [];

    void OnCreateItem(byte itemClass) => ShowItem(itemClass, editorMode: true);
    void OnOpenItem(byte itemClass) => ShowItem(itemClass, editorMode: true);

    /// <summary>
    /// Shows the shipped layout. Those of other looks become working files where there are none, because a change of the look opens these.
    /// </summary>
    void OnImportItem(byte itemClass)
    {
        PopulateItemLevels(itemClass);
        foreach (var item in itemLevels)
        {
            var (path, shipped) = (ItemTestDataProvider.GetOpenContainerPath(item), EntityLayoutContainer.Find(EntityPaths.LayoutPath(item)));
            if (!File.Exists(path) && shipped.Container.Count > 0) Save((path, shipped.Container));
        }
        ShowItem(itemClass, editorMode: false);
    }

    void ShowItem(byte itemClass, bool editorMode)
    {
        ClearEntities();
        PopulateItemLevels(itemClass);
        var item = ItemAtViewLevel(1);
        worldItemEntityPresentation.CreateMode(item, 0, editorMode);
        SetItemUI(item);
    }

    void PopulateItemLevels(byte itemClass)
    {
        itemLevels.Clear();
        for (byte level = 1; level <= MostLevels; level++) itemLevels.Add(ItemTestDataProvider.GetCreateTest(itemClass, level));
    }

    Item ItemAtViewLevel(byte viewLevel)
    {
        var item = itemLevels[viewLevel - 1];
        CheckOpenEntityLayoutContainer(item);
        return item;
    }

    /// <summary>Makes sure that an item has a working file: a copy of that of another look, or one with a default cell for each extension.</summary>
    void CheckOpenEntityLayoutContainer(Item item)
    {
        var path = ItemTestDataProvider.GetOpenContainerPath(item);
        if (File.Exists(path)) return;
        if (itemLevels.Select(ItemTestDataProvider.GetOpenContainerPath).FirstOrDefault(File.Exists) is { } other)
        {
            Save((path, EntityUtility.EditorLayoutContainer(other).Container));
            return;
        }
        Debug.Log(this, $"Creating container for {item.Extensions.Count} extensions");
        Save((path, item.Extensions.Select(extension => new EntityLayout { Class = extension.Class, ViewClass = extension.Class })));
    }

    internal void SetItemUI(Item item)
    {
        Announce<HomeRoomGameContext>(0, Terms.Editor.Editor_ItemName.With(NameOf(item.Class)));
        itemControls.Show();
        itemViewLevelScrollView.Setup(item, item.ViewLevel - 1);
        SetupAfterViewLevelChange(item);
    }

    static Term NameOf(byte itemClass) => Settings.LabelOf(itemClass) is { } label ? new Term(label.Name) : "";

    /// <summary>Lists the item's extensions and shows all of them.</summary>
    void SetupAfterViewLevelChange(Item item)
    {
        var entity = worldItemEntityPresentation.Entity!;
        worldItemEntityPresentation.SetInteractivity(click: false, drag: false, drop: true); // so that it covers the extensions behind it
        worldItemEntityPresentation.SetInteractivity<ItemExtension, WorldItemExtensionEntityInstance>(click: false, drag: true, drop: false);
        itemExtensionControlScrollView.Setup(item);
        var factor = Extensions.Prepend<EntityInstance>(entity).Max(shown => 2 * Math.Max(shown.Layout.LocalScale.X, shown.Layout.LocalScale.Y));
        var bounds = entity.Owner.Get<Sprite>().Bounds;
        bounds = bounds with { Size = bounds.Size * factor };
        Debug.Log(this, $"Factor {factor}, size {bounds.Size}");
        Events<GlobalUIEvents>().PositionCamera?.Invoke(bounds, CameraPositionAnchor.Center, viewportFactor);
    }

    void OnItemViewLevelChanged(byte viewLevel)
    {
        var item = ItemAtViewLevel(viewLevel);
        worldItemEntityPresentation.CreateMode(item, 0, editorMode: true);
        SetupAfterViewLevelChange(item);
    }

    void OnItemExtensionClicked(ItemExtension extension)
    {
        var shown = Extensions.Find(entity => entity.GetPresenterElement<ItemExtension>()?.Class == extension.Class);
        if (shown is not null) Events<ExtensionDialogEvents>().Edit?.Invoke(shown);
    }

    /// <summary>Makes an extension as wide as its item, in its own proportions.</summary>
    void OnFitExtensionToItem(EntityInstance entity)
    {
        if (worldItemEntityPresentation.Entity is null) return;
        var size = entity.Owner.Get<Sprite>().Size;
        EntityUtility.Place(entity, EntityUtility.CellOf(entity) with
        {
            LocalPosition = Vector3.Zero,
            LocalScale = new(1, size.X > 0 ? size.Y / size.X : 1, 1)
        });
        Events<EditorEvents>().EntityMoved?.Invoke(entity);
    }

    void SaveItemLayout()
    {
        if (worldItemEntityPresentation.Entity.GetPresenterElement<Item>() is not { } item) return;
        var path = ItemTestDataProvider.GetOpenContainerPath(item);
        Debug.Log(this, $"Saving layout to {path}");
        Save((path, Extensions.Select(child => EntityUtility.CellOf(child) with { ViewClass = child.GetPresenterElement<ItemExtension>()!.Class })));
    }
}
