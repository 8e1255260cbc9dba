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
    Item? currentItem;
    (long Item, byte Level, byte Magic, byte Look) shown;

    /// <summary>Plays when the item shown gets another level, enchantment or look.</summary>
    public required ParticleSystem sparks { get; init; }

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
        currentItem = item;
        uiItemPresentation.Create(item);
        card.Look = Skin.Card(item?.Rarity ?? Rarity.Common);
        Show(uiModifierPresentation, item?.Modifiers.FirstOrDefault());
        Show(uiPotionPresentation, item?.Potions.FirstOrDefault());
        itemLevelText.Content = $"{item?.Level}";
        itemEnchantedText.Content = $"{item?.EnchantementLevel}";
        itemMaxedImage.Active = item is not null && item.Level >= item.MaxLevel;
        for (var i = 0; i < itemViewLevelButtons.Length; i++) SetupButton(itemViewLevelButtons[i], (byte)(i + 1));
        Celebrate(item);
    }

    /// <summary>Asks the server to change the item's appearance. The changed item arrives by a push.</summary>
    public void SetItemViewLevel(byte viewLevel)
    {
        if (currentItem is not { } item) return;
        Log.Info($"[{nameof(ItemViewPanel)}.{nameof(SetItemViewLevel)}] Setting item {item.Id} view level to {viewLevel}");
        BusyServerCall.GetAsync(LocalHub.SetItemViewLevel(item.Id, viewLevel)).Forget("Setting an item's view level");
    }

    void Celebrate(Item? item)
    {
        var before = shown;
        shown = item is null ? default : (item.Id, item.Level, item.EnchantementLevel, item.ViewLevel);
        if (shown == before || shown.Item != before.Item || !Owner.IsShown) return;
        sparks.Play();
        uiItemPresentation.Owner.Wobble(strength: 0.15f);
        if (shown.Level == before.Level || shown.Look != before.Look) Events<RewardEvents>().LookChanged?.Invoke();
    }

    void SetupButton(ItemViewLevelButton entry, byte viewLevel)
    {
        entry.Owner.Active = currentItem is { Decoration: false } && viewLevel <= currentItem.MaxViewLevel;
        if (currentItem is not { } item || !entry.Owner.Active) return;
        entry.picture.Create(new() { Class = item.Class, Type = item.Type, Kind = item.Kind, ViewLevel = viewLevel });
        entry.Setup(selected: item.ViewLevel == viewLevel);
        entry.button.Click.RemoveAllListeners();
        entry.button.Click.AddListener(() => SetItemViewLevel(viewLevel));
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

    public Button button => field ??= Owner.Get<Button>();

    public void Setup(bool selected) => selectedLevel.Active = selected;
}
