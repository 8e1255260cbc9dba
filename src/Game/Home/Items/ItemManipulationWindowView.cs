/*
 * Builds the item upgrade window, with the item's card on the left and three tabbed pages on the
 * right. Parts are created inline, captured through As or Saying, and handed to the components
 * that fill them: ItemViewPanel gets the parts of the card, ItemLeftPanel the two item texts. A
 * captured part must therefore stand before the component that takes it. The Samples block feeds
 * the panels the sample item and a sample payment.
 */
namespace Game;

/// <summary>An item of the room on the left; tabs for its level, enchantment and extensions on the right.</summary>
static class ItemManipulationWindowView
{
    /// <summary>
    /// The number of view level buttons on the card. It is fixed when the window is built and does
    /// not follow the item shown.
    /// </summary>
    const int ViewLevels = 3;

    /// <summary>
    /// The pages stand in the order of the tabs: level, enchantment, extensions. Both are tied
    /// together by the Choice alone, so keep the two lists in step when adding or moving one.
    /// </summary>
    public static SceneObject Build() =>
        Dialog("ItemManipulationWindow", WindowSize.Large).WithBalances()
        [
            Ribbon("", WindowSize.Large.Width).Saying(out var itemNameText),
            CloseButton()[new ItemManipulationWindowCloseButton()],
            HelpLeaf(),
            ItemView().At(TopLeft, 70, 112).Saying(out var itemClassText),
            new ItemLeftPanel { itemNameText = itemNameText, itemClassText = itemClassText },
            Tabs(770,
                Terms.Screens.ItemManipulationWindow_LevelTab,
                Terms.Screens.ItemManipulationWindow_EnchantmentTab,
                Terms.Screens.ItemManipulationWindow_ExtensionsTab).At(TopRight, 50, 66).As(out Choice tabs),
            Pages(tabs).Fill(520, 146, 50, 50)
            [
                ItemStepPanelView.Build(
                    Art.Ui.Kit.Star, Terms.Screens.ItemManipulationWindow_LevelLabel, Terms.Screens.ItemManipulationWindow_UpgradeButton,
                    Terms.ServerError.ItemLevelAtMax, new RegularItemLevelPanel().As(out var levels)),
                ItemStepPanelView.Build(
                    Art.Ui.Particles.Burst, Terms.Screens.ItemManipulationWindow_EnchantmentLabel, Terms.Screens.ItemManipulationWindow_EnchantButton,
                    Terms.ServerError.ItemEnchantedAtMax, new EnchantmentPanel().As(out var enchantments)),
                ItemExtensionsView.Build()
            ],
            new ItemManipulationWindow { initialPanel = Terms.Screens.ItemManipulationWindow_LevelTab },
            new Samples(window =>
            {
                // Reaches each panel through IItemPanel, so a new panel of that kind needs no line
                // here. The extension slots answer this call with an asynchronous load.
                foreach (var panel in window.All<IItemPanel>()) panel.Setup(SampleItem.Cauldron);
                // The fee and the next power normally come from a server call, so the sample
                // payment is given directly, after the loop has set the item.
                levels.Show(SampleItem.Cauldron, SampleItem.NextStep);
                enchantments.Show(SampleItem.Cauldron, SampleItem.NextStep);
            })
        ];

    /// <summary>The item's card, with its level, enchantment level and view level buttons.</summary>
    static SceneObject ItemView() =>
        Card(Rarity.Common, 410, 540).As(out Frame card)
        [
            Label("", Skin.Quiet).At(Top, 0, 34),
            Box("Light").Fill(10).Clip()
            [
                Shining(null, 320).At(Middle, 0, -10)[Box("Item").Fill()[new EntityPresentationItemUI().As(out var item)]],
                Sparks(300).At(Middle).As(out ParticleSystem sparks)
            ],
            LevelStar("").At(TopLeft, -32, -28).Saying(out var itemLevelText),
            Image(Art.Ui.Particles.Burst, 112).At(TopRight, -22, -18)[Label("", Skin.Price).At(Middle)].Saying(out var itemEnchantedText),
            Row(gap: 24).At(Bottom, 0, 22)
            [
                Framed(new EntityPresentationItemModifierUI().As(out var modifier)),
                Framed(new EntityPresentationPotionUI().As(out var potion))
            ],
            Image(Art.Ui.Icons.Maxed, 116).At(BottomRight, -26, 10).As(out SceneObject maxed),
            Row(gap: 8).At(BottomLeft, 0, -154)[[.. ViewLevelButtons(out var viewLevelButtons)]],
            new ItemViewPanel
            {
                card = card,
                sparks = sparks,
                uiItemPresentation = item,
                uiModifierPresentation = modifier,
                uiPotionPresentation = potion,
                itemLevelText = itemLevelText,
                itemEnchantedText = itemEnchantedText,
                itemMaxedImage = maxed,
                itemViewLevelButtons = viewLevelButtons,
            }
        ];

    /// <summary>
    /// Centres a 66 by 66 box on a plaque of size 96, which leaves a rim of (96 - 66) / 2 = 15
    /// around the picture.
    /// </summary>
    static SceneObject Framed(IPart picture) => Image(Art.Ui.Kit.Plaque, 96)[Box("Picture").Size(66, 66).At(Middle)[picture]];

    /// <summary>
    /// Returns the objects to place in the row and, through the out parameter, their components.
    /// Both arrays have the same order, so an index means the same button in each.
    /// </summary>
    static SceneObject[] ViewLevelButtons(out ItemViewLevelButton[] viewLevelButtons)
    {
        // Stored as an array before it is read twice. A lazy sequence would run Build again for
        // the second pass, and the components would belong to buttons that are not in the row.
        SceneObject[] buttons = [.. Enumerable.Range(0, ViewLevels).Select(_ => ItemViewLevelButtonView.Build())];
        viewLevelButtons = [.. buttons.Select(button => button.Get<ItemViewLevelButton>())];
        return buttons;
    }
}
