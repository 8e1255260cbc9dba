namespace Game;

/// <summary>The game's entities as the layout editor uses them: other sources for their layouts, other answers to the pointer.</summary>
static class EditorTemplates
{
    /// <summary>Call it before the first entity is taken from the pool.</summary>
    public static void AddTo(UniversalObjectPool pool)
    {
        pool.AddTemplate<ItemViewLevelEntry>(ItemViewLevelEntryView.Build);
        pool.AddTemplate<ItemExtensionControlEntry>(ItemExtensionControlEntryView.Build);

        pool.AddTemplate<AccountDataEntityInstance>(() => EntityInstance.Build<AccountDataEntityInstance>()
            .Replace<EntityInstanceContainer_Item>(old => new EntityInstanceContainer_Item_Editor { useAnyClass = old.useAnyClass }).Owner);

        pool.AddTemplate<WorldItemEntityInstance>(() => EntityInstance.Build<WorldItemEntityInstance>()
            .Replace<SpriteProvider_Item>(_ => new SpriteProvider_Item_Editor())
            .Replace<EntityInstanceContainer_ItemExtension>(old =>
                new EntityInstanceContainer_ItemExtension_Editor { useAnyClass = old.useAnyClass })
            .Replace<ClickableComponent_Item_World>(_ => new ClickableComponent_Item_Editor())
            .Replace<DraggableComponent_Item_World>(_ => new DraggableComponent_Item_Editor()).Owner[new ItemBorder()]);

        pool.AddTemplate<WorldItemExtensionEntityInstance>(() => EntityInstance.Build<WorldItemExtensionEntityInstance>()
            .Replace<SpriteProvider_ItemExtension>(_ => new SpriteProvider_ItemExtension_Editor())
            .Owner[new DraggableComponent_ItemExtension_Editor()]);

        pool.AddTemplate<UIItemExtensionEntityInstance>(() => EntityInstance.Build<UIItemExtensionEntityInstance>()
            .Replace<SpriteProvider_ItemExtension>(_ => new SpriteProvider_ItemExtension_Editor()).Owner);

        pool.AddTemplate<WorldmapEntityInstance>(() => EntityInstance.Build<WorldmapEntityInstance>()
            .Replace<EntityInstanceContainer_WorldmapSector>(old =>
                new EntityInstanceContainer_WorldmapSector_Editor { gameType = old.gameType, useAnyClass = old.useAnyClass }).Owner);

        pool.AddTemplate<WorldmapSectorEntityInstance>(() => EntityInstance.Build<WorldmapSectorEntityInstance>()
            .Replace<ClickableComponent_WorldmapSector_World>(_ => new ClickableComponent_WorldmapSector_Editor())
            .Owner[new DraggableComponent_WorldmapSector_Editor()]);
    }
}

/// <summary>Shows the nearest lower look of an item that has no picture for its own.</summary>
public sealed class SpriteProvider_Item_Editor() : SpriteProviderGeneric<Item>(EntityPaths.SpritePath)
{
    public override Picture Default => NearestLook.Of(Element.ViewLevel, SpritePath) ?? base.Default;
}

/// <inheritdoc cref="SpriteProvider_Item_Editor"/>
public sealed class SpriteProvider_ItemExtension_Editor() : SpriteProviderGeneric<ItemExtension>(EntityPaths.SpritePath)
{
    public override Picture Default => NearestLook.Of(Element.ViewLevel, SpritePath) ?? base.Default;
}

static class NearestLook
{
    /// <param name="path">The path of the missing picture, which ends with the number of the look.</param>
    public static Picture? Of(byte viewLevel, string path)
    {
        var folder = path[..(path.LastIndexOf('/') + 1)];
        for (var look = viewLevel; look > 0; look--)
            if (Picture.Find($"{folder}{look}") is { } picture) return picture;
        return null;
    }
}
