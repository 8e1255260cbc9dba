namespace Game;

/// <summary>Shows an item's class name and name.</summary>
public sealed class ItemLeftPanel : GameComponent, IItemPanel
{
    public required Text itemClassText { get; init; }
    public required Text itemNameText { get; init; }

    public void Setup(Item? item) => (itemClassText.Content, itemNameText.Content) = (item?.ClassName ?? "", item?.Name ?? "");
}

/// <summary>Shows an item's picture, level, enchantment level, first modifier and first potion.</summary>
public sealed class ItemViewPanel : GameComponent, IItemPanel
{
    public required EntityPresentationItemUI uiItemPresentation { get; init; }

    /// <summary>The background card, coloured by the item's rarity.</summary>
    public required Frame card { get; init; }

    /// <summary>The modifier's picture. Its parent frame is hidden when the item has no modifier.</summary>
    public required EntityPresentationItemModifierUI uiModifierPresentation { get; init; }

    /// <summary>The potion's picture. Its parent frame is hidden when the item has no potion.</summary>
    public required EntityPresentationPotionUI uiPotionPresentation { get; init; }
    public required Text itemLevelText { get; init; }
    public required Text itemEnchantedText { get; init; }

    /// <summary>Shown when the item is at its maximum level.</summary>
    public required SceneObject itemMaxedImage { get; init; }

    /// <summary>One button per view level, in ascending order.</summary>
    public required ItemViewLevelButton[] itemViewLevelButtons { get; init; }

    public void Setup(Item? item)
    {
        uiItemPresentation.Create(item);
        card.Look = Skin.Card(item?.Rarity ?? Rarity.Common);
        Show(uiModifierPresentation, item?.Modifiers.FirstOrDefault());
        Show(uiPotionPresentation, item?.Potions.FirstOrDefault());
        itemLevelText.Content = $"{item?.Level}";
        itemEnchantedText.Content = $"{item?.EnchantementLevel}";
        itemMaxedImage.Active = item is not null && item.Level >= item.MaxLevel;
        for (var i = 0; i < itemViewLevelButtons.Length; i++) itemViewLevelButtons[i].Setup(item, (byte)(i + 1));
    }

    static void Show<T>(EntityPresentation<T> picture, T? record) where T : class
    {
        picture.Create(record);
        picture.Owner.Parent!.Active = record is not null;
    }
}

/// <summary>Switches the item to one of its unlocked view levels. Hidden for decorations.</summary>
public sealed class ItemViewLevelButton : GameComponent
{
    public required EntityPresentationItemUI picture { get; init; }
    public required SceneObject selectedLevel { get; init; }

    public void Setup(Item? item, byte viewLevel)
    {
        Owner.Active = item is { Decoration: false } && viewLevel <= item.MaxViewLevel;
        if (item is null || !Owner.Active) return;
        picture.Create(new() { Class = item.Class, Type = item.Type, Kind = item.Kind, ViewLevel = viewLevel });
        selectedLevel.Active = item.ViewLevel == viewLevel;
        var button = Owner.Get<Button>();
        button.Click.RemoveAllListeners();
        button.Click.AddListener(() => SetItemViewLevelAsync(item.Id, viewLevel).Forget("Setting an item's view level"));
    }

    static async Task SetItemViewLevelAsync(long itemId, byte viewLevel)
    {
        Log.Info($"[{nameof(ItemViewPanel)}.SetItemViewLevel] Setting item {itemId} view level to {viewLevel}");
        await BusyServerCall.GetAsync(Service<ILocalHub>().SetItemViewLevel(itemId, viewLevel));
    }
}
