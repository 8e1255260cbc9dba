namespace Game;

/// <summary>What a thing is called.</summary>
public sealed class ItemLeftPanel : GameComponent, IItemPanel
{
    public required Text itemClassText { get; init; }
    public required Text itemNameText { get; init; }

    public void Setup(Item? item) => (itemClassText.Content, itemNameText.Content) = (item?.ClassName ?? "", item?.Name ?? "");
}

/// <summary>A thing as it is: in its look, with its level and its magic, and with what was rubbed on it or poured in.</summary>
public sealed class ItemViewPanel : GameComponent, IItemPanel
{
    public required EntityPresentationItemUI uiItemPresentation { get; init; }

    /// <summary>Its colour tells how rare the thing is.</summary>
    public required Frame card { get; init; }

    /// <summary>Stands on a frame that is there only with it.</summary>
    public required EntityPresentationItemModifierUI uiModifierPresentation { get; init; }

    /// <inheritdoc cref="uiModifierPresentation"/>
    public required EntityPresentationPotionUI uiPotionPresentation { get; init; }
    public required Text itemLevelText { get; init; }
    public required Text itemEnchantedText { get; init; }

    /// <summary>The mark of a thing that cannot become better now.</summary>
    public required SceneObject itemMaxedImage { get; init; }

    /// <summary>One for each look, the first one first.</summary>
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

    static void Show<T>(UIEntityPresentation<T> picture, T? record) where T : class
    {
        picture.Create(record);
        picture.Owner.Parent!.Active = record is not null;
    }
}

/// <summary>Puts the thing into a look that it has grown. Keepsakes have no choice.</summary>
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
        button.Click.AddListener(() => SetItemViewLevelAsync(item.Id, viewLevel).Forget("Changing the look of a thing"));
    }

    static async Task SetItemViewLevelAsync(long itemId, byte viewLevel)
    {
        Log.Info($"[{nameof(ItemViewPanel)}.SetItemViewLevel] Setting item {itemId} view level to {viewLevel}");
        await BusyServerCall.GetAsync(Service<ILocalHub>().SetItemViewLevel(itemId, viewLevel));
    }
}
