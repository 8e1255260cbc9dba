/*
 * Builds the filter window, a scrolling grid of classes above the button for all classes, and
 * connects both to ItemClassFilterPanel.
 */
namespace Game;

static class ItemClassFilterPanelView
{
    /// <summary>
    /// Only fills the sample; in the shop the classes come from the offers.
    /// </summary>
    static readonly byte[] Classes = [1, 2, 3, 4, 5, 6, 10, 12];

    /// <summary>
    /// Uses an empty box as the shop page, so that the window can be built on its own.
    /// </summary>
    public static SceneObject Build() => Build(Box("ShopItemPanel"));

    /// <param name="shopItemPanel">The shop page whose list is filtered.</param>
    public static SceneObject Build(SceneObject shopItemPanel) =>
        Notice(Terms.Screens.ItemClassFilterPanel_Title, new(960, 710))
        [
            CloseButton()[new ItemClassFilterPanelCloseButton()],
            ScrollGrid(4, 194, 210, gap: 14).Fill(56, 92, 56, 150)
            [
                new ItemClassScrollView().As(out var classes),
                new Samples(_ => ShowSample(classes))
            ],
            Button(Terms.Screens.ShopWindow_AllClassesButton).At(Bottom, 0, 50).As(out Button all),
            new ItemClassFilterPanel { itemClassScrollView = classes, allClassesButton = all, shopItemPanel = shopItemPanel }
        ];

    /// <summary>Fills the gallery sample, with two classes checked.</summary>
    static void ShowSample(ItemClassScrollView classes)
    {
        // The entries must exist before they can be selected. Each call below toggles one entry
        // only, so both 3 and 5 stay checked.
        classes.SetupInner(Classes);
        var selection = EVGlobal.Events<GeneralEntityButtonEvents<byte, ItemClassButton>>();
        foreach (var chosen in (byte[])[3, 5]) selection.TrackableItemSelected?.Invoke(chosen);
    }
}
